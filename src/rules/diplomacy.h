#pragma once

#include "platform/texts.h"
#include "state/diplomacy_report.h"
#include "state/vantor_handler.h"

/// Relation levels between countries and the diplomatic actions that change them. A level lies between 1 (war) and
/// 10 (alliance); marks of held and lost countries are never touched.

/// What a country can do about another: an entry of the diplomacy menu.
struct DiplomacyAction {
    int action;
    Text text;
    std::string_view picture;
    int cost;                     ///< in millions; a gift is a share of the treasury
    int lowest = 0, highest = -1; ///< the relations at which it is offered
    bool once = false;            ///< a month, together with deals in prisoners
    int approval = 0;             ///< of a president, when it comes about
    int chance = 100;             ///< in per cent, that it comes about
};
const DiplomacyAction &diplomacyAction(int action);

/// Infected countries and the invaders don't talk.
bool canTalk(const Vantor_Handler &h, int country);
bool isInfected(const Vantor_Handler &h, int country);

/// Whether the way the two stand to each other allows the action; its price and the month's limits are another matter.
bool isOffered(const Vantor_Handler &h, int country, int target, int action);
/// All that is offered, gifts (105 to 200) at the end.
std::vector<int> actionsToward(const Vantor_Handler &h, int country, int target);
/// What would be offered if the two stood to each other in another way, or had wars of their own.
std::vector<int> actionsOnOtherTerms(const Vantor_Handler &h, int country, int target);

/// A country begins and ends an order: loads it into X, and takes down how both stand before and after. News that are
/// added in between are of its month.
DiplomacyReport beginReport(Vantor_Handler &h, int country, int action, int sender, int target);
DiplomacyReport finished(Vantor_Handler &h, int country, DiplomacyReport report);

// What the screens show of an action: text, picture by name, price. A gift's price depends on the treasury.
std::string selectedDiplomacyText(int action);
std::string selectedDiplomacyImage(int action);
int selectedDiplomacyCost(int action, int treasury);

// A relation in words, long and short.
std::string DiplomacyLevelText(int relation);
std::string DiplomacyTypeText(int relation);
/// Who holds a country, or how it was lost; empty while it stands. Only a spectator goes on after that.
std::string fallenText(const Vantor_Handler &h, int country);

/// A human's action (1 to 10) of X toward Y: money, score, answer and levels.
///
/// Load first: both countries and their relation rows into X and Y, and the blockade row; set sendingMoneyAmount for
/// a gift, and checkIfHumanAction when Y's human answers later. The outcome stands in X, Y, opRelationsImprove,
/// opCeaseFireData (0 refused, 1 accepted, 2 left to Y's human), opThreatenData and updateDB. Afterwards store both
/// countries, the relation rows with typeUpdate 0 when updateDB is 1, and after an accepted cease-fire the blockade
/// row (updateBlockadeDataX).
void PlayerUpdateDiplomacy(Vantor_Handler &h, int action);

/// A computer's action, or the answer to an offer: RelationsOP with RelationsImprove, CeaseFireData, ThreatenData and
/// MoneySent. CeaseFireData 1 accepts a cease-fire, 0 accepts the offers 4, 5 and 6.
///
/// The acting country is (h.X, h.relationsX) or (h.T, h.relationsT), the target is in Y. Outcome and storing as above.
void RelationsUpdate(Vantor_Handler &h, Country &acting, LoadedRow &actingRelations);

// These store what they change.
/// Everybody and the attacker think less of each other. Loads the attacker's relation row into X.
void lowerRelations(Vantor_Handler &h, int attacker, int decreaseBy);
/// Every living country and the target think better of each other; by 1, 2, 3, 5 or 10 levels. Loads the target's
/// relation row into X.
void quickImproveRelations(Vantor_Handler &h, int target, int improveBy);
/// Sets the pair to a level. Loads the target's relation row into Y and the country's into Z.
void quickUpdateRelations(Vantor_Handler &h, int country, int target, int changeTo);
void quickImproveRelationsByLevels(Vantor_Handler &h, int countryA, int countryB, int improveBy);
void quickLowerRelationsByOne(Vantor_Handler &h, int countryA, int countryB);
void endBlockades(Vantor_Handler &h, int countryA, int countryB);
