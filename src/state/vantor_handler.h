#pragma once

#include "state/handler/account.h"
#include "state/handler/diplomacy.h"
#include "state/handler/economy.h"
#include "state/handler/online_play.h"
#include "state/handler/player_message.h"
#include "state/handler/scenario_editor.h"
#include "state/handler/screen_context.h"
#include "state/handler/united_nations.h"
#include "state/handler/war.h"
#include "state/handler/world_search.h"
#include "state/world.h"

/// The blackboard of the screens: the world, and what they leave for each other. Its fields come by family from
/// state/handler/; none of them is stored.
class Vantor_Handler : public World,
                       public ScreenContext,
                       public WarOperation,
                       public Diplomacy,
                       public UnitedNations,
                       public Economy,
                       public PlayerMessage,
                       public Account,
                       public ScenarioEditor,
                       public OnlinePlay,
                       public WorldSearch {
public:
    explicit Vantor_Handler(SaveManager &saveManager);
    ~Vantor_Handler();

    /// The handler of the running program; a second one only logs a warning.
    static Vantor_Handler *Instance;

    void addMultiplayerMessageData();

    // The account
    void getTokensInformation();
    /// Saves.
    void updateTokensInformation() { db.updateTokensData(tokensRow()); }

    // Scenarios of one's own. The first two save.
    void addCustomScenarioRow() { db.addCustomScenarioData({uID, customScenarioSave}); }
    void updateCustomScenarioInformation() { db.updateCustomScenarioData({uID, customScenarioSave}); }
    void getCustomScenarioInformation();
    /// Empties what is being edited; the ten places stay.
    void customScenarioReset();

private:
    TblTokens tokensRow() const;
};
