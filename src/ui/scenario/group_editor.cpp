#include "ui/scenario/group_editor.h"

#include "state/map.h"

void GroupEditor::activated()
{
    placesShown.clear();
    updateScreenLanguage();
}

void GroupEditor::redraw(const Texts &texts)
{
    information.setPicture("icon_question");
    back = texts[Text::GAMEUPDATE1513];
    redrawGroups(texts);
}

void GroupEditor::showNumber(const std::string &name, int number)
{
    groupsNumber = number < 1 ? name : name + ": " + std::to_string(number);
    groupsNumber.setRole(number < 1 ? Role::Next : Role::Text);
}

Row GroupEditor::groupRow(const Texts &texts, int number, Members &members, std::vector<RowButton> choices)
{
    const std::string count = std::to_string(members.count()) + " / " + std::to_string(members.places().size());
    return {.pictures = memberButtons(texts, number, members),
            .cells = {{texts[Text::GAMEUPDATE1528], count}},
            .buttons = std::move(choices)};
}

RowButton GroupEditor::addButton(const Texts &texts, const Members &members, std::function<void()> press) const
{
    return {.text = texts[Text::GAMEUPDATE1525], .press = std::move(press), .enabled = !members.isFull()};
}

std::vector<RowButton> GroupEditor::memberButtons(const Texts &texts, int number, Members &members)
{
    placesShown.resize(std::max<std::size_t>(placesShown.size(), number + 1));
    std::size_t &shown = placesShown[number];
    std::vector<RowButton> buttons;
    for (const int country : members.places()) {
        const bool isTaken = country != 0;
        const auto remove = [this, &members, country] {
            members.remove(country);
            redrawNow();
        };
        buttons.push_back({.text = isTaken ? Map::CountryText(country) : "",
                           .picture = isTaken ? Map::CountryLeaderImageSprite(country) : "",
                           .press = isTaken ? std::function<void()>(remove) : nullptr,
                           .spoken = isTaken ? "" : texts[Text::GAMEUPDATE1565]});
        if (isTaken)
            shown = std::max(shown, buttons.size());
    }
    buttons.resize(shown);
    return buttons;
}
