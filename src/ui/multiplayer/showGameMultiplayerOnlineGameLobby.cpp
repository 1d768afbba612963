#include "ui/multiplayer/showGameMultiplayerOnlineGameLobby.h"

#include "online/match.h"
#include "state/functions.h"
#include "state/map.h"
#include "ui/framework/messages.h"
#include "ui/multiplayer/match_facts.h"
#include "ui/multiplayer/showGameMultiplayerOnlineMessageSend.h"

#include <algorithm>

void showGameMultiplayerOnlineGameLobby::activated()
{
    Q_EMIT fastScrollUp();
    h.typeOfGamePlaying = gameKind::online;
    h.messageScreenReturn = writtenFrom::onlineLobby;
    state = State::waiting;
    failure = message::none;
    restartClock();
    PlaySound("waitsound8.ogg", true);
    updateScreenLanguage();
    if (game.online.worldOnItsWay() != 0 || secondsLeft <= 0)
        lookNow();
    else
        start(watchOthers());
}

void showGameMultiplayerOnlineGameLobby::lookNow()
{
    stopTasks();
    start(update());
}

Task showGameMultiplayerOnlineGameLobby::update()
{
    if (game.online.worldOnItsWay() != 0) {
        state = State::sending;
        redrawNow();
        co_await game.online.turnOnItsWay();
    }
    state = State::loading;
    redrawNow();
    const int answer = co_await game.online.PostGameMultiplayerGetGameData(h.world.worldID);
    state = State::waiting;
    takeAnswer(answer);
    start(watchOthers());
}

Task showGameMultiplayerOnlineGameLobby::watchOthers()
{
    constexpr double betweenLooks = 10;
    while (failure != message::none || !isOwn(slotToMove())) {
        co_await seconds(betweenLooks);
        const int answer = co_await game.online.PostGameMultiplayerGetGameData(h.world.worldID);
        takeAnswer(answer);
    }
}

void showGameMultiplayerOnlineGameLobby::takeAnswer(int answer)
{
    failure = answer == 1 ? message::none : refusalMessage(answer);
    if (answer == 1)
        restartClock();
    redrawNow();
}

int showGameMultiplayerOnlineGameLobby::slotToMove() const
{
    const int slot = h.playerTurn;
    return slot >= 1 && slot <= h.playersPlaying && h.playerStatus[slot] == fate::playing ? slot : 0;
}

void showGameMultiplayerOnlineGameLobby::check()
{
    const auto isOver = [](int status) { return status == fate::winner || status == fate::draw; };
    if (state == State::waiting && failure == message::none && std::ranges::any_of(h.playerStatus.values, isOver))
        return open(To::showGameMultiplayerOnlineEndLobby);
    if (game.platform.isScreenReaderOn())
        return; // it would never stop talking
    secondsLeft = std::max(0.f, secondsLeft - static_cast<float>(game.frames.frameTime() * 1.1));
    showTimeLeft();
}

void showGameMultiplayerOnlineGameLobby::restartClock()
{
    constexpr i64 longestTurn = 7 * 24 * 60 * 60;
    secondsLeft = static_cast<float>(std::clamp<i64>(h.gamePlayTime, 0, longestTurn));
}

void showGameMultiplayerOnlineGameLobby::showTimeLeft()
{
    constexpr int minute = 60, hour = 60 * minute, day = 24 * hour;
    const int left = static_cast<int>(secondsLeft) % day;
    const auto twoDigits = [](int number) { return (number < 10 ? "0" : "") + std::to_string(number); };
    turnTime = textOf(Text::MULTIPL11) + ": " + Multiplayer::selectedTurnTime(h.world.worldTurnTime) + "\r\n" +
               twoDigits(left / hour) + ":" + twoDigits(left % hour / minute) + ":" + twoDigits(left % minute);
    reload.show(state == State::waiting && (secondsLeft <= 0 || failure != message::none));
}

