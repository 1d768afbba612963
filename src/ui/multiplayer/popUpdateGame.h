#pragma once

#include "ui/framework/pop_up.h"

/// A newer version of the game is out: leads to the page where it can be had.
class popUpdateGame : public PopUp {
    Q_OBJECT
public:
    using PopUp::PopUp;

protected:
    void redrawMessage(const Texts &texts) override
    {
        title = texts[Text::update_title];
        popMessage = texts[Text::update_message];
        answerYes = texts[Text::update_get];
        answerNo = texts[Text::start_menu];
    }
    void clickYes() override { game.platform.openLink(linkTo(game.links, "store")); }
    void goBack() override { open(To::showGameStartScreen); }
};
