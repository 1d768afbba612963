#include "news/news.h"

#include "support/named_texts.h"
#include "support/scripted_random.h"

#include <algorithm>
#include <set>

TEST(DiplomacyNews, ActionAndValuesChooseTheSentence)
{
    const NamedTexts texts;
    const struct {
        int action;
        Cells<int> values;
        std::string text;
    } cases[] = {
        {1, {0, 1, 0, 0}, "_news_cease_fire"},
        {1, {0, 2, 0, 0}, "_news_cease_fire_offered"},
        {2, {0, 0, 3, 0}, "_news_war_declared"},
        {2, {1, 0, 0, 0}, "_COUNTYID3, _COUNTYID5: _GAMEUPDATE2317"}, // two humans, of whom neither has begun it
        {7, {1, 9, 0, 0}, "_COUNTYID3, _COUNTYID5: _alliance_level_10 – _GAMEUPDATE2325"}, // ... nor ended this
        {3, {0, 0, 1, 0}, "_news_threat_worked"},
        {3, {0, 1, 0, 0}, "_news_threat_failed"},
        {5, {0, 4, 0, 0}, "_news_peace_offered"}, // offered
        {5, {0, 105, 0, 0}, "_news_peace_treaty"},
        {5, {0, 0, 0, 0}, "_news_peace_treaty"},
        {5, {0, 1, 0, 0}, "_news_peace_offered _offer_declined"},
        {5, {0, 106, 0, 0}, "_news_peace_offered _offer_declined"},
        {1, {0, 0, 0, 0}, "_news_cease_fire_offered _offer_declined"},
        {1, {0, 0, 1, 0}, "_news_cease_fire_offered _no_agreement"}, // the human who was asked has not heard of it
        {1, {0, 101, 0, 0}, "_news_cease_fire"},
        {1, {0, 102, 0, 0}, "_news_cease_fire_offered _offer_declined"},
        {16, {0, 1, 5, 0}, "_news_help_joined_war"},
        {16, {0, 1, 0, 0}, "_news_help_refused"},
        {33, {0, 1, 0, 0}, "_news_cease_fire_imposed"},
        {33, {1, 0, 0, 0}, "_news_cease_fire_refused"},
        {41, {100, 0, 7, 9}, "_news_prisoners_exchanged"},
        {41, {100, 0, 0, 0}, "_news_prisoners_released"}, // 100 prisoners released, none exchanged
        {41, {100, 1, 0, 0}, "_news_exchange_proposed"},
        {41, {30, 2, 0, 0}, "_news_release_offered"},
        {42, {30, 1, 30, 0}, "_news_ransom_demanded"},
        {42, {30, 0, 30, 0}, "_news_prisoners_ransomed"},
        {42, {30, 111, 30, 0}, "_news_ransom_paid"},
        {12, {1, 1, 1, 1}, ""},
        {-1, {}, ""},
    };
    for (const auto &[action, values, text] : cases)
        EXPECT_EQ(News::GetDiplomacyNews({action, 3, 5, values}, 9), text) << action;
    EXPECT_EQ(News::GetDiplomacyNews({42, 3, 5, {30, 0, 30, 0}}, 5), "_news_ransom_paid") << "the player paid";
}

