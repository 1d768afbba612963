#include "rules/arms_market.h"
#include "state/messages.h"
#include "state/rows.h"
#include "support/world.h"

namespace {

constexpr int buyer = 43, seller = 35, enemy = 9, america = 51;

struct ArmsMarket : testing::Test, TestWorld {
    ArmsMarket() { addAll(); }
    void makeFriends(int level)
    {
        for (const int supplier : foreignSuppliers)
            if (supplier <= countries && supplier != buyer)
                relate(buyer, supplier, level);
        change(h, buyer, [=](Country &c) {
            for (const auto power : relationsWithPowers)
                c.*power = level;
        });
    }
    /// Able to use everything.
    void learnEverything()
    {
        change(h, buyer, [](Country &c) {
            for (int type = weapon::APCs; type < weapon::count; ++type)
                c.*unitType(type).technology = 5;
            c.TechRobotics = 25;
        });
    }
    std::vector<int> offered(int supplier)
    {
        std::vector<int> types;
        for (const ArmsOffer &offer : armsOffers(h, buyer, supplier))
            types.push_back(offer.type);
        return types;
    }
    bool sellsAnything(int supplier) { return std::ranges::any_of(armsOffers(h, buyer, supplier), &ArmsOffer::most); }
};

} // namespace

TEST_F(ArmsMarket, WhoOffersWhat)
{
    learnEverything();
    makeFriends(level::alliance);
    using namespace weapon;
    EXPECT_EQ(offered(blackMarketSupplier),
              (std::vector<int>{Mercenaries, APCs, Tanks, Artillery, AntiAir, Helicopters, BallisticMissiles}));
    EXPECT_EQ(offered(america), (std::vector<int>{APCs, Tanks, Robots, Artillery, AntiAir, Helicopters, UAVs, Jets,
                                                  Ships, Submarines, BallisticMissiles, AntiBallisticMissiles}));
    EXPECT_EQ(armsOffer(h, buyer, america, AntiBallisticMissiles).most, 0) << "shown, and kept";
    const struct {
        int industry;
        std::vector<int> types;
    } levels[] = {{1, {Robots, AircraftCarriers}},
                  {5, {APCs, Tanks, Robots, Artillery, AircraftCarriers}},
                  {15, {APCs, Tanks, Robots, Artillery, AntiAir, Helicopters, UAVs, Jets, AircraftCarriers}}};
    for (const auto &[industry, types] : levels) {
        change(h, buyer, [=](Country &c) { c.TechMilitaryIndustry = industry; });
        EXPECT_EQ(offered(ownIndustry), types);
    }
    makeFriends(level::neutral);
    EXPECT_EQ(offered(seller), (std::vector<int>{APCs, Tanks, Artillery}));
    makeFriends(level::cold);
    EXPECT_EQ(offered(america), std::vector<int>());
    EXPECT_EQ(offered(0), std::vector<int>());
}

