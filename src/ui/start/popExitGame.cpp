#include "ui/start/popExitGame.h"

void popExitGame::redrawMessage(const Texts &texts)
{
    back = texts[Text::start_menu];
    title = texts[Text::quit_game];
    popMessage = texts[Text::quit_the_game];
    answerNo = texts[Text::no];
    answerYes = texts[Text::yes];
    answerYes.setRole(Role::Text);
}
