#include "players.h"

namespace game_server {

Player &Players::of(const std::string &device)
{
    constexpr int firstID = 1001; // 4 as the winner of a world stands for a draw
    const int id = devices.try_emplace(device, firstID + count()).first->second;
    return players.try_emplace(id, Player{.id = id, .language = 1}).first->second;
}

Player *Players::find(int id)
{
    const auto found = players.find(id);
    return found == players.end() ? nullptr : &found->second;
}

Player *Players::find(const std::function<bool(const Player &)> &isHim)
{
    const auto found = std::ranges::find_if(players, [&](const auto &entry) { return isHim(entry.second); });
    return found == players.end() ? nullptr : &found->second;
}

std::vector<const Player *> Players::all() const
{
    std::vector<const Player *> list;
    for (const auto &[id, player] : players)
        list.push_back(&player);
    return list;
}

int Players::rank(const Player &player) const
{
    return 1 + static_cast<int>(std::ranges::count_if(
                   players, [&](const auto &entry) { return entry.second.score > player.score; }));
}

void Players::part(int player, int other)
{
    requests.erase({player, other});
    requests.erase({other, player});
}

Friendship Players::between(int player, int other) const
{
    const bool hasAsked = requests.contains({player, other}), wasAsked = requests.contains({other, player});
    return hasAsked && wasAsked ? Friendship::friends
           : hasAsked           ? Friendship::hasAsked
           : wasAsked           ? Friendship::wasAsked
                                : Friendship::none;
}

int Players::friendsOf(int player) const
{
    return static_cast<int>(std::ranges::count_if(
        players, [&](const auto &entry) { return between(player, entry.first) == Friendship::friends; }));
}

} // namespace game_server
