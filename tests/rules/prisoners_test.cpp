#include "rules/prisoners.h"

#include "state/messages.h"
#include "state/names.h"
#include "support/scripted_random.h"
#include "support/world.h"

namespace {

constexpr int holder = 3, origin = 7;

struct PrisonersTest : testing::Test, TestWorld {
    PrisonersTest()
    {
        addAll();
        h.typeOfGamePlaying = 1;
        play(50);
        for (int id : {holder, origin})
            country(id, [](Country &c) { c.Troops = 1000, c.Money = 5000; });
    }
    Country at(int id) { return countryOf(h, id); }
    std::vector<int> lastNews()
    {
        const auto *row = h.db.getRelationsNewsID(h.db.countRelationsNews());
        if (!row)
            return {};
        std::vector<int> values{row->PrimaryRPlayerID, row->TargetRPlayerID, row->RelationsOP};
        values.insert(values.end(), row->RelationsData.view().begin(), row->RelationsData.view().end());
        return values;
    }
};

} // namespace

TEST_F(PrisonersTest, CapturesOfOneOriginAddUp)
{
    AddCapturedPoWs(h, holder, origin, 300);
    AddCapturedPoWs(h, holder, origin, 200);
    EXPECT_EQ(h.db.GetPoWCount(holder, origin), 500);
    EXPECT_EQ(h.db.GetRecordsByHolder(holder).size(), 1u);
    AddCapturedPoWs(h, holder, origin, 2147483647);
    EXPECT_EQ(h.db.GetPoWCount(holder, origin), 2147483647);
}

TEST_F(PrisonersTest, ARansomMovesOneMillionForEachSoldier)
{
    AddCapturedPoWs(h, holder, origin, 1000);
    ActionRansomPrisoners(h, holder, origin, true);
    EXPECT_EQ(at(origin).Money, 4000);
    EXPECT_EQ(at(origin).Troops, 2000);
    EXPECT_EQ(at(holder).Money, 6000);
    EXPECT_EQ(h.db.GetPoWCount(holder, origin), 0);
    EXPECT_EQ(lastNews(), (std::vector{holder, origin, 42, 1000, 0, 1000, 0}));

    AddCapturedPoWs(h, holder, origin, 4001);
    ActionRansomPrisoners(h, holder, origin, true);
    EXPECT_EQ(h.db.GetPoWCount(holder, origin), 4001) << "too dear";

    UpdatePoWCount(h, holder, origin, 4000);
    country(holder, [](Country &c) { c.Money = 2147483000; });
    ActionRansomPrisoners(h, holder, origin, true);
    EXPECT_EQ(at(holder).Money, 2147483647);
}

TEST_F(PrisonersTest, AnExchangeFreesBothSides)
{
    AddCapturedPoWs(h, holder, origin, 300);
    AddCapturedPoWs(h, origin, holder, 20);
    h.addDiplomacyNews(origin, holder, 41, 0, {20, 1, 0, 0});
    ActionExchangePrisoners(h, holder, origin, true);
    EXPECT_EQ(at(holder).Troops, 1020);
    EXPECT_EQ(at(origin).Troops, 1300);
    EXPECT_EQ(relation(holder, origin), 8);
    EXPECT_EQ(h.db.getRelationsNews().size(), 1u) << "the open offer is gone";
    EXPECT_EQ(lastNews(), (std::vector{holder, origin, 41, 100, 0, 20, 300}));
}

