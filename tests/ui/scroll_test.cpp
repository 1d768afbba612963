#include "state/names.h"
#include "state/war_report.h"
#include "ui/framework/controls_on_page.h"
#include "ui/framework/game_window.h"
#include "ui/framework/list_screen.h"
#include "ui/framework/pop_up.h"
#include "ui/lists.h"
#include "ui/market/showGameTechnologyScreen.h"
#include "ui/multiplayer/popMultiplayerCheckPlayerInfo.h"
#include "ui/screen_test.h"
#include "ui/start/showGameSettings.h"
#include "ui/war/showGameWarRoom.h"

#include <QMouseEvent>
#include <QtTest/qtesttouch.h>

/// As many rows as the player's choice leaves.
class ShrinkingList : public ListScreen {
public:
    using ListScreen::ListScreen;
    int rows = 60, presses = 0;
    using ListScreen::redrawNow;
    void refuse() { openMessage(message::notEnoughMoney, name()); }

protected:
    void redraw(const Texts &) override {}
    void UpdatePanel() override
    {
        DataList.setRows(std::vector<Row>(rows, {.title = "Japan", .press = [this] { ++presses; }}));
    }
    void goBack() override {}
};

/// A page in a window as small as a phone.
struct Scrolling : ScreenTest {
    std::unique_ptr<GameWindow> window;
    quint64 milliseconds = 1000;

    Scrolling()
    {
        followLanguage(game.language);
        game.language.start();
        startGame();
        game.screens.add<ShrinkingList>(To::showAchievementsScreen);
        window = std::make_unique<GameWindow>(game);
        window->view().resize(420, 800);
        window->view().show();
    }
    void show(int frames = 5)
    {
        for (int frame = 0; frame < frames; ++frame) {
            window->tick(1 / 60.);
            QCoreApplication::processEvents();
            window->view().grabWindow();
        }
    }
    void send(QEvent::Type type, QPointF place)
    {
        const bool isDown = type != QEvent::MouseButtonRelease;
        QMouseEvent event(type, place, place, type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton,
                          isDown ? Qt::LeftButton : Qt::NoButton, {});
        event.setTimestamp(milliseconds += 16);
        QCoreApplication::sendEvent(&window->view(), &event);
    }
    void click(QPointF place)
    {
        send(QEvent::MouseButtonPress, place);
        send(QEvent::MouseButtonRelease, place);
    }
    auto fingers()
    {
        static QPointingDevice *const device = QTest::createTouchDevice();
        return QTest::touchEvent(&window->view(), device);
    }
    void touch(QPoint from, QPoint to)
    {
        fingers().press(1, from);
        fingers().move(1, to);
        fingers().release(1, to);
    }
    QPointF middleOf(const Button &button) const
    {
        for (const QQuickItem *control : controlsOf(*window->view().rootObject()))
            if (buttonOf(*control) == &button)
                return control->mapToScene({control->width() / 2, control->height() / 2});
        return {};
    }
    /// So far upwards: what stands further below comes into sight.
    void drag(QPointF from, double far)
    {
        constexpr int steps = 20;
        send(QEvent::MouseButtonPress, from);
        for (int step = 1; step <= steps; ++step) {
            send(QEvent::MouseMove, from - QPointF(0, far * step / steps));
            show(1);
        }
        milliseconds += 200; // at rest: nothing swings on
        send(QEvent::MouseButtonRelease, from - QPointF(0, far));
        show();
    }
};

/// How far below the upper edge of its list the first row stands.
static double firstRowIn(QQuickItem &list)
{
    const QQuickItem *row = rowIn(list, 0);
    return row ? row->mapToItem(&list, {0, 0}).y() : -1;
}

