#include "platform/frames.h"

#include <gmock/gmock.h>

#include <functional>
#include <string>

using testing::ElementsAre;

namespace {

using Story = std::vector<std::string>;

/// Writes down what happens to it.
struct Actor : Component {
    Actor(Frames &frames, Story &gameStory, std::string ownName)
        : Component(frames), story(gameStory), name(std::move(ownName))
    {
    }
    using Component::setActive;
    void firstFrame() override { story.push_back(name + " begins"); }
    void frame() override
    {
        story.push_back(name);
        if (act)
            act();
    }

    Story &story;
    std::string name;
    std::function<void()> act;
};

struct FramesTest : testing::Test {
    Frames frames;
    Story story;
    Actor a{frames, story, "a"}, b{frames, story, "b"};

    Task count(int steps)
    {
        for (int i = 1; i <= steps; ++i) {
            story.push_back(std::to_string(i));
            co_await nextFrame();
        }
    }
};

} // namespace

TEST_F(FramesTest, whoOpensInAFrameTakesPartFromTheNext)
{
    a.setActive(true);
    a.act = [this] {
        b.setActive(true);
        a.setActive(false);
    };
    frames.tick(0.016);
    EXPECT_THAT(story, ElementsAre("a begins", "a"));
    frames.tick(0.016);
    EXPECT_THAT(story, ElementsAre("a begins", "a", "b begins", "b"));
}

TEST_F(FramesTest, whoClosesInAFrameIsNotCheckedAnyMore)
{
    a.setActive(true);
    b.setActive(true);
    a.act = [this] { b.setActive(false); };
    frames.tick(0.016);
    EXPECT_THAT(story, ElementsAre("a begins", "b begins", "a"));
}

TEST_F(FramesTest, aTaskBeginsAtOnceAndGoesOnAfterTheChecks)
{
    a.setActive(true);
    a.start(count(3));
    EXPECT_THAT(story, ElementsAre("1"));
    frames.tick(0.016);
    EXPECT_THAT(story, ElementsAre("1", "a begins", "a", "2"));
}

TEST_F(FramesTest, aTaskEndsWithItsOwner)
{
    a.setActive(true);
    const auto local = std::make_shared<int>();
    a.start([](std::shared_ptr<int>) -> Task { co_await seconds(1000); }(local));
    EXPECT_EQ(local.use_count(), 2);
    a.setActive(false);
    EXPECT_EQ(local.use_count(), 1);
}

TEST_F(FramesTest, aTaskThatClosesItsOwnerRunsUpToItsNextPause)
{
    a.setActive(true);
    a.start([](FramesTest &test) -> Task {
        co_await nextFrame();
        test.a.setActive(false);
        test.story.push_back("still here");
        co_await nextFrame();
        test.story.push_back("never");
    }(*this));
    a.act = [this] { story.clear(); };
    frames.tick(0.016);
    frames.tick(0.016);
    EXPECT_THAT(story, ElementsAre("still here"));
}

TEST_F(FramesTest, aLongFrameCountsAsATenthOfASecond)
{
    a.setActive(true);
    a.start([](Story &told) -> Task {
        co_await seconds(0.8);
        told.push_back("0.8 s");
    }(story));
    for (int i = 0; i < 7; ++i)
        frames.tick(30);
    EXPECT_THAT(story, testing::Not(testing::Contains("0.8 s")));
    frames.tick(30);
    EXPECT_THAT(story, testing::Contains("0.8 s"));
}

TEST_F(FramesTest, aKeyBelongsToOneFrame)
{
    frames.keys.press(Key::Back);
    EXPECT_FALSE(frames.keys.isPressed(Key::Back));
    frames.tick(0.016);
    EXPECT_TRUE(frames.keys.isPressed(Key::Back));
    frames.tick(0.016);
    EXPECT_FALSE(frames.keys.isPressed(Key::Back));
    EXPECT_TRUE(frames.keys.isHeld(Key::Back));
}
