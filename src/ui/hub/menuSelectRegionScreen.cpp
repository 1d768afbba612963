#include "ui/hub/menuSelectRegionScreen.h"

static constexpr struct {
    Text name;
    const char *picture;
    int diplomacyTypeShow;
} views[] = {
    {Text::GAMEDETX900, "relations_show_status", diplomacyList::everybody},
    {Text::GAMEDETX898, "relations_show_alliances", diplomacyList::alliancesOfOne},
    {Text::GAMEDETX899, "relations_show_wars", diplomacyList::warsOfOne},
};

void menuSelectRegionScreen::redrawOptions(const Texts &texts)
{
    title = texts[Text::GAMENEW8];
    back = texts[Text::relations];
    std::vector<Row> rows;
    for (const auto &view : views)
        rows.push_back({.title = texts[view.name],
                        .pictures = {{.picture = view.picture}},
                        .press = [this, type = view.diplomacyTypeShow] { selectedView(type); }});
    options.setRows(std::move(rows));
}

void menuSelectRegionScreen::selectedView(int diplomacyTypeShow)
{
    h.selectedRegionDone = region::everywhere;
    h.diplomacyTypeShow = diplomacyTypeShow;
    h.diplomacyCountryID = h.X.PlayerID;
    goBack();
}
