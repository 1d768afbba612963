#include "rules/diplomacy.h"

#include "rules/offers.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/names.h"
#include "state/rows.h"

#include <limits>

namespace {

using namespace action;

// In the order of the menu.
constexpr DiplomacyAction actions[] = {
    {offerCeaseFire, Text::offer_a_cease_fire, "relations_warf", 1000, 1, 1, true, 10, 660},
    {offerAlliance, Text::offer_an_alliance, "relations_alliance", 7000, 9, 9, true, 15},
    {offerPeace, Text::offer_a_peace_treaty, "relations_peace", 5000, 7, 7, false, 10},
    {improveRelations, Text::offer_a_trade_agreement, "relations_up", 3000, 2, 8, false, 3},
    {askForHelp, Text::ask_for_help_in_war, "relations_help", 0, 7, 10},
    {lendForces, Text::lend_forces, "relations_send_military_aid", 0, 9, 10},
    {militaryAssistance, Text::military_assistance, "icon_military_bases", 0, 8, 10},
    {giveIndependence, Text::give_independence, "relations_independent", 750, 1001, 1000 + countries, false, 25},
    {rebuild, Text::rebuild_the_country, "relations_rebuild", 25000, loss::leaderKilled, loss::votedOut, false, 20},
    {imposeCeaseFire, Text::demand_end_of_wars, "relations_demand_stop_attacking_a_country", 1000, 2, 10, true},
    {alliesDeclareWar, Text::have_allies_declare_war, "relations_demand_declare_war", 0, 1, 1},
    {sourWithAllies, Text::impose_a_trade_embargo, "relations_trade_embargo", 0, 5, 8, true},
    {threaten, Text::threaten, "relations_wart", 500, 2, 4, false, 0, 500},
    {lowerRelations, Text::lower_relations, "relations_down", 0, 3, 9, false, -3},
    {breakPeace, Text::return_to_neutral_relations, "relations_break_peace", 0, 8, 8, false, -10},
    {breakAlliance, Text::end_the_alliance, "relations_break_alliance", 0, 10, 10, true, -15},
    {declareWar, Text::declare_war, "relations_war", 0, 2, 6, false, -20},
    {showAlliances, Text::show_alliances, "relations_show_alliances", 0, 1, 10},
    {showWars, Text::show_wars, "relations_show_wars", 0, 1, 10},
    {showStatus, Text::show_all_relations, "relations_show_status", 0, 1, 10},
    {warOnNeighbours, Text::war_on_all_neighbours, "war_target", 0},
    {warOnEverybody, Text::war_on_every_country, "war_target", 0},
    {40, Text::diplomacy, "icon_military_bases", 0},
};
constexpr DiplomacyAction otherAction{0, Text::diplomacy, "icon_diplomacy", 0};
constexpr DiplomacyAction moneyGift{0, Text::send_share_of_treasury, "relations_give", 0, 9, 10};
constexpr std::array gifts{105, 110, 120, 135, 150, 175, 200};

/// The share of the treasury that a gift sends; 0 for what is no gift.
int giftPercent(int action) { return std::ranges::find(gifts, action) == gifts.end() ? 0 : action - 100; }

struct GiftEffect {
    int lowestAmount, highestAmount, highestLevel, lowestRoll, highestRoll, gain;
};
constexpr int any = std::numeric_limits<int>::max();
constexpr GiftEffect giftEffects[] = {
    {1, 249, 8, 901, 1001, 1}, {250, 499, 8, 801, 1001, 1},   {500, 999, 7, 901, 1001, 2},
    {500, 999, 8, 1, 900, 1},  {1000, 2999, 7, 701, 1001, 2}, {1000, 2999, 8, 1, 900, 1},
    {3000, any, 6, 1, 150, 3}, {3000, any, 7, 151, 500, 2},   {3000, any, 8, 151, 500, 1},
};

/// How many levels a gift lifts a relation; the first effect that fits counts.
int levelsGained(int amount, int level)
{
    const auto roll = drawBetween(1, 1001);
    for (const GiftEffect &effect : giftEffects)
        if (amount >= effect.lowestAmount && amount <= effect.highestAmount && level <= effect.highestLevel &&
            roll >= effect.lowestRoll && roll <= effect.highestRoll)
            return effect.gain;
    return 0;
}

/// Gives how many levels that has gained.
int giveMoney(Vantor_Handler &h, const DiplomacyStep &step)
{
    change(h, step.country, [&](Country &giver) { giver.Money = std::max(giver.Money - step.money, 0); });
    change(h, step.target, [&](Country &receiver) { receiver.Money = saturated(i64{receiver.Money} + step.money); });
    return levelsGained(step.money, relation(h, step.target, step.country));
}

/// Up or down, but never out of the levels: a pair outside could not be changed any more.
int stepped(int level, int steps) { return level >= 1 && level <= 10 ? std::clamp(level + steps, 1, 10) : level; }

int levelAfter(const DiplomacyStep &step, bool agreed, int levelsGained, int level)
{
    switch (step.action) {
    case offerCeaseFire: return agreed ? int{level::ceaseFire} : level;
    case declareWar: return level::war;
    case threaten: return stepped(level, step.effect ? 1 : -1);
    case improveRelations: return agreed ? stepped(level, 1) : level;
    case offerPeace: return agreed ? int{level::peace} : level;
    case offerAlliance: return agreed ? int{level::alliance} : level;
    case breakAlliance: return level::peace;
    case breakPeace: return level::neutral;
    case lowerRelations: return stepped(level, -1);
    case sendMoney: return stepped(level, levelsGained);
    default: return level;
    }
}

/// Changes what each of the two thinks of the other; marks of held and lost countries stay.
template <class Rule> void changePair(Vantor_Handler &h, int countryA, int countryB, Rule newLevel)
{
    const auto apply = [&](int from, int toward) {
        if (const int level = relation(h, from, toward); level <= level::alliance)
            setRelation(h, from, toward, newLevel(level));
    };
    apply(countryA, countryB);
    apply(countryB, countryA);
}

} // namespace

