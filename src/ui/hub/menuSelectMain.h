#pragma once

#include "ui/framework/option_menu.h"

/// The way to every area of the game and to what concerns the game as a whole.
class menuSelectMain : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void redrawOptions(const Texts &texts) override;
    void goBack() override { open(To::showGameMainScreen); }
    void goBackButton() override;

private:
    struct Area;
    static const Area areas[];

    bool isOffered(const Area &area) const;
    /// Until there is something to see, its tile keeps the place.
    bool hasContent(const Area &area) const;
    /// What awaits the player there, in a few words.
    std::string stateOf(const Area &area, const Texts &texts);
    void selectedOption(const Area &area);
    /// The one from which the menu was opened.
    const Area &lastArea() const;
    void openLastArea();
    void inviteFriends();
    /// Friends to invite and pages on the web.
    void addWaysOut(std::vector<Row> &rows, const Texts &texts);
    Row linkOption(const std::string &title, const char *picture, const std::string &address) const;

    std::string messageInvite;
};
