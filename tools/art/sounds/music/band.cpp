#include "sounds/music/band.h"

#include "sounds/mixer.h"
#include "sounds/music/parts.h"

#include <algorithm>
#include <stdexcept>

namespace {

struct Key {
    double time;
    bool goesDown;
    Note note;
};

std::vector<Key> keysOf(const std::vector<Note> &notes)
{
    std::vector<Key> keys;
    for (const Note &note : notes)
        keys.insert(keys.end(), {{note.start, true, note}, {note.end, false, note}});
    std::ranges::sort(keys, {}, &Key::time);
    return keys;
}

} // namespace

Band::Band(const std::string &soundFont)
    : settings(new_fluid_settings(), delete_fluid_settings), synth(nullptr, delete_fluid_synth)
{
    fluid_settings_setnum(settings.get(), "synth.sample-rate", rate);
    fluid_settings_setnum(settings.get(), "synth.gain", 0.5);
    fluid_settings_setint(settings.get(), "synth.reverb.active", 0);
    fluid_settings_setint(settings.get(), "synth.chorus.active", 0);
    fluid_settings_setint(settings.get(), "synth.dynamic-sample-loading", 1);
    synth.reset(new_fluid_synth(settings.get()));
    font = fluid_synth_sfload(synth.get(), soundFont.c_str(), 1);
    if (font < 0)
        throw std::runtime_error("Cannot load " + soundFont);
    constexpr int drumKits = 128;
    for (const int bank : {0, drumKits}) // every reset goes back to these
        fluid_synth_pin_preset(synth.get(), font, bank, 0);
}

/// Instruments differ much in loudness: each is recorded alone, and mixed afterwards.
Stereo Band::play(const Style &style, double seconds, int key, unsigned seed)
{
    constexpr double dyingAway = 6, hall = 0.86;
    Stereo all(seconds + dyingAway);
    for (int side = 40; const Player &player : style.players) {
        Part part(style, player, key, seed); // the same seed for all: they share the theme
        parts().at(player.plays)(part, part.bars(seconds));
        mix(all, playAlone(part.notes, seconds + dyingAway, player.instrument, side), 0, player.loudness, false);
        side = 40 + (side - 5) % 56;
    }
    return inRoom(all, hall);
}

const Stereo &Band::playAlone(const std::vector<Note> &notes, double seconds, int instrument, int side)
{
    constexpr int sideControl = 10; // of General MIDI
    fluid_synth_system_reset(synth.get());
    fluid_synth_pin_preset(synth.get(), font, 0, instrument); // loading it takes longer than playing
    fluid_synth_program_change(synth.get(), 0, instrument);
    for (const int channel : {0, drums})
        fluid_synth_cc(synth.get(), channel, sideControl, side);

    constexpr std::size_t step = 64; // samples; a key is pressed with the next step
    const std::vector<Key> keys = keysOf(notes);
    auto next = keys.begin();
    alone.left.resize(std::size_t(seconds * rate) / step * step);
    alone.right.resize(alone.left.size());
    for (std::size_t at = 0; at < alone.left.size(); at += step) {
        for (; next != keys.end() && next->time * rate < double(at + step); ++next)
            if (const Note &note = next->note; next->goesDown)
                fluid_synth_noteon(synth.get(), note.channel, note.height, note.loudness);
            else
                fluid_synth_noteoff(synth.get(), note.channel, note.height);
        fluid_synth_write_float(synth.get(), step, &alone.left[at], 0, 1, &alone.right[at], 0, 1);
    }
    return alone;
}
