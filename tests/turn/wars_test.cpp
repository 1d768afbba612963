#include "support/world.h"
#include "turn/first_draws.h"
#include "turn/steps.h"

namespace {

constexpr int raider = 3, rival = 7, enemy = 12;

/// A country with nothing but what the case gives it, beside one rival that it doesn't like.
struct TwoCountries : TestWorld {
    TwoCountries(Country X, Country Y)
    {
        addAll();
        set(raider, X);
        set(rival, Y);
        set(enemy, {.TechGasMasks = Y.TechGasMasks});
        relate(raider, rival, 3);
        h.CheckActivePlayer.fill(1);
    }
    void set(int id, Country as)
    {
        as.PlayerID = id;
        as.Civilians = std::max<i64>(as.Civilians, 1000);
        country(id, [&](Country &stored) { stored = as; });
    }
    void border(int a, int b) { h.db.getBorderDataByPlayerID(a)->BorderData.set(6 * b, 1); }
    /// The operation that the news tell of; 0: none.
    int reported(int target)
    {
        for (const TblWarNews &news : h.db.getWarNews())
            if (news.PrimaryWPlayerID == raider && news.TargetWPlayerID == target)
                return news.WarType;
        return 0;
    }
};

struct Raid {
    const char *what;
    int draw;
    Country X, Y;
    bool border;
    int wars;
    int operation;
};
const Raid raids[] = {
    {"a cyber attack needs nothing", 80, {}, {}, false, 9, 113},
    {"artillery reaches a neighbour", 81, {.Artillery = 24}, {}, true, 0, 108},
    {"and nobody else", 81, {.Artillery = 24}, {}, false, 0, 0},
    {"too few guns: the second choice", 81, {.Artillery = 23}, {}, true, 0, 113},
    {"no commandos in a war: the last choice", 600, {.Troops = 50, .Artillery = 24}, {}, true, 1, 108},
    {"jets need a border", 700, {.Jets = 75}, {}, false, 0, 0},
    {"or carriers", 700, {.Jets = 75, .AircraftCarriers = 1, .TechAircraftCarriers = 1}, {}, false, 0, 103},
    {"but not a third war", 700, {.Jets = 75}, {}, true, 3, 0},
    {"a hurricane is paid for", 1000, {.Money = 500, .TechEnergy = 3}, {}, false, 0, 130},
    {"and needs 500", 1000, {.Money = 499, .TechEnergy = 3}, {}, false, 0, 0},
    {"and no protection there", 1000, {.Money = 500, .TechEnergy = 3}, {.TechBlackout = 1}, false, 0, 0},
    {"nearly twice as strong is weak enough", 80, {.Troops = 100}, {.Troops = 199}, false, 0, 113},
    {"twice as strong is too strong", 80, {.Troops = 100}, {.Troops = 200}, false, 0, 0},
    {"but not for commandos", 600, {.Troops = 100}, {.Troops = 200}, true, 0, 123},
};

TEST(PassTurnWarsStart, ACountryRaidsWithWhatItHas)
{
    for (const Raid &raid : raids) {
        SCOPED_TRACE(raid.what);
        TwoCountries world(raid.X, raid.Y);
        if (raid.border)
            world.border(raider, rival);
        for (int war = 0; war < raid.wars; ++war)
            world.relate(raider, 20 + war, 1);
        // The target is drawn with everybody up to relation 3, enemies too.
        FirstDraws draws{10, raid.draw, 5 * rival};
        PassTurnWarsStart(world.h, raider);
        EXPECT_EQ(world.reported(rival), raid.operation);
        EXPECT_EQ(world.h.db.getWarOPID(raider)->WarCIDData[rival], raid.operation != 0);
    }
}

TEST(PassTurnWarsStart, FleetsAndHarboursNeedACoast)
{
    constexpr int navalAttack = 250, harbourRaid = 350, submarineRaid = 500, blockade = 575;
    for (const int draw : {navalAttack, harbourRaid, submarineRaid, blockade})
        for (const int target : {rival, int{country::nepal}}) {
            SCOPED_TRACE(testing::Message() << draw << " against " << target);
            TwoCountries world({.Troops = 50, .Ships = 5, .Submarines = 5}, {});
            world.border(raider, target);
            world.relate(raider, rival, level::neutral);
            world.relate(raider, target, level::hostile);
            FirstDraws draws{10, draw, 5 * target};
            PassTurnWarsStart(world.h, raider);
            EXPECT_EQ(world.reported(target) > 0, target == rival);
        }
}

struct Strike {
    const char *what;
    int draw;
    Country X, Y;
    int missilesThatHitUs, custom8;
    int warhead;
};
const Strike strikes[] = {
    {"most months nothing happens", 8, {.BallisticMissiles = 4}, {}, 0, 0, 0},
    {"without a programme: explosives", 7, {.BallisticMissiles = 4}, {}, 0, 0, 5},
    {"else the worst there is",
     7,
     {.BallisticMissiles = 4, .TechBiologicalWarHead = 35, .TechChemicalWarHead = 25},
     {},
     0,
     0,
     7},
    {"an unfinished one doesn't count",
     7,
     {.BallisticMissiles = 4, .TechNuclearWarHead = 49, .TechChemicalWarHead = 25},
     {},
     0,
     0,
     6},
    {"gas masks help", 7, {.BallisticMissiles = 4, .TechChemicalWarHead = 25}, {.TechGasMasks = 1}, 0, 0, 5},
    {"against gas", 7, {.BallisticMissiles = 4, .TechNuclearWarHead = 50}, {.TechGasMasks = 1}, 0, 0, 9},
    {"a game without such weapons", 7, {.BallisticMissiles = 4, .TechNuclearWarHead = 50}, {}, 0, 2, 5},
    {"an army with a navy holds back",
     7,
     {.Troops = 100'001, .Ships = 1, .BallisticMissiles = 4, .TechNuclearWarHead = 50},
     {},
     0,
     0,
     5},
    {"until it is hit",
     7,
     {.Troops = 100'001, .Ships = 1, .BallisticMissiles = 4, .TechNuclearWarHead = 50},
     {},
     1,
     0,
     9},
    {"no missiles, no strike", 7, {}, {}, 0, 0, 0},
};

TEST(PassTurnWarsStart, MissilesFlyAtEnemiesOnly)
{
    for (const Strike &strike : strikes) {
        SCOPED_TRACE(strike.what);
        TwoCountries world(strike.X, strike.Y);
        world.relate(raider, rival, 7);
        world.relate(raider, enemy, 1);
        world.h.custom[8] = strike.custom8;
        world.h.WarBallisticCID[raider] = strike.missilesThatHitUs;
        FirstDraws draws{strike.draw, 5 * enemy};
        PassTurnWarsStart(world.h, raider);
        EXPECT_EQ(world.reported(enemy), strike.warhead);
        EXPECT_EQ(world.h.WarBallisticCID[enemy], strike.warhead ? 4 : 0);
        EXPECT_EQ(world.h.db.getWarNews().size(), strike.warhead ? 1u : 0u);
    }
}

TEST(PassTurnWarsStart, HumansAndLostCountriesAreLeftAlone)
{
    TwoCountries world({.BallisticMissiles = 4}, {});
    world.relate(raider, enemy, 1);
    world.play(raider);
    FirstDraws draws{1, 1, 5 * rival, 1, 5 * enemy};
    PassTurnWarsStart(world.h, raider);
    world.play(0);
    world.h.CheckActivePlayer[raider] = 0;
    PassTurnWarsStart(world.h, raider);
    EXPECT_TRUE(world.h.db.getWarNews().empty());
}

} // namespace
