#include "ui/news/report_screen.h"

void ReportScreen::redraw(const Texts &texts)
{
    showLeader();
    imageNewsTop = texts[fromNews ? openers.listName : openers.roomName];
    menu = texts[fromNews ? Text::news : Text::menu];
    menu.setPicture(fromNews ? "menu_news" : "menu_menu");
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

void ReportScreen::goBack()
{
    if (!fromNews)
        forgetOrder();
    open(fromNews ? openers.list : openers.room);
}

void ReportScreen::showGameMenu()
{
    if (!fromNews)
        forgetOrder();
    leaveFor(fromNews ? To::menuSelectNews : To::menuSelectMain);
}
