#include "rules/united_nations.h"

#include "platform/random.h"
#include "rules/player.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/messages.h"
#include "state/names.h"
#include "state/rows.h"

constexpr ResolutionType resolutionTypes[] = {
    {Text::no_resolution_chosen, "icon_united_nations"},
    {Text::arms_embargo, "un_all_must_help_to_restrict_arms", 1, 8, 6},
    {Text::worse_relations, "un_all_must_lower_relations_with_the_country", 1, 6},
    {Text::peace_initiative, "un_all_must_make_peace_with_the_country", 7, 10, 1, true},
    {Text::joint_attack, "un_all_must_attack_the_country", 1, 6},
    {Text::economic_aid, "un_all_must_help_economically_to_the_country", 7, 10, 1, true},
    {Text::joint_espionage, "un_all_must_send_more_spies_to_the_country", 1, 6, 3},
    {Text::trade_ban, "un_all_must_ban_all_economic_relations", 1, 6},
    {Text::trial_of_the_leader, "un_we_demand_to_put_in_court_the_leader", 1, 6},
    {Text::disarmament, "un_we_demand_that_all_forbidden_weapons_will_disarm", 1, 8},
    {Text::independence, "un_we_demand_to_give_freedom", 1001, 1000 + countries},
};

const ResolutionType &resolutionNumbered(int type) { return resolutionTypes[type >= 1 && type <= 10 ? type : 0]; }

int monthsOf(int resolutionType) { return resolutionNumbered(resolutionType).months; }
int monthsKept(const World &world, int resolutionType, bool hasPassed, int voter)
{
    return std::max(hasPassed ? monthsOf(resolutionType) : 1,
                    world.severalHumans() && slotOf(world, voter) > 1 ? 2 : 1);
}
bool isFriendly(int resolutionType) { return resolutionNumbered(resolutionType).isFriendly; }
int countryAimedAt(int target) { return target > 1000 ? Map::ReverseOwnership(target) : target; }

/// Whether the sender stands to that country as the type asks. What it holds itself, it can let go without a vote.
static bool suits(const World &world, int country, int target, int resolutionType)
{
    const ResolutionType &type = resolutionNumbered(resolutionType);
    const int relation = ::relation(world, country, target);
    return relation >= type.lowest && relation <= type.highest && relation != Map::ConquerCountry(country);
}

bool canBeTarget(const World &world, int country, int target, int resolutionType)
{
    const int storedAs = resolutionType == resolution::giveIndependence ? Map::ConquerCountry(target) : target;
    return suits(world, country, target, resolutionType) && world.db.checkTargetUNResolutions(storedAs) == 0;
}

Bribe drawBribe(const Country &country, int mostPercent)
{
    if (country.Money < 1000)
        return {};
    const auto money = static_cast<int>(drawBetween(15, mostPercent) * (country.Money / 100));
    return {money, static_cast<int>(drawBetween(10, 50))};
}

TblUnitedNationsResolutions draftOf(const ResolutionRequest &request)
{
    return {.senderID = request.country, .targetID = request.target, .resolutionType = request.type};
}

int priceOf(const ResolutionRequest &request) { return saturated(i64{requestPrice} + request.bribe.money); }
int mostBribe(const Country &country) { return std::max(country.Money - requestPrice, 0); }

int whyNot(const World &world, const ResolutionRequest &request)
{
    if (request.type < 1)
        return message::chooseResolution;
    if (!suits(world, request.country, countryAimedAt(request.target), request.type))
        return message::chooseMissionTarget;
    if (priceOf(request) > countryOf(world, request.country).Money)
        return message::notEnoughMoney;
    if (world.db.checkSentUNResolutions(request.country) > 0)
        return message::resolutionWaitsForVote;
    return world.db.checkTargetUNResolutions(request.target) > 0 ? message::targetHasResolution : message::none;
}

static Bribe counterBribe(World &world, const ResolutionRequest &request)
{
    if (isFriendly(request.type) || request.type == resolution::giveIndependence ||
        verifyHumanPlayer(world, request.target))
        return {};
    Country target = countryOf(world, request.target);
    const Bribe bribe = drawBribe(target, 50);
    target.Money -= bribe.money;
    store(world, target);
    return bribe;
}

int propose(World &world, const ResolutionRequest &request)
{
    const Bribe against = counterBribe(world, request);
    TblUnitedNationsResolutions resolution = draftOf(request);
    resolution.resolutionSenderBribe = request.bribe.money;
    resolution.resolutionSenderBribeCiv = request.bribe.money > 0 ? request.bribe.perMillionCivilians : 0;
    resolution.resolutionTargetBribe = against.money;
    resolution.resolutionTargetBribeCiv = against.perMillionCivilians;
    resolution.resolutionTurnsLeft = monthsOf(request.type);
    return world.addResolution(resolution);
}

int carryOut(World &world, const ResolutionRequest &request)
{
    change(world, request.country, [&](Country &country) {
        country.Money -= priceOf(request);
        country.Score = saturated(i64{country.Score} + 50);
    });
    return propose(world, request);
}

bool mustOfferCounterBribe(int country, const TblUnitedNationsResolutions &resolution)
{
    return country == resolution.targetID && resolution.resolutionType != resolution::giveIndependence &&
           resolution.resolutionStatus == 0 && resolution.resolutionTargetBribe == 0 &&
           resolution.resolutionTargetBribeCiv == 0;
}

int whyNot(const World &world, const CounterBribe &offer)
{
    const TblUnitedNationsResolutions *resolution = world.db.getUNResolutionData(offer.resolution);
    if (!resolution || !mustOfferCounterBribe(offer.country, *resolution))
        return message::resolutionNotFound;
    return offer.bribe.money > 0 && offer.bribe.money > countryOf(world, offer.country).Money ? message::notEnoughMoney
                                                                                              : message::none;
}

void carryOut(World &world, const CounterBribe &offer)
{
    TblUnitedNationsResolutions resolution = *world.db.getUNResolutionData(offer.resolution);
    resolution.resolutionTargetBribe = offer.bribe.money;
    // A rate without money says that the target was asked.
    resolution.resolutionTargetBribeCiv = std::max(offer.bribe.perMillionCivilians, offer.bribe.money > 0 ? 10 : 1);
    world.db.updateUNResolutionData(resolution);
    change(world, offer.country, [&](Country &country) { country.Money -= offer.bribe.money; });
}

int levelAfter(int resolutionType, int level)
{
    const auto isIn = [=](int lowest, int highest) { return level >= lowest && level <= highest; };
    switch (resolutionType) {
    case resolution::lowerRelations: return isIn(3, 8) ? level - 1 : level;
    case resolution::makePeace: return isIn(1, 6) ? level + 1 : level;
    case resolution::attack: return isIn(2, 6) ? std::max(level - 2, int{level::war}) : level;
    case resolution::banTrade: return isIn(5, 9) ? int{level::tense} : level;
    default: return level;
    }
}
