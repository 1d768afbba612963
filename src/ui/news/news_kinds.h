#pragma once

#include "platform/texts.h"
#include "state/vantor_handler.h"
#include "ui/framework/row.h"
#include "ui/framework/to.h"

/// One of the five kinds of the month's news.
struct NewsKind {
    Text title, shortName;
    const char *picture;
    To list;
    int (*count)(const World &);
    bool (*concernsPlayer)(const World &); ///< among news of the whole world
};
extern const std::array<NewsKind, 5> newsKinds;

/// A list opens with the news of all countries.
void showAllCountriesData(Vantor_Handler &h);

/// The row above every list: how much there is of each kind, and where the player's flag waits.
std::vector<Row> newsTabs(const World &world, const Texts &texts, To openList,
                          const std::function<void(const NewsKind &)> &open);
