#include "rules/player.h"

#include "state/rows.h"

int slotOf(const HotSeat &players, int country)
{
    const auto &slots = players.countrySelect.values;
    const auto found = std::find(slots.begin() + 1, slots.end(), country);
    return found == slots.end() ? 0 : static_cast<int>(found - slots.begin());
}

bool verifyHumanPlayer(const World &world, int country)
{
    if (world.severalHumans())
        return slotOf(world, country) > 0;
    const TblCountry *row = world.db.getPlayerDataID(country);
    return row && row->IsPlayer == 1 && row->Mode != mode::spectator;
}

int markOut(HotSeat &players, int country)
{
    for (int slot = 1; slot <= players.countrySelect.count; ++slot)
        if (players.countrySelect[slot] == country && players.playerStatus[slot] == fate::playing) {
            players.playerStatus[slot] = fate::out;
            return slot;
        }
    return 0;
}

bool stillStands(const World &world, int country)
{
    const TblCountry *row = world.db.getPlayerDataID(country);
    return row && row->PlayerData[cell::Civilians] >= 1 && relation(world, country, country) == level::itself;
}

void findActiveCountries(World &world)
{
    world.CheckActivePlayer = {};
    for (int country = 1; country <= countries; ++country)
        world.CheckActivePlayer[country] = stillStands(world, country);
}

int getHumanPlayerNumber(const World &world)
{
    if (!world.severalHumans()) {
        const Country own = ownCountry(world);
        return own.Mode == mode::spectator ? 0 : own.PlayerID;
    }
    const bool isSlot = world.playerTurn >= 1 && world.playerTurn <= world.countrySelect.count;
    return isSlot ? std::max(world.countrySelect[world.playerTurn], 0) : 0;
}

/// Whether the reader has read what that human does in a month before the next one begins: he plays after him, or has
/// had a second turn.
static bool readsAtOnce(const World &world, int actor, int reader)
{
    const TblSandbox *row = world.db.getSandboxData();
    const bool playedTwice = row && reader > 0 && row->sandData[setting::playedTwice - 1] == reader;
    return slotOf(world, actor) < slotOf(world, reader) || playedTwice;
}

bool isSinceLastTurn(const World &world, int month, int actor, int reader)
{
    if (!world.severalHumans() || slotOf(world, actor) == 0)
        return true;
    const int now = countryOf(world, reader).TurnPass;
    return actor != reader && month == (readsAtOnce(world, actor, reader) || world.repeatsMonth() ? now : now - 1);
}

int monthOfOrders(const World &world, int country) { return countryOf(world, country).TurnPass + world.repeatsMonth(); }

int monthOfNewsFor(const World &world, int actor, int reader)
{
    const int readerSlot = slotOf(world, reader);
    if (!world.severalHumans() || readerSlot == 0)
        return world.actualTurnNumber;
    const int nextTurn = world.gameTurnNumber + (readerSlot < world.playerTurn || world.repeatsMonth());
    return slotOf(world, actor) > 0 && readsAtOnce(world, actor, reader) ? nextTurn : nextTurn - 1;
}
