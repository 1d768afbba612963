#pragma once

#include "platform/keys.h"

#include <QKeyEvent>
#include <QPointF>

#include <map>
#include <memory>

class Game;
class List;
class QQuickItem;
class QQuickWindow;
class Screen;

/// What a key means to the game; Key::count for nothing.
Key keyOf(const QKeyEvent &event);
/// Whether a key presses what has the focus, unless the player types there.
bool isEnterOrSpace(int key);

/// One press, one order. What a double click or a held key presses on a page that has just opened, or in a list that
/// has just lost or gained rows or buttons, was meant for what stood there before.
class Presses {
public:
    Presses(const Game &runningGame, const QQuickWindow &gameWindow) : game(runningGame), window(gameWindow) {}

    /// The page that has opened: its lists may move.
    void watch(const Screen &screen);
    /// Whether an event is a press that shall not count.
    bool comeTooSoon(const QEvent &event);
    /// A finger that has stopped a swinging list, or is let go far from where it came down, presses nothing. A mouse
    /// may move while it clicks, and click as soon as its wheel has been turned.
    void endSwipe(QEvent &event) const;

private:
    bool isTooSoon(const QEvent &event) const;
    const QQuickItem *pressedBy(const QEvent &event) const;
    bool isRepeat(const QKeyEvent &press) const;
    double sinceLast() const;
    bool goOnWith(const QEvent &press, double pause) const;
    void remember(const QEvent &event);

    const Game &game;
    const QQuickWindow &window;
    std::unique_ptr<QObject> watcher;       ///< of the lists of one page
    std::map<const List *, double> movedAt; ///< by the time of the frames, like all that follows
    int key = 0;                            ///< of the last press; 0 where it had a place
    QPointF place;
    double time = -1;
    bool hasStoppedList = false; ///< with that press, or another finger that is still down
    quint64 keyReleasedAt = 0;   ///< in milliseconds
};
