#include "online/online.h"

#include "online/cipher.h"
#include "online/compress_string.h"
#include "online/match.h"
#include "platform/files.h"
#include "platform/log.h"
#include "state/constants.h"

#include <algorithm>
#include <ranges>

// How the values of a player are called where he is not one of eight.
#define PROFILE_KEYS                                                                                                   \
    "wins", "losts", "draws", "score", "rank", "inLobby", "nickname", "contactAllow", "contactOption", "numFriends"
#define PROFILE_END "playerLanguage", "fromCountry", "reputation"
static constexpr const char *leaveAlone = "";
static constexpr const char *profileKeys[] = {"uID", leaveAlone, PROFILE_KEYS, leaveAlone, PROFILE_END};
static constexpr const char *friendKeys[] = {"id",          "friendID",   "friendStatus",
                                             "friendBonus", PROFILE_KEYS, PROFILE_END};
static constexpr const char *messageKeys[] = {
    "id",       "mSenderID",           "mReceiverID",           "mMessage", "mCountry",
    "mStatus",  "countrySelectSender", "countrySelectReceiver", "playerID", PROFILE_KEYS,
    PROFILE_END};
static constexpr const char *openWorldKeys[] = {"worldID",
                                                "creatorUID",
                                                "worldAIAggressiveness",
                                                "worldTurnTime",
                                                "worldScenario",
                                                "worldWinConditions",
                                                "worldRemoveWMD",
                                                "worldRemoveUnitedNations",
                                                "worldPassword",
                                                "playersTotal",
                                                "playersJoined",
                                                leaveAlone, // has not begun
                                                "playerPlayingInTheWorld"};

static std::string text(int number) { return std::to_string(number); }

Online::Online(Vantor_Handler &handler, Platform &gamePlatform, Frames &gameFrames, OnlineSettings onlineSettings)
    : TaskOwner(gameFrames), settings(std::move(onlineSettings)), h(handler), platform(gamePlatform)
{
    h.reportDefeat = [this](int slot) {
        PostGameMultiplayerUpdatePlayerStatus(h.onlineWorld.worldID, h.onlineWorld.slots[slot].playerID, fate::out, 0);
    };
}

static Answer unasked()
{
    const Answer answer;
    answer.give(0);
    return answer;
}

Answer Online::ask(Question question)
{
    if (!hasServer())
        return unasked();
    const Answer answer;
    const long number = newest[question.page] = ++questions;
    const std::string address = settings.server + "/quorvant/" + question.page + ".php";
    const Form form = formOf(question);
    platform.askWeb(address, form,
                    [this, question = std::move(question), number, waiting = answer.asker()](const WebReply &reply) {
                        const auto asker = waiting.lock();
                        if (question.isForAskerOnly && (!asker || newest[question.page] != number))
                            return;
                        const int outcome = outcomeOf(question, reply);
                        if (asker)
                            *asker = {true, outcome};
                    });
    return answer;
}

Form Online::formOf(const Question &question) const
{
    Form form = {{"deviceUniqueID", platform.deviceID()}, {"cSecretKey", MCrypt::cSecretKey(settings)}};
    form.insert(form.end(), question.fields.begin(), question.fields.end());
    if (question.endsWithExternalUser)
        form.insert(form.end(), {{"externalUserID", ""}, {"externalType", "0"}});
    return form;
}

/// The number that the server answers with, once its data are taken in; 0 when there is none or they are broken.
int Online::outcomeOf(const Question &question, const WebReply &reply)
{
    if (!reply.hasCome) {
        logLine(question.page + ": Error: " + reply.text);
        return 0;
    }
    const auto record = readRecord(reply.text);
    const int success = record ? record->number("success") : 0;
    if (question.read && success >= 1 && success <= question.lastSuccess) {
        const auto opened = MCrypt::DecryptString(record->text("user"), settings);
        const auto data = opened ? readRecord(*opened) : std::nullopt;
        if (!data || !question.read(*data, *record)) {
            logLine(question.page + ": Error: the reply can't be read");
            return 0;
        }
    }
    if (question.done && success == 1)
        question.done();
    return success;
}

