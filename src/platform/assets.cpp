#include "platform/assets.h"

namespace fs = std::filesystem;

/// The folder beside the program, else the one of the source tree.
static fs::path folderOf(const char *name, const char *inSourceTree)
{
    std::error_code unknown;
    const fs::path beside = fs::read_symlink("/proc/self/exe", unknown).parent_path() / name;
    return !unknown && fs::is_directory(beside, unknown) ? beside : fs::path(inSourceTree);
}

fs::path assetPath(std::string_view name)
{
    static const fs::path folder = folderOf("assets", ASSET_FOLDER);
    return folder / name;
}

fs::path artPath(std::string_view name)
{
    static const fs::path folder = folderOf("art", ART_FOLDER);
    return folder / name;
}
