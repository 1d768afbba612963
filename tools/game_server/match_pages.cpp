#include "page.h"

#include "online/compress_string.h"
#include "online/match.h"
#include "state/save_text.h"

#include <QCryptographicHash>

#include <algorithm>

namespace game_server {
namespace {

constexpr int running = 1; // gameStarted: 0 before, and the fate of its winner when the match is over

QJsonObject matchOf(const Request &request)
{
    return request.data.row(R"(SELECT gameStarted, gameTurnNumber, initiateTurn, worldTurnTime, worldWinConditions,
                                      player AS onTurn, ifnull(moment, 0) AS began
                               FROM world LEFT JOIN slot ON slot.world = worldID AND place = playerTurn
                                          LEFT JOIN turnBegan ON turnBegan.world = worldID WHERE worldID = ?)",
                            {request.world});
}

bool isIn(const Request &request, int player)
{
    return request.data.number("SELECT count(*) FROM slot WHERE world = ? AND player = ? AND status = ?",
                               {request.world, player, fate::playing}) > 0;
}

/// How many have neither lost nor left, without that player.
int othersIn(const Request &request, int player)
{
    return request.data.number("SELECT count(*) FROM slot WHERE world = ? AND player <> ? AND status = ?",
                               {request.world, player, fate::playing});
}

void dropOut(const Request &request, int player)
{
    request.data.run("UPDATE slot SET status = ? WHERE world = ? AND player = ? AND status = ?",
                     {fate::out, request.world, player, fate::playing});
}

// The turn

/// The place of the next player who is in: his own when he is alone, and also when nobody is left.
int placeAfter(const Request &request, int place)
{
    const int next =
        request.data.number("SELECT place FROM slot WHERE world = ? AND status = ? ORDER BY place <= ?, place",
                            {request.world, fate::playing, place});
    return next > 0 ? next : place;
}

/// Its time starts anew, and no device has its game yet.
void beginTurn(const Request &request)
{
    request.data.run("REPLACE INTO turnBegan VALUES (?, ?)", {request.world, request.now});
    request.data.run("DELETE FROM loaded WHERE world = ?", {request.world});
}

/// Whether this device has the game of the turn. Another one of the same player may still have that of a month before.
bool hasLoaded(const Request &request)
{
    return request.data.number("SELECT count(*) FROM loaded WHERE world = ? AND device = ?",
                               {request.world, text(request.form, "deviceUniqueID")}) > 0;
}

/// Whoever is out doesn't keep the turn, nor may he send the game that he has loaded for it.
void passOver(const Request &request)
{
    auto &[data, form, player, now, world] = request;
    const int place = data.number(R"(SELECT place FROM world JOIN slot ON slot.world = worldID AND place = playerTurn
                                     WHERE worldID = ? AND status <> ?)",
                                  {world, fate::playing});
    const int next = placeAfter(request, place);
    if (next == place || place == 0)
        return;
    data.run("UPDATE world SET playerTurn = ?, initiateTurn = max(initiateTurn, ?) WHERE worldID = ?",
             {next, next < place, world});
    beginTurn(request);
}

/// The letter for the player who has the turn now, unless he has passed it to himself.
Reply letterToNext(const Request &request)
{
    const int next = matchOf(request)["onTurn"].toInt();
    return next == request.player ? Reply() : letterTo(request, next, turnStarts);
}

/// A game as the devices send it; an empty one when they can't read it.
GameStateData unpacked(const QString &game)
{
    const auto text = unpackGame(game.toStdString());
    std::string reason;
    return (text ? gameStateFrom(*text, reason) : std::nullopt).value_or(GameStateData());
}

GameStateData storedGame(const Request &request)
{
    return unpacked(request.data.row("SELECT game FROM world WHERE worldID = ?", {request.world})["game"].toString());
}

/// Nobody can load a game that lacks the country of a player: it would end the match for all.
bool isWhole(const Request &request, const GameStateData &game)
{
    return std::ranges::all_of(
        request.data.run("SELECT country FROM slot WHERE world = ?", {request.world}), [&](const QJsonObject &slot) {
            return std::ranges::count(game.tblCountry, slot["country"].toInt(), &TblCountry::PlayerID) > 0;
        });
}

