#include "news/news.h"

#include "platform/texts.h"
#include "state/functions.h"

namespace {

constexpr int failedMission = 100'000, achievedMission = 200'000;

/// The twelve world missions, from 1: their picture, and the lines that tell of the success.
struct Mission {
    std::string_view picture;
    int firstLine, lastLine;
    bool endsInPraise = false;
};
constexpr Mission missions[] = {
    {},
    {"quantum", 1451, 1452},
    {"moon", 1453, 1455},
    {"detect_life", 1456, 1458, true},
    {"ark", 1460, 1462, true},
    {"alien_technology", 1463, 1465},
    {"space_station", 1466, 1468},
    {"human_genome", 1469, 1471},
    {"artificial_intelligence", 1472, 1473},
    {"ocean_treasures", 1474, 1475},
    {"holy_artifacts", 1476, 1478, true},
    {"teleportation", 1479, 1481},
    {"machines", 1482, 1484},
};

/// The world mission that a news type tells of, 0 for none.
int missionOf(int newsType)
{
    const int mission = newsType % failedMission;
    const bool known = (newsType / failedMission == 1 || newsType / failedMission == 2) &&
                       mission < static_cast<int>(std::size(missions));
    return known ? mission : 0;
}

std::string line(int number) { return textOf(TextFamily::GAMEUPDATE, number); }

std::string achievedText(int mission, const std::string &amount)
{
    const Mission &data = missions[mission];
    std::string text = line(data.firstLine) + (mission == 3 ? "..." : "");
    for (int number = data.firstLine + 1; number <= data.lastLine; ++number)
        text += "\n" + line(number);
    if (data.endsInPraise)
        text += "\n" + line(1459);
    if (mission == 9)
        text += " $" + amount + " " + textOf(Text::million);
    return text;
}

constexpr Text units[] = {Text::GAMEDETX54, Text::GAMEDETX576, Text::GAMEDETX55, Text::GAMEDETX57,
                          Text::GAMEDETX56, Text::GAMEDETX58,  Text::GAMEDETX59, Text::GAMEDETX60,
                          Text::GAMEDETX61, Text::GAMEDETX62,  Text::GAMEDETX63};

/// Events from one news type to another: what stands before the amount and after it.
struct Event {
    int first, last;
    Text before;
    int firstUnit = -1; ///< the events differ by the unit
    Text after = noText;
};
constexpr Event events[] = {
    {1001, 1001, Text::multiplayer486, -1, Text::million},
    {1002, 1002, Text::multiplayer493, -1, Text::million},
    {1003, 1003, Text::multiplayer487, -1, Text::million},
    {1004, 1004, Text::multiplayer494, -1, Text::million},
    {1005, 1005, Text::multiplayer488},
    {1006, 1006, Text::multiplayer495},
    {1007, 1007, Text::multiplayer496},
    {1008, 1008, Text::multiplayer489},
    {1009, 1009, Text::multiplayer497},
    {1010, 1010, Text::multiplayer498},
    {1061, 1061, Text::multiplayer492},
    {1041, 1050, Text::multiplayer491, 1},
    {1051, 1060, Text::multiplayer500, 1},
    {1063, 1073, Text::multiplayer539, 0, Text::multiplayer540},
};

std::string eventText(const Event &event, int newsType, const std::string &amount)
{
    const std::string_view between = event.before == Text::multiplayer539 ? "\n"
                                     : event.after == Text::million       ? " $"
                                                                          : " ";
    std::string text = textOf(event.before).append(between) + amount;
    if (event.firstUnit >= 0)
        text += " " + textOf(units[newsType - event.first + event.firstUnit]);
    return event.after == noText ? text : text + " " + textOf(event.after);
}

} // namespace

std::string News::generalNewsText(int newsType, int newsData)
{
    const std::string amount = getFormatedAmount(newsData);
    if (const int mission = missionOf(newsType))
        return newsType > achievedMission ? achievedText(mission, amount)
                                          : line(1483 + 2 * mission) + "\n" + line(1484 + 2 * mission);
    const auto found = std::ranges::find_if(
        events, [&](const Event &event) { return newsType >= event.first && newsType <= event.last; });
    return found == std::end(events) ? "" : eventText(*found, newsType, amount);
}

std::string News::generalNewsImage(int newsType)
{
    const int mission = missionOf(newsType);
    return drawable(mission ? "icon_mission_" + std::string(missions[mission].picture) : "news_general");
}
