#include "ui/multiplayer/showGameMultiplayerOnlineGameLobby.h"

#include "news/words.h"
#include "state/functions.h"
#include "state/map.h"
#include "ui/framework/messages.h"
#include "ui/multiplayer/one_line.h"
#include "ui/multiplayer/showGameMultiplayerOnlineMessageSend.h"
#include "ui/multiplayer/world_facts.h"

#include <algorithm>

void showGameMultiplayerOnlineGameLobby::activated()
{
    h.typeOfGamePlaying = gameKind::online;
    h.messageScreenReturn = writtenFrom::onlineLobby;
    failure = message::none;
    PlaySound("waitsound8.ogg", true);
    Screen::activated();
    start(watch());
}

void showGameMultiplayerOnlineGameLobby::ask(Task question)
{
    stopTasks();
    status = textOf(Text::please_wait);
    status.setRole(Role::Text);
    reload.hide();
    start(std::move(question));
}

Task showGameMultiplayerOnlineGameLobby::watch()
{
    constexpr double betweenLooks = 10;
    if (game.online.worldOnItsWay() != 0)
        co_await game.online.turnOnItsWay();
    if (game.online.wasTurnRefused(h.onlineWorld.worldID)) {
        openMessage(message::turnRefused, name());
        co_return;
    }
    while (true) {
        int answer = co_await game.online.PostGameMultiplayerGetGameData(h.onlineWorld.worldID);
        if (const auto victory = untoldVictory(); victory && answer == 1) {
            co_await game.online.PostGameMultiplayerUpdatePlayerStatus(h.onlineWorld.worldID, victory->playerID,
                                                                       fate::winner, victory->conquests);
            answer = co_await game.online.PostGameMultiplayerGetGameData(h.onlineWorld.worldID);
        }
        failure = answer == 1 ? message::none : refusalMessage(answer);
        redrawNow();
        co_await seconds(betweenLooks);
    }
}

Task showGameMultiplayerOnlineGameLobby::startTurn(int slot)
{
    constexpr double patience = 5;
    std::vector<Row> rows = players.rows();
    rows[slot - 1].buttons[0].enabled = false; // another press would begin the wait anew
    players.setRows(std::move(rows));
    const Answer answer = game.online.PostGameMultiplayerGetGameData(h.onlineWorld.worldID);
    for (const double pressed = frames.time(); !answer.isHere() && frames.time() < pressed + patience;)
        co_await nextFrame();
    if (answer.await_resume() > 1 || !isOwn(slotToMove()))
        co_return ask(watch());
    game.online.beginTurn();
    leaveFor(To::popEnterGameMessage);
}

int showGameMultiplayerOnlineGameLobby::slotToMove() const
{
    const int slot = h.playerTurn;
    return slot >= 1 && slot <= h.playersPlaying && h.playerStatus[slot] == fate::playing ? slot : 0;
}

bool showGameMultiplayerOnlineGameLobby::isOver() const
{
    return std::ranges::any_of(h.playerStatus.values,
                               [](int status) { return status == fate::winner || status == fate::draw; });
}

std::optional<Multiplayer::Winner> showGameMultiplayerOnlineGameLobby::untoldVictory()
{
    const auto winner = isOver() ? std::nullopt : Multiplayer::checkWinningConditions(h);
    const bool tellsHimself = h.onlineWorld.worldWinConditions == Multiplayer::lastPlayerIn;
    return winner && (winner->playerID == h.uID || !tellsHimself) ? winner : std::nullopt;
}

void showGameMultiplayerOnlineGameLobby::check()
{
    if (failure == message::none && isOver())
        return open(To::showGameMultiplayerOnlineEndLobby);
    if (!game.platform.isScreenReaderOn()) // it would never stop talking
        showTimeLeft();
}

void showGameMultiplayerOnlineGameLobby::showTimeLeft()
{
    const std::chrono::seconds left = game.online.timeLeft();
    turnTime = textOf(Text::turn_time) + ": " + Multiplayer::selectedTurnTime(h.onlineWorld.worldTurnTime) + "\r\n" +
               Multiplayer::clockText(left);
    turnTime.setRole(left.count() > 0 ? Role::Text : Role::Danger);
}

