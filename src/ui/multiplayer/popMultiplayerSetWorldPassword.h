#pragma once

#include "ui/framework/pop_up.h"

/// Protects the world that is being created. Opening it takes the earlier password away.
class popMultiplayerSetWorldPassword : public PopUp {
    Q_OBJECT
public:
    using PopUp::PopUp;

protected:
    void activated() override
    {
        h.enterWorldPassword.clear();
        input.setSecret(true);
        input.setValue("");
        input.show();
        Screen::activated();
    }
    void redrawMessage(const Texts &texts) override
    {
        title = texts[Text::password];
        popMessage = texts[Text::password_lets_players_in] + "\r\n" + texts[Text::open_without_password];
        input = texts[Text::password];
        answerNo = texts[Text::close];
        answerYes = texts[Text::save];
    }
    void clickYes() override
    {
        if (input.value() != " ")
            h.enterWorldPassword = input.value();
        input.setValue("");
        goBack();
    }
    void goBack() override { open(To::showGameMultiplayerOnlineCreateWorld); }
};
