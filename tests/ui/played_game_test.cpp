#include "state/save_text.h"
#include "support/seeded_draws.h"
#include "ui/hub/showGameMainScreen.h"
#include "ui/player.h"
#include "ui/screen_test.h"

namespace {

/// A machine on which the program starts, ends and starts again.
struct PlayedGame : testing::TestWithParam<const char *> {
    TestFolder folder;
    RecordingPlatform platform;
    std::unique_ptr<Game> game;
    std::unique_ptr<Player> player;
    SeededDraws draws{11};

    void startProgram()
    {
        game.reset();
        game = std::make_unique<Game>(platform, folder.path, testLanguages());
        player = std::make_unique<Player>(*game);
        addAllScreens(game->screens);
        game->language.start();
        player->wait();
    }
    void setUpGame(const std::string &mode)
    {
        player->press("Single player");
        player->press("Start game");
        if (player->screen() == "popSinglePlayerContinue")
            player->press("New game");
        player->press("Country");
        player->press("India");
        player->press("Game mode");
        player->press(mode);
        // From here on the setup says what is missing.
        for (int choices = 0; choices < 5 && player->screen() != "popEnterGameMessage"; ++choices) {
            player->pressNext();
            if (player->screen().starts_with("menuSelect")) {
                player->choices().at(1).press();
                player->wait();
            }
        }
        ASSERT_EQ(player->screen(), "popEnterGameMessage");
        player->press("Close");
    }
    void openMenu(const std::string &option)
    {
        player->press("Open the menu");
        player->press(option);
    }
    /// Opens the news of every kind and all reports, and returns to the map.
    void readNews()
    {
        openMenu("News");
        player->pressEscape();
        for (const char *kind : {"General", "Economy", "Diplomacy", "Espionage", "War"}) {
            player->press(kind);
            openReports();
            player->pressEscape();
            ASSERT_EQ(player->screen(), "menuSelectNews");
        }
        player->pressEscape();
        ASSERT_EQ(player->screen(), "showGameMainScreen");
    }
    void openReports()
    {
        const std::string list = player->screen();
        for (std::size_t i = 0;; ++i) {
            std::vector<Choice> reports = player->choices();
            // Flags narrow the list down.
            std::erase_if(reports, [](const Choice &choice) {
                return !choice.place.starts_with("DataList") || choice.place.find("picture") != std::string::npos;
            });
            if (i >= reports.size())
                return;
            reports[i].press();
            player->wait();
            if (player->screen() != list)
                player->pressEscape();
            ASSERT_EQ(player->screen(), list) << reports[i].name;
        }
    }
    /// Passes the month and returns to the map; false when the game is over and the start screen open.
    bool passMonth()
    {
        player->press("Pass the month");
        const bool isOver = player->screen() == "showGameEnd";
        const std::string target = isOver ? "showGameStartScreen" : "showGameMainScreen";
        for (int presses = 0; presses < 3 && player->screen() != target; ++presses)
            player->pressEscape();
        EXPECT_EQ(player->screen(), target);
        return !isOver;
    }
    /// False when the game was won or lost before.
    bool playYear()
    {
        for (int month = 1; month <= 12 && !HasFailure(); ++month) {
            SCOPED_TRACE(month);
            if (!passMonth())
                return false;
            readNews();
        }
        return true;
    }
    /// What the bar over the map says.
    std::vector<std::string> figures()
    {
        EXPECT_EQ(player->screen(), "showGameMainScreen");
        auto &bar = game->screens.get<showGameMainScreen>(To::showGameMainScreen);
        return {bar.mCountry.text(),  bar.mTurn.text(),   bar.mMoney.text(),
                bar.mCivilian.text(), bar.mRebels.text(), bar.mLand.text()};
    }
    void quit()
    {
        for (int presses = 0; presses < 3; ++presses)
            player->pressEscape();
        player->press("Yes");
        ASSERT_TRUE(platform.hasQuit);
    }
};

} // namespace

TEST_P(PlayedGame, aYearIsPlayedAndComesBackTheNextDay)
{
    startProgram();
    player->press("English");
    do
        setUpGame(GetParam());
    while (!HasFailure() && !playYear());
    ASSERT_FALSE(HasFailure());

    const bool canSave = GetParam() != std::string("Spectator");
    const std::vector<std::string> saved = figures();
    if (canSave) {
        openMenu("Save game");
        player->press("Yes");
    }
    passMonth();
    const std::vector<std::string> left = figures();
    ASSERT_NE(left, saved);
    const std::string world = toText(game->saves.game());
    quit();

    startProgram();
    EXPECT_TRUE(toText(game->saves.game()) == world);
    player->press("Single player");
    player->press("Continue");
    player->press("Close");
    EXPECT_EQ(figures(), left);
    if (canSave) {
        openMenu("Load game");
        player->press("Yes");
        EXPECT_EQ(figures(), saved);
    }
    EXPECT_TRUE(passMonth());
}

INSTANTIATE_TEST_SUITE_P(Modes, PlayedGame,
                         testing::Values("Classic", "Scenario", "Zombies", "UFO invasion", "Arms trade", "President",
                                         "Spectator", "Equal countries", "Sandbox"),
                         [](const auto &mode) {
                             std::string name = mode.param;
                             std::erase(name, ' ');
                             return name;
                         });
