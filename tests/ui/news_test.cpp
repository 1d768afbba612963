#include "rules/offers.h"
#include "state/rows.h"
#include "support/scripted_random.h"
#include "ui/hub/popEnterGameMessage.h"
#include "ui/news/showGameNewsEconomy.h"
#include "ui/news/showGameNewsRelations.h"
#include "ui/news/showGameNewsReward.h"
#include "ui/news/showGameNewsSpy.h"
#include "ui/news/showGameNewsSpyResults.h"
#include "ui/news/showGameNewsWar.h"
#include "ui/news/showGameNewsWarResults.h"
#include "ui/screen_test.h"

namespace {

using namespace country;

struct NewsScreens : ScreenTest {
    NewsScreens()
    {
        for (const To name : {To::showGameWarRoom, To::showGameSpyCenter})
            game.screens.add<Elsewhere>(name);
        startGame(thailand);
    }
    /// Opens a list and lets it build its rows.
    template <class Type> Type &openList(To name)
    {
        auto &list = open<Type>(name);
        tick();
        return list;
    }
    void setTurn(int turn)
    {
        change(h, thailand, [=](Country &country) { country.TurnPass = turn; });
    }
};

} // namespace

TEST_F(NewsScreens, WithoutNewsTheSilenceIsHeardUntilThePlayerLeaves)
{
    for (const To name : {To::showGameNewsEconomy, To::showGameNewsGeneral, To::showGameNewsRelations,
                          To::showGameNewsSpy, To::showGameNewsWar}) {
        SCOPED_TRACE(nameOf(name));
        auto &list = openList<NewsList>(name);
        EXPECT_TRUE(list.emptyText.isVisible());
        EXPECT_EQ(platform.playing, "loop nonews");
        pressBackKey();
        EXPECT_EQ(platform.playing, "");
        EXPECT_EQ(openScreen(), "menuSelectNews");
    }
}

TEST_F(NewsScreens, TheEconomyNewsRepairTheBordersOnceAMonth)
{
    h.addEconomyNews(india, 1, 1, 0, 0, 0);
    const auto borders = [&] { return h.db.getBorderDataByPlayerID(thailand)->BorderData; };
    const auto clearBorders = [&] { h.db.getBorderDataByPlayerID(thailand)->BorderData = {}; };
    h.activateBordersFix = true;
    clearBorders();
    EXPECT_EQ(openList<NewsList>(To::showGameNewsEconomy).DataList.rows().size(), 1u);
    EXPECT_NE(borders(), BorderCells());
    clearBorders();
    open(To::showGameNewsEconomy);
    EXPECT_EQ(borders(), BorderCells());
}

TEST_F(NewsScreens, FlagsNarrowTheDiplomacyNewsAndOffersAreAnswered)
{
    h.addDiplomacyNews(japan, india, 9, 5, {0, 0, 0, 0});
    h.addDiplomacyNews(india, thailand, 1, 5, {0, 2, 0, 0});
    auto &news = openList<showGameNewsRelations>(To::showGameNewsRelations);
    ASSERT_EQ(news.DataList.rows().size(), 2u);
    news.DataList.pressPicture(1, 0);
    tick();
    ASSERT_EQ(news.DataList.rows().size(), 1u) << "only what Japan did";
    news.tools.press(0);
    tick();
    ASSERT_EQ(news.DataList.rows().size(), 2u);

    news.DataList.press(0);
    EXPECT_EQ(openScreen(), "menuSelectDiplomacyNews");
    EXPECT_EQ(h.newID, 2);
    pressBackKey();
    EXPECT_EQ(openScreen(), "showGameNewsRelations");
    tick();
    news.DataList.pressButton(0, 1);
    tick();
    EXPECT_THAT(news.DataList.rows()[0].title, testing::HasSubstr("Thailand has declined."));
    EXPECT_TRUE(news.DataList.rows()[0].buttons.empty());
}

TEST_F(NewsScreens, AWarReportShowsItsRowAndLeadsBackToTheList)
{
    std::vector<i64> battle(27);
    battle[0] = 18'240;
    battle[1] = 6'115;
    h.addWarNews(india, thailand, 100, 1, 0, Cells<i64>(battle));
    h.addWarNews(india, thailand, 107, 1, 0, Cells<i64>::zeros(2));
    auto &list = openList<showGameNewsWar>(To::showGameNewsWar);
    list.DataList.press(1);
    EXPECT_EQ(openScreen(), "showGameNewsWar") << "forces that went home have no report";
    list.DataList.press(0);
    ASSERT_EQ(openScreen(), "showGameNewsWarResults");
    auto &report = game.screens.get<showGameNewsWarResults>(To::showGameNewsWarResults);
    const Row &troops = report.losses.rows().front();
    EXPECT_EQ(troops.cells[0].value, "18,240");
    EXPECT_EQ(troops.cells[1].value, "6,115");
    pressBackKey();
    EXPECT_EQ(openScreen(), "showGameNewsWar");
    EXPECT_FALSE(h.backToNews);
}

