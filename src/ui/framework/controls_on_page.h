#pragma once

#include <QQuickItem>

class Button;

/// Does what Tab is for, if it was pressed. On its own it would go through the rows of a list in the order in which
/// they were made.
bool moveByTab(QQuickItem &stage, const QKeyEvent &key);

/// Moves the focus with an arrow key to the nearest control in that direction, and scrolls where there is none. Page
/// keys always scroll. Whether it was one of these keys.
bool moveByArrow(QQuickItem &stage, const QKeyEvent &key);

/// Scrolls the lists and pages around an item until it can be seen.
void scrollTo(const QQuickItem &item);

/// The part of an item that can be seen, in the window.
QRectF visibleArea(const QQuickItem &item);

/// Whether enough of an item can be seen to know what it is.
bool isInSight(const QQuickItem &item);

/// The control in sight that is nearest to an item, in the list or page that holds it if there is one.
QQuickItem *nearestInSight(const QQuickItem &item);

/// The controls below an item that the keyboard can reach, in the order in which they stand on the page.
QList<QQuickItem *> controlsOf(QQuickItem &item);

/// The button of the screen that a control shows; none for what else it can be.
Button *buttonOf(const QQuickItem &control);

/// Whether the player types into a control.
bool takesText(const QQuickItem &control);
