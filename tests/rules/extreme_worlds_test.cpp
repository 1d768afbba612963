#include "platform/random.h"
#include "rules/borders.h"
#include "rules/choices.h"
#include "rules/diplomacy_orders.h"
#include "rules/economy.h"
#include "rules/full_scale_attack.h"
#include "rules/game_end.h"
#include "rules/game_modes.h"
#include "rules/losing.h"
#include "rules/prisoners.h"
#include "rules/spy.h"
#include "rules/technology.h"
#include "rules/war.h"
#include "rules/weapons.h"
#include "support/world.h"

/// A country with extreme stocks, levels and relations.
static Country extremeCountry(RandomSource &random)
{
    const auto pick = [&](std::initializer_list<int> values) {
        return values.begin()[random.integer(0, static_cast<std::int64_t>(values.size()) - 1)];
    };
    Country country;
    const int stock = pick({0, 1, 10'000'000}), level = pick({0, 1, 90, 10'000'000});
    const bool mixed = pick({0, 1});
#define CELL(type, name)                                                                                               \
    country.name = std::string_view(#name).starts_with("Tech") ? mixed ? pick({0, 1, 90}) : level                      \
                   : mixed                                     ? pick({0, 1, 10'000'000})                              \
                                                               : stock;
    COUNTRY_CELLS(CELL)
#undef CELL
    country.Money = pick({0, 1, 999'999'999});
    country.Generals = static_cast<int>(random.integer(0, 24));
    return country;
}

/// No count from that cell on is negative.
static void expectNoNegative(const Country &country, int from = cell::Money)
{
    const i64 cells[] = {
#define CELL(type, name) country.name,
        COUNTRY_CELLS(CELL)
#undef CELL
    };
    for (int at = from; at < cell::count; ++at)
        if (cells[at] < 0)
            ADD_FAILURE() << "cell " << at << " is " << cells[at];
}

/// No count but the attacker's money is negative, and the units that are gone were reported as lost.
static void expectSound(const Country &before, const Country &after, const Losses &lost, bool attacker)
{
    expectNoNegative(after, attacker ? cell::Civilians : cell::Money);
    using namespace units;
    for (const Unit<int, int> &unit :
         {APCs, Tanks, Robots, Artillery, AntiAir, Helicopters, UAVs, Jets, Ships, Submarines, AircraftCarriers})
        EXPECT_EQ(before.*unit.count, after.*unit.count + lost.*unit.lost);
}

TEST(ExtremeWorlds, SurviveEveryWarOperation)
{
    SeededRandom random(11);
    RandomSource *before = useRandomSource(&random);
    for (int world = 0; world < 1000; ++world) {
        const Country X = extremeCountry(random), Y = extremeCountry(random);
        const int landY = static_cast<int>(random.integer(0, 50'000'000));
        for (int operation = 1; operation <= 140; ++operation) {
            SCOPED_TRACE(operation);
            const WarResult result = WarOP(X, Y, {operation, world % 2 == 1, X.BallisticMissiles, landY});
            expectSound(X, result.X, result.war.lostX, true);
            expectSound(Y, result.Y, result.war.lostY, false);
        }
        const WarResult battle = FullScaleAttack({X, landY}, {Y, landY}, world % 2);
        expectSound(X, battle.X, battle.war.lostX, true);
        expectSound(Y, battle.Y, battle.war.lostY, false);
    }
    useRandomSource(before);
}

namespace {

/// A whole game that is filled with extremes again and again.
struct ExtremeGame : testing::Test, TestWorld {
    SaveManager::Held noFiles{saves};
    SeededRandom random{12};
    RandomSource *before = useRandomSource(&random);
    Country own, other;
    Cells<int> relations; ///< of the own country

    ExtremeGame()
    {
        addAll();
        h.addSandBoxInformation();
        h.typeOfGamePlaying = 1;
    }
    ~ExtremeGame() override { useRandomSource(before); }

    int any(int from, int to) { return static_cast<int>(random.integer(from, to)); }
    int anyCountry() { return any(1, countries); }
    int anyRelation() { return any(0, 9) ? any(1, 10) : any(0, 1) ? 1000 + anyCountry() : any(10001, 10005); }

    void fill()
    {
        h.selectedCountryDone = anyCountry();
        saves.game().tblPoW.clear();
        saves.game().tblRelationsNews.clear();
        const int mode = any(1, 9);
        for (int id = 1; id <= countries; ++id) {
            country(id, [&](Country &c) {
                const Country extremes = extremeCountry(random);
                c = {.PlayerID = id,
                     .Difficulty = any(1, 5),
                     .Land = any(0, 17'000'000),
                     .Score = any(0, 1) * 1'000'000'000,
                     .Mode = mode,
                     .IsPlayer = id == h.selectedCountryDone};
#define CELL(type, name) c.name = extremes.name;
                COUNTRY_CELLS(CELL)
#undef CELL
            });
            PerCountry<int> relations;
            for (int &relation : relations)
                relation = anyRelation();
            relations[id] = any(0, 5) ? 100 : anyRelation();
            h.db.updateRelationsData({id, CountryCells(relations)});
            h.db.UpdatePoW(id, anyCountry(), any(0, 1) * 2'000'000'000 + 1);
        }
    }
    void load(int X, int Y)
    {
        own = countryOf(h, X);
        other = countryOf(h, Y);
        relations = relationsOf(h, X);
    }

    void negotiate(int X, int Y)
    {
        for (int action = 1; action <= 10; ++action) {
            const int money = countryOf(h, X).Money;
            if (money >= selectedDiplomacyCost(action, money))
                carryOut(h, DiplomacyOrder{X, Y, action == action::sendMoney ? 200 : action});
            takeStep(h, {X, Y, action, any(0, 1), any(0, 1), action == action::sendMoney ? money : 0});
        }
        blameAttacker(h, X, any(1, 10));
        thankBenefactor(h, Y, any(1, 10));
        shiftRelations(h, X, Y, any(-10, 10));
        HandlePoWLogic(h, X);
    }
    void spy(int X, int Y)
    {
        load(X, Y);
        for (int mission = 1; mission <= 19; ++mission) {
            SCOPED_TRACE(mission);
            own.Money = std::max(own.Money, CheckSpyMissionCost(mission));
            const SpyReport report = SpyOP(own, other, mission);
            expectNoNegative(report.X);
            expectNoNegative(report.Y);
            EXPECT_GE(report.amount, 0);
        }
    }
    void moveForces()
    {
        constexpr int movements[] = {101, 102, 124, 125, 126, 127, 128, 132, 133, 134, 135, 107, 131, 136};
        BorderRow row(BordersOwnershipUpdate(anyCountry(), anyCountry(), {}));
        Country home = own;
        for (int move = 0; move < 20; ++move) {
            updateBordersForces(movements[any(0, 13)], anyCountry(), home, row);
            if (any(0, 5) == 0)
                returnForcesFromWar(anyCountry(), {other.Troops, 2'147'483'647, other.Tanks, 1, 0}, row);
        }
        row = BorderRow(fixBordersData(own.PlayerID, relations, row.cells()));
        const BorderCells cells = row.cells();
        EXPECT_GE(std::ranges::min(cells.view()), 0);
        EXPECT_GE(std::min({home.Troops, i64(home.APCs), i64(home.Tanks), i64(home.Robots), i64(home.Artillery)}), 0);
    }
    void trade()
    {
        const Income income{own.Civilians * any(0, 1000), own.TechEducation, any(0, 1)};
        EXPECT_GE(TotalBudget(income, own.PlayerID, relations), 0);
        const TechnologyCosts costs = GetTechnologyCosts(own);
        EXPECT_TRUE(own.TechScience > 90 || std::min(costs.Education, costs.GasMasks) >= 0);
        for (const UnitPrice &offer : GetSupplierCosts(any(1, 55), own.TechIndustry, own.Money))
            EXPECT_LE(i64(offer.price) * offer.canBuy, own.Money);
        const int type = selectWeaponTypeToBuy(own, any(0, 1), any(0, 1));
        const int supplier = selectRandomWeaponSupplier(own, relations, type);
        EXPECT_TRUE(supplier >= 0 && supplier <= 100);
    }
    void endOrBegin(int X, int Y)
    {
        UpdateApprovalRating(h, X, any(-200, 200));
        CheckGameEnd(h, X);
        updateLosing(h, Y, any(0, 1) ? 1000 + X : any(0, 1) * 10002);
        if (own.Mode == 3)
            createZombies(h);
        if (own.Mode == 4)
            createUFO(h);
    }
    void expectSoundWorld()
    {
        for (int id = 1; id <= countries; ++id) {
            const Country country = countryOf(h, id);
            expectNoNegative(country);
            EXPECT_GE(country.Score, 0);
            for (int other = 1; other <= countries; ++other) {
                const int level = relation(id, other);
                if ((level < 1 || level > 10) && level != 100 && (level < 1001 || level > 1050) &&
                    (level < 10001 || level > 10005))
                    ADD_FAILURE() << id << " stands at " << level << " toward " << other;
            }
        }
    }
};

} // namespace

TEST_F(ExtremeGame, SurvivesEveryOtherRule)
{
    for (int world = 0; world < 1000 && !HasFailure(); ++world) {
        SCOPED_TRACE(world);
        fill();
        const int X = anyCountry(), Y = X % countries + 1;
        negotiate(X, Y);
        spy(X, Y);
        moveForces();
        trade();
        endOrBegin(X, Y);
        expectSoundWorld();
    }
}
