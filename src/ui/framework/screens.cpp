#include "ui/framework/screens.h"

#include "ui/framework/screen.h"

Screens::Screens(Game &runningGame) : game(runningGame) {}
Screens::~Screens() = default;

Screen &Screens::get(To name)
{
    auto &screen = screens[index(name)];
    if (!screen) {
        screen = makers[index(name)]();
        screen->myName = name;
    }
    return *screen;
}

void Screens::activate(To name)
{
    if (has(name))
        get(name).activate();
}
