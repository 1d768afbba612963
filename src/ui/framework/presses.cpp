#include "ui/framework/presses.h"

std::optional<QPointF> placeOf(const QEvent &event, QEventPoint::State change)
{
    if (event.isPointerEvent())
        for (const QEventPoint &point : static_cast<const QPointerEvent &>(event).points())
            if (point.state() == change)
                return point.position();
    return {};
}

static int keyIn(const QEvent &event)
{
    return event.type() == QEvent::KeyPress ? static_cast<const QKeyEvent &>(event).key() : 0;
}

bool Presses::isRepeat(const QKeyEvent &press) const
{
    return press.isAutoRepeat() || (keyReleasedAt > 0 && press.timestamp() == keyReleasedAt);
}

bool Presses::goOnWith(const QEvent &press, double pause) const
{
    constexpr double nearby = 10;
    const QPointF way = placeOf(press, QEventPoint::Pressed).value_or(place) - place;
    return keyIn(press) == key && way.manhattanLength() < nearby && frames.time() - time < pause;
}

void Presses::remember(const QEvent &event)
{
    const auto pressed = placeOf(event, QEventPoint::Pressed);
    if (event.type() == QEvent::KeyPress || pressed) {
        key = keyIn(event);
        place = pressed.value_or(QPointF());
        time = frames.time();
    } else if (event.type() == QEvent::KeyRelease)
        keyReleasedAt = static_cast<const QKeyEvent &>(event).timestamp();
    else if (const auto released = placeOf(event, QEventPoint::Released))
        place = *released;
}
