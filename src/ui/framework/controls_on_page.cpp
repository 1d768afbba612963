#include "ui/framework/controls_on_page.h"

#include "ui/framework/control.h"

#include <QGuiApplication>
#include <QQuickWindow>

#include <algorithm>
#include <cmath>
#include <limits>
#include <set>

static bool isList(const QQuickItem &item) { return item.inherits("QQuickItemView"); }

static int rowsOf(const QQuickItem &list) { return list.property("count").toInt(); }

/// A row of a list. Those far from what is seen aren't there.
static QQuickItem *rowOf(QQuickItem &list, int number)
{
    QQuickItem *row = nullptr;
    QMetaObject::invokeMethod(&list, "itemAtIndex", Q_RETURN_ARG(QQuickItem *, row), Q_ARG(int, number));
    return row;
}

/// What stands in an item, in its order. The rows of a list are its children in the order in which they were made.
static QList<QQuickItem *> partsOf(QQuickItem &item)
{
    if (!isList(item))
        return item.childItems();
    QList<QQuickItem *> rows;
    for (int number = 0; number < rowsOf(item); ++number)
        if (QQuickItem *row = rowOf(item, number))
            rows.append(row);
    return rows;
}

static void collectControls(QQuickItem &item, QList<QQuickItem *> &controls)
{
    if (!item.isVisible() || !item.isEnabled())
        return;
    if (item.activeFocusOnTab())
        controls.append(&item);
    for (QQuickItem *part : partsOf(item))
        collectControls(*part, controls);
}

QList<QQuickItem *> controlsOf(QQuickItem &item)
{
    QList<QQuickItem *> controls;
    collectControls(item, controls);
    return controls;
}

Button *buttonOf(const QQuickItem &control) { return control.property("control").value<Button *>(); }

bool takesText(const QQuickItem &control) { return control.flags().testFlag(QQuickItem::ItemAcceptsInputMethod); }

static QRectF sceneArea(const QQuickItem &item) { return item.mapRectToScene({0, 0, item.width(), item.height()}); }

/// How far a control lies in a direction. What stands in the same line or column comes first, unless it is much further
/// away. Of several below a wide one the first comes first. Infinite when it lies elsewhere.
static qreal distance(const QRectF &from, const QRectF &to, const QPointF &direction)
{
    const QPointF way = to.center() - from.center();
    qreal ahead = std::max(to.left() - from.right(), from.left() - to.right());
    qreal aside = std::max(to.top() - from.bottom(), from.top() - to.bottom());
    qreal apart = std::abs(way.y());
    if (direction.x() == 0) {
        std::swap(ahead, aside);
        const qreal half = std::min(from.width(), to.width()) / 2;
        const qreal start = QGuiApplication::isRightToLeft() ? from.right() - half : from.left() + half;
        apart = std::abs(to.center().x() - start);
    }
    constexpr qreal otherLine = 200;
    return ahead < 0 || QPointF::dotProduct(way, direction) <= 0
               ? std::numeric_limits<qreal>::infinity()
               : ahead + (aside > 0 ? otherLine + 3 * aside : 0) + apart / 100;
}

/// What a line has scrolled out at its end is beside that line alone.
static bool canBeBeside(const QQuickItem &control, const QQuickItem &from)
{
    const QRectF here = sceneArea(from), there = sceneArea(control);
    return isInSight(control) || (here.top() < there.bottom() && there.top() < here.bottom());
}

static QQuickItem *nearestControl(QQuickItem &stage, const QQuickItem &from, const QPointF &direction)
{
    qreal least = std::numeric_limits<qreal>::infinity();
    QQuickItem *nearest = nullptr;
    for (QQuickItem *control : controlsOf(stage))
        if (const qreal away = distance(sceneArea(from), sceneArea(*control), direction);
            away < least && !control->property("isAside").toBool() &&
            (direction.x() == 0 || canBeBeside(*control, from))) {
            least = away;
            nearest = control;
        }
    return nearest;
}

