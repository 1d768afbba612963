#pragma once

#include "news/phrase.h"
#include "ui/framework/pop_up.h"

/// Asks whether the player is sure to leave a world or a match, and waits until the server has heard of it.
class LeavingPopUp : public PopUp {
    Q_OBJECT
public:
    LeavingPopUp(Game &runningGame, Text itsTitle, Phrase itsQuestion, To whereToStay)
        : PopUp(runningGame), heading(itsTitle), question(std::move(itsQuestion)), home(whereToStay)
    {
    }

protected:
    void activated() override
    {
        answerYes.enable();
        answerYes.setRole(Role::Danger);
        Screen::activated();
    }
    void redrawMessage(const Texts &texts) override
    {
        title = texts[heading];
        popMessage = question.say(texts, h);
        answerNo = texts[Text::no];
        answerYes = texts[Text::yes];
    }
    void clickYes() override { start(leave()); }
    void goBack() override { open(home); }
    virtual Task leave() = 0;

private:
    const Text heading;
    const Phrase question;
    const To home;
};
