#include "map/control_map.h"

#include <algorithm>

void ControlMap::setWindow(QSizeF units)
{
    window = units.boundedTo(mapSize);
    DragHandler({});
}

void ControlMap::DragHandler(QPointF movement)
{
    const QSizeF limit = (mapSize * zoom - window) / 2;
    offset += movement;
    offset.setX(std::clamp(offset.x(), -limit.width(), limit.width()));
    offset.setY(std::clamp(offset.y(), -limit.height(), limit.height()));
}

void ControlMap::HandleZoom(bool in, bool out, double seconds)
{
    const double step = ZoomChangeAmount * seconds;
    if (in && zoom < MaxZoom)
        zoom += step;
    if (out && zoom > 1) {
        zoom = std::max(zoom - step, 1.0);
        DragHandler({});
    }
}

void ControlMap::HandleTouchZoom(double distanceBefore, double distanceNow, double seconds)
{
    const double change = (distanceNow - distanceBefore) * seconds * touchSensitivity;
    zoom = std::clamp(zoom + change, 1.0, MaxZoom);
    DragHandler({});
}

QRectF ControlMap::shown() const
{
    const QPointF middle = QPointF(mapSize.width(), mapSize.height()) / 2 - offset / zoom;
    const QSizeF size = window / zoom;
    return {middle - QPointF(size.width(), size.height()) / 2, size};
}
