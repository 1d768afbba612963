#include "ui/war/showGameWarRoom.h"

#include "news/animations.h"
#include "news/words.h"
#include "rules/borders.h"
#include "rules/diplomacy.h"
#include "rules/operations.h"
#include "rules/spy_orders.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/rows.h"
#include "ui/framework/force_rows.h"
#include "ui/framework/messages.h"
#include "ui/news/showGameNewsWarResults.h"
#include "ui/war/operation_row.h"

#include <ranges>
#include <tuple>
#include <utility>

namespace {

/// One of the three kinds of operations.
struct View {
    int window; ///< warWindow::
    Text name, send;
    const char *picture;
};
constexpr View allViews[] = {
    {warWindow::attacks, Text::attacks, Text::give_the_order, "icon_commit_war"},
    {warWindow::missiles, Text::missile_strikes, Text::launch_missiles, "w_ballistic_attack"},
    {warWindow::movements, Text::deployment, Text::give_the_order, "war101"},
};
const View &viewOf(int window)
{
    const auto found = std::ranges::find(allViews, window, &View::window);
    return found == std::end(allViews) ? allViews[0] : *found;
}

/// Where no troops face an enemy at a common border, those at home have to defend it.
bool isFront(const BorderRow &borders, int enemy) { return borders.Troops[enemy] > 0 || borders.Country[enemy] == 1; }

} // namespace

void showGameWarRoom::created()
{
    h.windowType = warWindow::attacks;
    h.selectedQuantity = 0;
    h.resendAttack = false;
}

void showGameWarRoom::activated()
{
    updateScreenLanguage();
    PlaySound("warroom.ogg", true);
}

void showGameWarRoom::check()
{
    // Escape may just have closed it.
    const bool again = isActive() && std::exchange(h.resendAttack, false);
    if (again && SendMission.currentRole() != Role::Danger) // else he reads the warning first
        sendWarOperation();
}

/// An order that was given stays chosen. Enter shall not give it once more. One that can't be given says why.
const Button *showGameWarRoom::keyboardStart() const
{
    const bool hasRead =
        opener == To::showGameNewsWarResults || opener == To::showGameWarRoomBorders || opener == To::popErrorShow;
    const bool isRefused = SendMission.currentRole() == Role::Text && warCommitText.currentRole() == Role::Danger;
    return isRefused ? &SendMission : hasRead && SendMission.currentRole() == Role::Next ? &menu : nullptr;
}

WarOrder showGameWarRoom::chosenOrder() const
{
    return {ownCountry(h).PlayerID, h.targetCountry, h.selectedMission, h.selectedQuantity};
}

/// A target can vanish, and a sea invasion that has begun can only be ended.
void showGameWarRoom::forgetWhatIsGone()
{
    const int player = ownCountry(h).PlayerID;
    h.windowType = viewOf(h.windowType).window;
    if (!isOtherCountry(h, player, h.targetCountry))
        h.targetCountry = 0;
    if (!std::ranges::count(operationsOffered(h, player, h.windowType), h.selectedMission))
        h.selectedMission = 0;
}

void showGameWarRoom::redraw(const Texts &texts)
{
    const int player = ownCountry(h).PlayerID;
    h.getSandboxInformation();
    forgetWhatIsGone();
    const View &view = viewOf(h.windowType);
    showLeader();
    title = texts[view.window == warWindow::attacks ? Text::war_room : view.name];
    subtitle = texts[Text::for_the_head_of_state];
    menu = texts[Text::menu];
    SendMission = texts[view.send];
    SendMission.setPicture(view.picture);
    views.setRows(viewTabs(texts));
    showWars(texts);
    order.setRows({operationTile(texts), targetTile(texts), quantityTile(texts)});
    showForces(texts);
    showWhatIsNext(texts);
    showPlace(h.targetCountry > 0 ? h.targetCountry : player);
}

