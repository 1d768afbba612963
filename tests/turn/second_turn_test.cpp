#include "rules/diplomacy.h"
#include "rules/game_end.h"
#include "rules/urgent_news.h"
#include "support/seeded_draws.h"
#include "support/world.h"
#include "turn/turn.h"

#include <set>

namespace {

/// An online match of five, whose players leave when they like. When the last of a month does, another one plays twice.
struct Match : TestWorld {
    static constexpr int slots = 5, seats[slots + 1] = {0, 9, 12, 35, 40, 41};

    Match()
    {
        addAll();
        h.typeOfGamePlaying = gameKind::online;
        h.addSandBoxInformation();
        std::ranges::copy(seats, &h.countrySelect[0]);
        h.playersPlaying = slots;
        h.playerTurn = h.gameTurnNumber = 1;
        for (int id = 1; id <= countries; ++id)
            country(id, [](Country &own) { own.TurnPass = 1, own.Civilians = 1'000'000; });
        for (int slot = 1; slot <= slots; ++slot)
            h.db.getPlayerDataID(seats[slot])->IsPlayer = slot;
    }
    bool plays(int slot) const { return h.playerStatus[slot] == fate::playing; }
    void leave()
    {
        const int slot = h.playerTurn;
        h.playerStatus[slot] = fate::outByServer;
        h.playerTurn = getPlayingPlayer(h);
        h.initiateTurn = std::max(h.initiateTurn, int{h.playerTurn < slot});
    }
    /// Every player loses every other one as an ally, without an order. Who does it needs no news.
    void partAll(std::array<std::set<int>, slots + 1> &unread, int doer)
    {
        for (int reader = 1; reader <= slots; ++reader)
            for (int actor = 1; actor <= slots; ++actor)
                if (actor != reader && reader != doer) {
                    addUnorderedNews(h, seats[actor], seats[reader], action::breakAlliance);
                    unread[reader].insert(h.db.countRelationsNews());
                }
    }
    void endMonth()
    {
        for (int id = 1; id <= countries; ++id)
            country(id, [](Country &own) { ++own.TurnPass; });
    }
};

} // namespace

TEST(SecondTurn, WhoeverLeavesEverybodyElseReadsAllNewsOnce)
{
    for (unsigned game = 1; game <= 40; ++game) {
        const SeededDraws draws(game);
        Match match;
        std::array<std::set<int>, Match::slots + 1> unread;
        for (int turn = 1; turn <= 30; ++turn) {
            const int slot = match.h.playerTurn;
            std::set<int> read;
            for (const TblRelationsNews &news : urgentNews(match.h, Match::seats[slot]))
                read.insert(news.RelationsID);
            ASSERT_EQ(read, std::exchange(unread[slot], {}))
                << "game " << game << ", month " << match.h.gameTurnNumber << ", slot " << slot;
            if (drawBetween(1, 6) == 1 && std::ranges::count(match.h.playerStatus.values, +fate::outByServer) < 3) {
                match.leave();
                continue;
            }
            match.partAll(unread, slot);
            if (beginPass(match.h)) {
                match.partAll(unread, 0);
                match.endMonth();
            }
        }
    }
}
