#pragma once

#include <QThread>

#include <filesystem>

/// Plays the game's sounds in a thread of its own, so that neither a busy game nor a slow speaker holds up the other.
/// Without a speaker the game goes on in silence.
class SoundPlayer {
public:
    SoundPlayer();
    ~SoundPlayer();
    /// Takes the place of the sound before.
    void play(const std::filesystem::path &file, bool looping, float volume);
    void stop();

private:
    QThread thread;
    class Speaker *speaker;
};
