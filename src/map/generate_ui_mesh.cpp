#include "map/generate_ui_mesh.h"

#include "state/vantor_handler.h"

GenerateUIMesh::GenerateUIMesh(const Vantor_Handler &gameHandler) : handler(gameHandler)
{
    constexpr int india = 12; // lies over its neighbours
    const auto add = [this](int id) {
        records.push_back(GameMapDraw::build(id, handler.relationsX.ID[id], handler.zombies.ID[id], handler.gameScenario));
    };
    for (int id = 1; id <= ::countries; ++id)
        if (id != india)
            add(id);
    add(india);
    records.push_back(GameMapDraw::GrayCountries());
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
