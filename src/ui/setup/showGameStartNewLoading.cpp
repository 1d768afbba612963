#include "ui/setup/showGameStartNewLoading.h"

void showGameStartNewLoading::activated()
{
    if (h.typeOfGamePlaying != gameKind::online)
        game.saves.dropGameAside();
    h.GameEndStatus = h.optionInformationScreen = h.optionInformationType = 0;
    PlaySound("unitednations.ogg", true);
    updateScreenLanguage();
    start(buildWorld());
}

Task showGameStartNewLoading::buildWorld()
{
    prepareNewGame(h);
    slider.setValue(9);
    co_await nextFrame();
    buildNewGame(h);
    if (h.typeOfGamePlaying == gameKind::online)
        start(handToServer());
    else
        slider.setValue(newGameDone);
}

/// The others get the world from the server, and so does the player who has built it.
Task showGameStartNewLoading::handToServer()
{
    constexpr int everybodyIsReady = 2;
    const int world = h.onlineWorld.worldID;
    slider.setValue(newGameDone / 2);
    const int check = co_await game.online.PostGameMultiplayerCheckGame(world);
    if (check != everybodyIsReady)
        co_return giveUp(check);
    const int created = co_await game.online.PostGameMultiplayerCreateGame(world);
    if (created != 1)
        co_return giveUp(created);
    slider.setValue(newGameDone - 1);
    const int loaded = co_await game.online.PostGameMultiplayerGetGameData(world);
    if (loaded != 1)
        co_return giveUp(loaded);
    slider.setValue(newGameDone);
}

void showGameStartNewLoading::giveUp(int answer)
{
    openMessage(refusalMessage(answer), To::showGameStartMultiPlayerOnlineScreen);
}

void showGameStartNewLoading::openNextScreen()
{
    open(h.typeOfGamePlaying == gameKind::online    ? To::showGameMultiplayerOnlineGameLobby
         : h.typeOfGamePlaying == gameKind::hotSeat ? To::showGameMultiplayerLobby
                                                    : To::popEnterGameMessage);
}
