#include "ui/framework/sound_manager.h"

void SoundManager::PlaySound(std::string_view fileName, bool looping)
{
    constexpr std::size_t extension = 4; // ".ogg"
    if (saves.PlayerSettings().sound && fileName.size() > extension + 1)
        platform.playSound(std::string(fileName.substr(0, fileName.size() - extension)), looping, 0.5f);
}
