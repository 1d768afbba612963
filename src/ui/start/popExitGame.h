#pragma once

#include "ui/framework/pop_up.h"

/// Asks before the game ends. Whoever stays comes back to the map, or to the start screen if he was outside a game.
class popExitGame : public PopUp {
    Q_OBJECT
public:
    using PopUp::PopUp;

protected:
    void redrawMessage(const Texts &texts) override;
    void clickYes() override { game.platform.quit(); }
    void goBack() override { open(isFromGame() ? To::showGameMainScreen : To::showGameStartScreen); }

private:
    bool isFromGame() const
    {
        // A setup uses pages of the game, too, such as the list of countries.
        return h.db.verifyPlayingGame() > 0 &&
               !isOutsideGame(opener == To::popErrorShow ? game.message.redirectToScreen : opener);
    }
};
