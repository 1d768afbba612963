#include "ui/war/showGameRanksAndPower.h"

#include "map/map_placement.h"
#include "rules/ranks.h"
#include "state/functions.h"
#include "state/map.h"

void showGameRanksAndPower::activated()
{
    PlaySound("z_diplomacy.ogg", false);
    Screen::activated();
}

void showGameRanksAndPower::redraw(const Texts &texts)
{
    const Country own = ownCountry(h);
    showLeader();
    title = texts[Text::country_ranking];
    subtitle = texts[Text::date] + ": " + showGameDate(own.TurnPass);
    menu = texts[Text::menu];
    jump.speak(texts[Text::jump_to_end_of_list]);
    ownRank = Map::CountryText(own.PlayerID) + ": " + std::to_string(ownRow + 1) + " / " +
              std::to_string(DataList.rows().size());
    ownRank.show(ownRow >= 0);
    std::vector<Row> names;
    for (const Text column : {Text::country, Text::land, Text::civilians, Text::rebels, Text::countries_held})
        names.push_back({.title = texts[column]});
    columns.setRows(std::move(names));
    showPlace(homeCountry);
}

void showGameRanksAndPower::UpdatePanel()
{
    const Texts &texts = currentTexts();
    const auto cell = [&](Text name, i64 number) {
        return Cell{texts[name], getFormatedAmount(number), number == 0 ? Role::Caption : Role::Text};
    };
    const int player = ownCountry(h).PlayerID;
    ownRow = -1;
    std::vector<Row> rows;
    for (const TblPower &row : ranksAndPower(h)) {
        const int country = row.PPlayerID;
        const bool isOwn = country == player;
        if (isOwn)
            ownRow = static_cast<int>(rows.size());
        rows.push_back({.title = Map::CountryText(country),
                        .pictures = {leaderOf(country)},
                        .cells = {cell(Text::land, row.PLand), cell(Text::civilians, row.PCivilians),
                                  cell(Text::rebels, row.PRebels), cell(Text::countries_held, row.PConquered)},
                        .colour = std::string(Map::CountryBaseColor(country)),
                        .marked = isOwn});
    }
    DataList.setRows(std::move(rows));
}
