#pragma once

/// The message that a player writes to another one, or reads.
struct PlayerMessage {
    int mSenderID = 0, mReceiverID = 0, mCountry = 0, mMessage = 0;
};
