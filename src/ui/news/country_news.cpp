#include "ui/news/country_news.h"

static constexpr int everyCountry = 7, oneCountry = 8;

void CountryNews::created()
{
    jumpButton.show();
    showAllCountriesData();
}

void CountryNews::activated()
{
    NewsList::activated();
    h.VerifyScreen = h.showScreenNumber;
}

int CountryNews::countNews()
{
    if (h.selectedRegionDone != oneCountry)
        return countAll();
    return h.DCountryID >= 1 ? countOf(h.DCountryID) : 0;
}

void CountryNews::redraw(const Texts &texts)
{
    NewsList::redraw(texts);
    tools.setRows(filters(texts));
}

std::vector<Row> CountryNews::filters(const Texts &texts)
{
    return {{.title = texts[Text::MULTIPL199],
             .press = [this] { showAllCountriesData(); },
             .visible = h.selectedRegionDone != everyCountry},
            {.title = texts[Text::GAMENEW8],
             .press = [this] { showRegionSelection(); },
             .titleRole = Role::Link,
             .visible = exists(To::menuSelectRegionScreen)}};
}

void CountryNews::showAllCountriesData()
{
    h.selectedRegionDone = everyCountry;
    h.DCountryID = 0;
    updateData = true;
}

void CountryNews::showCountry(int country)
{
    h.selectedRegionDone = oneCountry;
    h.DCountryID = country;
    updateData = true;
}

void CountryNews::showRegionSelection()
{
    StopSound();
    h.DCountryID = 0;
    open(To::menuSelectRegionScreen);
}
