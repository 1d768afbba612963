#pragma once

#include "json.h"
#include "players.h"
#include "world.h"

#include "online/cipher.h"

namespace game_server {

/// Takes what a server with a mailbox would write to an address.
using Letters = std::function<void(const std::string &address, const std::string &letter)>;

/// All that the server knows. It is gone when the server stops.
struct Records {
    Players players;
    std::map<int, World> worlds;
    int lastWorld = 0, lastMessage = 0;
    Letters writeTo;
};

/// The pages of the game server, without a network.
class GameServer {
public:
    GameServer(OnlineSettings onlineSettings, Letters letters);

    /// What a page replies to a form: "android_multiplayer_connect.php". Nothing when there is no such page.
    std::string answer(std::string_view page, const Fields &form);

private:
    OnlineSettings settings;
    Records records;
};

} // namespace game_server
