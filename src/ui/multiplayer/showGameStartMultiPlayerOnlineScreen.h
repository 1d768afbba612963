#pragma once

#include "ui/start/entry_screen.h"

/// The way into online play. Here the game server learns who plays; until it has, nothing else is asked of it.
class showGameStartMultiPlayerOnlineScreen : public EntryScreen {
    Q_OBJECT
public:
    using EntryScreen::EntryScreen;

protected:
    void activated() override;
    void check() override;
    void redraw(const Texts &texts) override;

private:
    using Request = std::function<Answer()>;
    /// A page, and the list that it needs from the server first.
    Row way(const std::string &name, const char *picture, To page, Request list = {});
    void go(To page, const Request &list);
    Task connect(std::function<void()> next);
    Task lookForOwnWorlds();

    bool toldOfVersion = false, hasWorlds = false;
};
