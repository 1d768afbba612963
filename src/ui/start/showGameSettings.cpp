#include "ui/start/showGameSettings.h"

void showGameSettings::activated()
{
    if (opener == To::menuSelectMain)
        game.online.setTurnAside();
    if (h.typeOfGamePlaying == gameKind::online)
        h.db.emptyPlayersData();
    Screen::activated();
}

void showGameSettings::check()
{
    const Keys &keys = game.frames.keys;
    if (keys.isPressed(Key::S))
        SoundButtonPressed();
    const bool isSizeChanged = ScreenSize.isOn() != game.platform.isFullScreen(); // the desktop has keys for it, too
    if (game.followVoiceKeys() || isSizeChanged)
        redrawNow();
    if (keys.isPressed(Key::H))
        InformationButtonPressed();
}

void showGameSettings::redraw(const Texts &texts)
{
    title = texts[Text::settings];
    back = texts[Text::start_menu];
    showAccount(texts);
    showSwitches(texts);
    showWays(texts);
}

void showGameSettings::showAccount(const Texts &texts)
{
    h.getTokensInformation();
    PlayerID_txt = texts[Text::player_id] + ": " + std::to_string(h.uID);
    PlayerID_txt.show(h.uID > 0);
}

void showGameSettings::showSwitches(const Texts &texts)
{
    const PlayerSettingsData &settings = game.saves.PlayerSettings();
    showSwitch(sound, texts[Text::sound], settings.sound);
    showSwitch(information, texts[Text::show_help], settings.gameHelp);
    showSwitch(AudioDescription, texts[Text::screen_reader], game.platform.hasVoice());
    showSwitch(ScreenSize, texts[Text::full_screen], game.platform.isFullScreen());
}

void showGameSettings::showSwitch(Toggle &toggle, const std::string &text, bool isOn)
{
    toggle = text;
    toggle.setOn(isOn);
}

void showGameSettings::showWays(const Texts &texts)
{
    LanguageRow = texts[Text::language];
    GameTutorial = texts[Text::tutorial];
    GameTutorial.show(!linkTo(game.links, "tutorial").empty());
    FixGameData = texts[Text::repair_game];
    FixGameData.show(h.db.verifyPlayingGame() > 0 && h.db.checkHotSeatPlayersTable() == 0);
    ClearGameCache = texts[Text::delete_game_data];
    Keyboard = texts[Text::keyboard];
    Keyboard.show(game.platform.hasKeyboard());
}

void showGameSettings::SoundButtonPressed()
{
    bool &isOn = game.saves.PlayerSettings().sound;
    isOn = !isOn;
    if (!isOn)
        StopSound();
    game.saves.Save();
    redrawNow();
}

void showGameSettings::InformationButtonPressed()
{
    bool &isOn = game.saves.PlayerSettings().gameHelp;
    isOn = !isOn;
    game.saves.Save();
    redrawNow();
}

void showGameSettings::AudioDescriptionButtonPressed()
{
    game.platform.setVoice(!game.platform.hasVoice());
    redrawNow();
}

void showGameSettings::selectScreenSize() { game.platform.setFullScreen(!game.platform.isFullScreen()); }

void showGameSettings::OpenGameTutorial() { game.platform.openLink(linkTo(game.links, "tutorial")); }
