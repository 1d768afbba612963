#pragma once

#include <array>
#include <filesystem>
#include <string>

/// One language file: its label, and its text or where that lies.
struct LanguageContainer {
    std::string LanguageName;
    std::string xmlTextAsset;
    std::filesystem::path file;
};

/// The files of all languages, each at the id of its language. Ids of no language have no text.
using LanguageContainers = std::array<LanguageContainer, 41>;

/// The files of a folder. Their names begin with the id: "11-de.xml" is language 11. Nothing is read yet.
LanguageContainers readLanguageFiles(const std::filesystem::path &folder);
/// Reads a file; empty when it cannot be read.
std::string xmlOf(const LanguageContainer &language);
