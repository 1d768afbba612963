#include "ui/start/popFixGameData.h"

#include "turn/repair.h"

void popFixGameData::activated()
{
    if (repairGame(h))
        return open(To::popEnterGameMessage);
    PopUp::activated();
}

void popFixGameData::redrawMessage(const Texts &texts)
{
    back = texts[Text::settings];
    title = texts[Text::repair_game];
    popMessage = texts[Text::please_wait] + " " + texts[Text::no_action_needed];
    answerYes = texts[Text::go_on];
}
