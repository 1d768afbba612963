#include "ui/framework/sound_player.h"

#include "ui/framework/sound_mix.h"

#include <QAudioSink>
#include <QMediaDevices>

/// Lives in the player's thread.
class Speaker : public QObject {
public:
    void play(const std::filesystem::path &file, bool looping, float volume)
    {
        if (!devices) {
            devices = new QMediaDevices(this); // takes a moment
            connect(devices, &QMediaDevices::audioOutputsChanged, this, &Speaker::start);
        }
        mix.play(file, looping, volume);
        if (!output || output->state() != QAudio::ActiveState)
            start();
    }
    void stop() { mix.stop(); }

private:
    /// Also when the machine got another speaker, or lost the one in use.
    void start()
    {
        output.reset();
        if (mix.isSilent() || QMediaDevices::defaultAudioOutput().isNull())
            return;
        QAudioFormat format;
        format.setSampleFormat(QAudioFormat::Int16);
        format.setSampleRate(HeardSound::rate);
        format.setChannelCount(HeardSound::channels);
        output = std::make_unique<QAudioSink>(format);
        output->setBufferSize(format.bytesForDuration(bufferLength));
        connect(output.get(), &QAudioSink::stateChanged, this, &Speaker::restInSilence, Qt::QueuedConnection);
        output->start(&mix);
    }
    void restInSilence()
    {
        if (mix.isSilent())
            output.reset();
    }

    static constexpr qint64 bufferLength = 150'000; // microseconds
    SoundMix mix;
    QMediaDevices *devices = nullptr;
    std::unique_ptr<QAudioSink> output;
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
