#include "state/map.h"
#include "state/rows.h"
#include "support/scripted_random.h"
#include "ui/framework/stored_game.h"
#include "ui/framework/waiting_screen.h"
#include "ui/screen_test.h"
#include "ui/setup/setup_screen.h"
#include "ui/start/popMultiplayerContinue.h"
#include "ui/start/popSinglePlayerContinue.h"
#include "ui/start/showGameCreditScreen.h"
#include "ui/start/showGameStartScreen.h"

namespace {

struct Start : ScreenTest {
    Start()
    {
        for (const To name :
             {To::menuSelectLanguage, To::popEnterGameMessage, To::popErrorShow, To::popExitGame,
              To::showGameMultiplayerCountriesSelect, To::showGameMultiplayerLobby, To::showGameNewsEconomy})
            game.screens.add<Elsewhere>(name);
        game.saves.PlayerSettings().login = 5;
    }
    /// What the file holds, as the next run of the program would find it.
    int storedCountries() { return static_cast<int>(SaveManager(folder.path).game().tblCountry.size()); }
    void storeHotSeat() { h.db.addHotSeatPlayersData({.hotSeatID = 1, .playersPlaying = 2, .playerTurn = 1}); }
};

TEST_F(Start, OnlyTheVeryFirstStartAsksForTheLanguage)
{
    game.saves.PlayerSettings().login = 1;
    open(To::showGameStartScreen);
    tick();
    EXPECT_EQ(openScreen(), "menuSelectLanguage");
    EXPECT_EQ(platform.playing, "loop gameenter");

    Game secondRun(platform, folder.path, testLanguages());
    addAllScreens(secondRun.screens);
    secondRun.screens.open(To::showGameStartScreen);
    secondRun.frames.tick(0.1);
    EXPECT_EQ(secondRun.screens.active()->name(), To::showGameStartScreen);
}

TEST_F(Start, TheCreditsKnowThePlayerAfterARestart)
{
    h.db.addTokensData({.UserID = 4711});
    Game secondRun(platform, folder.path, testLanguages());
    addAllScreens(secondRun.screens);
    secondRun.screens.open(To::showGameCreditScreen);
    const auto &credits = secondRun.screens.get<showGameCreditScreen>();
    EXPECT_THAT(credits.androidVersion.text(), testing::EndsWith("PlayerID: 4711"));
}

TEST_F(Start, TheCreditsRunFromLeftToRightInArabicToo)
{
    game.saves.PlayerSettings().langID = 2;
    game.language.start();
    const auto &credits = open<showGameCreditScreen>();
    EXPECT_THAT(credits.screenMetrics.text(), testing::StartsWith("Screen Metrics"));
}

TEST_F(Start, ANewGameIsBuiltAndItsFirstMonthPasses)
{
    auto &start = open<EntryScreen>(To::showGameStartScreen);
    pressRow(start.choices, "Single player");
    pressRow(game.screens.get<EntryScreen>(To::showGameStartSinglePlayerScreen).choices, "Start game");
    ASSERT_EQ(openScreen(), "showGameStartNewSinglePlayer");
    h.selectedCountryDone = 43;
    h.selectedModeDone = h.selectedDifficultyDone = 1;
    game.screens.get<SetupScreen>(To::showGameStartNewSinglePlayer).startGame.press();
    EXPECT_EQ(openScreen(), "showGameStartNewLoading");
    tick(4);
    EXPECT_EQ(openScreen(), "popEnterGameMessage");
    EXPECT_EQ(storedCountries(), countries + 1);

    open(To::showGamePassTurn);
    tick(5);
    EXPECT_EQ(openScreen(), "showGameNewsEconomy");
    Game nextRun(platform, folder.path, testLanguages());
    EXPECT_EQ(ownCountry(nextRun.handler).PlayerID, 43);
    EXPECT_EQ(ownCountry(nextRun.handler).TurnPass, 2);
}

TEST_F(Start, LookingIntoTheHotSeatSetupKeepsTheStoredGame)
{
    startGame();
    h.custom[13] = 48;
    h.updateSandBoxInformation();
    const GameStateData before = deepCopy(game.saves.game()), stored = SaveManager(folder.path).game();
    pressRow(open<EntryScreen>(To::showGameStartMultiPlayerScreenNew).choices, "Hot seat");
    ASSERT_EQ(openScreen(), "popMultiplayerContinue") << "a new game will replace it";
    auto &prompt = game.screens.get<popMultiplayerContinue>();
    EXPECT_FALSE(prompt.answerYes.isVisible()) << "he plays that game alone";
    prompt.answerNo.press();
    EXPECT_EQ(h.db.verifyPlayingGame(), 0);
    h.playersPlaying = 2;
    h.AIPlayersSelect = 48;
    h.selectedDifficultyDone = 1;
    game.screens.get<SetupScreen>(To::showGameStartNewMultiplayer).startGame.press();
    EXPECT_EQ(openScreen(), "showGameMultiplayerCountriesSelect");
    game.saves.Save();
    EXPECT_TRUE(SaveManager(folder.path).game() == stored) << "the program may end here";

    open(To::showGameStartScreen);
    EXPECT_TRUE(game.saves.game() == before);
    EXPECT_EQ(h.typeOfGamePlaying, 1);

    storeHotSeat();
    open(To::popMultiplayerContinue);
    EXPECT_TRUE(prompt.answerYes.isVisible()) << "others play in this one";
}

TEST_F(Start, APromptLeadsOnWithTheStoredGameOrToANewOne)
{
    startGame();
    auto &alone = open<popSinglePlayerContinue>();
    alone.back.press();
    EXPECT_EQ(openScreen(), "showGameStartScreen");

    open(To::popSinglePlayerContinue);
    alone.answerYes.press();
    EXPECT_EQ(openScreen(), "popEnterGameMessage");

    storeHotSeat();
    open(To::popSinglePlayerContinue);
    alone.answerYes.press();
    EXPECT_EQ(openScreen(), "showGameMultiplayerLobby") << "other humans play in this game";

    open(To::popSinglePlayerContinue);
    alone.answerNo.press();
    EXPECT_EQ(openScreen(), "showGameStartNewSinglePlayer");
    EXPECT_EQ(h.db.verifyPlayingGame(), 0);
    EXPECT_EQ(storedCountries(), countries + 1) << "the stored game goes when the new one begins";
    open(To::showGameStartSinglePlayerScreen);
    EXPECT_EQ(h.db.verifyPlayingGame(), countries);

    h.db.emptyPlayersData();
    storeHotSeat();
    open<popMultiplayerContinue>().answerYes.press();
    EXPECT_EQ(openScreen(), "showGameStartNewMultiplayer") << "this game was never built";
}

TEST_F(Start, AHotSeatGameThatIsOverDoesNotStandInTheWayOfANewOne)
{
    constexpr int winner = 43, loser = 12;
    const struct {
        const char *what;
        std::array<int, 2> status;
        bool isConquered, isEndSeen, isAsked;
    } cases[] = {{"both play", {0, 0}, false, false, true},
                 {"one is left", {1, 0}, false, false, true},
                 {"nobody is left", {1, 1}, false, false, false},
                 {"somebody holds every country", {0, 1}, true, false, true},
                 {"and knows it", {0, 1}, true, true, false}};
    for (const auto &c : cases) {
        SCOPED_TRACE(c.what);
        h.db.emptyPlayersData();
        startGame(winner);
        TblHotSeatPlayers players{.hotSeatID = 1, .playersPlaying = 2, .playerTurn = 1};
        players.slots[1] = {winner, c.status[0]};
        players.slots[2] = {loser, c.status[1]};
        h.db.addHotSeatPlayersData(players);
        if (c.isConquered)
            for (int country = 1; country <= countries; ++country)
                if (country != winner)
                    setRelation(h, winner, country, Map::ConquerCountry(winner));
        h.resetCustomParameters();
        h.custom[setting::endSeen] = c.isEndSeen;
        h.updateSandBoxInformation();
        pressRow(open<EntryScreen>(To::showGameStartMultiPlayerScreenNew).choices, "Hot seat");
        EXPECT_EQ(openScreen(), c.isAsked ? "popMultiplayerContinue" : "showGameStartNewMultiplayer");
        open(To::showGameStartScreen); // brings the stored game back
        pressRow(open<EntryScreen>(To::showGameStartSinglePlayerScreen).choices, "Start game");
        EXPECT_EQ(openScreen(), c.isAsked ? "popSinglePlayerContinue" : "showGameStartNewSinglePlayer");
        open(To::showGameStartScreen);
    }
}

/// Without the stand-ins: only what the program has.
TEST_F(ScreenTest, AStoredGameIsOfferedWhereItCanGoOn)
{
    startGame();
    h.db.addHotSeatPlayersData(h.hotSeatRow());
    const auto &prompt = open<popSinglePlayerContinue>();
    EXPECT_TRUE(prompt.answerNo.isVisible());
    EXPECT_TRUE(prompt.answerYes.isVisible());
}

TEST_F(Start, TheSetupSaysWhatIsMissing)
{
    struct {
        int mode, country, difficulty, aggressiveness, defence, message;
    } const cases[] = {{mode::classic, 43, 0, 0, 0, message::chooseDifficulty},
                       {mode::classic, 0, 0, 0, 0, message::chooseCountry},
                       {mode::spectator, 0, 0, 0, 0, message::chooseCountry},
                       {mode::sandbox, 43, 1, 0, 0, message::chooseAggressiveness},
                       {mode::sandbox, 43, 1, 3, 25, message::wrongBudgets},
                       {mode::sandbox, 43, 1, 3, 0, message::none},
                       {0, 43, 1, 0, 0, message::none}};
    auto &setup = open<SetupScreen>(To::showGameStartNewSinglePlayer);
    for (const auto &[mode, country, difficulty, aggressiveness, defence, message] : cases) {
        SCOPED_TRACE(testing::Message() << "mode " << mode << ", expected message " << message);
        game.message = {}; // a stand-in takes none
        h.custom = {};
        h.custom[setting::aggressiveness] = aggressiveness;
        h.custom[setting::budgetDefence] = defence;
        h.updateSandBoxInformation();
        h.selectedModeDone = mode;
        h.selectedCountryDone = country;
        h.selectedDifficultyDone = difficulty;
        open(To::showGameStartNewSinglePlayer);
        const bool isNext = setup.startGame.currentRole() == Role::Next;
        EXPECT_EQ(isNext, message == message::none && mode != 0) << "gold is what works";
        setup.startGame.press();
        EXPECT_EQ(openScreen(), message ? "popErrorShow" : "showGameStartNewLoading");
        EXPECT_EQ(game.message.generalErrorShow, message);
        EXPECT_EQ(game.message.redirectToScreen, message ? To::showGameStartNewSinglePlayer : To::showGameMainScreen);
    }
}

TEST_F(Start, WhoCannotWaitPressesEscapeThreeTimes)
{
    startGame();
    open(To::showGamePassTurn);
    auto &waiting = game.screens.get<WaitingScreen>(To::showGamePassTurn);
    tick(5);
    ASSERT_EQ(openScreen(), "showGameNewsEconomy");

    open(To::showGamePassTurn);
    waiting.stopTasks();
    pressBackKey();
    pressBackKey();
    EXPECT_EQ(openScreen(), "showGamePassTurn");
    waiting.slider.setValue(waiting.slider.most());
    pressBackKey();
    EXPECT_EQ(openScreen(), "showGameNewsEconomy") << "the month is over, Escape comes too late";

    open(To::showGamePassTurn);
    waiting.stopTasks();
    pressBackKey();
    EXPECT_EQ(openScreen(), "showGameStartScreen");
}

TEST_F(Start, AKeptGameComesBackWithItsScenarioAfterTheNextOneToo)
{
    startGame(43, mode::scenario);
    h.gameScenario = 5;
    keepGame(h);
    const auto load = [&] { pressRow(open<EntryScreen>(To::showGameStartSinglePlayerScreen).choices, "Load game"); };
    h.gameScenario = 0;
    h.updateTokensInformation();
    load();
    ASSERT_EQ(openScreen(), "popLoadGame") << "the running game would be lost";
    game.screens.get<PopUp>(To::popLoadGame).answerNo.press();
    EXPECT_EQ(openScreen(), "showGameStartSinglePlayerScreen");

    h.db.emptyPlayersData();
    load();
    EXPECT_EQ(openScreen(), "popEnterGameMessage") << "nothing to lose, nothing to ask";
    EXPECT_EQ(h.gameScenario, 5);
    h.getTokensInformation();
    EXPECT_EQ(h.gameScenario, 5) << "menus read it anew, and so does the next run";
}

TEST_F(Start, ANewGameBeginsWithoutTheScenarioOfTheLastOne)
{
    constexpr int account = 512;
    h.db.addTokensData({.UserID = account});
    startGame(43, mode::spectator);
    h.getTokensInformation();
    h.gameScenario = 7;
    h.updateTokensInformation();
    open<popSinglePlayerContinue>().answerNo.press();
    ASSERT_EQ(openScreen(), "showGameStartNewSinglePlayer");
    EXPECT_EQ(h.gameScenario, 0);
    EXPECT_EQ(h.uID, account);
    EXPECT_EQ(SaveManager(folder.path).data().tblTokens.at(0).gameScenario, 7) << "the stored game keeps its own";
}

TEST_F(Start, OnlyTheLastWebPageOpensInTheBrowser)
{
    game.links = {{"facebook", "web-f"}, {"facebook_app", "app-f"}, {"youtube", "web-y"}, {"youtube_app", "app-y"}};
    game.saves.PlayerSettings().login = 20;
    auto &start = open<EntryScreen>(To::showGameStartScreen);
    pressRow(start.BottomPanelGO, "Facebook");
    tick(30);
    pressRow(start.BottomPanelGO, "YouTube");
    open(To::showGameStartSinglePlayerScreen);
    tick(70);
    EXPECT_THAT(platform.links, testing::ElementsAre("app-f", "app-y", "web-y"));
}

} // namespace
