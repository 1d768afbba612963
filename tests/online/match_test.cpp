#include "pages.h"

#include "online/compress_string.h"
#include "online/match.h"
#include "online/online.h"
#include "platform/assets.h"
#include "rules/diplomacy_orders.h"
#include "state/map.h"
#include "support/recording_platform.h"
#include "support/seeded_draws.h"
#include "support/world.h"
#include "turn/new_game.h"
#include "turn/turn.h"

#include <gmock/gmock.h>

// Whole matches: two games, each with its own folder, and the server between them.

namespace {

OnlineSettings settings()
{
    OnlineSettings settings = readOnlineSettings(assetPath("online.txt"));
    settings.server = "http://localhost";
    return settings;
}

/// A game on a device of its own.
struct Client {
    game_server::GameServer &server;
    TestWorld world = (Vantor_Handler::Instance = nullptr, TestWorld());
    Vantor_Handler &h = world.h;
    RecordingPlatform platform;
    Frames frames;
    Online online{h, platform, frames, settings()};
    /// What happens to the replies on their way.
    std::function<WebReply(WebReply)> way = [](WebReply reply) { return reply; };
    Form lastForm;

    Client(game_server::GameServer &gameServer, const std::string &name) : server(gameServer)
    {
        platform.device = name;
        h.profile.nickname = name;
        h.typeOfGamePlaying = gameKind::online;
        platform.web = [this](const std::string &page, const Form &form) {
            lastForm = form;
            return way({true, server.answer(page.substr(page.rfind('/') + 1), {form.begin(), form.end()})});
        };
        EXPECT_EQ(outcome(online.PostGameMultiplayerConnect()), 1);
    }

    int outcome(const Answer &answer)
    {
        for (int frame = 0; frame < 1000 && !answer.isHere(); ++frame) {
            platform.deliver();
            frames.tick(0.1);
        }
        return answer.isHere() ? answer.await_resume() : -1;
    }
    int load() { return outcome(online.PostGameMultiplayerGetGameData(h.onlineWorld.worldID)); }
    /// Ends the turn as the game does: the world moves when all have passed, and the server gets the game.
    int pass()
    {
        if (beginPass(h))
            moveWorld(h);
        return outcome(online.PostGameMultiplayerUpdateGameData());
    }
    bool hasTurn() const { return h.onlineWorld.slots[h.playerTurn].playerID == h.uID; }
    std::filesystem::path unfinishedTurn(int match) const
    {
        return world.folder.path / ("OnlineTurn-" + std::to_string(match) + "-" + std::to_string(h.uID));
    }
};

class OnlineMatch : public testing::Test {
protected:
    const SeededDraws draws{17};
    game_server::GameServer server{settings(), {}};
    Client ann{server, "Ann"}, bob{server, "Bob"};

