#include "news/news_lists.h"
#include "news/reports.h"

#include "rules/diplomacy.h"
#include "rules/spy_orders.h"
#include "state/functions.h"
#include "support/named_texts.h"
#include "support/scripted_random.h"
#include "support/world.h"

/// A world in which the player leads country 9.
struct NewsWorld : TestWorld {
    NamedTexts texts;
    NewsWorld()
    {
        addAll();
        for (int id = 1; id <= countries; ++id)
            h.db.addRegionData({7, id});
        play(9);
        h.actualTurnNumber = 3;
    }
    WarResults warReport(int WarID) { return News::warResults(h, News::warEvent(*h.db.getWarNewsID(WarID)), true); }
};

template <class Row, class Field> static auto column(const std::vector<Row> &rows, Field Row::*field)
{
    std::vector<Field> values;
    for (const Row &row : rows)
        values.push_back(row.*field);
    return values;
}

TEST(EconomyList, SortsByCountryAndLeavesOutThePlayer)
{
    NewsWorld world;
    for (const auto &[country, research] : {std::pair{12, 1}, {9, 2}, {3, 3}, {12, 4}})
        world.h.addEconomyNews(country, 1, research, 0, 0, 0);
    using Names = std::vector<std::string>;
    EXPECT_EQ(column(News::economyList(world.h, {}), &GameNewsEconomyData::CountryName),
              (Names{"_COUNTYID3", "_COUNTYID12", "_COUNTYID12"}));
    EXPECT_EQ(News::economyList(world.h, {})[1].TxtNews, "_invested_in_education")
        << "rows of one country keep their order";
    world.country(9, [](Country &own) { own.Mode = mode::spectator; });
    EXPECT_EQ(News::economyList(world.h, {}).size(), 4u) << "a spectator sees all";
    EXPECT_EQ(column(News::economyList(world.h, {region::oneCountry, 9}), &GameNewsEconomyData::CountryName),
              Names{"_COUNTYID9"});
    EXPECT_TRUE(News::economyList(world.h, {region::oneCountry, 0}).empty());
}

TEST(RelationsList, OffersToThePlayerCanBeAnswered)
{
    const struct {
        const char *what;
        int sender, target, action;
        Cells<int> values;
        bool answerable;
    } cases[] = {
        {"a peace treaty", 3, 9, 5, {0, 4, 0, 0}, true},
        {"prisoners to be released", 3, 9, 41, {50, 2, 0, 0}, true},
        {"a ransom", 3, 9, 42, {50, 1, 50, 0}, true},
        {"an alliance with a country held by the player", 5, 9, 6, {0, 5, 0, 0}, false},
        {"a peace treaty with a power", 51, 9, 5, {0, 4, 0, 0}, false},
        {"answered", 3, 9, 5, {0, 1, 0, 0}, false},
        {"help: value 1 is the enemy", 3, 9, 16, {0, 2, 5, 0}, false},
        {"103 vehicles", 3, 9, 34, {3, 103, 0, 0, 0, 0, 0, 0, 0}, false},
        {"to somebody else", 3, 12, 5, {0, 4, 0, 0}, false},
        {"without values", 3, 9, 5, {}, false},
    };
    NewsWorld world;
    world.relate(9, 5, 1009);
    world.h.db.UpdatePoW(3, 9, 50);
    for (const auto &[what, sender, target, action, values, answerable] : cases) {
        world.saves.game().tblRelationsNews.clear();
        world.h.addDiplomacyNews(sender, target, action, 0, values.clone());
        const auto rows = News::relationsList(world.h, {});
        ASSERT_EQ(rows.size(), 1u);
        EXPECT_EQ(rows[0].answerable, answerable) << what;
    }
    world.h.addDiplomacyNews(3, 9, 5, 0, {0, 4, 0, 0});
    world.country(9, [](Country &country) { country.Mode = mode::spectator; });
    EXPECT_FALSE(News::relationsList(world.h, {}).back().answerable) << "a spectator only watches";
    world.country(9, [](Country &country) { country.Mode = 1, country.Civilians = 0; });
    EXPECT_FALSE(News::relationsList(world.h, {}).back().answerable) << "nobody is left to answer";
}

