#include "ui/war/operation_row.h"

#include "news/animations.h"
#include "rules/borders.h"
#include "rules/operations.h"
#include "state/amounts.h"
#include "state/rows.h"
#include "ui/framework/messages.h"

Sign forceSign(const Texts &texts, int kind, const std::string &figure, Role role)
{
    const Force &force = forceOf(kind);
    const std::string lack = role == Role::Danger ? texts[Text::not_enough] + " " : ""; // shown by a cross
    return {.text = figure,
            .picture = std::string(force.picture),
            .spoken = lack + texts[force.name] + " " + (figure == "?" ? texts[Text::is_unknown] : figure),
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

/// Units, money, rebels and, where an order rests on it or it is missing, technology.
static std::vector<Sign> needSigns(const Texts &texts, const Vantor_Handler &h, const WarOrder &order, Units units)
{
    const Country country = countryOf(h, order.country);
    std::vector<Sign> signs;
    const auto add = [&](Text name, const std::string &figure, const char *picture, Role role) {
        signs.push_back({.text = figure, .picture = picture, .spoken = texts[name] + " " + figure, .role = role});
    };
    for (const Need &need : operationNumbered(order.operation).needs) {
        if (need.least == 0)
            continue;
        const i64 owned = need.owned(country), sent = unitsSent(h, order, need);
        const i64 least = need.force == force::missiles ? sent : need.least;
        const Role role = owned < least ? Role::Danger : Role::Caption;
        if (need.force != force::none) {
            const bool isMinimum = units == Units::needed && role != Role::Danger && sent != least;
            const i64 number = units == Units::sent && role != Role::Danger ? sent : least;
            signs.push_back(forceSign(texts, need.force, (isMinimum ? "≥ " : "") + getFormatedAmount(number), role));
        } else if (need.otherwise == message::notEnoughMoney) {
            add(role == Role::Danger ? Text::not_enough : Text::cost, millions(texts, least), "m_money", role);
        } else if (need.otherwise == message::noRebels) {
            add(Text::rebels, getFormatedAmount(owned), "menu_rebels", role);
        } else if (role == Role::Danger) {
            signs.push_back(
                {.picture = "menu_technology", .spoken = textOfMessage(texts, h, need.otherwise), .role = role});
        } else if (units == Units::sent) {
            add(Text::technology, texts[Text::level] + " " + std::to_string(owned), "menu_technology", role);
        }
    }
    return signs;
}

/// Whatever would move; an army that isn't there is lacking.
static std::vector<Sign> movedSigns(const Texts &texts, const Vantor_Handler &h, const WarOrder &order)
{
    const std::vector<Sign> signs = forceSigns(texts, forcesMovedBy(h, order));
    const bool isWithdrawal = operationNumbered(order.operation).reach == Reach::anywhere;
    return signs.empty() && !isWithdrawal ? std::vector{forceSign(texts, force::troops, "0", Role::Danger)} : signs;
}

/// The reports of all air raids share a scene, and most movements have none; a choice is told by its picture.
static std::string sceneOf(const Operation &operation)
{
    if (operation.id >= operation::raidTroops && operation.id <= operation::raidWarheads)
        return std::string(operation.picture) + "_still";
    const bool deploys = operation.window == warWindow::movements && operation.reach == Reach::acrossBorder;
    return std::string(GetWarGifByOP_Large(deploys ? operation::moveEverything : operation.id, 1));
}

Row operationRow(const Texts &texts, const Vantor_Handler &h, const WarOrder &order, Units units)
{
    const Operation &operation = operationNumbered(order.operation);
    Row row{.title = texts[operation.name], .pictures = {{.picture = sceneOf(operation), .kind = Picture::Scene}}};
    row.signs =
        operation.window == warWindow::movements ? movedSigns(texts, h, order) : needSigns(texts, h, order, units);
    if (operation.window == warWindow::missiles) // named after their warheads, and then after what they hit
        row.detail = texts[order.operation == operation::missilesOnTroops    ? Text::strike_on_troops
                           : order.operation == operation::explosiveMissiles ? Text::strike_on_civilians
                                                                             : Text::civilians];
    if (order.operation == operation::missilesOnTroops)
        row.title = texts[Text::conventional_warheads];
    return row;
}