constexpr int tries = 1001;
int DiplomacyAction::chance() const { return 100 * (tries - failures) / tries; }
bool DiplomacyAction::comesAbout() const { return failures == 0 || drawBetween(1, tries) > failures; }

const DiplomacyAction &diplomacyAction(int action)
{
    if (giftPercent(action) > 0)
        return moneyGift;
    const auto found = std::ranges::find(actions, action, &DiplomacyAction::action);
    return found == std::end(actions) ? otherAction : *found;
}

bool isInfected(const Vantor_Handler &h, int country)
{
    const TblCountry *row = h.db.getPlayerDataID(country);
    const TblZombies *infected = row && row->Mode == mode::zombies ? h.db.getZombiesData() : nullptr;
    return infected && infected->ZombiesCountryData[country] == 1;
}

bool canTalk(const Vantor_Handler &h, int country)
{
    const TblCountry *row = h.db.getPlayerDataID(country);
    const bool isInvader = row && row->Mode == mode::ufoInvasion && country == h.ufoCountryID;
    return row && country > 0 && !isInvader && !isInfected(h, country);
}

bool isOffered(const Vantor_Handler &h, int country, int target, int action)
{
    const DiplomacyAction &entry = diplomacyAction(action);
    const int stored = relation(h, country, target), status = stored == 0 ? loss::leaderKilled : stored;
    if (status < entry.lowest || status > entry.highest || !canTalk(h, target))
        return false;
    switch (action) {
    case askForHelp: return warsOf(h, country) > 0;
    case imposeCeaseFire: return warsOf(h, target) > 0;
    case giveIndependence: return Map::ReverseOwnership(status) == country;
    default: return true;
    }
}

std::vector<int> actionsToward(const Vantor_Handler &h, int country, int target)
{
    std::vector<int> offered;
    const auto add = [&](int action) {
        if (isOffered(h, country, target, action))
            offered.push_back(action);
    };
    for (const DiplomacyAction &entry : actions)
        add(entry.action);
    std::ranges::for_each(gifts, add);
    return offered;
}

std::vector<int> actionsOnOtherTerms(const Vantor_Handler &h, int country, int target)
{
    std::vector<int> closed;
    const int now = relation(h, country, target);
    if (now < level::war || now > level::alliance || !canTalk(h, target))
        return closed;
    for (const DiplomacyAction &entry : actions)
        if (entry.highest >= level::war && entry.highest <= level::alliance &&
            !isOffered(h, country, target, entry.action))
            closed.push_back(entry.action);
    if (!isOffered(h, country, target, gifts.front()))
        closed.push_back(gifts.front()); // stands for all of them
    return closed;
}

