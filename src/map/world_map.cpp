#include "map/world_map.h"

#include "state/vantor_handler.h"

#include <QGuiApplication>
#include <QQuickWindow>
#include <QSGImageNode>

#include <cmath>

namespace {

/// Pixels across and down for a unit of the map, so that the map fills the window. A high window stretches it by up to
/// a third, which suits these latitudes; what still doesn't fit lies outside.
QSizeF unitFor(QSizeF window)
{
    const double across = window.width() / ControlMap::mapSize.width();
    const double down = window.height() / ControlMap::mapSize.height();
    return {std::max(across, down * 3 / 4), std::max(across, down)};
}

double distance(const QPointF &a, const QPointF &b) { return std::hypot(a.x() - b.x(), a.y() - b.y()); }

} // namespace

WorldMap::WorldMap(Frames &gameFrames, Vantor_Handler &gameHandler, QQuickItem *layer)
    : QQuickItem(layer), Component(gameFrames), handler(gameHandler)
{
    setFlag(ItemHasContents);
    setClip(true);
    setAcceptedMouseButtons(Qt::LeftButton);
    setAcceptTouchEvents(true);
    const auto fillLayer = [this, layer] { setSize(layer->size()); };
    connect(layer, &QQuickItem::widthChanged, this, fillLayer);
    connect(layer, &QQuickItem::heightChanged, this, fillLayer);
    fillLayer();
    close();
    setActive(true);
}

void WorldMap::open()
{
    handler.updateMapUI = true;
    setEnabled(true);
}

void WorldMap::frame()
{
    if (isEnabled()) {
        zoom();
        showGame();
    }
    keepPictureSharp();
}

void WorldMap::showGame()
{
    isInGame = true;
    if (!mesh) {
        mesh.emplace(handler);
        labelFont = QGuiApplication::font();
        labelFont.setWeight(QFont::DemiBold);
    }
    if (std::exchange(handler.updateMapUI, false)) {
        mesh->updateCountryUI();
        ++redraws;
    }
}

void WorldMap::zoom()
{
    const Keys &keys = frames.keys;
    const double before = control.scale();
    control.HandleZoom(keys.isHeld(Key::ZoomIn) || wheel > 0, keys.isHeld(Key::ZoomOut) || wheel < 0,
                       frames.frameTime());
    wheel = 0;
    if (before != control.scale())
        update();
}

void WorldMap::keepPictureSharp()
{
    using namespace std::chrono_literals;
    const MapView wanted = wantedView();
    if (!nextPicture.valid() && view != wanted && !wanted.pixels.isEmpty()) {
        if (outsideGame.empty())
            outsideGame = countriesOutsideGame();
        nextView = wanted;
        const auto &shown = isInGame ? mesh->countries() : outsideGame;
        nextPicture = std::async(std::launch::async, [this, wanted, countries = shown, font = labelFont] {
            return painter.paint(countries, wanted, font);
        });
    }
    const bool entersGame = view.redraw == 0 && wanted.redraw > 0;
    const auto patience = picture.isNull() || entersGame ? 1s : 0s;
    if (!nextPicture.valid() || nextPicture.wait_for(patience) != std::future_status::ready)
        return;
    picture = nextPicture.get();
    view = nextView;
    isPictureNew = true;
    update();
}

MapView WorldMap::wantedView() const
{
    const QRectF shown = control.shown();
    const double x = shown.width() / 8, y = shown.height() / 8;
    const QRectF area = shown.adjusted(-x, -y, x, y) & QRectF({}, ControlMap::mapSize);
    const double density = window() ? window()->effectiveDevicePixelRatio() : 1;
    return {area, (onScreen(area).size() * density).toSize(), isInGame && control.scale() >= 3, isInGame ? redraws : 0};
}

QRectF WorldMap::onScreen(const QRectF &area) const
{
    const double x = unit.width() * control.scale(), y = unit.height() * control.scale();
    const QPointF corner = area.topLeft() - control.shown().topLeft();
    return {corner.x() * x, corner.y() * y, area.width() * x, area.height() * y};
}

void WorldMap::geometryChange(const QRectF &now, const QRectF &before)
{
    QQuickItem::geometryChange(now, before);
    if (now.isEmpty())
        return;
    unit = unitFor(now.size());
    control.setWindow({now.width() / unit.width(), now.height() / unit.height()});
    update();
}

QSGNode *WorldMap::updatePaintNode(QSGNode *node, UpdatePaintNodeData *)
{
    if (picture.isNull())
        return node;
    auto *image = static_cast<QSGImageNode *>(node);
    if (!image) {
        image = window()->createImageNode();
        image->setOwnsTexture(true);
        image->setFiltering(QSGTexture::Linear);
        isPictureNew = true;
    }
    if (std::exchange(isPictureNew, false))
        image->setTexture(window()->createTextureFromImage(picture, QQuickWindow::TextureIsOpaque));
    image->setRect(onScreen(view.area));
    return image;
}

void WorldMap::follow(const QPointerEvent &event)
{
    const QList<QEventPoint> &points = event.points();
    const auto before = [this](const QEventPoint &point) { return pointers.value(point.id(), point.position()); };
    QPointF movement;
    for (const QEventPoint &point : points)
        movement += (point.position() - before(point)) / points.size();
    control.DragHandler({movement.x() / unit.width(), movement.y() / unit.height()});
    update();
    if (points.size() == 2) {
        const double pixel = window()->effectiveDevicePixelRatio();
        control.HandleTouchZoom(distance(before(points[0]), before(points[1])) * pixel,
                                distance(points[0].position(), points[1].position()) * pixel, frames.frameTime());
    }
    pointers.clear();
    for (const QEventPoint &point : points)
        if (point.state() != QEventPoint::Released)
            pointers[point.id()] = point.position();
}

void WorldMap::wheelEvent(QWheelEvent *event)
{
    const int turned = event->angleDelta().y();
    wheel = (turned > 0) - (turned < 0);
}
