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
    } cases[] = {{1, 1, 2, 1}, {4, 5, 6, 0}, {5, 7, 9, 0}, {6, 9, 10, 0}, {5, 1, 9, 0}};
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

TEST_F(OffersTest, WarsAndAnswersAreToldOnceAtTheNextTurn)
{
    h.typeOfGamePlaying = gameKind::hotSeat;
    h.playersPlaying = 2;
    h.countrySelect[1] = we;
    h.countrySelect[2] = they;
    constexpr int computer = 20;
    const struct {
        const char *what;
        int sender, target, action, status, month, reader;
        std::size_t told;
    } cases[] = {
        {"they declared war after our last turn", they, we, action::declareWar, 0, 4, we, 1},
        {"we declared war before their turn", we, they, action::declareWar, 0, 5, they, 1},
        {"they have read that", we, they, action::declareWar, 0, 4, they, 0},
        {"a computer acts between the months", computer, we, action::declareWar, 0, 4, we, 1},
        {"they accepted our alliance", we, they, action::offerAlliance, 0, 4, we, 1},
        {"they haven't answered yet", we, they, action::offerAlliance, 5, 4, we, 0},
        {"they refused to exchange prisoners", they, we, action::exchangePrisoners, 110, 4, we, 1},
        {"they have let our soldiers go", they, we, action::exchangePrisoners, 0, 4, we, 1},
        {"they have paid for theirs, unasked", we, they, action::ransomPrisoners, 0, 4, we, 1},
        {"they have lent us forces", they, we, action::lendForces, 0, 4, we, 1},
        {"they have set us free", they, we, action::giveIndependence, 0, 4, we, 1},
        {"they have threatened us", they, we, action::threaten, 0, 4, we, 1},
        {"a vote has made them help us, and tells of it", they, we, action::sendMoney, 0, 4, we, 0},
        {"they have lowered our relations", they, we, action::lowerRelations, 0, 4, we, 1},
        {"they have ended our peace treaty", they, we, action::breakPeace, 0, 4, we, 1},
        {"a computer's threat only stands in the news", computer, we, action::threaten, 0, 4, we, 0},
        {"a computer's gift only stands in the news", computer, we, action::sendMoney, 0, 4, we, 0},
        {"a computer's answer was told when we asked", we, computer, action::offerAlliance, 0, 4, we, 0},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(c.what);
        h.saves.game().tblRelationsNews.clear();
        h.actualTurnNumber = c.month;
        h.addDiplomacyNews(c.sender, c.target, c.action, 0, {0, c.status, 0, 0});
        EXPECT_EQ(urgentNews(h, c.reader).size(), c.told);
    }
    h.saves.game().tblRelationsNews.clear();
    h.addDiplomacyNews(we, they, action::offerCeaseFire, 0, {0, 0, unheardOffer, 0});
    EXPECT_TRUE(urgentNews(h, we).empty()) << "they never heard of it";

    h.playerTurn = 1; // the month has just ended, and friends let prisoners go
    h.gameTurnNumber = 5;
    relate(we, they, level::friendly);
    for (const auto &[holder, origin] : {std::pair{we, they}, {they, we}}) {
        AddCapturedPoWs(h, holder, origin, 30);
        HandlePoWLogic(h, holder);
        EXPECT_EQ(urgentNews(h, origin).size(), 1u) << origin;
    }
}
