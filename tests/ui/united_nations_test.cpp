#include "news/words.h"
#include "rules/united_nations.h"
#include "rules/votes.h"
#include "state/functions.h"
#include "state/map.h"
#include "ui/diplomacy/menuSelectImproveRelations.h"
#include "ui/diplomacy/resolution_texts.h"
#include "ui/diplomacy/showGameUnitedNations.h"
#include "ui/diplomacy/showGameUnitedNationsList.h"
#include "ui/diplomacy/showGameUnitedNationsResolutionView.h"
#include "ui/diplomacy/showGameUnitedNationsVotes.h"
#include "ui/hub/showGameMainScreen.h"
#include "ui/screen_test.h"

using testing::HasSubstr;

namespace {

using namespace country;

struct Assembly : ScreenTest {
    Assembly()
    {
        startGame(thailand);
        change(h, thailand, [](Country &c) { c.Money = 100'000; });
        for (int other = 1; other <= countries; ++other)
            if (other != thailand)
                ::relate(h, thailand, other, level::neutral);
    }
    /// Another country's resolution that waits for our vote.
    int propose(int type = resolution::restrictArms, int target = india, Bribe bribe = {})
    {
        h.db.addUNResolutionData({.resolutionID = 5,
                                  .senderID = japan,
                                  .targetID = target,
                                  .resolutionType = type,
                                  .resolutionSenderBribe = bribe.money,
                                  .resolutionSenderBribeCiv = bribe.perMillionCivilians,
                                  .resolutionTurnsLeft = 6});
        return 5;
    }
    void choose(const std::string &option)
    {
        pressRow(static_cast<OptionMenu *>(game.screens.active())->options, option);
    }
    int escapesToTheMap()
    {
        int presses = 0;
        for (; presses < 8 && openScreen() != "showGameMainScreen"; ++presses)
            pressBackKey();
        return presses;
    }
};

} // namespace

TEST_F(Assembly, everyKindOfResolutionIsRequestedVotedAndViewed)
{
    for (int type = resolution::restrictArms; type <= resolution::giveIndependence; ++type) {
        SCOPED_TRACE(resolutionText(type));
        h.db.deleteAllFromUN();
        const bool isForFreedom = type == resolution::giveIndependence;
        relate(h, thailand, india, isFriendly(type) ? level::friendly : level::cool);
        if (isForFreedom)
            markLost(h, india, Map::ConquerCountry(japan));
        auto &request = open<showGameUnitedNations>();
        request.choices.press(0);
        choose(resolutionText(type));
        request.choices.press(1);
        choose(Map::CountryText(india));
        if (isForFreedom) {
            EXPECT_EQ(request.choices.rows().size(), 2u) << "no vote can be bought";
        } else {
            request.choices.press(2);
            choose("$500\u00A0million");
            choose("$10");
        }
        const int money = countryOf(h, thailand).Money, price = isForFreedom ? 100 : 600;
        EXPECT_THAT(request.cost.text(), HasSubstr(std::to_string(price)));
        request.sendButton.press();
        EXPECT_EQ(countryOf(h, thailand).Money, money - price);
        auto &votes = shown<showGameUnitedNationsVotes>();
        EXPECT_THAT(votes.ResultsText.text(), HasSubstr(resolutionText(type) + " – " + Map::CountryText(india)));
        votes.votes.press(0);
        auto &view = shown<showGameUnitedNationsResolutionView>();
        view.skipButton.press();
        EXPECT_EQ(view.DataList.rows()[0].title, Map::CountryText(thailand));
        EXPECT_TRUE(view.outcome.isVisible());
        EXPECT_LE(escapesToTheMap(), 3);
    }
}

TEST_F(Assembly, whoWouldLoseACountryByAVoteIsShownTheNo)
{
    const int held = Map::ConquerCountry(india);
    for (const int holder : {japan, thailand}) {
        markLost(h, india, Map::ConquerCountry(holder));
        h.db.deleteAllFromUN();
        h.db.addUNResolutionData({.resolutionID = 1,
                                  .senderID = laos,
                                  .targetID = held,
                                  .resolutionType = resolution::giveIndependence,
                                  .resolutionTurnsLeft = 1});
        h.resolutionIDGet = 1;
        const auto &votes = open<showGameUnitedNationsVotes>();
        EXPECT_EQ(votes.votes.rows()[2].titleRole, holder == thailand ? Role::Next : Role::Text);
        EXPECT_EQ(open<showGameMainScreen>().mVote.currentRole(), holder == thailand ? Role::Text : Role::Next)
            << "without a vote he keeps it";
    }
}

TEST_F(Assembly, theNextStepPassesAVoteByThatCanOnlyTakeAConquest)
{
    markLost(h, india, Map::ConquerCountry(thailand));
    h.db.addUNResolutionData({.resolutionID = 1,
                              .senderID = laos,
                              .targetID = Map::ConquerCountry(india),
                              .resolutionType = resolution::giveIndependence,
                              .resolutionTurnsLeft = 6});
    const int other = propose(resolution::restrictArms, laos);
    open<showGameMainScreen>().mVote.press();
    EXPECT_EQ(h.resolutionIDGet, other);
    shown<showGameUnitedNationsVotes>().votes.press(0);
    auto &view = shown<showGameUnitedNationsResolutionView>();
    view.skipButton.press();
    view.nextButton.press();
    EXPECT_EQ(openScreen(), "showGameMainScreen");
}

TEST_F(Assembly, whoIsAskedReadsThatNothingHappensUnlessSomebodyVotes)
{
    relate(h, thailand, india, level::hostile);
    h.resolutionIDGet = propose(resolution::attack);
    EXPECT_THAT(open<showGameUnitedNationsVotes>().subtitle.text(), HasSubstr("If nobody votes, it lapses"));
}

TEST_F(Assembly, aVoteIsToldOneByOneUntilThePlayerHasSeenEnough)
{
    h.resolutionIDGet = propose();
    auto &votes = open<showGameUnitedNationsVotes>();
    auto &view = game.screens.get<showGameUnitedNationsResolutionView>();
    votes.votes.press(2);
    const auto lights = [&] {
        return std::ranges::count_if(view.board.rows(), [](const Row &row) { return !row.signs.empty(); });
    };
    tick(60);
    const auto afterOneSecond = lights();
    EXPECT_GT(afterOneSecond, 5);
    EXPECT_FALSE(view.outcome.isVisible());
    pressBackKey();
    EXPECT_EQ(openScreen(), "showGameUnitedNationsResolutionView") << "the first Escape only ends the telling";
    EXPECT_TRUE(view.outcome.isVisible());
    EXPECT_EQ(view.board.rows().size(), 0u);
    tick(300);
    EXPECT_TRUE(view.outcome.isVisible());

    view.nextButton.press();
    EXPECT_EQ(openScreen(), "showGameMainScreen");
    open<showGameUnitedNationsList>();
    tick();
    shown<showGameUnitedNationsList>().DataList.press(0);
    EXPECT_TRUE(shown<showGameUnitedNationsResolutionView>().outcome.isVisible()) << "old news is told at once";
}

TEST_F(Assembly, whileAResolutionWaitsEscapeAloneReachesTheMap)
{
    propose(resolution::restrictArms, thailand);
    constexpr To screens[] = {
        To::showGameUnitedNations,     To::showGameUnitedNationsList,           To::showGameUnitedNationsVotes,
        To::menuSelectUNAction,        To::showGameUnitedNationsResolutionView, To::menuUnitedNationsBribePool,
        To::menuUnitedNationsBribeCiv, To::menuSelectImproveRelations,
    };
    for (const To screen : screens) {
        SCOPED_TRACE(nameOf(screen));
        h.resolutionIDGet = 5;
        open(screen);
        tick();
        EXPECT_LE(escapesToTheMap(), 4);
    }
}

TEST_F(Assembly, theTargetOffersABribeOfItsOwnOrNoneAndThenVotes)
{
    for (const bool bribes : {false, true}) {
        h.db.deleteAllFromUN();
        propose(resolution::restrictArms, thailand);
        const int money = countryOf(h, thailand).Money;
        open(To::showGameUnitedNations);
        tick();
        shown<showGameUnitedNationsList>().DataList.press(0);
        EXPECT_EQ(openScreen(), "menuUnitedNationsBribePool");
        choose(bribes ? "$1,000\u00A0million" : "None");
        if (bribes)
            choose("$25");
        EXPECT_EQ(shown<showGameUnitedNationsVotes>().votes.rows()[2].titleRole, Role::Next)
            << "nobody in haste votes against himself";
        EXPECT_EQ(countryOf(h, thailand).Money, money - (bribes ? 1000 : 0));
        EXPECT_EQ(h.db.getUNResolutionData(5)->resolutionTargetBribeCiv, bribes ? 25 : 1);
    }
}

TEST_F(Assembly, whatThePlayersCountryFeelsIsNamed)
{
    const struct {
        int type, level;
        const char *felt;
    } cases[] = {{resolution::sendAid, level::friendly, "-$3,500\u00A0million"},
                 {resolution::attack, level::hostile, "At war"}};
    for (const auto &c : cases) {
        SCOPED_TRACE(c.felt);
        h.db.deleteAllFromUN();
        for (int other = 1; other <= countries; ++other)
            if (other != india)
                relate(h, other, india, c.level);
        h.resolutionIDGet = propose(c.type);
        open<showGameUnitedNationsVotes>().votes.press(0);
        pressBackKey();
        const auto &view = shown<showGameUnitedNationsResolutionView>();
        ASSERT_FALSE(view.findings.rows().empty());
        EXPECT_THAT(view.findings.rows()[0].title, testing::StartsWith(Map::CountryText(thailand)));
        EXPECT_THAT(view.findings.rows()[0].cells[0].value, HasSubstr(c.felt));
    }
}

TEST_F(Assembly, whatAnotherHumanBroughtAboutIsToldAsThePlayerSeesIt)
{
    const struct {
        int target, yes;
        Role role;
    } cases[] = {
        {thailand, 30, Role::Danger}, {thailand, 10, Role::Good}, {india, 30, Role::Good}, {india, 10, Role::Danger}};
    for (const auto &c : cases) {
        h.db.deleteAllFromUN();
        propose(resolution::attack, c.target);
        TblUnitedNationsResolutions decided = *h.db.getUNResolutionData(5);
        decided.resolutionStatus = c.yes > 20 ? 1 : 2;
        decided.resolutionYes = c.yes;
        decided.resolutionNo = 20;
        h.db.updateUNResolutionData(decided);
        h.addUNVoteData(5, japan, vote::yes, 0, 0);
        h.addUNVoteData(5, thailand, vote::no, 0, 0);
        auto &list = open<showGameUnitedNationsList>();
        EXPECT_THAT(list.DataList.rows()[0].detail, testing::StartsWith("Thailand: No\n")) << "the rules voted for him";
        EXPECT_EQ(list.DataList.rows()[0].cells[0].role, c.role) << c.target << ", " << c.yes;
    }
}

TEST_F(Assembly, aVoteOnNothingClearsTheListAndSaysSo)
{
    propose();
    h.resolutionIDGet = 0;
    open(To::showGameUnitedNationsVotes);
    EXPECT_EQ(openScreen(), "popErrorShow");
    EXPECT_EQ(h.db.checkUNResolutionsTable(), 0);
}

TEST_F(Assembly, whatOthersPlanIsNotInTheForm)
{
    auto &request = game.screens.get<showGameUnitedNations>();
    h.selectedUNType = resolution::attack;
    h.targetCountry = laos; // for the war room; relations are too good for a joint attack
    open(To::showGameUnitedNations);
    EXPECT_EQ(request.choices.rows()[1].titleRole, Role::Next);
    h.selectedBribePool = 5000;
    open(To::showGamePassTurn);
    tick(5);
    h.db.deleteAllFromUN();
    open(To::showGameUnitedNations);
    EXPECT_EQ(request.choices.rows()[0].titleRole, Role::Next);
    EXPECT_THAT(request.cost.text(), HasSubstr("$100\u00A0"));
}

TEST_F(Assembly, aBribeCountsOnceItsSumAndThePriceOfAVoteAreChosen)
{
    h.selectedUNType = resolution::lowerRelations;
    h.selectedBribePool = 1;
    h.selectedBribePoolPerCiv = 55;
    EXPECT_EQ(priceOf(chosenRequest(h)), 100);
    EXPECT_EQ(chosenRequest(h).bribe.perMillionCivilians, 0) << "of an earlier request";
    h.selectedBribePool = 500;
    EXPECT_EQ(priceOf(chosenRequest(h)), 600);
    h.selectedBribePoolPerCiv = 0;
    EXPECT_EQ(priceOf(chosenRequest(h)), 100) << "the price of a vote was never chosen";
}

TEST_F(Assembly, anotherKindOfResolutionForgetsTheTarget)
{
    h.selectedUNType = resolution::giveIndependence;
    h.targetCountry = Map::ConquerCountry(laos);
    open<showGameUnitedNations>().choices.press(0);
    choose(resolutionText(resolution::attack));
    EXPECT_EQ(h.targetCountry, 0);
    shown<showGameUnitedNations>().sendButton.press();
    EXPECT_EQ(openScreen(), "popErrorShow");
    EXPECT_EQ(h.db.checkUNResolutionsTable(), 0);
}

TEST_F(Assembly, betterRelationsWithAPowerAreSpentOnce)
{
    change(h, thailand, [](Country &c) { c.TechInternationalRelations = 1, c.RelationsWithFrance = 4; });
    open(To::showGameTechnologyScreen);
    tick();
    shown<menuSelectImproveRelations>().options.press(1);
    tick();
    EXPECT_EQ(openScreen(), "showGameTechnologyScreen") << "nothing is left to spend";
    EXPECT_EQ(countryOf(h, thailand).RelationsWithFrance, 5);
}