// The player

Answer Online::PostGameMultiplayerConnect()
{
    const DeviceFacts device = platform.deviceFacts();
    return ask({.page = "android_multiplayer_connect",
                .fields = {{"langID", text(h.saves.PlayerSettings().langID)},
                           {"gameVersionNum", std::string(Constants::GameVersionNum)},
                           {"screenHeight", text(device.screenHeight)},
                           {"screenWidth", text(device.screenWidth)},
                           {"screenSize", device.resolution},
                           {"deviceOperatingSystem", device.operatingSystem},
                           {"deviceType", "4"},
                           {"nickname", h.profile.nickname}},
                .read = [this](const Record &data, const Record &) { return takeProfile(data); },
                .lastSuccess = 3});
}

bool Online::takeProfile(const Record &data)
{
    HistorySlot profile;
    if (!RowReader::read(profile, data.values, profileKeys))
        return false;
    h.profile = profile;
    hasProfile = true;
    h.totalPlayersInGame = data.number("totalPlayers");
    h.totalActiveGames = data.number("totalActiveGames");
    keepUserID(profile.playerID);
    if (!std::exchange(knowsVersion, true))
        askForVersion();
    return true;
}

void Online::forgetPlayer()
{
    h.uID = 0;
    h.profile = {};
    hasProfile = false;
}

/// The server's word counts, then what it said earlier, then what was stored.
void Online::keepUserID(int fromServer)
{
    auto &accounts = h.saves.data().tblTokens;
    TblTokens account = accounts.empty() ? TblTokens() : accounts.back();
    h.uID = fromServer > 0 ? fromServer : h.uID > 0 ? h.uID : account.UserID;
    h.profile.playerID = account.UserID = h.uID;
    account.gameParametersAdded = 10;
    accounts = {account};
    h.saves.Save();
}

void Online::askForVersion()
{
    const std::string page = "android_multiplayer_version_check";
    platform.askWeb(settings.server + "/quorvant/" + page + ".php", {}, [this, page](const WebReply &reply) {
        if (!reply.hasCome)
            return logLine(page + ".php: Error: " + reply.text);
        const auto record = readRecord(reply.text);
        if (!record || record->number("success") != 1)
            return;
        h.gameVersion = record->text("gameVersion");
        if (const std::string country = record->text("countryCode"); !country.empty() && h.uID > 0)
            h.saves.PlayerSettings().referrerData = country;
    });
}

Answer Online::PostGameMultiplayerUpdateNickname(const std::string &nickname)
{
    return ask({.page = "android_multiplayer_edit_nickname",
                .fields = {{"nickname", nickname}},
                .done = [this, nickname] { h.profile.nickname = nickname; }});
}
Answer Online::PostGameMultiplayerNotificationsContactAllowStep1(const std::string &address)
{
    constexpr int unconfirmed = 7;
    return ask({.page = "android_multiplayer_notifications_contact_allow1",
                .fields = {{"contactOption", address}},
                .done = [this, address] {
                    h.profile.playerContactAllow = unconfirmed;
                    h.profile.playerContactOption = address;
                }});
}
Answer Online::PostGameMultiplayerNotificationsContactAllowStep2(int contactAllow)
{
    return ask({.page = "android_multiplayer_notifications_contact_allow2",
                .fields = {{"contactAllow", text(contactAllow)}},
                .done = [this, contactAllow] { h.profile.playerContactAllow = contactAllow; }});
}

// The account

