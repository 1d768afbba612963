#include "bench/bench.h"

#include <string_view>

static constexpr struct {
    std::string_view name;
    void (*run)();
} benchmarks[] = {
    {"languages", benchLanguages},
    {"war", benchWar},
};

/// Prints the figures of the benchmarks that are named, or of all.
int main(int count, char **names)
{
    for (const auto &benchmark : benchmarks)
        if (count < 2 || std::find(names + 1, names + count, benchmark.name) != names + count)
            benchmark.run();
}
