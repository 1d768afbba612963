#pragma once

#include "sounds/samples.h"

#include <filesystem>
#include <string>

/// Writes a sound as Ogg Vorbis, with the recipe it was made after.
void write(const std::filesystem::path &file, const Stereo &sound, const std::string &recipe);

/// Empty if there is no such sound.
std::string recipeOf(const std::filesystem::path &file);
