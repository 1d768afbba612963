#pragma once

#include "ui/framework/pop_up.h"

/// Asks before a new game takes the place of the stored one: yes goes on with it, no discards it.
class ContinuePrompt : public PopUp {
    Q_OBJECT
public:
    ContinuePrompt(Game &runningGame, Text titleKey) : PopUp(runningGame), myTitle(titleKey) {}

protected:
    void redrawMessage(const Texts &texts) override
    {
        popTitle = texts[myTitle];
        popMessage = texts[Text::hot_seat_game1];
        answerNo = texts[Text::hot_seat_game2];
        answerYes = texts[Text::CHOOSECOUNTY5];
        answerYes.show(exists(storedGame()));
    }
    /// Where the stored game goes on. Played alone, the other humans of a hot-seat game would be left to the computer.
    To storedGame() const
    {
        return h.db.checkHotSeatPlayersTable() >= 1 ? To::showGameMultiplayerLobby : To::popEnterGameMessage;
    }
    void goBackButton() override { goBack(); }
    void goBack() override { open(To::showGameStartScreen); }

private:
    const Text myTitle;
};
