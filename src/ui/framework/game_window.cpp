#include "ui/framework/game_window.h"

#include "ui/framework/picture_provider.h"
#include "ui/framework/screen.h"

#include <QFontInfo>
#include <QGuiApplication>
#include <QQmlEngine>

#include <algorithm>
#include <cstdlib>
#ifdef __GLIBC__
#include <malloc.h>
#endif

/// Large pictures give their memory back as they go. By itself glibc stops that after the first: the next ones share
/// the heap with small things, which hold their room long after they are gone.
static void keepPicturesOffTheHeap()
{
#ifdef __GLIBC__
    mallopt(M_MMAP_THRESHOLD, 1 << 20); // bytes
#endif
}

GameWindow::GameWindow(Game &runningGame) : game(runningGame)
{
    keepPicturesOffTheHeap();
    window.engine()->addImportPath("qrc:/qt/qml");
    window.engine()->addImageProvider("pictures", new PictureProvider);
    window.setResizeMode(QQuickView::SizeRootObjectToView);
    window.setTitle("Quorvant");
    window.setMinimumSize({320, 320});
    window.resize(1280, 720);
    window.setSource(QUrl("qrc:/qt/qml/Quorvant/Framework/Stage.qml"));
    window.installEventFilter(this);
    map = new WorldMap(game.frames, game.handler, window.rootObject()->property("mapLayer").value<QQuickItem *>());
    const auto showFont = [this](int) {
        window.rootObject()->setProperty("fontFamily", QString::fromStdString(game.language.defaultFont));
    };
    game.language.onLanguageChanged.push_back(showFont);
    showFont(game.language.GlobalLanguageVariable());
    connect(qGuiApp, &QGuiApplication::applicationStateChanged, this, [this](Qt::ApplicationState state) {
        if (state == Qt::ApplicationHidden || state == Qt::ApplicationSuspended)
            store();
    });
    connect(&window, &QWindow::visibilityChanged, this, [this](QWindow::Visibility visibility) {
        if (visibility == QWindow::Minimized)
            store();
    });
    connect(&timer, &QTimer::timeout, this, [this] { tick(sinceLastFrame.restart() / 1000.0); });
}

void GameWindow::start()
{
    game.frames.tick(0); // the first start leads on at once, to the languages
    showActivePage();
    sinceLastFrame.start();
    timer.setTimerType(Qt::PreciseTimer);
    timer.start(16);
}

void GameWindow::tick(double elapsedSeconds)
{
    game.frames.tick(elapsedSeconds);
    map->hasMotion = window.rootObject()->property("hasMotion").toBool();
    showActivePage();
    showPlace();
    if (shownPage)
        focus.follow(*shownPage);
    voice.follow(window.activeFocusItem(), shownPage ? shownPage->property("message").value<QQuickItem *>() : nullptr,
                 focus.justChosen());
}

/// It can be moved on the main screen. Beside a page about a place it shows the world as it is now. Between two players
/// at this device it doesn't show where the last one has been busy.
void GameWindow::showMap(const Screen &screen)
{
    const To name = screen.name();
    if (name == To::showGameMainScreen)
        map->open();
    else
        map->close();
    if (screen.placeOnMap() != 0)
        map->showGame();
    if (name == To::showGameStartScreen || name == To::showGameMultiplayerLobby)
        map->leaveGame();
}

/// Pictures and pages that are gone leave gaps in the heap, which would stay with the program for good.
static void giveBackMemory()
{
#ifdef __GLIBC__
    malloc_trim(0);
#endif
}

void GameWindow::showActivePage()
{
    Screen *screen = game.screens.active();
    QQuickItem *page = screen ? pages.of(*screen) : nullptr;
    if (page == shownPage)
        return;
    if (shownPage)
        shownPage->setVisible(false);
    shownPage = page;
    if (!page)
        return;
    map->setFreePart(freePartBeside(page)); // a game begins with the player's country in it
    showMap(*screen);
    if (screen->name() == To::showGamePassTurn)
        giveBackMemory();
    page->setVisible(true);
    window.rootObject()->setProperty("pointerRests", true); // what lies under it is arranged only now
    presses.watch(*screen);
    screen->pageShown();
}

