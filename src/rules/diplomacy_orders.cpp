#include "rules/diplomacy_orders.h"

#include "platform/random.h"
#include "rules/borders.h"
#include "rules/game_modes.h"
#include "rules/independence.h"
#include "rules/offers.h"
#include "rules/player.h"
#include "state/functions.h"
#include "state/messages.h"
#include "state/names.h"
#include "state/rows.h"

namespace {

/// Who fights more than this refuses to help a human.
constexpr int mostWarsOfAFriend = 1;

int pointsFor(const DiplomacyReport &report, bool succeeds)
{
    const int levelsGained = report.values[0], answer = report.values[1];
    if (report.action == action::sendMoney)
        return 25 * levelsGained;
    if (report.action == action::offerCeaseFire && answer > 1)
        return 0; // a human thinks about it
    const int points = diplomacyAction(report.action).points;
    return succeeds ? points : -points;
}

/// Offers, threats, gifts and treaties, by the same rule as computers.
void negotiate(World &world, const DiplomacyOrder &order, DiplomacyReport &report)
{
    const int price = selectedDiplomacyCost(order.action, report.before.sender.Money);
    const bool succeeds = diplomacyAction(order.action).comesAbout(),
               asksHuman = world.severalHumans() && answersHimself(world, order.target);
    report.values = takeStep(world, {.country = order.country,
                                     .target = order.target,
                                     .action = report.action,
                                     .answer = succeeds ? answerTo(report.action, asksHuman) : 0,
                                     .effect = report.action == action::threaten ? succeeds
                                               : !succeeds && asksHuman          ? unheardOffer
                                                                                 : 0,
                                     .money = isGift(order.action) ? price : 0});
    change(world, order.country, [&](Country &country) {
        country.Money -= isGift(order.action) ? 0 : price;
        country.Score = std::max(saturated(i64{country.Score} + pointsFor(report, succeeds)), 0);
    });
}

void raise(World &world, DiplomacyReport &report)
{
    const bool wasHeld = report.action == action::giveIndependence;
    const Foundation &start = wasHeld ? freedState : rebuiltState;
    Country country = countryOf(world, report.sender), raised = countryOf(world, report.target);
    const i64 civilians = wasHeld ? freedCivilians(country, report.target) : 1'000'000;
    payFor(country, start);
    country.Score = saturated(i64{country.Score} + (wasHeld ? 750 : 1000));
    foundState(raised, country, civilians, start);
    report.before.target = {.PlayerID = raised.PlayerID}; // what its row still had went with the old state
    for (int Country::*relation : relationsWithPowers)
        raised.*relation = level::friendly;
    store(world, country);
    store(world, raised);
    letGo(world, report.sender, report.target);
    world.addDiplomacyNews(report.sender, report.target, report.action, report.before.relation, report.values);
}

/// Only a human has to be told.
void lend(World &world, const DiplomacyOrder &order)
{
    lendForces(world, order.country, order.target);
    if (verifyHumanPlayer(world, order.target))
        world.addDiplomacyNews(order.country, order.target, order.action, 0, {0, 0, 0, 0});
}

/// Allies that follow a call.
void callAllies(World &world, const DiplomacyOrder &order, DiplomacyReport &report, int toLevel, int theirAction)
{
    for (const int ally : alsoConcerned(world, order)) {
        relate(world, ally, order.target, toLevel);
        report.others.push_back(ally);
        addUnorderedNews(world, ally, order.target, theirAction, 0, {0, 0, static_cast<int>(report.others.size()), 0});
    }
    report.values = {0, 0, static_cast<int>(report.others.size()), 0};
}

void embargo(World &world, const DiplomacyOrder &order, DiplomacyReport &report)
{
    relate(world, order.country, order.target, level::tense);
    world.addDiplomacyNews(order.country, order.target, action::lowerRelations, 0, {0, 0, 0, 0});
    callAllies(world, order, report, level::tense, action::lowerRelations);
}

void callToWar(World &world, const DiplomacyOrder &order, DiplomacyReport &report)
{
    callAllies(world, order, report, level::war, action::declareWar);
    change(world, order.country,
           [&](Country &country) { country.Score = saturated(country.Score + 75 * std::ssize(report.others)); });
}

/// One chance in three that a weaker country ends all its wars.
int chanceToImpose(const Country &country, const Country &target)
{
    return powerOf(country) > powerOf(target) ? 33 : 0;
}

void imposeCeaseFire(World &world, const DiplomacyOrder &order, DiplomacyReport &report)
{
    const int chance = chanceToImpose(report.before.sender, report.before.target);
    const bool succeeds = chance > 0 && drawBetween(1, 100) <= chance;
    change(world, order.country, [&](Country &country) {
        country.Money -= diplomacyAction(order.action).cost;
        country.Score = saturated(i64{country.Score} + (succeeds ? 50 : 0));
    });
    for (const int enemy : succeeds ? alsoConcerned(world, order) : std::vector<int>()) {
        const bool asksHuman = answersHimself(world, enemy);
        if (!asksHuman)
            relate(world, order.target, enemy, level::ceaseFire);
        (asksHuman ? report.asked : report.others).push_back(enemy);
        world.addDiplomacyNews(
            order.target, enemy, action::offerCeaseFire, 0,
            {0, answerTo(action::offerCeaseFire, asksHuman), static_cast<int>(report.others.size()), 0});
    }
    report.values = {0, succeeds, static_cast<int>(report.others.size()), 0};
}

void declareWars(World &world, const DiplomacyOrder &order, DiplomacyReport &report)
{
    report.others = alsoConcerned(world, order);
    for (const int other : report.others) {
        tellOfWar(world, order.country, other);
        relate(world, order.country, other, level::war);
    }
}

bool isConcerned(const World &world, const DiplomacyOrder &order, int other)
{
    const int ours = relation(world, order.country, other), theirs = relation(world, other, order.target);
    const bool canBeAttacked = ours > level::war && ours <= level::alliance,
               follows = ours == level::alliance && !verifyHumanPlayer(world, other);
    switch (order.action) {
    case action::sourWithAllies: return follows && theirs >= level::cold && theirs <= level::friendly;
    case action::alliesDeclareWar: return follows && theirs >= level::ceaseFire && theirs <= level::neutral;
    case action::imposeCeaseFire: return relation(world, order.target, other) == level::war;
    case action::warOnNeighbours: return canBeAttacked && bordersOf(world, order.country).Country[other] == 1;
    case action::warOnEverybody: return canBeAttacked;
    default: return false;
    }
}

/// What the two have done already, and can't do again for now.
int whyNotAgain(const World &world, const DiplomacyOrder &order)
{
    const auto marked = [&](Mark mark) { return isMarked(world, order.country, order.target, mark); };
    if (diplomacyAction(order.action).once && marked(dealtWith))
        return message::dealtWithAlready;
    if (order.action == action::lendForces && monthsLent(world, order.country, order.target) > 0)
        return message::forcesStillLent;
    return order.action == action::askForHelp && marked(askedForHelp) ? message::askedForHelpAlready : message::none;
}

int shortage(const Country &country, int action)
{
    switch (action) {
    case action::lendForces: return holds(country, lentForces) ? message::none : message::tooFewForcesToLend;
    case action::giveIndependence: return holds(country, freedState.forces) ? message::none : message::notSoMany;
    case action::rebuild:
        return holds(country, rebuiltState.forces) && country.Civilians >= 1'000'000 ? message::none
                                                                                     : message::tooLittleToRebuild;
    default: return message::none;
    }
}

} // namespace

