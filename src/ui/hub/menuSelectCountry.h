#pragma once

#include "ui/framework/option_menu.h"

/// The list of countries to choose from, whatever for: it shows those that can be chosen, and leads back to the screen
/// that asked.
class menuSelectCountry : public OptionMenu {
    Q_OBJECT
    QML_NAMED_ELEMENT(MenuSelectCountry)
    QML_UNCREATABLE("made by the game")
    CONTROL(Button, ScrollIconAB)
public:
    using OptionMenu::OptionMenu;

protected:
    void activated() override;
    void redrawOptions(const Texts &texts) override;
    void goBack() override;

private:
    /// What the player is choosing a country for: the value of selectScreenForCountryID.
    enum Purpose { ownCountry = 1, playerSlot, espionage, war, unitedNations, messageTo = 9 };

    void resetParameters();
    void loadActingCountry();
    void loadOperations();
    bool canChoose(int country);
    bool canSpyOn(int country);
    bool canFight(int country);
    bool canBeTarget(int country);
    void showNobodyLeft();

    void selectCountry(int country);
    void selectForSlot(int country);
    void selectForUnitedNations(int country);
};
