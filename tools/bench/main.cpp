#include "bench/bench.h"

#include <cstdio>
#include <exception>
#include <string_view>

static constexpr struct {
    std::string_view name;
    void (*run)();
} benchmarks[] = {
    {"languages", benchLanguages},
    {"news", benchNews},
    {"war", benchWar},
    {"save", benchSave},
    {"screens", benchScreens},
    {"map", benchMap},
    {"world", [] { benchWorld({}); }},
};

/// Prints the figures of all benchmarks, or of the one that is named; "world" takes options.
int main(int count, char **arguments)
try {
    const std::string_view name = count > 1 ? arguments[1] : "";
    if (name == "world") {
        benchWorld({arguments + 2, arguments + count});
        return 0;
    }
    for (const auto &benchmark : benchmarks)
        if (name.empty() || name == benchmark.name)
            benchmark.run();
} catch (const std::exception &error) {
    std::fprintf(stderr, "bench: %s\n", error.what());
    return 1;
}
