#pragma once

#include "state/country.h"
#include "state/weapon.h"

#include <string>

// Suppliers are countries, outside powers, and these two.
inline constexpr int ownIndustry = 10000, blackMarketSupplier = 10001;

/// The supplier's answer to a buyer at that level of relations (100: to itself).
std::string SupplierText(int supplierRelations, bool isWillingToSell, bool hasWeaponsToSell);
/// The name of the supplier's model of a weapon; empty for none.
std::string SuperPowersUnitsText(int supplier, int weaponType);
bool countryProduceUnits(int supplier, int weaponType);

struct Offer {
    int price = 0;  ///< of one, in millions
    int canBuy = 0; ///< how many the money pays for
};
/// The supplier's prices by weapon type; the buyer's industry makes them cheaper. Nothing is offered for type 1.
std::array<Offer, weapon::count> GetSupplierCosts(int supplier, int industry, int money);

/// What a computer country buys next, 0 for nothing.
int selectWeaponTypeToBuy(const Country &buyer, int countriesAtWar, bool noSeaAccess);
