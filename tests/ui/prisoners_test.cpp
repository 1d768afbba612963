#include "rules/diplomacy.h"
#include "rules/offers.h"
#include "rules/prisoners.h"
#include "state/map.h"
#include "state/messages.h"
#include "state/rows.h"
#include "support/scripted_random.h"
#include "ui/diplomacy/menuSelectDiplomacyNews.h"
#include "ui/diplomacy/menuSelectPoWAction.h"
#include "ui/diplomacy/showGameDiplomacyResults.h"
#include "ui/diplomacy/showGamePoW.h"
#include "ui/hub/popEnterGameMessage.h"
#include "ui/hub/showGameMainScreen.h"
#include "ui/screen_test.h"

using testing::HasSubstr;

namespace {

using namespace country;

struct Captives : ScreenTest {
    Captives()
    {
        startGame(thailand);
        for (const int other : {japan, india, laos})
            ::relate(h, thailand, other, level::tense);
        change(h, thailand, [](Country &c) { c.Money = 10'000; });
    }
    showGamePoW &list(int view)
    {
        h.PoWTypeShow = view;
        return open<showGamePoW>();
    }
    menuSelectPoWAction &deals(int view)
    {
        list(view).DataList.press(0);
        EXPECT_EQ(openScreen(), "menuSelectPoWAction");
        return game.screens.get<menuSelectPoWAction>();
    }
    static const Row &optionOf(const menuSelectPoWAction &menu, const std::string &title)
    {
        return menu.options.rows().at(rowNamed(menu.options, title));
    }
    int offer(int action, int status, int amount = 0)
    {
        h.addDiplomacyNews(japan, thailand, action, 0, {amount, status, amount, 0});
        return h.db.countRelationsNews();
    }
};

} // namespace

TEST_F(Captives, BothSidesAreShownWithWhatCanBeDone)
{
    h.db.UpdatePoW(thailand, india, 1'200);
    h.db.UpdatePoW(thailand, laos, 300);
    h.db.UpdatePoW(japan, thailand, 50);
    relate(h, thailand, laos, level::war);
    auto &screen = list(1);
    ASSERT_EQ(screen.DataList.rows().size(), 2u);
    EXPECT_EQ(screen.tabs.rows()[0].cells[0].value, "1,500");
    EXPECT_EQ(screen.tabs.rows()[1].cells[0].value, "50");
    screen.DataList.press(1);
    EXPECT_EQ(openScreen(), "showGamePoW") << "at war nobody talks";
    EXPECT_THAT(screen.DataList.rows()[1].detail, HasSubstr("at war"));
    screen.tabs.press(1);
    tick();
    ASSERT_EQ(screen.DataList.rows().size(), 1u);
    EXPECT_EQ(screen.DataList.rows()[0].title, Map::CountryText(japan));
}

TEST_F(Captives, NobodySpeaksForACountryThatHasFallen)
{
    h.db.UpdatePoW(japan, thailand, 50);
    change(h, japan, [](Country &c) { c.Civilians = 0; });
    markLost(h, japan, loss::leaderKilled);
    auto &screen = list(2);
    EXPECT_THAT(screen.DataList.rows()[0].detail, HasSubstr("leader was killed"));
    screen.DataList.press(0);
    EXPECT_EQ(openScreen(), "showGamePoW");
}

TEST_F(Captives, DealsTellTheirPriceAndWhyTheyAreNotToBeHad)
{
    h.db.UpdatePoW(thailand, japan, 1'200);
    change(h, japan, [](Country &c) { c.Money = 1'199; });
    auto &menu = deals(1);
    EXPECT_FALSE(optionOf(menu, "Propose an exchange").enabled) << "they hold nobody";
    EXPECT_FALSE(optionOf(menu, "Demand a ransom").enabled);
    EXPECT_THAT(optionOf(menu, "Demand a ransom").detail, HasSubstr("cannot pay"));
    EXPECT_TRUE(optionOf(menu, "Release the prisoners").enabled);

    h.db.UpdatePoW(japan, thailand, 10'001);
    EXPECT_TRUE(optionOf(deals(1), "Propose an exchange").enabled);
    EXPECT_FALSE(optionOf(deals(2), "Pay a ransom of $10,001 million").enabled);
}

TEST_F(Captives, ARefusalIsToldAndCountsForTheMonth)
{
    h.db.UpdatePoW(thailand, japan, 100);
    change(h, japan, [](Country &c) { c.Money = 5'000; });
    const ScriptedRandom draws{81};
    deals(1).options.press(1);
    EXPECT_EQ(openScreen(), "popErrorShow");
    pressBackKey();
    EXPECT_THAT(optionOf(deals(1), "Demand a ransom").detail, HasSubstr("next month"));
}

TEST_F(Captives, AfterADealMoreCanBeDoneWithTheCountry)
{
    h.db.UpdatePoW(thailand, japan, 100);
    deals(1).options.press(2);
    EXPECT_EQ(openScreen(), "showGameDiplomacyResults");
    game.screens.get<showGameDiplomacyResults>().agreeAction.press();
    EXPECT_EQ(openScreen(), "menuSelectDiplomacyAction");
    EXPECT_EQ(h.DCountryID, japan);
}

TEST_F(Captives, AnOfferIsAnsweredWhereverItIsRead)
{
    change(h, thailand, [](Country &c) { c.TurnPass = 2; });
    offer(action::offerPeace, 4);
    auto &briefing = open<popEnterGameMessage>();
    EXPECT_THAT(briefing.situation.rows()[0].title, HasSubstr("has offered Thailand a peace treaty."));
    briefing.situation.pressButton(0, 0);
    EXPECT_EQ(relation(h, thailand, japan), level::peace);
    EXPECT_TRUE(briefing.situation.rows()[0].buttons.empty()) << "it stays, answered";
    EXPECT_THAT(briefing.situation.rows()[0].title, HasSubstr("signed"));

    offer(action::offerAlliance, 5);
    auto &map = open<showGameMainScreen>();
    EXPECT_EQ(map.mPassTurn.currentRole(), Role::Text) << "the answer comes first";
    map.mOffer.press();
    game.screens.get<menuSelectDiplomacyNews>().answers.pressButton(0, 1);
    EXPECT_EQ(relation(h, thailand, japan), level::peace);
    EXPECT_FALSE(open<showGameMainScreen>().mOffer.isVisible());
}

TEST_F(Captives, whoAcceptsACeaseFireNoLongerReadsOfAWarAboveWhatHasBegunIt)
{
    change(h, thailand, [](Country &c) { c.TurnPass = 2; });
    relate(h, thailand, japan, level::war);
    h.addDiplomacyNews(japan, thailand, action::declareWar, level::ceaseFire, {begunByNobody, 0, 0, 0});
    h.addDiplomacyNews(thailand, japan, action::losePrisoners, 0, {281, 0, 0, 0});
    offer(action::offerCeaseFire, 2);
    List &news = open<popEnterGameMessage>().situation;
    EXPECT_THAT(news.rows()[0].title, HasSubstr("281"));
    EXPECT_THAT(news.rows()[0].subject, HasSubstr("At war"));
    news.pressButton(1, 0);
    EXPECT_EQ(relation(h, thailand, japan), level::ceaseFire);
    EXPECT_EQ(news.rows()[0].subject, "");
}

TEST_F(Captives, aCeaseFireThatPrisonersDidNotSurviveIsToldWithTheReason)
{
    change(h, thailand, [](Country &c) { c.TurnPass = 2; });
    relate(h, thailand, japan, level::ceaseFire);
    h.db.UpdatePoW(thailand, japan, 1'000);
    const ScriptedRandom draws{1, 0.02}; // some die, so many
    HandlePoWLogic(h, thailand);
    const Row &war = open<popEnterGameMessage>().situation.rows()[0];
    EXPECT_THAT(war.title, HasSubstr("died in captivity in Thailand: 20"));
    EXPECT_THAT(war.subject, HasSubstr("Japan: At war"));
}

TEST_F(Captives, anAnswerPressedTwiceIsGivenOnce)
{
    offer(action::offerPeace, 4);
    offer(action::offerAlliance, 5);
    change(h, thailand, [](Country &c) { c.TurnPass = 2; });
    const List &offers = open<popEnterGameMessage>().situation;
    const std::function<void()> accept = offers.rows().at(0).buttons.at(0).press,
                                decline = offers.rows().at(0).buttons.at(1).press;
    accept();
    decline(); // the program was busy, and still showed both
    accept();
    EXPECT_EQ(relation(h, thailand, japan), level::peace);
    EXPECT_FALSE(offers.rows().at(1).buttons.empty()) << "the next offer is not answered";
}

TEST_F(Captives, ARansomBeyondTheTreasuryCanOnlyBeDeclined)
{
    h.db.UpdatePoW(japan, thailand, 10'001);
    h.newID = offer(action::ransomPrisoners, 1, 500);
    auto &menu = open<menuSelectDiplomacyNews>();
    menu.answers.pressButton(0, 0);
    EXPECT_EQ(countryOf(h, thailand).Money, 10'000);
    menu.answers.pressButton(0, 1);
    EXPECT_EQ(h.db.getRelationsNewsID(h.newID)->PrimaryRPlayerID, thailand) << "we refused";
}
