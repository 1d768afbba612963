#include "state/functions.h"
#include "state/rows.h"
#include "support/named_texts.h"
#include "support/scripted_random.h"
#include "turn/steps.h"
#include "ui/hub/menuSelectMain.h"
#include "ui/hub/popActionInformation.h"
#include "ui/hub/popErrorShow.h"
#include "ui/hub/showGameEconomy.h"
#include "ui/hub/showGameEnd.h"
#include "ui/screen_test.h"

using testing::HasSubstr;
using testing::SizeIs;

struct PopUps : ScreenTest {
    PopUps()
    {
        for (const To name : {To::showGameMainScreen, To::showGameStartScreen, To::showGameWarRoom, To::showGamePoW,
                              To::menuSelectDiplomacyAction, To::showGameStartNewSinglePlayer, To::popEnterGameMessage})
            game.screens.add<Elsewhere>(name);
        game.language.setGlobalLanguageVariable(1);
        game.saves.PlayerSettings().langID = 1;
        startGame();
    }
    popErrorShow &say(int message, To leadsTo)
    {
        game.message = {message, leadsTo};
        return open<popErrorShow>();
    }
    popActionInformation &describe(int kind, int option)
    {
        h.optionInformationScreen = kind;
        h.optionInformationType = option;
        return open<popActionInformation>();
    }
};

TEST_F(PopUps, aMessageNamesWhatIsMissingAndLeadsBack)
{
    h.selectedMission = operation::blockade;
    popErrorShow &shown = say(message::tooFewUnits, To::showGameWarRoom);
    EXPECT_EQ(shown.popMessage.text(), "This takes more than you have.\r\nWarships: 5\r\nSubmarines: 5");
    shown.answerYes.press();
    EXPECT_EQ(openScreen(), "showGameWarRoom");

    h.targetCountry = 18;
    EXPECT_THAT(say(message::movedToBorder, To::showGameWarRoom).popMessage.text(), HasSubstr("border with Japan"));
    EXPECT_EQ(say(message::weaponsBoughtAlready, To::showGameWarRoom).title.text(), "Arms trade");
    EXPECT_NE(say(message::dealtWithAlready, To::showGameWarRoom).title.text(), "Arms trade");
}

TEST_F(PopUps, whoDoesNotQuitAfterAllComesBackToTheMapOnlyFromAGame)
{
    for (const auto &[page, after] :
         {std::pair{To::showGameWarRoom, "showGameMainScreen"}, {To::showGameAllianceMain, "showGameStartScreen"}}) {
        open(page);
        game.screens.active()->askToQuit();
        game.screens.get<PopUp>(To::popExitGame).answerNo.press();
        EXPECT_EQ(openScreen(), after);
    }
}

TEST_F(PopUps, onlyAmongHumansABlockadeCanOutliveACeaseFire)
{
    const auto endOfBlockades = [this] {
        return describe(subject::diplomacy, action::offerCeaseFire).optionTextInfo.rows().back().title;
    };
    const std::string alone = endOfBlockades();
    EXPECT_THAT(alone, testing::EndsWith("lifts the naval blockades on both countries."));
    h.typeOfGamePlaying = gameKind::hotSeat;
    EXPECT_EQ(endOfBlockades(), alone + " " + textOf(Text::blockade_among_humans));
}

TEST_F(PopUps, escapeLeavesAMessageForTheMainBarUnlessNoGameIsThere)
{
    const std::pair<To, std::string> ways[] = {{To::showGameWarRoom, "showGameMainScreen"},
                                               {To::showGameStartScreen, "showGameStartScreen"},
                                               {To::showGameStartNewSinglePlayer, "showGameStartNewSinglePlayer"}};
    for (const auto &[leadsTo, screen] : ways) {
        say(message::chooseDifficulty, leadsTo);
        tick();
        pressBackKey();
        EXPECT_EQ(openScreen(), screen);
    }
}

