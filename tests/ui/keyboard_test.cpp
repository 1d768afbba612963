#include "rules/offers.h"
#include "state/rows.h"
#include "state/save_text.h"
#include "ui/framework/list_screen.h"
#include "ui/framework/option_menu.h"
#include "ui/hands.h"
#include "ui/multiplayer/popConnectUser.h"
#include "ui/screen_test.h"
#include "ui/warnings.h"

#include <QAccessible>
#include <QClipboard>

namespace {

/// Forty options, each of which remembers that it was chosen.
class LongMenu : public OptionMenu {
public:
    using OptionMenu::OptionMenu;
    int chosen = 0, presses = 0;

protected:
    void redrawOptions(const Texts &) override
    {
        title = "Choose";
        std::vector<Row> rows;
        for (int number = 1; number <= 40; ++number)
            rows.push_back({.title = std::to_string(number), .press = [this, number] { chosen = number, ++presses; }});
        options.setRows(rows);
    }
    void goBack() override {}
};

struct Keyboard : ScreenTest, Hands {
    LongMenu *menu = nullptr;

    Keyboard() : Hands(game)
    {
        game.screens.add<LongMenu>(To::menuSelectMode);
        press(Qt::Key_Shift); // from now on the keyboard is in use
        menu = &open<LongMenu>(To::menuSelectMode);
        look();
    }
    std::string focused() { return window.view().activeFocusItem()->property("spoken").toString().toStdString(); }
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
    look();
    press(Qt::Key_Down);
    press(Qt::Key_Right);
    EXPECT_EQ(focused(), "Bhutan");
    EXPECT_TRUE(window.view().activeFocusItem()->property("visualFocus").toBool());

    h.selectedCountryDone = country::bhutan;
    for (const To page : {To::menuSelectMode, To::menuSelectCountry}) {
        open(page);
        look();
    }
    EXPECT_EQ(focused(), "Bhutan, chosen") << "a menu begins there";

