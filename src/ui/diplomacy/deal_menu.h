#pragma once

#include "state/map.h"
#include "ui/framework/option_menu.h"

/// What can be agreed with another country: both above with what concerns the deal, the options below.
class DealMenu : public OptionMenu {
    Q_OBJECT
    NAME_IN_QML(DealMenu)
    CONTROL(List, sides)
    CONTROL(List, answers) // to an offer
public:
    using OptionMenu::OptionMenu;
    const char *sharedPage() const override { return "DealPage"; }
    const Button *keyboardStart() const override { return &back; }

protected:
    static Row sideOf(int country, std::string about)
    {
        return {.title = Map::CountryText(country), .detail = std::move(about), .pictures = {leaderOf(country)}};
    }
};
