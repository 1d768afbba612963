#include "ui/framework/controls_on_page.h"
#include "ui/framework/game_window.h"
#include "ui/hub/showGameMainScreen.h"
#include "ui/listening.h"
#include "ui/screen_test.h"
#include "ui/warnings.h"

#include <QGuiApplication>
#include <QQuickItem>

/// The kinds of what the keyboard reaches though nobody could press it, type in it or scroll it.
static std::string inTheWay(QQuickItem &page)
{
    QStringList kinds;
    for (const QQuickItem *control : controlsOf(page))
        if (!control->property("isLive").toBool() && !control->flags().testFlag(QQuickItem::ItemAcceptsInputMethod) &&
            !control->inherits("QQuickItemView"))
            kinds.append(control->metaObject()->className());
    return kinds.join(' ').toStdString();
}

/// Whether the page has what its screen wants the keyboard to begin at: it would begin where Enter gives an order.
static bool hasItsStart(const Screen &screen, QQuickItem &page)
{
    const Button *start = screen.keyboardStart();
    return !start ||
           std::ranges::any_of(controlsOf(page), [start](auto *control) { return buttonOf(*control) == start; });
}

/// Every page of the game: on a laptop in a language that runs left to right, on a phone in one that runs right to
/// left.
struct Pages : ScreenTest, testing::WithParamInterface<int> {
    Pages()
    {
        followLanguage(game.language);
        game.saves.PlayerSettings().langID = GetParam();
        game.language.start();
        startGame();
        h.saves.game().tblMultiplayerWorlds = {{.worldID = 1, .worldWinConditions = 1}};
    }
    static bool isWide() { return GetParam() == 1; }
    /// As when an answer of the game server leads on: the first frame has no rows yet.
    Task openAfterFrame(To name)
    {
        co_await nextFrame();
        open(name);
    }
    ~Pages() override { QGuiApplication::setLayoutDirection(Qt::LeftToRight); }
};

TEST_P(Pages, openWithoutWarningsAndCanBeHeard)
{
    GameWindow window(game);
    window.view().resize(isWide() ? QSize(960, 540) : QSize(420, 800));
    window.view().show();
    for (std::size_t i = 0; i < numberOfScreens; ++i) {
        const auto name = static_cast<To>(i);
        SCOPED_TRACE(nameOf(name));
        const Warnings warnings;
        game.background.start(openAfterFrame(name));
        for (int frame = 0; frame < 2; ++frame) {
            window.tick(1 / 60.);
            window.view().grabWindow();
        }
        EXPECT_EQ(inTheWay(*window.view().rootObject()), "");
        EXPECT_TRUE(hasItsStart(*game.screens.active(), *window.view().rootObject()));
        platform.voice = true;
        EXPECT_EQ(heardAmiss(window), "");
        platform.voice = false;
        EXPECT_EQ(warnings.joined(), "");
    }
    const Warnings warnings;
    window.view().resize(1920, 1080);
    window.view().grabWindow();
    EXPECT_EQ(warnings.joined(), "") << "pages that nobody sees grow with the window, too";
}

TEST_P(Pages, nameTheCountryInLettersOfTheirFullSize)
{
    GameWindow window(game);
    window.view().resize(isWide() ? QSize(1280, 800) : QSize(420, 800));
    window.view().show();
    game.background.start(openAfterFrame(To::showGameMainScreen));
    for (int frame = 0; frame < 3; ++frame) {
        window.tick(1 / 60.);
        window.view().grabWindow();
    }
    const QString name = QString::fromStdString(game.screens.get<showGameMainScreen>().mCountry.text());
    int found = 0;
    for (const QQuickItem *item : window.view().rootObject()->findChildren<QQuickItem *>())
        if (item->property("text") == name && item->property("leastWidth").isValid()) {
            EXPECT_EQ(item->property("font").value<QFont>().pixelSize(), item->property("size").toInt());
            ++found;
        }
    EXPECT_EQ(found, 1);
}

INSTANTIATE_TEST_SUITE_P(Directions, Pages, testing::Values(1, 2));
