#include "ui/start/popLoadGame.h"

#include "ui/framework/stored_game.h"

void popLoadGame::redrawQuestion(const Texts &texts)
{
    title = texts[Text::load_game];
    popMessage = about(texts[Text::load_and_lose_this_game]);
    answerYes.setRole(Role::Danger);
}

void popLoadGame::clickYes()
{
    if (h.db.verifyIfHaveBackup() < 1)
        return backKey();
    loadKeptGame(h);
    leaveFor(To::popEnterGameMessage);
}

void popLoadGame::goBack() { open(isPlaying() ? To::showGameMainScreen : opener); }
