#pragma once

#include "ui/framework/screen.h"

/// Groups of countries, one below the other: what each stands for and who belongs to it. A press on a member takes it
/// out, and leaves its place empty: a second press there must not take out the next one.
class GroupEditor : public Screen {
    Q_OBJECT
    NAME_IN_QML(GroupEditor)
    CONTROL(Label, info)
    CONTROL(List, DataList)
    BUTTON(Button, groupsNumber, selectNumber())
    BUTTON(Button, information, showInformation())
public:
    using Screen::Screen;
    const char *sharedPage() const override { return "GroupEditorPage"; }

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameCustomScenarioMain); }

    virtual void redrawHeading(const Texts &texts) = 0;
    virtual int numberOfGroups() const = 0;
    /// What can be chosen for a group, and its members. The one edited last is chosen: there the keyboard goes on.
    virtual Row groupRow(const Texts &texts, int number) = 0;
    virtual void selectNumber() = 0;
    virtual void showInformation() = 0;

    /// "Number of alliances: 3"
    void showNumber(const std::string &name);
    std::vector<RowButton> memberButtons(const Texts &texts, int number, Members &members);

private:
    RowButton memberButton(const Texts &texts, Members &members, int country);

    /// By group: what was taken out at the end leaves a place, too, until the page opens again.
    std::vector<std::size_t> placesShown;
};
