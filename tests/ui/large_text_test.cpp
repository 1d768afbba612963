#include "news/words.h"
#include "state/map.h"
#include "state/rows.h"
#include "ui/diplomacy/menuSelectDiplomacyAction.h"
#include "ui/diplomacy/menuSelectDiplomacyNews.h"
#include "ui/diplomacy/showGameUnitedNationsVotes.h"
#include "ui/framework/measure.h"
#include "ui/hands.h"
#include "ui/hub/menuSelectMain.h"
#include "ui/hub/showGameMainScreen.h"
#include "ui/lists.h"
#include "ui/market/showGameBuyWeaponsSupplier.h"
#include "ui/market/showGameTechnologyScreen.h"
#include "ui/news/showGameNewsWarResults.h"
#include "ui/screen_test.h"
#include "ui/warnings.h"

namespace {

struct TwiceAsLarge {
    TwiceAsLarge() { prepareFont(2); }
    ~TwiceAsLarge() { prepareFont(0.5); }
};

/// A window in which the game is read in every language.
struct EveryLanguage : ScreenTest, Hands {
    explicit EveryLanguage(const QSize &size) : ScreenTest(readLanguageFiles(assetPath("languages"))), Hands(game, size)
    {
        followLanguage(game.language);
    }
    ~EveryLanguage() override { game.language.setLanguage(1); }

    template <class Check> void inEveryLanguage(const Check &check)
    {
        for (int id = 1; id <= 40; ++id) {
            if (*kindOfLanguage(id).ownName == 0)
                continue;
            SCOPED_TRACE(kindOfLanguage(id).ownName);
            game.language.setLanguage(id);
            check();
            game.screens.active()->deactivate(); // a change of the language opens the start screen
        }
    }
    bool isWhole(const QQuickItem &item) const
    {
        return item.isVisible() && visibleArea(item).height() > item.height() - 1 &&
               QRectF(QPointF(), item.window()->size()).contains(visibleArea(item));
    }
    /// Something with that text that can be seen as a whole.
    bool shows(const QQuickItem &item, const std::string &text) const
    {
        return (isWhole(item) && item.property("text").toString().toStdString() == text) ||
               std::ranges::any_of(item.childItems(), [&](const auto *child) { return shows(*child, text); });
    }
    /// How far down the window something with that text stands; 0 where nothing has it.
    static qreal placeOf(const std::string &text, const QQuickItem &item)
    {
        if (item.isVisible() && item.property("text").toString().toStdString() == text)
            return item.mapToScene({0, 0}).y();
        qreal place = 0;
        for (const QQuickItem *child : item.childItems())
            place = place > 0 ? place : placeOf(text, *child);
        return place;
    }
    const showGameUnitedNationsVotes &openVote(int resolution, int target)
    {
        h.db.deleteAllFromUN();
        h.db.addUNResolutionData({.resolutionID = 5,
                                  .senderID = country::japan,
                                  .targetID = target,
                                  .resolutionType = resolution,
                                  .resolutionTurnsLeft = 6});
        h.resolutionIDGet = 5;
        const auto &vote = open<showGameUnitedNationsVotes>();
        show(10);
        return vote;
    }
    void expectTheWholeMenu()
    {
        open(To::menuSelectMain);
        for (int pictures = 0; pictures < 3; ++pictures) // until the tiles have found their columns
            show(1);
        for (const QQuickItem *control : controlsOf(*window.view().rootObject()))
            EXPECT_TRUE(isWhole(*control)) << control->property("text").toString().toStdString();
    }
};

struct Laptop : EveryLanguage {
    Laptop() : EveryLanguage({1280, 720}) {}
};

struct Phone : EveryLanguage {
    Phone() : EveryLanguage({390, 844}) {}
};

/// A small phone whose owner needs large text.
struct LargeText : TwiceAsLarge, EveryLanguage {
    explicit LargeText(const QSize &size = {360, 640}) : EveryLanguage(size) {}

