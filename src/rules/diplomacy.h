#pragma once

#include "platform/texts.h"
#include "state/diplomacy_report.h"
#include "state/world.h"

#include <span>

/// Relation levels between countries and the diplomatic actions that change them. A level lies between 1 (war) and
/// 10 (alliance); marks of held and lost countries are never touched.

/// What a country can do about another: an entry of the diplomacy menu.
struct DiplomacyAction {
    int action = 0; ///< action::
    Text text;
    std::string_view picture;
    int cost = 0;                 ///< in millions, which the target doesn't get; a gift is a share of the treasury
    int lowest = 0, highest = -1; ///< the relations at which it is offered
    int leadsTo = 0;              ///< the level to which it brings both
    int steps = 0;                ///< or by how many levels it moves them
    bool once = false;            ///< a month, together with deals in prisoners
    int failures = 0;             ///< of a human, in 1001 tries; without any only the money decides
    int points = 0;               ///< of a human's score, which a failure costs
    int approval = 0;             ///< of a president, when it comes about

    int chance() const; ///< in per cent
    bool comesAbout() const;
};
std::span<const DiplomacyAction> allDiplomacyActions();
const DiplomacyAction &diplomacyAction(int action);

/// Infected countries and the invaders don't talk.
bool canTalk(const World &world, int country);

/// Whether the way the two stand to each other allows the action; its price and the month's limits are another matter.
bool isOffered(const World &world, int country, int target, int action);
/// All that is offered, gifts (105 to 200) at the end.
std::vector<int> actionsToward(const World &world, int country, int target);
/// What would be offered if the two stood to each other in another way, or had wars of their own.
std::vector<int> actionsOnOtherTerms(const World &world, int country, int target);

/// Begins and ends a country's order: takes down how both stand before and after. News that are added in between are of
/// its month.
DiplomacyReport beginReport(World &world, int country, int action, int sender, int target);
DiplomacyReport finished(const World &world, DiplomacyReport report);

/// The share of the treasury that a gift sends; 0 for what is no gift.
int giftPercent(int action);
int selectedDiplomacyCost(int action, int treasury);

/// A declaration, an offer, a threat or a gift of one country to another (action:: 1 to 10), whose answer is known.
struct DiplomacyStep {
    int country = 0, target = 0, action = 0;
    int answer = 0; ///< to an offer: answerTo, or a refusal
    int effect = 0; ///< 1: a threat works, or an offer fails unheard
    int money = 0;  ///< given
};
/// Changes treasuries, blockades and relations, and writes the news. Gives their values: how many levels a gift has
/// gained, then answer, effect and money.
Cells<int> takeStep(World &world, const DiplomacyStep &step);

/// News of a step that a country takes because of somebody else's order. A human reads of it once, on his next first
/// page.
void addUnorderedNews(World &world, int country, int target, int action, int before = 0,
                      const Cells<int> &values = {0, 0, 0, 0});
/// Who has begun a war: the country that the human reads of, or neither of the two.
enum class Blame { country, nobody };
/// Value 0 of the news that two humans are at war, where neither has begun it, or no longer allies. Value 1 then says
/// how they stand.
inline constexpr int begunByNobody = 1;
/// For a war that is about to begin without a declaration. Humans alone read of it: a computer would take it for the
/// one step that the two have in a month.
void tellOfWar(World &world, int country, int human, Blame blame = Blame::country);
/// Two countries think better of each other by so many levels, or worse.
void shiftRelations(World &world, int countryA, int countryB, int levels);
/// Everybody and the attacker think less of each other.
void blameAttacker(World &world, int attacker, int decreaseBy);
/// Every living country and the benefactor think better of each other; by 1, 2, 3, 5 or 10 levels.
void thankBenefactor(World &world, int benefactor, int improveBy);
void endBlockades(World &world, int countryA, int countryB);
