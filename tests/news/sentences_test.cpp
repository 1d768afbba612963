#include "news/news.h"

#include "support/named_texts.h"
#include "support/scripted_random.h"

TEST(DiplomacyNews, ActionAndValuesChooseTheSentence)
{
    const NamedTexts texts;
    const struct {
        int action;
        Cells<int> values;
        std::string text;
    } cases[] = {
        {1, {0, 1, 0, 0}, "_GAMEUPDATE2290"},
        {1, {0, 2, 0, 0}, "_GAMEUPDATE2291"},
        {2, {0, 0, 3, 0}, "_GAMEUPDATE2292"},
        {3, {0, 0, 1, 0}, "_GAMEUPDATE2293"},
        {3, {0, 1, 0, 0}, "_GAMEUPDATE2294"},
        {5, {0, 4, 0, 0}, "_GAMEUPDATE2380"}, // offered
        {5, {0, 105, 0, 0}, "_GAMEUPDATE2296"},
        {5, {0, 0, 0, 0}, "_GAMEUPDATE2296"},
        {5, {0, 1, 0, 0}, "_GAMEUPDATE2380 _offer_declined"},
        {5, {0, 106, 0, 0}, "_GAMEUPDATE2380 _offer_declined"},
        {1, {0, 0, 0, 0}, "_GAMEUPDATE2291 _offer_declined"},
        {1, {0, 0, 1, 0}, "_GAMEUPDATE2291 _no_agreement"}, // the human who was asked has not heard of it
        {1, {0, 101, 0, 0}, "_GAMEUPDATE2290"},
        {1, {0, 102, 0, 0}, "_GAMEUPDATE2291 _offer_declined"},
        {16, {0, 1, 5, 0}, "_GAMEUPDATE2308"},
        {16, {0, 1, 0, 0}, "_GAMEUPDATE2309"},
        {33, {0, 1, 0, 0}, "_GAMEUPDATE2314"},
        {33, {1, 0, 0, 0}, "_GAMEUPDATE2315"},
        {41, {100, 0, 7, 9}, "_GAMEUPDATE2376"},
        {41, {100, 0, 0, 0}, "_GAMEUPDATE2350"}, // 100 prisoners released, none exchanged
        {41, {100, 1, 0, 0}, "_GAMEUPDATE2347"},
        {41, {30, 2, 0, 0}, "_GAMEUPDATE2351"},
        {42, {30, 1, 30, 0}, "_GAMEUPDATE2374"},
        {42, {30, 0, 30, 0}, "_GAMEUPDATE2348"},
        {42, {30, 111, 30, 0}, "_GAMEUPDATE2355"},
        {12, {1, 1, 1, 1}, ""},
        {-1, {}, ""},
    };
    for (const auto &[action, values, text] : cases)
        EXPECT_EQ(News::GetDiplomacyNews({action, 3, 5, values}, 9), text) << action;
    EXPECT_EQ(News::GetDiplomacyNews({42, 3, 5, {30, 0, 30, 0}}, 5), "_GAMEUPDATE2355") << "the player paid";
    EXPECT_EQ(News::GetDiplomacyNews({42, 3, 5, {30, 1, 30, 0}}, 3), "_officers_propose_deal") << "not the player";
}

TEST(DiplomacyNews, AmountsStandInTheirPlaces)
{
    NamedTexts texts;
    texts.set(Text::GAMEUPDATE2301, "{countryName1}>{countryName2}\\n{amount}");
    texts.set(Text::GAMEUPDATE2313, "{count1}");
    texts.set(Text::GAMEUPDATE2376, "{prisonerCount1}/{prisonerCount2}");
    texts.set(Text::GAMEUPDATE2355, "{prisonerCount} for {amount}");
    texts.set(Text::GAMEUPDATE2316, "[{unitList}]");
    EXPECT_EQ(News::GetDiplomacyNews({10, 3, 51, {0, 0, 0, 12345}}, 9), "_COUNTYID3>_GAMEDETX88\n12,345");
    EXPECT_EQ(News::GetDiplomacyNews({32, 3, 5, {0, 0, 3, 0}}, 9), "3");
    EXPECT_EQ(News::GetDiplomacyNews({41, 3, 5, {1, 109, 2000, 30}}, 9), "2,000/30");
    EXPECT_EQ(News::GetDiplomacyNews({42, 3, 5, {1500, 111, 20, 0}}, 9), "1,500 for 20");
    EXPECT_EQ(News::GetDiplomacyNews({34, 3, 5, {3, 5, 0, 0, 0, 0, 0, 0, 1200}}, 9), "[_apcs: 5, _GAMEDETX61: 1,200]");
    EXPECT_EQ(News::GetDiplomacyNews({34, 3, 5, {3, 5}}, 9), "[_apcs: 5]") << "a short row";
}

