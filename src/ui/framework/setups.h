#pragma once

#include "platform/texts.h"
#include "state/names.h"
#include "ui/framework/to.h"

/// The page on which a game is put together, and what it is called.
struct Setup {
    To screen;
    Text title;
};

constexpr Setup setupOf(int typeOfGamePlaying)
{
    switch (typeOfGamePlaying) {
    case gameKind::hotSeat: return {To::showGameStartNewMultiplayer, Text::hot_seat};
    case gameKind::online: return {To::showGameMultiplayerOnlineCreateWorld, Text::create_a_world};
    default: return {To::showGameStartNewSinglePlayer, Text::new_game};
    }
}
