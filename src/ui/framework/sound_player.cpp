#include "ui/framework/sound_player.h"

#include "ui/framework/sound_mix.h"

#include <QAudioSink>
#include <QMediaDevices>
#include <QTimer>

/// Lives in the player's thread.
class Speaker : public QObject {
public:
    Speaker() { connect(&watch, &QTimer::timeout, this, &Speaker::look); }

    void play(const std::filesystem::path &file, bool looping, float volume)
    {
        mix.play(file, looping, volume);
        if (!output)
            start();
        watch.start(1000); // milliseconds
    }
    void stop() { mix.stop(); }

private:
    void start()
    {
        output.reset();
        if (QMediaDevices::defaultAudioOutput().isNull())
            return;
        QAudioFormat format;
        format.setSampleFormat(QAudioFormat::Int16);
        format.setSampleRate(HeardSound::rate);
        format.setChannelCount(HeardSound::channels);
        output = std::make_unique<QAudioSink>(format);
        output->setBufferSize(format.bytesForDuration(400'000)); // microseconds; with less, a busy machine stutters
        output->start(&mix);
    }

    /// Rests when all is silent. A speaker that was taken away says nothing, it only takes no more samples; then the
    /// next one is tried.
    void look()
    {
        if (mix.isSilent()) {
            output.reset();
            watch.stop();
        } else if (!mix.wasRead())
            start();
    }

    SoundMix mix;
    std::unique_ptr<QAudioSink> output;
    QTimer watch{this};
};

SoundPlayer::SoundPlayer() : speaker(new Speaker)
{
    speaker->moveToThread(&thread);
    QObject::connect(&thread, &QThread::finished, speaker, &QObject::deleteLater);
    thread.start();
}

SoundPlayer::~SoundPlayer()
{
    thread.quit();
    thread.wait();
}

void SoundPlayer::play(const std::filesystem::path &file, bool looping, float volume)
{
    QMetaObject::invokeMethod(speaker, [=, this] { speaker->play(file, looping, volume); });
}

void SoundPlayer::stop()
{
    QMetaObject::invokeMethod(speaker, [this] { speaker->stop(); });
}
