#include "ui/framework/game_window.h"

#include "ui/framework/picture_provider.h"
#include "ui/framework/screen.h"
#include "ui/framework/stage_item.h"

#include <QDirIterator>
#include <QFontInfo>
#include <QGuiApplication>
#include <QKeyEvent>
#include <QQmlComponent>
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
    connect(&window, &QQuickWindow::activeFocusItemChanged, this, [this] {
        if (shownPage && keyboardInUse && window.activeFocusItem())
            scrollTo(*window.activeFocusItem());
    });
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

static bool canHaveFocus(const QQuickItem *control)
{
    return control && control->activeFocusOnTab() && control->isVisible();
}

/// What has the focus stays within the keyboard's reach, says Qt; so it gives the focus away meanwhile.
void GameWindow::letTextsBeReached(bool isSpoken)
{
    if (isSpoken == window.rootObject()->property("isSpoken").toBool())
        return;
    const QPointer<QQuickItem> focused = window.activeFocusItem();
    window.rootObject()->forceActiveFocus();
    window.rootObject()->setProperty("isSpoken", isSpoken);
    if (canHaveFocus(focused))
        focused->forceActiveFocus(Qt::OtherFocusReason);
}

void GameWindow::tick(double elapsedSeconds)
{
    game.frames.tick(elapsedSeconds);
    letTextsBeReached(game.platform.isScreenReaderOn());
    map->hasMotion = window.rootObject()->property("hasMotion").toBool();
    showActivePage();
    showPlace();
    markFocus();
    voice.follow(window.activeFocusItem(), shownPage ? shownPage->property("message").value<QQuickItem *>() : nullptr);
}

static bool takesText(const QQuickItem &control)
{
    return control.flags().testFlag(QQuickItem::ItemAcceptsInputMethod);
}

/// Follows the control with the focus while the player uses the keyboard. A line to type is always marked.
void GameWindow::markFocus()
{
    auto *frame = window.rootObject()->property("focusFrame").value<QQuickItem *>();
    const QQuickItem *focused = window.activeFocusItem();
    const bool isMarked = canHaveFocus(focused) && (keyboardInUse || takesText(*focused));
    const QRectF area = isMarked ? visibleArea(*focused) : QRectF();
    frame->setVisible(!area.isEmpty());
    constexpr int around = 5;
    frame->setPosition(area.topLeft() - QPointF(around, around));
    frame->setSize(area.size() + 2 * QSizeF(around, around));
}

/// All QML files of the program, by their names alone.
static QString fileNamed(const QString &name)
{
    static const auto files = [] {
        QHash<QString, QString> byName;
        for (QDirIterator file(":/qt/qml/Quorvant", {"*.qml"}, QDir::Files, QDirIterator::Subdirectories);
             file.hasNext();) {
            file.next();
            byName.insert(file.fileInfo().baseName(), "qrc" + file.filePath());
        }
        return byName;
    }();
    return files.value(name);
}

QQuickItem *GameWindow::add(const QString &qmlFile, QVariantMap properties, const char *layer)
{
    const QString file = fileNamed(qmlFile);
    if (file.isEmpty())
        return nullptr;
    QQmlComponent component(window.engine(), QUrl(file));
    if (!component.isReady()) {
        qWarning().noquote() << component.errorString();
        return nullptr;
    }
    // With its size from the beginning, a page is arranged before it is seen.
    properties.insert("parent", window.rootObject()->property(layer));
    auto *item = qobject_cast<QQuickItem *>(component.createWithInitialProperties(properties));
    item->setParent(window.rootObject());
    return item;
}

/// A page stays for the next time, until others have been opened since.
QQuickItem *GameWindow::pageOf(Screen &screen)
{
    constexpr std::size_t most = 16;
    const auto known = std::ranges::find(pages, &screen, [](const auto &page) { return page.first; });
    if (known != pages.end())
        std::rotate(known, known + 1, pages.end());
    else
        pages.emplace_back(&screen, makePage(screen));
    if (pages.size() > most) {
        if (QQuickItem *oldest = pages.front().second)
            oldest->deleteLater();
        pages.erase(pages.begin());
    }
    return pages.back().second;
}

