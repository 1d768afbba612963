#include "map/distances.h"

#include <algorithm>

/// Each pixel learns from the neighbours that are done: once from the upper left on, once from the lower right.
static void spread(Distances &far, int width)
{
    constexpr int straight = distanceOfPixel, slanting = 14;
    const int height = int(far.size()) / width;
    const auto learn = [&](int i, int before, int row) {
        const int aside = std::min(far[i + before], far[i + row]) + straight;
        const int across = std::min(far[i + row - 1], far[i + row + 1]) + slanting;
        far[i] = quint16(std::min({int(far[i]), aside, across}));
    };
    for (int y = 1; y < height; ++y)
        for (int x = 1; x < width - 1; ++x)
            learn(y * width + x, -1, -width);
    for (int y = height - 2; y >= 0; --y)
        for (int x = width - 2; x > 0; --x)
            learn(y * width + x, 1, width);
    for (int y = 0; y < height; ++y) { // the outermost have no neighbours on one side
        far[y * width] = far[y * width + 1];
        far[y * width + width - 1] = far[y * width + width - 2];
    }
}

Distances fromBorders(const QImage &realms)
{
    constexpr quint16 onBorder = 0, nearBorder = distanceOfPixel / 4, besideBorder = distanceOfPixel / 2;
    const int width = realms.width() / 2, height = realms.height() / 2;
    Distances far(std::size_t(width) * height, furthest);
    for (int y = 0; y < height; ++y) {
        const uchar *upper = realms.constScanLine(2 * y), *lower = realms.constScanLine(2 * y + 1);
        const uchar *below = realms.constScanLine(std::min(2 * y + 2, 2 * height - 1));
        quint16 *here = &far[std::size_t(y) * width];
        for (int x = 0; x < width; ++x) {
            const uchar realm = upper[2 * x];
            const int others = (upper[2 * x + 1] != realm) + (lower[2 * x] != realm) + (lower[2 * x + 1] != realm);
            if (others)
                here[x] = others == 2 ? onBorder : nearBorder;
            else if (x + 1 < width && upper[2 * x + 2] != realm)
                here[x] = here[x + 1] = besideBorder;
            else if (below[2 * x] != realm)
                here[x] = besideBorder;
        }
    }
    spread(far, width);
    return far;
}

Distances fromRealm(const QImage &realms, uchar realm)
{
    const int width = realms.width() / 2, height = realms.height() / 2;
    Distances far(std::size_t(width) * height, furthest);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
            if (realms.constScanLine(2 * y)[2 * x] == realm)
                far[std::size_t(y) * width + x] = 0;
    spread(far, width);
    return far;
}
