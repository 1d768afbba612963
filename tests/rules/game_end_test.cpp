#include "rules/game_end.h"

#include "support/world.h"

namespace {

constexpr int me = 3;

struct GameEndTest : testing::Test, TestWorld {
    GameEndTest()
    {
        addAll();
        for (int other = 1; other <= countries; ++other)
            setRelation(h, me, other, other == me ? int{level::itself} : 1000 + me);
        play(me);
    }
    std::pair<int, int> end()
    {
        const GameEnd result = CheckGameEnd(h, me);
        return {result.status, result.ownerCode};
    }
};

} // namespace

TEST_F(GameEndTest, WonWhenNobodyElseIsFree)
{
    EXPECT_EQ(end(), std::pair(2, 0));
    setRelation(h, me, 9, 7);
    EXPECT_EQ(end(), std::pair(0, 0));
    for (const int code : {1005, 10002}) {
        setRelation(h, me, me, code);
        EXPECT_EQ(end(), std::pair(1, code));
    }
    setRelation(h, me, me, 0);
    EXPECT_EQ(end(), std::pair(0, 0));
}

TEST_F(GameEndTest, DisarmamentIsWonWithAlliesWithoutTheBomb)
{
    h.gameScenario = 28;
    for (int ally = 10; ally < 29; ++ally)
        setRelation(h, me, ally, 10);
    for (int id = 1; id <= countries; ++id)
        country(id, [=](Country &c) { c.TechNuclearWarHead = id == me ? 50 : 49; });
    EXPECT_EQ(end(), std::pair(2, 0));
    country(30, [](Country &c) { c.TechNuclearWarHead = 50; }); // conquered
    EXPECT_EQ(end(), std::pair(2, 0));
    h.typeOfGamePlaying = gameKind::online;
    EXPECT_EQ(end(), std::pair(0, 0)) << "a match has its own win condition, and he could give no orders in it";
    h.typeOfGamePlaying = gameKind::singlePlayer;
    country(20, [](Country &c) { c.TechNuclearWarHead = 50; });
    EXPECT_EQ(end(), std::pair(0, 0));
}

TEST_F(GameEndTest, ACountryWithoutPeopleKeepsNobodyFromWinning)
{
    constexpr int deserted = 9, other = 10;
    const struct {
        const char *what;
        int mode, scenario, towardDeserted, towardOther, status;
    } cases[] = {
        {"nobody is left to conquer", 1, 0, 7, 1000 + me, 2},
        {"an infection isn't over", 3, 0, 7, 1000 + me, 0},
        {"a deserted ally doesn't stand for two", 1, 28, 10, 7, 0},
    };
    for (const auto &c : cases) {
        country(deserted, [&](Country &country) {
            country.Mode = c.mode;
            country.Civilians = 0;
        });
        h.gameScenario = c.scenario;
        setRelation(h, me, deserted, c.towardDeserted);
        setRelation(h, me, other, c.towardOther);
        EXPECT_EQ(end(), std::pair(c.status, 0)) << c.what;
    }
}

TEST_F(GameEndTest, AnInfectionIsOnlyWonByTheCure)
{
    const struct {
        int mode, month, civilians, status;
    } cases[] = {{1, 71, 9, 2}, {3, 71, 9, 1}, {3, 72, 9, 2}, {3, 72, 0, 1}};
    for (const auto &c : cases) {
        country(me, [&](Country &country) {
            country.Mode = c.mode;
            country.TurnPass = c.month;
            country.Civilians = c.civilians;
        });
        EXPECT_EQ(endOfGame(h, countryOf(h, me)).status, c.status)
            << "mode " << c.mode << ", month " << c.month << ", civilians " << c.civilians;
    }
}

TEST_F(GameEndTest, AResultIsRecordedOnce)
{
    constexpr int other = 9, mark = 7'000'024;
    const int land = landOf(h, me);
    const struct {
        const char *what;
        int status, mode, scenario, unlimitedMoney, towardOther;
        std::vector<int> landOfResults; // the newest first
    } cases[] = {
        {"won", outcome::won, mode::classic, 0, 0, 1000 + me, {land}},
        {"seen again", outcome::won, mode::classic, 0, 0, 1000 + me, {land}},
        {"lost", outcome::lost, mode::classic, 0, 0, 1000 + me, {0, land}},
        {"the marked scenario", outcome::won, mode::scenario, 24, 0, 1000 + me, {mark, 0, land}},
        {"watched", outcome::won, mode::spectator, 0, 0, 1000 + me, {mark, 0, land}},
        {"49 countries with unlimited money", outcome::won, mode::sandbox, 0, 1, 7, {mark, 0, land}},
        {"all with unlimited money", outcome::won, mode::sandbox, 0, 1, 1000 + me, {land, mark, 0, land}},
    };
    for (const auto &c : cases) {
        h.GameEndStatus = c.status;
        country(me, [&](Country &own) { own.Mode = c.mode; });
        h.gameScenario = c.scenario;
        h.custom[setting::unlimitedMoney] = c.unlimitedMoney;
        setRelation(h, me, other, c.towardOther);
        recordResult(h);
        std::vector<int> landOfResults;
        for (const TblHighScore &result : h.db.getHighScores())
            landOfResults.push_back(result.HSTotalLand);
        EXPECT_EQ(landOfResults, c.landOfResults) << c.what;
    }
}

TEST(GameEnd, WhoPlaysNext)
{
    const struct {
        int turn;
        std::vector<int> out;
        int next;
        bool worldMoves;
    } cases[] = {{5, {1, 2}, 3, true},
                 {3, {4, 5}, 1, true},
                 {3, {4}, 5, false},
                 {3, {3, 4, 5}, 1, true},
                 {2, {1, 2, 3, 4, 5}, 2, false}};
    for (const auto &c : cases) {
        HotSeat game;
        game.playersPlaying = 5;
        game.playerTurn = c.turn;
        for (const int slot : c.out)
            game.playerStatus[slot] = 1;
        EXPECT_EQ(getPlayingPlayer(game), c.next);
        EXPECT_EQ(checkRunAI(game), c.worldMoves);
    }
}
