#include "ui/news/showGameNewsGeneral.h"

#include "news/news_lists.h"

void showGameNewsGeneral::redraw(const Texts &texts)
{
    NewsList::redraw(texts);
    message = texts[Text::news_from_your_country];
}

std::vector<Row> showGameNewsGeneral::newsRows()
{
    std::vector<Row> rows;
    for (GameNewsGeneralData &news : News::generalList(h))
        rows.push_back({.title = std::move(news.TxtNews),
                        .pictures = {{.picture = std::move(news.ImgType)}},
                        .titleRole = news.isLoss ? Role::Danger : Role::Text});
    return rows;
}
