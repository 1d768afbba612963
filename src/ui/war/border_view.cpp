#include "ui/war/border_view.h"

#include "rules/borders.h"
#include "rules/war_orders.h"
#include "state/forces.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/rows.h"

static constexpr int columnKinds[] = {force::troops, force::APCs, force::tanks, force::artillery, force::robots};

static Row frontRow(const Texts &texts, const Front &front, bool isAtWar)
{
    Row row{.title = Map::CountryText(front.country),
            .detail = isAtWar ? texts[Text::at_war] : "",
            .pictures = {{.picture = Map::CountryImageSprite(front.country)}},
            .detailRole = Role::Danger};
    Country army;
    setLandForces(army, front.forces);
    for (const int kind : columnKinds) {
        const Force &force = forceOf(kind);
        const i64 number = force.count(army);
        row.cells.push_back({texts[force.name], getFormatedAmount(number), number == 0 ? Role::Caption : Role::Text});
    }
    return row;
}

void BorderView::redraw(const Texts &texts)
{
    const int player = ownCountry(h).PlayerID;
    showLeader();
    title = texts[Text::borders];
    subtitle = texts[Text::for_the_head_of_state];
    menu = texts[Text::menu];
    std::vector<Row> names{{.title = texts[Text::country]}}, rows;
    for (const int kind : columnKinds)
        names.push_back({.title = texts[forceOf(kind).name]});
    for (const Front &front : frontsOf(h, shownCountry()))
        rows.push_back(frontRow(texts, front, relation(h, shownCountry(), front.country) == level::war));
    columns.setRows(std::move(names));
    DataList.setRows(std::move(rows));
    showPlace(shownCountry() > 0 ? shownCountry() : player);
}
