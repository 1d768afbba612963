#include "ui/framework/sound_mix.h"

#include "news/animations.h"
#include "platform/assets.h"

#include <QTemporaryDir>

#include <gmock/gmock.h>

#include <cmath>
#include <numbers>
#include <set>

namespace {

constexpr int rate = HeardSound::rate;

class SoundMixTest : public testing::Test {
protected:
    /// A sound that rises to full strength, from silence if nothing else is said; the same for both ears
    std::string rampFile(const char *name, double seconds, float from = 0)
    {
        const std::string path = folder.filePath(name).toStdString();
        SF_INFO form{.samplerate = rate, .channels = 2, .format = SF_FORMAT_WAV | SF_FORMAT_FLOAT};
        SNDFILE *const file = sf_open(path.c_str(), SFM_WRITE, &form);
        const int length = static_cast<int>(seconds * rate);
        for (int i = 0; i < length; ++i) {
            const float strength = from + (1 - from) * float(i) / float(length), frame[] = {strength, strength};
            sf_writef_float(file, frame, 1);
        }
        sf_close(file);
        return path;
    }

    /// What the left ear hears in the next seconds, 0 to 1
    std::vector<double> listen(double seconds)
    {
        std::vector<qint16> samples(std::size_t(seconds * rate) * 2);
        const qint64 size = static_cast<qint64>(samples.size() * sizeof(qint16));
        EXPECT_EQ(mix.read(reinterpret_cast<char *>(samples.data()), size), size);
        std::vector<double> heard;
        for (std::size_t i = 0; i < samples.size(); i += 2)
            heard.push_back(samples[i] / 32767.);
        return heard;
    }

    QTemporaryDir folder;
    SoundMix mix;
};

TEST_F(SoundMixTest, ALoopGoesRoundWithoutAGap)
{
    mix.play(rampFile("loop", 0.5), true, 1);
    const std::vector<double> heard = listen(1.75);
    for (std::size_t i = 0; i < heard.size(); ++i)
        ASSERT_NEAR(heard[i], std::fmod(i / (0.5 * rate), 1), 0.001) << i;
}

TEST_F(SoundMixTest, ASoundPlayedOnceEndsSoftlyAndLetsTheSpeakerRest)
{
    mix.play(rampFile("once", 1), false, 0.5);
    const std::vector<double> heard = listen(1.5);
    EXPECT_NEAR(heard[rate / 2], 0.25, 0.01);
    EXPECT_LT(heard[rate - 10], 0.1);
    EXPECT_EQ(heard[rate + 10], 0);
    listen(1);
    char byte[4];
    EXPECT_EQ(mix.read(byte, 4), 0);
    EXPECT_TRUE(mix.isSilent());
}

TEST_F(SoundMixTest, ALoopGoesOnWhereItWasLeft)
{
    const std::string loop = rampFile("loop", 4);
    mix.play(loop, true, 1);
    listen(1);
    mix.stop();
    EXPECT_EQ(listen(0.5).back(), 0);
    mix.play(loop, true, 1);
    EXPECT_NEAR(listen(1).back(), 0.5, 0.01);
}

TEST_F(SoundMixTest, ASoundReplacedBeforeItBeganIsNeverHeard)
{
    mix.play(rampFile("loud", 9, 0.9f), true, 1);
    mix.play(rampFile("quiet", 9), true, 1);
    for (const double sample : listen(0.1))
        ASSERT_LT(sample, 0.02);
}

TEST_F(SoundMixTest, WhatCannotBePlayedIsSilence)
{
    mix.play(folder.filePath("missing.ogg").toStdString(), true, 1);
    EXPECT_EQ(listen(0.1).back(), 0);
}

TEST(Sounds, EveryNameOfTheTablesHasAFile)
{
    std::set<std::string_view> names;
    for (int i = -1; i <= 1001; ++i)
        names.insert({getUNSoundByOP(i), getSpySoundByOP(i), GetRelationsSoundByOP(i), GetWarSoundByOP(i, -1),
                      GetWarSoundByOP(i, 0), GetWarSoundByOP(i, 1)});
    EXPECT_GT(names.size(), 70u);
    for (const std::string_view name : names)
        EXPECT_TRUE(exists(artPath("sounds") / name)) << name;
}

} // namespace
