#include "rules/game_modes.h"
#include "rules/offers.h"
#include "state/map.h"
#include "state/rows.h"
#include "ui/framework/pop_up.h"
#include "ui/hub/menuSelectMain.h"
#include "ui/hub/popEnterGameMessage.h"
#include "ui/hub/showGameMainScreen.h"
#include "ui/news/menuSelectNews.h"
#include "ui/screen_test.h"
#include "ui/start/menuSelectLanguage.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

using namespace country;

std::vector<std::string> titles(const List &list)
{
    std::vector<std::string> titles;
    for (const Row &row : list.rows())
        titles.push_back(row.title);
    return titles;
}

struct Hub : ScreenTest {
    Hub()
    {
        for (std::size_t i = 0; i < numberOfScreens; ++i) {
            const std::string name = screenNames[i];
            if (name.starts_with("show") ? name != "showGameMainScreen"
                                         : name == "popActionInformation" || name == "popSaveGame")
                game.screens.add<Elsewhere>(static_cast<To>(i));
        }
        startGame(thailand);
    }
    template <class Change> void change(int country, Change change) { ::change(h, country, change); }
    void setMode(int mode, int turn = 5)
    {
        for (int id = 1; id <= countries; ++id)
            change(id, [&](Country &country) {
                country.Mode = mode;
                country.TurnPass = turn;
            });
    }
};

} // namespace

TEST_F(Hub, theMapOpensTheEndOfAGameThatIsOver)
{
    constexpr int dead = 0, alive = 5'000'000;
    const struct {
        std::string story;
        int mode, turn, civilians, ownCode;
        int status, reason;
    } cases[] = {
        {"a classic game goes on", 1, 5, alive, 100, 0, 0},
        {"without civilians it is lost", 1, 5, dead, 100, 1, 10002},
        {"conquered by another", 1, 5, alive, 1000 + japan, 1, 1000 + japan},
        {"conquered by the invaders", 4, 5, alive, 1000 + 7, 1, 10004},
        {"conquered by the invaders, and nobody is left", 4, 5, dead, 1000 + 7, 1, 10004},
        {"conquered by another in an invasion", 4, 5, dead, 1000 + japan, 1, 1000 + japan},
        {"zombies: fallen before the cure", 3, 83, alive, 1000 + japan, 1, 1000 + japan},
        {"zombies: the cure is found", 3, 84, alive, 100, 2, 0},
        {"a spectator's country may fall", 7, 5, dead, 100, 0, 0},
    };
    for (const auto &now : cases) {
        SCOPED_TRACE(now.story);
        setMode(now.mode, now.turn);
        change(thailand, [&](Country &country) { country.Civilians = now.civilians; });
        h.db.getRelationsDataID(thailand)->RelationsCountryData.set(thailand, now.ownCode);
        h.ufoCountryID = 7;
        open(To::showGameMainScreen);
        EXPECT_EQ(h.GameEndStatus, now.status);
        EXPECT_EQ(h.GameEndType, now.reason);
        EXPECT_EQ(openScreen(), now.status ? "showGameEnd" : "showGameMainScreen");
    }
}

TEST_F(Hub, theInvasionIsBeatenWhenNobodyIsLeftOfTheInvaders)
{
    setMode(4);
    h.ufoCountryID = 7;
    change(7, [](Country &country) { country.Civilians = 0; });
    open(To::showGameMainScreen);
    EXPECT_EQ(h.GameEndStatus, 2);
    EXPECT_EQ(openScreen(), "showGameEnd");
    pressRow(open<menuSelectMain>().options, "Pass the month");
    EXPECT_EQ(openScreen(), "showGameEnd") << "also for who doesn't look at the map before the next month";
}

TEST_F(Hub, theWayToTheMapLeadsThroughTheBriefingOnceAMonth)
{
    h.briefingIsDue = true;
    open<menuSelectNews>();
    tick();
    pressBackKey();
    ASSERT_EQ(openScreen(), "popEnterGameMessage");
    tick();
    pressBackKey();
    EXPECT_EQ(openScreen(), "showGameMainScreen");

    h.briefingIsDue = true;
    pressRow(open<menuSelectMain>().options, "Pass the month");
    EXPECT_EQ(openScreen(), "popEnterGameMessage") << "some news lead to a page that has the menu";
}

