#include "ui/diplomacy/menuSelectDiplomacyNews.h"

#include "news/news.h"
#include "rules/offers.h"
#include "state/rows.h"
#include "ui/framework/offer_answers.h"

void menuSelectDiplomacyNews::redrawOptions(const Texts &texts)
{
    const int player = ownCountry(h).PlayerID;
    const TblRelationsNews *offer = h.db.getRelationsNewsID(h.newID);
    title = texts[Text::diplomacy];
    back = texts[opener == To::showGameMainScreen    ? Text::to_the_map
                 : opener == To::showGameNewsEconomy ? Text::economy_news
                                                     : Text::diplomacy_news];
    sides.setRows({});
    options.setRows({});
    if (!offer || whyNot(h, OfferAnswer{player, h.newID}) != message::none)
        return;
    title = News::GetDiplomacyNews(*offer, player);
    const auto side = [&](int country) {
        const int wars = warsOf(h, country);
        return sideOf(country, texts[Text::at_war] + ": " + std::to_string(wars));
    };
    sides.setRows({side(offer->TargetRPlayerID), side(offer->PrimaryRPlayerID)});

    Row answers;
    addAnswers(answers, game, *offer, [this] { open(To::showGameNewsRelations); });
    subtitle = answers.detail;
    std::vector<Row> rows;
    for (const RowButton &button : answers.buttons)
        rows.push_back(
            {.title = button.text, .press = button.press, .titleRole = button.role, .enabled = button.enabled});
    options.setRows(std::move(rows));
}
