#include "ui/multiplayer/popConnectUser.h"
#include "ui/multiplayer/popMultiplayerCheckPlayerInfo.h"
#include "ui/multiplayer/showGameMultiplayerOnlineCountriesSelect.h"
#include "ui/multiplayer/showGameMultiplayerOnlineEndLobby.h"
#include "ui/multiplayer/showGameMultiplayerOnlineGameLobby.h"
#include "ui/multiplayer/showGameMultiplayerOnlineHistoryLobby.h"
#include "ui/multiplayer/showGameMultiplayerOnlineSettings.h"
#include "ui/multiplayer/showGameMultiplayerOnlineWorldsLobby.h"
#include "ui/multiplayer/world_facts.h"

#include "pages.h"
#include "state/amounts.h"
#include "state/rows.h"
#include "ui/framework/game_window.h"
#include "ui/framework/option_menu.h"
#include "ui/framework/pop_up.h"
#include "ui/hub/showGameMainScreen.h"
#include "ui/screen_test.h"
#include "ui/setup/setup_screen.h"
#include "ui/start/entry_screen.h"

using namespace testing;

namespace {

using namespace country;

using Entry = EntryScreen;
using Creation = SetupScreen;
using Worlds = showGameMultiplayerOnlineWorldsLobby;
using Countries = showGameMultiplayerOnlineCountriesSelect;
using Lobby = showGameMultiplayerOnlineGameLobby;

OnlineSettings settings()
{
    OnlineSettings settings = readOnlineSettings(assetPath("online.txt"));
    settings.server = "http://localhost";
    return settings;
}

/// A player in front of his own device.
struct Player : ScreenTest {
    bool isOffline;
    int questions = 0;

    Player(game_server::GameServer &server, const std::string &name, bool beginsOffline = false)
        : isOffline(beginsOffline)
    {
        platform.device = name;
        h.profile.nickname = name;
        game.online.settings = settings();
        platform.web = [this, &server](const std::string &page, const Form &form) {
            ++questions;
            return isOffline
                       ? WebReply{false, "offline"}
                       : WebReply{true, server.answer(page.substr(page.rfind('/') + 1), {form.begin(), form.end()})};
        };
        open(To::showGameStartMultiPlayerOnlineScreen);
        tick(5);
    }
    void TestBody() override {}

    template <class Type> Type &now() { return dynamic_cast<Type &>(*game.screens.active()); }
    /// Presses a row that begins so, or the button of a row with that text.
    void press(const List &list, const std::string &text)
    {
        for (int i = 0; i < list.rowCount(); ++i) {
            const Row &row = list.rows()[i];
            const bool isNamed = row.title.starts_with(text) || row.subject == text;
            if (isNamed && row.press)
                list.press(i);
            else if (!row.buttons.empty() && (isNamed || row.buttons[0].text == text))
                list.pressButton(i, 0);
            else
                continue;
            return tick(5);
        }
        ADD_FAILURE() << openScreen() << " has no " << text;
    }
    void choose(const std::string &option) { press(now<OptionMenu>().options, option); }
    void set(const std::string &rule, const std::string &option)
    {
        press(now<Creation>().choices, rule);
        choose(option);
    }
    void type(const std::string &text)
    {
        now<PopUp>().input.setValue(text);
        now<PopUp>().answerYes.press();
        tick(5);
    }
    std::string message() { return now<PopUp>().popMessage.text(); }
    void closeMessage()
    {
        ASSERT_EQ(openScreen(), "popErrorShow");
        now<PopUp>().answerYes.press();
        tick(5);
    }

    void createWorld(const std::string &password = "", const std::string &winCondition = "Last player remaining")
    {
        open(To::showGameStartMultiPlayerOnlineScreen);
        press(now<Entry>().choices, "Create a world");
        set("Human players", "Human players: 2");
        set("Computer aggressiveness", "Peaceful");
        set("Turn time", "6 hours");
        set("Win condition", winCondition);
        if (!password.empty()) {
            press(now<Creation>().choices, "Password");
            type(password);
        }
        now<Creation>().startGame.press();
        tick(5);
    }
    void join(const std::string &world = "Join")
    {
        open(To::showGameStartMultiPlayerOnlineScreen);
        press(now<Entry>().choices, "Join a world");
        press(now<Worlds>().DataList, world);
    }
    /// What was to be asked can't be, says so, and leads back to where it was tried.
    void expectOutOfReach(const std::string &backTo)
    {
        tick(5);
        ASSERT_EQ(openScreen(), "popErrorShow") << backTo;
        EXPECT_THAT(message(), HasSubstr("cannot be reached"));
        closeMessage();
        EXPECT_EQ(openScreen(), backTo);
        isOffline = false;
    }
    void useAccount(ConnectType type)
    {
        auto &form = open<popConnectUser>();
        form.connectType = type;
        form.email.setValue("ann@home.example");
        form.password.setValue("secret");
        form.connect.press();
        tick();
    }
    void takeCountry(const std::string &country)
    {
        press(now<Countries>().players, "Choose");
        choose(country);
    }
};

/// "Turn time: 6 hours", as the player reads it.
std::vector<std::string> read(const std::vector<Row> &facts)
{
    std::vector<std::string> lines;
    for (const Row &fact : facts)
        lines.push_back(fact.title + ": " + fact.cells[0].value);
    return lines;
}

struct OnlineWorlds : testing::Test {
    game_server::GameServer server{settings(), {}};
    Player ann{server, "Ann"}, bob{server, "Bob"};

