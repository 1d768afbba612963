#pragma once

#include "platform/texts.h"
#include "state/country.h"
#include "state/world.h"

/// Resolutions: what they ask for, who can be their target, what they cost.

struct ResolutionType {
    Text name;
    std::string_view picture;
    int lowest = 0, highest = -1; ///< how its sender stands to the target
    int months = 1;
    bool isFriendly = false;
};
/// Any other number gives one that nobody can send, which only has a name and a picture.
const ResolutionType &resolutionNumbered(int type);

/// For how many months a resolution of that type stands, before the vote and after it.
int monthsOf(int resolutionType);
/// For how many months one is kept after the vote of a human: until each of the others has had a turn. All have theirs
/// in the same month when the first player has voted; kept longer, it would stand in the way of new ones.
int monthsKept(const World &world, int resolutionType, bool hasPassed, int voter);
/// Resolutions that help their target; it has no reason to bribe anybody against them.
bool isFriendly(int resolutionType);
/// A country that a held one's freedom is asked for is stored as 1000 + its id.
int countryAimedAt(int target);
/// Whether a country of that relation fits the type, and no resolution names it yet.
bool canBeTarget(const World &world, int country, int target, int resolutionType);

inline constexpr int requestPrice = 100; ///< in millions, as all money here

/// Money set aside to buy votes, and what a million civilians make a vote cost.
struct Bribe {
    int money = 0, perMillionCivilians = 0;
};
/// What a computer, or the target of a human's resolution, sets aside of its treasury.
Bribe drawBribe(const Country &country, int mostPercent);

// What a human can choose. The whole treasury is a pool, too: mostBribe.
inline constexpr std::array bribePools{500,    1'000,  1'500,  2'000,  2'500,  3'000,  4'000,
                                       5'000,  6'000,  7'000,  8'000,  9'000,  10'000, 15'000,
                                       20'000, 25'000, 30'000, 35'000, 40'000, 45'000, 50'000};
inline constexpr std::array bribeRates{10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20,
                                       23, 25, 30, 35, 40, 45, 50, 55, 60, 85, 100};

/// What a country asks the United Nations for.
struct ResolutionRequest {
    int country = 0, type = 0;
    int target = 0; ///< 1000 + its id for a held country
    Bribe bribe;
};
/// As it would be stored, but for bribes and votes.
TblUnitedNationsResolutions draftOf(const ResolutionRequest &request);
int priceOf(const ResolutionRequest &request);
/// All that can be set aside beside the price of the request.
int mostBribe(const Country &country);
int whyNot(const World &world, const ResolutionRequest &request);
/// Gives the number of the new resolution. It waits for the votes.
int carryOut(World &world, const ResolutionRequest &request);
/// The same for any country, which has paid already. The target sets money aside against it; a human is asked.
int propose(World &world, const ResolutionRequest &request);

/// A human's country is the target, and sets money aside against the resolution, or none.
struct CounterBribe {
    int country = 0, resolution = 0;
    Bribe bribe;
};
/// The target must say so before it votes.
bool mustOfferCounterBribe(int country, const TblUnitedNationsResolutions &resolution);
int whyNot(const World &world, const CounterBribe &offer);
void carryOut(World &world, const CounterBribe &offer);

/// What a passed resolution makes of a level between its target and another country.
int levelAfter(int resolutionType, int level);
