#include "online/cipher.h"
#include "rules/achievements.h"
#include "rules/borders.h"
#include "state/map.h"
#include "support/named_texts.h"
#include "ui/framework/list_screen.h"
#include "ui/framework/option_menu.h"
#include "ui/framework/pop_up.h"
#include "ui/screen_test.h"
#include "ui/setup/rule_menu.h"
#include "ui/setup/setup_screen.h"
#include "ui/start/showAchievementsScreen.h"
#include "ui/start/showGameSettings.h"

namespace {

using namespace country;

struct SetupMenus : ScreenTest {
    SetupMenus()
    {
        game.screens.add<Elsewhere>(To::popErrorShow);
        h.db.createEmptyTokensData();
        h.resetCustomParameters();
        h.typeOfGamePlaying = 1;
    }
    void choose(To menu, int option) { open<OptionMenu>(menu).options.press(option); }
    /// What a new start of the program would read.
    SaveData stored() { return SaveManager(folder.path).data(); }
    std::vector<std::string> countriesOffered(To opener)
    {
        open<Elsewhere>(opener).open(To::menuSelectCountry);
        std::vector<std::string> names;
        for (const Row &row : countryList().options.rows())
            names.push_back(row.title);
        return names;
    }
    OptionMenu &countryList() { return game.screens.get<OptionMenu>(To::menuSelectCountry); }
    void relate(int country, int other, int level)
    {
        h.db.getRelationsDataID(country)->RelationsCountryData.set(other, level);
    }
    int relation(int country, int other) { return h.db.getRelationsDataID(country)->RelationsCountryData[other]; }
};

TEST_F(SetupMenus, ARuleIsSavedAndLeadsBack)
{
    constexpr struct {
        To menu;
        int option, setting, value;
    } choices[] = {{To::menuSelectAIAggressiveness, 5, setting::aggressiveness, 6},
                   {To::menuSelectBudgetDefense, 0, setting::budgetDefence, 5},
                   {To::menuSelectBudgetEconomy, 9, setting::budgetEconomy, 50},
                   {To::menuSelectBudgetTechnology, 1, setting::budgetResearch, 10},
                   {To::menuSelectBudgetDiplomacy, 2, setting::budgetRelations, 15},
                   {To::menuSelectBudgetSpy, 3, setting::budgetSpies, 20},
                   {To::menuSelectUnlimitedMoney, 2, setting::unlimitedMoney, 2},
                   {To::menuSelectRemoveWMD, 1, setting::massDestruction, setting::removed},
                   {To::menuSelectRemoveUnitedNations, 0, setting::unitedNations, 1}};
    for (const auto &[menu, option, setting, value] : choices) {
        choose(menu, option);
        EXPECT_EQ(stored().gameState.tblSandbox.at(0).sandData[setting - 1], value) << nameOf(menu);
        EXPECT_EQ(openScreen(), "showGameStartNewSinglePlayer");
    }
    open(To::menuSelectRemoveWMD);
    tick();
    pressBackKey();
    EXPECT_EQ(openScreen(), "showGameStartNewSinglePlayer");
    EXPECT_EQ(h.custom[8], 2);
}

TEST_F(SetupMenus, WhoChangesOneShareOfTheBudgetKeepsTheOthers)
{
    choose(To::menuSelectMode, mode::sandbox - 1);
    choose(To::menuSelectAIAggressiveness, 2);
    EXPECT_THAT(budgetsOf(h), testing::ElementsAre(30, 20, 20, 15, 15));
    choose(To::menuSelectBudgetDefense, 4);
    EXPECT_THAT(budgetsOf(h), testing::ElementsAre(25, 20, 20, 15, 15));
}

TEST_F(SetupMenus, OnlyAModeThatNeedsWordsIsDescribedFirst)
{
    game.saves.PlayerSettings().gameHelp = true;
    choose(To::menuSelectMode, 1);
    EXPECT_EQ(openScreen(), "showGameStartNewSinglePlayer");
    choose(To::menuSelectMode, 2);
    EXPECT_EQ(openScreen(), "popActionInformation");
    EXPECT_EQ(h.optionInformationScreen, 10);
    EXPECT_EQ(h.optionInformationType, 3);
}

TEST_F(SetupMenus, whoTurnsFromAScenarioToTheSandboxLeavesItBehind)
{
    choose(To::menuSelectMode, mode::scenario - 1);
    choose(To::menuSelectScenario, 8);
    EXPECT_EQ(h.gameScenario, 7);
    choose(To::menuSelectMode, mode::sandbox - 1);
    auto &setup = game.screens.get<SetupScreen>(To::showGameStartNewSinglePlayer);
    setup.startGame.press();
    EXPECT_EQ(openScreen(), "popErrorShow") << "without a country";
    choose(To::menuSelectMode, mode::scenario - 1);
    EXPECT_EQ(h.gameScenario, 7) << "who has looked at another mode finds it again";
    choose(To::menuSelectMode, mode::sandbox - 1);
    choose(To::menuSelectAIAggressiveness, 1);
    choose(To::menuSelectDifficulty, 1);
    h.selectedCountryDone = japan;
    setup.startGame.press();
    EXPECT_EQ(h.gameScenario, 0);
}

TEST_F(SetupMenus, whoTurnsFromTheSandboxLeavesItsRulesBehind)
{
    for (const int next : {mode::scenario, mode::spectator}) {
        SCOPED_TRACE(next);
        choose(To::menuSelectMode, mode::sandbox - 1);
        choose(To::menuSelectAIAggressiveness, 1);
        choose(To::menuSelectBudgetDefense, 9); // now they are more than 100%: the sandbox doesn't start
        choose(To::menuSelectUnlimitedMoney, 1);
        choose(To::menuSelectMode, next - 1);
        h.selectedDifficultyDone = 1;
        h.selectedCountryDone = japan;
        game.screens.get<SetupScreen>(To::showGameStartNewSinglePlayer).startGame.press();
        EXPECT_EQ(openScreen(), "showGameStartNewLoading");
        EXPECT_EQ(h.custom[setting::unlimitedMoney], 0);
        EXPECT_THAT(sumOfBudgets(h), testing::AnyOf(0, 100));
    }
}

TEST_F(SetupMenus, SeveralPeopleChooseHowManyAndWhatWorld)
{
    h.typeOfGamePlaying = 2;
    open(To::menuSelectHumanSelection);
    tick(2);
    static_cast<OptionMenu *>(game.screens.active())->options.press(6);
    EXPECT_EQ(openScreen(), "showGameStartNewMultiplayer");
    EXPECT_EQ(h.playersPlaying, 8);
    EXPECT_EQ(h.AIPlayersSelect, 42);
    choose(To::menuSelectScenario, 13);
    EXPECT_EQ(openScreen(), "showGameStartNewMultiplayer");
    EXPECT_EQ(stored().tblTokens.at(0).gameScenario, 12);
}

TEST_F(SetupMenus, TheScenarioFiltersASearchForWorlds)
{
    game.screens.add<Elsewhere>(To::showGameMultiplayerOnlineWorldsLobby);
    h.typeOfGamePlaying = gameKind::online;
    h.searchOption = 4;
    choose(To::menuSelectScenario, 8);
    tick(2);
    EXPECT_EQ(openScreen(), "popErrorShow") << "there is no server";

    game.online.settings.server = "https://server";
    Form sent;
    platform.web = [&](const std::string &, const Form &form) {
        sent = form;
        return WebReply{true, R"({"success":1,"user":")" +
                                  MCrypt::EncryptString(R"({"totalWorlds":0})", game.online.settings) + "\"}"};
    };
    choose(To::menuSelectScenario, 8);
    EXPECT_EQ(openScreen(), "menuSelectScenario");
    tick(2);
    EXPECT_EQ(openScreen(), "showGameMultiplayerOnlineWorldsLobby");
    EXPECT_NE(std::ranges::find(sent, Form::value_type{"searchScenario", "7"}), sent.end());
    EXPECT_EQ(h.worldsListed, 4);
}

