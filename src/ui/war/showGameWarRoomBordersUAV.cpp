#include "ui/war/showGameWarRoomBordersUAV.h"

#include "news/animations.h"
#include "news/news.h"
#include "state/map.h"

void showGameWarRoomBordersUAV::activated()
{
    BorderView::activated();
    PlaySound(getSpySoundByOP(report.outcome), false);
}

void showGameWarRoomBordersUAV::redraw(const Texts &texts)
{
    BorderView::redraw(texts);
    title = texts[Text::borders] + ": " + Map::CountryText(report.Y.PlayerID);
    back = texts[Text::spy_centre];
    scene = GetSpyGifByOP_Large(report.outcome);
    outcome = News::GetSpyText1ByOP(report);
    outcome.setRole(report.outcome == spyResult::bordersSeen ? Role::Good : Role::Danger);
}

int showGameWarRoomBordersUAV::shownCountry() const
{
    return report.outcome == spyResult::bordersSeen ? report.Y.PlayerID : 0;
}
