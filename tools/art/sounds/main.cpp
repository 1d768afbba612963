// Makes the game's sounds from two tables: effects of our own and music of a small band. What is there already and
// would come out the same is left alone.
//
// record_sounds MUSIC SOUNDS SOUND_FONT FOLDER

#include "sounds/sound_file.h"
#include "sounds/studio.h"

#include <algorithm>
#include <atomic>
#include <future>
#include <iostream>
#include <thread>

namespace fs = std::filesystem;

namespace {

fs::path fileOf(const Sound &sound, const fs::path &folder) { return folder / (sound.name + ".ogg"); }

bool isMade(const Sound &sound, const fs::path &folder, const fs::path &program)
{
    const fs::path file = fileOf(sound, folder);
    return recipeOf(file) == sound.recipe && fs::last_write_time(file) > fs::last_write_time(program);
}

/// Several bands play at once, each the longest piece that is left.
void makeAll(std::vector<Sound> sounds, const Styles &styles, const std::string &soundFont, const fs::path &folder)
{
    std::ranges::sort(sounds, std::greater(), &Sound::seconds);
    std::atomic<std::size_t> next = 0;
    const auto work = [&] {
        Band band(soundFont);
        for (std::size_t i; (i = next++) < sounds.size();)
            write(fileOf(sounds[i], folder), record(sounds[i], styles, band), sounds[i].recipe);
    };
    std::vector<std::future<void>> workers(std::min<std::size_t>(std::thread::hardware_concurrency(), sounds.size()));
    for (auto &worker : workers)
        worker = std::async(std::launch::async, work);
    for (auto &worker : workers)
        worker.get();
}

void removeOthers(const std::vector<Sound> &sounds, const fs::path &folder)
{
    for (const auto &file : fs::directory_iterator(folder))
        if (std::ranges::none_of(sounds, [&](const Sound &sound) { return fileOf(sound, folder) == file; }))
            fs::remove(file);
}

} // namespace

int main(int count, char **arguments)
try {
    if (count != 5)
        throw std::runtime_error("record_sounds MUSIC SOUNDS SOUND_FONT FOLDER");
    const fs::path program = arguments[0], folder = arguments[4];
    const Styles styles = readMusic(arguments[1]);
    std::vector<Sound> sounds = readSounds(arguments[2], styles);
    fs::create_directories(folder);
    removeOthers(sounds, folder);
    std::erase_if(sounds, [&](const Sound &sound) { return isMade(sound, folder, program); });
    makeAll(sounds, styles, arguments[3], folder);
} catch (const std::exception &error) {
    std::cerr << error.what() << '\n';
    return 1;
}
