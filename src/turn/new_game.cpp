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

void buildRelations(Vantor_Handler &h)
{
    std::array<PerCountry<int>, countries + 1> matrix{};
    const LevelRange rivals{h.difficultySelectedMin, h.difficultySelectedMax};
    for (int a = 1; a <= countries; ++a) {
        matrix[a][a] = level::itself;
        for (int b = a + 1; b <= countries; ++b)
            matrix[a][b] = matrix[b][a] = initialRelation(a, b, rivals);
    }
    for (int id = 0; id <= countries; ++id)
        h.db.addRelationsData({id, CountryCells(matrix[id])});
}

void addCountries(Vantor_Handler &h)
{
    const bool equal = h.selectedModeDone == mode::equalCountries;
    std::vector<i64> nobody(cell::count);
    nobody[cell::TurnPass] = 1;
    h.db.addPlayerData({.Difficulty = h.selectedDifficultyDone,
                        .Land = equal ? CountryData(0).Land : 0,
                        .PlayerData = Cells<i64>(nobody),
                        .Rank = equal ? 0 : 1,
                        .Mode = equal ? mode::equalCountries : mode::classic});
    for (int id = 1; id <= countries; ++id) {
        const CountryStart &start = CountryData(equal ? 0 : id);
        h.db.addPlayerData({.PlayerID = id,
                            .Difficulty = h.selectedDifficultyDone,
                            .Land = start.Land,
                            .PlayerData = Cells<i64>(start.cells),
                            .Rank = id,
                            .Mode = h.selectedModeDone,
                            .IsPlayer = h.severalHumans() ? slotOf(h, id) : id == h.selectedCountryDone});
    }
}

void addWorkingRows(Vantor_Handler &h)
{
    h.db.addBlockadeData({1, {}});
    for (int id = 1; id <= countries; ++id) {
        h.db.addRegionData({region::everywhere, id});
        h.db.addWorldMissionsData(missionsOf(h, id));
        h.db.addInvadeData({id, {}});
        h.db.addRelationsOP({id, {}});
        h.db.addRelationsActions({id, {}});
        h.db.addSpyOP({id, {}});
        h.db.addWarOP({id, {}});
    }
}

void joinAlliances(Vantor_Handler &h)
{
    for (const auto &alliance : h.alliance.values)
        for (int a = 1; a <= countries; ++a)
            for (int b = a + 1; b <= countries; ++b)
                if (alliance.members.has(a) && alliance.members.has(b))
                    relate(h, a, b, alliance.type == 1 ? level::alliance : level::peace);
}

/// Who is held already stays with its holder, and no human begins without a country.
void handOver(Vantor_Handler &h, int id, int target)
{
    const auto mark = [&h](int country) { return relation(h, country, country); };
    const int owner = mark(target) == level::itself ? target : Map::ReverseOwnership(mark(target));
    const Country lost = countryOf(h, id);
    if (mark(id) != level::itself || lost.IsPlayer != playedBy::computer || owner == id)
        return;
    updateLosing(h, id, Map::ConquerCountry(owner));
    change(h, id, [](Country &country) { country.Civilians = 0; });
    change(h, owner, [&](Country &country) {
        country.Land += lost.Land;
        country.Civilians += lost.Civilians;
        country.Money += lost.Money;
    });
}

void relateGroups(Vantor_Handler &h)
{
    for (const auto &group : h.relationGroup.values)
        for (int country = 1; country <= countries; ++country) {
            if (!group.members.has(country) || country == group.target || group.target < 1 || group.type < 1)
                continue;
            if (group.type > 1000)
                handOver(h, country, group.target);
            else
                relate(h, country, group.target, group.type);
        }
}

void addBorders(Vantor_Handler &h)
{
    for (int id = 1; id <= countries; ++id) {
        const BorderCells own = BordersOwnershipUpdate(id, 0, {});
        h.db.addBorders({id, fixBordersData(id, relationsOf(h, id), own)});
    }
}

/// A world of conflicts for the spectator, each about as likely as the other.
int spectatorScenario()
{
    constexpr int scenarios[] = {7, 9, 13, 15, 16, 18, 21, 24};
    return scenarios[std::min<i64>((drawBetween(1, 801) - 1) / 100, 7)];
}

} // namespace

void setRulesOfMode(Vantor_Handler &h)
{
    switch (h.selectedModeDone) {
    case mode::classic:
    case mode::armsTrade:
    case mode::president:
    case mode::equalCountries:
    case mode::zombies:
    case mode::ufoInvasion:
        h.gameScenario = 0;
        h.custom = {};
        if (h.selectedModeDone == mode::zombies || h.selectedModeDone == mode::ufoInvasion)
            h.custom[setting::massDestruction] = setting::removed;
        break;
    case mode::spectator:
        h.selectedDifficultyDone = 5;
        h.custom[setting::unlimitedMoney] = 0;
        h.custom[setting::unitedNations] = setting::removed;
        h.gameScenario = spectatorScenario();
        break;
    default: return;
    }
    h.updateSandBoxInformation();
}

void setRulesOfWorld(Vantor_Handler &h, const TblMultiplayerHistory &online)
{
    const auto ruleOf = [](int rule) { return rule == setting::removed ? setting::removed : 0; };
    h.selectedCountryDone = nobodyAlone;
    h.selectedModeDone = mode::sandbox;
    h.selectedDifficultyDone = 1;
    h.gameScenario = std::max(online.worldScenario, 0);
    h.custom = {};
    h.custom[setting::aggressiveness] = std::max(online.worldAIAggressiveness, 1);
    divideBudget(h);
    h.custom[setting::massDestruction] = ruleOf(online.worldRemoveWMD);
    h.custom[setting::unitedNations] = ruleOf(online.worldRemoveUnitedNations);
    if (h.db.checkForSandbox() == 0)
        h.addSandBoxInformation();
    h.updateSandBoxInformation();
}

void prepareNewGame(Vantor_Handler &h)
{
    h.getSandboxInformation();
    h.updateMapUI = true;
    h.hasPurchasedWeaponsThisTurn = false;
    const LevelRange rivals =
        rivalRange(h.selectedDifficultyDone, h.selectedModeDone, h.custom[setting::aggressiveness]);
    h.difficultySelectedMin = rivals.minimum;
    h.difficultySelectedMax = rivals.maximum;
    h.CheckActivePlayer = h.WarBallisticCID = {};
}

void buildNewGame(Vantor_Handler &h)
{
    {
        const SaveManager::Held untilTheWorldIsWhole(h.saves);
        buildRelations(h);
        if (h.typeOfGamePlaying == gameKind::hotSeat && h.db.checkHotSeatPlayersTable() >= 1)
            h.getTblHotSeatPlayersData();
        else if (h.typeOfGamePlaying != gameKind::online)
            h.typeOfGamePlaying = gameKind::singlePlayer;
        if (h.selectedModeDone == mode::zombies)
            createZombies(h, 0);
        addCountries(h);
        if (h.selectedModeDone == mode::ufoInvasion)
            createUFO(h);
        if (h.selectedModeDone == mode::president) {
            h.custom[setting::approval] = 100;
            h.custom[setting::termLeft] = Constants::electionTermTurns;
            h.updateSandBoxInformation();
        }
        addWorkingRows(h);
        if (h.gameScenario == customScenario) {
            if (h.alliancesNumber >= 1)
                joinAlliances(h);
            if (h.relationsNumber >= 1)
                relateGroups(h);
        }
        addBorders(h);
    }
    h.saves.Save();
}