static QQuickItem *listAround(const QQuickItem &control)
{
    QQuickItem *around = control.parentItem();
    while (around && !isList(*around))
        around = around->parentItem();
    return around;
}

/// The first control that comes in a list from one of its rows on, forwards or backwards. The list scrolls to rows that
/// aren't there.
static QQuickItem *controlFrom(QQuickItem &list, int number, int step)
{
    constexpr int justIntoSight = 4;
    for (; number >= 0 && number < rowsOf(list); number += step) {
        if (!rowOf(list, number))
            QMetaObject::invokeMethod(&list, "positionViewAtIndex", Q_ARG(int, number), Q_ARG(int, justIntoSight));
        if (QQuickItem *row = rowOf(list, number))
            if (const auto controls = controlsOf(*row); !controls.isEmpty())
                return step > 0 ? controls.first() : controls.last();
    }
    return nullptr;
}

static int numberOfRow(QQuickItem &list, const QQuickItem &control)
{
    for (int number = 0; number < rowsOf(list); ++number)
        if (const QQuickItem *row = rowOf(list, number); row && (row == &control || row->isAncestorOf(&control)))
            return number;
    return rowsOf(list);
}

/// What the keyboard goes through. A listener passes by pictures that lead where one before them has led: to the news
/// of a country, which stand beside each sentence about it.
static QList<QQuickItem *> stopsOn(QQuickItem &stage, const QQuickItem &from)
{
    QList<QQuickItem *> all = controlsOf(stage);
    std::set<QString> known;
    if (stage.property("isSpoken").toBool())
        all.removeIf([&](const QQuickItem *control) {
            return control->property("isAside").toBool() &&
                   !known.insert(control->property("spoken").toString()).second && control != &from;
        });
    return all;
}

static QQuickItem *neighbour(QQuickItem &stage, const QQuickItem &from, int step)
{
    const QList<QQuickItem *> all = stopsOn(stage, from);
    if (all.isEmpty())
        return nullptr;
    const qsizetype place = std::max(all.indexOf(&from), step > 0 ? qsizetype(-1) : 0);
    QQuickItem *next = all[(place + step + all.size()) % all.size()];
    QQuickItem *here = listAround(from), *there = listAround(*next);
    if (here == there)
        return next;
    QQuickItem *further = here ? controlFrom(*here, numberOfRow(*here, from) + step, step) : nullptr;
    return further ? further : there ? controlFrom(*there, step > 0 ? 0 : rowsOf(*there) - 1, step) : next;
}

struct Axis {
    const char *place, *origin, *length;
    qreal (QQuickItem::*seen)() const;
};
static constexpr Axis upright{"contentY", "originY", "contentHeight", &QQuickItem::height};
static constexpr Axis sideways{"contentX", "originX", "contentWidth", &QQuickItem::width};

/// Moves the content of a list or page, but not beyond its ends; whether it could. A list that has lost rows may begin
/// far below 0.
static bool scroll(QQuickItem &flickable, qreal by, const Axis &axis = upright)
{
    const qreal first = flickable.property(axis.origin).toReal();
    const qreal last = first + std::max(0., flickable.property(axis.length).toReal() - (flickable.*axis.seen)());
    const qreal now = flickable.property(axis.place).toReal(), then = std::clamp(now + by, first, last);
    flickable.setProperty(axis.place, then);
    return then != now;
}

static bool isFlickable(const QQuickItem &item) { return item.inherits("QQuickFlickable"); }

/// What must be scrolled until a line from one place to another can be seen, at least its beginning.
static qreal wayIntoSight(qreal from, qreal to, qreal end)
{
    return from < 0 ? from : to > end ? std::min(to - end, from) : 0;
}

