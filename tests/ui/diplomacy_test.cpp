#include "rules/aid.h"
#include "rules/diplomacy_orders.h"
#include "rules/offers.h"
#include "state/functions.h"
#include "state/map.h"
#include "ui/diplomacy/menuSelectDiplomacyAction.h"
#include "ui/diplomacy/menuSelectDiplomacyMain.h"
#include "ui/diplomacy/menuSelectDiplomacyNews.h"
#include "ui/diplomacy/popMilitaryAssistance.h"
#include "ui/diplomacy/showGameDiplomacy.h"
#include "ui/diplomacy/showGameDiplomacyResults.h"
#include "ui/hub/popActionInformation.h"
#include "ui/hub/popErrorShow.h"
#include "ui/screen_test.h"

using testing::HasSubstr;

namespace {

using namespace country;

/// Thailand is rich and neutral toward all.
struct Embassy : ScreenTest {
    Embassy()
    {
        startGame(thailand);
        change(h, thailand, [](Country &c) {
            c.Money = 100'000, c.Troops = 1'000'000, c.Tanks = c.APCs = c.Artillery = c.Jets = c.Helicopters = 2000;
        });
        for (int other = 1; other <= countries; ++other)
            if (other != thailand)
                ::relate(h, thailand, other, level::neutral);
        game.saves.PlayerSettings().gameHelp = false;
        h.diplomacyCountryID = thailand;
        h.diplomacyTypeShow = 0;
    }
    showGameDiplomacy &openList()
    {
        auto &list = open<showGameDiplomacy>();
        tick(2);
        return list;
    }
    menuSelectDiplomacyAction &openActions(int target)
    {
        h.DCountryID = target;
        return open<menuSelectDiplomacyAction>();
    }
};

} // namespace

TEST_F(Embassy, everyOfferIsTakenAndToldWithItsPrice)
{
    const struct {
        int relation;
        const char *option;
        int price, after;
    } cases[] = {{level::cool, "Offer a trade agreement", 3000, level::neutral},
                 {level::neutral, "Offer a peace treaty", 5000, level::peace},
                 {level::peace, "Offer an alliance", 7000, level::alliance},
                 {level::alliance, "End the alliance", 0, level::peace},
                 {level::friendly, "Return to neutral relations", 0, level::neutral},
                 {level::neutral, "Lower relations", 0, level::cool},
                 {level::neutral, "Impose a trade embargo", 0, level::tense}};
    for (const auto &c : cases) {
        SCOPED_TRACE(c.option);
        ::relate(h, thailand, india, c.relation);
        setMark(h, thailand, india, Mark());
        if (TblRelationsActions *marks = h.db.getRelationsActionsID(thailand))
            marks->RelationsAIDData.set(india, 0);
        const int money = countryOf(h, thailand).Money;
        pressRow(openList().DataList, Map::CountryText(india));
        auto &actions = shown<menuSelectDiplomacyAction>();
        pressRow(actions.options, c.option);
        const auto &results = shown<showGameDiplomacyResults>();
        EXPECT_EQ(countryOf(h, thailand).Money, money - c.price);
        EXPECT_EQ(relation(h, thailand, india), c.after);
        EXPECT_EQ(relation(h, india, thailand), c.after);
        EXPECT_THAT(results.resultText.text(), HasSubstr("India"));
        ASSERT_EQ(results.relations.rows().size(), 1u);
        EXPECT_EQ(results.changes.rows().empty(), c.price == 0);
        if (c.price > 0) {
            EXPECT_THAT(results.changes.rows()[0].cells[0].spoken,
                        testing::MatchesRegex("Treasury, Thailand: .*million.*million"));
        }
        EXPECT_EQ(h.db.getRelationsNewsID(h.db.countRelationsNews())->TargetRPlayerID, india);
    }
}

