#include "ui/diplomacy/showGameDiplomacy.h"

#include "rules/borders.h"
#include "rules/diplomacy.h"
#include "rules/ranks.h"
#include "state/amounts.h"
#include "state/map.h"
#include "state/names.h"
#include "state/rows.h"
#include "ui/diplomacy/action_texts.h"

namespace {

using enum diplomacyList::Filter;

bool isIn(int filter, int relation, bool isNeighbour)
{
    switch (filter) {
    case alliancesOfOne: return relation == level::alliance || relation == 0;
    case warsOfOne: return relation == level::war || relation == 0;
    case wars: return relation == level::war;
    case alliances: return relation == level::alliance;
    case neighbours: return isNeighbour;
    default: return true;
    }
}

/// Two ways of asking lead to one view.
int viewOf(int filter) { return filter == alliancesOfOne ? alliances : filter == warsOfOne ? wars : filter; }

} // namespace

void showGameDiplomacy::activated()
{
    PlaySound("unitednations.ogg", false);
    if (!comesFromCountry()) {
        view.chosen = 0;
        if (game.platform.isScreenReaderOn())
            view.place = 0; // the keyboard begins there, and finds each country after as many steps as last time
    }
    const int asked = h.diplomacyCountryID < 1 ? ownCountry(h).PlayerID : h.diplomacyCountryID;
    remember(asked);
    if (asked != view.country || h.diplomacyTypeShow != view.filter)
        view = {asked, h.diplomacyTypeShow, 0, asked == view.country ? view.chosen : 0}; // an order shows all again
    place = view.place;
    updateScreenLanguage();
}

/// From what can be done with one, or what has come of that.
bool showGameDiplomacy::comesFromCountry() const
{
    return opener == To::menuSelectDiplomacyAction || opener == To::popMilitaryAssistance ||
           opener == To::showGameDiplomacyResults;
}

int showGameDiplomacy::chosenRow()
{
    const std::vector<int> list = countriesIn(view.filter);
    const auto row = std::ranges::find(list, view.chosen);
    return row == list.end() ? -1 : static_cast<int>(row - list.begin());
}

void showGameDiplomacy::remember(int nextCountry)
{
    if (nextCountry == ownCountry(h).PlayerID)
        earlier.clear(); // also those of who played before him
    else if (nextCountry != view.country)
        earlier.push_back(view);
}

void showGameDiplomacy::show(View newView)
{
    view.place = place;
    remember(newView.country);
    change(newView);
}

void showGameDiplomacy::change(View newView)
{
    view = newView;
    place = view.place;
    h.diplomacyCountryID = view.country;
    h.diplomacyTypeShow = view.filter;
    redrawNow();
    pageShown();
}

void showGameDiplomacy::goBackButton()
{
    if (earlier.empty())
        return backKey();
    StopSound();
    const View last = earlier.back();
    earlier.pop_back();
    change(last);
}

void showGameDiplomacy::redraw(const Texts &texts)
{
    const Country own = ownCountry(h);
    icon.setPicture(Map::CountryLeaderImageSprite(view.country), Picture::Portrait);
    title = isOwn() ? texts[Text::diplomacy] : texts[Text::relations_between] + ": " + Map::CountryText(view.country);
    money = isOwn() ? texts[Text::treasury] + ": " + millions(texts, own.Money) : "";
    more.setPicture("relations_to_all");
    more.speak(texts[Text::several_countries]);
    more.show(isOwn());
    back = earlier.empty()                          ? texts[Text::menu]
           : earlier.back().country == own.PlayerID ? texts[Text::diplomacy]
                                                    : Map::CountryText(earlier.back().country);
    back.setPicture(earlier.empty() ? "menu_menu" : "");
    tabs.setRows(views(texts));
    const int shown = viewOf(view.filter);
    emptyText = texts[shown == alliances ? Text::no_alliances_to_show
                      : shown == wars    ? Text::no_wars_to_show
                                         : Text::none];
    emptyText.show(DataList.rows().empty());
}

void showGameDiplomacy::UpdatePanel()
{
    std::vector<Row> rows;
    for (const int country : countriesIn(view.filter))
        rows.push_back(rowOf(country));
    DataList.setRows(std::move(rows));
}

std::vector<int> showGameDiplomacy::countriesIn(int filter)
{
    const BorderRow borders = bordersOf(h, ownCountry(h).PlayerID);
    std::vector<int> list;
    for (int country = 1; country <= countries; ++country)
        if (country != view.country && !isHidden(h.gameScenario, country) &&
            isIn(filter, relation(h, view.country, country), borders.Country[country] == 1))
            list.push_back(country);
    return list;
}

std::vector<Row> showGameDiplomacy::views(const Texts &texts)
{
    constexpr struct {
        int filter;
        Text name;
        const char *picture;
    } all[] = {{everybody, Text::all, ""},
               {wars, Text::at_war, "relations_show_wars"},
               {alliances, Text::alliances, "relations_show_alliances"},
               {neighbours, Text::neighbours, "world_icon"}};
    std::vector<Row> rows;
    for (const auto &each : all)
        rows.push_back({.title = texts[each.name],
                        .pictures = {{.picture = each.picture}},
                        .cells = {{.value = std::to_string(countriesIn(each.filter).size())}},
                        .press =
                            [this, filter = each.filter] {
                                show({view.country, filter});
                            },
                        .chosen = each.filter == viewOf(view.filter),
                        .visible = each.filter != neighbours || isOwn()});
    rows.push_back({.title = texts[Text::united_nations],
                    .pictures = {{.picture = "icon_united_nations"}},
                    .press = [this] { leaveFor(To::showGameUnitedNations); },
                    .titleRole = Role::Link,
                    .visible = isOwn() && h.custom[setting::unitedNations] != setting::removed});
    return rows;
}

Row showGameDiplomacy::rowOf(int country)
{
    const int status = relation(h, view.country, country);
    const bool isFree = status >= level::war && status <= level::alliance;
    const std::string name = Map::CountryText(country);
    const std::function<void()> lookAtTheirs = [this, country] { showTheirs(country); };
    Row row{.title = name,
            .detail = relationText(h, view.country, country),
            .pictures = {{.picture = leaderPicture(h, country), .kind = Picture::Portrait}},
            .press = lookAtTheirs,
            .detailRole = roleOfRelation(status),
            .share = isFree ? status / 10. : -1,
            .enabled = isFree};
    if (isOwn()) {
        row.press = [this, country] { loadDiplomacyOptions(country); };
        row.enabled = !actionsToward(h, view.country, country).empty();
        // Who listens finds them behind the row; else each country would take him two steps.
        const bool isBehindRow = row.enabled && game.platform.isScreenReaderOn();
        row.pictures[0].press = isFree && !isBehindRow ? lookAtTheirs : nullptr;
        row.pictures[0].spoken = currentTexts()[Text::relations_between] + ": " + name;
    }
    return row;
}

void showGameDiplomacy::showTheirs(int country)
{
    view.chosen = country;
    show({.country = country, .filter = everybody, .chosen = country == 1 ? 2 : 1}); // from its first row on
}

void showGameDiplomacy::loadDiplomacyOptions(int country)
{
    view.chosen = country;
    h.DCountryID = country;
    leaveFor(To::menuSelectDiplomacyAction);
}
