#include "map/world_map.h"
#include "support/world.h"

#include <QGuiApplication>
#include <QQuickWindow>

namespace {

void startApplication()
{
    qputenv("QT_QPA_PLATFORM", "offscreen");
    qputenv("QT_QUICK_BACKEND", "software");
    static int argumentCount = 1;
    static char name[] = "map_tests", *arguments[] = {name, nullptr};
    static const auto *application = new QGuiApplication(argumentCount, arguments); // outlives the tests
    Q_UNUSED(application);
}

/// The map in a window in which a pixel is a unit of it.
struct MapWindow : testing::Test {
    MapWindow()
    {
        window.resize(960, 540);
        window.contentItem()->setSize({960, 540});
        world.h.relationsX.ID.fill(7);
        map = new WorldMap(frames, world.h, window.contentItem());
        window.show();
        map->open();
    }

    /// The colour at a place, as soon as it is the one expected; pictures are painted beside the frames.
    QColor colourAt(QPoint place, QColor expected)
    {
        QColor colour;
        for (int i = 0; i < 500 && colour != expected; ++i) {
            frames.tick(1 / 64.0);
            std::this_thread::sleep_for(std::chrono::milliseconds(2));
            colour = window.grabWindow().pixelColor(place);
        }
        return colour;
    }
    void mouse(QEvent::Type type, QPointF place)
    {
        const auto held = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
        QMouseEvent event(type, place, place, Qt::LeftButton, held, Qt::NoModifier);
        QCoreApplication::sendEvent(&window, &event);
    }

    const bool isRunning = (startApplication(), true);
    TestWorld world;
    Frames frames;
    QQuickWindow window;
    WorldMap *map; // belongs to the window
};

const QColor indian("#e7e95d"), chinese("#ef3301"), sriLankan("#4db96a");
const QPoint india(300, 370), sriLanka(319, 435);

} // namespace

TEST_F(MapWindow, ShowsAConquestWhenAskedTo)
{
    EXPECT_EQ(colourAt(india, indian), indian);
    world.h.relationsX.ID[12] = 1009;
    map->close();
    world.h.updateMapUI = true;
    frames.tick(1 / 64.0);
    EXPECT_TRUE(world.h.updateMapUI) << "waits until the map is open";
    map->open();
    EXPECT_EQ(colourAt(india, chinese), chinese);
    EXPECT_FALSE(world.h.updateMapUI);
}

TEST_F(MapWindow, StaysUnderThePointer)
{
    frames.keys.press(Key::ZoomIn);
    for (int frame = 0; frame <= 256; ++frame) // the first one begins before the map takes part
        frames.tick(1 / 64.0);
    frames.keys.release(Key::ZoomIn);
    const QPoint held = QPoint(480, 270) + (sriLanka - QPoint(480, 270)) * 4;
    ASSERT_FALSE(QRect(0, 0, 960, 540).contains(held));

    mouse(QEvent::MouseButtonPress, {100, 500});
    mouse(QEvent::MouseMove, {500, 200});
    mouse(QEvent::MouseMove, {800, 20});
    mouse(QEvent::MouseButtonRelease, {800, 20});
    EXPECT_EQ(colourAt(held + QPoint(700, -480), sriLankan), sriLankan);
}
