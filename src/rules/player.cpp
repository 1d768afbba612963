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

bool answersHimself(const World &world, int country)
{
    const int slot = world.severalHumans() ? slotOf(world, country) : 0;
    return verifyHumanPlayer(world, country) && (slot == 0 || world.playerStatus[slot] == fate::playing);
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

/// Whether the reader has ended the last month by his second turn in it.
static bool hasPlayedTwice(const World &world, int reader)
{
    const TblSandbox *row = world.db.getSandboxData();
    return row && reader > 0 && row->sandData[setting::playedTwice - 1] == reader;
}

/// The month of news that say what a human has done since the reader's last turn, if the next one is in month `turn`.
static int monthReadIn(const World &world, int turn, int actor, int reader)
{
    if (hasPlayedTwice(world, reader))
        return sinceSecondTurn;
    return slotOf(world, actor) < slotOf(world, reader) ? turn : turn - 1;
}

bool isSinceLastTurn(const World &world, int month, int actor, int reader)
{
    if (!world.severalHumans() || slotOf(world, actor) == 0)
        return true;
    return actor != reader && month == monthReadIn(world, monthOfOrders(world, reader), actor, reader);
}

int monthOfOrders(const World &world, int country) { return countryOf(world, country).TurnPass + world.repeatsMonth(); }

int monthOfNewsFor(const World &world, int actor, int reader)
{
    const int readerSlot = slotOf(world, reader);
    if (!world.severalHumans() || readerSlot == 0)
        return world.actualTurnNumber;
    const int nextTurn = world.gameTurnNumber + (readerSlot < world.playerTurn || world.repeatsMonth());
    return slotOf(world, actor) > 0 ? monthReadIn(world, nextTurn, actor, reader) : nextTurn - 1;
}
