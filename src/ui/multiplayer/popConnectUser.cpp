#include "ui/multiplayer/popConnectUser.h"

#include "ui/multiplayer/outcome.h"

#include <utility>

popConnectUser::popConnectUser(Game &runningGame) : Screen(runningGame)
{
    password.setSecret(true);
    connect.setRole(Role::Next);
}

namespace {

/// How the form looks for what the player wants, and what it says of the server's answers.
struct AccountForm {
    Text title, button;
    Phrase before; ///< the first answer
    bool asksEmail, asksPassword, asksCode;
    std::map<int, Phrase> outcomes;
    ConnectType next; ///< after success
    int alsoDone = 1; ///< an answer that leads on, too: to what its message asks for
};

const AccountForm &formOf(ConnectType type)
{
    using enum Text;
    using enum ConnectType;
    const Phrase codeSent = {accountdata21, "\r\n(", accountdata25, ")"},
                 passwordSent = {accountdata24, "\r\n(", accountdata25, ")"};
    static const AccountForm forms[] = {
        {accountdata6,
         accountdata11,
         accountdata12,
         true,
         true,
         false,
         {{2, gamehelper_license_failed},
          {3, accountdata14},
          {4, accountdata15},
          {5, accountdata16},
          {6, accountdata18},
          {7, accountdata19}},
         link},
        {accountdata3,
         accountdata10,
         accountdata13,
         true,
         true,
         false,
         {{2, gamehelper_license_failed},
          {3, {accountdata17, "\r\n", accountdata15, " - ", accountdata16}},
          {4, accountdata20},
          {5, accountdata14}},
         load},
        {accountdata4,
         accountdata23,
         "",
         true,
         false,
         false,
         {{1, codeSent}, {2, gamehelper_license_failed}, {3, accountdata17}, {4, codeSent}, {5, accountdata20}},
         sendCode,
         4},
        {accountdata4,
         accountdata22,
         codeSent,
         false,
         false,
         true,
         {{1, passwordSent},
          {2, gamehelper_license_failed},
          {3, accountdata17},
          {4, {accountdata26, "\r\n(", accountdata25, ")"}},
          {5, passwordSent}},
         load},
    };
    return forms[static_cast<int>(type)];
}

} // namespace

void popConnectUser::activated()
{
    for (Input *line : {&email, &password, &code})
        line->setValue("");
    connect.enable();
    message = formOf(connectType).before.say(currentTexts(), h);
    updateScreenLanguage();
}

void popConnectUser::redraw(const Texts &texts)
{
    const bool isLinked = game.saves.PlayerSettings().win == 1;
    const AccountForm &form = formOf(isLinked ? ConnectType::link : connectType);
    title = texts[form.title];
    messageAccount = !isLinked ? message : texts[Text::accountdata5] + (linkedEmail.empty() ? "" : ": " + linkedEmail);
    email = texts[Text::accountdata7];
    password = texts[Text::accountdata8];
    code = texts[Text::accountdata22];
    email.show(form.asksEmail && !isLinked);
    password.show(form.asksPassword && !isLinked);
    code.show(form.asksCode && !isLinked);
    connect = texts[form.button];
    connect.show(!isLinked);
    back = texts[Text::BACK];
}

Answer popConnectUser::request()
{
    const std::string typed = password.value();
    password.setValue("");
    switch (connectType) {
    case ConnectType::link: return game.online.PostGameConnectData(email.value(), typed);
    case ConnectType::load: return game.online.PostGameLoadAccountData(email.value(), typed);
    case ConnectType::askForCode: return game.online.PostGameForgotDataStep1(email.value());
    default: return game.online.PostGameForgotDataStep2(email.value(), code.value());
    }
}

Task popConnectUser::ConnectData()
{
    connect.disable();
    messageAccount = textOf(Text::pass_turn12);
    const int answer = co_await request();
    if (!game.online.knowsPlayer())
        co_await game.online.PostGameMultiplayerConnect(); // as the one whose profile was loaded
    connect.enable();
    const AccountForm &form = formOf(connectType);
    message = outcomeText(answer, form.outcomes, currentTexts(), h);
    if (answer == 1 || answer == form.alsoDone) {
        linkedEmail = email.value();
        connectType = form.next;
    }
    redrawNow();
}
