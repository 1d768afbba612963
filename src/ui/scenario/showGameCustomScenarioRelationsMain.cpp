#include "ui/scenario/showGameCustomScenarioRelationsMain.h"

#include "rules/diplomacy.h"
#include "state/map.h"
#include "ui/scenario/group_texts.h"

void showGameCustomScenarioRelationsMain::redrawHeading(const Texts &texts)
{
    title = texts[Text::GAMEUPDATE1537];
    subtitle = texts[Text::GAMEUPDATE1556];
    information.speak(texts[Text::relations] + " " + texts[Text::GAMEDETX51]);
    showNumber(texts[Text::GAMEUPDATE1535]);
    info = texts[h.relationsNumber < 1 ? Text::GAMEUPDATE1536 : Text::GAMEUPDATE1538];
}

Row showGameCustomScenarioRelationsMain::groupRow(const Texts &texts, int number)
{
    auto &[type, target, members] = h.relationGroup[number];
    const bool hasTarget = target >= 1, hasType = type >= 1;
    const RowButton targetButton{.text = hasTarget ? texts[Text::GAMEUPDATE1559] + ": " + Map::CountryText(target)
                                                   : texts[Text::GAMEDETX208],
                                 .picture = hasTarget ? Map::CountryLeaderImageSprite(target) : "un_target",
                                 .press = [this, number] { targetCountry(number); },
                                 .role = hasTarget ? Role::Text : Role::Next},
        typeButton{.text = hasType ? texts[Text::GAMEUPDATE1562] + ": " + DiplomacyTypeText(type)
                                   : texts[Text::GAMEUPDATE1549],
                   .press = [this, number] { setRelationsType(number); },
                   .role = hasTarget && !hasType ? Role::Next : Role::Text,
                   .enabled = hasTarget},
        addButton{.text = texts[Text::GAMEUPDATE1525],
                  .press = [this, number] { addCountryToRelations(number); },
                  .role = hasType && members.count() < 1 ? Role::Next : Role::Text,
                  .enabled = !members.isFull()};
    return {.pictures = memberButtons(texts, number, members),
            .cells = {{texts[Text::GAMEUPDATE1561], placesTaken(members)}},
            .buttons = {targetButton, typeButton, addButton},
            .chosen = number == h.relationsSetup};
}

/// Another target makes another relation: nothing of the old one stays.
void showGameCustomScenarioRelationsMain::targetCountry(int number)
{
    h.relationGroup[number] = {};
    chooseCountry(number, flagFor::target);
}

void showGameCustomScenarioRelationsMain::setRelationsType(int number)
{
    h.relationsSetup = number;
    open(To::menuSelectCustomScenarioRelationsType);
}

void showGameCustomScenarioRelationsMain::addCountryToRelations(int number)
{
    chooseCountry(number, flagFor::relation);
}

void showGameCustomScenarioRelationsMain::chooseCountry(int number, int purpose)
{
    h.allianceSetup = 0;
    h.typeFlagSelect = purpose;
    h.relationsSetup = number;
    open(To::showGameAllianceSelectFlags);
}

void showGameCustomScenarioRelationsMain::showInformation()
{
    h.redirectInformation = 3;
    describe(subject::alliances, scenarioPart::relations);
}
