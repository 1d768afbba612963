#pragma once

#include "news/news_lists.h"
#include "ui/news/news_list.h"

/// News of all countries, which can be narrowed to one.
class CountryNews : public NewsList {
    Q_OBJECT
public:
    using NewsList::NewsList;

protected:
    void created() override;
    void redraw(const Texts &texts) override;
    int countNews() final;
    virtual int countOf(int country) = 0;
    /// The buttons above the list.
    virtual std::vector<Row> filters(const Texts &texts);

    News::Scope scope() const { return {h.selectedRegionDone, h.DCountryID}; }
    /// Only the news of that one; of all with 0.
    void showCountry(int country);
};
