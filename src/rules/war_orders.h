#pragma once

#include "rules/operations.h"
#include "state/border_row.h"
#include "state/world.h"

#include <vector>

/// An order of the war room.
struct WarOrder {
    int country = 0, target = 0;
    int operation = 0; ///< operation::
    int missiles = 0;  ///< to launch
};

/// What came of an order: a message that says it all, or a fight, of which `war` tells.
struct WarOutcome {
    int message = 0; ///< message::
    WarReport war;
};

/// The message that tells why a human's order can't be given; 0: go.
int whyNot(const World &world, const WarOrder &order);
/// Whether an order can be about the other one at all: a country that is independent, and not the own one.
bool isOtherCountry(const World &world, int country, int other);
/// Whether it has done so this month; a second time it can't.
bool hasAttacked(const World &world, int country, int target);
/// Carries out an order that can be given: an operation, a movement of forces, a landing or its end.
WarOutcome carryOut(World &world, WarOrder order);
/// What an operation that kills civilians elsewhere does to a president's approval.
int approvalAfterDeaths(int operation);
/// How many units of a kind that an operation needs would take part: picked soldiers, the missiles to launch, or all.
i64 unitsSent(const World &world, const WarOrder &order, const Need &need);
/// What an order to move forces would move, between home and the border.
LandForces forcesMovedBy(const World &world, const WarOrder &order);
/// The enemies whom nobody would face after that order, neither at the border nor from home.
std::vector<int> enemiesLeftUnopposed(const World &world, const WarOrder &order);
/// The operations that the country can choose from in a window of the war room; some may still lack units or money.
std::vector<int> operationsOffered(const World &world, int country, int window);

/// The forces of a country that face another one.
struct Front {
    int country;
    LandForces forces;
};
/// By country: every independent neighbour and every land being invaded by sea, with forces or without, and wherever
/// else forces still stand.
std::vector<Front> frontsOf(const World &world, int country);

// What humans and computer countries share.

/// A country carries out an operation against another one, or against its own rebels, with itself as the target. Stores
/// both countries and all that follows: war, a blockade, a third country to blame, the end of the target, the anger of
/// the others.
WarReport attack(World &world, const WarOrder &order);
/// How many levels everybody's relations with the attacker fall after a massacre among civilians.
int resentment(int operation, const WarReport &war);
/// A massacre leaves a row in the relations news that reads like a declaration of war. Gives the strike behind such a
/// row, and nullptr for any other.
const TblWarNews *massacreBehind(const World &world, const TblRelationsNews &row);
