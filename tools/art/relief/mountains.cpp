#include "relief/mountains.h"

#include "table/table.h"

#include <QPolygonF>

#include <algorithm>
#include <cmath>

namespace {

struct Range {
    float steepness, width;
    QPolygonF crest; ///< on the map
};

/// "longitude,latitude". The numbers fit the game's outlines by eye.
QPointF placeOf(const Entry &word)
{
    const std::vector<Entry> degrees = word.split(',');
    if (degrees.size() != 2)
        word.refuse("longitude,latitude is expected here");
    return {degrees[0].number(-180, 360) * 5.83 - 153.4, 479.9 - degrees[1].number(-90, 90) * 5.58};
}

/// "name|how steep|half its width in degrees|its crest"
Range rangeOf(const Entry &line)
{
    constexpr float degree = 5.6f; // on the map
    const std::vector<Entry> columns = line.split('|');
    if (columns.size() != 4)
        line.refuse("a range has four columns");
    Range range{float(columns[1].number(0, 100)), float(columns[2].number(0.1, 20)) * degree, {}};
    for (const Entry &place : columns[3].words(2, 99))
        range.crest.append(placeOf(place));
    return range;
}

float distance(const QPolygonF &line, float x, float y)
{
    float nearest = 1e9f;
    for (int i = 1; i < line.size(); ++i) {
        const float fromX = line[i - 1].x(), fromY = line[i - 1].y();
        const float wayX = line[i].x() - fromX, wayY = line[i].y() - fromY;
        const float along = ((x - fromX) * wayX + (y - fromY) * wayY) / (wayX * wayX + wayY * wayY);
        const float part = std::clamp(along, 0.f, 1.f);
        nearest = std::min(nearest, std::hypot(fromX + wayX * part - x, fromY + wayY * part - y));
    }
    return nearest;
}

/// Its crest wanders a little; it swells and shrinks.
float steepnessAt(const Range &range, float x, float y)
{
    const float besideX = x + 10 * noise(x / 16, y / 16) - 5, besideY = y + 10 * noise(x / 16 + 99, y / 16) - 5;
    const float far = distance(range.crest, besideX, besideY) / range.width;
    return range.steepness * (0.4f + 1.2f * noise(x / 9, y / 9)) / (1 + std::pow(far, 4.f));
}

void raise(Grid &steep, const Range &range)
{
    const float reach = range.width * 2.5f + 5;
    const QRectF box =
        range.crest.boundingRect().adjusted(-reach, -reach, reach, reach) & QRectF(0, 0, mapWidth - 1, mapHeight - 1);
    for (int y = int(box.top() / steep.cell); y < box.bottom() / steep.cell; ++y)
        for (int x = int(box.left() / steep.cell); x < box.right() / steep.cell; ++x)
            steep(x, y) = std::max(steep(x, y), steepnessAt(range, x * steep.cell, y * steep.cell));
}

} // namespace

Grid steepness(const std::filesystem::path &mountains)
{
    Grid steep(480, 270);
    std::ranges::fill(steep.values, 0.2f);
    for (const Entry &line : readTable(mountains))
        raise(steep, rangeOf(line));
    return steep;
}
