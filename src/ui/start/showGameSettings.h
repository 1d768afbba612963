#pragma once

#include "ui/framework/screen.h"

/// Sound, help texts, screen reader, full screen and language, and the care of stored data.
class showGameSettings : public Screen {
    Q_OBJECT
    NAME_IN_QML(GameSettings)
    CONTROL(Label, PlayerID_txt)
    BUTTON(Toggle, sound, SoundButtonPressed())
    BUTTON(Toggle, information, InformationButtonPressed())
    BUTTON(Toggle, AudioDescription, AudioDescriptionButtonPressed())
    BUTTON(Toggle, ScreenSize, selectScreenSize())
    BUTTON(Button, LanguageRow, leaveFor(To::menuSelectLanguage))
    BUTTON(Button, GameTutorial, OpenGameTutorial())
    BUTTON(Button, Keyboard, leaveFor(To::menuKeyboard))
    BUTTON(Button, FixGameData, leaveFor(To::popFixGameData))
    BUTTON(Button, ClearGameCache, leaveFor(To::popClearGameCache))
public:
    using Screen::Screen;

protected:
    void activated() override;
    void check() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameStartScreen); }

private:
    void showAccount(const Texts &texts);
    void showSwitches(const Texts &texts);
    void showSwitch(Toggle &toggle, const std::string &text, bool isOn);
    void showWays(const Texts &texts);

    void SoundButtonPressed();
    void InformationButtonPressed();
    void AudioDescriptionButtonPressed();
    void selectScreenSize();
    void OpenGameTutorial();
};
