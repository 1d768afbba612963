#include "bench/bench.h"

#include "state/rows.h"
#include "state/save_text.h"
#include "turn/new_game.h"
#include "turn/turn.h"

#include <cstdio>
#include <unistd.h>

/// Writing and reading a full game: 50 countries, a month of news, a manual save; and the handler's daily work.
void benchSave()
{
    const auto folder = std::filesystem::temp_directory_path() / ("quorvant-bench-save-" + std::to_string(getpid()));
    SaveManager saves(folder);
    World world(saves);
    world.typeOfGamePlaying = 1;
    world.selectedModeDone = world.selectedDifficultyDone = 1;
    world.selectedCountryDone = 9;
    buildNewGame(world);
    for (int month = 0; month < 24; ++month) {
        beginPass(world);
        moveWorld(world);
    }
    world.db.copyDataToBackupTables();

    const std::string text = toText(saves.data());
    std::string reason;
    const double writing = usualTime([&] { toText(saves.data()); });
    const double reading = usualTime([&] { saveDataFrom(text, reason); });
    constexpr int loads = 10'000;
    const double loading = usualTime([&] {
        for (int i = 0; i < loads; ++i)
            change(world, i % countries + 1, [](Country &) {});
    });
    std::printf("save: %zu KB, written in %.2f ms, read in %.2f ms; a country loaded and stored in %.2f microseconds\n",
                text.size() / 1024, writing, reading, loading * 1000 / loads);
    std::filesystem::remove_all(folder);
}
