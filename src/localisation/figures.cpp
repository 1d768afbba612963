#include "localisation/figures.h"

namespace {

/// Takes the first letters off a text.
std::string_view take(std::string_view &text, std::size_t length)
{
    const std::string_view taken = text.substr(0, length);
    text.remove_prefix(taken.size());
    return taken;
}

/// "1234567" becomes "1,234,567".
std::string grouped(std::string number, const Signs &signs)
{
    std::size_t at = number.size();
    for (std::size_t group = 3; at > group; group = signs.higherGroup)
        number.insert(at -= group, signs.thousands);
    return number;
}

/// "1,234.5" with the signs of the language. What is no such figure stays as it is: "3.9.5", "5,12".
std::string withSigns(std::string_view written, const Signs &signs)
{
    const std::size_t point = std::min(written.find('.'), written.size());
    std::string whole(written.substr(0, point)), decimals(written.substr(point)), bare = whole;
    std::erase(bare, ',');
    if (decimals.find_first_of(".,", 1) != decimals.npos || (bare != whole && grouped(bare, {}) != whole))
        return std::string(written);
    if (bare != whole)
        whole = grouped(bare, signs);
    if (!decimals.empty() && signs.thousands != std::string_view(","))
        decimals[0] = ',';
    return whole + decimals;
}

/// The year behind the month of a date such as "10/1979"; empty when this is none.
std::string_view yearOf(std::string_view month, std::string_view behind)
{
    const std::size_t end = std::min(behind.find_first_not_of(digits, 1), behind.size());
    return behind.starts_with('/') && end == 5 && month.size() <= 2 ? behind.substr(1, 4) : "";
}

/// "95,127" million is "951.27" hundred million.
std::string inMyriads(std::string millions, const Signs &signs)
{
    std::erase(millions, ',');
    const long long number = std::atoll(millions.c_str());
    if (number < 100)
        return number == 0 ? "0" : grouped(std::to_string(number * 100), signs).append(signs.myriads.tenThousand);
    std::string rest = std::to_string(100 + number % 100); // "127"
    rest[0] = '.';
    rest.erase(rest.find_last_not_of(".0") + 1);
    return grouped(std::to_string(number / 100), signs).append(rest).append(signs.myriads.hundredMillion);
}

/// Takes the figure that the text begins with, and what belongs to it.
std::string takeFigure(std::string_view &text, const Signs &signs)
{
    const std::size_t run = std::min(text.find_first_not_of("0123456789.,"), text.size());
    const std::string_view number = take(text, text.substr(0, run).find_last_of(digits) + 1);
    const std::string_view year = signs.yearThenMonth[0] ? yearOf(number, text) : "";
    if (!year.empty()) {
        take(text, 1 + year.size());
        return std::string(year) + signs.yearThenMonth[0] + std::string(number) + signs.yearThenMonth[1];
    }
    const std::string_view million = signs.myriads.million, space = text.starts_with(' ') ? " " : "";
    if (!million.empty() && text.substr(space.size()).starts_with(million)) {
        take(text, space.size() + million.size());
        return inMyriads(std::string(number), signs);
    }
    const std::string_view percent = take(text, text.starts_with('%')        ? 1
                                                : text.starts_with(perMille) ? perMille.size()
                                                                             : 0);
    const std::string figure = withSigns(number, signs);
    if (percent.empty() || signs.percentFirst)
        return std::string(percent) + figure;
    return figure + signs.beforePercent + std::string(percent);
}

} // namespace

std::string withOwnFigures(std::string_view text, const Signs &signs)
{
    std::string shown;
    while (!text.empty())
        if (digits.find(text[0]) == digits.npos)
            shown += take(text, 1);
        else if (!shown.empty() && isLetter(shown.back())) // "M1.2"
            shown += take(text, std::min(text.find_first_not_of("0123456789.,"), text.size()));
        else
            shown += takeFigure(text, signs);
    return shown;
}