TEST_F(PopUps, anOptionShowsItsTargetPriceAndChanceAndIsCarriedOut)
{
    h.targetCountry = h.DCountryID = 18;
    popActionInformation &page = describe(1, 7);
    EXPECT_THAT(page.menuSubTitle1.text(), HasSubstr("Japan"));
    EXPECT_THAT(page.menuSubTitle2.text(), HasSubstr("$100\u00A0million"));
    EXPECT_THAT(page.optionTextInfo.rows(), SizeIs(3));

    describe(4, 2).sendActionShow.press();
    EXPECT_EQ(openScreen(), "menuSelectDiplomacyAction");
    EXPECT_TRUE(h.callDiplomacyAction);

    describe(3, 131).sendActionShow.press();
    EXPECT_EQ(openScreen(), "showGameWarRoom");
    EXPECT_EQ(h.selectedMission, 131);
}

TEST_F(PopUps, anElectionThatIsDueIsGoldAndLeadsBackToTheMenu)
{
    change(h, country::thailand, [](Country &president) { president.Mode = mode::president; });
    EXPECT_EQ(describe(subject::diplomacy, action::declareWar).sendActionShow.currentRole(), Role::Danger);
    h.custom[setting::termLeft] = 0;
    EXPECT_EQ(describe(subject::elections, subject::elections).sendActionShow.currentRole(), Role::Next);

    const auto &menu = open<menuSelectMain>();
    pressRow(menu.options, "Presidential elections");
    ASSERT_EQ(openScreen(), "popActionInformation");
    tick();
    pressBackKey();
    EXPECT_EQ(openScreen(), "menuSelectMain");
    menu.back.press();
    EXPECT_EQ(openScreen(), "showGameMainScreen") << "not to the elections again";
}

TEST_F(PopUps, whoeverDefeatsTheWorldBeforeTheCureReadsWhyThatIsLost)
{
    change(h, country::thailand, [](Country &country) { country.Mode = mode::zombies; });
    h.GameEndStatus = outcome::lost;
    const auto &page = open<showGameEnd>();
    EXPECT_THAT(page.endText1.text(), HasSubstr("Whoever defeats the whole world"));
    h.GameEndType = 1000 + country::japan;
    open(To::showGameEnd);
    EXPECT_THAT(page.endText1.text(), HasSubstr("did not hold out"));
}

TEST_F(PopUps, anElectionIsWonWhenTheDrawIsNotAboveTheApproval)
{
    h.addSandBoxInformation();
    h.custom[12] = 40;
    h.custom[13] = 0;
    {
        ScriptedRandom draws{40};
        popActionInformation &page = describe(subject::elections, subject::elections);
        EXPECT_FALSE(page.back.isVisible());
        page.sendActionShow.press();
    }
    EXPECT_EQ(openScreen(), "popErrorShow");
    EXPECT_EQ(h.custom[13], 48);

    h.custom[13] = 0;
    ScriptedRandom draws{41};
    describe(subject::elections, subject::elections).sendActionShow.press();
    EXPECT_EQ(openScreen(), "showGameEnd");
    EXPECT_EQ(h.GameEndType, 10005);

    // Whoever has lost can't stand again; the briefing leads him to the end.
    popActionInformation &page = describe(subject::elections, subject::elections);
    EXPECT_FALSE(page.sendActionShow.isVisible());
    page.back.press();
    EXPECT_EQ(openScreen(), "popEnterGameMessage");
}

TEST_F(PopUps, theEconomyListsAllPartnersAtOnce)
{
    auto &economy = open<showGameEconomy>();
    tick(2);
    ASSERT_THAT(economy.DataList.rows(), SizeIs(55));
    // The player's own country tells its taxes.
    EXPECT_THAT(economy.taxesShowText.text(), HasSubstr(economy.DataList.rows()[43 - 1].cells[0].value));
    EXPECT_THAT(economy.DataList.rows()[50].cells, SizeIs(0)) << "the powers outside the map pay nothing";
}

