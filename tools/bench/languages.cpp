#include "bench/bench.h"
#include "localisation/language.h"
#include "platform/assets.h"

#include <cstdio>

/// The text tables of all languages, from their files to the first text.
void benchLanguages()
{
    SaveManager saves(std::filesystem::temp_directory_path());
    const double time = usualTime([&] { Language(readLanguageFiles(assetPath("languages")), saves, {}); });
    std::printf("languages: %.1f ms\n", time);
}
