#include "storage.h"

#include <stdexcept>

namespace game_server {

/// Columns that the game asks for have the names that it has for them.
static constexpr char preparation[] = R"(
    PRAGMA journal_mode = WAL;
    PRAGMA wal_autocheckpoint = 100; -- pages, so that a nearly full disk has room for the log
    PRAGMA synchronous = EXTRA; -- what was confirmed outlives a power cut
    PRAGMA foreign_keys = ON;
    PRAGMA temp_store = MEMORY;

    CREATE TABLE IF NOT EXISTS player (
        id INTEGER PRIMARY KEY, nickname TEXT DEFAULT '', language INT DEFAULT 1,
        wins INT DEFAULT 0, losts INT DEFAULT 0, draws INT DEFAULT 0, score INT DEFAULT 0,
        contactOption TEXT DEFAULT '', -- his address
        contactAllow INT DEFAULT 0, -- 0 no address, 7 one that waits for the next connect, 1 to 4 what to write about
        email TEXT DEFAULT '', password TEXT DEFAULT '');
    CREATE INDEX IF NOT EXISTS playerByScore ON player (score);
    CREATE TABLE IF NOT EXISTS device (id TEXT PRIMARY KEY, player INT);
    CREATE TABLE IF NOT EXISTS friend (
        player INT, other INT,
        status INT, -- as the player sees it: 1 he has asked, 2 friends, 3 he was asked
        PRIMARY KEY (player, other));

    CREATE TABLE IF NOT EXISTS world (
        worldID INTEGER PRIMARY KEY AUTOINCREMENT, creatorUID INT, playersTotal INT, worldAIAggressiveness INT,
        worldTurnTime INT, worldScenario INT, worldWinConditions INT, worldRemoveWMD INT, worldRemoveUnitedNations INT,
        password TEXT,
        gameStarted INT DEFAULT 0, -- 0 open, 1 running, 3 won, 4 drawn
        playerTurn INT DEFAULT 0, gameTurnNumber INT DEFAULT 0, -- the place that has the turn, and the month it plays
        initiateTurn INT DEFAULT 0, -- 1: the next to finish his turn moves the world, whoever plays after him
        worldWinner INT DEFAULT 0, winnerConquests INT DEFAULT 0,
        game TEXT); -- that only the players' devices read
    CREATE TABLE IF NOT EXISTS slot (
        world INT REFERENCES world ON DELETE CASCADE, place INT, -- from 1 on
        player INT, -- NULL while it is free
        country INT DEFAULT 0, status INT DEFAULT 0,
        lastGame TEXT DEFAULT '', -- a hash of the form with which he sent his last game
        PRIMARY KEY (world, place));
    CREATE INDEX IF NOT EXISTS slotByPlayer ON slot (player);
    CREATE TABLE IF NOT EXISTS loaded ( -- devices that have the game for the turn that is played now
        world INT REFERENCES world ON DELETE CASCADE, device TEXT, PRIMARY KEY (world, device));
    CREATE TABLE IF NOT EXISTS removed ( -- players who can't come back
        world INT REFERENCES world ON DELETE CASCADE, player INT, PRIMARY KEY (world, player));
    CREATE TABLE IF NOT EXISTS message (
        id INTEGER PRIMARY KEY, world INT REFERENCES world ON DELETE CASCADE, sender INT, receiver INT, message INT,
        country INT);
    CREATE INDEX IF NOT EXISTS messageByWorld ON message (world);

    -- What everybody may know of a world, with all the names that pages have for it.
    CREATE TEMP VIEW worldFacts AS SELECT
        worldID, creatorUID, worldAIAggressiveness, worldTurnTime, worldScenario, worldWinConditions, worldRemoveWMD,
        worldRemoveUnitedNations, password <> '' AS worldPassword, playersTotal, playersTotal AS playersPlaying,
        (SELECT count(player) FROM slot WHERE world = worldID) AS playersJoined,
        gameStarted, gameStarted AS gameStatus, playerTurn, gameTurnNumber, gameTurnNumber AS worldLastTurnNum,
        initiateTurn, worldWinner, winnerConquests, 0 AS worldTime, 0 AS lastEnterPlayer, 0 AS lastEnterTime,
        0 AS totalSkips
        FROM world;