TEST_F(Scrolling, aListThatHasBecomeShorterIsSeenFromItsTop)
{
    auto &screen = open<ShrinkingList>(To::showAchievementsScreen);
    show();
    QQuickItem *list = findList(*window->view().rootObject());
    ASSERT_TRUE(list);
    for (int i = 0; i < 5; ++i)
        drag({200, 700}, 500);
    EXPECT_LT(firstRowIn(*list), 0);
    screen.rows = 4;
    screen.redrawNow();
    show();
    EXPECT_EQ(firstRowIn(*list), 0);
}

TEST_F(Scrolling, inArabicRowsBeginAtTheRightEdgeAndLeaveTheLeftOneToTheScrollMark)
{
    constexpr int arabic = 2;
    game.language.setLanguage(arabic);
    for (const To page : {To::showAchievementsScreen, To::showGameWorldStatistics}) {
        open(page);
        show();
        QQuickItem *list = findList(*window->view().rootObject());
        const QQuickItem *row = list ? rowIn(*list, 0) : nullptr;
        ASSERT_TRUE(row);
        EXPECT_GT(row->x(), 0);
        EXPECT_EQ(row->x() + row->width(), list->width());
    }
    game.language.setLanguage(1);
}

TEST_F(Scrolling, aRowOfWhichOnlyTheEdgeIsSeenCanBePressed)
{
    const auto &screen = open<ShrinkingList>(To::showAchievementsScreen);
    show(40);
    QQuickItem *list = findList(*window->view().rootObject());
    ASSERT_TRUE(list);
    list->setProperty("contentY", 40);
    show();
    const QPointF edge = list->mapToScene({100, 4});
    send(QEvent::MouseButtonPress, edge);
    show();
    send(QEvent::MouseButtonRelease, edge);
    EXPECT_EQ(screen.presses, 1);
}

TEST_F(Scrolling, aFingerThatStopsASwingingListPressesNothingButAClickAfterTheWheelDoes)
{
    const auto &screen = open<ShrinkingList>(To::showAchievementsScreen);
    show(40);
    QQuickItem *list = findList(*window->view().rootObject());
    ASSERT_TRUE(list);
    QMetaObject::invokeMethod(list, "flick", Q_ARG(qreal, 0), Q_ARG(qreal, -2000));
    touch({200, 400}, {200, 400});
    EXPECT_EQ(screen.presses, 0);
    show(20);
    touch({200, 500}, {200, 500});
    EXPECT_EQ(screen.presses, 1) << "it stands still";
    show(20);
    const QPointF place(200, 400);
    QWheelEvent turn(place, place, {}, {0, -120}, Qt::NoButton, Qt::NoModifier, Qt::NoScrollPhase, false);
    QCoreApplication::sendEvent(&window->view(), &turn);
    click(place);
    EXPECT_EQ(screen.presses, 2);
}

TEST_F(Scrolling, aFingerThatHoldsAStoppedListPressesNothingWhenAnotherOneHasTapped)
{
    const auto &screen = open<ShrinkingList>(To::showAchievementsScreen);
    show(40);
    QMetaObject::invokeMethod(findList(*window->view().rootObject()), "flick", Q_ARG(qreal, 0), Q_ARG(qreal, -2000));
    fingers().press(1, {200, 400});
    fingers().stationary(1).press(2, {200, 500});
    fingers().stationary(1).release(2, {200, 500});
    fingers().release(1, {200, 400});
    EXPECT_EQ(screen.presses, 0);
}

TEST_F(Scrolling, aFingerThatSwipesAlongARowDoesNotPressItButAMouseThatMovesWhileItClicksDoes)
{
    const auto &screen = open<ShrinkingList>(To::showAchievementsScreen);
    show(40);
    touch({60, 400}, {300, 405});
    EXPECT_EQ(screen.presses, 0);
    show(20);
    touch({200, 400}, {206, 404});
    EXPECT_EQ(screen.presses, 1) << "it only trembled";
    show(20);
    send(QEvent::MouseButtonPress, {60, 500});
    send(QEvent::MouseMove, {300, 500});
    send(QEvent::MouseButtonRelease, {300, 500});
    EXPECT_EQ(screen.presses, 2);
}

