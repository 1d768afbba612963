#include "ui/market/showGameTechnologyScreen.h"

#include "rules/diplomacy_orders.h"
#include "rules/technology_orders.h"
#include "state/amounts.h"
#include "ui/market/technology_texts.h"

#include <utility>

void showGameTechnologyScreen::activated()
{
    loadImproveRelations = mustChoosePower(ownCountry(h));
    PlaySound("z_technology.ogg", true);
    updateScreenLanguage();
}

void showGameTechnologyScreen::check()
{
    if (!isActive())
        return;
    if (std::exchange(updateScreen, false))
        redrawNow();
    if (std::exchange(loadImproveRelations, false))
        open(To::menuSelectImproveRelations);
}

void showGameTechnologyScreen::redraw(const Texts &texts)
{
    showLeader();
    title = texts[Text::technology];
    showTreasury(texts);
    technologyBuyQuantity = texts[Text::quantity] + ": " + std::to_string(h.quantityTechnologyBuy);
    jump.speak(texts[Text::jump_to_end_of_list]);
    menu = texts[Text::menu];
    columns.setRows(
        {{.title = texts[Text::information]}, {.title = texts[Text::level]}, {.title = texts[Text::price]}});
    std::vector<Row> rows;
    for (int item = 1; item <= technologyItems; ++item)
        rows.push_back(technologyRow(texts, item));
    technologies.setRows(std::move(rows));
}

Row showGameTechnologyScreen::technologyRow(const Texts &texts, int number)
{
    const Country own = ownCountry(h);
    const TechnologyItem &item = technologyItem(number);
    const std::string name = texts[item.name];
    const bool isForbidden = isBanned(h, item), isComplete = !isForbidden && isCompleted(own, item);
    const std::string price = isForbidden  ? "✕ " + texts[Text::banned]
                              : isComplete ? "✓ " + texts[Text::completed]
                                           : millions(texts, priceOf(own, item, h.quantityTechnologyBuy));
    const std::string owned = technologyOwned(texts, own, item);
    return {.title = name,
            .detail = isForbidden ? texts[Text::banned_here] : technologyDetail(texts, own, item),
            .pictures = {{.picture = std::string(item.picture)}},
            .cells = {technologyLevel(texts, own, item)},
            .buttons = {{.text = price,
                         .press = [this, number] { buyTechnology(number); },
                         .spoken = texts[Text::buy] + ": " + name + ", " + owned + (owned.empty() ? "" : ", ") + price,
                         .role = isComplete ? Role::Good : Role::Text,
                         .enabled = isOffered(own, item) && !isForbidden}},
            .detailRole = item.pricing == Pricing::Months && own.*item.level >= 1 ? Role::Good : Role::Caption,
            .visible = isTaught(own, item)};
}

void showGameTechnologyScreen::buyTechnology(int item)
{
    const TechnologyOrder order{ownCountry(h).PlayerID, item, h.quantityTechnologyBuy};
    if (const int refusal = whyNot(h, order))
        return openMessage(refusal, To::showGameTechnologyScreen);
    carryOut(h, order);
    PlaySound("buysellmany.ogg", false);
    loadImproveRelations = mustChoosePower(ownCountry(h));
    updateScreen = true;
}
