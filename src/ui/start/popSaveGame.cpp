#include "ui/start/popSaveGame.h"

void popSaveGame::redrawQuestion(const Texts &texts)
{
    popTitle = texts[Text::MULTIPL159];
    popMessage = texts[Text::MULTIPL165];
    answerYes.setRole(Role::Text);
}

void popSaveGame::clickYes()
{
    StopSound();
    h.db.copyDataToBackupTables();
    h.getSandboxInformation();
    h.customBackup = h.custom;
    h.customBackup[10] = h.gameScenario;
    goBack();
}
