#include "ui/framework/screen.h"

#include "state/amounts.h"
#include "state/map.h"

#include <utility>

Screen::Screen(Game &runningGame) : Component(runningGame.frames), game(runningGame), h(runningGame.handler)
{
    menu.setPicture("menu_menu");
}

void Screen::activate()
{
    ++timesAsked;
    openedAt = frames.time();
    if (isActive())
        return;
    setActive(true);
    game.screens.opened.push_back(this);
    if (!std::exchange(isCreated, true)) {
        created();
        if (isRegistered)
            game.language.languageChangeBases.push_back(this);
    }
    activated();
}

void Screen::activated()
{
    Q_EMIT fastScrollUp();
    updateScreenLanguage();
}

void Screen::deactivate()
{
    if (!isActive())
        return;
    setActive(false);
    std::erase(game.screens.opened, this);
    deactivated();
}

bool Screen::comesBack() const
{
    const bool wasTold = opener == To::popErrorShow || opener == To::popActionInformation;
    return wasTold && openFor() == 0 && game.screens.get(opener).opener == myName;
}

void Screen::open(To target)
{
    Screen &next = game.screens.get(target);
    next.ReloadOnce = true;
    next.opener = myName;
    const int askedBefore = timesAsked;
    next.activate();
    // The other may have handed over to this one again.
    if (timesAsked == askedBefore)
        deactivate();
}

void Screen::leaveFor(To target)
{
    StopSound();
    open(target);
}

void Screen::describe(int subject, int option)
{
    h.optionInformationScreen = subject;
    h.optionInformationType = option;
    open(To::popActionInformation);
}

void Screen::openMessage(int message, To redirectToScreen)
{
    game.message = {message, redirectToScreen};
    open(To::popErrorShow);
}

void Screen::openRefusal(int answer, std::initializer_list<std::pair<int, int>> messages)
{
    int message = refusalMessage(answer);
    for (const auto &[number, itsMessage] : messages)
        if (number == answer)
            message = itsMessage;
    openMessage(message, myName);
}

void Screen::askServer(Task question)
{
    stopTasks();
    subtitle = textOf(Text::please_wait);
    start(std::move(question));
}

Task Screen::openWhenDone(Answer answer, To target)
{
    const int success = co_await answer;
    if (success == 1)
        open(target);
    else
        openRefusal(success);
}

void Screen::showLeader() { icon.setPicture(Map::CountryLeaderImageSprite(ownCountry(h).PlayerID), Picture::Portrait); }

void Screen::showTreasury(const Texts &texts)
{
    money = texts[Text::treasury] + ": " + millions(texts, ownCountry(h).Money);
}

void Screen::backKey()
{
    StopSound();
    goBack();
}

void Screen::frame()
{
    if (frames.keys.isPressed(Key::Back))
        backKey();
    check();
}

void Screen::ChangeLanguage(const Texts &texts)
{
    if (!std::exchange(ReloadOnce, false) && !redrawsAlways)
        return;
    game.language.setGlobalLanguageVariable(game.saves.PlayerSettings().langID);
    UpdatePanel();
    redraw(texts);
}

void Screen::redrawNow()
{
    ReloadOnce = true;
    updateScreenLanguage();
}
