#include "ui/setup/showGameWorldStatistics.h"

#include "state/country_data.h"
#include "state/functions.h"
#include "state/map.h"
#include "ui/framework/setups.h"

namespace {

constexpr struct {
    Text name;
    cell::Index force;
} forces[] = {{Text::troops, cell::Troops},
              {Text::reserves, cell::Reserves},
              {Text::apcs, cell::APCs},
              {Text::tanks, cell::Tanks},
              {Text::artillery, cell::Artillery},
              {Text::anti_aircraft_units, cell::AntiAir},
              {Text::helicopters, cell::Helicopters},
              {Text::jets, cell::Jets},
              {Text::warships, cell::Ships},
              {Text::submarines, cell::Submarines},
              {Text::ballistic_missiles, cell::BallisticMissiles}};

/// A screen reader speaks plain numbers best.
Row rowOf(int country, int mode, bool isRead)
{
    Row row{.title = Map::CountryText(country), .pictures = {{.picture = Map::CountryImageSprite(country)}}};
    for (const auto &[name, force] : forces) {
        const i64 amount = startIn(mode, country).cells[force];
        row.cells.push_back({textOf(name), isRead ? std::to_string(amount) : getFormatedAmount(amount)});
    }
    return row;
}

} // namespace

void showGameWorldStatistics::redraw(const Texts &texts)
{
    title = texts[Text::starting_forces];
    back = texts[setupOf(h.typeOfGamePlaying).title];
    std::vector<Row> names;
    for (const auto &column : forces)
        names.push_back({.title = texts[column.name]});
    columns.setRows(std::move(names));
}

void showGameWorldStatistics::UpdatePanel()
{
    std::vector<Row> rows;
    for (int country = 1; country <= countries; ++country)
        rows.push_back(rowOf(country, h.selectedModeDone, game.platform.isScreenReaderOn()));
    DataList.setRows(std::move(rows));
}

void showGameWorldStatistics::goBack()
{
    open(h.typeOfGamePlaying == gameKind::hotSeat ? To::showGameMultiplayerCountriesSelect
                                                  : To::showGameStartNewSinglePlayer);
}
