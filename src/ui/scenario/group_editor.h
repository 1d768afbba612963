#pragma once

#include "ui/framework/screen.h"

/// Groups of countries, one below the other: what each stands for and who belongs to it. A press on a member takes it
/// out, and leaves its place empty: a second press there must not take out the next one.
class GroupEditor : public Screen {
    Q_OBJECT
    QML_NAMED_ELEMENT(GroupEditor)
    QML_UNCREATABLE("made by the game")
    CONTROL(Label, title)
    CONTROL(Label, subTitleTop)
    CONTROL(Label, info)
    CONTROL(List, DataList)
    BUTTON(Button, groupsNumber, selectNumber())
    BUTTON(Button, information, showInformation())
    BUTTON(Button, back, backKey())
public:
    using Screen::Screen;
    const char *sharedPage() const override { return "GroupEditorPage"; }

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameCustomScenarioMain); }

    virtual void redrawGroups(const Texts &texts) = 0;
    virtual void selectNumber() = 0;
    virtual void showInformation() = 0;

    /// "Number of alliances: 3"; the next step as long as there are none.
    void showNumber(const std::string &name, int number);
    /// A group with what can be chosen for it, and its members.
    Row groupRow(const Texts &texts, int number, Members &members, std::vector<RowButton> choices);
    /// The button that opens the grid of countries.
    RowButton addButton(const Texts &texts, const Members &members, std::function<void()> press) const;

private:
    std::vector<RowButton> memberButtons(const Texts &texts, int number, Members &members);

    /// By group: what was taken out at the end leaves a place, too, until the page opens again.
    std::vector<std::size_t> placesShown;
};
