#include "news/animations.h"

#include "platform/assets.h"
#include "state/map.h"
#include "support/scripted_random.h"

#include <set>

TEST(Animations, WarOperations)
{
    const struct {
        int operation, win;
        std::string_view animation, sound;
    } cases[] = {
        {124, 1, "nonews_l", "moveforces.ogg"},
        {113, 0, "nwscyberattackmilitary_l", "nwscyberattackmilitary.ogg"},
        {100, -1, "nonews_l", "nonews.ogg"},
        {129, 0, "nwffullattack_l", "nwffullattack.ogg"},
        {134, -1, "bringforces_l", "bringforces.ogg"},
        {137, 1, "nonews_l", "nonews.ogg"},
        {7, 2, "nwsballisticmissilesbiological_l", "nwsballisticmissilesbio.ogg"},
        {140, 1, "nwsattackdrones", "nwsattackdrones.ogg"},
    };
    for (const auto &c : cases) {
        EXPECT_EQ(GetWarGifByOP_Large(c.operation, c.win), c.animation) << c.operation;
        EXPECT_EQ(GetWarSoundByOP(c.operation, c.win), c.sound) << c.operation;
    }
}

TEST(Animations, TheFirstAnswerThatFitsCounts)
{
    const struct {
        int action, ceaseFire, threaten;
        std::string_view animation, sound;
    } cases[] = {
        {16, 0, 0, "nrceasefireno_l", "nrbreakalliance.ogg"},
        {31, 0, 0, "nrthreatmilitaryaction_l", "nrsourrelations.ogg"},
        {5, 109, 0, "nrimproverelations_l", "nrsignpeacetreaty.ogg"},
        {1, 2, 0, "nrimproverelations_l", "nrinternational.ogg"},
        {8, 112, 0, "nrceasefireno_l", "nrbreakpeacetreaty.ogg"},
        {12, 111, 0, "nrinternationalrelations_l", "nrinternational.ogg"},
    };
    for (const auto &c : cases) {
        EXPECT_EQ(GetDiplomacyOP_Large(c.action, c.ceaseFire, c.threaten), c.animation) << c.action;
        EXPECT_EQ(GetRelationsSoundByOP(GetDiplomacySound(c.action, c.ceaseFire, c.threaten)), c.sound) << c.action;
    }
    EXPECT_EQ(GetRelationsSoundByOP(110), "nrthreatactionno.ogg");
    EXPECT_EQ(GetRelationsSoundByOP(0), "newsroom.ogg");
}

TEST(Animations, FailedSpiesAndSpeakersHaveTwoScenes)
{
    const ScriptedRandom draws{500, 499, 500, 499, 499, 500};
    EXPECT_EQ(GetSpyGifByOP_Large(41), "nsspyfail2_l");
    EXPECT_EQ(GetSpyGifByOP_Large(2), "nsspyfail1_l");
    EXPECT_EQ(getSpySoundByOP(2), "nsspyfail2.ogg");
    EXPECT_EQ(getSpySoundByOP(2), "nsspyfail1.ogg");
    EXPECT_EQ(GetUNGifByOP_Large(0), "un_speak1_l");
    EXPECT_EQ(GetUNGifByOP_Large(4), "un_speak2_l");
    EXPECT_EQ(getUNSoundByOP(5), "un_speak.ogg");
    EXPECT_EQ(GetSpyGifByOP_Large(50), "nstechintelligence_l");
    EXPECT_EQ(getSpySoundByOP(24), "nonews.ogg");
}

TEST(Animations, TheEndOfAGameByItsMode)
{
    const struct {
        int status, mode, turn;
        i64 civilians;
        std::string_view animation;
    } cases[] = {
        {2, 3, 84, 1, "zombieswin_l"}, {2, 3, 83, 1, "zombieslost_l"}, {2, 3, 84, 0, "zombieslost_l"},
        {2, 4, 9, 0, "ufo_win_l"},     {2, 4, 9, 1, "ufo_lose_l"},     {1, 6, 9, 1, "president_lose_l"},
        {2, 1, 9, 0, "gamewin_l"},     {1, 1, 9, 1, "gamelost_l"},
    };
    for (const auto &c : cases)
        EXPECT_EQ(GetEndGameAnim_Large(c.status, c.mode, 2, c.turn, c.civilians), c.animation);
}

TEST(Animations, EverySceneIsPainted)
{
    std::set<std::string_view> scenes;
    for (int number = 0; number <= 150; ++number) {
        for (const int win : {-1, 0, 1})
            scenes.insert(GetWarGifByOP_Large(number, win));
        for (const int answer : {0, 1, 2, 3, 4, 5, 109, 110, 111, 112})
            scenes.insert(GetDiplomacyOP_Large(number, answer, answer));
        scenes.merge(std::set{GetSpyGifByOP_Large(number), GetUNGifByOP_Large(number)});
    }
    for (int mode = 1; mode <= 8; ++mode)
        for (const int civilians : {0, 1})
            for (const int months : {0, 1000})
                for (const int status : {1, 2})
                    scenes.insert(GetEndGameAnim_Large(status, mode, 1, months, civilians));
    EXPECT_GE(scenes.size(), 80);
    for (const std::string_view scene : scenes)
        for (const char *ending : {".jpg", ".moment.jpg"})
            EXPECT_TRUE(exists(artPath("pictures/" + std::string(scene) + ending))) << scene << ending;
}

TEST(Pictures, EveryCountryHasAFlagAndALeader)
{
    std::vector<int> ids{777, 1000, 10001, 10002, 10003, 10004, 10005};
    for (int country = 0; country <= 56; ++country)
        ids.push_back(country);
    for (const int country : ids)
        for (const std::string &picture : {Map::CountryImageSprite(country), Map::CountryLeaderImageSprite(country)}) {
            const std::string file = "pictures/" + picture.substr(picture.rfind('/') + 1);
            EXPECT_TRUE(exists(artPath(file + ".png")) || exists(artPath(file + ".svg"))) << picture;
        }
}
