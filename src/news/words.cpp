#include "news/words.h"

#include "platform/texts.h"
#include "rules/diplomacy.h"
#include "rules/operations.h"
#include "rules/spy.h"
#include "rules/votes.h"
#include "state/amounts.h"
#include "state/map.h"
#include "state/rows.h"

std::string selectedDifficultyText(int difficulty)
{
    constexpr Text names[] = {Text::difficulty_easy, Text::difficulty_normal, Text::difficulty_hard,
                              Text::difficulty_very_hard, Text::difficulty_impossible};
    return textOf(difficulty >= 1 && difficulty <= 5 ? names[difficulty - 1] : Text::choose_difficulty);
}

std::string selectedDifficultyImage(int difficulty)
{
    constexpr std::string_view names[] = {"flagleadergreen", "flagleadercyan", "flagleaderorange", "flagleaderred",
                                          "flagleaderblack"};
    return drawable(difficulty >= 1 && difficulty <= 5 ? names[difficulty - 1] : "game_difficulty");
}

namespace {

struct Mode {
    Text name;
    std::string_view sprite;
};
constexpr Mode modes[] = {
    {Text::choose_a_mode, "world_icon"},         {Text::classic, "icon_normal_mode"},
    {Text::scenario, "game_difficulty_risk"},    {Text::zombies, "icon_zombies_mode"},
    {Text::ufo_invasion, "icon_ufo_mode"},       {Text::arms_trade, "icon_ultimate_strategy_mode"},
    {Text::president, "icon_presidential_mode"}, {Text::spectator, "icon_spectator_mode"},
    {Text::equal_countries, "icon_risk_mode"},   {Text::sandbox, "icon_custom_mode"},
};
const Mode &modeData(int mode) { return modes[mode >= 1 && mode <= 9 ? mode : 0]; }

} // namespace

std::string selectedGameModeText(int mode) { return textOf(modeData(mode).name); }
std::string selectedGameModeImage(int mode) { return drawable(modeData(mode).sprite); }

std::string selectedGameScenarioText(int scenario, bool customScenarioSet)
{
    if (scenario >= 1 && scenario <= 28)
        return textOf(TextFamily::SCENARIO, scenario);
    switch (scenario) {
    case 0: return textOf(Text::none);
    case 29: return textOf(Text::outlast_every_rival);
    case customScenario:
        return textOf(customScenarioSet ? Text::custom_scenario_ready : Text::custom_scenario_not_set_up);
    default: return textOf(Text::choose_a_scenario);
    }
}

std::string selectedDiplomacyText(int action)
{
    return filled(textOf(diplomacyAction(action).text), {{"precentMoney", std::to_string(giftPercent(action))}});
}

std::string selectedDiplomacyImage(int action) { return drawable(diplomacyAction(action).picture); }

std::string CheckSpyMissionText(int mission) { return textOf(spyMission(mission).name); }
std::string CheckSpyMissionImage(int mission) { return drawable(spyMission(mission).picture); }

std::string warOperationTypeText(int operation) { return textOf(operationNumbered(operation).name); }
std::string warOperationTypeImage(int operation) { return drawable(operationNumbered(operation).picture); }

std::string resolutionText(int resolutionType) { return textOf(resolutionNumbered(resolutionType).name); }
std::string resolutionImage(int resolutionType) { return drawable(resolutionNumbered(resolutionType).picture); }

std::string proposalText(const TblUnitedNationsResolutions &resolution)
{
    return resolutionText(resolution.resolutionType) + " – " + Map::CountryText(countryAimedAt(resolution.targetID));
}

std::string proposerText(const TblUnitedNationsResolutions &resolution)
{
    return filled(textOf(Text::proposes), {{"countryName", Map::CountryText(resolution.senderID)}});
}

std::string lapseText(const TblUnitedNationsResolutions &resolution)
{
    const int months = resolution.resolutionTurnsLeft;
    return months > 1 ? filled(textOf(Text::resolution_lapses_later), {{"number", std::to_string(months)}})
                      : textOf(Text::resolution_awaits_your_vote);
}

std::string totalText(const ResolutionReport &report)
{
    if (report.total < 1)
        return "";
    return report.resolution.resolutionType == resolution::sendAid
               ? textOf(Text::economic_aid_sent) + " " + millions(currentTexts(), report.total)
               : textOf(Text::civilians_joined_rebels) + " " + getFormatedAmount(report.total);
}

/// "Peace treaty (level 9)", where the 9 never begins a line.
static std::string levelWithNumber(int level)
{
    std::string text = textOf(TextFamily::GAMEUPDATE, 2316 + level);
    if (const std::size_t space = text.rfind(' '); space != text.npos && space > text.find('('))
        text.replace(space, 1, "\u00A0");
    return text;
}

std::string DiplomacyLevelText(int relation)
{
    if (relation >= 1 && relation <= 10)
        return levelWithNumber(relation);
    if (relation >= 1000 && relation <= 1180)
        return filled(textOf(Text::conquered_by), {{"countryName", Map::OwnerCountryText(relation)}});
    return textOf(relation == loss::leaderKilled ? Text::lost_with_its_leader : Text::no_government);
}

std::string standingText(const World &world, int country)
{
    return Map::CountryText(country) + ": " + DiplomacyLevelText(relation(world, ownCountry(world).PlayerID, country));
}

std::string EconomyTradeLevelText(int relation)
{
    constexpr Text levels[] = {Text::very_heavy_trade_losses,
                               Text::heavy_trade_losses,
                               Text::trade_losses,
                               Text::no_trade,
                               Text::very_little_trade,
                               Text::little_trade,
                               Text::fair_trade,
                               Text::good_trade,
                               Text::strong_trade,
                               Text::very_strong_trade};
    if (relation >= level::war && relation <= level::alliance)
        return textOf(levels[relation - 1]);
    if (relation == level::itself)
        return textOf(Text::taxes);
    if (relation > 1000 && relation <= 1180)
        return filled(textOf(Text::conquered_by), {{"countryName", Map::CountryText(Map::ReverseOwnership(relation))}});
    return textOf(Text::no_government_to_trade_with);
}

std::string fallenText(const World &world, int country)
{
    const int own = relation(world, country, country);
    const bool stands = own == level::itself && countryOf(world, country).Civilians >= 1;
    return stands ? "" : DiplomacyLevelText(own);
}

std::string blockadeText(const World &world) { return textOf(Text::under_blockade) + blockadeAmongHumans(world); }

std::string blockadeAmongHumans(const World &world)
{
    return world.severalHumans() ? " " + textOf(Text::blockade_among_humans) : "";
}