bool isGift(int action) { return action > 100; }
bool isForEverybody(int action) { return action == action::warOnNeighbours || action == action::warOnEverybody; }
bool startsWar(int action) { return action == action::declareWar || isForEverybody(action); }
bool asksFirst(int action) { return isForEverybody(action) || action >= 150; } // a gift of 50 per cent

std::vector<int> alsoConcerned(const World &world, const DiplomacyOrder &order)
{
    std::vector<int> list;
    for (int other = 1; other <= countries; ++other)
        if (isConcerned(world, order, other))
            list.push_back(other);
    return list;
}

int chanceOf(const World &world, const DiplomacyOrder &order)
{
    switch (order.action) {
    case action::askForHelp: return chanceOfHelp(world, order.country, order.target, mostWarsOfAFriend);
    case action::imposeCeaseFire:
        return chanceToImpose(countryOf(world, order.country), countryOf(world, order.target));
    default: return diplomacyAction(order.action).chance();
    }
}

int whyNot(const World &world, const DiplomacyOrder &order)
{
    if (isForEverybody(order.action))
        return alsoConcerned(world, order).empty() ? message::nobodyToAttack : message::none;
    if (!isOffered(world, order.country, order.target, order.action))
        return message::nothingToDo;
    const Country country = countryOf(world, order.country);
    const int price = selectedDiplomacyCost(order.action, country.Money);
    if ((isGift(order.action) || price > 0) && (price > country.Money || country.Money <= 0))
        return message::priceTooHigh;
    const int again = whyNotAgain(world, order);
    return again ? again : shortage(country, order.action);
}

