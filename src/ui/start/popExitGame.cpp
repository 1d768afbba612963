#include "ui/start/popExitGame.h"

void popExitGame::redrawMessage(const Texts &texts)
{
    back = texts[Text::start_menu];
    title = texts[Text::MULTIPL92];
    popMessage = texts[Text::MULTIPL91];
    answerNo = texts[Text::MULTIPL94];
    answerYes = texts[Text::MULTIPL93];
    answerYes.setRole(Role::Text);
}
