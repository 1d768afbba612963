#pragma once

#include "ui/framework/game.h"

#include <functional>
#include <set>
#include <string>
#include <vector>

/// Something on a screen that can be pressed now.
struct Choice {
    std::string place;  ///< the control, and which row within a list
    std::string name;   ///< what the player reads
    std::string spoken; ///< what a screen reader says
    bool isNext;        ///< shown as the next step
    std::function<void()> press;
};

/// Somebody who plays: sees the screen that is open and presses what it shows.
///
///     Player player(game);
///     player.press("Single player");
class Player {
public:
    explicit Player(Game &playedGame) : game(playedGame) {}

    /// The name of the open screen; empty when there is none.
    std::string screen() const;
    std::vector<Choice> choices() const;
    /// The names of the pictures that the open screen shows
    std::set<std::string> pictures() const;
    /// The first choice whose name contains the text; a test fails when there is none.
    void press(const std::string &name);
    /// The second of two clicks, before the next frame, counts where the same screen still stands.
    void pressAgain(const std::string &oldScreen, const std::string &place);
    /// What the screen shows as the next step.
    void pressNext();
    void pressEscape();
    /// Until the game has answered and no waiting screen is open.
    void wait();

private:
    void pressFirst(const std::string &wanted, const std::function<bool(const Choice &)> &isWanted);

    Game &game;
};
