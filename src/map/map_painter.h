#pragma once

#include "map/game_map_draw.h"
#include "map/natural_land.h"

#include <QImage>

/// What a picture of the map shows.
struct MapView {
    QRectF area; ///< of the map
    QSize pixels;
    int world = 0; ///< the number of the state that the countries are in
    bool operator==(const MapView &) const = default;
};

/// Paints land and sea, or a part of them, as an atlas does by lamp light. Borders run between realms: a country and
/// those that it holds.
class MapPainter {
public:
    QImage paint(const std::vector<GameMapDraw::Country> &countries, const MapView &view);

private:
    const QImage &reliefFor(double unit);

    std::vector<Outlines> outlines; ///< in the order of the countries
    std::vector<QPainterPath> lands;
    QImage fineRelief, coarseRelief;
};