TEST_F(ArmsMarket, WhatIsForSaleCanBeBoughtAndPaid)
{
    learnEverything();
    makeFriends(level::alliance);
    std::vector<int> suppliers(std::begin(foreignSuppliers), std::end(foreignSuppliers));
    suppliers.insert(suppliers.end(), {ownIndustry, blackMarketSupplier});
    int bought = 0;
    for (const int gameMode : {mode::classic, mode::armsTrade})
        for (const int money : {0, 7, 9, 12, 25, 999, 50'000, 999'999'999})
            for (const i64 troops : {i64{0}, i64{199'950}, i64{499'850}})
                for (const int supplier : suppliers) {
                    change(h, buyer,
                           [=](Country &c) { c.Money = money, c.Troops = troops, c.Reserves = 0, c.Mode = gameMode; });
                    const Country before = countryOf(h, buyer), sellerBefore = countryOf(h, supplier);
                    for (const ArmsOffer &offer : armsOffers(h, buyer, supplier)) {
                        if (offer.most == 0)
                            continue;
                        SCOPED_TRACE(testing::Message() << "supplier " << supplier << ", type " << offer.type
                                                        << ", money " << money << ", mode " << gameMode);
                        ASSERT_FALSE(quantities(offer).empty());
                        for (const int units : {quantities(offer).front(), offer.most}) {
                            const ArmsOrder order{buyer, supplier, offer.type, units};
                            ASSERT_EQ(whyNot(h, order), message::none);
                            carryOut(h, order);
                            const Country after = countryOf(h, buyer);
                            EXPECT_GE(after.Money, 0);
                            EXPECT_EQ(after.Money, money - priceOf(offer, units));
                            store(h, before);
                            store(h, sellerBefore);
                            h.hasPurchasedWeaponsThisTurn = false;
                            ++bought;
                        }
                        EXPECT_EQ(whyNot(h, {buyer, supplier, offer.type, offer.most + 1}),
                                  message::mostUnitsForYourMoney);
                    }
                }
    EXPECT_GT(bought, 1000);
}

TEST_F(ArmsMarket, MercenariesComeByTheHundredUpToALimit)
{
    const struct {
        int difficulty, mode, money;
        i64 troops;
        int reserves, most;
    } cases[] = {
        {1, 1, 95, 0, 0, 900},
        {1, 1, 9, 0, 0, 0},
        {1, 1, 100'000, 499'750, 0, 250},
        {1, 1, 100'000, 499'950, 0, 0},
        {3, 1, 100, 150'000, 49'000, 1000},
        {3, 1, 1000, 150'000, 49'000, 1000},
        {3, 1, 100, 150'000, 50'000, 0},
        {1, 8, 1'000'000, 0, 0, 200'000},
        {2, 8, 1'000'000, 0, 0, 350'000},
        {5, 1, 1'000'000, 0, 0, 50'000},
    };
    for (const auto &c : cases) {
        change(h, buyer, [&](Country &country) {
            country.Difficulty = c.difficulty, country.Mode = c.mode, country.Money = c.money;
            country.Troops = c.troops, country.Reserves = c.reserves;
        });
        const ArmsOffer offer = armsOffer(h, buyer, blackMarketSupplier, weapon::Mercenaries);
        EXPECT_EQ(offer.most, c.most) << "case " << &c - cases;
        EXPECT_EQ(priceOf(offer, 250), 25);
    }
}

TEST_F(ArmsMarket, EmbargoAndBlockadeStopEverything)
{
    learnEverything();
    makeFriends(level::alliance);
    change(h, buyer, [](Country &c) { c.Money = 1'000'000, c.TechMilitaryIndustry = 30; });
    const auto anybodySells = [&] {
        return sellsAnything(ownIndustry) || sellsAnything(blackMarketSupplier) || sellsAnything(seller) ||
               sellsAnything(america);
    };
    EXPECT_TRUE(anybodySells());
    h.db.getBlockadeData()->BlockadeData.set(buyer, 1);
    EXPECT_FALSE(anybodySells());
    h.db.getBlockadeData()->BlockadeData.set(buyer, 0);
    h.db.addUNResolutionData(
        {.resolutionID = 1, .targetID = buyer, .resolutionType = resolution::restrictArms, .resolutionStatus = 1});
    EXPECT_FALSE(anybodySells());
}

TEST_F(ArmsMarket, WhereCountriesSellArmsTheyChangeHands)
{
    learnEverything();
    relate(buyer, seller, level::alliance);
    change(h, buyer,
           [](Country &c) { c.Mode = mode::armsTrade, c.Difficulty = 2, c.Money = 1'000'000, c.TurnPass = 17; });
    change(h, seller, [](Country &c) { c.Mode = mode::armsTrade, c.Tanks = 1000; });
    const auto both = [&](auto member) { return i64{countryOf(h, buyer).*member} + countryOf(h, seller).*member; };
    const i64 money = both(&Country::Money), tanks = both(&Country::Tanks);

    const ArmsOffer offer = armsOffer(h, buyer, seller, weapon::Tanks);
    EXPECT_EQ(offer.most, 200) << "a fifth of its tanks";
    const ArmsOrder order{buyer, seller, weapon::Tanks, 200};
    ASSERT_EQ(whyNot(h, order), message::none);
    carryOut(h, order);
    EXPECT_EQ(countryOf(h, seller).Tanks, 800);
    EXPECT_EQ(both(&Country::Money), money);
    EXPECT_EQ(both(&Country::Tanks), tanks);

    const TblEconomyNews news = h.db.getEconomyNewsByCountryID(buyer).at(0);
    EXPECT_EQ(news.EconomySupplier, seller);
    EXPECT_EQ(news.EconomyUnitsBought, 200);
    EXPECT_EQ(news.EconomyTurnNumber, 17);
    EXPECT_EQ(whyNot(h, {buyer, seller, weapon::Tanks, 1}), message::weaponsBoughtAlready);
}

TEST_F(ArmsMarket, WhereCountriesSellArmsSomeKeepThem)
{
    change(h, buyer, [](Country &c) { c.Mode = mode::armsTrade; });
    const Country me = countryOf(h, buyer);
    change(h, seller, [](Country &c) { c.APCs = 2999, c.Tanks = 999, c.Artillery = 2499; });
    EXPECT_FALSE(hasArmsToSell(h, me, seller));
    change(h, seller, [](Country &c) { c.APCs = 3000; });
    EXPECT_TRUE(hasArmsToSell(h, me, seller));
    EXPECT_TRUE(isWillingToSell(h, me, america));
    EXPECT_FALSE(keepsArmsForWar(h, me, seller));
    relate(seller, enemy, level::war);
    EXPECT_TRUE(keepsArmsForWar(h, me, seller));
    h.typeOfGamePlaying = gameKind::hotSeat;
    h.countrySelect[1] = seller;
    EXPECT_FALSE(hasArmsToSell(h, me, seller)) << "another human isn't asked";
}

TEST_F(ArmsMarket, WhoHasArmsForABuyerSellsThemToOneWithMoney)
{
    change(h, buyer, [](Country &c) { c.Money = 999'999'999; });
    int sellers = 0, others = 0;
    for (const int gameMode : {mode::classic, mode::armsTrade})
        for (int level = level::cool; level <= level::alliance; ++level) {
            change(h, buyer, [=](Country &c) { c.Mode = gameMode; });
            makeFriends(level);
            for (const int supplier : foreignSuppliers) {
                const bool sells = hasArmsToSell(h, countryOf(h, buyer), supplier);
                EXPECT_TRUE(!sells || sellsAnything(supplier)) << supplier << " at level " << level;
                ++(sells ? sellers : others);
            }
        }
    EXPECT_GT(sellers, 50);
    EXPECT_GT(others, 20);
}
