#include "ui/hub/menuSelectMain.h"

#include "rules/game_end.h"
#include "rules/ranks.h"
#include "rules/votes.h"
#include "state/functions.h"
#include "state/map.h"
#include "ui/framework/invitation.h"
#include "ui/framework/stored_game.h"

#include <algorithm>

/// Who is offered an option. A spectator has no country to lead.
enum Audience { players, everybody };

static void showAttacks(Vantor_Handler &h) { h.windowType = warWindow::attacks; }
static void showAllRegions(Vantor_Handler &h) { h.selectedRegionDone = region::everywhere; }

/// An option that opens a screen.
struct menuSelectMain::Area {
    Text name;
    const char *picture;
    To screen;
    Audience audience;
    /// What the screen shall find when it is chosen.
    void (*prepare)(Vantor_Handler &h) = [](Vantor_Handler &) {};
    /// And when the menu is closed: what the player had chosen there stays.
    void (*comeBack)(Vantor_Handler &h) = [](Vantor_Handler &) {};
};

// In the order in which they are shown.
const menuSelectMain::Area menuSelectMain::areas[] = {
    {Text::map, "icon_main", To::showGameMainScreen, everybody},
    {Text::war_room, "icon_war", To::showGameWarRoom, players,
     [](Vantor_Handler &h) {
         h.selectedMission = h.targetCountry = h.selectedQuantity = 0;
         showAttacks(h);
     },
     showAttacks},
    {Text::diplomacy, "icon_diplomacy", To::showGameDiplomacy, players,
     [](Vantor_Handler &h) {
         h.targetCountry = h.diplomacyTypeShow = 0;
         h.selectedRegionDone = region::everywhere;
         h.diplomacyCountryID = ownCountry(h).PlayerID;
     }},
    {Text::spy_centre, "icon_spy", To::showGameSpyCenter, players,
     [](Vantor_Handler &h) { h.selectedMission = h.targetCountry = 0; }},
    {Text::united_nations, "icon_united_nations", To::showGameUnitedNations, players,
     [](Vantor_Handler &h) { h.selectedUNType = h.targetCountry = h.selectedBribePool = 0; }},
    {Text::economy, "icon_economy", To::showGameEconomy, players, showAllRegions, showAllRegions},
    {Text::technology, "menu_technology", To::showGameTechnologyScreen, players},
    {Text::weapons_market, "menu_weapons", To::showGameBuyWeapons, players},
    {Text::world_missions, "icon_missions", To::showGameWorldMissions, players},
    {Text::news, "menu_news", To::showGameNewsEconomy, everybody,
     [](Vantor_Handler &h) {
         h.selectedRegionDone = region::everywhere;
         h.DCountryID = 0;
     }},
    {Text::country_ranking, "menu_ranks", To::showGameRanksAndPower, everybody},
    {Text::prisoners_of_war, "icon_prisoners", To::showGamePoW, everybody,
     [](Vantor_Handler &h) {
         h.PoWTypeShow = 1;
         h.HolderCountryID = h.OriginCountryID = 0;
     }},
    {Text::presidential_elections, "icon_presidential_mode", To::popActionInformation, players,
     [](Vantor_Handler &h) { h.optionInformationScreen = h.optionInformationType = subject::elections; }},
    {Text::achievements, "menu_achievements", To::showAchievementsScreen, players},
    {Text::save_game, "menu_save", To::popSaveGame, players},
    {Text::load_game, "menu_load", To::popLoadGame, players},
    {Text::settings, "menu_settings", To::showGameSettings, everybody},
    {Text::share_a_screenshot, "menu_screenshot", To::showGameMainScreen, everybody,
     [](Vantor_Handler &h) { h.requestScreenshotOfMainScreen = true; }},
    {Text::pass_the_month, "menu_pass_turn", To::showGamePassTurn, everybody},
};

bool menuSelectMain::isOffered(const Area &area) const
{
    const Country own = ownCountry(h);
    if (own.Mode == mode::spectator && area.audience == players)
        return false;
    switch (area.screen) {
    case To::showGameUnitedNations: return h.custom[setting::unitedNations] != setting::removed;
    case To::popActionInformation: return own.Mode == mode::president;
    case To::popSaveGame:
    case To::popLoadGame: return h.typeOfGamePlaying <= gameKind::singlePlayer;
    default: return true;
    }
}

bool menuSelectMain::hasContent(const Area &area) const
{
    switch (area.screen) {
    case To::showGameRanksAndPower: return ownCountry(h).TurnPass > 1;
    case To::popLoadGame: return h.db.verifyIfHaveBackup() > 0;
    default: return true;
    }
}

