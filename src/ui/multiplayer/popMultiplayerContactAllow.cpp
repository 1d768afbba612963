#include "ui/multiplayer/popMultiplayerContactAllow.h"

#include "ui/multiplayer/menuSelectMultiplayerNotifications.h"
#include "ui/multiplayer/outcome.h"

static constexpr int mostAddresses = 4; // a visit

int &popMultiplayerContactAllow::sent() { return game.screens.get<menuSelectMultiplayerNotifications>().addressesSent; }

void popMultiplayerContactAllow::activated()
{
    input.setValue("");
    answerYes.enable(sent() < mostAddresses);
    message = textOf(Text::enter_email_for_notifications);
    Screen::activated();
}

void popMultiplayerContactAllow::redrawMessage(const Texts &texts)
{
    title =
        texts[Text::notifications] + (h.profile.playerContactAllow == 0 ? "" : ": " + h.profile.playerContactOption);
    popMessage = message;
    input = texts[Text::email_address];
    input.speak(texts[Text::email_address_for_notifications]);
    answerNo = texts[Text::close];
    answerYes = texts[Text::send_address];
}

Task popMultiplayerContactAllow::UpdateData()
{
    static const std::map<int, Phrase> outcomes = {
        {2, Text::check_the_email_address}, {4, Text::server_could_not_save}, {5, Text::confirm_your_email}};
    answerYes.disable();
    popMessage = textOf(Text::please_wait);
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