    h.selectedDifficultyDone = 3;
    h.gameScenario = 3;
    h.custom[setting::unlimitedMoney] = 1;
    for (const To page : {To::menuSelectDifficulty, To::menuSelectScenario, To::menuSelectUnlimitedMoney}) {
        open(page);
        look();
        EXPECT_THAT(focused(), testing::HasSubstr(", chosen")) << nameOf(page);
    }
}

TEST_F(Keyboard, belowAWideRowTheFirstOfSeveralBegins)
{
    startGame(country::thailand);
    relate(h, country::thailand, country::japan, level::peace);
    change(h, country::thailand, [](Country &c) { c.Money = 100'000; });
    h.DCountryID = country::japan;
    open(To::menuSelectDiplomacyAction);
    look();
    std::string way;
    for (int row = 0; row < 9; ++row) {
        press(Qt::Key_Down);
        way += focused() + "\n";
    }
    EXPECT_THAT(way, testing::HasSubstr("\n5%")) << "a small gift, not a third of the treasury";

    open(To::showGameDiplomacy);
    look();
    for (const Qt::Key key : {Qt::Key_Up, Qt::Key_Right, Qt::Key_Right, Qt::Key_Down})
        press(key);
    EXPECT_THAT(focused(), testing::HasSubstr("Afghanistan"))
        << "what lies under a narrow one, not what begins beside it";
}

TEST_F(Keyboard, aQuestionWithSomethingToLoseBeginsWhereNothingIsLost)
{
    open(To::popExitGame);
    look();
    EXPECT_EQ(focused(), "No");

    startGame();
    for (const int order : {+action::warOnEverybody, 150}) {
        h.optionInformationScreen = subject::diplomacy;
        h.optionInformationType = order;
        open(To::popActionInformation);
        look();
        EXPECT_EQ(focused(), "Back") << order;
    }
    open(To::popMultiplayerContinue);
    look();
    EXPECT_EQ(focused(), "Back, Start menu") << "a new game replaces the one that is played alone";
}

TEST_F(Keyboard, enterOnAPageThatHasJustOpenedGivesNoOrder)
{
    using namespace country;
    startGame(thailand);
    change(h, thailand, [](Country &c) { c.Money = 100'000, c.TechInternationalRelations = 1, c.TurnPass = 2; });
    relate(h, thailand, japan, level::tense);
    h.db.UpdatePoW(thailand, japan, 100);
    h.db.UpdatePoW(japan, thailand, 100);
    for (std::size_t i = 0; i < numberOfScreens; ++i) {
        const auto page = static_cast<To>(i);
        if (isOutsideGame(page) || page == To::showGamePassTurn)
            continue;
        h.DCountryID = h.OriginCountryID = japan;
        h.HolderCountryID = thailand;
        h.PoWTypeShow = 2;
        h.db.deleteAllFromUN(); // who votes in haste abstains
        h.addDiplomacyNews(japan, thailand, action::offerPeace, 0, {0, answerTo(action::offerPeace, true), 0, 0});
        h.newID = h.db.countRelationsNews();
        h.addDiplomacyNews(japan, thailand, action::ransomPrisoners, 0, {100, 1, 100, 0});
        open(page);
        look();
        SCOPED_TRACE(nameOf(page) + (": " + focused()));
        const std::string before = toText(game.saves.game());
        press(Qt::Key_Return);
        look();
        EXPECT_TRUE(toText(game.saves.game()) == before);
    }
}

TEST_F(Keyboard, enterGivesAnOrderOfTheWarRoomOnce)
{
    using namespace country;
    startGame(thailand);
    change(h, thailand, [](Country &c) { c.Troops = 900'000, c.Rebels = 90'000'000; });
    constexpr struct {
        int window, operation, target;
    } orders[] = {{warWindow::movements, operation::move10, malaysia},
                  {warWindow::attacks, operation::attackRebels, 0}};
    open(To::showGameWarRoom); // the first time it forgets what was chosen
    for (const auto &[window, operation, target] : orders) {
        h.windowType = window, h.selectedMission = operation, h.targetCountry = target;
        open(To::menuSelectWarAction);
        look();
        press(Qt::Key_Escape);
        look();
        EXPECT_EQ(focused(), "Give the order");
        press(Qt::Key_Return);
        look();
        const i64 troops = ownCountry(h).Troops;
        EXPECT_NE(openScreen(), "showGameWarRoom");
        for (int presses = 0; presses < 4; ++presses) {
            press(Qt::Key_Return);
            look();
        }
        EXPECT_EQ(ownCountry(h).Troops, troops);
    }
}

TEST_F(Keyboard, whatScrollsAwayLeavesTheKeyboardInSight)
{
    const auto chooseInSight = [this] {
        look();
        const QQuickItem *control = window.view().activeFocusItem();
        EXPECT_GT(visibleArea(*control).height(), 40);
        return choose();
    };
    press(Qt::Key_PageDown);
    EXPECT_GT(chooseInSight(), 10);
    press(Qt::Key_PageUp);
    press(Qt::Key_PageUp);
    EXPECT_LT(chooseInSight(), 20);
    for (int turns = 0; turns < 10; ++turns) {
        const QPointF place(400, 400);
        QWheelEvent turn(place, place, {}, {0, -120}, Qt::NoButton, Qt::NoModifier, Qt::NoScrollPhase, false);
        QCoreApplication::sendEvent(&window.view(), &turn);
        show(3);
    }
    EXPECT_GT(chooseInSight(), 10);
}

TEST_F(Keyboard, afterTheMouseEnterOnlyShowsWhatItWouldPress)
{
    click({5, 5});
    press(Qt::Key_Return);
    EXPECT_EQ(menu->presses, 0);
    look();
    press(Qt::Key_Return);
    EXPECT_EQ(menu->presses, 1);
}

TEST_F(Keyboard, whoHasBoughtAWeaponGoesOnBesideIt)
{
    startGame(country::india);
    change(h, country::india, [](Country &c) { c.Money = 1'000'000, c.TechMilitaryIndustry = 90; });
    for (const QSize size : {QSize(480, 400), QSize(900, 520)}) { // the page scrolls, or its list
        SCOPED_TRACE(size.width());
        window.view().resize(size);
        open(To::showGameBuyWeaponsSupplier);
        look();
        press(Qt::Key_PageDown);
        look();
        const std::string weapon = focused().substr(0, focused().find(',')); // then how many there are
        const double place = visibleArea(*window.view().activeFocusItem()).top();
        for (const Qt::Key key : {Qt::Key_Escape, Qt::Key_Return}) {
            press(Qt::Key_Return);
            look();
            EXPECT_EQ(openScreen(), "menuBuyWeaponsFromSupplier");
            press(key);
            look();
            EXPECT_EQ(openScreen(), "showGameBuyWeaponsSupplier");
            EXPECT_THAT(focused(), testing::StartsWith(weapon + ","));
            EXPECT_NEAR(visibleArea(*window.view().activeFocusItem()).top(), place, 1);
        }
    }
}

TEST_F(Keyboard, aMenuThatIsFilledAnewKeepsTheKeyboard)
{
    press(Qt::Key_Down);
    menu->options.setRows({{.title = "The only one", .press = [this] { menu->chosen = 99; }}});
    look();
    EXPECT_EQ(choose(), 99);
}

TEST_F(Keyboard, aRowThatCanNoLongerBePressedLetsTheKeyboardGoOnAndNotBack)
{
    const Warnings warnings;
    menu->options.setRows({{.title = "Done"}, {.title = "Next", .press = [] {}}});
    look();
    EXPECT_EQ(focused(), "Done");
    for (const Qt::Key key : {Qt::Key_Right, Qt::Key_Left}) {
        press(key);
        EXPECT_EQ(focused(), "Next");
    }
    EXPECT_EQ(warnings.joined(), "");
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
    open(To::showGameDiplomacy);
    look();
    press(Qt::Key_Right);
    press(Qt::Key_Return);
    EXPECT_EQ(openScreen(), "menuSelectDiplomacyAction") << "not the portrait, which leads elsewhere";
    const int armenia = std::exchange(h.DCountryID, 0);
    EXPECT_EQ(armenia, 2);
    for (const Qt::Key back : {Qt::Key_Escape, Qt::Key_Return}) {
        look();
        press(back);
        look();
        press(Qt::Key_Return);
        EXPECT_EQ(std::exchange(h.DCountryID, 0), armenia);
    }
}

TEST_F(Keyboard, aChangeOfTheNewsStaysOnItsTab)
{
    startGame();
    for (const bool isHeard : {false, true}) {
        platform.voice = isHeard;
        open(To::showGameNewsEconomy);
        look();
        find("War")->forceActiveFocus();
        for (const char *tab : {"War", "Espionage", "Diplomacy", "Economy"}) {
            press(Qt::Key_Return);
            look();
            EXPECT_THAT(focused(), testing::StartsWith(tab));
            press(Qt::Key_Left);
        }
    }
}

TEST_F(Keyboard, tabGoesFromTheFirstRowOfALongListToTheLastAndBack)
{
    startGame(12);
    window.view().resize(480, 400); // it holds some of the countries only
    auto &screen = open<ListScreen>(To::showGameDiplomacy);
    look();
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

TEST_F(Keyboard, aLineThatIsPastedLeavesItsEndBehind)
{
    game.screens.get<popConnectUser>().connectType = ConnectType::sendCode;
    const auto &form = open<popConnectUser>();
    look();
    QGuiApplication::clipboard()->setText("01869415\r\n");
    QMetaObject::invokeMethod(window.view().activeFocusItem(), "paste");
    EXPECT_EQ(form.code.value(), "01869415");
}

TEST_F(Keyboard, aKeyThatIsHeldPressesOnce)
{
    for (const Qt::Key key : {Qt::Key_Return, Qt::Key_Space}) {
        menu->presses = 0;
        hold(key, 30);
        EXPECT_EQ(menu->presses, 1);
    }
}

TEST_F(Keyboard, aPageThatHasJustOpenedTakesNoKeyButAScreenReaderMayPress)
{
    startGame();
    open(To::menuSelectMain);
    look();
    find("War Room")->forceActiveFocus();
    const auto pressTwice = [this](Qt::Key key) {
        press(key);
        window.tick(1 / 60.);
        press(key);
        window.tick(1 / 60.);
    };
    pressTwice(Qt::Key_Return);
    EXPECT_EQ(openScreen(), "showGameWarRoom");
    look();
    pressTwice(Qt::Key_Escape);
    EXPECT_EQ(openScreen(), "menuSelectMain");
    QAccessible::queryAccessibleInterface(find("Diplomacy"))
        ->actionInterface()
        ->doAction(QAccessibleActionInterface::pressAction());
    EXPECT_EQ(openScreen(), "showGameDiplomacy");
}

TEST_F(Keyboard, aScreenReaderHearsWhatIsOnAndWhichViewIsOpen)
{
    const auto stateOf = [this](const char *name) {
        return QAccessible::queryAccessibleInterface(find(name))->state();
    };
    open(To::showGameSettings);
    look();
    for (const bool isOn : {true, false, true}) {
        EXPECT_EQ(stateOf("Sound").checked, isOn);
        find("Sound")->forceActiveFocus();
        press(Qt::Key_Return);
        look();
    }
    startGame();
    h.PoWTypeShow = 1;
    open(To::showGamePoW);
    look();
    EXPECT_TRUE(stateOf("Prisoners you hold").selected);
    EXPECT_FALSE(stateOf("Soldiers in captivity").selected);
}

/// Whatever begins with these words, as a screen reader finds it.
static std::vector<QAccessible::Role> rolesOf(const QAccessibleInterface &item, const QString &words)
{
    std::vector<QAccessible::Role> roles;
    if (item.text(QAccessible::Name).startsWith(words))
        roles.push_back(item.role());
    for (int child = 0; child < item.childCount(); ++child)
        std::ranges::copy(rolesOf(*item.child(child), words), std::back_inserter(roles));
    return roles;
}

TEST_F(Keyboard, aScreenReaderFindsTheHeadingOfAPageAndEachRowOnce)
{
    QAccessible::setActive(true);
    startGame();
    open(To::showGameTechnologyScreen);
    look();
    const QAccessibleInterface &all = *QAccessible::queryAccessibleInterface(&window.view());
    EXPECT_THAT(rolesOf(all, "Technology"), testing::ElementsAre(QAccessible::Heading));
    EXPECT_THAT(rolesOf(all, "Education"), testing::ElementsAre(QAccessible::Row));
    QAccessible::setActive(false);
}

TEST_F(Keyboard, pagesThatTakeSeveralEscapesCountThemAtOnce)
{
    constexpr struct {
        To page;
        int escapes;
        const char *target;
    } cases[] = {{To::showGameStartScreen, 2, "popExitGame"}, {To::showGameStartNewLoading, 3, "showGameStartScreen"}};
    game.saves.PlayerSettings().login = 3; // not the first start, which asks for a language
    for (const auto &[page, escapes, target] : cases) {
        h.countBackClicks = 0;
        open(page).stopTasks(); // it waits for good
        for (int pressed = 0; pressed < escapes; ++pressed) {
            EXPECT_EQ(openScreen(), nameOf(page));
            press(Qt::Key_Escape);
            window.tick(1 / 60.);
        }
        EXPECT_EQ(openScreen(), target);
    }
}

TEST_F(Keyboard, threePressesHalfASecondApartPassAMonthAndElseTheMapBeginsAtTheMenu)
{
    startGame();
    open(To::popEnterGameMessage);
    look();
    press(Qt::Key_Return);
    look();
    EXPECT_EQ(focused(), "Pass the month");
    const int month = ownCountry(h).TurnPass;
    for (int presses = 0; presses < 3; ++presses) {
        press(Qt::Key_Return);
        look();
    }
    EXPECT_EQ(openScreen(), "showGameMainScreen");
    EXPECT_EQ(ownCountry(h).TurnPass, month + 1);

    open(To::menuSelectMain);
    look();
    press(Qt::Key_Escape);
    look();
    EXPECT_EQ(focused(), "Menu");
}
