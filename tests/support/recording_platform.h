#pragma once

#include "platform/assets.h"
#include "platform/platform.h"

#include <gtest/gtest.h>

#include <deque>
#include <vector>

/// A machine that does nothing and remembers what it was asked for.
class RecordingPlatform : public Platform {
public:
    std::string playing; ///< the sound that can be heard now; "loop " in front of one that goes on
    std::vector<std::string> links, shared, copied, said;
    std::vector<int> reported; ///< achievements
    bool voice = false, fullScreen = false, hasQuit = false, opensLinks = true, withKeyboard = true;
    DeviceFacts facts{.operatingSystem = "Test system", .screenWidth = 1280, .screenHeight = 720, .systemMemory = 8192};

    /// The web, if there is one: gives the reply of a page. It arrives with deliver(), which a test calls each frame.
    std::function<WebReply(const std::string &page, const Form &form)> web;
    std::string device = "test-device";

    void askWeb(const std::string &page, const Form &form, std::function<void(WebReply)> answer) override
    {
        underWay.push_back([this, page, form, answer = std::move(answer)] {
            answer(web ? web(page, form) : WebReply{false, "no web here"});
        });
    }
    void deliver()
    {
        for (auto arrived = std::exchange(underWay, {}); auto &reply : arrived)
            reply();
    }

    /// No answer comes to a program that has ended.
    void dropAnswers() { underWay.clear(); }

    void playSound(const std::string &name, bool looping, float) override
    {
        EXPECT_TRUE(exists(artPath("sounds/" + name + ".ogg"))) << name;
        playing = (looping ? "loop " : "") + name;
    }
    void stopSound() override { playing.clear(); }
    bool isScreenReaderOn() override { return voice; }
    bool hasVoice() override { return voice; }
    void setVoice(bool on) override { voice = on; }
    void say(const std::string &words, const std::string &language) override { said.push_back(language + " " + words); }
    bool openLink(const std::string &link) override { return links.push_back(link), opensLinks; }
    std::string share(const std::string &text, const std::string &link, bool withScreenshot) override
    {
        shared.push_back(text + " " + link);
        return withScreenshot ? "Pictures/map.png" : "";
    }
    void copyText(const std::string &text) override { copied.push_back(text); }
    void reportAchievement(int achievement) override { reported.push_back(achievement); }
    bool hasKeyboard() override { return withKeyboard; }
    bool isFullScreen() override { return fullScreen; }
    void setFullScreen(bool on) override { fullScreen = on; }
    void quit() override { hasQuit = true; }
    std::string deviceID() override { return device; }
    DeviceFacts deviceFacts() override { return facts; }

private:
    std::deque<std::function<void()>> underWay;
};