QQuickItem *GameWindow::makePage(Screen &screen)
{
    QQmlEngine::setObjectOwnership(&screen, QQmlEngine::CppOwnership);
    const bool hasOwnPage = !fileNamed(nameOf(screen.name())).isEmpty();
    QVariantMap properties{{"screen", QVariant::fromValue(&screen)}};
    if (screen.name() != To::showGameMainScreen) // the map has no head
        properties["head"] = properties["screen"];
    QQuickItem *page = add(hasOwnPage ? nameOf(screen.name()) : screen.sharedPage(), properties, "pageLayer");
    if (page && page->metaObject()->indexOfMethod("scrollUp()") >= 0)
        connect(&screen, &Screen::fastScrollUp, page, [page] { QMetaObject::invokeMethod(page, "scrollUp"); });
    for (int i = 0; page && i < screen.metaObject()->propertyCount(); ++i)
        if (const auto *list = screen.metaObject()->property(i).read(&screen).value<List *>())
            connect(list, &List::moved, page, [this, list] { movedAt[list] = game.frames.time(); });
    return page;
}

static Button *buttonOf(const QQuickItem *control) { return control->property("control").value<Button *>(); }

/// Where the keyboard begins: where the screen says, else at the next step, else with what the page is about.
static QQuickItem *firstControl(const Screen &screen, QQuickItem &page)
{
    const QList<QQuickItem *> all = controlsOf(page);
    const Button *start = screen.keyboardStart();
    const auto first = std::ranges::find_if(all, [start](auto *control) {
        return start ? buttonOf(control) == start : control->property("isNext").toBool();
    });
    if (first != all.end())
        return *first;
    auto *mainPart = page.property("mainPart").value<QQuickItem *>();
    return mainPart ? controlsOf(*mainPart).value(0, all.value(0)) : all.value(0);
}

/// A list that was filled anew took the focus along with the row that had it, or what had it is hidden now.
static bool hasLostFocus(const QQuickWindow &window)
{
    const QQuickItem *focused = window.activeFocusItem();
    return focused && !canHaveFocus(focused);
}

/// It can be moved on the main screen. The briefing and the end, too, have loaded the rows of the country whose turn it
/// is. Between two players at this device it doesn't show where the last one has been busy.
void GameWindow::showMap(To screen)
{
    if (screen == To::showGameMainScreen)
        map->open();
    else
        map->close();
    if (screen == To::popEnterGameMessage || screen == To::showGameEnd)
        map->showGame();
    if (screen == To::showGameStartScreen || screen == To::showGameMultiplayerLobby)
        map->leaveGame();
}

/// Pictures and pages that are gone leave gaps in the heap, which would stay with the program for good.
static void giveBackMemory()
{
#ifdef __GLIBC__
    malloc_trim(0);
#endif
}

/// A list gets its rows after its page has opened, and a next step can appear at any time. The keyboard follows there
/// as long as the player has not moved it.
bool GameWindow::isTimeToFollow()
{
    constexpr int framesToFill = 3, betweenLooks = 20;
    ++framesShown;
    return framesShown == framesToFill || (keyboardInUse && framesShown % betweenLooks == 0);
}

/// Remembers where the player stood on the page that he leaves, and finds that place again when he comes back from a
/// choice or a message.
void GameWindow::follow(const Screen &screen)
{
    if (QQuickItem *focused = window.activeFocusItem(); focused && !way.empty()) {
        way.back().focused = focused;
        way.back().button = buttonOf(focused);
    }
    if (screen.name() == To::showGameMainScreen || screen.name() == To::showGameStartScreen)
        way.clear();
    const auto known = std::ranges::find(way, &screen, &Step::screen);
    if (known == way.end())
        way.push_back({&screen, nullptr, nullptr});
    else
        way.erase(known + 1, way.end());
}

/// What a page has to say, as soon as that can be read.
static QQuickItem *heardFirst(const QQuickItem &page) { return page.property("heardFirst").value<QQuickItem *>(); }

