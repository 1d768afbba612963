#include "news/headlines.h"
#include "rules/borders.h"
#include "rules/diplomacy_orders.h"
#include "rules/game_end.h"
#include "rules/independence.h"
#include "rules/losing.h"
#include "rules/prisoners.h"
#include "rules/votes.h"
#include "state/map.h"
#include "state/war_report.h"
#include "support/scripted_random.h"
#include "turn/repair.h"
#include "ui/diplomacy/showGameDiplomacy.h"
#include "ui/diplomacy/showGameDiplomacyResults.h"
#include "ui/framework/pop_up.h"
#include "ui/hands.h"
#include "ui/hub/popEnterGameMessage.h"
#include "ui/machine.h"
#include "ui/multiplayer/showGameMultiplayerLobby.h"

namespace {

/// People who hand one device round.
struct HotSeatGame : testing::Test, Machine {
    Vantor_Handler &h() { return game->handler; }

    /// From the start screen to the lobby of a new game.
    void setUpGame(const std::vector<std::string> &chosen)
    {
        startProgram();
        player->press("English");
        player->press("Multiplayer");
        player->press("Hot seat");
        player->pressNext();
        player->press("Human players: " + std::to_string(chosen.size()));
        player->press("Difficulty");
        player->press("Normal");
        player->press("Start game");
        for (const std::string &country : chosen) {
            player->pressNext(); // whose turn it is to choose
            player->press(country);
        }
        player->press("Start game");
        ASSERT_EQ(player->screen(), "showGameMultiplayerLobby");
    }
    /// Who stands first in the lobby, and what the page says of him.
    std::string first()
    {
        EXPECT_EQ(player->screen(), "showGameMultiplayerLobby");
        const Row &row = game->screens.get<showGameMultiplayerLobby>().players.rows().at(0);
        return row.title + ": " + row.detail;
    }
    void playTurn()
    {
        player->press("Start turn");
        player->press("To the map");
        player->press("Pass the month");
        player->wait(); // the turn of somebody who has fallen passes by itself
    }
    /// The country of a slot loses everybody who lived there.
    void fall(int slot)
    {
        change(h(), h().countrySelect[slot], [](Country &country) { country.Civilians = 0; });
    }
};

} // namespace

TEST_F(HotSeatGame, twoPeoplePlayThreeMonthsAndGoOnTheNextDay)
{
    setUpGame({"Japan", "India"});
    EXPECT_EQ(first(), "Japan: Playing");

    player->press("Send message");
    player->press("Messages"); // has India written?
    player->pressEscape();
    player->press("Send message");
    player->press("Choose a message");
    player->press("Do not attack");
    player->press("Send message"); // about which country?
    EXPECT_EQ(player->screen(), "popErrorShow");
    player->press("Close");
    player->press("Choose a country");
    player->press("China");
    player->press("Send message");
    player->press("Close");
    playTurn();

    EXPECT_EQ(first(), "India: Playing");
    player->press("Messages for you: 1");
    player->press("Reply");
    player->press("Choose a message");
    player->press("Yes, I agree.");
    player->press("Send message");
    player->press("Close");
    playTurn();

    player->press("Messages for you: 1");
    EXPECT_EQ(player->screen(), "showGameMultiplayerMessages");
    player->pressEscape();
    for (int turn = 0; turn < 5; ++turn)
        playTurn();
    EXPECT_EQ(first(), "India: Playing");
    EXPECT_EQ(h().gameTurnNumber, 4);

    player->press("Start turn");
    player->press("To the map");
    player->pressEscape();
    startProgram();
    player->press("Multiplayer");
    player->press("Hot seat");
    EXPECT_EQ(game->screens.get<PopUp>(To::popMultiplayerContinue).subtitle.text(), "Japan, India, 4/1978");
    player->press("Continue");
    EXPECT_EQ(first(), "India: Playing");
    EXPECT_EQ(h().gameTurnNumber, 4);
    playTurn();
    EXPECT_EQ(first(), "Japan: Playing");
}