TEST_F(Hub, aMonthBeginsWithWhatItsModeNeeds)
{
    setMode(6);
    h.custom[7] = 1;
    h.custom[13] = 0;
    h.addSandBoxInformation();
    h.db.getRelationsDataID(japan)->RelationsCountryData.set(japan, 1000 + thailand);
    open(To::popEnterGameMessage);
    EXPECT_EQ(openScreen(), "popActionInformation") << "a term that has run out leads to the elections";
    EXPECT_TRUE(h.briefingIsDue) << "it follows them";
    EXPECT_EQ(h.db.getPlayerDataID(thailand)->PlayerData[cell::Money], 999'999'999);
    EXPECT_EQ(h.CheckActivePlayer[thailand], 1);
    EXPECT_EQ(h.CheckActivePlayer[japan], 0) << "a conquered country acts no more";

    h.custom[setting::approval] = setting::votedOut; // older versions stored such a game without its end
    h.updateSandBoxInformation();
    open(To::popEnterGameMessage);
    EXPECT_EQ(openScreen(), "showGameEnd");
}

TEST_F(Hub, anOfferOfLastMonthIsForgottenWhenTheNextBriefingLeadsElsewhere)
{
    const struct {
        const char *story, *page;
        int mode, civilians;
    } cases[] = {{"an election is due", "popActionInformation", mode::president, 5'000'000},
                 {"the country has fallen", "showGameEnd", mode::classic, 0}};
    for (const auto &now : cases) {
        SCOPED_TRACE(now.story);
        setMode(mode::classic);
        h.addDiplomacyNews(japan, thailand, action::offerPeace, 0, {0, answerTo(action::offerPeace, true), 0, 0});
        EXPECT_FALSE(open<popEnterGameMessage>().situation.rows().at(0).buttons.empty());
        open(To::menuSelectNews);
        h.saves.game().tblRelationsNews.clear();
        setMode(now.mode);
        change(thailand, [&](Country &country) { country.Civilians = now.civilians; });
        open(To::popEnterGameMessage);
        EXPECT_EQ(openScreen(), now.page);
    }
}

TEST_F(Hub, theBriefingCountsFriendsAndEnemies)
{
    setMode(1);
    Cells<int> relations = h.db.getRelationsDataID(thailand)->RelationsCountryData;
    for (int country = 1; country <= countries; ++country)
        relations.set(country, country == thailand ? 100 : country == japan ? 1 : country <= 2 ? 10 : 7);
    auto &briefing = open<popEnterGameMessage>();
    const auto &rows = briefing.situation.rows();
    ASSERT_GE(rows.size(), 3u);
    EXPECT_EQ(rows[0].cells[0].value, "2");
    EXPECT_EQ(rows[1].cells[0].value, "1");
    EXPECT_FALSE(rows[2].press) << "no news, nothing to open";
    h.diplomacyTypeShow = diplomacyList::wars;
    h.windowType = warWindow::movements;
    rows[0].press();
    EXPECT_EQ(openScreen(), "showGameDiplomacy");
    EXPECT_EQ(h.diplomacyTypeShow, diplomacyList::alliances) << "what was counted, not what was looked at last";
    open(To::popEnterGameMessage);
    briefing.situation.press(1);
    EXPECT_EQ(openScreen(), "showGameWarRoom");
    EXPECT_EQ(h.windowType, warWindow::attacks);
    open(To::popEnterGameMessage);
    briefing.closeButton.press();
    EXPECT_EQ(openScreen(), "showGameMainScreen");

    setMode(1, 1);
    open(To::popEnterGameMessage);
    EXPECT_THAT(titles(briefing.situation), ElementsAre("Alliances", "At war")) << "some games begin with wars";
}

