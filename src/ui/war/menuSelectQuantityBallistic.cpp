#include "ui/war/menuSelectQuantityBallistic.h"

#include "state/functions.h"

void menuSelectQuantityBallistic::redrawOptions(const Texts &texts)
{
    title = texts[Text::launch_missiles];
    back = texts[Text::war_room];
    const int stock = std::max(ownCountry(h).BallisticMissiles, 0);
    std::vector<Row> rows;
    const auto add = [&](int missiles, const std::string &detail = "") {
        rows.push_back({.title = getFormatedAmount(missiles),
                        .detail = detail,
                        .press = [this, missiles] { selectHowManyToLaunch(missiles); },
                        .chosen = missiles == h.selectedQuantity});
    };
    for (const int missiles :
         {5, 10, 25, 50, 100, 200, 300, 400, 500, 750, 1000, 1500, 2000, 3000, 4000, 5000, 7500, 10'000})
        if (missiles <= stock)
            add(missiles);
    add(stock, texts[Text::all]);
    options.setRows(std::move(rows));
}

void menuSelectQuantityBallistic::selectHowManyToLaunch(int missiles)
{
    h.selectedQuantity = missiles;
    goBack();
}
