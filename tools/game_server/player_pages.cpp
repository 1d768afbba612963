#include "page.h"

#include <cctype>

namespace game_server {
namespace {

// What the player is and is called

/// A new address waits for its owner's word. Without a mailbox his next connect is taken for it.
constexpr int unconfirmed = 7;

bool isNickname(const std::string &name)
{
    return !name.empty() && name.size() <= 30 && std::ranges::all_of(name, [](unsigned char letter) {
        return letter < 128 && (std::isalnum(letter) || letter == ' ' || letter == '-');
    });
}

bool isTaken(const Request &request, const std::string &nickname)
{
    return request.records.players.find(
        [&](const Player &other) { return other.nickname == nickname && other.id != request.player.id; });
}

bool isAddress(const std::string &address)
{
    const auto at = address.find('@');
    return at != address.npos && at > 0 && at + 1 < address.size() && at == address.rfind('@') &&
           address.size() <= 250 &&
           std::ranges::all_of(address, [](unsigned char letter) { return letter > ' ' && letter <= '~'; });
}

Reply connect(const Request &request)
{
    auto &[records, player, form, world] = request;
    const std::string &wish = text(form, "nickname");
    if (player.nickname.empty())
        player.nickname = isNickname(wish) && !isTaken(request, wish) ? wish : "Player " + std::to_string(player.id);
    player.connected = player.seen;
    player.language = std::max(number(form, "langID"), 1);
    if (player.contactAllow == unconfirmed)
        player.contactAllow = 1;

    const auto running =
        std::ranges::count_if(records.worlds, [](const auto &entry) { return entry.second.state == World::running; });
    return {.user = profile(request, player, plainKey, player.contactAddress)
                        .add("uID", player.id)
                        .add("totalPlayers", records.players.count())
                        .add("totalActiveGames", running)};
}

Reply changeNickname(const Request &request)
{
    enum Refusal { taken = 2, notAllowed };
    const std::string &nickname = text(request.form, "nickname");
    if (!isNickname(nickname))
        return {notAllowed};
    if (isTaken(request, nickname))
        return {taken};
    request.player.nickname = nickname;
    return {};
}

Reply setAddress(const Request &request)
{
    const std::string &address = text(request.form, "contactOption");
    if (!isAddress(address))
        return {2};
    request.player.contactAddress = address;
    request.player.contactAllow = unconfirmed;
    return {};
}

Reply chooseLetters(const Request &request)
{
    const int choice = number(request.form, "contactAllow");
    if (request.player.contactAddress.empty() || choice < 1 || choice > 4)
        return {Page::refused};
    request.player.contactAllow = choice;
    return {};
}

Reply listPlayers(const Request &request)
{
    const Players &players = request.records.players;
    std::vector<const Player *> list = players.all();
    std::ranges::stable_sort(list, std::greater(), &Player::score);
    if (number(request.form, "filterOption") == 3)
        std::ranges::stable_sort(list, std::greater(), &Player::seen);
    std::vector<Json> rows;
    for (const Player *player : list)
        rows.push_back(profile(request, *player, playerKey)
                           .add("playerID", player->id)
                           .add("playerAreFriends", friendMark(request, player->id)));
    return pageOf(request, rows, "totalPlayers", "PlayersData");
}

// Friends

/// Asks for a friendship, or agrees to one: friends are two who have asked each other.
Reply befriend(const Request &request)
{
    const int other = std::max(number(request.form, "invitePlayerID"), number(request.form, "approvedPlayerID"));
    if (other == request.player.id || !request.records.players.find(other))
        return {Page::refused};
    request.records.players.befriend(request.player.id, other);
    return {};
}

Reply removeFriend(const Request &request)
{
    request.records.players.part(request.player.id, number(request.form, "removePlayerID"));
    return {};
}

Reply listFriends(const Request &request)
{
    const int filter = number(request.form, "filterOption");
    std::vector<Json> rows;
    for (const Player *player : request.records.players.all()) {
        const Friendship friendship = request.records.players.between(request.player.id, player->id);
        const bool areFriends = friendship == Friendship::friends;
        if (friendship != Friendship::none && (filter < 2 || areFriends == (filter == 2)))
            rows.push_back(profile(request, *player, plainKey)
                               .add("id", player->id)
                               .add("friendID", player->id)
                               .add("friendStatus", static_cast<int>(friendship))
                               .add("friendBonus", 0));
    }
    return pageOf(request, rows, "totalFriends", "FriendsData");
}

// The account that brings a profile to another device

Player *withAddress(const Request &request)
{
    const std::string &email = text(request.form, "email");
    return email.empty()
               ? nullptr
               : request.records.players.find([&](const Player &player) { return player.account.email == email; });
}

Reply linkAccount(const Request &request)
{
    enum Refusal { linkedAlready = 3, checkAddress, checkPassword, addressTaken };
    const std::string &email = text(request.form, "email"), &password = text(request.form, "password");
    AccountLink &account = request.player.account;
    if (!account.email.empty())
        return {account.email == email && account.password.is(password) ? 1 : linkedAlready};
    if (!isAddress(email))
        return {checkAddress};
    if (password.empty())
        return {checkPassword};
    if (withAddress(request))
        return {addressTaken};
    account.email = email;
    account.password.set(password);
    return {};
}

Reply loadAccount(const Request &request)
{
    const Player *owner = withAddress(request);
    if (!owner || !owner->account.password.is(text(request.form, "password")))
        return {3};
    request.records.players.giveDevice(text(request.form, "deviceUniqueID"), *owner);
    return {};
}

Reply sendResetCode(const Request &request)
{
    Player *owner = withAddress(request);
    if (!owner)
        return {3};
    request.records.writeTo(owner->account.email, "Your code: " + owner->account.makeResetCode());
    return {};
}

Reply sendNewPassword(const Request &request)
{
    Player *owner = withAddress(request);
    if (!owner)
        return {3};
    if (!owner->account.takeResetCode(text(request.form, "generatedCode")))
        return {4};
    const std::string password = randomDigits(12);
    owner->account.password.set(password);
    request.records.writeTo(owner->account.email, "Your new password: " + password);
    return {};
}

constexpr Page pages[] = {
    {"connect", connect},
    {"edit_nickname", changeNickname},
    {"notifications_contact_allow1", setAddress},
    {"notifications_contact_allow2", chooseLetters},
    {"players_list_get", listPlayers},
    {"friend_send_invite", befriend},
    {"friend_approved", befriend},
    {"friend_remove", removeFriend},
    {"friend_list_get", listFriends},
    {"android_account_connect_torvane", linkAccount},
    {"android_account_load_torvane", loadAccount},
    {"android_account_forgot_one_torvane", sendResetCode},
    {"android_account_forgot_two_torvane", sendNewPassword},
};

} // namespace

std::span<const Page> playerPages() { return pages; }

} // namespace game_server
