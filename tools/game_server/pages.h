#pragma once

#include "form.h"
#include "storage.h"

#include "online/cipher.h"

#include <filesystem>
#include <functional>

namespace game_server {

/// Takes what a server with a mailbox would write to an address.
using Letters = std::function<void(const std::string &address, const std::string &letter)>;

/// The pages of the game server, without a network.
class GameServer {
public:
    /// Goes on with the records in the folder; without one it forgets everything at the end. Throws when they can't be
    /// read: to start anew would cost the players their matches.
    GameServer(OnlineSettings onlineSettings, Letters letters, const std::filesystem::path &folder = {});

    /// What a page replies to a form: "android_multiplayer_connect.php". Nothing when there is no such page. Throws
    /// when the outcome can't be stored; then nothing has happened.
    std::string answer(std::string_view page, const Fields &form);

    /// The seconds since the server's start.
    std::function<int()> clock;

private:
    OnlineSettings settings;
    Letters writeTo;
    Storage data;
};

} // namespace game_server
