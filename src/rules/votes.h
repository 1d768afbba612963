#pragma once

#include "rules/united_nations.h"
#include "state/country.h"
#include "state/world.h"

#include <optional>

/// The vote on a resolution. A human's vote makes all computer countries vote at once, and what passes takes effect.

namespace vote {
enum Number { yes = 1, no, abstain };
}

struct Vote {
    int country = 0, resolution = 0;
    int vote = 0; ///< vote::
};

/// What a resolution changed in one country: its level with the target, or its treasury for economic help.
struct Consequence {
    int country;
    int before, after;
};

/// A decided resolution.
struct ResolutionReport {
    TblUnitedNationsResolutions resolution;
    std::vector<TblUnitedNationsVotes> votes; ///< in the order in which they were cast
    std::vector<Consequence> consequences;
    Country before, after;                ///< the country it was about
    i64 total = 0;                        ///< money given, or civilians who joined the rebels
    int senderBribe = 0, targetBribe = 0; ///< set aside before the first vote
};

/// The resolutions that nobody has voted on: they wait for a human.
std::vector<TblUnitedNationsResolutions> waitingForVote(const World &world);
/// The one of them that the player is led to. Who plays alone keeps a conquest that others want to free, unless he
/// votes: no other vote comes before his.
std::optional<TblUnitedNationsResolutions> nextVote(const World &world);
int whyNot(const World &world, const Vote &order);
ResolutionReport carryOut(World &world, const Vote &order);
/// The same for a resolution that was decided before: without consequences, countries and what was set aside.
ResolutionReport reportOn(const World &world, int resolution);

/// How the others are likely to vote when nobody pays. The undecided sell their votes; on a country's freedom, where
/// none can be bought, they abstain.
struct Forecast {
    int yes = 0, undecided = 0, no = 0;
};
/// Only sender, target and type of the resolution matter; it needn't be stored.
Forecast forecastFor(const World &world, int player, const TblUnitedNationsResolutions &resolution);
/// How many votes the money is likely to buy. The target knows what its opponent pays; the sender hopes for no
/// resistance.
int votesToBuy(const World &world, int player, const TblUnitedNationsResolutions &resolution, const Bribe &bribe);

/// What a country would get for a yes or a no.
int bribeFor(const World &world, const Vote &order);

inline bool hasPassed(const TblUnitedNationsResolutions &resolution)
{
    return resolution.resolutionYes > resolution.resolutionNo;
}
/// What its sender votes for, its target, and who holds the country that it would free; 0 for all others.
int voteWished(const World &world, int country, const TblUnitedNationsResolutions &resolution);
/// How a decided resolution suits a country: the number of its scene and sound.
enum class Outcome { won = 1, lost = 2, noConcern = 5 };
Outcome outcomeFor(const World &world, int country, const TblUnitedNationsResolutions &resolution);
