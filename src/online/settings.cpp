#include "online/settings.h"

#include "platform/links.h"
#include "platform/log.h"

#include <algorithm>
#include <charconv>
#include <cstdlib>
#include <string_view>

/// The keys are in every client: only https hides anything. To this machine nobody can listen.
static bool isSafe(std::string_view address)
{
    if (address.starts_with("https://"))
        return true;
    for (const std::string_view here : {"http://127.0.0.1", "http://[::1]", "http://localhost"})
        if (address.starts_with(here)) {
            const std::string_view port = address.substr(here.size());
            return port.empty() || (port.starts_with(':') && port.find_first_not_of("0123456789", 1) == port.npos);
        }
    return false;
}

static std::string bytesOf(std::string_view hex)
{
    std::string bytes;
    for (std::size_t at = 0; at + 1 < hex.size(); at += 2) {
        int byte = 0;
        if (std::from_chars(&hex[at], &hex[at] + 2, byte, 16).ptr != &hex[at] + 2)
            return "";
        bytes += static_cast<char>(byte);
    }
    return bytes;
}

OnlineSettings readOnlineSettings(const std::filesystem::path &file)
{
    const Links values = readLinks(file);
    const char *other = std::getenv("QUORVANT_SERVER");
    OnlineSettings settings{.server = other ? other : linkTo(values, "server"),
                            .secretKey = linkTo(values, "secretKey"),
                            .IV = linkTo(values, "IV"),
                            .clientSecret = linkTo(values, "clientSecret"),
                            .serverPassword = linkTo(values, "serverPassword"),
                            .replyIV = bytesOf(linkTo(values, "replyIV"))};
    while (settings.server.ends_with('/'))
        settings.server.pop_back();
    const bool fits = settings.secretKey.size() == 16 && settings.IV.size() == 16 &&
                      settings.clientSecret.size() == 12 && settings.serverPassword.size() == 11 &&
                      settings.replyIV.size() == 16;
    if (!settings.server.empty() && !(fits && isSafe(settings.server))) {
        logLine("The settings for online play are not usable: " + file.filename().string());
        settings.server.clear();
    }
    return settings;
}
