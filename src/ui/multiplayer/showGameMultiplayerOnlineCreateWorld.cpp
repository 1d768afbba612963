#include "ui/multiplayer/showGameMultiplayerOnlineCreateWorld.h"

#include "online/titles.h"
#include "state/map.h"

void showGameMultiplayerOnlineCreateWorld::activated()
{
    if (opener == To::showGameStartMultiPlayerOnlineScreen || opener == To::showGameMultiplayerOnlineWorldsLobby)
        forgetChoices();
    startGame.enable();
    readRules(gameKind::online);
    PlaySound("waitsound13.ogg", true);
    Screen::activated();
}

/// The rules for computers, warheads and the United Nations stay: they are those of the last game.
void showGameMultiplayerOnlineCreateWorld::forgetChoices()
{
    static_cast<WorldSearch &>(h) = {}; // or the menus would search worlds
    h.playersPlaying = h.AIPlayersSelect = h.gameScenario = 0;
    h.selectedTurnTime = h.selectedWinConditions = 0;
    h.enterWorldPassword.clear();
}

void showGameMultiplayerOnlineCreateWorld::redraw(const Texts &texts)
{
    const auto chosen = [&](int rule, Text nothing, Text kept, Text removed) {
        return texts[rule == 0 ? nothing : rule == 1 ? kept : removed];
    };
    const int aggressiveness = h.custom[setting::aggressiveness];
    SetupScreen::redraw(texts);
    title = texts[Text::create_a_world];
    back = texts[Text::online];
    startGame = texts[Text::create_a_world];
    information = texts[Text::information];
    information.show();
    showChoices({
        {"", counted(texts[Text::human_players], h.playersPlaying), "game_human_players", To::menuSelectHumanSelection,
         h.playersPlaying < 1},
        {"", counted(texts[Text::computer_countries], h.AIPlayersSelect), "game_computer_players",
         To::menuSelectHumanSelection},
        {texts[Text::computer_aggressiveness], Map::selectedAIAggressiveness(aggressiveness), "icon_war",
         To::menuSelectAIAggressiveness, aggressiveness == 0},
        {texts[Text::turn_time], Multiplayer::selectedTurnTime(h.selectedTurnTime), "menu_pass_turn",
         To::menuSelectMultiplayerTurnTime, h.selectedTurnTime == 0},
        {texts[Text::win_condition], Multiplayer::selectedWinConditions(h.selectedWinConditions), "menu_achievements",
         To::menuSelectMultiplayerWinConditions, h.selectedWinConditions == 0},
        {texts[Text::warheads_of_all_kinds],
         chosen(h.custom[setting::massDestruction], Text::warheads_of_all_kinds, Text::allowed, Text::banned), "war9",
         To::menuSelectRemoveWMD},
        {texts[Text::united_nations],
         chosen(h.custom[setting::unitedNations], Text::united_nations, Text::switched_on, Text::switched_off),
         "icon_united_nations", To::menuSelectRemoveUnitedNations},
        {texts[Text::password], texts[h.enterWorldPassword.empty() ? Text::password : Text::switched_on], "t_safebank",
         To::popMultiplayerSetWorldPassword},
    });
}

/// The message that says what is missing or wrong; none when the world can be created.
int showGameMultiplayerOnlineCreateWorld::missingChoice() const
{
    const int humans = h.playersPlaying, computers = h.AIPlayersSelect;
    const auto isOneOf = [](int choice, int most) { return choice >= 1 && choice <= most; };
    if (!isOneOf(humans, 8) || !isOneOf(computers, countries - humans))
        return message::wrongNumberOfPlayers;
    if (!isOneOf(h.custom[setting::aggressiveness], 6))
        return message::chooseAggressiveness;
    if (!isOneOf(h.selectedTurnTime, 17))
        return message::chooseTurnTime;
    if (!isOneOf(h.selectedWinConditions, 15))
        return message::chooseWinCondition;
    if (h.custom[setting::massDestruction] > 2)
        return message::chooseWarheadRule;
    return h.custom[setting::unitedNations] > 2 ? message::chooseUnitedNationsRule : message::none;
}

void showGameMultiplayerOnlineCreateWorld::startGameClicked()
{
    if (const int missing = missingChoice())
        return openMessage(missing, name());
    start(createWorld());
}

Task showGameMultiplayerOnlineCreateWorld::createWorld()
{
    startGame.disable();
    subtitle = textOf(Text::please_wait);
    const NewWorld world{.humanPlayers = h.playersPlaying,
                         .AIPlayers = h.AIPlayersSelect,
                         .AIAggressiveness = h.custom[setting::aggressiveness],
                         .turnTime = h.selectedTurnTime,
                         .scenario = h.gameScenario,
                         .winConditions = h.selectedWinConditions,
                         .removeWMD = h.custom[setting::massDestruction],
                         .removeUnitedNations = h.custom[setting::unitedNations],
                         .password = h.enterWorldPassword};
    const int answer = co_await game.online.PostGameMultiplayerCreateWorld(world);
    if (answer == 1)
        open(To::showGameMultiplayerOnlineCountriesSelect);
    else
        openRefusal(answer, {{8, message::threeWorldsAlready},
                             {10, message::notStoredByServer},
                             {11, message::worldNotCreated},
                             {12, message::reputationTooPoor}});
}
