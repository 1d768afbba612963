#pragma once

#include "ui/framework/pop_up.h"
#include "ui/framework/stored_game.h"

/// Asks before a new game is put together, which will take the place of the stored one: yes goes on with that.
class ContinuePrompt : public PopUp {
    Q_OBJECT
public:
    ContinuePrompt(Game &runningGame, Text titleKey) : PopUp(runningGame), myTitle(titleKey) {}

protected:
    void redrawMessage(const Texts &texts) override
    {
        back = texts[Text::start_menu];
        title = texts[myTitle];
        subtitle = nameOf(game.saves.game());
        popMessage = texts[Text::new_game_replaces_unfinished];
        answerNo = texts[Text::new_game];
        answerYes = texts[Text::continue_game];
    }
    void goOn()
    {
        const To target = storedGame();
        h.typeOfGamePlaying = target == To::showGameMultiplayerLobby ? gameKind::hotSeat : gameKind::singlePlayer;
        prepareStoredGame(h);
        open(target);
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
