#pragma once

#include "state/row.h"

/// The online account and its settings, as TblTokens keeps them.
struct Account {
    int uID = 0; ///< 0 until the game server gives one
    int multiplayerNotifications = 0, extraMapsPlay = 0;
};
