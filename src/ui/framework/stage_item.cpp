#include "ui/framework/stage_item.h"

#include <QGuiApplication>
#include <QQuickWindow>

#include <cmath>
#include <limits>

StageItem::StageItem()
{
    connect(qGuiApp, &QGuiApplication::layoutDirectionChanged, this, &StageItem::directionChanged);
}

bool StageItem::runsRightToLeft() const { return QGuiApplication::layoutDirection() == Qt::RightToLeft; }

int StageItem::fontSize() const { return QGuiApplication::font().pixelSize(); }

static void collectControls(QQuickItem &item, QList<QQuickItem *> &controls)
{
    if (!item.isVisible() || !item.isEnabled())
        return;
    if (item.activeFocusOnTab())
        controls.append(&item);
    for (QQuickItem *child : item.childItems())
        collectControls(*child, controls);
}

QList<QQuickItem *> controlsOf(QQuickItem &item)
{
    QList<QQuickItem *> controls;
    collectControls(item, controls);
    return controls;
}

static QRectF sceneArea(const QQuickItem &item) { return item.mapRectToScene({0, 0, item.width(), item.height()}); }

/// How far a control lies in a direction; sideways distance counts more. Infinite when it lies elsewhere.
static qreal distance(const QRectF &from, const QRectF &to, const QPointF &direction)
{
    const QPointF way = to.center() - from.center();
    const qreal ahead = QPointF::dotProduct(way, direction);
    const qreal aside = std::abs(way.x() * direction.y()) + std::abs(way.y() * direction.x());
    const bool isBeyond = direction.x() != 0 ? !(to.left() < from.right() && to.right() > from.left())
                                             : !(to.top() < from.bottom() && to.bottom() > from.top());
    return isBeyond && ahead > 0 ? ahead + 3 * aside : std::numeric_limits<qreal>::infinity();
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

void StageItem::keyPressEvent(QKeyEvent *event)
{
    const QPointF direction = directionOf(event->key());
    QQuickItem *focused = window()->activeFocusItem();
    event->setAccepted(!direction.isNull() && focused);
    if (!event->isAccepted())
        return;
    qreal least = std::numeric_limits<qreal>::infinity();
    QQuickItem *nearest = nullptr;
    for (QQuickItem *control : controlsOf(*this))
        if (const qreal away = distance(sceneArea(*focused), sceneArea(*control), direction); away < least) {
            least = away;
            nearest = control;
        }
    if (nearest)
        nearest->forceActiveFocus(Qt::TabFocusReason);
}

/// Scrolls every list and page around an item until the item is inside.
static void scrollTo(QQuickItem *item)
{
    for (QQuickItem *around = item ? item->parentItem() : nullptr; around; around = around->parentItem()) {
        if (!around->inherits("QQuickFlickable"))
            continue;
        const qreal top = item->mapToItem(around, {0, 0}).y();
        const qreal below = top + item->height() - around->height();
        const qreal shift = top < 0 ? top : below > 0 ? std::min(below, top) : 0;
        if (shift != 0)
            around->setProperty("contentY", around->property("contentY").toReal() + shift);
    }
}

void StageItem::itemChange(ItemChange change, const ItemChangeData &value)
{
    if (change == ItemSceneChange && value.window)
        connect(value.window, &QQuickWindow::activeFocusItemChanged, this,
                [window = value.window] { scrollTo(window->activeFocusItem()); });
    QQuickItem::itemChange(change, value);
}