TEST_F(HotSeatGame, nobodySeesWhatAnotherPlayerPrepared)
{
    setUpGame({"Japan", "India"});
    player->press("Start turn");
    player->press("To the map");
    player->press("Menu");
    player->press("War Room");
    h().selectedMission = h().targetCountry = h().selectedQuantity = h().quantityTechnologyBuy = 5;
    h().DCountryID = h().newID = 5;
    player->pressEscape();
    player->press("Pass the month");
    EXPECT_EQ(h().selectedMission + h().targetCountry + h().selectedQuantity, 0);
    EXPECT_EQ(h().DCountryID + h().newID, 0);
    EXPECT_EQ(h().quantityTechnologyBuy, 1);
}

TEST_F(HotSeatGame, theListsThatAnotherPlayerLookedAtAreNoWayBack)
{
    setUpGame({"Japan", "India"});
    player->press("Start turn");
    player->press("To the map");
    player->press("Menu");
    player->press("Diplomacy");
    auto &diplomacy = game->screens.get<showGameDiplomacy>();
    const std::vector<Row> &rows = diplomacy.DataList.rows();
    const auto india = std::ranges::find(rows, "India", &Row::title);
    ASSERT_NE(india, rows.end());
    diplomacy.DataList.pressPicture(static_cast<int>(india - rows.begin()), 0);
    player->wait();
    EXPECT_EQ(diplomacy.back.text(), "Diplomacy");
    player->pressEscape();
    player->press("Pass the month");
    player->press("Start turn");
    player->press("To the map");
    player->press("Menu");
    player->press("Diplomacy");
    EXPECT_EQ(diplomacy.back.text(), "Menu");
}

TEST_F(HotSeatGame, enterPressedAgainAndAgainShowsNobodyTheBriefingOfAnother)
{
    setUpGame({"Japan", "India"});
    player->press("Start turn");
    player->press("To the map");
    player->press("Menu");
    Hands hands(*game);
    const auto pressEnter = [&](int times) {
        for (int presses = 0; presses < times; ++presses) {
            hands.look();
            hands.press(Qt::Key_Return);
        }
        hands.look();
    };
    hands.press(Qt::Key_Shift); // from now on the keyboard is in use
    pressEnter(3);
    EXPECT_EQ(player->screen(), "showGameMainScreen");
    player->press("Pass the month");
    pressEnter(1);
    EXPECT_EQ(player->screen(), "showGameStartScreen") << "India has not taken the device yet";
}

TEST_F(HotSeatGame, whoeverDoesNotQuitBetweenTwoTurnsSeesNobodysMap)
{
    setUpGame({"Japan", "India"});
    player->press("Messages for you: 0");
    ASSERT_EQ(player->screen(), "popErrorShow");
    game->screens.active()->askToQuit();
    player->press("No");
    EXPECT_EQ(player->screen(), "showGameStartScreen");
}

TEST_F(HotSeatGame, whoeverPlaysLaterReadsInTheFirstMonthWhatOthersDidToHim)
{
    setUpGame({"Japan", "India"});
    const auto briefing = [this] {
        player->press("Start turn");
        const auto &page = game->screens.get<popEnterGameMessage>();
        std::string text = page.title.text();
        for (const Row &row : page.situation.rows())
            if (row.press && row.title != "Alliances")
                text += "|" + row.title;
        player->press("To the map");
        return text;
    };
    EXPECT_EQ(briefing(), "Briefing: Japan");
    carryOut(h(), DiplomacyOrder{h().countrySelect[1], h().countrySelect[2], action::declareWar});
    const int embargo = h().db.checkUNResolutionsTable() + 1;
    h().db.addUNResolutionData({.resolutionID = embargo,
                                .senderID = h().countrySelect[1],
                                .targetID = h().countrySelect[2],
                                .resolutionType = resolution::restrictArms,
                                .resolutionStatus = 1,
                                .resolutionYes = 30,
                                .resolutionTurnsLeft = 6});
    h().db.addUNResolutionData({.resolutionID = embargo + 1,
                                .senderID = h().countrySelect[1],
                                .targetID = country::laos,
                                .resolutionType = resolution::attack,
                                .resolutionStatus = 1,
                                .resolutionYes = 30,
                                .resolutionTurnsLeft = 1});
    h().db.addUNResolutionData({.resolutionID = embargo + 2,
                                .senderID = h().countrySelect[1],
                                .targetID = h().countrySelect[2],
                                .resolutionType = resolution::putLeaderOnTrial,
                                .resolutionStatus = 1,
                                .resolutionYes = 30,
                                .resolutionTurnsLeft = 1});
    for (const int passed : {embargo, embargo + 1, embargo + 2})
        h().addUNVoteData(passed, h().countrySelect[1], vote::yes, 0, 0);
    relate(h(), h().countrySelect[2], country::laos, level::war);
    player->press("Pass the month");
    player->wait();
    EXPECT_EQ(briefing(), "Briefing: India|Japan proposes: Trial of the leader – India|"
                          "Japan has declared war on India.|Japan proposes: Joint attack – Laos|"
                          "Japan proposes: Arms embargo – India|At war|Diplomatic news for you");
}

