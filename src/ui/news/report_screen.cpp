#include "ui/news/report_screen.h"

#include "state/map.h"

#include <utility>

void ReportScreen::redraw(const Texts &texts)
{
    icon.setPicture(Map::CountryLeaderImageSprite(ownCountry(h).PlayerID), Picture::Portrait);
    imageNewsTop = texts[h.backToNews ? openers.listName : openers.roomName];
    menu = texts[h.backToNews ? Text::news : Text::menu];
}

static void showSide(Image &image, Label &text, const ReportSide &side)
{
    const std::string caption = side.caption.empty() ? "" : side.caption + "\n";
    image = side.picture;
    text = caption + side.name;
    text.speak(side.name == "???" ? caption + textOf(Text::is_unknown) : "");
}

void ReportScreen::showSides(const ReportSide &sender, const ReportSide &target)
{
    showSide(SenderImage, SenderText, sender);
    showSide(TargetImage, TargetText, target);
}

bool ReportScreen::leave()
{
    const bool fromNews = std::exchange(h.backToNews, false);
    if (!fromNews)
        forgetOrder();
    return fromNews;
}

void ReportScreen::goBack() { open(leave() ? openers.list : openers.room); }

void ReportScreen::showGameMenu() { leaveFor(leave() ? To::menuSelectNews : To::menuSelectMain); }
