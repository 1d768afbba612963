#pragma once

#include "account_link.h"
#include "form.h"

#include "state/names.h"

#include <array>
#include <chrono>
#include <set>
#include <vector>

namespace game_server {

/// A place for a player of a world.
struct Slot {
    int player = 0, country = 0, status = fate::playing;
    std::size_t lastGame = 0; ///< a hash of the form with which he sent his last game

    static void fields(auto &self, auto &&visit) { visit(self.player, self.country, self.status, self.lastGame); }
};

struct Message {
    int id = 0, sender = 0, receiver = 0, message = 0, country = 0;

    static void fields(auto &self, auto &&visit)
    {
        visit(self.id, self.sender, self.receiver, self.message, self.country);
    }
};

/// A world of several players: who plays in it, whose turn it is and how it ends. The game itself is a text that only
/// the players' devices read.
class World {
public:
    enum State { open, running, won = 3, drawn };

    int id = 0, creator = 0;
    int playersTotal = 0, computers = 0, AIAggressiveness = 0, turnTime = 0, scenario = 0, winConditions = 0,
        removeWMD = 0, removeUnitedNations = 0;
    Password password; ///< not set when everybody may come

    State state = open;
    std::array<Slot, 8> slots;
    std::set<int> removed; ///< players who can't come back
    std::vector<Message> messages;

    int turn = 0, month = 0; ///< the slot that has the turn, counted from 1, and the month it plays
    bool worldMoves = false; ///< the next to finish his turn moves the world, whoever plays after him
    int winner = 0, winnerConquests = 0;
    std::string game;

    int joined() const;
    /// The player's place; nullptr when he has none.
    Slot *slotOf(int player);
    const Slot *slotOf(int player) const { return const_cast<World *>(this)->slotOf(player); }
    /// 0 when he is in now, else why he can't come: the answers of the page.
    int join(int player, const std::string &typedPassword);
    /// Does nothing when another one has the country.
    void chooseCountry(int player, int country);
    void remove(int player);
    /// All have come and chosen their countries.
    bool isReady() const;

    /// Stores the first game. True also when it was stored by the same form before.
    bool start(int player, const Fields &form);
    /// A player fetches the game; if he has the turn, the next game is his to send.
    const std::string &load(int player);
    /// Stores the game after a turn and hands the turn on. True also for a form that was taken before: its sender
    /// never heard of it.
    bool takeGame(int player, const Fields &form);
    /// What the device of a member tells of a player: out, winner, or a draw. False when it can't be so.
    bool report(int player, int status, int conquests);
    std::chrono::seconds timeLeft() const;
    /// Who has not played for three turn times is out as soon as another player asks: nobody waits for ever.
    void dropAbsent(int askedBy, std::chrono::steady_clock::time_point now);

    static void fields(auto &self, auto &&visit)
    {
        visit(self.id, self.creator, self.playersTotal, self.computers, self.AIAggressiveness, self.turnTime,
              self.scenario, self.winConditions, self.removeWMD, self.removeUnitedNations, self.password, self.state,
              self.slots, self.removed, self.messages, self.turn, self.month, self.worldMoves, self.winner,
              self.winnerConquests, self.game, self.loadedBy);
    }

private:
    std::chrono::minutes turnLimit() const;
    int playing() const;
    void end(State how, int winner, int conquests);
    void handOn();
    void beginTurn();

    int loadedBy = 0; ///< the player whose turn it was when he loaded the game last
    /// Or since the server started: nobody could play while it was off.
    std::chrono::steady_clock::time_point turnSince = std::chrono::steady_clock::now();
};

} // namespace game_server