    void startMatch(const std::string &winCondition = "Last player remaining")
    {
        ann.createWorld("", winCondition);
        ann.takeCountry("Japan");
        bob.join();
        bob.takeCountry("India");
        ann.now<Countries>().reload.press();
        ann.tick(5);
        ann.now<Countries>().startGame.press();
        ann.tick(20);
    }
    /// Who comes back to the match sees how it stands.
    static void comeBack(Player &player)
    {
        player.open(To::showGameStartMultiPlayerOnlineScreen);
        player.press(player.now<Entry>().choices, "Continue game");
        player.press(player.now<Worlds>().DataList, "World 1");
    }
    static void startTurn(Player &player)
    {
        player.press(player.now<Lobby>().players, "Start turn");
        ASSERT_EQ(player.openScreen(), "popEnterGameMessage");
    }
    static void endTurn(Player &player)
    {
        player.open(To::showGamePassTurn);
        player.tick(200);
    }
    /// By the way that the lobby offers: a surrender, or a draw.
    static void endMatch(Player &player, const std::string &way)
    {
        player.now<Lobby>().ending.press();
        ASSERT_EQ(player.openScreen(), way);
        player.now<PopUp>().answerYes.press();
        player.tick(5);
    }
};

} // namespace

TEST_F(ScreenTest, AWorldsFactsSayWhatWasChosen)
{
    game.language.setGlobalLanguageVariable(1);
    TblMultiplayerHistory world{
        .worldAIAggressiveness = 1, .worldTurnTime = 9, .worldWinConditions = 2, .worldPassword = 1};
    EXPECT_THAT(read(worldFacts(world)),
                ElementsAre("Computer aggressiveness: Peaceful", "Turn time: 6 hours",
                            "Win condition: Countries to conquer: 5", "Nuclear, biological, chemical warheads: Allowed",
                            "United Nations: Active", "Password: Active"));
    world = {.worldTurnTime = 12,
             .worldScenario = 1,
             .worldWinConditions = 7,
             .worldRemoveWMD = 2,
             .worldRemoveUnitedNations = 2,
             .gameStarted = 1};
    EXPECT_THAT(read(worldFacts(world)),
                IsSupersetOf({"Turn time: 2 days", "Win condition: Months: 24 - highest score wins",
                              "United Nations: Inactive"}));
    EXPECT_THAT(read(worldFacts(world)), Each(Not(StartsWith("Password"))));
}

TEST_F(OnlineWorlds, TwoPlayersMeetAndStartAMatch)
{
    ann.createWorld("tea");
    ASSERT_EQ(ann.openScreen(), "showGameMultiplayerOnlineCountriesSelect");
    EXPECT_FALSE(ann.now<Countries>().startGame.isVisible());

    bob.join();
    ASSERT_EQ(bob.openScreen(), "popMultiplayerJoinWorldWithPassword");
    bob.type("coffee");
    EXPECT_THAT(bob.message(), HasSubstr("password"));
    bob.closeMessage();
    bob.press(bob.now<Worlds>().DataList, "Join");
    bob.type("tea");
    ASSERT_EQ(bob.openScreen(), "showGameMultiplayerOnlineCountriesSelect");

    // Both want Japan; who asks second must choose again.
    bob.press(bob.now<Countries>().players, "Choose");
    ann.takeCountry("Japan");
    EXPECT_EQ(ann.h.countrySelect[1], japan);
    bob.choose("Japan");
    EXPECT_THAT(bob.message(), HasSubstr("taken"));
    bob.closeMessage();
    bob.takeCountry("India");
    EXPECT_FALSE(bob.now<Countries>().startGame.isVisible()) << "only the creator starts";

    // Ann still sees the world without Bob.
    ann.now<Countries>().reload.press();
    ann.tick(5);
    ann.now<Countries>().startGame.press();
    ann.tick(20);
    EXPECT_EQ(ann.openScreen(), "showGameMultiplayerOnlineGameLobby");
    bob.now<Countries>().reload.press();
    bob.tick(20);
    EXPECT_EQ(bob.openScreen(), "showGameMultiplayerOnlineGameLobby");
    EXPECT_EQ(ann.game.saves.SaveOnline(), bob.game.saves.SaveOnline());
    EXPECT_EQ(bob.h.onlineWorld.slots[2].playerID, bob.h.uID);

    bob.open(To::showGameStartMultiPlayerOnlineScreen);
    bob.tick(5);
    EXPECT_EQ(bob.now<Entry>().choices.rows()[0].titleRole, Role::Next) << "his match, no longer a world to join";
}

TEST_F(OnlineWorlds, TheNextWorldBeginsAnew)
{
    startMatch();
    Vantor_Handler &h = ann.h;
    h.custom[setting::unlimitedMoney] = 1;
    h.updateSandBoxInformation();
    change(h, japan, [](Country &country) { country.TurnPass = 30; });

    ann.createWorld();
    bob.join();
    bob.takeCountry("India");
    ann.join("World 2");
    ann.takeCountry("China");
    ann.now<Countries>().startGame.press();
    ann.tick(20);
    EXPECT_EQ(ann.openScreen(), "showGameMultiplayerOnlineGameLobby");
    EXPECT_EQ(h.db.verifyPlayingGame(), countries);
    EXPECT_EQ(countryOf(h, japan).TurnPass, 1);
    h.getSandboxInformation();
    EXPECT_EQ(h.custom[setting::unlimitedMoney], 0);
}

