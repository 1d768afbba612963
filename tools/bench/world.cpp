#include "bench/bench.h"

#include "localisation/language.h"
#include "news/news.h"
#include "platform/assets.h"
#include "platform/random.h"
#include "state/functions.h"
#include "turn/new_game.h"
#include "turn/turn.h"

#include <chrono>
#include <cstdio>
#include <stdexcept>
#include <unistd.h>

namespace {

struct Options {
    int turns = 120, mode = 1, difficulty = 3, scenario = 0, country = 35, language = 1;
    std::uint64_t seed = 1;
    std::filesystem::path file;
    bool news = false;
};

Options read(std::span<char *> arguments)
{
    Options options;
    const std::pair<std::string_view, int *> numbers[] = {
        {"--turns", &options.turns},       {"--mode", &options.mode},       {"--difficulty", &options.difficulty},
        {"--scenario", &options.scenario}, {"--country", &options.country}, {"--language", &options.language}};
    for (std::size_t at = 0; at < arguments.size(); ++at) {
        const std::string_view name = arguments[at];
        if (name == "--news") {
            options.news = true;
            continue;
        }
        if (at + 1 == arguments.size())
            throw std::runtime_error(std::string(name) + " needs a value");
        const std::string value = arguments[++at];
        const auto number = std::ranges::find(numbers, name, [](const auto &entry) { return entry.first; });
        if (number != std::end(numbers))
            *number->second = std::stoi(value);
        else if (name == "--seed")
            options.seed = std::stoull(value);
        else if (name == "--save")
            options.file = value;
        else
            throw std::runtime_error("unknown option " + std::string(name));
    }
    return options;
}

void startGame(World &world, const Options &options)
{
    world.typeOfGamePlaying = gameKind::singlePlayer;
    world.selectedModeDone = options.mode;
    world.selectedDifficultyDone = options.difficulty;
    world.selectedCountryDone = options.country;
    world.gameScenario = options.scenario;
    world.resetCustomParameters();
    prepareNewGame(world);
    buildNewGame(world);
}

/// What a historian would note of the month.
void printNews(const World &world)
{
    const std::string date = showGameDate(world.actualTurnNumber);
    const auto note = [&](const std::string &sentence) {
        std::printf("%s  %s\n", date.c_str(), checkLanguageDirection(sentence).c_str());
    };
    for (const TblRelationsNews &news : world.saves.game().tblRelationsNews)
        if (news.RelationsOP == action::declareWar || news.RelationsOP == action::offerPeace ||
            news.RelationsOP == action::offerAlliance)
            note(News::GetDiplomacyNews(news, 0));
    for (const TblWarNews &news : world.saves.game().tblWarNews)
        if (news.WarType == operation::fullScaleBattle || news.WarType == operation::seaInvasion || news.WarStatus == 1)
            note(News::TitleTextWarShow(News::warEvent(news), News::TitleForm::list));
}

int standing(const World &world)
{
    return static_cast<int>(std::ranges::count_if(world.saves.game().tblRelations, [](const TblRelations &row) {
        return row.RPlayerID > 0 && row.RelationsCountryData[row.RPlayerID] == level::itself;
    }));
}

/// The disk's own pace isn't ours: the save file lies in memory where that can be had.
std::filesystem::path memoryFolder()
{
    const std::filesystem::path shared = "/dev/shm";
    const auto base = std::filesystem::is_directory(shared) ? shared : std::filesystem::temp_directory_path();
    return base / ("quorvant-bench-" + std::to_string(getpid()));
}

} // namespace

void benchWorld(std::span<char *> arguments)
{
    const Options options = read(arguments);
    SeededRandom random(options.seed);
    RandomSource *const before = useRandomSource(&random);
    const std::filesystem::path folder = memoryFolder();
    SaveManager saves(folder);
    World world(saves);
    Language languages(readLanguageFiles(assetPath("languages")), saves,
                       {.isScreenReaderOn = [] { return true; }}); // without marks of direction
    languages.setGlobalLanguageVariable(options.language);
    startGame(world, options);

    std::chrono::duration<double, std::milli> time{};
    for (int month = 0; month < options.turns; ++month) {
        const auto start = std::chrono::steady_clock::now();
        beginPass(world);
        moveWorld(world);
        saves.Save();
        time += std::chrono::steady_clock::now() - start;
        if (options.news)
            printNews(world);
    }
    const auto size = std::filesystem::file_size(folder / "SaveQuorvant.json");
    std::printf("%d months, %.2f ms each, %ju KB saved, %d countries standing\n", options.turns,
                time.count() / std::max(options.turns, 1), static_cast<std::uintmax_t>(size / 1024), standing(world));
    if (!options.file.empty())
        std::filesystem::copy_file(folder / "SaveQuorvant.json", options.file,
                                   std::filesystem::copy_options::overwrite_existing);
    std::filesystem::remove_all(folder);
    useRandomSource(before);
}