TEST_F(Hub, theBriefingBeginsWithAWarThatCanCostTheCountry)
{
    setMode(mode::classic);
    change(thailand, [](Country &country) { country.Troops = 50'000; });
    const auto firstRow = [&](int enemy, i64 troops, bool landsHere = false) {
        for (const int country : {myanmar, japan})
            relate(h, thailand, country, country == enemy ? level::war : level::neutral);
        change(enemy, [&](Country &country) { country.Troops = troops; });
        PerCountry<int> invasions{};
        invasions[thailand] = landsHere;
        h.storeInvasions(enemy, invasions);
        const Row row = open<popEnterGameMessage>().situation.rows().at(0);
        return row.title + " " + row.detail;
    };
    EXPECT_EQ(firstRow(myanmar, 90'000'000), "At war Far stronger than you: Myanmar");
    EXPECT_EQ(firstRow(myanmar, 1'000), "Alliances ");
    EXPECT_EQ(firstRow(japan, 90'000'000), "Alliances ") << "it has no way here";
    EXPECT_EQ(firstRow(japan, 90'000'000, true), "At war Far stronger than you: Japan");

    h.addDiplomacyNews(japan, thailand, action::offerCeaseFire, 0, {0, answerTo(action::offerCeaseFire, true), 0, 0});
    const List &situation = open<popEnterGameMessage>().situation;
    situation.pressButton(1, 0);
    EXPECT_EQ(relation(h, thailand, japan), level::ceaseFire);
    EXPECT_EQ(situation.rows()[0].title + situation.rows()[0].detail, "At war") << "rows stay under the player's hand";
}

TEST_F(Hub, aSpectatorHearsThatTheCountryHasFallen)
{
    setMode(mode::spectator);
    const auto &briefing = open<popEnterGameMessage>();
    const auto &bar = open<showGameMainScreen>();
    EXPECT_TRUE(briefing.sentences.rows().empty());
    EXPECT_EQ(bar.mFallen.text(), "");
    markLost(h, thailand, Map::ConquerCountry(japan));
    open(To::popEnterGameMessage);
    open(To::showGameMainScreen);
    ASSERT_EQ(briefing.sentences.rows().size(), 1u);
    EXPECT_EQ(briefing.sentences.rows()[0].title, "Thailand: Conquered by Japan");
    EXPECT_EQ(bar.mFallen.text(), "Conquered by Japan");
}

TEST_F(Hub, theMonthsUntilTheCureAreCountedFromTheFirst)
{
    for (const int month : {1, 2}) {
        setMode(mode::zombies, month);
        createZombies(h);
        const auto &briefing = open<popEnterGameMessage>();
        const List &lines = month == 1 ? briefing.welcome : briefing.sentences;
        EXPECT_THAT(titles(lines),
                    testing::Contains("Months until a cure is found: " + std::to_string(84 - month) + "."));
    }
}

TEST_F(Hub, whoHasAlmostDefeatedTheWorldReadsAgainThatHeLosesByItBeforeTheCure)
{
    setMode(mode::zombies);
    const auto warning = testing::Contains(HasSubstr("Whoever defeats the whole world"));
    const List &lines = open<popEnterGameMessage>().sentences;
    EXPECT_THAT(titles(lines), Not(warning));
    for (int other = 1; other < thailand; ++other)
        markLost(h, other, Map::ConquerCountry(thailand));
    for (const int other : {turkey, emirates, vietnam})
        markLost(h, other, Map::ConquerCountry(thailand));
    open(To::popEnterGameMessage);
    EXPECT_THAT(titles(lines), warning);
}

TEST_F(Hub, whereTheInvadersLandedAndHowManyAreLeftIsToldEachMonth)
{
    h.ufoCountryID = h.custom[setting::invader] = japan;
    h.addSandBoxInformation();
    change(japan, [](Country &country) { country.Civilians = 12'345; });
    for (const int month : {1, 2}) {
        setMode(mode::ufoInvasion, month);
        const auto &briefing = open<popEnterGameMessage>();
        const List &lines = month == 1 ? briefing.welcome : briefing.sentences;
        EXPECT_THAT(lines.rows().at(0).title, testing::AllOf(HasSubstr("Japan"), HasSubstr("12,345")));
    }
}

TEST_F(Hub, aFirstBriefingTellsWhereTheGameDiffers)
{
    h.custom[setting::unlimitedMoney] = 2;
    h.custom[setting::massDestruction] = setting::removed;
    h.custom[setting::unitedNations] = 1;
    h.addSandBoxInformation();
    const std::pair<int, std::vector<std::string>> modes[] = {
        {mode::classic, {}},
        {mode::equalCountries,
         {"All 50 countries start from the same position. Each begins with $3,000 million, "
          "5,000,000 civilians, 100,000 troops and 250,000 reserves."}},
        {mode::sandbox,
         {"Unlimited money: Human players only\nNuclear, biological, chemical warheads: Banned\n"
          "United Nations: Active"}},
    };
    std::vector<std::string> classic;
    for (const auto &[played, rules] : modes) {
        setMode(played, 1);
        std::vector<std::string> lines = titles(open<popEnterGameMessage>().welcome);
        if (played == mode::classic)
            classic = lines;
        std::erase_if(lines, [&](const std::string &line) { return std::ranges::count(classic, line) > 0; });
        EXPECT_EQ(lines, rules);
    }
    h.gameScenario = 28; // as in games of an earlier version
    EXPECT_THAT(titles(open<popEnterGameMessage>().welcome),
                testing::Contains(HasSubstr("nobody else can build nuclear warheads")));
}

TEST_F(Hub, aFirstBriefingTellsHowTheGameIsLost)
{
    constexpr const char *asUsual = "You lose if your country is conquered";
    constexpr std::pair<int, const char *> modes[] = {
        {mode::classic, asUsual}, {mode::president, asUsual}, {mode::zombies, "Whoever defeats the whole world"}};
    h.custom[setting::termLeft] = 48;
    for (const auto &[played, warning] : modes) {
        setMode(played, 1);
        EXPECT_THAT(titles(open<popEnterGameMessage>().welcome), testing::Contains(HasSubstr(warning))) << played;
    }
}

TEST_F(Hub, aNewInfectionIsToldOnce)
{
    setMode(3);
    h.newlyInfectedCountryID = japan;
    const auto firstLine = [this] { return open<popEnterGameMessage>().sentences.rows().at(0).title; };
    EXPECT_THAT(firstLine(), HasSubstr("Japan"));
    EXPECT_THAT(firstLine(), Not(HasSubstr("Japan")));
}

TEST_F(Hub, theMenuLeadsIntoEveryAreaAndNamesTheOneItReturnsTo)
{
    const std::pair<std::string, std::string> areas[] = {
        {"War Room", "showGameWarRoom"},          {"Diplomacy", "showGameDiplomacy"},
        {"Spy Centre", "showGameSpyCenter"},      {"United Nations", "showGameUnitedNations"},
        {"Economy", "showGameEconomy"},           {"Technology", "showGameTechnologyScreen"},
        {"Weapons Market", "showGameBuyWeapons"}, {"World Missions", "showGameWorldMissions"},
    };
    for (const auto &[name, screen] : areas) {
        auto &menu = open<menuSelectMain>();
        pressRow(menu.options, name);
        EXPECT_EQ(openScreen(), screen);
        static_cast<Elsewhere *>(game.screens.active())->open(To::menuSelectMain);
        EXPECT_EQ(menu.back.text(), name);
        menu.back.press();
        EXPECT_EQ(openScreen(), screen);
        open(To::menuSelectMain);
        tick();
        pressBackKey();
        EXPECT_EQ(openScreen(), "showGameMainScreen");
    }
}

TEST_F(Hub, theWarRoomShowsItsAttacksAfterAVisitToTheMenu)
{
    pressRow(open<menuSelectMain>().options, "War Room");
    h.windowType = warWindow::missiles;
    static_cast<Elsewhere *>(game.screens.active())->open(To::menuSelectMain);
    game.screens.get<menuSelectMain>().back.press();
    EXPECT_EQ(openScreen(), "showGameWarRoom");
    EXPECT_EQ(h.windowType, warWindow::attacks);
}

TEST_F(Hub, theMenuLeavesAnOnlineMatchItsScenario)
{
    h.typeOfGamePlaying = gameKind::online; // the account row has that of the player's own game
    h.gameScenario = 28;
    open(To::menuSelectMain);
    EXPECT_EQ(h.gameScenario, 28);
}

TEST_F(Hub, theMenuOffersWhatTheGameAllows)
{
    setMode(7, 2);
    EXPECT_THAT(titles(open<menuSelectMain>().options),
                ElementsAre("Map", "News", "Country ranking", "Prisoners of war", "Settings", "Share a screenshot",
                            "Pass the month"));

    using testing::Contains, testing::Not;
    setMode(1, 1);
    h.custom[9] = 2;
    h.addSandBoxInformation();
    h.typeOfGamePlaying = 2;
    const auto offered = titles(open<menuSelectMain>().options);
    for (const char *missing : {"United Nations", "Save game", "Presidential elections"})
        EXPECT_THAT(offered, Not(Contains(missing)));
    EXPECT_THAT(offered, Contains("Achievements"));
}

TEST_F(Hub, theMapIsSharedOnceItIsShown)
{
    pressRow(open<menuSelectMain>().options, "Share a screenshot");
    EXPECT_EQ(openScreen(), "showGameMainScreen");
    tick();
    EXPECT_TRUE(platform.shared.empty()) << "the window still shows the menu";
    tick();
    EXPECT_EQ(platform.shared.size(), 1u);
    ASSERT_EQ(openScreen(), "popErrorShow") << "the player hears where the picture lies";
    EXPECT_THAT(game.screens.get<PopUp>(To::popErrorShow).popMessage.text(), HasSubstr("Pictures/map.png"));
}

TEST_F(Hub, newsShowEveryCountryAtFirst)
{
    h.selectedRegionDone = 3;
    h.DCountryID = japan;
    pressRow(open<menuSelectNews>().options, "Economy news");
    EXPECT_EQ(openScreen(), "showGameNewsEconomy");
    EXPECT_EQ(h.selectedRegionDone, 7);
    EXPECT_EQ(h.DCountryID, 0);
    open<menuSelectNews>().back.press();
    EXPECT_EQ(openScreen(), "popEnterGameMessage");
}

TEST_F(Hub, aChosenLanguageIsKeptAndShown)
{
    pressRow(open<menuSelectLanguage>().options, "العربية");
    EXPECT_EQ(game.saves.PlayerSettings().langID, 2);
    EXPECT_EQ(game.language.GlobalLanguageVariable(), 2);
    EXPECT_EQ(openScreen(), "showGameStartScreen");
    pressRow(open<menuSelectLanguage>().options, "Português (Brasil)");
    EXPECT_EQ(game.saves.PlayerSettings().langID, 40);
}
