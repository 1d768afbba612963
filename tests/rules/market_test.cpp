#include "rules/economy.h"
#include "rules/technology.h"
#include "rules/weapons.h"
#include "support/named_texts.h"
#include "support/scripted_random.h"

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

TEST(Economy, TradeLevelsInWords)
{
    NamedTexts texts;
    texts.set(Text::conquered_by, "Held by {countryName}");
    EXPECT_EQ(EconomyTradeLevelText(4), "_no_trade");
    EXPECT_EQ(EconomyTradeLevelText(1009), "Held by _COUNTYID9");
    EXPECT_EQ(EconomyTradeLevelText(1181), "_no_government_to_trade_with");
    EXPECT_EQ(economyNewsTypeImageSprite(3, 18), "Sprites/drawable-xxxhdpi/t__robotics");
    EXPECT_EQ(economyNewsTypeImageSprite(2, 1), "Sprites/drawable-xxxhdpi/icon_economy");
    EXPECT_EQ(economyNewsTypeImageSprite(4, 1), "Sprites/drawable-xxxhdpi/icon_economy");
}

TEST(Technology, Prices)
{
    using Costs = TechnologyCosts;
    const struct {
        int science;
        i64 civilians, rebels;
        int welfare, land;
        int Costs::*item;
        int price;
    } cases[] = {
        {0, 0, 0, 1, 0, &Costs::Education, 1250},
        {0, 0, 0, 1, 0, &Costs::Banks, 10'000},
        {90, 0, 0, 1, 0, &Costs::Education, 170},
        {90, 0, 0, 1, 0, &Costs::Energy, 2500},
        {90, 0, 0, 1, 0, &Costs::Espionage, 120},
        {10, 999'999'999, 0, 1, 0, &Costs::Education, 1130},
        {10, 1'000'000'000, 0, 1, 0, &Costs::Education, 2380},
        {10, 1'000'000'000, 0, 1, 0, &Costs::Banks, 14'500},
        {0, 0, 19'999, 2, 0, &Costs::Welfare, 150},
        {0, 0, 20'000, 2, 0, &Costs::Welfare, 300},
        {0, 0, 1'000'000'000'000, 99, 0, &Costs::Welfare, 2'147'483'647},
        {10, 0, 0, 0, 652'230, &Costs::Blackout, 590},
        {10, 3'000'000, 0, 0, 0, &Costs::GasMasks, 220},
        {10, 99'999, 0, 0, 0, &Costs::SafeBank, 0},
    };
    for (const auto &c : cases) {
        Country country{.Land = c.land};
        country.TechScience = c.science, country.Civilians = c.civilians, country.Rebels = c.rebels,
        country.TechWelfare = c.welfare;
        EXPECT_EQ(GetTechnologyCosts(country).*c.item, c.price) << "case " << &c - cases;
    }
}

TEST(Weapons, PricesOfTheSuppliers)
{
    const auto prices = [](int supplier, int industry) {
        std::vector<int> list;
        for (const UnitPrice &offer : GetSupplierCosts(supplier, industry, 0))
            list.push_back(offer.price);
        return list;
    };
    // special, mercenaries, APCs, tanks, robots, artillery, anti-air, helicopters, UAVs, jets, ships ...
    EXPECT_EQ(prices(51, 10), (std::vector{258, 0, 3, 8, 12, 5, 19, 36, 21, 139, 1030, 2060, 52, 77, 3605}));
    EXPECT_EQ(prices(ownIndustry, 90), (std::vector{28, 0, 1, 1, 1, 1, 2, 4, 2, 15, 110, 220, 6, 8, 385}));
    EXPECT_EQ(prices(ownIndustry, 200), (std::vector{1, 0, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1}));
    EXPECT_EQ(GetSupplierCosts(ownIndustry, 11, 0)[weapon::Helicopters].price, 32) << "single precision";
    EXPECT_EQ(GetSupplierCosts(9, -1, 0)[weapon::Jets].price, 148) << "single precision";
    const auto offers = GetSupplierCosts(51, 10, 100);
    EXPECT_EQ(offers[weapon::Tanks].canBuy, 12);
    EXPECT_EQ(offers[weapon::Jets].canBuy, 0);
    EXPECT_EQ(GetSupplierCosts(51, 10, 1000)[weapon::Special].canBuy, 1);
}

TEST(Weapons, NamesOfModels)
{
    const NamedTexts texts;
    EXPECT_EQ(SuperPowersUnitsText(12, 8), "_drones");
    EXPECT_FALSE(countryProduceUnits(12, 8));
    EXPECT_EQ(SuperPowersUnitsText(35, 14), "_admiral _kuznetsov");
    EXPECT_EQ(SuperPowersUnitsText(blackMarketSupplier, 1), "_mercenaries");
    EXPECT_EQ(SuperPowersUnitsText(35, 1) + SuperPowersUnitsText(35, 15), "");
    EXPECT_EQ(SupplierText(5, true, true), "_too_little_trust _no_weapons_for_sale");
}

TEST(Weapons, WhatComputerCountriesBuy)
{
    const struct {
        const char *what;
        int apcs, tanks, technology, wars;
        bool landlocked;
        int draw, buys;
    } cases[] = {
        {"too few APCs", 1500, 0, 1, 0, false, 900, weapon::APCs},
        {"enough APCs", 2000, 24'999, 1, 0, false, 125, weapon::APCs},
        {"APCs for ever", 30'000, 1000, 1, 0, false, 1, weapon::Robots},
        {"tanks without knowing how", 0, 24'999, 0, 1, false, 350, weapon::Tanks},
        {"all tanks there are", 0, 25'000, 0, 1, false, 350, 0},
        {"at last APCs", 0, 25'000, 1, 1, false, 175, weapon::APCs},
    };
    for (const auto &c : cases) {
        const ScriptedRandom draws{double(c.draw)};
        Country buyer;
        buyer.APCs = c.apcs, buyer.Tanks = c.tanks;
        buyer.TechAPCs = buyer.TechTanks = buyer.TechRobots = c.technology;
        buyer.TechRobotics = 25;
        EXPECT_EQ(selectWeaponTypeToBuy(buyer, c.wars, c.landlocked), c.buys) << c.what;
    }
    Country sailor;
    sailor.TechShips = sailor.TechSubmarines = sailor.TechAircraftCarriers = sailor.TechEnergy = 1;
    sailor.BallisticMissiles = 500, sailor.AntiBallisticMissiles = 1000;
    for (const auto &[landlocked, buys] : {std::pair{false, 10}, {true, 0}}) {
        const ScriptedRandom draws{1000};
        EXPECT_EQ(selectWeaponTypeToBuy(sailor, 0, landlocked), buys);
    }
}
