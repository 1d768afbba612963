#include "ui/start/popSaveGame.h"

#include "ui/framework/stored_game.h"

void popSaveGame::begin()
{
    isKept = false;
    if (h.db.verifyIfHaveBackup() < 1)
        keep();
}

void popSaveGame::keep()
{
    isKept = keepGame(h);
    if (!isKept)
        openMessage(message::notSaved, To::showGameMainScreen);
}

void popSaveGame::redrawQuestion(const Texts &texts)
{
    title = texts[Text::save_game];
    popMessage =
        isKept ? texts[Text::game_saved] + " " + nameOf(game.saves.game()) : about(texts[Text::save_over_old_game]);
    if (isKept) {
        answerNo = "";
        answerYes = texts[Text::to_the_map];
    }
    answerYes.setRole(isKept ? Role::Next : Role::Text);
}

void popSaveGame::clickYes()
{
    if (isKept)
        return backKey();
    keep();
    redrawNow();
}
