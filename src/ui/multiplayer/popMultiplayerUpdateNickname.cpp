#include "ui/multiplayer/popMultiplayerUpdateNickname.h"

#include "ui/multiplayer/outcome.h"

void popMultiplayerUpdateNickname::activated()
{
    input.setValue("");
    refusedName.reset();
    answerYes.enable();
    input.show();
    answerYes.show();
    message = textOf(Text::GAMEUPDATE1276);
    updateScreenLanguage();
}

void popMultiplayerUpdateNickname::redrawMessage(const Texts &texts)
{
    title = texts[Text::MULTIPL193] + ": " + h.profile.nickname;
    popMessage = message;
    input = texts[Text::GAMEUPDATE1274];
    answerNo = texts[Text::close];
    answerYes = texts[Text::GAMEUPDATE1275];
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
    static const std::map<int, Phrase> outcomes = {{1, Text::GAMEUPDATE1277},
                                                   {isTaken, Text::GAMEUPDATE1278},
                                                   {isNotAllowed, Text::GAMEUPDATE1279},
                                                   {4, {Text::GAMEUPDATE1280, " (1)"}},
                                                   {5, {Text::GAMEUPDATE1280, " (2)"}},
                                                   {7, Text::MULTIPL100},
                                                   {8, Text::GAMEUPDATE1276}};
    answerYes.disable();
    popMessage = textOf(Text::pass_turn12);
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
