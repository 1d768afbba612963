// Paints the sheets of the game's short animations: 4 x 3 cells, of which the first ten are shown in a loop. Beside
// each sheet lies one moment of it, for tiles.
//
// make_scenes SCENES FIGURES ICONS OUTPUT [NAME ...]

#include "scenes/canvas.h"
#include "scenes/drawings.h"
#include "scenes/figures/figure.h"
#include "scenes/figures/shapes.h"
#include "scenes/paper.h"
#include "scenes/scene_table.h"

#include <QDir>
#include <QGuiApplication>

#include <algorithm>
#include <atomic>
#include <future>
#include <iostream>
#include <thread>

namespace {

constexpr int columns = 4, rows = 3, shown = 10, bestMoment = 2;
constexpr QSize cell(640, 400);

QImage paintMoment(const Scene &scene, double time, Shapes &shapes)
{
    QImage picture(cell, QImage::Format_RGB32);
    picture.fill(scene.palette.ink);
    Canvas canvas(picture, scene.palette, time, shapes);
    for (size_t i = 0; i < scene.things.size(); ++i) {
        const Thing &thing = scene.things[i];
        canvas.seed(unsigned(i * 31 + scene.name.size()));
        if (const auto drawing = drawings().find(thing.what); drawing != drawings().end())
            drawing->second(canvas, thing);
        else
            drawFigure(canvas, thing);
    }
    return picture;
}

QImage paintSheet(const Scene &scene, Shapes &shapes, const Paper &paper)
{
    QImage sheet(cell.width() * columns, cell.height() * rows, QImage::Format_RGB32);
    sheet.fill(Qt::black);
    QPainter painter(&sheet);
    for (int i = 0; i < shown; ++i) {
        QImage picture = paintMoment(scene, double(i) / shown, shapes);
        paper.print(picture);
        painter.drawImage(i % columns * cell.width(), i / columns * cell.height(), picture);
    }
    return sheet;
}

void save(const QImage &picture, const QString &file)
{
    if (!picture.save(file, "JPG", 86))
        throw std::runtime_error("Cannot write " + file.toStdString());
}

void makeScene(const Scene &scene, Shapes &shapes, const Paper &paper, const QDir &output)
{
    const QString file = output.filePath(QString::fromStdString(scene.name));
    const QImage sheet = paintSheet(scene, shapes, paper);
    save(sheet, file + ".jpg");
    save(sheet.copy({{bestMoment * cell.width(), 0}, cell}), file + ".moment.jpg");
}

/// Calls `make` with every number below `count`, on all cores.
template <typename Make> void inParallel(size_t count, const Make &make)
{
    std::atomic<size_t> next = 0;
    const auto work = [&] {
        for (size_t i = next++; i < count; i = next++)
            make(i);
    };
    std::vector<std::future<void>> workers;
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
        workers.push_back(std::async(std::launch::async, work));
    for (std::future<void> &worker : workers)
        worker.get();
}

void makeScenes(const QStringList &given)
{
    if (given.size() < 5)
        throw std::runtime_error("make_scenes SCENES FIGURES ICONS OUTPUT [NAME ...]");
    Shapes shapes(given.value(2), given.value(3));
    const Paper paper(cell);
    const QDir output(given.value(4));
    output.mkpath(".");
    std::vector<Scene> scenes = readScenes(given.value(1).toStdString(), shapes);
    if (const QStringList wanted = given.mid(5); !wanted.isEmpty())
        std::erase_if(scenes, [&](const Scene &scene) { return !wanted.contains(QString::fromStdString(scene.name)); });
    inParallel(scenes.size(), [&](size_t i) { makeScene(scenes[i], shapes, paper, output); });
}

} // namespace

int main(int count, char **arguments)
{
    qputenv("QT_QPA_PLATFORM", "offscreen");
    const QGuiApplication application(count, arguments);
    try {
        makeScenes(application.arguments());
    } catch (const std::exception &error) {
        std::cerr << error.what() << '\n';
        return 1;
    }
}