    void gather(int winCondition)
    {
        ASSERT_EQ(ann.outcome(ann.online.PostGameMultiplayerCreateWorld({.humanPlayers = 2,
                                                                         .AIPlayers = 48,
                                                                         .AIAggressiveness = 1,
                                                                         .turnTime = 1,
                                                                         .winConditions = winCondition,
                                                                         .password = "sesame"})),
                  1);
        const int world = ann.h.onlineWorld.worldID;
        ASSERT_EQ(bob.outcome(bob.online.PostGameMultiplayerSearchWorld()), 1);
        ASSERT_EQ(bob.h.saves.game().tblMultiplayerWorlds.size(), 1u);
        ASSERT_EQ(bob.outcome(bob.online.PostGameMultiplayerJoinWorld(world, "sesame")), 1);
        ASSERT_EQ(ann.outcome(ann.online.PostGameMultiplayerWorldSelectCountry(world, 10)), 1);
        ASSERT_EQ(bob.outcome(bob.online.PostGameMultiplayerWorldSelectCountry(world, 20)), 1);
        ASSERT_EQ(ann.outcome(ann.online.PostGameMultiplayerReloadWorld(world)), 1);
        ASSERT_TRUE(Multiplayer::checkIfAllSelectedCountries(ann.h.onlineWorld));
        ASSERT_EQ(ann.outcome(ann.online.PostGameMultiplayerCheckGame(world)), 2);
    }
    void startMatch(int winCondition = 12)
    {
        ASSERT_NO_FATAL_FAILURE(gather(winCondition));
        ann.h.selectedModeDone = mode::sandbox;
        ann.h.resetCustomParameters();
        prepareNewGame(ann.h);
        buildNewGame(ann.h);
        ASSERT_EQ(ann.outcome(ann.online.PostGameMultiplayerCreateGame(ann.h.onlineWorld.worldID)), 1);
        ASSERT_EQ(ann.load() + bob.load(), 2);
    }
    /// Whoever has the turn passes, and both look what has come of it.
    void pass()
    {
        Client &player = ann.hasTurn() ? ann : bob;
        ASSERT_TRUE(player.hasTurn());
        ASSERT_EQ(player.pass(), 1);
        ASSERT_EQ(ann.load() + bob.load(), 2);
        ASSERT_EQ(ann.h.saves.SaveOnline(), bob.h.saves.SaveOnline());
    }
};

TEST_F(OnlineMatch, IsPlayedFromItsWorldToItsHistory)
{
    startMatch();
    for (int month = 1; month <= 3; ++month)
        for (const char *name : {"Ann", "Bob"}) {
            ASSERT_EQ(ann.h.gameTurnNumber, month);
            ASSERT_EQ(ann.h.onlineWorld.slots[ann.h.playerTurn].nickname, name);
            ASSERT_NO_FATAL_FAILURE(pass());
        }

    const int world = ann.h.onlineWorld.worldID;
    EXPECT_EQ(ann.outcome(ann.online.PostGameMultiplayerMessageSend(world, bob.h.uID, 1000, 30)), 1);
    EXPECT_EQ(bob.outcome(bob.online.PostGameMultiplayerMessagesList(world, 1, 1)), 1);
    ASSERT_EQ(bob.h.saves.game().tblMultiplayerMessages.size(), 1u);
    EXPECT_EQ(bob.h.saves.game().tblMultiplayerMessages[0].mNickname, "Ann");

    EXPECT_FALSE(Multiplayer::checkWinningConditions(ann.h));
    EXPECT_EQ(bob.outcome(bob.online.PostGameMultiplayerUpdatePlayerStatus(world, bob.h.uID, fate::out, 1)), 1);
    ASSERT_NO_FATAL_FAILURE(pass()); // Ann's, alone
    const auto winner = Multiplayer::checkWinningConditions(ann.h);
    ASSERT_TRUE(winner);
    EXPECT_EQ(winner->playerID, ann.h.uID);
    EXPECT_EQ(ann.outcome(ann.online.PostGameMultiplayerUpdatePlayerStatus(world, winner->playerID, fate::winner,
                                                                           winner->conquests)),
              1);

    EXPECT_EQ(ann.outcome(ann.online.PostGameMultiplayerWorldsHistory(1)), 1);
    EXPECT_EQ(bob.outcome(bob.online.PostGameMultiplayerWorldsHistory(1)), 1);
    ASSERT_EQ(ann.h.saves.game().tblMultiplayerHistory.size(), 1u);
    EXPECT_EQ(ann.h.saves.game().tblMultiplayerHistory, bob.h.saves.game().tblMultiplayerHistory);
    EXPECT_EQ(ann.h.saves.game().tblMultiplayerHistory[0].worldWinner, ann.h.uID);
}

TEST_F(OnlineMatch, LosesNoTurnWhenAnAnswerGetsLost)
{
    startMatch();
    int sent = 0;
    ann.way = [&sent](WebReply reply) { return ++sent == 1 ? WebReply{false, "broken line"} : reply; };
    ASSERT_EQ(ann.pass(), 1);
    EXPECT_EQ(sent, 2);
    ASSERT_EQ(bob.load(), 1);
    EXPECT_EQ(bob.h.gameTurnNumber, 1);
    EXPECT_TRUE(bob.hasTurn());
}

/// The window was closed in the middle of two turns, or before the server had them.
TEST_F(OnlineMatch, KeepsTheOrdersOfEachUnfinishedTurn)
{
    std::string begun, orders[3];
    for (const int match : {1, 2}) {
        ASSERT_NO_FATAL_FAILURE(startMatch());
        begun = ann.h.saves.SaveOnline();
        ann.online.beginTurn();
        ann.online.storeTurn(); // somebody calls her, and she comes back to it
        EXPECT_TRUE(exists(ann.unfinishedTurn(match)));
        ann.world.country(10, [](Country &country) { country.Money += 77; });
        orders[match] = ann.h.saves.SaveOnline();
        ann.online.setTurnAside();
        ann.h.db.emptyPlayersData();
        ann.online.setTurnAside(); // as the window closes, on another page
    }

    Client restarted(server, "Ann");
    for (const int match : {1, 2}) {
        std::filesystem::copy(ann.unfinishedTurn(match), restarted.unfinishedTurn(match));
        restarted.h.onlineWorld.worldID = match;
        ASSERT_EQ(restarted.load(), 1);
        EXPECT_EQ(restarted.h.saves.SaveOnline(), orders[match]);
    }

    const auto kept = restarted.unfinishedTurn(2);
    std::filesystem::resize_file(kept, std::filesystem::file_size(kept) - 9);
    ASSERT_EQ(restarted.load(), 1) << "a damaged file keeps nobody out of his match";
    EXPECT_EQ(restarted.h.saves.SaveOnline(), begun);

    ASSERT_EQ(ann.load(), 1);
    ASSERT_NO_FATAL_FAILURE(pass()); // both see the same game: nobody's old orders
    EXPECT_FALSE(exists(ann.unfinishedTurn(2)));
}

TEST_F(OnlineMatch, KeepsTheOrdersOfWhoLendsHisDeviceToAnother)
{
    startMatch();
    ann.online.beginTurn();
    ann.world.country(10, [](Country &country) { country.Money += 77; });
    const std::string orders = ann.h.saves.SaveOnline();
    ann.online.setTurnAside();
    const int herself = std::exchange(ann.h.uID, bob.h.uID);
    ASSERT_EQ(ann.load(), 1);
    EXPECT_NE(ann.h.saves.SaveOnline(), orders) << "they are nobody else's business";
    ann.h.uID = herself;
    ASSERT_EQ(ann.load(), 1);
    EXPECT_EQ(ann.h.saves.SaveOnline(), orders);
}

TEST_F(OnlineMatch, ForgetsTheOrdersOfWhoTookTooLong)
{
    startMatch();
    ann.online.beginTurn();
    ann.world.country(10, [](Country &country) { country.Money += 77; });
    ann.online.setTurnAside();
    server.clock = [] { return 20 * 60; }; // a turn takes 15 minutes, from whenever it began
    ASSERT_EQ(bob.load() + ann.load(), 2);
    EXPECT_EQ(ann.h.saves.SaveOnline(), bob.h.saves.SaveOnline()) << "the final standings, too, are the same for all";
}

TEST_F(OnlineMatch, GoesOnWithoutAPlayerWhoFallsInHisOwnTurn)
{
    constexpr int everyOtherCountry = 6;
    startMatch(everyOtherCountry);
    ASSERT_NO_FATAL_FAILURE(pass());
    ASSERT_TRUE(bob.hasTurn());
    bob.world.country(20, [](Country &country) { country.Civilians = 0; });
    ASSERT_NO_FATAL_FAILURE(pass());
    for (int month = 2; month <= 4; ++month) {
        EXPECT_EQ(ann.h.playerStatus[2], fate::out);
        EXPECT_EQ(ann.h.gameTurnNumber, month);
        ASSERT_TRUE(ann.hasTurn());
        ASSERT_NO_FATAL_FAILURE(pass());
    }
}

TEST_F(OnlineMatch, GoesOnWithAPlayerWhoseCountryStandsAgain)
{
    constexpr int everyOtherCountry = 6;
    startMatch(everyOtherCountry);
    markLost(ann.h, 20, Map::ConquerCountry(10));
    ann.world.country(20, [](Country &country) { country.Civilians = 0; });
    ASSERT_NO_FATAL_FAILURE(pass());
    EXPECT_EQ(bob.h.playerStatus[2], fate::out);
    ASSERT_TRUE(ann.hasTurn());
    carryOut(ann.h, DiplomacyOrder{.country = 10, .target = 20, .action = action::giveIndependence});
    ASSERT_NO_FATAL_FAILURE(pass());
    EXPECT_EQ(bob.h.playerStatus[2], fate::playing);
    ASSERT_TRUE(ann.hasTurn()) << "each month begins with its first player";
    ASSERT_NO_FATAL_FAILURE(pass());
    EXPECT_TRUE(bob.hasTurn());
}

TEST_F(OnlineMatch, TellsTheServerNoNamesInItsGame)
{
    startMatch();
    ann.outcome(ann.online.PostGameMultiplayerPlayersList(1, 1));
    ann.outcome(ann.online.PostGameMultiplayerNotificationsContactAllowStep1("ann@home.example"));
    ann.pass();
    const auto game = Decompress(ann.lastForm[ann.lastForm.size() - 3].second);
    ASSERT_TRUE(game);
    EXPECT_THAT(*game, testing::Not(testing::HasSubstr("Bob")));
    EXPECT_THAT(*game, testing::Not(testing::HasSubstr("home.example")));
}

TEST_F(OnlineMatch, TakesNoGameWithoutItsPlayers)
{
    startMatch();
    const std::string before = ann.h.saves.SaveOnline();
    ann.h.db.emptyPlayersData();
    ann.outcome(ann.online.PostGameMultiplayerUpdateGameData());
    EXPECT_EQ(ann.online.worldOnItsWay(), 0);
    ASSERT_EQ(ann.load() + bob.load(), 2);
    EXPECT_EQ(ann.h.saves.SaveOnline(), before);
}

TEST_F(OnlineMatch, IsDecidedAlikeByAllClients)
{
    startMatch();
    ASSERT_EQ(bob.outcome(bob.online.PostGameMultiplayerUpdatePlayerStatus(1, bob.h.uID, fate::out, 1)), 1);
    for (int country = 1; country <= countries; ++country)
        if (country != 10)
            markLost(ann.h, country, 1010);
    ASSERT_EQ(ann.outcome(ann.online.PostGameMultiplayerUpdateGameData()), 1);

    Client restarted(server, "Bob");
    for (Client *client : {&ann, &bob, &restarted}) {
        ASSERT_EQ(client->outcome(client->online.PostGameMultiplayerGetGameData(1)), 1);
        for (int condition = 1; condition <= 12; ++condition) {
            client->h.onlineWorld.worldWinConditions = condition;
            client->h.gameTurnNumber = 24 + 12 * std::max(condition - 7, 0); // when the score decides
            const auto winner = Multiplayer::checkWinningConditions(client->h);
            ASSERT_TRUE(winner) << condition;
            EXPECT_EQ(winner->playerID, ann.h.uID) << condition;
            EXPECT_EQ(winner->conquests, 49) << condition;
        }
    }
}

TEST_F(OnlineMatch, LeavesTheOwnGameAlone)
{
    bob.h.typeOfGamePlaying = gameKind::singlePlayer;
    bob.h.selectedModeDone = mode::classic;
    bob.h.selectedCountryDone = 45;
    buildNewGame(bob.h);
    const std::string own = bob.h.saves.SaveOnline();
    bob.h.saves.setGameAside();
    bob.h.typeOfGamePlaying = gameKind::online;
    startMatch();
    pass();
    pass();
    EXPECT_EQ(SaveManager(bob.world.folder.path).SaveOnline(), own) << "after a restart";
}

/// A reply on its way with the sealed part open.
struct Opened {
    std::string user, data;
};

/// A change of what the server tells, sealed as if it came from there.
auto within(std::function<void(Opened &)> change)
{
    return [change](const std::string &reply) {
        const Record record = readRecord(reply).value();
        Opened opened{MCrypt::DecryptString(record.text("user"), settings()).value(), record.text("data")};
        change(opened);
        return R"({"success":1,"user":")" + MCrypt::EncryptString(opened.user, settings()) + R"(","data":")" +
               opened.data + "\"}";
    };
}
auto insteadOf(const std::string &told, const std::string &other)
{
    return within([=](Opened &reply) {
        const auto at = reply.user.find(told);
        ASSERT_NE(at, reply.user.npos) << told;
        reply.user.replace(at, told.size(), other);
    });
}
auto game(const std::string &text)
{
    return within([=](Opened &reply) { reply.data = Compress(text); });
}

