#pragma once

#include "support/seeded_draws.h"
#include "ui/hub/showGameMainScreen.h"
#include "ui/player.h"
#include "ui/screen_test.h"

/// A machine on which the program starts, ends and starts again, and somebody who plays on it.
class Machine {
public:
    TestFolder folder;
    RecordingPlatform platform;
    std::unique_ptr<Game> game;
    std::unique_ptr<Player> player;
    SeededDraws draws{12};

    void startProgram()
    {
        game.reset();
        platform.dropAnswers();
        game = std::make_unique<Game>(platform, folder.path, testLanguages());
        player = std::make_unique<Player>(*game);
        addAllScreens(game->screens);
        game->start();
        player->wait();
    }
    /// From the start screen to the map of a new game.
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
                player->choices().at(2).press();
                player->wait();
            }
        }
        ASSERT_EQ(player->screen(), "popEnterGameMessage");
        player->press("To the map");
    }
    void openMenu(const std::string &option)
    {
        player->press("Menu");
        player->press(option);
    }
    /// Passes the month and leaves every page by Escape; false when the game is over and the start screen open.
    bool passMonth()
    {
        player->press("Pass the month");
        const auto hasArrived = [this] {
            return player->screen() == "showGameMainScreen" || player->screen() == "showGameStartScreen";
        };
        for (int presses = 0; presses < 4 && !hasArrived(); ++presses)
            player->pressEscape();
        EXPECT_TRUE(hasArrived()) << player->screen();
        return player->screen() == "showGameMainScreen";
    }
    /// What the bar over the map says.
    std::vector<std::string> figures()
    {
        EXPECT_EQ(player->screen(), "showGameMainScreen");
        auto &bar = game->screens.get<showGameMainScreen>();
        return {bar.mCountry.text(),  bar.mTurn.text(),   bar.mMoney.text(),
                bar.mCivilian.text(), bar.mRebels.text(), bar.mLand.text()};
    }
};
