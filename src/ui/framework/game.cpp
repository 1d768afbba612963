#include "ui/framework/game.h"

#include "ui/framework/screen.h"

Game::Game(Platform &gamePlatform, const std::filesystem::path &saveFolder, const LanguageContainers &languages)
    : platform(gamePlatform), saves(saveFolder), handler(saves),
      language(languages, saves,
               {[this] { screens.activate(To::showGameStartScreen); }, [this] { return platform.isScreenReaderOn(); }}),
      sound(platform, saves), screens(*this)
{
}
