#include "pages.h"

#include "online/compress_string.h"
#include "online/records.h"
#include "platform/assets.h"
#include "support/world.h"

#include <gmock/gmock.h>

#include <csignal>
#include <fstream>
#include <random>
#include <sys/resource.h>

using game_server::Fields;
using testing::ElementsAre;

namespace {

const OnlineSettings settings = readOnlineSettings(assetPath("online.txt"));

struct Answer {
    int success = 0;
    Record user;      ///< the opened payload
    std::string data; ///< what stands beside it

    int operator[](std::string_view key) const { return user.number(key); }
};

/// A game with few countries, and with more in front of them.
std::string gameWith(const std::string &more, std::initializer_list<int> countries = {10, 20, 30})
{
    TestWorld world;
    for (const int country : countries)
        world.add(country);
    return Compress(world.saves.SaveOnline().insert(1, more));
}

class GameServerTest : public testing::Test {
protected:
    const std::string firstGame = gameWith(""), nextGame = gameWith(R"("another":1,)");
    std::string lastLetter;
    game_server::GameServer server{settings,
                                   [this](const std::string &, const std::string &letter) { lastLetter = letter; }};

    Answer ask(const std::string &device, const std::string &page, Fields form = {})
    {
        form.insert({{"deviceUniqueID", device}, {"cSecretKey", MCrypt::cSecretKey(settings)}});
        const bool isAccount = page.starts_with("android");
        const auto reply = readRecord(server.answer((isAccount ? "" : "android_multiplayer_") + page + ".php", form));
        EXPECT_TRUE(reply) << page;
        Answer answer{reply->number("success"), {}, reply->text("data")};
        if (const std::string sealed = reply->text("user"); !sealed.empty())
            answer.user = readRecord(MCrypt::DecryptString(sealed, settings).value()).value();
        return answer;
    }
    int outcome(const std::string &device, const std::string &page, const Fields &form = {})
    {
        return ask(device, page, form).success;
    }

