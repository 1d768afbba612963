#include "ui/scenario/showGameCustomScenarioRelationsMain.h"

#include "rules/diplomacy.h"
#include "state/map.h"

void showGameCustomScenarioRelationsMain::redrawGroups(const Texts &texts)
{
    title = texts[Text::GAMEUPDATE1537];
    subTitleTop = texts[Text::GAMEUPDATE1556];
    information.speak(texts[Text::relations] + " " + texts[Text::GAMEDETX51]);
    showNumber(texts[Text::GAMEUPDATE1535], h.relationsNumber);
    info = texts[h.relationsNumber < 1 ? Text::GAMEUPDATE1536 : Text::GAMEUPDATE1538];
    std::vector<Row> rows;
    for (int number = 1; number <= h.relationsNumber; ++number)
        rows.push_back(relationRow(texts, number));
    DataList.setRows(std::move(rows));
}

Row showGameCustomScenarioRelationsMain::relationRow(const Texts &texts, int number)
{
    auto &group = h.relationGroup[number];
    const bool hasTarget = group.target >= 1, hasType = group.type >= 1;
    const std::string target = texts[Text::GAMEUPDATE1559] + ": " + Map::CountryText(group.target),
                      type = texts[Text::GAMEUPDATE1562] + ": " + DiplomacyTypeText(group.type);
    RowButton add = addButton(texts, group.members, [this, number] { addCountryToRelations(number); });
    add.role = hasTarget && hasType && group.members.count() == 0 ? Role::Next : Role::Text;
    return groupRow(texts, number, group.members,
                    {{.text = hasTarget ? target : texts[Text::GAMEDETX208],
                      .picture = hasTarget ? Map::CountryLeaderImageSprite(group.target) : "un_target",
                      .press = [this, number] { targetCountry(number); },
                      .role = hasTarget ? Role::Text : Role::Next},
                     {.text = hasType ? type : texts[Text::GAMEUPDATE1549],
                      .press = [this, number] { setRelationsType(number); },
                      .role = hasTarget && !hasType ? Role::Next : Role::Text,
                      .enabled = hasTarget},
                     std::move(add)});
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
