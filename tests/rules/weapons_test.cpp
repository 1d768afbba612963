#include "rules/weapons.h"
#include "support/scripted_random.h"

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
