#pragma once

#include "platform/platform.h"
#include "state/save_manager.h"

/// One sound at a time, and only if the player wants any.
class SoundManager {
public:
    SoundManager(Platform &gamePlatform, SaveManager &saveManager) : platform(gamePlatform), saves(saveManager) {}

    /// A name such as "waitsound1.ogg". "-1" and names too short to be one leave the sound before playing.
    void PlaySound(std::string_view fileName, bool looping);
    void StopSound() { platform.stopSound(); }

private:
    Platform &platform;
    SaveManager &saves;
};
