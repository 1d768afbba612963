#include "rules/borders.h"
#include "rules/operations.h"
#include "rules/war_orders.h"
#include "state/messages.h"
#include "state/rows.h"
#include "state/save_text.h"
#include "support/scripted_random.h"
#include "support/seeded_draws.h"
#include "support/world.h"

namespace {

constexpr int X = 15, Y = 14, overseas = 18, landlocked = 42;

/// A country with everything an operation can ask for, at war with a neighbour that has no protection.
struct WarRoom : TestWorld {
    WarRoom()
    {
        addAll();
        h.typeOfGamePlaying = 1;
        country(X, [](Country &c) {
            c = {.PlayerID = X,
                 .Mode = mode::classic,
                 .IsPlayer = 1,
                 .Money = 500,
                 .Civilians = 1'000'000,
                 .Rebels = 1,
                 .TurnPass = 9,
                 .Troops = 20'000,
                 .Artillery = 24,
                 .Jets = 100,
                 .Helicopters = 12,
                 .UAVs = 12,
                 .Ships = 5,
                 .Submarines = 5,
                 .AircraftCarriers = 1,
                 .BallisticMissiles = 9,
                 .TechEnergy = 3,
                 .TechSeaInvasionOption = 1,
                 .TechNuclearWarHead = 50,
                 .TechBiologicalWarHead = 35,
                 .TechChemicalWarHead = 25,
                 .TechTroops = 1,
                 .TechBallistic = 1};
        });
        for (const int enemy : {Y, overseas, landlocked})
            relate(X, enemy, level::war);
        border(Y);
    }
    BorderRow borders() { return bordersOf(h, X); }
    void border(int other, bool common = true)
    {
        BorderRow row = borders();
        row.Country[other] = common;
        h.updateBordersDataAfterWar(X, row);
    }
    Country now(int id) { return countryOf(h, id); }
    /// Only what the order itself finds; a refused one must leave the game as it was.
    int ask(const WarOrder &order)
    {
        const std::string before = toText(saves.game());
        const int refusal = whyNot(h, order);
        EXPECT_EQ(toText(saves.game()), before);
        return refusal;
    }
};

struct Refusal {
    int operation, target;
    int refusal;
    void (*change)(WarRoom &);
};
template <auto cell, int value> void has(WarRoom &room)
{
    room.country(X, [](Country &c) { c.*cell = value; });
}
template <auto cell> void buys(WarRoom &room)
{
    room.country(Y, [](Country &c) { c.*cell = 1; });
}
template <int target> void attacked(WarRoom &room) { room.h.db.getWarOPID(X)->WarCIDData.set(target, 1); }
template <int target> void invades(WarRoom &room) { room.h.db.getInvadeData(X)->InvadeData.set(target, 1); }
template <int level> void stands(WarRoom &room) { room.relate(X, Y, level); }
void nobodyAtHome(WarRoom &room)
{
    room.country(X, [](Country &c) { setLandForces(c, {}); });
}
template <int troops, int tanks = 0> void atBorder(WarRoom &room)
{
    BorderRow borders = room.borders();
    returnForcesFromWar(Y, {.Troops = troops, .Tanks = tanks}, borders);
    room.h.updateBordersDataAfterWar(X, borders);
}
void nothing(WarRoom &) {}

using namespace operation;
const Refusal refusals[] = {
    {0, Y, message::chooseOperation, nothing},
    {100, Y, message::chooseOperation, nothing},
    {raidTroops, 0, message::chooseTarget, nothing},
    {operation::cyberAttack, X, message::chooseTarget, nothing},
    {operation::cyberAttack, Y, message::chooseTarget, stands<loss::nobodyLeft>},
    {operation::hurricane, Y, message::chooseTarget, stands<1000 + overseas>},
    {raidTroops, Y, message::actedAlready, attacked<Y>},
    {move10, Y, message::actedAlready, attacked<Y>},
    {operation::attackRebels, Y, message::none, attacked<Y>},
    {bringBackFromEveryBorder, Y, message::none, attacked<Y>},
    {moveTroops, Y, message::tooFewUnits, has<&Country::Troops, 19'999>},
    {moveEverything, Y, message::notSoMany, nobodyAtHome},
    {raidTroops, Y, message::tooFewUnits, has<&Country::Jets, 74>},
    {raidIndustry, Y, message::tooFewUnits, has<&Country::Jets, 49>},
    {raidCivilians, Y, message::tooFewUnits, has<&Country::Jets, 24>},
    {raidWarheads, Y, message::tooFewUnits, has<&Country::Jets, 99>},
    {droneAttack, Y, message::tooFewUnits, has<&Country::UAVs, 11>},
    {artilleryBarrage, Y, message::tooFewUnits, has<&Country::Artillery, 23>},
    {helicopterAttack, Y, message::tooFewUnits, has<&Country::Helicopters, 11>},
    {navalAttack, Y, message::tooFewUnits, has<&Country::Ships, 0>},
    {harbourRaid, Y, message::tooFewUnits, has<&Country::Troops, 49>},
    {raidMissiles, Y, message::tooFewUnits, has<&Country::Jets, 49>},
    {operation::attackRebels, 0, message::tooFewUnits, has<&Country::Troops, 19'999>},
    {operation::attackRebels, 0, message::noRebels, has<&Country::Rebels, 0>},
    {submarineRaid, Y, message::tooFewUnits, has<&Country::Submarines, 2>},
    {operation::blockade, Y, message::tooFewUnits, has<&Country::Ships, 4>},
    {operation::blockade, Y, message::tooFewUnits, has<&Country::Submarines, 4>},
    {falseFlagRaid, Y, message::tooFewUnits, has<&Country::Troops, 49>},
    {explosiveMissiles, Y, message::needsMissileTechnology, has<&Country::TechBallistic, 0>},
    {explosiveMissiles, Y, message::chooseMissiles, has<&Country::BallisticMissiles, 3>},
    {chemicalMissiles, Y, message::chemicalWarheadsNotReady, has<&Country::TechChemicalWarHead, 24>},
    {biologicalMissiles, Y, message::biologicalWarheadsNotReady, has<&Country::TechBiologicalWarHead, 34>},
    {nuclearMissiles, Y, message::nuclearWarheadsNotReady, has<&Country::TechNuclearWarHead, 49>},
    {seaInvasion, overseas, message::needsSeaInvasionLevel, has<&Country::TechSeaInvasionOption, 0>},
    {operation::hurricane, Y, message::needsEnergyLevel3, has<&Country::TechEnergy, 2>},
    {operation::hurricane, Y, message::notEnoughMoney, has<&Country::Money, 499>},
    {operation::hurricane, Y, message::none, nothing},
    {raidTroops, Y, message::relationsTooGood, stands<level::tense>},
    {explosiveMissiles, Y, message::relationsTooGood, stands<level::tense>},
    {missilesOnTroops, Y, message::none, stands<level::tense>},
    {seaInvasion, Y, message::borderInsteadOfLanding, nothing},
    {seaInvasion, overseas, message::otherSeaInvasion, invades<landlocked>},
    {seaInvasion, overseas, message::seaInvasionUnderWay, invades<overseas>},
    {seaInvasion, landlocked, message::noCoast, nothing},
    {navalAttack, landlocked, message::noCoast, nothing},
    {submarineRaid, landlocked, message::noCoast, nothing},
    {operation::blockade, landlocked, message::noCoast, nothing},
    {harbourRaid, landlocked, message::noCoast, [](WarRoom &room) { room.border(landlocked); }},
    {raidTroops, landlocked, message::none, nothing},
    {seaInvasion, overseas, message::none, nothing},
    {endSeaInvasion, Y, message::noSeaInvasion, invades<overseas>},
    {endSeaInvasion, overseas, message::none, invades<overseas>},
    {bringEverythingBack, Y, message::nobodyAtBorder, nothing},
    {bringBack10, Y, message::tooFewToWithdraw, atBorder<1000>},
    {bringBack75, Y, message::tooFewToWithdraw, atBorder<1000>},
    {bringBack10, Y, message::none, atBorder<1001>},
    {bringBack10, Y, message::none, atBorder<1000, 1>},
    {bringEverythingBack, Y, message::none, atBorder<1>},
    {raidTroops, overseas, message::none, nothing},
    {raidTroops, overseas, message::outOfFlyingRange, has<&Country::AircraftCarriers, 0>},
    {artilleryBarrage, overseas, message::noCommonBorder, nothing},
    {artilleryBarrage, overseas, message::noCommonBorder, attacked<overseas>},
    {move50, overseas, message::noCommonBorder, nothing},
    {operation::hurricane, Y, message::protectedByBlackout, buys<&Country::TechBlackout>},
    {chemicalMissiles, Y, message::protectedByGasMasks, buys<&Country::TechGasMasks>},
    {biologicalMissiles, Y, message::protectedByGasMasks, buys<&Country::TechGasMasks>},
    {nuclearMissiles, Y, message::protectedByShelters, buys<&Country::TechNuclearShelters>},
    {nuclearMissiles, Y, message::none, buys<&Country::TechGasMasks>},
};

} // namespace

TEST(WarOrders, ARefusalSaysWhyAndChangesNothing)
{
    for (const Refusal &order : refusals) {
        SCOPED_TRACE("operation " + std::to_string(order.operation) + ", message " + std::to_string(order.refusal));
        WarRoom room;
        order.change(room);
        EXPECT_EQ(room.ask({X, order.target, order.operation, 4}), order.refusal);
    }
}

TEST(WarOrders, RebelsAreFoughtUntilTroopsRunOutAndNobodyIsATargetAfterwards)
{
    WarRoom room;
    room.country(X, [](Country &c) { c.Troops = 25'000, c.Rebels = 500'000; });
    const WarOrder again{X, 0, operation::attackRebels};
    const SeededDraws draws(3);
    int attacks = 0;
    for (; whyNot(room.h, again) == message::none; ++attacks)
        EXPECT_EQ(carryOut(room.h, again).message, message::none);
    EXPECT_EQ(whyNot(room.h, again), message::tooFewUnits);
    EXPECT_EQ(room.h.db.getWarNews().size(), static_cast<std::size_t>(attacks));
    EXPECT_EQ(room.h.targetCountry, 0);
    EXPECT_EQ(whyNot(room.h, {X, room.h.targetCountry, operation::cyberAttack}), message::chooseTarget);
}

TEST(WarOrders, MovementsLoseNobody)
{
    using enum operation::Number;
    const LandForces everybody{.Troops = 60'000, .APCs = 5'000, .Tanks = 4'000, .Robots = 300, .Artillery = 2'000};
    const struct {
        int operation, message;
        i64 troopsAtHome;
    } cases[] = {
        {moveEverything, message::movedToBorder, 0},
        {moveTroops, message::movedToBorder, 20'000},
        {move10, message::movedToBorder, 36'000},
        {move25, message::movedToBorder, 30'000},
        {move50, message::movedToBorder, 20'000},
        {move75, message::movedToBorder, 10'000},
        {move90, message::movedToBorder, 4'000},
        {bringEverythingBack, message::backFromBorder, 50'000},
        {bringBack10, message::backFromBorder, 41'000},
        {bringBack25, message::backFromBorder, 42'500},
        {bringBack50, message::backFromBorder, 45'000},
        {bringBack75, message::backFromBorder, 47'500},
        {bringBackFromEveryBorder, message::allForcesBack, 60'000},
        {endSeaInvasion, message::seaInvasionEnded, 50'000},
    };
    for (const auto &movement : cases) {
        SCOPED_TRACE(movement.operation);
        WarRoom room;
        const bool landed = movement.operation == endSeaInvasion;
        if (landed) {
            room.border(Y, false);
            invades<Y>(room);
        }
        BorderRow borders = room.borders();
        for (const int front : {Y, 20})
            returnForcesFromWar(front, {10'000, 1'000, 500, 100, 300}, borders);
        room.h.updateBordersDataAfterWar(X, borders);
        room.country(X, [](Country &c) { setLandForces(c, {40'000, 3'000, 3'000, 100, 1'400}); });

        const WarOrder order{X, Y, movement.operation};
        ASSERT_EQ(whyNot(room.h, order), message::none);
        const LandForces before = landForces(room.now(X)), foreseen = forcesMovedBy(room.h, order);
        EXPECT_EQ(carryOut(room.h, order).message, movement.message);
        LandForces all = landForces(room.now(X));
        EXPECT_EQ(std::abs(all.Troops - before.Troops), foreseen.Troops);
        EXPECT_EQ(std::abs(all.Robots - before.Robots), foreseen.Robots);
        EXPECT_EQ(all.Troops, movement.troopsAtHome);
        for (int other = 0; other <= countries; ++other) {
            const LandForces there = room.borders().forces(other);
            all = {all.Troops + there.Troops, all.APCs + there.APCs, all.Tanks + there.Tanks, all.Robots + there.Robots,
                   all.Artillery + there.Artillery};
        }
        EXPECT_EQ(all, everybody);
        EXPECT_EQ(room.h.db.getInvadeData(X)->InvadeData[Y], 0);
    }
}

TEST(WarOrders, SayWhichEnemyNobodyWouldFace)
{
    constexpr int other = 20;
    const std::vector<int> nobody;
    WarRoom room;
    room.border(other);
    const WarOrder everybodyToY{X, Y, operation::moveEverything};
    EXPECT_EQ(enemiesLeftUnopposed(room.h, everybodyToY), nobody) << "only at war does a border need guards";
    room.relate(X, other, level::war);
    EXPECT_EQ(enemiesLeftUnopposed(room.h, everybodyToY), std::vector{other});
    room.relate(X, Y, level::war);
    room.h.db.getInvadeData(Y)->InvadeData.set(X, 1);
    EXPECT_EQ(enemiesLeftUnopposed(room.h, everybodyToY), (std::vector{Y, other})) << "who lands meets those at home";
    EXPECT_EQ(enemiesLeftUnopposed(room.h, {X, Y, operation::move90}), nobody) << "the rest guards it from home";
    room.country(X, [](Country &c) { c.Reserves = 1'000; });
    EXPECT_EQ(enemiesLeftUnopposed(room.h, everybodyToY), nobody) << "reserves are called up";
}

TEST(WarOrders, WhoIsBlamedForAHumansRaidReadsOnceOfTheWar)
{
    constexpr int blamed = 20;
    WarRoom room;
    room.h.typeOfGamePlaying = gameKind::hotSeat;
    room.h.countrySelect[1] = X;
    room.h.countrySelect[2] = blamed;
    room.country(Y, [](Country &c) { c.Troops = 0; });
    room.relate(Y, blamed, level::hostile);
    const auto raid = [&] {
        const ScriptedRandom draws{1, 5 * blamed};
        carryOut(room.h, {X, Y, operation::falseFlagRaid});
    };
    raid();
    EXPECT_EQ(room.relation(blamed, Y), level::war);
    const auto declarations = [&] {
        return std::ranges::count_if(room.h.db.getRelationsNews(), [](const TblRelationsNews &row) {
            return row.PrimaryRPlayerID == Y && row.TargetRPlayerID == blamed && row.RelationsOP == action::declareWar;
        });
    };
    EXPECT_EQ(declarations(), 1);
    raid();
    EXPECT_EQ(declarations(), 1) << "the two are at war already";
}

TEST(WarOrders, WhoIsWipedOutDeclaresNoWar)
{
    WarRoom room;
    room.relate(X, Y, level::ceaseFire);
    room.country(X, [](Country &c) { c.BallisticMissiles = 9'000; });
    room.country(Y, [](Country &c) { c.Civilians = 100, c.AntiBallisticMissiles = 0; });
    const SeededDraws draws(1);
    const WarOutcome outcome = carryOut(room.h, {X, Y, operation::nuclearMissiles, 9'000});
    ASSERT_EQ(room.relation(Y, Y), loss::nobodyLeft);
    EXPECT_EQ(outcome.war.WarStatus, 0) << "the report would say that they are at war";
}

TEST(WarOrders, NoCountryMindsDeadInvaders)
{
    WarRoom room;
    room.country(Y, [](Country &c) { c.Mode = mode::ufoInvasion, c.AntiBallisticMissiles = 0; });
    room.h.ufoCountryID = Y;
    const SeededDraws draws(1);
    ASSERT_GE(carryOut(room.h, {X, Y, operation::nuclearMissiles, 9}).war.lostY.Civilians, 1000);
    EXPECT_EQ(room.relation(overseas + 1, X), level::neutral);
}

TEST(WarOrders, APresidentPaysForDeadCivilians)
{
    const struct {
        int operation, approval;
    } cases[] = {{operation::raidCivilians, 35}, {operation::explosiveMissiles, 35}, {operation::chemicalMissiles, 0}};
    for (const auto &[operation, approval] : cases) {
        SCOPED_TRACE(operation);
        WarRoom room;
        for (const int id : {X, Y})
            room.country(id, [](Country &c) { c.Mode = mode::president, c.TechJets = 1, c.AntiAir = 0; });
        room.play(X);
        room.h.custom[setting::approval] = 60;
        room.h.addSandBoxInformation();
        const SeededDraws draws(1);
        while (room.now(Y).Civilians == CountryData(Y).cells[cell::Civilians])
            carryOut(room.h, {X, Y, operation, 1});
        EXPECT_EQ(room.h.custom[setting::approval], approval);
        SaveManager stored(room.folder.path);
        EXPECT_EQ(toText(stored.game()), toText(room.saves.game())) << "the file was written before all was stored";
    }
}

TEST(WarOrders, TheMenuLeavesOutWhatNobodyCouldChoose)
{
    using enum operation::Number;
    const auto offers = [](WarRoom &room, int window, int operation) {
        const std::vector<int> offered = operationsOffered(room.h, X, window);
        return std::ranges::find(offered, operation) != offered.end();
    };
    WarRoom room;
    EXPECT_EQ(operationsOffered(room.h, X, warWindow::attacks).size(), 17u);
    EXPECT_EQ(operationsOffered(room.h, X, warWindow::missiles).size(), 5u);
    EXPECT_EQ(operationsOffered(room.h, X, warWindow::movements).size(), 13u);
    EXPECT_TRUE(offers(room, warWindow::attacks, seaInvasion));
    invades<Y>(room);
    EXPECT_FALSE(offers(room, warWindow::attacks, seaInvasion));
    EXPECT_TRUE(offers(room, warWindow::attacks, endSeaInvasion));
    room.country(X, [](Country &c) { c.TechSeaInvasionOption = c.TechEnergy = c.TechChemicalWarHead = 0; });
    EXPECT_EQ(operationsOffered(room.h, X, warWindow::attacks).size(), 15u);
    EXPECT_FALSE(offers(room, warWindow::missiles, chemicalMissiles));
    room.h.custom[setting::massDestruction] = setting::removed;
    EXPECT_EQ(operationsOffered(room.h, X, warWindow::missiles).size(), 2u);
}

TEST(WarOrders, FrontsAreThoseOfIndependentNeighboursAndLandings)
{
    WarRoom room;
    for (const int other : {20, 17})
        room.border(other);
    room.relate(X, 20, Map::ConquerCountry(Y));
    invades<overseas>(room);
    std::vector<int> fronts;
    for (const Front &front : frontsOf(room.h, X))
        fronts.push_back(front.country);
    EXPECT_EQ(fronts, (std::vector{Y, 17, overseas}));
    BorderRow row = room.borders();
    row.Troops[20] = 700'000;
    room.h.updateBordersDataAfterWar(X, row);
    EXPECT_EQ(frontsOf(room.h, X).back().forces.Troops, 700'000)
        << "another country was faster; they stand there still";
    room.saves.game().tblSeaInvade.clear();
    EXPECT_TRUE(frontsOf(room.h, X).empty()) << "a damaged game shows nobody's forces";
}

TEST(WarOrders, AllUnitsOfAKindTakePartAsFarAsCarriersHaveRoom)
{
    WarRoom room;
    room.country(X, [](Country &c) { c.Jets = 100, c.AircraftCarriers = 2, c.TechAircraftCarriers = 3; });
    const auto sent = [&](int operation, int target) {
        return unitsSent(room.h, {X, target, operation, 7}, operationNumbered(operation).needs[0]);
    };
    EXPECT_EQ(sent(operation::raidTroops, Y), 100);
    EXPECT_EQ(sent(operation::raidTroops, overseas), 60);
    EXPECT_EQ(sent(operation::raidMissiles, overseas), 6);
    EXPECT_EQ(sent(operation::navalAttack, overseas), 5);
    EXPECT_EQ(sent(operation::harbourRaid, Y), 50) << "picked soldiers";
}
