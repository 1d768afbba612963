#include "rules/choices.h"

#include "support/relations.h"
#include "support/scripted_random.h"
#include "support/world.h"

TEST(Choices, FollowTheDrawOrFallBack)
{
    TestWorld world;
    const auto row = relationsWith({{4, 1}, {17, 1}, {30, 1}, {20, 1012}});
    const PerCountry<int> noBorders{};
    {
        const ScriptedRandom draws{83, 83, 251, 251, 100, 96, 251};
        EXPECT_EQ(selectRandomTargetCountry(world.h.db, row, 12, 0, 4), 17);
        EXPECT_EQ(CountriesAtWarWithNoBorderSeaInvade(row, noBorders, 12), 17);
        EXPECT_EQ(selectRandomTargetCountry(world.h.db, row, 12, 0, 4), 30);
        EXPECT_EQ(CountriesAtWarWithNoBorderSeaInvade(row, noBorders, 12), 4);
        EXPECT_EQ(selectRandomTargetCountryGiveIndependence(row, 12), 20);
        EXPECT_EQ(selectRandomTargetCountryGiveIndependence(row, 12), 20);
        EXPECT_EQ(selectRandomTargetCountryGiveIndependence(row, 12), 0);
    }
    EXPECT_EQ(selectTargetCountryJoinWarXY(row, relationsWith({{4, 4}, {17, 4}}), 12, 9), 17);
    EXPECT_EQ(selectTargetCountryByRelations(row, 0, 4), 4);
}

TEST(Choices, TheLastCountryIsMadeOnceItIsInTheNews)
{
    TestWorld world;
    const auto row = relationsWith({{50, 1}});
    for (const int expected : {0, 0, 0, 0, 0, 50}) {
        const ScriptedRandom draws{900};
        EXPECT_EQ(selectRandomTargetCountry(world.h.db, row, 12, 0, 4), expected);
        world.h.addDiplomacyNews(3, 50, 2, 7, {});
    }
}

TEST(Suppliers, OfComputerCountries)
{
    enum { tanks = 3, robots = 4, jets = 9, ballistic = 12, carriers = 14 };
    const PerCountry<int> nobody{};
    const struct {
        const char *what;
        int weapon, technology, usa;
        PerCountry<int> relations;
        std::vector<double> draws;
        int supplier;
    } cases[] = {
        {"its own tanks", tanks, 4, 10, nobody, {}, 12},
        {"nobody sells carriers", carriers, 0, 10, nobody, {1000}, 0},
        {"robots from the USA whatever the draw", robots, 0, 1, nobody, {900}, 51},
        {"jets from nobody", jets, 1, 0, nobody, {1}, 0},
        {"tanks from the black market", tanks, 1, 0, nobody, {1}, 100},
        {"tanks from a friend", tanks, 1, 0, relationsWith({{33, 8}}), {1000}, 33},
        {"missiles where the draw falls", ballistic, 0, 0, relationsWith({{9, 10}, {35, 10}}), {651}, 9},
        {"missiles not from India", ballistic, 0, 0, relationsWith({{12, 10}}), {701}, 100},
    };
    for (const auto &c : cases) {
        const ScriptedRandom draws(c.draws);
        Country buyer{.PlayerID = 12};
        buyer.TechTanks = buyer.TechJets = c.technology;
        buyer.RelationsWithUSA = c.usa;
        EXPECT_EQ(selectRandomWeaponSupplier(buyer, c.relations, c.weapon), c.supplier) << c.what;
    }
}
