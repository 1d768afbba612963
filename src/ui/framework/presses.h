#pragma once

#include "platform/frames.h"

#include <QKeyEvent>
#include <QPointF>

#include <optional>

/// Where a finger or button is pressed or let go; nothing for other events.
std::optional<QPointF> placeOf(const QEvent &event, QEventPoint::State change);

/// Remembers the last press, to know which are meant as one.
class Presses {
public:
    explicit Presses(const Frames &gameFrames) : frames(gameFrames) {}

    /// A key that is held repeats itself. Not every repeat is marked; but then it comes in the moment of the release
    /// before.
    bool isRepeat(const QKeyEvent &press) const;
    /// Presses of one key or at one place that follow each other this fast are one: a double click, or impatience.
    /// Whoever moves a list on lets go elsewhere.
    bool goOnWith(const QEvent &press, double pause = 0.25) const;
    double sinceLast() const { return frames.time() - time; }
    void remember(const QEvent &event);

private:
    const Frames &frames;
    int key = 0; ///< or a place
    QPointF place;
    double time = -1;          ///< of the frames
    quint64 keyReleasedAt = 0; ///< in milliseconds
};