TEST_F(PopUps, theEconomyTellsWhatTheMonthWillReallyBring)
{
    constexpr int thailand = country::thailand, enemy = country::afghanistan;
    TblCountry &stored = *h.db.getPlayerDataID(thailand);
    stored.Mode = mode::armsTrade; // where war takes a part of all income
    stored.PlayerData.set(cell::Rebels, 0);
    PerCountry<int> relations;
    relations.fill(level::neutral);
    relations[thailand] = level::itself;
    relations[enemy] = level::war;
    h.db.updateRelationsData({thailand, CountryCells(relations)});
    const i64 before = stored.PlayerData[cell::Money];
    const std::string promised = open<showGameEconomy>().eMoneyGetPerTurnText.text();

    h.CheckActivePlayer.fill(1);
    constexpr double noTakeover = 1, noEvent = 1, noCampaign = 1;
    const ScriptedRandom draws{noTakeover, noEvent, noCampaign};
    PassTurnStart(h, thailand);
    const i64 earned = h.db.getPlayerDataID(thailand)->PlayerData[cell::Money] - before;
    EXPECT_THAT(promised, HasSubstr("$" + getFormatedAmount(earned) + "\u00A0"));
}

TEST_F(PopUps, aFinishedGameIsRecordedOnceWithTheScoreItShows)
{
    h.GameEndStatus = outcome::won;
    change(h, country::thailand, [](Country &country) { country.Difficulty = 5, country.Score = 18'450; });
    for (int visit = 0; visit < 2; ++visit) {
        const auto &end = open<showGameEnd>();
        tick(3);
        EXPECT_TRUE(end.achievement.isVisible()) << "won against all odds";
    }
    ASSERT_THAT(h.db.getHighScores(), SizeIs(1));
    EXPECT_EQ(h.db.getHighScores()[0].HSScore, 18'450);

    h.GameEndStatus = outcome::lost;
    EXPECT_FALSE(open<showGameEnd>().achievement.isVisible()) << "this game has earned nothing";
}

TEST_F(PopUps, theEndTellsWhatItsGameWasAbout)
{
    const struct {
        int mode, scenario;
        std::vector<int> standing;
        std::string story;
    } cases[] = {
        {mode::spectator, 7, {country::philippines}, "The Philippines is the last country standing."},
        {mode::spectator, 7, {}, "No more than one country is still standing."},
        {mode::scenario, 28, {}, "You have ended the nuclear age: no other country can build nuclear warheads."},
    };
    h.GameEndStatus = outcome::won;
    for (const auto &c : cases) {
        change(h, country::thailand, [&](Country &country) { country.Mode = c.mode; });
        h.gameScenario = c.scenario;
        h.CheckActivePlayer = {};
        for (const int country : c.standing)
            h.CheckActivePlayer[country] = 1;
        EXPECT_EQ(open<showGameEnd>().endText1.text(), c.story);
    }
    for (int other = 1; other <= countries; ++other)
        if (other != country::thailand)
            setRelation(h, country::thailand, other, Map::ConquerCountry(country::thailand));
    EXPECT_THAT(open<showGameEnd>().endText1.text(), Not(HasSubstr("nuclear"))) << "nobody is left";
}

TEST(EndOfAGame, EarnsATitleOrHasAReason)
{
    NamedTexts texts;
    texts.set(Text::conquered_your_country, "Conquered by {countryName}");
    const struct {
        int score, status, owned, title;
    } cases[] = {{999, 1, 50, 459},   {1000, 1, 1, 460}, {99'999, 1, 1, 464},  {30'000, 2, 12, 468},
                 {30'000, 2, 3, 462}, {500, 2, 50, 460}, {24'999, 2, 16, 467}, {0, 2, 0, 460}};
    for (const auto &c : cases)
        EXPECT_EQ(GameScoreText(c.score, c.status, c.owned), "_GAMEDETX" + std::to_string(c.title)) << c.score;
    EXPECT_EQ(LostReasons(1005), "Conquered by _COUNTYID5");
    EXPECT_EQ(LostReasons(10002), "_no_civilians_left");
    EXPECT_EQ(LostReasons(10006), "");
}
