#pragma once

#include <QLocale>
#include <QThread>

#include <atomic>
#include <memory>

/// Speaks in a thread of its own: the system's speech service takes seconds to start, and may never answer.
class Speech {
public:
    Speech();
    ~Speech();
    /// Takes the place of what is being said.
    void say(const QString &words, const QLocale &language);

private:
    QThread *const thread;
    class Talker *talker;
    /// The words that are still wanted when their turn comes.
    const std::shared_ptr<std::atomic<int>> newest = std::make_shared<std::atomic<int>>(0);
};