/// "12 / 50"; a spectator has none.
static std::string rankOf(int country, const Vantor_Handler &h)
{
    const std::vector<TblPower> ranks = ranksAndPower(h);
    const auto own = std::ranges::find(ranks, country, &TblPower::PPlayerID);
    if (own == ranks.end() || ownCountry(h).Mode == mode::spectator)
        return "";
    return std::to_string(own - ranks.begin() + 1) + " / " + std::to_string(ranks.size());
}

std::string menuSelectMain::stateOf(const Area &area, const Texts &texts)
{
    const int player = ownCountry(h).PlayerID;
    const auto counted = [&](Text name, int count) {
        return count > 0 ? texts[name] + ": " + std::to_string(count) : "";
    };
    switch (area.screen) {
    case To::showGameWarRoom: return counted(Text::at_war, warsOf(h, player));
    case To::showGameDiplomacy: return counted(Text::alliances, Map::CountriesAllies(relationsOf(h, player)));
    case To::showGameUnitedNations: return counted(Text::vote, static_cast<int>(waitingForVote(h).size()));
    case To::showGameRanksAndPower: return rankOf(player, h);
    case To::popActionInformation:
        return texts[Text::approval_rating] + ": " + std::to_string(h.custom[setting::approval]) + "%";
    case To::popLoadGame: return nameOf(game.saves.data().backupGameState);
    default: return "";
    }
}

void menuSelectMain::redrawOptions(const Texts &texts)
{
    messageInvite = checkLanguageDirection(invitation(texts));
    h.getSandboxInformation();
    title = texts[Text::menu];
    back = texts[lastArea().name];

    std::vector<Row> rows;
    for (const Area &area : areas)
        rows.push_back({.title = texts[area.name],
                        .detail = isOffered(area) ? stateOf(area, texts) : "",
                        .pictures = {{.picture = area.picture}},
                        .press = [this, &area] { selectedOption(area); },
                        .chosen = &area == &lastArea(),
                        .enabled = hasContent(area),
                        .visible = isOffered(area)});
    addWaysOut(rows, texts);
    options.setRows(std::move(rows));
}

void menuSelectMain::addWaysOut(std::vector<Row> &rows, const Texts &texts)
{
    if (ownCountry(h).Mode != mode::spectator) {
        const int language = game.saves.PlayerSettings().langID;
        const std::string instructions = instructionsPage(linkTo(game.links, "instructions"), language);
        rows.push_back({.title = texts[Text::invite_friends],
                        .pictures = {{.picture = "menu_share"}},
                        .press = [this] { inviteFriends(); },
                        .visible = !linkTo(game.links, "home").empty()});
        rows.push_back(linkOption(texts[Text::tutorial], "menu_tutorial", linkTo(game.links, "tutorial")));
        rows.push_back(linkOption(texts[Text::game_instructions], "menu_instructions", instructions));
    }
    rows.push_back(linkOption(texts[Text::join_community_chat], "menu_languages", linkTo(game.links, "discord")));
}

Row menuSelectMain::linkOption(const std::string &title, const char *picture, const std::string &address) const
{
    return {.title = title,
            .pictures = {{.picture = picture}},
            .press = [this, address] { game.platform.openLink(address); },
            .visible = !address.empty()};
}

void menuSelectMain::selectedOption(const Area &area)
{
    area.prepare(h);
    if (area.screen == To::showGamePassTurn && isOver(h)) // by an order that he has just given
        return open(To::showGameEnd);
    if (area.screen == To::showGamePassTurn && h.briefingIsDue) // from a page that the news have led to
        return open(To::popEnterGameMessage);
    open(area.screen);
    Q_EMIT game.screens.get(area.screen).fastScrollUp(); // whoever only closes the menu finds his place again
}

void menuSelectMain::inviteFriends()
{
    openLastArea();
    game.platform.share(messageInvite, buildReferralURL(linkTo(game.links, "home"), h.uID), false);
}

const menuSelectMain::Area &menuSelectMain::lastArea() const
{
    const auto area = std::ranges::find(areas, opener, &Area::screen);
    // The elections lead back to the menu themselves.
    return area == std::end(areas) || opener == To::popActionInformation ? areas[0] : *area;
}

void menuSelectMain::openLastArea()
{
    const Area &area = lastArea();
    area.comeBack(h);
    open(area.screen);
}

void menuSelectMain::goBackButton()
{
    StopSound();
    openLastArea();
}