/// Neither the running game nor the stored one may change.
TEST_F(OnlineMatch, BelievesNoBrokenReply)
{
    std::string emptyRows;
    while (emptyRows.size() < 4'000'000)
        emptyRows += "{},";
    const std::function<std::string(const std::string &)> faults[] = {
        insteadOf(R"("playerTurn":1)", R"("playerTurn":45)"),
        insteadOf(R"("playersPlaying":2)", R"("playersPlaying":2147483647)"),
        insteadOf(R"("countrySelect2":20)", R"("countrySelect2":51)"),
        insteadOf(R"("initiateTurn")", R"("missing")"),
        within([](Opened &reply) { reply.data = ""; }),
        within([](Opened &reply) { reply.data.resize(reply.data.size() / 2); }),
        game(R"({"tblCountry":7})"),
        game("{}"),
        game(R"({"tblRelations":[)" + emptyRows + "{}]}"),
        [](const std::string &reply) { return reply.substr(0, reply.size() / 2); },
        [](const std::string &) { return "<html>500 Internal Server Error</html>"; },
        [](const std::string &) { return ""; },
    };
    startMatch();
    const auto standing = [&] { return std::tuple(ann.h.onlineWorld, ann.h.playerTurn, ann.h.saves.SaveOnline()); };
    const auto before = standing();
    for (const auto &fault : faults) {
        ann.way = [&](const WebReply &reply) { return WebReply{true, fault(reply.text)}; };
        EXPECT_EQ(ann.load(), 0) << "fault " << &fault - faults;
        EXPECT_TRUE(standing() == before) << "fault " << &fault - faults;
    }
    EXPECT_EQ(SaveManager(ann.world.folder.path).SaveOnline(), std::get<std::string>(before));
}

