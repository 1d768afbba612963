#include "map/ground_item.h"

#include "map/control_map.h"

#include <QQuickWindow>
#include <QSGImageNode>

#include <cmath>

static const QRectF wholeMap({}, ControlMap::mapSize);

GroundItem::GroundItem(QQuickItem *map) : QQuickItem(map) { setFlag(ItemHasContents); }

void GroundItem::follow(const MapPlacement &place)
{
    if (placement != place)
        update();
    placement = place;
    collect();
    if (placement.scale <= 1)
        forgetPart();
    choosePicture();
}

bool GroundItem::paintNext()
{
    choosePicture();
    if (!nextImage.valid())
        return false;
    nextImage.wait();
    collect();
    return true;
}

void GroundItem::finish()
{
    while (paintNext())
        ;
}

void GroundItem::collect()
{
    using namespace std::chrono_literals;
    if (!nextImage.valid() || nextImage.wait_for(0s) != std::future_status::ready)
        return;
    *next = {nextView, nextImage.get(), true};
    update();
}

MapView GroundItem::viewOf(const QRectF &area, double scale) const
{
    const QSizeF unit = placement.unit / placement.scale * scale * placement.density;
    const QSizeF pixels(area.width() * unit.width(), area.height() * unit.height());
    return {area, pixels.toSize(), worldNumber};
}

QRectF GroundItem::inSight(double around) const
{
    const QSizeF window(width() / placement.unit.width(), height() / placement.unit.height());
    const QPointF corner(-placement.corner.x() / placement.unit.width(),
                         -placement.corner.y() / placement.unit.height());
    const double x = window.width() * around, y = window.height() * around;
    return QRectF(corner, window).adjusted(-x, -y, x, y) & wholeMap;
}

/// As sharp as the screen, and wide enough to be moved a little.
bool GroundItem::isPartSharp() const
{
    const MapView fresh = viewOf(part.view.area, placement.scale);
    return part.view == fresh && part.view.area.contains(inSight(1 / 16.));
}

void GroundItem::choosePicture()
{
    if (nextImage.valid())
        return;
    if (const MapView all = viewOf(wholeMap, 1); whole.view != all && !all.pixels.isEmpty())
        return paint(whole, all);
    const bool isCovered = part.view.area.contains(inSight(0));
    if (placement.scale > 1 && !isPartSharp() && !(placement.isMoving && isCovered))
        paint(part, viewOf(inSight(1 / 8.), placement.scale));
}

void GroundItem::paint(Picture &picture, const MapView &view)
{
    next = &picture;
    nextView = view;
    nextImage = std::async(std::launch::async, [this, view, world = countries] { return painter.paint(world, view); });
}

/// On whole pixels as long as the picture is as large as it shall be.
QRectF GroundItem::frameOf(const Picture &picture) const
{
    const QRectF frame = placement.onScreen(picture.view.area);
    const QSizeF sharp = QSizeF(picture.view.pixels) / placement.density;
    const bool isSharp = std::abs(frame.width() - sharp.width()) < 1 && std::abs(frame.height() - sharp.height()) < 1;
    return isSharp ? QRectF(placement.sharp(frame.topLeft()), sharp) : frame;
}

void GroundItem::show(Picture &picture, QSGNode &layers, int layer, bool isNeeded)
{
    if (picture.image.isNull())
        return;
    auto *node = static_cast<QSGImageNode *>(layers.childAtIndex(layer));
    const bool isFirst = !node;
    if (isFirst) {
        node = window()->createImageNode();
        node->setOwnsTexture(true);
        node->setFiltering(QSGTexture::Linear);
    }
    if (std::exchange(picture.isNew, false) || isFirst)
        node->setTexture(window()->createTextureFromImage(picture.image, QQuickWindow::TextureIsOpaque));
    node->setRect(isNeeded ? frameOf(picture) : QRectF());
    if (isFirst)
        layers.appendChildNode(node);
}

QSGNode *GroundItem::updatePaintNode(QSGNode *node, UpdatePaintNodeData *)
{
    QSGNode *layers = node ? node : new QSGNode;
    const bool isPartShown = placement.scale > 1;
    show(whole, *layers, 0, !isPartShown || !part.view.area.contains(inSight(0)));
    show(part, *layers, 1, isPartShown);
    return layers;
}