std::vector<Row> showGameWarRoom::viewTabs(const Texts &texts)
{
    std::vector<Row> tabs;
    for (const View &view : allViews)
        tabs.push_back({.title = texts[view.name],
                        .pictures = {{.picture = view.picture}},
                        .press = [this, &view] { openView(view.window); },
                        .chosen = view.window == h.windowType});
    tabs.push_back({.title = texts[Text::borders],
                    .pictures = {{.picture = "u_troops"}},
                    .press = [this] { leaveFor(To::showGameWarRoomBorders); },
                    .titleRole = Role::Link});
    tabs.push_back({.title = texts[Text::generals],
                    .pictures = {{.picture = "menu_ranks"}},
                    .press = [this] { leaveFor(To::showGameWarRoomGenerals); },
                    .titleRole = Role::Link});
    return tabs;
}

/// The enemies; a press makes one the target. Those attacked this month come last, and whoever is overseas after the
/// fronts. Forces only move to neighbours.
void showGameWarRoom::showWars(const Texts &texts)
{
    const int player = ownCountry(h).PlayerID;
    const BorderRow borders = bordersOf(h, player);
    std::vector<int> enemies;
    for (int country = 1; country <= countries; ++country)
        if (relation(h, player, country) == level::war)
            enemies.push_back(country);
    const bool isAtPeace = enemies.empty();
    if (h.windowType == warWindow::movements)
        std::erase_if(enemies, [&](int country) { return borders.Country[country] != 1; });
    std::ranges::stable_sort(enemies, std::less(), [&](int country) {
        return std::tuple(hasAttacked(h, player, country), !isFront(borders, country), -borders.Troops[country]);
    });

    constexpr std::size_t most = 4; // in a line; the list of targets has all
    std::vector<Row> rows;
    for (const int country : enemies | std::views::take(most))
        rows.push_back(enemyTab(texts, country, borders));
    if (enemies.size() > most)
        rows.push_back({.title = "+" + std::to_string(enemies.size() - most),
                        .press = [this] { leaveFor(To::menuSelectCountry); },
                        .titleRole = Role::Link});
    const bool hasFront = std::ranges::any_of(enemies, [&](int country) { return isFront(borders, country); });
    atWar = texts[isAtPeace ? Text::war_room_peace : Text::at_war];
    troopsThere = hasFront ? texts[Text::your_troops_there] : "";
    atWar.show(isAtPeace || !rows.empty());
    wars.setRows(std::move(rows));
    toDiplomacy = texts[Text::diplomacy];
    toDiplomacy.show(isAtPeace);
}

/// An enemy with the troops that face it.
Row showGameWarRoom::enemyTab(const Texts &texts, int country, const BorderRow &borders)
{
    Row tab{.title = Map::CountryText(country),
            .pictures = {{.picture = Map::CountryImageSprite(country)}},
            .press = [this, country] { selectTarget(country); },
            .chosen = country == h.targetCountry};
    if (isFront(borders, country)) {
        tab.signs = {forceSign(texts, force::troops, getFormatedAmount(borders.Troops[country]))};
        tab.signs[0].spoken = texts[Text::your_troops_there] + " " + tab.signs[0].text;
    }
    if (!hasAttacked(h, ownCountry(h).PlayerID, country))
        return tab;
    if (tab.signs.empty())
        tab.signs.emplace_back();
    Sign &sign = tab.signs.front(); // a second one could stand below it
    sign.text = "✓ " + sign.text;
    sign.spoken += (sign.spoken.empty() ? "" : ", ") + texts[Text::already_acted_against];
    return tab;
}

Row showGameWarRoom::operationTile(const Texts &texts)
{
    Row tile{.title = texts[Text::choose_an_operation],
             .pictures = {{.picture = viewOf(h.windowType).picture}},
             .titleRole = Role::Next};
    if (h.selectedMission > 0) {
        tile = operationRow(texts, h, chosenOrder(), Units::sent);
        if (h.windowType == warWindow::missiles)
            tile.signs.clear(); // how many has a tile of its own
        tile.subject = texts[Text::operation_is];
    }
    tile.press = [this] { leaveFor(To::menuSelectWarAction); };
    return tile;
}

