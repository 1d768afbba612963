#pragma once

#include <QIODevice>

#include <sndfile.h>

#include <filesystem>
#include <map>
#include <memory>
#include <span>
#include <utility>
#include <vector>

/// A sound file while it is heard. It is read bit by bit: a long one takes no more memory than a short one.
class HeardSound {
public:
    static constexpr int rate = 44100, channels = 2; ///< of every sound file

    /// Begins with a frame, which is a sample for each ear. Anywhere but at the beginning it fades in.
    HeardSound(const std::filesystem::path &file, bool looping, float itsVolume, sf_count_t from);

    void addTo(std::span<float> mix);
    /// One that hasn't begun yet never does.
    void fadeOut();
    bool isOver() const { return over; }

    std::filesystem::path path;
    bool loops;
    sf_count_t place; ///< the next frame to be heard

private:
    void read(std::span<float> samples);

    std::unique_ptr<SNDFILE, decltype(&sf_close)> file{nullptr, sf_close};
    sf_count_t length = 0;
    float volume, strength, change = 0; ///< strength: from 0 to 1, and how much it changes with every frame
    bool hasBegun = false, over = false;
};

/// What the speaker plays: one sound, and for a moment the one before it, fading out.
class SoundMix : public QIODevice {
public:
    SoundMix() { open(ReadOnly | Unbuffered); }

    /// Takes the place of the sound before. A loop goes on where it was left: if it always began anew, its beginning
    /// would soon be all that anybody hears. A file that cannot be played is silence.
    void play(const std::filesystem::path &file, bool looping, float volume);
    void stop();
    /// Some time after the last sound: its end is still on its way to the speaker.
    bool isSilent() const;
    /// Since the last time this was asked
    bool wasRead() { return std::exchange(isRead, false); }

private:
    qint64 readData(char *data, qint64 most) override;
    qint64 writeData(const char *, qint64) override { return -1; }
    bool isSequential() const override { return true; }

    std::vector<HeardSound> sounds;
    bool isRead = false;
    std::size_t silence = 0;                            ///< frames since the last sound
    std::map<std::filesystem::path, sf_count_t> leftAt; ///< the places of loops
};