TEST_F(SetupMenus, ASlotGetsACountryThatNobodyElseHas)
{
    h.typeOfGamePlaying = 2;
    h.db.addHotSeatPlayersData({.hotSeatID = 1, .playersPlaying = 2});
    h.db.getHotSeatPlayersData()->slots[1].playerCountry = japan;
    h.playerIDSelect = 2;
    EXPECT_EQ(countriesOffered(To::showGameMultiplayerCountriesSelect).size(), 49u);
    countryList().options.press(0);
    EXPECT_EQ(h.countrySelect[2], 1);
    EXPECT_EQ(h.playersJoined, 1);
    countriesOffered(To::showGameMultiplayerCountriesSelect);
    countryList().options.press(0);
    EXPECT_EQ(h.countrySelect[2], 2);
    EXPECT_EQ(h.playersJoined, 1);
    EXPECT_EQ(openScreen(), "showGameMultiplayerCountriesSelect");
}

TEST_F(SetupMenus, OnlyPossibleTargetsAreOffered)
{
    startGame(thailand);
    for (int other = 1; other <= countries; ++other)
        relate(thailand, other, other == thailand ? 100 : 8);
    relate(thailand, japan, 6);
    relate(thailand, china, 3);
    relate(thailand, laos, Map::ConquerCountry(japan));
    const std::string Japan = Map::CountryText(japan), China = Map::CountryText(china), Laos = Map::CountryText(laos);
    using testing::ElementsAre;

    EXPECT_THAT(countriesOffered(To::showGameSpyCenter), ElementsAre(China, Japan));
    h.windowType = 1;
    EXPECT_THAT(countriesOffered(To::showGameWarRoom), ElementsAre(China));
    h.selectedUNType = 10;
    EXPECT_THAT(countriesOffered(To::showGameUnitedNations), ElementsAre(Laos));
    static_cast<OptionMenu *>(game.screens.active())->options.press(0);
    EXPECT_EQ(h.targetCountry, Map::ConquerCountry(laos));
    EXPECT_EQ(openScreen(), "showGameUnitedNations");
}

