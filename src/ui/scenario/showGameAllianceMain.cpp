#include "ui/scenario/showGameAllianceMain.h"

#include "state/map.h"
#include "ui/scenario/group_texts.h"

void showGameAllianceMain::redrawHeading(const Texts &texts)
{
    title = texts[Text::GAMEUPDATE1517];
    subtitle = texts[Text::GAMEUPDATE1518];
    information.speak(texts[Text::MULTIPL16] + " " + texts[Text::GAMEDETX51]);
    showNumber(texts[Text::GAMEUPDATE1519]);
    info = texts[h.alliancesNumber < 1 ? Text::GAMEUPDATE1520 : Text::GAMEUPDATE1523];
}

Row showGameAllianceMain::groupRow(const Texts &texts, int number)
{
    auto &[type, name, members] = h.alliance[number];
    const bool hasType = type != 0;
    const RowButton nameButton{.text = texts[Text::GAMEUPDATE1521] + ": " + nameOfAlliance(h, number),
                               .press = [this, number] { edit(number, To::popSetAllianceName); }},
        typeButton{.text = hasType ? texts[Text::GAMEUPDATE1522] + ": " + Map::selectedAllianceType(type)
                                   : texts[Text::GAMEUPDATE1531],
                   .press = [this, number] { edit(number, To::menuSelectAllianceType); },
                   .role = hasType ? Role::Text : Role::Next},
        addButton{.text = texts[Text::GAMEUPDATE1525],
                  .press = [this, number] { addCountryToAlliance(number); },
                  .role = hasType && members.count() < 2 ? Role::Next : Role::Text,
                  .enabled = !members.isFull()};
    return {.pictures = memberButtons(texts, number, members),
            .cells = {{texts[Text::GAMEUPDATE1528], placesTaken(members)}},
            .buttons = {nameButton, typeButton, addButton},
            .chosen = number == h.allianceSetup};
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