TEST_F(NewsScreens, AnAttackOnRebelsIsRepeatedFromItsReport)
{
    h.getPlayingCountryData();
    h.X.Rebels = 100;
    h.updatePlayerCountryDataX();
    h.selectedMission = 120;
    h.attackerID = h.defenderID = h.targetCountry = thailand;
    auto &report = open<showGameNewsWarResults>(To::showGameNewsWarResults);
    report.activateBtn.press();
    EXPECT_EQ(openScreen(), "showGameWarRoom");
    EXPECT_TRUE(h.resendAttack);

    open(To::showGameNewsWarResults);
    pressBackKey();
    EXPECT_EQ(openScreen(), "showGameWarRoom");
    EXPECT_FALSE(h.resendAttack);
    EXPECT_EQ(h.targetCountry, 0);
}

TEST_F(NewsScreens, SpiesAreInvestigatedOnce)
{
    h.addSpyNews(india, thailand, 7, 13, "1500");
    openList<showGameNewsSpy>(To::showGameNewsSpy).DataList.press(0);
    auto &report = game.screens.get<showGameNewsSpyResults>(To::showGameNewsSpyResults);
    EXPECT_EQ(report.TargetText.text(), "Thailand");
    EXPECT_EQ(report.SenderText.text(), "???");
    const ScriptedRandom draws{20};
    report.activateBtn.press();
    tick();
    EXPECT_EQ(report.SenderText.text(), "India");
    EXPECT_FALSE(report.activateBtn.isVisible());
    pressBackKey();
    tick();
    EXPECT_TRUE(game.screens.get<NewsList>(To::showGameNewsSpy).emptyText.isVisible());
}

TEST_F(NewsScreens, LoyalPlayersAreAskedForAFavourBeforeTheNews)
{
    game.links = {{"home", "home/"}, {"store", "store/"}};
    game.saves.PlayerSettings().login = 6;
    setTurn(13);
    open(To::showGameNewsEconomy);
    EXPECT_EQ(openScreen(), "showGameNewsEconomy") << "too early to ask";

    game.saves.PlayerSettings().login = 7;
    open(To::showGameNewsEconomy);
    ASSERT_EQ(openScreen(), "showGameNewsReward");
    auto &page = game.screens.get<showGameNewsReward>(To::showGameNewsReward);
    page.actionButton.press();
    EXPECT_THAT(platform.links, testing::ElementsAre("store/"));
    EXPECT_EQ(openScreen(), "showGameNewsReward");
    page.actionButton.press();
    EXPECT_EQ(openScreen(), "showGameNewsEconomy");

    h.sawRewardScreen = false;
    open(To::showGameNewsEconomy);
    EXPECT_EQ(openScreen(), "showGameNewsEconomy") << "rated already";
    setTurn(35);
    open(To::showGameNewsEconomy);
    page.actionButton.press();
    EXPECT_EQ(openScreen(), "menuSelectNews");
    EXPECT_EQ(platform.shared.size(), 1u);
    open(To::showGameNewsEconomy);
    EXPECT_EQ(openScreen(), "showGameNewsEconomy") << "once a month is enough";
}

TEST_F(NewsScreens, TheStoryStandsAboveEveryListAndLeadsOnToTheBriefing)
{
    h.addEconomyNews(india, 1, 1, 0, 0, 0);
    h.addWarNews(india, japan, 107, 1, 0, Cells<i64>::zeros(2)); // forces went home
    WarReport conquest;
    conquest.LevelWinning = 10;
    h.addWarNews(india, japan, 100, 1, 0, battleData(conquest));
    h.addWarNews(india, thailand, 104, 1, 0, Cells<i64>::zeros(49));

    auto &economy = openList<NewsList>(To::showGameNewsEconomy);
    const std::vector<Row> &kinds = economy.kinds.rows();
    ASSERT_EQ(kinds.size(), 5u);
    EXPECT_TRUE(kinds[1].chosen);
    EXPECT_EQ(kinds[4].cells[0].value, "3");
    EXPECT_EQ(kinds[4].signs.size(), 1u) << "the player was attacked";
    EXPECT_TRUE(kinds[2].signs.empty());
    economy.kinds.press(4);
    tick();
    ASSERT_EQ(openScreen(), "showGameNewsWar");
    auto &war = game.screens.get<NewsList>(To::showGameNewsWar);
    EXPECT_EQ(war.DataList.rows()[0].titleRole, Role::Danger) << "the player's own losses come first";
    EXPECT_TRUE(war.DataList.rows()[1].marked) << "then a country that fell";
    war.next.press();
    EXPECT_EQ(openScreen(), "popEnterGameMessage");
}

