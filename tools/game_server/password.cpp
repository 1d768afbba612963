#include "password.h"

#include <QRandomGenerator>
#include <QUuid>

#include <openssl/evp.h>

namespace game_server {

constexpr qsizetype saltSize = 16;

static QString sealed(const QString &password, const QByteArray &salt)
{
    constexpr int rounds = 50'000;
    const QByteArray bytes = password.toUtf8();
    QByteArray hash(32, '\0');
    PKCS5_PBKDF2_HMAC(bytes.data(), static_cast<int>(bytes.size()),
                      reinterpret_cast<const unsigned char *>(salt.data()), static_cast<int>(salt.size()), rounds,
                      EVP_sha256(), static_cast<int>(hash.size()), reinterpret_cast<unsigned char *>(hash.data()));
    return (salt + hash).toHex();
}

QString sealed(const QString &password) { return sealed(password, QUuid::createUuid().toRfc4122()); }

bool opens(const QString &password, const QString &seal)
{
    return !seal.isEmpty() && sealed(password, QByteArray::fromHex(seal.toLatin1()).left(saltSize)) == seal;
}

QString randomDigits(int count)
{
    QString digits;
    while (digits.size() < count)
        digits += QString::number(QRandomGenerator::system()->bounded(10));
    return digits;
}

} // namespace game_server
