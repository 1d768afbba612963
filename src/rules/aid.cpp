#include "rules/aid.h"

#include "platform/random.h"
#include "state/map.h"
#include "state/names.h"
#include "state/rows.h"

namespace {

constexpr int monthsOfLoan = 5;

struct Kind {
    int Package::*amount;
    int Country::*stock;
};
constexpr Kind kinds[] = {{&Package::APCs, &Country::APCs},
                          {&Package::Tanks, &Country::Tanks},
                          {&Package::Artillery, &Country::Artillery},
                          {&Package::Helicopters, &Country::Helicopters},
                          {&Package::Jets, &Country::Jets}};

constexpr int Country::*helpStock[] = {nullptr,         &Country::Money,     &Country::APCs,
                                       &Country::Tanks, &Country::Artillery, nullptr};

Help helpFromStock(const Country &helper, int kind)
{
    struct Generosity {
        int kind, from, least, most;
    };
    constexpr Generosity generosity[] = {
        {Help::money, 5000, 100, 5000},  {Help::money, 1500, 250, 250}, {Help::money, 1000, 100, 100},
        {Help::money, 500, 50, 50},      {Help::APCs, 3500, 100, 750},  {Help::APCs, 1500, 75, 75},
        {Help::tanks, 2500, 50, 500},    {Help::tanks, 1000, 50, 50},   {Help::artillery, 2000, 50, 600},
        {Help::artillery, 1000, 50, 50},
    };
    for (const Generosity &step : generosity)
        if (step.kind == kind && helper.*helpStock[kind] >= step.from)
            return {kind, static_cast<int>(generateNum(step.most, step.least))};
    return {};
}

/// Somebody whom the asking country fights and the helper doesn't like.
Help joinWar(Vantor_Handler &h, int country, int helper)
{
    const TblRelations *own = h.db.getRelationsDataID(country), *helpers = h.db.getRelationsDataID(helper);
    const int enemy = own && helpers ? Map::selectTargetCountryJoinWarXY(own->RelationsCountryData,
                                                                         helpers->RelationsCountryData, country, helper)
                                     : 0;
    if (enemy < 1)
        return {};
    relate(h, helper, enemy, level::war);
    return {Help::joinsWar, 0, enemy};
}

Help answer(Vantor_Handler &h, const Country &country, const Country &helper, int mostWars)
{
    const TblRelations *relations = h.db.getRelationsDataID(helper.PlayerID);
    const bool isBusy = relations && Map::CountriesAtWar(relations->RelationsCountryData) > mostWars;
    if (generateNum(100, 1) > 55 || isBusy || powerOf(country) >= 2 * powerOf(helper))
        return {};
    const auto draw = generateNum(100, 1);
    if (draw >= 90)
        return joinWar(h, country.PlayerID, helper.PlayerID);
    return helpFromStock(helper, draw < 45   ? Help::money
                                 : draw < 60 ? Help::APCs
                                 : draw < 75 ? Help::tanks
                                             : Help::artillery);
}

} // namespace

bool holds(const Country &country, const Package &package)
{
    return country.Troops >= package.Troops &&
           std::ranges::all_of(kinds, [&](const Kind &kind) { return country.*kind.stock >= package.*kind.amount; });
}

void handOver(Country &from, Country &to, const Package &package)
{
    move(from.Troops, to.Troops, std::min(from.Troops, package.Troops));
    for (const Kind &kind : kinds)
        move(from.*kind.stock, to.*kind.stock, std::min(from.*kind.stock, package.*kind.amount));
}

int monthsLent(Vantor_Handler &h, int country, int target)
{
    const TblRelationsOP *row = h.db.getRelationsOPID(country);
    return row ? row->RelationsCIDData[target] : 0;
}

void lendForces(Vantor_Handler &h, int country, int target)
{
    Country lender = countryOf(h, country), receiver = countryOf(h, target);
    handOver(lender, receiver, lentForces);
    store(h, lender);
    store(h, receiver);
    if (TblRelationsOP *row = h.db.getRelationsOPID(country))
        row->RelationsCIDData.set(target, monthsOfLoan);
}

static int marks(Vantor_Handler &h, int country, int target)
{
    const TblRelationsActions *row = h.db.getRelationsActionsID(country);
    return row ? row->RelationsAIDData[target] : 0;
}

bool isMarked(Vantor_Handler &h, int country, int target, Mark mark) { return marks(h, country, target) & mark; }

void setMark(Vantor_Handler &h, int country, int target, Mark mark)
{
    if (TblRelationsActions *row = h.db.getRelationsActionsID(country))
        row->RelationsAIDData.set(target, row->RelationsAIDData[target] | mark);
}

Help askForHelp(Vantor_Handler &h, int country, int helper, int mostWars)
{
    Country asking = countryOf(h, country), friendly = countryOf(h, helper);
    const Help help = answer(h, asking, friendly, mostWars);
    if (help.amount >= 1) {
        move(friendly.*helpStock[help.kind], asking.*helpStock[help.kind], help.amount);
        store(h, asking);
        store(h, friendly);
    }
    h.addDiplomacyNews(country, helper, action::askForHelp, 0, {0, help.enemy, help.kind, help.amount});
    setMark(h, country, helper, askedForHelp);
    return help;
}
