#include "ui/diplomacy/menuSelectUNAction.h"

#include "news/words.h"
#include "rules/united_nations.h"
#include "state/amounts.h"
#include "ui/diplomacy/resolution_texts.h"

void menuSelectUNAction::activated()
{
    h.selectedUNType = h.targetCountry = 0;
    OptionMenu::activated();
}

void menuSelectUNAction::redrawOptions(const Texts &texts)
{
    title = texts[Text::choose_a_resolution];
    subtitle = texts[Text::cost] + ": " + millions(texts, requestPrice);
    back = texts[Text::united_nations];
    std::vector<Row> rows;
    for (int type = resolution::restrictArms; type <= resolution::giveIndependence; ++type)
        rows.push_back(
            {.title = resolutionText(type),
             .detail = effectText(texts, h, type),
             .pictures = {{.picture = resolutionImage(type)}},
             .cells = {{.label = texts[Text::the_countries], .value = std::to_string(possibleTargets(type))}},
             .press = [this, type] { selectUNAction(type); }});
    options.setRows(std::move(rows));
}

int menuSelectUNAction::possibleTargets(int type)
{
    const int player = ownCountry(h).PlayerID;
    int targets = 0;
    for (int country = 1; country <= countries; ++country)
        targets += canBeTarget(h, player, country, type);
    return targets;
}

void menuSelectUNAction::selectUNAction(int type)
{
    if (game.saves.PlayerSettings().gameHelp) {
        StopSound();
        return describe(subject::resolution, type);
    }
    h.selectedUNType = type;
    if (ownCountry(h).Money < requestPrice)
        return openMessage(message::notEnoughMoney, name());
    open(To::showGameUnitedNations);
}
