#pragma once

#include "state/tables.h"

/// The editor of a scenario of one's own, and the ten places it can be kept in.
struct ScenarioEditor {
    /// Which of its parts is being edited, and what a country is chosen for. Whoever opens a screen for it sets them.
    int allianceSetup = 0, relationsSetup = 0, typeFlagSelect = 0;

    int customScenarioChange = 0; ///< saved or loaded since an editor was open
    int customScenarioSet = 0;    ///< there is one for the game that is being set up
    int selectedCustomScenario = 0;
    ScenarioSlots customScenarioSave;
};

/// What a country is chosen for.
namespace flagFor {
enum Number { alliance = 1, target, relation };
}
