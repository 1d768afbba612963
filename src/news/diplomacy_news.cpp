#include "news/news.h"

#include "platform/texts.h"
#include "state/functions.h"
#include "state/map.h"

#include <span>

namespace {

constexpr int always = -1;

/// The sentence of an action whose row has this number at that place. The first that fits is taken.
struct Sentence {
    int action;
    int place, number;
    Text text;
    int amount = 0; ///< the place of the row's value that {amount} shows
};
// clang-format off
constexpr Sentence sentences[] = {
    {1, 1, 1, Text::GAMEUPDATE2290}, {1, always, 0, Text::GAMEUPDATE2291},
    {2, 1, 102, Text::GAMEUPDATE2291}, {2, always, 0, Text::GAMEUPDATE2292},
    {3, 2, 1, Text::GAMEUPDATE2293}, {3, always, 0, Text::GAMEUPDATE2294},
    // Agreed, or only offered: the offer is open or was declined.
    {4, 1, 0, Text::GAMEUPDATE2295}, {4, 1, 103, Text::GAMEUPDATE2295}, {4, always, 0, Text::GAMEUPDATE2379},
    {5, 1, 0, Text::GAMEUPDATE2296}, {5, 1, 105, Text::GAMEUPDATE2296}, {5, always, 0, Text::GAMEUPDATE2380},
    {6, 1, 0, Text::GAMEUPDATE2297}, {6, 1, 107, Text::GAMEUPDATE2297}, {6, always, 0, Text::GAMEUPDATE2381},
    {7, always, 0, Text::GAMEUPDATE2298},
    {8, always, 0, Text::GAMEUPDATE2299},
    {9, always, 0, Text::GAMEUPDATE2300},
    {10, always, 0, Text::GAMEUPDATE2301, 3},
    {14, always, 0, Text::GAMEUPDATE2302},
    {15, always, 0, Text::GAMEUPDATE2303},
    {16, 2, 1, Text::GAMEUPDATE2304, 3}, {16, 2, 2, Text::GAMEUPDATE2305, 3},
    {16, 2, 3, Text::GAMEUPDATE2306, 3}, {16, 2, 4, Text::GAMEUPDATE2307, 3},
    {16, 2, 5, Text::GAMEUPDATE2308}, {16, always, 0, Text::GAMEUPDATE2309},
    {17, always, 0, Text::GAMEUPDATE2310},
    {18, always, 0, Text::GAMEUPDATE2311},
    {31, always, 0, Text::GAMEUPDATE2312},
    {32, always, 0, Text::GAMEUPDATE2313},
    {33, 1, 1, Text::GAMEUPDATE2314}, {33, always, 0, Text::GAMEUPDATE2315},
    {34, always, 0, Text::GAMEUPDATE2316},
    {41, 1, 109, Text::GAMEUPDATE2376},
    {41, 1, 110, Text::GAMEUPDATE2377}, {41, 1, 2, Text::GAMEUPDATE2351},
    {41, 1, 1, Text::GAMEUPDATE2347}, {41, always, 0, Text::GAMEUPDATE2350},
    {42, 1, 112, Text::GAMEUPDATE2378}, {42, 1, 1, Text::GAMEUPDATE2374, 2},
    {42, 1, 111, Text::GAMEUPDATE2355, 2}, {42, always, 0, Text::GAMEUPDATE2348},
    {43, always, 0, Text::GAMEUPDATE2349},
};
// clang-format on
constexpr Sentence exchanged{41, always, 0, Text::GAMEUPDATE2376},
    paidByThePlayer{42, always, 0, Text::GAMEUPDATE2355, 2};

/// An exchange is stored as 100 and the numbers freed; a release of 100 prisoners names no others.
bool isExchange(const News::DiplomaticAction &event)
{
    return event.action == 41 && event.values[0] == 100 && (event.values[2] > 0 || event.values[3] > 0);
}

Sentence sentenceOf(const News::DiplomaticAction &event, int player)
{
    if (isExchange(event))
        return exchanged;
    const auto fits = [&](const Sentence &sentence) {
        return sentence.action == event.action &&
               (sentence.place == always || event.values[sentence.place] == sentence.number);
    };
    const auto found = std::ranges::find_if(sentences, fits);
    if (found == std::end(sentences))
        return {0, always, 0, noText};
    return found->text == Text::GAMEUPDATE2348 && event.target == player ? paidByThePlayer : *found;
}

std::string joined(std::span<const std::string> entries)
{
    std::string list;
    for (const std::string &entry : entries)
        list += (list.empty() ? "" : ", ") + entry;
    return list;
}

/// What every package of military aid holds.
std::string aidPackage()
{
    constexpr std::pair<int, Text> package[] = {{20'000, Text::GAMEDETX54}, {750, Text::GAMEDETX576},
                                                {500, Text::GAMEDETX55},    {500, Text::GAMEDETX57},
                                                {48, Text::GAMEDETX59},     {24, Text::GAMEDETX58}};
    std::vector<std::string> entries;
    for (const auto &[amount, unit] : package)
        entries.push_back(textOf(unit) + ": " + getFormatedAmount(amount));
    return joined(entries);
}

std::string assistance(const Cells<int> &values)
{
    constexpr Text units[] = {Text::apcs,       Text::GAMEDETX55, Text::GAMEDETX57, Text::GAMEDETX56,
                              Text::GAMEDETX59, Text::GAMEDETX58, Text::GAMEDETX60, Text::GAMEDETX61};
    std::vector<std::string> entries;
    for (int i = 0; i < 8; ++i)
        if (values[i + 1] >= 1)
            entries.push_back(textOf(units[i]) + ": " + getFormatedAmount(values[i + 1]));
    return joined(entries);
}

} // namespace

std::string News::GetDiplomacyNews(const DiplomaticAction &event, int player)
{
    const Sentence sentence = sentenceOf(event, player);
    const Cells<int> &values = event.values;
    const std::string target = Map::CountryText(event.target);
    return filled(textOf(sentence.text), {{"countryName1", Map::CountryText(event.sender)},
                                          {"countryName2", target},
                                          {"countryName", target},
                                          {"numberPrisoners", getFormatedAmount(values[0])},
                                          {"amount", getFormatedAmount(values[sentence.amount])},
                                          {"money", getFormatedAmount(values[2])},
                                          {"count", std::to_string(values[2])},
                                          {"count1", std::to_string(values[2])},
                                          {"count2", std::to_string(values[3])},
                                          {"prisonerCount", getFormatedAmount(values[0])},
                                          {"prisonerCount1", getFormatedAmount(values[2])},
                                          {"prisonerCount2", getFormatedAmount(values[3])},
                                          {"unitList", event.action == 34 ? assistance(values) : aidPackage()}});
}
