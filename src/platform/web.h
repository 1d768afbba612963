#pragma once

#include <string>
#include <utility>
#include <vector>

/// The fields of a form in their order.
using Form = std::vector<std::pair<std::string, std::string>>;

struct WebReply {
    bool hasCome = false; ///< whatever its status; false: the connection failed
    std::string text;     ///< of the page, or why it failed
};
