#pragma once

#include "platform/platform.h"
#include "ui/framework/sound_player.h"
#include "ui/framework/speech.h"

#include <QNetworkAccessManager>
#include <QPointer>
#include <QWindow>

#include <memory>

/// The machine as Qt gives it.
class QtPlatform : public QObject, public Platform {
public:
    QtPlatform();
    ~QtPlatform() override;
    /// The window that goes full screen.
    void useWindow(QWindow &gameWindow) { window = &gameWindow; }

    void playSound(const std::string &name, bool looping, float volume) override;
    void stopSound() override;
    bool isScreenReaderOn() override;
    bool hasVoice() override { return speaks; }
    void setVoice(bool on) override;
    void say(const std::string &words, const std::string &language) override;
    bool openLink(const std::string &link) override;
    void askWeb(const std::string &page, const Form &form, std::function<void(WebReply)> answer) override;
    std::string share(const std::string &text, const std::string &link, bool withScreenshot) override;
    void copyText(const std::string &text) override;
    void reportAchievement(int achievement) override;
    bool hasKeyboard() override;
    bool isFullScreen() override;
    void setFullScreen(bool on) override;
    void quit() override;
    std::string deviceID() override;
    DeviceFacts deviceFacts() override;

private:
    QPointer<QWindow> window;
    std::string ownID; // kept, for a disk may refuse to
    SoundPlayer sounds;
    std::unique_ptr<QNetworkAccessManager> web; // like speech, made on first use
    std::unique_ptr<Speech> speech;
    bool speaks = false;
};
