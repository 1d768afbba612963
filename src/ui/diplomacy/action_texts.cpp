#include "ui/diplomacy/action_texts.h"

#include "news/option_help.h"
#include "news/words.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/names.h"
#include "state/rows.h"

std::string relationText(const Vantor_Handler &h, int country, int other)
{
    if (checkZombie(h, other))
        return textOf(Text::held_by) + " " + textOf(Text::zombies);
    return canTalk(h, other) ? DiplomacyLevelText(relation(h, country, other))
                             : selectedGameModeText(mode::ufoInvasion);
}

Role roleOfRelation(int relation)
{
    return relation == level::war                                    ? Role::Danger
           : relation == level::peace || relation == level::alliance ? Role::Good
                                                                     : Role::Caption;
}

std::string leaderPicture(const Vantor_Handler &h, int country)
{
    return checkZombie(h, country) ? drawable("leader_zombies") : Map::CountryLeaderImageSprite(country);
}

/// The first lines of its help, without its name.
static std::string effectOf(const Texts &texts, const Vantor_Handler &h, int action)
{
    constexpr int inTwoLines[] = {action::giveIndependence, action::rebuild, action::lendForces};
    std::size_t wanted = std::ranges::find(inTwoLines, action) == std::end(inTwoLines) ? 1 : 2;
    std::string effect;
    for (const Phrase &line : optionHelp(subject::diplomacy, action)) {
        const std::string words = line.say(texts, h);
        if (wanted == 0 || words == selectedDiplomacyText(action))
            continue;
        effect += (effect.empty() ? "" : " ") + words;
        --wanted;
    }
    return effect;
}

std::string expectationText(const Texts &texts, const Vantor_Handler &h, const DiplomacyOrder &order)
{
    std::string told = effectOf(texts, h, order.action);
    const auto add = [&](Text name, const std::string &figure) { told += " " + texts[name] + ": " + figure + "."; };
    const int chance = chanceOf(h, order);
    if (chance < 100)
        add(Text::chance_of_success, std::to_string(chance) + "%");
    if (chance == 0) // who always refuses
        told += " " + texts[order.action == action::askForHelp ? Text::who_refuses_help : Text::demand_needs_strength];
    if (order.action == action::sourWithAllies || order.action == action::alliesDeclareWar)
        add(Text::allies_taking_part, std::to_string(alsoConcerned(h, order).size()));
    if (const int approval = diplomacyAction(order.action).approval;
        approval != 0 && ownCountry(h).Mode == mode::president)
        add(Text::approval_rating, (approval > 0 ? "+" : "") + std::to_string(approval) + "%");
    return told;
}

std::string termsText(const Texts &texts, int action, int relation)
{
    const DiplomacyAction &entry = diplomacyAction(action);
    if (relation >= entry.lowest && relation <= entry.highest)
        return texts[action == action::askForHelp ? Text::only_in_your_war : Text::only_in_its_war];
    const std::string lowest = DiplomacyLevelText(entry.lowest), highest = DiplomacyLevelText(entry.highest);
    return texts[Text::only_at] + ": " +
           (lowest == highest ? lowest
                              : filled(texts[Text::levels_from_to], {{"lowest", lowest}, {"highest", highest}}));
}
