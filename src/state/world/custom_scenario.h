#pragma once

#include "state/members.h"
#include "state/row.h"

#include <string>

/// A scenario of one's own: who stands where when the game begins.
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
};