TEST_F(SetupMenus, NobodyToChooseIsSaidWithTheWayBack)
{
    startGame(japan); // an island: nobody is there to move forces to
    for (int other = 1; other <= countries; ++other)
        if (other != japan)
            relate(japan, other, 8);
    constexpr struct {
        To opener;
        int mission, message;
    } cases[] = {{To::showGameSpyCenter, 0, message::nobodyToChoose},
                 {To::showGameWarRoom, operation::attackRebels, message::operationAtHome},
                 {To::showGameWarRoom, operation::bringBackFromEveryBorder, message::nobodyToChoose},
                 {To::showGameWarRoom, operation::raidCivilians, message::nobodyToAttack},
                 {To::showGameUnitedNations, 0, message::nobodyToChoose}};
    h.selectedUNType = 0;
    for (const auto &[opener, mission, message] : cases) {
        h.selectedMission = mission;
        h.windowType = mission == operation::bringBackFromEveryBorder ? warWindow::movements : warWindow::attacks;
        countriesOffered(opener);
        EXPECT_EQ(openScreen(), "popErrorShow");
        EXPECT_EQ(game.message.generalErrorShow, message);
        EXPECT_EQ(game.message.redirectToScreen, opener);
    }
}

TEST_F(SetupMenus, LookingAtTheCountriesKeepsTheOneChosen)
{
    open(To::showGameStartNewSinglePlayer);
    h.selectedCountryDone = japan;
    open<SetupScreen>(To::showGameStartNewSinglePlayer).choices.press(0);
    ASSERT_EQ(openScreen(), "menuSelectCountry");
    EXPECT_TRUE(countryList().options.rows()[japan - 1].chosen);
    tick();
    pressBackKey();
    EXPECT_EQ(openScreen(), "showGameStartNewSinglePlayer");
    EXPECT_EQ(h.selectedCountryDone, japan);
}