TEST_F(Embassy, whatIsNotOfferedSaysWhy)
{
    change(h, thailand, [](Country &c) { c.Money = 10; });
    ::relate(h, thailand, india, level::neutral);
    const auto &actions = openActions(india);
    const auto find = [](const List &list, const char *title) { return list.rows().at(rowNamed(list, title)); };
    const Row peace = find(actions.options, "Offer a peace treaty"),
              alliance = find(actions.closed, "Offer an alliance"),
              help = find(actions.closed, "Ask for help in your war");
    EXPECT_FALSE(peace.enabled);
    EXPECT_THAT(peace.detail, HasSubstr("treasury"));
    EXPECT_THAT(alliance.detail, HasSubstr("Peace treaty (level\u00A09)"));
    EXPECT_THAT(help.detail, HasSubstr("at war"));
}

TEST_F(Embassy, withHelpOnAWarTakesTwoPresses)
{
    ::relate(h, thailand, india, level::cool);
    pressRow(openActions(india).options, "Declare war");
    EXPECT_EQ(openScreen(), "showGameDiplomacyResults");
    EXPECT_EQ(relation(h, thailand, india), level::war);

    game.saves.PlayerSettings().gameHelp = true;
    ::relate(h, thailand, india, level::cool);
    pressRow(openActions(india).options, "Declare war");
    EXPECT_EQ(openScreen(), "popActionInformation");
    EXPECT_EQ(relation(h, thailand, india), level::cool);
    pressBackKey();
    EXPECT_EQ(openScreen(), "menuSelectDiplomacyAction");

    ::relate(h, thailand, japan, level::alliance);
    pressRow(open<menuSelectDiplomacyMain>().options, "Declare war on every country");
    auto &question = shown<popActionInformation>();
    EXPECT_THAT(question.menuSubTitle1.text(), HasSubstr("49"));
    EXPECT_EQ(question.sendActionShow.currentRole(), Role::Danger);
    question.sendActionShow.press();
    tick();
    const auto &list = shown<showGameDiplomacy>();
    EXPECT_EQ(list.tabs.rows()[1].cells[0].value, "49") << "all are at war";
    EXPECT_EQ(relation(h, japan, thailand), level::war);
}

