#include "state/save_text.h"

#include "state/json_pieces.h"

#include <charconv>
#include <type_traits>

// A row is written and read by a flat list of its columns, made once per row type.

namespace {

enum class Kind { Int, Long, Bool, Text, IntCells, LongCells };

struct Column {
    std::string name;
    std::string opening; // the name as it stands in the text: ,"_PlayerID":
    std::ptrdiff_t offset;
    Kind kind;
    std::size_t length = 0; // of array columns that have a fixed one
};

struct ColumnCollector {
    const char *row;
    std::vector<Column> &columns;
    std::string suffix;

    template <class T> void add(const char *name, T &member, Kind kind, std::size_t length = 0)
    {
        const std::string full = name + suffix;
        const std::string opening = (columns.empty() ? "\"" : ",\"") + full + "\":";
        columns.push_back({full, opening, reinterpret_cast<const char *>(&member) - row, kind, length});
    }
    void operator()(const char *name, int &member) { add(name, member, Kind::Int); }
    void operator()(const char *name, i64 &member) { add(name, member, Kind::Long); }
    void operator()(const char *name, bool &member) { add(name, member, Kind::Bool); }
    void operator()(const char *name, std::string &member) { add(name, member, Kind::Text); }
    void operator()(const char *name, Cells<i64> &member) { add(name, member, Kind::LongCells); }
    void operator()(const char *name, Cells<int> &member) { add(name, member, Kind::IntCells); }
    template <std::size_t Length> void operator()(const char *name, FixedCells<Length> &member)
    {
        add(name, static_cast<Cells<int> &>(member), Kind::IntCells, Length);
    }
    template <class T, std::size_t Count> void operator()(const char *name, Numbered<T, Count> &members)
    {
        for (int number = 1; number <= members.count; ++number) {
            ColumnCollector inner{row, columns, std::to_string(number)};
            if constexpr (std::is_class_v<T>)
                T::columns(members[number], inner);
            else
                inner(name, members[number]);
        }
    }
};

template <class Row> const std::vector<Column> &columnsOf()
{
    static const auto columns = [] {
        std::vector<Column> list;
        Row row;
        Row::columns(row, ColumnCollector{reinterpret_cast<const char *>(&row), list, ""});
        return list;
    }();
    return columns;
}

template <class T> const T &at(const void *row, std::ptrdiff_t offset)
{
    return *reinterpret_cast<const T *>(static_cast<const char *>(row) + offset);
}
template <class T> T &at(void *row, std::ptrdiff_t offset)
{
    return *reinterpret_cast<T *>(static_cast<char *>(row) + offset);
}

/// How many bytes the first character of a text has; 0 when they are no UTF-8.
std::size_t characterLength(std::string_view text)
{
    const auto byte = [&](std::size_t at) { return at < text.size() ? static_cast<unsigned char>(text[at]) : 0; };
    const int first = byte(0), second = byte(1);
    const std::size_t length = first < 0x80                   ? 1
                               : first < 0xc2 || first > 0xf4 ? 0
                               : first < 0xe0                 ? 2
                               : first < 0xf0                 ? 3
                                                              : 4;
    for (std::size_t at = 1; at < length; ++at)
        if ((byte(at) & 0xc0) != 0x80)
            return 0;
    // Too long a form, half of a pair, or beyond the last character.
    const bool outside = (first == 0xe0 && second < 0xa0) || (first == 0xed && second > 0x9f) ||
                         (first == 0xf0 && second < 0x90) || (first == 0xf4 && second > 0x8f);
    return outside ? 0 : length;
}

class Writer {
public:
    std::string text;

    template <class Record> void record(const Record &record)
    {
        text += '{';
        // The visit only shows the members; nothing is changed.
        Record::columns(const_cast<Record &>(record), [&, first = true](const char *name, const auto &member) mutable {
            text += first ? "\"" : ",\"";
            first = false;
            text += name;
            text += "\":";
            value(member);
        });
        text += '}';
    }

private:
    void value(const PlayerSettingsData &settings) { row(columnsOf<PlayerSettingsData>(), &settings); }
    void value(const GameStateData &state) { record(state); }
    template <class Row> void value(const std::vector<Row> &rows)
    {
        text += '[';
        for (std::size_t i = 0; i < rows.size(); ++i) {
            if (i > 0)
                text += ',';
            row(columnsOf<Row>(), &rows[i]);
        }
        text += ']';
    }

