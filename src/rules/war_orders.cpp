#include "rules/war_orders.h"

#include "rules/borders.h"
#include "rules/choices.h"
#include "rules/diplomacy.h"
#include "rules/game_modes.h"
#include "rules/losing.h"
#include "rules/operations.h"
#include "rules/player.h"
#include "rules/war.h"
#include "state/rows.h"

using enum operation::Number;

/// The target blames a country that it doesn't like for what the commandos did. With nobody to blame they failed.
static void blameThirdCountry(World &world, const WarOrder &order, WarReport &war)
{
    const int blamed =
        selectRandomTargetCountry(world.db, relationsOf(world, order.target), order.country, 0, level::tense);
    war.targetCountryFrame = blamed;
    if (blamed == 0) {
        war.WarWin = 0;
        return;
    }
    if (verifyHumanPlayer(world, order.country)) // after a computer's raid the month tells of it
        tellOfWar(world, order.target, blamed, Blame::nobody);
    relate(world, order.target, blamed, level::war);
}

/// Stores what both have left.
static WarReport fight(World &world, const WarOrder &order)
{
    const Operation &operation = operationNumbered(order.operation);
    const Country X = countryOf(world, order.country), Y = countryOf(world, order.target);
    const bool commonBorder = bordersOf(world, X.PlayerID).Country[Y.PlayerID] == 1;
    const WarResult result = WarOP(X, Y,
                                   {.operation = operation.id,
                                    .fromCarriers = startsFromCarriers(X, operation, commonBorder),
                                    .missiles = order.missiles,
                                    .landY = landOf(world, Y.PlayerID)});
    store(world, result.Y);
    store(world, result.X); // last: at home it is the one that fought
    return result.war;
}

static void markAttacked(World &world, int country, int target)
{
    if (TblWarOP *row = world.db.getWarOPID(country))
        row->WarCIDData.set(target, 1);
}

WarReport attack(World &world, const WarOrder &order)
{
    const int country = order.country, target = order.target;
    const bool wereAtWar = relation(world, country, target) == level::war;
    const bool isMourned = canTalk(world, target); // everybody fights invaders and the infected
    WarReport war = fight(world, order);
    const bool isWipedOut = countryOf(world, target).Civilians == 0 && war.lostY.Civilians > 0;
    if (wereAtWar || isWipedOut)
        war.WarStatus = 0; // nothing left to declare, or nobody
    markAttacked(world, country, target);
    if (target == country)
        return war;

    if (war.WarStatus)
        relate(world, country, target, level::war);
    if (order.operation == blockade && war.BlockadeY)
        setBlockade(world, target, true);
    if (order.operation == falseFlagRaid && war.WarWin)
        blameThirdCountry(world, order, war);
    if (isWipedOut)
        updateLosing(world, target, loss::nobodyLeft);
    if (const int levels = isMourned ? resentment(order.operation, war) : 0)
        blameAttacker(world, country, levels);
    return war;
}

int resentment(int operation, const WarReport &war)
{
    constexpr int massacres[] = {chemicalMissiles, biologicalMissiles, nuclearMissiles, raidCivilians};
    const i64 killed = war.lostY.Civilians;
    if (killed < 1000 || std::ranges::find(massacres, operation) == std::end(massacres))
        return 0;
    return killed < 10'000 ? 1 : killed < 100'000 ? 2 : 3;
}

const TblWarNews *massacreBehind(const World &world, const TblRelationsNews &row)
{
    // A declaration says what was before, or how many were called in.
    if (row.RelationsOP != action::declareWar || row.RelationsBeforeOP != 0 || row.RelationsData[2] != 0)
        return nullptr;
    const auto &strikes = world.saves.game().tblWarNews;
    const auto strike = std::ranges::find_if(strikes, [&](const TblWarNews &news) {
        return news.PrimaryWPlayerID == row.PrimaryRPlayerID && news.TargetWPlayerID == row.TargetRPlayerID &&
               resentment(news.WarType, warReportFrom(news.WarBattleData, news.WarType)) > 0;
    });
    return strike == strikes.end() ? nullptr : &*strike;
}

// Orders of humans

static bool isWithdrawal(const Operation &operation)
{
    return operation.window == warWindow::movements && operation.reach == Reach::anywhere;
}

static void setInvasion(World &world, int country, int target, bool underWay)
{
    if (TblSeaInvade *row = world.db.getInvadeData(country))
        row->InvadeData.set(target, underWay);
}

