#include "pages.h"

#include "page.h"
#include "password.h"

#include "state/constants.h"

#include <QJsonDocument>

#include <algorithm>
#include <chrono>

namespace game_server {

bool isMember(const Request &request, int player)
{
    return request.data.number("SELECT place FROM slot WHERE world = ? AND player = ?", {request.world, player}) > 0;
}

Guess tryPassword(const Request &request, const QString &password, const QString &seal, int ownTriesOf)
{
    constexpr int tries = 5, pause = 5 * 60;
    auto &[data, form, player, now, world] = request;
    data.run("DELETE FROM wrongPassword WHERE times >= ? AND moment <= ?", {tries, now - pause});
    if (data.number("SELECT times FROM wrongPassword WHERE seal = ? AND player = ?", {seal, ownTriesOf}) >= tries)
        return Guess::tooOften;
    if (!opens(password, seal)) {
        data.run(R"(INSERT INTO wrongPassword VALUES (?, ?, 1, ?)
                    ON CONFLICT DO UPDATE SET times = times + 1, moment = excluded.moment)",
                 {seal, ownTriesOf, now});
        return Guess::wrong;
    }
    data.run("DELETE FROM wrongPassword WHERE seal = ? AND player = ?", {seal, ownTriesOf});
    return Guess::right;
}

QJsonObject merged(QJsonObject one, const QJsonObject &other)
{
    for (auto value = other.begin(); value != other.end(); ++value)
        one[value.key()] = value.value();
    return one;
}

QString playerKey(const QString &key)
{
    return key.startsWith("player") ? key : "player" + key.left(1).toUpper() + key.mid(1);
}

QJsonObject profile(const Request &request, int player, const std::function<QString(const QString &)> &key)
{
    const bool isNobody = player == 0;
    const QJsonObject values = request.data.row(
        R"(SELECT id AS playerID, nickname, wins, losts, draws, score, contactAllow, language AS playerLanguage,
                  '' AS contactOption, 777 AS fromCountry, 0 AS reputation,
                  (SELECT 1 + count(*) FROM player AS better WHERE better.score > player.score) AS rank,
                  (?3 - ifnull(connected, 0)) / 3600 AS inLobby,
                  (SELECT count(*) FROM friend WHERE friend.player = id AND status = 2) AS numFriends,
                  ifnull((SELECT status % 3 FROM friend WHERE friend.player = ?2 AND other = id), 0) AS areFriends
           FROM player LEFT JOIN presence ON presence.player = id WHERE id = ?1)",
        {isNobody ? request.player : player, request.player, request.now});
    QJsonObject keyed;
    for (auto value = values.begin(); value != values.end(); ++value)
        keyed[key(value.key())] = !isNobody ? value.value() : value->isString() ? QJsonValue("") : QJsonValue(0);
    return keyed;
}

Reply letterTo(const Request &request, int player, Occasion occasion)
{
    const QJsonObject wish =
        request.data.row("SELECT contactOption AS address FROM player WHERE id = ? AND contactAllow IN (?, ?)",
                         {player, occasion, both});
    if (wish.isEmpty())
        return {};
    const QString news = occasion == turnStarts ? "Your turn has started" : "Somebody has sent you a message";
    return {.address = wish["address"].toString(), .letter = news + " in world " + QString::number(request.world)};
}

Reply pageOf(const Request &request, const QList<QJsonObject> &found,
             const std::function<QJsonObject(const QJsonObject &)> &row, const QString &totalKey,
             const QString &rowsKey, qsizetype length)
{
    const qsizetype page = std::max(number(request.form, "cPage"), 1);
    QJsonArray rows;
    for (const QJsonObject &each : found.mid((page - 1) * length, length))
        rows.append(row(each));
    return {.user = {{totalKey, found.size()}, {"howManyShowingNow", rows.size()}, {rowsKey, rows}}};
}

namespace {

constexpr std::string_view sharedStart = "android_multiplayer_", ending = ".php";

const Page *findPage(std::string_view name)
{
    name.remove_suffix(name.ends_with(ending) ? ending.size() : 0);
    name.remove_prefix(name.starts_with(sharedStart) ? sharedStart.size() : 0);
    for (const std::span<const Page> list : {playerPages(), worldPages(), matchPages()})
        if (const auto page = std::ranges::find(list, name, &Page::name); page != list.end())
            return &*page;
    return nullptr;
}

/// The player of that device; a new device brings a new player.
int playerOf(Storage &data, const QString &device)
{
    constexpr int firstID = 1001; // 4 as the winner of a world stands for a draw
    if (const int known = data.number("SELECT player FROM device WHERE id = ?", {device}))
        return known;
    const int player = data.number("INSERT INTO player (id) SELECT ? + count(*) FROM player RETURNING id", {firstID});
    data.run("INSERT INTO device VALUES (?, ?)", {device, player});
    return player;
}

Reply reply(const Page &page, const Request &request)
{
    auto &[data, form, player, now, world] = request;
    data.run("INSERT INTO presence (player, seen) VALUES (?, ?) ON CONFLICT DO UPDATE SET seen = excluded.seen",
             {player, now});
    if ((page.about == Page::world && data.number("SELECT worldID FROM world WHERE worldID = ?", {world}) == 0) ||
        (page.about == Page::ownWorld && !isMember(request, player)))
        return {page.refusal};
    return page.answer(request);
}

std::string written(const QJsonObject &json)
{
    return QJsonDocument(json).toJson(QJsonDocument::Compact).toStdString();
}

std::string fileIn(const std::filesystem::path &folder)
{
    if (folder.empty())
        return "";
    std::filesystem::create_directories(folder);
    std::filesystem::permissions(folder, std::filesystem::perms::owner_all); // it holds addresses
    return folder / "records.sqlite";
}

} // namespace

GameServer::GameServer(OnlineSettings onlineSettings, Letters letters, const std::filesystem::path &folder)
    : settings(std::move(onlineSettings)), writeTo(std::move(letters)), data(fileIn(folder))
{
    using namespace std::chrono;
    clock = [start = steady_clock::now()] {
        return static_cast<int>(duration_cast<seconds>(steady_clock::now() - start).count());
    };
}

std::string GameServer::answer(std::string_view name, const Fields &form)
{
    constexpr int longestDevice = 64;
    if (name == "android_multiplayer_version_check.php") // asked without a form
        return written({{"success", 1}, {"gameVersion", Constants::GameVersionNum.data()}, {"countryCode", ""}});
    const Page *page = findPage(name);
    if (!page)
        return "";
    const QString device = text(form, "deviceUniqueID");
    if (text(form, "cSecretKey").toStdString() != MCrypt::cSecretKey(settings) || device.isEmpty() ||
        device.size() > longestDevice)
        return written({{"success", Page::refused}});

    Reply answer;
    data.transaction([&] { answer = reply(*page, {data, form, playerOf(data, device), clock()}); });
    if (!answer.letter.isEmpty())
        writeTo(answer.address.toStdString(), answer.letter.toStdString());
    QJsonObject json = answer.open;
    json["success"] = answer.success;
    if (!answer.user.isEmpty())
        json["user"] = QString::fromStdString(MCrypt::EncryptString(written(answer.user), settings));
    return written(json);
}

} // namespace game_server
