#pragma once

#include "ui/framework/screen.h"

/// An online world before its match: who has joined, and which countries they have chosen. Its creator starts the
/// match.
class showGameMultiplayerOnlineCountriesSelect : public Screen {
    Q_OBJECT
    NAME_IN_QML(OnlineCountriesSelect)
    CONTROL(List, players)
    CONTROL(List, worldData)
    BUTTON(Button, reload, reloadWorldData())
    BUTTON(Button, worldOptions, loadWorldOptions())
    BUTTON(Button, startGame, startOnlineGame())
public:
    using Screen::Screen;

protected:
    void activated() override;
    void check() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameStartMultiPlayerOnlineScreen); }

private:
    Row rowOf(int slot, const Texts &texts);
    bool isCreator() const { return h.uID > 0 && h.onlineWorld.creatorUID == h.uID; }
    /// The place of the player himself; 0 when he has none.
    int ownSlot() const;

    void loadMenuSelectCountry(int slot);
    void checkPlayerInformation(int slot);
    void loadWorldOptions();
    void startOnlineGame();

    void reloadWorldData();
    Task reloadWorld();
    /// Others join, choose and start at any time.
    Task watchOthers();
    /// Goes on with the answer to a reload.
    void takeAnswer(int answer);
    Task selectCountry(int country);
    Task kickPlayer(int playerID);
    /// Goes on with a world record that has just come.
    void takeWorld();

    int reloads = 0;           ///< since the player came, or removed somebody
    bool touchReloads = false; ///< a touch anywhere asks how things stand
    double untilTouch = 0;     ///< seconds until it does
    bool hasRepeatedChoice = false;
};
