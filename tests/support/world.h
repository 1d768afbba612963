#pragma once

#include "state/country_data.h"
#include "state/rows.h"
#include "state/vantor_handler.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <unistd.h>

/// A folder of its own for the time of a test.
class TestFolder {
public:
    TestFolder() : path(memoryFolder() / ("quorvant-test-" + std::to_string(getpid()) + "-" + std::to_string(++made)))
    {
        std::filesystem::remove_all(path); // of a test that was ended, whose process had this number
        std::filesystem::create_directories(path);
    }
    ~TestFolder() { std::filesystem::remove_all(path); }

    const std::filesystem::path path;

private:
    /// Whole games save hundreds of times; the disk would be most of a test.
    static std::filesystem::path memoryFolder()
    {
        const std::filesystem::path shared = "/dev/shm";
        return std::filesystem::is_directory(shared) ? shared : std::filesystem::temp_directory_path();
    }
    static inline int made = 0;
};

/// What every relation row says of a country: 1000 + who holds it, or how it was lost.
inline void markLost(Vantor_Handler &h, int country, int mark)
{
    for (int id = 1; id <= countries; ++id)
        setRelation(h, id, country, mark);
}

/// An empty game with a handler, to which a test adds what it needs.
struct TestWorld {
    TestFolder folder;
    SaveManager saves{folder.path};
    Vantor_Handler h{saves};

    /// Adds a country as a new game would, with everything a rule may load for it.
    void add(int id)
    {
        const CountryStart &start = CountryData(id);
        h.db.addPlayerData({.PlayerID = id,
                            .Difficulty = 1,
                            .Land = start.Land,
                            .PlayerData = Cells<i64>(start.cells),
                            .Rank = id,
                            .Mode = 1});
        PerCountry<int> relations;
        relations.fill(7);
        relations[0] = 0;
        relations[id] = 100;
        h.db.addRelationsData({id, CountryCells(relations)});
        h.db.addBorders({id, {}});
        h.db.addInvadeData({id, {}});
        h.db.addRelationsOP({id, {}});
        h.db.addRelationsActions({id, {}});
        h.db.addSpyOP({id, {}});
        h.db.addWarOP({id, {}});
        h.db.addWorldMissionsData(missionsOf(h, id));
    }
    /// All 50 countries, every pair neutral, no borders.
    void addAll()
    {
        for (int id = 1; id <= countries; ++id)
            add(id);
        h.db.addBlockadeData({1, {}});
    }
    /// Gives the country to the player who plays alone; 0: he has none.
    void play(int id)
    {
        for (TblCountry &row : saves.game().tblCountry)
            row.IsPlayer = id > 0 && row.PlayerID == id;
    }
    /// Changes a stored country in place.
    template <class Change> void country(int id, Change edit) { change(h, id, edit); }
    /// The relation of one country toward another, and both ways at once.
    int relation(int from, int toward) { return ::relation(h, from, toward); }
    void relate(int a, int b, int level)
    {
        setRelation(h, a, b, level);
        setRelation(h, b, a, level);
    }
};
