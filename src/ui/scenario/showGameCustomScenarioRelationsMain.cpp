#include "ui/scenario/showGameCustomScenarioRelationsMain.h"

#include "rules/diplomacy.h"
#include "state/map.h"
#include "ui/scenario/group_texts.h"

void showGameCustomScenarioRelationsMain::redrawHeading(const Texts &texts)
{
    title = texts[Text::relations_at_the_start];
    subtitle = texts[Text::how_to_add_relations];
    information.speak(texts[Text::diplomacy] + " " + texts[Text::spoken_information]);
    showNumber(texts[Text::number_of_relations]);
    info = texts[h.relationsNumber < 1 ? Text::relations_in_a_scenario : Text::countries_in_a_relation];
}

Row showGameCustomScenarioRelationsMain::groupRow(const Texts &texts, int number)
{
    auto &[type, target, members] = h.relationGroup[number];
    const bool hasTarget = target >= 1, hasType = type >= 1;
    const RowButton targetButton{.text = hasTarget ? texts[Text::chosen_target] + ": " + Map::CountryText(target)
                                                   : texts[Text::choose_a_target],
                                 .picture = hasTarget ? Map::CountryLeaderImageSprite(target) : "un_target",
                                 .press = [this, number] { targetCountry(number); },
                                 .role = hasTarget ? Role::Text : Role::Next},
        typeButton{.text = hasType ? texts[Text::relation] + ": " + DiplomacyTypeText(type)
                                   : texts[Text::choose_a_relation],
                   .press = [this, number] { setRelationsType(number); },
                   .role = hasTarget && !hasType ? Role::Next : Role::Text,
                   .enabled = hasTarget},
        addButton{.text = texts[Text::add_a_country],
                  .press = [this, number] { addCountryToRelations(number); },
                  .role = hasType && members.count() < 1 ? Role::Next : Role::Text,
                  .enabled = !members.isFull()};
    return {.pictures = memberButtons(texts, number, members),
            .cells = {{texts[Text::the_countries], placesTaken(members)}},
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
