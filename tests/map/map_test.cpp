#include "map/control_map.h"
#include "map/generate_ui_mesh.h"
#include "support/named_texts.h"
#include "support/world.h"

using namespace GameMapDraw;

TEST(Map, ColoursACountryByItsHolder)
{
    struct {
        int country, owner, zombies;
        const char *colour;
    } cases[] = {
        {12, 7, 0, "#e7e95d"},    {12, 100, 0, "#e7e95d"},   {12, 0, 0, "#e7e95d"},    {12, 1009, 0, "#ef3301"},
        {12, 1009, 1, "#01130a"}, {12, 10003, 0, "#54514C"}, {12, 1051, 0, "#54514C"}, {12, 101, 0, "#54514C"},
        {0, 0, 0, "#54514C"},     {51, 7, 0, "#54514C"},
    };
    for (const auto &[country, owner, zombies, colour] : cases)
        EXPECT_EQ(getCountryColor(country, owner, zombies), colour) << country << " held by " << owner;
}

TEST(Map, IndiaReachesFurtherNorthInTheFirstScenario)
{
    const QPolygonF usual = build(12, 0).pathPoints, extended = build(12, 1).pathPoints;
    EXPECT_EQ(usual.size(), 94);
    EXPECT_EQ(extended.size(), 101);
    EXPECT_EQ(usual.boundingRect().top(), 281);
    EXPECT_EQ(extended.boundingRect().top(), 276);
    EXPECT_EQ(usual.first(28), extended.first(28));
    EXPECT_EQ(usual.last(61), extended.last(61));
}

TEST(Map, ShowsTheRowThatIsLoadedThen)
{
    const NamedTexts names;
    TestWorld world;
    world.addAll();
    world.play(3);
    GenerateUIMesh mesh(world.h);
    ASSERT_EQ(mesh.countries().size(), 51u);
    const auto country = [&](int id) {
        return *std::ranges::find(mesh.countries(), id, &GameMapDraw::Country::countryID);
    };
    EXPECT_EQ(country(0).color, QColor("#c2c0ba"));
    EXPECT_EQ(country(9).txtName, " _COUNTYID9");

    world.relate(7, 9, 1005);
    world.relate(7, 13, 10002);
    world.relate(7, 2, 1005);
    world.play(7);
    world.country(20, [](auto &c) { c.Mode = mode::zombies; });
    world.h.db.addZombiesData({1, {}});
    setZombie(world.h, 20, true);
    mesh.updateCountryUI();
    EXPECT_EQ(country(0).color, QColor("#54514C"));
    EXPECT_EQ(country(9).color, QColor("#e3ca71"));
    EXPECT_EQ(country(9).txtName, " _COUNTYID5");
    EXPECT_EQ(country(13).txtName, " _country_lost");
    EXPECT_EQ(country(20).color, QColor("#01130a"));
    EXPECT_EQ(country(20).txtName, " _COUNTYID20");
    EXPECT_EQ(country(2).txtName, "") << "has no label";

    world.relate(7, 11, level::war);
    mesh.updateCountryUI();
    EXPECT_EQ(country(11).standing, GameMapDraw::Standing::Enemy);
    world.relate(7, 7, 1005);
    mesh.updateCountryUI();
    EXPECT_EQ(country(11).standing, GameMapDraw::Standing::Other) << "a country that has fallen is at war with nobody";
}

TEST(Map, NeverMovesOutOfItsWindow)
{
    ControlMap map;
    map.DragHandler({500, -500});
    EXPECT_EQ(map.position(), QPointF());

    while (map.scale() < 3)
        map.HandleZoom(true, false, 1 / 64.0);
    map.DragHandler({5000, -5000});
    EXPECT_EQ(map.position(), QPointF(960, -540) * (map.scale() - 1) / 2);
    EXPECT_EQ(map.shown().topLeft().x(), 0);
    EXPECT_EQ(map.shown().bottom(), 540);

    for (int i = 0; i < 500; ++i) {
        map.HandleZoom(false, true, 1 / 64.0);
        EXPECT_TRUE(QRectF(-1e-6, -1e-6, 960 + 2e-6, 540 + 2e-6).contains(map.shown())) << map.scale();
    }
    EXPECT_EQ(map.scale(), 1);
}

