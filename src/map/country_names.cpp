#include "map/country_names.h"

#include "localisation/language.h"

#include <QFontMetricsF>
#include <QLocale>
#include <QPainter>

#include <algorithm>

using GameMapDraw::Country;
using GameMapDraw::Standing;

namespace {

/// Where a line from left to right crosses an outline.
std::vector<double> crossings(const QPolygonF &outline, double y)
{
    std::vector<double> places;
    for (int i = 0; i < outline.size(); ++i) {
        const QPointF a = outline[i], b = outline[(i + 1) % outline.size()];
        if ((a.y() > y) != (b.y() > y))
            places.push_back(a.x() + (y - a.y()) / (b.y() - a.y()) * (b.x() - a.x()));
    }
    std::ranges::sort(places);
    return places;
}

/// Makes a box narrower until it lies within the outline at a height; empty if it can't.
QRectF within(const QPolygonF &outline, QRectF box, double y)
{
    const std::vector<double> places = crossings(outline, y);
    QRectF widest;
    for (std::size_t i = 1; i < places.size(); i += 2) {
        const double left = std::max(box.left(), places[i - 1]), right = std::min(box.right(), places[i]);
        if (right - left > widest.width())
            widest = QRectF(left, box.top(), right - left, box.height());
    }
    return widest;
}

/// The widest box for a line of letters inside an outline.
QRectF roomIn(const QPolygonF &outline)
{
    constexpr double flat = 0.16; // height of a name by its width
    const QRectF bounds = outline.boundingRect();
    QRectF widest;
    for (double y = bounds.top() + 0.5; y < bounds.bottom(); ++y) {
        QRectF box = within(outline, bounds, y);
        const double height = box.width() * flat;
        box = QRectF(box.left(), y - height / 2, box.width(), height);
        for (const double part : {-0.5, -0.25, 0.25, 0.5})
            box = within(outline, box, y + part * height);
        if (box.width() > widest.width())
            widest = box;
    }
    return widest;
}

QRectF roomIn(const Country &country)
{
    QRectF widest = roomIn(country.pathPoints);
    for (const QPolygonF &part : country.extraPathpoint)
        if (const QRectF room = roomIn(part); room.width() > widest.width())
            widest = room;
    return widest;
}

bool hasCapitals(const QString &text)
{
    return std::ranges::any_of(text, [](QChar letter) {
        const QChar::Script script = letter.script();
        return script == QChar::Script_Latin || script == QChar::Script_Greek || script == QChar::Script_Cyrillic;
    });
}

/// The language's own: a Turkish i becomes İ, and Greek capitals have no accents.
QString inCapitals(const QString &text) { return QLocale(currentLanguage().locale).toUpper(text); }

} // namespace

void CountryNames::setCountries(const std::vector<Country> &countries, const QFont &mapFont, double screenDensity)
{
    if (font != mapFont || density != screenDensity)
        pictures.clear();
    font = mapFont;
    density = screenDensity;
    names.clear();
    for (const Country &country : countries) {
        if (country.txtName.isEmpty())
            continue;
        if (!rooms.contains(country.countryID))
            rooms[country.countryID] = roomIn(country);
        const QString text = country.txtName.trimmed();
        names.push_back({hasCapitals(text) ? inCapitals(text) : text, country.standing == Standing::Own,
                         country.holderID != country.countryID, rooms[country.countryID], country.txtLocation});
    }
    std::ranges::stable_sort(names, std::greater(), [](const Name &name) { return name.room.width(); });
}

/// Large names are widely spaced, as in an atlas.
QFont CountryNames::fontOf(const Name &name, int pixels) const
{
    QFont sized = font;
    sized.setPixelSize(pixels);
    sized.setWeight(name.isOwn ? QFont::Bold : QFont::DemiBold);
    if (hasCapitals(name.text))
        sized.setLetterSpacing(QFont::AbsoluteSpacing,
                               std::max(0.06 * pixels, (pixels - 1.1 * font.pixelSize()) * 0.45));
    return sized;
}

