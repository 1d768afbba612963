#pragma once

#include <array>
#include <filesystem>
#include <string>

/// One language file: its label and its whole text.
struct LanguageContainer {
    std::string LanguageName;
    std::string xmlTextAsset;
};

/// The files of all languages, each at the id of its language. Ids of no language have no text.
using LanguageContainers = std::array<LanguageContainer, 41>;

/// Reads the files of a folder. Their names begin with the id: "11-de.xml" is language 11.
LanguageContainers readLanguageFiles(const std::filesystem::path &folder);
