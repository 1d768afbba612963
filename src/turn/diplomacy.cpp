#include "platform/random.h"
#include "rules/game_modes.h"
#include "rules/player.h"
#include "state/constants.h"
#include "state/functions.h"
#include "state/map.h"
#include "turn/allies.h"
#include "turn/month.h"

using namespace Constants;

namespace {

/// Infected countries and the invaders don't talk.
int filtered(Vantor_Handler &h, int target) { return checkZombie(h, target) || checkUFO(h, target) ? 0 : target; }

void loadActing(Vantor_Handler &h, int country)
{
    h.getPlayingCountryDataX(country);
    h.getPlayerRelationDataX(country);
}

/// The first country whose relation lies between the bounds, and one chosen at random; neither includes them.
int firstTarget(Vantor_Handler &h, int above, int below)
{
    h.getPlayerRelationDataX(h.X.PlayerID);
    return filtered(h, Map::selectTargetCountryByRelations(h.relationsX.ID, above, below));
}
int randomTarget(Vantor_Handler &h, int above, int below)
{
    h.getPlayerRelationDataX(h.X.PlayerID);
    const int country = h.X.PlayerID;
    return filtered(h, Map::selectRandomTargetCountry(h.db, h.relationsX.Data, country, above, below, country));
}

bool isHumanTarget(const Vantor_Handler &h, int target)
{
    return h.severalHumans() ? verifyHumanPlayer(h, target) : target == getHumanPlayerNumber(h);
}

struct Message {
    int ceaseFire = 0, threaten = 0, money = 0;
};

void send(Vantor_Handler &h, int action, int target, Message message = {})
{
    h.TargetID = target;
    h.RelationsOP = action;
    h.RelationsImprove = 0;
    h.CeaseFireData = message.ceaseFire;
    h.ThreatenData = message.threaten;
    h.MoneySent = message.money;
    RelationsUpdateSent(h, h.X.PlayerID, target);
}

bool wantsCeaseFire(const Vantor_Handler &h, int wars, int allies)
{
    const Country &X = h.X;
    if (wars < 1)
        return false;
    const bool outnumbered = wars > 1 && wars > allies;
    const bool spent = X.Troops <= RelationsAskCeaseFireB && X.Tanks == 0 && X.Reserves == 0;
    return outnumbered || spent || X.Civilians <= RelationsAskCeaseFireC || X.Rebels >= RelationsAskCeaseFireD;
}

void offerCeaseFire(Vantor_Handler &h, Pots &pots)
{
    const int country = h.X.PlayerID;
    if (generateNum(100, 1) >= 67) {
        const int enemy = firstTarget(h, 0, 2);
        if (enemy >= 1) {
            send(h, 1, enemy, {.ceaseFire = isHumanTarget(h, enemy) ? 2 : 1});
            loadActing(h, country);
        }
    }
    pots.research -= CeaseFireCost;
}

void threaten(Vantor_Handler &h, Pots &pots)
{
    if (pots.research < ThreatenCost)
        return;
    const int target = randomTarget(h, 1, 5);
    if (target < 1)
        return;
    bool succeeds = generateNum(100, 1) >= 51;
    if (!succeeds) {
        h.getPlayingCountryDataY(target);
        succeeds = h.attackerPower >= 2 * h.defenderPower;
    }
    send(h, 3, target, {.threaten = succeeds});
    pots.research -= ThreatenCost;
}

/// An agreement takes effect at once between computers; a human is asked first.
struct Agreement {
    int action, offerCode, cost, above, below;
};
void agree(Vantor_Handler &h, Pots &pots, const Agreement &agreement)
{
    if (pots.research < agreement.cost)
        return;
    const int target = randomTarget(h, agreement.above, agreement.below);
    if (target < 1)
        return;
    send(h, agreement.action, target, {.ceaseFire = isHumanTarget(h, target) ? agreement.offerCode : 0});
    pots.research -= agreement.cost;
}

void sendMoney(Vantor_Handler &h, Pots &pots)
{
    if (pots.research < 10)
        return;
    const int ally = firstTarget(h, 9, 11);
    if (ally < 1 || Map::CountriesAtWar(h.relationsX.ID) > 0)
        return;
    h.getPlayingCountryDataY(ally);
    if (h.Y.Civilians >= h.X.Civilians || h.attackerPower <= h.defenderPower)
        return;
    const i64 pot = pots.research;
    const i64 gift = pot <= 3000 ? pot : pot <= 5000 ? 3000 : pot <= 7000 ? 4000 : 5000;
    pots.research -= gift;
    send(h, 10, ally, {.money = static_cast<int>(gift)});
}

template <class T> void move(T &from, T &to, i64 amount)
{
    from = static_cast<T>(from - amount);
    to = static_cast<T>(std::min<i64>(to + amount, std::numeric_limits<T>::max()));
}

void lendForces(Vantor_Handler &h)
{
    Country &X = h.X, &Y = h.Y;
    if (X.Troops < TotalMilitaryAidTroops || X.Tanks < TotalMilitaryAidTanks || X.APCs < TotalMilitaryAidAPCs ||
        X.Artillery < TotalMilitaryAidArtillery || X.Helicopters < TotalMilitaryAidHelicopters ||
        X.Jets < TotalMilitaryAidJets)
        return;
    const int ally = firstTarget(h, 9, 11);
    if (ally < 1)
        return;
    h.getPlayingCountryDataY(ally);
    if (h.attackerPower <= h.defenderPower || h.relationsOPX.ID[ally] != 0)
        return;
    move(X.Troops, Y.Troops, TotalMilitaryAidTroops);
    move(X.APCs, Y.APCs, TotalMilitaryAidAPCs);
    move(X.Tanks, Y.Tanks, TotalMilitaryAidTanks);
    move(X.Artillery, Y.Artillery, TotalMilitaryAidArtillery);
    move(X.Jets, Y.Jets, TotalMilitaryAidJets);
    move(X.Helicopters, Y.Helicopters, TotalMilitaryAidHelicopters);
    h.updatePlayerCountryDataX();
    h.updatePlayerCountryDataY();
    h.relationsOPX.ID[ally] = 5;
    h.updatePlayerOpDataX();
    h.addDiplomacyNews(X.PlayerID, ally, 14, 0, {0, 0, 0, 0});
}

void assist(Vantor_Handler &h)
{
    const int friendly = firstTarget(h, 8, 11);
    if (friendly < 1)
        return;
    h.getPlayerRelationDataY(friendly);
    const int itsWars = Map::CountriesAtWar(h.relationsY.ID);
    if (Map::CountriesAtWar(h.relationsX.ID) > 0 || itsWars < 1)
        return;
    const int country = h.X.PlayerID;
    h.getPlayingCountryDataX(country);
    h.getPlayingCountryDataY(friendly);
    const i64 share = itsWars <= 4 ? generateNum(MaxMilitaryAssistanceCanSend, 1) : MaxMilitaryAssistanceCanSend;

    struct Unit {
        int Country::*stock;
        int floor;
    };
    constexpr Unit units[] = {{&Country::APCs, 1000},   {&Country::Tanks, 750},       {&Country::Artillery, 750},
                              {&Country::AntiAir, 500}, {&Country::Helicopters, 400}, {&Country::Jets, 400},
                              {&Country::Ships, 250},   {&Country::Submarines, 250}};
    std::vector<int> news{country};
    for (const Unit &unit : units) {
        const int stock = h.X.*unit.stock;
        news.push_back(stock > unit.floor ? static_cast<int>(generateNum(stock / 100 * share, 1)) : 0);
    }
    if (std::all_of(news.begin() + 1, news.end(), [](int amount) { return amount == 0; }))
        return;
    for (std::size_t i = 0; i < std::size(units); ++i)
        move(h.X.*units[i].stock, h.Y.*units[i].stock, news[i + 1]);
    h.updatePlayerCountryDataX();
    h.updatePlayerCountryDataY();
    h.addDiplomacyNews(country, friendly, 34, 0, Cells<int>(std::move(news)));
}

/// What a friend gives when asked: nothing, some of its stock, or its own army.
struct Help {
    enum Kind { Refused, Money, APCs, Tanks, Artillery, JoinsWar };
    int kind = Refused;
    int amount = 0;
};

constexpr int Country::*helpStock[] = {nullptr,         &Country::Money,     &Country::APCs,
                                       &Country::Tanks, &Country::Artillery, nullptr};

Help helpFromStock(const Country &helper, int kind)
{
    struct Generosity {
        int kind, from, least, most;
    };
    constexpr Generosity generosity[] = {
        {Help::Money, 5000, 100, MaxMoneyCanGive},
        {Help::Money, 1500, 250, 250},
        {Help::Money, 1000, 100, 100},
        {Help::Money, 500, 50, 50},
        {Help::APCs, 3500, 100, MaxAPCsCanGive},
        {Help::APCs, 1500, 75, 75},
        {Help::Tanks, 2500, 50, MaxTanksCanGive},
        {Help::Tanks, 1000, 50, 50},
        {Help::Artillery, 2000, 50, MaxArtilleryCanGive},
        {Help::Artillery, 1000, 50, 50},
    };
    for (const Generosity &step : generosity)
        if (step.kind == kind && helper.*helpStock[kind] >= step.from)
            return {kind, static_cast<int>(generateNum(step.most, step.least))};
    return {};
}

Help askForHelp(const Vantor_Handler &h)
{
    if (generateNum(100, 1) > ChanceAgreeToHelp || h.attackerPower >= 2 * h.defenderPower)
        return {};
    const auto draw = generateNum(100, 1);
    if (draw >= ChanceAgreeToHelpGiveArtillery)
        return {Help::JoinsWar, 0};
    const int kind = draw < ChanceAgreeToHelpGiveMoney   ? Help::Money
                     : draw < ChanceAgreeToHelpGiveAPCs  ? Help::APCs
                     : draw < ChanceAgreeToHelpGiveTanks ? Help::Tanks
                                                         : Help::Artillery;
    return helpFromStock(h.Y, kind);
}

/// The helper goes to war with an enemy of the asking country, if there is one that it doesn't like; gives that enemy.
int joinWar(Vantor_Handler &h, int country, int helper)
{
    const int enemy = Map::selectTargetCountryJoinWarXY(h.relationsX.ID, h.relationsY.ID, country, helper);
    if (enemy < 1)
        return 0;
    h.getPlayerRelationDataZ(enemy);
    h.relationsY.ID[enemy] = 1;
    h.relationsZ.ID[helper] = 1;
    h.updatePlayerDiplomacyY(1);
    h.updatePlayerDiplomacyZ(1);
    return enemy;
}

void requestHelp(Vantor_Handler &h, Pots &pots)
{
    const int country = h.X.PlayerID;
    h.getPlayerRelationDataX(country);
    const int target =
        filtered(h, Map::selectRandomTargetCountryX(h.relationsX.ID, country, 8, 11, getHumanPlayerNumber(h)));
    if (target < 1 || Map::CountriesAtWar(h.relationsX.ID) < 1)
        return;
    h.getPlayerRelationsActions(country);
    if (h.relationsActions.ID[target] != 0)
        return;
    h.getPlayerRelationDataY(target);
    h.getPlayingCountryDataX(country);
    h.getPlayingCountryDataY(target);

    Help help = askForHelp(h);
    const int enemy = help.kind == Help::JoinsWar ? joinWar(h, country, target) : 0;
    if (help.kind == Help::JoinsWar && enemy == 0)
        help = {};
    h.addDiplomacyNews(country, target, 16, 0, {0, enemy, help.kind, help.amount});
    if (help.amount >= 1) {
        move(h.Y.*helpStock[help.kind], h.X.*helpStock[help.kind], help.amount);
        h.updatePlayerCountryDataX();
        h.updatePlayerCountryDataY();
        if (help.kind == Help::Money) // the treasury is formed from the pots at the end of the month
            pots.research += help.amount;
    }
    h.relationsActions.ID[target] = 1;
    h.updatePlayerRelationsActionsData();
}

/// The freed country begins as a small state: its people, a few forces, first levels, the goodwill of the powers.
void foundState(Country &Y, i64 civilians)
{
    Country fresh{.PlayerID = Y.PlayerID,
                  .Difficulty = Y.Difficulty,
                  .Land = Y.Land,
                  .Rank = Y.Rank,
                  .Mode = Y.Mode,
                  .IsPlayer = Y.IsPlayer,
                  .Money = TotalGiveIndependenceMoney,
                  .Civilians = civilians,
                  .TurnPass = Y.TurnPass,
                  .Troops = TotalGiveIndependenceTroops,
                  .APCs = TotalGiveIndependenceAPCs,
                  .TechInternationalRelations = Y.TechInternationalRelations};
    constexpr int Country::*firstLevels[] = {
        &Country::TechEducation,   &Country::TechAgriculture, &Country::TechScience,
        &Country::TechIndustry,    &Country::TechWelfare,     &Country::TechMilitaryIndustry,
        &Country::TechTroops,      &Country::TechAPCs,        &Country::TechTanks,
        &Country::TechAntiAir,     &Country::TechArtillery,   &Country::TechJets,
        &Country::TechHelicopters, &Country::TechUAVs,        &Country::TechShips,
        &Country::TechSubmarines,  &Country::TechEspionage,   &Country::TechCounterEspionage};
    for (int Country::*level : firstLevels)
        fresh.*level = 1;
    for (int Country::*relation : relationsWithPowers)
        fresh.*relation = level::friendly;
    Y = fresh;
}

/// How many people of the owner are the freed country's.
i64 freedCivilians(const Country &owner, int freed)
{
    const i64 base = CountryData(freed).cells[cell::Civilians];
    if (owner.Civilians > base)
        return base / 100 * IndependenceCiviliansStay;
    return owner.Civilians > 9'999'999 ? 1'000'000 : owner.Civilians > 4'999'999 ? 500'000 : 100'000;
}

void freeCountry(Vantor_Handler &h)
{
    Country &X = h.X;
    const int country = X.PlayerID;
    if (X.Mode == mode::zombies || X.Mode == mode::ufoInvasion || X.Troops < TotalGiveIndependenceTroops ||
        X.APCs < TotalGiveIndependenceAPCs || X.Money < TotalGiveIndependenceMoney ||
        X.Civilians < IndependenceMinimumCiviliansNeed)
        return;
    h.getPlayerRelationDataX(country);
    const int freed = filtered(h, Map::selectRandomTargetCountryGiveIndependence(h.relationsX.ID, country));
    if (freed < 1)
        return;
    h.getPlayingCountryDataX(country);
    h.getPlayingCountryDataY(freed);
    const i64 civilians = freedCivilians(X, freed);
    X.Money -= TotalGiveIndependenceMoney;
    X.Troops -= TotalGiveIndependenceTroops;
    X.APCs -= TotalGiveIndependenceAPCs;
    X.Civilians -= civilians;
    X.Rebels = std::max<i64>(X.Rebels - civilians, 0);
    for (int Country::*relation : relationsWithPowers)
        X.*relation += X.*relation < level::alliance;
    foundState(h.Y, civilians);
    h.updatePlayerCountryDataX();
    h.updatePlayerCountryDataY();

    h.getPlayerRelationDataY(freed);
    h.relationsY.ID[country] = h.relationsX.ID[freed] = 10;
    h.relationsY.ID[freed] = 100;
    h.updatePlayerDiplomacyX(1);
    h.updatePlayerDiplomacyY(1);
    h.giveIndependence(country, freed);
    // It lives from now on: its own month may still come in this turn.
    h.CheckActivePlayer[freed] = 1;
    h.addDiplomacyNews(country, freed, 17, 0, {0, 0, 0, 0});
}

void declareWar(Vantor_Handler &h)
{
    const int country = h.X.PlayerID;
    h.getPlayerRelationDataX(country);
    const int target = Map::selectRandomTargetCountry(h.db, h.relationsX.Data, country, 1, 4, country);
    if (target >= 1)
        send(h, 2, target);
}

void sendUnpaid(Vantor_Handler &h, int action, int target)
{
    if (target >= 1)
        send(h, action, target);
}

/// The step that the draw names, if its conditions hold.
void takeStep(Vantor_Handler &h, Pots &pots, int draw, bool atWar)
{
    if (draw <= h.RelationsChanceForWar)
        return;
    if (draw <= h.RelationsChanceForThreaten)
        return threaten(h, pots);
    if (draw <= h.RelationsChanceForImprove)
        return agree(h, pots, {.action = 4, .offerCode = 3, .cost = TradeCost, .above = 1, .below = 9});
    if (draw <= h.RelationsChanceForSignPeace)
        return agree(h, pots, {.action = 5, .offerCode = 4, .cost = PeaceCost, .above = 6, .below = 8});
    if (draw <= h.RelationsChanceForSignAlliance)
        return agree(h, pots, {.action = 6, .offerCode = 5, .cost = AllianceCost, .above = 8, .below = 10});
    if (draw <= h.RelationsChanceForCancelAlliance)
        return atWar ? void() : sendUnpaid(h, 7, firstTarget(h, 9, 11));
    if (draw <= h.RelationsChanceForBreakPeace)
        return atWar ? void() : sendUnpaid(h, 8, firstTarget(h, 7, 9));
    if (draw <= h.RelationsChanceForSourRelations)
        return sendUnpaid(h, 9, randomTarget(h, 2, 8));
    if (draw <= h.RelationsChanceForSendMoney)
        return sendMoney(h, pots);
    if (draw <= h.RelationsChanceForSendMilitaryAid)
        return atWar ? void() : lendForces(h);
    if (draw <= h.RelationsChanceForMilitaryAssistance)
        return assist(h);
    if (draw <= h.RelationsChanceForAskForHelp)
        return requestHelp(h, pots);
    if (!atWar)
        freeCountry(h);
}

} // namespace

void computerDiplomacy(Vantor_Handler &h, Pots &pots, int warsBefore)
{
    const int country = h.X.PlayerID;
    h.getPlayerRelationDataX(country);
    const int allies = Map::CountriesAllies(h.relationsX.ID);
    pots.research += pots.unit * h.BudgetRelations;
    if (pots.research >= CeaseFireCost && wantsCeaseFire(h, warsBefore, allies))
        offerCeaseFire(h, pots);

    const int wars = Map::CountriesAtWar(h.relationsX.ID);
    if (wars >= 1 && allies >= 1)
        alliesGoingToWar(h, getHumanPlayerNumber(h));
    const int draw = static_cast<int>(generateNum(1000, 1));
    if (wars == 0 && draw <= h.RelationsChanceForWar)
        declareWar(h);
    else
        takeStep(h, pots, draw, wars >= 1);
}
