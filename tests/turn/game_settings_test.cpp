#include "rules/economy.h"
#include "support/world.h"
#include "turn/month.h"

TEST(GameSettings, DifficultyModeAndOwnSettingsChooseHowComputersBehave)
{
    struct Settings {
        bool own = false;
        std::array<int, 6> custom{}; // aggressiveness, then the five shares
    };
    const struct {
        int difficulty, mode;
        Settings settings;
        std::array<int, 5> budget;
        int war, sour;
        double conqueredMoney;
    } cases[] = {
        {1, 1, {}, {20, 25, 15, 35, 5}, 10, 750, 0.000075},
        {5, 1, {}, {35, 20, 25, 10, 10}, 30, 815, 0.00001},
        {2, 8, {}, {25, 30, 20, 20, 5}, 15, 757, 0.00005},
        {5, 8, {}, {27, 27, 23, 16, 7}, 20, 770, 0.00004},
        {1, 8, {}, {27, 27, 23, 16, 7}, 20, 770, 0.00004},
        {1, 9, {true, {6, 40, 20, 20, 15, 5}}, {40, 20, 20, 15, 5}, 50, 750, 0.00001},
        {4, 9, {true, {7, 40, 20, 20, 15, 5}}, {40, 20, 20, 15, 5}, 10, 750, 0.000075},
        {4, 9, {true, {3, 0, 45, 0, 0, 0}}, {25, 45, 20, 20, 5}, 20, 770, 0.00004},
        {4, 9, {true, {0, 40, 20, 20, 15, 5}}, {30, 25, 23, 14, 8}, 25, 795, 0.000025},
        {4, 1, {false, {6, 40, 20, 20, 15, 5}}, {30, 25, 23, 14, 8}, 25, 795, 0.000025},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(testing::Message() << "difficulty " << c.difficulty << ", mode " << c.mode << ", custom1 "
                                        << c.settings.custom[0]);
        TestWorld world;
        Vantor_Handler &h = world.h;
        world.add(country::thailand);
        world.play(country::thailand);
        world.country(country::thailand, [&](Country &own) { own.Difficulty = c.difficulty, own.Mode = c.mode; });
        if (c.settings.own)
            h.db.addSandBoxData({1, {}});
        std::ranges::copy(c.settings.custom, h.custom.values.begin() + 1);
        const GameSettings now = defineGameSettings(h);
        EXPECT_EQ((std::array{now.BudgetDefense, now.BudgetEconomy, now.BudgetResearch, now.BudgetRelations,
                              now.BudgetSpies}),
                  c.budget);
        EXPECT_EQ(now.RelationsChanceForWar, c.war);
        EXPECT_EQ(now.RelationsChanceForSourRelations, c.sour);
        EXPECT_DOUBLE_EQ(moneyPerConquered(h), c.conqueredMoney);
    }
}
