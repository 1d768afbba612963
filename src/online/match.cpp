#include "online/match.h"

#include "state/map.h"
#include "state/rows.h"

#include <algorithm>

namespace {

/// Two slots may have one country; it is the first one's.
bool isFirstWithCountry(const Vantor_Handler &h, int slot)
{
    const auto first = h.countrySelect.values.begin() + 1;
    return h.countrySelect[slot] >= 1 && std::find(first, first + slot, h.countrySelect[slot]) == first + slot - 1;
}

bool isIn(const Vantor_Handler &h, int slot)
{
    return h.playerStatus[slot] == fate::playing && h.onlineWorld.slots[slot].playerID >= 1;
}

/// Who has surrendered or lost his country wins no more, whatever becomes of it.
bool canWin(const Vantor_Handler &h, int slot) { return isIn(h, slot) || h.playerStatus[slot] == fate::winner; }

int bestByScore(const Vantor_Handler &h)
{
    int best = 0, bestScore = 0;
    for (int slot = 1; slot <= h.countrySelect.count; ++slot) {
        const int score = isFirstWithCountry(h, slot) ? Multiplayer::scoreOf(h.saves.game(), h.countrySelect[slot]) : 0;
        if (canWin(h, slot) && (best == 0 || score > bestScore)) {
            best = slot;
            bestScore = score;
        }
    }
    return best;
}

int playersIn(const Vantor_Handler &h)
{
    int players = 0;
    for (int slot = 1; slot <= h.playerStatus.count; ++slot)
        players += isIn(h, slot);
    return players;
}

/// The slot that has won; 0 while nobody has.
int winningSlot(const Vantor_Handler &h, int condition)
{
    const auto first = [&h](const auto &hasWon) {
        for (int slot = 1; slot <= h.countrySelect.count; ++slot)
            if (canWin(h, slot) && hasWon(slot))
                return slot;
        return 0;
    };
    if (const int conquests = Multiplayer::conquestsToWin(condition))
        return first(
            [&](int slot) { return Multiplayer::hasConquered(h.saves.game(), h.countrySelect[slot], conquests); });
    if (const int turn = Multiplayer::decisionTurn(condition))
        return h.gameTurnNumber == turn ? bestByScore(h) : 0;
    if (condition == Multiplayer::lastPlayerIn && playersIn(h) <= 1)
        return first([](int) { return true; });
    return 0;
}

} // namespace

int Multiplayer::slotOfPlayer(const TblMultiplayerHistory &world, int playerID)
{
    for (int slot = 1; slot <= world.slots.count; ++slot)
        if (playerID >= 1 && world.slots[slot].playerID == playerID)
            return slot;
    return 0;
}

/// Each one's own row tells who holds it: rows of countries that are held themselves don't hear when another is freed.
int Multiplayer::conquestsOf(const GameStateData &game, int country)
{
    return static_cast<int>(
        std::ranges::count_if(game.tblRelations, [holder = Map::ConquerCountry(country)](const TblRelations &row) {
            return row.RelationsCountryData[row.RPlayerID] == holder;
        }));
}

/// What has fallen to its rebels or to spies is nobody's conquest.
bool Multiplayer::hasConquered(const GameStateData &game, int country, int conquests)
{
    int fallenOthers = 0;
    for (int other = 1; other <= countries; ++other)
        fallenOthers += other != country && hasFallen(game, other);
    return conquestsOf(game, country) >= conquests || fallenOthers == countries - 1;
}

int Multiplayer::scoreOf(const GameStateData &game, int country)
{
    const auto row = std::ranges::find(game.tblCountry, country, &TblCountry::PlayerID);
    return row == game.tblCountry.end() ? 0 : row->Score;
}

bool Multiplayer::hasFallen(const GameStateData &game, int country)
{
    const auto row = std::ranges::find(game.tblCountry, country, &TblCountry::PlayerID);
    return row != game.tblCountry.end() && row->PlayerData[cell::Civilians] < 1;
}

std::optional<Multiplayer::Winner> Multiplayer::checkWinningConditions(const Vantor_Handler &h)
{
    const int slot = winningSlot(h, h.onlineWorld.worldWinConditions);
    if (slot == 0)
        return std::nullopt;
    return Winner{h.onlineWorld.slots[slot].playerID, conquestsOf(h.saves.game(), h.countrySelect[slot])};
}

bool Multiplayer::checkForDrawOption(const Vantor_Handler &h)
{
    const int own = slotOfPlayer(h.onlineWorld, h.uID);
    return playersIn(h) == (own >= 1 && isIn(h, own) ? 1 : 0);
}

Numbered<Multiplayer::EndStanding> Multiplayer::getEndGamePlayerData(const Vantor_Handler &h)
{
    Numbered<EndStanding> standings;
    for (int slot = 1; slot <= standings.count; ++slot)
        if (isFirstWithCountry(h, slot)) {
            const int country = h.countrySelect[slot];
            const Country now = countryOf(h, country);
            const bool stands = now.Civilians >= 1;
            standings[slot] = {stands ? landOf(h, country) : 0, now.Civilians,
                               stands ? 1 + conquestsOf(h.saves.game(), country) : 0, now.Score};
        }
    return standings;
}

bool Multiplayer::checkIfAllSelectedCountries(const TblMultiplayerHistory &world)
{
    if (world.playersTotal != world.playersJoined || world.playersTotal < 2 || world.playersTotal > world.slots.count)
        return false;
    return std::all_of(world.slots.values.begin() + 1, world.slots.values.begin() + 1 + world.playersTotal,
                       [](const HistorySlot &slot) { return slot.countrySelect >= 1; });
}
