#include "rules/game_end.h"

#include "rules/game_modes.h"
#include "rules/player.h"
#include "rules/technology.h"
#include "state/map.h"
#include "state/rows.h"

static bool hasTheBomb(const World &world, int country)
{
    const TblCountry *row = world.db.getPlayerDataID(country);
    return row && row->PlayerData[cell::TechNuclearWarHead] >= nuclearReady;
}

/// Nobody lives there any more, though it was never taken. Only the cure ends an infection, so there it still counts.
static bool isDeserted(const World &world, int country)
{
    const TblCountry *row = world.db.getPlayerDataID(country);
    return row && row->Mode != mode::zombies && row->PlayerData[cell::Civilians] < 1;
}

GameEnd CheckGameEnd(const World &world, int country)
{
    const int own = relation(world, country, country);
    if (own == 0)
        return {};
    if (own > level::itself)
        return {outcome::lost, own};
    int taken = 0, disarmedAllies = 0;
    for (int other = 1; other <= countries; ++other)
        if (other != country) {
            const int level = relation(world, country, other);
            const bool isTaken = level > level::itself || isDeserted(world, other);
            taken += isTaken;
            disarmedAllies += !isTaken && level == level::alliance && !hasTheBomb(world, other);
        }
    constexpr int allOthers = countries - 1;
    if (taken == allOthers)
        return {outcome::won};
    const bool isNuclearAgeOver = world.gameScenario == disarmament && world.typeOfGamePlaying != gameKind::online &&
                                  taken + disarmedAllies == allOthers;
    return {isNuclearAgeOver ? outcome::won : outcome::none};
}

static bool areInvadersBeaten(const World &world)
{
    const TblCountry *invaders = world.db.getPlayerDataID(world.ufoCountryID);
    return invaders && invaders->PlayerData[cell::Civilians] < 1;
}

GameEnd endOfGame(World &world, const Country &player)
{
    if (player.PlayerID < 1)
        return {};
    if (player.Mode == mode::spectator) {
        findActiveCountries(world);
        return {CheckSpectatorGameEnd(world) ? outcome::won : outcome::none};
    }
    if (player.Mode == mode::president && world.custom[setting::approval] >= setting::votedOut)
        return {outcome::lost, loss::votedOut};
    GameEnd end = CheckGameEnd(world, player.PlayerID);
    if (player.Civilians == 0)
        end = {outcome::lost, end.ownerCode > 0 ? end.ownerCode : loss::nobodyLeft};
    else if (player.Mode == mode::ufoInvasion && areInvadersBeaten(world))
        return {outcome::won};
    if (player.Mode == mode::ufoInvasion && Map::ReverseOwnership(end.ownerCode) == world.ufoCountryID)
        return {outcome::lost, loss::invaded};
    if (player.Mode == mode::zombies && end.status != outcome::lost) { // only the cure saves a country that stands
        if (player.TurnPass >= totalTurnUntilFindCure(player.Difficulty))
            return {outcome::won};
        if (end.status == outcome::won)
            return {outcome::lost};
    }
    return end;
}

bool isOver(World &world)
{
    const GameEnd end = endOfGame(world, ownCountry(world));
    world.GameEndStatus = end.status;
    world.GameEndType = end.ownerCode;
    return end.status != outcome::none;
}

bool hotSeatHas(World &world, int status)
{
    world.getTblHotSeatPlayersData();
    bool isFound = false;
    for (int slot = 1; slot <= world.playersPlaying && !isFound; ++slot) {
        const int country = world.countrySelect[slot];
        const TblCountry *row = world.db.getPlayerDataID(country);
        isFound = world.playerStatus[slot] == fate::playing && row && row->PlayerData[cell::Civilians] >= 1 &&
                  CheckGameEnd(world, country).status == status;
    }
    return isFound;
}

int countriesHeld(const World &world)
{
    const int player = ownCountry(world).PlayerID;
    return world.GameEndStatus == outcome::won ? Map::CountryOwned(relationsOf(world, player), player) : 0;
}

int landHeld(const World &world)
{
    return world.GameEndStatus == outcome::won ? landOf(world, ownCountry(world).PlayerID) : 0;
}

TblHighScore resultOf(const World &world)
{
    constexpr int markedScenario = 24, mark = 7'000'024; // in place of the land, as in older results
    const Country player = ownCountry(world);
    return {.HSCountryID = player.PlayerID,
            .HSTotalLand = world.gameScenario == markedScenario ? mark : landHeld(world),
            .HSOwnCountries = countriesHeld(world),
            .HSMode = player.Mode,
            .HSDifficulty = player.Difficulty,
            .HSTotalTurns = player.TurnPass,
            .HSScore = player.Score,
            .HSOutcome = world.GameEndStatus};
}

void recordResult(World &world)
{
    constexpr int allOthers = countries - 1;
    TblHighScore result = resultOf(world);
    const bool wasGiven = world.custom[setting::unlimitedMoney] > 0 && result.HSOwnCountries == allOthers;
    if (result.HSMode == mode::spectator || wasGiven || world.db.CheckRecordedHighScore(result) > 0)
        return;
    result.HSID = world.db.countHighScore() + 1;
    world.db.addHighScore(result);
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
