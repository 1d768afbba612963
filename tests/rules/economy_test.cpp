#include "rules/economy.h"

#include "support/world.h"

TEST(Economy, Taxes)
{
    const struct {
        Income income;
        int taxes;
    } cases[] = {{{12'345, 3, 1}, 13'944},
                 {{1000, 1, 0}, 1000},
                 {{1000, 2, 0}, 1020},
                 {{0, 90, 1}, 0},
                 {{5'000'000'000, 1, 0}, 2'147'483'647}};
    for (const auto &c : cases)
        EXPECT_EQ(CalcExtraMoney(c.income), c.taxes);
}

TEST(Economy, TradeIsWorthWhatThePoorerSideCanPay)
{
    const struct {
        i64 money;
        int partner, relation, profit;
    } cases[] = {{5000, 9, 10, 150},       {2500, 9, 5, 12}, {900, 9, 7, 14},    {2700, 9, 5, 14},
                 {5000, 9, 1, -150},       {5000, 9, 4, 0},  {5000, 9, 1005, 0}, {5000, 51, 10, 210},
                 {1'000'000, 51, 1, -180}, {0, 9, 10, 0}};
    for (const auto &c : cases)
        EXPECT_EQ(CalcTradeProfits({c.money}, c.partner, c.relation), c.profit) << c.partner << " at " << c.relation;
}

TEST(Economy, ABudgetNeverFallsBelowNothing)
{
    PerCountry<int> relations{};
    relations.fill(1);
    relations[3] = 100;
    EXPECT_EQ(TotalBudget({100}, 3, relations), 0);
    relations.fill(100);
    relations[9] = relations[12] = 10;
    EXPECT_EQ(TotalBudget({5000}, 3, relations), 5300);
    EXPECT_DOUBLE_EQ(CountryData(34).MoneyPerCiv, 0.001287);
    EXPECT_DOUBLE_EQ(CountryData(10000).MoneyPerCiv, 0.0005);
}

TEST(Economy, WhereWarCostsIncomeTradeStillBringsMoney)
{
    TestWorld world;
    world.addAll();
    world.h.db.getPlayerDataID(9)->Mode = mode::armsTrade;
    const MonthlyBudget inPeace = monthlyBudget(world.h, countryOf(world.h, 9));
    world.relate(9, 12, level::war);
    const MonthlyBudget atWar = monthlyBudget(world.h, countryOf(world.h, 9));
    EXPECT_LT(atWar.taxes, inPeace.taxes);
    EXPECT_GT(atWar.trade, 0);
}
