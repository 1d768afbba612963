#include "ui/multiplayer/popMultiplayerUpdateNickname.h"

#include "ui/multiplayer/outcome.h"

void popMultiplayerUpdateNickname::activated()
{
    input.setValue("");
    answerYes.enable();
    message = textOf(Text::GAMEUPDATE1276);
    updateScreenLanguage();
}

void popMultiplayerUpdateNickname::redrawMessage(const Texts &texts)
{
    popTitle = texts[Text::MULTIPL193] + ": " + h.profile.nickname;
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

/// The server answers once a visit; whoever it did not reach can try again.
Task popMultiplayerUpdateNickname::UpdateData()
{
    static const std::map<int, Phrase> outcomes = {{1, Text::GAMEUPDATE1277},
                                                   {2, Text::GAMEUPDATE1278},
                                                   {3, Text::GAMEUPDATE1279},
                                                   {4, {Text::GAMEUPDATE1280, " (1)"}},
                                                   {5, {Text::GAMEUPDATE1280, " (2)"}},
                                                   {7, Text::MULTIPL100},
                                                   {8, Text::GAMEUPDATE1276}};
    answerYes.disable();
    popMessage = textOf(Text::pass_turn12);
    const int answer = co_await game.online.PostGameMultiplayerUpdateNickname(readable(input.value()));
    if (answer == 1)
        co_await game.online.PostGameMultiplayerConnect(); // the name as the server has it
    answerYes.enable(answer == 0);
    message = outcomeText(answer, outcomes, currentTexts(), h);
    redrawNow();
}
