#include "rules/war.h"

#include "platform/texts.h"
#include "state/functions.h"

struct OperationName {
    int id;
    Text name;
    std::string_view picture;
};
constexpr OperationName names[] = {
    {5, Text::warhead_type1, "war5"},
    {6, Text::chemical, "war6"},
    {7, Text::biological, "war7"},
    {9, Text::warhead_type2, "war9"},
    {10, Text::new_update1, "war10"},
    {101, Text::GAMEDETX291, "war101"},
    {102, Text::GAMEDETX287, "war102"},
    {103, Text::GAMEDETX262, "war103"},
    {104, Text::GAMEDETX258, "war104"},
    {105, Text::GAMEDETX251, "war105"},
    {106, Text::GAMEDETX267, "war106"},
    {107, Text::GAMEDETX299, "war107"},
    {108, Text::war_type10, "war108"},
    {109, Text::war_type11, "war109"},
    {110, Text::war_type4, "war110"},
    {111, Text::war_type6, "war111"},
    {112, Text::war_type7, "war112"},
    {113, Text::new_update3, "war113"},
    {120, Text::GAMEDETX500, "war_attack_rebels"},
    {121, Text::GAMEDETX507, "war_stealth_attack"},
    {122, Text::GAMEDETX513, "war_storm__at_sea"},
    {123, Text::GAMEDETX519, "war_commando_attack"},
    {124, Text::GAMEDETX678, "war102"},
    {125, Text::GAMEDETX679, "war102"},
    {126, Text::GAMEDETX680, "war102"},
    {127, Text::GAMEDETX681, "war102"},
    {128, Text::GAMEDETX682, "war102"},
    {129, Text::GAMEDETX730, "war_sea_invade"},
    {130, Text::GAMEDETX586, "war130"},
    {131, Text::GAMEDETX723, "war_sea_invade"},
    {132, Text::bring_forces2, "war107"},
    {133, Text::bring_forces3, "war107"},
    {134, Text::bring_forces4, "war107"},
    {135, Text::bring_forces5, "war107"},
    {136, Text::bring_forces1, "war107"},
    {140, Text::GAMEUPDATE1027, "war_drones_attack"},
};

static OperationName nameOf(int operation)
{
    const auto found = std::ranges::find(names, operation, &OperationName::id);
    return found == std::end(names) ? OperationName{0, Text::select, "icon_commit_war"} : *found;
}

std::string warOperationTypeText(int operation) { return textOf(nameOf(operation).name); }

std::string warOperationTypeImage(int operation) { return drawable(nameOf(operation).picture); }
