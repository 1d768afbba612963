#include "rules/diplomacy.h"

#include "platform/random.h"
#include "rules/offers.h"
#include "rules/player.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/names.h"
#include "state/rows.h"

#include <limits>

namespace {

using namespace action;

// In the order of the menu.
// clang-format off
constexpr DiplomacyAction actions[] = {
    {.action = offerCeaseFire, .text = Text::offer_a_cease_fire, .picture = "relations_warf", .cost = 1000,
     .lowest = level::war, .highest = level::war, .leadsTo = level::ceaseFire,
     .once = true, .failures = 660, .points = 100, .approval = 10},
    {.action = offerAlliance, .text = Text::offer_an_alliance, .picture = "relations_alliance", .cost = 7000,
     .lowest = level::peace, .highest = level::peace, .leadsTo = level::alliance,
     .once = true, .points = 250, .approval = 15},
    {.action = offerPeace, .text = Text::offer_a_peace_treaty, .picture = "relations_peace", .cost = 5000,
     .lowest = level::neutral, .highest = level::neutral, .leadsTo = level::peace, .points = 75, .approval = 10},
    {.action = improveRelations, .text = Text::offer_a_trade_agreement, .picture = "relations_up", .cost = 3000,
     .lowest = level::ceaseFire, .highest = level::friendly, .steps = 1, .points = 25, .approval = 3},
    {.action = askForHelp, .text = Text::ask_for_help_in_war, .picture = "relations_help",
     .lowest = level::neutral, .highest = level::alliance},
    {.action = lendForces, .text = Text::lend_forces, .picture = "relations_send_military_aid",
     .lowest = level::peace, .highest = level::alliance},
    {.action = militaryAssistance, .text = Text::military_assistance, .picture = "icon_military_bases",
     .lowest = level::friendly, .highest = level::alliance},
    {.action = giveIndependence, .text = Text::give_independence, .picture = "relations_independent", .cost = 750,
     .lowest = 1001, .highest = 1000 + countries, .approval = 25},
    {.action = rebuild, .text = Text::rebuild_the_country, .picture = "relations_rebuild", .cost = 25000,
     .lowest = loss::leaderKilled, .highest = loss::votedOut, .approval = 20},
    {.action = imposeCeaseFire, .text = Text::demand_end_of_wars, .picture = "relations_demand_stop_attacking_a_country",
     .cost = 1000, .lowest = level::ceaseFire, .highest = level::alliance, .once = true},
    {.action = alliesDeclareWar, .text = Text::have_allies_declare_war, .picture = "relations_demand_declare_war",
     .lowest = level::war, .highest = level::war},
    {.action = sourWithAllies, .text = Text::impose_a_trade_embargo, .picture = "relations_trade_embargo",
     .lowest = level::cold, .highest = level::friendly, .once = true},
    {.action = threaten, .text = Text::threaten, .picture = "relations_wart", .cost = 500,
     .lowest = level::ceaseFire, .highest = level::tense, .steps = 1, .failures = 500, .points = 50},
    {.action = lowerRelations, .text = Text::lower_relations, .picture = "relations_down",
     .lowest = level::hostile, .highest = level::peace, .steps = -1, .approval = -3},
    {.action = breakPeace, .text = Text::return_to_neutral_relations, .picture = "relations_break_peace",
     .lowest = level::friendly, .highest = level::friendly, .leadsTo = level::neutral, .approval = -10},
    {.action = breakAlliance, .text = Text::end_the_alliance, .picture = "relations_break_alliance",
     .lowest = level::alliance, .highest = level::alliance, .leadsTo = level::peace, .once = true, .approval = -15},
    {.action = declareWar, .text = Text::declare_war, .picture = "relations_war",
     .lowest = level::ceaseFire, .highest = level::cool, .leadsTo = level::war, .approval = -20},
    {.action = showAlliances, .text = Text::show_alliances, .picture = "relations_show_alliances",
     .lowest = level::war, .highest = level::alliance},
    {.action = showWars, .text = Text::show_wars, .picture = "relations_show_wars",
     .lowest = level::war, .highest = level::alliance},
    {.action = showStatus, .text = Text::show_all_relations, .picture = "relations_show_status",
     .lowest = level::war, .highest = level::alliance},
    {.action = warOnNeighbours, .text = Text::war_on_all_neighbours, .picture = "war_target"},
    {.action = warOnEverybody, .text = Text::war_on_every_country, .picture = "war_target"},
    {.action = 40, .text = Text::diplomacy, .picture = "icon_military_bases"},
};
constexpr DiplomacyAction otherAction{.text = Text::diplomacy, .picture = "icon_diplomacy"};
constexpr DiplomacyAction moneyGift{.text = Text::send_share_of_treasury, .picture = "relations_give",
                                    .lowest = level::peace, .highest = level::alliance};
// clang-format on
constexpr std::array gifts{105, 110, 120, 135, 150, 175, 200};

struct GiftEffect {
    int lowestAmount, highestAmount, highestLevel, lowestRoll, highestRoll, gain;
};
constexpr int any = std::numeric_limits<int>::max();
constexpr GiftEffect giftEffects[] = {
    {1, 249, 8, 901, 1001, 1}, {250, 499, 8, 801, 1001, 1},   {500, 999, 7, 901, 1001, 2},
    {500, 999, 8, 1, 900, 1},  {1000, 2999, 7, 701, 1001, 2}, {1000, 2999, 8, 1, 900, 1},
    {3000, any, 6, 1, 150, 3}, {3000, any, 7, 151, 500, 2},   {3000, any, 8, 151, 500, 1},
};

/// How many levels a gift lifts a relation; the first effect that fits counts.
int levelsGained(int amount, int level)
{
    const auto roll = drawBetween(1, 1001);
    for (const GiftEffect &effect : giftEffects)
        if (amount >= effect.lowestAmount && amount <= effect.highestAmount && level <= effect.highestLevel &&
            roll >= effect.lowestRoll && roll <= effect.highestRoll)
            return effect.gain;
    return 0;
}

/// Gives how many levels that has gained.
int giveMoney(World &world, const DiplomacyStep &step)
{
    change(world, step.country, [&](Country &giver) { giver.Money = std::max(giver.Money - step.money, 0); });
    change(world, step.target,
           [&](Country &receiver) { receiver.Money = saturated(i64{receiver.Money} + step.money); });
    return levelsGained(step.money, relation(world, step.target, step.country));
}

/// Up or down, but never out of the levels: a pair outside could not be changed any more.
int stepped(int level, int steps) { return level >= 1 && level <= 10 ? std::clamp(level + steps, 1, 10) : level; }

/// An offer that is made in war lifts the blockades, too.
bool endsWar(const DiplomacyAction &entry) { return entry.lowest == level::war && entry.leadsTo > level::war; }

int levelAfter(const DiplomacyStep &step, bool agreed, int levelsGained, int level)
{
    const DiplomacyAction &entry = diplomacyAction(step.action);
    if (!agreed)
        return level;
    if (step.action == threaten && !step.effect)
        return stepped(level, -entry.steps);
    return entry.leadsTo ? entry.leadsTo : stepped(level, entry.steps + levelsGained);
}

/// Changes what each of the two thinks of the other; marks of held and lost countries stay.
template <class Rule> void changePair(World &world, int countryA, int countryB, Rule newLevel)
{
    const auto apply = [&](int from, int toward) {
        if (const int level = relation(world, from, toward); level <= level::alliance)
            setRelation(world, from, toward, newLevel(level));
    };
    apply(countryA, countryB);
    apply(countryB, countryA);
}

} // namespace

