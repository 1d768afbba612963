#pragma once

#include "map/country_names.h"
#include "map/map_placement.h"

#include <QQuickItem>

/// The names on the map. They keep their size while the map grows, and are sharp in every frame.
class NamesItem : public QQuickItem {
public:
    explicit NamesItem(QQuickItem *map);

    void setCountries(const std::vector<GameMapDraw::Country> &countries, const QFont &font);
    /// Once a frame.
    void follow(const MapPlacement &place);

protected:
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *) override;

private:
    bool isInSight(const MapName &name) const;

    CountryNames names;
    std::vector<MapName> placed, shown; ///< all, and those in the window
    bool isChosenAnew = false;
    MapPlacement placement;
};
