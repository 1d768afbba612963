#include "map/generate_ui_mesh.h"

#include "state/vantor_handler.h"

static std::vector<GameMapDraw::Country> build(const PerCountry<int> &owners, const PerCountry<int> &zombies,
                                               int scenario)
{
    constexpr int india = 12; // lies over its neighbours
    std::vector<GameMapDraw::Country> built;
    const auto add = [&](int id) { built.push_back(GameMapDraw::build(id, owners[id], zombies[id], scenario)); };
    for (int id = 1; id <= ::countries; ++id)
        if (id != india)
            add(id);
    add(india);
    built.push_back(GameMapDraw::GrayCountries());
    return built;
}

std::vector<GameMapDraw::Country> countriesOutsideGame()
{
    std::vector<GameMapDraw::Country> world = build({}, {}, 0);
    world.back().color = SetColorBasedOnHex(GameMapDraw::getCountryColor(0, 0, 0));
    return world;
}

GenerateUIMesh::GenerateUIMesh(const Vantor_Handler &gameHandler)
    : handler(gameHandler), records(build(handler.relationsX.ID, handler.zombies.ID, handler.gameScenario))
{
}

void GenerateUIMesh::updateCountryUI()
{
    for (GameMapDraw::Country &country : records) {
        const int id = country.countryID, owner = handler.relationsX.ID[id];
        country.color = SetColorBasedOnHex(GameMapDraw::getCountryColor(id, owner, handler.zombies.ID[id]));
        if (!country.txtName.isEmpty())
            country.txtName = GameMapDraw::labelText(id, owner);
    }
}