TEST_F(OnlineWorlds, WithoutTheServerEveryPageSaysSoAndGoesOn)
{
    // The way in. The server must know a player before anything else.
    Player carl(server, "Carl", true);
    carl.expectOutOfReach("showGameStartMultiPlayerOnlineScreen");
    EXPECT_EQ(carl.h.uID, 0);
    carl.press(carl.now<Entry>().choices, "Join a world");
    EXPECT_GT(carl.h.uID, 0);
    EXPECT_EQ(carl.openScreen(), "showGameMultiplayerOnlineWorldsLobby");

    // Creating a world loses no choice.
    ann.createWorld();
    ann.pressBackKey();
    ann.press(ann.now<Entry>().choices, "Create a world");
    ann.set("Human players", "Human players: 2");
    ann.set("Turn time", "6 hours");
    ann.set("Win condition", "Last player remaining");
    ann.isOffline = true;
    ann.now<Creation>().startGame.press();
    ann.expectOutOfReach("showGameMultiplayerOnlineCreateWorld");
    ann.now<Creation>().startGame.press();
    ann.tick(5);
    ASSERT_EQ(ann.openScreen(), "showGameMultiplayerOnlineCountriesSelect");

    // Joining
    bob.press(bob.now<Entry>().choices, "Join a world");
    bob.isOffline = true;
    bob.press(bob.now<Worlds>().DataList, "Join");
    bob.expectOutOfReach("showGameMultiplayerOnlineWorldsLobby");
    bob.now<Worlds>().search.press();
    bob.isOffline = true;
    bob.choose("Worlds looking for players");
    bob.expectOutOfReach("menuSelectMultiplayerSearchWorldsOptions");
    bob.choose("Search by number of players");
    bob.isOffline = true;
    bob.choose("Human players: 2");
    ASSERT_EQ(bob.openScreen(), "popErrorShow");
    bob.pressBackKey();
    ASSERT_EQ(bob.openScreen(), "menuSelectHumanSelection") << "there is no map to go to";
    bob.isOffline = false;
    bob.pressBackKey();
    bob.now<Worlds>().search.press();
    bob.choose("Search by world number");
    bob.isOffline = true;
    bob.type("2");
    bob.expectOutOfReach("popMultiplayerSearchByWorldID");
    EXPECT_EQ(bob.now<PopUp>().input.value(), "2");
    bob.type("2");
    bob.press(bob.now<Worlds>().DataList, "World 2");

    // In the world: a choice that got lost can be made again.
    bob.isOffline = true;
    bob.takeCountry("India");
    bob.expectOutOfReach("showGameMultiplayerOnlineCountriesSelect");
    bob.takeCountry("India");
    ann.takeCountry("Japan");
    ann.isOffline = true;
    ann.now<Countries>().reload.press();
    ann.expectOutOfReach("showGameMultiplayerOnlineCountriesSelect");
    bob.now<Countries>().worldOptions.press();
    bob.isOffline = true;
    bob.now<PopUp>().answerYes.press();
    bob.expectOutOfReach("popMultiplayerLeaveWorld");
    bob.pressBackKey();

    // The start leads out, and works from there.
    ann.now<Countries>().reload.press();
    ann.tick(5);
    ann.isOffline = true;
    ann.now<Countries>().startGame.press();
    ann.expectOutOfReach("showGameStartMultiPlayerOnlineScreen");
    ann.press(ann.now<Entry>().choices, "Continue game");
    ann.press(ann.now<Worlds>().DataList, "World 2");
    ann.now<Countries>().startGame.press();
    ann.tick(20);
    EXPECT_EQ(ann.openScreen(), "showGameMultiplayerOnlineGameLobby");
}

TEST_F(OnlineWorlds, AWorldNeedsItsRules)
{
    ann.press(ann.now<Entry>().choices, "Create a world");
    Vantor_Handler &h = ann.h;
    const auto valid = [&h] {
        h.playersPlaying = 8;
        h.AIPlayersSelect = 42;
        h.custom[setting::aggressiveness] = 6;
        h.selectedTurnTime = 17;
        h.selectedWinConditions = 15;
    };
    const struct {
        const char *sentence;
        std::function<void()> spoil;
    } cases[] = {
        {"numbers do not fit", [&] { h.playersPlaying = 0; }},
        {"numbers do not fit", [&] { h.AIPlayersSelect = 43; }},
        {"aggressiveness first", [&] { h.custom[setting::aggressiveness] = 7; }},
        {"turn time first", [&] { h.selectedTurnTime = 18; }},
        {"win condition first", [&] { h.selectedWinConditions = 0; }},
    };
    const int before = ann.questions;
    for (const auto &[sentence, spoil] : cases) {
        valid();
        spoil();
        ann.now<Creation>().startGame.press();
        EXPECT_THAT(ann.message(), HasSubstr(sentence));
        ann.closeMessage();
    }
    EXPECT_EQ(ann.questions, before);
    valid();
    ann.now<Creation>().startGame.press();
    ann.tick(5);
    EXPECT_EQ(ann.openScreen(), "showGameMultiplayerOnlineCountriesSelect");
}

