#pragma once

#include <QLocale>
#include <QThread>

#include <atomic>

/// Speaks in a thread of its own: the system's speech service takes seconds to start, and may never answer.
class Speech {
public:
    Speech();
    ~Speech();
    /// Takes the place of what is being said.
    void say(const QString &words, const QLocale &language);
    void stop();

private:
    QThread thread;
    class Talker *talker;
    std::atomic<int> newest = 0; ///< the words that are still wanted when their turn comes
};
