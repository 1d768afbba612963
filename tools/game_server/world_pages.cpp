#include "page.h"
#include "password.h"

namespace game_server {

QJsonObject worldRecord(const Request &request, int world)
{
    QJsonObject record = request.data.row("SELECT * FROM worldFacts WHERE worldID = ?", {world});
    for (int place = 1; place <= 8; ++place) {
        const QJsonObject slot =
            request.data.row("SELECT player, country, status FROM slot WHERE world = ? AND place = ?", {world, place});
        const QString number = QString::number(place);
        const auto key = [&](const QString &key) { return (key == "nickname" ? key : playerKey(key)) + number; };
        record = merged(merged(record, profile(request, slot["player"].toInt(), key)),
                        {{"countrySelect" + number, slot["country"].toInt()},
                         {"playerStatus" + number, slot["status"].toInt()},
                         {"playerSkips" + number, 0},
                         {"playerSkipCheck" + number, 0}});
    }
    return record;
}

namespace {

bool isOpen(const Request &request)
{
    return request.data.number("SELECT gameStarted = 0 FROM world WHERE worldID = ?", {request.world}) > 0;
}
bool isOwn(const Request &request)
{
    return request.data.number("SELECT creatorUID FROM world WHERE worldID = ?", {request.world}) == request.player;
}
Reply record(const Request &request) { return {.user = worldRecord(request, request.world)}; }

// From making a world to its first month

constexpr struct {
    const char *field;
    int minimum, maximum;
} settings[] = {{"humanPlayers", 2, 8}, {"AIPlayers", 1, 48},         {"AIAggressiveness", 1, 6},
                {"turnTime", 1, 17},    {"scenario", 0, 99},          {"winConditions", 1, 15},
                {"removeWMD", 0, 2},    {"removeUnitedNations", 0, 2}};

Reply create(const Request &request)
{
    enum Refusal { tooManyOpen = 8, outOfRange = 11 };
    constexpr int mostOpen = 3;
    auto &[data, form, player, now, world] = request;
    for (const auto &[field, minimum, maximum] : settings)
        if (const int value = number(form, field); value < minimum || value > maximum)
            return {outOfRange};
    const int players = number(form, "humanPlayers");
    if (players + number(form, "AIPlayers") > 50)
        return {outOfRange};
    if (data.number("SELECT count(*) FROM world WHERE creatorUID = ? AND gameStarted = 0", {player}) >= mostOpen)
        return {tooManyOpen};
    const QString password = text(form, "worldPassword");
    const int created = data.number(
        R"(INSERT INTO world (creatorUID, playersTotal, worldAIAggressiveness, worldTurnTime, worldScenario,
                              worldWinConditions, worldRemoveWMD, worldRemoveUnitedNations, password)
           VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?) RETURNING worldID)",
        {player, players, number(form, "AIAggressiveness"), number(form, "turnTime"), number(form, "scenario"),
         number(form, "winConditions"), number(form, "removeWMD"), number(form, "removeUnitedNations"),
         password.isEmpty() ? "" : sealed(password)});
    for (int place = 1; place <= players; ++place)
        data.run("INSERT INTO slot (world, place) VALUES (?, ?)", {created, place});
    data.run("UPDATE slot SET player = ? WHERE world = ? AND place = 1", {player, created});
    return {.user = worldRecord(request, created)};
}

/// Anybody can use up the tries for a world that he sees in the list. Friends of its owner have their own.
Guess tryWorldPassword(const Request &request)
{
    auto &[data, form, player, now, world] = request;
    const QJsonObject lock = data.row(
        R"(SELECT password, EXISTS (SELECT 1 FROM friend WHERE player = creatorUID AND other = ? AND status = 2) AS isFriend
           FROM world WHERE worldID = ?)",
        {player, world});
    const QString seal = lock["password"].toString();
    return seal.isEmpty() ? Guess::right
                          : tryPassword(request, text(form, "worldPassword"), seal, lock["isFriend"] == 1 ? player : 0);
}

Reply join(const Request &request)
{
    enum Refusal { full = 3, wrongPassword, started, removedBefore, tooOften };
    auto &[data, form, player, now, world] = request;
    if (isMember(request, request.player))
        return record(request);
    if (data.number("SELECT count(*) FROM removed WHERE world = ? AND player = ?", {world, player}) > 0)
        return {removedBefore};
    if (!isOpen(request))
        return {started};
    const int place = data.number("SELECT min(place) FROM slot WHERE world = ? AND player IS NULL", {world});
    if (place == 0)
        return {full};
    if (const Guess guess = tryWorldPassword(request); guess != Guess::right)
        return {guess == Guess::wrong ? wrongPassword : tooOften};
    data.run("UPDATE slot SET player = ? WHERE world = ? AND place = ?", {player, world, place});
    return record(request);
}

/// The record of a world; once it runs, for its players only.
Reply reload(const Request &request)
{
    return isOpen(request) || isMember(request, request.player) ? record(request) : Reply{Page::refused};
}

/// Does nothing when another one has the country.
Reply chooseCountry(const Request &request)
{
    const int country = number(request.form, "selectedCountry");
    if (isOpen(request) && country >= 1 && country <= 50)
        request.data.run(R"(UPDATE slot SET country = ?1 WHERE world = ?2 AND player = ?3
                            AND NOT EXISTS (SELECT 1 FROM slot WHERE world = ?2 AND country = ?1))",
                         {country, request.world, request.player});
    return record(request);
}