constexpr int tries = 1001;
int DiplomacyAction::chance() const { return 100 * (tries - failures) / tries; }
bool DiplomacyAction::comesAbout() const { return failures == 0 || drawBetween(1, tries) > failures; }

std::span<const DiplomacyAction> allDiplomacyActions() { return actions; }

int giftPercent(int action) { return std::ranges::find(gifts, action) == gifts.end() ? 0 : action - 100; }

const DiplomacyAction &diplomacyAction(int action)
{
    if (giftPercent(action) > 0)
        return moneyGift;
    const auto found = std::ranges::find(actions, action, &DiplomacyAction::action);
    return found == std::end(actions) ? otherAction : *found;
}

bool canTalk(const World &world, int country)
{
    const TblCountry *row = world.db.getPlayerDataID(country);
    const bool isInvader = row && row->Mode == mode::ufoInvasion && country == world.ufoCountryID;
    return row && country > 0 && !isInvader && !checkZombie(world, country);
}

/// What would be done at once in the name of the target: a human gives help, and ends his wars, by himself.
static bool isHumansOwnStep(const World &world, int target, int action)
{
    return (action == askForHelp || action == imposeCeaseFire) && verifyHumanPlayer(world, target);
}

bool isOffered(const World &world, int country, int target, int action)
{
    const DiplomacyAction &entry = diplomacyAction(action);
    const int stored = relation(world, country, target), status = stored == 0 ? loss::leaderKilled : stored;
    if (status < entry.lowest || status > entry.highest || !canTalk(world, target) ||
        isHumansOwnStep(world, target, action))
        return false;
    switch (action) {
    case askForHelp: return warsOf(world, country) > 0;
    case imposeCeaseFire: return warsOf(world, target) > 0;
    case giveIndependence: return Map::ReverseOwnership(status) == country;
    default: return true;
    }
}

