#include "ui/framework/focus.h"

#include "ui/framework/controls_on_page.h"
#include "ui/framework/presses.h"
#include "ui/framework/screen.h"

#include <QAccessible>

#include <algorithm>
#include <utility>

Focus::Focus(Game &runningGame, QQuickView &gameWindow) : game(runningGame), window(gameWindow)
{
    connect(&window, &QQuickWindow::activeFocusItemChanged, this, [this] {
        if (isInUse && !pageRests && window.activeFocusItem())
            scrollTo(*window.activeFocusItem());
    });
}

void Focus::follow(QQuickItem &shownPage)
{
    letTextsBeReached();
    if (&shownPage != page)
        enter(shownPage);
    else
        stay();
    ++framesShown;
    mark();
}

/// A row that its list has let go is in no window.
static bool canHaveFocus(const QQuickItem *control)
{
    return control && control->window() && control->activeFocusOnTab() && control->isVisible() && control->isEnabled();
}

/// Texts can have the focus while somebody listens. What has it stays within the keyboard's reach, says Qt; so it gives
/// the focus away meanwhile.
void Focus::letTextsBeReached()
{
    const bool isSpoken = game.platform.isScreenReaderOn();
    if (isSpoken == window.rootObject()->property("isSpoken").toBool())
        return;
    const QPointer<QQuickItem> focused = window.activeFocusItem();
    window.rootObject()->forceActiveFocus();
    window.rootObject()->setProperty("isSpoken", isSpoken);
    if (canHaveFocus(focused))
        focused->forceActiveFocus(Qt::OtherFocusReason);
    if (game.platform.hasVoice())
        first = nullptr; // whoever has switched it on goes on from there
}

static QString wordsOf(QQuickItem *item)
{
    const auto *spoken = item ? QAccessible::queryAccessibleInterface(item) : nullptr;
    return spoken ? spoken->text(QAccessible::Name) : "";
}

/// The open tab of a page that a tab of the same row has opened.
static QQuickItem *tabKept(QQuickItem &newPage, const QQuickItem *page, const QQuickItem *focused)
{
    const bool isOnTab = focused && focused->property("isOpenTab").isValid();
    if (!isOnTab || !page || page->metaObject()->className() != QByteArray(newPage.metaObject()->className()))
        return nullptr;
    const QList<QQuickItem *> all = controlsOf(newPage);
    const auto open = std::ranges::find_if(all, [](auto *control) { return control->property("isOpenTab").toBool(); });
    return open == all.end() ? nullptr : *open;
}

/// Remembers where the player stood on the page that he leaves, and finds that place again when he comes back from a
/// choice or a message.
void Focus::enter(QQuickItem &newPage)
{
    QQuickItem *focused = window.activeFocusItem();
    if (focused && !way.empty()) {
        way.back().focused = focused;
        way.back().button = buttonOf(*focused);
        way.back().words = wordsOf(focused);
        way.back().told = told;
    }
    const Screen *screen = game.screens.active();
    if (screen->name() == To::showGameMainScreen || screen->name() == To::showGameStartScreen)
        way.clear();
    const auto known = std::ranges::find(way, screen, &Step::screen);
    if (known == way.end())
        way.push_back({screen, nullptr, nullptr, {}, {}});
    else
        way.erase(known + 1, way.end());
    QQuickItem *tab = tabKept(newPage, page, focused);
    page = &newPage;
    framesShown = 0;
    begin();
    if (tab)
        put(*tab);
}

static bool isNext(const QQuickItem &control) { return control.property("isNext").toBool(); }
static bool isChosen(const QQuickItem *control) { return control->property("highlighted").toBool(); }

/// What a page has to say, as soon as that can be read.
static QQuickItem *heardFirst(const QQuickItem &page) { return page.property("heardFirst").value<QQuickItem *>(); }