/// Whose country has fallen is out. When somebody has raised it again, his device tells that the player is back: it
/// doesn't know who had surrendered.
void followCountries(const Request &request, const GameStateData &game)
{
    auto &[data, form, player, now, world] = request;
    for (const QJsonObject &slot :
         data.run("SELECT place, player, country, status FROM slot WHERE world = ?", {world})) {
        const int country = slot["country"].toInt(), place = slot["place"].toInt();
        if (Multiplayer::hasFallen(game, country))
            dropOut(request, slot["player"].toInt());
        else if (slot["status"] == fate::out && text(form, "playerStatus" + std::to_string(place)) == "0" &&
                 Multiplayer::hasFallen(storedGame(request), country))
            data.run(R"(UPDATE slot SET status = ? WHERE world = ? AND place = ?
                        AND player NOT IN (SELECT player FROM removed WHERE removed.world = slot.world))",
                     {fate::playing, world, place});
    }
}

QString fingerprint(const Fields &form)
{
    QCryptographicHash hash(QCryptographicHash::Sha256);
    for (const auto &[field, value] : form)
        hash.addData(QByteArray::fromStdString(field + '=' + value + '&'));
    return hash.result().toHex();
}

/// Whether the player's last game came with the same form: he never heard that it was taken.
bool isSentAgain(const Request &request)
{
    return request.data.number("SELECT count(*) FROM slot WHERE world = ? AND player = ? AND lastGame = ?",
                               {request.world, request.player, fingerprint(request.form)}) > 0;
}

/// Stores what a player has sent, and gives the turn to the next one after that place. When all have had theirs and the
/// month hasn't moved, the next to pass moves it.
void storeGame(const Request &request, int place, int month)
{
    auto &[data, form, player, now, world] = request;
    const int next = placeAfter(request, place);
    data.run(R"(UPDATE world SET gameStarted = ?1, playerTurn = ?2, gameTurnNumber = ?3, game = ?4,
                                 initiateTurn = (?5 AND gameTurnNumber = ?3) WHERE worldID = ?6)",
             {running, next, month, text(form, "gameData"), next <= place, world});
    data.run("UPDATE slot SET lastGame = ? WHERE world = ? AND player = ?", {fingerprint(form), world, player});
    beginTurn(request);
}

bool mayStart(const Request &request)
{
    return request.data.number(R"(SELECT gameStarted = 0 AND creatorUID = ? AND NOT EXISTS (
                                      SELECT 1 FROM slot WHERE world = worldID AND (player IS NULL OR country = 0))
                                  FROM world WHERE worldID = ?)",
                               {request.player, request.world}) > 0;
}

Reply checkGame(const Request &request)
{
    enum Answer { yes = 2, no };
    return {mayStart(request) ? yes : no};
}

Reply startGame(const Request &request)
{
    if (isSentAgain(request))
        return {};
    if (!mayStart(request) || !isWhole(request, unpacked(text(request.form, "gameData"))))
        return {Page::refused};
    storeGame(request, 0, 1);
    return {};
}

Reply takeGame(const Request &request)
{
    constexpr int refused = 2;
    auto &[data, form, player, now, world] = request;
    if (isSentAgain(request))
        return {};
    const QJsonObject match = matchOf(request);
    const int month = number(form, "gameTurnNumber");
    const int monthsOn = month - match["gameTurnNumber"].toInt();
    if (match["gameStarted"] != running || match["onTurn"] != player || !hasLoaded(request) || monthsOn < 0 ||
        monthsOn > 1)
        return {refused};
    const GameStateData game = unpacked(text(form, "gameData"));
    if (!isWhole(request, game))
        return {refused};
    const int place = data.number("SELECT place FROM slot WHERE world = ? AND player = ?", {world, player});
    const bool isLast = match["initiateTurn"] == 1 || placeAfter(request, place) <= place;
    followCountries(request, game);
    storeGame(request, monthsOn == 1 && isLast ? 0 : place, month); // a new month begins with its first player
    return letterToNext(request);
}

int turnLimit(const QJsonObject &match)
{
    static constexpr int minutes[] = {0,   5,   10,   15,   20,   30,   45,   60,   180,
                                      360, 720, 1440, 2880, 4320, 5760, 7200, 8640, 10080};
    return 60 * minutes[match["worldTurnTime"].toInt()];
}

/// Who has not played for three turn times is out as soon as another player asks: nobody waits for ever. Gives the
/// letter for the next one.
Reply dropAbsent(const Request &request)
{
    const QJsonObject match = matchOf(request);
    const int late = match["onTurn"].toInt();
    if (match["gameStarted"] != running || late == request.player || othersIn(request, late) == 0 ||
        request.now - match["began"].toInt() < 3 * turnLimit(match))
        return {};
    request.data.run("UPDATE slot SET status = ? WHERE world = ? AND player = ?",
                     {fate::outByServer, request.world, late});
    passOver(request);
    return letterTo(request, matchOf(request)["onTurn"].toInt(), turnStarts);
}