void showGameMultiplayerOnlineGameLobby::redraw(const Texts &texts)
{
    title = texts[Text::GAMEUPDATE1272] + ": " + texts[Text::MULTIPL129];
    subtitle = texts[Text::MULTIPL130];
    back = texts[Text::GAMEUPDATE1272];
    status = statusText(texts);
    status.setRole(failure == message::none ? Role::Text : Role::Danger);
    reload = texts[Text::MULTIPL173];
    reload.setRole(failure == message::none ? Role::Text : Role::Next);
    showTimeLeft();

    newMessages = getFormatedAmount(h.totalMessagesShow);
    newMessages.setPicture("icon_envelope");
    newMessages.speak(texts[Text::GAMEUPDATE1387] + ": " + getFormatedAmount(h.totalMessagesShow));
    const int ownSlot = Multiplayer::slotOfPlayer(h.world, h.uID);
    const bool isDraw = Multiplayer::checkForDrawOption(h);
    ending = texts[isDraw ? Text::GAMEUPDATE1392 : Text::DIPLOMACYMESSAGE59];
    ending.setRole(Role::Danger);
    ending.show(isDraw || (ownSlot >= 1 && h.playerStatus[ownSlot] == fate::playing));
    ending.enable(state == State::waiting);

    world.setRows(matchFacts(h, texts));
    std::vector<Row> rows;
    for (int slot = 1; slot <= h.playersPlaying; ++slot)
        rows.push_back(rowOf(slot, texts));
    players.setRows(std::move(rows));
}

std::string showGameMultiplayerOnlineGameLobby::statusText(const Texts &texts) const
{
    if (const Phrase *why = textOfMessage(failure))
        return why->say(texts, h);
    const int slot = slotToMove();
    return state == State::sending    ? texts[Text::turn_on_its_way]
           : state == State::loading  ? texts[Text::pass_turn12]
           : slot == 0 || isOwn(slot) ? ""
                                      : filled(texts[Text::waiting_for], {{"nickname", h.world.slots[slot].nickname}});
}

Row showGameMultiplayerOnlineGameLobby::rowOf(int slot, const Texts &texts)
{
    const HistorySlot &player = h.world.slots[slot];
    const bool isIn = h.playerStatus[slot] == fate::playing, hasTurn = slot == slotToMove();
    const int skips = h.playerSkips[slot], country = h.countrySelect[slot];
    Row row{.title = Map::CountryText(country),
            .detail = texts[!isIn     ? Text::spy_actionnews2_9
                            : hasTurn ? Text::MULTIPL132
                                      : Text::MULTIPL133],
            .pictures = {{.picture = Map::CountryLeaderImageSprite(country), .kind = Picture::Portrait},
                         {.text = player.nickname,
                          .picture = Multiplayer::CountryFlagImageOnline(player.playerFromCountry),
                          .spoken = texts[Text::MULTIPL193] + ": " + player.nickname + " - " +
                                    Multiplayer::CountryTextOnline(player.playerFromCountry)}},
            .detailRole = !isIn     ? Role::Danger
                          : hasTurn ? Role::Good
                                    : Role::Caption,
            .chosen = hasTurn};
    if (isIn && skips >= 1)
        row.detail += " · " + texts[Text::MULTIPL184] + ": " + std::to_string(skips);
    if (!isOwn(slot))
        row.pictures[1].press = [this, slot] {
            h.card = h.world.slots[slot];
            open(To::popMultiplayerCheckPlayerInfo);
        };
    if (hasTurn && isOwn(slot))
        row.buttons = {{.text = texts[Text::MULTIPL135],
                        .press =
                            [this] {
                                game.online.beginTurn();
                                leaveFor(To::popEnterGameMessage);
                            },
                        .role = Role::Next,
                        .enabled = state == State::waiting && failure == message::none}};
    else if (isIn && !isOwn(slot))
        row.buttons = {{.picture = "icon_envelope_send",
                        .press = [this, slot] { sendMessagePlayer(slot); },
                        .spoken = texts[Text::MULTIPL140] + " " + texts[Text::MULTIPL148] + " " + player.nickname}};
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
