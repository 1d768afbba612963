#pragma once

#include "ui/framework/screen.h"

/// A message from one player to another. Which sentence it is stands in h.mMessage, the country that it is about in
/// h.mCountry; whoever opens the screen empties them.
class MessageComposer : public Screen {
    Q_OBJECT
    NAME_IN_QML(MessageComposer)
    CONTROL(List, rows)
    BUTTON(Button, send, sendNewMessage())
    BUTTON(Button, checkMessages, checkMessagesDone())
public:
    explicit MessageComposer(Game &runningGame) : Screen(runningGame) { checkMessages.hide(); }
    const char *sharedPage() const override { return "MessagePage"; }

protected:
    void activated() override;
    /// What is still to be chosen, and the message as the receiver will read it.
    void redrawMessage(const Texts &texts, int receiverCountry);
    /// Sends the message, which is complete.
    virtual void post() = 0;
    /// What the writer has received, for composers that show the button.
    virtual void checkMessagesDone() {}

private:
    void sendNewMessage();
};
