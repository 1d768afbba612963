#include "ui/war/operation_row.h"

#include "rules/borders.h"
#include "rules/operations.h"
#include "state/animations.h"
#include "state/rows.h"
#include "ui/framework/amounts.h"

Sign forceSign(const Texts &texts, int kind, const std::string &figure, Role role)
{
    const Force &force = allForces()[static_cast<std::size_t>(kind)];
    return {.text = figure,
            .picture = std::string(force.picture),
            .spoken = texts[force.name] + " " + figure,
            .role = role};
}

std::vector<Sign> forceSigns(const Texts &texts, const LandForces &forces)
{
    Country army;
    setLandForces(army, forces);
    std::vector<Sign> signs;
    for (int kind = force::troops; kind <= force::artillery; ++kind)
        if (const i64 number = allForces()[static_cast<std::size_t>(kind)].count(army))
            signs.push_back(forceSign(texts, kind, getFormatedAmount(number)));
    return signs;
}

/// What the operation takes of units and money; technologies show when they are missing.
static std::vector<Sign> needSigns(const Texts &texts, const Country &country, const Operation &operation)
{
    std::vector<Sign> signs;
    for (const Need &need : operation.needs) {
        if (!need.owned)
            continue;
        const Role role = need.owned(country) < need.least ? Role::Danger : Role::Caption;
        if (need.force != force::none)
            signs.push_back(forceSign(texts, need.force, getFormatedAmount(need.least), role));
        else if (need.otherwise == message::notEnoughMoney)
            signs.push_back({.text = millions(texts, need.least),
                             .picture = "m_money",
                             .spoken = texts[Text::GAMEDETX49] + " " + millions(texts, need.least),
                             .role = role});
    }
    return signs;
}

/// What missiles are aimed at.
static std::string aim(const Texts &texts, int operation)
{
    switch (operation) {
    case operation::explosiveMissiles: return texts[Text::new_update13];
    case operation::missilesOnTroops: return texts[Text::warhead_type1];
    case operation::chemicalMissiles:
    case operation::biologicalMissiles:
    case operation::nuclearMissiles: return texts[Text::GAMEDETX2];
    default: return "";
    }
}

Row operationRow(const Texts &texts, Vantor_Handler &h, const WarOrder &order)
{
    const Operation &operation = operationNumbered(order.operation);
    const bool moves = operation.window == warWindow::movements;
    return {.title = warOperationTypeText(order.operation),
            .detail = aim(texts, order.operation),
            .pictures = {{.picture = std::string(GetWarGifByOP_Large(order.operation, 1)), .kind = Picture::Scene}},
            .signs = moves ? forceSigns(texts, forcesMovedBy(h, order))
                           : needSigns(texts, countryOf(h, order.country), operation)};
}
