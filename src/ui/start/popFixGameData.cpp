#include "ui/start/popFixGameData.h"

#include "turn/repair.h"

void popFixGameData::redrawMessage(const Texts &texts)
{
    back = texts[Text::sandbox_1];
    title = texts[Text::fix_game_data1];
    popMessage = texts[Text::pass_turn12] + " " + texts[Text::pass_turn13];
    answerYes = texts[Text::MULTIPL22];
    if (repairGame(h))
        open(To::popEnterGameMessage);
}
