#pragma once

#include "ui/framework/to.h"

#include <array>
#include <functional>
#include <memory>
#include <vector>

class Game;
class Screen;

/// All screens of the game. Each is made when it is first asked for and lives as long as the game.
class Screens {
public:
    explicit Screens(Game &runningGame);
    ~Screens();

    /// Makes a class known: screens.add<showGameWarRoom>().
    template <class Type> void add() { add<Type>(screenOf<Type>()); }
    /// One that serves several screens gets their names. Further arguments go to its constructor.
    template <class Type, class... Arguments> void add(To name, Arguments... arguments)
    {
        makers[index(name)] = [this, arguments...] { return std::make_unique<Type>(game, arguments...); };
    }
    Screen &get(To name);
    template <class Type> Type &get(To name = screenOf<Type>()) { return static_cast<Type &>(get(name)); }

    /// Opens a screen from outside: it takes the place of the one that is open.
    void open(To name);
    /// The screen that the player sees: of the active ones, the one that was opened last.
    Screen *active() const { return opened.empty() ? nullptr : opened.back(); }

private:
    friend class Screen;
    static std::size_t index(To name) { return static_cast<std::size_t>(name); }

    Game &game;
    std::array<std::function<std::unique_ptr<Screen>()>, numberOfScreens> makers;
    std::array<std::unique_ptr<Screen>, numberOfScreens> screens;
    std::vector<Screen *> opened; ///< the active ones, in the order in which they were activated
};