/// A listener begins with what the page has to say, and goes on where he left. The map and the start screen have
/// nothing to say before their next step.
QQuickItem *GameWindow::startOn(const Screen &screen, QQuickItem &page) const
{
    QQuickItem *heard = heardFirst(page);
    if (!game.platform.isScreenReaderOn() || !canHaveFocus(heard))
        return firstControl(screen, page);
    const auto &[_, focused, button] = way.back();
    if (canHaveFocus(focused))
        return focused;
    const QList<QQuickItem *> all = controlsOf(page);
    const auto again = std::ranges::find_if(all, [&](auto *control) { return button && buttonOf(control) == button; });
    return again == all.end() ? heard : *again;
}

void GameWindow::showActivePage()
{
    Screen *screen = game.screens.active();
    QQuickItem *page = screen ? pageOf(*screen) : nullptr;
    const auto focusFirst = [&] {
        firstFocus = startOn(*screen, *page);
        firstHeard = heardFirst(*page);
        if (firstFocus)
            firstFocus->forceActiveFocus(keyboardInUse ? Qt::TabFocusReason : Qt::OtherFocusReason);
    };
    if (page == shownPage) {
        if (window.activeFocusItem() != firstFocus)
            firstFocus = nullptr;
        if (page && (hasLostFocus(window) || ((isTimeToFollow() || firstHeard != heardFirst(*page)) && firstFocus)))
            focusFirst();
        constexpr int framesToSettle = 10;
        if (page && framesShown <= framesToSettle && firstFocus && takesText(*firstFocus))
            scrollTo(*firstFocus); // a page begins at its top, but shows where to type
        return;
    }
    if (screen) {
        follow(*screen);
        map->setFreePart(freePartBeside(page)); // a game begins with the player's country in it
        showMap(screen->name());
    }
    if (screen && screen->name() == To::showGamePassTurn)
        giveBackMemory();
    if (shownPage)
        shownPage->setVisible(false);
    shownPage = nullptr; // a page begins at its top, wherever its first control stands
    if (!page)
        return;
    page->setVisible(true);
    focusFirst();
    shownPage = page;
    framesShown = 0;
}

/// What a page leaves free of the map; all of it where too little would be left to see anything.
QRectF GameWindow::freePartBeside(const QQuickItem *page) const
{
    constexpr double least = 150;
    const QRectF whole({}, map->size()), beside = page ? page->property("mapPart").toRectF() : whole;
    return std::min(beside.width(), beside.height()) < least ? whole : beside;
}

/// The map lies so that the place that a page is about can be seen beside it. Behind a page about no place it stays,
/// and so it is where the player has moved it when he comes back from the menu.
void GameWindow::showPlace()
{
    const QRectF freePart = freePartBeside(shownPage);
    if (freePart != std::exchange(freePartOfMap, freePart)) {
        map->setFreePart(freePart);
        shownPlace = 0;
    }
    const Screen *screen = game.screens.active();
    const int place = screen ? screen->placeOnMap() : 0;
    if (place != 0 && place != std::exchange(shownPlace, place))
        map->showPlace(place);
}

static Key keyOf(const QKeyEvent &event)
{
    switch (event.key()) {
    case Qt::Key_Escape:
    case Qt::Key_Back: return Key::Back;
    case Qt::Key_Plus:
    case Qt::Key_Equal: return Key::ZoomIn; // on many keyboards the key of the plus
    case Qt::Key_Minus: return Key::ZoomOut;
    case Qt::Key_A: return Key::A;
    case Qt::Key_F1: return Key::F1;
    case Qt::Key_H: return Key::H;
    case Qt::Key_S: return Key::S;
    default: return Key::count;
    }
}

/// This month's orders have been in memory only. A system that is short of it ends programs that nobody sees.
void GameWindow::store()
{
    game.online.storeTurn();
    game.saves.Save();
}

