#include "ui/framework/controls_on_page.h"
#include "ui/framework/game_window.h"
#include "ui/screen_test.h"
#include "ui/warnings.h"

#include <QGuiApplication>
#include <QQuickItem>

#include <map>

/// A player who presses everything, in English and in Arabic.
struct Walk : ScreenTest, testing::WithParamInterface<int> {
    GameWindow window{game};

    Walk()
    {
        followLanguage(game.language);
        game.saves.PlayerSettings().langID = GetParam();
        game.language.start();
        startGame();
        window.view().resize(1280, 720);
        window.view().show();
    }
    ~Walk() override { QGuiApplication::setLayoutDirection(Qt::LeftToRight); }

    /// The controls of the open page that can be pressed. In long lists the first rows stand for all.
    QList<QQuickItem *> buttons()
    {
        QList<QQuickItem *> found = controlsOf(*window.view().rootObject());
        constexpr int longList = 25, enough = 6;
        std::map<const List *, int> seen;
        found.removeIf([&](QQuickItem *control) {
            const List *list = listOf(buttonOf(*control));
            return !control->inherits("QQuickAbstractButton") ||
                   (list && list->rowCount() > longList && ++seen[list] > enough);
        });
        return found;
    }
    void show(To name)
    {
        open(name);
        window.tick(1 / 60.);
        window.tick(1 / 60.);
    }
};

TEST_P(Walk, everyControlLeadsToAScreen)
{
    for (std::size_t i = 0; i < numberOfScreens; ++i) {
        const auto name = static_cast<To>(i);
        show(name);
        for (int button = 0; button < buttons().size(); ++button) {
            const std::string label = buttons()[button]->property("text").toString().toStdString();
            SCOPED_TRACE(std::string(nameOf(name)) + ", " + label);
            const Warnings warnings;
            QMetaObject::invokeMethod(buttons()[button], "clicked");
            window.tick(1 / 60.);
            ASSERT_NE(openScreen(), "");
            show(name);
            EXPECT_EQ(warnings.joined(), "");
        }
    }
}

INSTANTIATE_TEST_SUITE_P(Languages, Walk, testing::Values(1, 2));