static Standing standing(const Vantor_Handler &h, int sender, int target)
{
    const Country country = countryOf(h, sender);
    return {country, countryOf(h, target), relation(h, sender, target), relation(h, target, sender),
            country.Mode == mode::president ? h.custom[setting::approval] : 0};
}

DiplomacyReport beginReport(Vantor_Handler &h, int country, int action, int sender, int target)
{
    h.actualTurnNumber = countryOf(h, country).TurnPass; // until the next month ends, all players read it
    return {.action = action,
            .sender = sender,
            .target = target,
            .values = {0, 0, 0, 0},
            .before = standing(h, sender, target)};
}

DiplomacyReport finished(const Vantor_Handler &h, DiplomacyReport report)
{
    report.after = standing(h, report.sender, report.target);
    return report;
}

std::string selectedDiplomacyText(int action)
{
    return filled(textOf(diplomacyAction(action).text), {{"precentMoney", std::to_string(giftPercent(action))}});
}

std::string selectedDiplomacyImage(int action) { return drawable(diplomacyAction(action).picture); }

int selectedDiplomacyCost(int action, int treasury)
{
    const int percent = giftPercent(action);
    return percent == 100 ? treasury : percent > 0 ? treasury / 100 * percent : diplomacyAction(action).cost;
}

std::string DiplomacyLevelText(int relation)
{
    if (relation >= 1 && relation <= 10)
        return textOf(TextFamily::GAMEUPDATE, 2316 + relation);
    if (relation >= 1000 && relation <= 1180)
        return filled(textOf(Text::conquered_by), {{"countryName", Map::OwnerCountryText(relation)}});
    return textOf(relation == loss::leaderKilled ? Text::lost_with_its_leader : Text::no_government);
}

std::string fallenText(const Vantor_Handler &h, int country)
{
    const int own = relation(h, country, country);
    const bool stands = own == level::itself && countryOf(h, country).Civilians >= 1;
    return stands ? "" : DiplomacyLevelText(own);
}

std::string DiplomacyTypeText(int relation)
{
    if (relation >= 1 && relation <= 10)
        return textOf(TextFamily::GAMEUPDATE, 1538 + relation);
    return textOf(relation >= 1000 && relation <= 1180 ? Text::held_by_the_target : Text::choose_a_relation);
}

int answerTo(int action, bool asksHuman) { return asksHuman ? offerStatus(action) : action == offerCeaseFire; }

Cells<int> takeStep(Vantor_Handler &h, const DiplomacyStep &step)
{
    const int before = relation(h, step.target, step.country);
    const bool agreed = step.answer == answerTo(step.action, false);
    const int gained = step.action == sendMoney ? giveMoney(h, step) : 0;
    if (step.action == offerCeaseFire && agreed)
        endBlockades(h, step.country, step.target);
    changePair(h, step.country, step.target, [&](int level) { return levelAfter(step, agreed, gained, level); });
    const Cells<int> values{gained, step.answer, step.effect, step.money};
    h.addDiplomacyNews(step.country, step.target, step.action, before, values);
    return values;
}

void shiftRelations(Vantor_Handler &h, int countryA, int countryB, int levels)
{
    changePair(h, countryA, countryB, [=](int level) { return stepped(level, levels); });
}

void blameAttacker(Vantor_Handler &h, int attacker, int decreaseBy)
{
    for (int country = 1; country <= countries; ++country)
        changePair(h, country, attacker,
                   [=](int level) { return stepped(level, -Map::checkIfCanDecreaseRelations(level, decreaseBy)); });
}

void thankBenefactor(Vantor_Handler &h, int benefactor, int improveBy)
{
    const int lowestLevel = improveBy == 3 || improveBy == 5 ? level::war : level::ceaseFire;
    for (int country = 1; country <= countries; ++country) {
        const int level = relation(h, country, benefactor);
        if (level >= lowestLevel && level <= level::alliance && countryOf(h, country).Civilians >= 1)
            shiftRelations(h, country, benefactor, improveBy);
    }
}

void endBlockades(Vantor_Handler &h, int countryA, int countryB)
{
    setBlockade(h, countryA, false);
    setBlockade(h, countryB, false);
}