TEST_F(OnlineWorlds, TheListRemembersWhatWasAskedFor)
{
    const auto shown = [this] { return bob.now<Worlds>().title.text() + ": " + bob.now<Worlds>().emptyText.text(); };
    bob.press(bob.now<Entry>().choices, "Continue game");
    EXPECT_THAT(shown(), StartsWith("Your worlds: You have not joined"));
    bob.now<Worlds>().search.press();
    bob.pressBackKey();
    EXPECT_THAT(shown(), StartsWith("Your worlds: You have not joined"));
    bob.now<Worlds>().search.press();
    bob.choose("Search by world number");
    bob.type("no number");
    EXPECT_EQ(bob.openScreen(), "popMultiplayerSearchByWorldID");
    bob.type("77");
    EXPECT_THAT(shown(), HasSubstr("No such world"));
    bob.now<Worlds>().search.press();
    bob.choose("Search by turn time");
    bob.choose("6 hours");
    EXPECT_THAT(shown(), HasSubstr("Change the search"));
    EXPECT_EQ(bob.h.selectedTurnTime, 0) << "a search chooses nothing for a new world";

    ann.createWorld();
    ann.createWorld();
    bob.join("World 1");
    bob.open(To::showGameStartMultiPlayerOnlineScreen);
    bob.press(bob.now<Entry>().choices, "Join a world");
    const auto &rows = bob.now<Worlds>().DataList.rows();
    ASSERT_EQ(rows.size(), 2u);
    EXPECT_EQ(rows[0].title + " " + rows[0].buttons[0].text, "World 2 Join");
    EXPECT_EQ(rows[1].title + " " + rows[1].buttons[0].text, "World 1 Play") << "full, but his own";
}

TEST_F(OnlineWorlds, OfTwoPlayersWithOneCountryTheFirstKeepsIt)
{
    ann.createWorld();
    bob.join();
    for (int slot = 1; slot <= 2; ++slot)
        bob.h.countrySelect[slot] = bob.h.onlineWorld.slots[slot].countrySelect = japan;
    bob.open(To::showGameMultiplayerOnlineCountriesSelect);
    EXPECT_EQ(bob.h.onlineWorld.slots[1].countrySelect, japan);
    EXPECT_EQ(bob.h.countrySelect[2], 0);
    bob.takeCountry("India"); // he can choose again
    EXPECT_GT(bob.h.countrySelect[2], 0);
}

TEST_F(OnlineWorlds, ATouchAsksHowThingsStandEveryHalfMinute)
{
    ann.createWorld();
    ann.join("World 1");
    const auto questionsAfter = [this](int frames) {
        ann.tick(frames);
        const int before = ann.questions;
        ann.game.frames.keys.press(Key::Touch);
        ann.tick(3);
        return ann.questions - before;
    };
    EXPECT_EQ(questionsAfter(60), 0);
    EXPECT_EQ(questionsAfter(30 * 60), 1);
    EXPECT_EQ(questionsAfter(60), 0);
    for (int i = 0; i < 20; ++i) {
        ann.now<Countries>().reload.press();
        ann.tick(2);
    }
    EXPECT_FALSE(ann.now<Countries>().reload.isEnabled()) << "eleven in all";
}

TEST_F(OnlineWorlds, WhoWasRemovedLearnsIt)
{
    ann.createWorld();
    bob.join();
    ann.now<Countries>().reload.press();
    ann.tick(5);
    ann.now<Countries>().players.pressButton(1, 0);
    ann.tick(5);
    EXPECT_EQ(ann.h.onlineWorld.slots[2].playerID, 0);
    bob.now<Countries>().reload.press();
    bob.tick(5);
    EXPECT_THAT(bob.message(), StartsWith("You were removed"));
    bob.closeMessage();
    EXPECT_EQ(bob.openScreen(), "showGameStartMultiPlayerOnlineScreen");

    ann.now<Countries>().worldOptions.press();
    ann.now<PopUp>().answerYes.press();
    ann.tick(5);
    EXPECT_EQ(ann.openScreen(), "showGameStartMultiPlayerOnlineScreen");
    ann.press(ann.now<Entry>().choices, "Continue game");
    EXPECT_EQ(ann.now<Worlds>().DataList.rowCount(), 0);
}

TEST_F(OnlineWorlds, APlayersCardLeadsBackAndMakesFriends)
{
    ann.createWorld();
    bob.join();
    bob.now<Countries>().players.pressPicture(0, 1);
    auto &card = bob.now<popMultiplayerCheckPlayerInfo>();
    EXPECT_EQ(card.title.text(), "Player profile: Ann");
    card.help.press();
    bob.pressBackKey();
    card.sendFriendRequest.press();
    bob.tick(5);
    EXPECT_THAT(read(card.popMessage.rows()), Contains("Friendship: Request sent"));
    EXPECT_FALSE(card.sendFriendRequest.isVisible());
    card.back.press();
    ASSERT_EQ(bob.openScreen(), "showGameMultiplayerOnlineCountriesSelect");
    bob.now<Countries>().players.pressPicture(0, 1);
    EXPECT_FALSE(card.sendFriendRequest.isVisible()) << "it was just sent";
    EXPECT_THAT(read(card.popMessage.rows()), Not(Contains(StartsWith("Home country")))) << "nobody has set one";
}

TEST_F(OnlineWorlds, NotificationsCanBeReloadedUntilTheAddressIsConfirmed)
{
    auto &address = ann.open<PopUp>(To::popMultiplayerContactAllow);
    address.input.setValue("ann@home.example");
    address.answerYes.press();
    ann.tick(5);
    ASSERT_EQ(ann.openScreen(), "menuSelectMultiplayerNotifications");
    ann.choose("When my turn starts");
    EXPECT_THAT(ann.message(), HasSubstr("reload this page"));
    ann.closeMessage();
    ann.choose("Reload");
    ann.choose("When my turn starts");
    EXPECT_EQ(ann.openScreen(), "menuSelectMultiplayerNotifications");
}

