#include "map/map_painter.h"

#include "map/control_map.h"
#include "map/palette.h"
#include "platform/assets.h"

#include <QPainter>

#include <cmath>
#include <memory>

using GameMapDraw::Country;
using GameMapDraw::Standing;

namespace {

constexpr uchar sea = 255; ///< among the numbers of the realms

/// Where the outlines of neighbours leave a gap, and whose land it is.
constexpr struct {
    int country;
    double left, top, right, bottom;
} gaps[] = {
    {42, 266.5, 267.5, 268.5, 273}, {8, 445.5, 402, 447.3, 408},  {43, 417.5, 368.5, 419.5, 373},
    {6, 377.5, 321.5, 382, 323.5},  {21, 300, 240.3, 303, 241.5}, {30, 169.5, 356.5, 171, 359.7},
    {42, 283, 265, 284.3, 268.6},   {42, 279.3, 270, 282, 271.3}, {19, 347.7, 207.5, 352, 210},
};

/// A realm has one number, but infected countries stay apart.
uchar realmOf(const Country &country)
{
    return uchar(country.standing == Standing::Infected ? 100 + country.countryID : country.holderID);
}

std::vector<Outlines> outlinesOf(const std::vector<Country> &countries)
{
    std::vector<Outlines> outlines;
    for (const Country &country : countries) {
        outlines.push_back({country.pathPoints});
        outlines.back().insert(outlines.back().end(), country.extraPathpoint.begin(), country.extraPathpoint.end());
    }
    return outlines;
}

QTransform transformOf(const MapView &view)
{
    QTransform transform;
    transform.scale(view.pixels.width() / view.area.width(), view.pixels.height() / view.area.height());
    return transform.translate(-view.area.left(), -view.area.top());
}

/// Three countries that meet can leave a hole between them, smaller than any lake. Within a large realm it would show.
void closeHoles(QImage &realms, int widest)
{
    const auto isLandNear = [&](int x, int y, int step) {
        for (int row = y + step; row >= 0 && row < realms.height() && std::abs(row - y) <= widest; row += step)
            if (realms.constScanLine(row)[x] != sea)
                return true;
        return false;
    };
    for (int y = 0; y < realms.height(); ++y) {
        uchar *row = realms.scanLine(y);
        for (int x = 0, shore = -widest - 1; x < realms.width(); ++x) {
            if (row[x] == sea)
                continue;
            if (x - shore <= widest)
                for (int hole = shore + 1; hole < x; ++hole)
                    if (isLandNear(hole, y, -1) && isLandNear(hole, y, 1))
                        row[hole] = row[shore];
            shore = x;
        }
    }
}

/// The realm to which each quarter of a pixel belongs
QImage realmsIn(const std::vector<Country> &countries, const std::vector<QPainterPath> &lands, const MapView &view)
{
    QImage realms(view.pixels * 2, QImage::Format_Grayscale8);
    realms.fill(sea);
    QPainter painter(&realms);
    painter.setTransform(transformOf(view) * QTransform::fromScale(2, 2));
    const auto inkOf = [](const Country &country) {
        const int realm = realmOf(country);
        return QColor(realm, realm, realm);
    };
    for (const auto &gap : gaps)
        painter.fillRect(QRectF({gap.left, gap.top}, QPointF(gap.right, gap.bottom)),
                         inkOf(*std::ranges::find(countries, gap.country, &Country::countryID)));
    for (std::size_t i = 0; i < countries.size(); ++i)
        painter.fillPath(lands[i], inkOf(countries[i]));
    painter.end();
    constexpr double widest = 1.2; // on the map
    closeHoles(realms, qRound(widest * realms.width() / view.area.width()));
    return realms;
}

/// The part of the relief that the picture shows: 128 is flat, more lies in the light, less in the shade.
QImage slopesIn(const QImage &relief, const MapView &view)
{
    QImage slopes(view.pixels, QImage::Format_Grayscale8);
    slopes.fill(128);
    QPainter painter(&slopes);
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    painter.setTransform(transformOf(view));
    painter.drawImage(QRectF({}, ControlMap::mapSize), relief);
    return slopes;
}

/// Everything that the colour of a pixel depends on
class Ground {
public:
    Ground(const std::vector<Country> &countries, const QImage &realmsInView, const QImage &slopesInView,
           const MapView &mapView)
        : realms(realmsInView), slopes(slopesInView), view(mapView), borders(fromBorders(realms)),
          zoom(std::max(1., view.pixels.width() / view.area.width() / 1.4))
    {
        for (const Country &country : countries) {
            if (auto &palette = palettes[realmOf(country)]; !palette)
                palette = std::make_unique<Palette>(landPalette(country, zoom));
            if (country.standing == Standing::Own && glow.empty())
                glow = fromRealm(realms, realmOf(country));
        }
        palettes[sea] = std::make_unique<Palette>(seaPalette(zoom));
    }

