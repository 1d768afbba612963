#include "ui/diplomacy/showGamePoW.h"

#include "news/news.h"
#include "news/words.h"
#include "rules/diplomacy.h"
#include "rules/offers.h"
#include "rules/player.h"
#include "rules/prisoners.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/rows.h"
#include "ui/framework/offer_answers.h"

static constexpr int heldByPlayer = 1, heldAbroad = 2;

static std::string selectedPrisonersTypeText(int view)
{
    return textOf(view == heldByPlayer ? Text::prisoners_you_hold : Text::soldiers_in_captivity);
}

static std::string selectedPrisonersTypeImage(int view)
{
    return view == heldByPlayer ? "icon_prisoners_capatured" : "icon_prisoners_owned_list";
}

void showGamePoW::activated()
{
    PlaySound("un_speak.ogg", true);
    Screen::activated();
}

void showGamePoW::redraw(const Texts &texts)
{
    showLeader();
    title = texts[Text::prisoners_of_war];
    subtitle = texts[Text::for_the_head_of_state];
    menu = texts[Text::menu];
    tabs.setRows({viewTab(heldByPlayer), viewTab(heldAbroad)});
    emptyText = texts[h.PoWTypeShow == heldByPlayer ? Text::no_prisoners_held : Text::no_soldiers_held_abroad];
    emptyText.show(recordsOf(h.PoWTypeShow).empty());
}

std::vector<TblPoW> showGamePoW::recordsOf(int view)
{
    const int player = ownCountry(h).PlayerID;
    std::vector<TblPoW> records =
        view == heldByPlayer ? h.db.GetRecordsByHolder(player) : h.db.GetRecordsByOrigin(player);
    std::erase_if(records, [](const TblPoW &record) { return record.countPOW < 1; });
    return records;
}

Row showGamePoW::viewTab(int view)
{
    i64 soldiers = 0;
    for (const TblPoW &record : recordsOf(view))
        soldiers += record.countPOW;
    return {.title = selectedPrisonersTypeText(view),
            .pictures = {{.picture = selectedPrisonersTypeImage(view)}},
            .cells = {{.value = getFormatedAmount(soldiers)}},
            .press = [this, view] { switchScreenData(view); },
            .chosen = h.PoWTypeShow == view};
}

void showGamePoW::switchScreenData(int view)
{
    StopSound();
    h.PoWTypeShow = view;
    redrawNow();
    Q_EMIT fastScrollUp();
}

void showGamePoW::UpdatePanel()
{
    const std::vector<TblRelationsNews> offers = openOffers(h, ownCountry(h).PlayerID);
    std::vector<Row> rows;
    for (const TblPoW &record : recordsOf(h.PoWTypeShow))
        rows.push_back(rowOf(record, offers));
    DataList.setRows(std::move(rows));
}

static int otherIn(const TblPoW &record, int player)
{
    return record.countryPOWHolderID == player ? record.countryPOWOriginID : record.countryPOWHolderID;
}

Row showGamePoW::rowOf(const TblPoW &record, const std::vector<TblRelationsNews> &offers)
{
    const Country own = ownCountry(h);
    const int other = otherIn(record, own.PlayerID), level = relation(h, own.PlayerID, other);
    Row row{.title = Map::CountryText(other),
            .detail = DiplomacyLevelText(level),
            .pictures = {leaderOf(other)},
            .cells = {{.value = getFormatedAmount(record.countPOW)}}};
    const bool canTalk = level != level::war && stillStands(h, other);
    if (level == level::war)
        row.detail = textOf(Text::no_prisoner_talks_at_war);
    else if (canTalk && releasesSoon(h, record.countryPOWHolderID, record.countryPOWOriginID))
        row.detail = textOf(Text::prisoners_go_home);
    if (canTalk && own.Mode != mode::spectator)
        row.press = [this, record] { choose(record); };
    for (const TblRelationsNews &offer : offers)
        if (offer.PrimaryRPlayerID == other && isAboutPrisoners(offer.RelationsOP)) {
            row.title = News::GetDiplomacyNews(offer, own.PlayerID);
            addAnswers(row, game, offer, [this] { redrawNow(); });
        }
    return row;
}

void showGamePoW::choose(const TblPoW &record)
{
    h.HolderCountryID = record.countryPOWHolderID;
    h.OriginCountryID = record.countryPOWOriginID;
    leaveFor(To::menuSelectPoWAction);
}
