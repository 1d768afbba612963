#include "ui/scenario/group_texts.h"

#include "platform/texts.h"
#include "state/map.h"

std::string nameOfAlliance(const Vantor_Handler &h, int number)
{
    const std::string &name = h.alliance[number].name;
    const bool canBeSeen = name.find_first_not_of(" \\") != std::string::npos;
    return canBeSeen ? name : textOf(Text::alliance) + " " + std::to_string(number);
}

std::string DiplomacyTypeText(int relation)
{
    if (relation >= 1 && relation <= 10)
        return textOf(TextFamily::GAMEUPDATE, 1538 + relation);
    return textOf(relation >= 1000 && relation <= 1180 ? Text::held_by_the_target : Text::choose_a_relation);
}

std::string nameOfRelation(const CustomScenario::RelationGroup &group)
{
    const std::string type = DiplomacyTypeText(group.type);
    return group.target < 1 ? type : type + ": " + Map::CountryText(group.target);
}

std::string placesTaken(const Members &members)
{
    return std::to_string(members.count()) + " / " + std::to_string(members.places().size());
}

std::string namesOf(const Members &members)
{
    std::string names;
    for (int country = 1; country <= countries; ++country)
        if (members.has(country))
            names += (names.empty() ? "" : ", ") + Map::CountryText(country);
    return names;
}
