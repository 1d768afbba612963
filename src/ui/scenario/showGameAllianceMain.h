#pragma once

#include "ui/scenario/group_editor.h"

/// The alliances that a new game begins with.
class showGameAllianceMain : public GroupEditor {
    Q_OBJECT
public:
    using GroupEditor::GroupEditor;

protected:
    void redrawGroups(const Texts &texts) override;
    void selectNumber() override { open(To::menuSelectAlliancesNumber); }
    void showInformation() override;

private:
    Row allianceRow(const Texts &texts, int number);
    void edit(int number, To target);
    void addCountryToAlliance(int number);
};
