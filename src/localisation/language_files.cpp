#include "localisation/language_files.h"

#include "platform/files.h"
#include "platform/log.h"
#include "state/functions.h"

LanguageContainers readLanguageFiles(const std::filesystem::path &folder)
{
    LanguageContainers languageContainers;
    std::error_code missing;
    for (const auto &entry : std::filesystem::directory_iterator(folder, missing)) {
        const std::string label = entry.path().stem().string();
        const auto id = static_cast<std::size_t>(numberIn(label.substr(0, 2)));
        if (entry.path().extension() != ".xml" || id >= languageContainers.size())
            continue;
        languageContainers[id] = {.LanguageName = label, .file = entry.path()};
    }
    if (missing)
        logLine("There are no language files in " + folder.string() + ": " + missing.message());
    return languageContainers;
}

std::string xmlOf(const LanguageContainer &language)
{
    if (language.file.empty())
        return language.xmlTextAsset;
    std::string reason;
    std::string xml = readFile(language.file, reason).value_or("");
    if (!reason.empty())
        logLine("The language file " + language.LanguageName + " cannot be read: " + reason);
    return xml;
}
