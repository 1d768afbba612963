#pragma once

#include "ui/framework/list_screen.h"

#include <optional>

/// The worlds that the server has listed last: the player joins one, or goes on in one of his own.
class showGameMultiplayerOnlineWorldsLobby : public ListScreen {
    Q_OBJECT
    NAME_IN_QML(OnlineWorlds)
    CONTROL(List, columns)
    BUTTON(Button, search, showSearchWorldMenu())
    BUTTON(Button, create, open(To::showGameMultiplayerOnlineCreateWorld))
public:
    using ListScreen::ListScreen;

    /// What was typed for the protected world that the player chose. He joins it as soon as he is back here.
    std::optional<std::string> password;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void UpdatePanel() override;
    void goBack() override { open(To::showGameStartMultiPlayerOnlineScreen); }

private:
    Row rowOf(const TblMultiplayerWorlds &world, const Texts &texts);
    bool isOwn(const TblMultiplayerWorlds &world) const;
    void enter(const TblMultiplayerWorlds &world);
    /// Into a world of his own that waits for its players.
    Task comeBack();
    Task join(std::string itsPassword);
    void showSearchWorldMenu();

    int chosenWorld = 0;
};
