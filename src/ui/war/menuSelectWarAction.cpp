#include "ui/war/menuSelectWarAction.h"

#include "rules/operations.h"
#include "state/map.h"
#include "ui/framework/messages.h"
#include "ui/war/operation_row.h"

void menuSelectWarAction::redrawOptions(const Texts &texts)
{
    const int player = ownCountry(h).PlayerID;
    h.getSandboxInformation();
    title = texts[Text::choose_an_operation];
    back = texts[Text::war_room];
    std::vector<Row> rows;
    for (const int operation : operationsOffered(h, player, h.windowType)) {
        const WarOrder order{player, h.targetCountry, operation, 1};
        rows.push_back(operationRow(texts, h, order, Units::needed));
        if (std::string reason = whyNotThere(texts, order); !reason.empty())
            rows.back().signs.push_back({.text = Map::CountryText(order.target),
                                         .picture = Map::CountryImageSprite(order.target),
                                         .spoken = std::move(reason),
                                         .role = Role::Danger});
        rows.back().chosen = operation == h.selectedMission;
        rows.back().press = [this, operation] { selectedWarAction(operation); };
    }
    options.setRows(std::move(rows));
}

/// Why the target that is chosen already is out of the question, whatever forces there are; empty when it is not.
std::string menuSelectWarAction::whyNotThere(const Texts &texts, const WarOrder &order)
{
    const Operation &operation = operationNumbered(order.operation);
    const bool isAboutTarget =
        order.target > 0 && operation.reach != Reach::atHome && lacking(ownCountry(h), operation) == message::none;
    return isAboutTarget ? textOfMessage(texts, h, whyNot(h, order)) : "";
}

void menuSelectWarAction::selectedWarAction(int operation)
{
    if (game.saves.PlayerSettings().gameHelp) {
        StopSound();
        return describe(subject::operation, operation);
    }
    h.selectedMission = operation;
    goBack();
}
