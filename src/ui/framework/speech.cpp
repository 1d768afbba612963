#include "ui/framework/speech.h"

#include <QTextToSpeech>
#include <QVoice>

#include <algorithm>

/// Lives in the thread.
class Talker : public QObject {
public:
    void say(const QString &words, const QLocale &language)
    {
        if (!service)
            service = std::make_unique<QTextToSpeech>("speechd");
        if (language != spoken)
            learn(language);
        spoken = language;
        service->say(words);
    }

private:
    /// Finds the voice of a language: that of the country, else the one with the plainest name. Some voices the service
    /// knows by no language, only by what they are called.
    void learn(const QLocale &language)
    {
        service->setLocale(language);
        if (service->locale().language() != language.language())
            service->setLocale(QLocale(language.language()));
        if (service->locale().language() != language.language())
            service->setLocale(QLocale::c());
        const QString name = QLocale::languageToString(language.language());
        const QString country = QLocale::territoryToString(language.territory());
        QList<QVoice> voices = service->availableVoices();
        voices.removeIf([&](const QVoice &voice) { return !voice.name().startsWith(name); });
        const auto fitness = [&](const QVoice &voice) {
            return std::pair(!voice.name().contains(country), voice.name().size());
        };
        if (!voices.isEmpty())
            service->setVoice(*std::ranges::min_element(voices, {}, fitness));
    }

    std::unique_ptr<QTextToSpeech> service;
    QLocale spoken = QLocale::c();
};

Speech::Speech() : thread(new QThread), talker(new Talker)
{
    talker->moveToThread(thread);
    QObject::connect(thread, &QThread::finished, talker, &QObject::deleteLater);
    thread->start();
}

Speech::~Speech()
{
    constexpr int patience = 1000;
    thread->quit();
    if (thread->wait(patience))
        delete thread; // else it waits for the service, and ends with the program
}

void Speech::say(const QString &words, const QLocale &language)
{
    QMetaObject::invokeMethod(talker, [=, talker = talker, newest = newest, number = ++*newest] {
        if (number == *newest)
            talker->say(words, language);
    });
}