Answer Online::PostGameConnectData(const std::string &email, const std::string &password)
{
    return ask({.page = "android_account_connect_torvane",
                .fields = {{"email", email}, {"password", password}},
                .done = [this] { rememberAccount(); }});
}
Answer Online::PostGameLoadAccountData(const std::string &email, const std::string &password)
{
    hasProfile = false; // this device may be another player from now on, also when the answer gets lost
    return ask(
        {.page = "android_account_load_torvane", .fields = {{"email", email}, {"password", password}}, .done = [this] {
             rememberAccount();
             hasProfile = false; // what came meanwhile may be the old one
         }});
}
void Online::rememberAccount()
{
    h.saves.PlayerSettings().win = 1;
    h.saves.Save();
}

Answer Online::PostGameForgotDataStep1(const std::string &email)
{
    return ask(
        {.page = "android_account_forgot_one_torvane", .fields = {{"email", email}}, .endsWithExternalUser = false});
}
Answer Online::PostGameForgotDataStep2(const std::string &email, const std::string &code)
{
    return ask({.page = "android_account_forgot_two_torvane",
                .fields = {{"email", email}, {"generatedCode", code}},
                .endsWithExternalUser = false});
}

// Worlds

Answer Online::askForWorld(std::string page, Form fields)
{
    return ask({.page = std::move(page),
                .fields = std::move(fields),
                .read =
                    [this](const Record &data, const Record &) {
                        TblMultiplayerHistory world;
                        if (!RowReader::read(world, data.values) || !isSound(world))
                            return false;
                        h.onlineWorld = world;
                        h.playersPlaying = world.playersTotal;
                        for (int slot = 1; slot <= world.slots.count; ++slot)
                            h.countrySelect[slot] = world.slots[slot].countrySelect;
                        return true;
                    },
                .isForAskerOnly = true});
}

Answer Online::PostGameMultiplayerCreateWorld(const NewWorld &world)
{
    return askForWorld("android_multiplayer_world_create", {{"humanPlayers", text(world.humanPlayers)},
                                                            {"AIPlayers", text(world.AIPlayers)},
                                                            {"AIAggressiveness", text(world.AIAggressiveness)},
                                                            {"turnTime", text(world.turnTime)},
                                                            {"scenario", text(world.scenario)},
                                                            {"winConditions", text(world.winConditions)},
                                                            {"removeWMD", text(world.removeWMD)},
                                                            {"removeUnitedNations", text(world.removeUnitedNations)},
                                                            {"worldPassword", world.password}});
}
Answer Online::PostGameMultiplayerJoinWorld(int worldID, const std::string &password)
{
    return askForWorld("android_multiplayer_world_join", {{"worldID", text(worldID)}, {"worldPassword", password}});
}
Answer Online::PostGameMultiplayerReloadWorld(int worldID)
{
    return askForWorld("android_multiplayer_world_reload", {{"worldID", text(worldID)}});
}
Answer Online::PostGameMultiplayerWorldSelectCountry(int worldID, int country)
{
    return askForWorld("android_multiplayer_world_select_country",
                       {{"worldID", text(worldID)}, {"selectedCountry", text(country)}});
}
Answer Online::PostGameMultiplayerWorldKick(int worldID, int playerID)
{
    return ask({.page = "android_multiplayer_world_kick",
                .fields = {{"worldID", text(worldID)}, {"playerIDKick", text(playerID)}}});
}
Answer Online::PostGameMultiplayerWorldLeave(int worldID)
{
    return ask({.page = "android_multiplayer_world_leave", .fields = {{"worldID", text(worldID)}}});
}
Answer Online::PostGameMultiplayerDeleteWorld(int worldID)
{
    return ask({.page = "android_multiplayer_world_delete", .fields = {{"worldID", text(worldID)}}});
}

// Lists

template <class Row>
Answer Online::askForList(std::string page, Form fields, std::vector<Row> GameStateData::*table, const char *totalName,
                          int OnlinePlay::*total, Names keys, std::function<void()> done)
{
    return ask({.page = std::move(page),
                .fields = std::move(fields),
                .read =
                    [this, table, totalName, total, keys](const Record &data, const Record &) {
                        const int count = std::max(data.number(totalName), 0);
                        std::vector<Row> rows;
                        for (const Values &values : data.list | std::views::take(count)) {
                            if (values.empty())
                                continue;
                            Row &row = rows.emplace_back();
                            if (!RowReader::read(row, values, keys))
                                return false;
                            if constexpr (requires { isSound(row); })
                                if (!isSound(row))
                                    return false;
                        }
                        h.*total = count;
                        h.saves.game().*table = std::move(rows);
                        return true;
                    },
                .done = std::move(done),
                .isForAskerOnly = true});
}

