#include "news/news.h"

#include "state/amounts.h"

namespace {

constexpr int failedMission = 100'000, achievedMission = 200'000;

using enum Text;

/// The twelve world missions, from 1: their picture, and the lines that tell of success and failure.
struct Mission {
    std::string_view picture;
    std::initializer_list<Text> achieved, failed;
};
constexpr Mission missions[] = {
    {},
    {"quantum", {GAMEUPDATE1451, GAMEUPDATE1452}, {GAMEUPDATE1485, GAMEUPDATE1486}},
    {"moon", {GAMEUPDATE1453, GAMEUPDATE1454, GAMEUPDATE1455}, {GAMEUPDATE1487, GAMEUPDATE1488}},
    {"detect_life", {GAMEUPDATE1456, GAMEUPDATE1457, GAMEUPDATE1458, GAMEUPDATE1459}, {GAMEUPDATE1489, GAMEUPDATE1490}},
    {"ark", {GAMEUPDATE1460, GAMEUPDATE1461, GAMEUPDATE1462, GAMEUPDATE1459}, {GAMEUPDATE1491, GAMEUPDATE1492}},
    {"alien_technology", {GAMEUPDATE1463, GAMEUPDATE1464, GAMEUPDATE1465}, {GAMEUPDATE1493, GAMEUPDATE1494}},
    {"space_station", {GAMEUPDATE1466, GAMEUPDATE1467, GAMEUPDATE1468}, {GAMEUPDATE1495, GAMEUPDATE1496}},
    {"human_genome", {GAMEUPDATE1469, GAMEUPDATE1470, GAMEUPDATE1471}, {GAMEUPDATE1497, GAMEUPDATE1498}},
    {"artificial_intelligence", {GAMEUPDATE1472, GAMEUPDATE1473}, {GAMEUPDATE1499, GAMEUPDATE1500}},
    {"ocean_treasures", {GAMEUPDATE1474, GAMEUPDATE1475}, {GAMEUPDATE1501, GAMEUPDATE1502}},
    {"holy_artifacts",
     {GAMEUPDATE1476, GAMEUPDATE1477, GAMEUPDATE1478, GAMEUPDATE1459},
     {GAMEUPDATE1503, GAMEUPDATE1504}},
    {"teleportation", {GAMEUPDATE1479, GAMEUPDATE1480, GAMEUPDATE1481}, {GAMEUPDATE1505, GAMEUPDATE1506}},
    {"machines", {GAMEUPDATE1482, GAMEUPDATE1483, GAMEUPDATE1484}, {GAMEUPDATE1507, GAMEUPDATE1508}},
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
        text += (text.empty() ? "" : "\n") + textOf(line) + (line == GAMEUPDATE1456 ? "..." : "");
    return text;
}

constexpr Text unitNames[] = {Text::GAMEDETX54, Text::GAMEDETX576, Text::GAMEDETX55, Text::GAMEDETX57,
                              Text::GAMEDETX56, Text::GAMEDETX58,  Text::GAMEDETX59, Text::GAMEDETX60,
                              Text::GAMEDETX61, Text::GAMEDETX62,  Text::GAMEDETX63};

/// Events from one news type to another: what stands before the amount and after it.
struct Event {
    int first, last;
    bool isLoss;
    Text before;
    int firstUnit = -1; ///< the events differ by the unit
    Text after = noText;
};
constexpr Event events[] = {
    {1001, 1001, false, Text::multiplayer486, -1, Text::millions_of_dollars},
    {1002, 1002, true, Text::multiplayer493, -1, Text::millions_of_dollars},
    {1003, 1003, false, Text::multiplayer487, -1, Text::millions_of_dollars},
    {1004, 1004, true, Text::multiplayer494, -1, Text::millions_of_dollars},
    {1005, 1005, false, Text::multiplayer488},
    {1006, 1006, true, Text::multiplayer495},
    {1007, 1007, true, Text::multiplayer496},
    {1008, 1008, false, Text::multiplayer489},
    {1009, 1009, true, Text::multiplayer497},
    {1010, 1010, true, Text::multiplayer498},
    {1061, 1061, true, Text::multiplayer492},
    {1041, 1050, false, Text::multiplayer491, 1},
    {1051, 1060, true, Text::multiplayer500, 1},
    {1063, 1073, true, Text::multiplayer539, 0, Text::multiplayer540},
};

std::string eventText(const Event &event, int newsType, int newsData)
{
    if (event.after == Text::millions_of_dollars)
        return textOf(event.before) + " " + millions(currentTexts(), newsData);
    const std::string amount = getFormatedAmount(newsData);
    std::string text = textOf(event.before) + (event.before == Text::multiplayer539 ? "\n" : " ") + amount;
    if (event.firstUnit >= 0)
        text += " " + textOf(unitNames[newsType - event.first + event.firstUnit]);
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
        constexpr int oceanTreasures = 9;
        if (newsType < achievedMission)
            return linesOf(missions[mission].failed);
        return linesOf(missions[mission].achieved) +
               (mission == oceanTreasures ? " " + millions(currentTexts(), newsData) : "");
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
