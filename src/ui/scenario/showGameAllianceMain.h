#pragma once

#include "ui/scenario/group_editor.h"

/// The alliances that a new game begins with.
class showGameAllianceMain : public GroupEditor {
    Q_OBJECT
public:
    using GroupEditor::GroupEditor;

protected:
    void redrawHeading(const Texts &texts) override;
    int numberOfGroups() const override { return h.alliancesNumber; }
    Row groupRow(const Texts &texts, int number) override;
    void selectNumber() override { open(To::menuSelectAlliancesNumber); }
    void showInformation() override;

private:
    void edit(int number, To target);
    void addCountryToAlliance(int number);
};
