#include "map/world_map.h"

#include "state/rows.h"

#include <QFontInfo>
#include <QGuiApplication>
#include <QQuickWindow>

#include <cmath>

namespace {

constexpr QRectF heart(355, 235, 155, 130); ///< of the map, between the Gulf and Japan

/// Pixels across and down for a unit of the map, so that the map fills the window. A high window stretches it by up to
/// a third, which suits these latitudes; what still doesn't fit lies outside.
QSizeF unitFor(QSizeF window)
{
    const double across = window.width() / ControlMap::mapSize.width();
    const double down = window.height() / ControlMap::mapSize.height();
    return {std::max(across, down * 3 / 4), std::max(across, down)};
}

double distance(const QPointF &a, const QPointF &b) { return std::hypot(a.x() - b.x(), a.y() - b.y()); }

/// Letters grow gently with the window.
QFont nameFont(const QSizeF &window)
{
    QFont font = QGuiApplication::font();
    font.setPixelSize(
        qRound(QFontInfo(font).pixelSize() * std::clamp(std::min(window.width(), window.height()) / 720, 1., 2.)));
    return font;
}

} // namespace

WorldMap::WorldMap(Frames &gameFrames, World &gameWorld, QQuickItem *layer)
    : QQuickItem(layer), Component(gameFrames), world(gameWorld)
{
    setClip(true);
    setAcceptedMouseButtons(Qt::LeftButton);
    setAcceptTouchEvents(true);
    leaveGame();
    const auto fillLayer = [this, layer] { setSize(layer->size()); };
    connect(layer, &QQuickItem::widthChanged, this, fillLayer);
    connect(layer, &QQuickItem::heightChanged, this, fillLayer);
    fillLayer();
    close();
    setActive(true);
}

void WorldMap::open()
{
    world.updateMapUI = true;
    setEnabled(true);
}

void WorldMap::leaveGame()
{
    isInGame = false;
    ownCountry = 0;
    show(heart);
    ground.setCountries(countriesOutsideGame());
    showNames();
}

void WorldMap::frame()
{
    if (isEnabled()) {
        zoom();
        if (std::exchange(world.updateMapUI, false) || !isInGame)
            showGame();
    }
    isMoving = control.glide(frames.frameTime()) || !pointers.isEmpty();
    const MapPlacement now = placement();
    ground.follow(now);
    names.follow(now);
    if (!ground.hasPicture())
        ground.paintNext();
}

void WorldMap::showGame()
{
    if (!mesh)
        mesh.emplace(world);
    const bool isNew = !std::exchange(isInGame, true);
    if (isNew)
        ground.forgetPart();
    if (mesh->updateCountryUI() || isNew) {
        ground.setCountries(mesh->countries());
        showNames();
    }
    const int own = mesh->home();
    const bool isOthersTurn = own > 0 && own != ownCountry;
    ownCountry = own;
    if (isNew || isOthersTurn)
        showPlace(own > 0 ? own : everyCountry);
}

void WorldMap::showNames()
{
    names.setCountries(isInGame ? mesh->countries() : countriesOutsideGame(), nameFont(size()));
    names.follow(placement()); // the window may be drawn before the next frame
}

void WorldMap::zoom()
{
    const Keys &keys = frames.keys;
    control.HandleZoom(keys.isHeld(Key::ZoomIn), keys.isHeld(Key::ZoomOut), frames.frameTime());
}

void WorldMap::setFreePart(const QRectF &part)
{
    const QPointF corner = fromMiddle(part.topLeft());
    control.setFreePart({corner, fromMiddle(part.bottomRight())});
    if (!isInGame && part.size() != size())
        show(heart);
    if (!hasMotion)
        control.arrive();
}

void WorldMap::showPlace(int country)
{
    if (country == homeCountry)
        country = ::ownCountry(world).Mode == mode::spectator ? 0 : ownCountry; // he looks where he likes
    if (country == everyCountry)
        show({{}, ControlMap::mapSize});
    else if (mesh && isCountry(country))
        show(mesh->placeOf(country));
}

void WorldMap::show(const QRectF &place)
{
    control.showPlace(place);
    if (!hasMotion)
        control.arrive();
}

QPointF WorldMap::fromMiddle(QPointF onScreen) const
{
    const QPointF way = onScreen - QPointF(width(), height()) / 2;
    return {way.x() / unit.width(), way.y() / unit.height()};
}

MapPlacement WorldMap::placement() const
{
    const QSizeF now = unit * control.scale();
    const QPointF corner = control.shown().topLeft();
    const double density = window() ? window()->effectiveDevicePixelRatio() : 1;
    return {{-corner.x() * now.width(), -corner.y() * now.height()}, now, control.scale(), density, isMoving};
}

void WorldMap::geometryChange(const QRectF &now, const QRectF &before)
{
    QQuickItem::geometryChange(now, before);
    if (now.isEmpty())
        return;
    unit = unitFor(now.size());
    control.setWindow({now.width() / unit.width(), now.height() / unit.height()});
    ground.setSize(now.size());
    names.setSize(now.size());
    ground.follow(placement());
    showNames();
}

void WorldMap::follow(const QPointerEvent &event)
{
    const QList<QEventPoint> &points = event.points();
    const auto before = [this](const QEventPoint &point) { return pointers.value(point.id(), point.position()); };
    QPointF movement;
    for (const QEventPoint &point : points)
        movement += (point.position() - before(point)) / points.size();
    control.DragHandler({movement.x() / unit.width(), movement.y() / unit.height()});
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
    constexpr double notch = 120;
    control.turnWheel(event->angleDelta().y() / notch, fromMiddle(event->position()));
}