TEST_F(PrisonersTest, AHolderDecidesByRelationAndDraws)
{
    const struct {
        const char *what;
        int relation, human, heldByOrigin;
        std::vector<double> draws;
        int left, relationAfter;
        std::vector<int> news;
    } cases[] = {
        {"friends release", 7, 50, 0, {}, 0, 9, {holder, origin, 41, 1000, 0, 0, 0}},
        {"enemies keep", 1, 50, 0, {}, 1000, 1, {}},
        {"losses, and no offer in a human's name", 4, holder, 0, {25, 0.02}, 980, 3, {holder, origin, 43, 20, 0, 0, 0}},
        {"a notice", 4, origin, 0, {26, 20}, 1000, 4, {holder, origin, 41, 1000, 2, 0, 0}},
        {"an exchange is offered", 4, origin, 5, {26, 45}, 1000, 4, {holder, origin, 41, 1000, 1, 0, 0}},
        {"a ransom is asked", 4, origin, 0, {26, 35}, 1000, 4, {holder, origin, 42, 1000, 1, 1000, 0}},
        {"nothing is offered", 4, origin, 0, {26, 36}, 1000, 4, {}},
        {"computers release", 5, 50, 0, {26, 20}, 0, 7, {holder, origin, 41, 1000, 0, 0, 0}},
        {"computers exchange", 5, 50, 5, {26, 65}, 0, 6, {holder, origin, 41, 100, 0, 5, 1000}},
        {"computers pay", 5, 50, 5, {26, 66}, 0, 5, {holder, origin, 42, 1000, 0, 1000, 0}},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(c.what);
        h.saves.game().tblRelationsNews.clear();
        play(c.human);
        relate(holder, origin, c.relation);
        UpdatePoWCount(h, holder, origin, 1000);
        UpdatePoWCount(h, origin, holder, c.heldByOrigin);
        country(origin, [](Country &rich) { rich.Money = 5000; });
        const ScriptedRandom draws(c.draws);
        HandlePoWLogic(h, holder);
        EXPECT_EQ(h.db.GetPoWCount(holder, origin), c.left);
        EXPECT_EQ(relation(holder, origin), c.relationAfter);
        EXPECT_EQ(relation(origin, holder), c.relationAfter);
        EXPECT_EQ(lastNews(), c.news);
    }
}

TEST_F(PrisonersTest, FewPrisonersLoseNobody)
{
    relate(holder, origin, 4);
    AddCapturedPoWs(h, holder, origin, 49);
    country(origin, [](Country &poor) { poor.Money = 48; });
    const ScriptedRandom draws{1, 0.02, 100};
    HandlePoWLogic(h, holder);
    EXPECT_EQ(h.db.GetPoWCount(holder, origin), 49);
    EXPECT_EQ(relation(holder, origin), 4);
    EXPECT_EQ(lastNews(), std::vector<int>());
}

TEST_F(PrisonersTest, ThereAreNoDealsWithAFallenCountry)
{
    const struct {
        const char *what;
        int fallen, other, mark;
        i64 troops;
    } cases[] = {
        {"without a government", holder, origin, loss::overthrown, 1300},
        {"without people", holder, origin, level::cool, 1300},
        {"their own country", origin, holder, loss::leaderKilled, 1000},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(c.what);
        for (const int id : {holder, origin})
            country(id, [&](Country &stored) { stored.Civilians = id != c.fallen, stored.Troops = 1000; });
        markLost(h, c.fallen, c.mark);
        AddCapturedPoWs(h, holder, origin, 300);
        for (const auto deal : {PrisonerOrder::release, PrisonerOrder::ransom})
            EXPECT_EQ(whyNot(h, PrisonerOrder{c.other, holder, origin, deal}), message::nothingToDo);

        const ScriptedRandom noDraws{};
        HandlePoWLogic(h, holder);
        EXPECT_EQ(at(origin).Troops, c.troops);
        EXPECT_EQ(h.db.GetPoWCount(holder, origin), 0);
        EXPECT_EQ(relation(c.other, c.fallen), c.mark) << "nobody is thanked for it";
        EXPECT_EQ(lastNews(), std::vector<int>());
        markLost(h, c.fallen, level::cool);
        setRelation(h, c.fallen, c.fallen, level::itself);
    }
}

