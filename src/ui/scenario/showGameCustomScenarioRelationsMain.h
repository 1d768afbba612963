#pragma once

#include "ui/scenario/group_editor.h"

/// The relations that a new game begins with: each of one target with up to ten countries.
class showGameCustomScenarioRelationsMain : public GroupEditor {
    Q_OBJECT
public:
    using GroupEditor::GroupEditor;

protected:
    void redrawHeading(const Texts &texts) override;
    int numberOfGroups() const override { return h.relationsNumber; }
    Row groupRow(const Texts &texts, int number) override;
    void selectNumber() override { open(To::menuSelectCustomScenarioRelationsNumber); }
    void showInformation() override;

private:
    void targetCountry(int number);
    void setRelationsType(int number);
    void addCountryToRelations(int number);
    void chooseCountry(int number, int purpose);
};
