#include "ui/start/popExitGame.h"

#include "ui/framework/messages.h"

void popExitGame::redrawMessage(const Texts &texts)
{
    const std::string loss = game.isAtRisk()                    ? textOfMessage(texts, h, message::notSaved) + "\r\n"
                             : game.online.worldOnItsWay() != 0 ? texts[Text::turn_on_its_way] + "\r\n"
                                                                : "";
    back = texts[isFromGame() ? Text::map : Text::start_menu];
    title = texts[Text::quit_game];
    popMessage = loss + texts[Text::quit_the_game];
    answerNo = texts[Text::no];
    answerYes = texts[Text::yes];
    answerYes.setRole(loss.empty() ? Role::Text : Role::Danger);
}
