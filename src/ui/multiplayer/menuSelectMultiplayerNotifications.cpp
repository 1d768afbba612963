#include "ui/multiplayer/menuSelectMultiplayerNotifications.h"

#include "state/names.h"

/// playerContactAllow: without an address, until it is confirmed, or one of the four options.
static constexpr int noAddress = 0, unconfirmed = 7;

void menuSelectMultiplayerNotifications::activated()
{
    isWaiting = false;
    if (opener == To::showGameMultiplayerOnlineSettings) {
        addressesSent = 0;
        hasAskedAgain = hasReloaded = false;
    }
    OptionMenu::activated();
}

void menuSelectMultiplayerNotifications::redrawOptions(const Texts &texts)
{
    const int allowed = h.profile.playerContactAllow;
    const bool canSetAddress = (allowed == noAddress || allowed == unconfirmed) && !hasAskedAgain;
    title = texts[Text::notifications];
    subtitle = isWaiting              ? texts[Text::please_wait]
               : allowed == noAddress ? texts[Text::set_email_first]
                                      : texts[Text::address] + " " + h.profile.playerContactOption;
    back = texts[Text::settings];

    std::vector<Row> rows;
    constexpr Text names[] = {Text::when_my_turn_starts, Text::when_a_message_comes, Text::turns_and_messages,
                              Text::no_notifications};
    for (const Text name : names) {
        const int option = static_cast<int>(rows.size()) + 1;
        rows.push_back({.title = texts[name],
                        .detail = option == allowed ? texts[Text::active] : "",
                        .press = [this, option] { selectedNotificationOption(option); },
                        .chosen = option == allowed});
    }
    rows.push_back({.title = texts[allowed == unconfirmed ? Text::change_email_address : Text::email_address],
                    .pictures = {{.picture = "icon_envelope"}},
                    .press = [this] { open(To::popMultiplayerContactAllow); },
                    .titleRole = allowed == noAddress ? Role::Next : Role::Text,
                    .visible = canSetAddress});
    rows.push_back(
        {.title = texts[Text::send_the_confirmation_again],
         .pictures = {{.picture = "icon_envelope_send"}},
         .press =
             [this] {
                 start(ask(game.online.PostGameMultiplayerNotificationsContactAllowStep1(h.profile.playerContactOption),
                           &hasAskedAgain));
             },
         .visible = canSetAddress && allowed == unconfirmed});
    rows.push_back({.title = texts[Text::reload],
                    .press = [this] { start(ask(game.online.PostGameMultiplayerConnect(), &hasReloaded, 3)); },
                    .visible = allowed == unconfirmed || (!canSetAddress && !hasReloaded)});
    rows.push_back({.title = texts[Text::information],
                    .pictures = {{.picture = "icon_question"}},
                    .press = [this] { describe(subject::onlineMessage, 0); },
                    .titleRole = Role::Link});
    for (Row &row : rows)
        row.enabled = !isWaiting;
    options.setRows(std::move(rows));
}

void menuSelectMultiplayerNotifications::selectedNotificationOption(int option)
{
    switch (h.profile.playerContactAllow) {
    case noAddress: return openMessage(message::needsEmailAddress, name());
    case unconfirmed: return openMessage(message::confirmEmailAddress, name());
    default: start(ask(game.online.PostGameMultiplayerNotificationsContactAllowStep2(option)));
    }
}

Task menuSelectMultiplayerNotifications::ask(Answer request, bool *onceAVisit, int lastSuccess)
{
    isWaiting = true;
    redrawNow();
    const int answer = co_await request;
    isWaiting = false;
    if (answer < 1 || answer > lastSuccess) {
        openRefusal(answer);
        co_return;
    }
    if (onceAVisit)
        *onceAVisit = true;
    redrawNow();
}
