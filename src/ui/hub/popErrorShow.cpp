#include "ui/hub/popErrorShow.h"

#include "ui/framework/messages.h"

#include <utility>

void popErrorShow::redrawMessage(const Texts &texts)
{
    const int shown = game.message.generalErrorShow;
    popMessage = textOfMessage(texts, h, shown);
    title = texts[shown == message::weaponsBoughtAlready ? Text::arms_trade
                  : shown == message::electionWon        ? Text::election_won
                                                         : Text::for_your_attention];
    answerYes = texts[Text::close];
}

void popErrorShow::goBack()
{
    const To target = std::exchange(game.message, {}).redirectToScreen;
    if (target == To::showGamePoW) {
        h.PoWTypeShow = 1;
        h.HolderCountryID = h.OriginCountryID = 0;
    }
    open(target);
}

void popErrorShow::backKey()
{
    if (!isOutsideGame(game.message.redirectToScreen))
        game.message = {};
    PopUp::backKey();
}