    void row(const std::vector<Column> &columns, const void *from)
    {
        text += '{';
        for (const Column &column : columns) {
            text += column.opening;
            switch (column.kind) {
            case Kind::Int: number(at<int>(from, column.offset)); break;
            case Kind::Long: number(at<i64>(from, column.offset)); break;
            case Kind::Bool: text += at<bool>(from, column.offset) ? "true" : "false"; break;
            case Kind::Text: quoted(at<std::string>(from, column.offset)); break;
            case Kind::IntCells: numbers(at<Cells<int>>(from, column.offset).view()); break;
            case Kind::LongCells: numbers(at<Cells<i64>>(from, column.offset).view()); break;
            }
        }
        text += '}';
    }

    template <class T> void numbers(std::span<const T> list)
    {
        // Room for the longest numbers at once: most of a save file is here.
        const std::size_t start = text.size();
        text.resize(start + 2 + list.size() * 21);
        char *to = text.data() + start;
        *to++ = '[';
        for (const T item : list) {
            if (item >= 0 && item < 10)
                *to++ = static_cast<char>('0' + item);
            else
                to = std::to_chars(to, to + 20, item).ptr;
            *to++ = ',';
        }
        if (!list.empty())
            --to;
        *to++ = ']';
        text.resize(static_cast<std::size_t>(to - text.data()));
    }

    template <class T> void number(T item)
    {
        char digits[20];
        text.append(digits, std::to_chars(digits, digits + sizeof digits, item).ptr);
    }

    void quoted(std::string_view content)
    {
        constexpr std::string_view escaped = "\"\\\b\f\n\r\t", letters = "\"\\bfnrt", hex = "0123456789abcdef";
        text += '"';
        while (!content.empty()) {
            const auto c = static_cast<unsigned char>(content.front());
            const std::size_t length = characterLength(content);
            if (const auto found = escaped.find(content.front()); found != escaped.npos)
                (text += '\\') += letters[found];
            else if (c < 0x20)
                ((text += "\\u00") += hex[c >> 4]) += hex[c & 15];
            else
                text += length > 0 ? content.substr(0, length) : "\ufffd";
            content.remove_prefix(std::max<std::size_t>(length, 1));
        }
        text += '"';
    }
};

/// Far beyond any game. A few bytes from another player must not become gigabytes here.
constexpr std::size_t longestTable = 20'000;

class Reader {
public:
    explicit Reader(std::string &buffer) : pieces(buffer) {}

    template <class Record> bool whole(Record &record) { return value(record) && pieces.finished(); }
    std::string reason() const
    {
        return (wrong.empty() ? "broken text" : "wrong type of " + wrong) + " at character " +
               std::to_string(pieces.position());
    }

private:
    using Type = JsonPieces::Type;

    bool value(PlayerSettingsData &settings)
    {
        return begin(Type::ObjectStart) && row(columnsOf<PlayerSettingsData>(), &settings);
    }
    template <class Record> bool value(Record &record)
    {
        if (!begin(Type::ObjectStart))
            return false;
        while (pieces.next() && pieces.type == Type::Name) {
            const std::string name(pieces.text);
            bool known = false, good = true;
            Record::columns(record, [&](const char *column, auto &member) {
                if (!known && name == column) {
                    known = true;
                    good = value(member);
                }
            });
            if (!(known ? good : skip()))
                return false;
        }
        return pieces.type == Type::ObjectEnd;
    }
    template <class Row> bool value(std::vector<Row> &rows)
    {
        rows.clear();
        if (!begin(Type::ArrayStart))
            return false;
        while (pieces.next() && pieces.type == Type::ObjectStart)
            if (rows.size() == longestTable || !row(columnsOf<Row>(), &rows.emplace_back()))
                return false;
        return ended(Type::ArrayEnd);
    }

    bool begin(Type type) { return pieces.next() && ended(type); }
    bool ended(Type type)
    {
        if (pieces.type != type && wrong.empty())
            wrong = "a list or record";
        return pieces.type == type;
    }

