#include "relief/rivers.h"

#include <algorithm>
#include <cmath>

namespace {

struct Rivers {
    std::vector<int> mouth; ///< of each cell: the neighbour that its water flows to; of the sea: itself
    std::vector<int> land;  ///< its cells, each after the one that it flows to
};

/// The sea rises, and reaches each cell from the one that the cell's water flows to.
Rivers riversOn(const Grid &heights)
{
    constexpr int levels = 1 << 16;
    const int width = heights.width, size = int(heights.values.size());
    const float level = levels / (*std::ranges::max_element(heights.values) * 1.001f);
    std::vector<std::vector<int>> shores(levels); // what the sea reaches at each level
    Rivers rivers{std::vector<int>(size, -1), {}};
    rivers.land.reserve(size);
    for (int i = 0; i < size; ++i)
        if (heights.values[i] == 0)
            rivers.mouth[i] = i, shores[0].push_back(i);

    for (int now = 0; now < levels; ++now)
        for (size_t n = 0; n < shores[now].size(); ++n) { // grows meanwhile
            const int i = shores[now][n];
            if (rivers.mouth[i] != i)
                rivers.land.push_back(i);
            for (const int next :
                 {i - 1, i + 1, i - width, i + width, i - width - 1, i - width + 1, i + width - 1, i + width + 1})
                if (next >= 0 && next < size && rivers.mouth[next] < 0) {
                    rivers.mouth[next] = i;
                    shores[std::max(now, int(heights.values[next] * level))].push_back(next);
                }
        }
    return rivers;
}

/// How much flows through each cell: its own rain and all that comes from above
std::vector<float> waterOf(const Rivers &rivers, float rain)
{
    std::vector<float> water(rivers.mouth.size(), rain);
    for (size_t n = rivers.land.size(); n-- > 0;)
        water[rivers.mouth[rivers.land[n]]] += water[rivers.land[n]];
    return water;
}

} // namespace

void erode(Grid &heights, const Grid &steep)
{
    const Rivers rivers = riversOn(heights);
    const std::vector<float> water = waterOf(rivers, heights.cell * heights.cell);
    for (const int i : rivers.land) {
        const int x = i % heights.width, y = i / heights.width, way = std::abs(i - rivers.mouth[i]);
        const float length = heights.cell * (way == 1 || way == heights.width ? 1 : 1.414f);
        const float rise = length * steep.at(x * heights.cell, y * heights.cell) * (0.7f + 0.6f * chance(x, y));
        heights.values[i] = heights.values[rivers.mouth[i]] + rise / std::sqrt(water[i] + 5);
    }
}
