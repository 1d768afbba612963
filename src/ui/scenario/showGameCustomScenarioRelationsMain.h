#pragma once

#include "ui/scenario/group_editor.h"

/// The relations that a new game begins with: each of one target with up to ten countries.
class showGameCustomScenarioRelationsMain : public GroupEditor {
    Q_OBJECT
public:
    using GroupEditor::GroupEditor;

protected:
    void redrawGroups(const Texts &texts) override;
    void selectNumber() override { open(To::menuSelectCustomScenarioRelationsNumber); }
    void showInformation() override;

private:
    Row relationRow(const Texts &texts, int number);
    void targetCountry(int number);
    void setRelationsType(int number);
    void addCountryToRelations(int number);
    void chooseCountry(int number, int purpose);
};
