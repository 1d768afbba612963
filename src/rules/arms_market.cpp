#include "rules/arms_market.h"

#include "platform/random.h"
#include "rules/industry.h"
#include "rules/player.h"
#include "rules/technology.h"
#include "state/constants.h"
#include "state/functions.h"
#include "state/messages.h"
#include "state/rows.h"

namespace {

constexpr PerDifficulty<int> maximumMercenariesArmy{{500'000, 350'000, 200'000, 100'000, 50'000}};
constexpr int hundred = 100, priceOfHundred = 10; // mercenaries

bool makes(int supplier, int type)
{
    using namespace country;
    if (type == weapon::BallisticMissiles)
        return supplier == china || supplier == india || supplier == russia || supplier == outside::unitedStates;
    if (type == weapon::AntiBallisticMissiles)
        return supplier == china || supplier == russia || supplier == outside::unitedStates;
    return countryProduceUnits(supplier, type);
}

bool canUse(const Country &buyer, int type)
{
    if (type == weapon::Robots && !canBuildRobots(buyer))
        return false;
    int Country::*technology = unitType(type).technology;
    return !technology || buyer.*technology > 0;
}

bool offers(const Country &buyer, int supplier, int relation, int type)
{
    if (!canUse(buyer, type))
        return false;
    const UnitType &unit = unitType(type);
    if (supplier == ownIndustry)
        return buyer.TechMilitaryIndustry >= unit.leastIndustry;
    if (supplier == blackMarketSupplier)
        return unit.onBlackMarket;
    return relation >= unit.leastRelation && relation <= level::alliance && makes(supplier, type);
}

ArmsOffer mercenaries(const Country &buyer)
{
    const i64 room = mostWithMercenaries(buyer) - buyer.Troops - buyer.Reserves;
    const i64 most = std::min(i64{buyer.Money} / priceOfHundred * hundred, room);
    return {weapon::Mercenaries, priceOfHundred, most < hundred ? 0 : static_cast<int>(most)};
}

int roomFor(const Country &buyer, int type, int affordable)
{
    const int held = buyer.*unitType(type).stock;
    if (held >= mostOfOneType)
        return 0;
    return affordable > mostOfOneType ? mostOfOneType - held : affordable;
}

/// Another human isn't asked; what he wants to part with he gives.
int spares(const World &world, const Country &buyer, int supplier, int type, int affordable)
{
    const bool keepsAll = (type == weapon::AntiBallisticMissiles && outside::isPower(supplier)) ||
                          (sellsOwnArms(buyer, supplier) && verifyHumanPlayer(world, supplier));
    return keepsAll ? 0 : mostFromSupplier(world, buyer, supplier, type, affordable);
}

ArmsOffer units(const World &world, const Country &buyer, int supplier, int type)
{
    const auto [price, affordable] =
        GetSupplierCosts(supplier, buyer.TechIndustry, buyer.Money)[static_cast<std::size_t>(type)];
    if (buyer.Money < unitType(type).leastMoney)
        return {type, price, 0};
    return {type, price, spares(world, buyer, supplier, type, roomFor(buyer, type, affordable))};
}

} // namespace

bool underArmsEmbargo(const World &world, int country)
{
    return world.db.checkIfTargetHaveUNResolution(country, resolution::restrictArms) > 0;
}

bool isBlockaded(const World &world, int country)
{
    const auto *row = world.db.getBlockadeData();
    return row && row->BlockadeData[country] != 0;
}

bool isCutOff(const World &world, int country)
{
    return underArmsEmbargo(world, country) || isBlockaded(world, country);
}

int relationWithSupplier(const World &world, const Country &buyer, int supplier)
{
    return outside::isPower(supplier) ? buyer.*relationsWithPowers[supplier - outside::firstPower]
                                      : relation(world, buyer.PlayerID, supplier);
}

bool sellsOwnArms(const Country &buyer, int supplier) { return buyer.Mode == mode::armsTrade && isCountry(supplier); }

bool keepsArmsForWar(const World &world, const Country &buyer, int supplier)
{
    return sellsOwnArms(buyer, supplier) && warsOf(world, supplier) > 0;
}

bool isWillingToSell(const World &world, const Country &buyer, int supplier)
{
    return !sellsOwnArms(buyer, supplier) || 100 - 10 * countryOf(world, supplier).Difficulty >= drawBetween(1, 100);
}

bool hasArmsToSell(const World &world, const Country &buyer, int supplier)
{
    const Country seller = countryOf(world, supplier);
    if (sellsOwnArms(buyer, supplier) && seller.APCs < 3000 && seller.Tanks < 1000 && seller.Artillery < 2500)
        return false;
    const int relation = relationWithSupplier(world, buyer, supplier);
    for (int type = weapon::APCs; type < weapon::count; ++type)
        if (offers(buyer, supplier, relation, type) && spares(world, buyer, supplier, type, mostOfOneType) > 0)
            return true;
    return false;
}

std::vector<ArmsOffer> armsOffers(const World &world, int country, int supplier)
{
    const Country buyer = countryOf(world, country);
    const int relation = relationWithSupplier(world, buyer, supplier);
    const bool nothingArrives = isCutOff(world, country);
    std::vector<ArmsOffer> offered;
    for (int type = weapon::Mercenaries; type < weapon::count; ++type) {
        if (!offers(buyer, supplier, relation, type))
            continue;
        offered.push_back(type == weapon::Mercenaries ? mercenaries(buyer) : units(world, buyer, supplier, type));
        if (nothingArrives)
            offered.back().most = 0;
    }
    return offered;
}

ArmsOffer armsOffer(const World &world, int buyer, int supplier, int type)
{
    const std::vector<ArmsOffer> offered = armsOffers(world, buyer, supplier);
    const auto found = std::ranges::find(offered, type, &ArmsOffer::type);
    return found == offered.end() ? ArmsOffer{.type = type} : *found;
}

std::vector<int> quantities(const ArmsOffer &offer)
{
    static const std::vector<int> ofMercenaries = {100, 500, 1000, 2500, 5000, 7500, 10'000, 25'000, 50'000, 100'000};
    static const std::vector<int> ofUnits = {1,   5,    10,   25,   50,   75,     100,    250,    500,
                                             750, 1000, 2500, 5000, 7500, 10'000, 25'000, 50'000, 100'000};
    std::vector<int> possible = offer.type == weapon::Mercenaries ? ofMercenaries : ofUnits;
    std::erase_if(possible, [&](int quantity) { return quantity > offer.most; });
    return possible;
}

i64 priceOf(const ArmsOffer &offer, int units)
{
    return i64{offer.price} * units / (offer.type == weapon::Mercenaries ? hundred : 1);
}

i64 mostWithMercenaries(const Country &country)
{
    const bool areEqual = country.Mode == mode::equalCountries && country.Difficulty != 2;
    const i64 kept = (1 + reservesPerTroop) * activeDuty(country); // the others would go home within a month
    return std::min<i64>(maximumMercenariesArmy[areEqual ? 3 : country.Difficulty], kept);
}

int whyNot(const World &world, const ArmsOrder &order)
{
    if (countryOf(world, order.country).Mode == mode::armsTrade && world.hasPurchasedWeaponsThisTurn)
        return message::weaponsBoughtAlready;
    const ArmsOffer offer = armsOffer(world, order.country, order.supplier, order.type);
    const bool possible = order.units >= 1 && order.units <= offer.most && priceOf(offer, order.units) >= 1;
    return possible ? message::none : message::mostUnitsForYourMoney;
}

void handOver(World &world, int seller, int type, int units, i64 price)
{
    int Country::*stock = unitType(type).stock;
    change(world, seller, [=](Country &country) {
        country.*stock -= units;
        country.Money = saturated(country.Money + price);
    });
}

void carryOut(World &world, const ArmsOrder &order)
{
    const i64 price = priceOf(armsOffer(world, order.country, order.supplier, order.type), order.units);
    Country buyer = countryOf(world, order.country);
    if (int Country::*stock = unitType(order.type).stock)
        buyer.*stock = saturated(i64{buyer.*stock} + order.units);
    else
        buyer.Troops += order.units;
    buyer.Money -= static_cast<int>(price);
    store(world, buyer);
    if (buyer.Mode != mode::armsTrade)
        return;
    world.hasPurchasedWeaponsThisTurn = true;
    if (!isCountry(order.supplier))
        return;
    handOver(world, order.supplier, order.type, order.units, price);
    world.actualTurnNumber = buyer.TurnPass;
    world.addEconomyNews(order.country, economyNews::purchase, order.type, static_cast<int>(price), order.units,
                         order.supplier);
}
