#include "ui/market/showGameWorldMissions.h"

#include "rules/world_missions.h"
#include "state/amounts.h"

#include <utility>

void showGameWorldMissions::activated()
{
    PlaySound("z_factories.ogg", true);
    addMissingWorldMissions(h);
    updateScreenLanguage();
}

void showGameWorldMissions::check()
{
    if (isActive() && std::exchange(updateScreen, false))
        redrawNow();
}

void showGameWorldMissions::redraw(const Texts &texts)
{
    const TblWorldMissions own = missionsOf(h, ownCountry(h).PlayerID);
    title = texts[Text::world_missions];
    subtitle = texts[Text::one_world_mission_at_a_time];
    jump.speak(texts[Text::jump_to_end_of_list]);
    imageViewHelp.setPicture("icon_question");
    imageViewHelp.speak(texts[Text::spoken_information]);
    menu = texts[Text::menu];
    std::vector<Row> rows;
    for (int mission = 1; mission <= worldMissions; ++mission)
        rows.push_back(missionRow(texts, own, mission));
    missions.setRows(std::move(rows));
}

static std::vector<Sign> costs(const Texts &texts, const WorldMission &mission)
{
    const std::string money = millions(texts, mission.money);
    std::vector<Sign> signs = {{.text = money, .picture = "m_money", .spoken = texts[Text::cost] + " " + money}};
    const auto people = [&](int number, const char *picture, Text name) {
        const std::string figure = getFormatedAmount(number);
        if (number > 0)
            signs.push_back({.text = figure, .picture = picture, .spoken = texts[name] + " " + figure});
    };
    people(mission.civilians, "menu_people", Text::civilians);
    people(mission.troops, "u_troops", Text::troops);
    return signs;
}

Row showGameWorldMissions::missionRow(const Texts &texts, const TblWorldMissions &own, int number)
{
    const WorldMission &mission = worldMissionNumbered(number);
    const int progress = own.missionCompleted[number];
    const bool isRunning = own.missionSelected == number, isDone = own.missionStatus[number] != 0;
    std::string rewards;
    for (const Text reward : mission.rewards)
        if (reward != noText)
            rewards += (rewards.empty() ? "" : " ") + texts[reward];
    return {.title = texts[mission.name],
            .detail = rewards,
            .subject = isRunning ? texts[Text::active]
                       : isDone  ? "✓ " + texts[Text::completed]
                                 : "",
            .pictures = {{.picture = "mission" + std::to_string(number) + "_still", .kind = Picture::Scene}},
            .cells = {{.label = texts[Text::progress],
                       .value = getFormatedAmount(progress) + " / " + getFormatedAmount(mission.target)}},
            .signs = costs(texts, mission),
            .press = [this, number] { selectMission(number); },
            .share = isDone ? 1 : std::min(1., static_cast<double>(progress) / mission.target),
            .marked = isRunning,
            .enabled = own.missionSelected == 0 && !isDone};
}

void showGameWorldMissions::selectMission(int selectedMission)
{
    StopSound();
    const WorldMissionOrder order{ownCountry(h).PlayerID, selectedMission};
    if (const int refusal = whyNot(h, order))
        return openMessage(refusal, To::showGameWorldMissions);
    carryOut(h, order);
    updateScreen = true;
}

void showGameWorldMissions::openOptionInformation()
{
    StopSound();
    describe(subject::worldMissions, 0);
}
