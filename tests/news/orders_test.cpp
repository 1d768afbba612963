#include "localisation/language.h"
#include "news/animations.h"
#include "news/news.h"
#include "news/option_help.h"
#include "news/words.h"
#include "platform/assets.h"
#include "rules/diplomacy.h"
#include "rules/operations.h"
#include "rules/spy.h"
#include "support/named_texts.h"
#include "support/world.h"

#include <gmock/gmock.h>

// A new order is whole when its help, its news, its scene and its sound are there, too.

using testing::HasSubstr;
using testing::Not;

static constexpr auto helpStands = "its help stands in src/news/option_help.cpp";

TEST(Orders, EverySpyMissionIsWhole)
{
    const NamedTexts texts;
    for (const SpyMission &mission : allMissions()) {
        SCOPED_TRACE(mission.id);
        EXPECT_FALSE(optionHelp(subject::spyMission, mission.id).empty()) << helpStands;
        for (const int result : {mission.success, mission.failure}) {
            if (result == 0)
                continue;
            EXPECT_NE(News::GetSpyText2ByOP(result), "") << result;
            EXPECT_NE(GetSpyGifByOP_Large(result), "nonews_l") << result;
            EXPECT_NE(getSpySoundByOP(result), "nonews.ogg") << result;
        }
    }
}

TEST(Orders, EveryOperationIsWhole)
{
    const NamedTexts texts;
    const std::string anyOther = "_news_operation";
    for (const Operation &operation : allOperations()) {
        SCOPED_TRACE(operation.id);
        EXPECT_FALSE(optionHelp(subject::operation, operation.id).empty()) << helpStands;
        EXPECT_THAT(News::TitleTextAttacker({operation.id, 1, 2}), Not(HasSubstr(anyOther)));
        EXPECT_THAT(News::TitleTextWarShow({operation.id, 1, 2}, News::TitleForm::report), Not(HasSubstr(anyOther)));
        EXPECT_NE(GetWarSoundByOP(operation.id, 1), "nonews.ogg");
    }
}

TEST(Orders, EveryDiplomaticActionIsWhole)
{
    const NamedTexts texts;
    for (const DiplomacyAction &entry : allDiplomacyActions()) {
        const int action = entry.action;
        const bool isOffered = entry.highest >= entry.lowest,
                   isView = action >= action::showAlliances && action <= action::showStatus;
        if (!isOffered)
            continue;
        SCOPED_TRACE(action);
        EXPECT_FALSE(optionHelp(subject::diplomacy, action).empty()) << helpStands;
        EXPECT_TRUE(isView || News::GetDiplomacyNews({action, 1, 2, {0, 0, 0, 0}}, 0) != "")
            << "its sentence stands in src/news/diplomacy_news.cpp";
        if (isView || action == action::militaryAssistance) // which has the scene of any other
            continue;
        EXPECT_NE(GetDiplomacySound(action, 0, 0), GetDiplomacySound(0, 0, 0))
            << "its scene and its sound stand in src/news/animations.cpp";
    }
}

TEST(Orders, EveryResolutionIsWhole)
{
    const NamedTexts texts;
    for (int type = resolution::restrictArms; type <= resolution::giveIndependence; ++type) {
        SCOPED_TRACE(type);
        EXPECT_FALSE(optionHelp(subject::resolution, type).empty()) << helpStands;
        EXPECT_NE(resolutionText(type), resolutionText(0));
    }
}

/// What is told of an option in the current language. Figures are written without signs in them.
static std::string helpOf(const Vantor_Handler &h, int kind, int option)
{
    std::string help;
    for (const Phrase &line : optionHelp(kind, option))
        help += line.say(currentTexts(), h) + "\n";
    std::erase_if(help, [](char c) { return std::string_view(",.' \u00a0\u202f").find(c) != std::string_view::npos; });
    return help;
}

// Whole sentences say what a rule asks for, in every language: whoever changes the rule has to change them, too.
TEST(Orders, HelpHasTheFiguresOfTheRules)
{
    TestWorld world;
    const LanguageContainers files = readLanguageFiles(assetPath("languages"));
    Language languages(files, world.saves, {.isScreenReaderOn = [] { return true; }});
    const auto expect = [&](int kind, int option, i64 figure) {
        EXPECT_THAT(helpOf(world.h, kind, option), HasSubstr(std::to_string(figure))) << currentLanguage().ownName;
    };
    for (std::size_t id = 1; id < files.size(); ++id) {
        if (files[id].file.empty())
            continue;
        languages.setGlobalLanguageVariable(static_cast<int>(id));
        for (const SpyMission &mission : allMissions())
            if (mission.baseChance > 0) {
                expect(subject::spyMission, mission.id, mission.baseChance);
                expect(subject::spyMission, mission.id, mission.leadFactor);
            }
        for (const Operation &operation : allOperations())
            for (const Need &need : operation.needs)
                if (need.force != force::none && need.least > 1)
                    expect(subject::operation, operation.id, need.least);
    }
}
