#pragma once

#include "news/words.h"
#include "rules/diplomacy_orders.h"
#include "state/map.h"
#include "ui/framework/option_menu.h"

/// Which of the outside powers shall think better of the country, once the research for it is paid.
class menuSelectImproveRelations : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;
    const Button *keyboardStart() const override { return &back; }

protected:
    void redrawOptions(const Texts &texts) override
    {
        const Country own = ownCountry(h);
        title = texts[Text::choose_an_outside_power];
        back = texts[Text::to_the_map];
        std::vector<Row> rows;
        for (int power = outside::firstPower; power <= outside::lastPower; ++power)
            rows.push_back({.title = Map::CountryText(power),
                            .detail = EconomyTradeLevelText(levelWithPower(own, power)),
                            .pictures = {{.picture = Map::CountryImageSprite(power)}},
                            .press = [this, power] { improveRelationsButton(power); },
                            .enabled = whyNot(h, PowerOrder{own.PlayerID, power}) == message::none});
        options.setRows(std::move(rows));
    }
    void goBack() override { open(To::showGameMainScreen); }

private:
    void improveRelationsButton(int superpowerID)
    {
        PlaySound("nrinternational.ogg", false);
        carryOut(h, PowerOrder{ownCountry(h).PlayerID, superpowerID});
        open(To::showGameTechnologyScreen);
    }
};
