#include "state/json_pieces.h"

#include <charconv>

bool JsonPieces::next()
{
    skipSpace();
    if (at == end || (objects.empty() && !fresh))
        return false;
    if (!fresh) {
        if (*at == ']' || *at == '}')
            return close();
        if (*at++ != ',')
            return false;
        skipSpace();
    } else if (opened && (*at == ']' || *at == '}')) {
        return close();
    }
    opened = false;
    if (objects.empty() || !objects.back() || named) {
        named = false;
        fresh = false;
        return at < end && value();
    }
    if (at == end || *at != '"' || !string())
        return false;
    skipSpace();
    if (at == end || *at++ != ':')
        return false;
    named = fresh = true;
    return take(Type::Name);
}

bool JsonPieces::finished()
{
    skipSpace();
    return at == end && objects.empty() && !fresh;
}

void JsonPieces::skipSpace()
{
    while (at < end && (*at == ' ' || *at == '\n' || *at == '\r' || *at == '\t'))
        ++at;
}

bool JsonPieces::value()
{
    switch (*at) {
    case '{': return open(Type::ObjectStart);
    case '[': return open(Type::ArrayStart);
    case '"': return string() && take(Type::Text);
    case 't': return truth = true, word("true", Type::Bool);
    case 'f': return truth = false, word("false", Type::Bool);
    case 'n': return word("null", Type::Null);
    default: return numeral();
    }
}

bool JsonPieces::open(Type newType)
{
    ++at;
    objects.push_back(newType == Type::ObjectStart);
    fresh = opened = true;
    return take(newType);
}

bool JsonPieces::close()
{
    const bool object = *at++ == '}';
    if (objects.empty() || objects.back() != object)
        return false;
    objects.pop_back();
    fresh = opened = false;
    return take(object ? Type::ObjectEnd : Type::ArrayEnd);
}

bool JsonPieces::word(std::string_view expected, Type newType)
{
    if (!std::string_view(at, static_cast<std::size_t>(end - at)).starts_with(expected))
        return false;
    at += expected.size();
    return take(newType);
}

bool JsonPieces::numeral()
{
    const auto [after, error] = std::from_chars(at, end, number);
    const bool more = after < end && (*after == '.' || *after == 'e' || *after == 'E');
    if (error == std::errc() && !more) {
        at += after - at;
        return take(Type::Number);
    }
    double real;
    const auto [afterReal, realError] = std::from_chars(at, end, real);
    if (realError == std::errc::invalid_argument || !(*at == '-' || (*at >= '0' && *at <= '9')))
        return false;
    at += afterReal - at;
    return take(Type::OtherNumber);
}

bool JsonPieces::string()
{
    char *const from = ++at;
    while (at < end && *at != '"' && *at != '\\')
        ++at;
    char *to = at;
    while (at < end && *at != '"') {
        if (*at != '\\')
            *to++ = *at++;
        else if (!escape(to))
            return false;
    }
    if (at == end)
        return false;
    ++at;
    text = {from, static_cast<std::size_t>(to - from)};
    return true;
}

bool JsonPieces::escape(char *&to)
{
    if (end - at < 2)
        return false;
    const char letter = at[1];
    at += 2;
    constexpr std::string_view letters = "\"\\/bfnrt", meanings = "\"\\/\b\f\n\r\t";
    if (letter == 'u')
        return codePoint(to);
    const auto found = letters.find(letter);
    if (found == std::string_view::npos)
        return false;
    *to++ = meanings[found];
    return true;
}

bool JsonPieces::codePoint(char *&to)
{
    const auto unit = [this](unsigned &value) {
        if (end - at < 4 || std::from_chars(at, at + 4, value, 16).ptr != at + 4)
            return false;
        at += 4;
        return true;
    };
    unsigned code = 0;
    if (!unit(code))
        return false;
    if (code >= 0xd800 && code < 0xdc00) { // the first half of a pair
        unsigned second = 0;
        if (end - at < 6 || at[0] != '\\' || at[1] != 'u')
            return false;
        at += 2;
        if (!unit(second) || second < 0xdc00 || second > 0xdfff)
            return false;
        code = 0x10000 + ((code - 0xd800) << 10) + (second - 0xdc00);
    }
    const auto put = [&to](unsigned byte) { *to++ = static_cast<char>(byte); };
    if (code < 0x80)
        return put(code), true;
    if (code < 0x800)
        return put(0xc0 | code >> 6), put(0x80 | (code & 63)), true;
    if (code < 0x10000)
        return put(0xe0 | code >> 12), put(0x80 | (code >> 6 & 63)), put(0x80 | (code & 63)), true;
    return put(0xf0 | code >> 18), put(0x80 | (code >> 12 & 63)), put(0x80 | (code >> 6 & 63)), put(0x80 | (code & 63)),
           true;
}
