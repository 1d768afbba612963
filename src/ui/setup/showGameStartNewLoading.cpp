#include "ui/setup/showGameStartNewLoading.h"

#include "state/animations.h"

void showGameStartNewLoading::activated()
{
    constexpr int assembly = 5;
    if (h.typeOfGamePlaying != gameKind::online)
        game.saves.dropGameAside();
    h.GameEndStatus = h.optionInformationScreen = h.optionInformationType = 0;
    PlaySound(std::string(GetOthersSoundByOP(assembly)), true);
    updateScreenLanguage();
    start(buildWorld());
}

Task showGameStartNewLoading::buildWorld()
{
    prepareNewGame(h);
    slider.setValue(9);
    co_await nextFrame();
    buildNewGame(h);
    slider.setValue(newGameDone);
}

void showGameStartNewLoading::openNextScreen()
{
    open(h.typeOfGamePlaying == gameKind::hotSeat ? To::showGameMultiplayerLobby : To::popEnterGameMessage);
}
