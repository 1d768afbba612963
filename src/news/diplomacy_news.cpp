#include "news/news.h"

#include "platform/texts.h"
#include "rules/aid.h"
#include "rules/offers.h"
#include "state/functions.h"
#include "state/map.h"

#include <span>

namespace {

using namespace action;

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
    {offerCeaseFire, 1, 1, Text::GAMEUPDATE2290}, {offerCeaseFire, 1, 101, Text::GAMEUPDATE2290},
    {offerCeaseFire, always, 0, Text::GAMEUPDATE2291},
    {declareWar, 1, 102, Text::GAMEUPDATE2291}, {declareWar, always, 0, Text::GAMEUPDATE2292},
    {threaten, 2, 1, Text::GAMEUPDATE2293}, {threaten, always, 0, Text::GAMEUPDATE2294},
    // Agreed, or only offered.
    {improveRelations, 1, 0, Text::GAMEUPDATE2295}, {improveRelations, 1, 103, Text::GAMEUPDATE2295},
    {improveRelations, always, 0, Text::GAMEUPDATE2379},
    {offerPeace, 1, 0, Text::GAMEUPDATE2296}, {offerPeace, 1, 105, Text::GAMEUPDATE2296},
    {offerPeace, always, 0, Text::GAMEUPDATE2380},
    {offerAlliance, 1, 0, Text::GAMEUPDATE2297}, {offerAlliance, 1, 107, Text::GAMEUPDATE2297},
    {offerAlliance, always, 0, Text::GAMEUPDATE2381},
    {breakAlliance, always, 0, Text::GAMEUPDATE2298},
    {breakPeace, always, 0, Text::GAMEUPDATE2299},
    {lowerRelations, always, 0, Text::GAMEUPDATE2300},
    {sendMoney, always, 0, Text::GAMEUPDATE2301, 3},
    {action::lendForces, always, 0, Text::GAMEUPDATE2302},
    {returnForces, always, 0, Text::GAMEUPDATE2303},
    {action::askForHelp, 2, 1, Text::GAMEUPDATE2304, 3}, {action::askForHelp, 2, 2, Text::GAMEUPDATE2305, 3},
    {action::askForHelp, 2, 3, Text::GAMEUPDATE2306, 3}, {action::askForHelp, 2, 4, Text::GAMEUPDATE2307, 3},
    {action::askForHelp, 2, 5, Text::GAMEUPDATE2308}, {action::askForHelp, always, 0, Text::GAMEUPDATE2309},
    {giveIndependence, always, 0, Text::GAMEUPDATE2310},
    {rebuild, always, 0, Text::GAMEUPDATE2311},
    {sourWithAllies, always, 0, Text::GAMEUPDATE2312},
    {alliesDeclareWar, always, 0, Text::GAMEUPDATE2313},
    {imposeCeaseFire, 1, 1, Text::GAMEUPDATE2314}, {imposeCeaseFire, always, 0, Text::GAMEUPDATE2315},
    {militaryAssistance, always, 0, Text::GAMEUPDATE2316},
    {exchangePrisoners, 1, 109, Text::GAMEUPDATE2376},
    {exchangePrisoners, 1, 110, Text::GAMEUPDATE2377}, {exchangePrisoners, 1, 2, Text::GAMEUPDATE2351},
    {exchangePrisoners, 1, 1, Text::GAMEUPDATE2347}, {exchangePrisoners, always, 0, Text::GAMEUPDATE2350},
    {ransomPrisoners, 1, 112, Text::GAMEUPDATE2378}, {ransomPrisoners, 1, 1, Text::GAMEUPDATE2374, 2},
    {ransomPrisoners, 1, 111, Text::GAMEUPDATE2355, 2}, {ransomPrisoners, always, 0, Text::GAMEUPDATE2348},
    {losePrisoners, always, 0, Text::GAMEUPDATE2349},
};
// clang-format on
constexpr Sentence exchanged{exchangePrisoners, always, 0, Text::GAMEUPDATE2376},
    paidByThePlayer{ransomPrisoners, always, 0, Text::GAMEUPDATE2355, 2},
    proposedForThePlayer{exchangePrisoners, always, 0, Text::officers_propose_deal};

