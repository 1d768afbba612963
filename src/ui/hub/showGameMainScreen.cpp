#include "ui/hub/showGameMainScreen.h"

#include "rules/game_end.h"
#include "rules/game_modes.h"
#include "state/functions.h"
#include "state/map.h"
#include "ui/hub/invitation.h"

#include <utility>

void showGameMainScreen::created()
{
    Splash = "world_icon";
    mMoney.setPicture("m_money");
    mCivilian.setPicture("menu_people");
    mRebels.setPicture("menu_rebels");
    mLand.setPicture("m_land");
    mLeaderImage.setPicture("menu_menu");
    mPassTurn.setPicture("menu_pass_turn");
    // The splash goes even if the player leaves before its time is up.
    game.background.start(disableSplash());
}

Task showGameMainScreen::disableSplash()
{
    co_await seconds(0.8);
    Splash.hide();
}

void showGameMainScreen::activated()
{
    gameEndChecking = reloadAgain = false;
    PlaySound("waitsound1.ogg", true);
    h.getPlayingCountryData();
    h.getPlayerRelationDataX(h.X.PlayerID);
    h.showScreenNumber = 1;
    updateScreenLanguage();
    if (std::exchange(h.requestScreenshotOfMainScreen, false))
        start(CaptureAndShareScreenshot());
}

Task showGameMainScreen::CaptureAndShareScreenshot()
{
    // The map is on the screen after the first one.
    co_await nextFrame();
    co_await nextFrame();
    game.platform.share(messageScreenshot, buildReferralURL(linkTo(game.links, "home"), h.uID), true);
}

void showGameMainScreen::check()
{
    if (std::exchange(h.loadActivated, false)) {
        h.updateMapUI = reloadAgain = true;
        redrawNow();
    }
    if (std::exchange(reloadAgain, false))
        redrawNow();
}

void showGameMainScreen::redraw(const Texts &texts)
{
    messageScreenshot = checkLanguageDirection(invitation(texts));
    menuIcon.setPicture(Map::CountryLeaderImageSprite(h.X.PlayerID), Picture::Portrait);
    mLeaderImage.speak(texts[Text::GAMEUPDATE1005]);
    mPassTurn = texts[Text::GAMEBUTTON8];
    showFigures(texts);
    checkGameEnd();
}

void showGameMainScreen::showFigures(const Texts &texts)
{
    constexpr int arabic = 2, persian = 18, urdu = 22;
    const int language = game.saves.PlayerSettings().langID;
    const bool onOneLine = language == arabic || language == persian || language == urdu;
    const std::string parting = onOneLine ? ": " : "\r\n ";

    mCountry = Map::CountryText(h.X.PlayerID);
    mTurn = texts[Text::GAMEDETX345] + parting + showGameDate(h.X.TurnPass);
    mMoney = texts[Text::money] + parting + "$" + getFormatedAmount(h.X.Money) + " " + texts[Text::million];
    mCivilian = texts[Text::GAMEDETX2] + parting + getFormatedAmount(h.X.Civilians);
    mRebels = texts[Text::GAMEDETX3] + parting + getFormatedAmount(h.X.Rebels);
    mRebels.setRole(h.X.Rebels > 0 ? Role::Danger : Role::Text);
    mLand =
        texts[Text::rpland] + parting + getFormatedAmount(Map::CountryLandMass(h.relationsX.ID, h.X.PlayerID)) + " km²";
}

void showGameMainScreen::checkGameEnd()
{
    constexpr int lost = 1, won = 2;
    constexpr int nobodyLeft = 10002, takenByInvaders = 10004;

    const bool invadersBeaten = areInvadersBeaten();
    const GameEnd end = CheckGameEnd(h, h.X.PlayerID);
    h.GameEndStatus = invadersBeaten ? won : end.status;
    h.GameEndType = end.ownerCode;
    if (h.X.Mode == mode::spectator) {
        h.GameEndStatus = CheckSpectatorGameEnd(h) ? won : 0;
    } else if (h.X.Civilians == 0) {
        h.GameEndStatus = lost;
        if (h.GameEndType == 0)
            h.GameEndType = nobodyLeft;
    }
    if (h.X.Mode == mode::ufoInvasion && h.GameEndStatus == lost &&
        Map::ReverseOwnership(h.relationsX.ID[h.X.PlayerID]) == h.ufoCountryID)
        h.GameEndType = takenByInvaders;
    if (h.X.Mode == mode::zombies) {
        if (h.X.TurnPass >= totalTurnUntilFindCure(h.X.Difficulty))
            h.GameEndStatus = won;
        else if (h.GameEndStatus != 0)
            h.GameEndStatus = lost;
    }
    // A redraw that finds no end leaves an earlier finding as it is.
    if (h.GameEndStatus != 0)
        gameEndChecking = true;
}

bool showGameMainScreen::areInvadersBeaten()
{
    if (h.X.Mode != mode::ufoInvasion || h.ufoCountryID <= 0)
        return false;
    h.getPlayingCountryDataT(h.ufoCountryID);
    return h.T.Civilians < 1;
}

void showGameMainScreen::redirectToGameMenu()
{
    StopSound();
    open(To::menuSelectMain);
}

void showGameMainScreen::passTurnClicked()
{
    StopSound();
    if (gameEndChecking)
        return open(To::showGameEnd);
    h.sendGameDataToServer = false;
    open(To::showGamePassTurn);
}
