#include "state/map.h"

#include "state/functions.h"
#include "support/named_texts.h"
#include "support/scripted_random.h"

TEST(Map, NamesPicturesAndColours)
{
    const NamedTexts texts;
    const struct {
        int country;
        std::string name, flag, leader;
        std::string_view colour;
    } cases[] = {
        {35, "_COUNTYID35", "flag_russia", "leader_russia", "#12c1e8"},
        {1035, "_rebels", "flag_unknown", "leader_unknown", "#12c1e8"},
        {0, "_rebels", "flag_unknown", "leader_unknown", "#54514C"},
        {53, "_germany", "flag_germany", "leader_germany", "#54514C"},
        {10003, "_germany", "flag_unknown", "leader_germany", "#54514C"},
        {56, "_rebels", "flag_unknown", "leader_unknown", "#54514C"},
        {100, "_black_market", "flag_unknown", "leader_unknown", "#54514C"},
        {777, "_rebels", "flag_white", "leader_unknown", "#54514C"},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(c.country);
        EXPECT_EQ(Map::CountryText(c.country), c.name);
        EXPECT_EQ(Map::CountryImageSprite(c.country), "Sprites/drawable-xxxhdpi/" + c.flag);
        EXPECT_EQ(Map::CountryLeaderImageSprite(c.country), "Sprites/drawable-xxxhdpi/" + c.leader);
        EXPECT_EQ(Map::CountryBaseColor(c.country), c.colour);
    }
    EXPECT_EQ(Map::OwnerCountryText(1050), "_COUNTYID50");
    for (const int code : {1051, 7, 10002})
        EXPECT_EQ(Map::OwnerCountryText(code), "_country_lost") << code;
    EXPECT_EQ(Map::CapitalText(51), "???");
    EXPECT_EQ(Map::messageText(7000), "_DIPLOMACYMESSAGE7000");
    EXPECT_EQ(Map::messageText(62), "_choose_a_message");
    EXPECT_EQ(Map::selectedAIAggressiveness(6), "_warlike");
    EXPECT_EQ(Map::selectedAIAggressiveness(7), "_computer_aggressiveness");
}

TEST(Functions, NumbersDatesAndLists)
{
    EXPECT_EQ(getFormatedAmount(1379302771), "1,379,302,771");
    EXPECT_EQ(getFormatedAmount(-123456), "-123,456");
    EXPECT_EQ(getFormatedAmount(-7), "-7");
    const std::pair<int, const char *> dates[] = {
        {1, "1/1978"}, {12, "12/1978"}, {13, "1/1979"}, {24, "12/1979"}, {25, "1/1980"}};
    for (const auto &[turn, date] : dates)
        EXPECT_EQ(showGameDate(turn), date);
    EXPECT_EQ(splitAtCommas("a,,b"), (std::vector<std::string>{"a", "", "b"}));
    EXPECT_EQ(splitAtCommas("").size(), 1u);
    EXPECT_EQ(joinedByCommas({"a", "", "b"}), "a,,b");
}

TEST(Functions, WideDrawsStayWithin32Bits)
{
    const ScriptedRandom draws{2147483647};
    EXPECT_EQ(drawUpTo(5'000'000'000), 2147483647);
    EXPECT_EQ(drawUpTo(0), 1) << "an empty range isn't drawn";
}

TEST(Functions, Addresses)
{
    const std::pair<int, std::string> pages[] = {{1, "eng"},       {2, "arb"},   {15, "chinese_s"},
                                                 {23, "georgian"}, {24, "eng"},  {25, "serb"},
                                                 {28, "czech"},    {35, "thai"}, {40, "eng"}};
    for (const auto &[language, page] : pages)
        EXPECT_EQ(instructionsPage("host", language), "host/sp/pages/quorvant/instructions_mobile_" + page + ".html");
    EXPECT_EQ(buildReferralURL("home/", 0), "home/");
    EXPECT_EQ(buildReferralURL("home/", 57), "home/?utm_source=57&utm_campaign=referralInvite&gameID=1");
    EXPECT_EQ(instructionsPage("", 1) + buildReferralURL("", 57), "") << "no address is set";
}