TEST_F(Scrolling, aFingerMovesASwitchToItsOtherEnd)
{
    const auto &settings = open<showGameSettings>();
    show(40);
    const bool wasOn = settings.sound.isOn();
    const QPoint place = middleOf(settings.sound).toPoint();
    touch(place, place + QPoint(60, 5));
    EXPECT_NE(settings.sound.isOn(), wasOn);
}

TEST_F(Scrolling, aPageWhoseListIsEmptyKeepsItsHeadInSight)
{
    window->view().resize(420, 300);
    open(To::showGameDiplomacy);
    show();
    h.diplomacyTypeShow = diplomacyList::wars;
    open(To::showGameDiplomacy);
    show();
    QQuickItem *list = findList(*window->view().rootObject());
    drag({200, 250}, 200);
    drag({200, 250}, 200);
    EXPECT_GT(list->mapToScene({0, 0}).y(), 200);
}

TEST_F(Scrolling, theSignForTheEndLeadsToTheLastRow)
{
    auto &screen = open<showGameTechnologyScreen>();
    show();
    const QPointF place = middleOf(screen.jump);
    show(30);
    click(place);
    show(60);
    QQuickItem *list = findList(*window->view().rootObject());
    ASSERT_TRUE(list);
    const QQuickItem *last = rowIn(*list, screen.technologies.rowCount() - 1);
    ASSERT_TRUE(last);
    EXPECT_NEAR(last->mapToItem(list, {0, last->height()}).y(), list->height(), 1);
}

/// The number of the first row of which something can be seen.
static int firstInSight(QQuickItem &list)
{
    for (int number = 0; number < 100; ++number)
        if (const QQuickItem *row = rowIn(list, number); row && visibleArea(*row).height() > 1)
            return number;
    return -1;
}

TEST_F(Scrolling, aTurnedPhoneShowsWhatWasInSight)
{
    // A table, and cards in two and in three columns.
    for (const To page : {To::showGameTechnologyScreen, To::showGameEconomy, To::menuSelectCountry}) {
        SCOPED_TRACE(nameOf(page));
        window->view().resize(420, 800);
        open(page);
        show(20); // until the rows have their heights
        QQuickItem *list = findList(*window->view().rootObject());
        ASSERT_TRUE(list);
        drag({200, 700}, 620);
        const int first = firstInSight(*list);
        EXPECT_GT(first, 2);
        for (const QSize &size : {QSize(800, 420), QSize(420, 800), QSize(800, 420), QSize(420, 800)}) {
            window->view().resize(size);
            show(10);
            const bool standsBesideOthers = size.width() > size.height() && page != To::showGameTechnologyScreen;
            EXPECT_NEAR(firstInSight(*list), first, standsBesideOthers ? 2 : 0);
        }
    }
}

TEST_F(Scrolling, aTurnedPhoneShowsTheSameChoices)
{
    open(To::menuSelectSpyMission);
    show(40);
    drag({200, 700}, 500);
    const auto firstChoice = [this] {
        const auto controls = controlsOf(*window->view().rootObject());
        const auto isInSight = [](const QQuickItem *control) {
            return control->mapToScene({0, 0}).y() > 60 && visibleArea(*control).height() > control->height() / 2;
        };
        return std::ranges::find_if(controls, isInSight) - controls.begin();
    };
    const auto first = firstChoice();
    EXPECT_GT(first, 4);
    for (const QSize &size : {QSize(800, 420), QSize(420, 800), QSize(800, 420), QSize(420, 800)}) {
        window->view().resize(size);
        show(20);
        EXPECT_NEAR(firstChoice(), first, size.width() > size.height() ? 3 : 0); // there four stand side by side
    }
}

