#include "ui/news/news_list.h"

#include "state/functions.h"
#include "ui/news/news_kinds.h"
#include "ui/news/report_screen.h"

NewsList::NewsList(Game &runningGame, Text newsTitle) : ListScreen(runningGame), myTitle(newsTitle) { jump.hide(); }

void NewsList::activated()
{
    Screen::activated();
    showEmptiness(!hasNews);
}

int NewsList::countNews() { return std::ranges::find(newsKinds, name(), &NewsKind::list)->count(h); }

void NewsList::redraw(const Texts &texts)
{
    const Country own = ownCountry(h);
    showLeader();
    title = texts[myTitle];
    subtitle = texts[Text::date] + ": " + showGameDate(own.TurnPass);
    emptyText = texts[Text::no_news];
    emptyText.show(!hasNews);
    message.show(hasNews);
    jump.speak(texts[Text::jump_to_end_of_list]);
    kinds.setRows(newsTabs(h, texts, name(), [this](const NewsKind &kind) {
        showAllCountriesData(h);
        leaveFor(kind.list);
    }));
    next = texts[Text::briefing];
    back = texts[Text::news];
}

Role NewsList::othersRole() const { return ownCountry(h).Mode == mode::spectator ? Role::Text : Role::Caption; }

void NewsList::openReport(To report, int id)
{
    game.screens.get<ReportScreen>(report).tellNews(id);
    open(report);
}

void NewsList::UpdatePanel()
{
    hasNews = countNews() > 0;
    DataList.setRows(hasNews ? newsRows() : std::vector<Row>());
}
