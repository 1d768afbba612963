#include "turn/new_game.h"

#include "platform/random.h"
#include "rules/borders.h"
#include "rules/game_modes.h"
#include "rules/losing.h"
#include "rules/player.h"
#include "rules/relations.h"
#include "state/constants.h"
#include "state/country_data.h"
#include "state/rows.h"

namespace {

void buildRelations(World &world)
{
    std::array<PerCountry<int>, countries + 1> matrix{};
    const LevelRange rivals =
        rivalRange(world.selectedDifficultyDone, world.selectedModeDone, world.custom[setting::aggressiveness]);
    for (int a = 1; a <= countries; ++a) {
        matrix[a][a] = level::itself;
        for (int b = a + 1; b <= countries; ++b)
            matrix[a][b] = matrix[b][a] = initialRelation(a, b, rivals);
    }
    for (int id = 0; id <= countries; ++id)
        world.db.addRelationsData({id, CountryCells(matrix[id])});
}

void addCountries(World &world)
{
    const bool equal = world.selectedModeDone == mode::equalCountries;
    std::vector<i64> nobody(cell::count);
    nobody[cell::TurnPass] = 1;
    world.db.addPlayerData({.Difficulty = world.selectedDifficultyDone,
                            .Land = equal ? CountryData(0).Land : 0,
                            .PlayerData = Cells<i64>(nobody),
                            .Rank = equal ? 0 : 1,
                            .Mode = equal ? mode::equalCountries : mode::classic});
    for (int id = 1; id <= countries; ++id) {
        const CountryStart &start = CountryData(equal ? 0 : id);
        world.db.addPlayerData(
            {.PlayerID = id,
             .Difficulty = world.selectedDifficultyDone,
             .Land = start.Land,
             .PlayerData = Cells<i64>(start.cells),
             .Rank = id,
             .Mode = world.selectedModeDone,
             .IsPlayer = world.severalHumans() ? slotOf(world, id) : id == world.selectedCountryDone});
    }
}

void addWorkingRows(World &world)
{
    world.db.addBlockadeData({1, {}});
    for (int id = 1; id <= countries; ++id) {
        world.db.addRegionData({region::everywhere, id});
        world.db.addWorldMissionsData(missionsOf(world, id));
        world.db.addInvadeData({id, {}});
        world.db.addRelationsOP({id, {}});
        world.db.addRelationsActions({id, {}});
        world.db.addSpyOP({id, {}});
        world.db.addWarOP({id, {}});
    }
}

void joinAlliances(World &world)
{
    for (const auto &alliance : world.alliance.values)
        for (int a = 1; a <= countries; ++a)
            for (int b = a + 1; b <= countries; ++b)
                if (alliance.members.has(a) && alliance.members.has(b))
                    relate(world, a, b, alliance.type == 1 ? level::alliance : level::peace);
}

/// Who is held already stays with its holder, and no human begins without a country.
void handOver(World &world, int id, int target)
{
    const auto mark = [&world](int country) { return relation(world, country, country); };
    const int owner = mark(target) == level::itself ? target : Map::ReverseOwnership(mark(target));
    const Country lost = countryOf(world, id);
    if (mark(id) != level::itself || lost.IsPlayer != playedBy::computer || owner == id)
        return;
    updateLosing(world, id, Map::ConquerCountry(owner));
    change(world, id, [](Country &country) { country.Civilians = 0; });
    change(world, owner, [&](Country &country) {
        country.Land += lost.Land;
        country.Civilians += lost.Civilians;
        country.Money += lost.Money;
    });
}

void relateGroups(World &world)
{
    for (const auto &group : world.relationGroup.values)
        for (int country = 1; country <= countries; ++country) {
            if (!group.members.has(country) || country == group.target || group.target < 1 || group.type < 1)
                continue;
            if (group.type > 1000)
                handOver(world, country, group.target);
            else
                relate(world, country, group.target, group.type);
        }
}

void addBorders(World &world)
{
    for (int id = 1; id <= countries; ++id) {
        const BorderCells own = BordersOwnershipUpdate(id, 0, {});
        world.db.addBorders({id, fixBordersData(id, relationsOf(world, id), own)});
    }
}

/// A world of conflicts for the spectator, each about as likely as the other.
int spectatorScenario()
{
    constexpr int scenarios[] = {7, 9, 13, 15, 16, 18, 21, 24};
    return scenarios[std::min<i64>((drawBetween(1, 801) - 1) / 100, 7)];
}

} // namespace

void setRulesOfMode(World &world)
{
    if (world.selectedModeDone != mode::scenario)
        world.gameScenario = 0; // no other page shows the one chosen before
    switch (world.selectedModeDone) {
    case mode::classic:
    case mode::scenario:
    case mode::armsTrade:
    case mode::president:
    case mode::equalCountries:
    case mode::zombies:
    case mode::ufoInvasion:
        world.custom = {};
        if (world.selectedModeDone == mode::zombies || world.selectedModeDone == mode::ufoInvasion)
            world.custom[setting::massDestruction] = setting::removed;
        break;
    case mode::spectator:
        world.selectedDifficultyDone = 5;
        world.custom[setting::unlimitedMoney] = 0;
        world.custom[setting::unitedNations] = setting::removed;
        world.gameScenario = spectatorScenario();
        divideBudget(world); // no page of this mode shows the one chosen for a sandbox
        break;
    default: return;
    }
    world.updateSandBoxInformation();
}

void setRulesOfWorld(World &world, const TblMultiplayerHistory &online)
{
    const auto ruleOf = [](int rule) { return rule == setting::removed ? setting::removed : 0; };
    world.selectedCountryDone = nobodyAlone;
    world.selectedModeDone = mode::sandbox;
    world.selectedDifficultyDone = 1;
    world.gameScenario = std::max(online.worldScenario, 0);
    world.custom = {};
    world.custom[setting::aggressiveness] = std::max(online.worldAIAggressiveness, 1);
    divideBudget(world);
    world.custom[setting::massDestruction] = ruleOf(online.worldRemoveWMD);
    world.custom[setting::unitedNations] = ruleOf(online.worldRemoveUnitedNations);
    if (world.db.checkForSandbox() == 0)
        world.addSandBoxInformation();
    world.updateSandBoxInformation();
}

void prepareNewGame(World &world)
{
    world.getSandboxInformation();
    world.updateMapUI = true;
    world.hasPurchasedWeaponsThisTurn = false;
    world.CheckActivePlayer = world.WarBallisticCID = {};
}

void buildNewGame(World &world)
{
    {
        const SaveManager::Held untilTheWorldIsWhole(world.saves);
        buildRelations(world);
        if (world.typeOfGamePlaying == gameKind::hotSeat && world.db.checkHotSeatPlayersTable() >= 1)
            world.getTblHotSeatPlayersData();
        else if (world.typeOfGamePlaying != gameKind::online)
            world.typeOfGamePlaying = gameKind::singlePlayer;
        if (world.selectedModeDone == mode::zombies)
            createZombies(world);
        addCountries(world);
        if (world.selectedModeDone == mode::ufoInvasion)
            createUFO(world);
        if (world.selectedModeDone == mode::president) {
            world.custom[setting::approval] = 100;
            world.custom[setting::termLeft] = Constants::electionTermTurns;
            world.updateSandBoxInformation();
        }
        addWorkingRows(world);
        if (world.gameScenario == customScenario) {
            if (world.alliancesNumber >= 1)
                joinAlliances(world);
            if (world.relationsNumber >= 1)
                relateGroups(world);
        }
        addBorders(world);
    }
    world.saves.Save();
}
