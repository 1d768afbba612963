#include "rules/weapons.h"
#include "support/scripted_random.h"
#include "support/world.h"
#include "turn/month.h"

namespace {

constexpr int buyer = 3, seller = 35, america = 51;
constexpr double willing = 46, tanks = 200, fromSeller = 600, fromAmerica = 100;

struct PurchaseTest : testing::Test, TestWorld {
    PurchaseTest()
    {
        addAll();
        country(buyer, [](Country &c) {
            c.APCs = 5000;
            c.Tanks = 2000;
            c.TechTanks = 4; // enough to build them
            c.TechIndustry = 0;
            c.RelationsWithUSA = 10;
        });
    }
    Country now() { return countryOf(h, buyer); }
    /// The tanks bought.
    int buy(i64 defence, const std::vector<double> &script, i64 research = 0)
    {
        const int before = now().Tanks;
        const ScriptedRandom draws(script);
        buyArms(h, buyer, {.research = research, .defence = defence, .spies = 50});
        return now().Tanks - before;
    }
    void sellArms(int difficulty)
    {
        for (const int id : {buyer, seller}) {
            TblCountry *row = h.db.getPlayerDataID(id);
            row->Mode = 5;
            row->Difficulty = difficulty;
        }
        country(buyer, [](Country &c) { c.TechTanks = 1; });
        relate(buyer, seller, 10);
    }
};

} // namespace

TEST_F(PurchaseTest, TheTreasuryIsWhatThePotsLeave)
{
    const int price = GetSupplierCosts(buyer, 0, 0)[weapon::Tanks].price;
    EXPECT_EQ(buy(40, {}, 10), 0) << "too little money to think of arms";
    EXPECT_EQ(now().Money, 50 + 50);
    EXPECT_EQ(buy(41, {willing, tanks}, 10), 51 / price);
    EXPECT_EQ(now().Money, 51 % price + 50);
    EXPECT_EQ(buy(1000, {45}), 0) << "saves its money";
    EXPECT_EQ(now().Money, 1050);
}

TEST_F(PurchaseTest, AHugeTreasuryBuysNoMoreThanABatch)
{
    const int price = GetSupplierCosts(buyer, 0, 0)[weapon::Tanks].price;
    EXPECT_EQ(buy(1'000'000, {willing, tanks}), 7500);
    EXPECT_EQ(now().Money, 1'000'050 - 7500 * price);
    const TblEconomyNews news = h.db.getEconomyNewsByCountryID(buyer).at(0);
    EXPECT_EQ((std::array{news.EconomyType, news.EconomyUnitType, news.EconomyTotalPrice, news.EconomyUnitsBought,
                          news.EconomySupplier}),
              (std::array{2, 3, 7500 * price, 7500, buyer}));
}

TEST_F(PurchaseTest, AnEmbargoAlwaysStopsPurchasesABlockadeOnlyAtWar)
{
    h.db.getBlockadeData()->BlockadeData.set(buyer, 1);
    EXPECT_GT(buy(1000, {willing, tanks}), 0);
    relate(buyer, 9, 1);
    EXPECT_EQ(buy(1000, {}), 0);
    h.db.getBlockadeData()->BlockadeData.set(buyer, 0);
    EXPECT_GT(buy(1000, {tanks}), 0) << "at war it doesn't hesitate";
    h.db.addUNResolutionData({.resolutionID = 1, .targetID = buyer, .resolutionType = 1, .resolutionStatus = 1});
    EXPECT_EQ(buy(1000, {}), 0);
}

TEST_F(PurchaseTest, CountriesSellAPartOfTheirStock)
{
    const struct {
        int difficulty, stock, bought;
    } cases[] = {{5, 90, 4}, {5, 19, 0}, {1, 100, 25}, {3, 60, 9}};
    const int price = GetSupplierCosts(seller, 0, 0)[weapon::Tanks].price;
    for (const auto &c : cases) {
        SCOPED_TRACE(testing::Message() << c.stock << " tanks at difficulty " << c.difficulty);
        sellArms(c.difficulty);
        country(seller, [&](Country &s) { s.Tanks = c.stock, s.Money = 100; });
        EXPECT_EQ(buy(100'000, {willing, tanks, fromSeller}), c.bought);
        EXPECT_EQ(countryOf(h, seller).Tanks, c.stock - c.bought);
        EXPECT_EQ(countryOf(h, seller).Money, 100 + c.bought * price);
    }
    const int tenth = now().Tanks / 10;
    EXPECT_EQ(buy(100'000, {willing, tanks, fromAmerica}), tenth) << "of the buyer's own";
}

TEST_F(PurchaseTest, WhereCountriesSellArmsSomeDont)
{
    sellArms(1);
    country(seller, [](Country &s) { s.Tanks = 1000; });
    relate(seller, 9, 1);
    EXPECT_EQ(buy(100'000, {willing, tanks, fromSeller}), 0) << "it needs them in its war";
    relate(seller, 9, 7);
    play(seller);
    EXPECT_EQ(buy(100'000, {willing, tanks, fromSeller}), 0) << "a human decides for himself";
    play(0);
    country(buyer, [](Country &c) { c.TechTanks = 4; });
    EXPECT_EQ(buy(100'000, {willing, tanks}), 0) << "nobody builds his own";
    country(buyer, [](Country &c) { c.TechTanks = 1; });
    EXPECT_EQ(buy(100'000, {willing, tanks, fromSeller}), 250);
}

TEST_F(PurchaseTest, ACarrierCostsByItsTechnology)
{
    country(buyer, [](Country &c) { c.TechEnergy = 1, c.TechAircraftCarriers = 2, c.AircraftCarriers = 0; });
    constexpr double carrier = 1000;
    // Nothing is so scarce that it comes first.
    country(buyer, [](Country &c) {
        c.Robots = c.Artillery = c.AntiAir = c.Helicopters = c.Jets = c.Ships = c.Submarines = c.BallisticMissiles =
            c.AntiBallisticMissiles = 50'000;
    });
    buy(6999, {willing, carrier});
    EXPECT_EQ(now().AircraftCarriers, 0);
    buy(7000, {willing, carrier});
    EXPECT_EQ(now().AircraftCarriers, 1);
    EXPECT_EQ(now().Money, 50);
}
