#include "online/cipher.h"
#include "online/compress_string.h"
#include "online/match.h"
#include "online/online.h"
#include "platform/assets.h"
#include "rules/independence.h"
#include "support/recording_platform.h"
#include "support/world.h"
#include "turn/new_game.h"

#include <gmock/gmock.h>

namespace {

/// A client of a server that answers as the test says.
struct Client : testing::Test {
    TestWorld world;
    Vantor_Handler &h = world.h;
    RecordingPlatform platform;
    Frames frames;
    Online online{h, platform, frames, readOnlineSettings(assetPath("online.txt"))};
    std::string reply;
    bool isReachable = true;
    std::vector<std::string> pages;
    Form lastForm;

    Client()
    {
        online.settings.server = "https://server";
        platform.web = [this](const std::string &page, const Form &form) {
            pages.push_back(page.substr(page.rfind('/') + 1));
            lastForm = form;
            return WebReply{isReachable, reply};
        };
    }
    void answerWith(const std::string &data, int success = 1)
    {
        reply = "{\"success\":" + std::to_string(success) + ",\"user\":\"" +
                MCrypt::EncryptString(data, online.settings) + "\"}";
    }
    int outcome(const Answer &answer)
    {
        platform.deliver();
        return answer.await_resume();
    }
    /// A world record with that many places, where the first player has that country.
    static std::string worldRecord(const std::string &places, const std::string &country)
    {
        std::string text = "{";
        const auto add = [&text](std::string name, const std::string &value) {
            text += (text.size() > 1 ? ",\"" : "\"") + name + "\":\"" + value + '"';
        };
        for (const char *name : {"worldID", "creatorUID", "worldAIAggressiveness", "worldTurnTime", "worldScenario",
                                 "worldWinConditions", "worldRemoveWMD", "worldRemoveUnitedNations", "playersJoined",
                                 "gameStarted", "worldLastTurnNum", "worldWinner", "winnerConquests", "worldTime"})
            add(name, "42");
        add("playersTotal", places);
        for (int slot = 1; slot <= 8; ++slot) {
            const std::string n = std::to_string(slot);
            for (const char *name :
                 {"playerID", "playerWins", "playerLosts", "playerDraws", "playerScore", "playerRank", "playerInLobby",
                  "nickname", "playerContactAllow", "playerContactOption", "playerNumFriends", "playerAreFriends",
                  "playerLanguage", "playerFromCountry", "playerReputation"})
                add(name + n, n);
            add("countrySelect" + n, slot == 1 ? country : "0");
        }
        return text + "}";
    }
};

} // namespace

TEST_F(Client, TakesAWorldWholeOrNotAtAll)
{
    answerWith(worldRecord("3", "7"));
    EXPECT_EQ(outcome(online.PostGameMultiplayerJoinWorld(42, "secret")), 1);
    EXPECT_EQ(h.onlineWorld.worldID, 42);
    EXPECT_EQ(h.onlineWorld.slots[8].nickname, "8");
    EXPECT_EQ(h.playersPlaying, 3);
    EXPECT_EQ(h.countrySelect[1], 7);
    EXPECT_EQ(lastForm.front().first, "deviceUniqueID");
    EXPECT_EQ(lastForm[3], Form::value_type("worldPassword", "secret"));
    EXPECT_EQ(lastForm.back(), Form::value_type("externalType", "0"));

    const TblMultiplayerHistory before = h.onlineWorld;
    const std::string broken[] = {
        worldRecord("9", "7"), worldRecord("3", "51"), worldRecord("", "7"), "{}", "[]", "nonsense"};
    for (const std::string &data : broken) {
        answerWith(data);
        EXPECT_EQ(outcome(online.PostGameMultiplayerReloadWorld(42)), 0) << data.substr(0, 20);
    }
    for (const char *text : {"", "<html>", R"({"success":1})", R"({"success":1,"user":"AAAA"})"}) {
        reply = text;
        EXPECT_EQ(outcome(online.PostGameMultiplayerReloadWorld(42)), 0) << text;
    }
    reply = R"({"success":"4"})";
    EXPECT_EQ(outcome(online.PostGameMultiplayerJoinWorld(43, "")), 4);
    isReachable = false;
    EXPECT_EQ(outcome(online.PostGameMultiplayerJoinWorld(43, "")), 0);
    EXPECT_EQ(h.onlineWorld, before);
}

