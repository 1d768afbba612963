#include "rules/united_nations.h"
#include "platform/random.h"
#include "rules/choices.h"
#include "rules/diplomacy.h"
#include "rules/game_modes.h"
#include "rules/player.h"
#include "state/map.h"
#include "state/names.h"
#include "state/rows.h"
#include "turn/steps.h"

namespace {

constexpr int chanceToSendUNRequest = 2;
void ageResolutions(World &world)
{
    for (TblUnitedNationsResolutions resolution : world.db.getAllUNResolutionsData()) {
        if (resolution.resolutionTurnsLeft <= 1) {
            world.db.deleteRequestFromUN(resolution.resolutionID);
            continue;
        }
        --resolution.resolutionTurnsLeft;
        world.db.updateUNResolutionData(resolution);
    }
}

bool mayPropose(const World &world, int country)
{
    if (checkUFO(world, country) || world.CheckActivePlayer[country] != 1 || verifyHumanPlayer(world, country) ||
        world.db.checkUNResolutionsTable() > 1)
        return false;
    const bool speaks = drawBetween(1, 100) <= chanceToSendUNRequest;
    const Country proposer = countryOf(world, country);
    return (speaks || warsOf(world, country) >= 3) && proposer.Money >= requestPrice &&
           proposer.IsPlayer != playedBy::invaders && world.db.checkSentUNResolutions(country) == 0;
}

struct TypeBand {
    int upTo, type; // of 100
};
/// Whom a proposal is aimed at, and what it asks for.
struct Aim {
    int above, below; // bounds of the relation, both exclusive
    std::array<TypeBand, 6> types;
    int withoutBan; // asked for instead of the ban of weapons where they don't exist
};
using namespace resolution;
constexpr Aim enemy{0,
                    2,
                    {{{15, restrictArms},
                      {30, attack},
                      {45, sendSpies},
                      {60, banTrade},
                      {80, putLeaderOnTrial},
                      {100, scrapForbiddenWeapons}}},
                    restrictArms};
constexpr Aim friendly{7, 11, {{{45, makePeace}, {100, sendAid}}}, 0};
constexpr Aim indifferent{
    4, 8, {{{25, restrictArms}, {50, lowerRelations}, {75, sendSpies}, {100, scrapForbiddenWeapons}}}, lowerRelations};
constexpr Aim disliked{
    1,
    5,
    {{{20, restrictArms}, {40, lowerRelations}, {60, sendSpies}, {80, banTrade}, {100, scrapForbiddenWeapons}}},
    restrictArms};
constexpr Aim held{1000, 1051, {{{100, giveIndependence}}}, 0};

const Aim &chooseAim(int wars, i64 draw)
{
    if (wars >= 1)
        return enemy;
    return draw <= 33 ? friendly : draw <= 65 ? indifferent : draw <= 90 ? disliked : held;
}

int chooseType(const Aim &aim, i64 draw, bool weaponsExist)
{
    const auto band = std::ranges::find_if(aim.types, [draw](const TypeBand &types) { return draw <= types.upTo; });
    return band->type == scrapForbiddenWeapons && !weaponsExist ? aim.withoutBan : band->type;
}

/// The country sets money aside for votes.
void payFor(World &world, ResolutionRequest &request)
{
    change(world, request.country, [&](Country &country) {
        request.bribe = drawBribe(country, 30);
        if (const int price = priceOf(request); country.Money > price || request.bribe.money > 0)
            country.Money -= price;
    });
}

} // namespace

void PassTurnUN(World &world, int country)
{
    if (country == 1)
        ageResolutions(world);
    if (!mayPropose(world, country))
        return;
    const auto aimDraw = drawBetween(1, 100), typeDraw = drawBetween(1, 100);
    const Aim &aim = chooseAim(warsOf(world, country), aimDraw);
    const int choice = selectRandomTargetCountry(world.db, relationsOf(world, country), country, aim.above, aim.below);
    const int target = &aim == &held ? Map::ConquerCountry(choice) : choice;
    if (choice < 1 || verifyHumanPlayer(world, target) || world.db.checkTargetUNResolutions(target) > 0 ||
        checkZombie(world, target))
        return;
    ResolutionRequest request{
        country, chooseType(aim, typeDraw, world.custom[setting::massDestruction] != setting::removed), target};
    if (request.type != giveIndependence)
        payFor(world, request);
    propose(world, request);
}