TEST_F(OnlineWorlds, ANewVersionIsToldOnce)
{
    ann.h.gameVersion = "4.0";
    ann.tick();
    EXPECT_EQ(ann.openScreen(), "showGameStartMultiPlayerOnlineScreen") << "there is nowhere to get it";
    ann.game.links["store"] = "https://store";
    ann.tick();
    ASSERT_EQ(ann.openScreen(), "popUpdateGame");
    ann.now<PopUp>().answerYes.press();
    EXPECT_THAT(ann.platform.links, ElementsAre("https://store"));
    ann.open(To::showGameStartMultiPlayerOnlineScreen);
    ann.tick(2);
    EXPECT_EQ(ann.openScreen(), "showGameStartMultiPlayerOnlineScreen");
}

TEST_F(OnlineWorlds, TheGameOfOnesOwnOutlivesTheMatch)
{
    ann.startGame(thailand);
    ann.open(To::showGameStartMultiPlayerScreenNew);
    ann.press(ann.now<Entry>().choices, "Online");
    startMatch();
    EXPECT_EQ(countryOf(ann.h, japan).IsPlayer, 1);

    ann.game.saves.Save(); // as the window does when it is closed
    SaveManager saves(ann.folder.path);
    Vantor_Handler afterRestart(saves);
    EXPECT_EQ(countryOf(afterRestart, japan).IsPlayer, 0);
    EXPECT_EQ(countryOf(afterRestart, thailand).IsPlayer, 1);
}

TEST_F(OnlineWorlds, WhoHasDeletedHisGameDataPlaysOn)
{
    startMatch();
    ann.game.saves.PlayerSettings().win = 1;
    ann.open<PopUp>(To::popClearGameCache).answerYes.press();
    ann.startGame(thailand);
    ann.h.getTokensInformation();
    ann.open(To::showGameStartMultiPlayerScreenNew);
    ann.press(ann.now<Entry>().choices, "Online");
    comeBack(ann);
    startTurn(ann);

    ann.open(To::menuConnectAccount);
    ann.choose("Load a linked profile");
    EXPECT_THAT(ann.now<popConnectUser>().messageAccount.text(), HasSubstr("is lost unless it is linked"));
}

TEST_F(OnlineWorlds, WhoWaitsSeesWhatTheOthersDo)
{
    constexpr int aMoment = 11 * 60;
    ann.createWorld();
    bob.join();
    bob.takeCountry("India");
    ann.takeCountry("Japan");
    ann.tick(aMoment);
    ann.now<Countries>().startGame.press();
    ann.tick(20);
    bob.tick(aMoment);
    ASSERT_EQ(bob.openScreen(), "showGameMultiplayerOnlineGameLobby");
    EXPECT_EQ(bob.now<Lobby>().status.text(), "Waiting for Ann.");
    EXPECT_EQ(bob.now<Lobby>().longestTurn.text(), "A player is out after: 18 hours");

    ASSERT_NO_FATAL_FAILURE(startTurn(ann));
    endTurn(ann);
    bob.isOffline = true;
    bob.tick(aMoment);
    EXPECT_THAT(bob.now<Lobby>().status.text(), HasSubstr("cannot be reached"));
    bob.isOffline = false;
    bob.tick(aMoment);
    EXPECT_EQ(bob.now<Lobby>().title.property("spoken").toString(), "Online: Lobby · India · Playing");
    startTurn(bob);
}

TEST_F(OnlineWorlds, WhoWasAwayForAWholeMatchSeesHowItEnded)
{
    startMatch();
    ASSERT_NO_FATAL_FAILURE(startTurn(ann));
    endTurn(ann);
    server.clock = [] { return 19 * 60 * 60; };
    ann.tick(11 * 60);
    bob.tick(11 * 60); // the first ones since he has chosen his country
    EXPECT_EQ(bob.openScreen(), "showGameMultiplayerOnlineEndLobby");
}

TEST_F(OnlineWorlds, WhoChangesHisCountryJustBeforeTheStartLeadsTheNewOne)
{
    ann.createWorld();
    ann.takeCountry("Japan");
    bob.join();
    bob.takeCountry("India");
    ann.now<Countries>().reload.press();
    ann.tick(5);
    bob.now<Countries>().worldOptions.press();
    bob.now<PopUp>().answerYes.press();
    bob.tick(5);
    bob.join();
    bob.takeCountry("Thailand");
    ann.now<Countries>().startGame.press(); // she still sees India
    ann.tick(20);
    comeBack(bob);
    EXPECT_EQ(countryOf(bob.h, thailand).IsPlayer, 2);
}

TEST_F(OnlineWorlds, WhoHasLedAnotherCountryForMonthsKeepsIt)
{
    startMatch();
    ASSERT_NO_FATAL_FAILURE(startTurn(ann));
    endTurn(ann);
    comeBack(bob);
    ASSERT_NO_FATAL_FAILURE(startTurn(bob));
    change(bob.h, india, [](Country &chosenLast) { chosenLast.IsPlayer = 0; }); // as in a match of an older version
    change(bob.h, thailand, [](Country &led) { led.IsPlayer = 2; });
    endTurn(bob);
    comeBack(bob);
    EXPECT_EQ(countryOf(bob.h, thailand).IsPlayer, 2);
}

