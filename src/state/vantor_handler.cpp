#include "state/vantor_handler.h"

#include "platform/log.h"

Vantor_Handler *Vantor_Handler::Instance = nullptr;

Vantor_Handler::Vantor_Handler(SaveManager &saveManager) : World(saveManager)
{
    if (Instance)
        logLine("Warning: multiple Vantor_Handler in scene!");
    else
        Instance = this;
}

Vantor_Handler::~Vantor_Handler()
{
    if (Instance == this)
        Instance = nullptr;
}

void Vantor_Handler::addMultiplayerMessageData()
{
    db.addHotSeatMessagesData({db.countHotSeatMessagesTable() + 1, mSenderID, mReceiverID, mMessage, mCountry, 0});
}

// The account

void Vantor_Handler::getTokensInformation()
{
    const TblTokens row = db.getTokensData().empty() ? TblTokens() : db.getTokensData().back();
    uID = row.UserID;
    gameScenario = row.gameScenario;
    multiplayerNotifications = row.multiplayerNotifications;
    extraMapsPlay = row.extraMapsPlay;
}

TblTokens Vantor_Handler::tokensRow() const
{
    constexpr int gameParametersAdded = 10;
    return {uID, gameScenario, multiplayerNotifications, extraMapsPlay, gameParametersAdded};
}

// Scenarios of one's own

void Vantor_Handler::getCustomScenarioInformation()
{
    if (db.getCustomScenarioData().empty())
        return;
    customScenarioSave = db.getCustomScenarioData().back().slots;
}

void Vantor_Handler::customScenarioReset()
{
    static_cast<CustomScenario &>(*this) = {};
    allianceSetup = relationsSetup = typeFlagSelect = 0;
}
