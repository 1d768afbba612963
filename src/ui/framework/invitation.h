#pragma once

#include "platform/texts.h"

/// What a player sends to friends along with the game's link.
inline std::string invitation(const Texts &texts)
{
    return texts[Text::invitation_to_play] + "\r\n" + texts[Text::invitation_to_look] + "\r\n" + texts[Text::game_link];
}
