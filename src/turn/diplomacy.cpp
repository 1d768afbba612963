#include "rules/diplomacy.h"
#include "platform/random.h"
#include "rules/choices.h"
#include "rules/independence.h"
#include "rules/offers.h"
#include "rules/player.h"
#include "state/map.h"
#include "state/names.h"
#include "state/rows.h"
#include "turn/allies.h"
#include "turn/month.h"

namespace {

int filtered(const World &world, int target) { return canTalk(world, target) ? target : 0; }

/// The first country whose relation lies between the bounds, and one chosen at random; neither includes them.
int firstTarget(const World &world, int country, int above, int below)
{
    return filtered(world, selectTargetCountryByRelations(relationsOf(world, country), above, below));
}
int randomTarget(const World &world, int country, int above, int below)
{
    return filtered(world, selectRandomTargetCountry(world.db, relationsOf(world, country), country, above, below));
}

/// Computers agree at once; a human is asked first.
void offer(World &world, int country, int target, int action)
{
    takeMonthlyStep(world, {country, target, action, answerTo(action, verifyHumanPlayer(world, target))});
}

bool wantsCeaseFire(const Country &country, int wars, int allies)
{
    if (wars < 1)
        return false;
    const bool outnumbered = wars > 1 && wars > allies;
    const bool spent = country.Troops <= 25'000 && country.Tanks == 0 && country.Reserves == 0;
    return outnumbered || spent || country.Civilians <= 1'000'000 || country.Rebels >= 250'000;
}

void offerCeaseFire(World &world, int country, Pots &pots)
{
    if (drawBetween(1, 100) >= 67)
        if (const int enemy = firstTarget(world, country, 0, 2); enemy >= 1)
            offer(world, country, enemy, action::offerCeaseFire);
    pots.research -= diplomacyAction(action::offerCeaseFire).cost;
}

/// Somebody who stands to the country as the action needs it, if it can pay; else 0.
int targetOf(const World &world, int country, const Pots &pots, const DiplomacyAction &step)
{
    return pots.research < step.cost ? 0 : randomTarget(world, country, step.lowest - 1, step.highest + 1);
}

void threaten(World &world, int country, Pots &pots)
{
    const DiplomacyAction &threat = diplomacyAction(action::threaten);
    const int target = targetOf(world, country, pots, threat);
    if (target < 1)
        return;
    const bool succeeds =
        drawBetween(1, 100) >= 51 || powerOf(countryOf(world, country)) >= 2 * powerOf(countryOf(world, target));
    takeMonthlyStep(world, {.country = country, .target = target, .action = threat.action, .effect = succeeds});
    pots.research -= threat.cost;
}

void agree(World &world, int country, Pots &pots, int action)
{
    const DiplomacyAction &agreement = diplomacyAction(action);
    const int target = targetOf(world, country, pots, agreement);
    if (target < 1)
        return;
    offer(world, country, target, action);
    pots.research -= agreement.cost;
}

void sendMoney(World &world, int country, Pots &pots)
{
    if (pots.research < 10)
        return;
    const int ally = firstTarget(world, country, 9, 11);
    if (ally < 1 || warsOf(world, country) > 0)
        return;
    const Country giver = countryOf(world, country), receiver = countryOf(world, ally);
    if (receiver.Civilians >= giver.Civilians || powerOf(giver) <= powerOf(receiver))
        return;
    const i64 pot = pots.research;
    const i64 gift = pot <= 3000 ? pot : pot <= 5000 ? 3000 : pot <= 7000 ? 4000 : 5000;
    pots.research -= gift;
    takeMonthlyStep(world,
                    {.country = country, .target = ally, .action = action::sendMoney, .money = static_cast<int>(gift)});
}

void lendToAlly(World &world, int country)
{
    const Country lender = countryOf(world, country);
    const int ally = holds(lender, lentForces) ? firstTarget(world, country, 9, 11) : 0;
    if (ally < 1 || powerOf(lender) <= powerOf(countryOf(world, ally)) || monthsLent(world, country, ally) != 0)
        return;
    lendForces(world, country, ally);
    world.addDiplomacyNews(country, ally, action::lendForces, 0, {0, 0, 0, 0});
}

void assist(World &world, int country)
{
    const int friendly = firstTarget(world, country, 8, 11), itsWars = warsOf(world, friendly);
    if (friendly < 1 || warsOf(world, country) > 0 || itsWars < 1)
        return;
    constexpr int most = 5;
    const i64 share = itsWars <= 4 ? drawBetween(1, most) : most;

    struct Unit {
        int Country::*stock;
        int floor;
    };
    constexpr Unit units[] = {{&Country::APCs, 1000},   {&Country::Tanks, 750},       {&Country::Artillery, 750},
                              {&Country::AntiAir, 500}, {&Country::Helicopters, 400}, {&Country::Jets, 400},
                              {&Country::Ships, 250},   {&Country::Submarines, 250}};
    Country giver = countryOf(world, country), receiver = countryOf(world, friendly);
    std::vector<int> news{country};
    for (const Unit &unit : units) {
        const int stock = giver.*unit.stock;
        news.push_back(stock > unit.floor ? static_cast<int>(drawBetween(1, stock / 100 * share)) : 0);
    }
    if (std::all_of(news.begin() + 1, news.end(), [](int amount) { return amount == 0; }))
        return;
    for (std::size_t i = 0; i < std::size(units); ++i)
        move(giver.*units[i].stock, receiver.*units[i].stock, news[i + 1]);
    store(world, giver);
    store(world, receiver);
    world.addDiplomacyNews(country, friendly, action::militaryAssistance, 0, Cells<int>(std::move(news)));
}

void requestHelp(World &world, int country, Pots &pots)
{
    const int target = filtered(world, selectRandomTargetCountryX(relationsOf(world, country), country, 8, 11));
    if (target < 1 || verifyHumanPlayer(world, target) || warsOf(world, country) < 1 ||
        isMarked(world, country, target, askedForHelp))
        return;
    const Help help = askForHelp(world, country, target);
    if (help.kind == Help::money) // the treasury is formed from the pots at the end of the month
        pots.research += help.amount;
}

/// What a computer frees begins without a general, without protections, and liked by the powers.
void wipeClean(Country &freed)
{
    for (int Country::*cell : {&Country::TechFactories, &Country::TechSearch, &Country::TechBlackout,
                               &Country::TechGasMasks, &Country::TechNuclearShelters, &Country::TechUzbekGuards,
                               &Country::TechSafeBank, &Country::Generals, &Country::GeneralsSelectTime})
        freed.*cell = 0;
    for (int Country::*relation : relationsWithPowers)
        freed.*relation = level::friendly;
}

void freeCountry(World &world, int country)
{
    Country holder = countryOf(world, country);
    if (holder.Mode == mode::zombies || holder.Mode == mode::ufoInvasion || !holds(holder, freedState.forces) ||
        holder.Money < freedState.price || holder.Civilians < 1'000'000)
        return;
    const int held = filtered(world, selectRandomTargetCountryGiveIndependence(relationsOf(world, country), country));
    if (held < 1)
        return;
    Country freed = countryOf(world, held);
    const i64 civilians = freedCivilians(holder, held);
    payFor(holder, freedState);
    foundState(freed, holder, civilians, freedState);
    wipeClean(freed);
    store(world, holder);
    store(world, freed);
    letGo(world, country, held);
    // It lives from now on: its own month may still come in this turn.
    world.CheckActivePlayer[held] = 1;
    world.addDiplomacyNews(country, held, action::giveIndependence, 0, {0, 0, 0, 0});
}

/// What costs nothing: a declaration, or the end of a treaty.
void declare(World &world, int country, int target, int action)
{
    if (target >= 1)
        takeMonthlyStep(world, {country, target, action});
}

/// The step that the draw names, if its conditions hold.
void chooseStep(World &world, const GameSettings &settings, int country, Pots &pots, int draw, bool atWar)
{
    if (draw <= settings.RelationsChanceForWar)
        return;
    if (draw <= settings.RelationsChanceForThreaten)
        return threaten(world, country, pots);
    if (draw <= settings.RelationsChanceForImprove)
        return agree(world, country, pots, action::improveRelations);
    if (draw <= settings.RelationsChanceForSignPeace)
        return agree(world, country, pots, action::offerPeace);
    if (draw <= settings.RelationsChanceForSignAlliance)
        return agree(world, country, pots, action::offerAlliance);
    if (draw <= settings.RelationsChanceForCancelAlliance)
        return atWar ? void() : declare(world, country, firstTarget(world, country, 9, 11), action::breakAlliance);
    if (draw <= settings.RelationsChanceForBreakPeace)
        return atWar ? void() : declare(world, country, firstTarget(world, country, 7, 9), action::breakPeace);
    if (draw <= settings.RelationsChanceForSourRelations)
        return declare(world, country, randomTarget(world, country, 2, 8), action::lowerRelations);
    if (draw <= settings.RelationsChanceForSendMoney)
        return sendMoney(world, country, pots);
    if (draw <= settings.RelationsChanceForSendMilitaryAid)
        return atWar ? void() : lendToAlly(world, country);
    if (draw <= settings.RelationsChanceForMilitaryAssistance)
        return assist(world, country);
    if (draw <= settings.RelationsChanceForAskForHelp)
        return requestHelp(world, country, pots);
    if (!atWar)
        freeCountry(world, country);
}

} // namespace

void computerDiplomacy(World &world, int country, Pots &pots, int warsBefore)
{
    const int allies = Map::CountriesAllies(relationsOf(world, country));
    pots.research += pots.relations;
    if (pots.research >= diplomacyAction(action::offerCeaseFire).cost &&
        wantsCeaseFire(countryOf(world, country), warsBefore, allies))
        offerCeaseFire(world, country, pots);
    callAllies(world, country);

    const GameSettings settings = defineGameSettings(world);
    const int wars = warsOf(world, country), draw = static_cast<int>(drawBetween(1, 1000));
    if (wars == 0 && draw <= settings.RelationsChanceForWar)
        declare(world, country, selectRandomTargetCountry(world.db, relationsOf(world, country), country, 1, 4),
                action::declareWar);
    else
        chooseStep(world, settings, country, pots, draw, wars >= 1);
}
