#include "ui/framework/game_window.h"
#include "ui/framework/list_screen.h"
#include "ui/framework/option_menu.h"
#include "ui/screen_test.h"

#include <QGuiApplication>
#include <QKeyEvent>
#include <QQuickItem>

namespace {

/// Forty options, each of which remembers that it was chosen.
class LongMenu : public OptionMenu {
public:
    using OptionMenu::OptionMenu;
    int chosen = 0;

protected:
    void redrawOptions(const Texts &) override
    {
        title = "Choose";
        std::vector<Row> rows;
        for (int number = 1; number <= 40; ++number)
            rows.push_back({.title = std::to_string(number), .press = [this, number] { chosen = number; }});
        options.setRows(rows);
    }
    void goBack() override {}
};

struct Keyboard : ScreenTest {
    GameWindow window{game};
    LongMenu *menu = nullptr;

    Keyboard()
    {
        game.screens.add<LongMenu>(To::menuSelectMode);
        window.view().resize(960, 540);
        window.view().show();
        QCoreApplication::processEvents();
        press(Qt::Key_Shift); // from now on the keyboard is in use
        menu = &open<LongMenu>(To::menuSelectMode);
        window.tick(0);
        window.view().grabWindow(); // lays the page out
    }
    void send(QEvent::Type type, Qt::Key key)
    {
        QKeyEvent event(type, key, Qt::NoModifier);
        QGuiApplication::sendEvent(&window.view(), &event);
    }
    void press(Qt::Key key)
    {
        send(QEvent::KeyPress, key);
        send(QEvent::KeyRelease, key);
    }
    /// Chooses what has the focus and gives its number.
    int choose()
    {
        press(Qt::Key_Return);
        return menu->chosen;
    }
};

} // namespace

TEST_F(Keyboard, arrowsMoveToTheNeighbourAndEnterChoosesIt)
{
    EXPECT_EQ(choose(), 1);
    press(Qt::Key_Right);
    EXPECT_EQ(choose(), 2);
    press(Qt::Key_Down);
    const int below = choose();
    EXPECT_GT(below, 3);
    press(Qt::Key_Left);
    EXPECT_EQ(choose(), below - 1);
    press(Qt::Key_Up);
    EXPECT_EQ(choose(), 1);
}

TEST_F(Keyboard, theFrameFollowsTheArrowsThroughAList)
{
    open(To::menuSelectCountry);
    window.tick(0);
    window.view().grabWindow();
    press(Qt::Key_Down);
    press(Qt::Key_Right);
    const QQuickItem *focused = window.view().activeFocusItem();
    EXPECT_EQ(focused->property("text").toString().toStdString(), "Bhutan");
    EXPECT_TRUE(focused->property("visualFocus").toBool());
}

TEST_F(Keyboard, aQuestionWithSomethingToLoseBeginsAtNo)
{
    open(To::popExitGame);
    window.tick(0);
    EXPECT_EQ(window.view().activeFocusItem()->property("text").toString().toStdString(), "No");
}

TEST_F(Keyboard, aMenuThatIsFilledAnewKeepsTheKeyboard)
{
    press(Qt::Key_Down);
    menu->options.setRows({{.title = "The only one", .press = [this] { menu->chosen = 99; }}});
    window.tick(0);
    window.tick(0);
    EXPECT_EQ(choose(), 99);
}

TEST_F(Keyboard, whatHasTheFocusIsScrolledIntoView)
{
    for (int i = 0; i < 20; ++i)
        press(Qt::Key_Down);
    EXPECT_GT(choose(), 35);
    window.view().grabWindow();
    const QQuickItem *focused = window.view().activeFocusItem();
    const QRectF area = focused->mapRectToScene({0, 0, focused->width(), focused->height()});
    EXPECT_TRUE(QRectF(0, 0, 960, 540).contains(area)) << area.top();
}

TEST_F(Keyboard, arrowsGoFromCountryToCountryAndTheWayBackLeadsToTheSameOne)
{
    startGame(12);
    const auto show = [this] {
        for (int frame = 0; frame < 3; ++frame)
            window.tick(0);
        window.view().grabWindow();
    };
    open(To::showGameDiplomacy);
    show();
    press(Qt::Key_Right);
    press(Qt::Key_Return);
    EXPECT_EQ(openScreen(), "menuSelectDiplomacyAction") << "not the portrait, which leads elsewhere";
    const int armenia = std::exchange(h.DCountryID, 0);
    show();
    press(Qt::Key_Escape);
    show();
    press(Qt::Key_Return);
    EXPECT_EQ(h.DCountryID, armenia);
    EXPECT_EQ(armenia, 2);
}

TEST_F(Keyboard, tabGoesFromTheFirstRowOfALongListToTheLastAndBack)
{
    startGame(12);
    window.view().resize(480, 400); // it holds some of the countries only
    auto &screen = open<ListScreen>(To::showGameDiplomacy);
    window.tick(0);
    std::vector<std::string> all;
    for (const Row &row : screen.DataList.rows())
        all.push_back(row.title);
    /// Up to the way back.
    const auto countriesOnTheWay = [&](Qt::Key key) {
        std::vector<std::string> names;
        for (const QObject *control = nullptr; control != &screen.back;) {
            press(key);
            window.view().grabWindow(); // makes the rows that come into sight and drops others
            control = window.view().activeFocusItem()->property("control").value<QObject *>();
            if (const auto *row = qobject_cast<const RowControl *>(control);
                row && std::ranges::count(all, row->text()))
                names.push_back(row->text());
        }
        return names;
    };
    countriesOnTheWay(Qt::Key_Backtab);
    EXPECT_EQ(countriesOnTheWay(Qt::Key_Tab), all);
    EXPECT_EQ(countriesOnTheWay(Qt::Key_Tab), all) << "the list was at its end";
    std::ranges::reverse(all);
    EXPECT_EQ(countriesOnTheWay(Qt::Key_Backtab), all);
}

TEST_F(Keyboard, plusAndMinusZoomWhereverTheyAreAsLongAsTheyAreHeld)
{
    const Keys &keys = game.frames.keys;
    send(QEvent::KeyPress, Qt::Key_Plus);
    EXPECT_TRUE(keys.isHeld(Key::ZoomIn));
    send(QEvent::KeyRelease, Qt::Key_4); // where it is Shift and 4, and Shift was let go first
    EXPECT_FALSE(keys.isHeld(Key::ZoomIn));
    send(QEvent::KeyPress, Qt::Key_Minus);
    EXPECT_TRUE(keys.isHeld(Key::ZoomOut));
}
