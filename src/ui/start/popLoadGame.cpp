#include "ui/start/popLoadGame.h"

#include "ui/start/stored_game.h"

void popLoadGame::activated()
{
    h.loadActivated = false;
    begin(17);
}

void popLoadGame::redrawQuestion(const Texts &texts)
{
    popTitle = texts[Text::MULTIPL160];
    popMessage = texts[Text::MULTIPL166];
    answerYes.setRole(Role::Danger);
}

void popLoadGame::clickYes()
{
    StopSound();
    if (h.db.verifyIfHaveBackup() > 0)
        loadManualSave(h);
    goBack();
}
