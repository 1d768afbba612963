#include "ui/war/menuSelectSpyMission.h"

#include "rules/spy_orders.h"
#include "state/amounts.h"
#include "ui/war/spy_mission_row.h"

/// What the country lacks for the missions that are not among the options.
static std::string missingFor(const Texts &texts, const Country &country)
{
    std::string all;
    const auto add = [&](int mission, const std::string &lack) {
        all += (all.empty() ? "✕ " : "\n✕ ") + CheckSpyMissionText(mission) + " - " + lack;
    };
    const std::vector<int> offered = missionsOffered(country);
    if (!std::ranges::count(offered, mission::launchSatellite))
        add(mission::launchSatellite,
            country.TechSpace < levelForSatellites
                ? texts[Text::GAMEDETX572] + ": " + std::to_string(country.TechSpace) + " / " +
                      std::to_string(levelForSatellites)
                : texts[Text::GAMEDETX49] + ": " + millions(texts, CheckSpyMissionCost(mission::launchSatellite)));
    if (!std::ranges::count(offered, mission::droneFlight))
        add(mission::droneFlight, country.UAVs < 1 ? texts[Text::GAMEDETX580] + ": 0"
                                                   : texts[Text::GAMEDETX49] + ": " +
                                                         millions(texts, CheckSpyMissionCost(mission::droneFlight)));
    return all;
}

void menuSelectSpyMission::redrawOptions(const Texts &texts)
{
    h.getPlayingCountryData();
    title = texts[Text::choose_mission];
    subtitle = missingFor(texts, h.X);
    back = texts[Text::spy_center];
    std::vector<Row> rows;
    for (const int mission : missionsOffered(h.X)) {
        rows.push_back(spyMissionRow(texts, h.X, mission));
        rows.back().chosen = mission == h.selectedMission;
        rows.back().press = [this, mission] { selectSpyMission(mission); };
    }
    options.setRows(std::move(rows));
}

void menuSelectSpyMission::selectSpyMission(int mission)
{
    if (game.saves.PlayerSettings().gameHelp) {
        StopSound();
        return describe(subject::spyMission, mission);
    }
    h.selectedMission = mission;
    if (CheckSpyMissionCost(mission) > h.X.Money)
        return openMessage(message::notEnoughMoney, To::showGameSpyCenter);
    goBack();
}