/// What a button stands in that can have the focus, too.
static QQuickItem *rowAround(const QQuickItem *control)
{
    QQuickItem *around = control ? control->parentItem() : nullptr;
    while (around && !around->activeFocusOnTab())
        around = around->parentItem();
    return around;
}

/// A next step can appear at any time. The keyboard follows there as long as the player has not moved it.
void Focus::stay()
{
    constexpr int framesToSettle = 10, betweenLooks = 20;
    const QQuickItem *focused = window.activeFocusItem();
    const bool isTyped = canHaveFocus(focused) && takesText(*focused);
    if (window.size() != std::exchange(size, window.size()) && isTyped)
        framesShown = 0; // a keyboard on the screen has taken half of the window
    if (focused != first)
        first = nullptr;
    const bool isTimeToLook = isInUse && framesShown % betweenLooks == 0;
    // A list that was filled anew took the focus along with the row that had it, or what had it is hidden now.
    const bool isLost = focused && !canHaveFocus(focused);
    if (!isLost)
        row = rowAround(focused);
    if (isLost && game.platform.isScreenReaderOn() && canHaveFocus(row))
        put(*row); // it says what has come of its button
    else if (isLost || (first && (isTimeToLook || firstHeard != heardFirst(*page))))
        begin();
    if (framesShown > framesToSettle)
        comeIntoSight();
    else if (first && beginsInSight(*first))
        scrollTo(*first);
    else if (!first && isTyped)
        scrollTo(*focused);
    told = wordsOf(heard());
}

/// A page begins at its top, but shows where to type, what is read out and, to who uses the keyboard, what Enter is
/// for.
bool Focus::beginsInSight(const QQuickItem &control) const
{
    return takesText(control) || &control == firstHeard ||
           (isInUse && (isNext(control) || isChosen(&control) || &control == placeLeft()));
}

/// The wheel, a finger and the page keys leave behind what has the focus. Enter shall not press what nobody sees. A
/// button that is held down keeps it, however little of it is seen: without it, it would forget the press.
void Focus::comeIntoSight()
{
    const QQuickItem *focused = window.activeFocusItem();
    if (canHaveFocus(focused) && !isInSight(*focused) && !focused->property("pressed").toBool())
        if (QQuickItem *nearest = nearestInSight(*focused))
            put(*nearest);
}

void Focus::begin()
{
    first = start();
    firstHeard = heardFirst(*page);
    if (first)
        put(*first);
}

/// Gives a control the focus while the page stays where it is.
void Focus::put(QQuickItem &control)
{
    pageRests = true;
    control.forceActiveFocus(isInUse ? Qt::TabFocusReason : Qt::OtherFocusReason);
    pageRests = false;
}

/// Where the screen says that the keyboard begins, else the next step; none on a page without.
static QQuickItem *nextStep(const Screen &screen, QQuickItem &page)
{
    const QList<QQuickItem *> all = controlsOf(page);
    const Button *start = screen.keyboardStart();
    const auto next = std::ranges::find_if(
        all, [start](auto *control) { return start ? buttonOf(*control) == start : isNext(*control); });
    return next == all.end() ? nullptr : *next;
}

/// Where the keyboard begins: at the next step, else with what the page is about. There it begins at what is chosen:
/// Enter keeps it.
static QQuickItem *firstControl(const Screen &screen, QQuickItem &page)
{
    if (QQuickItem *next = nextStep(screen, page))
        return next;
    auto *mainPart = page.property("mainPart").value<QQuickItem *>();
    const QList<QQuickItem *> main = mainPart ? controlsOf(*mainPart) : QList<QQuickItem *>();
    const auto chosen = std::ranges::find_if(main, isChosen);
    return chosen != main.end() ? *chosen : main.value(0, controlsOf(page).value(0));
}

