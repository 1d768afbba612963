#include "platform/random.h"

#include <algorithm>

std::int64_t SeededRandom::integer(std::int64_t minimum, std::int64_t maximum)
{
    // Own reduction: the standard distributions draw differently on every platform.
    const std::uint64_t span = static_cast<std::uint64_t>(maximum) - static_cast<std::uint64_t>(minimum) + 1;
    if (span == 0)
        return static_cast<std::int64_t>(engine());
    const std::uint64_t limit = span * (UINT64_MAX / span);
    std::uint64_t draw = engine();
    while (draw >= limit)
        draw = engine();
    return static_cast<std::int64_t>(static_cast<std::uint64_t>(minimum) + draw % span);
}

float SeededRandom::real(float minimum, float maximum)
{
    const auto unit = static_cast<float>(engine() >> 40) / static_cast<float>((1 << 24) - 1);
    return minimum + (maximum - minimum) * unit;
}

static RandomSource *replacement = nullptr;

RandomSource &randomSource()
{
    static SeededRandom system(std::random_device{}() | static_cast<std::uint64_t>(std::random_device{}()) << 32);
    return replacement ? *replacement : system;
}

RandomSource *useRandomSource(RandomSource *source)
{
    RandomSource *before = replacement;
    replacement = source;
    return before;
}

std::int64_t drawBetween(std::int64_t minimum, std::int64_t maximum)
{
    return maximum > minimum ? randomSource().integer(minimum, maximum) : minimum;
}

std::int64_t drawUpTo(std::int64_t maximum) { return drawBetween(1, std::min<std::int64_t>(maximum, INT32_MAX)); }
