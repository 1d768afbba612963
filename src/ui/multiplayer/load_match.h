#pragma once

#include "online/online.h"

/// Loads a match that has begun, and tells what the server answered. A turn that is still on its way goes first: the
/// server has an older game until it has arrived.
inline Task loadMatch(Online &online, int worldID, std::function<void(int answer)> done)
{
    if (online.worldOnItsWay() != 0)
        co_await online.turnOnItsWay();
    const int answer = co_await online.PostGameMultiplayerGetGameData(worldID);
    done(answer);
}
