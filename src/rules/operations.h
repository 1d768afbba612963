#pragma once

#include "platform/texts.h"
#include "state/forces.h"
#include "state/map.h"
#include "state/messages.h"

#include <string>
#include <vector>

/// What the orders of the war room ask for: one table for the checks, the menus and the computer countries.

/// So many of something that a country must have, and what it is told otherwise.
struct Need {
    int force = force::none; ///< force::Kind; none for money, technologies and rebels
    i64 least = 0;
    int otherwise = message::tooFewUnits;
    i64 (*value)(const Country &) = nullptr; ///< of what is no force

    i64 owned(const Country &country) const;
};

inline constexpr int hurricanePrice = 500; ///< in millions; no other operation costs money
/// So many civilians at most join the rebels who have beaten off an attack.
inline constexpr int wonOverByRebels = 100'001;

/// How forces get to the target.
enum class Reach {
    anywhere,
    atHome, ///< there is no target
    acrossBorder,
    byAir, ///< across the border or from carriers
    bySea, ///< wherever there is a coast
};

/// An order of the war room.
struct Operation {
    int id;     ///< operation::
    int window; ///< warWindow::
    Reach reach;
    bool onUnfriendly; ///< only against countries at war, in a cease-fire or hostile
    Need needs[3];
    Text name;
    std::string_view picture;
    Text effect = noText;
    Text aftermath = noText; ///< whether the target declares war, if it isn't at war yet
    Text outcry = noText;    ///< what others think of dead civilians
};

/// All of them in the order of the menus.
std::span<const Operation> allOperations();
/// Any other number gives an operation 0, which only has a name and a picture.
const Operation &operationNumbered(int id);

// Each answers with a message; 0: nothing is in the way.
/// What the country has too little of.
int lacking(const Country &X, const Operation &operation);
/// Why its forces can't get there.
int outOfReach(const Country &X, const Operation &operation, bool commonBorder);
/// Whether ships or a harbour are needed where the target has no coast, by the relations of the attacker.
int noCoastThere(const Operation &operation, Map::Relations relations, int target);
/// What the target has bought against it.
int protection(const Country &target, const Operation &operation);

/// What of the target's forces an operation meets or hits, as force::Kind.
std::vector<int> forcesAgainst(const Operation &operation);

/// Whether the warhead of a missile strike is developed.
bool warheadReady(const Country &X, int missiles);
/// Aircraft without a common border start from carriers; those of a country that can't build carriers all find a place.
bool startsFromCarriers(const Country &X, const Operation &operation, bool commonBorder);
