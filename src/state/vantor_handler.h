#pragma once

#include "state/database.h"
#include "state/handler/account.h"
#include "state/handler/custom_scenario.h"
#include "state/handler/diplomacy.h"
#include "state/handler/economy.h"
#include "state/handler/espionage.h"
#include "state/handler/game_setup.h"
#include "state/handler/hot_seat.h"
#include "state/handler/online_play.h"
#include "state/handler/screen_context.h"
#include "state/handler/united_nations.h"
#include "state/handler/war.h"
#include "state/handler/world_search.h"

/// The blackboard of the running game: what screens, rules and the turn hand on. Its fields come by family from
/// state/handler/; none of them is stored. What must last goes to a table.
class Vantor_Handler : public ScreenContext,
                       public GameSetup,
                       public HotSeat,
                       public WarOperation,
                       public Espionage,
                       public Diplomacy,
                       public UnitedNations,
                       public Economy,
                       public Account,
                       public CustomScenario,
                       public OnlinePlay,
                       public WorldSearch {
public:
    explicit Vantor_Handler(SaveManager &saveManager);
    ~Vantor_Handler();
    Vantor_Handler(const Vantor_Handler &) = delete;
    Vantor_Handler &operator=(const Vantor_Handler &) = delete;

    /// The handler of the running program; a second one only logs a warning.
    static Vantor_Handler *Instance;

    SaveManager &saves;
    Database db;

    // Rows with a value per country
    void storeInvasions(int country, const PerCountry<int> &invasions);
    void updateBordersDataAfterWar(int country, const Cells<int> &borders);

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
    void addMultiplayerMessageData();

    // The game's own settings
    void getSandboxInformation();
    void addSandBoxInformation() { db.addSandBoxData(sandboxRow()); }
    /// Saves.
    void updateSandBoxInformation();
    /// All settings 0, and one row that says so. Saves.
    void resetCustomParameters();

    // United Nations
    /// Under a number of its own, which it gives.
    int addResolution(TblUnitedNationsResolutions row);
    void addUNVoteData(int resolution, int country, int vote, int bribe, int bribeFrom);

    // The account
    void getTokensInformation();
    /// Saves.
    void updateTokensInformation() { db.updateTokensData(tokensRow()); }

    // Scenarios of one's own. The first two save.
    void addCustomScenarioRow() { db.addCustomScenarioData({uID, customScenarioSave}); }
    void updateCustomScenarioInformation() { db.updateCustomScenarioData({uID, customScenarioSave}); }
    void getCustomScenarioInformation();

private:
    TblSandbox sandboxRow() const;
    TblTokens tokensRow();
};
