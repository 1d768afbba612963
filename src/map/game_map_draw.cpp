#include "map/game_map_draw.h"

#include "localisation/language.h"
#include "map/outlines.h"
#include "state/map.h"
#include "state/names.h"

#include <algorithm>
#include <numeric>

namespace GameMapDraw {
namespace {

using country::india;

/// In scenario 1 India holds a strip of land north of its border.
void extendIndia(QPolygonF &outline)
{
    static const QPolygonF border = pointsOf("283,285 287,287 293,286 301,281 306,288");
    static const QPolygonF strip = pointsOf("281,285 278,281 271,280 280,278 290,276 292,279 292,278 301,281 "
                                            "310,280 312,283 311,286 307,289");
    const auto first = std::ranges::search(outline, border).begin();
    const auto at = first - outline.begin();
    outline.remove(at, border.size());
    for (qsizetype i = 0; i < strip.size(); ++i)
        outline.insert(at + i, strip[i]);
}

/// The mean of the outlines' own means, however large each of them is.
QPointF middle(const Country &country)
{
    const auto mean = [](const QPolygonF &points) {
        return std::accumulate(points.begin(), points.end(), QPointF()) / points.size();
    };
    QPointF sum = mean(country.pathPoints);
    for (const QPolygonF &outline : country.extraPathpoint)
        sum += mean(outline);
    return sum / (country.extraPathpoint.size() + 1.0);
}

Country shaped(int id)
{
    const Shape &shape = shapeOf(id);
    Country country;
    country.countryID = country.holderID = id;
    country.pathPoints = pointsOf(shape.outlines.front());
    for (std::size_t i = 1; i < shape.outlines.size(); ++i)
        country.extraPathpoint.push_back(pointsOf(shape.outlines[i]));
    country.txtLocation = shape.label.isNull() ? middle(country) : QPointF(shape.label);
    return country;
}

} // namespace

std::string_view getCountryColor(int countryID, int ownerShip, int zombieCountry)
{
    if (zombieCountry >= 1)
        return "#01130a";
    return Map::CountryBaseColor(ownerShip <= 100 ? countryID : ownerShip);
}

QString labelText(int CountryID, int CountryOwn)
{
    const std::string name = CountryOwn > 1000 ? Map::OwnerCountryText(CountryOwn) : Map::CountryText(CountryID);
    return QString::fromStdString(checkLanguageDirection(" " + name));
}

Country build(int CountryID, int gameScenario)
{
    Country country = shaped(CountryID);
    country.color = SetColorBasedOnHex(getCountryColor(CountryID, 0, 0));
    if (shapeOf(CountryID).hasLabel)
        country.txtName = labelText(CountryID, 0);
    if (CountryID == india && gameScenario == 1)
        extendIndia(country.pathPoints);
    return country;
}

Country GrayCountries()
{
    Country land = shaped(0);
    land.color = SetColorBasedOnHex("#c2c0ba");
    return land;
}

} // namespace GameMapDraw

QColor SetColorBasedOnHex(std::string_view text) { return QColor::fromString(QLatin1StringView(text)); }
