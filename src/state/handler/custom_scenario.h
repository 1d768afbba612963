#pragma once

#include "state/members.h"
#include "state/tables.h"

/// A scenario of one's own: alliances, relations, and the ten places it can be kept in.
struct CustomScenario {
    struct Alliance {
        int type = 0; ///< 1 alliance, any other a peace treaty
        std::string name;
        Members members{30};
        bool operator==(const Alliance &) const = default;
    };
    struct RelationGroup {
        int type = 0; ///< a level toward the target, or 1000 + the target's id: held by it
        int target = 0;
        Members members{10};
        bool operator==(const RelationGroup &) const = default;
    };
    int alliancesNumber = 0, relationsNumber = 0; ///< how many are shown; the others keep what they hold
    Numbered<Alliance, 5> alliance;
    Numbered<RelationGroup, 10> relationGroup;

    /// Which of them is being edited, and what a country is chosen for. Whoever opens a screen for it sets them.
    int allianceSetup = 0, relationsSetup = 0, typeFlagSelect = 0;

    int customScenarioChange = 0; ///< saved or loaded since an editor was open
    int customScenarioSet = 0;    ///< there is one for the game that is being set up
    int selectedCustomScenario = 0;
    ScenarioSlots customScenarioSave;

    /// Empties what is being edited; the ten places stay.
    void customScenarioReset()
    {
        alliancesNumber = relationsNumber = 0;
        alliance = {};
        relationGroup = {};
        allianceSetup = relationsSetup = typeFlagSelect = 0;
    }
};

/// What a country is chosen for.
namespace flagFor {
enum Number { alliance = 1, target, relation };
}
