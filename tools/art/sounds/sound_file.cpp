#include "sounds/sound_file.h"

#include <sndfile.h>

#include <algorithm>
#include <memory>
#include <stdexcept>

namespace fs = std::filesystem;
using File = std::unique_ptr<SNDFILE, decltype(&sf_close)>;

static void writeSamples(SNDFILE *file, const Stereo &sound)
{
    constexpr std::size_t block = 4096; // the encoder overflows its stack when it gets everything at once
    for (std::size_t at = 0; at < sound.left.size(); at += block) {
        std::vector<float> both;
        for (std::size_t i = at; i < std::min(at + block, sound.left.size()); ++i)
            both.insert(both.end(), {sound.left[i], sound.right[i]});
        if (sf_write_float(file, both.data(), sf_count_t(both.size())) != sf_count_t(both.size()))
            throw std::runtime_error("Cannot write a sound to its end");
    }
}

void write(const fs::path &path, const Stereo &sound, const std::string &recipe)
{
    const fs::path unfinished = path.string() + ".part";
    SF_INFO form{.frames = 0, .samplerate = rate, .channels = 2, .format = SF_FORMAT_OGG | SF_FORMAT_VORBIS};
    File file(sf_open(unfinished.c_str(), SFM_WRITE, &form), sf_close);
    if (!file)
        throw std::runtime_error("Cannot write " + unfinished.string());
    double quality = 0.35;
    sf_command(file.get(), SFC_SET_VBR_ENCODING_QUALITY, &quality, sizeof quality);
    sf_set_string(file.get(), SF_STR_COMMENT, recipe.c_str());
    writeSamples(file.get(), sound);
    file.reset();
    fs::rename(unfinished, path);
}

std::string recipeOf(const fs::path &path)
{
    SF_INFO form{};
    const File file(sf_open(path.c_str(), SFM_READ, &form), sf_close);
    const char *const recipe = file ? sf_get_string(file.get(), SF_STR_COMMENT) : nullptr;
    return recipe ? recipe : "";
}
