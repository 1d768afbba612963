#include "sounds/sound_table.h"

#include "sounds/effects/effects.h"
#include "table/table.h"

#include <cmath>

namespace {

/// "boom 0.9 2.5 0.8 4"; what is left out at the end keeps its usual value.
Layer layerOf(const Entry &text, double seconds, const Styles &styles)
{
    const std::vector<Entry> words = text.words(1, 5);
    Layer layer{.what = words[0].text};
    const bool isMusic = styles.contains(layer.what);
    if (!isMusic && !effects().contains(layer.what))
        words[0].refuse("there is no such effect, and no such style above");
    const auto number = [&](size_t i, double usual, double least, double most) {
        return i < words.size() ? words[i].number(least, most) : usual;
    };
    layer.loudness = number(1, 1, 0, 10);
    layer.start = number(2, 0, 0, seconds);
    layer.pitch = isMusic ? number(3, 0, -24, 24) : number(3, 1, 0.1, 10);
    layer.length = number(4, seconds - layer.start, 0, 600);
    return layer;
}

/// A loop of music that ends within a bar would stumble.
void checkBars(const Entry &text, const Sound &sound, const Layer &layer, const Styles &styles)
{
    const auto style = styles.find(layer.what);
    if (!sound.loops || style == styles.end() || layer.length < sound.seconds)
        return;
    const double bars = sound.seconds / style->second.bar;
    if (std::abs(bars - std::round(bars)) > 0.001)
        text.refuse("the loop ends within a bar");
}

/// "NAME loop 24 | layer; layer"
Sound soundOf(const Entry &line, const Styles &styles)
{
    const std::vector<Entry> columns = line.split('|');
    if (columns.size() != 2)
        line.refuse("a sound is a name, loop or once and seconds, one |, and its layers");
    const std::vector<Entry> head = columns[0].words(3, 3);
    if (head[1].text != "loop" && head[1].text != "once")
        head[1].refuse("loop or once is expected here");
    Sound sound{head[0].text, line.text, head[1].text == "loop", head[2].number(0.1, 600), {}};
    for (const Entry &text : columns[1].split(';')) {
        const Layer layer = layerOf(text, sound.seconds, styles);
        checkBars(text, sound, layer, styles);
        if (styles.contains(layer.what))
            sound.recipe += '\n' + styles.at(layer.what).recipe;
        sound.layers.push_back(layer);
    }
    return sound;
}

} // namespace

std::vector<Sound> readSounds(const std::filesystem::path &table, const Styles &styles)
{
    std::vector<Sound> sounds;
    for (const Entry &line : readTable(table))
        sounds.push_back(soundOf(line, styles));
    return sounds;
}
