#include "rules/ranks.h"

bool isHidden(int scenario, int country)
{
    constexpr struct {
        int scenario, country;
    } hidden[] = {{11, 43}, {14, 6},  {14, 9}, {14, 14}, {19, 45}, {20, 3},  {20, 11},
                  {20, 46}, {20, 49}, {23, 7}, {23, 10}, {23, 13}, {23, 16}, {23, 30}};
    return std::ranges::any_of(
        hidden, [=](const auto &entry) { return entry.scenario == scenario && entry.country == country; });
}

std::vector<TblPower> ranksAndPower(const Vantor_Handler &h)
{
    std::vector<TblPower> ranks = h.db.getPowerList();
    std::erase_if(ranks, [&](const TblPower &row) { return isHidden(h.gameScenario, row.PPlayerID); });
    std::ranges::stable_sort(ranks, std::greater(), &TblPower::PCivilians);
    return ranks;
}
