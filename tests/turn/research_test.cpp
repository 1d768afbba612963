#include "rules/technology.h"
#include "support/scripted_random.h"
#include "support/world.h"
#include "turn/month.h"

namespace {

constexpr int us = 3;

/// A country that can buy nothing, until a test lowers a level.
struct ResearchTest : testing::Test, TestWorld {
    Country X;

    ResearchTest()
    {
        addAll();
        country(us, [](Country &c) {
            for (int Country::*level :
                 {&Country::TechScience, &Country::TechIndustry, &Country::TechArmyUpkeep, &Country::TechTroops,
                  &Country::TechTanks, &Country::TechArtillery, &Country::TechAntiAir, &Country::TechJets,
                  &Country::TechHelicopters, &Country::TechBallistic, &Country::TechAntiBallistic, &Country::TechAPCs,
                  &Country::TechSeaInvasionOption})
                c.*level = 90;
            c.TechEducation = c.TechWelfare = c.TechMilitaryIndustry = c.TechAgriculture = 999;
            c.TechBanks = 1;
            c.Rebels = 0;
        });
        X = countryOf(h, us);
    }
    Pots run(i64 economy, i64 research, double investmentDraw, double researchDraw)
    {
        Pots pots{.economy = economy, .research = research};
        const ScriptedRandom draws{investmentDraw, researchDraw};
        store(h, X);
        investAndResearch(h, X.PlayerID, pots);
        X = countryOf(h, X.PlayerID);
        return pots;
    }
    std::vector<TblEconomyNews> news() { return h.db.getEconomyNewsByCountryID(us); }
};

} // namespace

TEST_F(ResearchTest, OneInvestmentIsChosenAndPaid)
{
    const struct {
        int draw;
        int Country::*level;
        int before, after;
        int TechnologyCosts::*cost;
        int times; // the price
        int number;
    } cases[] = {
        {100, &Country::TechEducation, 998, 999, &TechnologyCosts::Education, 998, 1},
        {150, &Country::TechEducation, 3, 4, &TechnologyCosts::Education, 3, 1},
        {150, &Country::TechScience, 0, 1, &TechnologyCosts::Science, 0, 2},
        {300, &Country::TechIndustry, 89, 90, &TechnologyCosts::Industry, 89, 3},
        {350, &Country::TechMilitaryIndustry, 7, 8, &TechnologyCosts::MilitaryIndustry, 7, 7},
        {501, &Country::TechBlackout, 2, 5, &TechnologyCosts::Blackout, 1, 10},
        {651, &Country::TechBlackout, 0, 3, &TechnologyCosts::Blackout, 1, 10},
        {650, &Country::TechGasMasks, 1, 4, &TechnologyCosts::GasMasks, 1, 11},
        {800, &Country::TechNuclearShelters, 0, 3, &TechnologyCosts::NuclearShelters, 1, 12},
        {900, &Country::TechUzbekGuards, 4, 7, &TechnologyCosts::UzbekGuards, 1, 13},
        {1000, &Country::TechSafeBank, 9, 12, &TechnologyCosts::SafeBank, 1, 14},
    };
    const Country full = X;
    for (const auto &c : cases) {
        SCOPED_TRACE(testing::Message() << "draw " << c.draw << ", level " << c.before);
        X = full;
        X.*c.level = c.before;
        const int price = GetTechnologyCosts(X).*c.cost * c.times;
        const std::size_t newsBefore = news().size();
        const Pots left = run(price, 0, c.draw, 1);
        EXPECT_EQ(X.*c.level, c.after);
        EXPECT_EQ(left.research, 0);
        ASSERT_EQ(news().size(), newsBefore + 1);
        const TblEconomyNews told = news().back();
        EXPECT_EQ((std::array{told.EconomyType, told.EconomyUnitType, told.EconomyTotalPrice, told.EconomyUnitsBought}),
                  (std::array{1, c.number, price, 1}));
        if (price == 0)
            continue;
        X = full;
        X.*c.level = c.before;
        EXPECT_EQ(run(price - 1, 0, c.draw, 1).research, price - 1) << "one short";
        EXPECT_EQ(X.*c.level, c.before);
    }
}

TEST_F(ResearchTest, BanksAreBoughtOnceAndQuietly)
{
    X.TechBanks = 0;
    const int price = GetTechnologyCosts(X).Banks;
    EXPECT_EQ(run(price + 5, 2, 450, 1).research, 7);
    EXPECT_EQ(X.TechBanks, 1);
    EXPECT_TRUE(news().empty());
}