TEST_F(Embassy, warOnManyAndHalfTheTreasuryAskFirstWhateverTheHelpIs)
{
    ::relate(h, thailand, india, level::peace);
    const auto isAsked = [this](const List &options, const char *option) {
        pressRow(options, option);
        return openScreen() == "popActionInformation";
    };
    for (const char *war : {"Declare war on every country", "Declare war on all neighbours"})
        EXPECT_TRUE(isAsked(open<menuSelectDiplomacyMain>().options, war)) << war;
    EXPECT_TRUE(isAsked(openActions(india).gifts, "100%"));
    EXPECT_TRUE(isAsked(openActions(india).gifts, "50%"));
    EXPECT_EQ(countryOf(h, thailand).Money, 100'000);
    EXPECT_EQ(relation(h, thailand, japan), level::neutral);

    game.screens.get<popActionInformation>().sendActionShow.press();
    tick();
    EXPECT_EQ(countryOf(h, thailand).Money, 50'000);
    EXPECT_FALSE(isAsked(openActions(india).gifts, "35%"));
    EXPECT_LT(countryOf(h, thailand).Money, 50'000);
}

TEST_F(Embassy, theWayBackLeadsThroughTheListsToTheirPlaces)
{
    ::relate(h, india, japan, level::war);
    auto &list = openList();
    std::vector<double> places;
    QObject::connect(&list, &showGameDiplomacy::returned, [&](double place) { places.push_back(place); });
    const auto scroll = [&](double place) { list.setProperty("place", place); };
    scroll(300);
    list.DataList.pressPicture(india - 1, 0);
    tick(2);
    EXPECT_THAT(list.title.text(), HasSubstr("India"));
    pressRow(list.tabs, "At war");
    tick(2);
    ASSERT_EQ(list.DataList.rows().size(), 1u);
    scroll(20);
    list.DataList.press(0);
    tick(2);
    EXPECT_THAT(list.title.text(), HasSubstr("Japan"));
    places.clear();
    for (int step = 0; step < 2; ++step) {
        list.back.press();
        tick(2);
    }
    EXPECT_EQ(places, (std::vector<double>{20, 300}));
    EXPECT_EQ(list.DataList.rows().size(), 49u);
    pressRow(list.DataList, Map::CountryText(laos));
    pressBackKey();
    tick(2);
    EXPECT_EQ(places.back(), 300) << "nothing is lost by looking at what can be done";
    list.DataList.pressPicture(india - 1, 0);
    tick(2);
    pressBackKey();
    EXPECT_EQ(openScreen(), "menuSelectMain") << "Escape leaves all of them";
}

TEST_F(Embassy, theRelationsOfAnotherCountryBeginAtTheirFirstRow)
{
    auto &list = openList();
    int begin = -1;
    QObject::connect(&list, &showGameDiplomacy::returned, [&](double, int row) { begin = row; });
    list.DataList.pressPicture(india - 1, 0);
    EXPECT_EQ(begin, 0);
}

TEST_F(Embassy, onlyThoseWhoCanBeDealtWithAreOpen)
{
    markLost(h, india, Map::ConquerCountry(japan));
    markLost(h, laos, Map::ConquerCountry(thailand));
    const auto &rows = openList().DataList.rows();
    EXPECT_FALSE(rows[india - 1].enabled);
    EXPECT_THAT(rows[india - 1].detail, HasSubstr("Japan"));
    EXPECT_TRUE(rows[laos - 1].enabled);
    pressRow(openActions(laos).options, "Give independence");
    EXPECT_EQ(relation(h, thailand, laos), level::alliance);
}

TEST_F(Embassy, aCountryWhoseRelationsAreLostInADamagedFileCanStillBeLookedAt)
{
    h.addDiplomacyNews(japan, thailand, action::offerPeace, 0, {0, answerTo(action::offerPeace, true), 0, 0});
    std::erase_if(h.saves.game().tblRelations, [](const TblRelations &row) { return row.RPlayerID == japan; });
    EXPECT_FALSE(openActions(japan).shows.rows().empty());
    h.newID = h.db.countRelationsNews();
    EXPECT_FALSE(open<menuSelectDiplomacyNews>().answers.rows().empty());
}

TEST_F(Embassy, weaponsForAFriendAreCountedOnBothSides)
{
    ::relate(h, thailand, india, level::friendly);
    pressRow(openActions(india).options, "Military assistance");
    auto &form = shown<popMilitaryAssistance>();
    const int tanks = countryOf(h, india).Tanks;
    const auto send = [&](const char *apcs, const char *tanksTyped) {
        form.units[0].setValue(apcs);
        form.units[1].setValue(tanksTyped);
        form.sendButton.press();
    };
    for (const char *noNumber : {"many", ""}) {
        send(noNumber, "5");
        EXPECT_EQ(form.sentText.currentRole(), Role::Danger);
        EXPECT_EQ(form.units[1].value(), "5");
    }
    send("1", "2001");
    shown<popErrorShow>().answerYes.press();
    EXPECT_EQ(form.units[0].value(), "0") << "the form starts afresh";
    EXPECT_EQ(countryOf(h, india).Tanks, tanks);
    send("0", "500");
    EXPECT_EQ(countryOf(h, india).Tanks, tanks + 500);
    ASSERT_EQ(form.changes.rows().size(), 1u);
    EXPECT_EQ(form.changes.rows()[0].cells[0].value, "1,500");
    EXPECT_EQ(form.changes.rows()[0].cells[1].value, "+500") << "only spies count the other's army";
    EXPECT_EQ(form.units[1].value(), "0");
}