TEST(RelationsList, AWarThatNeitherOfTwoHumansHasBegunStandsThereOnce)
{
    for (const bool beginsAnew : {false, true}) {
        NewsWorld world;
        Vantor_Handler &h = world.h;
        h.typeOfGamePlaying = gameKind::hotSeat;
        h.countrySelect[1] = 9;
        h.countrySelect[2] = 12;
        world.relate(9, 12, level::ceaseFire);
        if (beginsAnew)
            tellOfWar(h, 9, 12, Blame::nobody);
        shiftRelations(h, 9, 12, -1);
        EXPECT_EQ(h.db.countRelationsNews(), 2 + beginsAnew) << "each reads it in his own turn";
        for (const News::Scope scope : {News::Scope(), {region::oneCountry, 9}, {region::oneCountry, 12}})
            EXPECT_EQ(News::relationsList(h, scope).size(), 1u) << beginsAnew;
    }
}

TEST(WarList, RowsWithFiguresHaveAReport)
{
    NewsWorld world;
    const struct {
        int attacker, type;
        std::size_t length;
        bool hasReport;
    } cases[] = {{12, 100, 27, true}, {12, 107, 27, false}, {12, 107, 2, false},
                 {12, 113, 49, true}, {12, 103, 48, false}, {3, 999, 46, true}};
    for (const auto &[attacker, type, length, hasReport] : cases)
        world.h.addWarNews(attacker, 9, type, 1, 0, Cells<i64>::zeros(length));
    const auto rows = News::warList(world.h);
    EXPECT_EQ(column(rows, &GameNewsWarData::WarID), (std::vector{6, 1, 2, 3, 4, 5}));
    for (const GameNewsWarData &row : rows)
        EXPECT_EQ(row.hasReport, cases[row.WarID - 1].hasReport) << row.WarID;
    EXPECT_EQ(rows[1].tone, Tone::neutral) << "neither side gained ground";
    EXPECT_TRUE(rows[1].isOwn);
    EXPECT_EQ(rows[4].tone, Tone::danger);
    EXPECT_EQ(rows[3].tone, Tone::neutral) << "forces went home";
    EXPECT_TRUE(rows[4].ImgAttacker.ends_with("leader_unknown")) << "nobody signs a cyber attack";
}