/// A player fetches the game; if he has the turn, the next game is his to send.
Reply loadGame(const Request &request)
{
    auto &[data, form, player, now, world] = request;
    Reply reply = dropAbsent(request);
    const QJsonObject match = matchOf(request);
    if (match["gameStarted"] == 0)
        return {Page::refused};
    if (match["onTurn"] == player && !hasLoaded(request))
        data.run("INSERT INTO loaded VALUES (?, ?)", {world, text(form, "deviceUniqueID")});
    const int timeLeft = match["began"].toInt() + turnLimit(match) - now;
    const int messages = data.number("SELECT count(*) FROM message WHERE world = ?1 AND (sender = ?2 OR receiver = ?2)",
                                     {world, player});
    reply.user =
        merged(worldRecord(request, world), {{"gamePlayTime", std::max(timeLeft, 0)}, {"totalMessages", messages}});
    reply.open = {{"data", data.row("SELECT game FROM world WHERE worldID = ?", {world})["game"]}};
    return reply;
}

// The end

/// The devices find out who of those still in has won; it holds when what is stored here shows it, too. The game
/// is unpacked only where it decides: everybody waits for that.
bool hasWon(const Request &request, int player, int country)
{
    using namespace Multiplayer;
    auto &[data, form, asker, now, world] = request;
    const QJsonObject match = matchOf(request);
    const int condition = match["worldWinConditions"].toInt();
    if (!isIn(request, player))
        return false;
    if (condition == lastPlayerIn)
        return othersIn(request, player) == 0;
    if (const int conquests = conquestsToWin(condition))
        return hasConquered(storedGame(request), country, conquests);
    if (const int month = decisionTurn(condition); month == 0 || match["gameTurnNumber"].toInt() < month)
        return false;
    const GameStateData game = storedGame(request);
    return std::ranges::none_of(
        data.run("SELECT country FROM slot WHERE world = ? AND status = ?", {world, fate::playing}),
        [&](const QJsonObject &other) { return scoreOf(game, other["country"].toInt()) > scoreOf(game, country); });
}

/// Writes the end of the match into the profiles of its players, too.
void end(const Request &request, fate::Number how, int winner, int conquests)
{
    auto &[data, form, player, now, world] = request;
    data.run("UPDATE world SET gameStarted = ?, worldWinner = ?, winnerConquests = ? WHERE worldID = ?",
             {how, winner, conquests, world});
    data.run("UPDATE slot SET status = iif(?1 = ?2 OR player = ?3, ?1, max(status, ?4)) WHERE world = ?5",
             {how, fate::draw, winner, fate::out, world});
    data.run(R"(UPDATE player SET wins = wins + (status = ?1), draws = draws + (status = ?2),
                                  losts = losts + (status < ?1), score = score + 50 * (status = ?1) + 10 * (status = ?2)
                FROM slot WHERE world = ?3 AND slot.player = player.id)",
             {fate::winner, fate::draw, world});
}

/// What the device of a member tells of a player: out, winner, or a draw.
Reply report(const Request &request)
{
    constexpr int refused = 2;
    auto &[data, form, player, now, world] = request;
    const int about = number(form, "playerID"), status = number(form, "playerStatus");
    const QJsonObject match = matchOf(request);
    if (match["gameStarted"] == 0 || !isMember(request, about))
        return {refused};
    if (match["gameStarted"] != running) // somebody else was faster
        return {};
    if (status == fate::out) {
        // Who surrenders tells how many countries he holds. A defeat comes with 0, and counts once a game shows it.
        if (about == player && number(form, "conquestCountry") >= 1) {
            data.run("INSERT OR IGNORE INTO removed VALUES (?, ?)", {world, player});
            dropOut(request, player);
            passOver(request);
            if (match["onTurn"] == player)
                return letterToNext(request);
        }
    } else if (status == fate::winner) {
        const int country = data.number("SELECT country FROM slot WHERE world = ? AND player = ?", {world, about});
        if (!hasWon(request, about, country))
            return {refused};
        end(request, fate::winner, about, Multiplayer::conquestsOf(storedGame(request), country));
    } else if (status == fate::draw && othersIn(request, player) == 0) { // who is out can't take a victory away
        end(request, fate::draw, fate::draw, 0);
    } else {
        return {refused};
    }
    return {};
}

constexpr Page pages[] = {
    {"game_check", checkGame, Page::ownWorld},
    {"game_create", startGame, Page::ownWorld},
    {"game_get_data", loadGame, Page::ownWorld},
    {"game_update_data", takeGame, Page::ownWorld},
    {"game_update_player_status", report, Page::ownWorld},
};

} // namespace

std::span<const Page> matchPages() { return pages; }

} // namespace game_server
