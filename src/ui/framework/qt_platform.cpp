#include "ui/framework/qt_platform.h"

#include "platform/assets.h"
#include "platform/files.h"
#include "platform/log.h"

#include <QAccessible>
#include <QClipboard>
#include <QDesktopServices>
#include <QDir>
#include <QFile>
#include <QGuiApplication>
#include <QInputDevice>
#include <QNetworkInformation>
#include <QNetworkReply>
#include <QQuickWindow>
#include <QScreen>
#include <QStandardPaths>
#include <QTimer>
#include <QUrl>
#include <QUrlQuery>
#include <QUuid>

#include <algorithm>

QtPlatform::QtPlatform() = default;
QtPlatform::~QtPlatform() = default;

void QtPlatform::playSound(const std::string &name, bool looping, float volume)
{
    sounds.play(artPath("sounds/" + name + ".ogg"), looping, volume);
}

void QtPlatform::stopSound() { sounds.stop(); }

bool QtPlatform::isScreenReaderOn() { return speaks || QAccessible::isActive(); }

void QtPlatform::setVoice(bool on)
{
    speaks = on;
    speech = on ? std::make_unique<Speech>() : nullptr; // anew: the system's speech service may have been restarted
}

void QtPlatform::say(const std::string &words, const std::string &language)
{
    if (speech)
        speech->say(QString::fromStdString(words), QLocale(QString::fromStdString(language)));
}

bool QtPlatform::openLink(const std::string &link)
{
    const QUrl url(QString::fromStdString(link));
    return url.isValid() && !url.scheme().isEmpty() && QDesktopServices::openUrl(url);
}

/// Of every value all but letters and digits are written by their codes: servers read a plus as a blank.
static QByteArray formText(const Form &form)
{
    QByteArray text;
    for (const auto &[name, value] : form)
        text += (text.isEmpty() ? "" : "&") + QByteArray::fromStdString(name) + '=' +
                QUrl::toPercentEncoding(QString::fromStdString(value));
    return text;
}

/// A page with an error is a reply; a connection that broke off is none, whatever had come.
static WebReply replyFrom(QNetworkReply &reply)
{
    constexpr int lastOfConnection = 199;
    const bool hasCome = reply.attribute(QNetworkRequest::HttpStatusCodeAttribute).isValid() &&
                         !(reply.error() >= 1 && reply.error() <= lastOfConnection);
    return {hasCome, hasCome ? reply.readAll().toStdString() : reply.errorString().toStdString()};
}

void QtPlatform::askWeb(const std::string &page, const Form &form, std::function<void(WebReply)> answer)
{
    constexpr int patience = 30'000;
    if (!web)
        web = std::make_unique<QNetworkAccessManager>();
    QNetworkRequest request(QUrl(QString::fromStdString(page)));
    request.setTransferTimeout(patience);
    request.setAttribute(QNetworkRequest::RedirectPolicyAttribute, QNetworkRequest::ManualRedirectPolicy);
    request.setHeader(QNetworkRequest::ContentTypeHeader, "application/x-www-form-urlencoded");
    QNetworkReply *reply = form.empty() ? web->get(request) : web->post(request, formText(form));
    constexpr qint64 longest = 16 << 20;
    connect(reply, &QNetworkReply::downloadProgress, reply, [reply](qint64 received) {
        if (received > longest)
            reply->abort();
    });
    QTimer::singleShot(patience, reply, &QNetworkReply::abort); // also when it comes letter by letter
    connect(reply, &QNetworkReply::finished, this, [reply, answer = std::move(answer)] {
        reply->deleteLater();
        answer(replyFrom(*reply));
    });
}

static QString freeName(const QString &folder)
{
    QString name = folder + "/Quorvant.png";
    for (int number = 2; QFile::exists(name); ++number)
        name = folder + QString("/Quorvant %1.png").arg(number);
    return name;
}

std::string QtPlatform::share(const std::string &text, const std::string &link, bool withScreenshot)
{
    const QString message = QString::fromStdString(text + "\n" + link);
    QGuiApplication::clipboard()->setText(message);
    QString picture;
    if (auto *shown = qobject_cast<QQuickWindow *>(window); shown && withScreenshot) {
        const QString folder = QStandardPaths::writableLocation(QStandardPaths::PicturesLocation);
        QDir().mkpath(folder);
        picture = freeName(folder);
        if (!shown->grabWindow().save(picture))
            picture.clear();
    }
    QUrl letter("mailto:");
    QUrlQuery parts;
    parts.addQueryItem("subject", "Quorvant");
    parts.addQueryItem("body", message);
    letter.setQuery(parts);
    QDesktopServices::openUrl(letter);
    return picture.toStdString();
}

void QtPlatform::copyText(const std::string &text)
{
    QGuiApplication::clipboard()->setText(QString::fromStdString(text));
}

/// No service is connected yet; the log stands in for it.
void QtPlatform::reportAchievement(int achievement)
{
    logLine("Achievement " + std::to_string(achievement) + " earned");
}

bool QtPlatform::hasKeyboard()
{
    return std::ranges::any_of(QInputDevice::devices(),
                               [](auto *device) { return device->type() == QInputDevice::DeviceType::Keyboard; });
}

bool QtPlatform::isFullScreen() { return window && window->visibility() == QWindow::FullScreen; }

void QtPlatform::setFullScreen(bool on)
{
    if (window) // what was maximized is so again
        window->setWindowStates(window->windowStates().setFlag(Qt::WindowFullScreen, on));
}

void QtPlatform::quit() { QCoreApplication::quit(); }

std::string QtPlatform::deviceID()
{
    if (!ownID.empty())
        return ownID;
    const auto folder = QStandardPaths::writableLocation(QStandardPaths::AppDataLocation).toStdString();
    const auto file = std::filesystem::path(folder) / "DeviceID";
    std::string reason;
    ownID = readFile(file, reason).value_or("");
    if (ownID.empty()) {
        ownID = QUuid::createUuid().toString(QUuid::Id128).toStdString();
        replaceFile(file, ownID, reason);
    }
    return ownID;
}

static std::string reachability()
{
    if (!QNetworkInformation::loadDefaultBackend())
        return "unknown";
    const auto *network = QNetworkInformation::instance();
    if (network->reachability() == QNetworkInformation::Reachability::Disconnected)
        return "not reachable";
    return network->transportMedium() == QNetworkInformation::TransportMedium::Cellular
               ? "reachable through the mobile data network"
               : "reachable through a local network";
}

static int systemMemory()
{
    QFile file("/proc/meminfo");
    if (!file.open(QFile::ReadOnly))
        return 0;
    return file.readLine().simplified().split(' ').value(1).toLongLong() / 1024;
}

DeviceFacts QtPlatform::deviceFacts()
{
    const QScreen *screen = window ? window->screen() : QGuiApplication::primaryScreen();
    const QSize size = screen->size() * screen->devicePixelRatio();
    const QString resolution =
        QString("%1 x %2 @ %3Hz").arg(size.width()).arg(size.height()).arg(screen->refreshRate());
    return {.operatingSystem = QSysInfo::prettyProductName().toStdString(),
            .screenWidth = size.width(),
            .screenHeight = size.height(),
            .screenDensity = static_cast<float>(screen->logicalDotsPerInch() * screen->devicePixelRatio()),
            .refreshRate = static_cast<float>(screen->refreshRate()),
            .resolution = resolution.toStdString(),
            .reachability = reachability(),
            .systemMemory = systemMemory()};
}