void scrollTo(const QQuickItem &item)
{
    for (QQuickItem *around = item.parentItem(); around; around = around->parentItem()) {
        if (!isFlickable(*around))
            continue;
        const QRectF area = item.mapRectToItem(around, {0, 0, item.width(), item.height()});
        scroll(*around, wayIntoSight(area.top(), area.bottom(), around->height()));
        scroll(*around, wayIntoSight(area.left(), area.right(), around->width()), sideways);
    }
}

QRectF visibleArea(const QQuickItem &item)
{
    QRectF area = sceneArea(item);
    for (const QQuickItem *around = item.parentItem(); around; around = around->parentItem())
        if (around->clip())
            area &= sceneArea(*around);
    return area;
}

bool isInSight(const QQuickItem &item)
{
    constexpr qreal enough = 40;
    const QSizeF seen = visibleArea(item).size();
    return seen.height() >= std::min(item.height() / 2, enough) && seen.width() >= std::min(item.width() / 2, enough);
}

QQuickItem *nearestInSight(const QQuickItem &item)
{
    const QPointF from = sceneArea(item).center();
    const auto way = [&](QQuickItem *control) {
        constexpr qreal cutOff = 1000;
        const QRectF area = sceneArea(*control);
        return (area.center() - from).manhattanLength() + (visibleArea(*control) == area ? 0 : cutOff);
    };
    for (QQuickItem *around = item.parentItem(); around; around = around->parentItem()) {
        if (!isFlickable(*around) && around->parentItem())
            continue;
        QList<QQuickItem *> all = controlsOf(*around);
        all.removeIf([](const QQuickItem *control) { return !isInSight(*control); });
        if (const auto nearest = std::ranges::min_element(all, {}, way); nearest != all.end())
            return *nearest;
    }
    return nullptr;
}

/// Scrolls the lists and pages in sight by a part of their height; whether any moved. The head of a page leaves before
/// the rows of its list move, and comes back after them.
static bool scrollAll(QQuickItem &item, qreal pages)
{
    if (!item.isVisible())
        return false;
    const auto scrollThis = [&] { return isFlickable(item) && scroll(item, pages * item.height()); };
    if (pages > 0 && scrollThis())
        return true;
    bool hasMoved = false;
    for (QQuickItem *child : item.childItems())
        hasMoved |= scrollAll(*child, pages);
    return hasMoved || (pages < 0 && scrollThis());
}

static QPointF directionOf(int key)
{
    switch (key) {
    case Qt::Key_Left: return {-1, 0};
    case Qt::Key_Right: return {1, 0};
    case Qt::Key_Up: return {0, -1};
    case Qt::Key_Down: return {0, 1};
    default: return {};
    }
}

bool moveByTab(QQuickItem &stage, const QKeyEvent &key)
{
    const bool isBack = key.key() == Qt::Key_Backtab || key.modifiers() & Qt::ShiftModifier;
    const QQuickItem *focused = stage.window()->activeFocusItem();
    if (!focused || (key.key() != Qt::Key_Tab && key.key() != Qt::Key_Backtab) ||
        key.modifiers() & (Qt::ControlModifier | Qt::AltModifier))
        return false;
    if (QQuickItem *next = neighbour(stage, *focused, isBack ? -1 : 1))
        next->forceActiveFocus(isBack ? Qt::BacktabFocusReason : Qt::TabFocusReason);
    return true;
}

bool moveByArrow(QQuickItem &stage, const QKeyEvent &key)
{
    const QPointF direction = directionOf(key.key());
    const QQuickItem *focused = stage.window()->activeFocusItem();
    if (key.key() == Qt::Key_PageUp || key.key() == Qt::Key_PageDown)
        scrollAll(stage, key.key() == Qt::Key_PageUp ? -0.8 : 0.8);
    else if (direction.isNull())
        return false;
    else if (QQuickItem *nearest = focused ? nearestControl(stage, *focused, direction) : nullptr)
        nearest->forceActiveFocus(Qt::TabFocusReason);
    else
        scrollAll(stage, 0.3 * direction.y());
    return true;
}
