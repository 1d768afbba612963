#include "ui/news/country_news.h"

#include "state/map.h"

void CountryNews::created()
{
    jump.show();
    showAllCountriesData();
}

int CountryNews::countNews()
{
    if (h.selectedRegionDone != region::oneCountry)
        return NewsList::countNews();
    return h.DCountryID >= 1 ? countOf(h.DCountryID) : 0;
}

void CountryNews::redraw(const Texts &texts)
{
    NewsList::redraw(texts);
    if (h.selectedRegionDone == region::oneCountry)
        title = texts[myTitle] + ": " + Map::CountryText(h.DCountryID);
    tools.setRows(filters(texts));
}

std::vector<Row> CountryNews::filters(const Texts &texts)
{
    const bool showsAll = h.selectedRegionDone == region::everywhere;
    return {{.title = texts[Text::all],
             .press = [this] { showAllCountriesData(); },
             .chosen = showsAll,
             .visible = !showsAll}};
}

void CountryNews::showAllCountriesData()
{
    h.selectedRegionDone = region::everywhere;
    h.DCountryID = 0;
    updateData = true;
    Q_EMIT fastScrollUp();
}

void CountryNews::showCountry(int country)
{
    h.selectedRegionDone = region::oneCountry;
    h.DCountryID = country;
    updateData = true;
    Q_EMIT fastScrollUp();
}
