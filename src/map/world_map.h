#pragma once

#include "map/control_map.h"
#include "map/generate_ui_mesh.h"
#include "map/map_painter.h"
#include "platform/frames.h"

#include <QQuickItem>

#include <future>
#include <optional>

/// The map on the screen. It fills its layer, follows the player's hand and shows who holds which country.
class WorldMap : public QQuickItem, private Component {
public:
    WorldMap(Frames &gameFrames, Vantor_Handler &gameHandler, QQuickItem *layer);

    /// While it is open it can be moved and is redrawn on request. It first opens when a country's rows are loaded.
    void open();
    /// Other screens lie over it: it stays as it is.
    void close() { setEnabled(false); }
    /// Until it opens, every country has its own colour again.
    void leaveGame() { isInGame = false; }

protected:
    void geometryChange(const QRectF &now, const QRectF &before) override;
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *) override;
    void mousePressEvent(QMouseEvent *event) override { follow(*event); }
    void mouseMoveEvent(QMouseEvent *event) override { follow(*event); }
    void mouseReleaseEvent(QMouseEvent *event) override { follow(*event); }
    void touchEvent(QTouchEvent *event) override { follow(*event); }
    void wheelEvent(QWheelEvent *event) override;

private:
    void frame() override;
    void zoom();
    void showGame();
    /// One pointer moves the map, two zoom as well.
    void follow(const QPointerEvent &event);
    /// Painting takes longer than a frame, so it goes on beside the game. Meanwhile the last picture moves and grows.
    void keepPictureSharp();
    /// What the window shows and a little around it.
    MapView wantedView() const;
    QRectF onScreen(const QRectF &area) const;

    Vantor_Handler &handler;
    std::optional<GenerateUIMesh> mesh;
    std::vector<GameMapDraw::Country> outsideGame;
    bool isInGame = false;
    int redraws = 0;

    ControlMap control;
    QSizeF unit{1, 1};            ///< of the map, in pixels at scale 1
    QHash<int, QPointF> pointers; ///< the mouse or the fingers that hold the map, where they last were
    int wheel = 0;                ///< turned since the last frame: away from the player 1, toward him -1

    QFont labelFont;
    MapPainter painter;
    MapView view; ///< of the picture
    QImage picture;
    bool isPictureNew = false;
    MapView nextView;
    std::future<QImage> nextPicture; ///< the last member, so that the painter outlives its work
};
