#include "ui/framework/screens.h"

#include "ui/framework/screen.h"

Screens::Screens(Game &runningGame) : game(runningGame) {}
Screens::~Screens() = default;

Screen &Screens::get(To name)
{
    auto &screen = screens[index(name)];
    if (!screen) {
        if (!makers[index(name)])
            qFatal("%s is missing in the screens.cpp of its folder", nameOf(name));
        screen = makers[index(name)]();
        screen->myName = name;
    }
    return *screen;
}

void Screens::open(To name)
{
    if (Screen *before = active())
        before->deactivate();
    get(name).ReloadOnce = true;
    get(name).activate();
}
