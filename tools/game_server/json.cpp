#include "json.h"

#include <cstdio>

namespace game_server {

Json &Json::add(std::string_view key, const std::vector<Json> &rows)
{
    std::string list;
    for (const Json &row : rows)
        list += (list.empty() ? "" : ",") + row.text();
    return member(key, "[" + list + "]");
}

Json &Json::add(const Json &other)
{
    members += (members.empty() || other.isEmpty() ? "" : ",") + other.members;
    return *this;
}

Json &Json::member(std::string_view key, const std::string &value)
{
    members += (members.empty() ? "" : ",") + quoted(key) + ":" + value;
    return *this;
}

std::string Json::quoted(std::string_view text)
{
    std::string result = "\"";
    for (const unsigned char byte : text) {
        char code[8] = {static_cast<char>(byte)};
        if (byte < ' ' || byte > '~' || byte == '"' || byte == '\\')
            std::snprintf(code, sizeof code, "\\u%04x", byte);
        result += code;
    }
    return result + '"';
}

} // namespace game_server
