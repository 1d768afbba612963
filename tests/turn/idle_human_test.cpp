#include "news/headlines.h"
#include "rules/aid.h"
#include "rules/arms_market.h"
#include "rules/diplomacy_orders.h"
#include "rules/game_end.h"
#include "rules/generals.h"
#include "rules/offers.h"
#include "rules/operations.h"
#include "rules/player.h"
#include "rules/prisoners.h"
#include "rules/spy_orders.h"
#include "rules/technology_orders.h"
#include "rules/votes.h"
#include "rules/war_orders.h"
#include "rules/world_missions.h"
#include "support/named_texts.h"
#include "support/seeded_draws.h"
#include "support/world.h"
#include "turn/new_game.h"
#include "turn/turn.h"

#include <cstdlib>
#include <set>

namespace {

struct Kind {
    const char *name;
    int kind, mode;
    friend void PrintTo(const Kind &kind, std::ostream *out) { *out << kind.name; }
};

int any(int most) { return static_cast<int>(drawBetween(1, most)); }

/// Three humans, of whom one never gives an order, and the others any that the rules allow. QUORVANT_GAMES=1000 plays
/// for hours, --gtest_random_seed plays other games.
struct IdleHuman : testing::TestWithParam<Kind> {
    static constexpr int humans = 3, months = 24;
    static constexpr std::array<int, humans + 1> seats{0, country::iran, country::turkey, country::iraq};
    const NamedTexts texts;

