#pragma once

#include "state/tables.h"

/// The tables of one game, in the order of the file.
// clang-format off
#define GAME_TABLES(T)                                                                           \
    T(TblCountry, tblCountry)                                                                    \
    T(TblHotSeatPlayers, tblHotSeatPlayers)                                                      \
    T(TblHotSeatMessages, tblHotSeatMessages)                                                    \
    T(TblRelations, tblRelations)                                                                \
    T(TblBlockade, tblBlockade)                                                                  \
    T(TblBorders, tblBorders)                                                                    \
    T(TblRelationsOP, tblRelationsOP)                                                            \
    T(TblSpyOP, tblSpyOP)                                                                        \
    T(TblWarOP, tblWarOP)                                                                        \
    T(TblEconomyNews, tblEconomyNews)                                                            \
    T(TblRelationsNews, tblRelationsNews)                                                        \
    T(TblSpyNews, tblSpyNews)                                                                    \
    T(TblWarNews, tblWarNews)                                                                    \
    T(TblPower, tblPower)                                                                        \
    T(TblSandbox, tblSandbox)                                                                    \
    T(TblSeaInvade, tblSeaInvade)                                                                \
    T(TblRelationsActions, tblRelationsActions)                                                  \
    T(TblUnitedNationsResolutions, tblUnitedNationsResolutions)                                  \
    T(TblUnitedNationsVotes, tblUnitedNationsVotes)                                              \
    T(TblLosers, tblLosers)                                                                      \
    T(TblRegion, tblRegion)                                                                      \
    T(TblGeneralNews, tblGeneralNews)                                                            \
    T(TblZombies, tblZombies)                                                                    \
    T(TblWorldMissions, tblWorldMissions)                                                        \
    T(TblPoW, tblPoW)                                                                            \
    T(TblMultiplayerFriends, tblMultiplayerFriends)                                              \
    T(TblMultiplayerHistory, tblMultiplayerHistory)                                              \
    T(TblMultiplayerMessages, tblMultiplayerMessages)                                            \
    T(TblMultiplayerPlayersList, tblMultiplayerPlayersList)                                      \
    T(TblMultiplayerWorlds, tblMultiplayerWorlds)
// clang-format on

struct GameStateData {
#define TABLE(Row, name) std::vector<Row> name;
    GAME_TABLES(TABLE)
#undef TABLE

    bool operator==(const GameStateData &) const = default;
    template <class Visit> static void columns(GameStateData &state, Visit &&visit)
    {
#define TABLE(Row, name) visit(#name, state.name);
        GAME_TABLES(TABLE)
#undef TABLE
    }
};

struct PlayerSettingsData {
    bool sound = true;
    int langID = 1;
    int login = 1; ///< how often the start screen was opened
    int review = 0;
    int win = 0; ///< 1 once the account is linked
    std::string referrerData = "Quorvant";
    int gameParametersAdded = 10; ///< the generation of the file
    bool gameHelp = false;
    FixedCells<11> achievements; ///< 1 for each that the player has claimed

    bool operator==(const PlayerSettingsData &) const = default;
    template <class Visit> static void columns(PlayerSettingsData &settings, Visit &&visit)
    {
        visit("sound", settings.sound);
        visit("langID", settings.langID);
        visit("login", settings.login);
        visit("review", settings.review);
        visit("win", settings.win);
        visit("referrerData", settings.referrerData);
        visit("gameParametersAdded", settings.gameParametersAdded);
        visit("gameHelp", settings.gameHelp);
        visit("achievements", settings.achievements);
    }
};

/// Everything the game keeps between runs.
struct SaveData {
    PlayerSettingsData playerSettings;
    std::vector<TblHighScore> tblHighScore;
    std::vector<TblTokens> tblTokens;
    GameStateData gameState;
    GameStateData backupGameState; ///< the manual save; there is one when it has country rows
    std::vector<TblCustomScenario> tblCustomScenario;

    bool operator==(const SaveData &) const = default;
    template <class Visit> static void columns(SaveData &data, Visit &&visit)
    {
        visit("playerSettings", data.playerSettings);
        visit("tblHighScore", data.tblHighScore);
        visit("tblTokens", data.tblTokens);
        visit("gameState", data.gameState);
        visit("backupGameState", data.backupGameState);
        visit("tblCustomScenario", data.tblCustomScenario);
    }
};
