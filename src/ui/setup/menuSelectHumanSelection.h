#pragma once

#include "ui/setup/setup_menu.h"

/// How many people play. Computers play the other countries.
class menuSelectHumanSelection : public WorldFilterMenu {
    Q_OBJECT
public:
    explicit menuSelectHumanSelection(Game &runningGame);

protected:
    void firstFrame() override { h.AIPlayersSelect = h.playersPlaying = 0; }
    void redrawOptions(const Texts &texts) override;

private:
    void selectHowManyHumans(int players);
};