TEST_F(PrisonersTest, ADealNamesTheSameNumbersEverywhere)
{
    constexpr int player = origin; // whose soldiers the other country holds
    AddCapturedPoWs(h, holder, origin, 300);
    AddCapturedPoWs(h, origin, holder, 20);
    const PrisonerOrder order{player, holder, origin, PrisonerOrder::exchange};
    {
        const ScriptedRandom draws{56};
        EXPECT_EQ(carryOut(h, order).refusal, message::proposalRefused);
        EXPECT_EQ(whyNot(h, order), message::exchangeNextMonth);
        EXPECT_EQ(at(origin).Troops, 1000);
    }
    h.db.getRelationsActionsID(player)->RelationsAIDData.set(holder, 0);
    const ScriptedRandom draws{55};
    const DiplomacyReport report = carryOut(h, order);
    EXPECT_EQ(report.values, (Cells<int>{100, 0, 20, 300}));
    EXPECT_EQ(lastNews(), (std::vector{holder, origin, 41, 100, 0, 20, 300}));
    EXPECT_EQ(report.after.sender.Troops, 1020);
    EXPECT_EQ(report.after.target.Troops, 1300);
}

TEST_F(PrisonersTest, WhoAsksForMoneyMayBeRefusedWhoPaysIsNot)
{
    AddCapturedPoWs(h, holder, origin, 4000);
    const PrisonerOrder demand{holder, holder, origin, PrisonerOrder::ransom};
    const PrisonerOrder payment{origin, holder, origin, PrisonerOrder::ransom};
    country(origin, [](Country &c) { c.Money = 3999; });
    EXPECT_EQ(whyNot(h, demand), message::ransomTooDear);
    EXPECT_EQ(whyNot(h, payment), message::priceTooHigh);
    country(origin, [](Country &c) { c.Money = 4000; });
    {
        const ScriptedRandom draws{81};
        EXPECT_EQ(carryOut(h, demand).refusal, message::proposalRefused);
    }
    EXPECT_EQ(whyNot(h, demand), message::ransomNextMonth);
    relate(holder, origin, level::war);
    EXPECT_EQ(whyNot(h, payment), message::noPrisonerTalksAtWar);
    relate(holder, origin, level::cool);
    const DiplomacyReport report = carryOut(h, payment);
    EXPECT_EQ(report.values, (Cells<int>{4000, 0, 4000, 0}));
    EXPECT_EQ(report.after.target.Money, 0);
    EXPECT_EQ(whyNot(h, payment), message::nothingToDo);
}

TEST_F(PrisonersTest, AnotherHumanIsAskedAndNobodyAsksForHim)
{
    h.typeOfGamePlaying = gameKind::hotSeat;
    h.countrySelect[1] = holder;
    h.countrySelect[2] = origin;
    relate(holder, origin, level::cool);
    AddCapturedPoWs(h, holder, origin, 300);
    AddCapturedPoWs(h, origin, holder, 20);
    {
        const ScriptedRandom nobodyDies{26};
        HandlePoWLogic(h, holder);
        EXPECT_EQ(lastNews(), std::vector<int>());
    }
    const ScriptedRandom noDraws{};
    const PrisonerOrder demand{holder, holder, origin, PrisonerOrder::ransom};
    EXPECT_EQ(carryOut(h, demand).values, (Cells<int>{300, 1, 300, 0}));
    EXPECT_EQ(lastNews(), (std::vector{holder, origin, 42, 300, 1, 300, 0}));
    EXPECT_EQ(whyNot(h, demand), message::ransomNextMonth);
    carryOut(h, PrisonerOrder{origin, holder, origin, PrisonerOrder::exchange});
    EXPECT_EQ(lastNews(), (std::vector{origin, holder, 41, 20, 1, 0, 0}));
    EXPECT_EQ(at(origin).Money, 5000);
    EXPECT_EQ(h.db.GetPoWCount(holder, origin), 300);
}
