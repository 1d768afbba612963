#include "ui/news/country_news.h"

#include "state/map.h"
#include "ui/news/news_kinds.h"

void CountryNews::created()
{
    jump.show();
    showAllCountriesData(h);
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
    tabs.setRows(filters(texts));
}

std::vector<Row> CountryNews::filters(const Texts &texts)
{
    const bool showsAll = h.selectedRegionDone == region::everywhere;
    return {{.title = texts[Text::all], .press = [this] { showCountry(0); }, .chosen = showsAll, .visible = !showsAll}};
}

void CountryNews::showCountry(int country)
{
    h.selectedRegionDone = country > 0 ? region::oneCountry : region::everywhere;
    h.DCountryID = country;
    title.speak("");
    redrawNow();
    Q_EMIT fastScrollUp();
}