TEST_F(OnlineWorlds, ATurnLeftHalfWayGoesOn)
{
    startMatch();
    for (const To wayOut : {To::showGameMainScreen, To::showGameSettings}) {
        ASSERT_NO_FATAL_FAILURE(startTurn(ann));
        change(ann.h, japan, [](Country &country) { country.Money += 7; });
        const auto money = countryOf(ann.h, japan).Money;
        ann.pressBackKey();
        if (wayOut == To::showGameSettings) {
            ann.open(To::menuSelectMain);
            ann.choose("Settings");
        }
        ann.pressBackKey();
        ASSERT_EQ(ann.openScreen(), "showGameStartScreen");
        ann.open(To::showGameStartMultiPlayerScreenNew);
        ann.press(ann.now<Entry>().choices, "Online");
        comeBack(ann);
        EXPECT_EQ(countryOf(ann.h, japan).Money, money);
    }
    ASSERT_NO_FATAL_FAILURE(startTurn(ann));
    endTurn(ann);
    comeBack(bob);
    startTurn(bob);
}

TEST_F(OnlineWorlds, WhoQuitsWithATurnOnItsWayIsAskedFirst)
{
    startMatch();
    ASSERT_NO_FATAL_FAILURE(startTurn(ann));
    GameWindow window(ann.game);
    window.view().show();
    ann.isOffline = true;
    endTurn(ann);
    EXPECT_FALSE(window.view().close());
    EXPECT_THAT(ann.message(), HasSubstr("on its way"));
    ann.now<PopUp>().answerNo.press();
    ann.isOffline = false;
    ann.tick(6 * 60);
    EXPECT_TRUE(window.view().close()) << "it has arrived";
}

TEST_F(OnlineWorlds, WhoHasFallenPassesHisTurnToo)
{
    startMatch();
    ASSERT_NO_FATAL_FAILURE(startTurn(ann));
    change(ann.h, japan, [](Country &country) { country.Civilians = 0; });
    ann.pressBackKey();
    ASSERT_EQ(ann.openScreen(), "showGameEnd");
    ann.pressBackKey();
    ann.tick(200);
    EXPECT_EQ(ann.openScreen(), "showGameMultiplayerOnlineEndLobby");
    EXPECT_EQ(ann.h.playerStatus[2], fate::winner) << "Bob is the last one";
}

TEST_F(OnlineWorlds, ANicknameThatIsTakenCanBeChangedAtOnce)
{
    auto &name = bob.open<PopUp>(To::popMultiplayerUpdateNickname);
    bob.type("Ann");
    EXPECT_THAT(name.popMessage.text(), HasSubstr("taken"));
    EXPECT_FALSE(name.answerYes.isEnabled()) << "the same again";
    name.input.setValue("Bobby");
    bob.tick();
    bob.type("Bobby");
    EXPECT_EQ(bob.h.profile.nickname, "Bobby");
    bob.type("Bobo");
    EXPECT_EQ(bob.h.profile.nickname, "Bobby") << "one a visit";
}

TEST_F(OnlineWorlds, AMatchIsPlayedToItsEnd)
{
    startMatch();
    const auto passes = [&](Player &player, const char *month) {
        SCOPED_TRACE(player.h.profile.nickname + month);
        comeBack(player);
        ASSERT_NO_FATAL_FAILURE(startTurn(player));
        endTurn(player);
        ASSERT_EQ(player.openScreen(), "showGameMultiplayerOnlineGameLobby");
        EXPECT_EQ(player.game.online.worldOnItsWay(), 0);
    };
    ASSERT_NO_FATAL_FAILURE(passes(ann, " 1"));
    ASSERT_NO_FATAL_FAILURE(passes(bob, " 1"));
    EXPECT_EQ(bob.h.gameTurnNumber, 2);
    ASSERT_NO_FATAL_FAILURE(passes(ann, " 2"));

    // A surrender that gets lost can be repeated. It ends the match, for only Ann is left.
    bob.isOffline = true;
    bob.now<Lobby>().ending.press();
    bob.now<PopUp>().answerYes.press();
    bob.expectOutOfReach("popMultiplayerSurrender");
    EXPECT_EQ(bob.h.playerStatus[2], fate::playing);
    bob.now<PopUp>().answerYes.press();
    bob.tick(5);
    EXPECT_EQ(bob.openScreen(), "showGameStartMultiPlayerOnlineScreen");

    comeBack(bob);
    EXPECT_FALSE(bob.now<Lobby>().ending.isVisible()) << "a draw would take Ann the victory";
    comeBack(ann);
    ASSERT_EQ(ann.openScreen(), "showGameMultiplayerOnlineEndLobby") << "without another turn";
    EXPECT_FALSE(ann.now<showGameMultiplayerOnlineEndLobby>().aboutStar.isVisible());
    ann.tick();
    EXPECT_EQ(ann.h.profile.playerWins, 1);
    bob.open(To::showGameMultiplayerOnlineSettings);
    bob.tick(5);
    EXPECT_THAT(read(bob.now<showGameMultiplayerOnlineSettings>().profile.rows()), Contains("Losses: 1"))
        << "it has ended while he was elsewhere";
    for (Player *player : {&ann, &bob}) {
        player->open(To::showGameMultiplayerOnlineHistoryLobby);
        player->tick(5);
        const auto &worlds = player->now<showGameMultiplayerOnlineHistoryLobby>().DataList;
        ASSERT_EQ(worlds.rowCount(), 1);
        EXPECT_EQ(worlds.rows()[0].cells[0].value, player == &ann ? "Won" : "Lost");
        worlds.press(0);
        ASSERT_EQ(player->openScreen(), "showGameMultiplayerOnlineEndLobby");
        EXPECT_EQ(player->now<showGameMultiplayerOnlineEndLobby>().outcome.text(),
                  player == &ann ? "You have won the match." : "Ann has won the match.");
        player->pressBackKey();
        EXPECT_EQ(player->openScreen(), "showGameMultiplayerOnlineHistoryLobby");
    }
}

