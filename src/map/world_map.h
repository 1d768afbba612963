#pragma once

#include "map/control_map.h"
#include "map/generate_ui_mesh.h"
#include "map/ground_item.h"
#include "map/names_item.h"
#include "platform/frames.h"

#include <optional>

/// The map on the screen. It fills its layer, follows the player's hand and shows who holds which country.
class WorldMap : public QQuickItem, private Component {
public:
    WorldMap(Frames &gameFrames, World &gameWorld, QQuickItem *layer);

    /// While it is open it can be moved and is redrawn on request. It first opens when a country's rows are loaded.
    void open();
    /// Other screens lie over it: it stays as it is.
    void close() { setEnabled(false); }
    /// Shows who holds which country, and whom the player fights.
    void showGame();
    /// Until it opens, every country has its own colour again.
    void leaveGame();
    /// A page covers the rest of the window.
    void setFreePart(const QRectF &part);
    /// Moves a country, everyCountry or homeCountry into the middle of the part that is free.
    void showPlace(int country);
    /// Whether the player has moved it since then.
    bool isMoved() const { return control.isMoved(); }
    /// Waits until the map is as sharp as it can be, for pictures of it.
    void finish() { ground.finish(); }
    /// Whether the map glides to a place, or is there at once.
    bool hasMotion = false;

protected:
    void geometryChange(const QRectF &now, const QRectF &before) override;
    void mousePressEvent(QMouseEvent *event) override { follow(*event); }
    void mouseMoveEvent(QMouseEvent *event) override { follow(*event); }
    void mouseReleaseEvent(QMouseEvent *event) override { follow(*event); }
    void touchEvent(QTouchEvent *event) override { follow(*event); }
    void wheelEvent(QWheelEvent *event) override;

private:
    void frame() override;
    void zoom();
    void showNames();
    void show(const QRectF &place);
    /// One pointer moves the map, two zoom as well.
    void follow(const QPointerEvent &event);
    QPointF fromMiddle(QPointF onScreen) const;
    MapPlacement placement() const;

    World &world;
    std::optional<GenerateUIMesh> mesh;
    bool isInGame = false;
    int ownCountry = 0; ///< shown when the game began

    ControlMap control;
    QSizeF unit{1, 1};            ///< of the map, in pixels at scale 1
    QHash<int, QPointF> pointers; ///< the mouse or the fingers that hold the map, where they last were
    bool isMoving = false;

    GroundItem ground{this};
    NamesItem names{this};
};