TEST_F(HotSeatGame, aProposalThatAnotherPlayerHasRejectedDoesNotSayThatItHasPassed)
{
    setUpGame({"Japan", "India"});
    const int rejected = h().db.checkUNResolutionsTable() + 1;
    h().db.addUNResolutionData({.resolutionID = rejected,
                                .senderID = h().countrySelect[2],
                                .targetID = country::laos,
                                .resolutionType = resolution::attack,
                                .resolutionStatus = 2,
                                .resolutionNo = 30,
                                .resolutionTurnsLeft = 1});
    h().addUNVoteData(rejected, h().countrySelect[1], vote::no, 0, 0);
    playTurn();
    player->press("Start turn");
    const Row row = game->screens.get<popEnterGameMessage>().situation.rows().at(0);
    EXPECT_EQ(row.subject, "The resolution was rejected.");
    EXPECT_TRUE(row.cells.empty());
    player->press(row.title);
    EXPECT_EQ(player->screen(), "showGameUnitedNationsResolutionView");
    player->press("Briefing");
    EXPECT_EQ(player->screen(), "popEnterGameMessage") << "there is more to read";
}

TEST_F(HotSeatGame, aCeaseFireImposedOnTheEnemyOfAnotherPlayerIsOnlyOffered)
{
    setUpGame({"Japan", "India"});
    relate(h(), country::laos, h().countrySelect[2], level::war);
    player->press("Start turn");
    for (const char *way : {"To the map", "Menu", "Diplomacy", "Laos"})
        player->press(way);
    const ScriptedRandom draws{1};
    player->press("Demand an end to its wars");
    EXPECT_EQ(game->screens.get<showGameDiplomacyResults>().resultText.text(), "Laos has offered India a cease-fire.");
}

TEST_F(HotSeatGame, whoseConquestAnotherPlayerHasFreedBordersOnItsNeighboursNoMore)
{
    setUpGame({"Japan", "India"});
    const int india = h().countrySelect[2];
    const auto bordersOnIran = [&] { return bordersOf(h(), india).Country[country::iran]; };
    updateLosing(h(), country::pakistan, Map::ConquerCountry(india));
    repairBorders(h());
    EXPECT_EQ(bordersOnIran(), 1);
    player->press("Start turn");
    player->press("To the map");
    letGo(h(), india, country::pakistan); // by a vote
    player->press("Pass the month");
    EXPECT_EQ(bordersOnIran(), 0);
}

TEST_F(HotSeatGame, whoVotesFromHisFirstPageGoesOnReadingIt)
{
    setUpGame({"Japan", "India"});
    h().db.addUNResolutionData({.resolutionID = h().db.checkUNResolutionsTable() + 1,
                                .senderID = country::laos,
                                .targetID = h().countrySelect[1],
                                .resolutionType = resolution::restrictArms,
                                .resolutionTurnsLeft = 6});
    player->press("Start turn");
    player->press("Laos proposes");
    player->press("None"); // to bribe others
    player->press("Resolutions");
    player->press("If nobody votes, it lapses in 6 months.");
    player->press("Abstain");
    player->press("View results");
    player->press("Briefing");
    EXPECT_EQ(player->screen(), "popEnterGameMessage");
}

TEST_F(HotSeatGame, whoReadsOfTheEndOfACountryReadsThatAnotherPlayerHasFreedIt)
{
    setUpGame({"Japan", "India"});
    h().actualTurnNumber = 1;
    for (const int fallen : {country::laos, country::nepal})
        h().addWarNews(country::china, fallen, operation::fullScaleBattle, 1, 0, battleData({.LevelWinning = 10}));
    updateLosing(h(), country::nepal, Map::ConquerCountry(country::china));
    player->press("Start turn");
    std::vector<std::string> standings;
    for (const Headline &line : News::headlines(h()))
        standings.push_back(line.subject);
    EXPECT_EQ(standings, (std::vector<std::string>{"Laos: Neutral (level\u00A07)", ""}));
}

