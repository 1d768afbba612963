#pragma once

#include "platform/texts.h"

/// What a player sends to friends along with the game's link.
inline std::string invitation(const Texts &texts)
{
    return texts[Text::invitefriends1] + "\r\n" + texts[Text::invitefriendssp] + "\r\n" + texts[Text::game_link];
}
