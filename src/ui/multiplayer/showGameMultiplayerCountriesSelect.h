#pragma once

#include "ui/setup/setup_screen.h"

/// The players of one device choose their countries, each in his row.
class showGameMultiplayerCountriesSelect : public SetupScreen {
    Q_OBJECT
public:
    using SetupScreen::SetupScreen;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void startGameClicked() override;

private:
    Row rowOf(int slot, const Texts &texts);
    /// The first player without a country; 0 when the game can start.
    int slotToChoose() const;
    void loadMenuSelectCountry(int slot);
};
