#include "map/outlines.h"

#include <sstream>

static const Shape shapes[] = {
#include "map/outlines.inc"
};

const Shape &shapeOf(int id) { return shapes[id]; }

QPolygonF pointsOf(const char *outline)
{
    QPolygonF points;
    std::istringstream in(outline);
    char comma;
    for (int x, y; in >> x >> comma >> y;)
        points << QPointF(x, y);
    return points;
}