static bool invadesBySea(const World &world, int country)
{
    return Map::CountriesAtWarWithSeaInvasion(relationsOf(world, country), invasionsOf(world, country)) >= 1;
}

static int whyNoLanding(const World &world, const WarOrder &order, bool commonBorder)
{
    if (invasionsOf(world, order.country)[order.target] >= 1)
        return message::seaInvasionUnderWay;
    if (invadesBySea(world, order.country))
        return message::otherSeaInvasion;
    return commonBorder ? message::borderInsteadOfLanding : message::none;
}

/// What stands between the country and the target, whatever units it has.
static int whyNotThere(const World &world, const WarOrder &order, const Country &X)
{
    const Operation &operation = operationNumbered(order.operation);
    const BorderRow borders = bordersOf(world, order.country);
    const bool commonBorder = borders.Country[order.target] == 1;
    if (isWithdrawal(operation) && borders.forces(order.target) == LandForces())
        return message::nobodyAtBorder;
    if (isWithdrawal(operation) && forcesMovedBy(world, order) == LandForces())
        return message::tooFewToWithdraw;
    if (operation.id == endSeaInvasion && invasionsOf(world, order.country)[order.target] < 1)
        return message::noSeaInvasion;
    if (const int unreachable = outOfReach(X, operation, commonBorder))
        return unreachable;
    if (operation.id == seaInvasion)
        if (const int noLanding = whyNoLanding(world, order, commonBorder))
            return noLanding;
    if (operation.onUnfriendly && relation(world, order.country, order.target) > level::hostile)
        return message::relationsTooGood;
    if (hasAttacked(world, order.country, order.target))
        return message::actedAlready;
    return noCoastThere(operation, relationsOf(world, order.country), order.target);
}

bool hasAttacked(const World &world, int country, int target)
{
    const TblWarOP *row = world.db.getWarOPID(country);
    return row && row->WarCIDData[target] >= 1;
}

bool isOtherCountry(const World &world, int country, int other)
{
    const int stands = relation(world, country, other);
    return stands >= level::war && stands <= level::alliance;
}

int whyNot(const World &world, const WarOrder &order)
{
    const Operation &operation = operationNumbered(order.operation);
    if (operation.id == 0)
        return message::chooseOperation;
    Country X = countryOf(world, order.country);
    X.BallisticMissiles = order.missiles <= X.BallisticMissiles ? order.missiles : 0; // those launched are what counts
    if (operation.reach == Reach::atHome)
        return lacking(X, operation);
    if (!isOtherCountry(world, order.country, order.target))
        return message::chooseTarget;

    const int notThere = whyNotThere(world, order, X);
    if (notThere == message::actedAlready)
        return notThere;
    if (const int lacks = lacking(X, operation))
        return lacks;
    return notThere ? notThere : protection(countryOf(world, order.target), operation);
}

i64 unitsSent(const World &world, const WarOrder &order, const Need &need)
{
    if (need.force == force::troops)
        return need.least;
    if (need.force == force::missiles)
        return std::max<i64>(need.least, order.missiles);
    const Country X = countryOf(world, order.country);
    const Operation &operation = operationNumbered(order.operation);
    const bool commonBorder = order.target < 1 || bordersOf(world, order.country).Country[order.target] == 1;
    return startsFromCarriers(X, operation, commonBorder) ? aircraftOnCarriers(X, operation.id) : need.owned(X);
}

LandForces forcesMovedBy(const World &world, const WarOrder &order)
{
    BorderRow borders = bordersOf(world, order.country);
    Country X = countryOf(world, order.country);
    const LandForces before = landForces(X);
    updateBordersForces(order.operation, order.target, X, borders);
    LandForces moved = landForces(X);
    for (const auto kind : landForceKinds)
        moved.*kind = std::abs(moved.*kind - before.*kind);
    return moved;
}

std::vector<int> enemiesLeftUnopposed(const World &world, const WarOrder &order)
{
    Country X = countryOf(world, order.country);
    BorderRow borders = bordersOf(world, order.country);
    updateBordersForces(order.operation, order.target, X, borders);
    std::vector<int> enemies;
    if (X.Troops + X.Reserves > 0)
        return enemies;
    for (int country = 1; country <= countries; ++country) {
        const bool lands = invasionsOf(world, country)[order.country] == 1; // only those at home meet him
        if (relation(world, order.country, country) == level::war &&
            (lands || (canReach(world, country, order.country) && borders.Troops[country] == 0)))
            enemies.push_back(country);
    }
    return enemies;
}

