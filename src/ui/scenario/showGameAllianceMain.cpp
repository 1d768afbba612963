#include "ui/scenario/showGameAllianceMain.h"

#include "state/map.h"
#include "ui/scenario/group_texts.h"

void showGameAllianceMain::redrawHeading(const Texts &texts)
{
    title = texts[Text::alliances_at_the_start];
    subtitle = texts[Text::choose_who_starts_allied];
    information.speak(texts[Text::alliances] + " " + texts[Text::spoken_information]);
    showNumber(texts[Text::number_of_alliances]);
    info = texts[h.alliancesNumber < 1 ? Text::alliances_in_a_scenario : Text::countries_in_an_alliance];
}

Row showGameAllianceMain::groupRow(const Texts &texts, int number)
{
    auto &[type, name, members] = h.alliance[number];
    const bool hasType = type != 0;
    const RowButton nameButton{.text = texts[Text::alliance_name] + ": " + nameOfAlliance(h, number),
                               .press = [this, number] { edit(number, To::popSetAllianceName); }},
        typeButton{.text = hasType ? texts[Text::alliance_type] + ": " + Map::selectedAllianceType(type)
                                   : texts[Text::choose_the_alliance_type],
                   .press = [this, number] { edit(number, To::menuSelectAllianceType); },
                   .role = hasType ? Role::Text : Role::Next},
        addButton{.text = texts[Text::add_a_country],
                  .press = [this, number] { addCountryToAlliance(number); },
                  .role = hasType && members.count() < 2 ? Role::Next : Role::Text,
                  .enabled = !members.isFull()};
    return {.pictures = memberButtons(texts, number, members),
            .cells = {{texts[Text::members], placesTaken(members)}},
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
