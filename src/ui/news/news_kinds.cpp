#include "ui/news/news_kinds.h"

#include "state/map.h"
#include "state/rows.h"

namespace {

/// How many there are; their numbers go on from month to month while several humans play.
template <auto table> int rowsIn(const World &world) { return static_cast<int>((world.saves.game().*table).size()); }

bool never(const World &) { return false; }

bool anyWar(const World &world)
{
    return std::ranges::any_of(world.saves.game().tblWarNews,
                               [player = ownCountry(world).PlayerID](const TblWarNews &row) {
                                   return row.PrimaryWPlayerID == player || row.TargetWPlayerID == player;
                               });
}

} // namespace

// clang-format off
const std::array<NewsKind, 5> newsKinds = {{
    {Text::general_news, Text::general_tab, "news_general", To::showGameNewsGeneral,
     [](const World &world) { return world.db.checkGeneralNews(ownCountry(world).PlayerID); },
     [](const World &world) { return world.db.checkGeneralNews(ownCountry(world).PlayerID) > 0; }},
    {Text::economy_news, Text::economy, "icon_economy", To::showGameNewsEconomy,
     rowsIn<&GameStateData::tblEconomyNews>, never},
    {Text::diplomacy_news, Text::diplomacy, "icon_diplomacy", To::showGameNewsRelations,
     rowsIn<&GameStateData::tblRelationsNews>,
     [](const World &world) { return world.db.checkRelationsNewsByCountryID(ownCountry(world).PlayerID) > 0; }},
    {Text::espionage_news, Text::espionage, "icon_spy", To::showGameNewsSpy,
     [](const World &world) { return world.db.checkSpyNews(ownCountry(world).PlayerID); },
     [](const World &world) { return world.db.checkSpyNews(ownCountry(world).PlayerID) > 0; }},
    {Text::war_news, Text::war, "icon_war", To::showGameNewsWar,
     rowsIn<&GameStateData::tblWarNews>, anyWar},
}};
// clang-format on

void showAllCountriesData(Vantor_Handler &h)
{
    h.selectedRegionDone = region::everywhere;
    h.DCountryID = 0;
}

std::vector<Row> newsTabs(const World &world, const Texts &texts, To openList,
                          const std::function<void(const NewsKind &)> &open)
{
    const Country own = ownCountry(world);
    std::vector<Row> tabs;
    for (const NewsKind &kind : newsKinds) {
        const int count = kind.count(world);
        Row tab{.title = texts[kind.shortName],
                .pictures = {{.picture = kind.picture}},
                .cells = {{"", std::to_string(count), count > 0 ? Role::Text : Role::Caption}},
                .press = [open, &kind] { open(kind); },
                .chosen = kind.list == openList};
        if (own.Mode != mode::spectator && kind.concernsPlayer(world))
            tab.signs = {{.picture = Map::CountryImageSprite(own.PlayerID), .spoken = Map::CountryText(own.PlayerID)}};
        tabs.push_back(std::move(tab));
    }
    return tabs;
}