    void paintRow(QRgb *row, int y) const
    {
        const uchar *upper = realms.constScanLine(2 * y), *lower = realms.constScanLine(2 * y + 1);
        const uchar *caster = realms.constScanLine(std::max(0, 2 * y - shadow));
        const uchar *light = slopes.constScanLine(y);
        for (int x = 0; x < view.pixels.width(); ++x) {
            const std::size_t pixel = std::size_t(y) * view.pixels.width() + x;
            const quint16 far = borders[pixel];
            const uchar realm = upper[2 * x];
            Colour colour = colourOf(realm, far);
            if (far < distanceOfPixel / 2)
                colour = (colour + colourOf(upper[2 * x + 1], far) + colourOf(lower[2 * x], far) +
                          colourOf(lower[2 * x + 1], far)) *
                         0.25f;
            if (!glow.empty() && glow[pixel] > 0 && glow[pixel] < furthest)
                colour = colour.mixed(glowing, 0.7f * std::exp(glow[pixel] / (-4 * distanceOfPixel * std::sqrt(zoom))));
            if (realm != sea)
                colour = lit(colour, light[x]);
            else
                colour = colour * (1 - 0.2f * ((caster[std::max(0, 2 * x - shadow)] != sea) +
                                               (caster[std::max(0, 2 * x + 1 - shadow)] != sea)));
            row[x] = (colour * lamp(x, y, realm == sea)).mixed(beyond, haze(x, y)).rgb();
        }
    }

private:
    static constexpr int shadow = 4; ///< how far the land casts one on the sea, in halves of a pixel
    const Colour glowing = "#ffc869";
    const Colour beyond = "#10212d"; ///< what the window shows where the map ends

    /// Where a pixel lies on the map.
    double eastOf(int x) const { return view.area.left() + view.area.width() * x / view.pixels.width(); }
    double southOf(int y) const { return view.area.top() + view.area.height() * y / view.pixels.height(); }

    const Colour &colourOf(uchar realm, quint16 far) const { return (*palettes[realm])[far]; }

    static Colour lit(const Colour &colour, uchar light)
    {
        const float slope = (light - 128) / 128.f;
        return slope > 0 ? colour.mixed({1, 0.95f, 0.84f}, slope * 0.21f) : colour * (1 + slope * 0.46f);
    }

    /// The map is brightest a little above its middle.
    float lamp(int x, int y, bool onSea) const
    {
        const float across = float(eastOf(x) / 960 - 0.45);
        const float down = float(southOf(y) / 540 - 0.46);
        return 1.06f - std::min(0.5f, (across * across * 1.7f + down * down * 1.9f) * (onSea ? 1.5f : 0.6f));
    }

    /// The map ends in haze, not in a cut.
    float haze(int x, int y) const
    {
        constexpr float width = 14;
        const double across = eastOf(x), down = southOf(y);
        const double inside = std::min({across, 960 - across, down, 540 - down});
        const float clear = std::clamp(float(inside) / width, 0.f, 1.f);
        return (1 - clear) * (1 - clear);
    }

    const QImage &realms, &slopes;
    const MapView &view;
    const Distances borders;
    Distances glow; ///< distances from the player's land
    const float zoom;
    std::array<std::unique_ptr<Palette>, 256> palettes;
};

} // namespace

const QImage &MapPainter::reliefFor(double unit)
{
    const bool isFine = unit > 3;
    QImage &relief = isFine ? fineRelief : coarseRelief;
    if (relief.isNull())
        relief.load(QString::fromStdString(artPath(isFine ? "map/relief-fine.png" : "map/relief.png")));
    return relief;
}

QImage MapPainter::paint(const std::vector<Country> &countries, const MapView &view)
{
    if (std::vector<Outlines> wanted = outlinesOf(countries); wanted != outlines) { // India's depend on the scenario
        outlines = std::move(wanted);
        lands = naturalLand(outlines);
    }
    const QImage realms = realmsIn(countries, lands, view);
    const QImage slopes = slopesIn(reliefFor(view.pixels.width() / view.area.width()), view);
    const Ground ground(countries, realms, slopes, view);
    QImage picture(view.pixels, QImage::Format_RGB32);
    for (int y = 0; y < picture.height(); ++y)
        ground.paintRow(reinterpret_cast<QRgb *>(picture.scanLine(y)), y);
    return picture;
}
