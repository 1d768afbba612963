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
        std::string reason;
        languageContainers[id] = {label, readFile(entry.path(), reason).value_or("")};
        if (!reason.empty())
            logLine("The language file " + label + " cannot be read: " + reason);
    }
    if (missing)
        logLine("There are no language files in " + folder.string() + ": " + missing.message());
    return languageContainers;
}
