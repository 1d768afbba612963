#include "ui/setup/setup_screen.h"

void SetupScreen::readRules(int kind)
{
    h.typeOfGamePlaying = kind;
    // Without an account row the first choice of a scenario would be lost.
    if (h.db.checkTokensTable() == 0)
        h.db.createEmptyTokensData();
    if (h.db.checkForSandbox() == 0)
        h.addSandBoxInformation();
    h.getSandboxInformation();
}

void SetupScreen::redraw(const Texts &texts)
{
    subtitle = texts[Text::choose_the_rules];
    startGame = texts[Text::start_game];
    back = texts[Text::start_menu];
}

void SetupScreen::showChoices(const std::vector<Choice> &all)
{
    bool isComplete = true;
    std::vector<Row> rows;
    for (const Choice &choice : all) {
        const bool isNext = choice.isMissing && choice.visible && isComplete;
        isComplete = isComplete && !isNext;
        rows.push_back({.title = choice.chosen,
                        .subject = choice.subject == choice.chosen ? "" : choice.subject,
                        .pictures = {{.picture = choice.picture, .kind = choice.kind}},
                        .press = [this, menu = choice.menu] { leaveFor(menu); },
                        .titleRole = isNext ? Role::Next : Role::Text,
                        .visible = choice.visible});
    }
    choices.setRows(std::move(rows));
    startGame.setRole(isComplete ? Role::Next : Role::Text);
}