    /// The one whose name takes most room.
    template <class Name> static int longest(int last, const Name &name)
    {
        const auto width = [&](int id) { return Measure::wholeLine(QString::fromStdString(name(id)), QFont()); };
        int widest = 1;
        for (int id = 2; id <= last; ++id)
            widest = width(id) > width(widest) ? id : widest;
        return widest;
    }
    static int longestCountry() { return longest(countries, Map::CountryText); }
};

struct LargeTextOnItsSide : LargeText {
    LargeTextOnItsSide() : LargeText({740, 360}) {}
};

} // namespace

TEST_F(Laptop, showsAPresidentTheWholeMenu)
{
    startGame(country::thailand, mode::president);
    change(h, country::thailand, [](Country &c) { c.TurnPass = 2; });
    inEveryLanguage([this] { expectTheWholeMenu(); });
}

TEST_F(Phone, showsTheWholeMenu)
{
    startGame();
    expectTheWholeMenu();
}

TEST_F(Phone, showsHowAVoteWillGoOnItsSideToo)
{
    startGame(country::iran);
    for (const QSize &size : {QSize(390, 844), QSize(844, 390)}) {
        window.view().resize(size);
        const auto &vote = openVote(resolution::restrictArms, country::iraq);
        EXPECT_TRUE(shows(*window.view().rootObject(), vote.forecastTitle.text())) << size.width();
    }
}

/// What is shown in an item and has that property.
static void collect(const char *property, const QQuickItem &item, QList<const QQuickItem *> &found)
{
    if (item.isVisible() && item.property(property).isValid())
        found.append(&item);
    for (const QQuickItem *child : item.childItems())
        collect(property, *child, found);
}