std::vector<int> actionsToward(const World &world, int country, int target)
{
    std::vector<int> offered;
    const auto add = [&](int action) {
        if (isOffered(world, country, target, action))
            offered.push_back(action);
    };
    for (const DiplomacyAction &entry : actions)
        add(entry.action);
    std::ranges::for_each(gifts, add);
    return offered;
}

std::vector<int> actionsOnOtherTerms(const World &world, int country, int target)
{
    std::vector<int> closed;
    const int now = relation(world, country, target);
    if (now < level::war || now > level::alliance || !canTalk(world, target))
        return closed;
    for (const DiplomacyAction &entry : actions)
        if (entry.highest >= level::war && entry.highest <= level::alliance &&
            !isOffered(world, country, target, entry.action) && !isHumansOwnStep(world, target, entry.action))
            closed.push_back(entry.action);
    if (!isOffered(world, country, target, gifts.front()))
        closed.push_back(gifts.front()); // stands for all of them
    return closed;
}

static Standing standing(const World &world, int sender, int target)
{
    const Country country = countryOf(world, sender);
    return {country, countryOf(world, target), relation(world, sender, target), relation(world, target, sender),
            country.Mode == mode::president ? world.custom[setting::approval] : 0};
}

DiplomacyReport beginReport(World &world, int country, int action, int sender, int target)
{
    world.actualTurnNumber = monthOfOrders(world, country); // until the next month ends, all players read it
    return {.action = action,
            .sender = sender,
            .target = target,
            .values = {0, 0, 0, 0},
            .before = standing(world, sender, target)};
}

DiplomacyReport finished(const World &world, DiplomacyReport report)
{
    report.after = standing(world, report.sender, report.target);
    return report;
}

int selectedDiplomacyCost(int action, int treasury)
{
    const int percent = giftPercent(action);
    return percent == 100 ? treasury : percent > 0 ? treasury / 100 * percent : diplomacyAction(action).cost;
}

Cells<int> takeStep(World &world, const DiplomacyStep &step)
{
    const int before = relation(world, step.target, step.country);
    const bool agreed = step.answer == answerTo(step.action, false);
    const int gained = step.action == sendMoney ? giveMoney(world, step) : 0;
    if (agreed && endsWar(diplomacyAction(step.action)))
        endBlockades(world, step.country, step.target);
    changePair(world, step.country, step.target, [&](int level) { return levelAfter(step, agreed, gained, level); });
    const Cells<int> values{gained, step.answer, step.effect, step.money};
    world.addDiplomacyNews(step.country, step.target, step.action, before, values);
    return values;
}

void addUnorderedNews(World &world, int country, int target, int action, int before, const Cells<int> &values)
{
    const int now = std::exchange(world.actualTurnNumber, monthOfNewsFor(world, country, target));
    world.addDiplomacyNews(country, target, action, before, values);
    world.actualTurnNumber = now;
}

void tellOfWar(World &world, int country, int human, Blame blame)
{
    const int before = relation(world, human, country);
    const bool isInnocent = blame == Blame::nobody && verifyHumanPlayer(world, country);
    if (before != level::war && verifyHumanPlayer(world, human))
        addUnorderedNews(world, country, human, declareWar, before, {isInnocent ? begunByNobody : 0, 0, 0, 0});
}

void shiftRelations(World &world, int countryA, int countryB, int levels)
{
    if (stepped(relation(world, countryA, countryB), levels) == level::war) {
        tellOfWar(world, countryA, countryB, Blame::nobody);
        tellOfWar(world, countryB, countryA, Blame::nobody);
    }
    changePair(world, countryA, countryB, [=](int level) { return stepped(level, levels); });
}

void blameAttacker(World &world, int attacker, int decreaseBy)
{
    for (int country = 1; country <= countries; ++country)
        changePair(world, country, attacker,
                   [=](int level) { return stepped(level, -Map::checkIfCanDecreaseRelations(level, decreaseBy)); });
}

void thankBenefactor(World &world, int benefactor, int improveBy)
{
    const int lowestLevel = improveBy == 3 || improveBy == 5 ? level::war : level::ceaseFire;
    for (int country = 1; country <= countries; ++country) {
        const int level = relation(world, country, benefactor);
        if (level >= lowestLevel && level <= level::alliance && countryOf(world, country).Civilians >= 1 &&
            canTalk(world, country)) // nobody could go to war with zombies or invaders again
            shiftRelations(world, country, benefactor, improveBy);
    }
}

void endBlockades(World &world, int countryA, int countryB)
{
    setBlockade(world, countryA, false);
    setBlockade(world, countryB, false);
}
