#pragma once

#include "ui/framework/option_menu.h"

/// The list of countries to choose from: it shows those that the screen that opened it can use, marks the one chosen
/// before, and leads back there.
class menuSelectCountry : public OptionMenu {
    Q_OBJECT
    NAME_IN_QML(MenuSelectCountry)
    CONTROL(Button, jump)
public:
    using OptionMenu::OptionMenu;

protected:
    void redrawOptions(const Texts &texts) override;
    void goBack() override { open(opener); }

private:
    bool isForTarget() const;
    bool isForSlot() const;
    /// Where the choice is stored.
    int &choice();
    bool canChoose(int country);
    bool canSpyOn(int country);
    bool canFight(int country);
    void showNobodyLeft();

    void selectCountry(int country);
    void selectForSlot(int country);
    void selectForUnitedNations(int country);
};
