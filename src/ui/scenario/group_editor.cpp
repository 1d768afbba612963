#include "ui/scenario/group_editor.h"

#include "state/map.h"

void GroupEditor::activated()
{
    placesShown.clear();
    updateScreenLanguage();
}

void GroupEditor::redraw(const Texts &texts)
{
    redrawHeading(texts);
    information.setPicture("icon_question");
    back = texts[Text::custom_scenario];
    std::vector<Row> rows;
    for (int number = 1; number <= numberOfGroups(); ++number)
        rows.push_back(groupRow(texts, number));
    DataList.setRows(std::move(rows));
}

void GroupEditor::showNumber(const std::string &name)
{
    const int groups = numberOfGroups();
    groupsNumber = groups < 1 ? name : name + ": " + std::to_string(groups);
    groupsNumber.setRole(groups < 1 ? Role::Next : Role::Text);
}

std::vector<RowButton> GroupEditor::memberButtons(const Texts &texts, int number, Members &members)
{
    placesShown.resize(std::max<std::size_t>(placesShown.size(), number + 1));
    std::size_t &shown = placesShown[number];
    std::vector<RowButton> buttons;
    for (const int country : members.places()) {
        buttons.push_back(memberButton(texts, members, country));
        if (country != 0)
            shown = std::max(shown, buttons.size());
    }
    buttons.resize(shown);
    return buttons;
}

RowButton GroupEditor::memberButton(const Texts &texts, Members &members, int country)
{
    if (country == 0)
        return {.spoken = texts[Text::empty_slot]};
    return {.text = Map::CountryText(country),
            .picture = Map::CountryLeaderImageSprite(country),
            .press = [this, &members, country] {
                members.remove(country);
                redrawNow();
            }};
}
