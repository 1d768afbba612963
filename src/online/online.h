#pragma once

#include "online/answer.h"
#include "online/records.h"
#include "online/settings.h"
#include "platform/frames.h"
#include "platform/platform.h"
#include "state/vantor_handler.h"

#include <chrono>

/// What a new world shall be like.
struct NewWorld {
    int humanPlayers = 0, AIPlayers = 0, AIAggressiveness = 0, turnTime = 0, scenario = 0, winConditions = 0,
        removeWMD = 0, removeUnitedNations = 0;
    std::string password;
};

/// Now, by two clocks: the calendar goes on while the device sleeps, the steady clock whatever somebody sets.
struct Moment {
    std::chrono::system_clock::time_point calendar = std::chrono::system_clock::now();
    std::chrono::steady_clock::time_point steady = std::chrono::steady_clock::now();
};

/// The client of the game server. Each function asks one thing; what comes with the answer stands in the handler
/// (state/handler/online_play.h) or in the tables of the online lists by the time the answer is there.
///
/// Worlds, lists and games are taken in only for who still waits for them: a screen that has closed, or has asked
/// again, doesn't find itself in another world.
class Online : TaskOwner {
public:
    Online(Vantor_Handler &handler, Platform &gamePlatform, Frames &gameFrames, OnlineSettings onlineSettings);

    OnlineSettings settings;
    bool hasServer() const { return !settings.server.empty(); }

    // The player. Connecting brings the profile; the first time, the server also tells which version is current.
    Answer PostGameMultiplayerConnect();
    /// The profile is that of the player whom the server sees behind this device.
    bool knowsPlayer() const { return hasProfile; }
    /// The data of this device are gone; the server tells again who plays here.
    void forgetPlayer();
    Answer PostGameMultiplayerUpdateNickname(const std::string &nickname);
    /// An e-mail address for messages of the server, which asks there for a confirmation.
    Answer PostGameMultiplayerNotificationsContactAllowStep1(const std::string &address);
    Answer PostGameMultiplayerNotificationsContactAllowStep2(int contactAllow);

    // The account: an e-mail address with a password, by which the profile can be had on another device. Once it is
    // loaded there, that device has to connect again.
    Answer PostGameConnectData(const std::string &email, const std::string &password);
    Answer PostGameLoadAccountData(const std::string &email, const std::string &password);
    Answer PostGameForgotDataStep1(const std::string &email);
    Answer PostGameForgotDataStep2(const std::string &email, const std::string &code);

    // Worlds
    Answer PostGameMultiplayerCreateWorld(const NewWorld &world);
    Answer PostGameMultiplayerDeleteWorld(int worldID);
    /// By the search fields of the handler.
    Answer PostGameMultiplayerSearchWorld();
    Answer PostGameMultiplayerContinuePlayWorlds();
    Answer PostGameMultiplayerJoinWorld(int worldID, const std::string &password);
    Answer PostGameMultiplayerReloadWorld(int worldID);
    Answer PostGameMultiplayerWorldSelectCountry(int worldID, int country);
    Answer PostGameMultiplayerWorldKick(int worldID, int playerID);
    Answer PostGameMultiplayerWorldLeave(int worldID);

    // The match. A world's first game is created once the check has answered 2.
    Answer PostGameMultiplayerCheckGame(int worldID);
    Answer PostGameMultiplayerCreateGame(int worldID);
    /// Puts the game that the server has in place of the running one, whole or not at all.
    Answer PostGameMultiplayerGetGameData(int worldID);
    /// The running game is the one that the server has: its turn can begin.
    bool canBeginTurn() const { return isLoaded; }
    /// What is left of the turn by the clock that has gone further since the match was loaded.
    std::chrono::seconds timeLeft(const Moment &now = {}) const;
    /// Hands the turn on, and reports whom it has made the winner. The game is packed now, and goes out until the
    /// server has answered, whatever screen is open.
    Answer PostGameMultiplayerUpdateGameData();
    /// The world whose turn the server has not confirmed yet, or 0. Until then its game isn't to be loaded.
    int worldOnItsWay() const { return turn ? turn->worldID : 0; }
    /// The player begins the turn that was loaded last.
    void beginTurn() { isPlaying = true; }
    /// Keeps the orders of the turn that is being played, if there is one, on the disk: until somebody has played on, a
    /// download of the match brings them back.
    void storeTurn() const;
    /// The same, as the player leaves his turn.
    void setTurnAside();
    /// The answer to the turn on its way.
    Answer turnOnItsWay() const { return turn->answer; }
    /// Whether the server has refused the last turn of a match. It is told once.
    bool wasTurnRefused(int worldID);
    Answer PostGameMultiplayerUpdatePlayerStatus(int worldID, int playerID, int status, int conquests);

    // Lists, a page at a time; the first is 1.
    Answer PostGameMultiplayerWorldsHistory(int page);
    Answer PostGameMultiplayerPlayersList(int filter, int page);
    Answer PostGameMultiplayerFriendsList(int filter, int page);
    Answer PostGameMultiplayerFriendsSendInvite(int playerID);
    Answer PostGameMultiplayerFriendApproved(int playerID);
    Answer PostGameMultiplayerFriendRemove(int playerID);
    Answer PostGameMultiplayerMessagesList(int worldID, int filter, int page);
    Answer PostGameMultiplayerMessageSend(int worldID, int receiverID, int message, int country);

private:
    struct Question {
        std::string page; ///< its name without the ending
        Form fields;
        /// Takes in what came with the answer: the opened payload, and the reply itself. False: it is broken.
        std::function<bool(const Record &data, const Record &reply)> read = {};
        std::function<void()> done = {}; ///< when the answer is 1
        bool isForAskerOnly = false;
        int lastSuccess = 1; ///< answers from 1 to this bring data
        bool endsWithExternalUser = true;
    };
    struct Turn {
        int worldID;
        std::vector<Question> questions; ///< the turn, and the victory that it brought
        Answer answer;
    };

    Answer ask(Question question);
    Form formOf(const Question &question) const;
    static Question statusReport(int worldID, int playerID, int status, int conquests);
    int outcomeOf(const Question &question, const WebReply &reply);
    Answer askForWorld(std::string page, Form fields);
    template <class Row>
    Answer askForList(std::string page, Form fields, std::vector<Row> GameStateData::*table, const char *totalName,
                      int OnlinePlay::*total, Names keys = {}, std::function<void()> done = {});
    void rememberAccount();

    bool takeProfile(const Record &data);
    void keepUserID(int fromServer);
    bool takeGame(const Record &data, const Record &reply);
    std::filesystem::path asideFile(int worldID) const
    {
        return h.saves.fileBeside("OnlineTurn-" + std::to_string(worldID) + "-" + std::to_string(h.uID));
    }
    /// The orders for that game of the server, or nothing.
    std::string turnAside(int worldID, const std::string &itsGame) const;
    void askForVersion();
    Task handOnTurn();

    Vantor_Handler &h;
    Platform &platform;
    std::map<std::string, long> newest; ///< question to each page
    long questions = 0;
    std::optional<Turn> turn;
    std::string serversGame; ///< the match that was loaded last, as it came
    Moment loadedAt;
    bool isLoaded = false;  ///< and no turn has been handed on since
    bool isPlaying = false; ///< a turn of that match
    int refusedTurn = 0;    ///< the world that it was for
    bool hasProfile = false, knowsVersion = false;
};
