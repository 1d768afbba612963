#pragma once

#include "platform/web.h"

#include <functional>
#include <string>

/// What the credits page and the online account tell about the device.
struct DeviceFacts {
    std::string operatingSystem;
    int screenWidth = 0, screenHeight = 0; ///< pixels
    float screenDensity = 0;               ///< dots per inch
    float refreshRate = 0;                 ///< pictures a second
    std::string resolution;                ///< "1920 x 1080 @ 60Hz"
    std::string reachability;              ///< of the internet
    int systemMemory = 0;                  ///< megabytes
};

/// What the machine does for the game. Nothing here fails loudly: a missing sound stays silent, a link without a
/// browser does not open.
class Platform {
public:
    virtual ~Platform() = default;

    /// Plays a sound of tools/art/sounds in place of the one before; a name there is none of is silence.
    virtual void playSound(const std::string &name, bool looping, float volume) = 0;
    virtual void stopSound() = 0;

    /// Whether somebody listens: to the game's own voice, or to a screen reader of the system.
    virtual bool isScreenReaderOn() = 0;
    virtual bool hasVoice() = 0;
    virtual void setVoice(bool on) = 0;
    /// Speaks in a language such as "de", in place of what is being said.
    virtual void say(const std::string &words, const std::string &language) = 0;

    /// Opens a web address, or the app that a link belongs to. False when nothing takes it.
    virtual bool openLink(const std::string &link) = 0;
    /// Sends a form to a web page, or only asks for the page when there are no fields. The answer comes later.
    virtual void askWeb(const std::string &page, const Form &form, std::function<void(WebReply)> answer) = 0;
    /// Offers a text and a link to share, with a picture of the screen if asked for. Gives the file of the picture.
    virtual std::string share(const std::string &text, const std::string &link, bool withScreenshot) = 0;
    virtual void copyText(const std::string &text) = 0;
    /// Tells the game services of the device that the player has earned an achievement.
    virtual void reportAchievement(int achievement) = 0;

    virtual bool hasKeyboard() = 0;
    virtual bool isFullScreen() = 0;
    virtual void setFullScreen(bool on) = 0;
    virtual void quit() = 0;

    /// The same on every start on this device.
    virtual std::string deviceID() = 0;
    virtual DeviceFacts deviceFacts() = 0;
};
