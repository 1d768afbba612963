#include "platform/files.h"

#include <cerrno>
#include <cstring>
#include <fcntl.h>
#include <fstream>
#include <unistd.h>

std::optional<std::string> readFile(const std::filesystem::path &path, std::string &reason)
{
    std::error_code fault;
    const auto size = std::filesystem::file_size(path, fault); // a folder has none
    if (fault) {
        reason = fault.message();
        return std::nullopt;
    }
    std::string content(size, '\0');
    std::ifstream file(path, std::ios::binary);
    if (!file.read(content.data(), static_cast<std::streamsize>(size))) {
        reason = std::strerror(errno);
        return std::nullopt;
    }
    return content;
}

static bool writeAndFlush(int file, std::string_view content)
{
    while (!content.empty()) {
        const ssize_t written = write(file, content.data(), content.size());
        if (written < 0 && errno != EINTR)
            return false;
        content.remove_prefix(written > 0 ? static_cast<std::size_t>(written) : 0);
    }
    return fsync(file) == 0;
}

bool replaceFile(const std::filesystem::path &path, std::string_view content, std::string &reason)
{
    std::filesystem::path fresh = path;
    fresh += ".new";
    const int file = open(fresh.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
    bool good = file >= 0 && writeAndFlush(file, content);
    int fault = errno;
    if (file >= 0 && close(file) != 0 && good)
        good = false, fault = errno;
    if (good && rename(fresh.c_str(), path.c_str()) != 0)
        good = false, fault = errno;
    if (good)
        return true;
    reason = std::strerror(fault);
    if (file >= 0)
        unlink(fresh.c_str());
    return false;
}