void showGameMultiplayerOnlineGameLobby::redraw(const Texts &texts)
{
    title = texts[Text::online] + ": " + texts[Text::lobby];
    const int slot = slotToMove();
    title.speak(slot == 0 ? ""
                          : oneLine({title.text(), Map::CountryText(h.countrySelect[slot]), texts[Text::playing]}));
    subtitle = texts[Text::players_take_turns];
    back = texts[Text::online];
    status = statusText(texts);
    status.setRole(failure == message::none ? Role::Text : Role::Danger);
    reload = texts[Text::reload];
    reload.setRole(failure == message::none ? Role::Text : Role::Next);
    reload.show(failure != message::none || game.online.timeLeft().count() == 0);
    showTimeLeft();
    longestTurn = texts[Text::player_out_after] + ": " + Multiplayer::longestTurn(h.onlineWorld.worldTurnTime);

    newMessages = getFormatedAmount(h.totalMessagesShow);
    newMessages.setPicture("icon_envelope");
    newMessages.speak(texts[Text::all_messages] + ": " + getFormatedAmount(h.totalMessagesShow));
    const int ownSlot = Multiplayer::slotOfPlayer(h.onlineWorld, h.uID);
    const bool isDraw = Multiplayer::checkForDrawOption(h);
    ending = texts[isDraw ? Text::end_the_match : Text::surrender];
    ending.setRole(Role::Danger);
    ending.show((isDraw || (ownSlot >= 1 && h.playerStatus[ownSlot] == fate::playing)) && !untoldVictory());
    ending.enable(game.online.canBeginTurn());

    world.setRows(matchFacts(h));
    std::vector<Row> rows;
    for (int slot = 1; slot <= h.playersPlaying; ++slot)
        rows.push_back(rowOf(slot, texts));
    players.setRows(std::move(rows));
}

std::string showGameMultiplayerOnlineGameLobby::statusText(const Texts &texts) const
{
    if (failure != message::none)
        return textOfMessage(texts, h, failure);
    if (game.online.worldOnItsWay() != 0)
        return texts[Text::turn_on_its_way];
    const int slot = slotToMove();
    if (slot >= 1 && !isOwn(slot))
        return filled(texts[Text::waiting_for], {{"nickname", h.onlineWorld.slots[slot].nickname}});
    return slot >= 1 && h.repeatsMonth() ? texts[Text::second_turn] : "";
}

Row showGameMultiplayerOnlineGameLobby::rowOf(int slot, const Texts &texts)
{
    const HistorySlot &player = h.onlineWorld.slots[slot];
    const bool isIn = h.playerStatus[slot] == fate::playing, hasTurn = slot == slotToMove();
    const int skips = h.playerSkips[slot], country = h.countrySelect[slot];
    Row row{.title = Map::CountryText(country),
            .detail = texts[h.playerStatus[slot] == fate::outByServer ? Text::took_too_long
                            : !isIn                                   ? Text::out_of_the_game
                            : hasTurn                                 ? Text::playing
                                                                      : Text::waiting],
            .pictures = {leaderOf(country),
                         {.text = player.nickname,
                          .picture = Multiplayer::CountryFlagImageOnline(player.playerFromCountry),
                          .spoken = oneLine({texts[Text::nickname] + ": " + player.nickname,
                                             Multiplayer::CountryTextOnline(player.playerFromCountry)})}},
            .detailRole = !isIn     ? Role::Danger
                          : hasTurn ? Role::Good
                                    : Role::Caption,
            .marked = hasTurn};
    if (const std::string fallen = fallenText(h, country); !isIn && !fallen.empty())
        row.detail += "\n" + fallen;
    if (isIn && skips >= 1)
        row.detail += " · " + texts[Text::turns_missed] + ": " + std::to_string(skips);
    if (!isOwn(slot))
        row.pictures[1].press = [this, slot] {
            h.card = h.onlineWorld.slots[slot];
            open(To::popMultiplayerCheckPlayerInfo);
        };
    if (hasTurn && isOwn(slot))
        row.buttons = {{.text = texts[Text::start_turn],
                        .press = [this, slot] { ask(startTurn(slot)); },
                        .role = Role::Next,
                        .enabled = game.online.canBeginTurn()}};
    else if (isIn && !isOwn(slot))
        row.buttons = {{.picture = "icon_envelope_send",
                        .press = [this, slot] { sendMessagePlayer(slot); },
                        .spoken = texts[Text::send_message] + " " + texts[Text::message_to] + " " + player.nickname}};
    return row;
}

void showGameMultiplayerOnlineGameLobby::sendMessagePlayer(int slot)
{
    showGameMultiplayerOnlineMessageSend::address(h, slot);
    leaveFor(To::showGameMultiplayerOnlineMessageSend);
}

void showGameMultiplayerOnlineGameLobby::callForAnEnd()
{
    leaveFor(Multiplayer::checkForDrawOption(h) ? To::popMultiplayerCallDraw : To::popMultiplayerSurrender);
}
