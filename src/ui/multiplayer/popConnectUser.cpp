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
    const Phrase codeSent = {code_was_sent, "\r\n(", look_in_spam, ")"},
                 passwordSent = {new_password_comes, "\r\n(", look_in_spam, ")\r\n", unlinked_profile_is_lost};
    static const AccountForm forms[] = {
        {link_to_email,
         link_profile,
         link_with_email_and_password,
         true,
         true,
         false,
         {{2, game_not_verified},
          {3, profile_already_linked},
          {4, check_the_email_address},
          {5, check_the_password},
          {6, email_belongs_to_another},
          {7, profile_not_linked}},
         link},
        {load_a_linked_profile,
         load_profile,
         {enter_linked_email, "\r\n", unlinked_profile_is_lost},
         true,
         true,
         false,
         {{2, game_not_verified},
          {3, {no_linked_profile, "\r\n", check_the_email_address, " - ", check_the_password}},
          {4, did_not_work},
          {5, profile_already_linked}},
         load},
        {forgotten_password,
         send_me_a_code,
         "",
         true,
         false,
         false,
         {{1, codeSent}, {2, game_not_verified}, {3, no_linked_profile}, {4, codeSent}, {5, did_not_work}},
         sendCode,
         4},
        {forgotten_password,
         enter_code,
         codeSent,
         false,
         false,
         true,
         {{1, passwordSent},
          {2, game_not_verified},
          {3, no_linked_profile},
          {4, {code_is_wrong, "\r\n(", look_in_spam, ")"}},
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
    Screen::activated();
}

void popConnectUser::redraw(const Texts &texts)
{
    const bool isLinked = game.saves.PlayerSettings().win == 1;
    const AccountForm &form = formOf(isLinked ? ConnectType::link : connectType);
    title = texts[form.title];
    messageAccount = !isLinked ? message : texts[Text::linked_email] + (linkedEmail.empty() ? "" : ": " + linkedEmail);
    email = texts[Text::email_address];
    password = texts[Text::password];
    code = texts[Text::enter_code];
    email.show(form.asksEmail && !isLinked);
    password.show(form.asksPassword && !isLinked);
    code.show(form.asksCode && !isLinked);
    connect = texts[form.button];
    connect.show(!isLinked);
    back = texts[Text::back];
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
    messageAccount = textOf(Text::please_wait);
    const int answer = co_await request();
    if (answer == 1 && !game.online.knowsPlayer())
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