/// Nor may an old match bring more players than there are places.
TEST_F(OnlineMatch, BelievesNoBrokenHistory)
{
    startMatch();
    const int world = ann.h.onlineWorld.worldID;
    ASSERT_EQ(bob.outcome(bob.online.PostGameMultiplayerUpdatePlayerStatus(world, bob.h.uID, fate::out, 1)), 1);
    ASSERT_EQ(ann.outcome(ann.online.PostGameMultiplayerUpdatePlayerStatus(world, ann.h.uID, fate::winner, 3)), 1);
    for (const char *broken : {R"("playersTotal":200)", R"("playersTotal":-1)"}) {
        ann.way = [&](const WebReply &reply) {
            return WebReply{true, insteadOf(R"("playersTotal":2)", broken)(reply.text)};
        };
        EXPECT_EQ(ann.outcome(ann.online.PostGameMultiplayerWorldsHistory(1)), 0) << broken;
        EXPECT_TRUE(ann.h.saves.game().tblMultiplayerHistory.empty());
    }
}

TEST_F(OnlineMatch, TakesWhatIsOnlyUnusual)
{
    startMatch();
    const auto through = [&](const std::function<std::string(const std::string &)> &change) {
        ann.way = [=](const WebReply &reply) { return WebReply{true, change(reply.text)}; };
    };
    through(within([](Opened &reply) { reply.user += std::string(32, '\0'); }));
    EXPECT_EQ(ann.load(), 1) << "zeros fill the last blocks";
    through(insteadOf(R"("totalPlayers":2)", R"("totalPlayers":2147483647)"));
    EXPECT_EQ(ann.outcome(ann.online.PostGameMultiplayerPlayersList(1, 1)), 1);
    EXPECT_EQ(ann.h.saves.game().tblMultiplayerPlayersList.size(), 2u)
        << "room is made for what came, not for the total";
}

} // namespace
