#include "ui/framework/sound_mix.h"

#include <algorithm>
#include <cmath>
#include <limits>

static constexpr sf_count_t fading = HeardSound::rate * 2 / 5; // frames

HeardSound::HeardSound(const std::filesystem::path &soundFile, bool looping, float itsVolume, sf_count_t from)
    : path(soundFile), loops(looping), place(from), volume(itsVolume), strength(from == 0)
{
    SF_INFO form{};
    file.reset(sf_open(path.c_str(), SFM_READ, &form));
    length = form.frames;
    over = !file || form.samplerate != rate || form.channels != channels || sf_seek(file.get(), from, SEEK_SET) != from;
    if (from > 0)
        change = 1.f / fading;
}

/// A sound played once ends softly, also where its file doesn't.
void HeardSound::addTo(std::span<float> mix)
{
    sf_count_t framesLeft = length - place;
    std::vector<float> samples(mix.size());
    read(samples);
    for (std::size_t i = 0; i < mix.size(); i += channels, --framesLeft) {
        strength = std::clamp(strength + change, 0.f, 1.f);
        const float ending = loops ? 1 : std::clamp(float(framesLeft) / fading, 0.f, 1.f);
        for (std::size_t side = i; side < i + channels; ++side)
            mix[side] += volume * strength * ending * samples[side];
    }
    over = over || (strength == 0 && change < 0);
    hasBegun = true;
}

/// A loop goes on with its beginning, without a gap.
void HeardSound::read(std::span<float> samples)
{
    while (!samples.empty() && !over) {
        const sf_count_t count = sf_read_float(file.get(), samples.data(), static_cast<sf_count_t>(samples.size()));
        samples = samples.subspan(static_cast<std::size_t>(count));
        place += count / channels;
        if (count > 0)
            continue;
        over = !loops || place == 0 || sf_seek(file.get(), 0, SEEK_SET) != 0;
        place = 0;
    }
}

void HeardSound::fadeOut()
{
    change = -1.f / fading;
    over = over || !hasBegun;
}

void SoundMix::play(const std::filesystem::path &file, bool looping, float volume)
{
    stop();
    silence = 0;
    sounds.emplace_back(file, looping, volume, looping ? leftAt[file] : 0);
    std::erase_if(sounds, [](const HeardSound &sound) { return sound.isOver(); });
}

void SoundMix::stop()
{
    for (HeardSound &sound : sounds) {
        if (sound.loops)
            leftAt[sound.path] = sound.place;
        sound.fadeOut();
    }
}

bool SoundMix::isSilent() const { return sounds.empty() && silence > HeardSound::rate; }

qint64 SoundMix::readData(char *data, qint64 most)
{
    isRead = true;
    std::vector<float> heard(static_cast<std::size_t>(most) / sizeof(qint16));
    silence = sounds.empty() ? silence + heard.size() / HeardSound::channels : 0;
    if (isSilent())
        return 0;
    for (HeardSound &sound : sounds)
        sound.addTo(heard);
    std::erase_if(sounds, [](const HeardSound &sound) { return sound.isOver(); });
    constexpr float loudest = std::numeric_limits<qint16>::max();
    std::ranges::transform(heard, reinterpret_cast<qint16 *>(data), [](float sample) {
        return static_cast<qint16>(std::lround(loudest * std::clamp(sample, -1.f, 1.f)));
    });
    return static_cast<qint64>(heard.size() * sizeof(qint16));
}
