#include "state/map.h"
#include "state/save_text.h"
#include "ui/framework/game_window.h"
#include "ui/framework/pop_up.h"
#include "ui/machine.h"

#include <QGuiApplication>

#include <fstream>

/// What a player does without thinking must not cost him his game.
struct NothingLost : testing::Test, Machine {
    NothingLost()
    {
        startProgram();
        player->press("English");
    }
    Vantor_Handler &h() { return game->handler; }
    bool isOffered(const std::string &name)
    {
        return std::ranges::any_of(player->choices(), [&](const Choice &choice) { return choice.name == name; });
    }
    /// Ends the game in the coming month's stead.
    void decide(bool isWon)
    {
        using country::india;
        auto relations = h().db.getRelationsDataID(india)->RelationsCountryData;
        for (int country = 1; country <= countries; ++country)
            if (isWon && country != india)
                relations.set(country, Map::ConquerCountry(india));
        if (!isWon)
            change(h(), india, [](Country &country) { country.Civilians = 0; });
    }
    /// The text of the message that is open, if there is one.
    std::string told()
    {
        return player->screen() == "popErrorShow" ? game->screens.get<PopUp>(To::popErrorShow).popMessage.text() : "";
    }
    /// The folder takes the saved game no more, or takes it again.
    void setSaving(bool works)
    {
        const auto next = folder.path / "SaveQuorvant.json.new"; // it would be written there
        works ? std::filesystem::remove(next) : std::filesystem::create_directory(next);
    }
};

TEST_F(NothingLost, aPresidentWhoLeavesEveryPageByEscapeIsElectedAtHisTime)
{
    setUpGame("President");
    h().custom[setting::termLeft] = 6;
    h().updateSandBoxInformation();
    int elections = 0;
    for (int month = 1; month <= 10; ++month) {
        player->press("Pass the month");
        for (int presses = 0; presses < 6 && player->screen() != "showGameMainScreen"; ++presses) {
            if (isOffered("Hold the election")) {
                h().custom[setting::approval] = 100;
                ++elections;
                player->press("Hold the election");
            } else {
                player->pressEscape();
            }
        }
        ASSERT_EQ(player->screen(), "showGameMainScreen") << month;
    }
    EXPECT_EQ(elections, 1);
    EXPECT_GT(h().custom[setting::termLeft], 40);
}

TEST_F(NothingLost, everyWayIntoTheSetupAndBackKeepsTheGame)
{
    setUpGame("Classic");
    passMonth();
    const std::vector<std::string> left = figures();
    player->pressEscape();
    const auto lookAround = [this] {
        player->press("Single player");
        player->press("Start game");
        player->press("New game");
        player->press("Game mode");
        player->press("Sandbox");
        player->press("aggressiveness");
        player->choices().at(4).press();
    };
    lookAround();
    player->press("Single player"); // the way back
    EXPECT_TRUE(isOffered(", Continue game, "));
    player->pressEscape();
    lookAround();
    player->pressEscape();
    lookAround();
    startProgram(); // the power fails
    player->press("Single player");
    player->press("Continue");
    player->press("To the map");
    EXPECT_EQ(figures(), left);
    EXPECT_EQ(h().custom[setting::aggressiveness], 0);
}

TEST_F(NothingLost, aGameEndsWhereItIsDecidedAndIsNeitherOfferedAgainNorRecordedTwice)
{
    for (const bool isWon : {false, true}) {
        SCOPED_TRACE(isWon ? "won" : "lost");
        setUpGame("Classic");
        decide(isWon);
        player->press("Menu");
        player->pressEscape();
        ASSERT_EQ(player->screen(), "showGameEnd");
        startProgram();
        player->press("Single player");
        EXPECT_FALSE(isOffered(", Continue game, ")) << "the game is over";
        player->press("Leaderboard");
        EXPECT_EQ(h().db.countHighScore(), 1 + isWon);
        player->pressEscape();
    }
}

TEST_F(NothingLost, aGameThatWasDecidedIsContinuedToItsEnd)
{
    for (const bool isWon : {false, true}) {
        SCOPED_TRACE(isWon ? "won" : "lost");
        setUpGame("Classic");
        player->press("Pass the month");
        ASSERT_EQ(player->screen(), "showGameNewsEconomy");
        decide(isWon);
        game->saves.Save();
        startProgram(); // the power fails while the news are read
        player->press("Single player");
        player->press("Continue");
        EXPECT_EQ(player->screen(), "showGameEnd");
        EXPECT_EQ(h().db.countHighScore(), 1 + isWon);
        player->pressEscape();
        player->press("Single player");
        EXPECT_FALSE(isOffered(", Continue game, "));
        player->pressEscape();
    }
}