TEST_F(Phone, theMapHasRoomForEachFigureFromTheBeginning)
{
    game.language.setLanguage(2); // its millions take two lines
    startGame(country::india);
    change(h, country::india, [](Country &c) { c.Money = 266'893; });
    open(To::showGameMainScreen);
    show(10);
    QList<const QQuickItem *> figures;
    collect("valueSize", *window.view().rootObject(), figures);
    EXPECT_EQ(figures.size(), 4);
    for (const QQuickItem *figure : figures)
        EXPECT_GE(figure->height(), figure->implicitHeight()) << "its words lie on those of others";
}

TEST_F(Phone, theMapNamesCountryAndMonthAboveItsFigures)
{
    startGame(country::southKorea); // two words, which a layout that begins narrow puts below each other
    open(To::showGameMainScreen);
    show(10);
    const QQuickItem &page = *window.view().rootObject();
    constexpr int line = 20;
    EXPECT_GT(placeOf("1/1978", page), 0);
    EXPECT_GT(placeOf("Treasury", page), placeOf("1/1978", page) + line);
}

TEST_F(LargeText, theMapShowsMenuAndNextStepWhateverItsCountryIsCalled)
{
    inEveryLanguage([this] {
        startGame(longestCountry());
        const auto &map = open<showGameMainScreen>();
        show(10);
        int seen = 0;
        for (const QQuickItem *control : controlsOf(*window.view().rootObject()))
            if (const Button *button = buttonOf(*control); button == &map.mLeaderImage || button == &map.mPassTurn)
                seen += isWhole(*control);
        EXPECT_EQ(seen, 2);
    });
}

TEST_F(LargeText, noPageIsWiderThanThePhone)
{
    startGame(country::iran);
    change(h, country::iran, [](Country &c) { c.TurnPass = 2; });
    relate(h, country::iran, country::iraq, level::war); // what can be pressed has a place for its figure, too
    inEveryLanguage([this] {
        for (const To page : {To::popEnterGameMessage, To::showGameBuyWeaponsSupplier}) { // one has two ways out
            open(page);
            show(10);
            for (const QQuickItem *control : controlsOf(*window.view().rootObject())) {
                const QRectF area = control->mapRectToScene(control->boundingRect());
                EXPECT_TRUE(area.left() >= 0 && area.right() <= 360)
                    << control->property("text").toString().toStdString();
            }
        }
    });
}

TEST_F(LargeText, aVoteShowsWhatItIsAboutAndAgainstWhom)
{
    inEveryLanguage([this] {
        startGame(country::iran);
        const auto &vote = openVote(longest(resolution::scrapForbiddenWeapons, resolutionText), longestCountry());
        EXPECT_TRUE(shows(*window.view().rootObject(), vote.proposal.text())) << vote.proposal.text();
    });
}

TEST_F(LargeText, anOfferSaysWhatItCostsBeforeWhatItBrings)
{
    startGame(country::iran);
    h.DCountryID = country::turkey;
    const auto &menu = open<menuSelectDiplomacyAction>();
    show(10);
    const Row &offer = menu.options.rows().at(0);
    const qreal price = placeOf(offer.cells.at(0).value, *window.view().rootObject());
    EXPECT_GT(price, 0);
    EXPECT_LT(price, placeOf(offer.detail, *window.view().rootObject()));
}

TEST_F(Phone, turnedItShowsTheFirstViewWhereALineBegins)
{
    startGame();
    window.view().resize(844, 390);
    for (const int language : {1, 2}) {
        game.language.setLanguage(language);
        open(To::showGameDiplomacy);
        show(10);
        const QList<QQuickItem *> all = controlsOf(*window.view().rootObject());
        const auto first =
            std::ranges::find_if(all, [](auto *control) { return control->property("isOpenTab").toBool(); });
        ASSERT_NE(first, all.end());
        const QQuickItem &views = *(*first)->parentItem()->parentItem()->parentItem();
        const double before = (*first)->mapToItem(&views, {0, 0}).x();
        EXPECT_NEAR(game.language.isFontLTR ? before : views.width() - before - (*first)->width(), 0, 1) << language;
        game.screens.active()->deactivate();
    }
}

TEST_F(LargeText, viewsStandInOneLineWhereKeysReachThemAll)
{
    startGame(country::iran);
    inEveryLanguage([this] {
        open(To::menuSelectNews);
        show(1);
        open(To::showGameNewsWar);
        show(10);
        QList<QQuickItem *> views = controlsOf(*window.view().rootObject());
        views.removeIf([](const QQuickItem *control) { return !control->property("isOpenTab").isValid(); });
        EXPECT_TRUE(std::ranges::all_of(views, [](const QQuickItem *view) { return view->y() == 0; }));
        EXPECT_TRUE(isWhole(*views.last())) << "it is open";
        views.last()->forceActiveFocus();
        for (int step = 0; step < views.size(); ++step)
            press(game.language.isFontLTR ? Qt::Key_Left : Qt::Key_Right);
        EXPECT_EQ(window.view().activeFocusItem(), views.first());
        EXPECT_TRUE(isWhole(*views.first()));
    });
}

TEST_F(LargeText, aTechnologyStandsWithItsPriceBeforeItIsExplained)
{
    startGame(country::iran);
    const auto &page = open<showGameTechnologyScreen>();
    show(10);
    const Row &education = page.technologies.rows().at(0);
    const qreal price = placeOf(education.buttons.at(0).text, *window.view().rootObject());
    EXPECT_GT(price, 0);
    EXPECT_LT(price, placeOf(education.detail, *window.view().rootObject()));
}

TEST_F(LargeText, aSupplierSaysWhatItSells)
{
    startGame(country::thailand);
    h.SupplierID = outside::unitedStates;
    const auto &page = open<showGameBuyWeaponsSupplier>();
    show(10);
    const QQuickItem &all = *window.view().rootObject();
    const std::string supplier = page.weaponsSupplierText.text();
    const auto end = supplier.find('\n');
    EXPECT_LT(placeOf(supplier.substr(0, end), all), placeOf(supplier.substr(end + 1), all)) << "one lay on the other";
}

TEST_F(LargeText, thePageChosenInTheMenuBeginsAtItsTopAgain)
{
    startGame(country::iran);
    for (int visit = 1; visit <= 2; ++visit) {
        const auto &menu = open<menuSelectMain>();
        menu.options.press(1);
        show(10);
        EXPECT_EQ(openScreen(), "showGameWarRoom");
        EXPECT_TRUE(shows(*window.view().rootObject(), "Attacks")) << visit;
        press(Qt::Key_PageDown);
        show(10);
    }
}

TEST_F(LargeText, ordersOfWarAndEspionageBeginWithTheirNextStep)
{
    startGame(country::iran);
    for (const auto &[page, step] : {std::pair{To::showGameSpyCenter, "Choose a mission"},
                                     std::pair{To::showGameWarRoom, "Choose an operation"}}) {
        open(page);
        show(10);
        EXPECT_TRUE(shows(*window.view().rootObject(), step)) << step;
    }
}

TEST_F(LargeTextOnItsSide, theFirstChoiceOfAResolutionStandsAboveTheButtons)
{
    startGame(country::iran);
    inEveryLanguage([this] {
        open(To::showGameUnitedNations);
        show(10);
        const QList<QQuickItem *> all = controlsOf(*window.view().rootObject());
        EXPECT_TRUE(std::ranges::any_of(
            all, [this](const auto *control) { return control->property("isNext").toBool() && isWhole(*control); }));
    });
}

TEST_F(LargeTextOnItsSide, anOfferIsSeenWithItsAnswers)
{
    inEveryLanguage([this] {
        startGame(country::iran);
        relate(h, country::iran, country::iraq, level::war);
        h.addDiplomacyNews(country::iraq, country::iran, action::offerCeaseFire, 0, {0, 2, 0, 0});
        h.newID = h.db.countRelationsNews();
        const auto &offer = open<menuSelectDiplomacyNews>();
        show(10);
        EXPECT_EQ(std::ranges::count_if(controlsOf(*window.view().rootObject()),
                                        [&](const auto *control) {
                                            return listOf(buttonOf(*control)) == &offer.answers && isWhole(*control);
                                        }),
                  2);
    });
}

/// The row of a table that stands out.
static const QQuickItem *ownRow(const QQuickItem &item)
{
    const auto *row = item.property("isNumbered").toBool() ? item.property("row").value<QObject *>() : nullptr;
    if (row && row->property("chosen").toBool())
        return &item;
    const QQuickItem *found = nullptr;
    for (const QQuickItem *child : item.childItems())
        found = found ? found : ownRow(*child);
    return found;
}

TEST_F(LargeTextOnItsSide, theRankingBeginsWithTheWholeRowOfThePlayersCountry)
{
    for (int country = 1; country <= countries; ++country)
        h.db.addPower({.PPlayerID = country, .PCivilians = countries - country});
    for (const int own : {countries / 2, 1, countries}) { // the first on a new page
        startGame(own);
        for (const QSize &size : {QSize(360, 640), QSize(740, 360), QSize(1690, 780)}) {
            SCOPED_TRACE(Map::CountryText(own) + ", " + std::to_string(size.width()));
            open(To::menuSelectMain);
            show(1);
            window.view().resize(size);
            open(To::showGameRanksAndPower);
            for (int picture = 0; picture < 20; ++picture)
                show(1);
            const QQuickItem *row = ownRow(*window.view().rootObject());
            ASSERT_TRUE(row);
            EXPECT_TRUE(isWhole(*row)) << visibleArea(*row).height() << " of " << row->height();
        }
    }
}

/// The first text in sight that is wider than its place.
static const QQuickItem *findTooWideText(const QQuickItem &item)
{
    if (!item.isVisible())
        return nullptr;
    if (item.inherits("QQuickText") && item.property("contentWidth").toReal() > item.width() + 1)
        return &item;
    for (const QQuickItem *part : item.childItems())
        if (const QQuickItem *found = findTooWideText(*part))
            return found;
    return nullptr;
}

TEST_F(LargeText, hasRoomOnEveryPage)
{
    startGame(country::iran);
    for (std::size_t page = 0; page < numberOfScreens; ++page) {
        const auto name = static_cast<To>(page);
        SCOPED_TRACE(nameOf(name));
        open(name);
        const QQuickItem *tooWide = nullptr;
        for (int picture = 0; picture == 0 || (tooWide && picture < 30); ++picture) { // rows find their widths in steps
            show(3);
            tooWide = findTooWideText(*window.view().rootObject());
        }
        EXPECT_FALSE(tooWide) << tooWide->property("text").toString().toStdString();
    }
}

/// Where texts and pictures are in an item. Letters may reach beyond the place of their text.
static void collectDrawn(const QQuickItem &item, QList<QRectF> &drawn)
{
    const QVariant letters = item.property("contentWidth");
    const qreal width = letters.isValid() ? letters.toReal() : item.width();
    const bool isAtEnd = item.property("effectiveHorizontalAlignment").toInt() == Qt::AlignRight;
    if (item.isVisible() && item.childItems().isEmpty())
        drawn.append(item.mapRectToScene({isAtEnd ? item.width() - width : 0, 0, width, item.height()}));
    for (const QQuickItem *part : item.childItems())
        collectDrawn(*part, drawn);
}

TEST_F(LargeText, aReportOfABattleCoversNoFigure)
{
    const WarReport report{.lostX = {.Troops = 1'010'488, .APCs = 163}, .lostY = {.Troops = 552, .AntiAir = 13}};
    inEveryLanguage([&] {
        startGame(country::iran);
        game.screens.get<showGameNewsWarResults>().tell(
            {operation::fullScaleBattle, country::iran, country::iraq, report});
        open(To::showGameNewsWarResults);
        show(10);
        QList<const QQuickItem *> rows;
        collect("attacker", *window.view().rootObject(), rows);
        EXPECT_GT(rows.size(), 5);
        for (const QQuickItem *row : rows) {
            QList<QRectF> drawn;
            collectDrawn(*row, drawn);
            for (const QRectF &part : drawn)
                EXPECT_EQ(std::ranges::count_if(drawn, [&](auto &other) { return other.intersects(part); }), 1);
        }
    });
}

/// Which row stands first in the list, and how much of it is above. The list itself may be out of sight.
static std::pair<int, int> placeIn(QQuickItem &list)
{
    for (int number = 0; number < list.property("count").toInt(); ++number)
        if (const QQuickItem *row = rowIn(list, number); row && row->mapToItem(&list, {0, row->height()}).y() > 0)
            return {number, qRound(-row->mapToItem(&list, {0, 0}).y())};
    return {-1, 0};
}

TEST_F(LargeTextOnItsSide, aListIsFoundAsItWasThoughItsRowsAreMuchHigherUpright)
{
    for (int country = 1; country < 9; ++country)
        h.addSpyNews(country, ownCountry(h).PlayerID, 7, spyResult::moneyStolen, "1500");
    open(To::showGameNewsSpy);
    for (int picture = 0; picture < 25; ++picture) // until all rows have found their places
        show(1);
    QQuickItem *list = findList(*window.view().rootObject());
    ASSERT_TRUE(list);
    const double row = list->property("contentHeight").toDouble() / list->property("count").toInt();
    for (const double rowsAbove : {0.5, 1.6, 2.3, 4.5}) {
        list->setProperty("contentY", list->property("originY").toDouble() + rowsAbove * row);
        look();
        const auto before = placeIn(*list);
        for (const QSize &size : {QSize(390, 844), QSize(740, 360)}) {
            window.view().resize(size);
            for (int picture = 0; picture < 12; ++picture)
                show(1);
            EXPECT_EQ(placeIn(*list), before) << rowsAbove << ", " << size.width() << " wide";
        }
    }
}

TEST_F(LargeText, aListIsFoundAsItWasThoughItsFirstRowIsMuchLowerOnItsSide)
{
    startGame(country::iran);
    for (int battle = 0; battle < 9; ++battle)
        h.addWarNews(country::iran, country::iraq, operation::fullScaleBattle, 1, 0, battleData({}));
    open(To::showGameNewsWar);
    QElapsedTimer time;
    for (time.start(); time.elapsed() < 1000;) // what Qt puts behind the first row takes as long to reach its size
        show(1);
    QQuickItem *list = findList(*window.view().rootObject());
    ASSERT_TRUE(list);
    list->setProperty("contentY", 0.6 * rowIn(*list, 0)->height());
    look();
    const auto before = placeIn(*list);
    for (const QSize &size : {QSize(740, 360), QSize(360, 640)}) {
        window.view().resize(size);
        for (int picture = 0; picture < 12; ++picture)
            show(1);
    }
    EXPECT_EQ(placeIn(*list), before);
}

TEST_F(LargeText, aTurnedPageComesToRestWithoutWarnings)
{
    startGame(country::iran);
    openVote(resolution::restrictArms, country::iraq);
    const Warnings warnings;
    for (const QSize &size : {QSize(740, 360), QSize(360, 640)}) {
        press(Qt::Key_PageDown);
        window.view().resize(size);
        look();
    }
    EXPECT_EQ(warnings.joined(), "");
}