TEST(Map, ShowsOneSideOfItselfInANarrowWindow)
{
    ControlMap map;
    map.setWindow({400, 540});
    EXPECT_EQ(map.shown(), QRectF(280, 0, 400, 540));
    map.DragHandler({-1000, 50});
    EXPECT_EQ(map.shown(), QRectF(560, 0, 400, 540));
}

TEST(Map, KeepsTheSpotThatThePlayerHasMovedToWhileAPhoneIsTurned)
{
    constexpr QSizeF upright(250, 540), onItsSide(960, 443);
    ControlMap map;
    map.setWindow(upright);
    map.DragHandler({200, 0});
    const QPointF spot = map.shown().center();
    map.setWindow(onItsSide);
    EXPECT_TRUE(map.shown().contains(spot));
    map.setWindow(upright);
    EXPECT_EQ(map.shown().center(), spot);
}

TEST(Map, ANotchOfTheWheelZoomsOnTheSpotUnderThePointer)
{
    const QPointF pointer(200, -100);
    ControlMap map;
    const auto spot = [&] { return map.shown().center() + pointer / map.scale(); };
    const QPointF before = spot();
    for (int notch = 0; notch < 4; ++notch)
        map.turnWheel(notch < 3 ? 1 : 0.5, pointer); // a touchpad turns by less
    double last = 1;
    while (map.glide(1 / 64.0)) {
        EXPECT_LT(map.scale(), last * 1.2) << "smoothly";
        last = map.scale();
        EXPECT_LT((spot() - before).manhattanLength(), 1e-6);
    }
    EXPECT_NEAR(map.scale(), std::pow(1.2, 3.5), 1e-6);

    const QPointF middle = map.shown().center();
    map.HandleZoom(true, false, 0.1);
    map.HandleTouchZoom(100, 200, 0.1);
    EXPECT_LT((map.shown().center() - middle).manhattanLength(), 1e-6) << "keys and fingers keep the middle";
}

TEST(Map, BringsAPlaceIntoThePartThatAPageLeavesFree)
{
    ControlMap map;
    map.setFreePart({100, -270, 380, 540});
    const QRectF thailand(417, 365, 48, 80);
    map.showPlace(thailand);
    map.arrive();
    const QPointF onScreen = (thailand.center() - QPointF(480, 270)) * map.scale() + map.position();
    EXPECT_LT((onScreen - QPointF(290, 0)).manhattanLength(), 1e-6);
    EXPECT_GT(map.scale(), 1.5);

    map.setFreePart({-480, -270, 960, 540});
    map.arrive();
    EXPECT_TRUE(QRectF(-1e-6, -1e-6, 960 + 2e-6, 540 + 2e-6).contains(map.shown()));
}

TEST(Map, ZoomsFromOneToTen)
{
    ControlMap map;
    for (int frame = 0; frame < 64; ++frame)
        map.HandleZoom(true, false, 1 / 64.0);
    EXPECT_DOUBLE_EQ(map.scale(), 1.75);
    map.HandleZoom(true, true, 1 / 64.0);
    EXPECT_DOUBLE_EQ(map.scale(), 1.75);

    for (int frame = 0; frame < 1000; ++frame)
        map.HandleZoom(true, false, 1 / 64.0);
    EXPECT_NEAR(map.scale(), 10, 0.75 / 64);
    map.HandleTouchZoom(100, 300, 1 / 64.0);
    EXPECT_EQ(map.scale(), 10);
    map.HandleTouchZoom(1e6, 100, 1 / 64.0);
    EXPECT_EQ(map.scale(), 1);
}
