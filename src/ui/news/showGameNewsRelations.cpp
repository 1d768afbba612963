#include "ui/news/showGameNewsRelations.h"

#include "news/news.h"
#include "rules/offers.h"
#include "state/map.h"
#include "state/messages.h"
#include "state/rows.h"
#include "ui/framework/offer_answers.h"

/// Who listens and has answered an offer hears first what has come of it: it stands somewhere in the list.
void showGameNewsRelations::activated()
{
    CountryNews::activated();
    const int player = ownCountry(h).PlayerID;
    const TblRelationsNews *offer = opener == To::menuSelectDiplomacyNews ? h.db.getRelationsNewsID(h.newID) : nullptr;
    const bool isAnswered = offer && whyNot(h, OfferAnswer{player, h.newID}) != message::none;
    title.speak(isAnswered ? textOf(myTitle) + ", " + News::GetDiplomacyNews(*offer, player) : "");
}

std::vector<Row> showGameNewsRelations::filters(const Texts &texts)
{
    std::vector<Row> rows = CountryNews::filters(texts);
    rows[0].visible = true; // the keyboard stays on what was pressed
    const int player = ownCountry(h).PlayerID;
    rows.push_back({.title = Map::CountryText(player),
                    .pictures = {{.picture = Map::CountryImageSprite(player)}},
                    .press = [this, player] { showCountry(player); },
                    .chosen = h.selectedRegionDone == region::oneCountry && h.DCountryID == player});
    return rows;
}

std::vector<Row> showGameNewsRelations::newsRows()
{
    std::vector<GameNewsRelationsData> list = News::relationsList(h, scope());
    std::ranges::stable_partition(list, [this](const GameNewsRelationsData &news) { return isOwn(news); });
    std::vector<Row> rows;
    for (const GameNewsRelationsData &news : list)
        rows.push_back(newsRow(news));
    return rows;
}

bool showGameNewsRelations::isOwn(const GameNewsRelationsData &news) const
{
    const int player = ownCountry(h).PlayerID;
    return news.PrimaryPlayerID == player || news.TargetPlayerID == player;
}

Row showGameNewsRelations::newsRow(const GameNewsRelationsData &news)
{
    Row row{.title = news.TxtRelations,
            .pictures = {portrait(news.ImgP, news.PrimaryPlayerID), portrait(news.ImgT, news.TargetPlayerID)},
            .titleRole = isOwn(news) || news.isMilestone ? Role::Text : othersRole()};
    if (news.answerable) {
        row.press = [this, id = news.RelationsID] { openOffer(id); };
        addAnswers(row, game, *h.db.getRelationsNewsID(news.RelationsID), [this] { redrawNow(); });
        row.buttons[0].role = Role::Text; // the next step is the page's own
    }
    return row;
}

RowButton showGameNewsRelations::portrait(const std::string &picture, int country)
{
    return {.picture = picture,
            .kind = Picture::Portrait,
            .press = [this, country] { showCountry(country); },
            .spoken = textOf(Text::news) + ": " + Map::CountryText(country)};
}

void showGameNewsRelations::openOffer(int RelationsID)
{
    h.newID = RelationsID;
    open(To::menuSelectDiplomacyNews);
}