/// What had the focus when the player left the page; none if it is gone.
static QQuickItem *leftBehind(QQuickItem &page, QQuickItem *focused, const Button *button)
{
    if (canHaveFocus(focused))
        return focused;
    const QList<QQuickItem *> all = controlsOf(page);
    const auto again =
        std::ranges::find_if(all, [button](auto *control) { return button && buttonOf(*control) == button; });
    return again == all.end() ? nullptr : *again;
}

/// What can be heard of what the page has to say; none while nobody listens.
QQuickItem *Focus::heard() const
{
    QQuickItem *first = heardFirst(*page);
    return game.platform.isScreenReaderOn() && canHaveFocus(first) ? first : nullptr;
}

/// The game's own voice says the title, and what has just been chosen, together with the next choice.
bool Focus::hearsOfChoices() const { return game.platform.hasVoice() && page->property("isToChoose").toBool(); }

QQuickItem *Focus::justChosen() const
{
    if (!page || !hearsOfChoices() || !saysTheSame())
        return nullptr;
    const Step &step = way.back();
    QQuickItem *left = leftBehind(*page, step.focused, step.button);
    return left != window.activeFocusItem() && wordsOf(left) != step.words ? left : nullptr;
}

/// Not when the page has something else to say now: of another report, another vote, another country.
bool Focus::saysTheSame() const { return heard() && wordsOf(heard()) == way.back().told; }

/// A listener goes on where he left, unless the page has something else to say now.
QQuickItem *Focus::placeLeft() const
{
    const Step &step = way.back();
    return saysTheSame() || step.screen->staysInPlace() ? leftBehind(*page, step.focused, step.button) : nullptr;
}

/// A listener begins with what the page has to say. The map and the start screen have nothing to say before their next
/// step.
QQuickItem *Focus::start() const
{
    const Step &step = way.back();
    if (QQuickItem *next = hearsOfChoices() ? nextStep(*step.screen, *page) : nullptr)
        return next;
    if (QQuickItem *left = placeLeft())
        return left;
    if (heard() && !hearsOfChoices())
        return heard();
    QQuickItem *near = step.focused && step.screen->staysInPlace() ? nearestInSight(*step.focused) : nullptr;
    return near ? near : firstControl(*step.screen, *page);
}

/// Puts the frame around the control with the focus while the player uses the keyboard. A line to type is always
/// marked.
void Focus::mark()
{
    auto *frame = window.rootObject()->property("focusFrame").value<QQuickItem *>();
    const QQuickItem *focused = window.activeFocusItem();
    const bool isMarked = canHaveFocus(focused) && (isInUse || takesText(*focused));
    const QRectF area = isMarked ? visibleArea(*focused) : QRectF();
    frame->setVisible(!area.isEmpty());
    constexpr int around = 5;
    frame->setPosition(area.topLeft() - QPointF(around, around));
    frame->setSize(area.size() + 2 * QSizeF(around, around));
}

static bool isArrowOrTab(const QKeyEvent &event)
{
    constexpr int keys[] = {Qt::Key_Tab, Qt::Key_Backtab, Qt::Key_Left, Qt::Key_Right, Qt::Key_Up, Qt::Key_Down};
    return std::ranges::find(keys, event.key()) != std::end(keys);
}

/// Everybody sees the next step, and that Enter is for it. What else it would press is shown first.
static bool isBlindPress(const QKeyEvent &event, const QQuickItem &focused)
{
    return isEnterOrSpace(event.key()) && !isNext(focused);
}

bool Focus::takes(const QKeyEvent &event)
{
    const bool wasMarked = std::exchange(isInUse, true);
    if (event.type() != QEvent::KeyPress)
        return false;
    const QQuickItem *focused = window.activeFocusItem();
    const bool onlyShowsIt = !wasMarked && !game.platform.isScreenReaderOn() && canHaveFocus(focused) &&
                             !takesText(*focused) && (isArrowOrTab(event) || isBlindPress(event, *focused));
    if (!onlyShowsIt)
        return moveByTab(*window.rootObject(), event);
    scrollTo(*focused);
    return true;
}
