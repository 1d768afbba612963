#include "relief/relief.h"

#include "relief/mountains.h"
#include "relief/rivers.h"

#include <cmath>

namespace {

/// The same heights in smaller cells, a little rough, on the land's finer coasts
Grid refined(const Grid &heights, const QImage &land, int part)
{
    Grid finer(land.width() / part, land.height() / part);
    for (int y = 1; y < finer.height - 1; ++y)
        for (int x = 1; x < finer.width - 1; ++x)
            if (land.constScanLine(y * part + part / 2)[x * part + part / 2])
                finer(x, y) = heights.at((x + 0.5f) * finer.cell, (y + 0.5f) * finer.cell) +
                              (0.1f + chance(x, y)) * finer.cell / 2;
    return finer;
}

/// Without the roughness of single cells
Grid smoothed(const Grid &heights)
{
    Grid smooth = heights;
    for (int y = 1; y < heights.height - 1; ++y)
        for (int x = 1; x < heights.width - 1; ++x)
            if (heights(x, y) > 0)
                smooth(x, y) = (heights(x, y) * 4 + heights(x - 1, y) + heights(x + 1, y) + heights(x, y - 1) +
                                heights(x, y + 1)) /
                               8;
    return smooth;
}

QImage lit(const Grid &heights)
{
    QImage relief(heights.width, heights.height, QImage::Format_Grayscale8);
    relief.fill(128);
    for (int y = 1; y < heights.height - 1; ++y) {
        uchar *row = relief.scanLine(y);
        for (int x = 1; x < heights.width - 1; ++x) {
            const float rise = heights(x + 1, y) - heights(x - 1, y) + heights(x, y + 1) - heights(x, y - 1);
            row[x] = uchar(128 + 127 * std::tanh(rise / heights.cell * 0.3f));
        }
    }
    return relief;
}

} // namespace

QImage paintRelief(const std::filesystem::path &mountains, const QImage &land)
{
    const Grid steep = steepness(mountains);
    Grid heights = steep;
    for (const int part : {8, 4, 2, 1}) { // first the great rivers, then smaller and smaller ones
        heights = refined(heights, land, part);
        for (int round = 0; round < 3 * part; ++round)
            erode(heights, steep);
    }
    return lit(smoothed(heights));
}
