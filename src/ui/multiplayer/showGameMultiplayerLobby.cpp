#include "ui/multiplayer/showGameMultiplayerLobby.h"

#include "news/words.h"
#include "rules/player.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/rows.h"
#include "ui/multiplayer/one_line.h"
#include "ui/multiplayer/showGameMultiplayerMessages.h"

void showGameMultiplayerLobby::activated()
{
    h.typeOfGamePlaying = gameKind::hotSeat;
    PlaySound("waitsound15.ogg", true);
    Screen::activated();
}

bool showGameMultiplayerLobby::isAnybodyPlaying() const
{
    const auto first = h.playerStatus.values.begin() + 1, last = first + h.playersPlaying;
    return std::find(first, last, fate::playing) != last;
}

/// Whoever loses his country in his own turn is marked as out only when it passes.
bool showGameMultiplayerLobby::hasFallen(int slot) const
{
    const TblCountry *country = h.db.getPlayerDataID(h.countrySelect[slot]);
    return h.playerStatus[slot] != 0 || (country && country->PlayerData[cell::Civilians] < 1);
}

/// The turn of a player who is out passes by itself, as long as anybody is left to play.
void showGameMultiplayerLobby::check()
{
    if (isAnybodyPlaying() && hasFallen(h.playerTurn))
        open(To::showGamePassTurn);
}

void showGameMultiplayerLobby::redraw(const Texts &texts)
{
    h.getTblHotSeatPlayersData();
    const bool isOver = !isAnybodyPlaying();
    title = isOver ? texts[Text::the_game_is_over] : texts[Text::multiplayer] + ": " + texts[Text::lobby];
    title.speak(
        isOver ? "" : oneLine({title.text(), Map::CountryText(h.countrySelect[h.playerTurn]), texts[Text::playing]}));
    subtitle = isOver ? "" : texts[Text::players_take_turns];
    back = isOver ? "" : texts[Text::start_menu];
    startMenu = texts[Text::start_menu];
    startMenu.setRole(Role::Next);
    startMenu.show(isOver);
    gameInformation.setRows({figureRow(Text::month, h.gameTurnNumber), figureRow(Text::human_players, h.playersPlaying),
                             figureRow(Text::computer_countries, countries - h.playersPlaying)});
    readMessages = texts[Text::messages_for_you] + ": " +
                   getFormatedAmount(h.db.checkHotSeatMessagesTable(getHumanPlayerNumber(h)));
    readMessages.setPicture("icon_envelope");
    readMessages.show(!isOver);

    // Whoever is to take the device stands first, then those who follow.
    std::vector<Row> rows;
    for (int next = 0; next < h.playersPlaying; ++next)
        rows.push_back(rowOf((h.playerTurn - 1 + next) % h.playersPlaying + 1, texts));
    players.setRows(std::move(rows));
}

Row showGameMultiplayerLobby::rowOf(int slot, const Texts &texts)
{
    const int country = h.countrySelect[slot];
    Row row{.title = Map::CountryText(country),
            .subject = filled(texts[Text::player_number], {{"number", std::to_string(slot)}}),
            .pictures = {leaderOf(country)}};
    if (h.playerStatus[slot] != 0) {
        const std::string fallen = fallenText(h, country);
        row.detail = texts[Text::out_of_the_game] + (fallen.empty() ? "" : "\n" + fallen);
        row.detailRole = Role::Danger;
        row.enabled = false;
    } else if (slot == h.playerTurn) {
        row.detail = texts[Text::playing];
        row.detailRole = Role::Good;
        row.marked = true;
        row.buttons = {{.text = texts[Text::start_turn],
                        .press = [this] { leaveFor(To::popEnterGameMessage); },
                        .role = Role::Next}};
    } else {
        row.detail = texts[Text::waiting];
        row.buttons = {{.text = texts[Text::send_message],
                        .picture = "icon_envelope_send",
                        .press = [this, slot] { sendMessagePlayer(slot); },
                        .spoken = texts[Text::send_message] + " " + texts[Text::message_to] + " " + row.title}};
    }
    return row;
}

void showGameMultiplayerLobby::sendMessagePlayer(int slot)
{
    showGameMultiplayerMessages::address(h, slot);
    leaveFor(To::showGameMultiplayerMessages);
}

void showGameMultiplayerLobby::checkMessagesDone()
{
    if (h.db.checkHotSeatMessagesTable(getHumanPlayerNumber(h)) == 0)
        return openMessage(message::noMessages, name());
    sendMessagePlayer(0);
}