TEST_F(ResearchTest, WelfareWinsTheRebelsBack)
{
    for (const i64 rebels : {25'000, 25'001}) {
        X.TechWelfare = 1;
        X.Rebels = rebels;
        X.Civilians = 1'000'000;
        run(GetTechnologyCosts(X).Welfare, 0, 351, 1);
        EXPECT_EQ(X.Rebels, rebels == 25'000 ? rebels : 0);
        EXPECT_EQ(X.Civilians, rebels == 25'000 ? 1'000'000 : 1'025'001);
    }
}

TEST_F(ResearchTest, TheOutstandingRelationWithAPowerGrows)
{
    using Relations = std::array<int, 5>;
    const struct {
        Relations before, after;
    } cases[] = {
        {{7, 9, 8, 4, 6}, {7, 10, 8, 4, 6}},          {{7, 9, 9, 4, 6}, {8, 9, 9, 4, 6}},
        {{7, 9, 8, 4, 10}, {8, 9, 8, 4, 10}},         {{10, 9, 8, 4, 10}, {10, 10, 8, 4, 10}},
        {{10, 10, 10, 10, 10}, {10, 10, 10, 10, 10}},
    };
    const auto relations = [](Country &c) {
        return std::tie(c.RelationsWithUSA, c.RelationsWithFrance, c.RelationsWithGermany, c.RelationsWithUnitedKingdom,
                        c.RelationsWithItaly);
    };
    for (const auto &c : cases) {
        relations(X) = std::tuple_cat(c.before);
        run(GetTechnologyCosts(X).InternationalRelations, 0, 500, 1);
        EXPECT_EQ(relations(X), std::tuple_cat(c.after));
    }
}

TEST_F(ResearchTest, OneLevelOfMilitaryResearchIsChosenAndPaid)
{
    const struct {
        int draw;
        int Country::*level;
        int before, after;
        int TechnologyCosts::*cost;
        int times;
        int inNews;
    } cases[] = {
        {1, &Country::TechTroops, 0, 1, &TechnologyCosts::Troops, 0, 0}, // a start without money
        {50, &Country::TechTroops, 89, 90, &TechnologyCosts::Troops, 89, 0},
        {371, &Country::TechBallistic, 80, 81, &TechnologyCosts::Ballistic, 1, 9},
        {600, &Country::TechNuclearWarHead, 49, 50, &TechnologyCosts::NuclearWarHead, 1, 13},
        {600, &Country::TechNuclearWarHead, 50, 50, &TechnologyCosts::NuclearWarHead, 0, 0},
        {800, &Country::TechRobotics, 0, 1, &TechnologyCosts::Robotics, 1, 18},
        {870, &Country::TechEnergy, 0, 2, &TechnologyCosts::Energy, 1, 20},
        {870, &Country::TechEnergy, 2, 3, &TechnologyCosts::Energy, 2, 20},
        {950, &Country::TechSeaInvasionOption, 0, 2, &TechnologyCosts::SeaInvasionOption, 1, 21},
        {1000, &Country::TechAircraftCarriers, 5, 6, &TechnologyCosts::AircraftCarriers, 5, 0},
        {700, &Country::TechTroops, 9, 10, &TechnologyCosts::Troops, 9, 0}, // instead of what was drawn
        {700, &Country::TechTroops, 10, 10, &TechnologyCosts::Troops, 0, 0},
    };
    const Country full = X;
    for (const auto &c : cases) {
        SCOPED_TRACE(testing::Message() << "draw " << c.draw << ", level " << c.before);
        X = full;
        X.*c.level = c.before;
        const int price = GetTechnologyCosts(X).*c.cost * c.times;
        const std::size_t newsBefore = news().size();
        EXPECT_EQ(run(0, price, 1, c.draw).research, 0);
        EXPECT_EQ(X.*c.level, c.after);
        ASSERT_EQ(news().size(), newsBefore + (c.inNews > 0));
        if (c.inNews) {
            const TblEconomyNews told = news().back();
            EXPECT_EQ((std::array{told.EconomyType, told.EconomyUnitType, told.EconomyTotalPrice}),
                      (std::array{3, c.inNews, price}));
        }
    }
}

TEST_F(ResearchTest, SomeResearchNeedsMoreThanMoney)
{
    const struct {
        int draw;
        int Country::*level;
        int Country::*need;
        int tooFew;
    } cases[] = {
        {51, &Country::TechTanks, &Country::Tanks, 3000},
        {325, &Country::TechShips, &Country::Ships, 100},
        {975, &Country::TechUAVs, &Country::UAVs, 100},
        {760, &Country::TechRobots, &Country::TechRobotics, 24},
    };
    for (const auto &c : cases) {
        X.Robots = 501;
        for (const int extra : {0, 1}) {
            X.*c.level = 20;
            X.*c.need = c.tooFew + extra;
            run(0, 1'000'000, 1, c.draw);
            EXPECT_EQ(X.*c.level, 20 + extra) << "draw " << c.draw;
        }
    }
}

TEST_F(ResearchTest, WeaponsOfMassDestructionCanBeForbidden)
{
    X.TechChemicalWarHead = 3;
    h.custom[8] = 2;
    run(0, 1'000'000, 1, 660);
    EXPECT_EQ(X.TechChemicalWarHead, 3);
    h.custom[8] = 1;
    run(0, 1'000'000, 1, 660);
    EXPECT_EQ(X.TechChemicalWarHead, 4);
}

TEST_F(ResearchTest, ALandlockedCountryLandsNowhereUntilItHoldsAnother)
{
    constexpr int landlocked = 6;
    const auto levelAfterResearch = [&] {
        country(landlocked, [](Country &c) {
            c.TechSeaInvasionOption = 1, c.TechTroops = 90, c.TechBallistic = c.TechAntiBallistic = 90;
        });
        X = countryOf(h, landlocked);
        run(0, 1'000'000, 1, 900);
        return X.TechSeaInvasionOption;
    };
    EXPECT_EQ(levelAfterResearch(), 1);
    h.db.getRelationsDataID(landlocked)->RelationsCountryData.set(9, 1000 + landlocked);
    EXPECT_EQ(levelAfterResearch(), 2);
}
