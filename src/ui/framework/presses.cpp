#include "ui/framework/presses.h"

#include "ui/framework/controls_on_page.h"
#include "ui/framework/screen.h"

#include <QMetaProperty>
#include <QQuickWindow>

#include <algorithm>
#include <cmath>
#include <optional>

Key keyOf(const QKeyEvent &event)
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

bool isEnterOrSpace(int key) { return key == Qt::Key_Return || key == Qt::Key_Enter || key == Qt::Key_Space; }

static int keyIn(const QEvent &event)
{
    return event.type() == QEvent::KeyPress ? static_cast<const QKeyEvent &>(event).key() : 0;
}

/// Where a finger or button is pressed or let go; nothing for other events.
static std::optional<QPointF> placeOf(const QEvent &event, QEventPoint::State change)
{
    if (event.isPointerEvent())
        for (const QEventPoint &point : static_cast<const QPointerEvent &>(event).points())
            if (point.state() == change)
                return point.position();
    return {};
}

void Presses::watch(const Screen &screen)
{
    watcher = std::make_unique<QObject>();
    movedAt.clear();
    for (int i = 0; i < screen.metaObject()->propertyCount(); ++i)
        if (const auto *list = screen.metaObject()->property(i).read(&screen).value<List *>())
            QObject::connect(list, &List::moved, watcher.get(), [this, list] { movedAt[list] = game.frames.time(); });
}

bool Presses::comeTooSoon(const QEvent &event)
{
    const bool result = isTooSoon(event);
    remember(event);
    return result;
}

bool Presses::isTooSoon(const QEvent &event) const
{
    const auto *keyPress = event.type() == QEvent::KeyPress ? static_cast<const QKeyEvent *>(&event) : nullptr;
    const Screen *screen = game.screens.active();
    if (!screen)
        return false;
    const bool isNew = screen->openFor() < screen->timeToLook(), isHeld = keyPress && isRepeat(*keyPress);
    if (keyPress && keyOf(*keyPress) == Key::Back)
        return isHeld || (isNew && !screen->countsEscapes());
    const QQuickItem *control = pressedBy(event);
    if (!control || isNew || isHeld)
        return control;
    const auto move = movedAt.find(listOf(buttonOf(*control)));
    const double restsFor = move == movedAt.end() ? screen->openFor() : game.frames.time() - move->second;
    if (restsFor < screen->timeToLook())
        return true;
    if (!keyPress && restsFor <= sinceLast())
        return goOnWith(event, 0.5); // a slow double click: its first half has opened the page or moved the list
    return goOnWith(event, 0.25) && !takesText(*control);
}

static const QQuickItem *controlAt(QQuickItem &window, QPointF place)
{
    const QList<QQuickItem *> all = controlsOf(window); // a button stands behind its row
    const auto last = std::find_if(all.rbegin(), all.rend(),
                                   [place](auto *control) { return visibleArea(*control).contains(place); });
    return last == all.rend() ? nullptr : *last;
}

/// The control under the pointer or, for Enter and Space, the one with the focus.
const QQuickItem *Presses::pressedBy(const QEvent &event) const
{
    if (const int pressed = keyIn(event)) {
        const QQuickItem *focused = window.activeFocusItem();
        const bool isTyped = pressed == Qt::Key_Space && focused && takesText(*focused);
        return isEnterOrSpace(pressed) && !isTyped ? focused : nullptr;
    }
    const auto pressed = placeOf(event, QEventPoint::Pressed);
    return pressed ? controlAt(*window.contentItem(), *pressed) : nullptr;
}

/// A key that is held repeats itself. Not every repeat is marked; but then it comes in the moment of the release
/// before.
bool Presses::isRepeat(const QKeyEvent &press) const
{
    return press.isAutoRepeat() || (keyReleasedAt > 0 && press.timestamp() == keyReleasedAt);
}

double Presses::sinceLast() const { return game.frames.time() - time; }

/// Presses of one key or at one place that follow each other this fast are one: a double click, or impatience. Whoever
/// moves a list on lets go elsewhere.
bool Presses::goOnWith(const QEvent &press, double pause) const
{
    constexpr double nearby = 10;
    const QPointF way = placeOf(press, QEventPoint::Pressed).value_or(place) - place;
    return keyIn(press) == key && way.manhattanLength() < nearby && sinceLast() < pause;
}

static bool isSwinging(const QQuickItem *item)
{
    return item && (item->property("flicking").toBool() || isSwinging(item->parentItem()));
}

void Presses::remember(const QEvent &event)
{
    const auto pressed = placeOf(event, QEventPoint::Pressed);
    if (event.type() == QEvent::KeyPress || pressed) {
        key = keyIn(event);
        place = pressed.value_or(QPointF());
        time = game.frames.time();
        const bool isFurtherFinger = event.type() == QEvent::TouchUpdate;
        hasStoppedList = isSwinging(pressedBy(event)) || (hasStoppedList && isFurtherFinger);
    } else if (event.type() == QEvent::KeyRelease)
        keyReleasedAt = static_cast<const QKeyEvent &>(event).timestamp();
    else if (const auto released = placeOf(event, QEventPoint::Released))
        place = *released;
}

/// Whoever moves a switch to its other end wants to press it.
static bool isSwipe(const QQuickItem &button, QPointF way)
{
    constexpr double far = 24;
    const bool isSlide = button.property("checkable").toBool() && std::abs(way.x()) > std::abs(way.y());
    return way.manhattanLength() > far && !isSlide;
}

void Presses::endSwipe(QEvent &event) const
{
    if (event.type() != QEvent::TouchUpdate && event.type() != QEvent::TouchEnd)
        return;
    auto &touch = static_cast<QTouchEvent &>(event);
    for (const QEventPoint &finger : touch.points()) {
        const auto *button = qobject_cast<QQuickItem *>(touch.exclusiveGrabber(finger));
        if (finger.state() != QEventPoint::Released || !button || !button->inherits("QQuickAbstractButton") ||
            !(hasStoppedList || isSwipe(*button, finger.position() - finger.pressPosition())))
            continue;
        QQuickItem *list = button->parentItem(); // it wants to know that the finger has gone
        while (list && !list->filtersChildMouseEvents())
            list = list->parentItem();
        touch.setExclusiveGrabber(finger, list);
    }
}