TEST_F(OnlineWorlds, WhoIsLeftAloneCanPlayOnForAnotherVictoryOrCallADraw)
{
    startMatch("Countries to conquer: 3");
    comeBack(bob);
    ASSERT_NO_FATAL_FAILURE(endMatch(bob, "popMultiplayerSurrender"));
    comeBack(bob);
    EXPECT_FALSE(bob.now<Lobby>().ending.isVisible()) << "he is out";
    comeBack(ann);
    ASSERT_NO_FATAL_FAILURE(startTurn(ann));
    endTurn(ann);
    ASSERT_NO_FATAL_FAILURE(endMatch(ann, "popMultiplayerCallDraw"));
    EXPECT_EQ(ann.openScreen(), "showGameMultiplayerOnlineEndLobby");
    EXPECT_EQ(ann.h.profile.playerDraws, 1);
}

TEST_F(OnlineWorlds, AfterADrawTheStandingsAreTheSameForAll)
{
    startMatch("Countries to conquer: 3");
    ASSERT_NO_FATAL_FAILURE(startTurn(ann));
    change(ann.h, japan, [](Country &country) { country.Civilians += 7; });
    ann.pressBackKey();
    ann.pressBackKey();
    comeBack(bob);
    ASSERT_NO_FATAL_FAILURE(endMatch(bob, "popMultiplayerSurrender"));
    comeBack(bob);
    comeBack(ann); // to her orders
    ASSERT_NO_FATAL_FAILURE(endMatch(ann, "popMultiplayerCallDraw"));
    bob.tick(11 * 60);
    const auto civilians = [](Player &player) {
        return player.now<showGameMultiplayerOnlineEndLobby>().players.rows()[0].cells[2].value;
    };
    EXPECT_EQ(civilians(ann), civilians(bob));
    EXPECT_FALSE(exists(ann.folder.path / ("OnlineTurn-1-" + std::to_string(ann.h.uID))));
}

TEST_F(OnlineWorlds, WhoHasASecondTurnInAMonthIsToldWhy)
{
    startMatch("Countries to conquer: 3");
    ASSERT_NO_FATAL_FAILURE(startTurn(ann));
    endTurn(ann);
    comeBack(bob);
    ASSERT_NO_FATAL_FAILURE(endMatch(bob, "popMultiplayerSurrender"));
    comeBack(ann);
    const Label &status = ann.now<Lobby>().status;
    EXPECT_THAT(status.text(), HasSubstr("second turn"));
    ASSERT_NO_FATAL_FAILURE(startTurn(ann));
    endTurn(ann);
    EXPECT_EQ(status.text(), "") << "the next month has begun";
}

TEST_F(OnlineWorlds, AVictoryIsToldByWhoeverSeesItFirst)
{
    startMatch("Countries to conquer: 3");
    ASSERT_NO_FATAL_FAILURE(startTurn(ann));
    for (const int country : {china, thailand, pakistan})
        markLost(ann.h, country, Map::ConquerCountry(india));
    ann.h.onlineWorld.worldWinConditions = Multiplayer::lastPlayerIn; // as if her device ended before it tells of Bob's
    endTurn(ann);
    ASSERT_EQ(ann.openScreen(), "showGameMultiplayerOnlineEndLobby");
    EXPECT_EQ(ann.h.playerStatus[2], fate::winner);
    const auto winnerHas = [this] { return ann.now<showGameMultiplayerOnlineEndLobby>().players.rows()[0].cells; };
    EXPECT_THAT(winnerHas()[1].value, HasSubstr(getFormatedAmount(landOf(ann.h, india))));
    EXPECT_EQ(winnerHas()[3].value, "4");
    ann.open(To::showGameMultiplayerOnlineHistoryLobby);
    ann.tick(5);
    ann.now<showGameMultiplayerOnlineHistoryLobby>().DataList.press(0);
    EXPECT_EQ(winnerHas()[1].value, "4") << "in the history, too";
}

TEST_F(OnlineWorlds, WhoCouldStartHisTurnStillSeesWhatHappens)
{
    startMatch();
    ann.tick(60);
    comeBack(bob);
    ASSERT_NO_FATAL_FAILURE(endMatch(bob, "popMultiplayerSurrender"));
    ann.tick(11 * 60);
    EXPECT_EQ(ann.openScreen(), "showGameMultiplayerOnlineEndLobby");
}

TEST_F(OnlineWorlds, ATurnCanBeStartedWhileTheLobbyLooksAndIsLeftInPeace)
{
    startMatch();
    ann.h.gamePlayTime = 0;
    ann.open<Lobby>(To::showGameMultiplayerOnlineGameLobby).players.pressButton(0, 0);
    ann.tick(5);
    ASSERT_EQ(ann.openScreen(), "popEnterGameMessage");
    const int before = ann.questions;
    ann.tick(30 * 60);
    EXPECT_EQ(ann.questions, before);
}