Row showGameWarRoom::targetTile(const Texts &texts)
{
    const int country = h.targetCountry;
    const bool isNext = h.selectedMission > 0 && operationNumbered(h.selectedMission).reach != Reach::atHome;
    Row tile{.title = texts[Text::choose_a_target],
             .pictures = {{.picture = "spy_target"}},
             .press = [this] { leaveFor(To::menuSelectCountry); },
             .titleRole = isNext ? Role::Next : Role::Text,
             .visible = h.selectedMission != operation::attackRebels};
    if (country < 1)
        return tile;
    tile.title = Map::CountryText(country);
    tile.detail = DiplomacyLevelText(relation(h, ownCountry(h).PlayerID, country));
    tile.subject = texts[Text::chosen_target];
    tile.pictures = {leaderOf(country)};
    tile.signs = opposingForces(texts);
    tile.titleRole = Role::Text;
    return tile;
}

/// What the target has against the operation, as far as spies have counted it; at a border, what stands there already.
std::vector<Sign> showGameWarRoom::opposingForces(const Texts &texts)
{
    const int player = ownCountry(h).PlayerID;
    if (h.windowType == warWindow::movements) {
        std::vector<Sign> own = forceSigns(texts, bordersOf(h, player).forces(h.targetCountry));
        if (!own.empty())
            own.insert(own.begin(), {.text = texts[Text::your_troops_there]});
        return own;
    }
    const bool isKnown = knowsForces(h, player, h.targetCountry);
    const Country target = countryOf(h, h.targetCountry);
    std::vector<Sign> signs;
    for (const int kind : forcesAgainst(operationNumbered(h.selectedMission))) {
        const i64 number = forceOf(kind).count(target);
        signs.push_back(forceSign(texts, kind, isKnown ? getFormatedAmount(number) : "?"));
    }
    return signs;
}

Row showGameWarRoom::quantityTile(const Texts &texts)
{
    const bool isChosen = h.selectedQuantity > 0;
    const bool isNext = !isChosen && h.selectedMission > 0 && h.targetCountry > 0;
    return {.title = isChosen ? getFormatedAmount(h.selectedQuantity) : texts[Text::quantity],
            .subject = isChosen ? texts[Text::quantity] : "",
            .pictures = {{.picture = "u_ballistic"}},
            .press = [this] { leaveFor(To::menuSelectQuantityBallistic); },
            .titleRole = isNext ? Role::Next : Role::Text,
            .visible = h.windowType == warWindow::missiles};
}

/// All that the country has at home. What the order sends stands out.
void showGameWarRoom::showForces(const Texts &texts)
{
    const Country own = ownCountry(h);
    std::vector<Row> rows = forceRows(texts, own);
    rows.front().subject = Map::CountryText(own.PlayerID); // a listener has just heard of the target
    for (const Need &need : operationNumbered(h.selectedMission).needs)
        if (need.force != force::none)
            rows[static_cast<std::size_t>(need.force)].marked = true;
    forces.setRows(std::move(rows));
}

/// Beside the button: what to choose, why the order can't be given, or what will come of it.
void showGameWarRoom::showWhatIsNext(const Texts &texts)
{
    const int refusal = whyNot(h, chosenOrder());
    const bool isIncomplete = refusal == message::chooseOperation || refusal == message::chooseTarget ||
                              (refusal == message::chooseMissiles && h.selectedQuantity < 1);
    const bool isReady = refusal == message::none && !movesNobody();
    const std::string danger = isReady ? dangerOf(texts) : "";
    const std::string warning = !danger.empty() ? danger : isIncomplete ? "" : textOfMessage(texts, h, refusal);
    SendMission.setRole(!danger.empty() ? Role::Danger : isReady ? Role::Next : Role::Text);
    warCommitText.setRole(warning.empty() ? Role::Caption : Role::Danger);
    warCommitText = warning.empty() ? prospects(texts) : warning;
    SendMission.speak(warning.empty() ? "" : SendMission.text() + ": " + warning);
}

