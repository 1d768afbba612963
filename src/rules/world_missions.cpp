#include "rules/world_missions.h"

#include "state/functions.h"
#include "state/messages.h"
#include "state/rows.h"

namespace {

using enum Text;
constexpr WorldMission missions[] = {
    {noText, {}, 0, 0, 0, 0},
    {GAMEUPDATE1414, {GAMEUPDATE1415, noText, noText}, 50, 0, 0, 7'500},
    {GAMEUPDATE1053, {GAMEUPDATE1421, GAMEUPDATE1422, noText}, 50, 1000, 1000, 200'000},
    {GAMEUPDATE1054, {GAMEUPDATE1416, GAMEUPDATE1423, noText}, 10, 0, 0, 1'000'000},
    {GAMEUPDATE1055, {GAMEUPDATE1424, GAMEUPDATE1425, GAMEUPDATE1426}, 25, 1000, 0, 1'000'000},
    {GAMEUPDATE1056, {GAMEUPDATE1427, noText, noText}, 25, 0, 1000, 1'000'000},
    {GAMEUPDATE1057, {GAMEUPDATE1428, GAMEUPDATE1429, noText}, 50, 1000, 0, 15'000},
    {GAMEUPDATE1430, {GAMEUPDATE1431, GAMEUPDATE1432, noText}, 10, 500, 0, 10'000},
    {GAMEUPDATE1433, {GAMEUPDATE1434, noText, noText}, 25, 0, 0, 5'000},
    {GAMEUPDATE1435, {GAMEUPDATE1436, noText, noText}, 10, 0, 0, 1'000},
    {GAMEUPDATE1437, {GAMEUPDATE1438, GAMEUPDATE1439, noText}, 10, 0, 100, 100'000},
    {GAMEUPDATE1440, {GAMEUPDATE1441, GAMEUPDATE1442, noText}, 50, 0, 2500, 500'000},
    {GAMEUPDATE1443, {GAMEUPDATE1444, GAMEUPDATE1445, noText}, 25, 0, 0, 250'000},
};
static_assert(std::size(missions) == worldMissions + 1);

} // namespace

const WorldMission &worldMission(int number) { return missions[number >= 1 && number <= worldMissions ? number : 0]; }

void addMissingWorldMissions(Vantor_Handler &h)
{
    if (h.db.verifyIfAddedWorldMissions() == 0)
        for (int country = 1; country <= countries; ++country)
            h.addWorldMissions(country);
}

int whyNot(const Vantor_Handler &h, const WorldMissionOrder &order)
{
    const Country country = countryOf(h, order.country);
    const WorldMission &mission = worldMission(order.mission);
    if (country.Money < mission.money || country.Civilians < mission.civilians || country.Troops < mission.troops)
        return message::missionTooDear;
    const TblWorldMissions *row = h.db.getWorldMissionsByID(order.country);
    const bool isOpen = !row || (row->missionSelected == 0 && row->missionStatus[order.mission] == 0);
    return isOpen ? message::none : message::missionUnderWay;
}

void carryOut(Vantor_Handler &h, const WorldMissionOrder &order)
{
    Country country = countryOf(h, order.country);
    const WorldMission &mission = worldMission(order.mission);
    country.Money -= mission.money;
    country.Civilians -= mission.civilians;
    country.Troops -= mission.troops;
    store(h, country);
    h.getWorldMissionsByID(order.country);
    h.missionSelected = order.mission;
    int &progress = h.missionCompleted[order.mission];
    progress = saturated(i64{progress} + country.TechScience);
    h.updateWorldMissions();
}
