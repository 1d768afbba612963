#pragma once

#include "json.h"
#include "players.h"
#include "storage.h"
#include "world.h"

#include "online/cipher.h"

namespace game_server {

/// Takes what a server with a mailbox would write to an address.
using Letters = std::function<void(const std::string &address, const std::string &letter)>;

/// All that the server knows.
struct Records {
    Players players;
    std::map<int, World> worlds;
    int lastWorld = 0, lastMessage = 0;
    Letters writeTo;

    /// The worlds are stored one by one.
    static void fields(auto &self, auto &&visit) { visit(self.players, self.lastWorld, self.lastMessage); }
};

/// The pages of the game server, without a network.
class GameServer {
public:
    /// Goes on with what stands in the folder, and keeps it up to date there; without one it forgets everything at the
    /// end. Throws when a file can't be read: to start anew would cost the players their matches.
    GameServer(OnlineSettings onlineSettings, Letters letters, const std::filesystem::path &folder = {});

    /// What a page replies to a form: "android_multiplayer_connect.php". Nothing when there is no such page.
    std::string answer(std::string_view page, const Fields &form);

private:
    void store(int world);

    OnlineSettings settings;
    Records records;
    Storage storage;
};

} // namespace game_server
