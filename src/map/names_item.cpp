#include "map/names_item.h"

#include <QQuickWindow>
#include <QSGImageNode>

#include <algorithm>

NamesItem::NamesItem(QQuickItem *map) : QQuickItem(map) { setFlag(ItemHasContents); }

void NamesItem::setCountries(const std::vector<GameMapDraw::Country> &countries, const QFont &font)
{
    names.setCountries(countries, font, window() ? window()->effectiveDevicePixelRatio() : 1);
    placement.unit = {}; // they are placed anew
}

bool NamesItem::isInSight(const MapName &name) const
{
    return name.box.translated(placement.corner).intersects(boundingRect());
}

void NamesItem::follow(const MapPlacement &place)
{
    if (placement == place)
        return;
    const bool isResized = placement.unit != place.unit;
    placement = place;
    if (isResized)
        placed = names.placed(place.unit, place.scale);
    std::vector<MapName> inSight;
    std::ranges::copy_if(placed, std::back_inserter(inSight), [this](const MapName &name) { return isInSight(name); });
    if (isResized || inSight != shown) {
        shown = std::move(inSight);
        isChosenAnew = true;
    }
    update();
}

QSGNode *NamesItem::updatePaintNode(QSGNode *node, UpdatePaintNodeData *)
{
    if (std::exchange(isChosenAnew, false) || !node) {
        delete node;
        node = new QSGNode;
        for (const MapName &name : shown) {
            QSGImageNode *image = window()->createImageNode();
            image->setOwnsTexture(true);
            image->setTexture(
                window()->createTextureFromImage(names.pictureOf(name), QQuickWindow::TextureCanUseAtlas));
            node->appendChildNode(image);
        }
    }
    for (std::size_t i = 0; i < shown.size(); ++i) {
        const QSizeF size = names.pictureOf(shown[i]).deviceIndependentSize();
        const QPointF corner = shown[i].box.center() - QPointF(size.width(), size.height()) / 2;
        static_cast<QSGImageNode *>(node->childAtIndex(int(i)))
            ->setRect({placement.sharp(placement.corner + corner), size});
    }
    return node;
}
