#include "news/animations.h"
#include "news/news.h"
#include "news/option_help.h"
#include "news/words.h"
#include "rules/diplomacy.h"
#include "rules/operations.h"
#include "rules/spy.h"
#include "support/named_texts.h"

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
