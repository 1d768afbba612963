#pragma once

#include "form.h"
#include "storage.h"

#include <QJsonArray>

#include <functional>
#include <span>

namespace game_server {

struct Request {
    Storage &data;
    const Fields &form;
    int player;                          ///< who asks
    int now;                             ///< in seconds since the server's start
    int world = number(form, "worldID"); ///< there is one on a page about a world
};

struct Reply {
    int success = 1;
    QJsonObject user = {}; ///< sealed for the game
    QJsonObject open = {}; ///< beside it, for all to read
    QString address = {}, letter = {};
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
std::span<const Page> matchPages();

/// Whether the player has a place in the world that the form names.
bool isMember(const Request &request, int player);

enum class Guess { right, wrong, tooOften };
/// Tries the password of a profile or a world. Who guesses has five tries, and then five minutes to wait, from whatever
/// device. All share them, but for a player who is named: he has his own.
Guess tryPassword(const Request &request, const QString &password, const QString &seal, int ownTriesOf = 0);

/// Both together; where they differ the second one counts.
QJsonObject merged(QJsonObject one, const QJsonObject &other);

inline QString plainKey(const QString &key) { return key; }
/// Lists of players call "wins" "playerWins".
QString playerKey(const QString &key);
/// A player's profile with its keys as given; of player 0, who is nobody, the keys without values. It tells no
/// address.
QJsonObject profile(const Request &request, int player, const std::function<QString(const QString &)> &key = plainKey);

/// What a player can choose to be written about; there is also both, and nothing.
enum Occasion { turnStarts = 1, messageComes, both };
/// The letter for him, if he has chosen that.
Reply letterTo(const Request &request, int player, Occasion occasion);

/// Everything about a world but its game.
QJsonObject worldRecord(const Request &request, int world);

/// The page of a list that the form asks for, counted from 1: a row for each thing found, and how many all pages have.
Reply pageOf(const Request &request, const QList<QJsonObject> &found,
             const std::function<QJsonObject(const QJsonObject &)> &row, const QString &totalKey,
             const QString &rowsKey, qsizetype length = 10);

} // namespace game_server