/// An order that can be given may still leave a front empty, drive all civilians to the rebels, or begin an invasion
/// for which nobody sails.
std::string showGameWarRoom::dangerOf(const Texts &texts)
{
    if (const std::vector<int> unopposed = enemiesLeftUnopposed(h, chosenOrder()); !unopposed.empty())
        return filled(texts[Text::front_left_empty], {{"countryList", Map::CountryTexts(unopposed)}});
    const Country own = ownCountry(h);
    if (h.selectedMission == operation::attackRebels && own.Civilians <= wonOverByRebels)
        return texts[Text::rebels_win] + " " + texts[Text::how_you_lose];
    const i64 atHome = own.Troops + own.Reserves, least = leastToInvade(own);
    if (h.selectedMission != operation::seaInvasion || atHome >= least)
        return "";
    const bool isAtWar = relation(h, own.PlayerID, h.targetCountry) == level::war;
    return (isAtWar ? "" : texts[Text::war_at_once] + " ") + texts[Text::forces_landed_each_month] + " 0. " +
           texts[Text::troops] + ": " + getFormatedAmount(atHome) + " / " + getFormatedAmount(least);
}

/// What the operation does, what may follow or what spies could tell, and what the world thinks of the dead.
std::string showGameWarRoom::prospects(const Texts &texts)
{
    const Operation &operation = operationNumbered(h.selectedMission);
    if (operation.id == 0)
        return texts[Text::one_attack_a_month];
    const bool isAtWar = relation(h, ownCountry(h).PlayerID, h.targetCountry) == level::war;
    const bool joinsWar = isAtWar && operation.window == warWindow::movements && operation.reach == Reach::acrossBorder;
    const Text next = !isAtWar && operation.aftermath != noText ? operation.aftermath
                      : joinsWar                                ? Text::last_blow_takes_country // who gets the country
                      : isInTheDark()                           ? Text::forces_unknown
                                                                : noText;
    const bool isMourned = h.targetCountry < 1 || canTalk(h, h.targetCountry);
    std::string told = texts[operation.effect];
    for (const Text more : {next, isMourned ? operation.outcry : noText})
        told += more == noText ? "" : " " + texts[more];
    if (const int approval = approvalAfterDeaths(operation.id); approval != 0 && ownCountry(h).Mode == mode::president)
        told += " " + texts[Text::approval_rating] + ": " + std::to_string(approval) + "%";
    return told;
}

bool showGameWarRoom::movesNobody()
{
    return h.windowType == warWindow::movements && forcesMovedBy(h, chosenOrder()) == LandForces();
}

/// Whether forces stand against the order that nobody has counted.
bool showGameWarRoom::isInTheDark()
{
    return h.targetCountry > 0 && !forcesAgainst(operationNumbered(h.selectedMission)).empty() &&
           !knowsForces(h, ownCountry(h).PlayerID, h.targetCountry);
}

void showGameWarRoom::openView(int window)
{
    h.selectedMission = h.targetCountry = 0;
    h.windowType = window;
    redrawNow();
}

void showGameWarRoom::selectTarget(int country)
{
    h.targetCountry = country;
    redrawNow();
}

void showGameWarRoom::showDiplomacy()
{
    h.targetCountry = 0;
    h.diplomacyTypeShow = diplomacyList::everybody;
    h.selectedRegionDone = region::everywhere;
    h.diplomacyCountryID = ownCountry(h).PlayerID;
    leaveFor(To::showGameDiplomacy);
}

void showGameWarRoom::sendWarOperation()
{
    const WarOrder order = chosenOrder();
    if (const int refusal = whyNot(h, order))
        return openMessage(refusal, To::showGameWarRoom);
    const auto &[answer, war] = carryOut(h, order);
    if (answer == message::none) {
        game.screens.get<showGameNewsWarResults>().tell({order.operation, order.country, order.target, war});
        return leaveFor(To::showGameNewsWarResults);
    }
    if (order.operation != operation::seaInvasion)
        PlaySound(GetWarSoundByOP(order.operation, 0), true);
    const bool showsBorders = answer == message::movedToBorder || answer == message::allForcesBack;
    openMessage(answer, showsBorders ? To::showGameWarRoomBorders : To::showGameWarRoom);
}
