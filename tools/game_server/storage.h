#pragma once

#include <QJsonArray>
#include <QJsonObject>

#include <filesystem>
#include <functional>
#include <memory>
#include <sqlite3.h>

namespace game_server {

/// The records of the server. Values stand for ?1, ?2 and so on in a statement; one that fails throws.
class Storage {
public:
    /// Goes on with what stands in the file; without a name everything is forgotten at the end.
    explicit Storage(const std::string &file);

    /// The rows that the statement gives, their values by the names of the columns.
    QList<QJsonObject> run(const char *statement, const QJsonArray &values = {});
    /// The first row; an empty one when there is none.
    QJsonObject row(const char *statement, const QJsonArray &values = {});
    /// The number in a row that has nothing else; 0 when there is none.
    int number(const char *statement, const QJsonArray &values = {});

    /// Does the work as a whole: when it throws, or can't be stored, nothing of it remains.
    void transaction(const std::function<void()> &work);

private:
    void check(int outcome);
    bool hasRoom();

    std::filesystem::path log; ///< what the file doesn't have yet
    std::unique_ptr<sqlite3, int (*)(sqlite3 *)> connection{nullptr, sqlite3_close};
};

} // namespace game_server
