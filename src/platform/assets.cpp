#include "platform/assets.h"

namespace fs = std::filesystem;

static fs::path assetFolder()
{
    std::error_code unknown;
    const fs::path beside = fs::read_symlink("/proc/self/exe", unknown).parent_path() / "assets";
    return !unknown && fs::is_directory(beside, unknown) ? beside : fs::path(ASSET_FOLDER);
}

fs::path assetPath(std::string_view name)
{
    static const fs::path folder = assetFolder();
    return folder / name;
}
