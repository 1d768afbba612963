#include "rules/player.h"

#include "state/rows.h"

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
    const TblCountry *row = h.db.getPlayerDataID(country);
    return row && row->IsPlayer == 1 && row->Mode != mode::spectator;
}

int markOut(HotSeat &players, int country)
{
    int marked = 0;
    for (int slot = 1; slot <= players.countrySelect.count; ++slot)
        if (players.countrySelect[slot] == country && players.playerStatus[slot] == fate::playing) {
            players.playerStatus[slot] = fate::out;
            marked = slot;
        }
    return marked;
}

bool stillStands(const Vantor_Handler &h, int country)
{
    const TblCountry *row = h.db.getPlayerDataID(country);
    return row && row->PlayerData[cell::Civilians] >= 1 && relation(h, country, country) == level::itself;
}

void findActiveCountries(Vantor_Handler &h)
{
    h.CheckActivePlayer = {};
    for (int country = 1; country <= countries; ++country)
        h.CheckActivePlayer[country] = stillStands(h, country);
}

int getHumanPlayerNumber(const Vantor_Handler &h)
{
    if (!h.severalHumans()) {
        const Country own = ownCountry(h);
        return own.Mode == mode::spectator ? 0 : own.PlayerID;
    }
    const bool isSlot = h.playerTurn >= 1 && h.playerTurn <= h.countrySelect.count;
    return isSlot ? std::max(h.countrySelect[h.playerTurn], 0) : 0;
}

/// Whether the reader has read what that human does in a month before the next one begins: he plays after him, or has
/// had a second turn.
static bool readsAtOnce(const Vantor_Handler &h, int actor, int reader)
{
    const TblSandbox *row = h.db.getSandboxData();
    const bool playedTwice = row && reader > 0 && row->sandData[setting::playedTwice - 1] == reader;
    return slotOf(h, actor) < slotOf(h, reader) || playedTwice;
}

bool isSinceLastTurn(const Vantor_Handler &h, int month, int actor, int reader)
{
    if (!h.severalHumans() || slotOf(h, actor) == 0)
        return true;
    const int now = countryOf(h, reader).TurnPass;
    return actor != reader && month == (readsAtOnce(h, actor, reader) || h.repeatsMonth() ? now : now - 1);
}

int monthOfOrders(const Vantor_Handler &h, int country) { return countryOf(h, country).TurnPass + h.repeatsMonth(); }

int monthOfNewsFor(const Vantor_Handler &h, int actor, int reader)
{
    const int readerSlot = slotOf(h, reader);
    if (!h.severalHumans() || readerSlot == 0)
        return h.actualTurnNumber;
    const int nextTurn = h.gameTurnNumber + (readerSlot < h.playerTurn || h.repeatsMonth());
    return slotOf(h, actor) > 0 && readsAtOnce(h, actor, reader) ? nextTurn : nextTurn - 1;
}
