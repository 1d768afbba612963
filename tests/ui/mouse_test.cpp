#include "ui/framework/game_window.h"
#include "ui/framework/list_screen.h"
#include "ui/screen_test.h"

#include <QMouseEvent>

/// One row with a picture that only shows.
class OneRow : public ListScreen {
public:
    using ListScreen::ListScreen;
    int presses = 0;

protected:
    void redraw(const Texts &) override {}
    void UpdatePanel() override
    {
        DataList.setRows({{.title = "Japan", .pictures = {{.picture = "flag_japan"}}, .press = [this] { ++presses; }}});
    }
    void goBack() override {}
};

static QQuickItem *findPicture(QQuickItem &item, const QString &name)
{
    if (item.isVisible() && item.property("name") == name)
        return &item;
    for (QQuickItem *child : item.childItems())
        if (QQuickItem *found = findPicture(*child, name))
            return found;
    return nullptr;
}

TEST_F(ScreenTest, aPictureThatOnlyShowsIsAPartOfItsRow)
{
    game.screens.add<OneRow>(To::showAchievementsScreen);
    GameWindow window(game);
    window.view().resize(960, 540);
    window.view().show();
    const auto &list = open<OneRow>(To::showAchievementsScreen);
    for (int frame = 0; frame < 3; ++frame) {
        window.tick(0);
        window.view().grabWindow();
    }
    const QQuickItem *picture = findPicture(*window.view().rootObject(), "flag_japan");
    ASSERT_TRUE(picture);
    const QPointF middle = picture->mapToScene({picture->width() / 2, picture->height() / 2});
    for (const auto type : {QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) {
        const bool isDown = type == QEvent::MouseButtonPress;
        QMouseEvent event(type, middle, middle, Qt::LeftButton, isDown ? Qt::LeftButton : Qt::NoButton, {});
        QCoreApplication::sendEvent(&window.view(), &event);
    }
    EXPECT_EQ(list.presses, 1);
}
