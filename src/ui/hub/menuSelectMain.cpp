#include "ui/hub/menuSelectMain.h"

#include "state/functions.h"
#include "ui/hub/invitation.h"

#include <algorithm>

static constexpr int mainScreen = 1, everyCountry = 7;
static constexpr int singlePlayer = 1;

/// Who is offered an option. A spectator has no country to lead.
enum Audience { players, everybody };

/// An option that opens a screen.
struct menuSelectMain::Area {
    Text name;
    const char *picture;
    To screen;
    int screenNumber;
    Audience audience;
    /// What the screen shall find.
    void (*prepare)(Vantor_Handler &h) = [](Vantor_Handler &) {};
};

// In the order in which they are shown.
const menuSelectMain::Area menuSelectMain::areas[] = {
    {Text::war_room, "icon_war", To::showGameWarRoom, 8, players,
     [](Vantor_Handler &h) {
         h.selectedMission = h.targetCountry = h.selectedQuantity = 0;
         h.windowType = 1;
     }},
    {Text::relations, "icon_diplomacy", To::showGameDiplomacy, 4, players,
     [](Vantor_Handler &h) {
         h.targetCountry = h.diplomacyTypeShow = 0;
         h.selectedRegionDone = everyCountry;
         h.diplomacyCountryID = h.X.PlayerID;
     }},
    {Text::spy_center, "icon_spy", To::showGameSpyCenter, 3, players,
     [](Vantor_Handler &h) { h.selectedMission = h.targetCountry = 0; }},
    {Text::united_nations_1, "icon_united_nations", To::showGameUnitedNations, 5, players,
     [](Vantor_Handler &h) { h.selectedUNType = h.targetCountry = h.selectedBribePool = 0; }},
    {Text::GAMEBUTTON7, "icon_economy", To::showGameEconomy, 6, players,
     [](Vantor_Handler &h) { h.selectedRegionDone = everyCountry; }},
    {Text::technology, "menu_technology", To::showGameTechnologyScreen, 7, players},
    {Text::GAMEBUTTON6, "menu_weapons", To::showGameBuyWeapons, 2, players},
    {Text::GAMEUPDATE1446, "icon_missions", To::showGameWorldMissions, 43, players},
    {Text::news, "menu_news", To::showGameNewsEconomy, 10, everybody,
     [](Vantor_Handler &h) {
         h.selectedRegionDone = everyCountry;
         h.DCountryID = 0;
     }},
    {Text::game_instructions49, "menu_ranks", To::showGameRanksAndPower, 9, everybody},
    {Text::GAMEUPDATE2356, "icon_prisoners", To::showGamePoW, 103, everybody,
     [](Vantor_Handler &h) {
         h.PoWTypeShow = 1;
         h.HolderCountryID = h.OriginCountryID = h.CountPOW = 0;
     }},
    {Text::GAMEUPDATE2049, "icon_presidential_mode", To::popActionInformation, 102, players,
     [](Vantor_Handler &h) { h.optionInformationScreen = h.optionInformationType = 1001; }},
    {Text::achievements1, "menu_achievements", To::showAchievementsScreen, 12, players},
    {Text::MULTIPL159, "menu_save", To::popSaveGame, 16, players},
    {Text::MULTIPL160, "menu_load", To::popLoadGame, 17, players},
    {Text::game_settings, "menu_settings", To::showGameSettings, 13, everybody},
    {Text::game_instructions54, "icon_main", To::showGameMainScreen, mainScreen, everybody},
    {Text::takescreenshot, "menu_screenshot", To::showGameMainScreen, mainScreen, everybody,
     [](Vantor_Handler &h) { h.requestScreenshotOfMainScreen = true; }},
    {Text::GAMEBUTTON8, "menu_pass_turn", To::showGamePassTurn, 21, everybody,
     [](Vantor_Handler &h) { h.sendGameDataToServer = false; }},
};

bool menuSelectMain::isOffered(const Area &area) const
{
    if (!exists(area.screen) || (h.X.Mode == mode::spectator && area.audience == players))
        return false;
    switch (area.screen) {
    case To::showGameRanksAndPower: return h.X.TurnPass > 1;
    case To::showGameUnitedNations: return h.custom[9] != 2;
    case To::popActionInformation: return h.X.Mode == mode::president;
    case To::popSaveGame:
    case To::popLoadGame: return h.typeOfGamePlaying <= singlePlayer;
    default: return true;
    }
}

void menuSelectMain::redrawOptions(const Texts &texts)
{
    messageInvite = checkLanguageDirection(invitation(texts));
    h.getTokensInformation();
    h.getSandboxInformation();
    menuTitle = texts[Text::app_name];

    std::vector<Row> rows;
    for (const Area &area : areas)
        rows.push_back({.title = texts[area.name],
                        .pictures = {{.picture = area.picture}},
                        .press = [this, &area] { selectedOption(area); },
                        .titleRole = area.screen == To::showGamePassTurn ? Role::Next : Role::Text,
                        .visible = isOffered(area)});
    addWaysOut(rows, texts);
    options.setRows(std::move(rows));
}

void menuSelectMain::addWaysOut(std::vector<Row> &rows, const Texts &texts)
{
    if (h.X.Mode != mode::spectator) {
        const int language = game.saves.PlayerSettings().langID;
        const std::string instructions = instructionsPage(linkTo(game.links, "instructions"), language);
        rows.push_back({.title = texts[Text::allies2],
                        .pictures = {{.picture = "menu_share"}},
                        .press = [this] { inviteFriends(); },
                        .visible = !linkTo(game.links, "home").empty()});
        rows.push_back(linkOption(texts[Text::tutorial], "menu_tutorial", linkTo(game.links, "tutorial")));
        rows.push_back(linkOption(texts[Text::instructions], "menu_instructions", instructions));
    }
    rows.push_back(linkOption(texts[Text::give_googleplus], "menu_languages", linkTo(game.links, "discord")));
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
    h.showScreenNumber = area.screenNumber;
    open(area.screen);
}

void menuSelectMain::inviteFriends()
{
    reopenArea();
    game.platform.share(messageInvite, buildReferralURL(linkTo(game.links, "home"), h.uID), false);
}

void menuSelectMain::reopenArea()
{
    constexpr int economy = 6, warRoom = 8, lastArea = 9;
    const auto area = std::ranges::find(areas, h.showScreenNumber, &Area::screenNumber);
    if (area == std::end(areas) || area->screenNumber > lastArea)
        return goBack();
    if (area->screenNumber == economy)
        h.selectedRegionDone = everyCountry;
    if (area->screenNumber == warRoom)
        h.windowType = 1;
    open(area->screen);
}

void menuSelectMain::goBackToScreen()
{
    StopSound();
    reopenArea();
}

void menuSelectMain::goBack()
{
    h.showScreenNumber = mainScreen;
    open(To::showGameMainScreen);
}
