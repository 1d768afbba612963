#include "ui/hub/menuSelectRegionScreen.h"

static constexpr int everyCountry = 7, alliances = 8, wars = 9, everyStatus = 10;

static constexpr struct {
    Text name;
    const char *picture;
    int region;
} filters[] = {
    {Text::MULTIPL199, "world_icon", everyCountry},   {Text::GAMEDETX898, "relations_show_alliances", alliances},
    {Text::GAMEDETX899, "relations_show_wars", wars}, {Text::GAMEDETX900, "relations_show_status", everyStatus},
    {Text::GAMENEW9, "region_north_america", 1},      {Text::GAMENEW10, "region_south_america", 2},
    {Text::united_nations_3, "region_europe", 3},     {Text::united_nations_4, "region_asia", 4},
    {Text::united_nations_6, "region_africa", 5},     {Text::GAMENEW11, "region_oceania", 6},
};

/// The list with that screen number; the map for any other.
static To listOf(int screenNumber)
{
    switch (screenNumber) {
    case 4:
    case 41: return To::showGameDiplomacy;
    case 6: return To::showGameEconomy;
    case 10: return To::showGameNewsEconomy;
    case 31: return To::showGameNewsRelations;
    default: return To::showGameMainScreen;
    }
}

void menuSelectRegionScreen::redrawOptions(const Texts &texts)
{
    menuTitle = texts[Text::GAMENEW8];
    const To list = listOf(h.showScreenNumber);
    const bool showsRelations = list == To::showGameDiplomacy || list == To::showGameMainScreen;
    std::vector<Row> rows;
    for (const auto &filter : filters)
        rows.push_back({.title = texts[filter.name],
                        .pictures = {{.picture = filter.picture}},
                        .press = [this, region = filter.region] { selectedRegion(region); },
                        .visible = filter.region <= everyCountry || showsRelations});
    options.setRows(std::move(rows));
}

void menuSelectRegionScreen::selectedRegion(int region)
{
    h.selectedRegionDone = std::min(region, everyCountry);
    if (region > everyCountry) {
        h.diplomacyTypeShow = region == alliances ? 1 : region == wars ? 2 : 0;
        h.diplomacyCountryID = h.X.PlayerID;
    }
    reopenList();
}

void menuSelectRegionScreen::reopenList()
{
    const To list = listOf(h.showScreenNumber);
    open(list == To::showGameMainScreen ? listOf(h.VerifyScreen) : list);
}

void menuSelectRegionScreen::goBackToScreen()
{
    StopSound();
    reopenList();
}

void menuSelectRegionScreen::goBack() { open(listOf(h.showScreenNumber)); }
