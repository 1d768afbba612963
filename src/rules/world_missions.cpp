#include "rules/world_missions.h"

#include "state/functions.h"
#include "state/messages.h"
#include "state/rows.h"

namespace {

using enum Text;
/// By worldMission::.
constexpr WorldMission missions[] = {
    {noText, {}, 0, 0, 0, 0},
    {secret_city, {secret_city_science, noText, noText}, 50, 0, 0, 7'500},
    {build_defence_station, {defence_station_technology, defence_station_missiles, noText}, 50, 1000, 1000, 200'000},
    {search_for_life, {life_completes_research, life_improves_relations, noText}, 10, 0, 0, 1'000'000},
    {unite_the_peoples, {union_brings_people, union_technology, union_brings_allies}, 25, 1000, 0, 1'000'000},
    {master_fusion_power, {fusion_technology, noText, noText}, 25, 0, 1000, 1'000'000},
    {build_arms_factory, {arms_factory_technology, arms_factory_missiles, noText}, 50, 1000, 0, 15'000},
    {desert_farmland, {desert_technology, desert_brings_civilians, noText}, 10, 500, 0, 10'000},
    {science_congress, {science_congress_technology, noText, noText}, 25, 0, 0, 5'000},
    {raise_treasure_fleet, {treasure_fleet_brings, noText, noText}, 10, 0, 0, 1'000},
    {reopen_trade_roads, {trade_roads_improve_relations, trade_roads_income, noText}, 10, 0, 100, 100'000},
    {control_ocean_floor, {ocean_floor_technology, ocean_floor_income, noText}, 50, 0, 2500, 500'000},
    {build_robot_factories, {robot_factories_technology, robot_factories_bring_robots, noText}, 25, 0, 0, 250'000},
};
static_assert(std::size(missions) == worldMissions + 1);

} // namespace

const WorldMission &worldMissionNumbered(int number)
{
    return missions[number >= 1 && number <= worldMissions ? number : 0];
}

void addMissingWorldMissions(World &world)
{
    if (world.db.verifyIfAddedWorldMissions() == 0)
        for (int country = 1; country <= countries; ++country)
            world.db.addWorldMissionsData(missionsOf(world, country));
}

int whyNot(const World &world, const WorldMissionOrder &order)
{
    const Country country = countryOf(world, order.country);
    const WorldMission &mission = worldMissionNumbered(order.mission);
    if (country.Money < mission.money || country.Civilians < mission.civilians || country.Troops < mission.troops)
        return message::missionTooDear;
    const TblWorldMissions missions = missionsOf(world, order.country);
    const bool isOpen = missions.missionSelected == 0 && missions.missionStatus[order.mission] == 0;
    return isOpen ? message::none : message::missionUnderWay;
}

void carryOut(World &world, const WorldMissionOrder &order)
{
    Country country = countryOf(world, order.country);
    const WorldMission &mission = worldMissionNumbered(order.mission);
    country.Money -= mission.money;
    country.Civilians -= mission.civilians;
    country.Troops -= mission.troops;
    store(world, country);
    TblWorldMissions missions = missionsOf(world, order.country);
    missions.missionSelected = order.mission;
    int &progress = missions.missionCompleted[order.mission];
    progress = saturated(i64{progress} + country.TechScience);
    world.db.updateWorldMissionsData(missions);
}