TEST(DiplomacyNews, AmountsStandInTheirPlaces)
{
    NamedTexts texts;
    texts.set(Text::news_money_given, "{countryName1}>{countryName2}\\n{amount}");
    texts.set(Text::news_allies_called_to_war, "{count1}");
    texts.set(Text::news_prisoners_exchanged, "{prisonerCount1}/{prisonerCount2}");
    texts.set(Text::news_ransom_paid, "{prisonerCount} for {amount}");
    texts.set(Text::news_weapons_given, "[{unitList}]");
    EXPECT_EQ(News::GetDiplomacyNews({10, 3, 51, {0, 0, 0, 12345}}, 9), "_COUNTYID3>_united_states\n12,345");
    EXPECT_EQ(News::GetDiplomacyNews({32, 3, 5, {0, 0, 3, 0}}, 9), "3");
    EXPECT_EQ(News::GetDiplomacyNews({41, 3, 5, {1, 109, 2000, 30}}, 9), "2,000/30");
    EXPECT_EQ(News::GetDiplomacyNews({42, 3, 5, {1500, 111, 20, 0}}, 9), "1,500 for 20");
    EXPECT_EQ(News::GetDiplomacyNews({34, 3, 5, {3, 5, 0, 0, 0, 0, 0, 0, 1200}}, 9), "[_apcs: 5, _submarines: 1,200]");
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
    EXPECT_EQ(text(1, 4), "_invested_in_national_security");
    EXPECT_EQ(text(1, 9), "_better_with_outside_power");
    EXPECT_EQ(text(1, 14), "_paid_for_protection _bank_vault");
    EXPECT_EQ(text(3, 21), "_prepared_sea_invasions");
    for (const auto &[type, unit] :
         {std::pair{1, 0}, {1, 6}, {1, 15}, {1, -1}, {2, 1}, {2, 15}, {3, 1}, {3, 99}, {4, 1}, {0, 0}})
        EXPECT_EQ(text(type, unit), "") << type << " " << unit;

    EXPECT_EQ(text(2, 3, 9), "_built _type_99 (1,500) _in_its_own_factories");
    EXPECT_EQ(text(2, 3, 12), "_bought _arjun (1,500) - _COUNTYID12");
    EXPECT_TRUE(text(2, 3, 10001).ends_with(" - _black_market")) << "the black market";
}

TEST(GeneralNews, TellsOfEventsRebelsAndWorldMissions)
{
    const NamedTexts texts;
    const std::pair<int, std::string> cases[] = {
        {1002, "_event_storm $2,500 _million"},
        {1009, "_event_soldiers_left 2,500"},
        {1041, "_event_delivery _apcs (2,500)"},
        {1060, "_event_weapons_accident _interceptor_missiles (2,500)"},
        {1063, "_event_rebels_attacked\n_troops (2,500) _units_lost"},
        {1073, "_event_rebels_attacked\n_interceptor_missiles (2,500) _units_lost"},
        {100001, "_secret_city_failed\n_secret_city_progress"},
        {100012, "_robot_factories_failed\n_robot_factories_progress"},
        {200003, "_life_found...\n_life_completed_space\n_life_completed_research\n_relations_improved"},
        {200009, "_treasure_fleet_raised\n_your_treasury_has_gained $2,500 _million"},
        {200012, "_robot_factories_run\n_robot_factories_result\n_robot_factories_robots"},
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
        {100, 1, 3, "_war_slight_advantage", "_report_full_attack"},
        {100, 0, 4, "_war_attack_beaten_back", "_report_full_attack"},
        {100, 1, 99, "_war_attack_beaten_back", "_report_full_attack"},
        {100, 0, -5, "_war_stands_still", "_report_full_attack"},
        {129, 1, 2, "_landing_holds_coast", "_report_landing"},
        {129, 0, 10, "_landing_nearly_lost", "_report_landing"},
        {7, 0, 0, "_news_missiles_launched", "_report_missiles_launched"},
        {103, 1, 0, "_news_troops_bombed", "_report_troops_bombed"},
        {106, 0, 0, "_news_warheads_not_bombed", "_report_warheads_not_bombed"},
        {126, 1, 0, "_news_forces_moved", "_report_forces_moved"},
        {121, 0, 0, "_news_submarines_failed", "_report_submarines_failed"},
        {136, 1, 0, "_report_all_forces_withdrawn", "_report_all_forces_withdrawn"},
        {113, 1, 0, "_report_cyber_attack_failed", "_report_cyber_attack_failed"},
        {114, 1, 0, "_news_operation", "_news_operation"},
    };
    for (const auto &[operation, WarWin, level, news, own] : cases) {
        EXPECT_EQ(News::TitleTextWarShow(war(operation, WarWin, level), News::TitleForm::list), news) << operation;
        EXPECT_EQ(News::TitleTextAttacker(war(operation, WarWin, level)), own) << operation;
    }
}

