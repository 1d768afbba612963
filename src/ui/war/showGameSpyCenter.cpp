#include "ui/war/showGameSpyCenter.h"

#include "news/option_help.h"
#include "news/words.h"
#include "rules/spy_orders.h"
#include "state/map.h"
#include "ui/news/showGameNewsSpyResults.h"
#include "ui/war/showGameWarRoomBordersUAV.h"
#include "ui/war/spy_mission_row.h"

void showGameSpyCenter::activated()
{
    updateScreenLanguage();
    PlaySound("spyroom.ogg", true);
}

void showGameSpyCenter::redraw(const Texts &texts)
{
    const Country own = ownCountry(h);
    showLeader();
    title = texts[Text::spy_centre];
    showTreasury(texts);
    spy_commit_text = texts[Text::choose_spy_mission_and_target];
    menu = texts[Text::menu];
    SendMission = texts[Text::give_the_order];
    SendMission.setPicture("icon_spy");
    const Row mission = missionTile(texts), target = targetTile(texts);
    order.setRows({mission, target});
    const bool isComplete = h.selectedMission > 0 && (h.targetCountry > 0 || !target.visible);
    SendMission.setRole(isComplete ? Role::Next : Role::Text);
    explain(texts);
    showPlace(h.targetCountry > 0 ? h.targetCountry : own.PlayerID);
}

Row showGameSpyCenter::missionTile(const Texts &texts)
{
    Row row{.title = texts[Text::choose_mission],
            .pictures = {{.picture = CheckSpyMissionImage(0)}},
            .titleRole = Role::Next};
    if (h.selectedMission > 0) {
        row = spyMissionRow(texts, ownCountry(h), h.selectedMission);
        row.subject = texts[Text::espionage_mission];
    }
    row.press = [this] { leaveFor(To::menuSelectSpyMission); };
    return row;
}

Row showGameSpyCenter::targetTile(const Texts &texts)
{
    Row row{.title = texts[Text::choose_a_target],
            .pictures = {{.picture = "spy_target"}},
            .press = [this] { leaveFor(To::menuSelectCountry); },
            .titleRole = h.selectedMission > 0 ? Role::Next : Role::Text,
            .visible = h.selectedMission != mission::infiltrateRebels};
    if (h.targetCountry < 1)
        return row;
    row.title = Map::CountryText(h.targetCountry);
    row.subject = texts[Text::chosen_target];
    row.detail = DiplomacyLevelText(relation(h, ownCountry(h).PlayerID, h.targetCountry));
    row.pictures = {leaderOf(h.targetCountry)};
    row.titleRole = Role::Text;
    return row;
}

/// What the mission does, and the player's part in its chance.
void showGameSpyCenter::explain(const Texts &texts)
{
    const Country own = ownCountry(h);
    const int mission = h.selectedMission;
    std::vector<Row> lines;
    for (const Phrase &line : optionHelp(subject::spyMission, mission))
        lines.push_back({.title = line.say(texts, h)});
    // It may begin with the mission's own name.
    if (!lines.empty() && lines.front().title == CheckSpyMissionText(mission))
        lines.erase(lines.begin());
    explanation.setRows(std::move(lines));

    const auto skill = [&](Text name, std::string_view picture, int level, bool matters) {
        return Row{.title = texts[name],
                   .pictures = {{.picture = std::string(picture)}},
                   .cells = {{.value = texts[Text::level] + " " + std::to_string(level)}},
                   .visible = matters};
    };
    const bool isFlight = mission == mission::droneFlight;
    skills.setRows({
        skill(Text::espionage, "t_spy", own.TechEspionage,
              mission > 0 && !isFlight && mission != mission::launchSatellite),
        skill(Text::counter_espionage, "t_antispy", own.TechCounterEspionage, mission == mission::infiltrateRebels),
        skill(Text::drones, "t_uavs", own.TechUAVs, isFlight),
    });
}

void showGameSpyCenter::sendSpyMission()
{
    const SpyOrder order{ownCountry(h).PlayerID, h.targetCountry, h.selectedMission};
    if (const int refusal = whyNot(h, order))
        return openMessage(refusal, To::showGameSpyCenter);
    const SpyReport report = carryOut(h, order);
    if (order.mission == mission::droneFlight) {
        game.screens.get<showGameWarRoomBordersUAV>().tell(report);
        return leaveFor(To::showGameWarRoomBordersUAV);
    }
    game.screens.get<showGameNewsSpyResults>().tell(report);
    leaveFor(To::showGameNewsSpyResults);
}