/// Moves forces between home and a border. Gives the message that says so.
static int moveForces(World &world, const WarOrder &order)
{
    BorderRow borders = bordersOf(world, order.country);
    change(world, order.country,
           [&](Country &country) { updateBordersForces(order.operation, order.target, country, borders); });
    world.updateBordersDataAfterWar(order.country, borders);

    const bool everybody = order.operation == bringBackFromEveryBorder;
    if (everybody || order.operation == endSeaInvasion)
        setInvasion(world, order.country, order.target, false);
    return everybody                                                         ? message::allForcesBack
           : order.operation == endSeaInvasion                               ? message::seaInvasionEnded
           : operationNumbered(order.operation).reach == Reach::acrossBorder ? message::movedToBorder
                                                                             : message::backFromBorder;
}

/// The first forces land at the end of the month.
static int beginSeaInvasion(World &world, const WarOrder &order)
{
    setInvasion(world, order.country, order.target, true);
    tellOfWar(world, order.country, order.target);
    relate(world, order.country, order.target, level::war);
    markAttacked(world, order.country, order.target);
    return message::seaInvasionBegun;
}

int approvalAfterDeaths(int operation)
{
    switch (operation) {
    case explosiveMissiles:
    case raidCivilians: return -25;
    case chemicalMissiles:
    case biologicalMissiles:
    case nuclearMissiles: return -70;
    default: return 0;
    }
}

WarOutcome carryOut(World &world, WarOrder order)
{
    const Country country = countryOf(world, order.country);
    world.actualTurnNumber = monthOfOrders(world, order.country);
    if (order.operation == endSeaInvasion || operationNumbered(order.operation).window == warWindow::movements)
        return {.message = moveForces(world, order)};
    if (order.operation == seaInvasion)
        return {.message = beginSeaInvasion(world, order)};

    if (order.operation == attackRebels)
        order.target = order.country;
    const WarReport war = attack(world, order);
    if (countryOf(world, order.target).Civilians == 0) // or nobody lived there any more
        updateLosing(world, order.target, loss::nobodyLeft);
    world.addWarNews(order.country, order.target, order.operation, war.WarWin, war.WarStatus, operationData(war));
    if (const int points = war.lostY.Civilians > 0 ? approvalAfterDeaths(order.operation) : 0;
        points != 0 && country.Mode == mode::president)
        UpdateApprovalRating(world, order.country, points); // saves: everything must be stored by now
    return {.war = war};
}

std::vector<int> operationsOffered(const World &world, int country, int window)
{
    const Country X = countryOf(world, country);
    const bool invading = invadesBySea(world, country);
    const auto isOffered = [&](int operation) {
        switch (operation) {
        case hurricane: return X.TechEnergy == 3;
        case seaInvasion: return X.TechSeaInvasionOption >= 1 && !invading;
        case endSeaInvasion: return X.TechSeaInvasionOption >= 1 && invading;
        case chemicalMissiles:
        case biologicalMissiles:
        case nuclearMissiles:
            return world.custom[setting::massDestruction] != setting::removed && warheadReady(X, operation);
        default: return true;
        }
    };
    std::vector<int> offered;
    for (const Operation &operation : allOperations())
        if (operation.window == window && isOffered(operation.id))
            offered.push_back(operation.id);
    return offered;
}

std::vector<Front> frontsOf(const World &world, int country)
{
    const TblRelations *relations = world.db.getRelationsDataID(country);
    const TblSeaInvade *invasions = world.db.getInvadeData(country);
    const TblBorders *row = world.db.getBorderDataByPlayerID(country);
    if (!relations || !invasions || !row)
        return {};
    const BorderRow borders(row->BorderData);
    std::vector<Front> fronts;
    for (int other = 1; other <= countries; ++other) {
        const bool faces = borders.Country[other] == 1 || invasions->InvadeData[other] == 1,
                   isIndependent = relations->RelationsCountryData[other] <= level::alliance;
        if (const LandForces forces = borders.forces(other); (faces && isIndependent) || forces != LandForces())
            fronts.push_back({other, forces});
    }
    return fronts;
}
