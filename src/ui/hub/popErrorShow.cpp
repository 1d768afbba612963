#include "ui/hub/popErrorShow.h"

#include "ui/hub/messages.h"

#include <algorithm>
#include <map>
#include <utility>

static constexpr int prisonersList = 29;

/// The screen that a message leads to; the main bar for any other number.
static To screenNumbered(int redirectToScreen)
{
    static const std::map<int, To> screens = {
        {1, To::menuSelectDiplomacyAction},
        {2, To::menuUnitedNationsBribePool},
        {3, To::menuSelectUNAction},
        {4, To::showGameSpyCenter},
        {5, To::showGameUnitedNations},
        {6, To::showGameWarRoom},
        {7, To::showGameDiplomacy},
        {8, To::showGameNewsEconomy},
        {9, To::showGameNewsRelations},
        {10, To::showGameStartScreen},
        {11, To::showGameStartNewSinglePlayer},
        {12, To::menuBuyWeaponsFromSupplier},
        {13, To::showGameStartNewMultiplayer},
        {14, To::showGameMultiplayerMessages},
        {15, To::showGameMultiplayerLobby},
        {16, To::showGameUnitedNationsVotes},
        {18, To::showGameTechnologyScreen},
        {19, To::showGameWarRoomBorders},
        {20, To::popMilitaryAssistance},
        {21, To::showGameMultiplayerOnlineCreateWorld},
        {22, To::showGameStartMultiPlayerOnlineScreen},
        {23, To::showGameMultiplayerOnlineWorldsLobby},
        {24, To::showGameMultiplayerOnlineCountriesSelect},
        {25, To::menuSelectMultiplayerNotifications},
        {26, To::showGameMultiplayerOnlineMessageSend},
        {27, To::showGameWorldMissions},
        {28, To::showGameBuyWeapons},
        {29, To::showGamePoW},
    };
    const auto found = screens.find(redirectToScreen);
    return found == screens.end() ? To::showGameMainScreen : found->second;
}

/// These screens lie outside a running game, or come before another player's turn: the main bar is no place to go.
static bool isOutsideGame(int redirectToScreen)
{
    constexpr int screens[] = {10, 11, 13, 14, 15, 21, 22, 23, 24, 25, 26};
    return std::ranges::find(screens, redirectToScreen) != std::end(screens);
}

void popErrorShow::redrawMessage(const Texts &texts)
{
    const int number = std::exchange(game.message.generalErrorShow, 0);
    if (const Phrase *message = messageNumbered(number))
        popMessage = message->say(texts, h);
    constexpr int boughtAlready = 113, electionWon = 114;
    popTitle = texts[number == boughtAlready ? Text::GAMEUPDATE2004
                     : number == electionWon ? Text::GAMEUPDATE2051
                                             : Text::united_nations_73];
    answerYes = texts[Text::close];
}

void popErrorShow::redirectTo(int redirectToScreen)
{
    game.message.generalErrorShow = 0;
    if (redirectToScreen == prisonersList) {
        h.PoWTypeShow = 1;
        h.HolderCountryID = h.OriginCountryID = h.CountPOW = 0;
    }
    open(screenNumbered(redirectToScreen));
}

void popErrorShow::backKey()
{
    StopSound();
    const int redirectToScreen = std::exchange(game.message, {}).redirectToScreen;
    redirectTo(isOutsideGame(redirectToScreen) ? redirectToScreen : 0);
}
