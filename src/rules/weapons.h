#pragma once

#include "platform/texts.h"
#include "state/country.h"
#include "state/weapon.h"
#include "state/world.h"

#include <string>

// Suppliers are countries, outside powers, and these two.
inline constexpr int ownIndustry = 10000, blackMarketSupplier = 10001;

/// A type of unit, and who sells it to a player.
struct UnitType {
    Text name;
    std::string_view picture;
    int Country::*stock;      ///< none for mercenaries, who join the troops
    int Country::*technology; ///< what a buyer must have begun to research
    int leastIndustry;        ///< of the buyer's own military industry; never: it doesn't sell them
    int leastRelation;        ///< with a country or outside power; never: they don't
    bool onBlackMarket;
    int leastMoney; ///< the treasury from which they are for sale at all, in millions
};
inline constexpr int never = 1'000'000;
/// By weapon type, from Mercenaries on.
const UnitType &unitType(int weaponType);

bool countryProduceUnits(int supplier, int weaponType);

struct UnitPrice {
    int price = 0;  ///< of one, in millions
    int canBuy = 0; ///< how many the money pays for
};
/// The supplier's prices by weapon type; the buyer's industry makes them cheaper. Nothing is offered for type 1.
std::array<UnitPrice, weapon::count> GetSupplierCosts(int supplier, int industry, int money);
/// How many units a supplier parts with to a buyer who can pay for so many. Only where countries sell arms it keeps
/// some: it sells a part of its own stock, an outside power so many as a tenth of the buyer's.
int mostFromSupplier(const World &world, const Country &buyer, int supplier, int weaponType, int affordable);

/// What a computer country buys next, 0 for nothing.
int selectWeaponTypeToBuy(const Country &buyer, int countriesAtWar, bool noSeaAccess);
