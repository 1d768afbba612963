#include "platform/random.h"
#include "rules/arms_market.h"
#include "rules/choices.h"
#include "rules/player.h"
#include "state/functions.h"
#include "state/map.h"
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

bool wantsArms(const Vantor_Handler &h, int wars)
{
    const int country = h.X.PlayerID;
    if (wars >= 1 ? isBlockaded(h, country) : drawBetween(1, 100) <= saveMoneyForNextTurn)
        return false;
    return !underArmsEmbargo(h, country);
}

bool sells(Vantor_Handler &h, int supplier)
{
    if (supplier < 1)
        return false;
    if (h.X.Mode != mode::armsTrade)
        return true;
    if (supplier == h.X.PlayerID || verifyHumanPlayer(h, supplier))
        return false;
    if (!isCountry(supplier))
        return true;
    h.getPlayerRelationDataY(supplier);
    return Map::CountriesAtWar(h.relationsY.ID) == 0;
}

struct Purchase {
    int type = 0, supplier = 0, units = 0;
    i64 cost = 0;
};

Purchase choosePurchase(Vantor_Handler &h, int wars, int money)
{
    const int type = selectWeaponTypeToBuy(h.X, wars, Map::checkIfNoSea(h.relationsX.ID, h.X.PlayerID));
    if (type == 0)
        return {};
    const int supplier = selectRandomWeaponSupplier(h.X, h.relationsX.ID, type);
    if (!sells(h, supplier))
        return {};
    UnitPrice offer = GetSupplierCosts(supplier, h.X.TechIndustry, money)[static_cast<std::size_t>(type)];
    if (type == weapon::AircraftCarriers) {
        offer.price = 3500 * h.X.TechAircraftCarriers;
        offer.canBuy = money >= offer.price;
    }
    const int units = std::min(mostFromSupplier(h, h.X, supplier, type, offer.canBuy), mostAtOnce[type]);
    return {type, supplier, units, i64{units} * offer.price};
}

void carryOut(Vantor_Handler &h, const Purchase &purchase)
{
    int &stock = h.X.*unitType(purchase.type).stock;
    stock = saturated(i64{stock} + purchase.units);
    h.addEconomyNews(h.X.PlayerID, economyNews::purchase, purchase.type, static_cast<int>(purchase.cost),
                     purchase.units, purchase.supplier);
    if (h.X.Mode == mode::armsTrade && isCountry(purchase.supplier))
        handOver(h, purchase.supplier, purchase.type, purchase.units, purchase.cost);
}

} // namespace

void buyArms(Vantor_Handler &h, const Pots &pots)
{
    const int country = h.X.PlayerID;
    h.getPlayingCountryDataX(country);
    h.getPlayerRelationDataX(country);
    const int wars = Map::CountriesAtWar(h.relationsX.ID);
    i64 money = pots.defence + pots.research;
    if (money > 50 && wantsArms(h, wars)) {
        const Purchase purchase = choosePurchase(h, wars, saturated(money));
        if (purchase.units >= 1) {
            carryOut(h, purchase);
            money -= purchase.cost;
        }
    }
    h.X.Money = saturated(money + pots.unit * h.BudgetSpies);
}
