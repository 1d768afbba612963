#include "state/scenario_record.h"
#include "ui/machine.h"
#include "ui/scenario/group_editor.h"
#include "ui/scenario/showGameAllianceSelectFlags.h"

using testing::HasSubstr;

namespace {

constexpr int india = 12, japan = 18, pakistan = 31;

/// Somebody who makes a scenario of his own on the way to a new game.
struct ScenarioEditor : testing::Test, Machine {
    Vantor_Handler &h() { return game->handler; }

    void openEditor()
    {
        player->press("Single player");
        player->press("Start game");
        player->press("Country");
        player->press("India");
        player->press("Game mode");
        player->press("Scenario");
        if (player->screen() == "popActionInformation")
            player->press("Choose");
        openScenario();
    }
    void openScenario()
    {
        player->press("Scenario, ");
        player->press("Custom scenario");
        ASSERT_EQ(player->screen(), "showGameCustomScenarioMain");
    }
    void press(std::initializer_list<const char *> names)
    {
        for (const char *name : names)
            player->press(name);
    }
    /// Two alliances, a war, and a country that is held.
    void makeScenario()
    {
        press({"Alliances", "Number of alliances", "2 Alliances", "Choose the alliance type", "Alliance",
               "Add a country", "Japan", "Laos", "Nepal"});
        player->pressEscape();
        h().allianceSetup = 0;
    }
};

} // namespace

TEST_F(ScenarioEditor, tells)
{
    startProgram();
    openEditor();
    makeScenario();
}
