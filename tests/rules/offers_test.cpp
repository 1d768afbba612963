#include "rules/offers.h"

#include "rules/prisoners.h"
#include "state/messages.h"
#include "state/names.h"
#include "support/world.h"

namespace {

constexpr int we = 3, they = 7;

struct OffersTest : testing::Test, TestWorld {
    OffersTest()
    {
        addAll();
        h.typeOfGamePlaying = gameKind::singlePlayer;
        for (const int id : {we, they})
            country(id, [](Country &c) { c.Money = 1000, c.Troops = 100, c.TurnPass = 5; });
    }
    int offer(int action, int status, Cells<int> values = {})
    {
        h.addDiplomacyNews(they, we, action, 0, values ? values : Cells<int>{0, status, 0, 0});
        return h.db.countRelationsNews();
    }
    TblRelationsNews row(int id) { return *h.db.getRelationsNewsID(id); }
};

} // namespace

TEST_F(OffersTest, TreatiesTakeEffectWhenAccepted)
{
    const struct {
        int action, before, after, accepted;
    } cases[] = {{1, 1, 2, 1}, {4, 5, 6, 0}, {5, 7, 9, 0}, {6, 9, 10, 0}};
    for (const auto &c : cases)
        for (const bool accepts : {true, false}) {
            SCOPED_TRACE(testing::Message() << c.action << (accepts ? " accepted" : " declined"));
            relate(we, they, c.before);
            const OfferAnswer answer{we, offer(c.action, answerTo(c.action, true)), accepts};
            EXPECT_EQ(whyNot(h, answer), message::none);
            carryOut(h, answer);
            EXPECT_EQ(relation(we, they), accepts ? c.after : c.before);
            EXPECT_EQ(relation(they, we), accepts ? c.after : c.before);
            EXPECT_EQ(row(answer.newsID).RelationsData[1], accepts ? c.accepted : 1 - c.accepted);
            EXPECT_EQ(row(answer.newsID).RelationsTurnNumber, 5);
            EXPECT_EQ(whyNot(h, answer), message::nothingToDo) << "answered";
        }
}

TEST_F(OffersTest, OnlyACeaseFireEndsAWar)
{
    using namespace action;
    for (const int action : {offerCeaseFire, improveRelations, offerPeace, offerAlliance}) {
        SCOPED_TRACE(action);
        const OfferAnswer answer{we, offer(action, answerTo(action, true)), true};
        const bool isCeaseFire = action == offerCeaseFire;
        relate(we, they, level::neutral);
        EXPECT_EQ(whyNot(h, answer), isCeaseFire ? message::nothingToDo : message::none);
        relate(we, they, level::war); // declared since the offer was made
        EXPECT_EQ(whyNot(h, answer), isCeaseFire ? message::none : message::nothingToDo);
    }
}

TEST_F(OffersTest, NoPeaceTreatyComesBetweenAllies)
{
    const OfferAnswer answer{we, offer(action::offerPeace, answerTo(action::offerPeace, true)), true};
    relate(we, they, level::alliance);
    EXPECT_EQ(whyNot(h, answer), message::nothingToDo);
}

TEST_F(OffersTest, ACeaseFireEndsTheBlockadesOfALonePlayer)
{
    for (const int kind : {gameKind::singlePlayer, gameKind::hotSeat}) {
        h.typeOfGamePlaying = kind;
        relate(we, they, level::war);
        h.db.getBlockadeData()->BlockadeData.set(we, 1);
        carryOut(h, OfferAnswer{we, offer(1, 2), true});
        EXPECT_EQ(h.db.getBlockadeData()->BlockadeData[we], kind == gameKind::hotSeat);
    }
}

TEST_F(OffersTest, ARansomIsWhatThePrisonersCostToday)
{
    const int id = offer(action::ransomPrisoners, 1, {300, 1, 300, 0});
    const OfferAnswer answer{we, id, true};
    EXPECT_EQ(whyNot(h, answer), message::nothingToDo) << "nobody is left";
    AddCapturedPoWs(h, they, we, 1001);
    EXPECT_EQ(whyNot(h, answer), message::priceTooHigh);
    EXPECT_EQ(whyNot(h, OfferAnswer{we, id, false}), message::none);
    UpdatePoWCount(h, they, we, 500);
    const int before = relation(we, they);
    relate(we, they, level::war);
    EXPECT_EQ(whyNot(h, answer), message::nothingToDo) << "no deal ends a war";
    relate(we, they, before);
    const DiplomacyReport report = carryOut(h, answer);
    EXPECT_EQ(row(id).RelationsData, (Cells<int>{500, 111, 500, 0}));
    EXPECT_EQ(report.after.target.Money, 500);
    EXPECT_EQ(report.after.target.Troops, 600);
    EXPECT_EQ(report.after.sender.Money, 1500);
}

TEST_F(OffersTest, PrisonersComeHomeOrTheNewsTellWhoRefused)
{
    AddCapturedPoWs(h, they, we, 30);
    AddCapturedPoWs(h, we, they, 20);
    const int refused = offer(action::exchangePrisoners, 1, {30, 1, 0, 0});
    carryOut(h, OfferAnswer{we, refused, false});
    EXPECT_EQ(row(refused), (TblRelationsNews{refused, we, they, 41, 0, {30, 110, 0, 0}, 5}));

    const int accepted = offer(action::exchangePrisoners, 1, {30, 1, 0, 0});
    const DiplomacyReport report = carryOut(h, OfferAnswer{we, accepted, true});
    EXPECT_EQ(row(accepted).RelationsData, (Cells<int>{30, 109, 20, 30}));
    EXPECT_EQ(report.after.sender.Troops, 120);
    EXPECT_EQ(report.after.target.Troops, 130);
    EXPECT_EQ(relation(we, they), 8);

    const int late = offer(action::exchangePrisoners, 2, {30, 2, 0, 0});
    EXPECT_EQ(whyNot(h, OfferAnswer{we, late, true}), message::nothingToDo) << "friends are not made with nobody";
}

TEST_F(OffersTest, WhoIsOfferedHisSoldiersKeepsHisPrisoners)
{
    AddCapturedPoWs(h, they, we, 30);
    AddCapturedPoWs(h, we, they, 20);
    const int id = offer(action::exchangePrisoners, 2, {30, 2, 0, 0}), promised = levelOnceAccepted(h, row(id));
    const DiplomacyReport report = carryOut(h, OfferAnswer{we, id, true});
    EXPECT_EQ(report.after.target.Troops, 130);
    EXPECT_EQ(h.db.GetPoWCount(they, we), 0);
    EXPECT_EQ(h.db.GetPoWCount(we, they), 20);
    EXPECT_EQ(relation(we, they), promised);
    EXPECT_EQ(h.db.getRelationsNews().size(), 1u);
    EXPECT_EQ(row(id).RelationsData, (Cells<int>{30, 109, 0, 30}));
}

TEST_F(OffersTest, AfterARansomNobodyIsLeftToExchange)
{
    AddCapturedPoWs(h, they, we, 30);
    AddCapturedPoWs(h, we, they, 20);
    h.addDiplomacyNews(we, they, action::exchangePrisoners, 0, {20, 1, 0, 0});
    const OfferAnswer late{they, h.db.countRelationsNews(), true};
    EXPECT_EQ(whyNot(h, late), message::none);
    carryOut(h, OfferAnswer{we, offer(action::ransomPrisoners, 1, {30, 1, 30, 0}), true});
    EXPECT_EQ(whyNot(h, late), message::nothingToDo) << "they would have both the money and their soldiers";
}
