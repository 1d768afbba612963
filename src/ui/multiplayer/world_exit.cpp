#include "ui/multiplayer/world_exit.h"

static const WorldExit exits[] = {
    {To::popMultiplayerDeleteWorld,
     &Online::PostGameMultiplayerDeleteWorld,
     Text::delete_it,
     Text::ask_to_delete_world,
     {{2, message::worldNotFound}, {3, message::worldNotYoursToDelete}, {5, message::notStoredByServer}},
     To::showGameStartMultiPlayerOnlineScreen},
    {To::popMultiplayerLeaveWorld,
     &Online::PostGameMultiplayerWorldLeave,
     Text::give_up_your_place,
     Text::ask_to_leave_world,
     {{2, message::tooLateToLeave}, {4, message::notStoredByServer}},
     To::showGameMultiplayerOnlineCountriesSelect},
};

void addWorldExits(Screens &screens)
{
    for (const WorldExit &way : exits)
        screens.add<WorldExitPopUp>(way.popUp, &way);
}

Task WorldExitPopUp::leave()
{
    answerYes.disable();
    const int answer = co_await (game.online.*way.request)(h.onlineWorld.worldID);
    if (answer == 1)
        open(To::showGameStartMultiPlayerOnlineScreen);
    else if (const auto refusal = way.refusals.find(answer); refusal != way.refusals.end())
        openMessage(refusal->second, way.afterRefusal);
    else
        openRefusal(answer);
}
