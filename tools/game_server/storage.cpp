#include "storage.h"

#include "platform/files.h"
#include "platform/log.h"

#include <stdexcept>

namespace game_server {

Storage::Storage(std::filesystem::path folderPath) : folder(std::move(folderPath))
{
    if (folder.empty())
        return;
    std::filesystem::create_directories(folder);
    std::filesystem::permissions(folder, std::filesystem::perms::owner_all); // it holds addresses
}

std::map<std::string, std::string> Storage::texts()
{
    std::map<std::string, std::string> texts;
    if (folder.empty())
        return texts;
    for (const auto &file : std::filesystem::directory_iterator(folder)) {
        if (file.path().has_extension()) // a file that was never finished
            continue;
        std::string reason;
        const auto text = readFile(file.path(), reason);
        if (!text)
            throw std::runtime_error(file.path().string() + ": " + reason);
        const std::string name = file.path().filename().string();
        known[name] = std::hash<std::string>()(*text);
        texts[name] = *text;
    }
    return texts;
}

void Storage::keep(const std::string &name, const std::string &text)
{
    const std::size_t hash = std::hash<std::string>()(text);
    const auto before = known.find(name);
    if (folder.empty() || (before != known.end() && before->second == hash))
        return;
    std::string reason;
    if (replaceFile(folder / name, text, reason))
        known[name] = hash;
    else
        logLine("Not stored: " + name + ": " + reason);
}

void Storage::remove(const std::string &name)
{
    std::error_code ignored; // at worst the world is back after the next start
    if (known.erase(name) > 0)
        std::filesystem::remove(folder / name, ignored);
}

} // namespace game_server
