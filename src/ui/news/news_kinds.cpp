#include "ui/news/news_kinds.h"

#include "state/map.h"

namespace {

bool never(Vantor_Handler &) { return false; }

bool anyWar(Vantor_Handler &h)
{
    return std::ranges::any_of(h.saves.game().tblWarNews, [player = h.X.PlayerID](const TblWarNews &row) {
        return row.PrimaryWPlayerID == player || row.TargetWPlayerID == player;
    });
}

} // namespace

// clang-format off
const std::array<NewsKind, 5> newsKinds = {{
    {Text::multiplayer519, Text::worldscore10, "news_general", To::showGameNewsGeneral, 30,
     [](Vantor_Handler &h) { return h.db.checkGeneralNews(h.X.PlayerID); }, never},
    {Text::economy_news, Text::GAMEBUTTON7, "icon_economy", To::showGameNewsEconomy, 10,
     [](Vantor_Handler &h) { return h.db.countEconomyNews(); }, never},
    {Text::relations_news_title, Text::relations, "icon_diplomacy", To::showGameNewsRelations, 31,
     [](Vantor_Handler &h) { return h.db.countRelationsNews(); },
     [](Vantor_Handler &h) { return h.db.checkRelationsNewsByCountryID(h.X.PlayerID) > 0; }},
    {Text::spy_news_title, Text::GAMEDETX44, "icon_spy", To::showGameNewsSpy, 32,
     [](Vantor_Handler &h) { return h.db.checkSpyNews(h.X.PlayerID); },
     [](Vantor_Handler &h) { return h.db.checkSpyNews(h.X.PlayerID) > 0; }},
    {Text::war_news_title, Text::news_war, "icon_war", To::showGameNewsWar, 33,
     [](Vantor_Handler &h) { return h.db.countWarNews(); }, anyWar},
}};
// clang-format on

void prepareNews(Vantor_Handler &h, const NewsKind &kind)
{
    h.showScreenNumber = kind.screenNumber;
    h.selectedRegionDone = region::everywhere;
    h.DCountryID = 0;
}

std::vector<Row> newsTabs(Vantor_Handler &h, const Texts &texts, int openScreen,
                          const std::function<void(const NewsKind &)> &open)
{
    std::vector<Row> tabs;
    for (const NewsKind &kind : newsKinds) {
        const int count = kind.count(h);
        Row tab{.title = texts[kind.shortName],
                .pictures = {{.picture = kind.picture}},
                .cells = {{"", std::to_string(count), count > 0 ? Role::Text : Role::Caption}},
                .press = [open, &kind] { open(kind); },
                .chosen = kind.screenNumber == openScreen};
        if (h.X.Mode != mode::spectator && kind.concernsPlayer(h))
            tab.signs = {{.picture = Map::CountryImageSprite(h.X.PlayerID),
                          .spoken = Map::CountryText(h.X.PlayerID)}};
        tabs.push_back(std::move(tab));
    }
    return tabs;
}
