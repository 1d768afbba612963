#pragma once

#include "ui/setup/setup_menu.h"

/// Which of the nine kinds of game it shall be.
class menuSelectMode : public SetupMenu {
    Q_OBJECT
public:
    using SetupMenu::SetupMenu;

protected:
    void redrawOptions(const Texts &texts) override;

private:
    void selectedMode(int mode);
};
