#include "ui/scenario/showGameAllianceMain.h"

#include "state/map.h"
#include "ui/scenario/group_texts.h"

void showGameAllianceMain::redrawGroups(const Texts &texts)
{
    title = texts[Text::GAMEUPDATE1517];
    subTitleTop = texts[Text::GAMEUPDATE1518];
    information.speak(texts[Text::MULTIPL16] + " " + texts[Text::GAMEDETX51]);
    showNumber(texts[Text::GAMEUPDATE1519], h.alliancesNumber);
    info = texts[h.alliancesNumber < 1 ? Text::GAMEUPDATE1520 : Text::GAMEUPDATE1523];
    std::vector<Row> rows;
    for (int number = 1; number <= h.alliancesNumber; ++number)
        rows.push_back(allianceRow(texts, number));
    DataList.setRows(std::move(rows));
}

Row showGameAllianceMain::allianceRow(const Texts &texts, int number)
{
    auto &alliance = h.alliance[number];
    const bool hasType = alliance.type != 0;
    const std::string type = texts[Text::GAMEUPDATE1522] + ": " + Map::selectedAllianceType(alliance.type);
    RowButton add = addButton(texts, alliance.members, [this, number] { addCountryToAlliance(number); });
    add.role = hasType && alliance.members.count() < 2 ? Role::Next : Role::Text;
    return groupRow(texts, number, alliance.members,
                    {{.text = texts[Text::GAMEUPDATE1521] + ": " + nameOfAlliance(h, number),
                      .press = [this, number] { edit(number, To::popSetAllianceName); }},
                     {.text = hasType ? type : texts[Text::GAMEUPDATE1531],
                      .press = [this, number] { edit(number, To::menuSelectAllianceType); },
                      .role = hasType ? Role::Text : Role::Next},
                     std::move(add)});
}

void showGameAllianceMain::edit(int number, To target)
{
    h.allianceSetup = number;
    open(target);
}

void showGameAllianceMain::addCountryToAlliance(int number)
{
    h.relationsSetup = 0;
    h.typeFlagSelect = flagFor::alliance;
    edit(number, To::showGameAllianceSelectFlags);
}

void showGameAllianceMain::showInformation()
{
    h.redirectInformation = 2;
    describe(subject::alliances, scenarioPart::alliances);
}
