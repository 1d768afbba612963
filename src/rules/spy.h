#pragma once

#include "platform/texts.h"
#include "state/country.h"
#include "state/war_report.h"
#include "state/world.h"

#include <span>
#include <string>

struct SpyMission {
    int id; ///< mission::
    Text name;
    std::string_view picture;
    int price;
    int baseChance; ///< 0: not resolved by SpyOP
    int leadFactor; ///< what a level of lead adds to the chance
    int success;    ///< spyResult::
    int successScore;
    int failure; ///< 0: it never fails
};
/// In the order in which they are offered.
std::span<const SpyMission> allMissions();
/// Any other number gives a mission 0, which only has a name and a picture.
const SpyMission &spyMission(int id);

/// What an espionage mission of X against Y came to. Both countries as they are afterwards; the price is paid. Of one
/// that is read from the news only their numbers are known.
struct SpyReport {
    Country X, Y;
    int bonus = 0;    ///< of the lead in espionage over counter-espionage
    int gap = 1;      ///< between the two
    int chance = 0;   ///< of 100; may lie outside
    int outcome = 0;  ///< spyResult::
    i64 amount = 0;   ///< what the mission took, destroyed or moved
    int kind = 0;     ///< the warhead programme or technology that was hit
    int lossCode = 0; ///< 10001: the target's leadership is gone
    Losses lostY;
    i64 joinedRebels = 0, leftRebels = 0;
};

/// Sends mission 1 to 13 or 16 to 18; others only cost their price. A success that needs more than this (a third
/// country, an alliance, the loss of the target) shows in the outcome: countryFramed, electionsRigged, leaderKilled.
SpyReport SpyOP(const Country &X, const Country &Y, int mission);

int CheckSpyMissionCost(int mission);
/// The outcome that the mission is sent for; 0 for none.
int successOf(int mission);
/// The picture of an outcome; empty for none.
std::string CheckSpyImage(int outcome);

/// What the target has bought against a mission, as a message; 0: nothing.
int protection(const Country &target, int mission);

/// The text that a spy news row keeps of a mission. For a framed country the amount is its id.
std::string spyNewsData(const SpyReport &report);
/// Reads it as far as it goes.
SpyReport spyReportFrom(const TblSpyNews &row);
