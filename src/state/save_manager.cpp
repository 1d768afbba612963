#include "state/save_manager.h"

#include "platform/files.h"
#include "platform/log.h"
#include "state/save_text.h"

void moveOnlineLists(GameStateData &from, GameStateData &to)
{
    to.tblMultiplayerFriends = std::move(from.tblMultiplayerFriends);
    to.tblMultiplayerHistory = std::move(from.tblMultiplayerHistory);
    to.tblMultiplayerMessages = std::move(from.tblMultiplayerMessages);
    to.tblMultiplayerPlayersList = std::move(from.tblMultiplayerPlayersList);
    to.tblMultiplayerWorlds = std::move(from.tblMultiplayerWorlds);
}

SaveData &SaveManager::data()
{
    if (!root)
        Load();
    return *root;
}

void SaveManager::Load()
{
    root.emplace();
    std::error_code error;
    if (std::filesystem::symlink_status(path, error).type() == std::filesystem::file_type::not_found) {
        Save();
        return;
    }
    std::string reason;
    if (auto text = readFile(path, reason))
        if (auto loaded = saveDataFrom(std::move(*text), reason)) {
            root = std::move(*loaded);
            return;
        }
    setDamagedAside(reason);
}

void SaveManager::setDamagedAside(const std::string &reason)
{
    const auto free = [this](const char *ending) {
        for (int number = 1;; ++number) {
            std::filesystem::path candidate = path;
            candidate += ending + std::to_string(number);
            std::error_code error;
            if (!std::filesystem::exists(candidate, error))
                return candidate;
        }
    };
    damaged = free(".damaged-");
    std::error_code error;
    std::filesystem::rename(path, damaged, error);
    if (error) {
        damaged = path;
        path = free(".");
        logLine("Cannot read " + damaged.string() + " (" + reason + ") nor move it away (" + error.message() +
                "). This run saves to " + path.string());
        return;
    }
    logLine("Cannot read " + path.string() + " (" + reason + "). It is kept as " + damaged.filename().string() +
            "; the game starts afresh.");
}

bool SaveManager::Save()
{
    if (held > 0)
        return true;
    std::string reason;
    std::error_code ignored; // a folder that cannot be made shows when the file is written
    std::filesystem::create_directories(path.parent_path(), ignored);
    exchangeWithAside();
    const std::string text = toText(data());
    exchangeWithAside();
    isFailing = !replaceFile(path, text, reason);
    if (isFailing)
        logLine("Cannot write " + path.string() + ": " + reason);
    else
        isFaultKnown = false;
    return !isFailing;
}

std::string SaveManager::SaveOnline()
{
    GameStateData own;
    moveOnlineLists(game(), own);
    std::string text = toText(game());
    moveOnlineLists(own, game());
    return text;
}

bool SaveManager::LoadOnline(std::string gameData, const std::function<bool(const GameStateData &)> &isWhole)
{
    std::string reason = "a country is missing";
    auto loaded = gameStateFrom(std::move(gameData), reason);
    if (!loaded || (isWhole && !isWhole(*loaded))) {
        logLine("The downloaded game cannot be read (" + reason + "); the running game stays.");
        return false;
    }
    moveOnlineLists(game(), *loaded);
    game() = std::move(*loaded);
    Save();
    return true;
}

void SaveManager::setGameAside(bool evenNone)
{
    if (game().tblCountry.empty() && !evenNone)
        return;
    const auto &accounts = data().tblTokens;
    aside = {deepCopy(game()), accounts.empty() ? 0 : accounts.back().gameScenario};
}

bool SaveManager::bringGameBack()
{
    exchangeWithAside();
    const bool wasThere = aside.has_value();
    aside.reset();
    return wasThere;
}

/// The lists of the online player belong to no game and stay.
void SaveManager::exchangeWithAside()
{
    if (!aside)
        return;
    std::swap(game(), aside->game);
    moveOnlineLists(aside->game, game());
    if (!data().tblTokens.empty())
        std::swap(data().tblTokens.back().gameScenario, aside->gameScenario);
}

GameStateData deepCopy(const GameStateData &state)
{
    GameStateData copy = state;
    const auto unshare = [](auto &row) {
        using Row = std::remove_reference_t<decltype(row)>;
        Row::columns(row, [](const char *, auto &column) {
            if constexpr (requires { column.clone(); })
                column = column.clone();
        });
    };
    GameStateData::columns(copy, [&](const char *, auto &rows) {
        for (auto &row : rows)
            unshare(row);
    });
    return copy;
}