TEST_F(Scrolling, whoTurnsThePhoneWhileHeChoosesComesBackToTheSameRows)
{
    open(To::showGameTechnologyScreen);
    show();
    QQuickItem *list = findList(*window->view().rootObject());
    drag({200, 700}, 500);
    const int first = firstInSight(*list);
    open(To::menuTechnologyQuantityBuy);
    for (const QSize &size : {QSize(800, 420), QSize(420, 800)}) {
        window->view().resize(size);
        show(10);
    }
    open(To::showGameTechnologyScreen);
    show(10);
    EXPECT_EQ(firstInSight(*list), first);
}

TEST_F(Scrolling, aTurnedPhoneShowsTheNamesOfColumnsAboveTheirTable)
{
    open(To::showGameTechnologyScreen);
    show();
    window->view().resize(800, 420);
    show();
    const QQuickItem *list = findList(*window->view().rootObject());
    ASSERT_TRUE(list);
    const QQuickItem *names = list->parentItem()->childItems().first();
    EXPECT_TRUE(names->isVisible());
    EXPECT_GE(list->y(), names->y() + names->height());
}

TEST_F(Scrolling, cardsKeepTheirHeight)
{
    window->view().resize(1280, 720);
    open(To::showGameEconomy); // the United Arab Emirates, far below, need two lines
    show(1);
    QQuickItem *list = findList(*window->view().rootObject());
    ASSERT_TRUE(list);
    const QVariant height = list->property("contentHeight");
    for (int i = 0; i < 5; ++i)
        drag({640, 600}, 400);
    EXPECT_LT(firstRowIn(*list), -500);
    EXPECT_EQ(list->property("contentHeight"), height);
}

TEST_F(Scrolling, onAPhoneThatLiesOnItsSideAListStaysAboveWhatStandsBelowIt)
{
    window->view().resize(800, 360);
    for (int news = 0; news < 20; ++news)
        h.addEconomyNews(country::japan, 1, 1, 0, 0, 0);
    open(To::showGameNewsEconomy);
    show(30);
    QQuickItem *list = findList(*window->view().rootObject());
    ASSERT_TRUE(list);
    const QList<QQuickItem *> all = controlsOf(*window->view().rootObject());
    const auto next = std::ranges::find_if(all, [](auto *control) { return control->property("isNext").toBool(); });
    ASSERT_NE(next, all.end());
    drag({400, 250}, 150); // the head leaves before the rows move
    show(60);
    EXPECT_LE(visibleArea(*list).bottom(), (*next)->mapToScene({0, 0}).y());
    EXPECT_GT(visibleArea(*list).height(), 100);
}

TEST_F(Scrolling, aFingerThatBeginsOnTheNextStepMovesThePage)
{
    window->view().resize(420, 400);
    const auto &room = open<showGameWarRoom>();
    show(30);
    const double before = middleOf(room.toDiplomacy).y();
    drag(middleOf(room.SendMission), 150);
    EXPECT_LT(middleOf(room.toDiplomacy).y(), before - 100);
    EXPECT_EQ(openScreen(), "showGameWarRoom");
}

TEST_F(Scrolling, whoWasRefusedFindsTheListWhereHeLeftIt)
{
    auto &screen = open<ShrinkingList>(To::showAchievementsScreen);
    show();
    QQuickItem *list = findList(*window->view().rootObject());
    ASSERT_TRUE(list);
    for (int i = 0; i < 3; ++i)
        drag({200, 700}, 500);
    const double place = firstRowIn(*list);
    EXPECT_LT(place, 0);
    screen.refuse();
    show();
    EXPECT_EQ(openScreen(), "popErrorShow");
    dynamic_cast<PopUp &>(game.screens.get(To::popErrorShow)).answerYes.press();
    show();
    EXPECT_EQ(openScreen(), "showAchievementsScreen");
    EXPECT_EQ(firstRowIn(*list), place);
    Q_EMIT screen.fastScrollUp();
    show();
    EXPECT_EQ(firstRowIn(*list), 0) << "another view begins at its top";
}

