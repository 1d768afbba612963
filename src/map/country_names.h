#pragma once

#include "map/game_map_draw.h"

#include <QFont>
#include <QImage>

#include <map>

/// A name where it stands while the corner of the map lies at (0, 0), in pixels.
struct MapName {
    std::size_t name;
    int size; ///< of the letters
    QRectF box;
    bool operator==(const MapName &) const = default;
};

/// Chooses which countries show their name, where and how large, so that none lies over another.
class CountryNames {
public:
    /// `density` is that of the screen.
    void setCountries(const std::vector<GameMapDraw::Country> &countries, const QFont &mapFont, double density);

    /// A name shows as soon as it fits into its country; at three times the size all do. `unit` is that of the map.
    std::vector<MapName> placed(const QSizeF &unit, double scale);

    const QImage &pictureOf(const MapName &placed);

private:
    struct Name {
        QString text;
        bool isOwn, isHeld;
        QRectF room;   ///< in the country
        QPointF label; ///< where it stands without room
    };
    QFont fontOf(const Name &name, int pixels) const;
    QSizeF sizeOf(const Name &name, int pixels) const;
    int smallest() const;
    /// The largest letters that fit, or 0.
    int pixelsFor(const Name &name, double width) const;

    QFont font;
    double density = 1;
    std::vector<Name> names;                                   ///< those with much room first
    std::map<int, QRectF> rooms;                               ///< by country
    std::map<std::tuple<QString, bool, int>, QImage> pictures; ///< by text, owner and size
};
