#include "ui/news/headline_rows.h"

#include "rules/offers.h"
#include "state/messages.h"
#include "state/rows.h"
#include "ui/framework/tones.h"
#include "ui/news/report_screen.h"

Row headlineRow(const Texts &texts, const Headline &headline)
{
    Row row{
        .title = headline.text,
        .detail = headline.detail,
        .subject = headline.subject,
        .pictures = {{.picture = headline.picture, .kind = headline.isPortrait ? Picture::Portrait : Picture::Icon}},
        .titleRole = roleOf(headline.tone)};
    if (headline.source == Headline::openVote) {
        row.titleRole = Role::Link;
    } else if (headline.source == Headline::resolution) {
        row.cells = {{.value = texts[Text::passed], .role = row.titleRole}};
        row.titleRole = Role::Text;
    }
    return row;
}

static bool waits(const Vantor_Handler &h, int offer)
{
    return whyNot(h, OfferAnswer{ownCountry(h).PlayerID, offer}) == message::none;
}

To reportOn(Game &game, const Headline &headline)
{
    Vantor_Handler &h = game.handler;
    switch (headline.source) {
    case Headline::events: return To::showGameNewsGeneral;
    case Headline::infection:
    case Headline::blockade: // ends with a cease-fire
        h.diplomacyCountryID = ownCountry(h).PlayerID;
        h.diplomacyTypeShow = diplomacyList::wars;
        return To::showGameDiplomacy;
    case Headline::rebels: // here he can fight them
        h.windowType = warWindow::attacks;
        h.selectedMission = operation::attackRebels;
        return To::showGameWarRoom;
    case Headline::openVote:
    case Headline::resolution:
    case Headline::outcome:
        h.resolutionIDGet = headline.id;
        return headline.source == Headline::openVote ? To::showGameUnitedNationsVotes
                                                     : To::showGameUnitedNationsResolutionView;
    case Headline::relations:
        h.newID = headline.id;
        return waits(h, headline.id) ? To::menuSelectDiplomacyNews : To::showGameNewsRelations;
    default: {
        const To page = headline.source == Headline::war ? To::showGameNewsWarResults : To::showGameNewsSpyResults;
        game.screens.get<ReportScreen>(page).tellNews(headline.id);
        return page;
    }
    }
}