Answer Online::PostGameMultiplayerSearchWorld()
{
    return askForList("android_multiplayer_worlds_search",
                      {{"searchOption", text(h.searchOption)},
                       {"searchWorldID", text(h.searchWorldID)},
                       {"searchPlayerID", text(h.searchPlayerID)},
                       {"searchNumPlayers", text(h.searchNumPlayers)},
                       {"searchScenario", text(h.searchScenario)},
                       {"searchTurnTime", text(h.searchTurnTime)},
                       {"searchWinCondition", text(h.searchWinCondition)}},
                      &GameStateData::tblMultiplayerWorlds, "totalWorlds", &OnlinePlay::totalWorlds, openWorldKeys,
                      [this, option = h.searchOption] { h.worldsListed = option; });
}
Answer Online::PostGameMultiplayerContinuePlayWorlds()
{
    return askForList("android_multiplayer_worlds_continue_play", {}, &GameStateData::tblMultiplayerWorlds,
                      "totalWorlds", &OnlinePlay::totalWorlds, {}, [this] { h.worldsListed = OnlinePlay::ownWorlds; });
}
Answer Online::PostGameMultiplayerWorldsHistory(int page)
{
    return askForList("android_multiplayer_game_load_history", {{"cPage", text(page)}},
                      &GameStateData::tblMultiplayerHistory, "totalWorlds", &OnlinePlay::totalWorlds);
}
Answer Online::PostGameMultiplayerPlayersList(int filter, int page)
{
    return askForList("android_multiplayer_players_list_get", {{"filterOption", text(filter)}, {"cPage", text(page)}},
                      &GameStateData::tblMultiplayerPlayersList, "totalPlayers", &OnlinePlay::totalPlayers);
}
Answer Online::PostGameMultiplayerFriendsList(int filter, int page)
{
    return askForList("android_multiplayer_friend_list_get", {{"filterOption", text(filter)}, {"cPage", text(page)}},
                      &GameStateData::tblMultiplayerFriends, "totalFriends", &OnlinePlay::totalFriends, friendKeys);
}
Answer Online::PostGameMultiplayerMessagesList(int worldID, int filter, int page)
{
    return askForList("android_multiplayer_messages_get",
                      {{"worldID", text(worldID)}, {"filterOption", text(filter)}, {"cPage", text(page)}},
                      &GameStateData::tblMultiplayerMessages, "totalMessages", &OnlinePlay::totalMessages, messageKeys);
}
Answer Online::PostGameMultiplayerMessageSend(int worldID, int receiverID, int message, int country)
{
    return ask({.page = "android_multiplayer_message_sent",
                .fields = {{"worldID", text(worldID)},
                           {"mSenderID", text(h.uID)},
                           {"mReceiverID", text(receiverID)},
                           {"mMessage", text(message)},
                           {"mCountry", text(country)}}});
}
Answer Online::PostGameMultiplayerFriendsSendInvite(int playerID)
{
    return ask({.page = "android_multiplayer_friend_send_invite", .fields = {{"invitePlayerID", text(playerID)}}});
}
Answer Online::PostGameMultiplayerFriendApproved(int playerID)
{
    return ask({.page = "android_multiplayer_friend_approved", .fields = {{"approvedPlayerID", text(playerID)}}});
}
Answer Online::PostGameMultiplayerFriendRemove(int playerID)
{
    return ask({.page = "android_multiplayer_friend_remove", .fields = {{"removePlayerID", text(playerID)}}});
}

// The match

