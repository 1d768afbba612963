#include "rules/offers.h"
#include "rules/votes.h"
#include "state/rows.h"
#include "ui/diplomacy/popMilitaryAssistance.h"
#include "ui/diplomacy/showGameUnitedNations.h"
#include "ui/framework/list_screen.h"
#include "ui/hands.h"
#include "ui/multiplayer/popConnectUser.h"
#include "ui/screen_test.h"

using namespace country;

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

struct Mouse : ScreenTest, Hands {
    Mouse() : Hands(game) {}
    /// What can be typed in on the open page.
    QList<QQuickItem *> lines()
    {
        QList<QQuickItem *> all = controlsOf(*window.view().rootObject());
        all.removeIf([](const QQuickItem *control) { return !takesText(*control); });
        return all;
    }
    void type(const QString &digits)
    {
        for (const QChar digit : digits) {
            QKeyEvent typed(QEvent::KeyPress, Qt::Key_unknown, Qt::NoModifier, digit);
            QGuiApplication::sendEvent(&window.view(), &typed);
        }
    }
};

TEST_F(Mouse, aPictureThatOnlyShowsIsAPartOfItsRow)
{
    game.screens.add<OneRow>(To::showAchievementsScreen);
    const auto &list = open<OneRow>(To::showAchievementsScreen);
    look();
    const QQuickItem *picture = findPicture(*window.view().rootObject(), "flag_japan");
    ASSERT_TRUE(picture);
    click(middleOf(picture));
    EXPECT_EQ(list.presses, 1);
}

constexpr int quick = 1, slow = 24; // frames between two clicks

TEST_F(Mouse, aDoubleClickOnACountryDeclaresNoWarOnIt)
{
    startGame(thailand);
    relate(h, thailand, china, level::neutral);
    for (const int frames : {quick, slow}) {
        open(To::showGameDiplomacy);
        look();
        doubleClick("China", frames);
        EXPECT_EQ(openScreen(), "menuSelectDiplomacyAction") << frames;
    }
}

TEST_F(Mouse, whoClicksOnFromVoteToVoteDecidesNothing)
{
    startGame(thailand);
    for (const QSize &size : {QSize(960, 540), QSize(420, 640)}) {
        window.view().resize(size);
        h.db.deleteAllFromUN();
        for (const int resolution : {5, 6})
            h.db.addUNResolutionData({.resolutionID = resolution,
                                      .senderID = japan,
                                      .targetID = india,
                                      .resolutionType = resolution::restrictArms,
                                      .resolutionTurnsLeft = 6});
        carryOut(h, Vote{thailand, 5, vote::yes});
        h.resolutionIDGet = 5;
        open(To::showGameUnitedNationsResolutionView);
        look();
        const QPointF nextStep = middleOf(find("Vote: "));
        for (int clicks = 0; clicks < 2; ++clicks) {
            click(nextStep);
            look();
            look();
        }
        for (const TblUnitedNationsVotes &cast : h.db.getUNVoteData(6, thailand))
            EXPECT_EQ(cast.voteType, +vote::abstain);
    }
}

TEST_F(Mouse, aDoubleClickAmongPrisonersAcceptsOneOffer)
{
    startGame(thailand);
    for (const int holder : {india, japan, china}) {
        relate(h, thailand, holder, level::tense);
        h.db.UpdatePoW(holder, thailand, 100);
        h.addDiplomacyNews(holder, thailand, action::ransomPrisoners, 0, {100, 1, 100, 0});
    }
    h.PoWTypeShow = 2;
    open(To::showGamePoW);
    look();
    for (const auto &[frames, left] : {std::pair{quick, 2u}, {slow, 1u}}) {
        doubleClick("Accept", frames);
        EXPECT_EQ(h.db.GetRecordsByOrigin(thailand).size(), left);
    }
}

TEST_F(Mouse, whoAcceptsACeaseFireOnHisFirstPageNoLongerSeesAnEnemyBesideIt)
{
    startGame(thailand);
    change(h, thailand, [](Country &own) { own.TurnPass = 2; });
    relate(h, thailand, china, level::war);
    h.addDiplomacyNews(china, thailand, action::offerCeaseFire, level::war, {0, 2, 0, 0});
    open(To::popEnterGameMessage);
    look();
    const QQuickItem *page = find("Accept");
    while (!page->property("mapPart").isValid())
        page = page->parentItem();
    const auto map = [&] {
        window.finishMap();
        return window.view().grabWindow().copy(page->property("mapPart").toRectF().toRect());
    };
    const QImage atWar = map();
    look();
    EXPECT_EQ(map(), atWar);
    click(middleOf(find("Accept")));
    look();
    EXPECT_NE(map(), atWar);
}

