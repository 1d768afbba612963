#pragma once

#include "state/save_data.h"

#include <filesystem>
#include <functional>
#include <optional>
#include <utility>

/// Owns everything the game keeps between runs, and its one file. Read on first use; written whole.
class SaveManager {
public:
    explicit SaveManager(std::filesystem::path saveFolder) : path(std::move(saveFolder) / "SaveQuorvant.json") {}

    SaveData &data();
    PlayerSettingsData &PlayerSettings() { return data().playerSettings; }
    /// The running game. Fetch it anew after LoadOnline and after the restore of the manual save.
    GameStateData &game() { return data().gameState; }

    /// Writes the file. On a fault the old file stays and false comes back.
    bool Save();
    /// Whether the file holds what was to be saved last.
    bool hasSaved() const { return !isFailing; }
    /// True once after saving has begun to fail, for whoever tells the player; again when it has worked in between.
    bool takeFault() { return isFailing && !std::exchange(isFaultKnown, true); }
    /// The file that couldn't be read at the start, where it is kept.
    const std::filesystem::path &damagedFile() const { return damaged; }
    /// True once when there is one, for whoever tells the player.
    bool takeDamage() { return !damaged.empty() && !std::exchange(isDamageKnown, true); }
    /// A file that lies beside the saved game.
    std::filesystem::path fileBeside(const std::string &name) const { return path.parent_path() / name; }

    /// The running game as text for the other players of a world; lists of friends, messages and worlds stay here.
    std::string SaveOnline();
    /// Replaces the running game by such a text; the game that was set aside stays there. A broken text, or a game that
    /// isn't whole, changes nothing and gives false.
    bool LoadOnline(std::string gameData, const std::function<bool(const GameStateData &)> &isWhole = {});

    /// While one of these lives, Save writes nothing: a half-made world must not reach the disk. What was to be saved
    /// goes with the next Save after it.
    class Held {
    public:
        explicit Held(SaveManager &manager) : saves(manager) { ++saves.held; }
        ~Held() { --saves.held; }
        Held(const Held &) = delete;
        Held &operator=(const Held &) = delete;

    private:
        SaveManager &saves;
    };

    /// Keeps the stored game safe while the player looks into another kind of game: Save writes it in place of the
    /// running one. Without countries there is nothing to keep, but online, where a match must not take its place.
    void setGameAside(bool evenNone = false);
    /// Makes the game that was set aside the running one again; false when there is none.
    bool bringGameBack();
    /// The player has begun or loaded another game.
    void dropGameAside() { aside.reset(); }
    bool hasGameAside() const { return aside && !aside->game.tblCountry.empty(); }

private:
    struct GameAside {
        GameStateData game;
        int gameScenario;
    };

    void Load();
    void exchangeWithAside();
    void setDamagedAside(const std::string &reason);

    std::filesystem::path path, damaged;
    std::optional<SaveData> root;
    std::optional<GameAside> aside;
    int held = 0;
    bool isFailing = false, isFaultKnown = false, isDamageKnown = false;
};

/// A copy that shares nothing with the original.
GameStateData deepCopy(const GameStateData &state);
/// Those of the online player, which belong to no game.
void moveOnlineLists(GameStateData &from, GameStateData &to);
