#include "support/scripted_random.h"
#include "support/world.h"
#include "turn/steps.h"

namespace {

constexpr int ours = 9, lost = 22;

TEST(UpdatePower, ProtectionsRunOutAndBlockadesEndInPeace)
{
    TestWorld world;
    world.addAll();
    world.country(ours, [](Country &c) { c.TechGasMasks = 3, c.GeneralsSelectTime = 1, c.TechBlackout = 0; });
    world.h.db.getBlockadeData()->BlockadeData.set(ours, 1);
    world.relate(ours, lost, 1);
    UpdatePower(world.h, ours);
    EXPECT_EQ(world.h.db.getBlockadeData()->BlockadeData[ours], 1);
    world.relate(ours, lost, 2);
    UpdatePower(world.h, ours);
    EXPECT_EQ(world.h.db.getBlockadeData()->BlockadeData[ours], 0);
    const Country after = countryOf(world.h, ours);
    EXPECT_EQ(after.TechGasMasks, 1);
    EXPECT_EQ(after.GeneralsSelectTime, 0);
    EXPECT_EQ(after.TechBlackout, 0);
}

TEST(UpdatePower, TheRankingCountsWhatACountryHolds)
{
    TestWorld world;
    world.addAll();
    world.relate(ours, lost, 1000 + ours);
    world.country(lost, [](Country &c) { c.Civilians = -5, c.Rebels = 3; });
    for (const int id : {ours, lost})
        UpdatePower(world.h, id);
    const std::vector<TblPower> ranking = world.h.db.getPowerList();
    ASSERT_EQ(ranking.size(), 2u);
    EXPECT_EQ(ranking[0].PLand, CountryData(ours).Land + CountryData(lost).Land);
    EXPECT_EQ(ranking[0].PConquered, 2);
    EXPECT_EQ(ranking[1].PLand + ranking[1].PConquered + ranking[1].PCivilians, 0);
    EXPECT_EQ(ranking[1].PRebels, 3);
}

TEST(UpdatePower, ADefeatedPlayerIsOutAndTheServerHears)
{
    for (const int game : {1, 2, 3}) {
        SCOPED_TRACE(game);
        TestWorld world;
        world.addAll();
        world.country(lost, [](Country &c) { c.Civilians = 0; });
        std::vector<int> reported;
        world.h.reportDefeat = [&](int slot) { reported.push_back(slot); };
        world.h.typeOfGamePlaying = game;
        world.h.countrySelect[2] = world.h.countrySelect[4] = world.h.countrySelect[6] = lost;
        world.h.playerStatus[2] = 1;
        UpdatePower(world.h, lost);
        EXPECT_EQ(world.h.playerStatus[4], game == 1 ? 0 : 1);
        EXPECT_EQ(world.h.playerStatus[6], 0) << "the country is that of the first who still plays it";
        EXPECT_EQ(reported, game == 3 ? std::vector{4} : std::vector<int>());
    }
}

TEST(UpdatePower, TheInfectionSpreadsToTheLiving)
{
    struct {
        const char *what;
        std::vector<double> draws;
        int infected;
    } const cases[] = {
        {"four months of five it rests", {2}, 0},
        {"a healthy country falls ill", {1, 9}, 9},
        {"a human's country is passed over", {1, 30, 9}, 9},
        {"twice it is given up", {1, 30, 30}, 0},
        {"nobody lives there", {1, lost}, 0},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(c.what);
        TestWorld world;
        world.addAll();
        for (int id = 1; id <= countries; ++id)
            world.country(id, [](Country &country) { country.Mode = 3; });
        world.country(lost, [](Country &country) { country.Civilians = 0; });
        world.h.db.addZombiesData({1, {}});
        world.play(30);
        ScriptedRandom draws(c.draws);
        UpdatePower(world.h, countries);
        EXPECT_EQ(world.h.newlyInfectedCountryID, c.infected);
        EXPECT_EQ(world.h.db.getZombiesData()->ZombiesCountryData[9], c.infected == 9);
        EXPECT_EQ(world.relation(30, 9), c.infected == 9 ? 1 : 7);
        EXPECT_EQ(world.relation(9, lost), 7);
    }
}

} // namespace
