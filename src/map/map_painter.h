#pragma once

#include "map/game_map_draw.h"

#include <QFont>
#include <QImage>

class QPainter;

/// What a picture of the map shows.
struct MapView {
    QRectF area; ///< of the map
    QSize pixels;
    bool hasLabels = false;
    int redraw = 0; ///< how often the countries had changed; 0 outside a game
    bool operator==(const MapView &) const = default;
};

/// Draws the map, or a part of it, into pictures.
class MapPainter {
public:
    QImage paint(const std::vector<GameMapDraw::Country> &countries, const MapView &view, const QFont &labelFont);

private:
    QImage sea; ///< all of it; it looks the same in every game
};
