#pragma once

#include <QRectF>

#include <optional>

/// How far the player has zoomed into the map and where he has moved it. The screen is measured in units of the map at
/// scale 1, from the middle of the window.
class ControlMap {
public:
    static constexpr QSizeF mapSize{960, 540};
    static constexpr double MaxZoom = 10;
    static constexpr double ZoomChangeAmount = 0.75; ///< a second
    static constexpr double touchSensitivity = 0.09;
    static constexpr double notch = 1.2; ///< of the wheel

    /// The part of the map area that fits into the window at scale 1. Where the player has moved the map, the same spot
    /// stays in the middle.
    void setWindow(QSizeF units);
    /// The part of the window that a page leaves free; only there the map must reach from edge to edge.
    void setFreePart(QRectF part);

    /// Moves the map with the pointer, but never so far that more than the map shows.
    void DragHandler(QPointF movement);
    /// One frame with the keys. The middle of the view stays where it is, as it does under two fingers.
    void HandleZoom(bool in, bool out, double seconds);
    /// Two fingers whose distance has changed, in pixels of the screen.
    void HandleTouchZoom(double distanceBefore, double distanceNow, double seconds);

    /// Zooms by notches, or parts of them, on the spot under the pointer.
    void turnWheel(double notches, QPointF pointer);
    /// Brings a part of the map into the middle of the free part, large enough to be looked at.
    void showPlace(const QRectF &place);
    /// Whether the player has moved the map since it was brought to a place.
    bool isMoved() const { return spot.has_value(); }
    /// A frame on the way that the wheel or a page has sent the map; false when it has arrived.
    bool glide(double seconds);
    void arrive() { now = goal; }

    double scale() const { return now.zoom; }
    /// How far the middle of the map lies from the middle of the window.
    QPointF position() const { return now.offset; }
    /// The part of the map that the window shows.
    QRectF shown() const;

private:
    struct Place {
        double zoom = 1;
        QPointF offset;
    };
    Place within(Place place) const;
    void zoomTo(double zoom);
    void keepSpot() { spot = -goal.offset / goal.zoom; }

    Place now, goal;
    std::optional<QPointF> spot; ///< that the player has moved into the middle of the window, from that of the map
    QSizeF window = mapSize;
    QRectF freePart{-480, -270, 960, 540};
};
