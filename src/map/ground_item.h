#pragma once

#include "map/map_painter.h"
#include "map/map_placement.h"

#include <QQuickItem>

#include <future>

/// Land and sea on the screen. Painting takes longer than a frame, so it goes on beside the game: meanwhile the last
/// picture moves and grows, and beyond its edges a coarser one of the whole map shows.
class GroundItem : public QQuickItem {
public:
    explicit GroundItem(QQuickItem *map);

    void setCountries(std::vector<GameMapDraw::Country> world) { countries = std::move(world), ++worldNumber; }
    /// What was painted large is of another game, or too old to be shown again.
    void forgetPart() { part.view = {}; }
    /// Once a frame.
    void follow(const MapPlacement &place);
    bool hasPicture() const { return !whole.image.isNull(); }
    /// Waits for one picture that the window lacks; the whole map is the first. False when it lacks none.
    bool paintNext();
    /// Waits until everything is painted that the window shows.
    void finish();

protected:
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *) override;

private:
    struct Picture {
        MapView view;
        QImage image;
        bool isNew = false;
    };
    MapView viewOf(const QRectF &area, double scale) const;
    /// The part of the map that the window shows, and a share of it on every side.
    QRectF inSight(double around) const;
    bool isPartSharp() const;
    void choosePicture();
    void paint(Picture &picture, const MapView &view);
    void collect();
    QRectF frameOf(const Picture &picture) const;
    void show(Picture &picture, QSGNode &layers, int layer, bool isNeeded);

    std::vector<GameMapDraw::Country> countries;
    int worldNumber = 0;
    MapPlacement placement;
    Picture whole, part;

    MapPainter painter;
    Picture *next = nullptr; ///< being painted
    MapView nextView;
    std::future<QImage> nextImage; ///< the last member, so that the painter outlives its work
};
