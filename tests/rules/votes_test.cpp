#include "rules/votes.h"

#include "rules/planned_draws.h"
#include "rules/united_nations.h"
#include "state/messages.h"
#include "state/names.h"
#include "support/world.h"

#include <limits>

namespace {

constexpr int we = 3, they = 7, other = 20, held = 30;

struct VotesTest : testing::Test, TestWorld {
    VotesTest()
    {
        addAll();
        h.typeOfGamePlaying = gameKind::singlePlayer;
        play(we);
        for (int id = 1; id <= countries; ++id)
            country(id, [](Country &c) { c.Money = 900, c.Civilians = 1'000'000; });
        country(we, [](Country &c) { c.Money = 10'000; });
    }
    int propose(int type, int target, Bribe bribe = {})
    {
        const ResolutionRequest request{we, type, target, bribe};
        EXPECT_EQ(whyNot(h, request), message::none);
        return carryOut(h, request);
    }
    /// Only these countries vote beside us.
    void onlyVoters(std::initializer_list<int> voters)
    {
        for (int id = 1; id <= countries; ++id)
            if (id != we && std::ranges::find(voters, id) == voters.end())
                setRelation(h, we, id, loss::overthrown);
    }
    TblUnitedNationsResolutions &stored(int id) { return *h.db.getUNResolutionData(id); }
};

} // namespace

TEST_F(VotesTest, ARequestIsPaidAndItsTargetDefendsItself)
{
    country(they, [](Country &c) { c.Money = 2000; });
    {
        const PlannedDraws draws({{20, 50, 15}, {40, 50, 10}});
        const auto &row = stored(propose(resolution::restrictArms, they, {500, 30}));
        EXPECT_EQ(row, (TblUnitedNationsResolutions{1, we, they, 1, 0, 0, 0, 0, 500, 30, 400, 40, 6}));
    }
    EXPECT_EQ(countryOf(h, we).Money, 10'000 - 600);
    EXPECT_EQ(countryOf(h, they).Money, 2000 - 400);

    EXPECT_EQ(whyNot(h, ResolutionRequest{we, 0, they}), message::chooseResolution);
    EXPECT_EQ(whyNot(h, ResolutionRequest{we, 1, 0}), message::chooseMissionTarget);
    EXPECT_EQ(whyNot(h, ResolutionRequest{we, resolution::giveIndependence, other}), message::chooseMissionTarget)
        << "it is free; a target left from other orders";
    EXPECT_EQ(whyNot(h, ResolutionRequest{we, 1, other, {9400, 10}}), message::notEnoughMoney);
    EXPECT_EQ(whyNot(h, ResolutionRequest{we, 1, other}), message::resolutionWaitsForVote);
    EXPECT_EQ(whyNot(h, ResolutionRequest{other, 1, they}), message::targetHasResolution);
}

TEST_F(VotesTest, TheTargetMustFitTheResolution)
{
    relate(we, they, 8);
    markLost(h, held, 1000 + other);
    EXPECT_TRUE(canBeTarget(h, we, they, resolution::restrictArms));
    EXPECT_FALSE(canBeTarget(h, we, they, resolution::attack));
    EXPECT_TRUE(canBeTarget(h, we, held, resolution::giveIndependence));
    propose(resolution::giveIndependence, 1000 + held);
    EXPECT_FALSE(canBeTarget(h, we, held, resolution::giveIndependence)) << "named already";

    constexpr int ours = 31;
    markLost(h, ours, 1000 + we);
    EXPECT_FALSE(canBeTarget(h, we, ours, resolution::giveIndependence));
    EXPECT_EQ(whyNot(h, ResolutionRequest{we, resolution::giveIndependence, 1000 + ours}),
              message::chooseMissionTarget);
    EXPECT_TRUE(canBeTarget(h, they, ours, resolution::giveIndependence));
}

TEST_F(VotesTest, AHumanTargetSaysWhetherItBribes)
{
    relate(we, they, level::cold);
    country(they, [](Country &c) { c.Money = 2000; });
    h.typeOfGamePlaying = gameKind::hotSeat;
    h.countrySelect[2] = they;
    const int id = propose(resolution::attack, they);
    EXPECT_TRUE(mustOfferCounterBribe(they, stored(id)));
    EXPECT_EQ(whyNot(h, CounterBribe{they, id, {2001, 20}}), message::notEnoughMoney);
    carryOut(h, CounterBribe{they, id, {}});
    EXPECT_FALSE(mustOfferCounterBribe(they, stored(id)));
    EXPECT_EQ(countryOf(h, they).Money, 2000);

    stored(id).resolutionTargetBribeCiv = 0;
    carryOut(h, CounterBribe{they, id, {500, 20}});
    EXPECT_EQ(countryOf(h, they).Money, 1500);
    EXPECT_EQ(stored(id).resolutionTargetBribe, 500);
}

TEST_F(VotesTest, VotesFollowRelationsAndMoney)
{
    constexpr Bribe none{}, richer{1000, 20}, poorer{1000, 10}, tooSmall{19, 20};
    const struct {
        const char *what;
        int relation;
        std::vector<Draw> draws;
        Bribe sender, target;
        int vote, bribe, from;
    } cases[] = {
        {"an enemy of the target agrees", 1, {{100, 100}}, none, none, vote::yes, 0, 0},
        {"a friend sells a vote now and then", 10, {{1, 100}, {3, 100}}, richer, poorer, vote::yes, 20, we},
        {"to either side", 10, {{1, 100}, {3, 100}}, poorer, richer, vote::no, 20, they},
        {"or refuses", 10, {{1, 100}, {4, 100}}, richer, poorer, vote::no, 0, 0},
        {"nobody pays", 7, {{26, 100}, {75, 100}, {51, 100}}, none, none, vote::abstain, 0, 0},
        {"the dearer pool is too small", 7, {{26, 100}, {75, 100}}, poorer, tooSmall, vote::yes, 10, we},
        {"nor does the other pay", 7, {{26, 100}, {75, 100}}, none, tooSmall, vote::abstain, 0, they},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(c.what);
        h.db.deleteAllFromUN();
        relate(other, they, c.relation);
        onlyVoters({other});
        h.db.addUNResolutionData({5, we, they, resolution::attack, 0, 0, 0, 0, c.sender.money,
                                  c.sender.perMillionCivilians, c.target.money, c.target.perMillionCivilians, 1});
        const int money = countryOf(h, other).Money;
        const PlannedDraws draws(c.draws);
        const ResolutionReport report = carryOut(h, Vote{we, 5, vote::abstain});
        ASSERT_EQ(report.votes.size(), 2u);
        const TblUnitedNationsVotes &cast = report.votes[1];
        EXPECT_EQ((std::array{cast.countryID, cast.voteType, cast.bribeGot, cast.bribeFromCountryID}),
                  (std::array{other, c.vote, c.bribe, c.from}));
        EXPECT_EQ(countryOf(h, other).Money, money + c.bribe);
        EXPECT_EQ(whyNot(h, Vote{we, 5, vote::yes}), message::votedAlready);
    }
}

TEST_F(VotesTest, NobodyVotesForAnotherHumanUnlessItIsHisProposalOrConcernsHim)
{
    h.typeOfGamePlaying = gameKind::hotSeat;
    h.countrySelect[1] = we, h.countrySelect[2] = they, h.countrySelect[3] = other;
    onlyVoters({they, other});
    for (const int sender : {held, other}) {
        h.db.deleteAllFromUN();
        h.db.addUNResolutionData({5, sender, they, resolution::attack, 0, 0, 0, 0, 500, 20, 0, 0, 1});
        const ResolutionReport report = carryOut(h, Vote{we, 5, vote::abstain});
        EXPECT_EQ(report.resolution.resolutionNo, 1);
        EXPECT_EQ(report.resolution.resolutionYes, sender == other);
        EXPECT_EQ(countryOf(h, other).Money, 900);
    }
}

TEST_F(VotesTest, APlayerIsPaidWhatThePoolStillHolds)
{
    h.db.addUNResolutionData({5, other, they, resolution::attack, 0, 0, 0, 0, 7, 10, 500, 10, 1});
    onlyVoters({});
    EXPECT_EQ(bribeFor(h, {we, 5, vote::yes}), 7);
    EXPECT_EQ(bribeFor(h, {we, 5, vote::no}), 10);
    EXPECT_EQ(bribeFor(h, {they, 5, vote::no}), 0) << "nobody bribes itself";
    const ResolutionReport report = carryOut(h, Vote{we, 5, vote::yes});
    EXPECT_EQ(report.resolution.resolutionSenderBribe, 0);
    EXPECT_EQ(countryOf(h, we).Money, 10'007);
    EXPECT_EQ(countryOf(h, we).Score, 10);
    EXPECT_EQ(outcomeFor(h, other, report.resolution), Outcome::won);
    EXPECT_EQ(outcomeFor(h, they, report.resolution), Outcome::lost);
    EXPECT_EQ(outcomeFor(h, we, report.resolution), Outcome::noConcern);
    EXPECT_EQ(whyNot(h, Vote{we, 6, vote::yes}), message::resolutionNotFound);
}

TEST_F(VotesTest, WhoKeepsACountryThatAResolutionWouldHaveFreedHasWon)
{
    markLost(h, held, 1000 + other);
    const TblUnitedNationsResolutions rejected{
        .senderID = we, .targetID = 1000 + held, .resolutionType = resolution::giveIndependence, .resolutionNo = 3};
    EXPECT_EQ(outcomeFor(h, other, rejected), Outcome::won);
}

TEST_F(VotesTest, WhatPassesTakesEffect)
{
    const struct {
        int type, before, after, months;
    } cases[] = {{1, 6, 6, 6}, {2, 6, 5, 1}, {3, 6, 7, 1}, {4, 6, 4, 1}, {4, 3, 1, 1}, {6, 6, 6, 3}, {7, 6, 4, 1}};
    markLost(h, held, 1000 + other);
    for (const auto &c : cases) {
        SCOPED_TRACE(c.type);
        h.db.deleteAllFromUN();
        relate(other, they, c.before);
        h.db.addUNResolutionData({5, we, they, c.type, 0, 0, 0, 0, 0, 0, 0, 0, 1});
        onlyVoters({});
        const ResolutionReport report = carryOut(h, Vote{we, 5, vote::yes});
        EXPECT_EQ(relation(other, they), c.after);
        EXPECT_EQ(relation(they, other), c.after);
        EXPECT_EQ(relation(held, they), 7) << "a held country has no say";
        EXPECT_EQ(report.resolution.resolutionStatus, 1);
        EXPECT_EQ(stored(5).resolutionTurnsLeft, c.months);
        EXPECT_EQ(std::ranges::count(report.consequences, other, &Consequence::country), c.before != c.after);
    }
}

TEST_F(VotesTest, FriendsPayForEconomicHelp)
{
    country(other, [](Country &c) { c.Money = 20'000; });
    for (int id = 1; id <= countries; ++id)
        relate(they, id, id == other || id == held ? level::friendly : level::cool);
    country(held, [](Country &c) { c.Money = 100; });
    h.db.addUNResolutionData({5, we, they, resolution::sendAid, 0, 0, 0, 0, 0, 0, 0, 0, 1});
    onlyVoters({});
    const ResolutionReport report = carryOut(h, Vote{we, 5, vote::yes});
    EXPECT_EQ(report.total, 3500);
    EXPECT_EQ(countryOf(h, other).Money, 16'500);
    EXPECT_EQ(report.after.Money - report.before.Money, 3500);
    EXPECT_EQ(reportOn(h, 5).total, 3500);
    EXPECT_EQ(h.db.getRelationsNewsByCountryID(they).size(), 1u);
}

TEST_F(VotesTest, ATrialStirsUpMoreRebelsThanAnIntHolds)
{
    country(they, [](Country &c) { c.Civilians = 10'000'000'000; });
    h.db.addUNResolutionData({5, we, they, resolution::putLeaderOnTrial, 0, 0, 0, 0, 0, 0, 0, 0, 1});
    onlyVoters({});
    const PlannedDraws draws({{30, 30, 20}});
    const ResolutionReport report = carryOut(h, Vote{we, 5, vote::yes});
    EXPECT_EQ(report.after.Rebels - report.before.Rebels, 3'000'000'000);
    EXPECT_EQ(report.after.Civilians, 7'000'000'000);
    EXPECT_EQ(stored(5).resolutionSenderBribeCiv, 2'147'483'647);
}

TEST_F(VotesTest, AHeldCountryIsFreedUnlessItIsFreeAlready)
{
    for (int voter = 1; voter <= countries; ++voter)
        if (voter != other)
            relate(voter, other, level::war); // all agree to free what it holds
    for (const bool freedBefore : {false, true}) {
        SCOPED_TRACE(freedBefore);
        h.db.deleteAllFromUN();
        markLost(h, held, 1000 + other);
        country(held, [](Country &c) { c.RelationsWithItaly = 2, c.Generals = 0; });
        const int id = propose(resolution::giveIndependence, 1000 + held);
        if (freedBefore)
            markLost(h, held, level::neutral), setRelation(h, held, held, level::itself);
        const i64 people = countryOf(h, other).Civilians;
        const ResolutionReport report = carryOut(h, Vote{we, id, vote::yes});
        EXPECT_EQ(relation(held, held), level::itself);
        EXPECT_EQ(relation(other, held), freedBefore ? level::neutral : level::alliance);
        EXPECT_EQ(countryOf(h, other).Civilians, freedBefore ? people : people - report.after.Civilians);
        EXPECT_EQ(report.after.RelationsWithItaly, 2) << "the powers think what they thought";
        EXPECT_EQ(report.after.TechChemicalWarHead, freedBefore ? report.before.TechChemicalWarHead : 1);
    }
}

TEST_F(VotesTest, ForecastsAgreeWithWhatTheWorldDoes)
{
    SeededRandom random(3);
    RandomSource *const before = useRandomSource(&random);
    for (int id = 1; id <= countries; ++id)
        relate(id, they, 1 + id % 10);
    constexpr int rounds = 400;
    constexpr Bribe bribe{9, 1};
    double yes = 0, no = 0, bought = 0;
    for (int round = 0; round < rounds; ++round) {
        for (const bool bribes : {false, true}) {
            h.db.deleteAllFromUN();
            h.db.addUNResolutionData({5, we, they, resolution::restrictArms, 0, 0, 0, 0, bribes ? bribe.money : 0,
                                      bribes ? bribe.perMillionCivilians : 0, 0, 0, 1});
            const ResolutionReport report = carryOut(h, Vote{we, 5, vote::abstain});
            yes += bribes ? 0 : report.resolution.resolutionYes;
            no += bribes ? 0 : report.resolution.resolutionNo;
            bought += static_cast<double>(
                std::ranges::count_if(report.votes, [](const auto &row) { return row.bribeGot > 0; }));
        }
    }
    useRandomSource(before);
    const TblUnitedNationsResolutions resolution{.senderID = we, .targetID = they, .resolutionType = 1};
    const Forecast forecast = forecastFor(h, we, resolution);
    EXPECT_NEAR(forecast.yes, yes / rounds, 1);
    EXPECT_NEAR(forecast.no, no / rounds, 1);
    EXPECT_NEAR(votesToBuy(h, we, resolution, bribe), bought / rounds, 1);
}

TEST_F(VotesTest, ACounterBribeMustBeDearer)
{
    const TblUnitedNationsResolutions resolution{.senderID = other,
                                                 .targetID = we,
                                                 .resolutionType = 1,
                                                 .resolutionSenderBribe = 5000,
                                                 .resolutionSenderBribeCiv = 30};
    EXPECT_EQ(votesToBuy(h, we, resolution, {5000, 25}), 0);
    EXPECT_GT(votesToBuy(h, we, resolution, {5000, 35}), 10);
}

TEST_F(VotesTest, RowsOfADamagedFileAreVotedOnAndVanish)
{
    constexpr int odd[] = {std::numeric_limits<int>::min(), -1, 0, 51, 777, 1000, 1051,
                           std::numeric_limits<int>::max()};
    for (const int country : odd)
        for (int type = 0; type <= 11; ++type) {
            SCOPED_TRACE(std::to_string(country) + " in a resolution of type " + std::to_string(type));
            h.db.deleteAllFromUN();
            const TblUnitedNationsResolutions row{.resolutionID = 5,
                                                  .senderID = -country / 2,
                                                  .targetID = country,
                                                  .resolutionType = type,
                                                  .resolutionSenderBribe = country,
                                                  .resolutionSenderBribeCiv = country,
                                                  .resolutionTargetBribe = -(country / 2),
                                                  .resolutionTargetBribeCiv = country,
                                                  .resolutionTurnsLeft = country};
            h.db.addUNResolutionData(row);
            forecastFor(h, we, row);
            votesToBuy(h, we, row, {1000, 10});
            const int money = countryOf(h, we).Money;
            ASSERT_EQ(whyNot(h, Vote{we, 5, vote::yes}), message::none);
            carryOut(h, Vote{we, 5, vote::yes});
            EXPECT_GE(countryOf(h, we).Money, money);
            EXPECT_TRUE(waitingForVote(h).empty());
        }
}

TEST_F(VotesTest, NobodyEarnsMoneyThatNobodyPaid)
{
    const auto wealth = [this] {
        i64 sum = 0;
        for (int id = 1; id <= countries; ++id)
            sum += countryOf(h, id).Money;
        for (const TblUnitedNationsResolutions &row : h.db.getAllUNResolutionsData())
            sum += row.resolutionSenderBribe + row.resolutionTargetBribe;
        return sum;
    };
    SeededRandom random(7);
    RandomSource *const before = useRandomSource(&random);
    const auto draw = [&](i64 from, i64 to) { return static_cast<int>(random.integer(from, to)); };
    for (int round = 0; round < 1000; ++round) {
        h.db.deleteAllFromUN();
        for (int id = 1; id <= countries; ++id) {
            relate(id, draw(1, countries), draw(1, 10));
            country(id, [&](Country &c) { c.Money = draw(0, 30'000), c.Civilians = draw(0, 100'000'000); });
        }
        h.db.addUNResolutionData({5, draw(1, 50), draw(1, 50), draw(1, 9), 0, 0, 0, 0, draw(0, 9000), draw(0, 100),
                                  draw(0, 9000), draw(0, 100), 1});
        const i64 sum = wealth();
        carryOut(h, Vote{we, 5, draw(1, 3)});
        ASSERT_LE(wealth(), sum) << "round " << round;
        ASSERT_GE(std::min(stored(5).resolutionSenderBribe, stored(5).resolutionTargetBribe), 0);
    }
    useRandomSource(before);
}