TEST(EconomyNews, TellsWhatWasBoughtOrResearched)
{
    const NamedTexts texts;
    const auto text = [](int type, int unit, int supplier = 0) {
        return News::EconomyNewsText({.EconomyPlayerID = 9,
                                      .EconomyType = type,
                                      .EconomyUnitType = unit,
                                      .EconomyUnitsBought = 1500,
                                      .EconomySupplier = supplier});
    };
    EXPECT_EQ(text(1, 4), "_GAMEDETX356");
    EXPECT_EQ(text(1, 9), "_news_better_relations");
    EXPECT_EQ(text(1, 14), "_GAMEUPDATE1158 _GAMEUPDATE1023");
    EXPECT_EQ(text(3, 21), "_GAMDEETX692");
    for (const auto &[type, unit] :
         {std::pair{1, 0}, {1, 6}, {1, 15}, {1, -1}, {2, 1}, {2, 15}, {3, 1}, {3, 99}, {4, 1}, {0, 0}})
        EXPECT_EQ(text(type, unit), "") << type << " " << unit;

    EXPECT_EQ(text(2, 3, 9), "_GAMEDETX694 1,500 _GAMEDETX139 _GAMDEETX693");
    EXPECT_EQ(text(2, 3, 12), "_GAMEDETX406 1,500 _GAMEDETX625 - _COUNTYID12");
    EXPECT_TRUE(text(2, 3, 10001).ends_with(" - _GAMEDETX591")) << "the black market";
}

TEST(GeneralNews, TellsOfEventsRebelsAndWorldMissions)
{
    const NamedTexts texts;
    const std::pair<int, std::string> cases[] = {
        {1002, "_multiplayer493 $2,500 _million"},
        {1009, "_multiplayer497 2,500"},
        {1041, "_multiplayer491 2,500 _GAMEDETX576"},
        {1060, "_multiplayer500 2,500 _GAMEDETX63"},
        {1063, "_multiplayer539\n2,500 _GAMEDETX54 _multiplayer540"},
        {1073, "_multiplayer539\n2,500 _GAMEDETX63 _multiplayer540"},
        {100001, "_GAMEUPDATE1485\n_GAMEUPDATE1486"},
        {100012, "_GAMEUPDATE1507\n_GAMEUPDATE1508"},
        {200003, "_GAMEUPDATE1456...\n_GAMEUPDATE1457\n_GAMEUPDATE1458\n_GAMEUPDATE1459"},
        {200009, "_GAMEUPDATE1474\n_GAMEUPDATE1475 $2,500 _million"},
        {200012, "_GAMEUPDATE1482\n_GAMEUPDATE1483\n_GAMEUPDATE1484"},
    };
    for (const auto &[type, text] : cases)
        EXPECT_EQ(News::generalNewsText(type, 2500), text);
    for (const int unknown : {0, -1, 1040, 1062, 1074, 100000, 100013, 200000, 200013, 300001})
        EXPECT_EQ(News::generalNewsText(unknown, 5), "") << unknown;

    EXPECT_EQ(News::generalNewsImage(100004), News::generalNewsImage(200004));
    EXPECT_TRUE(News::generalNewsImage(200004).ends_with("icon_mission_ark"));
    EXPECT_TRUE(News::generalNewsImage(200000).ends_with("news_general"));
}

static News::WarEvent war(int operation, int WarWin, int level = 0)
{
    News::WarEvent event{operation, 3, 5, {}, 17};
    event.report.WarWin = WarWin;
    event.report.LevelWinning = level;
    return event;
}

TEST(WarNews, OperationOutcomeAndLevelChooseTheTitle)
{
    const NamedTexts texts;
    const struct {
        int operation, WarWin, level;
        std::string news, own;
    } cases[] = {
        {100, 1, 3, "_GAMEUPDATE2199", "_GAMEUPDATE2241"},  {100, 0, 4, "_GAMEUPDATE2205", "_GAMEUPDATE2241"},
        {100, 1, 99, "_GAMEUPDATE2205", "_GAMEUPDATE2241"}, {100, 0, -5, "_GAMEUPDATE2198", "_GAMEUPDATE2241"},
        {129, 1, 2, "_GAMEUPDATE2206", "_GAMEUPDATE2242"},  {129, 0, 10, "_GAMEUPDATE2211", "_GAMEUPDATE2242"},
        {7, 0, 0, "_GAMEUPDATE2222", "_GAMEUPDATE2253"},    {103, 1, 0, "_GAMEUPDATE2212", "_GAMEUPDATE2243"},
        {106, 0, 0, "_GAMEUPDATE2219", "_GAMEUPDATE2250"},  {126, 1, 0, "_GAMEUPDATE2223", "_GAMEUPDATE2254"},
        {121, 0, 0, "_GAMEUPDATE2230", "_GAMEUPDATE2265"},  {136, 1, 0, "_GAMEUPDATE2257", "_GAMEUPDATE2257"},
        {113, 1, 0, "_GAMEUPDATE2269", "_GAMEUPDATE2269"},  {114, 1, 0, "_GAMEUPDATE2226", "_GAMEUPDATE2226"},
    };
    for (const auto &[operation, WarWin, level, news, own] : cases) {
        EXPECT_EQ(News::TitleTextWarShow(war(operation, WarWin, level), News::TitleForm::list), news) << operation;
        EXPECT_EQ(News::TitleTextAttacker(war(operation, WarWin, level)), own) << operation;
    }
}

