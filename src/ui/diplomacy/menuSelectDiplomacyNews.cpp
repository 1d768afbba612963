#include "ui/diplomacy/menuSelectDiplomacyNews.h"

#include "news/news.h"
#include "rules/offers.h"
#include "state/rows.h"
#include "ui/framework/offer_answers.h"

#include <utility>

void menuSelectDiplomacyNews::redrawOptions(const Texts &texts)
{
    const int player = ownCountry(h).PlayerID;
    const TblRelationsNews *offer = h.db.getRelationsNewsID(h.newID);
    title = texts[Text::diplomacy];
    back = texts[opener == To::showGameMainScreen    ? Text::to_the_map
                 : opener == To::showGameNewsEconomy ? Text::economy_news
                                                     : Text::diplomacy_news];
    subtitle = "";
    sides.setRows({});
    answers.setRows({});
    if (!offer || whyNot(h, OfferAnswer{player, h.newID}) != message::none)
        return;
    title = News::GetDiplomacyNews(*offer, player);
    const auto side = [&](int country) {
        const int wars = warsOf(h, country);
        return sideOf(country, texts[Text::at_war] + ": " + std::to_string(wars));
    };
    sides.setRows({side(offer->TargetRPlayerID), side(offer->PrimaryRPlayerID)});

    Row answer;
    addAnswers(answer, game, *offer, [this] { open(To::showGameNewsRelations); });
    subtitle = std::exchange(answer.detail, "");
    answers.setRows({std::move(answer)});
}
