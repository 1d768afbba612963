#include "ui/multiplayer/popMultiplayerContactAllow.h"

#include "ui/multiplayer/menuSelectMultiplayerNotifications.h"
#include "ui/multiplayer/outcome.h"

static constexpr int mostAddresses = 4; // a visit

int &popMultiplayerContactAllow::sent()
{
    return game.screens.get<menuSelectMultiplayerNotifications>(To::menuSelectMultiplayerNotifications).addressesSent;
}

void popMultiplayerContactAllow::activated()
{
    input.setValue("");
    answerYes.enable(sent() < mostAddresses);
    message = textOf(Text::GAMEUPDATE1382);
    updateScreenLanguage();
}

void popMultiplayerContactAllow::redrawMessage(const Texts &texts)
{
    title = texts[Text::MULTIPL175] + (h.profile.playerContactAllow == 0 ? "" : ": " + h.profile.playerContactOption);
    popMessage = message;
    input = texts[Text::accountdata7];
    input.speak(texts[Text::MULTIPL211]);
    answerNo = texts[Text::close];
    answerYes = texts[Text::GAMEUPDATE1383];
}

Task popMultiplayerContactAllow::UpdateData()
{
    static const std::map<int, Phrase> outcomes = {
        {2, Text::accountdata15}, {4, Text::MULTIPL100}, {5, Text::GAMEUPDATE1380}};
    answerYes.disable();
    popMessage = textOf(Text::pass_turn12);
    const int answer = co_await game.online.PostGameMultiplayerNotificationsContactAllowStep1(input.value());
    sent() += answer != 0; // what didn't arrive doesn't count
    if (answer == 1) {
        goBack();
        co_return;
    }
    answerYes.enable(sent() < mostAddresses);
    message = outcomeText(answer, outcomes, currentTexts(), h);
    redrawNow();
}
