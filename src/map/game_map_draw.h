#pragma once

#include <QColor>
#include <QPolygonF>

#include <string_view>
#include <vector>

/// The countries as the map draws them, in map space: 960 x 540 units, y downward.
namespace GameMapDraw {

/// How the player stands to a country, as far as the map shows it.
enum class Standing { Other, Own, Enemy, Infected };

struct Country {
    QColor color = Qt::white;
    QPointF txtLocation; ///< middle of the label
    QString txtName;     ///< stays empty for a country without a label
    int countryID = 0;   ///< 0 for the land around the countries
    int holderID = 0;    ///< the country itself, or the one that holds it
    Standing standing = Standing::Other;
    QPolygonF pathPoints;
    std::vector<QPolygonF> extraPathpoint; ///< islands and other separate parts
    bool operator==(const Country &) const = default;
};

/// "#rrggbb" of a country. `ownerShip` is its value in the relation row of the country that acts.
std::string_view getCountryColor(int countryID, int ownerShip, int zombieCountry);
/// The name of the country or of its holder, made ready to be shown.
QString labelText(int CountryID, int CountryOwn);

/// A country with its outlines. India's northern border depends on the scenario.
Country build(int CountryID, int gameScenario);
/// The land around the countries.
Country GrayCountries();

} // namespace GameMapDraw

/// The colour of a text like "#c7b30e".
QColor SetColorBasedOnHex(std::string_view text);