void freePlaceOf(const Request &request, int player)
{
    request.data.run("UPDATE slot SET player = NULL, country = 0 WHERE world = ? AND player = ?",
                     {request.world, player});
}

Reply kick(const Request &request)
{
    const int player = number(request.form, "playerIDKick");
    if (!isOwn(request) || !isOpen(request) || player == request.player)
        return {Page::refused};
    freePlaceOf(request, player);
    request.data.run("INSERT OR IGNORE INTO removed VALUES (?, ?)", {request.world, player});
    return {};
}

Reply leave(const Request &request)
{
    if (!isOpen(request))
        return {2};
    if (isOwn(request))
        return {Page::refused};
    freePlaceOf(request, request.player);
    return {};
}

Reply removeWorld(const Request &request)
{
    if (!isOwn(request) || !isOpen(request))
        return {3};
    request.data.run("DELETE FROM world WHERE worldID = ?", {request.world});
    return {};
}

// Lists of worlds

Reply listOf(const QList<QJsonObject> &worlds)
{
    QJsonArray rows;
    for (const QJsonObject &world : worlds)
        rows.append(world);
    return {.user = {{"totalWorlds", rows.size()}, {"worldsData", rows}}};
}

Reply search(const Request &request)
{
    const auto wish = [&](const char *field) { return number(request.form, field); };
    return listOf(request.data.run(
        R"(SELECT *, worldID IN (SELECT world FROM slot WHERE player = ?1) AS playerPlayingInTheWorld FROM worldFacts
           WHERE gameStarted = 0 AND CASE ?2
               WHEN 1 THEN worldID = ?3
               WHEN 2 THEN worldID IN (SELECT world FROM slot WHERE player = ?4)
               WHEN 3 THEN playersTotal = ?5
               WHEN 4 THEN worldScenario = ?6
               WHEN 5 THEN worldTurnTime = ?7
               WHEN 6 THEN worldWinConditions = ?8
               ELSE 1 END
           ORDER BY worldID DESC LIMIT 300)",
        {request.player, wish("searchOption"), wish("searchWorldID"), wish("searchPlayerID"), wish("searchNumPlayers"),
         wish("searchScenario"), wish("searchTurnTime"), wish("searchWinCondition")}));
}

Reply ownWorlds(const Request &request)
{
    return listOf(request.data.run(R"(SELECT *, 1 AS playerPlayingInTheWorld FROM worldFacts
                                      WHERE gameStarted <= 1 AND worldID IN (SELECT world FROM slot WHERE player = ?))",
                                   {request.player}));
}

Reply history(const Request &request)
{
    return pageOf(
        request,
        request.data.run(R"(SELECT worldID FROM world WHERE gameStarted > 1
                            AND worldID IN (SELECT world FROM slot WHERE player = ?) ORDER BY worldID DESC)",
                         {request.player}),
        [&](const QJsonObject &found) { return worldRecord(request, found["worldID"].toInt()); }, "totalWorlds",
        "WorldsData", 5);
}

// Messages

Reply sendMessage(const Request &request)
{
    auto &[data, form, player, now, world] = request;
    const int receiver = number(form, "mReceiverID");
    if (!isMember(request, receiver))
        return {Page::refused};
    data.run("INSERT INTO message (world, sender, receiver, message, country) VALUES (?, ?, ?, ?, ?)",
             {world, player, receiver, number(form, "mMessage"), number(form, "mCountry")});
    const Reply reply = letterTo(request, receiver, messageComes);
    const bool isNews = !reply.letter.isEmpty() &&
                        data.number("INSERT OR IGNORE INTO toldOfMessage VALUES (?, ?) RETURNING 1", {world, receiver});
    return isNews ? reply : Reply();
}

Reply listMessages(const Request &request)
{
    request.data.run("DELETE FROM toldOfMessage WHERE world = ? AND player = ?", {request.world, request.player});
    return pageOf(
        request,
        request.data.run(
            R"(SELECT id, sender AS mSenderID, receiver AS mReceiverID, message AS mMessage, country AS mCountry,
                      0 AS mStatus,
                      ifnull((SELECT country FROM slot WHERE slot.world = ?1 AND player = sender), 0)
                          AS countrySelectSender,
                      ifnull((SELECT country FROM slot WHERE slot.world = ?1 AND player = receiver), 0)
                          AS countrySelectReceiver
               FROM message
               WHERE world = ?1 AND ((receiver = ?2 AND ?3 <> 3) OR (sender = ?2 AND ?3 <> 2)) ORDER BY id DESC)",
            {request.world, request.player, number(request.form, "filterOption")}),
        [&](const QJsonObject &message) { return merged(profile(request, message["mSenderID"].toInt()), message); },
        "totalMessages", "MessagesData");
}

constexpr int left = 1; ///< who isn't in a world has left it

constexpr Page pages[] = {
    {"world_create", create},
    {"worlds_search", search},
    {"worlds_continue_play", ownWorlds},
    {"game_load_history", history},
    {"world_join", join, Page::world, 2},
    {"world_reload", reload, Page::world},
    {"world_repair_duplicate", reload, Page::world}, // no two players have one country here
    {"world_delete", removeWorld, Page::world, 2},
    {"world_select_country", chooseCountry, Page::ownWorld},
    {"world_kick", kick, Page::ownWorld},
    {"world_leave", leave, Page::ownWorld, left},
    {"message_sent", sendMessage, Page::ownWorld, 3},
    {"messages_get", listMessages, Page::ownWorld},
};

} // namespace

std::span<const Page> worldPages() { return pages; }

} // namespace game_server
