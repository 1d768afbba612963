#include "relief/grid.h"

#include <algorithm>

/// Between the corners of a square: part of the way across and down
static float between(float upperLeft, float upperRight, float lowerLeft, float lowerRight, float across, float down)
{
    return (upperLeft * (1 - across) + upperRight * across) * (1 - down) +
           (lowerLeft * (1 - across) + lowerRight * across) * down;
}

Grid::Grid(int columns, int rows)
    : width(columns), height(rows), cell(mapWidth / columns), values(size_t(columns) * rows)
{
}

float Grid::at(float x, float y) const
{
    const float column = std::clamp(x / cell - 0.5f, 0.f, width - 1.001f);
    const float row = std::clamp(y / cell - 0.5f, 0.f, height - 1.001f);
    const float *upper = &values[size_t(row) * width + size_t(column)], *lower = upper + width;
    return between(upper[0], upper[1], lower[0], lower[1], column - int(column), row - int(row));
}

float chance(unsigned x, unsigned y)
{
    unsigned mixed = x * 73856093u ^ y * 19349663u;
    mixed = (mixed ^ (mixed >> 13)) * 1274126177u;
    return ((mixed ^ (mixed >> 16)) & 0xffff) / 65536.f;
}

float noise(float x, float y)
{
    const int column = int(x), row = int(y);
    const auto smooth = [](float part) { return part * (part * (3 - 2 * part)); };
    return between(chance(column, row), chance(column + 1, row), chance(column, row + 1), chance(column + 1, row + 1),
                   smooth(x - column), smooth(y - row));
}
