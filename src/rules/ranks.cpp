#include "rules/ranks.h"

#include "state/names.h"

bool isHidden(int scenario, int country)
{
    using namespace country;
    constexpr struct {
        int scenario, country;
    } hidden[] = {{11, thailand},   {14, bhutan},    {14, china},        {14, iran},    {19, turkey},
                  {20, azerbaijan}, {20, georgia},   {20, turkmenistan}, {20, vietnam}, {23, brunei},
                  {23, cyprus},     {23, indonesia}, {23, israel},       {23, oman}};
    return std::ranges::any_of(
        hidden, [=](const auto &entry) { return entry.scenario == scenario && entry.country == country; });
}

std::vector<TblPower> ranksAndPower(const World &world)
{
    std::vector<TblPower> ranks = world.db.getPowerList();
    std::erase_if(ranks, [&](const TblPower &row) { return isHidden(world.gameScenario, row.PPlayerID); });
    std::ranges::stable_sort(ranks, std::greater(), &TblPower::PCivilians);
    return ranks;
}