TEST_F(NewsScreens, TheBriefingTellsHowWarsGoAndWhoHasFallen)
{
    setTurn(5);
    WarReport conquest, advance;
    conquest.LevelWinning = 10;
    advance.LevelWinning = 5;
    h.addWarNews(india, japan, operation::fullScaleBattle, 1, 0, battleData(conquest));
    h.addWarNews(india, thailand, operation::fullScaleBattle, 1, 0, battleData(advance));
    h.addWarNews(india, thailand, operation::fullScaleBattle, 1, 0, battleData({})); // neither side gains ground
    h.addWarNews(india, japan, operation::fullScaleBattle, 1, 0, battleData({}));    // a battle of others
    const auto &briefing = open<popEnterGameMessage>(To::popEnterGameMessage);
    std::vector<Role> told;
    for (const Row &row : briefing.situation.rows())
        if (row.cells.empty())
            told.push_back(row.titleRole);
    EXPECT_EQ(told, (std::vector{Role::Danger, Role::Text, Role::Text})) << "what was lost comes first";
    briefing.situation.press(0);
    EXPECT_EQ(openScreen(), "showGameNewsWarResults");
}

TEST_F(NewsScreens, AMonthIsToldByWeightAndItsWorstNewsAboveThePageThatOpensIt)
{
    setTurn(5);
    WarReport conquest, raid;
    conquest.LevelWinning = 10;
    raid.lostY.Troops = 300;
    relate(h, india, thailand, level::alliance);
    const auto battle = [&](int attacker, int target, const WarReport &report) {
        h.addWarNews(attacker, target, operation::fullScaleBattle, 0, 0, battleData(report));
    };
    h.db.addUNResolutionData(
        {.resolutionID = 1, .senderID = china, .targetID = japan, .resolutionType = resolution::attack});
    h.addDiplomacyNews(japan, thailand, action::offerPeace, 0, {0, offerStatus(action::offerPeace), 0, 0});
    battle(india, japan, conquest); // an ally falls
    h.addSpyNews(china, thailand, mission::wreckEconomy, spyResult::economyWrecked, "17061");
    h.addSpyNews(china, thailand, mission::spyOnForces, spyResult::forcesSeen, "1,1,1,1,1,1,1");
    h.addWarNews(china, thailand, operation::raidTroops, 1, 0, operationData(raid));
    h.addWarNews(china, thailand, operation::droneAttack, 0, 0, operationData({}));
    h.addDiplomacyNews(china, thailand, action::declareWar, 0, {0, 0, 0, 0});

    auto &page = openList<NewsList>(To::showGameNewsEconomy);
    const auto headline = [&] { return page.headline.rows().at(0).title; };
    EXPECT_EQ(headline(), "China has declared war on Thailand.");
    battle(laos, thailand, conquest); // the player wins
    openList<NewsList>(To::showGameNewsEconomy);
    EXPECT_THAT(headline(), testing::HasSubstr("Laos"));

    auto &briefing = open<popEnterGameMessage>(To::popEnterGameMessage);
    const struct {
        const char *words;
        Role role;
        const char *page;
    } story[] = {{"Laos", Role::Good, "showGameNewsWarResults"},
                 {"China has declared war", Role::Danger, "showGameNewsRelations"},
                 {"lost $17,061 million", Role::Danger, "showGameNewsSpyResults"},
                 {"China has bombed", Role::Danger, "showGameNewsWarResults"},
                 {"India", Role::Danger, "showGameNewsWarResults"},
                 {"offered Thailand a peace treaty", Role::Text, ""},
                 {"China proposes", Role::Link, "showGameUnitedNationsVotes"}};
    const std::vector<Row> rows = briefing.situation.rows();
    ASSERT_GT(rows.size(), std::size(story));
    for (std::size_t i = 0; i < std::size(story); ++i) {
        SCOPED_TRACE(rows[i].title);
        EXPECT_THAT(rows[i].title, testing::HasSubstr(story[i].words));
        EXPECT_EQ(rows[i].titleRole, story[i].role);
        open(To::popEnterGameMessage);
        if (rows[i].press)
            rows[i].press();
        EXPECT_EQ(openScreen(), rows[i].press ? story[i].page : "popEnterGameMessage");
    }
    EXPECT_EQ(rows.back().title, "Attacks on your country");
    EXPECT_EQ(rows.back().cells[0].value, "2") << "not the battle in which the player took a country";
}
