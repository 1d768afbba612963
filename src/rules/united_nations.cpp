#include "rules/united_nations.h"

#include "platform/texts.h"
#include "state/functions.h"

namespace {

struct Resolution {
    int text;
    std::string_view picture;
};
constexpr Resolution resolutions[] = {
    {30, "icon_united_nations"},
    {9, "un_all_must_help_to_restrict_arms"},
    {10, "un_all_must_lower_relations_with_the_country"},
    {7, "un_all_must_make_peace_with_the_country"},
    {8, "un_all_must_attack_the_country"},
    {11, "un_all_must_help_economically_to_the_country"},
    {12, "un_all_must_send_more_spies_to_the_country"},
    {13, "un_all_must_ban_all_economic_relations"},
    {14, "un_we_demand_to_put_in_court_the_leader"},
    {15, "un_we_demand_that_all_forbidden_weapons_will_disarm"},
    {16, "un_we_demand_to_give_freedom"},
};

const Resolution &entryOf(int type) { return resolutions[type >= 1 && type <= 10 ? type : 0]; }

std::string text(int number) { return textOf(TextFamily::united_nations_, number); }

int levelAfter(int resolutionType, int level)
{
    switch (resolutionType) {
    case 2: return std::max(level - 1, 1);
    case 3: return std::min(level + 1, 10);
    case 4: return level < 4 ? 1 : level - 2;
    case 7: return 4;
    default: return level;
    }
}

} // namespace

std::string requestTypeText1(int resolutionType) { return text(entryOf(resolutionType).text); }
std::string requestTypeText2(int voteType) { return text(voteType >= 1 && voteType <= 3 ? 41 + voteType : 45); }
std::string requestTypeText3(int voteType) { return text(voteType == 1 ? 55 : voteType == 2 ? 56 : 41); }
std::string requestTypeText4(int resolutionYes, int resolutionNo)
{
    return text(resolutionNo < resolutionYes ? 63 : 64);
}

std::string requestVoteTypeImage(int voteType)
{
    return drawable(voteType == 1 ? "icon_greendot" : voteType == 2 ? "icon_reddot" : "icon_orangedot");
}

std::string requestStatusImage(int resolutionStatus) { return requestVoteTypeImage(resolutionStatus); }
std::string requestTypeImage(int resolutionType) { return drawable(entryOf(resolutionType).picture); }

void unRelationsUpdate(Vantor_Handler &h, int targetCountry, int country, int minRelations, int maxRelations,
                       int resolutionType)
{
    const auto change = [&](Cells<int> &relations, int own, int toward) {
        relations = relations.clone();
        const int level = relations[toward];
        const bool independent = relations[own] == 100;
        if (independent && level >= minRelations && level <= maxRelations)
            relations.set(toward, levelAfter(resolutionType, level));
    };
    change(h.relationsZ.Data, country, targetCountry);
    change(h.relationsY.Data, targetCountry, country);
}