TEST_F(OnlineWorlds, ATurnThatWasPlayedOnAnotherDeviceIsNotBegunAgain)
{
    Player phone(server, "Phone");
    ann.useAccount(ConnectType::link);
    phone.useAccount(ConnectType::load);
    startMatch();
    comeBack(phone); // while Ann's computer sleeps in the lobby
    ASSERT_NO_FATAL_FAILURE(startTurn(phone));
    endTurn(phone);
    ann.press(ann.now<Lobby>().players, "Start turn");
    ASSERT_EQ(ann.openScreen(), "showGameMultiplayerOnlineGameLobby");
    EXPECT_EQ(ann.now<Lobby>().status.text(), "Waiting for Bob.");

    comeBack(bob);
    bob.isOffline = true;
    startTurn(bob); // nobody need be reached for that
}

TEST_F(OnlineWorlds, ASilentServerHoldsUpNoTurn)
{
    startMatch();
    for (const int seconds : {4, 2}) {
        ann.now<Lobby>().players.pressButton(0, 0); // however often
        ann.platform.dropAnswers();
        ann.tick(seconds * 60);
    }
    EXPECT_EQ(ann.openScreen(), "popEnterGameMessage");
}

TEST_F(OnlineWorlds, WhoPlaysSeesHowLongHisTurnMayStillLast)
{
    startMatch();
    ASSERT_NO_FATAL_FAILURE(startTurn(ann));
    const Label &left = ann.open<showGameMainScreen>().mTimeLeft;
    EXPECT_THAT(left.text(), StartsWith("05:59:5"));
    EXPECT_EQ(left.currentRole(), Role::Caption);
    ann.h.gamePlayTime = 0;
    ann.tick(2);
    EXPECT_EQ(left.text(), "00:00:00");
    EXPECT_EQ(left.currentRole(), Role::Danger);

    ann.startGame(thailand);
    ann.open(To::showGameMainScreen);
    EXPECT_FALSE(left.isVisible()) << "alone there is no hurry";
}

TEST_F(OnlineWorlds, WhoThinksTooLongIsTold)
{
    startMatch("Countries to conquer: 3");
    ASSERT_NO_FATAL_FAILURE(startTurn(ann));
    server.clock = [] { return 19 * 60 * 60; };
    comeBack(bob);
    EXPECT_TRUE(bob.now<Lobby>().players.rows()[1].marked) << "he waits no longer";
    endTurn(ann);
    ASSERT_EQ(ann.openScreen(), "popErrorShow");
    EXPECT_THAT(ann.message(), HasSubstr("your turn"));
    ann.closeMessage();
    ASSERT_EQ(ann.openScreen(), "showGameMultiplayerOnlineGameLobby");
    EXPECT_THAT(ann.now<Lobby>().players.rows()[0].detail, EndsWith("took too long for a turn"));

    markLost(ann.h, japan, Map::ConquerCountry(china));
    EXPECT_THAT(ann.open<Lobby>(To::showGameMultiplayerOnlineGameLobby).players.rows()[0].detail,
                EndsWith("took too long for a turn\nConquered by China"));
}

TEST_F(OnlineWorlds, TheStandingsSayWhyAPlayerIsOut)
{
    startMatch();
    server.clock = [] { return 19 * 60 * 60; };
    comeBack(bob);
    ASSERT_EQ(bob.openScreen(), "showGameMultiplayerOnlineEndLobby");
    EXPECT_EQ(bob.now<showGameMultiplayerOnlineEndLobby>().players.rows()[1].cells[0].value, "Lost*");
    EXPECT_EQ(bob.now<showGameMultiplayerOnlineEndLobby>().aboutStar.text(), "* Out: took too long for a turn");
}

TEST_F(OnlineWorlds, WhoHasLoadedAProfilePlaysAsThatPlayer)
{
    ann.useAccount(ConnectType::link);
    bob.useAccount(ConnectType::load);
    bob.isOffline = true; // before he has heard who he is now
    bob.tick(5);
    EXPECT_NE(bob.h.uID, ann.h.uID);
    bob.isOffline = false;
    bob.open(To::showGameStartMultiPlayerOnlineScreen);
    bob.tick(5);
    EXPECT_EQ(bob.h.uID, ann.h.uID);
    EXPECT_EQ(bob.h.profile.nickname, "Ann");
}

TEST_F(OnlineWorlds, WhoNeverHeardThatAProfileWasLoadedPlaysAsThatPlayer)
{
    ann.useAccount(ConnectType::link);
    const auto server = bob.platform.web;
    bob.platform.web = [&](const std::string &page, const Form &form) {
        server(page, form);
        return WebReply{false, "lost"};
    };
    bob.useAccount(ConnectType::load);
    bob.platform.web = server;
    bob.open(To::showGameStartMultiPlayerOnlineScreen);
    bob.tick(5);
    EXPECT_EQ(bob.h.uID, ann.h.uID);
}

TEST_F(OnlineWorlds, ACodeThatWasSentBeforeCanBeTyped)
{
    constexpr const char *sentBefore = R"({"success":4})";
    ann.platform.web = [](const std::string &, const Form &) { return WebReply{true, sentBefore}; };
    auto &form = ann.open<popConnectUser>();
    form.connectType = ConnectType::askForCode;
    form.connect.press();
    ann.tick(5);
    EXPECT_THAT(form.messageAccount.text(), HasSubstr("Enter it here"));
    EXPECT_TRUE(form.code.isVisible());
}
