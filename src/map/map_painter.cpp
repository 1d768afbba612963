#include "map/map_painter.h"

#include "map/control_map.h"

#include <QPainter>
#include <QPainterPath>

#include <cmath>

using GameMapDraw::Country;

namespace {

const QColor mapColorStart(51, 152, 204), mapColorEnd(37, 78, 181);
const QRectF wholeMap({}, ControlMap::mapSize);

QPen pen(const QColor &colour, double width) { return QPen(colour, width, Qt::SolidLine, Qt::FlatCap, Qt::BevelJoin); }

QPainterPath landOf(const Country &country)
{
    QPainterPath land;
    land.setFillRule(Qt::WindingFill);
    const auto add = [&land](const QPolygonF &outline) {
        if (outline.size() < 3)
            return;
        land.addPolygon(outline);
        land.closeSubpath();
    };
    add(country.pathPoints);
    std::ranges::for_each(country.extraPathpoint, add);
    return land;
}

/// The sea, brighter along the coasts, where it is shallow.
QImage paintSea(const std::vector<Country> &countries)
{
    QImage sea(wholeMap.size().toSize(), QImage::Format_ARGB32_Premultiplied);
    sea.fill(Qt::transparent);
    QPainter painter(&sea);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setCompositionMode(QPainter::CompositionMode_Source);
    for (const auto &[width, strength] : {std::pair(9, 18), std::pair(4, 40)})
        for (const Country &country : countries)
            painter.strokePath(landOf(country), pen(QColor(150, 215, 255, strength), width));

    QLinearGradient depth(wholeMap.topLeft(), wholeMap.bottomLeft());
    depth.setColorAt(0, mapColorStart);
    depth.setColorAt(1, mapColorEnd);
    painter.setCompositionMode(QPainter::CompositionMode_DestinationOver);
    painter.fillRect(wholeMap, depth);
    painter.end();
    return sea.convertToFormat(QImage::Format_RGB32);
}

/// The half of the border that lies inside is painted over: no line runs between two parts of a country.
void paintLand(QPainter &painter, const Country &country, const QRectF &area, double unit)
{
    const QPainterPath land = landOf(country);
    if (!land.controlPointRect().intersects(area))
        return;
    painter.strokePath(land, pen(country.BorderColor, country.BorderSize * 200 / std::sqrt(unit)));
    painter.fillPath(land, country.color);
}

/// With a rim around the letters, for they may lie across a border or on the sea.
void paintLabel(QPainter &painter, const Country &country, QPointF middle, double unit, QFont font)
{
    font.setPixelSize(std::max(1, qRound(country.txtSize * unit)));
    painter.setFont(font);
    const auto write = [&](double x, double y, const QColor &colour) {
        painter.setPen(colour);
        painter.drawText(QRectF(middle + QPointF(x, y), QSizeF()), Qt::AlignCenter | Qt::TextDontClip, country.txtName);
    };
    const int rim = country.txtColor == Qt::white ? 0 : 255;
    const double width = std::sqrt(unit) / 2;
    for (const auto &[x, y] : {std::pair(-1, -1), {-1, 1}, {1, -1}, {1, 1}})
        write(x * width, y * width, QColor(rim, rim, rim, 140));
    write(0, 0, country.txtColor);
}

void paintLabels(QPainter &painter, const std::vector<Country> &countries, const QRectF &area, const QFont &font)
{
    const QTransform toPicture = painter.transform();
    painter.resetTransform();
    for (const Country &country : countries) {
        const double reach = country.txtSize * 10; // half as long as the longest name
        if (area.adjusted(-reach, -reach, reach, reach).contains(country.txtLocation))
            paintLabel(painter, country, toPicture.map(country.txtLocation), toPicture.m11(), font);
    }
}

} // namespace

QImage MapPainter::paint(const std::vector<Country> &countries, const MapView &view, const QFont &labelFont)
{
    if (sea.isNull())
        sea = paintSea(countries);
    const double unit = view.pixels.width() / view.area.width();
    QImage picture(view.pixels, QImage::Format_RGB32);
    QPainter painter(&picture);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    painter.scale(unit, view.pixels.height() / view.area.height());
    painter.translate(-view.area.topLeft());

    painter.drawImage(wholeMap, sea);
    for (const Country &country : countries)
        paintLand(painter, country, view.area, unit);
    if (view.hasLabels)
        paintLabels(painter, countries, view.area, labelFont);
    return picture;
}
