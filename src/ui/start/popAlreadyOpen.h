#pragma once

#include "ui/framework/pop_up.h"

/// All that a second start of the program shows: the first one has the player's games.
class popAlreadyOpen : public PopUp {
    Q_OBJECT
public:
    using PopUp::PopUp;

protected:
    void redrawMessage(const Texts &texts) override
    {
        title = texts[Text::for_your_attention];
        popMessage = texts[Text::already_open];
        back.hide(); // there is nothing behind it
        answerYes = texts[Text::close];
    }
    void clickYes() override { goBack(); }
    void goBack() override { game.platform.quit(); }
};
