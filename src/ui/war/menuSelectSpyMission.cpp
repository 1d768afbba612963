#include "ui/war/menuSelectSpyMission.h"

#include "rules/spy_orders.h"
#include "state/amounts.h"
#include "ui/war/spy_mission_row.h"

/// What the country lacks for a mission that isn't offered; the price is seen beside it.
static std::string missingFor(const Texts &texts, const Country &country, int mission)
{
    if (mission == mission::launchSatellite && country.TechSpace < levelForSatellites)
        return texts[Text::space] + ": " + std::to_string(country.TechSpace) + " / " +
               std::to_string(levelForSatellites);
    return mission == mission::droneFlight && country.UAVs < 1 ? texts[Text::drones] + ": 0" : "";
}

void menuSelectSpyMission::redrawOptions(const Texts &texts)
{
    const Country own = ownCountry(h);
    title = texts[Text::choose_mission];
    back = texts[Text::spy_centre];
    std::vector<Row> rows;
    for (const SpyMission &mission : allMissions()) {
        Row row = spyMissionRow(texts, own, mission.id);
        row.detail = missingFor(texts, own, mission.id);
        row.press = [this, id = mission.id] { selectSpyMission(id); };
        row.chosen = mission.id == h.selectedMission;
        row.enabled = isOffered(own, mission);
        rows.push_back(std::move(row));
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
    if (CheckSpyMissionCost(mission) > ownCountry(h).Money)
        return openMessage(message::notEnoughMoney, To::showGameSpyCenter);
    goBack();
}