    Answer createWorld(Fields changes = {})
    {
        changes.merge(Fields{{"humanPlayers", "3"},
                             {"AIPlayers", "47"},
                             {"AIAggressiveness", "2"},
                             {"turnTime", "1"},
                             {"scenario", "0"},
                             {"winConditions", "1"},
                             {"removeWMD", "0"},
                             {"removeUnitedNations", "2"}});
        return ask("Ann", "world_create", changes);
    }
    /// Ann, Bob and Cy (1001 to 1003) have countries 10, 20 and 30 in world 1. The last one in wins.
    void gather(int winCondition = 12)
    {
        createWorld({{"winConditions", std::to_string(winCondition)}});
        int country = 10;
        for (const char *player : {"Ann", "Bob", "Cy"}) {
            ask(player, "world_join", {{"worldID", "1"}});
            ask(player, "world_select_country", {{"worldID", "1"}, {"selectedCountry", std::to_string(country)}});
            country += 10;
        }
        ASSERT_EQ(outcome("Ann", "game_check", {{"worldID", "1"}}), 2);
    }
    int create(const std::string &game)
    {
        return outcome("Ann", "game_create", {{"worldID", "1"}, {"gameData", game}});
    }
    /// Ann has the turn.
    void startMatch(int winCondition = 12)
    {
        gather(winCondition);
        ASSERT_EQ(create(firstGame), 1);
    }
    Answer load(const std::string &player) { return ask(player, "game_get_data", {{"worldID", "1"}}); }
    int send(const std::string &player, int nextTurn, int month, Fields more = {})
    {
        more.merge(Fields{{"worldID", "1"},
                          {"playerTurn", std::to_string(nextTurn)},
                          {"gameTurnNumber", std::to_string(month)},
                          {"gameData", nextGame}});
        return outcome(player, "game_update_data", more);
    }
    int report(const std::string &player, int about, int status, int countriesHeld = 99)
    {
        return outcome(player, "game_update_player_status",
                       {{"worldID", "1"},
                        {"playerID", std::to_string(about)},
                        {"playerStatus", std::to_string(status)},
                        {"conquestCountry", std::to_string(countriesHeld)}});
    }
};

/// Whose turn it is, the month, and whether the next to pass moves the world.
std::vector<int> turn(const Answer &match)
{
    return {match["playerTurn"], match["gameTurnNumber"], match["initiateTurn"]};
}

std::vector<int> slots(const Answer &world, const std::string &key)
{
    std::vector<int> values;
    for (int slot = 1; slot <= world["playersTotal"]; ++slot)
        values.push_back(world[key + std::to_string(slot)]);
    return values;
}

TEST_F(GameServerTest, KnowsPlayersByTheirDevices)
{
    EXPECT_EQ(ask("Ann", "connect", {{"nickname", "Ann-1"}, {"langID", "7"}})["uID"], 1001);
    EXPECT_EQ(ask("Bob", "connect", {{"nickname", "Ann-1"}})["uID"], 1002);
    const Answer again = ask("Ann", "connect", {{"nickname", "Another"}, {"langID", "7"}});
    EXPECT_EQ(again["uID"], 1001);
    EXPECT_EQ(again.user.text("nickname"), "Ann-1") << "only a new player brings a nickname";
    EXPECT_EQ(again["playerLanguage"], 7);
    EXPECT_EQ(again["totalPlayers"], 2);

    for (const auto &[name, answer] :
         {std::pair{"Ann-1", 2}, {" aNN -1", 2}, {"\"}", 3}, {"  ", 3}, {"", 3}, {"Bob", 1}, {"B OB", 1}})
        EXPECT_EQ(outcome("Bob", "edit_nickname", {{"nickname", name}}), answer) << name;
    EXPECT_EQ(outcome("Bob", "edit_nickname", {{"nickname", "Player 1003"}}), 1);
    EXPECT_THAT(ask("Cy", "connect").user.text("nickname"), testing::MatchesRegex("Player 1003[0-9]"));
    EXPECT_GT(outcome("Eve", "connect", {{"cSecretKey", "guessed"}}), 3);
    EXPECT_GT(outcome(std::string(65, 'x'), "connect"), 3);
    EXPECT_EQ(ask("Ann", "connect")["totalPlayers"], 3) << "neither is anybody";
}

TEST_F(GameServerTest, MakesWorldsWithinTheRulesOnly)
{
    for (const auto &[field, value] : std::multimap<std::string, std::string>{{"humanPlayers", "1"},
                                                                              {"humanPlayers", "9"},
                                                                              {"AIPlayers", "48"},
                                                                              {"AIAggressiveness", "0"},
                                                                              {"turnTime", "18"},
                                                                              {"scenario", "-1"},
                                                                              {"winConditions", "x"},
                                                                              {"removeWMD", "3"}})
        EXPECT_EQ(createWorld({{field, value}}).success, 11) << field;

    const Answer world = createWorld({{"worldPassword", "open sesame"}});
    EXPECT_EQ(world["creatorUID"], 1001);
    EXPECT_EQ(world["worldPassword"], 1);
    TblMultiplayerHistory record;
    EXPECT_TRUE(RowReader::read(record, world.user.values)) << "a key of the world record is missing";
    EXPECT_EQ(record.slots[1].playerFromCountry, 777);
    EXPECT_EQ(record.slots[2], HistorySlot()) << "a free place";
}

TEST_F(GameServerTest, LetsPlayersIntoOpenWorlds)
{
    const Fields world{{"worldID", "1"}, {"worldPassword", "sesame"}};
    createWorld({{"worldPassword", "sesame"}, {"humanPlayers", "2"}});
    EXPECT_EQ(outcome("Bob", "world_join", {{"worldID", "2"}}), 2);
    EXPECT_EQ(outcome("Bob", "world_join", {{"worldID", "1"}}), 4);
    EXPECT_EQ(ask("Bob", "world_join", world)["playerID2"], 1002);
    EXPECT_EQ(ask("Bob", "world_join", world)["playersJoined"], 2) << "nobody takes two places";
    EXPECT_EQ(outcome("Cy", "world_join", world), 3);

    EXPECT_EQ(outcome("Bob", "world_leave", world), 1);
    EXPECT_EQ(outcome("Bob", "world_leave", world), 1) << "the first answer may have got lost";
    EXPECT_EQ(outcome("Cy", "world_join", world), 1);
    EXPECT_GT(outcome("Cy", "world_kick", {{"worldID", "1"}, {"playerIDKick", "1001"}}), 1);
    EXPECT_EQ(outcome("Ann", "world_kick", {{"worldID", "1"}, {"playerIDKick", "1003"}}), 1);
    EXPECT_EQ(outcome("Cy", "world_join", world), 6);

    EXPECT_EQ(outcome("Bob", "world_delete", world), 3);
    EXPECT_EQ(outcome("Ann", "world_delete", world), 1);
    EXPECT_EQ(outcome("Ann", "world_delete", world), 2);
}

TEST_F(GameServerTest, GivesACountryToOnePlayer)
{
    createWorld({{"humanPlayers", "2"}});
    ask("Bob", "world_join", {{"worldID", "1"}});
    ask("Ann", "world_select_country", {{"worldID", "1"}, {"selectedCountry", "10"}});
    for (const char *country : {"10", "0", "51", "Peru"})
        EXPECT_THAT(slots(ask("Bob", "world_select_country", {{"worldID", "1"}, {"selectedCountry", country}}),
                          "countrySelect"),
                    ElementsAre(10, 0))
            << country;
    EXPECT_EQ(outcome("Ann", "game_check", {{"worldID", "1"}}), 3) << "Bob has no country yet";
    ask("Bob", "world_select_country", {{"worldID", "1"}, {"selectedCountry", "20"}});
    EXPECT_EQ(outcome("Bob", "game_check", {{"worldID", "1"}}), 3) << "the creator starts it";
    EXPECT_EQ(outcome("Ann", "game_check", {{"worldID", "1"}}), 2);
}

TEST_F(GameServerTest, FindsWorlds)
{
    createWorld({{"humanPlayers", "2"}});
    createWorld({{"turnTime", "9"}, {"winConditions", "12"}});
    ask("Bob", "world_join", {{"worldID", "2"}});
    const auto found = [&](const std::string &option, const std::string &field = "", const std::string &value = "") {
        std::vector<std::string> ids;
        for (const Values &row : ask("Bob", "worlds_search", {{"searchOption", option}, {field, value}}).user.list)
            ids.push_back(row.at("worldID") + (row.at("playerPlayingInTheWorld") == "1" ? " his" : ""));
        return ids;
    };
    EXPECT_THAT(found("0"), ElementsAre("2 his", "1"));
    EXPECT_THAT(found("1", "searchWorldID", "1"), ElementsAre("1"));
    EXPECT_THAT(found("2", "searchPlayerID", "1002"), ElementsAre("2 his"));
    EXPECT_THAT(found("3", "searchNumPlayers", "2"), ElementsAre("1"));
    EXPECT_THAT(found("4", "searchScenario", "5"), ElementsAre());
    EXPECT_THAT(found("5", "searchTurnTime", "9"), ElementsAre("2 his"));
    EXPECT_THAT(found("6", "searchWinCondition", "12"), ElementsAre("2 his"));
    EXPECT_EQ(ask("Bob", "worlds_continue_play")["totalWorlds"], 1);
}

/// Nobody can hide the other worlds behind his own, nor fill more than a game takes in.
TEST_F(GameServerTest, ListsTheNewestWorldsOfThreeAPlayer)
{
    startMatch();
    for (const int answer : {1, 1, 1, 8})
        EXPECT_EQ(createWorld().success, answer) << "the one that runs doesn't count";
    outcome("Ann", "world_delete", {{"worldID", "2"}});
    EXPECT_EQ(createWorld().success, 1);

    for (int player = 1; player <= 100; ++player)
        for (int world = 1; world <= 3; ++world)
            ask("device " + std::to_string(player), "world_create",
                {{"humanPlayers", "2"},
                 {"AIPlayers", "48"},
                 {"AIAggressiveness", "2"},
                 {"turnTime", "1"},
                 {"winConditions", "1"}});
    const Answer list = ask("Bob", "worlds_search", {{"searchOption", "0"}});
    EXPECT_EQ(list["totalWorlds"], 300);
    EXPECT_EQ(list.user.list.front().at("worldID"), "305");
    EXPECT_EQ(ask("Bob", "worlds_search", {{"searchOption", "3"}, {"searchNumPlayers", "3"}})["totalWorlds"], 3)
        << "those that don't fit take no place";
}

TEST_F(GameServerTest, HandsTheTurnOn)
{
    startMatch();
    Match header;
    const Answer first = load("Ann");
    EXPECT_TRUE(RowReader::read(header, first.user.values)) << "a key of the match header is missing";
    EXPECT_EQ(first.data, firstGame);
    EXPECT_NEAR(first["gamePlayTime"], 300, 5);

    EXPECT_EQ(send("Bob", 3, 1), 2) << "it isn't his turn";
    EXPECT_EQ(send("Ann", 2, 1), 1);
    EXPECT_EQ(send("Bob", 3, 1), 2) << "he knows only the game before Ann's turn";
    EXPECT_THAT(turn(load("Bob")), ElementsAre(2, 1, 0));
    EXPECT_EQ(send("Bob", 3, 1), 1);
    EXPECT_THAT(turn(load("Cy")), ElementsAre(3, 1, 0));
    EXPECT_EQ(send("Cy", 1, 2), 1);
    EXPECT_THAT(turn(load("Ann")), ElementsAre(1, 2, 0));
}

/// Whoever sends a turn can neither keep it nor pass somebody over, also when he says that the month is over.
TEST_F(GameServerTest, WorksOutWhoseTurnItIs)
{
    for (const int told : {-1, 0, 1, 2, 3, 4, 2147483647}) {
        server = game_server::GameServer(settings, {});
        startMatch();
        load("Ann");
        EXPECT_EQ(send("Ann", told, 2), 1);
        EXPECT_THAT(turn(load("Bob")), ElementsAre(2, 2, 0)) << told;
        report("Cy", 1003, fate::out); // Bob's device doesn't know yet
        EXPECT_EQ(send("Bob", told, 2), 1);
        EXPECT_THAT(turn(load("Ann")), ElementsAre(1, 2, 1)) << told;
        EXPECT_EQ(send("Ann", told, 3), 1);
        EXPECT_THAT(turn(load("Ann")), ElementsAre(1, 3, 0)) << "each month begins with its first player";
        report("Ann", 1001, fate::out);
        EXPECT_THAT(turn(load("Bob")), ElementsAre(2, 3, 0)) << told;
        EXPECT_EQ(send("Bob", told, 4), 1);
        EXPECT_THAT(turn(load("Bob")), ElementsAre(2, 4, 0)) << told;
    }
}

TEST_F(GameServerTest, CountsATurnThatIsSentTwiceOnce)
{
    startMatch();
    load("Ann");
    EXPECT_EQ(send("Ann", 2, 1), 1);
    EXPECT_EQ(send("Ann", 2, 1), 1) << "the first answer got lost";
    load("Bob");
    EXPECT_EQ(send("Bob", 3, 1), 1);
    EXPECT_EQ(send("Ann", 2, 1), 1) << "it got lost for long";
    EXPECT_THAT(turn(load("Cy")), ElementsAre(3, 1, 0));
}

TEST_F(GameServerTest, PassesOverPlayersWhoAreOut)
{
    startMatch();
    load("Ann");
    report("Ann", 1002, fate::out);
    report("Ann", 1001, fate::out, 0);
    EXPECT_THAT(slots(load("Cy"), "playerStatus"), ElementsAre(0, 0, 0)) << "nobody has surrendered or fallen yet";
    TestWorld world;
    world.addAll();
    world.country(20, [](Country &bobs) { bobs.Civilians = 0; });
    const Fields game{{"gameData", Compress(world.saves.SaveOnline())}};
    EXPECT_EQ(send("Ann", 2, 1, game), 1);
    EXPECT_THAT(turn(load("Cy")), ElementsAre(3, 1, 0));
    EXPECT_THAT(slots(load("Cy"), "playerStatus"), ElementsAre(0, 1, 0)) << "his country has fallen";

    EXPECT_EQ(report("Cy", 1003, fate::out), 1);
    EXPECT_THAT(turn(load("Ann")), ElementsAre(1, 1, 1)) << "past the last slot the world moves";
    EXPECT_EQ(send("Ann", 1, 2, game), 1);
    EXPECT_THAT(turn(load("Ann")), ElementsAre(1, 2, 0));
    EXPECT_THAT(slots(load("Cy"), "playerStatus"), ElementsAre(0, 1, 1)) << "nobody comes back";

    EXPECT_EQ(report("Ann", 1001, fate::out), 1);
    EXPECT_THAT(turn(load("Bob")), ElementsAre(1, 2, 0)) << "when nobody is left the turn stays";
    EXPECT_EQ(report("Bob", 1002, fate::draw), 1) << "and anybody can end the match";
}

TEST_F(GameServerTest, LetsBackWhoseCountryStandsAgainUnlessHeHadSurrendered)
{
    startMatch();
    report("Cy", 1003, fate::out);
    TestWorld world;
    world.addAll();
    for (const int civilians : {0, 1000}) {
        for (const int country : {20, 30})
            world.country(country, [=](Country &theirs) { theirs.Civilians = civilians; });
        load("Ann");
        EXPECT_EQ(
            send("Ann", 2, 1,
                 {{"gameData", Compress(world.saves.SaveOnline())}, {"playerStatus2", "0"}, {"playerStatus3", "0"}}),
            1);
        EXPECT_THAT(slots(load("Bob"), "playerStatus"), ElementsAre(0, civilians == 0, 1));
    }
}

TEST_F(GameServerTest, BeginsAMonthWithItsFirstPlayerAlsoWhenTheLastOneIsBack)
{
    startMatch();
    TestWorld world;
    world.addAll();
    int month = 1;
    for (const int civilians : {0, 1000}) {
        const auto game = [&] {
            return Fields{{"gameData", Compress(world.saves.SaveOnline())}, {"playerStatus3", "0"}};
        };
        load("Ann");
        EXPECT_EQ(send("Ann", 2, month, game()), 1);
        load("Bob");
        world.country(30, [=](Country &cys) { cys.Civilians = civilians; });
        EXPECT_EQ(send("Bob", 1, ++month, game()), 1);
        const Answer match = load("Ann");
        EXPECT_THAT(turn(match), ElementsAre(1, month, 0));
        EXPECT_THAT(slots(match, "playerStatus"), ElementsAre(0, 0, civilians == 0));
    }
}

TEST_F(GameServerTest, WaitsForNobodyForEver)
{
    using namespace std::chrono_literals;
    std::chrono::seconds now = 0s;
    server.clock = [&now] { return static_cast<int>(now.count()); };
    startMatch(); // a turn has five minutes
    now = 14min;
    EXPECT_THAT(turn(load("Bob")), ElementsAre(1, 1, 0));
    now = 16min;
    EXPECT_THAT(turn(load("Ann")), ElementsAre(1, 1, 0)) << "she is late, but she is there";
    const Answer match = load("Bob");
    EXPECT_THAT(turn(match), ElementsAre(2, 1, 0));
    EXPECT_THAT(slots(match, "playerStatus"), ElementsAre(fate::outByServer, 0, 0));
    EXPECT_EQ(match["gamePlayTime"], 300);
    EXPECT_EQ(send("Ann", 2, 1), 2);
    report("Cy", 1003, fate::out);
    now += 24h;
    EXPECT_THAT(turn(load("Ann")), ElementsAre(2, 1, 0)) << "the last one has time";
}

/// The game that a player has loaded with the turn is the one that counts: his work isn't lost to a straggler.
TEST_F(GameServerTest, TakesNoGameFromWhoLostTheTurnToAnother)
{
    startMatch();
    load("Ann");
    report("Ann", 1001, fate::out);
    EXPECT_EQ(send("Ann", 2, 1), 2);
    load("Bob");
    EXPECT_EQ(send("Bob", 3, 1), 1);
}

/// A turn that was left open on one device and played on another is over on both: it would undo a month of the others.
TEST_F(GameServerTest, TakesNoOldTurnFromAnotherDeviceOfThePlayer)
{
    startMatch();
    const Fields account{{"email", "cy@home.example"}, {"password", "secret"}};
    ask("Cy", "android_account_connect_torvane", account);
    ask("Cy's phone", "android_account_load_torvane", account);
    const auto playMonth = [this](int month) {
        for (const char *player : {"Ann", "Bob"}) {
            load(player);
            EXPECT_EQ(send(player, 0, month), 1);
        }
        load("Cy's phone");
    };
    playMonth(1);
    load("Cy");
    EXPECT_EQ(send("Cy's phone", 1, 2), 1);
    playMonth(2);
    EXPECT_EQ(send("Cy", 1, 2), 2) << "that was month 1";
    EXPECT_EQ(send("Cy's phone", 1, 3), 1);
}

TEST_F(GameServerTest, TakesNoGameThatNobodyCanLoad)
{
    const std::string broken[] = {"", "no game", gameWith("", {10, 20}), gameWith(R"("x":"\/",)")}; // read as "\_"
    gather();
    for (const std::string &game : broken)
        EXPECT_GT(create(game), 1);
    EXPECT_EQ(create(firstGame), 1);
    load("Ann");
    for (const std::string &game : broken)
        EXPECT_EQ(send("Ann", 2, 1, {{"gameData", game}}), 2);
    EXPECT_EQ(load("Bob").data, firstGame);
    EXPECT_EQ(send("Ann", 2, 1), 1);
}

/// A match outlives the server: the player who had the game sends his turn to the next one.
TEST_F(GameServerTest, GoesOnWhereItStopped)
{
    const TestFolder folder;
    const auto restart = [&] { server = game_server::GameServer(settings, {}, folder.path); };
    restart();
    startMatch();
    createWorld({{"worldPassword", "two words"}});
    createWorld();
    EXPECT_EQ(outcome("Ann", "world_delete", {{"worldID", "3"}}), 1);
    ask("Ann", "android_account_connect_torvane", {{"email", "ann@home"}, {"password", "\xC3\xA9 5\n"}});
    ask("Ann", "friend_send_invite", {{"invitePlayerID", "1002"}});
    ask("Ann", "message_sent", {{"worldID", "1"}, {"mReceiverID", "1002"}, {"mMessage", "1001"}});
    load("Ann");

    restart();
    EXPECT_EQ(send("Ann", 2, 1), 1);
    restart();
    EXPECT_EQ(send("Ann", 2, 1), 1) << "the first answer got lost";
    const Answer match = load("Bob");
    EXPECT_EQ(match.data, nextGame);
    EXPECT_THAT(turn(match), ElementsAre(2, 1, 0));
    EXPECT_EQ(match["totalMessages"], 1);
    EXPECT_EQ(ask("Bob", "friend_list_get")["totalFriends"], 1);
    EXPECT_EQ(outcome("Bob", "world_join", {{"worldID", "2"}, {"worldPassword", "two"}}), 4);
    EXPECT_EQ(outcome("Bob", "world_join", {{"worldID", "2"}, {"worldPassword", "two words"}}), 1);
    EXPECT_EQ(createWorld()["worldID"], 4) << "no world has the number of one before";
    EXPECT_EQ(outcome("new", "android_account_load_torvane", {{"email", "ann@home"}, {"password", "\xC3\xA9 5\n"}}), 1);
    EXPECT_EQ(ask("new", "connect")["uID"], 1001);

    server = game_server::GameServer(settings, {});
    std::ofstream(folder.path / "records.sqlite") << "damaged";
    EXPECT_THROW(restart(), std::runtime_error) << "new worlds would take the place of the damaged ones";
}

/// Servers used to tell such addresses apart.
TEST_F(GameServerTest, FindsBothProfilesWhoseAddressesDifferInCapitalsOnly)
{
    const TestFolder folder;
    server = game_server::GameServer(settings, {}, folder.path);
    const auto account = [](const char *email, const char *password) {
        return Fields{{"email", email}, {"password", password}};
    };
    ask("Ann", "android_account_connect_torvane", account("ann@home", "first"));
    ask("Bob", "android_account_connect_torvane", account("bob@home", "second"));
    game_server::Storage(folder.path / "records.sqlite").run("UPDATE player SET email = 'Ann@home' WHERE id = 1002");
    EXPECT_EQ(outcome("new", "android_account_load_torvane", account("Ann@home", "second")), 1);
    EXPECT_EQ(outcome("new", "android_account_load_torvane", account("ann@home", "first")), 1);
}

/// While it lives no file can be written beyond that length.
struct FullDisk {
    rlimit before{};
    explicit FullDisk(rlim_t length = 0)
    {
        std::signal(SIGXFSZ, SIG_IGN);
        getrlimit(RLIMIT_FSIZE, &before);
        const rlimit now{length, before.rlim_max};
        setrlimit(RLIMIT_FSIZE, &now);
    }
    ~FullDisk() { setrlimit(RLIMIT_FSIZE, &before); }
};

TEST_F(GameServerTest, ConfirmsOnlyWhatItHasStored)
{
    const TestFolder folder;
    server = game_server::GameServer(settings, {}, folder.path);
    startMatch();
    load("Ann");
    {
        const FullDisk disk;
        EXPECT_THROW(send("Ann", 2, 1), std::runtime_error);
        EXPECT_THROW(report("Cy", 1003, fate::out), std::runtime_error);
        EXPECT_THAT(turn(load("Bob")), ElementsAre(1, 1, 0)) << "who only looks isn't disturbed";
    }
    EXPECT_EQ(send("Ann", 2, 1), 1) << "there is room again";
    EXPECT_THAT(turn(load("Bob")), ElementsAre(2, 1, 0));
    EXPECT_THAT(slots(load("Bob"), "playerStatus"), ElementsAre(0, 0, 0));
}

/// Records that can't grow go on when there is room again: their log has not taken it meanwhile.
TEST_F(GameServerTest, LeavesTheLastRoomToTheRecords)
{
    const TestFolder folder;
    server = game_server::GameServer(settings, {}, folder.path);
    startMatch();
    load("Ann");
    std::string noise; // hardly gets shorter when it is packed
    for (std::mt19937 draw(1); noise.size() < 4'000'000;)
        noise += std::to_string(draw());
    EXPECT_EQ(send("Ann", 2, 1, {{"gameData", gameWith("\"noise\":\"" + noise + "\",")}}), 1);
    int players = 0;
    const auto meetAnother = [&] { return ask("device " + std::to_string(++players), "connect")["uID"]; };
    {
        const FullDisk disk(std::filesystem::file_size(folder.path / "records.sqlite"));
        EXPECT_THROW(while (players < 1000) meetAnother(), std::runtime_error);
        EXPECT_LT(std::filesystem::file_size(folder.path / "records.sqlite-wal"), 600'000);
        EXPECT_THAT(turn(load("Cy")), ElementsAre(2, 1, 0)) << "who only looks isn't disturbed";
    }
    EXPECT_EQ(meetAnother() - players, 1002) << "whoever was refused is nobody";
}

TEST_F(GameServerTest, EndsAMatchOnce)
{
    struct Case {
        int status, winner, started;
        std::vector<int> fates, wins, losts, draws;
    };
    for (const Case &c : {Case{fate::winner, 1002, 3, {1, 3, 1}, {0, 1, 0}, {1, 0, 1}, {0, 0, 0}},
                          Case{fate::draw, 4, 4, {4, 4, 4}, {0, 0, 0}, {0, 0, 0}, {1, 1, 1}}}) {
        server = game_server::GameServer(settings, {});
        startMatch();
        EXPECT_EQ(report("Cy", 1003, fate::draw), 2) << "three are still in";
        report("Cy", 1003, fate::out);
        report("Ann", 1001, fate::out);
        EXPECT_EQ(report("Ann", 1001, fate::draw), 2) << "who is out can't take Bob's victory";
        EXPECT_EQ(report("Bob", 1002, c.status), 1);
        EXPECT_EQ(report("Ann", 1001, fate::winner), 1) << "she is late, and nothing changes";

        const Answer match = load("Cy");
        EXPECT_THAT(slots(match, "playerStatus"), c.fates);
        EXPECT_THAT(slots(match, "playerWins"), c.wins);
        EXPECT_THAT(slots(match, "playerLosts"), c.losts);
        EXPECT_THAT(slots(match, "playerDraws"), c.draws);
        EXPECT_EQ(send("Ann", 2, 1), 2) << "it is over";

        const Answer history = ask("Ann", "game_load_history", {{"cPage", "1"}});
        ASSERT_EQ(history["totalWorlds"], 1);
        EXPECT_EQ(history.user.list[0].at("worldWinner"), std::to_string(c.winner));
        EXPECT_EQ(history.user.list[0].at("gameStarted"), std::to_string(c.started));
        EXPECT_EQ(ask("Ann", "worlds_continue_play")["totalWorlds"], 0);
    }
}

/// Cy tells that Ann has won.
TEST_F(GameServerTest, BelievesOnlyTrueVictories)
{
    constexpr int threeConquests = 1, scoreInMonth24 = 7, lastOneIn = 12, noRule = 13;
    struct Case {
        const char *what;
        int winCondition, month, conquests;
        std::vector<int> scores, out;
        int answer;
    };
    for (const Case &c : {
             Case{"all are in", lastOneIn, 2, 49, {9, 0, 0}, {}, 2},
             Case{"Bob is in", lastOneIn, 2, 49, {9, 0, 0}, {1003}, 2},
             Case{"Bob alone is in", lastOneIn, 2, 49, {9, 0, 0}, {1001, 1003}, 2},
             Case{"nobody is in", lastOneIn, 2, 49, {9, 0, 0}, {1001, 1002, 1003}, 2},
             Case{"she alone is in", lastOneIn, 2, 0, {0, 9, 0}, {1002, 1003}, 1},
             Case{"one is missing", threeConquests, 2, 2, {9, 0, 0}, {1002, 1003}, 2},
             Case{"she holds three", threeConquests, 2, 3, {0, 9, 0}, {}, 1},
             Case{"she had surrendered", threeConquests, 2, 3, {0, 9, 0}, {1001}, 2},
             Case{"too early", scoreInMonth24, 23, 49, {9, 0, 0}, {1002, 1003}, 2},
             Case{"Bob was better", scoreInMonth24, 24, 49, {8, 9, 0}, {}, 2},
             Case{"Bob was better, and surrendered", scoreInMonth24, 24, 49, {8, 9, 0}, {1002}, 1},
             Case{"she was better, and surrendered", scoreInMonth24, 24, 49, {9, 8, 0}, {1001}, 2},
             Case{"nobody was better", scoreInMonth24, 24, 0, {9, 9, 0}, {}, 1},
             Case{"told a month later", scoreInMonth24, 25, 0, {9, 8, 8}, {}, 1},
             Case{"there is nothing to win", noRule, 24, 49, {9, 0, 0}, {1002, 1003}, 2},
         }) {
        SCOPED_TRACE(c.what);
        TestWorld world;
        world.addAll();
        for (int player = 1; player <= 3; ++player)
            world.country(10 * player, [&](Country &own) { own.Score = c.scores[std::size_t(player - 1)]; });
        for (int country = 1, taken = 0; taken < c.conquests; ++country)
            if (country != 10) {
                markLost(world.h, country, 1010);
                ++taken;
            }
        const std::string game = Compress(world.saves.SaveOnline());
        server = game_server::GameServer(settings, {});
        startMatch(c.winCondition);
        for (int month = 1; month < c.month; ++month) {
            const char *player = std::array{"Cy", "Ann", "Bob"}[std::size_t(month % 3)];
            load(player);
            ASSERT_EQ(send(player, 0, month + 1, {{"gameData", game}}), 1);
        }
        for (const int player : c.out)
            report(std::array{"Ann", "Bob", "Cy"}[std::size_t(player - 1001)], player, fate::out);
        EXPECT_EQ(report("Cy", 1001, fate::winner), c.answer);
        const Answer match = load("Ann");
        EXPECT_EQ(match["playerWins1"], c.answer == 1);
        EXPECT_EQ(match["gameStatus"], c.answer == 1 ? fate::winner : 1);
        EXPECT_EQ(match["winnerConquests"], c.answer == 1 ? c.conquests : 0);
    }
}

TEST_F(GameServerTest, ServesARunningMatchToItsPlayersOnly)
{
    startMatch();
    for (const char *page :
         {"world_reload", "world_select_country", "world_kick", "game_check", "game_create", "game_get_data",
          "game_update_data", "game_update_player_status", "messages_get", "message_sent", "world_join"}) {
        const Answer answer = ask("Eve", page,
                                  {{"worldID", "1"},
                                   {"playerID", "1001"},
                                   {"playerStatus", "1"},
                                   {"playerTurn", "1"},
                                   {"gameTurnNumber", "1"},
                                   {"gameData", "hers"}});
        EXPECT_GT(answer.success, 1) << page;
        EXPECT_TRUE(answer.user.values.empty() && answer.data.empty()) << page;
    }
    EXPECT_EQ(load("Ann").data, firstGame);
    EXPECT_EQ(ask("Eve", "worlds_search")["totalWorlds"], 0);
    EXPECT_EQ(outcome("Bob", "world_leave", {{"worldID", "1"}}), 2);
    EXPECT_EQ(outcome("Ann", "world_delete", {{"worldID", "1"}}), 3);
}

TEST_F(GameServerTest, WritesToPlayersWhatTheyHaveChosen)
{
    startMatch();
    ask("Bob", "notifications_contact_allow1", {{"contactOption", "bob@home"}});
    ask("Bob", "connect");
    int month = 1;
    for (const auto &[choice, turnLetter, messageLetter] :
         {std::tuple{"1", "Your turn has started in world 1", ""},
          {"2", "", "Somebody has sent you a message in world 1"},
          {"3", "Your turn has started in world 1", "Somebody has sent you a message in world 1"},
          {"4", "", ""}}) {
        EXPECT_EQ(outcome("Bob", "notifications_contact_allow2", {{"contactAllow", choice}}), 1);
        for (const char *letter : {messageLetter, ""}) { // one until he has read his messages
            lastLetter.clear();
            ask("Cy", "message_sent", {{"worldID", "1"}, {"mReceiverID", "1002"}, {"mMessage", "1"}});
            EXPECT_EQ(lastLetter, letter) << choice;
        }
        ask("Bob", "messages_get", {{"worldID", "1"}});
        for (const char *player : {"Ann", "Bob", "Cy"}) {
            load(player);
            EXPECT_EQ(send(player, 0, month += *player == 'C'), 1);
        }
        EXPECT_EQ(lastLetter, turnLetter) << choice;
    }
    ask("Bob", "notifications_contact_allow2", {{"contactAllow", "1"}});
    report("Ann", 1001, fate::out);
    EXPECT_THAT(lastLetter, testing::StartsWith("Your turn")) << "also when the player before him surrenders";
    load("Bob");
    EXPECT_EQ(send("Bob", 0, month), 1);
    lastLetter.clear();
    server.clock = [] { return 16 * 60; };
    load("Bob");
    EXPECT_THAT(lastLetter, testing::StartsWith("Your turn")) << "and when he waits in the lobby for one who is late";
}

TEST_F(GameServerTest, DeliversMessages)
{
    startMatch();
    Fields message{
        {"worldID", "1"}, {"mSenderID", "1003"}, {"mReceiverID", "1002"}, {"mMessage", "5"}, {"mCountry", "9"}};
    EXPECT_EQ(outcome("Ann", "message_sent", message), 1);
    message["mReceiverID"] = "1001";
    EXPECT_EQ(outcome("Bob", "message_sent", message), 1);
    const auto messages = [&](const char *player, const char *filter) {
        std::vector<std::string> list;
        for (const Values &row : ask(player, "messages_get", {{"worldID", "1"}, {"filterOption", filter}}).user.list)
            list.push_back(row.at("countrySelectSender") + " to " + row.at("countrySelectReceiver"));
        return list;
    };
    EXPECT_THAT(messages("Bob", "1"), ElementsAre("20 to 10", "10 to 20")) << "whoever the form says has sent it";
    EXPECT_THAT(messages("Bob", "2"), ElementsAre("10 to 20"));
    EXPECT_THAT(messages("Bob", "3"), ElementsAre("20 to 10"));
    EXPECT_THAT(messages("Cy", "1"), ElementsAre());
    EXPECT_EQ(load("Bob")["totalMessages"], 2);
}

TEST_F(GameServerTest, MakesFriendsOfTwoWhoAgree)
{
    ask("Bob", "connect");
    ask("Ann", "connect");
    const auto status = [&](const char *player) {
        const Answer friends = ask(player, "friend_list_get", {{"filterOption", "1"}, {"cPage", "1"}});
        return friends["totalFriends"] == 0 ? "none" : friends.user.list[0].at("friendStatus");
    };
    EXPECT_EQ(outcome("Ann", "friend_send_invite", {{"invitePlayerID", "1001"}}), 1);
    EXPECT_EQ(status("Ann") + status("Bob"), "13");
    EXPECT_EQ(outcome("Bob", "friend_approved", {{"approvedPlayerID", "1002"}}), 1);
    EXPECT_EQ(status("Ann") + status("Bob"), "22");
    EXPECT_EQ(ask("Ann", "connect")["numFriends"], 1);
    EXPECT_EQ(outcome("Ann", "friend_remove", {{"removePlayerID", "1001"}}), 1);
    EXPECT_EQ(status("Bob"), "none");
}

TEST_F(GameServerTest, ShowsAnAddressToItsOwnerOnly)
{
    ask("Ann", "connect");
    EXPECT_EQ(outcome("Ann", "notifications_contact_allow1", {{"contactOption", "no address"}}), 2);
    EXPECT_EQ(outcome("Ann", "notifications_contact_allow1", {{"contactOption", "ann@home.example"}}), 1);
    EXPECT_EQ(ask("Bob", "players_list_get", {{"cPage", "1"}}).user.list[0].at("playerContactAllow"), "7");
    const Answer own = ask("Ann", "connect");
    EXPECT_EQ(own["contactAllow"], 1);
    EXPECT_EQ(own.user.text("contactOption"), "ann@home.example");
    EXPECT_EQ(ask("Bob", "players_list_get", {{"cPage", "1"}}).user.list[0].at("playerContactOption"), "");
}

TEST_F(GameServerTest, ListsTenPlayersAPage)
{
    for (int player = 1; player <= 23; ++player)
        ask("device " + std::to_string(player), "connect");
    for (const auto &[page, rows] : {std::pair{"1", 10u}, {"3", 3u}, {"4", 0u}, {"2147483647", 0u}, {"-5", 10u}}) {
        const Answer list = ask("device 1", "players_list_get", {{"filterOption", "1"}, {"cPage", page}});
        EXPECT_EQ(list["totalPlayers"], 23);
        EXPECT_EQ(list.user.list.size(), rows) << page;
    }
}

TEST_F(GameServerTest, BringsAProfileToAnotherDevice)
{
    const std::string link = "android_account_connect_torvane", load = "android_account_load_torvane",
                      forgot = "android_account_forgot_one_torvane", code = "android_account_forgot_two_torvane";
    const Fields account{{"email", "ann@home.example"}, {"password", "secret"}};
    ask("Ann", "connect");
    EXPECT_EQ(outcome("Ann", link, account), 1);
    EXPECT_EQ(outcome("Ann", link, {{"email", "other@home.example"}, {"password", "secret"}}), 3);
    EXPECT_EQ(outcome("Bob", link, account), 6);
    EXPECT_EQ(outcome("New", load, {{"email", "ann@home.example"}, {"password", "guess"}}), 3);
    EXPECT_EQ(outcome("New", load, {{"email", "Ann@Home.example "}, {"password", "secret"}}), 1) << "typed on a phone";
    EXPECT_EQ(ask("New", "connect")["uID"], 1001);

    EXPECT_EQ(outcome("New", forgot, {{"email", "nobody@home.example"}}), 3);
    EXPECT_EQ(outcome("New", forgot, {{"email", "ann@home.example"}}), 1);
    const std::string sent = lastLetter.substr(lastLetter.rfind(' ') + 1);
    EXPECT_EQ(outcome("New", code, {{"email", "ann@home.example"}, {"generatedCode", "1"}}), 4);
    EXPECT_EQ(outcome("New", code, {{"email", "ann@home.example"}, {"generatedCode", sent}}), 1);
    EXPECT_EQ(outcome("New", code, {{"email", "ann@home.example"}, {"generatedCode", sent}}), 4) << "it serves once";
    EXPECT_EQ(outcome("New", load, account), 3) << "the old password is gone";
    EXPECT_EQ(outcome("New", load,
                      {{"email", "ann@home.example"}, {"password", lastLetter.substr(lastLetter.rfind(' ') + 1)}}),
              1);
}

TEST_F(GameServerTest, LetsNobodyGuessPasswords)
{
    using namespace std::chrono_literals;
    std::chrono::seconds now = 0s;
    server.clock = [&now] { return static_cast<int>(now.count()); };
    ask("Ann", "android_account_connect_torvane", {{"email", "ann@home"}, {"password", "secret"}});
    int device = 0;
    const auto guess = [&](const char *password, const char *email = "ann@home") {
        return outcome("device " + std::to_string(++device), "android_account_load_torvane",
                       {{"email", email}, {"password", password}});
    };
    for (int time = 1; time <= 9; ++time)
        EXPECT_EQ(guess("guessed", "nobody@home"), 3) << "there is no account to close";
    for (const int answer : {3, 3, 3, 3, 3, 4, 4})
        EXPECT_EQ(guess("guessed"), answer);
    now = 299s;
    EXPECT_EQ(guess("secret"), 4);
    now = 300s;
    EXPECT_EQ(guess("guessed"), 3);
    EXPECT_EQ(guess("secret"), 1);
    for (const int answer : {3, 3, 3, 3, 3, 4})
        EXPECT_EQ(guess("guessed"), answer) << "it counts anew";
    now = 600s;
    for (int time = 1; time <= 5; ++time)
        ask("Ann", "android_account_connect_torvane", {{"email", "ann@home"}, {"password", "guessed"}});
    EXPECT_EQ(guess("secret"), 4) << "who links once more can't guess either";

    ask("Ann", "android_account_forgot_one_torvane", {{"email", "ann@home"}});
    const auto sent = [&] { return lastLetter.substr(lastLetter.rfind(' ') + 1); };
    ask("Ann", "android_account_forgot_two_torvane", {{"email", "ann@home"}, {"generatedCode", sent()}});
    EXPECT_EQ(guess(sent().c_str()), 1) << "a new password serves at once";

    createWorld({{"worldPassword", "secret"}});
    for (const int answer : {4, 4, 4, 4, 4, 7})
        EXPECT_EQ(outcome("device " + std::to_string(++device), "world_join", {{"worldID", "1"}}), answer);
    const Fields door{{"worldID", "1"}, {"worldPassword", "secret"}};
    EXPECT_EQ(outcome("Bob", "world_join", door), 7);
    ask("Bob", "friend_send_invite", {{"invitePlayerID", "1001"}});
    EXPECT_EQ(outcome("Bob", "world_join", door), 7) << "he is none yet";
    ask("Ann", "friend_approved", {{"approvedPlayerID", std::to_string(ask("Bob", "connect")["uID"])}});
    for (const int answer : {4, 4, 4, 4, 4, 7})
        EXPECT_EQ(outcome("Bob", "world_join", {{"worldID", "1"}}), answer) << "a friend can't guess either";
    now += 300s;
    for (const int answer : {4, 4, 4, 4, 4, 7})
        EXPECT_EQ(outcome("Eve", "world_join", {{"worldID", "1"}}), answer);
    EXPECT_EQ(outcome("Bob", "world_join", door), 1) << "no stranger locks out a friend";
}

TEST(Forms, AreReadWhateverTheyHold)
{
    const auto read = [](const char *body) { return game_server::readForm(body); };
    EXPECT_EQ(read("a=1+2&b=%2B%c3%A4&b=twice&=&c"), (Fields{{"a", "1 2"}, {"b", "+\xc3\xa4"}, {"", ""}, {"c", ""}}));
    EXPECT_EQ(read("a=%&b=%4&c=%4x&&&d=%-1"), (Fields{{"", ""}, {"a", "%"}, {"b", "%4"}, {"c", "%4x"}, {"d", "%-1"}}));
    EXPECT_EQ(game_server::number(read("a=2147483648"), "a"), 0);
}

/// Every page gets fields of all kinds, with values that fit none of them.
TEST_F(GameServerTest, OutlivesNonsense)
{
    const std::vector<std::string> pages{"connect",
                                         "world_create",
                                         "worlds_search",
                                         "worlds_continue_play",
                                         "world_join",
                                         "world_reload",
                                         "world_select_country",
                                         "world_kick",
                                         "world_leave",
                                         "world_delete",
                                         "game_check",
                                         "game_create",
                                         "game_get_data",
                                         "game_update_data",
                                         "game_update_player_status",
                                         "message_sent",
                                         "messages_get",
                                         "game_load_history",
                                         "players_list_get",
                                         "friend_list_get",
                                         "friend_send_invite",
                                         "friend_approved",
                                         "friend_remove",
                                         "edit_nickname",
                                         "notifications_contact_allow1",
                                         "notifications_contact_allow2",
                                         "world_repair_duplicate",
                                         "android_account_connect_torvane",
                                         "android_account_load_torvane",
                                         "android_account_forgot_one_torvane",
                                         "android_account_forgot_two_torvane"};
    const std::vector<std::string> fields{"worldID",        "worldID",         "playerID",     "playerStatus",
                                          "playerStatus2",  "conquestCountry", "playerTurn",   "gameTurnNumber",
                                          "gameData",       "selectedCountry", "playerIDKick", "mReceiverID",
                                          "filterOption",   "cPage",           "searchOption", "nickname",
                                          "invitePlayerID", "contactOption",   "contactAllow", "email"};
    const std::vector<std::string> values{
        "",   "0",    "1",    "1",          "2",           "3",           "4",          "8",
        "-1", "1001", "1002", "2147483647", "-2147483648", "99999999999", "\xff\"\\\n", "a@b"};
    startMatch();
    std::mt19937 draw(1);
    const auto any = [&](const std::vector<std::string> &list) { return list[draw() % list.size()]; };
    for (int request = 0; request < 20'000; ++request) {
        Fields form{{"gameData", nextGame}};
        for (int field = 0; field < 6; ++field)
            form[any(fields)] = any(values);
        EXPECT_NE(outcome(any({"Ann", "Bob", "Cy", "Eve"}), any(pages), form), 0);
    }
}

} // namespace
