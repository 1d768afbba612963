#include "ui/framework/game.h"

#include "platform/log.h"
#include "ui/framework/screen.h"

#include <QFileInfo>

Game::Game(Platform &gamePlatform, const std::filesystem::path &saveFolder, const LanguageContainers &languages)
    : platform(gamePlatform), saves(saveFolder), handler(saves),
      language(languages, saves, {[this] { screens.open(firstPage); }, [this] { return platform.isScreenReaderOn(); }}),
      sound(platform, saves), screens(*this),
      folderLock(QString::fromStdString(saves.fileBeside("SaveQuorvant.lock").string()))
{
}

/// The system frees the lock of a program that has ended in any way, here or on another machine: what is left of its
/// file keeps nobody out once it is a second old. A folder that nothing can be written to needs no lock.
static bool isTaken(QLockFile &lock)
{
    constexpr int timeToEnd = 1000; // in milliseconds, for the program that the player has just closed
    lock.setStaleLockTime(1000);
    return !lock.tryLock(timeToEnd) && lock.error() == QLockFile::LockFailedError &&
           QFileInfo(lock.fileName()).isWritable();
}

void Game::start()
{
    std::error_code ignored; // the player hears of it as he plays
    std::filesystem::create_directories(saves.fileBeside(""), ignored);
    if (isTaken(folderLock)) {
        logLine("The game is open already: another program has locked " + folderLock.fileName().toStdString());
        onlyLooks.emplace(saves);
        firstPage = To::popAlreadyOpen;
    }
    language.start();
}

/// A voice takes a while to begin. Who presses again because nothing is heard yet wants it still.
bool Game::followVoiceKeys()
{
    constexpr double timeToBegin = 2;
    const bool isAsked = frames.keys.isPressed(Key::A) || frames.keys.isPressed(Key::F1);
    if (!isAsked || (platform.hasVoice() && frames.time() < voiceHeardFrom))
        return false;
    platform.setVoice(!platform.hasVoice());
    voiceHeardFrom = frames.time() + timeToBegin;
    return true;
}
