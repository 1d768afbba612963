#pragma once

#include "map/world_map.h"
#include "ui/framework/focus.h"
#include "ui/framework/game.h"
#include "ui/framework/presses.h"
#include "ui/framework/screen_pages.h"
#include "ui/framework/voice.h"

#include <QElapsedTimer>
#include <QPointer>
#include <QQuickView>
#include <QTimer>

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

protected:
    bool eventFilter(QObject *object, QEvent *event) override;

private:
    void store();
    bool mayClose();
    void showActivePage();
    void showMap(const Screen &screen);
    QRectF freePartBeside(const QQuickItem *page) const;
    void showPlace();

    Game &game;
    QQuickView window;
    WorldMap *map; ///< belongs to the window
    QTimer timer;
    QElapsedTimer sinceLastFrame;
    ScreenPages pages{window};
    QPointer<QQuickItem> shownPage;
    Focus focus{game, window};
    Presses presses{game, window};
    Voice voice{game};
    QRectF freePartOfMap;
    int shownPlace = 0;
};

/// The system's font in pixels, right for every language; before the first window.
void prepareFont(double enlargement = 1);
/// Makes font and writing direction follow the language.
void followLanguage(Language &language);
