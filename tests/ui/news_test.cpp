#include "rules/borders.h"
#include "rules/offers.h"
#include "state/border_row.h"
#include "state/map.h"
#include "state/rows.h"
#include "support/scripted_random.h"
#include "support/seeded_draws.h"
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
    template <class Type> Type &openList(To name = screenOf<Type>())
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

TEST_F(NewsScreens, WithTheNewsOfAMonthTheBordersFollowFromWhoHoldsWhat)
{
    const SeededDraws draws(5);
    for (int month = 1; month <= 24; ++month) {
        open(To::showGamePassTurn);
        tick(5);
        ASSERT_EQ(openScreen(), "showGameNewsEconomy");
        for (int country = 1; country <= countries; ++country) {
            const BorderCells borders = bordersOf(h, country).cells();
            EXPECT_EQ(fixBordersData(country, relationsOf(h, country), borders), borders) << country << ", " << month;
        }
    }
}

TEST_F(NewsScreens, FlagsNarrowTheDiplomacyNewsAndOffersAreAnswered)
{
    h.addDiplomacyNews(japan, india, 9, 5, {0, 0, 0, 0});
    h.addDiplomacyNews(india, thailand, 5, 7, {0, 4, 0, 0});
    auto &news = openList<showGameNewsRelations>();
    ASSERT_EQ(news.DataList.rows().size(), 2u);
    news.DataList.pressPicture(1, 0);
    tick();
    ASSERT_EQ(news.DataList.rows().size(), 1u) << "only what Japan did";
    news.tabs.press(0);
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
    auto &list = openList<showGameNewsWar>();
    list.DataList.press(1);
    EXPECT_EQ(openScreen(), "showGameNewsWar") << "forces that went home have no report";
    list.DataList.press(0);
    ASSERT_EQ(openScreen(), "showGameNewsWarResults");
    auto &report = game.screens.get<showGameNewsWarResults>();
    const Row &troops = report.losses.rows().front();
    EXPECT_EQ(troops.cells[0].value, "18,240");
    EXPECT_EQ(troops.cells[1].value, "6,115");
    pressBackKey();
    EXPECT_EQ(openScreen(), "showGameNewsWar");
}

