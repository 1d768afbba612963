#include "world.h"

#include <algorithm>

namespace game_server {

static std::size_t hashOf(const Fields &form)
{
    std::string all;
    for (const auto &[field, value] : form)
        all += field + '=' + value + '&';
    return std::hash<std::string>()(all);
}

int World::joined() const { return static_cast<int>(slots.size() - std::ranges::count(slots, 0, &Slot::player)); }

Slot *World::slotOf(int player)
{
    const auto found = std::ranges::find(slots, player, &Slot::player);
    return player == 0 || found == slots.end() ? nullptr : &*found;
}

int World::join(int player, const std::string &typedPassword)
{
    enum Refusal { full = 3, wrongPassword, started, removedBefore };
    if (slotOf(player))
        return 0;
    if (removed.contains(player))
        return removedBefore;
    if (state != open)
        return started;
    if (joined() == playersTotal)
        return full;
    if (password.isSet() && !password.is(typedPassword))
        return wrongPassword;
    std::ranges::find(slots, 0, &Slot::player)->player = player;
    return 0;
}

void World::chooseCountry(int player, int country)
{
    if (state == open && country >= 1 && country <= 50 && std::ranges::count(slots, country, &Slot::country) == 0)
        slotOf(player)->country = country;
}

void World::remove(int player)
{
    if (Slot *slot = slotOf(player))
        *slot = {};
}

bool World::isReady() const
{
    return state == open && joined() == playersTotal &&
           std::ranges::all_of(slots, [](const Slot &slot) { return slot.player == 0 || slot.country != 0; });
}

bool World::start(int player, const Fields &form)
{
    Slot &slot = *slotOf(player);
    const std::size_t hash = hashOf(form);
    if (hash == slot.lastGame)
        return true;
    if (player != creator || !isReady() || text(form, "gameData").empty())
        return false;
    slot.lastGame = hash;
    game = text(form, "gameData");
    state = running;
    turn = month = 1;
    beginTurn();
    return true;
}

const std::string &World::load(int player)
{
    if (state == running && slots[turn - 1].player == player)
        loadedBy = player;
    else if (loadedBy == player)
        loadedBy = 0;
    return game;
}

bool World::takeGame(int player, const Fields &form)
{
    Slot &slot = *slotOf(player);
    const std::size_t hash = hashOf(form);
    if (hash == slot.lastGame)
        return true;
    const int nextTurn = number(form, "playerTurn"), nextMonth = number(form, "gameTurnNumber");
    if (state != running || player != loadedBy || nextTurn < 1 || nextTurn > playersTotal || nextMonth < month ||
        nextMonth > month + 1 || text(form, "gameData").empty())
        return false;
    slot.lastGame = hash;
    game = text(form, "gameData");
    turn = nextTurn;
    month = nextMonth;
    worldMoves = false;
    for (int place = 1; place <= playersTotal; ++place)
        if (number(form, "playerStatus" + std::to_string(place)) == fate::out)
            slots[place - 1].status = fate::out;
    loadedBy = 0;
    beginTurn();
    return true;
}

bool World::report(int player, int status, int conquests)
{
    Slot *slot = slotOf(player);
    if (state == open || !slot)
        return false;
    if (state != running) // somebody else was faster
        return true;
    if (status == fate::out && slot->status == fate::playing) {
        slot->status = fate::out;
        handOn();
    } else if (status == fate::winner) {
        end(won, player, conquests);
    } else if (status == fate::draw && playing() <= 1) {
        end(drawn, fate::draw, 0);
    }
    return status == fate::out || state != running;
}

int World::playing() const
{
    return static_cast<int>(std::ranges::count_if(
        slots, [](const Slot &slot) { return slot.player != 0 && slot.status == fate::playing; }));
}

void World::end(State how, int who, int conquests)
{
    state = how;
    winner = who;
    winnerConquests = conquests;
    for (Slot &slot : slots)
        if (slot.player != 0)
            slot.status = how == drawn ? fate::draw : slot.player == who ? fate::winner : fate::out;
}

/// Passes over the players who are out. When nobody is left the turn stays where it is.
void World::handOn()
{
    if (playing() == 0)
        return;
    while (slots[turn - 1].status != fate::playing) {
        worldMoves = worldMoves || turn == playersTotal;
        turn = turn % playersTotal + 1;
        turnSince = std::chrono::steady_clock::now();
    }
}

void World::beginTurn()
{
    turnSince = std::chrono::steady_clock::now();
    handOn();
}

std::chrono::minutes World::turnLimit() const
{
    using namespace std::chrono_literals;
    static constexpr std::chrono::minutes limits[] = {0min, 5min, 10min, 15min, 20min, 30min, 45min, 60min, 3h,
                                                      6h,   12h,  24h,   48h,   72h,   96h,   120h,  144h,  168h};
    return limits[turnTime];
}

std::chrono::seconds World::timeLeft() const
{
    const auto left = turnSince + turnLimit() - std::chrono::steady_clock::now();
    return std::max(std::chrono::seconds(0), std::chrono::duration_cast<std::chrono::seconds>(left));
}

void World::dropAbsent(int askedBy, std::chrono::steady_clock::time_point now)
{
    constexpr int mostTurnTimes = 3;
    if (state != running || slots[turn - 1].player == askedBy || playing() < 2 ||
        now - turnSince < mostTurnTimes * turnLimit())
        return;
    slots[turn - 1].status = fate::outByServer;
    loadedBy = 0;
    handOn();
}

} // namespace game_server
