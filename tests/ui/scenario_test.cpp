#include "state/scenario_record.h"
#include "ui/framework/pop_up.h"
#include "ui/hands.h"
#include "ui/machine.h"
#include "ui/scenario/group_editor.h"
#include "ui/scenario/showGameCustomScenarioMain.h"

namespace {

using namespace country;

/// Somebody who makes a scenario of his own on the way to a new game.
struct CustomScenarioSetup : testing::Test, Machine {
    Vantor_Handler &h() { return game->handler; }

    void press(std::initializer_list<const char *> names)
    {
        for (const char *name : names)
            player->press(name);
    }
    void openSetup()
    {
        if (player->screen() == "menuSelectLanguage")
            player->press("English");
        press({"Single player", "Start game"});
        if (player->screen() == "popSinglePlayerContinue")
            player->press("New game");
        press({"Country", "India", "Game mode", "Scenario"});
        if (player->screen() == "popActionInformation")
            player->pressNext();
        press({"Difficulty", "Easy"});
    }
    void openScenario()
    {
        press({h().gameScenario == 0 ? "Scenario, None" : "Scenario, Custom", "Custom scenario"});
        ASSERT_EQ(player->screen(), "showGameCustomScenarioMain");
    }
    /// Two alliances, a war and a country that is held. The next step leads through most of it.
    void makeScenario()
    {
        player->pressNext();
        press({"Number of alliances", "2 Alliances", "Choose the alliance type", "Alliance"});
        player->pressNext();
        press({"Japan", "Laos", "Nepal", "Laos"});
        player->pressEscape();
        press({"Choose the alliance type", "Peace treaty"});
        player->pressNext();
        press({"Laos", "Oman"});
        player->pressEscape();
        player->pressEscape();

        press({"Relations", "Number of relations", "+2 Relations", "Choose a target", "Pakistan", "Choose a relation",
               "At war", "Add a country", "Iran"});
        player->pressEscape();
        press({"Choose a target", "India", "Choose a relation", "Held by the target"});
        player->pressNext();
        press({"Bhutan"});
        player->pressEscape();
        player->pressEscape();
        ASSERT_EQ(player->screen(), "showGameCustomScenarioMain");
    }
    void startGame()
    {
        player->press("Start game");
        ASSERT_EQ(player->screen(), "popEnterGameMessage");
    }
    void expectTheWorldOfTheScenario()
    {
        EXPECT_EQ(relation(h(), japan, nepal), level::alliance);
        EXPECT_EQ(relation(h(), oman, laos), level::peace);
        EXPECT_EQ(relation(h(), iran, pakistan), level::war);
        EXPECT_EQ(relation(h(), japan, bhutan), 1000 + india);
    }
};

} // namespace

TEST_F(CustomScenarioSetup, isKeptInASlotAndPlayedAfterTheNextStart)
{
    startProgram();
    openSetup();
    openScenario();
    const auto &page = game->screens.get<showGameCustomScenarioMain>();
    EXPECT_FALSE(page.saveScenario.isEnabled()) << "nothing would replace what a slot holds";
    makeScenario();
    press({"Save scenario", "Empty slot, 3"});
    static_cast<PopUp *>(game->screens.active())->input.setValue("Two blocs, one war");
    player->pressNext();
    EXPECT_EQ(player->screen(), "showGameStartNewSinglePlayer");
    const std::string made = scenarioRecord(h());

    startProgram();
    openSetup();
    openScenario();
    press({"Load scenario", "Two blocs, one war"});
    EXPECT_EQ(scenarioRecord(h()), made);
    player->press("Custom scenario ready");
    startGame();
    expectTheWorldOfTheScenario();
}

TEST_F(CustomScenarioSetup, staysForThisGameWithoutBeingKeptAndIsGoneForTheNext)
{
    startProgram();
    openSetup();
    openScenario();
    makeScenario();
    const std::string made = scenarioRecord(h());
    player->pressEscape();
    openScenario();
    EXPECT_EQ(scenarioRecord(h()), made);
    player->pressEscape();
    startGame();
    expectTheWorldOfTheScenario();

    startProgram(); // the setup of the next game must not bring it back from anywhere
    openSetup();
    openScenario();
    EXPECT_EQ(h().alliancesNumber + h().relationsNumber, 0);
    makeScenario();
    player->pressEscape();
    player->pressEscape();
    player->pressEscape();
    openSetup();
    openScenario();
    EXPECT_EQ(h().alliancesNumber + h().relationsNumber, 0);
}

TEST_F(CustomScenarioSetup, saysSoWhenItCannotBeKept)
{
    startProgram();
    openSetup();
    openScenario();
    makeScenario();
    std::filesystem::create_directory(folder.path / "SaveQuorvant.json.new"); // the file would be written there
    press({"Save scenario", "Empty slot, 3", "Save"});
    EXPECT_EQ(player->screen(), "popErrorShow");
    player->pressNext();
    EXPECT_EQ(player->screen(), "showGameStartNewSinglePlayer");
}

struct GroupEditors : ScreenTest {
    Members &members = h.alliance[1].members;

    GroupEditors()
    {
        h.alliancesNumber = 1;
        h.allianceSetup = 1;
        h.typeFlagSelect = flagFor::alliance;
    }
};

TEST_F(GroupEditors, aDoublePressTakesOutOneCountryAndTheNextOneFillsItsPlace)
{
    members.fill({1, 2, 3, 4, 5, 6, 7});
    auto &editor = open<GroupEditor>(To::showGameAllianceMain);
    for (const int place : {4, 4, 6, 6})
        editor.DataList.pressPicture(0, place);
    EXPECT_EQ(members.count(), 5);
    members.add(50);
    EXPECT_EQ(members.places()[4], 50);
}

TEST_F(GroupEditors, areFilledAndEmptiedByKeysAlone)
{
    Hands hands(game, {1280, 720});
    const auto press = [&](Qt::Key key) {
        hands.press(key);
        hands.show(1);
    };
    press(Qt::Key_Shift);
    open(To::showGameAllianceSelectFlags);
    hands.look();
    for (int country = 1; country <= 30; ++country) {
        press(Qt::Key_Return);
        press(Qt::Key_Tab);
    }
    EXPECT_EQ(members.count(), 30) << "the grid stays open";
    press(Qt::Key_Escape);
    EXPECT_EQ(openScreen(), "showGameAllianceMain");
    hands.look();
    for (int presses = 0; presses < 50 && members.count() > 0; ++presses) {
        press(Qt::Key_Tab);
        if (std::string(hands.window.view().activeFocusItem()->metaObject()->className()).starts_with("GroupMember"))
            press(Qt::Key_Return);
    }
    EXPECT_EQ(members.count(), 0);
}

TEST_F(GroupEditors, outliveAGroupThatWasEdited)
{
    Hands hands(game);
    for (const auto &[groups, edited] : {std::pair(2, 2), {2, 1}, {1, 1}, {1, 0}}) {
        h.alliancesNumber = groups;
        h.allianceSetup = edited;
        open(To::showGameAllianceMain);
        hands.look();
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    }
}
