#pragma once

#include "pages.h"

#include <span>

namespace game_server {

struct Request {
    Records &records;
    Player &player; ///< who asks
    const Fields &form;
    World *world; ///< that the form names; never missing on a page about a world
};

struct Reply {
    int success = 1;
    Json user = {}; ///< sealed for the game
    Json open = {}; ///< beside it, for all to read
};

struct Page {
    enum About { anything, world, ownWorld };

    std::string_view name; ///< without what all pages share
    Reply (*answer)(const Request &);
    About about = anything;
    int refusal = refused; ///< when there is no such world, or the player has no place in it

    static constexpr int refused = 99; ///< a number that no page gives a meaning of its own
};

std::span<const Page> playerPages();
std::span<const Page> worldPages();

/// A player's profile, its keys written by one of the functions below. An address is shown to its owner only.
Json profile(const Request &request, const Player &player, const std::function<std::string(std::string)> &key,
             const std::string &address = "");
inline std::string plainKey(std::string key) { return key; }
/// "wins" becomes "playerWins".
std::string playerKey(std::string key);
/// How the lists of players mark a friend: 2, or 1 when he has yet to agree.
int friendMark(const Request &request, int player);

/// The rows of the page that the form asks for, counted from 1, and how many rows all pages have.
Reply pageOf(const Request &request, const std::vector<Json> &rows, std::string_view totalKey, std::string_view rowsKey,
             std::size_t length = 10);

} // namespace game_server
