#include "map/country_names.h"
#include "map/generate_ui_mesh.h"
#include "map/map_painter.h"
#include "state/names.h"
#include "support/named_texts.h"

#include <gtest/gtest.h>

#include <QPainter>
#include <QPainterPath>

using GameMapDraw::Country;

namespace {

using namespace country;

struct PaintedMap : testing::Test {
    const NamedTexts texts;
    std::vector<Country> countries = countriesOutsideGame();

    Country &operator[](int id) { return *std::ranges::find(countries, id, &Country::countryID); }
};

bool isSea(QRgb pixel) { return qBlue(pixel) > qRed(pixel) + 20; }

/// The land of the stored outlines, without a narrow strip along its coasts and with white where land is
QImage inland(const std::vector<Country> &countries, const MapView &view)
{
    QImage land(view.pixels, QImage::Format_Grayscale8);
    land.fill(0);
    QPainter painter(&land);
    painter.scale(view.pixels.width() / view.area.width(), view.pixels.height() / view.area.height());
    painter.translate(-view.area.topLeft());
    painter.setBrush(Qt::white);
    painter.setPen(QPen(Qt::white, 1));
    const auto paintAll = [&](const auto &paint) {
        for (const Country &country : countries) {
            paint(country.pathPoints);
            std::ranges::for_each(country.extraPathpoint, paint);
        }
    };
    paintAll([&](const QPolygonF &outline) { painter.drawPolygon(outline); });
    painter.end();
    constexpr int strip = 10;
    QImage inner(land.size(), QImage::Format_Grayscale8);
    inner.fill(0);
    for (int y = strip; y < land.height() - strip; ++y)
        for (int x = strip; x < land.width() - strip; ++x) {
            const auto isLand = [&](int right, int down) { return land.constScanLine(y + down)[x + right] > 0; };
            inner.scanLine(y)[x] = isLand(0, 0) && isLand(strip, 0) && isLand(-strip, 0) && isLand(0, strip) &&
                                   isLand(0, -strip) && isLand(7, 7) && isLand(-7, 7) && isLand(7, -7) &&
                                   isLand(-7, -7);
        }
    return inner;
}

} // namespace

TEST_F(PaintedMap, NeighboursMeetWithoutGaps)
{
    for (Country &country : countries)
        country.color = Qt::white;
    const MapView view{{200, 180, 360, 220}, {1080, 660}};
    const QImage picture = MapPainter().paint(countries, view), land = inland(countries, view);
    int lakes = 0;
    for (int y = 0; y < picture.height(); ++y)
        for (int x = 0; x < picture.width(); ++x)
            lakes += land.constScanLine(y)[x] && isSea(picture.pixel(x, y));
    EXPECT_LT(lakes, 30) << "two narrow bays";
}

TEST_F(PaintedMap, NoBorderRunsWithinARealm)
{
    const QPolygonF &border = (*this)[mongolia].pathPoints;
    const MapView view{{340, 180, 240, 135}, {960, 540}};
    const auto lightness = [&] {
        const QImage picture = MapPainter().paint(countries, view);
        double sum = 0;
        for (const QPointF &corner : border)
            if (corner.y() > 225) // towards China
                sum += qGray(picture.pixel(((corner - view.area.topLeft()) * 4).toPoint()));
        return sum;
    };
    (*this)[mongolia].color = (*this)[china].color;
    const double asNeighbours = lightness();
    (*this)[mongolia].holderID = china;
    EXPECT_GT(lightness(), asNeighbours * 1.1);
}

TEST_F(PaintedMap, NoHoleIsLeftWhereThreeCountriesMeet)
{
    for (Country &country : countries)
        country.color = Qt::white;
    const MapView view{{330, 310, 64, 48}, {640, 480}};
    const QImage picture = MapPainter().paint(countries, view);
    for (const QPointF hole : {QPointF(349.8, 322.8), QPointF(355.6, 324.8), QPointF(381.8, 351)})
        for (const QPoint around : {QPoint(-2, 0), QPoint(0, 0), QPoint(2, 0), QPoint(0, 2), QPoint(0, -2)})
            EXPECT_FALSE(isSea(picture.pixel(((hole - view.area.topLeft()) * 10).toPoint() + around))) << hole.x();
}

TEST_F(PaintedMap, NamesNeverOverlapAndAllShowAtThreeTimesTheSize)
{
    QFont font;
    font.setPixelSize(12);
    CountryNames names;
    for (const char *name : {"Uzbekistan", "قيرغيزستان", "吉尔吉斯斯坦"}) {
        for (Country &country : countries)
            if (!country.txtName.isEmpty())
                country.txtName = QString::fromUtf8(name);
        names.setCountries(countries, font, 1);
        std::size_t before = 0;
        for (double scale = 1; scale <= 10; scale += 0.5) {
            const std::vector<MapName> shown = names.placed(QSizeF(4, 4) / 3 * scale, scale);
            for (std::size_t i = 0; i < shown.size(); ++i)
                for (std::size_t other = 0; other < i; ++other)
                    EXPECT_FALSE(shown[i].box.intersects(shown[other].box)) << name << " at " << scale;
            EXPECT_GE(shown.size(), before);
            before = shown.size();
            if (scale >= 3) {
                EXPECT_EQ(shown.size(), 46u) << name << " at " << scale;
            }
        }
    }
}
