// make_relief MOUNTAINS FOLDER
//
// Raises the mountains of a table and writes two grey pictures of the whole map: relief-fine.png for who has zoomed in,
// and relief.png, half as large.

#include "map/natural_land.h"
#include "map/outlines.h"
#include "relief/grid.h"
#include "relief/relief.h"

#include <QGuiApplication>
#include <QPainter>

#include <iostream>

/// Land in white, with nothing between neighbours.
static QImage paintLand()
{
    constexpr int cellsOfUnit = 4;
    std::vector<Outlines> countries;
    for (int id = 0; id <= 50; ++id) {
        Outlines &outlines = countries.emplace_back();
        for (const char *outline : shapeOf(id).outlines)
            outlines.push_back(pointsOf(outline));
    }
    QImage land(int(mapWidth) * cellsOfUnit, int(mapHeight) * cellsOfUnit, QImage::Format_Grayscale8);
    land.fill(0);
    QPainter painter(&land);
    painter.scale(cellsOfUnit, cellsOfUnit);
    painter.setBrush(Qt::white);
    QPen pen(Qt::white);
    pen.setCosmetic(true);
    painter.setPen(pen);
    for (const QPainterPath &country : naturalLand(countries))
        painter.drawPath(country);
    return land;
}

static void save(const QImage &picture, const std::filesystem::path &file)
{
    if (!picture.save(QString::fromStdString(file)))
        throw std::runtime_error("Cannot write " + file.string());
}

int main(int count, char **arguments)
try {
    if (count != 3)
        throw std::runtime_error("make_relief MOUNTAINS FOLDER");
    qputenv("QT_QPA_PLATFORM", "offscreen");
    const QGuiApplication application(count, arguments);
    const std::filesystem::path folder = arguments[2];
    std::filesystem::create_directories(folder);
    const QImage relief = paintRelief(arguments[1], paintLand());
    save(relief, folder / "relief-fine.png");
    save(relief.scaled(relief.size() / 2, Qt::IgnoreAspectRatio, Qt::SmoothTransformation)
             .convertToFormat(QImage::Format_Grayscale8),
         folder / "relief.png");
} catch (const std::exception &error) {
    std::cerr << error.what() << '\n';
    return 1;
}
