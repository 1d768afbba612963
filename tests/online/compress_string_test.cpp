#include "online/compress_string.h"
#include "platform/random.h"

#include <gtest/gtest.h>

using namespace std::string_literals;

TEST(CompressString, GivesEveryTextBack)
{
    for (const std::string &text : {""s, "a"s, "ab"s, "Привет, 世界\0!"s, std::string(300'000, 'x')})
        EXPECT_EQ(Decompress(Compress(text)), text);
}

TEST(CompressString, ReadsWhatOtherPlayersPacked)
{
    // "hello" with its length, and the same stream announced as 3 and as 7 bytes long.
    const std::string packed = Compress("hello");
    EXPECT_EQ(packed.substr(0, 5), "BQAAA"); // 5, little-endian
    std::string shorter = packed, longer = packed;
    shorter[1] = 'w', shorter[0] = 'A'; // 3
    longer[0] = 'B', longer[1] = 'w';   // 7
    EXPECT_EQ(Decompress(shorter), "hel");
    EXPECT_EQ(Decompress(longer), "hello\0\0"s);
}

TEST(CompressString, RefusesWhatIsNoPackedText)
{
    for (const char *text : {"A", "====", "AAA=", "BQAAAB", "BQAAAAAA", "/////x+LCAAAAAAAAAMDAAAAAAAAAAAA", "BQ AAAAA"})
        EXPECT_EQ(Decompress(text), std::nullopt) << text;
    EXPECT_EQ(Decompress(Compress(std::string(5 << 20, '0'))), std::nullopt) << "a few KB must not keep anybody busy";
}

TEST(CompressString, SurvivesRandomDamage)
{
    const std::string packed = Compress(std::string(5000, 'a') + "the quick brown fox");
    SeededRandom random(2);
    for (int round = 0; round < 2000; ++round) {
        std::string text = packed;
        for (auto changes = random.integer(1, 5); changes > 0; --changes)
            text[static_cast<std::size_t>(random.integer(6, static_cast<std::int64_t>(text.size()) - 1))] =
                static_cast<char>(random.integer(32, 126));
        Decompress(text);
    }
}
