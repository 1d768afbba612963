#include "rules/player.h"

int slotOf(const HotSeat &players, int country)
{
    const auto &slots = players.countrySelect.values;
    const auto found = std::find(slots.begin() + 1, slots.end(), country);
    return found == slots.end() ? 0 : static_cast<int>(found - slots.begin());
}

bool verifyHumanPlayer(const Vantor_Handler &h, int country)
{
    if (h.severalHumans())
        return slotOf(h, country) > 0;
    return country == h.vPlayerID && h.X.Mode != mode::spectator;
}

void findActiveCountries(Vantor_Handler &h)
{
    h.CheckActivePlayer = {};
    for (int country = 1; country <= countries; ++country) {
        const TblCountry *row = h.db.getPlayerDataID(country);
        const TblRelations *relations = h.db.getRelationsDataID(country);
        h.CheckActivePlayer[country] = row && relations && row->PlayerData[cell::Civilians] >= 1 &&
                                       relations->RelationsCountryData[country] == level::itself;
    }
}

int getHumanPlayerNumber(const Vantor_Handler &h)
{
    if (!h.severalHumans())
        return h.X.Mode == mode::spectator ? 0 : h.vPlayerID;
    const bool isSlot = h.playerTurn >= 1 && h.playerTurn <= h.countrySelect.count;
    return isSlot ? std::max(h.countrySelect[h.playerTurn], 0) : 0;
}
