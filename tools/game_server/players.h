#pragma once

#include "account_link.h"

#include <algorithm>
#include <chrono>
#include <functional>
#include <map>
#include <set>
#include <vector>

namespace game_server {

using Moment = std::chrono::steady_clock::time_point;

struct Player {
    int id = 0;
    std::string nickname; ///< empty until he connects
    int wins = 0, losts = 0, draws = 0, score = 0, language = 0;
    std::string contactAddress;
    int contactAllow = 0; ///< 0 no address, 7 an address that waits for the next connect, 1 to 4 what to write about
    AccountLink account;
    Moment connected = std::chrono::steady_clock::now(), seen = connected; ///< or the start of the server

    static void fields(auto &self, auto &&visit)
    {
        visit(self.id, self.nickname, self.wins, self.losts, self.draws, self.score, self.language, self.contactAddress,
              self.contactAllow, self.account);
    }
};

/// How a player stands to another one, in the numbers of the list of friends.
enum class Friendship { none, hasAsked, friends, wasAsked };

/// Everybody who ever asked the server for something.
class Players {
public:
    /// The player of that device; a new device brings a new player.
    Player &of(const std::string &device);
    /// From now on the device is that player's.
    void giveDevice(const std::string &device, const Player &player) { devices[device] = player.id; }

    /// nullptr when there is none.
    Player *find(int id);
    /// The first player for whom that is true.
    Player *find(const std::function<bool(const Player &)> &isHim);
    std::vector<const Player *> all() const;
    int count() const { return static_cast<int>(players.size()); }
    /// 1 for the best.
    int rank(const Player &player) const;

    void befriend(int player, int other) { requests.insert({player, other}); }
    void part(int player, int other);
    Friendship between(int player, int other) const;
    int friendsOf(int player) const;

    static void fields(auto &self, auto &&visit) { visit(self.players, self.devices, self.requests); }

private:
    std::map<int, Player> players;
    std::map<std::string, int> devices;
    std::set<std::pair<int, int>> requests; ///< who asked whom
};

} // namespace game_server