TEST(WarNews, TheSideThatAdvancesIsNamedFirst)
{
    NamedTexts texts;
    texts.set(Text::war_gaining_ground, "{attacker}>{targetCountry}");
    EXPECT_EQ(News::TitleTextWarShow(war(100, 1, 5), News::TitleForm::list), "_COUNTYID3>_COUNTYID5");
    EXPECT_EQ(News::TitleTextWarShow(war(100, 0, 5), News::TitleForm::list), "_COUNTYID5>_COUNTYID3");
}

TEST(WarNews, OnlyReportsTellOfABlockade)
{
    NamedTexts texts;
    texts.set(Text::news_under_blockade_by, "{attacker} blocks {targetCountry}");
    News::WarEvent event = war(100, 1, 5);
    event.report.BlockadeX = 1;
    EXPECT_EQ(News::TitleTextWarShow(event, News::TitleForm::list), "_war_gaining_ground");
    EXPECT_EQ(News::TitleTextWarShow(event, News::TitleForm::report),
              "_war_gaining_ground\n_COUNTYID5 blocks _COUNTYID3");
    event.report.BlockadeY = 1;
    EXPECT_EQ(News::TitleTextWarShow(event, News::TitleForm::report), "_war_gaining_ground");
    event.report.BlockadeX = 0;
    event.report.LevelWinning = 10;
    EXPECT_EQ(News::TitleTextWarShow(event, News::TitleForm::report), News::GetRandomConquerString(17));
}

TEST(WarNews, NamesWhatWasHitAndWhoIsBlamed)
{
    NamedTexts texts;
    texts.set(Text::news_cyber_attack, "{techInfo}");
    texts.set(Text::report_cyber_attack, "{techReport}");
    texts.set(Text::news_commandos, "Raid.{extraInfo}");
    texts.set(Text::somebody_else_blamed, "{targetCountry}");
    News::WarEvent cyber = war(113, 1);
    cyber.report.RandomIndustrialTarget = 3;
    EXPECT_EQ(News::TitleTextWarShow(cyber, News::TitleForm::list), "_report_cyber_attack_failed") << "no levels lost";
    cyber.report.lostY.Industry = 4;
    EXPECT_EQ(News::TitleTextWarShow(cyber, News::TitleForm::list), "_levels_lost _tanks 4");
    EXPECT_EQ(News::TitleTextAttacker(cyber), "_tanks 4");

    News::WarEvent raid = war(123, 1);
    EXPECT_EQ(News::TitleTextWarShow(raid, News::TitleForm::list), "Raid.");
    raid.report.targetCountryFrame = 8;
    EXPECT_EQ(News::TitleTextWarShow(raid, News::TitleForm::list), "Raid.\n_COUNTYID8");

    EXPECT_EQ(News::facilityTypeDestroyedText({.Nuclear = 1, .Biological = 1}), "_biological_warheads");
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
    EXPECT_TRUE(std::ranges::all_of(words, [](auto &text) { return text.starts_with("_conquest_"); }));
}

TEST(SpyNews, OutcomesHaveATitleAndAReportForEachSide)
{
    const NamedTexts texts;
    const struct {
        int outcome;
        std::string title, spy, victim;
    } cases[] = {
        {1, "_title_forces_counted", "_forces_counted", "_own_forces_counted"},
        {50, "_title_technology_seen", "_technology_seen", "_own_technology_seen"},
        {41, "_title_revolution_not_started", "_revolution_not_started", "_own_revolution_not_started"},
        {25, "", "", ""},
        {-3, "", "", ""},
        {17, "_title_misled", "_evidence_set_countries_at_odds", "_evidence_set_countries_at_odds"}, // nobody framed
    };
    for (const auto &[outcome, title, spy, victim] : cases) {
        EXPECT_EQ(News::GetSpyText2ByOP(outcome), title);
        EXPECT_EQ(News::GetSpyText1ByOP({.Y = {.PlayerID = 5}, .outcome = outcome}), spy);
        EXPECT_EQ(News::GetSpyText3ByOP({.Y = {.PlayerID = 5}, .outcome = outcome}), victim);
    }
}