TEST_F(SetupMenus, SettingsFollowKeysAndAreSaved)
{
    startGame();
    auto &settings = open<showGameSettings>();
    tick();
    game.frames.keys.press(Key::S);
    game.frames.keys.press(Key::H);
    game.frames.keys.press(Key::F1);
    tick();
    EXPECT_FALSE(settings.sound.isOn());
    EXPECT_TRUE(settings.information.isOn() && settings.AudioDescription.isOn() && platform.voice);
    EXPECT_FALSE(stored().playerSettings.sound);
    EXPECT_TRUE(stored().playerSettings.gameHelp);
    EXPECT_TRUE(settings.FixGameData.isVisible());
    h.db.addHotSeatPlayersData({.hotSeatID = 1});
    settings.sound.press();
    EXPECT_FALSE(settings.FixGameData.isVisible());
    EXPECT_FALSE(settings.ScreenSize.isOn());
    settings.ScreenSize.press();
    tick();
    EXPECT_TRUE(settings.ScreenSize.isOn() && platform.fullScreen);
    platform.fullScreen = false; // by a key of the desktop
    tick();
    EXPECT_FALSE(settings.ScreenSize.isOn());
    pressBackKey();
    EXPECT_EQ(openScreen(), "showGameStartScreen");
}

TEST_F(SetupMenus, TheSettingsLeadToTheKeysWhereThereAreSome)
{
    platform.withKeyboard = false;
    auto &settings = open<showGameSettings>();
    EXPECT_FALSE(settings.Keyboard.isVisible());
    platform.withKeyboard = true;
    open(To::showGameSettings);
    settings.Keyboard.press();
    EXPECT_EQ(openScreen(), "menuKeyboard");
}

TEST_F(SetupMenus, TheKeptGameComesBackWithItsSettings)
{
    game.screens.add<Elsewhere>(To::popEnterGameMessage); // it would refill the treasury
    startGame();
    h.custom[setting::aggressiveness] = 4;
    h.custom[setting::unlimitedMoney] = 2;
    h.updateSandBoxInformation();
    h.gameScenario = 9;
    const GameStateData before = deepCopy(game.saves.game());
    auto &save = open<PopUp>(To::popSaveGame);
    EXPECT_THAT(save.popMessage.text(), testing::HasSubstr("Thailand, 1/1978")) << "nothing is replaced: no question";
    save.answerYes.press();
    EXPECT_EQ(openScreen(), "showGameMainScreen");

    relate(japan, china, 1);
    h.custom = {};
    h.updateSandBoxInformation();
    h.gameScenario = 0;
    auto &load = open<PopUp>(To::popLoadGame);
    EXPECT_THAT(load.popMessage.text(), testing::HasSubstr("Thailand, 1/1978"));
    load.answerYes.press();
    EXPECT_EQ(openScreen(), "popEnterGameMessage") << "only the briefing prepares the month";
    EXPECT_EQ(game.saves.game(), before);
    EXPECT_EQ(h.gameScenario, 9);
    EXPECT_EQ(h.custom[setting::unlimitedMoney], 2);
}

TEST_F(SetupMenus, AGameOfSeveralPeopleCannotBeKept)
{
    startGame();
    h.db.addHotSeatPlayersData({.hotSeatID = 1});
    for (const To popUp : {To::popSaveGame, To::popLoadGame}) {
        open(popUp);
        EXPECT_EQ(openScreen(), "popErrorShow");
        EXPECT_EQ(game.message.generalErrorShow, message::onlyAloneSavedByHand);
    }
    EXPECT_EQ(h.db.verifyIfHaveBackup(), 0);
}

TEST_F(SetupMenus, DeletedDataIsGoneFromTheFileAndTheRestStays)
{
    startGame();
    h.db.copyDataToBackupTables();
    h.db.addHighScore({.HSID = 1});
    h.db.addCustomScenarioData({});
    open<PopUp>(To::popClearGameCache).answerYes.press();
    const SaveData left = stored();
    EXPECT_TRUE(left.gameState.tblCountry.empty() && left.tblCustomScenario.empty());
    EXPECT_EQ(left.tblHighScore.size(), 1u);
    EXPECT_FALSE(left.backupGameState.tblCountry.empty());
    EXPECT_EQ(openScreen(), "showGameSettings");
}

