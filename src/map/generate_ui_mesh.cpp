#include "map/generate_ui_mesh.h"

#include "state/map.h"
#include "state/names.h"
#include "state/rows.h"

#include <algorithm>

static std::vector<GameMapDraw::Country> build(int scenario)
{
    using country::india; // lies over its neighbours
    std::vector<GameMapDraw::Country> built;
    const auto add = [&](int id) { built.push_back(GameMapDraw::build(id, scenario)); };
    for (int id = 1; id <= ::countries; ++id)
        if (id != india)
            add(id);
    add(india);
    built.push_back(GameMapDraw::GrayCountries());
    return built;
}

std::vector<GameMapDraw::Country> countriesOutsideGame()
{
    std::vector<GameMapDraw::Country> world = build(0);
    world.back().color = SetColorBasedOnHex(GameMapDraw::getCountryColor(0, 0, 0));
    return world;
}

/// The player's view of the world: who holds a country, and how it stands to the own one.
static PerCountry<int> viewOf(const World &world)
{
    return relationsOf(world, ownCountry(world).PlayerID).perCountry();
}

GenerateUIMesh::GenerateUIMesh(const World &gameWorld) : world(gameWorld), records(build(world.gameScenario)) {}

/// The wars of a country that has fallen are over, though its relations stay as they were.
static GameMapDraw::Standing standingOf(int holder, const PerCountry<int> &relations, bool hasFallen)
{
    switch (relations[holder]) {
    case level::itself: return GameMapDraw::Standing::Own;
    case level::war: return hasFallen ? GameMapDraw::Standing::Other : GameMapDraw::Standing::Enemy;
    default: return GameMapDraw::Standing::Other;
    }
}

bool GenerateUIMesh::updateCountryUI()
{
    const std::vector<GameMapDraw::Country> before = records;
    const PerCountry<int> relations = viewOf(world);
    const bool hasFallen = home() == 0;
    for (GameMapDraw::Country &country : records) {
        const int id = country.countryID, owner = relations[id];
        const bool isZombie = checkZombie(world, id);
        country.color = SetColorBasedOnHex(GameMapDraw::getCountryColor(id, owner, isZombie));
        country.holderID =
            owner > 1000 && owner <= Map::ConquerCountry(::countries) ? Map::ReverseOwnership(owner) : id;
        country.standing =
            isZombie ? GameMapDraw::Standing::Infected : standingOf(country.holderID, relations, hasFallen);
        if (!country.txtName.isEmpty())
            country.txtName = GameMapDraw::labelText(id, owner);
    }
    return records != before;
}

int GenerateUIMesh::home() const
{
    const int own = ownCountry(world).PlayerID;
    return relation(world, own, own) == level::itself ? own : 0;
}

QRectF GenerateUIMesh::placeOf(int country) const
{
    const auto record = std::ranges::find(records, country, &GameMapDraw::Country::countryID);
    QRectF place = record->pathPoints.boundingRect();
    for (const QPolygonF &part : record->extraPathpoint)
        if (const QRectF other = part.boundingRect(); other.width() * other.height() > place.width() * place.height())
            place = other;
    return place;
}
