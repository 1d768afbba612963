#include "form.h"

#include <charconv>

namespace game_server {
namespace {

/// Text that was written for an address or a form: "a+b%21" is "a b!".
std::string decoded(std::string_view written)
{
    std::string plain;
    for (std::size_t at = 0; at < written.size(); ++at) {
        const char *digits = written.data() + at + 1;
        unsigned char byte = 0;
        if (written[at] == '%' && written.size() - at > 2 &&
            std::from_chars(digits, digits + 2, byte, 16).ptr == digits + 2) {
            plain += static_cast<char>(byte);
            at += 2;
        } else {
            plain += written[at] == '+' ? ' ' : written[at];
        }
    }
    return plain;
}

} // namespace

Fields readForm(std::string_view body)
{
    Fields form;
    while (!body.empty()) {
        const std::string_view field = body.substr(0, body.find('&'));
        body.remove_prefix(std::min(field.size() + 1, body.size()));
        if (const auto sign = field.find('='); sign != field.npos)
            form.try_emplace(decoded(field.substr(0, sign)), decoded(field.substr(sign + 1)));
    }
    return form;
}

const std::string &text(const Fields &form, std::string_view field)
{
    static const std::string nothing;
    const auto found = form.find(field);
    return found == form.end() ? nothing : found->second;
}

int number(const Fields &form, std::string_view field)
{
    const std::string &digits = text(form, field);
    int value = 0;
    const auto [end, fault] = std::from_chars(digits.data(), digits.data() + digits.size(), value);
    return fault == std::errc() && end == digits.data() + digits.size() ? value : 0;
}

} // namespace game_server
