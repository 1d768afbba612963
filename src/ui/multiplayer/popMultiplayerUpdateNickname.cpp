#include "ui/multiplayer/popMultiplayerUpdateNickname.h"

#include "ui/multiplayer/outcome.h"

void popMultiplayerUpdateNickname::activated()
{
    input.setValue("");
    refusedName.reset();
    answerYes.enable();
    input.show();
    answerYes.show();
    message = textOf(Text::about_nicknames);
    Screen::activated();
}

void popMultiplayerUpdateNickname::redrawMessage(const Texts &texts)
{
    title = texts[Text::nickname] + ": " + h.profile.nickname;
    popMessage = message;
    input = texts[Text::new_nickname];
    answerNo = texts[Text::close];
    answerYes = texts[Text::save];
}

/// Every player can read these letters, and type them in a search.
static std::string readable(const std::string &typed)
{
    std::string name;
    for (const char letter : typed)
        if ((letter >= 'a' && letter <= 'z') || (letter >= 'A' && letter <= 'Z') || (letter >= '0' && letter <= '9') ||
            letter == ' ' || letter == '-')
            name += letter;
    return name;
}

/// The server changes one name a visit. Whoever it did not reach can try again, and so can he whose name it refused, as
/// soon as he has typed another.
void popMultiplayerUpdateNickname::check()
{
    input.setValue(readable(input.value()));
    if (refusedName && *refusedName != input.value()) {
        refusedName.reset();
        answerYes.enable();
    }
}

Task popMultiplayerUpdateNickname::UpdateData()
{
    constexpr int isTaken = 2, isNotAllowed = 3;
    static const std::map<int, Phrase> outcomes = {{1, Text::nickname_changed},
                                                   {isTaken, Text::nickname_taken},
                                                   {isNotAllowed, Text::nickname_not_allowed},
                                                   {4, {Text::nickname_not_changed, " (1)"}},
                                                   {5, {Text::nickname_not_changed, " (2)"}},
                                                   {7, Text::server_could_not_save},
                                                   {8, Text::about_nicknames}};
    answerYes.disable();
    popMessage = textOf(Text::please_wait);
    const int answer = co_await game.online.PostGameMultiplayerUpdateNickname(input.value());
    if (answer == 1)
        co_await game.online.PostGameMultiplayerConnect(); // the name as the server has it
    answerYes.enable(answer == 0);
    answerYes.show(answer != 1);
    input.show(answer != 1);
    if (answer == isTaken || answer == isNotAllowed)
        refusedName = input.value();
    message = outcomeText(answer, outcomes, currentTexts(), h);
    redrawNow();
}
