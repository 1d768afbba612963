#pragma once

#include <QPoint>
#include <QPolygonF>

#include <vector>

/// A country as it is stored, on a map of 960 x 540 units
struct Shape {
    bool hasLabel;
    QPoint label;                       ///< (0, 0): in the middle of the outlines
    std::vector<const char *> outlines; ///< the main one first
};

/// By country id; 0 is the land around them.
const Shape &shapeOf(int id);
/// "x,y x,y ..."
QPolygonF pointsOf(const char *outline);