QSizeF CountryNames::sizeOf(const Name &name, int pixels) const
{
    const QFontMetricsF metrics(fontOf(name, pixels));
    const double height = hasCapitals(name.text) ? metrics.capHeight() * 1.3 : metrics.height() * 0.8;
    return {metrics.horizontalAdvance(name.text), height};
}

int CountryNames::smallest() const { return qRound(font.pixelSize() * 0.9); }

int CountryNames::pixelsFor(const Name &name, double width) const
{
    for (const double size : {2.7, 2., 1.6, 1.3, 1.1})
        if (const int pixels = qRound(font.pixelSize() * size); sizeOf(name, pixels).width() * size * 1.15 <= width)
            return pixels;
    return sizeOf(name, smallest()).width() * 0.95 <= width ? smallest() : 0;
}

const QImage &CountryNames::pictureOf(const MapName &placed)
{
    const Name &name = names[placed.name];
    QImage &picture = pictures[{name.text, name.isOwn, placed.size}];
    if (!picture.isNull())
        return picture;
    const QFont sized = fontOf(name, placed.size);
    const QFontMetricsF metrics(sized);
    const QSizeF size(metrics.horizontalAdvance(name.text) + 8, metrics.height() + 4);
    picture = QImage((size * density).toSize(), QImage::Format_ARGB32_Premultiplied);
    picture.setDevicePixelRatio(density);
    picture.fill(Qt::transparent);
    QPainter painter(&picture);
    painter.setFont(sized);
    const auto write = [&](int right, int down, const QColor &colour) {
        painter.setPen(colour);
        painter.drawText(QRectF({double(right), double(down)}, size), Qt::AlignCenter | Qt::TextSingleLine, name.text);
    };
    for (int right = -2; right <= 2; ++right) // a dark rim: they may lie across a border
        for (int down = -2; down <= 2; ++down)
            if (const int away = std::abs(right) + std::abs(down); away == 1 || away == 2)
                write(right, down, QColor(6, 12, 18, away == 1 ? 100 : 40));
    write(0, 0, name.isOwn ? "#ffe9b8" : "#f3eee1");
    return picture;
}

/// The first free place for a box on or beside a point; empty if there is none.
static QRectF freePlace(const QPointF &middle, const QSizeF &size, const std::vector<QRectF> &taken)
{
    const QPointF steps[] = {{0, 0},     {0, 0.6},    {0, -0.6},    {0, 1.1},     {0, -1.1},    {0.55, 0},
                             {-0.55, 0}, {0.55, 0.8}, {-0.55, 0.8}, {0.55, -0.8}, {-0.55, -0.8}};
    for (const QPointF &step : steps) {
        const QPointF at = middle + QPointF(step.x() * size.width(), step.y() * size.height());
        const QRectF box(at - QPointF(size.width(), size.height()) / 2, size);
        if (std::ranges::none_of(taken, [&](const QRectF &other) { return other.intersects(box); }))
            return box;
    }
    return {};
}

std::vector<MapName> CountryNames::placed(const QSizeF &unit, double scale)
{
    const bool hasAll = scale >= 3;
    std::vector<MapName> shown;
    std::vector<QRectF> taken;
    for (std::size_t i = 0; i < names.size(); ++i) {
        const Name &name = names[i];
        const int fitting = pixelsFor(name, name.room.width() * unit.width());
        if (!hasAll && (name.isHeld || (!fitting && !name.isOwn)))
            continue;
        const int pixels = fitting ? fitting : smallest();
        const QPointF place = fitting ? name.room.center() : name.label;
        const QRectF box = freePlace({place.x() * unit.width(), place.y() * unit.height()},
                                     sizeOf(name, pixels) + QSizeF(4, 4), taken);
        if (box.isEmpty())
            continue;
        taken.push_back(box);
        shown.push_back({i, pixels, box});
    }
    return shown;
}
