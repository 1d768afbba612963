#include "online/cipher.h"

#include "online/base64.h"

#include <algorithm>
#include <memory>
#include <openssl/evp.h>
#include <openssl/sha.h>

static constexpr std::size_t blockSize = 16;

static const unsigned char *bytes(std::string_view text)
{
    return reinterpret_cast<const unsigned char *>(text.data());
}

/// AES in a chain of whole blocks; the key's length chooses its kind.
static std::string aes(std::string_view text, std::string_view key, std::string_view start, bool encrypt)
{
    const std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX *)> cipher(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    EVP_CipherInit_ex(cipher.get(), key.size() == 16 ? EVP_aes_128_cbc() : EVP_aes_256_cbc(), nullptr, bytes(key),
                      bytes(start), encrypt);
    EVP_CIPHER_CTX_set_padding(cipher.get(), 0);
    std::string result(text.size() + blockSize, '\0');
    int length = 0;
    EVP_CipherUpdate(cipher.get(), reinterpret_cast<unsigned char *>(result.data()), &length, bytes(text),
                     static_cast<int>(text.size()));
    result.resize(static_cast<std::size_t>(length));
    return result;
}

static std::string fill(std::string text, char filler)
{
    text.resize((text.size() + blockSize - 1) / blockSize * blockSize, filler);
    return text;
}

static std::string replyKey(const OnlineSettings &settings)
{
    std::string key(SHA256_DIGEST_LENGTH, '\0');
    SHA256(bytes(settings.serverPassword), settings.serverPassword.size(),
           reinterpret_cast<unsigned char *>(key.data()));
    return key;
}

std::string MCrypt::Encrypt(std::string_view text, const OnlineSettings &settings)
{
    return toBase64(aes(fill(std::string(text), '\0'), settings.secretKey, settings.IV, true));
}

std::string MCrypt::bytesToHex(std::string_view base64)
{
    constexpr std::string_view digits = "0123456789abcdef";
    std::string hex;
    for (const char c : fromBase64(base64).value_or("")) {
        const auto byte = static_cast<unsigned char>(c);
        if (byte < 16)
            hex += '0';
        (hex += digits[byte >> 4]) += digits[byte & 15];
    }
    return hex;
}

std::string MCrypt::cSecretKey(const OnlineSettings &settings)
{
    return bytesToHex(Encrypt(settings.clientSecret, settings));
}

std::optional<std::string> MCrypt::DecryptString(std::string_view sealed, const OnlineSettings &settings)
{
    const auto cipherText = fromBase64(sealed);
    if (!cipherText || cipherText->empty() || cipherText->size() % blockSize != 0)
        return std::nullopt;
    std::string text = aes(*cipherText, replyKey(settings), settings.replyIV, false);
    std::ranges::replace_if(
        text, [](char c) { return static_cast<unsigned char>(c) > 127; }, '?');
    return text;
}

std::string MCrypt::EncryptString(std::string text, const OnlineSettings &settings)
{
    return toBase64(aes(fill(std::move(text), ' '), replyKey(settings), settings.replyIV, true));
}
