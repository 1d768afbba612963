#include "rules/player.h"

static bool severalHumans(const Vantor_Handler &h) { return h.typeOfGamePlaying == 2 || h.typeOfGamePlaying == 3; }

bool verifyHumanPlayer(const Vantor_Handler &h, int country)
{
    if (!severalHumans(h))
        return country == h.vPlayerID && h.X.Mode != mode::spectator;
    for (int slot = 1; slot <= h.countrySelect.count; ++slot)
        if (h.countrySelect[slot] == country)
            return true;
    return false;
}

int getHumanPlayerNumber(const Vantor_Handler &h)
{
    if (!severalHumans(h))
        return h.vPlayerID;
    const bool isSlot = h.playerTurn >= 1 && h.playerTurn <= h.countrySelect.count;
    return isSlot ? std::max(h.countrySelect[h.playerTurn], 0) : 0;
}
