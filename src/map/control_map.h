#pragma once

#include <QRectF>

/// How far the player has zoomed into the map and where he has moved it.
class ControlMap {
public:
    static constexpr QSizeF mapSize{960, 540};
    static constexpr double MaxZoom = 10;
    static constexpr double ZoomChangeAmount = 0.75; ///< a second
    static constexpr double touchSensitivity = 0.09;

    /// The part of the map area that fits into the window at scale 1.
    void setWindow(QSizeF units);

    /// Moves the map with the pointer, but never so far that the window shows more than the map.
    void DragHandler(QPointF movement);
    /// One frame with the keys or the wheel.
    void HandleZoom(bool in, bool out, double seconds);
    /// Two fingers whose distance has changed, in pixels of the screen.
    void HandleTouchZoom(double distanceBefore, double distanceNow, double seconds);

    double scale() const { return zoom; }
    /// How far the middle of the map lies from the middle of the window, in units of scale 1.
    QPointF position() const { return offset; }
    /// The part of the map that the window shows.
    QRectF shown() const;

private:
    double zoom = 1;
    QPointF offset;
    QSizeF window = mapSize;
};