    static std::set<int> enemiesOf(const Vantor_Handler &h, int country)
    {
        std::set<int> enemies;
        for (int other = 1; other <= countries; ++other)
            if (relation(h, country, other) == level::war)
                enemies.insert(other);
        return enemies;
    }
    static void start(Vantor_Handler &h)
    {
        h.typeOfGamePlaying = GetParam().kind;
        h.playersPlaying = humans;
        h.playerTurn = h.gameTurnNumber = 1;
        for (int slot = 1; slot <= humans; ++slot)
            h.countrySelect[slot] = seats[slot];
        if (GetParam().kind == gameKind::online) {
            setRulesOfWorld(h, {.worldAIAggressiveness = any(6)});
        } else {
            h.selectedModeDone = GetParam().mode;
            h.selectedDifficultyDone = any(5);
            h.db.addHotSeatPlayersData(h.hotSeatRow());
        }
        prepareNewGame(h);
        buildNewGame(h);
    }
    /// Online the last of a month sometimes leaves in the middle of his turn. Then the first one plays that month
    /// again.
    static bool dropsOut(Vantor_Handler &h)
    {
        if (h.typeOfGamePlaying != gameKind::online || h.playerTurn != humans || any(6) > 1)
            return false;
        leave(h);
        return true;
    }
    static void leave(Vantor_Handler &h)
    {
        h.playerStatus[h.playerTurn] = fate::outByServer;
        h.playerTurn = getPlayingPlayer(h);
        h.initiateTurn = 1;
    }
    /// A new enemy has a line of his own, or the line about what he did says that there is war.
    static bool isTold(const Vantor_Handler &h, int enemy)
    {
        return std::ranges::any_of(News::headlines(h), [&](const Headline &line) {
            const bool isDeclaration = line.source == Headline::relations && line.weight == Headline::warDeclared;
            return line.subject.starts_with(Map::CountryText(enemy) + ":") ||
                   (isDeclaration && line.picture == Map::CountryLeaderImageSprite(enemy));
        });
    }
};

template <class Order> void give(Vantor_Handler &h, const Order &order)
{
    if (whyNot(h, order) == message::none)
        carryOut(h, order);
}

/// What a human may think of; most of it can't be done.
void giveAnyOrder(Vantor_Handler &h, int country)
{
    using enum action::Number;
    const int target = any(2) == 1 ? h.countrySelect[any(3)] : any(countries);
    if (target == country)
        return;
    const auto one = [](const auto &list) {
        return list[static_cast<std::size_t>(any(static_cast<int>(list.size())) - 1)];
    };
    switch (any(14)) {
    case 1:
    case 2:
    case 3:
        if (const std::vector<int> offered = actionsToward(h, country, target); !offered.empty())
            if (const int chosen = one(offered); chosen < showAlliances || chosen > showStatus)
                if (chosen != militaryAssistance)
                    give(h, DiplomacyOrder{country, target, chosen});
        return;
    case 4: return give(h, AssistanceOrder{country, target, {any(20), any(20)}});
    case 5:
    case 6:
    case 7: return give(h, WarOrder{country, target, one(allOperations()).id, any(500)});
    case 8:
    case 9: return give(h, SpyOrder{country, target, one(allMissions()).id});
    case 10: {
        const bool isHolder = any(2) == 1;
        return give(h, PrisonerOrder{country, isHolder ? country : target, isHolder ? target : country,
                                     static_cast<PrisonerOrder::Deal>(any(3) - 1)});
    }
    case 11: {
        const int type = any(10);
        return give(h, ResolutionRequest{.country = country,
                                         .type = type,
                                         .target = target + (type == resolution::giveIndependence ? 1000 : 0),
                                         .bribe = {500, any(50)}});
    }
    case 12: return give(h, TechnologyOrder{country, any(technologyItems), any(3)});
    case 13: return give(h, ArmsOrder{country, one(foreignSuppliers), any(weapon::count - 1), any(100)});
    case 14: return give(h, WorldMissionOrder{country, any(worldMissions)});
    }
}

/// Answers what waits for him, and has all the money that he needs.
void play(Vantor_Handler &h, int country)
{
    change(h, country, [](Country &own) { own.Money += 10'000; });
    for (const TblRelationsNews &offer : openOffers(h, country))
        give(h, OfferAnswer{country, offer.RelationsID, any(2) == 1});
    for (const TblUnitedNationsResolutions &resolution : waitingForVote(h))
        give(h, Vote{country, resolution.resolutionID, any(3)});
    for (int orders = any(20); orders > 0; --orders)
        giveAnyOrder(h, country);
}

// What a country can't do without its government

template <class Rows, class Test> void expectNone(const char *what, const Rows &rows, Test isDeed)
{
    EXPECT_EQ(std::ranges::count_if(rows, isDeed), 0) << what;
}

/// Whom it has to help, as the United Nations have asked everybody.
void addForced(const Vantor_Handler &h, std::set<int> &others)
{
    for (const TblUnitedNationsResolutions &passed : h.saves.game().tblUnitedNationsResolutions)
        if (passed.resolutionType == resolution::sendAid && passed.resolutionStatus == 1)
            others.insert(passed.targetID);
}

/// Others make it do that, or the month does it to every country.
bool isForced(const TblRelationsNews &row, const std::set<int> &forcedOn)
{
    switch (row.RelationsOP) {
    case action::declareWar:
    case action::breakAlliance: return row.RelationsData[0] == begunByNobody;
    case action::sendMoney: return forcedOn.contains(row.TargetRPlayerID);
    case action::losePrisoners: return true;
    case action::exchangePrisoners: // those of friends go home
    case action::ransomPrisoners: return row.RelationsData[1] == 0 && row.RelationsData[0] != 100;
    default: return false;
    }
}

void expectNoDeeds(const Vantor_Handler &h, int country, const std::set<int> &forcedOn)
{
    const GameStateData &game = h.saves.game();
    for (const TblRelationsNews &row : game.tblRelationsNews)
        EXPECT_TRUE(row.PrimaryRPlayerID != country || isForced(row, forcedOn))
            << "action " << row.RelationsOP << " toward " << row.TargetRPlayerID << ", " << row.RelationsData[1];
    for (const TblWarNews &row : game.tblWarNews)
        EXPECT_TRUE(row.PrimaryWPlayerID != country || row.WarType == operation::fullScaleBattle ||
                    row.WarType == operation::bringEverythingBack)
            << "operation " << row.WarType << " against " << row.TargetWPlayerID;
    expectNone("espionage", game.tblSpyNews, [=](const auto &row) { return row.PrimarySPlayerID == country; });
    expectNone("purchases", game.tblEconomyNews, [=](const auto &row) { return row.EconomyPlayerID == country; });
    expectNone("world missions", game.tblGeneralNews,
               [=](const auto &row) { return row.NewsCountryID == country && row.NewsType >= 100'000; });
    expectNone("proposals", game.tblUnitedNationsResolutions, [=](const auto &row) { return row.senderID == country; });
    expectNone("treaties", game.tblRelationsNews, [=](const auto &row) {
        return row.TargetRPlayerID == country && proposalOf(row.RelationsOP) && !isAboutPrisoners(row.RelationsOP) &&
               row.RelationsData[1] == answerTo(row.RelationsOP, false);
    });
    expectNone("ransoms paid", game.tblRelationsNews, [=](const auto &row) {
        return row.TargetRPlayerID == country && row.RelationsOP == action::ransomPrisoners &&
               row.RelationsData[1] != 1;
    });
    for (int other = 1; other <= countries; ++other) {
        EXPECT_EQ(monthsLent(h, country, other), 0) << "lent to " << other;
        EXPECT_EQ(h.db.getInvadeData(country)->InvadeData[other], 0) << "invades " << other;
    }
}

/// It pays nothing unless somebody or something has struck it; nothing is researched, nobody appointed.
void expectNoOrders(const Vantor_Handler &h, const Country &before, const Country &now)
{
    const GameStateData &game = h.saves.game();
    const int country = now.PlayerID;
    const bool isStruck =
        std::ranges::any_of(game.tblWarNews, [=](const auto &row) { return row.TargetWPlayerID == country; }) ||
        std::ranges::any_of(game.tblSpyNews, [=](const auto &row) { return row.TargetSPlayerID == country; }) ||
        std::ranges::any_of(game.tblRelationsNews, [=](const auto &row) { return row.PrimaryRPlayerID == country; }) ||
        h.db.checkGeneralNews(country) > 0;
    EXPECT_TRUE(isStruck || now.Money >= before.Money);
    for (int item = 1; item <= technologyItems; ++item)
        if (int Country::*level = technologyItem(item).level) {
            EXPECT_LE(now.*level, std::max(before.*level, 1)) << "technology " << item;
        }
    EXPECT_EQ(now.Generals, before.Generals);
}

} // namespace

TEST_P(IdleHuman, NothingIsDoneInHisNameAndEveryWarIsTold)
{
    const char *wanted = std::getenv("QUORVANT_GAMES");
    for (int game = wanted ? std::atoi(wanted) : 1; game > 0 && !HasFailure(); --game) {
        const int seed = GTEST_FLAG_GET(random_seed) + game;
        SCOPED_TRACE("game " + std::to_string(seed));
        const SeededDraws draws(static_cast<unsigned>(seed));
        TestWorld world;
        Vantor_Handler &h = world.h;
        start(h);
        const int idle = seats[any(humans)];
        Country before = countryOf(h, idle);
        std::array<std::set<int>, countries + 1> known;
        std::set<int> forcedOn;
        for (const int human : seats)
            known[human] = enemiesOf(h, human);
        while (h.gameTurnNumber <= months && stillStands(h, idle) && !HasFailure()) {
            const int player = ownCountry(h).PlayerID;
            SCOPED_TRACE("month " + std::to_string(h.gameTurnNumber) + ", turn of " + std::to_string(player) +
                         ", idle " + std::to_string(idle));
            for (const int enemy : stillStands(h, player) ? enemiesOf(h, player) : std::set<int>())
                EXPECT_TRUE(known[player].contains(enemy) || isTold(h, enemy)) << "war with " << enemy;
            if (player != idle && dropsOut(h))
                continue;
            if (player != idle)
                play(h, player);
            known[player] = enemiesOf(h, player);
            addForced(h, forcedOn);
            if (beginPass(h))
                moveWorld(h);
            if (!stillStands(h, idle))
                break;
            addForced(h, forcedOn);
            expectNoDeeds(h, idle, forcedOn);
            expectNoOrders(h, before, countryOf(h, idle));
            before = countryOf(h, idle);
        }
    }
}

TEST_P(IdleHuman, ReadsOnceWhatAnotherHasBroughtToAVote)
{
    constexpr int held = country::kuwait, friendly = country::oman, enemy = country::maldives, rival = country::bhutan,
                  himself = 0;
    struct Decided {
        int type, target;
        bool hasFigure = false, saysMore = false, passes = true;
    };
    // The turns, counted from the first of the game, in which the reader reads of the vote in that of the voter.
    const auto turnsWithNews = [](int voterTurn, int reader, const Decided &what, bool lastLeaves = false) {
        const SeededDraws draws(7);
        TestWorld world;
        Vantor_Handler &h = world.h;
        start(h);
        markLost(h, held, Map::ConquerCountry(reader));
        relate(h, friendly, reader, level::friendly);
        relate(h, enemy, reader, level::war);
        relate(h, rival, reader, level::hostile);
        std::vector<int> turns;
        for (int turn = 1; turn <= 3 * humans; ++turn) {
            const int player = ownCountry(h).PlayerID;
            if (turn == humans && lastLeaves) {
                leave(h);
                continue;
            }
            if (turn == voterTurn) {
                h.db.addUNResolutionData({.resolutionID = 700,
                                          .senderID = what.target == himself ? player : reader,
                                          .targetID = what.target == himself ? reader : what.target,
                                          .resolutionType = what.type,
                                          .resolutionYes = what.passes ? countries : 0,
                                          .resolutionNo = what.passes ? 0 : countries});
                carryOut(h, Vote{player, 700, vote::abstain});
            }
            for (const Headline &line : News::headlines(h))
                if (player == reader && line.picture == Map::CountryLeaderImageSprite(what.target))
                    turns.push_back(turn); // once more, as a war
                else if (player == reader && line.id == 700) {
                    turns.push_back(turn);
                    EXPECT_EQ(!line.detail.empty(), what.hasFigure);
                    EXPECT_EQ(!line.subject.empty(), what.saysMore);
                }
            if (beginPass(h))
                moveWorld(h);
        }
        return turns;
    };
    const Decided trial{resolution::putLeaderOnTrial, himself, true}, attack{resolution::attack, rival, false, true};
    for (const auto &[voter, reader] : {std::pair{1, 2}, {1, 3}, {2, 3}, {2, 1}, {3, 1}, {3, 2}})
        for (const Decided &what : {trial,
                                    attack,
                                    {resolution::restrictArms, himself},
                                    {resolution::putLeaderOnTrial, himself, false, true, false},
                                    {resolution::giveIndependence, Map::ConquerCountry(held)},
                                    {resolution::sendAid, friendly, true},
                                    {resolution::makePeace, enemy, false, true},
                                    {resolution::makePeace, himself, false, true},
                                    {resolution::banTrade, friendly, false, true},
                                    {resolution::sendSpies, rival, false, true}, // he has only proposed it
                                    {resolution::sendSpies, rival, false, true, false}}) {
            SCOPED_TRACE("resolution " + std::to_string(what.type) + ", vote of slot " + std::to_string(voter));
            EXPECT_EQ(turnsWithNews(voter, seats[reader], what),
                      std::vector{reader > voter ? reader : reader + humans});
        }
    if (GetParam().kind == gameKind::online) {
        constexpr int again = humans + 1; // the first one plays the month once more
        for (const Decided &what : {trial, attack}) {
            EXPECT_EQ(turnsWithNews(again, seats[2], what, true), std::vector{again + 2});
            EXPECT_EQ(turnsWithNews(2, seats[1], what, true), std::vector{again});
        }
    }
}

INSTANTIATE_TEST_SUITE_P(Kinds, IdleHuman,
                         testing::Values(Kind{"Classic", gameKind::hotSeat, mode::classic},
                                         Kind{"UfoInvasion", gameKind::hotSeat, mode::ufoInvasion},
                                         Kind{"ArmsTrade", gameKind::hotSeat, mode::armsTrade},
                                         Kind{"Online", gameKind::online, mode::sandbox}),
                         [](const auto &kind) { return kind.param.name; });
