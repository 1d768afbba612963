#include "ui/start/manual_save_pop_up.h"

#include "ui/framework/stored_game.h"

void ManualSavePopUp::activated()
{
    if (isPlaying() && h.db.checkHotSeatPlayersTable() > 0)
        return openMessage(message::onlyAloneSavedByHand, To::showGameStartScreen);
    begin();
    Screen::activated();
}

void ManualSavePopUp::redrawMessage(const Texts &texts)
{
    back = texts[isPlaying() ? Text::map : Text::single_player];
    answerNo = texts[Text::no];
    answerYes = texts[Text::yes];
    redrawQuestion(texts);
}

std::string ManualSavePopUp::about(const std::string &question) const
{
    return question + "\r\n" + textOf(Text::saved_game) + " " + nameOf(game.saves.data().backupGameState);
}
