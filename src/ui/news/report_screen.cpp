#include "ui/news/report_screen.h"

#include "state/map.h"

#include <utility>

void ReportScreen::redraw(const Texts &texts)
{
    icon.setPicture(Map::CountryLeaderImageSprite(h.X.PlayerID), Picture::Portrait);
    const std::string opener = texts[h.backToNews ? openers.listName : openers.roomName];
    imageNewsTop = opener;
    imageNewsTop.speak(texts[Text::BACK] + " " + opener);
    menu = texts[h.backToNews ? Text::news : Text::menu];
    menu.speak(h.backToNews ? texts[Text::select] + " " + texts[Text::news] : texts[Text::GAMEUPDATE1005]);
}

static void showSide(Image &image, Label &text, const ReportSide &side)
{
    image = side.picture;
    text = side.caption.empty() ? side.name : side.caption + "\n" + side.name;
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

void ReportScreen::showGameMenu()
{
    StopSound();
    open(leave() ? To::menuSelectNews : To::menuSelectMain);
}
