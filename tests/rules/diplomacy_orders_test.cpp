#include "rules/diplomacy_orders.h"

#include "rules/aid.h"
#include "rules/offers.h"
#include "rules/urgent_news.h"
#include "state/messages.h"
#include "state/names.h"
#include "support/scripted_random.h"
#include "support/world.h"

namespace {

constexpr int we = 3, they = 7, friendly = 12, other = 20;

struct OrdersTest : testing::Test, TestWorld {
    OrdersTest()
    {
        addAll();
        h.typeOfGamePlaying = gameKind::singlePlayer;
        country(we, [](Country &c) {
            c = {.PlayerID = we,
                 .Difficulty = 1,
                 .Mode = mode::classic,
                 .IsPlayer = 1,
                 .Money = 100'000,
                 .Civilians = 50'000'000,
                 .TurnPass = 9,
                 .Troops = 100'000,
                 .APCs = 1000,
                 .Tanks = 1000,
                 .AntiAir = 100,
                 .Artillery = 1000,
                 .Jets = 100,
                 .Helicopters = 100,
                 .Ships = 10,
                 .Submarines = 10};
        });
    }
    int refusal(int action, int target = they) { return whyNot(h, DiplomacyOrder{we, target, action}); }
    DiplomacyReport act(int action, int target = they) { return carryOut(h, DiplomacyOrder{we, target, action}); }
    TblRelationsNews lastNews()
    {
        const auto *row = h.db.getRelationsNewsID(h.db.countRelationsNews());
        return row ? *row : TblRelationsNews();
    }
};

std::vector<int> sorted(std::vector<int> list)
{
    std::ranges::sort(list);
    return list;
}

} // namespace

TEST_F(OrdersTest, TheMenuFollowsTheRelation)
{
    const std::vector<int> gifts{105, 110, 120, 135, 150, 175, 200};
    const auto with = [&](std::vector<int> actions, bool withGifts = false) {
        if (withGifts)
            actions.insert(actions.end(), gifts.begin(), gifts.end());
        return sorted(actions);
    };
    const struct {
        int relation;
        std::vector<int> actions;
    } cases[] = {
        {1, with({1, 32, 20, 21, 22})},
        {2, with({2, 3, 4, 33, 20, 21, 22})},
        {4, with({2, 3, 4, 9, 33, 20, 21, 22})},
        {6, with({2, 4, 9, 31, 33, 20, 21, 22})},
        {7, with({4, 5, 9, 16, 31, 33, 20, 21, 22})},
        {8, with({4, 8, 9, 16, 31, 33, 34, 20, 21, 22})},
        {9, with({6, 9, 14, 16, 33, 34, 20, 21, 22}, true)},
        {10, with({7, 14, 16, 33, 34, 20, 21, 22}, true)},
        {0, {18}},
        {100, {}},
        {1000 + we, {17}},
        {1000 + other, {}},
        {loss::overthrown, {18}},
    };
    relate(we, friendly, level::war); // both have a war of their own
    relate(they, other, level::war);
    for (const auto &c : cases) {
        SCOPED_TRACE(c.relation);
        relate(we, they, c.relation);
        EXPECT_EQ(sorted(actionsToward(h, we, they)), c.actions);
    }
    relate(we, they, level::neutral);
    for (const int mode : {mode::zombies, mode::ufoInvasion}) {
        country(they, [=](Country &c) { c.Mode = mode; });
        h.db.addZombiesData({1, {}});
        setZombie(h, they, true);
        h.ufoCountryID = they;
        EXPECT_TRUE(actionsToward(h, we, they).empty()) << "in mode " << mode;
    }
}

