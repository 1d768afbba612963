#include "map/control_map.h"

#include <algorithm>
#include <cmath>

void ControlMap::setWindow(QSizeF units)
{
    window = units.boundedTo(mapSize);
    if (spot)
        goal.offset = -*spot * goal.zoom;
    setFreePart({-window.width() / 2, -window.height() / 2, window.width(), window.height()});
    arrive();
}

void ControlMap::setFreePart(QRectF part)
{
    freePart = part;
    goal = within(goal);
}

ControlMap::Place ControlMap::within(Place place) const
{
    const QSizeF half = mapSize * place.zoom / 2;
    place.offset.setX(std::clamp(place.offset.x(), freePart.right() - half.width(), freePart.left() + half.width()));
    place.offset.setY(std::clamp(place.offset.y(), freePart.bottom() - half.height(), freePart.top() + half.height()));
    return place;
}

void ControlMap::DragHandler(QPointF movement)
{
    now.offset += movement;
    now = goal = within(now);
    keepSpot();
}

void ControlMap::zoomTo(double zoom)
{
    now.offset *= zoom / now.zoom;
    now.zoom = zoom;
    DragHandler({});
}

void ControlMap::HandleZoom(bool in, bool out, double seconds)
{
    const double step = ZoomChangeAmount * seconds;
    if (in && now.zoom < MaxZoom)
        zoomTo(now.zoom + step);
    if (out && now.zoom > 1)
        zoomTo(std::max(now.zoom - step, 1.0));
}

void ControlMap::HandleTouchZoom(double distanceBefore, double distanceNow, double seconds)
{
    const double change = (distanceNow - distanceBefore) * seconds * touchSensitivity;
    zoomTo(std::clamp(now.zoom + change, 1.0, MaxZoom));
}

void ControlMap::turnWheel(double notches, QPointF pointer)
{
    const double zoom = std::clamp(goal.zoom * std::pow(notch, notches), 1.0, MaxZoom);
    goal = within({zoom, pointer - (pointer - now.offset) * (zoom / now.zoom)});
    keepSpot();
}

void ControlMap::showPlace(const QRectF &place)
{
    constexpr double share = 0.4, closest = 4; // of the free part
    const double fitting = share * std::min(freePart.width() / place.width(), freePart.height() / place.height());
    const double zoom = std::clamp(fitting, 1.0, closest);
    const QPointF fromMiddle = place.center() - QPointF(mapSize.width(), mapSize.height()) / 2;
    goal = within({zoom, freePart.center() - fromMiddle * zoom});
    spot.reset();
}

bool ControlMap::glide(double seconds)
{
    if (now.zoom == goal.zoom && now.offset == goal.offset)
        return false;
    const double part = 1 - std::exp(-14 * seconds); // the same for both: the spot under the pointer stays
    now.zoom += (goal.zoom - now.zoom) * part;
    now.offset += (goal.offset - now.offset) * part;
    if (std::abs(goal.zoom - now.zoom) < 0.0003 * now.zoom && (goal.offset - now.offset).manhattanLength() < 0.2)
        now = goal;
    return true;
}

QRectF ControlMap::shown() const
{
    const QPointF middle = QPointF(mapSize.width(), mapSize.height()) / 2 - now.offset / now.zoom;
    const QSizeF size = window / now.zoom;
    return {middle - QPointF(size.width(), size.height()) / 2, size};
}
