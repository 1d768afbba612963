#pragma once

#include "state/tables.h"

/// A scenario of one's own: alliances, groups of relations, and the ten places it can be kept in.
struct CustomScenario {
    struct Alliance {
        int type = 0, members = 0;
        std::string name;
        Numbered<int, 30> selected; ///< countries
    };
    struct RelationGroup {
        int type = 0, target = 0, totalCountries = 0;
        Numbered<int, 10> selected; ///< countries
    };
    int alliancesNumber = 0, relationsNumber = 0;
    Numbered<Alliance, 5> alliance;
    Numbered<RelationGroup, 10> relationGroup;

    int customScenarioChange = 0, customScenarioSet = 0, selectedCustomScenario = 0, customScenariouID = 0;
    ScenarioSlots customScenarioSave;
};