TEST_F(Client, WhoNoLongerWaitsIsNotTakenToAnotherWorld)
{
    answerWith(worldRecord("3", "7"));
    (void)online.PostGameMultiplayerJoinWorld(42, "");
    platform.deliver();
    EXPECT_EQ(h.onlineWorld.worldID, 0) << "the screen had closed";

    const Answer first = online.PostGameMultiplayerReloadWorld(42), second = online.PostGameMultiplayerReloadWorld(42);
    platform.deliver();
    EXPECT_FALSE(first.isHere()) << "it has been asked again";
    EXPECT_TRUE(second.isHere());
}

TEST_F(Client, KeepsAPageOfAList)
{
    answerWith(
        R"({"totalFriends":23,"howManyShowingNow":2,"FriendsData":[null,{"id":"5","friendID":77,"friendStatus":"2",
        "friendBonus":0,"wins":1,"losts":2,"draws":3,"score":4,"inLobby":6,"nickname":"Anna","contactAllow":0,
        "contactOption":"","numFriends":9,"playerLanguage":7,"fromCountry":12,"reputation":-5}]})");
    EXPECT_EQ(outcome(online.PostGameMultiplayerFriendsList(1, 3)), 1);
    const auto &friends = h.saves.game().tblMultiplayerFriends;
    ASSERT_EQ(friends.size(), 1u);
    EXPECT_EQ(friends[0].friendNickname, "Anna");
    EXPECT_EQ(friends[0].friendRank, 0) << "it may be missing";
    EXPECT_EQ(friends[0].friendFromCountry, 12);
    EXPECT_EQ(h.totalFriends, 23);

    answerWith(R"({"totalFriends":2,"FriendsData":[{"id":"5"}]})");
    EXPECT_EQ(outcome(online.PostGameMultiplayerFriendsList(1, 3)), 0);
    EXPECT_EQ(friends.size(), 1u) << "a broken list leaves the old one";

    answerWith(R"({"totalFriends":1,"FriendsData":[null,{"id":"5"}]})");
    EXPECT_EQ(outcome(online.PostGameMultiplayerFriendsList(1, 3)), 1);
    EXPECT_TRUE(friends.empty()) << "nothing counts that lies behind the total";
}

TEST_F(Client, RemembersWhoThePlayerIs)
{
    const auto profile = [](const char *id) {
        return std::string(R"({"uID":")") + id +
               R"(","wins":1,"losts":2,"draws":3,"score":4,"rank":5,"inLobby":6,"nickname":"Anna","contactAllow":7,
               "contactOption":"a@b.example","numFriends":8,"playerLanguage":9,"fromCountry":10,"reputation":11,
               "totalPlayers":100,"totalActiveGames":12})";
    };
    h.saves.data().tblTokens = {{.UserID = 512, .gameScenario = 3}};
    answerWith(profile("0"), 2);
    EXPECT_EQ(outcome(online.PostGameMultiplayerConnect()), 2);
    EXPECT_EQ(h.uID, 512);
    EXPECT_EQ(h.profile.playerLanguage, 9);
    EXPECT_EQ(h.totalActiveGames, 12);
    answerWith(profile("88"));
    outcome(online.PostGameMultiplayerConnect());
    EXPECT_EQ(h.uID, 88);
    answerWith(profile("0"));
    outcome(online.PostGameMultiplayerConnect());
    EXPECT_EQ(h.uID, 88);
    ASSERT_EQ(h.saves.data().tblTokens.size(), 1u);
    EXPECT_EQ(h.saves.data().tblTokens[0].UserID, 88);
    EXPECT_EQ(h.saves.data().tblTokens[0].gameScenario, 3);
    EXPECT_EQ(std::ranges::count(pages, "android_multiplayer_version_check.php"), 1);
}

TEST_F(Client, ATurnGoesOutUntilTheServerHasIt)
{
    h.onlineWorld.worldID = 42;
    isReachable = false;
    const Answer answer = online.PostGameMultiplayerUpdateGameData();
    const Form packed = [&] { return platform.deliver(), lastForm; }();
    h.gameTurnNumber = 99; // what comes later is none of its business
    for (int second = 0; second < 70; ++second) {
        platform.deliver();
        frames.tick(0.1);
    }
    EXPECT_EQ(pages.size(), 2u);
    EXPECT_EQ(online.worldOnItsWay(), 42);
    isReachable = true;
    reply = R"({"success":2})";
    for (int second = 0; second < 70; ++second) {
        platform.deliver();
        frames.tick(0.1);
    }
    EXPECT_EQ(lastForm, packed);
    EXPECT_EQ(answer.await_resume(), 2);
    EXPECT_EQ(online.worldOnItsWay(), 0);
}

