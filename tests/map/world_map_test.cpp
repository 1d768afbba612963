#include "map/world_map.h"
#include "support/named_texts.h"
#include "support/world.h"

#include <QQuickWindow>

namespace {

/// The map in a window in which a pixel is a unit of it.
struct MapWindow : testing::Test {
    MapWindow()
    {
        window.resize(960, 540);
        window.contentItem()->setSize({960, 540});
        world.addAll();
        world.play(country::thailand);
        setRelation(world.h, country::thailand, country::thailand, loss::leaderKilled); // or the map would go there
        map = new WorldMap(frames, world.h, window.contentItem());
        window.show();
        map->open();
    }

    /// Whether a place has a country's hue; the light on it differs from place to place.
    bool looksLike(QPoint place, const QColor &country)
    {
        const int apart = std::abs(picture().pixelColor(place).hue() - country.hue());
        return std::min(apart, 360 - apart) < 12;
    }
    QImage picture()
    {
        frames.tick(1 / 64.0);
        map->finish();
        return window.grabWindow();
    }
    void mouse(QEvent::Type type, QPointF place)
    {
        const auto held = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
        QMouseEvent event(type, place, place, Qt::LeftButton, held, Qt::NoModifier);
        QCoreApplication::sendEvent(&window, &event);
    }

    TestWorld world;
    Frames frames;
    QQuickWindow window;
    WorldMap *map; // belongs to the window
};

const QColor indian("#e7e95d"), chinese("#ef3301"), sriLankan("#4db96a");
const QPoint india(300, 365), sriLanka(318, 431);

} // namespace

TEST_F(MapWindow, ShowsAConquestWhenAskedTo)
{
    EXPECT_TRUE(looksLike(india, indian));
    setRelation(world.h, country::thailand, 12, 1009);
    map->close();
    world.h.updateMapUI = true;
    frames.tick(1 / 64.0);
    EXPECT_TRUE(world.h.updateMapUI) << "waits until the map is open";
    map->open();
    EXPECT_TRUE(looksLike(india, chinese));
    EXPECT_FALSE(world.h.updateMapUI);

    map->close();
    setRelation(world.h, country::thailand, country::thailand, level::itself);
    map->showGame();
    const QImage atPeace = picture();
    EXPECT_EQ(picture(), atPeace);
    setRelation(world.h, country::thailand, country::sriLanka, level::war);
    map->showGame(); // beside the War Room
    EXPECT_NE(picture(), atPeace);
}

TEST_F(MapWindow, StaysWhereASpectatorLeftIt)
{
    for (const int played : {mode::classic, mode::spectator}) {
        world.country(country::thailand, [=](Country &country) { country.Mode = played; });
        setRelation(world.h, country::thailand, country::thailand, level::itself);
        map->leaveGame();
        picture();
        mouse(QEvent::MouseButtonPress, {500, 200});
        mouse(QEvent::MouseMove, {700, 100});
        mouse(QEvent::MouseButtonRelease, {700, 100});
        const QImage left = picture();
        map->showPlace(homeCountry); // the next month
        EXPECT_EQ(picture() == left, played == mode::spectator);
    }
}

TEST_F(MapWindow, StaysUnderThePointer)
{
    frames.keys.press(Key::ZoomIn);
    for (int frame = 0; frame <= 256; ++frame) // the first one begins before the map takes part
        frames.tick(1 / 64.0);
    frames.keys.releaseAll();
    const QPoint held = QPoint(480, 270) + (sriLanka - QPoint(480, 270)) * 4;
    ASSERT_FALSE(QRect(0, 0, 960, 540).contains(held));

    mouse(QEvent::MouseButtonPress, {100, 500});
    mouse(QEvent::MouseMove, {500, 200});
    mouse(QEvent::MouseMove, {800, 20});
    mouse(QEvent::MouseButtonRelease, {800, 20});
    EXPECT_TRUE(looksLike(held + QPoint(700, -480), sriLankan));
}

TEST_F(MapWindow, KeepsItsNamesInTheirCountriesWhileTheWindowChanges)
{
    const NamedTexts names;
    QQuickItem &layer = *map->parentItem();
    layer.setSize({1200, 500}); // the upper and lower edge of the map lie outside
    picture();
    const QImage before = picture();
    layer.setHeight(400);
    layer.setHeight(500);
    EXPECT_EQ(window.grabWindow(), before) << "drawn before the next frame";
}