TEST(WarNews, TheSideThatAdvancesIsNamedFirst)
{
    NamedTexts texts;
    texts.set(Text::GAMEUPDATE2200, "{attacker}>{targetCountry}");
    EXPECT_EQ(News::TitleTextWarShow(war(100, 1, 5), News::TitleForm::list), "_COUNTYID3>_COUNTYID5");
    EXPECT_EQ(News::TitleTextWarShow(war(100, 0, 5), News::TitleForm::list), "_COUNTYID5>_COUNTYID3");
}

TEST(WarNews, OnlyReportsTellOfABlockade)
{
    NamedTexts texts;
    texts.set(Text::GAMEUPDATE2196, "{attacker} blocks {targetCountry}");
    News::WarEvent event = war(100, 1, 5);
    event.report.BlockadeX = 1;
    EXPECT_EQ(News::TitleTextWarShow(event, News::TitleForm::list), "_GAMEUPDATE2200");
    EXPECT_EQ(News::TitleTextWarShow(event, News::TitleForm::report), "_GAMEUPDATE2200\n_COUNTYID5 blocks _COUNTYID3");
    event.report.BlockadeY = 1;
    EXPECT_EQ(News::TitleTextWarShow(event, News::TitleForm::report), "_GAMEUPDATE2200");
    event.report.BlockadeX = 0;
    event.report.LevelWinning = 10;
    EXPECT_EQ(News::TitleTextWarShow(event, News::TitleForm::report), News::GetRandomConquerString(17));
}

TEST(WarNews, NamesWhatWasHitAndWhoIsBlamed)
{
    NamedTexts texts;
    texts.set(Text::GAMEUPDATE2233, "{techInfo}");
    texts.set(Text::GAMEUPDATE2268, "{techReport}");
    texts.set(Text::GAMEUPDATE2227, "Raid.{extraInfo}");
    texts.set(Text::GAMEUPDATE2197, "{targetCountry}");
    News::WarEvent cyber = war(113, 1);
    cyber.report.RandomIndustrialTarget = 3;
    EXPECT_EQ(News::TitleTextWarShow(cyber, News::TitleForm::list), "_GAMEUPDATE2269") << "no levels lost";
    cyber.report.lostY.Industry = 4;
    EXPECT_EQ(News::TitleTextWarShow(cyber, News::TitleForm::list), "_spy_multi_actiontext2_11 _GAMEDETX55 4");
    EXPECT_EQ(News::TitleTextAttacker(cyber), "_GAMEDETX55 4");

    News::WarEvent raid = war(123, 1);
    EXPECT_EQ(News::TitleTextWarShow(raid, News::TitleForm::list), "Raid.");
    raid.report.targetCountryFrame = 8;
    EXPECT_EQ(News::TitleTextWarShow(raid, News::TitleForm::list), "Raid.\n_COUNTYID8");

    EXPECT_EQ(News::facilityTypeDestroyedText({.Nuclear = 1, .Biological = 1}), "_GAMEDETX20");
    EXPECT_EQ(News::industryTypeDestroyedText({}), "");
    cyber.report.RandomIndustrialTarget = 14;
    EXPECT_EQ(News::technologyDestroyedText(cyber.report), "");
}

TEST(WarNews, AConquestKeepsItsWordsAndAllTenAreUsed)
{
    const NamedTexts texts;
    std::set<std::string> words;
    for (int id = 1; id <= 40; ++id)
        words.insert(News::GetRandomConquerString(id));
    EXPECT_EQ(words.size(), 10u);
    EXPECT_EQ(*words.begin(), "_GAMEUPDATE2270");
    EXPECT_EQ(*words.rbegin(), "_GAMEUPDATE2279");
}

TEST(SpyNews, OutcomesHaveATitleAndAReportForEachSide)
{
    const NamedTexts texts;
    const struct {
        int outcome;
        std::string title, spy, victim;
    } cases[] = {
        {1, "_GAMEUPDATE2157", "_GAMEUPDATE2080", "_GAMEUPDATE2081"},
        {50, "_GAMEUPDATE2161", "_GAMEUPDATE2088", "_GAMEUPDATE2090"},
        {41, "_GAMEUPDATE2192", "_GAMEUPDATE2149", "_GAMEUPDATE2151"},
        {25, "", "", ""},
        {-3, "", "", ""},
        {17, "_GAMEUPDATE2173", "_GAMEDETX544", "_GAMEDETX544"}, // nobody framed
    };
    for (const auto &[outcome, title, spy, victim] : cases) {
        EXPECT_EQ(News::GetSpyText2ByOP(outcome), title);
        EXPECT_EQ(News::GetSpyText1ByOP({.outcome = outcome, .target = 5}), spy);
        EXPECT_EQ(News::GetSpyText3ByOP({.outcome = outcome, .target = 5}), victim);
    }
}