Answer Online::PostGameMultiplayerCheckGame(int worldID)
{
    return ask({.page = "android_multiplayer_game_check", .fields = {{"worldID", text(worldID)}}});
}

/// Every player has his country in the game, also when it has fallen. No other game is sent or taken: it would be the
/// end of the match for all.
static bool isWhole(const GameStateData &game, const Numbered<HistorySlot> &players)
{
    return std::ranges::all_of(players.values, [&game](const HistorySlot &player) {
        return player.playerID < 1 || std::ranges::count(game.tblCountry, player.countrySelect, &TblCountry::PlayerID);
    });
}

/// The server knows who leads which country: somebody may have changed his while the match was being built.
static void giveCountries(GameStateData &game, const Numbered<HistorySlot> &players)
{
    const auto &slots = players.values;
    for (TblCountry &country : game.tblCountry) {
        const auto leader = std::ranges::find(slots, country.PlayerID, &HistorySlot::countrySelect);
        country.IsPlayer = leader == slots.end() ? playedBy::computer : static_cast<int>(leader - slots.begin());
    }
}

Answer Online::PostGameMultiplayerCreateGame(int worldID)
{
    if (!isWhole(h.saves.game(), h.onlineWorld.slots))
        return unasked();
    return ask({.page = "android_multiplayer_game_create",
                .fields = {{"worldID", text(worldID)}, {"gameData", Compress(h.saves.SaveOnline())}}});
}
Answer Online::PostGameMultiplayerGetGameData(int worldID)
{
    return ask({.page = "android_multiplayer_game_get_data",
                .fields = {{"worldID", text(worldID)}},
                .read = [this](const Record &data, const Record &reply) { return takeGame(data, reply); },
                .isForAskerOnly = true});
}

bool Online::takeGame(const Record &data, const Record &reply)
{
    constexpr i64 longestTurn = 7 * 24 * 60 * 60;
    Match match;
    if (!RowReader::read(match, data.values) || !isSound(match))
        return false;
    std::string packed = reply.text("data");
    auto game = unpackGame(packed);
    if (!game)
        return false;
    const auto load = [&](std::string text) {
        return h.saves.LoadOnline(std::move(text), [&](const auto &loaded) { return isWhole(loaded, match.slots); });
    };
    const bool hasTurn =
        match.slots[match.playerTurn].playerID == h.uID && match.playerStatus[match.playerTurn] == fate::playing;
    const std::string own = hasTurn ? turnAside(match.worldID, packed) : "";
    if (own.empty() || !load(own)) {
        if (!load(std::move(*game)))
            return false;
        std::error_code ignored;
        std::filesystem::remove(asideFile(match.worldID), ignored); // orders that came too late, if any
    }
    if (match.gameTurnNumber <= 1) // later he has built up the one that he leads
        giveCountries(h.saves.game(), match.slots);
    serversGame = std::move(packed);
    loadedAt = {};
    isLoaded = true;

    h.onlineWorld = {.worldID = match.worldID,
                     .creatorUID = h.onlineWorld.worldID == match.worldID ? h.onlineWorld.creatorUID : 0,
                     .worldAIAggressiveness = match.worldAIAggressiveness,
                     .worldTurnTime = match.worldTurnTime,
                     .worldScenario = match.worldScenario,
                     .worldWinConditions = match.worldWinConditions,
                     .worldRemoveWMD = match.worldRemoveWMD,
                     .worldRemoveUnitedNations = match.worldRemoveUnitedNations,
                     .playersTotal = match.playersPlaying,
                     .playersJoined = match.playersPlaying,
                     .gameStarted = 1,
                     .worldLastTurnNum = match.gameTurnNumber,
                     .slots = match.slots};
    h.gameScenario = match.worldScenario;
    h.playersPlaying = match.playersPlaying;
    h.playerTurn = match.playerTurn;
    h.gameTurnNumber = match.gameTurnNumber;
    h.gamePlayTime = std::clamp<i64>(match.gamePlayTime, 0, longestTurn);
    h.initiateTurn = match.initiateTurn;
    h.playerStatus = match.playerStatus;
    h.totalMessagesShow = match.totalMessages;
    for (int slot = 1; slot <= match.slots.count; ++slot) {
        h.countrySelect[slot] = match.slots[slot].countrySelect;
        h.playerSkips[slot] = match.skips[slot].playerSkips;
    }
    return true;
}

