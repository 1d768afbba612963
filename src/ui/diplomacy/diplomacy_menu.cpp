#include "ui/diplomacy/diplomacy_menu.h"

#include "state/names.h"

#include <utility>

void DiplomacyMenu::activated()
{
    h.callDiplomacyAction = false;
    OptionMenu::activated();
}

void DiplomacyMenu::check()
{
    if (isActive() && std::exchange(h.callDiplomacyAction, false))
        selectedRelationsAction(h.optionInformationType);
}

void DiplomacyMenu::selectedRelations(int action)
{
    StopSound();
    if (game.saves.PlayerSettings().gameHelp || asksFirst(action))
        return describe(subject::diplomacy, action);
    selectedRelationsAction(action);
}
