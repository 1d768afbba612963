#include "map/natural_land.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double oneCorner = 1.1, oneBorder = 1.6; ///< how far two may lie apart that are meant to be the same

double squared(QPointF way) { return QPointF::dotProduct(way, way); }

struct Corner {
    QPointF place;
    std::size_t country;
};

std::vector<Corner> cornersOf(const std::vector<Outlines> &countries)
{
    std::vector<Corner> corners;
    for (std::size_t i = 0; i < countries.size(); ++i)
        for (const QPolygonF &outline : countries[i])
            for (const QPointF &corner : outline)
                corners.push_back({corner, i});
    return corners;
}

/// Moves corners onto those of a country that comes before.
void joinCorners(std::vector<Outlines> &countries)
{
    std::vector<Corner> joined;
    for (std::size_t i = 0; i < countries.size(); ++i) {
        const std::size_t before = joined.size();
        for (QPolygonF &outline : countries[i])
            for (QPointF &corner : outline) {
                const auto end = joined.begin() + before;
                const auto close = [&](const Corner &other) {
                    return squared(other.place - corner) < oneCorner * oneCorner;
                };
                if (const auto found = std::find_if(joined.begin(), end, close); found != end)
                    corner = found->place;
                joined.push_back({corner, i});
            }
    }
}

/// The way from a to b by way of the neighbours' corners that lie beside it.
void addEdge(QPolygonF &line, QPointF a, QPointF b, std::size_t country, const std::vector<Corner> &corners)
{
    const QPointF way = b - a;
    const double length = std::sqrt(squared(way));
    const Corner *nearest = nullptr;
    double least = oneBorder;
    for (const Corner &corner : corners) {
        if (corner.country == country || std::max(squared(corner.place - a), squared(corner.place - b)) >= squared(way))
            continue;
        const QPointF from = corner.place - a;
        const double aside = std::abs(from.x() * way.y() - from.y() * way.x()) / length;
        if (aside < least && corner.place != a && corner.place != b) {
            nearest = &corner;
            least = aside;
        }
    }
    if (!nearest) {
        line << b;
        return;
    }
    addEdge(line, a, nearest->place, country, corners);
    addEdge(line, nearest->place, b, country, corners);
}

QPolygonF withNeighbours(const QPolygonF &outline, std::size_t country, const std::vector<Corner> &corners)
{
    QPolygonF line{outline.first()};
    for (int i = 0; i < outline.size(); ++i)
        if (const QPointF next = outline[(i + 1) % outline.size()]; next != line.last())
            addEdge(line, line.last(), next, country, corners);
    return line;
}

/// Always the same for the same two ends, whichever country asks: borders keep fitting.
double chance(QPointF a, QPointF b)
{
    const auto whole = [](double value) { return quint32(std::lround(value * 64)); };
    const quint32 ends = whole(a.x() + b.x()) * 73856093u ^ whole(a.y() + b.y()) * 19349663u;
    return ((ends * 2654435761u) >> 8) / 16777216. - 0.5;
}

/// Bends the way to b aside in its middle, then both halves in theirs.
void wander(QPolygonF &line, QPointF a, QPointF b)
{
    const QPointF way = b - a, aside(-way.y(), way.x());
    const bool isAtEdge = (a.x() == b.x() && (a.x() == 0 || a.x() == 960)) || (a.y() == b.y() && a.y() == 540);
    if (isAtEdge || squared(way) < 0.5) {
        line << b;
        return;
    }
    const bool isForward = a.x() < b.x() || (a.x() == b.x() && a.y() < b.y()); // a neighbour comes from the other end
    const QPointF middle = (a + b) / 2 + aside * (isForward ? 1 : -1) * chance(a, b) * 0.30;
    wander(line, a, middle);
    wander(line, middle, b);
}

} // namespace

std::vector<QPainterPath> naturalLand(std::vector<Outlines> countries)
{
    joinCorners(countries);
    const std::vector<Corner> corners = cornersOf(countries);
    std::vector<QPainterPath> lands(countries.size());
    for (std::size_t i = 0; i < countries.size(); ++i) {
        lands[i].setFillRule(Qt::WindingFill);
        for (const QPolygonF &outline : countries[i]) {
            if (outline.size() < 3)
                continue;
            const QPolygonF corner = withNeighbours(outline, i, corners);
            QPolygonF line;
            for (int n = 1; n < corner.size(); ++n)
                wander(line, corner[n - 1], corner[n]);
            lands[i].addPolygon(line);
            lands[i].closeSubpath();
        }
    }
    return lands;
}
