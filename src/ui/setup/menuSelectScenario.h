#pragma once

#include "ui/setup/setup_menu.h"

/// The state of the world that the game begins in, or one that the player makes.
class menuSelectScenario : public WorldFilterMenu {
    Q_OBJECT
public:
    explicit menuSelectScenario(Game &runningGame);

protected:
    /// Keeps its place in the list.
    void activated() override { updateScreenLanguage(); }
    void redrawOptions(const Texts &texts) override;
    void goBackButton() override { backKey(); }

private:
    void selectedScenario(int scenario);
    void openEditor();
};
