#include "page.h"

#include <ranges>

namespace game_server {
namespace {

/// What every list of worlds tells of one.
Json settingKeys(const World &world)
{
    return Json()
        .add("worldID", world.id)
        .add("creatorUID", world.creator)
        .add("worldAIAggressiveness", world.AIAggressiveness)
        .add("worldTurnTime", world.turnTime)
        .add("worldScenario", world.scenario)
        .add("worldWinConditions", world.winConditions)
        .add("worldRemoveWMD", world.removeWMD)
        .add("worldRemoveUnitedNations", world.removeUnitedNations)
        .add("worldPassword", world.password.isSet() ? 1 : 0)
        .add("playersTotal", world.playersTotal)
        .add("playersJoined", world.joined());
}

/// Who plays in a world. The places that are free have all their keys, too.
Json slotKeys(const Request &request, const World &world)
{
    Json keys;
    for (std::size_t place = 0; place < world.slots.size(); ++place) {
        const Slot &slot = world.slots[place];
        const std::string number = std::to_string(place + 1);
        const Player *player = request.records.players.find(slot.player);
        keys.add("playerID" + number, slot.player)
            .add("countrySelect" + number, slot.country)
            .add("playerAreFriends" + number, friendMark(request, slot.player))
            .add(profile(request, player ? *player : Player(),
                         [&](const std::string &key) { return (key == "nickname" ? key : playerKey(key)) + number; }));
    }
    return keys;
}

Json record(const Request &request, const World &world)
{
    return settingKeys(world)
        .add("gameStarted", world.state)
        .add("worldLastTurnNum", world.month)
        .add("worldWinner", world.winner)
        .add("winnerConquests", world.winnerConquests)
        .add("worldTime", 0)
        .add(slotKeys(request, world));
}

// From making a world to its first month

struct Setting {
    const char *field;
    int World::*value;
    int minimum, maximum;
};
constexpr Setting settings[] = {
    {"humanPlayers", &World::playersTotal, 1, 8},
    {"AIPlayers", &World::computers, 1, 49},
    {"AIAggressiveness", &World::AIAggressiveness, 1, 6},
    {"turnTime", &World::turnTime, 1, 17},
    {"scenario", &World::scenario, 0, 99},
    {"winConditions", &World::winConditions, 1, 15},
    {"removeWMD", &World::removeWMD, 0, 2},
    {"removeUnitedNations", &World::removeUnitedNations, 0, 2},
};

Reply create(const Request &request)
{
    constexpr int outOfRange = 11;
    World world;
    for (const auto &[field, value, minimum, maximum] : settings) {
        world.*value = number(request.form, field);
        if (world.*value < minimum || world.*value > maximum)
            return {outOfRange};
    }
    if (world.playersTotal + world.computers > 50)
        return {outOfRange};
    world.id = ++request.records.lastWorld;
    world.creator = world.slots[0].player = request.player.id;
    if (const std::string &password = text(request.form, "worldPassword"); !password.empty())
        world.password.set(password);
    return {.user = record(request, request.records.worlds[world.id] = world)};
}

Reply join(const Request &request)
{
    if (const int refusal = request.world->join(request.player.id, text(request.form, "worldPassword")))
        return {refusal};
    return {.user = record(request, *request.world)};
}

/// The record of a world; once it runs, for its players only.
Reply reload(const Request &request)
{
    if (request.world->state != World::open && !request.world->slotOf(request.player.id))
        return {Page::refused};
    return {.user = record(request, *request.world)};
}

Reply chooseCountry(const Request &request)
{
    request.world->chooseCountry(request.player.id, number(request.form, "selectedCountry"));
    return {.user = record(request, *request.world)};
}

bool isOwnOpenWorld(const Request &request)
{
    return request.world->creator == request.player.id && request.world->state == World::open;
}

Reply kick(const Request &request)
{
    const int player = number(request.form, "playerIDKick");
    if (!isOwnOpenWorld(request) || player == request.player.id)
        return {Page::refused};
    request.world->remove(player);
    request.world->removed.insert(player);
    return {};
}

Reply leave(const Request &request)
{
    if (request.world->state != World::open)
        return {2};
    if (request.world->creator == request.player.id)
        return {Page::refused};
    request.world->remove(request.player.id);
    return {};
}

Reply removeWorld(const Request &request)
{
    if (!isOwnOpenWorld(request))
        return {3};
    request.records.worlds.erase(request.world->id);
    return {};
}

// Lists of worlds

Reply listWorlds(const Request &request, const std::function<bool(const World &)> &isShown)
{
    std::vector<Json> rows;
    for (const auto &[id, world] : request.records.worlds)
        if (isShown(world))
            rows.push_back(settingKeys(world)
                               .add("gameStarted", world.state)
                               .add("playerPlayingInTheWorld", world.slotOf(request.player.id) ? 1 : 0));
    return {.user = Json().add("totalWorlds", rows.size()).add("worldsData", rows)};
}

bool isFound(const World &world, const Fields &form)
{
    switch (number(form, "searchOption")) {
    case 1: return world.id == number(form, "searchWorldID");
    case 2: return world.slotOf(number(form, "searchPlayerID"));
    case 3: return world.playersTotal == number(form, "searchNumPlayers");
    case 4: return world.scenario == number(form, "searchScenario");
    case 5: return world.turnTime == number(form, "searchTurnTime");
    case 6: return world.winConditions == number(form, "searchWinCondition");
    default: return true;
    }
}

Reply search(const Request &request)
{
    return listWorlds(request,
                      [&](const World &world) { return world.state == World::open && isFound(world, request.form); });
}

Reply ownWorlds(const Request &request)
{
    return listWorlds(
        request, [&](const World &world) { return world.state <= World::running && world.slotOf(request.player.id); });
}

Reply history(const Request &request)
{
    std::vector<Json> rows;
    for (const auto &[id, world] : request.records.worlds | std::views::reverse)
        if (world.state > World::running && world.slotOf(request.player.id))
            rows.push_back(record(request, world));
    return pageOf(request, rows, "totalWorlds", "WorldsData", 5);
}

// Messages

/// The messages that a player may read, the newest first.
std::vector<const Message *> messagesOf(const Request &request, int filter)
{
    enum Filter { received = 2, sent };
    std::vector<const Message *> list;
    for (const Message &message : request.world->messages | std::views::reverse)
        if ((message.receiver == request.player.id && filter != sent) ||
            (message.sender == request.player.id && filter != received))
            list.push_back(&message);
    return list;
}

Reply sendMessage(const Request &request)
{
    const Fields &form = request.form;
    const int receiver = number(form, "mReceiverID");
    if (!request.world->slotOf(receiver))
        return {Page::refused};
    request.world->messages.push_back({++request.records.lastMessage, request.player.id, receiver,
                                       number(form, "mMessage"), number(form, "mCountry")});
    return {};
}

Json row(const Request &request, const Message &message)
{
    const auto country = [&](int player) {
        const Slot *slot = request.world->slotOf(player);
        return slot ? slot->country : 0;
    };
    return profile(request, *request.records.players.find(message.sender), plainKey)
        .add("id", message.id)
        .add("mSenderID", message.sender)
        .add("mReceiverID", message.receiver)
        .add("mMessage", message.message)
        .add("mCountry", message.country)
        .add("mStatus", 0)
        .add("countrySelectSender", country(message.sender))
        .add("countrySelectReceiver", country(message.receiver))
        .add("playerID", message.sender);
}

Reply listMessages(const Request &request)
{
    std::vector<Json> rows;
    for (const Message *message : messagesOf(request, number(request.form, "filterOption")))
        rows.push_back(row(request, *message));
    return pageOf(request, rows, "totalMessages", "MessagesData");
}

// A match

Reply checkGame(const Request &request)
{
    enum Answer { mayStart = 2, mayNot };
    return {isOwnOpenWorld(request) && request.world->isReady() ? mayStart : mayNot};
}

Reply startGame(const Request &request)
{
    return {request.world->start(request.player.id, request.form) ? 1 : Page::refused};
}

Reply loadGame(const Request &request)
{
    constexpr int everything = 1;
    const World &world = *request.world;
    if (world.state == World::open)
        return {Page::refused};
    request.world->dropAbsent(request.player.id, request.player.seen);
    Json header = settingKeys(world).add(slotKeys(request, world));
    for (int place = 1; place <= 8; ++place)
        header.add("playerStatus" + std::to_string(place), world.slots[place - 1].status)
            .add("playerSkips" + std::to_string(place), 0)
            .add("playerSkipCheck" + std::to_string(place), 0);
    for (const char *unused : {"lastEnterPlayer", "lastEnterTime", "totalSkips"})
        header.add(unused, 0);
    header.add("playersPlaying", world.playersTotal)
        .add("playerTurn", world.turn)
        .add("gameTurnNumber", world.month)
        .add("gamePlayTime", world.timeLeft().count())
        .add("initiateTurn", world.worldMoves)
        .add("totalMessages", messagesOf(request, everything).size())
        .add("gameStatus", world.state);
    return {.user = header, .open = Json().add("data", request.world->load(request.player.id))};
}

Reply takeGame(const Request &request) { return {request.world->takeGame(request.player.id, request.form) ? 1 : 2}; }

/// Writes the end of a match into the profiles of its players.
void settle(Players &players, const World &world)
{
    for (const Slot &slot : world.slots)
        if (Player *player = players.find(slot.player)) {
            const bool hasWon = slot.status == fate::winner, isDraw = slot.status == fate::draw;
            ++(hasWon ? player->wins : isDraw ? player->draws : player->losts);
            player->score += hasWon ? 50 : isDraw ? 10 : 0;
        }
}

Reply report(const Request &request)
{
    const Fields &form = request.form;
    const bool wasOver = request.world->state > World::running;
    const bool isTrue =
        request.world->report(number(form, "playerID"), number(form, "playerStatus"), number(form, "conquestCountry"));
    if (!wasOver && request.world->state > World::running)
        settle(request.records.players, *request.world);
    return {isTrue ? 1 : 2};
}

constexpr int left = 1; ///< who isn't in a world has left it

constexpr Page pages[] = {
    {"world_create", create},
    {"worlds_search", search},
    {"worlds_continue_play", ownWorlds},
    {"game_load_history", history},
    {"world_join", join, Page::world, 2},
    {"world_reload", reload, Page::world},
    {"world_repair_duplicate", reload, Page::world}, // no two players have one country here
    {"world_delete", removeWorld, Page::world, 2},
    {"world_select_country", chooseCountry, Page::ownWorld},
    {"world_kick", kick, Page::ownWorld},
    {"world_leave", leave, Page::ownWorld, left},
    {"game_check", checkGame, Page::ownWorld},
    {"game_create", startGame, Page::ownWorld},
    {"game_get_data", loadGame, Page::ownWorld},
    {"game_update_data", takeGame, Page::ownWorld},
    {"game_update_player_status", report, Page::ownWorld},
    {"message_sent", sendMessage, Page::ownWorld, 3},
    {"messages_get", listMessages, Page::ownWorld},
};

} // namespace

std::span<const Page> worldPages() { return pages; }

} // namespace game_server