DiplomacyReport carryOut(World &world, const DiplomacyOrder &order)
{
    DiplomacyReport report = beginReport(world, order.country, isGift(order.action) ? action::sendMoney : order.action,
                                         order.country, order.target);
    switch (report.action) {
    case action::lendForces: lend(world, order); break;
    case action::askForHelp: {
        const Help help = askForHelp(world, order.country, order.target, mostWarsOfAFriend);
        report.values = {0, help.enemy, help.kind, help.amount};
        if (help.enemy > 0)
            report.others = {help.enemy};
        break;
    }
    case action::giveIndependence:
    case action::rebuild: raise(world, report); break;
    case action::sourWithAllies: embargo(world, order, report); break;
    case action::alliesDeclareWar: callToWar(world, order, report); break;
    case action::imposeCeaseFire: imposeCeaseFire(world, order, report); break;
    case action::warOnNeighbours:
    case action::warOnEverybody: declareWars(world, order, report); break;
    default: negotiate(world, order, report);
    }
    const DiplomacyAction &entry = diplomacyAction(order.action);
    if (entry.once || order.action == action::alliesDeclareWar)
        setMark(world, order.country, order.target, dealtWith);
    const bool refused = order.action == action::offerCeaseFire && report.values[1] != answerTo(order.action, false);
    if (report.before.sender.Mode == mode::president && entry.approval != 0 && !refused)
        UpdateApprovalRating(world, order.country, entry.approval); // saves: everything must be stored by now
    return finished(world, std::move(report));
}

// Gifts of weapons

const std::array<AssistanceUnit, 8> assistanceUnits{{
    {&Country::APCs, Text::apcs, message::notSoManyAPCs},
    {&Country::Tanks, Text::tanks, message::notSoManyTanks},
    {&Country::Artillery, Text::artillery, message::notSoMuchArtillery},
    {&Country::AntiAir, Text::anti_aircraft_units, message::notSoMuchAntiAir},
    {&Country::Helicopters, Text::helicopters, message::notSoManyHelicopters},
    {&Country::Jets, Text::jets, message::notSoManyJets},
    {&Country::Ships, Text::warships, message::notSoManyShips},
    {&Country::Submarines, Text::submarines, message::notSoManySubmarines},
}};

int whyNot(const World &world, const AssistanceOrder &order)
{
    if (!isOffered(world, order.country, order.target, action::militaryAssistance))
        return message::nothingToDo;
    const Country country = countryOf(world, order.country);
    int reason = std::ranges::any_of(order.amounts, [](int amount) { return amount > 0; }) ? message::none
                                                                                           : message::nothingToDo;
    for (std::size_t i = 0; i < assistanceUnits.size(); ++i) // of several the last one is told
        if (order.amounts[i] > 0 && order.amounts[i] > country.*assistanceUnits[i].stock)
            reason = assistanceUnits[i].tooMany;
    return reason;
}

DiplomacyReport carryOut(World &world, const AssistanceOrder &order)
{
    DiplomacyReport report = beginReport(world, order.country, action::militaryAssistance, order.country, order.target);
    Country giver = countryOf(world, order.country), friendly = countryOf(world, order.target);
    std::vector<int> news{order.country};
    for (std::size_t i = 0; i < assistanceUnits.size(); ++i) {
        const auto stock = assistanceUnits[i].stock;
        move(giver.*stock, friendly.*stock, std::max(order.amounts[i], 0));
        news.push_back(order.amounts[i]);
    }
    store(world, giver);
    store(world, friendly);
    report.values = Cells<int>(std::move(news));
    world.addDiplomacyNews(order.country, order.target, report.action, 0, report.values);
    return finished(world, std::move(report));
}

// Outside powers

int levelWithPower(const Country &country, int power)
{
    return outside::isPower(power) ? country.*relationsWithPowers[power - outside::firstPower] : 0;
}

bool mustChoosePower(const Country &country)
{
    return country.TechInternationalRelations == 1 &&
           std::ranges::any_of(relationsWithPowers,
                               [&](int Country::*relation) { return country.*relation < level::alliance; });
}

int whyNot(const World &world, const PowerOrder &order)
{
    const Country country = countryOf(world, order.country);
    const int now = levelWithPower(country, order.power);
    return country.TechInternationalRelations == 1 && now > 0 && now < level::alliance ? message::none
                                                                                       : message::nothingToDo;
}

void carryOut(World &world, const PowerOrder &order)
{
    change(world, order.country, [&](Country &country) {
        country.TechInternationalRelations = 0;
        ++(country.*relationsWithPowers[order.power - outside::firstPower]);
    });
}

// What an order changed

std::vector<FigureChange> changes(const Country &before, const Country &after)
{
    std::vector<FigureChange> list;
    const auto compare = [&](auto Country::*figure, Text name) {
        if (before.*figure != after.*figure)
            list.push_back({name, before.*figure, after.*figure});
    };
    compare(&Country::Money, Text::treasury);
    compare(&Country::Civilians, Text::civilians);
    compare(&Country::Rebels, Text::rebels);
    compare(&Country::Troops, Text::troops);
    for (const AssistanceUnit &unit : assistanceUnits)
        compare(unit.stock, unit.name);
    return list;
}
