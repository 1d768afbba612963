#include "state/functions.h"

#include <charconv>
#include <limits>

int saturated(i64 value)
{
    return static_cast<int>(std::clamp<i64>(value, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}

std::string getFormatedAmount(i64 amount)
{
    std::string text = std::to_string(amount);
    const i64 firstDigit = amount < 0 ? 1 : 0;
    for (auto at = static_cast<i64>(text.size()) - 3; at > firstDigit; at -= 3)
        text.insert(static_cast<std::size_t>(at), 1, ',');
    return text;
}

std::string showGameDate(int turnsNumber)
{
    return std::to_string((turnsNumber - 1) % 12 + 1) + "/" + std::to_string(1978 + (turnsNumber - 1) / 12);
}

std::string joinedByCommas(const std::vector<std::string> &texts)
{
    std::string joined;
    for (const std::string &text : texts)
        joined += (&text == &texts.front() ? "" : ",") + text;
    return joined;
}

std::vector<std::string> splitAtCommas(std::string_view text)
{
    std::vector<std::string> pieces;
    for (;;) {
        const auto comma = text.find(',');
        pieces.emplace_back(text.substr(0, comma));
        if (comma == std::string_view::npos)
            return pieces;
        text.remove_prefix(comma + 1);
    }
}

int numberIn(std::string_view text)
{
    i64 number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size() ? saturated(number) : 0;
}

std::string drawable(std::string_view picture) { return "Sprites/drawable-xxxhdpi/" + std::string(picture); }

std::string instructionsPage(std::string_view host, int langID)
{
    constexpr std::string_view pages[] = {
        "eng", "eng",  "arb", "heb",       "spa",   "tur",    "vit", "rus",   "ind",    "rom",       "fra",  "german",
        "dut", "ita",  "por", "chinese_s", "ban",   "slovak", "per", "greek", "polish", "chinese_t", "urdu", "georgian",
        "eng", "serb", "eng", "eng",       "czech", "eng",    "eng", "eng",   "eng",    "eng",       "eng",  "thai"};
    if (host.empty())
        return "";
    const bool known = langID >= 0 && langID < static_cast<int>(std::size(pages));
    return std::string(host) + "/sp/pages/quorvant/instructions_mobile_" + std::string(known ? pages[langID] : "eng") +
           ".html";
}

std::string buildReferralURL(std::string_view homePage, int uID)
{
    std::string link(homePage);
    if (!link.empty() && uID >= 1)
        link += "?utm_source=" + std::to_string(uID) + "&utm_campaign=referralInvite&gameID=1";
    return link;
}
