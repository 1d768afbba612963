#include "online/base64.h"

#include <openssl/evp.h>

static const unsigned char *bytes(const char *text) { return reinterpret_cast<const unsigned char *>(text); }

std::string toBase64(std::string_view data)
{
    std::string text((data.size() + 2) / 3 * 4 + 1, '\0'); // it writes a zero behind its end
    EVP_EncodeBlock(reinterpret_cast<unsigned char *>(text.data()), bytes(data.data()), static_cast<int>(data.size()));
    text.pop_back();
    return text;
}

std::optional<std::string> fromBase64(std::string_view text)
{
    const std::size_t content = text.find_last_not_of('=') + 1, padding = text.size() - content;
    if (text.size() % 4 != 0 || padding > 2 || text.find('=') < content)
        return std::nullopt;
    std::string data(text.size() / 4 * 3, '\0');
    if (EVP_DecodeBlock(reinterpret_cast<unsigned char *>(data.data()), bytes(text.data()),
                        static_cast<int>(text.size())) != static_cast<int>(data.size()))
        return std::nullopt;
    data.resize(data.size() - padding);
    return data;
}
