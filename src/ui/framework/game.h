#pragma once

#include "localisation/language.h"
#include "online/online.h"
#include "platform/assets.h"
#include "platform/links.h"
#include "state/save_manager.h"
#include "state/vantor_handler.h"
#include "ui/framework/screens.h"
#include "ui/framework/sound_manager.h"

#include <QLockFile>

#include <optional>

/// What the message pop-up shall say, one of message::, and where it leads.
struct Message {
    int generalErrorShow = 0;
    To redirectToScreen = To::showGameMainScreen;
};

/// The running game: what every screen works with. The window has one, and so has every test of a screen.
class Game {
public:
    Game(Platform &gamePlatform, const std::filesystem::path &saveFolder, const LanguageContainers &languages);

    /// Opens the first page. The save folder belongs to one program at a time: a second one only says so, and writes
    /// nothing there.
    void start();
    /// Whether what was played is lost if the program ends now.
    bool isAtRisk() const { return !saves.hasSaved() && (handler.db.verifyPlayingGame() > 0 || saves.hasGameAside()); }
    /// Switches the game's voice when its keys are pressed, and says whether it has.
    bool followVoiceKeys();

    Platform &platform;
    Frames frames;
    SaveManager saves;
    Vantor_Handler handler;
    Language language;
    SoundManager sound;
    Online online{handler, platform, frames, readOnlineSettings(assetPath("online.txt"))};
    TaskOwner background{frames}; ///< for tasks that go on whatever screen is open
    Message message;
    Links links = readLinks(assetPath("links.txt"));
    Screens screens;

private:
    double voiceHeardFrom = 0;
    To firstPage = To::showGameStartScreen;
    QLockFile folderLock;
    std::optional<SaveManager::Held> onlyLooks;
};