TEST_F(Scrolling, theCardOfTheNextPlayerIsSeenFromItsTop)
{
    window->view().resize(420, 300);
    const auto &card = open<popMultiplayerCheckPlayerInfo>();
    show(30);
    const double top = middleOf(card.help).y();
    drag({200, 200}, 100);
    EXPECT_LT(middleOf(card.help).y(), top);
    open(To::showGameMainScreen);
    show();
    open(card.name());
    show(30);
    EXPECT_EQ(middleOf(card.help).y(), top);
}

TEST_F(Scrolling, whoHasReadAReportReadsOn)
{
    for (int battle = 0; battle < 40; ++battle)
        h.addWarNews(country::india, country::japan, operation::fullScaleBattle, 1, 0, battleData({}));
    auto &news = open<ListScreen>(To::showGameNewsWar);
    show();
    QQuickItem *list = findList(*window->view().rootObject());
    ASSERT_TRUE(list);
    for (int i = 0; i < 3; ++i)
        drag({200, 700}, 500);
    const double place = firstRowIn(*list);
    EXPECT_LT(place, 0);
    news.DataList.press(20);
    show();
    EXPECT_EQ(openScreen(), "showGameNewsWarResults");
    game.frames.keys.press(Key::Back);
    show();
    EXPECT_EQ(openScreen(), "showGameNewsWar");
    EXPECT_EQ(firstRowIn(*list), place);
}

TEST_F(Scrolling, aHighHeadMakesRoomForItsList)
{
    window->view().resize(420, 400);
    open(To::showGameEconomy);
    show();
    QQuickItem *list = findList(*window->view().rootObject());
    ASSERT_TRUE(list);
    const auto top = [&] { return list->mapToScene({0, 0}).y(); };
    const double before = top();
    EXPECT_GT(before, 200);
    drag({200, 350}, 300);
    EXPECT_LT(top(), 40);
    EXPECT_EQ(firstRowIn(*list), 0) << "its rows wait";
    drag({200, 350}, 100);
    EXPECT_LT(firstRowIn(*list), 0);
    drag({200, 50}, -200);
    EXPECT_EQ(firstRowIn(*list), 0);
    for (int time = 0; time < 2; ++time) // a slow machine sees no swing
        drag({200, 50}, -300);
    EXPECT_EQ(top(), before) << "the ways out are back";
}

TEST_F(Scrolling, aHeadThatHasMadeRoomStaysAwayWhenThePhoneHasBeenTurnedTwice)
{
    const QSize low(420, 400), high(420, 800);
    window->view().resize(low);
    open(To::showGameEconomy);
    show();
    QQuickItem *list = findList(*window->view().rootObject());
    ASSERT_TRUE(list);
    for (int time = 0; time < 2; ++time)
        drag({200, 350}, 300);
    const double top = list->mapToScene({0, 0}).y(), row = firstRowIn(*list);
    EXPECT_LT(row, 0);
    window->view().resize(high);
    show(10);
    EXPECT_GT(list->mapToScene({0, 0}).y(), 200) << "there is room for both";
    window->view().resize(low);
    show(10);
    EXPECT_EQ(list->mapToScene({0, 0}).y(), top);
    EXPECT_EQ(firstRowIn(*list), row);
}

TEST_F(Scrolling, diplomacyOpensAtTheSameCountriesAfterThePhoneHasBeenTurned)
{
    open(To::showGameDiplomacy);
    show();
    for (int time = 0; time < 4; ++time)
        drag({200, 700}, 500);
    const auto first = [this] {
        const QQuickItem *list = findList(*window->view().rootObject());
        const auto all = controlsOf(*window->view().rootObject());
        const auto row = std::ranges::find_if(
            all, [list](auto *control) { return list->isAncestorOf(control) && isInSight(*control); });
        return row == all.end() ? "" : (*row)->property("text").toString().toStdString();
    };
    const std::string before = first();
    EXPECT_NE(before, "Afghanistan");
    open(To::menuSelectMain);
    show();
    window->view().resize(900, 420);
    show();
    open(To::showGameDiplomacy);
    show();
    EXPECT_EQ(first(), before);
}
