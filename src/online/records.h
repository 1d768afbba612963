#pragma once

#include "state/tables.h"

#include <map>
#include <optional>
#include <span>

/// The texts and numbers of a JSON object by name.
using Values = std::map<std::string, std::string, std::less<>>;

/// What the server tells: values, and the records of a list if there is one.
struct Record {
    Values values;
    std::vector<Values> list; ///< an empty one stands for null

    /// 0 when there is no such number.
    int number(std::string_view name) const;
    std::string text(std::string_view name) const;
};

/// Reads one JSON object; what follows it doesn't matter. Nothing when the text is broken, or its list endless.
std::optional<Record> readRecord(std::string text);

/// The keys of a record whose columns have other names, in their order; an empty one leaves its column alone.
using Names = std::span<const char *const>;

/// Fills the columns of a row from values. A number that is missing or no whole one gives false, but for those that the
/// server may leave out.
class RowReader {
public:
    template <class Row> static bool read(Row &row, const Values &values, Names keys = {})
    {
        RowReader reader(values, keys);
        Row::columns(row, reader);
        return reader.isGood;
    }

    template <class T> void operator()(const char *column, T &member)
    {
        const std::string key = nextKey(column);
        if (!key.empty())
            take(key, member);
    }
    template <class T, std::size_t Count> void operator()(const char *column, Numbered<T, Count> &members)
    {
        for (int number = 1; number <= members.count; ++number)
            if constexpr (std::is_class_v<T>) {
                RowReader inner(values, {});
                inner.ending = std::to_string(number);
                T::columns(members[number], inner);
                isGood = isGood && inner.isGood;
            } else {
                take(column + 1 + std::to_string(number), members[number]);
            }
    }

private:
    RowReader(const Values &allValues, Names otherKeys) : values(allValues), keys(otherKeys) {}

    /// Columns have an underscore before their name.
    std::string nextKey(const char *column) { return at < keys.size() ? keys[at++] : column + 1 + ending; }
    void take(const std::string &key, int &member);
    void take(const std::string &key, i64 &member);
    void take(const std::string &key, std::string &member);

    const Values &values;
    Names keys;
    std::size_t at = 0;
    std::string ending;
    bool isGood = true;
};

// clang-format off
#define SKIPS_COLUMNS(C) C(int, playerSkipCheck) C(int, playerSkips)
TABLE_ROW(Skips, SKIPS_COLUMNS)

#define MATCH_COLUMNS(C)                                                                                    \
    C(int, worldID) C(int, worldAIAggressiveness) C(int, worldTurnTime) C(int, worldScenario)               \
    C(int, worldWinConditions) C(int, worldRemoveWMD) C(int, worldRemoveUnitedNations)                      \
    C(int, playersPlaying) C(int, playerTurn) C(int, gameTurnNumber) C(i64, gamePlayTime)                   \
    C(int, lastEnterPlayer) C(int, lastEnterTime) C(int, totalSkips) C(Numbered<Skips>, skips)              \
    C(int, initiateTurn) C(Numbered<int>, playerStatus) C(Numbered<HistorySlot>, slots)                     \
    C(int, totalMessages) C(int, gameStatus)
/// How a running match stands, as it comes with its game.
TABLE_ROW(Match, MATCH_COLUMNS)
// clang-format on

/// False when the numbers of slots and countries are none.
bool isSound(const TblMultiplayerHistory &world);
bool isSound(const Match &match);
