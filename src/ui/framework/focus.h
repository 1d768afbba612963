#pragma once

#include "ui/framework/control.h"

#include <QKeyEvent>
#include <QPointer>
#include <QQuickItem>
#include <QQuickView>

#include <vector>

class Game;
class Screen;

/// The way of the keyboard through the pages: where it begins on each, and the frame around what it works on.
class Focus : public QObject {
public:
    Focus(Game &runningGame, QQuickView &gameWindow);

    /// Once a frame: goes to the page that is shown, and to what has appeared on it since.
    void follow(QQuickItem &shownPage);
    /// Whether a key has only moved the focus, or shown where it stands.
    bool takes(const QKeyEvent &event);
    /// The player has taken the mouse instead.
    void rest() { isInUse = false; }
    /// What has another choice now than when the player left it; none where he begins there again.
    QQuickItem *justChosen() const;

private:
    void letTextsBeReached();
    void enter(QQuickItem &newPage);
    void stay();
    void begin();
    bool beginsInSight(const QQuickItem &control) const;
    void comeIntoSight();
    void put(QQuickItem &control);
    QQuickItem *heard() const;
    bool hearsOfChoices() const;
    bool saysTheSame() const;
    QQuickItem *placeLeft() const;
    QQuickItem *start() const;
    void mark();

    Game &game;
    QQuickView &window;
    bool isInUse = false;
    bool pageRests = false; ///< while the game moves the focus, not the player
    QPointer<QQuickItem> page;
    QPointer<QQuickItem> row;        ///< around what has the focus
    QPointer<QQuickItem> first;      ///< where it began on the page, until it is moved
    QPointer<QQuickItem> firstHeard; ///< by a listener
    QString told;                    ///< by the page
    QSize size;                      ///< of the window
    int framesShown = 0;             ///< since the page has opened, or the window has changed around a line to type
    struct Step {
        const Screen *screen;
        QPointer<QQuickItem> focused;
        QPointer<Button> button; ///< a tile gets another item with another kind of picture
        QString words;           ///< of what had the focus
        QString told;            ///< by the page as he left it
    };
    std::vector<Step> way; ///< from the map or the start screen up to the page that is shown
};
