#include "ui/setup/showGameStartNewMultiplayer.h"

#include "news/words.h"

void showGameStartNewMultiplayer::created()
{
    h.selectedDifficultyDone = h.gameScenario = 0;
    h.custom = {};
}

void showGameStartNewMultiplayer::activated()
{
    readRules(gameKind::hotSeat);
    PlaySound("waitsound16.ogg", true);
    Screen::activated();
}

void showGameStartNewMultiplayer::redraw(const Texts &texts)
{
    h.getTokensInformation();
    SetupScreen::redraw(texts);
    title = texts[Text::hot_seat];
    showChoices({
        {"", counted(texts[Text::human_players], h.playersPlaying), "game_human_players", To::menuSelectHumanSelection,
         h.playersPlaying < 1},
        {"", counted(texts[Text::computer_countries], h.AIPlayersSelect), "game_computer_players",
         To::menuSelectHumanSelection},
        {texts[Text::difficulty], selectedDifficultyText(h.selectedDifficultyDone),
         selectedDifficultyImage(h.selectedDifficultyDone), To::menuSelectDifficulty, h.selectedDifficultyDone == 0},
        {texts[Text::scenario], selectedGameScenarioText(h.gameScenario, h.customScenarioSet != 0),
         "game_difficulty_risk", To::menuSelectScenario},
    });
}

/// The message that says what is missing or wrong; none when the game can start.
int showGameStartNewMultiplayer::missingChoice() const
{
    const int humans = h.playersPlaying, computers = h.AIPlayersSelect;
    if (humans < 1 || humans > 8 || computers < 1 || computers > countries - humans)
        return message::wrongNumberOfPlayers;
    return h.selectedDifficultyDone < 1 || h.selectedDifficultyDone > 5 ? message::chooseDifficulty : message::none;
}

void showGameStartNewMultiplayer::startGameClicked()
{
    h.selectedModeDone = h.gameScenario >= 1 ? mode::scenario : mode::classic;
    if (const int missing = missingChoice())
        return openMessage(missing, name());
    h.playersJoined = 0;
    h.db.emptyPlayersData();
    h.countrySelect = {};
    h.db.addHotSeatPlayersData({.hotSeatID = 1,
                                .playersPlaying = h.playersPlaying,
                                .playerTurn = 1,
                                .gameTurnNumber = 1,
                                .gameTurnTime = 1,
                                .gamePlayTime = 1});
    leaveFor(To::showGameMultiplayerCountriesSelect);
}
