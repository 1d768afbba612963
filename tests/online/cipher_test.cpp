#include "online/cipher.h"

#include "online/base64.h"
#include "platform/assets.h"

#include <cstdlib>
#include <fstream>
#include <gtest/gtest.h>

using namespace std::string_literals;

static OnlineSettings agreed() { return readOnlineSettings(assetPath("online.txt")); }

TEST(Cipher, SpeaksAsTheServerDoes)
{
    const OnlineSettings settings = agreed();
    EXPECT_EQ(MCrypt::cSecretKey(settings), "ba83eada5a2ecf00700112e871e6a47934");
    const std::string sealed = "oND+Xv/JhR/BaUtYxYkLsQ==";
    EXPECT_EQ(MCrypt::EncryptString(R"({"uID":"1001"})", settings), sealed);
    EXPECT_EQ(MCrypt::DecryptString(sealed, settings), R"({"uID":"1001"}  )");
    for (const char *broken : {"", "oND+", "no Base64 at all!"})
        EXPECT_EQ(MCrypt::DecryptString(broken, settings), std::nullopt) << broken;
}

TEST(Cipher, WritesSmallBytesWithThreeDigits)
{
    EXPECT_EQ(MCrypt::bytesToHex(toBase64("\x00\x01\x0f\x10\xff"s)), "00000100f10ff");
}

TEST(OnlineSettings, TrustOnlyServersThatNobodyListensTo)
{
    const struct {
        const char *server;
        bool isGood;
    } cases[] = {
        {"https://play.example", true},
        {"http://localhost:8080", true},
        {"http://127.0.0.1/", true},
        {"http://play.example", false},
        {"http://localhost.example", false},
        {"http://127.0.0.1@play.example", false},
        {"http://localhost:80@play.example", false},
    };
    for (const auto &[server, isGood] : cases) {
        setenv("QUORVANT_SERVER", server, 1);
        EXPECT_EQ(!agreed().server.empty(), isGood) << server;
    }
    unsetenv("QUORVANT_SERVER");
    EXPECT_EQ(agreed().server, "") << "the game comes without a server";
}
