#include "state/save_text.h"
#include "support/seeded_draws.h"
#include "support/world.h"
#include "turn/new_game.h"
#include "turn/turn.h"

// Whole games, ten years long, in every mode and at every difficulty. Whatever a month did, the world must hold
// together.

namespace {

struct Setup {
    int mode, difficulty;
};

class PlayedWorld : public testing::TestWithParam<Setup> {
protected:
    static constexpr int months = 120;

    void start(Vantor_Handler &h)
    {
        h.typeOfGamePlaying = 1;
        h.selectedModeDone = GetParam().mode;
        h.selectedDifficultyDone = GetParam().difficulty;
        h.selectedCountryDone = 45;
        h.resetCustomParameters();
        prepareNewGame(h);
        buildNewGame(h);
    }
    static void pass(Vantor_Handler &h)
    {
        beginPass(h);
        moveWorld(h);
        h.saves.Save();
    }
};

void checkCountries(const GameStateData &game)
{
    ASSERT_EQ(game.tblCountry.size(), countries + 1u);
    for (const TblCountry &row : game.tblCountry)
        for (int at = 0; at < cell::count; ++at)
            ASSERT_GE(row.PlayerData[at], 0) << "cell " << at << " of country " << row.PlayerID;
}

int relation(const GameStateData &game, int from, int toward)
{
    return game.tblRelations[static_cast<std::size_t>(from)].RelationsCountryData[toward];
}

void checkRelations(const GameStateData &game)
{
    ASSERT_EQ(game.tblRelations.size(), countries + 1u);
    for (int a = 1; a <= countries; ++a)
        for (int b = 1; b <= countries; ++b) {
            const int level = relation(game, a, b);
            if (level > 1000 && level <= 1000 + countries) {
                const int owner = level - 1000;
                ASSERT_EQ(relation(game, owner, owner), 100) << b << " is held by " << owner << ", who doesn't stand";
            } else if (a == b) {
                ASSERT_TRUE(level == 100 || level > 10000) << a << " toward itself: " << level;
            } else {
                ASSERT_TRUE((level >= 1 && level <= 10) || (level > 10000 && level <= 10005))
                    << a << " toward " << b << ": " << level;
            }
        }
}

void checkBorders(const GameStateData &game)
{
    ASSERT_EQ(game.tblBorders.size(), static_cast<std::size_t>(countries));
    for (const TblBorders &row : game.tblBorders)
        for (const int value : row.BorderData.view())
            ASSERT_GE(value, 0) << "at a border of " << row.CID;
}

void checkPrisoners(const GameStateData &game)
{
    for (const TblPoW &row : game.tblPoW) {
        ASSERT_GE(row.countPOW, 1);
        ASSERT_TRUE(row.countryPOWHolderID >= 1 && row.countryPOWHolderID <= countries);
        ASSERT_TRUE(row.countryPOWOriginID >= 1 && row.countryPOWOriginID <= countries);
    }
}

void checkSizes(const GameStateData &game)
{
    GameStateData::columns(const_cast<GameStateData &>(game), [](const char *name, const auto &rows) {
        ASSERT_LE(rows.size(), 2500u) << name << " grows without end";
    });
}

void checkWorld(const GameStateData &game)
{
    checkCountries(game);
    checkRelations(game);
    checkBorders(game);
    checkPrisoners(game);
    checkSizes(game);
}

} // namespace

TEST_P(PlayedWorld, HoldsTogetherForTenYearsAndSurvivesARestart)
{
    TestWorld played;
    const SeededDraws draws(17);
    start(played.h);
    for (int month = 1; month <= months / 2; ++month) {
        pass(played.h);
        ASSERT_NO_FATAL_FAILURE(checkWorld(played.saves.game())) << "in month " << month;
    }

    // From here on the same draws twice: once in the running game, once in one that was started anew from its file.
    SaveManager saves(played.folder.path);
    saves.data();
    Vantor_Handler *const running = std::exchange(Vantor_Handler::Instance, nullptr);
    Vantor_Handler restarted(saves);
    restarted.typeOfGamePlaying = 1;
    SeededRandom again(18), andAgain(18);
    for (int month = months / 2 + 1; month <= months; ++month) {
        useRandomSource(&again);
        pass(played.h);
        ASSERT_NO_FATAL_FAILURE(checkWorld(played.saves.game())) << "in month " << month;
        useRandomSource(&andAgain);
        pass(restarted);
        ASSERT_EQ(toText(saves.game()), toText(played.saves.game())) << "in month " << month;
    }
    Vantor_Handler::Instance = running;
}

TEST(PlayedWorldOfEight, HoldsTogetherWhilePlayersFall)
{
    TestWorld played;
    Vantor_Handler &h = played.h;
    const SeededDraws draws(17);
    constexpr int months = 100;
    h.typeOfGamePlaying = 2;
    h.selectedModeDone = h.selectedDifficultyDone = 3;
    h.playersPlaying = 8;
    h.playerTurn = h.gameTurnNumber = 1;
    for (int slot = 1; slot <= 8; ++slot)
        h.countrySelect[slot] = 6 * slot;
    h.db.addHotSeatPlayersData(h.hotSeatRow());
    prepareNewGame(h);
    buildNewGame(h);
    while (h.gameTurnNumber <= months) {
        const int month = h.gameTurnNumber, slot = h.playerTurn;
        if (beginPass(h))
            moveWorld(h);
        ASSERT_TRUE(h.gameTurnNumber > month || h.playerTurn > slot) << "a round without a month after " << month;
        ASSERT_NO_FATAL_FAILURE(checkWorld(played.saves.game())) << "in month " << month;
    }
}

TEST(DamagedWorld, PlaysOnWithoutARowOfACountry)
{
    constexpr int player = 45, damaged = 9;
    const auto lose = [](auto &rows, auto key) {
        std::erase_if(rows, [=](const auto &row) { return row.*key == damaged; });
    };
    for (const std::string_view lost : {"relations", "borders", "invasions"}) {
        SCOPED_TRACE(lost);
        TestWorld played;
        Vantor_Handler &h = played.h;
        const SeededDraws draws(17);
        h.typeOfGamePlaying = h.selectedModeDone = h.selectedDifficultyDone = 1;
        h.selectedCountryDone = player;
        buildNewGame(h);
        GameStateData &game = played.saves.game();
        if (lost == "relations")
            lose(game.tblRelations, &TblRelations::RPlayerID);
        else if (lost == "borders")
            lose(game.tblBorders, &TblBorders::CID);
        else
            lose(game.tblSeaInvade, &TblSeaInvade::IPlayerID);
        for (int month = 0; month < 24; ++month) {
            beginPass(h);
            moveWorld(h);
        }
        checkCountries(game);
        checkBorders(game);
        EXPECT_TRUE(h.db.getInvadeData(damaged));
        EXPECT_EQ(countryOf(h, damaged).Civilians == 0, lost == "relations") << "nobody knows it any more";
    }
}

static std::vector<Setup> everySetup()
{
    std::vector<Setup> setups;
    for (int mode = 1; mode <= 9; ++mode)
        for (int difficulty = 1; difficulty <= 5; ++difficulty)
            setups.push_back({mode, difficulty});
    return setups;
}

INSTANTIATE_TEST_SUITE_P(EveryModeAndDifficulty, PlayedWorld, testing::ValuesIn(everySetup()), [](const auto &info) {
    return "Mode" + std::to_string(info.param.mode) + "Difficulty" + std::to_string(info.param.difficulty);
});