TEST_F(Client, AClockThatIsSetBackGivesNoTimeNorDoesSleep)
{
    using namespace std::chrono_literals;
    h.gamePlayTime = 300;
    const Moment start;
    const struct {
        std::chrono::seconds calendar, steady, left;
    } cases[] = {{10s, 10s, 290s}, {10s - 24h, 10s, 290s}, {200s, 10s, 100s}, {24h, 10s, 0s}};
    for (const auto &[calendar, steady, left] : cases)
        EXPECT_NEAR(online.timeLeft({start.calendar + calendar, start.steady + steady}).count(), left.count(), 5);
}

// The match

namespace {

struct MatchTest : testing::Test, TestWorld {
    MatchTest()
    {
        addAll();
        h.playersPlaying = 3;
        for (int slot = 1; slot <= 3; ++slot) {
            h.onlineWorld.slots[slot].playerID = 1000 + slot;
            h.countrySelect[slot] = 10 * slot;
        }
    }
    void conquer(int owner, int number)
    {
        for (int country = 1; number > 0; ++country)
            if (country % 10 != 0) {
                markLost(h, country, 1000 + owner);
                --number;
            }
    }
    int winner(int condition)
    {
        h.onlineWorld.worldWinConditions = condition;
        const auto found = Multiplayer::checkWinningConditions(h);
        return found ? found->playerID : 0;
    }
};

} // namespace

TEST_F(MatchTest, ConquestsDecideWhoeverMovedLast)
{
    conquer(30, 5);
    EXPECT_EQ(winner(2), 1003);
    EXPECT_EQ(winner(3), 0);
    EXPECT_FALSE(Multiplayer::checkWinningConditions(h));
    EXPECT_EQ(Multiplayer::getEndGamePlayerData(h)[3].conquests, 6) << "with the own country";
    for (const int condition : {0, 13, -1})
        EXPECT_EQ(winner(condition), 0);
}

TEST_F(MatchTest, WhoIsLeftAloneHasConqueredAll)
{
    constexpr int allCountries = 6;
    const auto fall = [this](int id) { country(id, [](Country &row) { row.Civilians = 0; }); };
    for (int other = 2; other <= countries; ++other)
        if (other != 20)
            fall(other); // to its own rebels
    EXPECT_EQ(winner(allCountries), 0);
    fall(1);
    EXPECT_EQ(winner(allCountries), 1002);
}

TEST_F(MatchTest, AFreedCountryIsNobodysConquest)
{
    conquer(30, 3);
    ASSERT_EQ(winner(1), 1003);
    letGo(h, 30, 3);
    EXPECT_EQ(winner(1), 0);
    EXPECT_EQ(Multiplayer::getEndGamePlayerData(h)[3].conquests, 3) << "with the own country";
}

TEST_F(MatchTest, TheScoreDecidesInItsTurnOnly)
{
    for (const auto &[country, score] : {std::pair{10, 200}, {20, 300}, {30, 300}})
        h.db.getPlayerDataID(country)->Score = score;
    for (const int turn : {23, 24, 25, 36}) {
        h.gameTurnNumber = turn;
        EXPECT_EQ(winner(7), turn == 24 ? 1002 : 0) << turn;
        EXPECT_EQ(winner(8), turn == 36 ? 1002 : 0) << turn;
    }
}

TEST_F(MatchTest, WhoIsOutWinsNoMore)
{
    constexpr int fiveConquests = 2, scoreInMonth24 = 7;
    conquer(10, 5);
    h.db.getPlayerDataID(10)->Score = 300;
    h.gameTurnNumber = 24;
    for (const int status : {fate::playing, fate::out, fate::outByServer}) {
        h.playerStatus[1] = status;
        EXPECT_EQ(winner(fiveConquests), status == fate::playing ? 1001 : 0);
        EXPECT_EQ(winner(scoreInMonth24), status == fate::playing ? 1001 : 1002);
    }
}

TEST_F(MatchTest, ADrawIsForWhoIsLeftAlone)
{
    constexpr int first = 1001, second = 1002;
    const struct {
        std::array<int, 3> status;
        int player;
        bool draw;
        int winner;
    } cases[] = {{{0, 0, 0}, first, false, 0},      {{1, 0, 0}, second, false, 0}, {{1, 0, 2}, second, true, second},
                 {{1, 0, 2}, first, false, second}, {{1, 1, 1}, first, true, 0},   {{1, 3, 1}, first, true, second}};
    for (const auto &c : cases) {
        SCOPED_TRACE(&c - cases);
        h.uID = c.player;
        for (int slot = 1; slot <= 3; ++slot)
            h.playerStatus[slot] = c.status[static_cast<std::size_t>(slot - 1)];
        EXPECT_EQ(Multiplayer::checkForDrawOption(h), c.draw);
        EXPECT_EQ(winner(12), c.winner);
    }
}
