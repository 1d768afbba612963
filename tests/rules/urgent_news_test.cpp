#include "rules/urgent_news.h"

#include "rules/offers.h"
#include "rules/prisoners.h"
#include "support/world.h"

TEST(UrgentNews, IsToldOnceAtTheNextTurn)
{
    constexpr int we = 3, they = 7;
    TestWorld world;
    Vantor_Handler &h = world.h;
    world.addAll();
    for (const int id : {we, they})
        world.country(id, [](Country &c) { c.TurnPass = 5; });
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

    // Who plays later has offered it in the month before, who plays earlier in this one.
    for (const auto &[sender, receiver, month] : {std::tuple{they, we, 4}, {we, they, 5}}) {
        SCOPED_TRACE(receiver);
        h.saves.game().tblRelationsNews.clear();
        relate(h, we, they, level::neutral);
        world.country(receiver, [](Country &c) { c.TurnPass = 5; });
        h.actualTurnNumber = month;
        h.addDiplomacyNews(sender, receiver, action::offerPeace, 0, {0, proposalOf(action::offerPeace)->open, 0, 0});
        EXPECT_EQ(newsFor(h, receiver).size(), 1u);
        carryOut(h, OfferAnswer{receiver, h.db.getRelationsNews().at(0).RelationsID, true});
        EXPECT_EQ(newsFor(h, receiver).size(), 1u) << "answered";
        world.country(receiver, [](Country &c) { c.TurnPass = 6; });
        EXPECT_TRUE(newsFor(h, receiver).empty()) << "a month later";
        world.country(receiver, [](Country &c) { c.TurnPass = 5; });
    }
    h.saves.game().tblRelationsNews.clear();

    h.playerTurn = 1; // the month has just ended, and friends let prisoners go
    h.gameTurnNumber = 5;
    relate(h, we, they, level::friendly);
    for (const auto &[holder, origin] : {std::pair{we, they}, {they, we}}) {
        AddCapturedPoWs(h, holder, origin, 30);
        HandlePoWLogic(h, holder);
        EXPECT_EQ(urgentNews(h, origin).size(), 1u) << origin;
    }
}
