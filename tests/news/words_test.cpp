#include "news/words.h"

#include "news/news.h"
#include "rules/weapons.h"
#include "support/named_texts.h"

#include <gtest/gtest.h>

TEST(Words, NameSharesAndHolders)
{
    NamedTexts texts;
    texts.set(Text::send_share_of_treasury, "Send {precentMoney}%");
    texts.set(Text::conquered_by, "Held by {countryName}");
    EXPECT_EQ(selectedDiplomacyText(135), "Send 35%");
    EXPECT_EQ(selectedDiplomacyText(200), "Send 100%");
    EXPECT_EQ(DiplomacyLevelText(10), "_alliance_level_10");
    EXPECT_EQ(DiplomacyLevelText(1012), "Held by _COUNTYID12");
    EXPECT_EQ(DiplomacyLevelText(1000), "Held by _country_lost");
    EXPECT_EQ(DiplomacyLevelText(1060), "Held by _country_lost");
    EXPECT_EQ(DiplomacyLevelText(100), "_no_government");
    EXPECT_EQ(EconomyTradeLevelText(4), "_no_trade");
    EXPECT_EQ(EconomyTradeLevelText(1009), "Held by _COUNTYID9");
    EXPECT_EQ(EconomyTradeLevelText(1181), "_no_government_to_trade_with");
    EXPECT_EQ(selectedDifficultyText(6), "_choose_difficulty");
}

TEST(Words, NameModelsOfWeapons)
{
    const NamedTexts texts;
    EXPECT_EQ(SuperPowersUnitsText(12, 8), "_drones");
    EXPECT_FALSE(countryProduceUnits(12, 8));
    EXPECT_EQ(SuperPowersUnitsText(35, 14), "_admiral _kuznetsov");
    EXPECT_EQ(SuperPowersUnitsText(blackMarketSupplier, 1), "_mercenaries");
    EXPECT_EQ(SuperPowersUnitsText(35, 1) + SuperPowersUnitsText(35, 15), "");
}

TEST(Words, HavePictures)
{
    const std::string folder = "Sprites/drawable-xxxhdpi/";
    EXPECT_EQ(selectedDifficultyImage(5), folder + "flagleaderblack");
    EXPECT_EQ(warOperationTypeImage(103), folder + "war103");
    EXPECT_EQ(warOperationTypeImage(126), folder + "war102");
    EXPECT_EQ(warOperationTypeImage(8), folder + "icon_commit_war");
    EXPECT_EQ(News::economyNewsTypeImageSprite(3, 18), folder + "t__robotics");
    EXPECT_EQ(News::economyNewsTypeImageSprite(2, 1), folder + "icon_economy");
    EXPECT_EQ(News::economyNewsTypeImageSprite(4, 1), folder + "icon_economy");
}
