#include "rules/aid.h"

#include "platform/random.h"
#include "rules/choices.h"
#include "rules/diplomacy.h"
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

/// What a country gives of a stock that is large enough.
struct Generosity {
    int kind, from, least, most;
};
constexpr Generosity generosity[] = {
    {Help::money, 5000, 100, 5000},  {Help::money, 1500, 250, 250}, {Help::money, 1000, 100, 100},
    {Help::money, 500, 50, 50},      {Help::APCs, 3500, 100, 750},  {Help::APCs, 1500, 75, 75},
    {Help::tanks, 2500, 50, 500},    {Help::tanks, 1000, 50, 50},   {Help::artillery, 2000, 50, 600},
    {Help::artillery, 1000, 50, 50},
};

const Generosity *generosityOf(const Country &helper, int kind)
{
    const auto step = std::ranges::find_if(
        generosity, [&](const Generosity &each) { return each.kind == kind && helper.*helpStock[kind] >= each.from; });
    return step == std::end(generosity) ? nullptr : step;
}

/// Somebody whom the asking country fights and the helper doesn't like; 0 for nobody.
int commonEnemy(const World &world, int country, int helper)
{
    return selectTargetCountryJoinWarXY(relationsOf(world, country), relationsOf(world, helper), country, helper);
}

/// Whoever is busy, or much weaker, always refuses.
bool canHelp(const World &world, const Country &country, const Country &helper, int mostWars)
{
    const bool isBusy = warsOf(world, helper.PlayerID) > mostWars;
    return !isBusy && powerOf(country) < 2 * powerOf(helper);
}

constexpr int willing = 55; ///< per cent of those who can
/// Up to which draw of 100 each kind of help is given.
constexpr std::pair<int, int> kindsOfHelp[] = {
    {Help::money, 44}, {Help::APCs, 59}, {Help::tanks, 74}, {Help::artillery, 89}, {Help::joinsWar, 100}};

Help giveHelp(World &world, const Country &country, const Country &helper, int kind)
{
    if (kind == Help::joinsWar) {
        const int enemy = commonEnemy(world, country.PlayerID, helper.PlayerID);
        if (enemy < 1)
            return {};
        tellOfWar(world, helper.PlayerID, enemy);
        relate(world, helper.PlayerID, enemy, level::war);
        return {kind, 0, enemy};
    }
    const Generosity *gift = generosityOf(helper, kind);
    return gift ? Help{kind, static_cast<int>(drawBetween(gift->least, gift->most))} : Help();
}

Help answer(World &world, const Country &country, const Country &helper, int mostWars)
{
    if (drawBetween(1, 100) > willing || !canHelp(world, country, helper, mostWars))
        return {};
    const auto draw = drawBetween(1, 100);
    const auto *kind = std::ranges::find_if(kindsOfHelp, [&](const auto &each) { return draw <= each.second; });
    return giveHelp(world, country, helper, kind->first);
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

int monthsLent(const World &world, int country, int target)
{
    const TblRelationsOP *row = world.db.getRelationsOPID(country);
    return row ? row->RelationsCIDData[target] : 0;
}

void setMonthsLent(World &world, int country, int target, int months)
{
    if (TblRelationsOP *row = world.db.getRelationsOPID(country))
        row->RelationsCIDData.set(target, months);
}

void lendForces(World &world, int country, int target)
{
    Country lender = countryOf(world, country), receiver = countryOf(world, target);
    handOver(lender, receiver, lentForces);
    store(world, lender);
    store(world, receiver);
    setMonthsLent(world, country, target, monthsOfLoan);
}

void forgetLoans(World &world, int country)
{
    for (int other = 1; other <= countries; ++other) {
        setMonthsLent(world, country, other, 0);
        setMonthsLent(world, other, country, 0);
    }
}

static int marks(const World &world, int country, int target)
{
    const TblRelationsActions *row = world.db.getRelationsActionsID(country);
    return row ? row->RelationsAIDData[target] : 0;
}

bool isMarked(const World &world, int country, int target, Mark mark) { return marks(world, country, target) & mark; }

void setMark(World &world, int country, int target, Mark mark)
{
    if (TblRelationsActions *row = world.db.getRelationsActionsID(country))
        row->RelationsAIDData.set(target, row->RelationsAIDData[target] | mark);
}

int chanceOfHelp(const World &world, int country, int helper, int mostWars)
{
    const Country asking = countryOf(world, country), friendly = countryOf(world, helper);
    if (!canHelp(world, asking, friendly, mostWars))
        return 0;
    int likely = 0, before = 0;
    for (const auto &[kind, upTo] : kindsOfHelp) {
        const bool joins = kind == Help::joinsWar && commonEnemy(world, country, helper) > 0;
        likely += joins || generosityOf(friendly, kind) ? upTo - before : 0;
        before = upTo;
    }
    return likely * willing / 100;
}

Help askForHelp(World &world, int country, int helper, int mostWars)
{
    Country asking = countryOf(world, country), friendly = countryOf(world, helper);
    const Help help = answer(world, asking, friendly, mostWars);
    if (help.amount >= 1) {
        move(friendly.*helpStock[help.kind], asking.*helpStock[help.kind], help.amount);
        store(world, asking);
        store(world, friendly);
    }
    world.addDiplomacyNews(country, helper, action::askForHelp, 0, {0, help.enemy, help.kind, help.amount});
    setMark(world, country, helper, askedForHelp);
    return help;
}
