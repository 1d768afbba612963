#include "news/words.h"
#include "rules/borders.h"
#include "rules/spy_orders.h"
#include "state/functions.h"
#include "state/map.h"
#include "support/seeded_draws.h"
#include "ui/framework/option_menu.h"
#include "ui/framework/pop_up.h"
#include "ui/news/showGameNewsWarResults.h"
#include "ui/screen_test.h"
#include "ui/war/showGameWarRoom.h"
#include "ui/war/showGameWarRoomBorders.h"
#include "ui/war/showGameWarRoomBordersUAV.h"

using testing::HasSubstr;
using testing::Not;

namespace {

using namespace country;

/// A player at war with a neighbour and with an island.
struct WarRoom : ScreenTest {
    showGameWarRoom &room = game.screens.get<showGameWarRoom>();

    WarRoom()
    {
        startGame(thailand);
        game.saves.PlayerSettings().gameHelp = false;
        change(h, thailand, [](Country &c) {
            c.Troops = 50'000, c.Jets = 200, c.Helicopters = 0, c.BallisticMissiles = 50;
            c.TechBallistic = c.TechSeaInvasionOption = 1;
        });
        for (int other = 1; other <= countries; ++other)
            relate(h, thailand, other, other == malaysia || other == japan ? level::war : level::neutral);
        open(To::showGameWarRoom);
    }
    static const Row &row(const List &list, const std::string &title) { return list.rows().at(rowNamed(list, title)); }

    /// The options of the open menu.
    const List &options() { return static_cast<OptionMenu *>(game.screens.active())->options; }
    void chooseOperation(int operation)
    {
        room.order.press(0);
        pressRow(options(), warOperationTypeText(operation));
    }
    void chooseTarget(int country) { pressRow(room.wars, Map::CountryText(country)); }
};

} // namespace

TEST_F(WarRoom, anOrderIsPutTogetherAndItsReportIsThereAtOnce)
{
    ASSERT_EQ(room.wars.rows().size(), 2u);
    chooseOperation(operation::raidTroops);
    EXPECT_EQ(room.SendMission.currentRole(), Role::Text) << "the target is next";
    EXPECT_THAT(room.warCommitText.text(), HasSubstr("declares war after")) << "what may follow";
    chooseTarget(malaysia);
    EXPECT_THAT(room.warCommitText.text(), HasSubstr("Kills troops"));
    EXPECT_THAT(room.warCommitText.text(), Not(HasSubstr("declares war"))) << "they are at war";
    EXPECT_EQ(room.SendMission.currentRole(), Role::Next);
    EXPECT_EQ(room.order.rows()[0].signs[0].text, "200") << "all jets fly";
    EXPECT_TRUE(row(room.forces, "Jets").marked);
    room.SendMission.press();
    EXPECT_EQ(openScreen(), "showGameNewsWarResults");
    pressBackKey();
    EXPECT_EQ(openScreen(), "showGameWarRoom");
    chooseTarget(malaysia);
    EXPECT_THAT(room.warCommitText.text(), HasSubstr("already acted")) << "once a month";
    room.SendMission.press();
    EXPECT_EQ(openScreen(), "popErrorShow");
}

TEST_F(WarRoom, whatDeadCiviliansCostIsThereBeforeTheStrike)
{
    change(h, thailand, [](Country &c) { c.Mode = mode::president; });
    chooseOperation(operation::raidCivilians);
    chooseTarget(malaysia);
    EXPECT_THAT(room.warCommitText.text(), HasSubstr("with every country"));
    EXPECT_THAT(room.warCommitText.text(), HasSubstr("Approval rating: -25%"));
}

