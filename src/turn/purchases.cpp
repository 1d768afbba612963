#include "platform/random.h"
#include "rules/arms_market.h"
#include "rules/choices.h"
#include "rules/player.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/rows.h"
#include "turn/month.h"

namespace {

constexpr int saveMoneyForNextTurn = 45; // so often of 100, in peace

/// How many units of a type a computer country buys at once; of the others it buys none.
constexpr int mostAtOnce[weapon::count] = {
    0,      // Special
    0,      // Mercenaries
    15'000, // APCs
    7500,   // Tanks
    2500,   // Robots
    20'000, // Artillery
    1500,   // AntiAir
    350,    // Helicopters
    0,      // UAVs
    250,    // Jets
    20,     // Ships
    15,     // Submarines
    200,    // BallisticMissiles
    250,    // AntiBallisticMissiles
    1,      // AircraftCarriers
};

bool wantsArms(const Vantor_Handler &h, int country)
{
    if (warsOf(h, country) >= 1 ? isBlockaded(h, country) : drawBetween(1, 100) <= saveMoneyForNextTurn)
        return false;
    return !underArmsEmbargo(h, country);
}

bool sells(const Vantor_Handler &h, const Country &X, int supplier)
{
    if (supplier < 1)
        return false;
    if (!sellsOwnArms(X, supplier))
        return true;
    if (supplier == X.PlayerID || verifyHumanPlayer(h, supplier))
        return false;
    return warsOf(h, supplier) == 0;
}

struct Purchase {
    int type = 0, supplier = 0, units = 0;
    i64 cost = 0;
};

Purchase choosePurchase(const Vantor_Handler &h, const Country &X, int money)
{
    const Cells<int> relations = relationsOf(h, X.PlayerID);
    const int type = selectWeaponTypeToBuy(X, Map::CountriesAtWar(relations), Map::checkIfNoSea(relations, X.PlayerID));
    if (type == 0)
        return {};
    const int supplier = selectRandomWeaponSupplier(X, relations, type);
    if (!sells(h, X, supplier))
        return {};
    UnitPrice offer = GetSupplierCosts(supplier, X.TechIndustry, money)[static_cast<std::size_t>(type)];
    if (type == weapon::AircraftCarriers) {
        offer.price = 3500 * X.TechAircraftCarriers;
        offer.canBuy = money >= offer.price;
    }
    const int units = std::min(mostFromSupplier(h, X, supplier, type, offer.canBuy), mostAtOnce[type]);
    return {type, supplier, units, i64{units} * offer.price};
}

void carryOut(Vantor_Handler &h, Country &X, const Purchase &purchase)
{
    int &stock = X.*unitType(purchase.type).stock;
    stock = saturated(i64{stock} + purchase.units);
    h.addEconomyNews(X.PlayerID, economyNews::purchase, purchase.type, static_cast<int>(purchase.cost), purchase.units,
                     purchase.supplier);
    if (sellsOwnArms(X, purchase.supplier))
        handOver(h, purchase.supplier, purchase.type, purchase.units, purchase.cost);
}

} // namespace

void buyArms(Vantor_Handler &h, int country, const Pots &pots)
{
    Country X = countryOf(h, country);
    i64 money = pots.defence + pots.research;
    if (money > 50 && wantsArms(h, country)) {
        const Purchase purchase = choosePurchase(h, X, saturated(money));
        if (purchase.units >= 1) {
            carryOut(h, X, purchase);
            money -= purchase.cost;
        }
    }
    X.Money = saturated(money + pots.spies);
    store(h, X);
}
