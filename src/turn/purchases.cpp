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

bool wantsArms(const World &world, int country)
{
    if (warsOf(world, country) >= 1 ? isBlockaded(world, country) : drawBetween(1, 100) <= saveMoneyForNextTurn)
        return false;
    return !underArmsEmbargo(world, country);
}

bool sells(const World &world, const Country &X, int supplier)
{
    if (supplier < 1)
        return false;
    if (!sellsOwnArms(X, supplier))
        return true;
    if (supplier == X.PlayerID || verifyHumanPlayer(world, supplier))
        return false;
    return warsOf(world, supplier) == 0;
}

struct Purchase {
    int type = 0, supplier = 0, units = 0;
    i64 cost = 0;
};

Purchase choosePurchase(const World &world, const Country &X, int money)
{
    const Cells<int> relations = relationsOf(world, X.PlayerID);
    const int type = selectWeaponTypeToBuy(X, Map::CountriesAtWar(relations), Map::checkIfNoSea(relations, X.PlayerID));
    if (type == 0)
        return {};
    const int supplier = selectRandomWeaponSupplier(X, relations, type);
    if (!sells(world, X, supplier))
        return {};
    UnitPrice offer = GetSupplierCosts(supplier, X.TechIndustry, money)[static_cast<std::size_t>(type)];
    if (type == weapon::AircraftCarriers) {
        offer.price = 3500 * X.TechAircraftCarriers;
        offer.canBuy = money >= offer.price;
    }
    const int units = std::min(mostFromSupplier(world, X, supplier, type, offer.canBuy), mostAtOnce[type]);
    return {type, supplier, units, i64{units} * offer.price};
}

void carryOut(World &world, Country &X, const Purchase &purchase)
{
    int &stock = X.*unitType(purchase.type).stock;
    stock = saturated(i64{stock} + purchase.units);
    world.addEconomyNews(X.PlayerID, economyNews::purchase, purchase.type, static_cast<int>(purchase.cost),
                         purchase.units, purchase.supplier);
    if (sellsOwnArms(X, purchase.supplier))
        handOver(world, purchase.supplier, purchase.type, purchase.units, purchase.cost);
}

} // namespace

void buyArms(World &world, int country, const Pots &pots)
{
    Country X = countryOf(world, country);
    i64 money = pots.defence + pots.research;
    if (money > 50 && wantsArms(world, country)) {
        const Purchase purchase = choosePurchase(world, X, saturated(money));
        if (purchase.units >= 1) {
            carryOut(world, X, purchase);
            money -= purchase.cost;
        }
    }
    X.Money = saturated(money + pots.spies);
    store(world, X);
}
