#include "rules/technology_orders.h"
#include "state/messages.h"
#include "state/rows.h"
#include "support/world.h"

namespace {

constexpr int buyer = 43;

struct TechnologyOrders : testing::Test, TestWorld {
    TechnologyOrders() { addAll(); }
};

int numberOf(int Country::*level)
{
    for (int item = 1; item <= technologyItems; ++item)
        if (technologyItem(item).level == level)
            return item;
    return 0;
}

} // namespace

TEST_F(TechnologyOrders, WhatARowPromisesIsWhatAPurchaseDoes)
{
    for (int id = 1; id <= countries; ++id) {
        for (int number = 1; number <= technologyItems; ++number) {
            const TechnologyItem &item = technologyItem(number);
            for (const int money : {0, 500, 5000, 50'000, 5'000'000}) {
                SCOPED_TRACE(testing::Message() << "item " << number << ", country " << id << " with " << money);
                change(h, id, [=](Country &c) { c.Money = money; });
                const Country before = countryOf(h, id);
                const TechnologyOrder order{id, number};
                ASSERT_EQ(whyNot(h, order) == message::none, isOffered(before, item));
                if (!isOffered(before, item))
                    continue;
                carryOut(h, order);
                const Country after = countryOf(h, id);
                EXPECT_EQ(after.Money, money - priceOf(before, item, 1));
                EXPECT_EQ(after.*item.level, before.*item.level + (item.pricing == Pricing::Months ? 3 : 1));
                EXPECT_GT(after.Score, before.Score);
            }
        }
    }
}

TEST_F(TechnologyOrders, PricesLevelsAndWhatComesWithThem)
{
    using C = Country;
    const struct {
        int C::*level;
        int from, asked, to;
        int price; ///< in single prices
        int score;
        int C::*other;
        int more;
    } cases[] = {
        {&C::TechEducation, 0, 5, 5, 5, 25},
        {&C::TechEducation, 3, 10, 13, 30, 50},
        {&C::TechScience, 88, 5, 90, 88 * 2, 14},
        {&C::TechBallistic, 0, 3, 3, 3, 30},
        {&C::TechRobotics, 20, 10, 25, 5, 1000, &C::TechRobots, 1},
        {&C::TechRobotics, 20, 1, 21, 1, 200, &C::TechRobots, 0},
        {&C::TechEnergy, 0, 10, 1, 1, 500, &C::TechAircraftCarriers, 0},
        {&C::TechEnergy, 1, 10, 2, 1, 500, &C::TechAircraftCarriers, 1},
        {&C::TechEnergy, 2, 1, 3, 2, 500, &C::TechAircraftCarriers, 0},
        {&C::TechBanks, 0, 10, 1, 1, 50},
        {&C::TechInternationalRelations, 0, 10, 1, 1, 70},
        {&C::TechNuclearShelters, 2, 10, 5, 1, 3},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(testing::Message() << "case " << &c - cases);
        change(h, buyer, [&](C &country) {
            country.*c.level = c.from;
            country.Money = 1'000'000;
        });
        const C before = countryOf(h, buyer);
        const int number = numberOf(c.level);
        ASSERT_EQ(whyNot(h, {buyer, number, c.asked}), message::none);
        carryOut(h, {buyer, number, c.asked});
        const C after = countryOf(h, buyer);
        EXPECT_EQ(after.*c.level, c.to);
        EXPECT_EQ(before.Money - after.Money, GetTechnologyCosts(before).*technologyItem(number).cost * c.price);
        EXPECT_EQ(after.Score - before.Score, c.score);
        if (c.other) {
            EXPECT_EQ(after.*c.other - before.*c.other, c.more);
        }
    }
}

TEST_F(TechnologyOrders, WhatCannotBeUsedIsRefused)
{
    const struct {
        int Country::*level;
        void (*prepare)(Country &country);
    } cases[] = {
        {&Country::TechScience, [](Country &c) { c.TechScience = 90; }},
        {&Country::TechEnergy, [](Country &c) { c.TechEnergy = 3; }},
        {&Country::TechBanks, [](Country &c) { c.TechBanks = 1; }},
        {&Country::TechWelfare, [](Country &c) { c.Rebels = 0; }},
        {&Country::TechInternationalRelations, [](Country &c) { c.TechInternationalRelations = 1; }},
        {&Country::TechInternationalRelations,
         [](Country &c) {
             for (const auto power : relationsWithPowers)
                 c.*power = level::alliance;
         }},
        {&Country::TechRobots, [](Country &c) { c.Mode = mode::armsTrade; }},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(testing::Message() << "case " << &c - cases);
        change(h, buyer, [](Country &country) {
            country = countryIn(nullptr);
            country.PlayerID = buyer;
            country.Money = 999'999'999;
            country.Rebels = 1200;
            country.TechWelfare = 1;
        });
        const TechnologyOrder order{buyer, numberOf(c.level)};
        ASSERT_EQ(whyNot(h, order), message::none);
        change(h, buyer, c.prepare);
        EXPECT_EQ(whyNot(h, order), message::notEnoughMoney);
    }
    change(h, buyer, [](Country &c) { c.Money = GetTechnologyCosts(c).Education * 5, c.TechEducation = 1; });
    const int education = numberOf(&Country::TechEducation);
    EXPECT_EQ(whyNot(h, {buyer, education, 5}), message::none) << "the last million counts";
    EXPECT_EQ(whyNot(h, {buyer, education, 10}), message::notEnoughMoney);
}

TEST_F(TechnologyOrders, WhereWarheadsAreBannedNobodyPaysForThem)
{
    change(h, buyer, [](Country &c) { c.Money = 999'999'999, c.TechChemicalWarHead = 0; });
    const auto offered = [this] {
        int count = 0;
        for (int item = 1; item <= technologyItems; ++item)
            count += whyNot(h, {buyer, item}) == message::none;
        return count;
    };
    const int before = offered();
    h.custom[setting::massDestruction] = setting::removed;
    EXPECT_EQ(offered(), before - 5) << "three kinds, masks and shelters";
    EXPECT_NE(whyNot(h, {buyer, numberOf(&Country::TechNuclearShelters)}), message::none);
    EXPECT_EQ(whyNot(h, {buyer, numberOf(&Country::TechBlackout)}), message::none);
}

TEST_F(TechnologyOrders, APresidentsWelfareIsPaidForAndRemembered)
{
    change(h, buyer, [](Country &c) { c.Mode = mode::president, c.Money = 50'000, c.Rebels = 1200; });
    h.typeOfGamePlaying = gameKind::singlePlayer;
    play(buyer);
    h.custom[setting::approval] = 50;
    h.addSandBoxInformation();
    const Country before = countryOf(h, buyer);
    carryOut(h, {buyer, numberOf(&Country::TechWelfare)});

    // The window is closed at once, and the game started again.
    SaveManager nextDay(folder.path);
    Vantor_Handler later(nextDay);
    later.getSandboxInformation();
    EXPECT_EQ(later.custom[setting::approval], 60);
    const Country after = countryOf(later, buyer);
    EXPECT_LT(after.Money, before.Money);
    EXPECT_EQ(after.Civilians, before.Civilians + 1200);
    EXPECT_EQ(after.Rebels, 0);
}
