#include "rules/spy.h"
#include "support/world.h"
#include "turn/first_draws.h"
#include "turn/steps.h"

namespace {

constexpr int spy = 9, disliked = 12;

struct SpyWorld : TestWorld {
    explicit SpyWorld(int money)
    {
        addAll();
        h.CheckActivePlayer.fill(1);
        relate(spy, disliked, 6);
        country(spy, [=](Country &c) { c.Money = money; });
    }
    int moneyAfterMonth()
    {
        PassTurnSpyStart(h, spy);
        return countryOf(h, spy).Money;
    }
};

} // namespace

TEST(PassTurnSpyStart, SpiesCostTheirMission)
{
    const struct {
        const char *what;
        int money, draw;
        Country target;
        int mission;
    } cases[] = {
        {"cheap missions need nothing more", 100, 20, {}, 1},
        {"dear ones need their price", 299, 500, {}, 0},
        {"no more than that", 300, 500, {}, 8},
        {"a guarded leader", 1000, 1000, {.TechUzbekGuards = 1}, 0},
        {"a safe bank", 1000, 400, {.TechSafeBank = 1}, 0},
        {"a country too poor for spies", 99, 20, {}, 0},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(c.what);
        SpyWorld world(c.money);
        world.country(disliked, [&](Country &target) {
            target.TechUzbekGuards = c.target.TechUzbekGuards;
            target.TechSafeBank = c.target.TechSafeBank;
        });
        const FirstDraws draws{5 * disliked, c.draw};
        EXPECT_EQ(world.moneyAfterMonth(), c.money - CheckSpyMissionCost(c.mission));
        const std::vector<TblSpyNews> &news = world.saves.game().tblSpyNews;
        EXPECT_EQ(news.empty() ? 0 : news[0].SpyOP, c.mission);
    }
}

TEST(PassTurnSpyStart, NobodySpiesOnItself)
{
    SpyWorld world(1000);
    world.h.db.addUNResolutionData(
        {.resolutionID = 1, .senderID = disliked, .targetID = spy, .resolutionType = 6, .resolutionStatus = 1});
    EXPECT_EQ(world.moneyAfterMonth(), 1000);
    EXPECT_TRUE(world.saves.game().tblSpyNews.empty());
}
