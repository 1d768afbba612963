#include "page.h"
#include "password.h"

#include <QRegularExpression>

namespace game_server {
namespace {

bool isWhole(const QString &text, const char *pattern)
{
    return QRegularExpression(QRegularExpression::anchoredPattern(pattern)).match(text).hasMatch();
}

// What the player is and is called

/// A new address waits for its owner's word. Without a mailbox his next connect is taken for it.
constexpr int unconfirmed = 7;

bool isNickname(const QString &name) { return isWhole(name, "(?! *$)[A-Za-z0-9 -]{1,30}"); }
bool isAddress(const QString &address) { return address.size() <= 250 && isWhole(address, "[!-?A-~]+@[!-?A-~]+"); }

/// Names that differ only in blanks or capitals pass for each other.
bool isTaken(const Request &request, const QString &nickname)
{
    return request.data.number(R"(SELECT count(*) FROM player
                                  WHERE replace(nickname, ' ', '') = replace(?, ' ', '') COLLATE NOCASE AND id <> ?)",
                               {nickname, request.player}) > 0;
}

/// What a new player wishes to be called, else "Player 1003": with more digits when somebody has taken that, too.
QString freeNickname(const Request &request)
{
    QString name = text(request.form, "nickname"), digits = QString::number(request.player);
    for (; !isNickname(name) || isTaken(request, name); digits += randomDigits(1))
        name = "Player " + digits;
    return name;
}

Reply connect(const Request &request)
{
    auto &[data, form, player, now, world] = request;
    data.run(R"(UPDATE player SET nickname = iif(nickname = '', ?, nickname), language = ?,
                                  contactAllow = iif(contactAllow = ?, 1, contactAllow) WHERE id = ?)",
             {freeNickname(request), std::max(number(form, "langID"), 1), unconfirmed, player});
    data.run("UPDATE presence SET connected = seen WHERE player = ?", {player});
    return {.user = merged(profile(request, player),
                           {{"uID", player},
                            {"contactOption",
                             data.row("SELECT contactOption FROM player WHERE id = ?", {player})["contactOption"]},
                            {"totalPlayers", data.number("SELECT count(*) FROM player")},
                            {"totalActiveGames", data.number("SELECT count(*) FROM world WHERE gameStarted = 1")}})};
}

Reply changeNickname(const Request &request)
{
    enum Refusal { taken = 2, notAllowed };
    const QString nickname = text(request.form, "nickname");
    if (!isNickname(nickname))
        return {notAllowed};
    if (isTaken(request, nickname))
        return {taken};
    request.data.run("UPDATE player SET nickname = ? WHERE id = ?", {nickname, request.player});
    return {};
}

Reply setAddress(const Request &request)
{
    const QString address = text(request.form, "contactOption");
    if (!isAddress(address))
        return {2};
    request.data.run("UPDATE player SET contactOption = ?, contactAllow = ? WHERE id = ?",
                     {address, unconfirmed, request.player});
    return {};
}

Reply chooseLetters(const Request &request)
{
    const int choice = number(request.form, "contactAllow");
    const bool hasAddress =
        request.data.number("SELECT contactOption <> '' FROM player WHERE id = ?", {request.player}) > 0;
    if (!hasAddress || choice < 1 || choice > 4)
        return {Page::refused};
    request.data.run("UPDATE player SET contactAllow = ? WHERE id = ?", {choice, request.player});
    return {};
}

Reply listPlayers(const Request &request)
{
    return pageOf(
        request,
        request.data.run(R"(SELECT id FROM player LEFT JOIN presence ON player = id
                            ORDER BY iif(? = 3, ifnull(seen, 0), 0) DESC, score DESC, id)",
                         {number(request.form, "filterOption")}),
        [&](const QJsonObject &found) { return profile(request, found["id"].toInt(), playerKey); }, "totalPlayers",
        "PlayersData");
}

// Friends

/// Asks for a friendship, or agrees to one: friends are two who have asked each other.
Reply befriend(const Request &request)
{
    enum Status { hasAsked = 1, friends, wasAsked };
    auto &[data, form, player, now, world] = request;
    const int other = std::max(number(form, "invitePlayerID"), number(form, "approvedPlayerID"));
    if (other == player || data.number("SELECT count(*) FROM player WHERE id = ?", {other}) == 0)
        return {Page::refused};
    const bool bothWant =
        data.number("SELECT status FROM friend WHERE player = ? AND other = ?", {player, other}) >= friends;
    data.run("REPLACE INTO friend VALUES (?1, ?2, ?3), (?2, ?1, ?4)",
             {player, other, bothWant ? friends : hasAsked, bothWant ? friends : wasAsked});
    return {};
}