TEST_F(Mouse, theMapStaysWhereItWasMovedWhileAPhoneIsTurned)
{
    startGame(thailand);
    window.view().resize(390, 844);
    open(To::showGameMainScreen);
    const auto map = [&] {
        look();
        window.finishMap();
        return window.view().grabWindow();
    };
    const QImage atHome = map();
    for (const auto &[type, x] :
         {std::pair{QEvent::MouseButtonPress, 100}, {QEvent::MouseMove, 350}, {QEvent::MouseButtonRelease, 350}}) {
        const auto held = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
        QMouseEvent event(type, QPointF(x, 400), QPointF(x, 400), Qt::LeftButton, held, {});
        QCoreApplication::sendEvent(&window.view(), &event);
    }
    const QImage moved = map();
    EXPECT_NE(moved, atHome);
    window.view().resize(844, 390);
    look();
    window.view().resize(390, 844);
    EXPECT_EQ(map(), moved);
}

TEST_F(Mouse, aDoubleClickOnAnAnswerLeavesTheNextOfferAlone)
{
    startGame(thailand);
    change(h, thailand, [](Country &c) { c.TurnPass = 2; });
    for (const int other : {india, japan})
        h.addDiplomacyNews(other, thailand, action::offerPeace, 0, {0, answerTo(action::offerPeace, true), 0, 0});
    open(To::showGameNewsRelations);
    look();
    doubleClick("Accept");
    EXPECT_EQ(openScreen(), "showGameNewsRelations");
}

TEST_F(Mouse, howeverOftenAnImpatientPlayerClicksItIsOneOrder)
{
    startGame(thailand);
    change(h, thailand, [](Country &c) { c.Money = 1'000'000; });
    open(To::showGameTechnologyScreen);
    look();
    const int level = countryOf(h, thailand).TechEducation;
    const auto clickFiveTimes = [this](const char *text) {
        const QPointF place = middleOf(find(text));
        for (int clicks = 0; clicks < 5; ++clicks) {
            click(place);
            show(7);
        }
    };
    clickFiveTimes("$");
    EXPECT_EQ(countryOf(h, thailand).TechEducation, level + 1);

    open(To::showGameBuyWeaponsSupplier);
    look();
    clickFiveTimes("Buy");
    EXPECT_EQ(openScreen(), "menuBuyWeaponsFromSupplier");
}

TEST_F(Mouse, aPageThatOpensUnderTheRestingPointerLightsNothing)
{
    const auto lit = [this] {
        return std::ranges::count_if(controlsOf(*window.view().rootObject()), [](const QQuickItem *control) {
            return control->property("ground") != control->property("fill");
        });
    };
    open(To::menuSelectMode);
    look();
    const QPointF place = middleOf(find("Spectator"));
    QMouseEvent move(QEvent::MouseMove, place, place, Qt::NoButton, {}, {});
    QCoreApplication::sendEvent(&window.view(), &move);
    EXPECT_EQ(lit(), 1);
    open(To::menuSelectScenario);
    look();
    EXPECT_EQ(lit(), 0);
}

TEST_F(Mouse, theEndOfAGameIsNotClickedAwayUnseen)
{
    startGame();
    open(To::showGameEnd);
    look();
    const QPointF wayOut = middleOf(find("Start menu"));
    click(wayOut);
    EXPECT_EQ(openScreen(), "showGameEnd");
    show(90);
    click(wayOut);
    EXPECT_EQ(openScreen(), "showGameStartScreen");
}

TEST_F(Mouse, countriesAreTickedAsFastAsAnybodyClicks)
{
    h.typeFlagSelect = 0;
    h.allianceSetup = 1;
    open(To::showGameAllianceSelectFlags);
    look();
    for (const char *country : {"Japan", "India", "China"})
        click(middleOf(find(country)));
    for (const int country : {japan, india, china})
        EXPECT_TRUE(h.alliance[1].members.has(country)) << country;
}

TEST_F(Mouse, aNumberIsTypedInPlaceOfTheZeroWhereverThatIsClicked)
{
    startGame(thailand);
    h.DCountryID = laos;
    const auto &page = open<popMilitaryAssistance>();
    look();
    const QList<QQuickItem *> fields = lines();
    for (const int unit : {0, 1}) { // the first has the keyboard already
        const QQuickItem *field = fields.at(unit);
        click(field->mapToScene({1, field->height() / 2}));
        show(1);
        type("25");
        EXPECT_EQ(page.units.at(unit).value(), "25") << unit;
    }
    click(fields.at(2)->mapToScene({1, 1}));
    show(1);
    click(fields.at(3)->mapToScene({1, 1}));
    show(1);
    EXPECT_EQ(fields.at(2)->property("selectedText"), "") << "only where somebody types";
    EXPECT_EQ(fields.at(3)->property("selectedText"), "0");
}

TEST_F(Mouse, aPasswordStaysInItsLineWhileAKeyboardOnTheScreenTakesHalfOfTheWindow)
{
    window.view().resize({360, 640});
    const auto &page = open<popConnectUser>();
    look();
    click(middleOf(lines().last()));
    show(1);
    window.view().resize({360, 360});
    look();
    type("25");
    EXPECT_EQ(page.password.value(), "25");
    EXPECT_EQ(page.email.value(), "");
}