    -- What ends with the server. Moments are seconds since its start: nobody could play while it was off.
    CREATE TEMP TABLE presence (player INTEGER PRIMARY KEY, connected INT DEFAULT 0, seen INT);
    CREATE TEMP TABLE turnBegan (world INTEGER PRIMARY KEY, moment INT);
    CREATE TEMP TABLE toldOfMessage ( -- who got a letter and has not read the messages of that world since
        world INT, player INT, PRIMARY KEY (world, player));
    CREATE TEMP TABLE resetCode (player INTEGER PRIMARY KEY, code TEXT, triesLeft INT);
    CREATE TEMP TABLE wrongPassword (
        seal TEXT, player INT, -- 0 for all who have no tries of their own
        times INT, moment INT, PRIMARY KEY (seal, player));
)";

Storage::Storage(const std::string &file) : log(file + "-wal")
{
    sqlite3 *opened = nullptr;
    const int outcome = sqlite3_open(file.empty() ? ":memory:" : file.c_str(), &opened);
    connection.reset(opened);
    check(outcome);
    check(sqlite3_exec(opened, preparation, nullptr, nullptr, nullptr));
}

void Storage::check(int outcome)
{
    if (outcome != SQLITE_OK && outcome != SQLITE_DONE)
        throw std::runtime_error(sqlite3_errmsg(connection.get()));
}

QList<QJsonObject> Storage::run(const char *statement, const QJsonArray &values)
{
    sqlite3_stmt *prepared = nullptr;
    check(sqlite3_prepare_v2(connection.get(), statement, -1, &prepared, nullptr));
    const std::unique_ptr<sqlite3_stmt, decltype(&sqlite3_finalize)> owner(prepared, sqlite3_finalize);
    for (int place = 0; place < values.size(); ++place) {
        const QByteArray text = values[place].toString().toUtf8();
        check(values[place].isString()
                  ? sqlite3_bind_text(prepared, place + 1, text.data(), int(text.size()), SQLITE_TRANSIENT)
                  : sqlite3_bind_int(prepared, place + 1, values[place].toVariant().toInt()));
    }
    QList<QJsonObject> rows;
    int outcome = sqlite3_step(prepared);
    for (; outcome == SQLITE_ROW; outcome = sqlite3_step(prepared)) {
        QJsonObject &row = rows.emplace_back();
        for (int column = 0; column < sqlite3_column_count(prepared); ++column) {
            QJsonValueRef value = row[sqlite3_column_name(prepared, column)];
            if (sqlite3_column_type(prepared, column) == SQLITE_INTEGER)
                value = sqlite3_column_int(prepared, column);
            else
                value = reinterpret_cast<const char *>(sqlite3_column_text(prepared, column));
        }
    }
    check(outcome);
    return rows;
}

QJsonObject Storage::row(const char *statement, const QJsonArray &values) { return run(statement, values).value(0); }

int Storage::number(const char *statement, const QJsonArray &values)
{
    const QJsonObject found = row(statement, values);
    return found.isEmpty() ? 0 : found.begin()->toInt();
}

/// The log goes into the file now and then. When there is no room for that it must not grow: it would take the last.
bool Storage::hasRoom()
{
    constexpr std::uintmax_t longestLog = 512 << 10;
    std::error_code missing;
    if (std::filesystem::file_size(log, missing) <= longestLog || missing)
        return true;
    const int outcome =
        sqlite3_wal_checkpoint_v2(connection.get(), nullptr, SQLITE_CHECKPOINT_TRUNCATE, nullptr, nullptr);
    return outcome == SQLITE_OK || outcome == SQLITE_BUSY; // somebody reads the file
}

void Storage::transaction(const std::function<void()> &work)
{
    const bool canGrow = hasRoom();
    run("BEGIN");
    try {
        work();
        if (!canGrow && sqlite3_txn_state(connection.get(), "main") == SQLITE_TXN_WRITE)
            throw std::runtime_error(sqlite3_errstr(SQLITE_FULL));
        run("COMMIT");
    } catch (...) {
        sqlite3_exec(connection.get(), "ROLLBACK", nullptr, nullptr, nullptr); // a full disk may have done it already
        throw;
    }
}

} // namespace game_server
