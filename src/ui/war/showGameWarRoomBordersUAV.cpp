#include "ui/war/showGameWarRoomBordersUAV.h"

#include "news/animations.h"
#include "news/news.h"
#include "state/map.h"

void showGameWarRoomBordersUAV::activated()
{
    BorderView::activated();
    PlaySound(std::string(getSpySoundByOP(h.UAVResults)), false);
}

void showGameWarRoomBordersUAV::redraw(const Texts &texts)
{
    BorderView::redraw(texts);
    if (h.UAVTarget > 0)
        title = texts[Text::borders] + ": " + Map::CountryText(h.UAVTarget);
    back = texts[Text::spy_centre];
    scene = h.UAVResults > 0 ? GetSpyGifByOP_Large(h.UAVResults) : "";
    outcome = h.UAVResults > 0 ? News::GetSpyText1ByOP({.outcome = h.UAVResults, .target = h.UAVTarget}) : "";
    outcome.setRole(h.UAVResults == spyResult::bordersSeen ? Role::Good : Role::Danger);
}

int showGameWarRoomBordersUAV::shownCountry() const { return h.UAVResults == spyResult::bordersSeen ? h.UAVTarget : 0; }
