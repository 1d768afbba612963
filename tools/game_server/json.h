#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace game_server {

/// A JSON object in the making. Its text is ASCII whatever it holds.
class Json {
public:
    Json &add(std::string_view key, std::int64_t number) { return member(key, std::to_string(number)); }
    Json &add(std::string_view key, std::string_view text) { return member(key, quoted(text)); }
    Json &add(std::string_view key, const std::vector<Json> &rows);
    /// All members of the other one.
    Json &add(const Json &other);

    bool isEmpty() const { return members.empty(); }
    std::string text() const { return "{" + members + "}"; }

private:
    static std::string quoted(std::string_view text);
    Json &member(std::string_view key, const std::string &value);

    std::string members;
};

} // namespace game_server
