#pragma once

#include "map/world_map.h"
#include "ui/framework/game.h"
#include "ui/framework/presses.h"
#include "ui/framework/row.h"
#include "ui/framework/voice.h"

#include <QElapsedTimer>
#include <QPointer>
#include <QQuickView>
#include <QTimer>

#include <map>
#include <utility>
#include <vector>

/// Shows a game: its map, the page of its active screen, and the keys that are pressed.
class GameWindow : public QObject {
public:
    explicit GameWindow(Game &runningGame);

    /// Runs the game's frames, sixty a second.
    void start();
    /// One frame, and the page of the screen that is active after it.
    void tick(double elapsedSeconds);
    QQuickView &view() { return window; }
    /// Waits until the map is painted, for pictures of the window.
    void finishMap() { map->finish(); }

    /// Makes an item of a QML file, known by its name alone, and puts it over the others of a layer: "mapLayer" or
    /// "pageLayer". Without such a file there is no item.
    QQuickItem *add(const QString &qmlFile, QVariantMap properties, const char *layer);

protected:
    bool eventFilter(QObject *object, QEvent *event) override;

private:
    void store();
    void showActivePage();
    bool isTimeToFollow();
    void showMap(To screen);
    QRectF freePartBeside(const QQuickItem *page) const;
    void showPlace();
    void markFocus();
    void letTextsBeReached(bool isSpoken);
    const QQuickItem *pressedBy(const QEvent &event) const;
    bool comesTooSoon(const QEvent &event) const;
    void follow(const Screen &screen);
    QQuickItem *startOn(const Screen &screen, QQuickItem &page) const;
    QQuickItem *pageOf(Screen &screen);
    QQuickItem *makePage(Screen &screen);

    Game &game;
    QQuickView window;
    WorldMap *map; ///< belongs to the window
    QTimer timer;
    QElapsedTimer sinceLastFrame;
    std::vector<std::pair<const Screen *, QQuickItem *>> pages; ///< the last ones shown; the newest at the end
    QPointer<QQuickItem> shownPage;
    QPointer<QQuickItem> firstFocus; ///< where the keyboard began on it, until it is moved
    QPointer<QQuickItem> firstHeard; ///< by a listener
    int framesShown = 0;
    std::map<const List *, double> movedAt; ///< when their rows did, by the time of the frames
    struct Step {
        const Screen *screen;
        QPointer<QQuickItem> focused;
        QPointer<Button> button; ///< a tile gets another item with another kind of picture
    };
    std::vector<Step> way; ///< from the map or the start screen up to the page that is shown
    Voice voice{game};
    QRectF freePartOfMap;
    int shownPlace = 0;
    bool keyboardInUse = false;
    Presses presses{game.frames};
};

/// The system's font in pixels, right for every language; before the first window.
void prepareFont(double enlargement = 1);
/// Makes font and writing direction follow the language.
void followLanguage(Language &language);
