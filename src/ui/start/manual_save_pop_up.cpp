#include "ui/start/manual_save_pop_up.h"

void ManualSavePopUp::begin(int screenNumber)
{
    game.message = {};
    h.showScreenNumber = screenNumber;
    updateScreenLanguage();
}

void ManualSavePopUp::redrawMessage(const Texts &texts)
{
    redrawQuestion(texts);
    answerNo = texts[Text::MULTIPL94];
    answerYes = texts[Text::MULTIPL93];
    if (h.db.checkHotSeatPlayersTable() > 0)
        openMessage(message::onlyAloneSavedByHand, To::showGameStartScreen);
}