TEST(WarList, ABattleAgainstNobodyIsHarmless) // such a game can come from another player's device
{
    for (const int nobody : {-1, countries + 1, 1'000'000'000}) {
        NewsWorld world;
        world.h.addWarNews(9, nobody, 100, 1, 0, Cells<i64>::zeros(27));
        EXPECT_EQ(News::warList(world.h)[0].troopsLeft, 0) << nobody;
    }
}

TEST(WarList, ZombiesShowTheirFace)
{
    NewsWorld world;
    world.country(12, [](Country &other) { other.Mode = mode::zombies; });
    world.h.db.addZombiesData({1, {}});
    setZombie(world.h, 12, true);
    world.h.addWarNews(12, 9, 113, 1, 0, Cells<i64>::zeros(49));
    EXPECT_TRUE(News::warList(world.h)[0].ImgAttacker.ends_with("leader_zombies"));
    EXPECT_EQ(world.warReport(1).attacker.name, "_zombies");
}

TEST(WarResults, ShowTheLinesThatTheOperationCanCost)
{
    NewsWorld world;
    std::vector<i64> battle(27);
    battle[0] = -5;
    battle[1] = 3'000'000'000;
    battle[18] = 3;
    battle[26] = 1200;
    world.h.addWarNews(12, 9, 100, 1, 0, Cells<i64>(battle));
    const WarResults results = world.warReport(1);
    EXPECT_EQ(results.outcome, "_war_slight_advantage");
    ASSERT_EQ(results.lines.size(), 12u);
    EXPECT_EQ(results.lines[0].attacker.text, "0");
    EXPECT_EQ(results.lines[0].defender.text, "3,000,000,000");
    EXPECT_EQ(results.lines[0].defender.spoken, "_troops _losses _COUNTYID9 3,000,000,000");
    EXPECT_EQ(results.lines[1].defender.text, "1,200") << "prisoners";
    EXPECT_EQ(results.superPowers, "_powers_have_not_reacted");
}

TEST(WarResults, HideWhoSentASecretOperation)
{
    NewsWorld world;
    for (const auto &[type, win] : {std::pair{113, 1}, {121, 1}, {121, 0}})
        world.h.addWarNews(12, 9, type, win, 0, Cells<i64>::zeros(49));
    EXPECT_EQ(world.warReport(1).attacker.name, "???");
    const WarResults stealth = world.warReport(2);
    EXPECT_EQ(stealth.attacker.name, "???");
    EXPECT_EQ(stealth.outcome, "_news_submarines_hit\n_the_operation_succeeded\n_nobody_knows_who_it_was");
    for (const WarReportLine &line : stealth.lines)
        EXPECT_EQ(line.attacker.spoken.find("_COUNTYID12"), std::string::npos);
    EXPECT_EQ(world.warReport(3).attacker.name, "_COUNTYID12");
}

TEST(WarResults, AnAttackOnTheOwnRebelsCanBeRepeatedWhileTheyLast)
{
    NewsWorld world;
    const News::WarEvent attack{120, 9, 9, {.RebelsLeaving = 500}};
    world.country(9, [](Country &own) { own.Rebels = 1; });
    const WarResults results = News::warResults(world.h, attack, false);
    EXPECT_TRUE(results.canAttackAgain);
    EXPECT_EQ(results.defender.name, "_rebels");
    const WarReportLine &sides = results.lines.back();
    EXPECT_EQ(sides.attacker.text + sides.defender.text, "+500-500");
    EXPECT_EQ(sides.attacker.tone, Tone::good);
    world.country(9, [](Country &own) { own.Rebels = 0; });
    EXPECT_FALSE(News::warResults(world.h, attack, false).canAttackAgain);
}

TEST(WarResults, NameTheOutsidePowerThatMindsAnAttackOnRebels)
{
    NewsWorld world;
    world.texts.set(Text::relations_lowered_over_rebels, "{countryName}");
    const News::WarEvent attack{operation::attackRebels, 9, 9, {.SuperPowerSelect = 2}};
    EXPECT_EQ(News::warResults(world.h, attack, false).superPowers, "_france");
}

TEST(WarResults, MissilesStoppedByLasersWereLaunchedToo)
{
    NewsWorld world;
    world.texts.set(Text::missiles_with_lasers, "{launched} {lasers} {abm}");
    world.texts.set(Text::missiles_without_lasers, "{launched} {abm}");
    News::WarEvent strike{6, 9, 12, {.HowManyBallisticMissilesLaunched = 20, .HowManyAntiBallisticMissilesUsed = 10}};
    for (const auto &[lasers, text] : {std::pair{3, "23 3 10"}, {0, "20 10"}}) {
        strike.report.InterceptedByLasers = lasers;
        EXPECT_EQ(News::warResults(world.h, strike, false).missiles, text);
    }
}

TEST(SpyResults, AnInvestigationIsMadeOnceAndTakesTheRowAway)
{
    NewsWorld world;
    world.h.addSpyNews(12, 9, 7, 13, "1500");
    const SpyReport report = spyReportFrom(*world.h.db.getSpyNewsID(1));
    SpyResults results = News::spyNewsResults(world.h, report, investigation::notMade);
    EXPECT_TRUE(results.canInvestigate);
    EXPECT_EQ(results.sender.name, "???");

    world.country(9, [](Country &own) { own.TechCounterEspionage = 4; });
    const ScriptedRandom draws{25, 51, 24};
    results = News::spyNewsResults(world.h, report, investigate(world.h, 1));
    EXPECT_EQ(results.outcome, "_own_money_stolen");
    EXPECT_EQ(results.investigation, "_false_passport");
    EXPECT_EQ(results.sender.name, "???");
    EXPECT_FALSE(results.canInvestigate);
    EXPECT_TRUE(News::spyList(world.h).empty());
    results = News::spyNewsResults(world.h, report, investigate(world.h, 1));
    EXPECT_EQ(results.sender.name, "_COUNTYID12");
}

TEST(SpyResults, StoredFiguresAreReadAsFarAsTheyGo)
{
    NewsWorld world;
    NamedTexts &texts = world.texts;
    texts.set(Text::own_warheads_sabotaged, "{techLevelLost} {techType}");
    texts.set(Text::own_money_stolen, "{moneyStole}");
    texts.set(Text::own_country_misled, "{countryNameB}");
    texts.set(Text::own_research_attacked, "{technologyLevels}{technologyType}");
    texts.set(Text::own_revolution_started, "{deadTroops} {lostAPCs} {lostTanks} {rebelsJoined}");
    const struct {
        int outcome;
        std::string stored, text;
    } cases[] = {
        {9, "16,2,6,2,3,5,3", "2 _chemical_warheads"},
        {9, "16,2", "2 "},
        {13, " \"1500\" ", "1,500"},
        {13, "a lot", "0"},
        {17, "12", "_COUNTYID12"},
        {36, "3", "3_technology"},
        {40, "12000,4,2,7,0", "12,000 4 2 7"},
        {40, "12000,,x", "12,000 0 0 0"},
    };
    for (const auto &[outcome, stored, text] : cases) {
        const SpyReport report =
            spyReportFrom({.PrimarySPlayerID = 12, .TargetSPlayerID = 9, .SpyOPData = outcome, .SpyArray = stored});
        EXPECT_EQ(News::spyNewsResults(world.h, report, investigation::notMade).outcome, text) << stored;
    }
}

TEST(SpyResults, SuccessfulSpiesBringHomeWhatTheyFound)
{
    NewsWorld world;
    world.country(12, [](Country &country) {
        country.Troops = 1'234'567;
        country.TechChemicalWarHead = 25;
        country.TechBiologicalWarHead = 34;
        country.TechEnergy = 2;
    });
    const auto found = [&](int outcome) {
        return News::spyResults(world.h, {.Y = countryOf(world.h, 12), .outcome = outcome}).findings;
    };
    const auto forces = found(1);
    ASSERT_EQ(forces.size(), 18u);
    EXPECT_EQ(forces[0].value, "1,234,567");
    EXPECT_EQ(forces[15].value, "_completed");
    EXPECT_EQ(forces[16].value, "34 / 35");
    EXPECT_EQ(found(5).size(), 17u);
    EXPECT_EQ(found(50)[2].value, "_power_for_aircraft_carriers, _laser_defence");
    EXPECT_TRUE(found(2).empty());
    EXPECT_EQ(found(23).size(), 18u) << "a satellite";
}

TEST(SpyResults, ForcesAtTheBordersAreCounted)
{
    NewsWorld world;
    world.country(12, [](Country &country) { country.Troops = 90'000; });
    BorderRow borders;
    borders.Troops[9] = 1'000'000;
    world.h.updateBordersDataAfterWar(12, borders);
    const SpyReport report{.Y = countryOf(world.h, 12), .outcome = spyResult::forcesSeen};
    EXPECT_EQ(News::spyResults(world.h, report).findings[0].value, "1,090,000");
}

TEST(SpyResults, TheEconomyIsWhatTheTargetEarns)
{
    NewsWorld world;
    world.country(12, [](Country &country) {
        country.TechEducation = 50;
        country.TechBanks = 0;
    });
    for (int partner = 1; partner <= countries; ++partner)
        if (partner != 12)
            world.relate(12, partner, 4); // no trade
    const auto findings =
        News::spyResults(world.h, {.Y = countryOf(world.h, 12), .outcome = spyResult::economySeen}).findings;
    const auto income =
        static_cast<i64>(CountryData(12).MoneyPerCiv * static_cast<double>(countryOf(world.h, 12).Civilians));
    ASSERT_EQ(findings.size(), 3u);
    EXPECT_EQ(findings[0].value, "$" + getFormatedAmount(income + income / 100 * 50) + " _million");
    EXPECT_EQ(findings[1].value, "$0 _million");
}