    bool row(const std::vector<Column> &columns, void *to)
    {
        std::size_t expected = 0;
        while (pieces.next() && pieces.type == Type::Name) {
            const Column *column = find(columns, expected);
            if (!(column ? cell(*column, to) : skip()))
                return false;
        }
        return pieces.type == Type::ObjectEnd;
    }
    /// Columns nearly always come in their own order.
    const Column *find(const std::vector<Column> &columns, std::size_t &expected) const
    {
        for (std::size_t tried = 0; tried < columns.size(); ++tried, ++expected)
            if (columns[expected % columns.size()].name == pieces.text)
                return &columns[expected++ % columns.size()];
        return nullptr;
    }

    bool cell(const Column &column, void *row)
    {
        if (!pieces.next())
            return false;
        if (pieces.type == Type::Null)
            return true;
        bool good = false;
        switch (column.kind) {
        case Kind::Int: good = single(at<int>(row, column.offset)); break;
        case Kind::Long: good = single(at<i64>(row, column.offset)); break;
        case Kind::Bool:
            good = pieces.type == Type::Bool;
            at<bool>(row, column.offset) = pieces.truth;
            break;
        case Kind::Text:
            good = pieces.type == Type::Text;
            at<std::string>(row, column.offset) = pieces.text;
            break;
        case Kind::IntCells: good = cells(at<Cells<int>>(row, column.offset), column.length); break;
        case Kind::LongCells: good = cells(at<Cells<i64>>(row, column.offset), column.length); break;
        }
        if (!good && wrong.empty())
            wrong = column.name;
        return good;
    }
    template <class T> bool single(T &to) const
    {
        to = static_cast<T>(pieces.number);
        return pieces.type == Type::Number && to == pieces.number;
    }
    template <class T> bool cells(Cells<T> &to, std::size_t length)
    {
        if (pieces.type != Type::ArrayStart)
            return false;
        std::vector<T> list;
        list.reserve(length ? length : 66);
        T item;
        while (pieces.next() && pieces.type != Type::ArrayEnd) {
            if (!single(item))
                return false;
            list.push_back(item);
        }
        if (length)
            list.resize(length);
        to = Cells<T>(std::move(list));
        return pieces.type == Type::ArrayEnd;
    }

    bool skip()
    {
        i64 depth = 0;
        do {
            if (!pieces.next())
                return false;
            if (pieces.type == Type::ObjectStart || pieces.type == Type::ArrayStart)
                ++depth;
            else if (pieces.type == Type::ObjectEnd || pieces.type == Type::ArrayEnd)
                --depth;
        } while (depth > 0);
        return true;
    }

    JsonPieces pieces;
    std::string wrong;
};

/// Rows of countries that don't exist would be read past the end of every list of countries.
template <class Row> void dropForeign(std::vector<Row> &rows, int Row::*key)
{
    std::erase_if(rows, [key](const Row &row) { return row.*key < 0 || row.*key > countries; });
}

void tidy(GameStateData &state)
{
    dropForeign(state.tblCountry, &TblCountry::PlayerID);
    dropForeign(state.tblRelations, &TblRelations::RPlayerID);
    dropForeign(state.tblBorders, &TblBorders::CID);
    dropForeign(state.tblSeaInvade, &TblSeaInvade::IPlayerID);
    dropForeign(state.tblRelationsOP, &TblRelationsOP::ROPPlayerID);
    dropForeign(state.tblSpyOP, &TblSpyOP::SOPPlayerID);
    dropForeign(state.tblWarOP, &TblWarOP::WOPPlayerID);
    dropForeign(state.tblRelationsActions, &TblRelationsActions::RAPlayerID);
}

template <class Record> std::string write(const Record &record)
{
    Writer writer;
    writer.text.reserve(1 << 20);
    writer.record(record);
    return std::move(writer.text);
}

template <class Record> std::optional<Record> read(std::string &text, std::string &reason)
{
    Record record;
    Reader reader(text);
    if (reader.whole(record))
        return record;
    reason = reader.reason();
    return std::nullopt;
}

} // namespace

std::string toText(const SaveData &data) { return write(data); }
std::string toText(const GameStateData &state) { return write(state); }

std::optional<SaveData> saveDataFrom(std::string text, std::string &reason)
{
    auto data = read<SaveData>(text, reason);
    if (data) {
        tidy(data->gameState);
        tidy(data->backupGameState);
    }
    return data;
}

std::optional<GameStateData> gameStateFrom(std::string text, std::string &reason)
{
    auto state = read<GameStateData>(text, reason);
    if (state)
        tidy(*state);
    return state;
}
