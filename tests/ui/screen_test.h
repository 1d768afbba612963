#pragma once

#include "platform/assets.h"
#include "support/recording_platform.h"
#include "support/world.h"
#include "turn/new_game.h"
#include "ui/all_screens.h"
#include "ui/framework/game.h"
#include "ui/framework/screen.h"

#include <gmock/gmock.h>

/// English and Arabic; the others would only take time.
inline const LanguageContainers &testLanguages()
{
    static const LanguageContainers languages = [] {
        LanguageContainers all = readLanguageFiles(assetPath("languages")), few;
        few[1] = all[1];
        few[2] = all[2];
        return few;
    }();
    return languages;
}

/// Stands in for a screen that lies elsewhere, or that nobody has written yet.
struct Elsewhere : Screen {
    using Screen::open;
    using Screen::Screen;
    void redraw(const Texts &) override {}
    void goBack() override {}
};

/// A running game without a window. Screens are opened by name and used through their controls:
///
///     auto &exit = open<popExitGame>();
///     exit.answerNo.press();
///     EXPECT_EQ(openScreen(), "showGameStartScreen");
struct ScreenTest : testing::Test {
    TestFolder folder;
    RecordingPlatform platform;
    Game game;
    Vantor_Handler &h = game.handler;

    explicit ScreenTest(const LanguageContainers &languages = testLanguages()) : game(platform, folder.path, languages)
    {
        addAllScreens(game.screens);
    }

    /// Builds a game for one player.
    void startGame(int country = 43, int mode = 1)
    {
        h.typeOfGamePlaying = 1;
        h.selectedCountryDone = country;
        h.selectedDifficultyDone = 2;
        h.selectedModeDone = mode;
        prepareNewGame(h);
        buildNewGame(h);
    }
    /// Opens a screen as another one would.
    template <class Type = Screen> Type &open(To name = screenOf<Type>())
    {
        game.screens.open(name);
        return game.screens.get<Type>(name);
    }
    void tick(int frames = 1)
    {
        for (int i = 0; i < frames; ++i) {
            platform.deliver();
            game.frames.tick(1 / 60.);
        }
    }
    void pressBackKey()
    {
        game.frames.keys.press(Key::Back);
        tick();
    }
    /// The name of the screen that the player sees; empty when there is none.
    std::string openScreen() const
    {
        const Screen *screen = game.screens.active();
        return screen ? nameOf(screen->name()) : "";
    }
    /// The screen that has just opened.
    template <class Type> Type &shown(To name = screenOf<Type>())
    {
        EXPECT_EQ(openScreen(), nameOf(name));
        return game.screens.get<Type>(name);
    }
    /// The number of the row with that title.
    static int rowNamed(const List &list, const std::string &title)
    {
        const auto row = std::ranges::find(list.rows(), title, &Row::title);
        EXPECT_NE(row, list.rows().end()) << title;
        return static_cast<int>(row - list.rows().begin());
    }
    static void pressRow(const List &list, const std::string &title) { list.press(rowNamed(list, title)); }
};
