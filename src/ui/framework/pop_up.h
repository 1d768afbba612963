#pragma once

#include "ui/framework/screen.h"

/// A title, a message, perhaps a line to type, and one or two answers. Answers without a text are not shown. Yes is the
/// next step unless it gets another role: Danger where something would be lost.
class PopUp : public Screen {
    Q_OBJECT
    NAME_IN_QML(PopUp)
    CONTROL(Label, popMessage)
    CONTROL(Input, input)
    BUTTON(Button, answerYes, clickYes())
    BUTTON(Button, answerNo, clickNo())
public:
    explicit PopUp(Game &runningGame) : Screen(runningGame)
    {
        input.hide();
        answerYes.setRole(Role::Next);
    }
    const char *sharedPage() const override { return "PopUpPage"; }

protected:
    void redraw(const Texts &texts) override;
    virtual void redrawMessage(const Texts &texts) = 0;
    virtual void clickYes() {}
    /// As a rule the sound keeps playing.
    virtual void clickNo() { goBack(); }
    void goBackButton() override { clickNo(); }
};