TEST_F(HotSeatGame, whatAnotherPlayerHasDoneIsTheNewsOfOneTurn)
{
    setUpGame({"Japan", "India"});
    const int japan = h().countrySelect[1], india = h().countrySelect[2];
    const auto deedsToldToIndia = [&] {
        GameStateData &news = game->saves.game(); // only those of Japan
        std::erase_if(news.tblWarNews, [=](const TblWarNews &row) { return row.PrimaryWPlayerID != japan; });
        std::erase_if(news.tblSpyNews, [=](const TblSpyNews &row) { return row.PrimarySPlayerID != japan; });
        std::erase_if(news.tblRelationsNews,
                      [=](const TblRelationsNews &row) { return row.PrimaryRPlayerID != japan; });
        player->press("Start turn");
        EXPECT_EQ(ownCountry(h()).PlayerID, india);
        std::string text;
        for (const Row &row : game->screens.get<popEnterGameMessage>().situation.rows()) {
            for (const char *deed : {"bombed", "stolen", "alliance"})
                text += row.titleRole == Role::Danger && row.title.find(deed) != row.title.npos ? deed : "";
            for (const char *figure : {"Diplomatic news for you", "Espionage missions", "Attacks on"})
                text += row.title.starts_with(figure) ? " " + row.cells[0].value : "";
        }
        player->press("To the map");
        player->press("Pass the month");
        player->wait();
        return text;
    };
    player->press("Start turn");
    WarReport raid;
    raid.lostY.Industry = 3;
    h().actualTurnNumber = 1;
    h().addWarNews(japan, india, operation::raidIndustry, 1, 0, operationData(raid));
    h().addSpyNews(japan, india, mission::stealMoney, spyResult::moneyStolen, "1500");
    h().addDiplomacyNews(japan, india, action::breakAlliance, level::alliance, {0, 0, 0, 0});
    player->press("To the map");
    player->press("Pass the month");
    player->wait();
    EXPECT_EQ(deedsToldToIndia(), "bombedstolenalliance 1 1 1");
    playTurn();
    EXPECT_EQ(deedsToldToIndia(), " 0 0 0");
}

TEST_F(HotSeatGame, whoHasEndedACountryIsNotToldSoAMonthLater)
{
    setUpGame({"Japan", "India"});
    const auto readsOfTheEnd = [this] {
        player->press("Start turn");
        const auto &rows = game->screens.get<popEnterGameMessage>().situation.rows();
        const bool isTold = std::ranges::count(rows, "Laos: Lost after its leader was killed", &Row::title) > 0;
        player->press("To the map");
        player->press("Pass the month");
        player->wait();
        return isTold;
    };
    h().actualTurnNumber = 1;
    h().addSpyNews(h().countrySelect[1], country::laos, mission::killLeader, spyResult::leaderKilled, "");
    playTurn();
    updateLosing(h(), country::laos, loss::leaderKilled);
    EXPECT_TRUE(readsOfTheEnd()) << "India";
    EXPECT_FALSE(readsOfTheEnd()) << "Japan, whose spies it were";
}

TEST_F(HotSeatGame, aCeaseFireThatPrisonersDidNotSurviveIsToldWithTheReason)
{
    setUpGame({"Japan", "India"});
    const int japan = h().countrySelect[1], india = h().countrySelect[2];
    playTurn();
    playTurn();
    relate(h(), japan, india, level::ceaseFire);
    h().db.UpdatePoW(india, japan, 1000);
    {
        const ScriptedRandom draws{1, 0.02}; // some die, so many
        HandlePoWLogic(h(), india);
    }
    for (const char *enemy : {"India", "Japan"}) {
        player->press("Start turn");
        const auto &rows = game->screens.get<popEnterGameMessage>().situation.rows();
        const auto war = std::ranges::find(rows, enemy + std::string(": At war (level\u00A01)"), &Row::subject);
        ASSERT_NE(war, rows.end());
        EXPECT_EQ(war->title, "Prisoners of war from Japan who have died in captivity in India: 20.");
        player->press("To the map");
        player->press("Pass the month");
        player->wait();
    }
}