static const QQuickItem *controlAt(QQuickItem &page, QPointF place)
{
    const QList<QQuickItem *> all = controlsOf(page); // a button stands behind its row
    const auto last = std::find_if(all.rbegin(), all.rend(),
                                   [place](auto *control) { return visibleArea(*control).contains(place); });
    return last == all.rend() ? nullptr : *last;
}

/// The control under the pointer or, for Enter and Space, the one with the focus.
const QQuickItem *GameWindow::pressedBy(const QEvent &event) const
{
    if (event.type() == QEvent::KeyPress) {
        const int key = static_cast<const QKeyEvent &>(event).key();
        const QQuickItem *focused = window.activeFocusItem();
        const bool isTyping = focused && takesText(*focused);
        return key == Qt::Key_Return || key == Qt::Key_Enter || (key == Qt::Key_Space && !isTyping) ? focused : nullptr;
    }
    const auto place = placeOf(event, QEventPoint::Pressed);
    return place && shownPage ? controlAt(*shownPage, *place) : nullptr;
}

/// One press, one order. What a double click or a held key presses on a page that has just opened, or in a list that
/// has just lost or gained rows or buttons, was meant for what stood there before.
bool GameWindow::comesTooSoon(const QEvent &event) const
{
    const auto *key = event.type() == QEvent::KeyPress ? static_cast<const QKeyEvent *>(&event) : nullptr;
    const Screen *screen = game.screens.active();
    const double timeToLook = screen ? screen->timeToLook() : 0;
    const bool isNew = screen && screen->openFor() < timeToLook;
    if (key && keyOf(*key) == Key::Back)
        return presses.isRepeat(*key) || (isNew && !screen->countsEscapes());
    const QQuickItem *control = pressedBy(event);
    // the second half of a slow double click, on a page that the first has opened
    if (control && !key && screen && screen->openFor() <= presses.sinceLast() && presses.goOnWith(event, 0.5))
        return true;
    if (!control || isNew || (key && presses.isRepeat(*key)) || (presses.goOnWith(event) && !takesText(*control)))
        return control;
    const auto move = movedAt.find(listOf(buttonOf(control)));
    return move != movedAt.end() && game.frames.time() - move->second < timeToLook;
}

static bool movesFocus(const QKeyEvent &event)
{
    constexpr int keys[] = {Qt::Key_Tab, Qt::Key_Backtab, Qt::Key_Left, Qt::Key_Right, Qt::Key_Up, Qt::Key_Down};
    return std::ranges::find(keys, event.key()) != std::end(keys);
}

bool GameWindow::eventFilter(QObject *object, QEvent *event)
{
    const bool isTooSoon = comesTooSoon(*event);
    presses.remember(*event);
    if (isTooSoon)
        return true;
    if (event->type() == QEvent::Close)
        store();
    else if (event->type() == QEvent::MouseMove)
        window.rootObject()->setProperty("pointerRests", false);
    else if (event->type() == QEvent::MouseButtonPress || event->type() == QEvent::TouchBegin) {
        keyboardInUse = false;
        game.frames.keys.press(Key::Touch);
    } else if (event->type() == QEvent::FocusOut)
        game.frames.keys.releaseAll();
    else if (event->type() == QEvent::KeyPress || event->type() == QEvent::KeyRelease) {
        const auto &keyEvent = static_cast<QKeyEvent &>(*event);
        const bool wasMarked = std::exchange(keyboardInUse, true);
        window.rootObject()->setProperty("pointerRests", true);
        const bool isPress = event->type() == QEvent::KeyPress;
        if (const QQuickItem *focused = window.activeFocusItem();
            isPress && !wasMarked && !game.platform.isScreenReaderOn() && movesFocus(keyEvent) &&
            canHaveFocus(focused) && !takesText(*focused)) {
            scrollTo(*focused);
            return true; // the first press shows where the keyboard stands
        }
        if (isPress && moveByTab(*window.rootObject(), keyEvent))
            return true;
        if (keyEvent.isAutoRepeat())
            ; // it is held already
        else if (const Key key = keyOf(keyEvent); !isPress)
            game.frames.keys.releaseAll(); // the plus is a 4 again where Shift was let go first
        else if (key != Key::count)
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
