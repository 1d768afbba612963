#include "ui/setup/showGameStartNewSinglePlayer.h"

#include "news/words.h"
#include "rules/game_modes.h"
#include "state/map.h"
#include "turn/new_game.h"
#include "ui/setup/rule_menu.h"

void showGameStartNewSinglePlayer::created()
{
    h.selectedCountryDone = h.selectedDifficultyDone = h.gameScenario = 0;
    h.custom = {};
}

void showGameStartNewSinglePlayer::activated()
{
    if (h.selectedDifficultyDone == 0)
        Q_EMIT fastScrollUp();
    readRules(gameKind::singlePlayer);
    PlaySound("waitsound14.ogg", true);
    updateScreenLanguage();
}

void showGameStartNewSinglePlayer::redraw(const Texts &texts)
{
    h.getTokensInformation();
    if (sumOfBudgets(h) == 0)
        divideBudget(h);
    SetupScreen::redraw(texts);
    title = texts[Text::new_game];
    if (const std::string sum = budgetsSoFar(texts, h); h.selectedModeDone == mode::sandbox && !sum.empty())
        subtitle = sum;
    back = texts[Text::single_player];
    std::vector<Choice> all = mainChoices(texts);
    for (const auto &more : {budgetChoices(texts), ruleChoices(texts)})
        all.insert(all.end(), more.begin(), more.end());
    showChoices(all);
}

std::vector<SetupScreen::Choice> showGameStartNewSinglePlayer::mainChoices(const Texts &texts) const
{
    const int country = h.selectedCountryDone, mode = h.selectedModeDone, difficulty = h.selectedDifficultyDone;
    const bool lacksScenario = h.gameScenario == 0 || (h.gameScenario == customScenario && h.customScenarioSet == 0);
    return {
        {texts[Text::country], country < 1 ? texts[Text::choose_a_country] : Map::CountryText(country),
         country < 1 ? "m_land" : Map::CountryLeaderImageSprite(country), To::menuSelectCountry, country < 1, true,
         country < 1 ? Picture::Icon : Picture::Portrait},
        {texts[Text::game_mode], selectedGameModeText(mode), selectedGameModeImage(mode), To::menuSelectMode,
         mode == 0},
        {texts[Text::difficulty], selectedDifficultyText(difficulty), selectedDifficultyImage(difficulty),
         To::menuSelectDifficulty, difficulty == 0, mode != mode::spectator},
        {texts[Text::scenario], selectedGameScenarioText(h.gameScenario, h.customScenarioSet != 0),
         "game_difficulty_risk", To::menuSelectScenario, lacksScenario, mode == mode::scenario},
        {texts[Text::computer_aggressiveness], Map::selectedAIAggressiveness(h.custom[setting::aggressiveness]),
         "icon_war", To::menuSelectAIAggressiveness, mode == mode::sandbox && h.custom[setting::aggressiveness] == 0,
         mode == mode::sandbox || mode == mode::spectator},
    };
}

std::vector<SetupScreen::Choice> showGameStartNewSinglePlayer::budgetChoices(const Texts &texts) const
{
    constexpr struct {
        Text name;
        To menu;
    } shares[] = {{Text::defence, To::menuSelectBudgetDefense},
                  {Text::economy, To::menuSelectBudgetEconomy},
                  {Text::technology, To::menuSelectBudgetTechnology},
                  {Text::diplomacy, To::menuSelectBudgetDiplomacy},
                  {Text::espionage, To::menuSelectBudgetSpy}};
    const bool allChosen = std::ranges::count(budgetsOf(h), 0) == 0;
    std::vector<Choice> all;
    for (std::size_t i = 0; i < std::size(shares); ++i) {
        const int share = budgetsOf(h)[i];
        const std::string name = texts[Text::computer_budget] + ": " + texts[shares[i].name];
        all.push_back({name, std::to_string(share) + "%", "game_budget", shares[i].menu,
                       allChosen ? sumOfBudgets(h) != 100 : share == 0, h.selectedModeDone == mode::sandbox});
    }
    return all;
}

std::vector<SetupScreen::Choice> showGameStartNewSinglePlayer::ruleChoices(const Texts &texts) const
{
    const bool isSandbox = h.selectedModeDone == mode::sandbox;
    const auto chosen = [&](int value, const std::string &nothing, Text first, Text second) {
        return value == 0 ? nothing : texts[value == 1 ? first : second];
    };
    return {
        {texts[Text::unlimited_money],
         chosen(h.custom[setting::unlimitedMoney], texts[Text::none], Text::every_country, Text::human_players_only),
         "m_money", To::menuSelectUnlimitedMoney, false, isSandbox},
        {texts[Text::warheads_of_all_kinds],
         chosen(h.custom[setting::massDestruction], texts[Text::choose_rule_for_warheads], Text::allowed, Text::banned),
         "war9", To::menuSelectRemoveWMD, false, isSandbox || h.selectedModeDone == mode::spectator},
        {texts[Text::united_nations],
         chosen(h.custom[setting::unitedNations], texts[Text::switch_on] + " " + texts[Text::united_nations],
                Text::switched_on, Text::switched_off),
         "icon_united_nations", To::menuSelectRemoveUnitedNations, false, isSandbox},
        {texts[Text::view], texts[Text::starting_forces], "menu_weapons", To::showGameWorldStatistics, false,
         canShowForces()},
    };
}

/// The message that says what is missing first on the page, or wrong; none when the game can start.
int showGameStartNewSinglePlayer::missingChoice() const
{
    if (!isCountry(h.selectedCountryDone))
        return message::chooseCountry;
    if (h.selectedModeDone != mode::spectator && (h.selectedDifficultyDone < 1 || h.selectedDifficultyDone > 5))
        return message::chooseDifficulty;
    if (h.selectedModeDone != mode::sandbox)
        return message::none;
    if (h.custom[setting::aggressiveness] < 1 || h.custom[setting::aggressiveness] > 7)
        return message::chooseAggressiveness;
    const bool areRight = std::ranges::count(budgetsOf(h), 0) == 0 && sumOfBudgets(h) == 100;
    return areRight ? message::none : message::wrongBudgets;
}

void showGameStartNewSinglePlayer::startGameClicked()
{
    if (const int missing = missingChoice())
        return openMessage(missing, name());
    setRulesOfMode(h);
    h.updateTokensInformation(); // the setup reads the scenario there
    if (h.selectedModeDone == mode::sandbox)
        h.updateSandBoxInformation(); // the shares that were filled in stand in no row yet
    h.db.emptyPlayersData();
    leaveFor(To::showGameStartNewLoading);
}
