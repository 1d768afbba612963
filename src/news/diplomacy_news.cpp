#include "news/news.h"

#include "news/words.h"
#include "platform/texts.h"
#include "rules/aid.h"
#include "rules/diplomacy_orders.h"
#include "rules/offers.h"
#include "rules/prisoners.h"
#include "state/functions.h"
#include "state/map.h"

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
    {offerCeaseFire, 1, 1, Text::news_cease_fire}, {offerCeaseFire, 1, 101, Text::news_cease_fire},
    {offerCeaseFire, always, 0, Text::news_cease_fire_offered},
    {declareWar, 1, 102, Text::news_cease_fire_offered}, {declareWar, always, 0, Text::news_war_declared},
    {threaten, 2, 1, Text::news_threat_worked}, {threaten, always, 0, Text::news_threat_failed},
    // Agreed, or only offered.
    {improveRelations, 1, 0, Text::news_trade_agreement}, {improveRelations, 1, 103, Text::news_trade_agreement},
    {improveRelations, always, 0, Text::news_trade_offered},
    {offerPeace, 1, 0, Text::news_peace_treaty}, {offerPeace, 1, 105, Text::news_peace_treaty},
    {offerPeace, always, 0, Text::news_peace_offered},
    {offerAlliance, 1, 0, Text::news_alliance}, {offerAlliance, 1, 107, Text::news_alliance},
    {offerAlliance, always, 0, Text::news_alliance_offered},
    {breakAlliance, always, 0, Text::news_alliance_ended},
    {breakPeace, always, 0, Text::news_back_to_neutral},
    {lowerRelations, always, 0, Text::news_relations_lowered},
    {sendMoney, always, 0, Text::news_money_given, 3},
    {action::lendForces, always, 0, Text::news_forces_lent},
    {returnForces, always, 0, Text::news_loan_returned},
    {action::askForHelp, 2, 1, Text::news_help_money, 3}, {action::askForHelp, 2, 2, Text::news_help_apcs, 3},
    {action::askForHelp, 2, 3, Text::news_help_tanks, 3}, {action::askForHelp, 2, 4, Text::news_help_artillery, 3},
    {action::askForHelp, 2, 5, Text::news_help_joined_war}, {action::askForHelp, always, 0, Text::news_help_refused},
    {giveIndependence, always, 0, Text::news_independence_given},
    {rebuild, always, 0, Text::news_country_rebuilt},
    {sourWithAllies, always, 0, Text::news_embargo},
    {alliesDeclareWar, always, 0, Text::news_allies_called_to_war},
    {imposeCeaseFire, 1, 1, Text::news_cease_fire_imposed}, {imposeCeaseFire, always, 0, Text::news_cease_fire_refused},
    {militaryAssistance, always, 0, Text::news_weapons_given},
    {exchangePrisoners, 1, 109, Text::news_prisoners_exchanged},
    {exchangePrisoners, 1, 110, Text::news_exchange_declined}, {exchangePrisoners, 1, 2, Text::news_release_offered},
    {exchangePrisoners, 1, 1, Text::news_exchange_proposed}, {exchangePrisoners, always, 0, Text::news_prisoners_released},
    {ransomPrisoners, 1, 112, Text::news_ransom_refused}, {ransomPrisoners, 1, 1, Text::news_ransom_demanded, 2},
    {ransomPrisoners, 1, 111, Text::news_ransom_paid, 2}, {ransomPrisoners, always, 0, Text::news_prisoners_ransomed},
    {losePrisoners, always, 0, Text::news_prisoners_died},
};
// clang-format on
constexpr Sentence exchanged{exchangePrisoners, always, 0, Text::news_prisoners_exchanged},
    paidByThePlayer{ransomPrisoners, always, 0, Text::news_ransom_paid, 2};

/// An exchange is stored as 100 and the numbers freed; a release of 100 prisoners names no others.
bool isExchange(const News::DiplomaticAction &event)
{
    return event.action == exchangePrisoners && event.values[0] == 100 && (event.values[2] > 0 || event.values[3] > 0);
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
    return found->text == Text::news_prisoners_ransomed && event.target == player ? paidByThePlayer : *found;
}

/// Some rows have the number of the answer instead, from 101 to 108: the even ones decline.
bool isDeclined(const News::DiplomaticAction &event)
{
    const Proposal *const offer = isAboutPrisoners(event.action) ? nullptr : proposalOf(event.action);
    const int answer = event.values[1];
    return offer && (answer > 100 ? answer % 2 == 0 : answer == offer->declined);
}

/// They get on so badly that it is war, or their alliance is over, and neither has said so.
bool isBegunByNobody(const News::DiplomaticAction &event)
{
    return (event.action == declareWar || event.action == breakAlliance) && event.values[0] == begunByNobody;
}

void add(std::string &list, Text unit, i64 amount)
{
    if (amount >= 1)
        list += (list.empty() ? "" : ", ") + textOf(unit) + ": " + getFormatedAmount(amount);
}

/// The forces that are lent, always the same.
std::string aidPackage()
{
    constexpr std::pair<i64, Text> package[] = {{lentForces.Troops, Text::troops},
                                                {lentForces.APCs, Text::apcs},
                                                {lentForces.Tanks, Text::tanks},
                                                {lentForces.Artillery, Text::artillery},
                                                {lentForces.Helicopters, Text::helicopters},
                                                {lentForces.Jets, Text::jets}};
    std::string list;
    for (const auto &[amount, unit] : package)
        add(list, unit, amount);
    return list;
}

std::string assistance(const Cells<int> &values)
{
    std::string list;
    for (std::size_t i = 0; i < assistanceUnits.size(); ++i)
        add(list, assistanceUnits[i].name, values[i + 1]);
    return list;
}

} // namespace

std::string News::GetDiplomacyNews(const DiplomaticAction &event, int player)
{
    if (isBegunByNobody(event))
        return Map::CountryTexts({event.sender, event.target}) + ": " +
               (event.action == declareWar
                    ? DiplomacyLevelText(level::war)
                    : DiplomacyLevelText(level::alliance) + " – " + DiplomacyLevelText(event.values[1]));
    const Sentence sentence = sentenceOf(event, player);
    const Cells<int> &values = event.values;
    const std::string target = Map::CountryText(event.target);
    const Text answer = isUnheard(event.action, event.values) ? Text::no_agreement
                        : isDeclined(event)                   ? Text::offer_declined
                                                              : noText;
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