TEST_F(OrdersTest, WhatAnActionLacksIsSaidBefore)
{
    const struct {
        int action, relation;
        void (*lacks)(Country &);
        int message;
    } cases[] = {
        {2, 4, [](Country &c) { c.Money = -5; }, message::none},
        {4, 4, [](Country &c) { c.Money = 2999; }, message::priceTooHigh},
        {105, 9, [](Country &c) { c.Money = 0; }, message::priceTooHigh},
        {14, 9, [](Country &c) { c.Jets = 23; }, message::tooFewForcesToLend},
        {17, 1000 + we, [](Country &c) { c.APCs = 249; }, message::notSoMany},
        {18, 10003, [](Country &c) { c.Civilians = 999'999; }, message::tooLittleToRebuild},
        {18, 10003, [](Country &c) { c.Money = 24'999; }, message::priceTooHigh},
    };
    const Country rich = countryOf(h, we);
    for (const auto &c : cases) {
        SCOPED_TRACE(c.action);
        relate(we, they, c.relation);
        store(h, rich);
        EXPECT_EQ(refusal(c.action), message::none);
        country(we, c.lacks);
        EXPECT_EQ(refusal(c.action), c.message);
    }
}

TEST_F(OrdersTest, ATreatyCostsAndStandsInTheNews)
{
    relate(we, they, level::peace);
    const DiplomacyReport report = act(action::offerAlliance);
    EXPECT_EQ(relation(we, they), level::alliance);
    EXPECT_EQ(relation(they, we), level::alliance);
    EXPECT_EQ(report.before.relation, level::peace);
    EXPECT_EQ(report.after.relation, level::alliance);
    EXPECT_EQ(report.before.sender.Money - report.after.sender.Money, 7000);
    const std::vector<FigureChange> changed = changes(report.before.sender, report.after.sender);
    ASSERT_EQ(changed.size(), 1u);
    EXPECT_EQ(changed[0].after, 93'000);
    EXPECT_EQ(lastNews(), (TblRelationsNews{1, we, they, 6, 9, report.values, 9})) << "of the player's own month";
    EXPECT_EQ(refusal(action::breakAlliance), message::dealtWithAlready);
}

TEST_F(OrdersTest, AGiftIsAShareOfTheTreasury)
{
    relate(we, they, level::peace);
    country(we, [](Country &c) { c.Money = 2050; });
    country(they, [](Country &c) { c.Money = 5; });
    const ScriptedRandom draws{1};
    const DiplomacyReport report = act(150);
    EXPECT_EQ(report.action, action::sendMoney);
    EXPECT_EQ(report.values, (Cells<int>{0, 0, 0, 1000}));
    EXPECT_EQ(report.after.sender.Money, 1050);
    EXPECT_EQ(report.after.target.Money, 1005);
}

TEST_F(OrdersTest, HelpAndDealsAreRememberedApart)
{
    country(they, [](Country &c) { c.Money = 500, c.Troops = 10'000'000; });
    relate(we, they, level::friendly);
    relate(we, other, level::war);
    {
        const ScriptedRandom draws{55, 44};
        const DiplomacyReport report = act(action::askForHelp);
        EXPECT_EQ(report.values, (Cells<int>{0, 0, Help::money, 50}));
        EXPECT_EQ(report.after.sender.Money, 100'050);
        EXPECT_EQ(report.after.target.Money, 450);
        EXPECT_EQ(lastNews().RelationsData, report.values);
    }
    EXPECT_EQ(refusal(action::askForHelp), message::askedForHelpAlready);
    EXPECT_EQ(refusal(action::sourWithAllies), message::none);
    act(action::sourWithAllies);
    relate(we, they, level::friendly);
    EXPECT_EQ(refusal(action::sourWithAllies), message::dealtWithAlready);
    EXPECT_EQ(refusal(action::askForHelp), message::askedForHelpAlready) << "a deal doesn't make it forgotten";
}

TEST_F(OrdersTest, AFriendWithTwoWarsRefusesAPlayer)
{
    country(they, [](Country &c) { c.Troops = 10'000'000; });
    relate(we, they, level::friendly);
    relate(we, other, level::war);
    relate(they, 30, level::war);
    relate(they, 31, level::war);
    const ScriptedRandom draws{1};
    EXPECT_EQ(act(action::askForHelp).values, (Cells<int>{0, 0, Help::refused, 0}));
}

TEST_F(OrdersTest, AHumanGivesWhatHeWantsAndEndsHisWarsHimself)
{
    relate(we, they, level::friendly);
    for (const int atWar : {we, they})
        relate(atWar, other, level::war);
    h.typeOfGamePlaying = gameKind::hotSeat;
    h.countrySelect[2] = they;
    for (const int hisOwn : {action::askForHelp, action::imposeCeaseFire}) {
        EXPECT_EQ(refusal(hisOwn), message::nothingToDo);
        for (const int action : actionsOnOtherTerms(h, we, they))
            EXPECT_NE(action, hisOwn) << "there are none";
    }
}

TEST_F(OrdersTest, WhoHasLeftTheMatchIsNotWaitedFor)
{
    h.typeOfGamePlaying = gameKind::online;
    h.countrySelect[2] = they;
    for (const int status : {fate::playing, fate::out, fate::outByServer}) {
        h.playerStatus[2] = status;
        relate(we, they, level::neutral);
        act(action::offerPeace);
        EXPECT_EQ(relation(we, they), status == fate::playing ? level::neutral : level::peace);
    }
}

TEST_F(OrdersTest, AFriendMayJoinTheWar)
{
    country(they, [](Country &c) { c.Troops = 10'000'000; });
    relate(we, they, level::friendly);
    relate(we, other, level::war);
    relate(they, other, level::tense);
    const ScriptedRandom draws{1, 90};
    EXPECT_EQ(act(action::askForHelp).values, (Cells<int>{0, other, Help::joinsWar, 0}));
    EXPECT_EQ(relation(they, other), level::war);
    EXPECT_EQ(relation(other, they), level::war);
}

TEST_F(OrdersTest, LentForcesComeBackBeforeMoreGo)
{
    relate(we, they, level::peace);
    const DiplomacyReport report = act(action::lendForces);
    EXPECT_EQ(report.after.sender.Troops, 80'000);
    EXPECT_EQ(report.after.target.Troops - report.before.target.Troops, 20'000);
    EXPECT_EQ(report.after.target.Jets - report.before.target.Jets, 24);
    EXPECT_EQ(refusal(action::lendForces), message::forcesStillLent);
}

TEST_F(OrdersTest, AFreedCountryStartsAnewAndKeepsItsGeneral)
{
    markLost(h, they, 1000 + we);
    country(they, [](Country &c) { c.Generals = 3, c.TechGasMasks = 12, c.TechTanks = 40, c.Tanks = 9; });
    const DiplomacyReport report = act(action::giveIndependence);
    EXPECT_EQ(relation(they, they), level::itself);
    EXPECT_EQ(relation(we, they), level::alliance);
    EXPECT_EQ(relation(other, they), level::neutral);
    const Country &freed = report.after.target, &holder = report.after.sender;
    EXPECT_EQ(freed.Civilians, report.before.sender.Civilians - holder.Civilians);
    EXPECT_GT(freed.Civilians, 0);
    EXPECT_EQ(holder.Money, 100'000 - 750);
    EXPECT_EQ(holder.Troops, 80'000);
    EXPECT_EQ((std::array{freed.Generals, freed.TechGasMasks, freed.TechTanks, freed.Tanks, freed.APCs}),
              (std::array{3, 12, 1, 0, 250}));
    EXPECT_EQ(freed.RelationsWithItaly, 8);
    for (const FigureChange &change : changes(report.before.target, freed))
        EXPECT_GT(change.after, change.before) << "what it had before it fell is no loss";
}

TEST_F(OrdersTest, ALostCountryIsRebuiltAndItsHumanPlaysOn)
{
    h.typeOfGamePlaying = gameKind::hotSeat;
    h.playerTurn = 1;
    h.countrySelect[1] = we;
    h.countrySelect[2] = they;
    h.playerStatus[2] = 1;
    h.db.addHotSeatPlayersData(h.hotSeatRow());
    markLost(h, they, loss::overthrown);
    const DiplomacyReport report = act(action::rebuild);
    EXPECT_EQ(report.after.sender.Money, 75'000);
    EXPECT_EQ(report.after.target.Civilians, 1'000'000);
    EXPECT_EQ(relation(they, they), level::itself);
    EXPECT_EQ(h.db.getHotSeatPlayersData()->slots[2].playerStatus, 0);
}

TEST_F(OrdersTest, AlliesFollowACallByTheirOwnFeelings)
{
    const struct {
        int action, ally, after;
        bool follows;
    } cases[] = {{31, 8, 4, true}, {31, 9, 9, false}, {32, 7, 1, true}, {32, 8, 8, false}};
    for (const auto &c : cases) {
        SCOPED_TRACE(testing::Message() << c.action << " with an ally at " << c.ally);
        relate(we, friendly, level::alliance);
        relate(friendly, they, c.ally);
        relate(we, they, c.action == 32 ? level::war : level::cold);
        const DiplomacyReport report = act(c.action);
        EXPECT_EQ(report.others, c.follows ? std::vector{friendly} : std::vector<int>());
        EXPECT_EQ(relation(friendly, they), c.after);
        EXPECT_EQ(relation(they, friendly), c.after);
    }
    relate(friendly, they, level::neutral);
    h.typeOfGamePlaying = gameKind::hotSeat;
    h.countrySelect[2] = friendly;
    EXPECT_TRUE(alsoConcerned(h, {we, they, action::alliesDeclareWar}).empty()) << "a human decides himself";
}

TEST_F(OrdersTest, AStrongerCountryMayEndAllWars)
{
    relate(they, other, level::war);
    relate(they, friendly, level::war);
    country(they, [](Country &c) { c = {.PlayerID = they, .Troops = 1}; });
    for (const int draw : {34, 33}) {
        const ScriptedRandom draws{double(draw)};
        h.db.getRelationsActionsID(we)->RelationsAIDData.set(they, 0);
        const DiplomacyReport report = act(action::imposeCeaseFire);
        EXPECT_EQ(report.before.sender.Money - report.after.sender.Money, 1000);
        EXPECT_EQ(report.others, draw == 33 ? (std::vector{friendly, other}) : std::vector<int>());
        EXPECT_EQ(relation(other, they), draw == 33 ? level::ceaseFire : level::war);
    }
    relate(they, friendly, level::war);
    country(they, [](Country &c) { c.Civilians = 1; });
    h.typeOfGamePlaying = gameKind::hotSeat;
    h.countrySelect[2] = friendly;
    const ScriptedRandom draws{33};
    h.db.getRelationsActionsID(we)->RelationsAIDData.set(they, 0);
    EXPECT_EQ(act(action::imposeCeaseFire).asked, std::vector{friendly});
    EXPECT_EQ(relation(friendly, they), level::war);
    EXPECT_EQ(openOffers(h, friendly).size(), 1u) << "a human is asked";
}

TEST_F(OrdersTest, WarOnAllNeighboursLeavesHeldCountriesAlone)
{
    h.db.getBorderDataByPlayerID(we)->BorderData.set(6 * they, 1);
    h.db.getBorderDataByPlayerID(we)->BorderData.set(6 * other, 1);
    markLost(h, other, 1000 + friendly);
    relate(we, they, level::alliance);
    EXPECT_EQ(act(action::warOnNeighbours, 0).others, std::vector{they});
    EXPECT_EQ(relation(they, we), level::war);
    EXPECT_EQ(relation(we, other), 1000 + friendly);
    EXPECT_EQ(act(action::warOnEverybody, 0).others.size(), 47u);
}

TEST_F(OrdersTest, AHumanReadsOfWarsThatNobodyDeclares)
{
    h.typeOfGamePlaying = gameKind::online;
    h.countrySelect[1] = we;
    h.countrySelect[2] = they;
    h.playerTurn = 1;
    h.gameTurnNumber = countryOf(h, they).TurnPass;
    act(action::warOnEverybody, 0);
    EXPECT_EQ(h.db.countRelationsNews(), 1) << "computers don't";
    relate(other, they, level::tense);
    shiftRelations(h, other, they, -2);
    EXPECT_EQ(urgentNews(h, they).size(), 1u);
    shiftRelations(h, other, they, -1);
    EXPECT_EQ(urgentNews(h, they).size(), 2u);
}

TEST_F(OrdersTest, AHumanReadsWhatAnotherGivesHim)
{
    h.typeOfGamePlaying = gameKind::online;
    h.countrySelect[1] = we;
    h.countrySelect[2] = they;
    for (const int human : {we, they})
        country(human, [](Country &c) { c.TurnPass = 5; });
    relate(we, they, level::alliance);
    act(110); // a tenth of the treasury
    act(action::lendForces);
    carryOut(h, AssistanceOrder{we, they, {0, 1}});
    EXPECT_EQ(urgentNews(h, they).size(), 3u);
    EXPECT_EQ(urgentNews(h, we).size(), 0u);
}

TEST_F(OrdersTest, APresidentWhoDeclaresWarLosesApproval)
{
    country(we, [](Country &c) { c.Mode = mode::president; });
    h.addSandBoxInformation();
    h.custom[setting::approval] = 100;
    relate(we, they, level::tense);
    act(action::declareWar);
    EXPECT_EQ(h.custom[setting::approval], 80);
}

TEST_F(OrdersTest, WeaponsAreGivenInNumbersThatTheGiverHas)
{
    relate(we, they, level::friendly);
    AssistanceOrder order{we, they, {1001, 1001}};
    EXPECT_EQ(whyNot(h, order), message::notSoManyTanks) << "the last of several";
    EXPECT_EQ(whyNot(h, AssistanceOrder{we, they, {}}), message::nothingToDo);
    order.amounts = {-5, 1000, 0, 0, 0, 0, 0, 10};
    EXPECT_EQ(whyNot(h, order), message::none);
    country(they, [](Country &c) { c.Tanks = 2147483000; });
    const DiplomacyReport report = carryOut(h, order);
    EXPECT_EQ(report.after.sender.Tanks, 0);
    EXPECT_EQ(report.after.sender.APCs, 1000);
    EXPECT_EQ(report.after.target.Tanks, 2147483647);
    EXPECT_EQ(lastNews(), (TblRelationsNews{1, we, they, 34, 0, {we, -5, 1000, 0, 0, 0, 0, 0, 10}, 9}));
}

TEST_F(OrdersTest, AResearchBuysOneStepWithAPower)
{
    country(we, [](Country &c) {
        c.TechInternationalRelations = 1;
        for (int Country::*relation : relationsWithPowers)
            c.*relation = level::alliance;
        c.RelationsWithFrance = 9;
    });
    EXPECT_TRUE(mustChoosePower(countryOf(h, we)));
    EXPECT_EQ(whyNot(h, PowerOrder{we, 51}), message::nothingToDo);
    EXPECT_EQ(whyNot(h, PowerOrder{we, 52}), message::none);
    carryOut(h, PowerOrder{we, 52});
    EXPECT_EQ(levelWithPower(countryOf(h, we), 52), 10);
    EXPECT_EQ(whyNot(h, PowerOrder{we, 52}), message::nothingToDo);
    country(we, [](Country &c) { c.TechInternationalRelations = 1; });
    EXPECT_FALSE(mustChoosePower(countryOf(h, we))) << "nobody is left to choose";
}