TEST_F(SetupMenus, ARepairBringsForcesHomeAndLetsRelationsAgree)
{
    startGame(thailand);
    const i64 troops = ownCountry(h).Troops;
    BorderRow borders = bordersOf(h, thailand);
    borders.Troops[laos] = 5000;
    h.updateBordersDataAfterWar(thailand, borders);
    relate(japan, china, 1);
    relate(china, japan, 7);
    // Laos has fallen to Japan, but China hasn't heard.
    relate(laos, laos, Map::ConquerCountry(japan));
    relate(laos, china, 5);
    relate(china, laos, 6);

    open<PopUp>(To::popFixGameData).answerYes.press();
    EXPECT_EQ(openScreen(), "popEnterGameMessage");
    EXPECT_EQ(ownCountry(h).Troops, troops + 5000);
    EXPECT_EQ(bordersOf(h, thailand).Troops[laos], 0);
    EXPECT_EQ(relation(japan, china), 7);
    EXPECT_EQ(relation(china, laos), Map::ConquerCountry(japan));
    EXPECT_EQ(relation(laos, china), 5);
}

TEST_F(SetupMenus, AnEarnedAchievementIsCollectedOnce)
{
    h.db.addHighScore({.HSID = 1, .HSCountryID = japan, .HSOwnCountries = 3});
    h.db.addHighScore({.HSID = 2, .HSCountryID = 30, .HSOwnCountries = 49});
    h.db.addHighScore({.HSID = 3, .HSCountryID = 10, .HSOwnCountries = 1});
    auto &screen = open<ListScreen>(To::showAchievementsScreen);
    tick(2);
    const auto canCollect = [&] {
        std::vector<bool> all;
        for (const Row &row : screen.DataList.rows())
            all.push_back(!row.buttons.empty());
        return all;
    };
    using testing::ElementsAre;
    EXPECT_THAT(canCollect(), ElementsAre(true, false, true, false, false, false, false));
    screen.DataList.pressButton(0, 0);
    tick(2);
    EXPECT_THAT(platform.reported, ElementsAre(1));
    open(To::showAchievementsScreen);
    tick(2);
    EXPECT_THAT(canCollect(), ElementsAre(false, false, true, false, false, false, false));
    pressBackKey();
    EXPECT_EQ(openScreen(), "showGameStartScreen");

    Game tomorrow{platform, folder.path, testLanguages()};
    EXPECT_FALSE(activateAchievementCheck(tomorrow.handler, 1));
    EXPECT_TRUE(activateAchievementCheck(tomorrow.handler, 3));
}

TEST_F(SetupMenus, StartingForcesAreListedOncePerCountry)
{
    h.typeOfGamePlaying = 2;
    for (const auto &[mode, troops] : {std::pair{mode::classic, "2,000,000"}, {mode::equalCountries, "100,000"}}) {
        h.selectedModeDone = mode;
        auto &screen = open<ListScreen>(To::showGameWorldStatistics);
        tick(2);
        ASSERT_EQ(screen.DataList.rows().size(), 50u);
        EXPECT_EQ(screen.DataList.rows()[china - 1].cells[0].value, troops);
        pressBackKey();
        EXPECT_EQ(openScreen(), "showGameMultiplayerCountriesSelect");
    }
    h.selectedModeDone = mode::equalCountries;
    const auto &rows = open<ListScreen>(To::showGameWorldStatistics).DataList.rows();
    tick(2);
    EXPECT_EQ(rows[china - 1].cells[0].value, "100,000");
    EXPECT_EQ(rows[bhutan - 1].cells[0].value, "100,000");
}

} // namespace

TEST(Achievements, HaveNamesAndPictures)
{
    const NamedTexts texts;
    EXPECT_EQ(achievementImage(8), "Sprites/drawable-xxxhdpi/multi_leader_8");
    EXPECT_EQ(achievementImage(0), "Sprites/drawable-xxxhdpi/multi_leader_15");
    EXPECT_EQ(achievementTextTitle(6), "???");
}
