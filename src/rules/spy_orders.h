#pragma once

#include "rules/spy.h"
#include "rules/technology.h"

/// An order of the spy centre.
struct SpyOrder {
    int country = 0, target = 0;
    int mission = 0; ///< mission::
};

/// The message that tells why a human's order can't be given; 0: go.
int whyNot(const World &world, const SpyOrder &order);
/// Whether it has done so this month; a second time it can't.
bool hasSpiedOn(const World &world, int country, int target);
/// Carries out an order that can be given.
SpyReport carryOut(World &world, const SpyOrder &order);
/// The player's country looks for who sent spies, and the mission is gone from the news. Gives investigation::.
int investigate(World &world, int SpyID);
/// Whether the country's spies or satellites have counted another one's forces this month.
bool knowsForces(const World &world, int country, int other);
/// Whether the country can choose a mission; the treasury may still be too small.
bool isOffered(const Country &X, const SpyMission &mission);
/// The chance, of 100, that a drone of X sees the borders of Y.
int flightChance(const Country &X, const Country &Y);

/// What humans and computer countries share: spies go out, and all that follows is stored: both countries, the news, a
/// framed country, an alliance, the end of the target. Relations of the target below that level make a country one to
/// frame.
SpyReport sendSpies(World &world, const SpyOrder &order, int framedBelow);
