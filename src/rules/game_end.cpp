#include "rules/game_end.h"

#include "rules/game_modes.h"
#include "rules/player.h"
#include "rules/technology.h"
#include "state/map.h"
#include "state/rows.h"

static bool nobodyElseHasTheBomb(const Vantor_Handler &h, int country)
{
    for (int other = 1; other <= countries; ++other) {
        const TblCountry *row = h.db.getPlayerDataID(other);
        if (other != country && row && row->PlayerData[cell::TechNuclearWarHead] >= nuclearReady)
            return false;
    }
    return true;
}

/// Nobody lives there any more, though it was never taken. Only the cure ends an infection, so there it still counts.
static bool isDeserted(const Vantor_Handler &h, int country)
{
    const TblCountry *row = h.db.getPlayerDataID(country);
    return row && row->Mode != mode::zombies && row->PlayerData[cell::Civilians] < 1;
}

GameEnd CheckGameEnd(const Vantor_Handler &h, int country)
{
    const int own = relation(h, country, country);
    if (own == 0)
        return {};
    if (own > level::itself)
        return {outcome::lost, own};
    int taken = 0, allies = 0;
    for (int other = 1; other <= countries; ++other)
        if (other != country) {
            const int level = relation(h, country, other);
            const bool isTaken = level > level::itself || isDeserted(h, other);
            taken += isTaken;
            allies += !isTaken && level == level::alliance;
        }
    constexpr int allOthers = countries - 1;
    if (taken == allOthers)
        return {outcome::won};
    const bool disarmed =
        h.gameScenario == disarmament && taken + allies == allOthers && nobodyElseHasTheBomb(h, country);
    return {disarmed ? outcome::won : outcome::none};
}

static bool areInvadersBeaten(const Vantor_Handler &h)
{
    const TblCountry *invaders = h.db.getPlayerDataID(h.ufoCountryID);
    return invaders && invaders->PlayerData[cell::Civilians] < 1;
}

GameEnd endOfGame(Vantor_Handler &h, const Country &player)
{
    if (player.PlayerID < 1)
        return {};
    if (player.Mode == mode::spectator) {
        findActiveCountries(h);
        return {CheckSpectatorGameEnd(h) ? outcome::won : outcome::none};
    }
    if (player.Mode == mode::president && h.custom[setting::approval] >= setting::votedOut)
        return {outcome::lost, loss::votedOut};
    if (player.Mode == mode::zombies && player.TurnPass >= totalTurnUntilFindCure(player.Difficulty))
        return {outcome::won};
    GameEnd end = CheckGameEnd(h, player.PlayerID);
    if (player.Civilians == 0)
        end = {outcome::lost, end.ownerCode > 0 ? end.ownerCode : loss::nobodyLeft};
    else if (player.Mode == mode::ufoInvasion && areInvadersBeaten(h))
        return {outcome::won};
    if (player.Mode == mode::ufoInvasion && Map::ReverseOwnership(end.ownerCode) == h.ufoCountryID)
        return {outcome::lost, loss::invaded};
    if (player.Mode == mode::zombies && end.status == outcome::won)
        return {outcome::lost}; // only the cure saves a country, not the conquest of all others
    return end;
}

bool isOver(Vantor_Handler &h)
{
    const GameEnd end = endOfGame(h, ownCountry(h));
    h.GameEndStatus = end.status;
    h.GameEndType = end.ownerCode;
    return end.status != outcome::none;
}

bool hotSeatHas(Vantor_Handler &h, int status)
{
    h.getTblHotSeatPlayersData();
    bool isFound = false;
    for (int slot = 1; slot <= h.playersPlaying && !isFound; ++slot) {
        const int country = h.countrySelect[slot];
        const TblCountry *row = h.db.getPlayerDataID(country);
        isFound = h.playerStatus[slot] == fate::playing && row && row->PlayerData[cell::Civilians] >= 1 &&
                  CheckGameEnd(h, country).status == status;
    }
    return isFound;
}

int countriesHeld(const Vantor_Handler &h)
{
    const int player = ownCountry(h).PlayerID;
    return h.GameEndStatus == outcome::won ? Map::CountryOwned(relationsOf(h, player), player) : 0;
}

int landHeld(const Vantor_Handler &h)
{
    return h.GameEndStatus == outcome::won ? landOf(h, ownCountry(h).PlayerID) : 0;
}

TblHighScore resultOf(const Vantor_Handler &h)
{
    constexpr int markedScenario = 24, mark = 7'000'024; // in place of the land, as in older results
    const Country player = ownCountry(h);
    return {.HSCountryID = player.PlayerID,
            .HSTotalLand = h.gameScenario == markedScenario ? mark : landHeld(h),
            .HSOwnCountries = countriesHeld(h),
            .HSMode = player.Mode,
            .HSDifficulty = player.Difficulty,
            .HSTotalTurns = player.TurnPass,
            .HSScore = player.Score,
            .HSOutcome = h.GameEndStatus};
}

void recordResult(Vantor_Handler &h)
{
    constexpr int allOthers = countries - 1;
    TblHighScore result = resultOf(h);
    const bool wasGiven = h.custom[setting::unlimitedMoney] > 0 && result.HSOwnCountries == allOthers;
    if (result.HSMode == mode::spectator || wasGiven || h.db.CheckRecordedHighScore(result) > 0)
        return;
    result.HSID = h.db.countHighScore() + 1;
    h.db.addHighScore(result);
}

int getPlayingPlayer(const HotSeat &game)
{
    for (int step = 1; step <= game.playersPlaying; ++step) {
        const int slot = (game.playerTurn - 1 + step) % game.playersPlaying + 1;
        if (slot >= 1 && slot <= game.playerStatus.count && game.playerStatus[slot] == fate::playing)
            return slot;
    }
    return game.playerTurn;
}

bool checkRunAI(const HotSeat &game)
{
    const int next = getPlayingPlayer(game);
    return next >= 1 && next <= game.playerTurn && game.playerStatus[next] == fate::playing;
}
