#pragma once

#include "ui/start/entry_screen.h"

/// The first screen, to which every way out of a game leads back.
class showGameStartScreen : public EntryScreen {
    Q_OBJECT
public:
    explicit showGameStartScreen(Game &runningGame);

    /// Opens a page in the app it belongs to; in the browser when no app comes to the front within a second.
    void openWebPage(const std::string &name);
    void backKey() override;
    bool countsEscapes() const override { return true; }

protected:
    void created() override;
    void activated() override;
    void firstFrame() override;
    void check() override;
    void redraw(const Texts &texts) override;

private:
    void loadStartSinglePlayerScreen();
    Task openInBrowser(std::string address);

    TaskOwner browserFallback; ///< goes on while another screen is open
};
