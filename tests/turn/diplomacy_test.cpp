#include "support/world.h"
#include "turn/first_draws.h"
#include "turn/month.h"
#include "turn/steps.h"

namespace {

constexpr int weak = 6, strong = 9, held = 22;

struct Diplomats : TestWorld {
    Diplomats()
    {
        addAll();
        h.CheckActivePlayer.fill(1);
    }
    /// What is left of the pot after the month's diplomacy. Nobody plays: the lowest difficulty sets the bands.
    i64 month(int country, i64 pot, int wars = 0)
    {
        Pots pots{.research = pot};
        computerDiplomacy(h, country, pots, wars);
        return pots.research;
    }
};

} // namespace

TEST(ComputerDiplomacy, OneDrawNamesTheStep)
{
    constexpr int drawStrong = 5 * strong;
    const struct {
        const char *what;
        int before;
        std::initializer_list<std::int64_t> draws;
        int pot, after, left;
    } cases[] = {
        {"war on whom it dislikes", 3, {10, drawStrong}, 0, 1, 0},
        {"but on nobody else", 4, {10, drawStrong}, 0, 4, 0},
        {"a threat that frightens", 3, {150, drawStrong, 51}, 500, 4, 0},
        {"a threat that angers", 3, {150, drawStrong, 50}, 500, 2, 0},
        {"trade", 7, {350, drawStrong}, 3000, 8, 0},
        {"no money for trade", 7, {350, drawStrong}, 2999, 7, 2999},
        {"peace", 7, {450, drawStrong}, 5001, 9, 1},
        {"alliance", 9, {503, drawStrong}, 7001, 10, 1},
        {"the end of an alliance", 10, {510}, 9, 9, 9},
        {"the end of peace", 8, {550}, 9, 7, 9},
        {"sour words", 7, {750, drawStrong}, 9, 6, 9},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(c.what);
        Diplomats world;
        world.relate(weak, strong, c.before);
        const FirstDraws draws(c.draws);
        EXPECT_EQ(world.month(weak, c.pot), c.left);
        EXPECT_EQ(world.relation(weak, strong), c.after);
        EXPECT_EQ(world.relation(strong, weak), c.after);
    }
}

TEST(ComputerDiplomacy, AHumanIsAskedFirstButNoSpectator)
{
    constexpr int agreed = 0, waits = 4;
    const struct {
        const char *what;
        int kind, mode, after, answer;
    } cases[] = {{"alone", gameKind::singlePlayer, mode::classic, level::neutral, waits},
                 {"round one device", gameKind::hotSeat, mode::classic, level::neutral, waits},
                 {"a spectator", gameKind::singlePlayer, mode::spectator, level::peace, agreed}};
    for (const auto &c : cases) {
        SCOPED_TRACE(c.what);
        Diplomats world;
        world.play(strong);
        world.h.typeOfGamePlaying = c.kind;
        world.h.countrySelect[1] = strong;
        world.country(strong, [&](Country &country) { country.Mode = c.mode; });
        const FirstDraws draws{450, 5 * strong};
        EXPECT_EQ(world.month(weak, 5000), 0);
        EXPECT_EQ(world.relation(weak, strong), c.after);
        ASSERT_EQ(world.h.db.checkRelationsNews(weak, strong), 1);
        EXPECT_EQ(world.h.db.getRelationsNews().at(0).RelationsData[1], c.answer);
    }
}

TEST(ComputerDiplomacy, NoHumanHelpsUnasked)
{
    for (const int human : {held, strong}) {
        Diplomats world;
        world.relate(weak, strong, level::peace);
        world.relate(weak, held, level::war);
        world.h.typeOfGamePlaying = gameKind::hotSeat;
        world.h.countrySelect[2] = human;
        const FirstDraws draws{defineGameSettings(world.h).RelationsChanceForAskForHelp, 5 * strong};
        world.month(weak, 0);
        EXPECT_EQ(world.h.db.checkRelationsNews(weak, strong), human == held);
    }
}

TEST(ComputerDiplomacy, WhoSuffersSeeksACeaseFire)
{
    for (const int rebels : {249'999, 250'000}) {
        Diplomats world;
        world.country(strong, [=](Country &c) { c.Rebels = rebels; });
        world.relate(weak, strong, 1);
        const bool suffers = rebels == 250'000;
        const FirstDraws draws{suffers ? 67 : 1000, 1000};
        EXPECT_EQ(world.month(strong, 1000, 1), suffers ? 0 : 1000);
        EXPECT_EQ(world.relation(weak, strong), suffers ? 2 : 1);
    }
}

TEST(ComputerDiplomacy, AFreedCountryLivesThroughItsFirstMonth)
{
    Diplomats world;
    markLost(world.h, held, 1000 + strong);
    world.h.CheckActivePlayer[held] = 0;
    world.country(held, [](Country &c) { c.Civilians = 0; });
    const FirstDraws draws{1000, 5 * held};
    world.month(strong, 0);
    PassTurnStart(world.h, held);
    EXPECT_EQ(world.relation(held, held), 100);
    EXPECT_EQ(world.relation(strong, held), 10);
    EXPECT_GT(world.h.db.getPlayerDataID(held)->PlayerData[cell::Civilians], 0);
}