/// By the window's end, or by a system that may take the memory of what nobody sees.
TEST_F(NothingLost, theOrdersOfTheMonthAreStoredBeforeTheProgramCanEnd)
{
    setUpGame("Classic");
    GameWindow window(*game);
    window.view().show();
    const auto become = [](Qt::ApplicationState state) { Q_EMIT qGuiApp->applicationStateChanged(state); };
    const struct {
        const char *what;
        std::function<void()> happens;
        bool isStored;
    } cases[] = {{"behind another window", [&] { become(Qt::ApplicationInactive); }, false},
                 {"hidden", [&] { become(Qt::ApplicationHidden); }, true},
                 {"suspended", [&] { become(Qt::ApplicationSuspended); }, true},
                 {"minimized", [&] { window.view().showMinimized(); }, true},
                 {"closed", [&] { window.view().close(); }, true}};
    int money = 4321;
    for (const auto &[what, happens, isStored] : cases) {
        SCOPED_TRACE(what);
        change(h(), country::india, [&](Country &country) { country.Money = ++money; });
        happens();
        EXPECT_EQ(SaveManager(folder.path).game().tblCountry[country::india].PlayerData[cell::Money] == money,
                  isStored);
    }
}

TEST_F(NothingLost, whoeverCannotSaveIsToldSo)
{
    const auto passMonthAndListen = [this] {
        std::string heard;
        player->press("Pass the month");
        for (int presses = 0; presses < 6 && player->screen() != "showGameMainScreen"; ++presses) {
            heard += told();
            player->pressEscape();
        }
        return heard;
    };
    const auto complaint = testing::HasSubstr("cannot be saved");
    setUpGame("Classic");
    openMenu("Save game");
    player->press("To the map");
    EXPECT_EQ(passMonthAndListen(), "");

    setSaving(false);
    openMenu("Save game");
    player->press("Yes");
    EXPECT_THAT(told(), complaint);
    player->press("Close");
    openMenu("Load game");
    EXPECT_THAT(game->screens.get<PopUp>(To::popLoadGame).popMessage.text(), testing::HasSubstr("India, 1/1978"))
        << "the game that was saved before is still there";
    player->press("No");
    EXPECT_THAT(passMonthAndListen(), complaint);
    EXPECT_EQ(passMonthAndListen(), "") << "once is enough";

    setSaving(true);
    EXPECT_EQ(passMonthAndListen(), "");
    setSaving(false);
    EXPECT_THAT(passMonthAndListen(), complaint) << "this is new";
    startProgram();
    player->press("Single player");
    player->press("Continue");
    EXPECT_THAT(told(), complaint);
    player->pressEscape();
    EXPECT_EQ(player->screen(), "popEnterGameMessage") << "it stands before the briefing, not in its place";

    GameWindow window(*game);
    window.view().show();
    EXPECT_FALSE(window.view().close()) << "all that was played since would be lost";
    EXPECT_FALSE(window.view().close()) << "by a double click, too";
    EXPECT_THAT(game->screens.get<PopUp>(To::popExitGame).popMessage.text(), complaint);
    for (int frame = 0; frame < 5; ++frame)
        game->frames.tick(0.1);
    EXPECT_TRUE(window.view().close()) << "nobody is kept in";

    window.view().show();
    player->press("No");
    EXPECT_EQ(player->screen(), "showGameMainScreen");
    setSaving(true);
    EXPECT_TRUE(window.view().close());
}

TEST_F(NothingLost, whoClosesTheWindowInASetupIsAskedForTheGameThatCannotBeSaved)
{
    setUpGame("Classic");
    setSaving(false);
    passMonth();
    player->pressEscape();
    for (const char *way : {"Single player", "Start game", "New game", "Country"})
        player->press(way);
    GameWindow window(*game);
    window.view().show();
    EXPECT_FALSE(window.view().close());
    player->press("No");
    EXPECT_EQ(player->screen(), "showGameStartScreen");
}

TEST_F(NothingLost, whoseFileIsDamagedIsToldWhereItIsKept)
{
    setUpGame("Classic");
    std::ofstream(folder.path / "SaveQuorvant.json") << "{";
    startProgram();
    player->press("English");
    EXPECT_THAT(told(), testing::HasSubstr("SaveQuorvant.json.damaged-1"));
    player->press("Close");
    EXPECT_EQ(player->screen(), "showGameStartScreen") << "once is enough";
}

TEST_F(NothingLost, aSecondStartFindsTheGameOpenAndWritesNothing)
{
    setUpGame("Classic");
    passMonth();
    {
        Game second(platform, folder.path, testLanguages());
        addAllScreens(second.screens);
        second.start();
        Player visitor(second);
        EXPECT_EQ(visitor.screen(), "popAlreadyOpen");
        passMonth();
        const std::string stored = toText(SaveManager(folder.path).data());
        GameWindow window(second);
        window.view().show();
        window.view().close();
        EXPECT_TRUE(toText(SaveManager(folder.path).data()) == stored) << "the month is lost";
        visitor.press("Close");
        EXPECT_TRUE(platform.hasQuit);
    }
    const TestFolder another;
    const auto lock = another.path / "SaveQuorvant.lock"; // left by a machine that has lost its power
    std::ofstream(lock) << "1\ngame\nanother machine\n";
    std::filesystem::last_write_time(lock, std::filesystem::file_time_type::clock::now() - std::chrono::hours(1));
    Game neighbour(platform, another.path, testLanguages());
    addAllScreens(neighbour.screens);
    neighbour.start();
    EXPECT_EQ(Player(neighbour).screen(), "showGameStartScreen");
}