Reply removeFriend(const Request &request)
{
    request.data.run("DELETE FROM friend WHERE (player = ?1 AND other = ?2) OR (player = ?2 AND other = ?1)",
                     {request.player, number(request.form, "removePlayerID")});
    return {};
}

Reply listFriends(const Request &request)
{
    return pageOf(
        request,
        request.data.run(R"(SELECT other AS id, other AS friendID, status AS friendStatus, 0 AS friendBonus FROM friend
                            WHERE player = ?1 AND (?2 < 2 OR (status = 2) = (?2 = 2)) ORDER BY other)",
                         {request.player, number(request.form, "filterOption")}),
        [&](const QJsonObject &found) { return merged(profile(request, found["id"].toInt()), found); }, "totalFriends",
        "FriendsData");
}

// The account that brings a profile to another device

/// The address that the form names. Many a keyboard begins it with a capital and ends it with a blank.
QString address(const Request &request) { return text(request.form, "email").trimmed(); }

/// Who has linked his profile to that address. Older profiles may differ in nothing but capitals.
QJsonObject owner(const Request &request)
{
    return request.data.row(R"(SELECT id, email, password FROM player WHERE email = ?1 COLLATE NOCASE AND email <> ''
                               ORDER BY email <> ?1)",
                            {address(request)});
}

Reply linkAccount(const Request &request)
{
    enum Refusal { linkedAlready = 3, checkAddress, checkPassword, addressTaken };
    const QString email = address(request), password = text(request.form, "password");
    const QJsonObject found = owner(request);
    if (request.data.number("SELECT email <> '' FROM player WHERE id = ?", {request.player}) > 0) {
        const bool isSame = found["id"] == request.player &&
                            tryPassword(request, password, found["password"].toString()) == Guess::right;
        return {isSame ? 1 : linkedAlready};
    }
    if (!isAddress(email))
        return {checkAddress};
    if (password.isEmpty())
        return {checkPassword};
    if (!found.isEmpty())
        return {addressTaken};
    request.data.run("UPDATE player SET email = ?, password = ? WHERE id = ?",
                     {email, sealed(password), request.player});
    return {};
}

Reply loadAccount(const Request &request)
{
    enum Refusal { wrong = 3, tooOften };
    const QJsonObject found = owner(request);
    const Guess guess = found.isEmpty()
                            ? Guess::wrong
                            : tryPassword(request, text(request.form, "password"), found["password"].toString());
    if (guess != Guess::right)
        return {guess == Guess::wrong ? wrong : tooOften};
    request.data.run("UPDATE device SET player = ? WHERE id = ?",
                     {found["id"].toInt(), text(request.form, "deviceUniqueID")});
    return {};
}

/// A code serves once, and is void after five wrong ones or when there is a newer one.
Reply sendResetCode(const Request &request)
{
    constexpr int tries = 5;
    const QJsonObject found = owner(request);
    if (found.isEmpty())
        return {3};
    const QString code = randomDigits(8);
    request.data.run("REPLACE INTO resetCode VALUES (?, ?, ?)", {found["id"].toInt(), code, tries});
    return {.address = found["email"].toString(), .letter = "Your code: " + code};
}

Reply sendNewPassword(const Request &request)
{
    const QJsonObject found = owner(request);
    const int player = found["id"].toInt();
    if (found.isEmpty())
        return {3};
    const bool isRight = request.data.number("SELECT triesLeft > 0 AND code = ? FROM resetCode WHERE player = ?",
                                             {text(request.form, "generatedCode"), player}) > 0;
    request.data.run("UPDATE resetCode SET triesLeft = iif(?, 0, triesLeft - 1) WHERE player = ?", {isRight, player});
    if (!isRight)
        return {4};
    const QString password = randomDigits(12);
    request.data.run("UPDATE player SET password = ? WHERE id = ?", {sealed(password), player});
    return {.address = found["email"].toString(), .letter = "Your new password: " + password};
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
