#pragma once

#include <QRectF>

/// A page can be about all countries instead of one, or about the player's own, whichever that is.
constexpr int everyCountry = -1, homeCountry = -2;

/// Where the map lies in the window, in pixels.
struct MapPlacement {
    QPointF corner;
    QSizeF unit{1, 1};  ///< of the map
    double scale = 1;   ///< how far the player has zoomed in
    double density = 1; ///< of the screen: its own pixels in one of the window
    bool isMoving = false;

    QPointF onScreen(QPointF place) const
    {
        return corner + QPointF(place.x() * unit.width(), place.y() * unit.height());
    }
    QRectF onScreen(const QRectF &area) const { return {onScreen(area.topLeft()), onScreen(area.bottomRight())}; }
    /// The same on whole pixels: pictures stay sharp.
    QPointF sharp(QPointF place) const { return QPointF((place * density).toPoint()) / density; }
    bool operator==(const MapPlacement &) const = default;
};
