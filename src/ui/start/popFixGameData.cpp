#include "ui/start/popFixGameData.h"

#include "turn/repair.h"

void popFixGameData::redrawMessage(const Texts &texts)
{
    back = texts[Text::settings];
    title = texts[Text::repair_game];
    popMessage = texts[Text::about_withdrawing_from_all];
    answerNo = texts[Text::no];
    answerYes = texts[Text::yes];
    answerYes.setRole(Role::Danger);
}

void popFixGameData::clickYes()
{
    if (repairGame(h))
        return open(To::popEnterGameMessage);
    goBack();
}
