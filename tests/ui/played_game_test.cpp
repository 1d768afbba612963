#include "state/save_text.h"
#include "ui/machine.h"

namespace {

struct PlayedGame : testing::TestWithParam<const char *>, Machine {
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
        player->press("To the map");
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
    player->press("To the map");
    EXPECT_EQ(figures(), left);
    if (canSave) {
        openMenu("Load game");
        player->press("Yes");
        player->press("To the map");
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

TEST(FirstStart, showsTheChosenLanguageAtOnce)
{
    Machine machine;
    machine.startProgram();
    machine.player->press("العربية");
    machine.player->press("لاعب واحد");
    EXPECT_EQ(machine.player->screen(), "showGameStartSinglePlayerScreen");
}
