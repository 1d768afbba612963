#include "online/records.h"

#include "state/json_pieces.h"

#include <algorithm>
#include <charconv>

namespace {

constexpr std::size_t longestList = 20'000;
using Type = JsonPieces::Type;

bool readList(JsonPieces &pieces, std::vector<Values> &list);

/// From behind the opening brace to the closing one.
bool readValues(JsonPieces &pieces, Values &values, std::vector<Values> *list)
{
    while (pieces.next() && pieces.type == Type::Name) {
        const std::string name(pieces.text);
        if (!pieces.next())
            return false;
        switch (pieces.type) {
        case Type::Text: values[name] = pieces.text; break;
        case Type::Number: values[name] = std::to_string(pieces.number); break;
        case Type::ArrayStart:
            if (!list || !readList(pieces, *list))
                return false;
            break;
        case Type::ObjectStart: return false;
        default: break;
        }
    }
    return pieces.type == Type::ObjectEnd;
}

bool readList(JsonPieces &pieces, std::vector<Values> &list)
{
    while (pieces.next() && pieces.type != Type::ArrayEnd) {
        if (list.size() == longestList)
            return false;
        Values &values = list.emplace_back();
        if (pieces.type != Type::Null && !(pieces.type == Type::ObjectStart && readValues(pieces, values, nullptr)))
            return false;
    }
    return pieces.type == Type::ArrayEnd;
}

template <class T> bool wholeNumber(const Values &values, std::string_view key, T &number)
{
    const auto found = values.find(key);
    if (found == values.end())
        return false;
    const char *end = found->second.data() + found->second.size();
    const auto [after, error] = std::from_chars(found->second.data(), end, number);
    return error == std::errc() && after == end;
}

bool haveSoundCountries(const Numbered<HistorySlot> &slots)
{
    return std::ranges::all_of(slots.values, [](const HistorySlot &slot) {
        return slot.countrySelect >= 0 && slot.countrySelect <= countries;
    });
}
bool isSlot(int number) { return number >= 0 && number <= 8; }

} // namespace

int Record::number(std::string_view name) const
{
    int number = 0;
    return wholeNumber(values, name, number) ? number : 0;
}

std::string Record::text(std::string_view name) const
{
    const auto found = values.find(name);
    return found == values.end() ? "" : found->second;
}

std::optional<Record> readRecord(std::string text)
{
    JsonPieces pieces(text);
    Record record;
    if (pieces.next() && pieces.type == Type::ObjectStart && readValues(pieces, record.values, &record.list))
        return record;
    return std::nullopt;
}

void RowReader::take(const std::string &key, int &member)
{
    const bool mayBeMissing = key == "worldPassword" || key == "rank";
    member = 0;
    isGood = (wholeNumber(values, key, member) || mayBeMissing) && isGood;
}
void RowReader::take(const std::string &key, i64 &member)
{
    member = 0;
    wholeNumber(values, key, member);
}
void RowReader::take(const std::string &key, std::string &member)
{
    const auto found = values.find(key);
    member = found == values.end() ? "" : found->second;
}

bool isSound(const TblMultiplayerHistory &world)
{
    return isSlot(world.playersTotal) && haveSoundCountries(world.slots);
}
bool isSound(const Match &match)
{
    return isSlot(match.playersPlaying) && isSlot(match.playerTurn) && haveSoundCountries(match.slots);
}