/// What a page leaves free of the map; all of it where too little would be left to see anything.
QRectF GameWindow::freePartBeside(const QQuickItem *page) const
{
    constexpr double least = 150;
    const QRectF whole({}, map->size()), beside = page ? page->property("mapPart").toRectF() : whole;
    return std::min(beside.width(), beside.height()) < least ? whole : beside;
}

/// The map lies so that the place that a page is about can be seen beside it. Behind a page about no place it stays,
/// and so it is where the player has moved it when he comes back from the menu, or turns his phone.
void GameWindow::showPlace()
{
    const QRectF freePart = freePartBeside(shownPage);
    if (freePart != std::exchange(freePartOfMap, freePart)) {
        map->setFreePart(freePart);
        if (!map->isMoved() || freePart.size() != map->size())
            shownPlace = 0;
    }
    const Screen *screen = game.screens.active();
    const int place = screen ? screen->placeOnMap() : 0;
    if (place != 0 && std::exchange(game.handler.updateMapUI, false)) // by an answer on the page itself
        map->showGame();
    if (place != 0 && place != std::exchange(shownPlace, place))
        map->showPlace(place);
}

/// This month's orders have been in memory only. A system that is short of it ends programs that nobody sees.
void GameWindow::store()
{
    game.online.storeTurn();
    game.saves.Save();
}

/// Whoever would lose his game, or leave with a turn that the others wait for, is asked first. While that question is
/// open, the window closes, but by no double click.
bool GameWindow::mayClose()
{
    store();
    Screen *screen = game.screens.active();
    if (!(game.isAtRisk() || game.online.worldOnItsWay() != 0) || !screen)
        return true;
    if (screen->name() == To::popExitGame)
        return screen->openFor() >= screen->timeToLook();
    screen->askToQuit();
    return false;
}

bool GameWindow::eventFilter(QObject *object, QEvent *event)
{
    if (presses.comeTooSoon(*event))
        return true;
    presses.endSwipe(*event);
    if (event->type() == QEvent::Close && !mayClose()) {
        event->ignore();
        return true;
    }
    if (event->type() == QEvent::MouseMove)
        window.rootObject()->setProperty("pointerRests", false);
    else if (event->type() == QEvent::MouseButtonPress || event->type() == QEvent::TouchBegin) {
        focus.rest();
        game.frames.keys.press(Key::Touch);
    } else if (event->type() == QEvent::FocusOut)
        game.frames.keys.releaseAll();
    else if (event->type() == QEvent::KeyPress || event->type() == QEvent::KeyRelease) {
        window.rootObject()->setProperty("pointerRests", true);
        const auto &keyEvent = static_cast<QKeyEvent &>(*event);
        if (focus.takes(keyEvent))
            return true;
        if (event->type() == QEvent::KeyPress && isEnterOrSpace(keyEvent.key()))
            voice.answer(window.activeFocusItem());
        if (keyEvent.isAutoRepeat())
            ; // it is held already
        else if (event->type() == QEvent::KeyRelease)
            game.frames.keys.releaseAll(); // the plus is a 4 again where Shift was let go first
        else if (const Key key = keyOf(keyEvent); key != Key::count)
            game.frames.keys.press(key);
    }
    return QObject::eventFilter(object, event);
}

void prepareFont(double enlargement)
{
    QFont font = QGuiApplication::font();
    font.setPixelSize(qRound(QFontInfo(font).pixelSize() * enlargement));
    font.setFamilies({"Noto Sans"});
    QGuiApplication::setFont(font);
}

void followLanguage(Language &language)
{
    language.onLanguageChanged.push_back([&language](int) {
        QFont font = QGuiApplication::font();
        font.setFamilies({QString::fromStdString(language.defaultFont), "Noto Sans"});
        QGuiApplication::setFont(font);
        QGuiApplication::setLayoutDirection(language.isFontLTR ? Qt::LeftToRight : Qt::RightToLeft);
    });
}
