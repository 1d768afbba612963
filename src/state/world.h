#pragma once

#include "state/border_row.h"
#include "state/database.h"
#include "state/world/custom_scenario.h"
#include "state/world/game_setup.h"
#include "state/world/hot_seat.h"
#include "state/world/month.h"

#include <functional>

/// The running game: the stored tables, and what lasts no longer than the program. Rules, the turn and the news take no
/// more than this; what screens leave for each other is out of their reach.
class World : public GameSetup, public HotSeat, public Month, public CustomScenario {
public:
    explicit World(SaveManager &saveManager) : saves(saveManager), db(saveManager) {}
    World(const World &) = delete;
    World &operator=(const World &) = delete;

    SaveManager &saves;
    Database db;

    /// Tells the server that the player of a slot has lost his country; unset while no online client runs.
    std::function<void(int slot)> reportDefeat;

    // Rows with a value per country
    void storeInvasions(int country, const PerCountry<int> &invasions);
    void updateBordersDataAfterWar(int country, const BorderRow &borders);

    // News. A row of nobody (0 or less) is not added.
    void addEconomyNews(int country, int type, int unitType, int totalPrice, int unitsBought, int supplier);
    void addSpyNews(int attacker, int defender, int mission, int result, std::string data);
    void addWarNews(int attacker, int defender, int type, int win, int status, Cells<i64> data);
    void addDiplomacyNews(int country, int target, int action, int relationBefore, Cells<int> data);
    void addGeneralNews(int country, int type, int data);
    void addPowerData(int country, int land, i64 civilians, i64 rebels, int conquered);

    // Players of one device
    void getTblHotSeatPlayersData();
    void updateHotSeatPlayersDataDone() { db.updateHotSeatPlayersData(hotSeatRow()); }
    TblHotSeatPlayers hotSeatRow() const;

    // The game's own settings
    void getSandboxInformation();
    void addSandBoxInformation() { db.addSandBoxData(sandboxRow()); }
    /// Stores the settings; without a row for them it begins anew with resetCustomParameters.
    void updateSandBoxInformation();
    /// All settings 0, and one row that says so. Saves.
    void resetCustomParameters();

    // United Nations
    /// Under a number of its own, which it gives.
    int addResolution(TblUnitedNationsResolutions row);
    void addUNVoteData(int resolution, int country, int vote, int bribe, int bribeFrom);

private:
    TblSandbox sandboxRow() const;
};
