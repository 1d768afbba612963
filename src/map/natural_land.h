#pragma once

#include <QPainterPath>
#include <QPolygonF>

#include <vector>

/// The outlines of a country: its parts and islands
using Outlines = std::vector<QPolygonF>;

/// Land with natural coasts and borders in place of straight lines from corner to corner. Neighbours whose outlines
/// nearly meet share one border. In the order of `countries`.
std::vector<QPainterPath> naturalLand(std::vector<Outlines> countries);