// Each match has a file for each player of this device. The server's game comes first in it, in a line: the orders are
// worth nothing with any other.

void Online::storeTurn() const
{
    std::string reason;
    const auto file = asideFile(h.onlineWorld.worldID);
    if (isPlaying && !replaceFile(file, serversGame + '\n' + h.saves.SaveOnline(), reason))
        logLine("Cannot write " + file.string() + ": " + reason);
}

void Online::setTurnAside()
{
    storeTurn();
    isPlaying = false;
}

std::string Online::turnAside(int worldID, const std::string &itsGame) const
{
    std::string reason; // mostly there is none
    const std::string stored = readFile(asideFile(worldID), reason).value_or("");
    return stored.starts_with(itsGame + '\n') ? stored.substr(itsGame.size() + 1) : "";
}

std::chrono::seconds Online::timeLeft(const Moment &now) const
{
    const auto passed =
        std::max<std::chrono::nanoseconds>(now.calendar - loadedAt.calendar, now.steady - loadedAt.steady);
    const auto left = std::chrono::seconds(h.gamePlayTime) - passed;
    return std::max(std::chrono::seconds(0), std::chrono::duration_cast<std::chrono::seconds>(left));
}

Answer Online::PostGameMultiplayerUpdateGameData()
{
    isLoaded = false;
    if (!isWhole(h.saves.game(), h.onlineWorld.slots))
        return unasked();
    Form fields = {{"worldID", text(h.onlineWorld.worldID)},
                   {"playerTurn", text(h.playerTurn)},
                   {"gameTurnNumber", text(h.gameTurnNumber)}};
    for (int slot = 1; slot <= h.playerStatus.count; ++slot)
        fields.emplace_back("playerStatus" + text(slot), text(h.playerStatus[slot]));
    fields.emplace_back("gameData", Compress(h.saves.SaveOnline()));
    turn = {h.onlineWorld.worldID, {{.page = "android_multiplayer_game_update_data", .fields = std::move(fields)}}, {}};
    if (const auto winner = Multiplayer::checkWinningConditions(h))
        turn->questions.push_back(
            statusReport(h.onlineWorld.worldID, winner->playerID, fate::winner, winner->conquests));
    const Answer answer = turn->answer;
    stopTasks(); // an earlier turn can't be on its way any more: its world would not have been loaded
    start(handOnTurn());
    return answer;
}

Task Online::handOnTurn()
{
    constexpr double untilNextTry = 5;
    int outcome = 0; // of the turn itself
    for (std::size_t next = 0; next < turn->questions.size() && outcome <= 1;) {
        const int success = co_await ask(turn->questions[next]);
        if (success == 0)
            co_await seconds(untilNextTry);
        else if (next++ == 0)
            outcome = success;
    }
    if (outcome != 1)
        refusedTurn = turn->worldID;
    const Answer answer = turn->answer;
    turn.reset();
    answer.give(outcome);
}

bool Online::wasTurnRefused(int worldID) { return refusedTurn == worldID && std::exchange(refusedTurn, 0) != 0; }

Online::Question Online::statusReport(int worldID, int playerID, int status, int conquests)
{
    return {.page = "android_multiplayer_game_update_player_status",
            .fields = {{"worldID", text(worldID)},
                       {"playerID", text(playerID)},
                       {"playerStatus", text(status)},
                       {"conquestCountry", text(conquests)}}};
}
Answer Online::PostGameMultiplayerUpdatePlayerStatus(int worldID, int playerID, int status, int conquests)
{
    return ask(statusReport(worldID, playerID, status, conquests));
}
