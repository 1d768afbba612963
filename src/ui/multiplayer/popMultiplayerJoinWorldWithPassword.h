#pragma once

#include "ui/framework/pop_up.h"
#include "ui/multiplayer/showGameMultiplayerOnlineWorldsLobby.h"

/// Asks for the password of the world that the player wants to join. The worlds list does the joining.
class popMultiplayerJoinWorldWithPassword : public PopUp {
    Q_OBJECT
public:
    using PopUp::PopUp;

protected:
    void activated() override
    {
        input.setSecret(true);
        input.setValue("");
        input.show();
        Screen::activated();
    }
    void redrawMessage(const Texts &texts) override
    {
        title = texts[Text::password];
        popMessage = texts[Text::world_asks_for_password];
        input = texts[Text::password];
        answerNo = texts[Text::close];
        answerYes = texts[Text::join];
    }
    void clickYes() override
    {
        const To list = To::showGameMultiplayerOnlineWorldsLobby;
        game.screens.get<showGameMultiplayerOnlineWorldsLobby>(list).password = input.value();
        input.setValue("");
        open(list);
    }
    void goBack() override { open(To::showGameMultiplayerOnlineWorldsLobby); }
};
