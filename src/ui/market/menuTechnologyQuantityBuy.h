#pragma once

#include "ui/framework/option_menu.h"

/// How many levels one purchase asks for.
class menuTechnologyQuantityBuy : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void redrawOptions(const Texts &texts) override
    {
        title = texts[Text::technology] + " - " + texts[Text::quantity];
        std::vector<Row> rows;
        for (const int levels : {1, 2, 3, 5, 10})
            rows.push_back({.title = "+" + std::to_string(levels),
                            .press = [this, levels] { selectTechnologyQuantityBuy(levels); },
                            .chosen = levels == h.quantityTechnologyBuy});
        options.setRows(std::move(rows));
    }
    void goBack() override { open(To::showGameTechnologyScreen); }

private:
    void selectTechnologyQuantityBuy(int technologyQuantityBuy)
    {
        h.quantityTechnologyBuy = technologyQuantityBuy;
        goBack();
    }
};
