#pragma once

#include "ui/setup/setup_menu.h"

/// How hard the game shall be.
class menuSelectDifficulty : public SetupMenu {
    Q_OBJECT
public:
    using SetupMenu::SetupMenu;

protected:
    void redrawOptions(const Texts &texts) override;

private:
    void selectedDifficulty(int difficulty);
};