/// An exchange is stored as 100 and the numbers freed; a release of 100 prisoners names no others.
bool isExchange(const News::DiplomaticAction &event)
{
    return event.action == exchangePrisoners && event.values[0] == 100 && (event.values[2] > 0 || event.values[3] > 0);
}

/// Between two humans the month makes the offer; the holder wonders who spoke in his name.
bool isProposedFor(int player, const News::DiplomaticAction &event)
{
    const bool isAboutPrisoners = event.action == exchangePrisoners || event.action == ransomPrisoners;
    return event.sender == player && isAboutPrisoners && (event.values[1] == 1 || event.values[1] == 2);
}

Sentence sentenceOf(const News::DiplomaticAction &event, int player)
{
    if (isExchange(event))
        return exchanged;
    if (isProposedFor(player, event))
        return proposedForThePlayer;
    const auto fits = [&](const Sentence &sentence) {
        return sentence.action == event.action &&
               (sentence.place == always || event.values[sentence.place] == sentence.number);
    };
    const auto found = std::ranges::find_if(sentences, fits);
    if (found == std::end(sentences))
        return {0, always, 0, noText};
    return found->text == Text::GAMEUPDATE2348 && event.target == player ? paidByThePlayer : *found;
}

/// A treaty is agreed with 0, a cease-fire with 1. Some rows have the number of the answer instead, from 101 to 108:
/// the even ones decline.
bool isDeclined(const News::DiplomaticAction &event)
{
    const bool isTreaty = event.action >= improveRelations && event.action <= offerAlliance;
    const int answer = event.values[1];
    return (isTreaty || event.action == offerCeaseFire) &&
           (answer > 100 ? answer % 2 == 0 : answer == (isTreaty ? 1 : 0));
}

/// The offer of a cease-fire came to nothing before the human to whom it was made heard of it.
bool isUnheard(const News::DiplomaticAction &event)
{
    return event.action == offerCeaseFire && event.values[1] == 0 && event.values[2] == unheardOffer;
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
    constexpr std::pair<i64, Text> package[] = {
        {lentForces.Troops, Text::GAMEDETX54},      {lentForces.APCs, Text::GAMEDETX576},
        {lentForces.Tanks, Text::GAMEDETX55},       {lentForces.Artillery, Text::GAMEDETX57},
        {lentForces.Helicopters, Text::GAMEDETX59}, {lentForces.Jets, Text::GAMEDETX58}};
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
    const Text answer = isUnheard(event) ? Text::no_agreement : isDeclined(event) ? Text::offer_declined : noText;
    return filled(textOf(sentence.text) + (answer == noText ? "" : " " + textOf(answer)),
                  {{"countryName1", Map::CountryText(event.sender)},
                   {"countryName2", target},
                   {"countryName", target},
                   {"numberPrisoners", getFormatedAmount(values[0])},
                   {"amount", getFormatedAmount(values[sentence.amount])},
                   {"money", getFormatedAmount(values[2])},
                   {"count", std::to_string(values[2])},
                   {"count1", std::to_string(values[2])},
                   {"prisonerCount", getFormatedAmount(values[0])},
                   {"prisonerCount1", getFormatedAmount(values[2])},
                   {"prisonerCount2", getFormatedAmount(values[3])},
                   {"unitList", event.action == militaryAssistance ? assistance(values) : aidPackage()}});
}

std::string News::GetDiplomacyNews(const TblRelationsNews &row, int player)
{
    return GetDiplomacyNews({row.RelationsOP, row.PrimaryRPlayerID, row.TargetRPlayerID, row.RelationsData}, player);
}
