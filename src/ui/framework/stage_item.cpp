#include "ui/framework/stage_item.h"

#include <QDBusConnection>
#include <QDBusMessage>
#include <QDBusPendingReply>
#include <QDBusVariant>
#include <QGuiApplication>
#include <QQuickWindow>

#include <algorithm>
#include <cmath>
#include <limits>

StageItem::StageItem()
{
    connect(qGuiApp, &QGuiApplication::layoutDirectionChanged, this, &StageItem::directionChanged);
    askForMotion();
}

void StageItem::askForMotion()
{
    auto question = QDBusMessage::createMethodCall("org.freedesktop.portal.Desktop", "/org/freedesktop/portal/desktop",
                                                   "org.freedesktop.portal.Settings", "Read");
    question << "org.gnome.desktop.interface"
             << "enable-animations";
    auto *answer = new QDBusPendingCallWatcher(QDBusConnection::sessionBus().asyncCall(question), this);
    connect(answer, &QDBusPendingCallWatcher::finished, this, [this, answer] {
        const QDBusPendingReply<QDBusVariant> reply = *answer;
        if (!reply.isValid())
            return;
        hasMotion = reply.value().variant().value<QDBusVariant>().variant().toBool();
        rests = !hasMotion;
        Q_EMIT motionChanged();
    });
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

static QQuickItem *nearestControl(QQuickItem &stage, const QQuickItem &from, const QPointF &direction)
{
    qreal least = std::numeric_limits<qreal>::infinity();
    QQuickItem *nearest = nullptr;
    for (QQuickItem *control : controlsOf(stage))
        if (const qreal away = distance(sceneArea(from), sceneArea(*control), direction);
            away < least && !control->property("isAside").toBool()) {
            least = away;
            nearest = control;
        }
    return nearest;
}

/// Moves the content of a list or page, but not beyond its ends.
static void scroll(QQuickItem &flickable, qreal by)
{
    const qreal furthest = flickable.property("contentHeight").toReal() - flickable.height();
    const qreal now = flickable.property("contentY").toReal();
    flickable.setProperty("contentY", std::clamp(now + by, 0., std::max(0., furthest)));
}

static bool isFlickable(const QQuickItem &item) { return item.inherits("QQuickFlickable"); }

void scrollTo(const QQuickItem &item)
{
    for (QQuickItem *around = item.parentItem(); around; around = around->parentItem()) {
        if (!isFlickable(*around))
            continue;
        const qreal top = item.mapToItem(around, {0, 0}).y();
        const qreal below = top + item.height() - around->height();
        scroll(*around, top < 0 ? top : below > 0 ? std::min(below, top) : 0);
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

/// Scrolls the lists and pages in sight by a part of their height.
static void scrollAll(QQuickItem &item, qreal pages)
{
    if (!item.isVisible())
        return;
    if (isFlickable(item))
        scroll(item, pages * item.height());
    for (QQuickItem *child : item.childItems())
        scrollAll(*child, pages);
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
    const QQuickItem *focused = window()->activeFocusItem();
    if (event->key() == Qt::Key_PageUp || event->key() == Qt::Key_PageDown)
        scrollAll(*this, event->key() == Qt::Key_PageUp ? -0.8 : 0.8);
    else if (direction.isNull())
        event->ignore();
    else if (QQuickItem *nearest = focused ? nearestControl(*this, *focused, direction) : nullptr)
        nearest->forceActiveFocus(Qt::TabFocusReason);
    else
        scrollAll(*this, 0.3 * direction.y());
}
