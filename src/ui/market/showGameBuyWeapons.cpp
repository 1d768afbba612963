#include "ui/market/showGameBuyWeapons.h"

#include "rules/arms_market.h"
#include "rules/borders.h"
#include "rules/technology_orders.h"
#include "ui/framework/force_rows.h"

void showGameBuyWeapons::activated()
{
    Screen::activated();
    PlaySound("z_weapons_market.ogg", false);
}

static constexpr int nuclearWarheads = 28, biologicalWarheads = 29, chemicalWarheads = 30; // technologies

static std::vector<Row> warheadResearch(const Texts &texts, const Country &country)
{
    std::vector<Row> rows;
    for (const int number : {nuclearWarheads, biologicalWarheads, chemicalWarheads}) {
        const TechnologyItem &item = technologyItem(number);
        const int level = country.*item.level;
        const bool isComplete = level == item.highest;
        rows.push_back({.title = texts[item.name],
                        .pictures = {{.picture = std::string(item.picture)}},
                        .cells = {{.value = isComplete ? texts[Text::completed]
                                                       : std::to_string(level) + " / " + std::to_string(item.highest),
                                   .role = isComplete ? Role::Good : Role::Text}},
                        .share = static_cast<double>(level) / item.highest});
    }
    return rows;
}

std::vector<Row> showGameBuyWeapons::waysToBuy(const Texts &texts)
{
    const bool onlyCountriesSell = ownCountry(h).Mode == mode::armsTrade;
    return {{.title = texts[Text::military_industry],
             .pictures = {{.picture = "market1_still", .kind = Picture::Scene}},
             .press = [this] { showSupplier(ownIndustry); },
             .visible = !onlyCountriesSell},
            {.title = texts[Text::foreign_suppliers],
             .pictures = {{.picture = "market2_still", .kind = Picture::Scene}},
             .press = [this] { showMilitaryMarket(); }},
            {.title = texts[Text::black_market],
             .pictures = {{.picture = "market3_still", .kind = Picture::Scene}},
             .press = [this] { showSupplier(blackMarketSupplier); },
             .visible = !onlyCountriesSell}};
}

void showGameBuyWeapons::redraw(const Texts &texts)
{
    const Country own = ownCountry(h);
    showLeader();
    title = texts[Text::weapons_market];
    showTreasury(texts);
    const bool hasWarheads = !isBanned(h, technologyItem(nuclearWarheads));
    research = hasWarheads ? texts[Text::research] : "";
    menu = texts[Text::menu];
    doors.setRows(waysToBuy(texts));
    holdings.setRows(forceRows(texts, withArmies(h, own.PlayerID)));
    warheads.setRows(hasWarheads ? warheadResearch(texts, own) : std::vector<Row>());
}

void showGameBuyWeapons::showSupplier(int supplier)
{
    h.SupplierID = supplier;
    leaveFor(To::showGameBuyWeaponsSupplier);
}

void showGameBuyWeapons::showMilitaryMarket()
{
    StopSound();
    if (ownCountry(h).Mode == mode::armsTrade && h.hasPurchasedWeaponsThisTurn)
        return openMessage(message::weaponsBoughtAlready, To::showGameBuyWeapons);
    open(To::showGameBuyWeaponsMarket);
}
