#include "news/news.h"

#include "state/amounts.h"
#include "state/names.h"

namespace {

constexpr int failedMission = 100'000, achievedMission = 200'000;

using enum Text;

/// A world mission: its picture, and the lines that tell of success and failure.
struct Mission {
    std::string_view picture;
    std::initializer_list<Text> achieved, failed;
};
/// By worldMission::.
constexpr Mission missions[] = {
    {},
    {"quantum", {secret_city_founded, secret_city_result}, {secret_city_failed, secret_city_progress}},
    {"moon",
     {defence_station_built, defence_station_result, defence_station_missiles_came},
     {defence_station_failed, defence_station_progress}},
    {"detect_life",
     {life_found, life_completed_space, life_completed_research, relations_improved},
     {life_not_found, life_progress}},
    {"ark", {peoples_united, union_brought_people, union_result, relations_improved}, {union_failed, union_progress}},
    {"alien_technology", {fusion_running, fusion_energy, fusion_result}, {fusion_failed, fusion_progress}},
    {"space_station",
     {arms_factory_built, arms_factory_result, arms_factory_missiles_came},
     {arms_factory_failed, arms_factory_progress}},
    {"human_genome", {desert_harvest, desert_agriculture, desert_civilians}, {desert_failed, desert_progress}},
    {"artificial_intelligence",
     {science_congress_closed, science_congress_result},
     {science_congress_failed, science_congress_progress}},
    {"ocean_treasures",
     {treasure_fleet_raised, your_treasury_has_gained},
     {treasure_fleet_failed, treasure_fleet_progress}},
    {"holy_artifacts",
     {trade_roads_open, trade_roads_merchants, trade_roads_income_risen, relations_improved},
     {trade_roads_failed, trade_roads_progress}},
    {"teleportation",
     {ocean_floor_controlled, ocean_floor_result, ocean_floor_income_risen},
     {ocean_floor_failed, ocean_floor_progress}},
    {"machines",
     {robot_factories_run, robot_factories_result, robot_factories_robots},
     {robot_factories_failed, robot_factories_progress}},
};

/// The world mission that a news type tells of, 0 for none.
int missionOf(int newsType)
{
    const int mission = newsType % failedMission;
    const bool known = (newsType / failedMission == 1 || newsType / failedMission == 2) &&
                       mission < static_cast<int>(std::size(missions));
    return known ? mission : 0;
}

std::string linesOf(std::initializer_list<Text> lines)
{
    std::string text;
    for (const Text line : lines)
        text += (text.empty() ? "" : "\n") + textOf(line) + (line == life_found ? "..." : "");
    return text;
}

constexpr Text unitNames[] = {Text::troops,
                              Text::apcs,
                              Text::tanks,
                              Text::artillery,
                              Text::anti_aircraft_units,
                              Text::jets,
                              Text::helicopters,
                              Text::warships,
                              Text::submarines,
                              Text::ballistic_missiles,
                              Text::interceptor_missiles};

/// Events from one news type to another: what stands before the amount and after it.
struct Event {
    int first, last;
    bool isLoss;
    Text before;
    int firstUnit = -1; ///< the events differ by the unit
    Text after = noText;
};
constexpr Event events[] = {
    {1001, 1001, false, Text::event_more_taxes, -1, Text::millions_of_dollars},
    {1002, 1002, true, Text::event_storm, -1, Text::millions_of_dollars},
    {1003, 1003, false, Text::event_debt_repaid, -1, Text::millions_of_dollars},
    {1004, 1004, true, Text::event_bank_rescued, -1, Text::millions_of_dollars},
    {1005, 1005, false, Text::event_civilians_came},
    {1006, 1006, true, Text::event_civilians_left},
    {1007, 1007, true, Text::event_disaster},
    {1008, 1008, false, Text::event_volunteers},
    {1009, 1009, true, Text::event_soldiers_left},
    {1010, 1010, true, Text::event_army_accident},
    {generalNews::civiliansJoinedRebels, generalNews::civiliansJoinedRebels, true, Text::event_rebels_joined},
    {1041, 1050, false, Text::event_delivery, 1},
    {1051, 1060, true, Text::event_weapons_accident, 1},
    {1063, 1073, true, Text::event_rebels_attacked, 0, Text::units_lost},
};

std::string eventText(const Event &event, int newsType, int newsData)
{
    if (event.after == Text::millions_of_dollars)
        return textOf(event.before) + " " + millions(currentTexts(), newsData);
    const std::string what = event.firstUnit < 0
                                 ? getFormatedAmount(newsData)
                                 : counted(textOf(unitNames[newsType - event.first + event.firstUnit]), newsData);
    const std::string text = textOf(event.before) + (event.before == Text::event_rebels_attacked ? "\n" : " ") + what;
    return event.after == noText ? text : text + " " + textOf(event.after);
}

const Event *eventOf(int newsType)
{
    const auto found = std::ranges::find_if(
        events, [&](const Event &event) { return newsType >= event.first && newsType <= event.last; });
    return found == std::end(events) ? nullptr : found;
}

} // namespace

std::string News::generalNewsText(int newsType, int newsData)
{
    if (const int mission = missionOf(newsType)) {
        if (newsType < achievedMission)
            return linesOf(missions[mission].failed);
        return linesOf(missions[mission].achieved) +
               (mission == worldMission::treasureFleet ? " " + millions(currentTexts(), newsData) : "");
    }
    const Event *event = eventOf(newsType);
    return event ? eventText(*event, newsType, newsData) : "";
}

bool News::isLoss(int newsType)
{
    const Event *event = eventOf(newsType);
    return event ? event->isLoss : missionOf(newsType) > 0 && newsType < achievedMission;
}

std::string News::generalNewsImage(int newsType)
{
    const int mission = missionOf(newsType);
    return drawable(mission ? "icon_mission_" + std::string(missions[mission].picture) : "news_general");
}