TEST_F(HotSeatGame, playersFallOneByOneUntilTheLobbyIsAtRest)
{
    setUpGame({"Japan", "India", "China", "Turkey", "Iran", "Thailand", "Vietnam", "Nepal"});
    for (int slot = 2; slot <= 8; ++slot) {
        EXPECT_EQ(first(), "Japan: Playing");
        fall(slot);
        for (int left = slot; left <= 8; ++left)
            playTurn();
        EXPECT_EQ(h().playerStatus[slot], 1) << slot;
    }
    fall(1);
    player->wait();
    EXPECT_EQ(first(), "Japan: Out of the game\nNo government");
    EXPECT_EQ(game->screens.get(To::showGameMultiplayerLobby).title.text(), "The game is over.");
    player->pressNext();
    EXPECT_EQ(player->screen(), "showGameStartScreen");
    player->press("Multiplayer");
    player->press("Hot seat");
    EXPECT_EQ(player->screen(), "showGameStartNewMultiplayer") << "nobody can go on with this game";
}

TEST_F(HotSeatGame, itIsOverWhenSomebodyHoldsTheWorld)
{
    setUpGame({"Japan", "India"});
    const int winner = h().countrySelect[1];
    for (int country = 1; country <= countries; ++country)
        if (country != winner)
            updateLosing(h(), country, Map::ConquerCountry(winner));
    game->saves.Save();
    startProgram(); // before the winner knows
    player->press("Multiplayer");
    player->press("Hot seat");
    player->press("Continue");
    player->press("Start turn");
    EXPECT_EQ(player->screen(), "showGameEnd");
    player->press("Start menu");
    player->press("Single player");
    player->press("Start game");
    EXPECT_EQ(player->screen(), "showGameStartNewSinglePlayer");
}

TEST_F(HotSeatGame, itIsOverWhenSomebodyHasEndedTheNuclearAge)
{
    setUpGame({"India", "Japan"});
    h().gameScenario = disarmament;
    h().updateTokensInformation();
    for (int ally = 1; ally <= countries; ++ally)
        if (ally != country::india) {
            relate(h(), country::india, ally, level::alliance);
            change(h(), ally, [](Country &row) { row.TechNuclearWarHead = 0; });
        }
    player->press("Start turn");
    EXPECT_EQ(player->screen(), "showGameEnd");
    player->press("Start menu"); // Japan, which stands, has no turn any more
    player->press("Multiplayer");
    player->press("Hot seat");
    EXPECT_EQ(player->screen(), "showGameStartNewMultiplayer");
}

TEST_F(HotSeatGame, aDamagedRowStillLetsSomebodyPlay)
{
    constexpr struct {
        int playersPlaying, playerTurn, country;
    } rows[] = {{99, 1, 43}, {-3, 0, 43}, {2, 77, 43}, {2, -1, 43}, {2, 2, 0}, {2, 1, 9999}, {2, 1, -7}};
    setUpGame({"Japan", "India"});
    for (const auto &[playersPlaying, playerTurn, country] : rows) {
        SCOPED_TRACE(testing::Message() << playersPlaying << " " << playerTurn << " " << country);
        TblHotSeatPlayers row = *h().db.getHotSeatPlayersData();
        row.playersPlaying = playersPlaying;
        row.playerTurn = playerTurn;
        row.slots[1] = {country, 0, 0};
        h().db.updateHotSeatPlayersData(row);
        player->press("Start menu");
        player->press("Multiplayer");
        player->press("Hot seat");
        player->press("Continue");
        player->press("Messages for you");
        player->pressEscape();
        playTurn();
        EXPECT_EQ(player->screen(), "showGameMultiplayerLobby");
    }
}

TEST_F(HotSeatGame, theGameThatWasSetAsideComesBack)
{
    setUpGame({"Japan", "India"});
    player->press("Start menu");
    player->press("Multiplayer");
    player->press("Hot seat");
    player->press("New game");
    player->pressNext();
    player->press("Human players: 3");
    player->press("Difficulty");
    player->press("Normal");
    player->press("Start game");
    EXPECT_EQ(player->screen(), "showGameMultiplayerCountriesSelect");
    player->pressNext();
    player->press("China");
    player->press("Start menu");
    player->press("Multiplayer");
    player->press("Hot seat");
    player->press("Continue");
    EXPECT_EQ(first(), "Japan: Playing");
}
