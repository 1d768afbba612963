#include "ui/framework/game_window.h"
#include "ui/screen_test.h"
#include "ui/warnings.h"

#include <QAccessible>
#include <QGuiApplication>
#include <QQuickItem>

namespace {

/// The kinds of the controls that the keyboard reaches and a screen reader has no name for.
void collectNameless(QQuickItem &item, QStringList &nameless)
{
    if (!item.isVisible())
        return;
    if (item.activeFocusOnTab()) {
        const auto *spoken = QAccessible::queryAccessibleInterface(&item);
        if (!spoken || spoken->text(QAccessible::Name).isEmpty())
            nameless.append(item.metaObject()->className());
    }
    for (QQuickItem *child : item.childItems())
        collectNameless(*child, nameless);
}

} // namespace

/// Every page of the game, in a language that runs left to right and in one that runs right to left.
struct Pages : ScreenTest, testing::WithParamInterface<int> {
    Pages()
    {
        followLanguage(game.language);
        game.saves.PlayerSettings().langID = GetParam();
        game.language.start();
        startGame();
        h.saves.game().tblMultiplayerWorlds = {{.worldID = 1, .worldWinConditions = 1}};
    }
    /// As when an answer of the game server leads on: the first frame has no rows yet.
    Task openAfterFrame(To name)
    {
        co_await nextFrame();
        open(name);
    }
    ~Pages() override { QGuiApplication::setLayoutDirection(Qt::LeftToRight); }
};

TEST_P(Pages, openWithoutWarningsAndWithAWordForEveryControl)
{
    GameWindow window(game);
    window.view().resize(960, 540);
    window.view().show();
    for (std::size_t i = 0; i < numberOfScreens; ++i) {
        const auto name = static_cast<To>(i);
        if (!game.screens.has(name))
            continue;
        SCOPED_TRACE(nameOf(name));
        const Warnings warnings;
        game.background.start(openAfterFrame(name));
        for (int frame = 0; frame < 2; ++frame) {
            window.tick(1 / 60.);
            window.view().grabWindow();
        }
        EXPECT_EQ(warnings.joined(), "");
        QStringList nameless;
        collectNameless(*window.view().rootObject(), nameless);
        EXPECT_EQ(nameless.join(' ').toStdString(), "");
    }
}

INSTANTIATE_TEST_SUITE_P(Directions, Pages, testing::Values(1, 2));
