#pragma once

#include "state/tables.h"

/// A scenario of one's own: alliances, groups of relations, and the ten places it can be kept in.
struct CustomScenario {
    struct Alliance {
        int type = 0; ///< 1 alliance, any other a peace treaty
        int members = 0;
        std::string name;
        PerCountry<int> selectedCountries{}; ///< each member's id at its own place
    };
    struct RelationGroup {
        int type = 0; ///< a level toward the target, or 1000 + the target's id: held by it
        int target = 0, totalCountries = 0;
        PerCountry<int> selectedCountries{}; ///< each member's id at its own place
    };
    int alliancesNumber = 0, relationsNumber = 0;
    Numbered<Alliance, 5> alliance;
    Numbered<RelationGroup, 10> relationGroup;

    int customScenarioChange = 0, customScenarioSet = 0, customScenariouID = 0;
    ScenarioSlots customScenarioSave;

    /// Empties what is being edited; the ten places stay.
    void customScenarioReset()
    {
        alliancesNumber = relationsNumber = 0;
        alliance = {};
        relationGroup = {};
    }
};
