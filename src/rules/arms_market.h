#pragma once

#include "rules/weapons.h"

// How a player buys arms.

bool underArmsEmbargo(const World &world, int country);
bool isBlockaded(const World &world, int country);
/// One or the other: nothing can be bought.
bool isCutOff(const World &world, int country);

/// The foreign suppliers a player can ask, countries and outside powers.
inline constexpr std::array foreignSuppliers = [] {
    using namespace country;
    using namespace outside;
    return std::to_array<int>({unitedStates, russia,   france,     germany,     china,    unitedKingdom,
                               italy,        turkey,   southKorea, israel,      india,    indonesia,
                               japan,        pakistan, iran,       philippines, malaysia, taiwan,
                               saudiArabia,  myanmar,  northKorea, vietnam});
}();
/// The level between a buyer and a supplier; a mark above 10 where the supplier is held or lost.
int relationWithSupplier(const World &world, const Country &buyer, int supplier);
/// Where countries sell arms, each sells from its own army.
bool sellsOwnArms(const Country &buyer, int supplier);
/// ... one at war keeps them.
bool keepsArmsForWar(const World &world, const Country &buyer, int supplier);
/// ... and another may be unwilling. Each question is a new draw.
bool isWillingToSell(const World &world, const Country &buyer, int supplier);
/// Whether a supplier has anything for the buyer, whatever it costs.
bool hasArmsToSell(const World &world, const Country &buyer, int supplier);

/// Who holds so many units of a type buys no more.
inline constexpr int mostOfOneType = 10'000'000;
/// What a supplier offers of one type.
struct ArmsOffer {
    int type = 0;
    int price = 0; ///< of one, of mercenaries of a hundred; in millions
    int most = 0;  ///< that can be bought now
};
std::vector<ArmsOffer> armsOffers(const World &world, int buyer, int supplier);
/// The offer for one type; nothing can be bought of what isn't offered.
ArmsOffer armsOffer(const World &world, int buyer, int supplier, int type);
/// How many can be ordered at once, up to the most.
std::vector<int> quantities(const ArmsOffer &offer);
i64 priceOf(const ArmsOffer &offer, int units);

/// Up to how many troops and reserves a country can hire mercenaries.
i64 mostWithMercenaries(const Country &country);

struct ArmsOrder {
    int country = 0, supplier = 0, type = 0, units = 0;
};
int whyNot(const World &world, const ArmsOrder &order);
void carryOut(World &world, const ArmsOrder &order);

/// Where countries sell arms, the seller gives the units away from its own and gets the money.
void handOver(World &world, int seller, int type, int units, i64 price);
