#include "ui/war/operation_row.h"

#include "rules/borders.h"
#include "rules/operations.h"
#include "state/animations.h"
#include "state/rows.h"
#include "ui/framework/amounts.h"
#include "ui/framework/messages.h"

Sign forceSign(const Texts &texts, int kind, const std::string &figure, Role role)
{
    const Force &force = forceOf(kind);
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
        if (const i64 number = forceOf(kind).count(army))
            signs.push_back(forceSign(texts, kind, getFormatedAmount(number)));
    return signs;
}

/// What the operation takes of units and money. Anything else only shows while it is missing.
static std::vector<Sign> needSigns(const Texts &texts, Vantor_Handler &h, const WarOrder &order)
{
    const Country country = countryOf(h, order.country);
    std::vector<Sign> signs;
    for (const Need &need : operationNumbered(order.operation).needs) {
        if (!need.owned)
            continue;
        const i64 taken = need.force == force::missiles ? std::max<i64>(need.least, order.missiles) : need.least;
        const bool isLacking = need.owned(country) < taken;
        const Role role = isLacking ? Role::Danger : Role::Caption;
        if (need.force != force::none)
            signs.push_back(forceSign(texts, need.force, getFormatedAmount(taken), role));
        else if (need.otherwise == message::notEnoughMoney)
            signs.push_back({.text = millions(texts, taken),
                             .picture = "m_money",
                             .spoken = texts[Text::GAMEDETX49] + " " + millions(texts, taken),
                             .role = role});
        else if (isLacking)
            signs.push_back({.picture = need.otherwise == message::noRebels ? "menu_rebels" : "menu_technology",
                             .spoken = textOfMessage(need.otherwise)->say(texts, h),
                             .role = role});
    }
    return signs;
}

/// The reports of all air raids share a scene, and most movements have none; a choice is told by its picture.
static std::string sceneOf(const Operation &operation)
{
    if (operation.id >= operation::raidTroops && operation.id <= operation::raidWarheads)
        return std::string(operation.picture) + "_still";
    const bool deploys = operation.window == warWindow::movements && operation.reach == Reach::acrossBorder;
    return std::string(GetWarGifByOP_Large(deploys ? operation::moveEverything : operation.id, 1));
}

Row operationRow(const Texts &texts, Vantor_Handler &h, const WarOrder &order)
{
    const Operation &operation = operationNumbered(order.operation);
    Row row{.title = texts[operation.name], .pictures = {{.picture = sceneOf(operation), .kind = Picture::Scene}}};
    row.signs = operation.window == warWindow::movements ? forceSigns(texts, forcesMovedBy(h, order))
                                                         : needSigns(texts, h, order);
    if (operation.window == warWindow::missiles) // named after their warheads, and then after what they hit
        row.detail = texts[order.operation == operation::missilesOnTroops ? Text::new_update1 : Text::new_update13];
    if (order.operation == operation::missilesOnTroops)
        row.title = texts[Text::warhead_type1];
    return row;
}
