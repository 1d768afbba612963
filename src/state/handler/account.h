#pragma once

#include "state/row.h"

/// The e-mail address that the account is linked with, and what was typed to link it.
struct AccountLink {
    bool accountConnected = false;
    int connectAccountStatusFinal = 0;
    std::string connectedEmail, connectedPassword, connectedCode, codeGet;
};

/// The online account and its settings, as TblTokens keeps them.
struct Account : AccountLink {
    bool serverCallErrorCheck = false; ///< a request could not reach the server
    int uID = 0;                       ///< 0 until the game server gives one
    int multiplayerNotifications = 0, extraMapsPlay = 0, gameParametersAdded = 0;
};
