#include "ui/multiplayer/match_exit.h"

#include "online/match.h"

#include <algorithm>

static const MatchExit exits[] = {
    {To::popMultiplayerCallDraw,
     Text::end_the_match,
     {Text::ask_to_call_draw, " ", Text::draw_counts_for_all},
     fate::draw,
     To::showGameMultiplayerOnlineEndLobby},
    {To::popMultiplayerSurrender, Text::surrender, Text::ask_to_surrender, fate::out,
     To::showGameStartMultiPlayerOnlineScreen},
};

void addMatchExits(Screens &screens)
{
    for (const MatchExit &way : exits)
        screens.add<MatchExitPopUp>(way.popUp, &way);
}

Task MatchExitPopUp::leave()
{
    const int slot = Multiplayer::slotOfPlayer(h.onlineWorld, h.uID);
    if (slot == 0 || (way.status == fate::out && h.playerStatus[slot] != fate::playing))
        co_return;
    answerYes.disable();
    const int conquests =
        h.playerStatus[slot] == fate::playing ? Multiplayer::getEndGamePlayerData(h)[slot].conquests : 0;
    const int answer =
        co_await game.online.PostGameMultiplayerUpdatePlayerStatus(h.onlineWorld.worldID, h.uID, way.status, conquests);
    if (answer != 1) {
        openRefusal(answer);
        co_return;
    }
    if (way.status == fate::draw) {
        co_await game.online.PostGameMultiplayerGetGameData(h.onlineWorld.worldID); // as it stands for all
        std::ranges::fill(h.playerStatus.values, fate::draw);
    } else {
        h.playerStatus[slot] = way.status;
    }
    leaveFor(way.next);
}