TEST_F(WarRoom, anInvasionForWhichNobodySailsWarnsFirst)
{
    chooseOperation(operation::seaInvasion);
    chooseTarget(japan);
    EXPECT_EQ(room.SendMission.currentRole(), Role::Next);
    change(h, thailand, [](Country &c) { c.Troops = 20'000, c.Reserves = 0; });
    chooseTarget(japan);
    EXPECT_EQ(room.SendMission.currentRole(), Role::Danger);
    EXPECT_THAT(room.warCommitText.text(), HasSubstr("Forces landed each month: 0. Troops: 20,000 / "));
    relate(h, thailand, japan, level::hostile);
    open(To::showGameWarRoom);
    EXPECT_THAT(room.warCommitText.text(), HasSubstr("at war with the target at once"));
}

TEST_F(WarRoom, anAttackOnTheRebelsWarnsWhereADefeatCouldEndTheCountry)
{
    const auto warns = [this](i64 civilians) {
        change(h, thailand, [=](Country &c) { c.Civilians = civilians, c.Rebels = 400'000, c.Troops = 25'000; });
        chooseOperation(operation::attackRebels);
        return room.SendMission.currentRole() == Role::Danger;
    };
    EXPECT_FALSE(warns(200'000));
    EXPECT_TRUE(warns(60'000));
    EXPECT_THAT(room.warCommitText.text(), HasSubstr("civilians join the rebels. You lose if"));
    h.resendAttack = true; // from the report of the last attack
    tick();
    EXPECT_EQ(openScreen(), "showGameWarRoom");
}

TEST_F(WarRoom, anotherAttackOnTheRebelsIsOnePress)
{
    change(h, thailand, [](Country &c) { c.Rebels = 90'000'000, c.Troops = 500'000; });
    const SeededDraws draws(3);
    chooseOperation(operation::attackRebels);
    EXPECT_EQ(room.order.rows().size(), 1u) << "they need no target";
    room.SendMission.press();
    auto &report = game.screens.get<showGameNewsWarResults>();
    for (std::size_t fought = 1; fought < 5; ++fought) {
        EXPECT_EQ(h.db.getWarNews().size(), fought);
        report.activateBtn.press();
        tick();
        ASSERT_EQ(openScreen(), "showGameNewsWarResults");
    }
    change(h, thailand, [](Country &c) { c.Troops = 19'999; });
    report.activateBtn.press();
    tick();
    EXPECT_EQ(openScreen(), "popErrorShow");
}

TEST_F(WarRoom, forcesThatMoveAreSeenAtTheirBorder)
{
    pressRow(room.views, "Deployment");
    EXPECT_EQ(h.selectedMission, 0);
    chooseOperation(operation::move50);
    chooseTarget(malaysia);
    EXPECT_EQ(room.order.rows()[0].signs[0].text, "25,000") << "what will be sent";
    room.SendMission.press();
    game.screens.get<PopUp>(To::popErrorShow).answerYes.press();
    ASSERT_EQ(openScreen(), "showGameWarRoomBorders");
    const auto &borders = game.screens.get<showGameWarRoomBorders>();
    EXPECT_EQ(row(borders.DataList, "Malaysia").cells[0].value, "25,000");
    EXPECT_EQ(row(borders.DataList, "Laos").cells[0].value, "0");
    EXPECT_EQ(row(borders.DataList, "Malaysia").detail, "At war");
    EXPECT_EQ(row(borders.DataList, "Laos").detail, "");
    pressBackKey();
    EXPECT_EQ(row(room.wars, "Malaysia").signs[0].text, "25,000");
    EXPECT_EQ(row(room.wars, "Malaysia").signs[0].spoken, "Your troops there 25,000") << "not the enemy's";
    EXPECT_EQ(room.order.rows()[1].signs[0].text, "Your troops there");
    EXPECT_EQ(room.wars.rows().size(), 1u) << "no army marches to an island";

    change(h, thailand, [](Country &c) { c.Troops = c.APCs = c.Tanks = c.Robots = c.Artillery = 0; });
    chooseTarget(malaysia);
    EXPECT_EQ(room.SendMission.currentRole(), Role::Text) << "there is nobody left to send";
}

TEST_F(WarRoom, whatIsLackingIsNamedBeforeTheOrderIsGiven)
{
    room.order.press(0);
    const auto lacks = [&](int operation) {
        return row(options(), warOperationTypeText(operation)).signs.at(0).role == Role::Danger;
    };
    EXPECT_TRUE(lacks(operation::helicopterAttack));
    EXPECT_FALSE(lacks(operation::raidTroops));
    pressRow(options(), warOperationTypeText(operation::helicopterAttack));
    chooseTarget(malaysia);
    EXPECT_THAT(room.warCommitText.text(), HasSubstr("Helicopters: 12"));
    chooseOperation(operation::artilleryBarrage);
    chooseTarget(japan);
    EXPECT_THAT(room.warCommitText.text(), HasSubstr("no border"));
}

TEST_F(WarRoom, aTargetShowsItsForcesOnceSpiesHaveCountedThem)
{
    chooseOperation(operation::raidTroops);
    chooseTarget(malaysia);
    const auto antiAir = [&] { return room.order.rows().at(1).signs.at(0).text; };
    EXPECT_EQ(antiAir(), "?");
    h.actualTurnNumber = countryOf(h, thailand).TurnPass;
    h.addSpyNews(thailand, malaysia, mission::spyOnForces, 1, "");
    chooseTarget(malaysia);
    EXPECT_EQ(antiAir(), getFormatedAmount(countryOf(h, malaysia).AntiAir));
}

TEST_F(WarRoom, missilesAreCountedBeforeTheyFly)
{
    pressRow(room.views, "Missile strikes");
    chooseOperation(operation::explosiveMissiles);
    chooseTarget(japan);
    EXPECT_EQ(room.SendMission.currentRole(), Role::Text);
    room.order.press(2);
    ASSERT_EQ(options().rows().size(), 5u) << "5, 10, 25, 50 and all there are";
    options().press(4);
    room.SendMission.press();
    EXPECT_EQ(openScreen(), "showGameNewsWarResults");
    EXPECT_EQ(countryOf(h, thailand).BallisticMissiles, 0);
}

TEST_F(WarRoom, aLandingIsAnnouncedOverTheMusicAndCanOnlyBeEndedThen)
{
    chooseOperation(operation::seaInvasion);
    chooseTarget(japan);
    room.SendMission.press();
    ASSERT_EQ(openScreen(), "popErrorShow");
    EXPECT_EQ(platform.playing, "loop warroom");
    game.screens.get<PopUp>(To::popErrorShow).answerYes.press();
    ASSERT_EQ(openScreen(), "showGameWarRoom");
    EXPECT_EQ(h.selectedMission, 0);
}

TEST_F(WarRoom, aCountryThatIsGoneIsNoTarget)
{
    chooseOperation(operation::cyberAttack);
    chooseTarget(malaysia);
    markLost(h, malaysia, Map::ConquerCountry(japan));
    open(To::showGameWarRoom);
    EXPECT_EQ(h.targetCountry, 0);
    EXPECT_EQ(room.wars.rows().size(), 1u);
}

TEST_F(WarRoom, whoeverIsAtPeaceLearnsHowWarsBegin)
{
    for (const int enemy : {malaysia, japan})
        relate(h, thailand, enemy, level::neutral);
    open(To::showGameWarRoom);
    EXPECT_THAT(room.atWar.text(), HasSubstr("declare war in Diplomacy"));
}

TEST_F(WarRoom, aDroneShowsTheBordersItSawAndNoOthers)
{
    auto &view = game.screens.get<showGameWarRoomBordersUAV>();
    for (const bool seen : {true, false}) {
        view.tell({.Y = {.PlayerID = laos}, .outcome = seen ? spyResult::bordersSeen : spyResult::droneStopped});
        open(To::showGameWarRoomBordersUAV);
        EXPECT_EQ(view.title.text(), "Borders: Laos");
        EXPECT_EQ(view.outcome.currentRole(), seen ? Role::Good : Role::Danger);
        EXPECT_EQ(view.DataList.rows().size(), seen ? 5u : 0u);
    }
    pressBackKey();
    EXPECT_EQ(openScreen(), "showGameSpyCenter");
}