TEST_F(NewsScreens, AnAttackOnRebelsIsRepeatedFromItsReport)
{
    change(h, thailand, [](Country &country) { country.Rebels = 100; });
    h.targetCountry = thailand;
    auto &report = game.screens.get<showGameNewsWarResults>();
    report.tell({operation::attackRebels, thailand, thailand, {}});
    open(To::showGameNewsWarResults);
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
    h.addSpyNews(india, thailand, mission::stirUpRebels, spyResult::rebelsStirredUp, "1500");
    openList<showGameNewsSpy>().DataList.press(0);
    auto &report = game.screens.get<showGameNewsSpyResults>();
    EXPECT_EQ(report.resultsText.property("figure").toString(),
              "Foreign spies have stirred up rebels in your country. Civilians who have joined them: 1,500.");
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

TEST_F(NewsScreens, OnlyWhoHasLostToSpiesReadsWhatHelpsAndWhereItIsFound)
{
    auto &report = game.screens.get<showGameNewsSpyResults>();
    const auto advice = [&](int outcome) {
        h.addSpyNews(india, thailand, 0, outcome, "1500");
        report.tellNews(h.db.countSpyNews());
        open(To::showGameNewsSpyResults);
        return report.advice.rows().empty() ? "" : report.advice.rows()[0].title;
    };
    EXPECT_EQ(advice(spyResult::moneySafe), "");
    EXPECT_EQ(advice(spyResult::moneyStolen), "Bank vault");
    EXPECT_EQ(advice(spyResult::economyWrecked), "Counter-espionage") << "a vault would not have helped";
    EXPECT_EQ(report.advice.rows()[0].subject, "Technology");

    change(h, thailand, [](Country &country) { country.TechCounterEspionage = 90; });
    EXPECT_EQ(advice(spyResult::economyWrecked), "") << "there is no more of it";
    change(h, thailand, [](Country &country) { country.Mode = mode::spectator; });
    EXPECT_EQ(advice(spyResult::moneyStolen), "") << "a spectator buys nothing";
    report.tell(
        {.X = countryOf(h, thailand), .Y = countryOf(h, india), .outcome = spyResult::moneyStolen, .amount = 9});
    open(To::showGameNewsSpyResults);
    EXPECT_TRUE(report.advice.rows().empty()) << "the thief";
}

TEST_F(NewsScreens, WhoHasEscapedAssassinsReadsItAtOnceAndWhatRulesThemOut)
{
    h.addSpyNews(india, thailand, mission::killLeader, spyResult::leaderAlive, "0");
    const std::vector<Row> rows = open<popEnterGameMessage>().situation.rows();
    ASSERT_EQ(rows.at(0).title, "There was an attempt on your life. It failed.");
    rows[0].press();
    EXPECT_EQ(game.screens.get<showGameNewsSpyResults>().advice.rows().at(0).title, "Bodyguards");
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
    auto &page = game.screens.get<showGameNewsReward>();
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
    // Forces went home. Among several humans the numbers go on from month to month.
    h.db.addWarNews({.WarID = 500, .PrimaryWPlayerID = india, .TargetWPlayerID = japan, .WarType = 107});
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
    const auto &briefing = open<popEnterGameMessage>();
    std::vector<Role> told;
    for (const Row &row : briefing.situation.rows())
        if (row.cells.empty())
            told.push_back(row.titleRole);
    EXPECT_EQ(told, (std::vector{Role::Danger, Role::Text, Role::Text})) << "what was lost comes first";
    briefing.situation.press(0);
    EXPECT_EQ(openScreen(), "showGameNewsWarResults");
}

TEST_F(NewsScreens, WhatHasCostThePlayerMuchComesFirstAndSaysHowMuch)
{
    setTurn(5);
    change(h, thailand,
           [](Country &c) { c.Troops = 900'000, c.Tanks = 2'000, c.Ships = 9, c.Jets = 500, c.Money = 0; });
    BorderRow borders;
    borders.Troops[china] = 35'086;
    h.db.getBorderDataByPlayerID(thailand)->BorderData = borders.cells();
    const auto battle = [&](Losses ours, i64 theirs, int level = 0) {
        WarReport report{.LevelWinning = level, .lostX = ours};
        report.lostY.Troops = theirs;
        h.addWarNews(thailand, china, operation::fullScaleBattle, 1, 0, battleData(report));
    };
    battle({.Troops = 1'000}, 1'100);                               // neither side gains ground
    battle({.Troops = 5'000, .Ships = 1}, 25'000, 5);               // a victory, but for a ship of ten
    battle({.Troops = 228'197, .Tanks = 2'790, .Jets = 30}, 1'200); // no gain either
    battle({.Troops = 3'000}, 2'900);                               // nor here
    WarReport landing;
    landing.lostY.Troops = 2'000;
    h.addWarNews(china, thailand, operation::seaInvasion, 1, 0, battleData(landing));
    WarReport raid;
    raid.lostY.Jets = 5;
    h.addWarNews(china, thailand, operation::raidMissiles, 0, 0, operationData(raid));
    raid.lostY = {.Banks = 1}; // as dear as an army
    h.addWarNews(china, thailand, operation::raidIndustry, 1, 0, operationData(raid));
    h.addGeneralNews(thailand, 1010, 372);                                     // an accident in the army
    h.addGeneralNews(thailand, generalNews::civiliansJoinedRebels, 1'308'480); // in a conquered country
    setBlockade(h, thailand, true);
    for (const char *millions : {"0", "4200"}) // what was empty can't be lost
        h.addSpyNews(india, thailand, mission::wreckEconomy, spyResult::economyWrecked, millions);

    const auto &briefing = open<popEnterGameMessage>();
    const struct {
        const char *title, *detail;
        Role role;
    } story[] = {
        {"Neither side", "Your losses: Troops (228,197), Tanks (2,790). Your troops there: 35,086", Role::Danger},
        {"Foreign spies have wrecked your economy. Your treasury has lost $4,200 million", "", Role::Danger},
        {"Neither side", "Your losses: Troops (3,000). Your troops there: 35,086", Role::Danger},
        {"China has landed troops", "Your losses: Troops (2,000). Your troops there: 900,000", Role::Danger},
        {"China has attacked missile sites", "Your losses: Jets (5)", Role::Danger},
        {"China has bombed industry", "Damaged: Banks", Role::Danger},
        {"You are under blockade", "", Role::Danger},
        {"Civilians have joined the rebels: 1,308,480", "", Role::Danger},
        {"Thailand is gaining ground", "Your losses: Troops (5,000), Warships (1). Your troops there: 35,086",
         Role::Good},
        {"There has been an accident", "", Role::Danger},
        {"Neither side", "", Role::Text},
    };
    const std::vector<Row> rows = briefing.situation.rows();
    ASSERT_GT(rows.size(), std::size(story));
    for (std::size_t i = 0; i < std::size(story); ++i) {
        EXPECT_THAT(rows[i].title, testing::StartsWith(story[i].title)) << i;
        EXPECT_EQ(rows[i].detail, story[i].detail) << i;
        EXPECT_EQ(rows[i].titleRole, story[i].role) << i;
    }
    briefing.situation.press(6);
    EXPECT_EQ(openScreen(), "showGameDiplomacy") << "where cease-fires are offered";
    EXPECT_EQ(h.diplomacyTypeShow, diplomacyList::wars);

    change(h, thailand, [](Country &c) { c.Mode = mode::spectator; });
    open(To::popEnterGameMessage);
    EXPECT_EQ(briefing.situation.rows()[0].title, "Alliances") << "a spectator has lost nothing";
}

TEST_F(NewsScreens, RebelsWhoMayOverthrowThePlayerAreNewsAsLongAsTheyAreSoMany)
{
    setTurn(5);
    const auto rebels = [this](i64 number) {
        change(h, thailand, [=](Country &c) { c.Civilians = 1'000'000, c.Rebels = number; });
        return open<popEnterGameMessage>().situation.rows()[0];
    };
    EXPECT_EQ(rebels(800'000).title, "Alliances");
    EXPECT_EQ(rebels(800'001).title, "Rebels: 800,001");
    EXPECT_THAT(rebels(800'001).detail, testing::HasSubstr("overthrown by rebels"));
    game.screens.get<popEnterGameMessage>().situation.press(0);
    EXPECT_EQ(openScreen(), "showGameWarRoom");
    EXPECT_EQ(h.selectedMission, operation::attackRebels);
}

TEST_F(NewsScreens, AMassacreIsNoDeclarationOfWar)
{
    setTurn(5);
    WarReport strike{.BallisticWarHead = 5};
    strike.lostY.Civilians = 28'552;
    h.addWarNews(china, thailand, operation::nuclearMissiles, 1, 0, operationData(strike));
    h.addDiplomacyNews(china, thailand, action::declareWar, 0, {0, 0, 0, 0});
    const std::string words = "China has launched ballistic missiles at Thailand.";
    const auto firstLine = [this] { return open<popEnterGameMessage>().situation.rows()[0]; };
    EXPECT_EQ(firstLine().title, words);
    EXPECT_EQ(firstLine().detail, "Nuclear warheads. Your losses: Civilians (28,552)");
    EXPECT_EQ(openList<NewsList>(To::showGameNewsRelations).DataList.rows()[0].title, words);

    h.addDiplomacyNews(laos, thailand, action::declareWar, 0, {0, 0, 2, 0}); // called in by an ally
    EXPECT_EQ(firstLine().title, "Laos has declared war on Thailand.");
    h.addDiplomacyNews(china, thailand, action::declareWar, 4, {0, 0, 0, 0}); // and means it
    std::vector<std::string> titles;
    for (const Row &row : openList<NewsList>(To::showGameNewsRelations).DataList.rows())
        titles.push_back(row.title);
    EXPECT_THAT(titles, testing::UnorderedElementsAre(words, "Laos has declared war on Thailand.",
                                                      "China has declared war on Thailand."));
}

TEST_F(NewsScreens, AWarThatNobodyHasDeclaredSaysWithWhom)
{
    setTurn(5);
    relate(h, japan, thailand, level::war);
    const auto newEnemies = [this] {
        std::vector<std::string> names;
        for (const Row &row : open<popEnterGameMessage>().situation.rows())
            if (row.titleRole == Role::Danger)
                names.push_back(row.subject);
        return names;
    };
    h.addDiplomacyNews(japan, thailand, action::threaten, level::ceaseFire, {0, 0, 0, 0});
    h.addDiplomacyNews(india, thailand, action::threaten, level::ceaseFire, {0, 0, 1, 0}); // the player gave way
    relate(h, india, thailand, level::war);                                                // a vote has begun that one
    EXPECT_EQ(newEnemies(), (std::vector<std::string>{"Japan: At war (level\u00A01)"}));
    WarReport raid;
    raid.lostY.Submarines = 9; // weighs more than the war that it begins
    h.addWarNews(china, thailand, operation::submarineRaid, 0, 1, operationData(raid));
    relate(h, china, thailand, level::war);
    EXPECT_EQ(newEnemies(), (std::vector<std::string>{"China: At war (level\u00A01)", "Japan: At war (level\u00A01)"}));
    markLost(h, china, Map::ConquerCountry(thailand));
    EXPECT_EQ(newEnemies(), (std::vector<std::string>{"", "Japan: At war (level\u00A01)"}));
}

TEST_F(NewsScreens, WhoEndsACountryThatThePlayerFoughtIsTheNewsOfTheMonth)
{
    setTurn(5);
    h.addEconomyNews(india, 1, 1, 0, 0, 0);
    WarReport conquest{.LevelWinning = 10}, annihilation;
    annihilation.lostY.Civilians = 5'000'000;
    for (const int enemy : {japan, laos})
        relate(h, enemy, thailand, level::war);
    relate(h, china, thailand, level::war);
    h.addWarNews(india, japan, operation::fullScaleBattle, 1, 0, battleData(conquest));
    h.addWarNews(russia, laos, operation::nuclearMissiles, 1, 0, operationData(annihilation)); // not yet all of them
    h.addWarNews(china, laos, operation::nuclearMissiles, 1, 0, operationData(annihilation));
    h.addWarNews(china, laos, operation::bringEverythingBack, 1, 0, Cells<i64>::zeros(2));
    h.addWarNews(india, nepal, operation::fullScaleBattle, 1, 0, battleData(conquest));
    markLost(h, japan, Map::ConquerCountry(india));
    markLost(h, laos, loss::nobodyLeft);
    for (const int fallen : {japan, laos}) // it remembers whom it fought
        setRelation(h, fallen, thailand, level::war);

    EXPECT_THAT(openList<NewsList>(To::showGameNewsEconomy).headline.rows().at(0).title, testing::HasSubstr("Laos"));
    const auto &briefing = open<popEnterGameMessage>();
    const std::vector<Row> rows = briefing.situation.rows();
    EXPECT_EQ(rows[0].detail, "Laos: No government");
    EXPECT_EQ(rows[0].titleRole, Role::Danger) << "another enemy has become stronger";
    EXPECT_EQ(rows[1].titleRole, Role::Good) << "Japan";
    EXPECT_EQ(rows[2].titleRole, Role::Text) << "Nepal";

    change(h, thailand, [](Country &country) { country.Mode = mode::spectator; });
    open(To::popEnterGameMessage);
    for (int line = 0; line < 3; ++line)
        EXPECT_EQ(briefing.situation.rows()[line].titleRole, Role::Text) << "a spectator has no enemies";
    EXPECT_EQ(briefing.situation.rows()[3].title, "Alliances");
    EXPECT_EQ(openList<NewsList>(To::showGameNewsEconomy).headline.rows().size(), 3u) << "all that he reads of first";
}

TEST_F(NewsScreens, AMonthAmongZombiesBeginsWithTheEnemyThatIsNew)
{
    change(h, thailand, [](Country &c) { c.TurnPass = 5, c.Mode = mode::zombies; });
    relate(h, nepal, thailand, level::war);
    h.newlyInfectedCountryID = nepal;
    auto &page = openList<NewsList>(To::showGameNewsEconomy);
    EXPECT_EQ(page.headline.rows().at(0).title, "Newly infected: Nepal.");
    EXPECT_EQ(page.headline.rows().at(0).subject, "Nepal: At war (level\u00A01)");
    const auto &briefing = open<popEnterGameMessage>();
    EXPECT_EQ(briefing.sentences.rows().at(0).title, "Newly infected: Nepal.");
    EXPECT_EQ(briefing.situation.rows().at(0).title, "Alliances") << "he reads it once there";
}

TEST_F(NewsScreens, EverybodyReadsWhereSpiesHaveEndedACountry)
{
    setTurn(5);
    const std::pair<int, Role> victims[] = {{laos, Role::Good}, {japan, Role::Danger}, {nepal, Role::Text}};
    relate(h, laos, thailand, level::war);
    relate(h, japan, thailand, level::alliance);
    for (const auto &[victim, role] : victims) {
        h.addSpyNews(india, victim, mission::killLeader, spyResult::leaderKilled, "");
        markLost(h, victim, loss::leaderKilled);
    }
    const std::vector<Row> rows = open<popEnterGameMessage>().situation.rows();
    for (std::size_t i = 0; i < std::size(victims); ++i) {
        EXPECT_EQ(rows[i].title, Map::CountryText(victims[i].first) + ": Lost after its leader was killed");
        EXPECT_EQ(rows[i].titleRole, victims[i].second);
    }
}

TEST_F(NewsScreens, AResolutionSaysHowLongItWaitsAndIsNewsWhereItCanTakeLandFromThePlayer)
{
    setTurn(5);
    for (const int months : {1, 6})
        h.db.addUNResolutionData({.resolutionID = months,
                                  .senderID = china,
                                  .targetID = Map::ConquerCountry(japan),
                                  .resolutionType = resolution::giveIndependence,
                                  .resolutionTurnsLeft = months});
    const std::vector<Row> rows = open<popEnterGameMessage>().situation.rows();
    EXPECT_THAT(rows[0].subject, testing::EndsWith("If nobody votes, it lapses after this month."));
    EXPECT_THAT(rows[1].subject, testing::EndsWith("If nobody votes, it lapses in 6 months."));

    for (const int holder : {china, thailand}) {
        markLost(h, japan, Map::ConquerCountry(holder));
        EXPECT_EQ(openList<NewsList>(To::showGameNewsEconomy).headline.rows().size(), holder == thailand ? 1u : 0u);
    }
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
    h.addDiplomacyNews(japan, thailand, action::offerPeace, 0, {0, answerTo(action::offerPeace, true), 0, 0});
    battle(india, japan, conquest); // an ally falls
    h.addSpyNews(china, thailand, mission::wreckEconomy, spyResult::economyWrecked, "17061");
    h.addSpyNews(china, thailand, mission::spyOnForces, spyResult::forcesSeen, "1,1,1,1,1,1,1");
    h.addWarNews(china, thailand, operation::raidTroops, 1, 0, operationData(raid));
    h.addWarNews(china, thailand, operation::droneAttack, 0, 0, operationData({}));
    h.addDiplomacyNews(china, thailand, action::declareWar, 0, {0, 0, 0, 0});

    auto &page = openList<NewsList>(To::showGameNewsEconomy);
    const auto headline = [&] { return page.headline.rows().at(0).title; };
    EXPECT_THAT(headline(), testing::HasSubstr("lost $17,061 million"));
    EXPECT_EQ(page.title.property("spoken").toString().toStdString(), "Economy news, " + headline()) << "heard at once";
    battle(laos, thailand, conquest); // the player wins
    openList<NewsList>(To::showGameNewsEconomy);
    EXPECT_THAT(headline(), testing::HasSubstr("Laos"));

    auto &briefing = open<popEnterGameMessage>();
    const struct {
        const char *words;
        Role role;
        const char *page;
    } story[] = {{"Laos", Role::Good, "showGameNewsWarResults"},
                 {"lost $17,061 million", Role::Danger, "showGameNewsSpyResults"},
                 {"China has declared war", Role::Danger, "showGameNewsRelations"},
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
    h.addWarNews(china, thailand, operation::seaInvasion, 0, 0, battleData({}));
    open(To::popEnterGameMessage);
    EXPECT_EQ(briefing.situation.rows().back().cells[0].value, "3") << "a landing on his coast is one";
}
