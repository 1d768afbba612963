#include "account_link.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/rand.h>

#include <algorithm>
#include <stdexcept>

namespace game_server {
namespace {

std::string randomBytes(int count)
{
    std::string bytes(count, '\0');
    if (RAND_bytes(reinterpret_cast<unsigned char *>(bytes.data()), count) != 1)
        throw std::runtime_error("This machine gives no random numbers.");
    return bytes;
}

std::string hashed(const std::string &password, const std::string &salt)
{
    constexpr int rounds = 50'000;
    std::string hash(32, '\0');
    PKCS5_PBKDF2_HMAC(password.data(), static_cast<int>(password.size()),
                      reinterpret_cast<const unsigned char *>(salt.data()), static_cast<int>(salt.size()), rounds,
                      EVP_sha256(), static_cast<int>(hash.size()), reinterpret_cast<unsigned char *>(hash.data()));
    return hash;
}

} // namespace

void Password::set(const std::string &password)
{
    salt = randomBytes(16);
    hash = hashed(password, salt);
}

bool Password::is(const std::string &typed) const
{
    return isSet() && CRYPTO_memcmp(hashed(typed, salt).data(), hash.data(), hash.size()) == 0;
}

const std::string &AccountLink::makeResetCode()
{
    triesLeft = 5;
    return resetCode = randomDigits(8);
}

bool AccountLink::takeResetCode(const std::string &code)
{
    const bool isRight = triesLeft > 0 && code == resetCode;
    triesLeft = isRight ? 0 : std::max(triesLeft - 1, 0);
    return isRight;
}

std::string randomDigits(int count)
{
    std::string digits = randomBytes(count);
    for (char &digit : digits)
        digit = static_cast<char>('0' + static_cast<unsigned char>(digit) % 10);
    return digits;
}

} // namespace game_server
