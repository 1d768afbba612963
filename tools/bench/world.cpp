#include "bench/bench.h"

#include "localisation/language.h"
#include "platform/assets.h"
#include "platform/random.h"
#include "state/functions.h"
#include "state/map.h"
#include "turn/new_game.h"
#include "turn/turn.h"

#include <chrono>
#include <cstdio>
#include <stdexcept>
#include <unistd.h>

namespace {

struct Options {
    int turns = 120, mode = 1, difficulty = 3, scenario = 0, country = 35;
    std::uint64_t seed = 1;
    std::filesystem::path file;
    bool news = false;
};

Options read(std::span<char *> arguments)
{
    Options options;
    const std::pair<std::string_view, int *> numbers[] = {{"--turns", &options.turns},
                                                          {"--mode", &options.mode},
                                                          {"--difficulty", &options.difficulty},
                                                          {"--scenario", &options.scenario},
                                                          {"--country", &options.country}};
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

void startGame(Vantor_Handler &h, const Options &options)
{
    h.typeOfGamePlaying = gameKind::singlePlayer;
    h.selectedModeDone = options.mode;
    h.selectedDifficultyDone = options.difficulty;
    h.selectedCountryDone = options.country;
    h.gameScenario = options.scenario;
    h.resetCustomParameters();
    prepareNewGame(h);
    buildNewGame(h);
}

std::string relationChange(const TblRelationsNews &news)
{
    constexpr const char *actions[] = {"",
                                       "seeks a cease-fire with",
                                       "declares war on",
                                       "threatens",
                                       "agrees on trade with",
                                       "makes peace with",
                                       "joins an alliance with",
                                       "leaves the alliance with",
                                       "breaks peace with",
                                       "sours toward"};
    return news.RelationsOP >= 1 && news.RelationsOP < action::sendMoney ? actions[news.RelationsOP] : "";
}

/// What a historian would note of the month.
void printNews(Vantor_Handler &h)
{
    const std::string date = showGameDate(h.actualTurnNumber);
    const auto line = [&](int country, const std::string &what, int other) {
        std::printf("%s  %s %s %s\n", date.c_str(), Map::CountryText(country).c_str(), what.c_str(),
                    Map::CountryText(other).c_str());
    };
    for (const TblRelationsNews &news : h.saves.game().tblRelationsNews)
        if (news.RelationsOP == action::declareWar || news.RelationsOP == action::offerPeace ||
            news.RelationsOP == action::offerAlliance)
            line(news.PrimaryRPlayerID, relationChange(news), news.TargetRPlayerID);
    for (const TblWarNews &news : h.saves.game().tblWarNews)
        if (news.WarType == operation::fullScaleBattle || news.WarType == operation::seaInvasion) {
            const auto [winner, loser] = news.WarWin == 1 ? std::pair(news.PrimaryWPlayerID, news.TargetWPlayerID)
                                                          : std::pair(news.TargetWPlayerID, news.PrimaryWPlayerID);
            const bool conquest = warReportFrom(news.WarBattleData, news.WarType).LevelWinning >= 10;
            line(winner, conquest ? "conquers" : "beats", loser);
        } else if (news.WarStatus == 1) {
            line(news.PrimaryWPlayerID, "raids and is at war with", news.TargetWPlayerID);
        }
}

int standing(Vantor_Handler &h)
{
    return static_cast<int>(std::ranges::count_if(h.saves.game().tblRelations, [](const TblRelations &row) {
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
    Vantor_Handler h(saves);
    Language english(readLanguageFiles(assetPath("languages")), saves, {});
    english.setGlobalLanguageVariable(1);
    startGame(h, options);

    std::chrono::duration<double, std::milli> time{};
    for (int month = 0; month < options.turns; ++month) {
        const auto start = std::chrono::steady_clock::now();
        beginPass(h);
        moveWorld(h);
        saves.Save();
        time += std::chrono::steady_clock::now() - start;
        if (options.news)
            printNews(h);
    }
    const auto size = std::filesystem::file_size(folder / "SaveQuorvant.json");
    std::printf("%d months, %.2f ms each, %ju KB saved, %d countries standing\n", options.turns,
                time.count() / std::max(options.turns, 1), static_cast<std::uintmax_t>(size / 1024), standing(h));
    if (!options.file.empty())
        std::filesystem::copy_file(folder / "SaveQuorvant.json", options.file,
                                   std::filesystem::copy_options::overwrite_existing);
    std::filesystem::remove_all(folder);
    useRandomSource(before);
}
