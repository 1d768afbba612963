#pragma once

#include <QImage>

#include <vector>

constexpr int distanceOfPixel = 10;
/// Whatever lies further away counts as that far.
constexpr quint16 furthest = 1600;

/// A value for each pixel of a picture, row by row
using Distances = std::vector<quint16>;

/// How far each pixel lies from the next border. `realms` has a number for each quarter of a pixel.
Distances fromBorders(const QImage &realms);
/// How far each pixel lies from the land of one realm.
Distances fromRealm(const QImage &realms, uchar realm);
