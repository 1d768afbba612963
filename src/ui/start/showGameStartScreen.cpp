#include "ui/start/showGameStartScreen.h"

#include "state/constants.h"

#include <QGuiApplication>

showGameStartScreen::showGameStartScreen(Game &runningGame)
    : EntryScreen(runningGame), browserFallback(runningGame.frames)
{
    redrawsAlways = true;
    title = "Quorvant";
}

void showGameStartScreen::created()
{
    connect(qGuiApp, &QGuiApplication::applicationStateChanged, this, [this](Qt::ApplicationState state) {
        if (state != Qt::ApplicationActive)
            browserFallback.stopTasks();
    });
}

void showGameStartScreen::activated()
{
    h.sawRewardScreen = false;
    ++game.saves.PlayerSettings().login;
    game.saves.Save();
    if (game.saves.PlayerSettings().login >= 3) {
        if (h.typeOfGamePlaying == gameKind::online)
            h.db.emptyPlayersData();
        PlaySound("waitsound1.ogg", true);
    }
    EntryScreen::activated();
}

/// Games of an early generation kept the mode in another column.
static void moveModes(SaveManager &saves)
{
    if (saves.PlayerSettings().gameParametersAdded != 10)
        return;
    for (TblCountry &country : saves.game().tblCountry)
        if (country.Mode == 0)
            country.Mode = country.PositionAndStatus;
}

void showGameStartScreen::firstFrame()
{
    h.countBackClicks = 0;
    moveModes(game.saves);
    h.selectedCountryDone = h.selectedModeDone = h.selectedDifficultyDone = 0;
    if (game.saves.PlayerSettings().login >= 3)
        return;
    PlaySound("gameenter.ogg", true);
    game.saves.PlayerSettings().gameParametersAdded = 10;
    game.saves.Save();
    open(To::menuSelectLanguage);
}

void showGameStartScreen::backKey()
{
    if (++h.countBackClicks < 2)
        return;
    h.countBackClicks = 0;
    askToQuit();
}

void showGameStartScreen::check()
{
    if (game.followVoiceKeys())
        updateScreenLanguage(); // a voice reads other texts
    // The language is lost, too, and has been chosen anew.
    if (isActive() && game.saves.takeDamage())
        openMessage(message::savesDamaged, name());
}

void showGameStartScreen::redraw(const Texts &texts)
{
    versionTxt = "\u2066Ver: " + std::string(Constants::GameVersionNum) + "\u2069"; // from left to right everywhere
    const auto choice = [&](Text name, const char *picture, To target) {
        return Row{
            .title = texts[name], .pictures = {{.picture = picture}}, .press = [this, target] { leaveFor(target); }};
    };
    Row singlePlayer = choice(Text::single_player, "game_new", To::showGameStartSinglePlayerScreen);
    singlePlayer.press = [this] { loadStartSinglePlayerScreen(); };
    singlePlayer.titleRole = Role::Next;
    choices.setRows({singlePlayer, choice(Text::multiplayer, "icon_multiplayer", To::showGameStartMultiPlayerScreenNew),
                     choice(Text::language, "menu_languages", To::menuSelectLanguage),
                     choice(Text::settings, "menu_settings", To::showGameSettings),
                     choice(Text::credits, "game_credits", To::showGameCreditScreen)});
    motto = texts[Text::you_take_office];
    redrawPages(texts, 10);
}

void showGameStartScreen::loadStartSinglePlayerScreen()
{
    h.typeOfGamePlaying = gameKind::singlePlayer;
    leaveFor(To::showGameStartSinglePlayerScreen);
}

void showGameStartScreen::openWebPage(const std::string &name)
{
    StopSound();
    browserFallback.stopTasks();
    const std::string page = linkTo(game.links, name), app = linkTo(game.links, name + "_app");
    game.platform.openLink(app.empty() ? page : app);
    if (!app.empty())
        browserFallback.start(openInBrowser(page));
}

Task showGameStartScreen::openInBrowser(std::string address)
{
    co_await seconds(1);
    game.platform.openLink(address);
}
