#pragma once

#include "ui/framework/option_menu.h"

/// Who asked for a friendship: friendStatus.
namespace friendship {
enum Number { sent = 1, mutual, received };
}

/// What the player can do about one of the friends, whose number stands on the card.
class menuSelectMultiplayerFriendsOptions : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void redrawOptions(const Texts &texts) override;
    void goBack() override { open(To::showGameMultiplayerOnlineFriendsLobby); }

private:
    const TblMultiplayerFriends *chosenFriend() const;
    /// Waits for the answer, then shows the list as it is now.
    Task answerFriend(Answer (Online::*request)(int), int leaving);
};
