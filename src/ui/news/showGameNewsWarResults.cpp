#include "ui/news/showGameNewsWarResults.h"

#include "news/animations.h"
#include "ui/news/news_list.h"

showGameNewsWarResults::showGameNewsWarResults(Game &runningGame)
    : ReportScreen(runningGame, {To::showGameNewsWar, To::showGameWarRoom, Text::war_news, Text::war_room})
{
}

void showGameNewsWarResults::tellNews(int WarID)
{
    const TblWarNews *row = h.db.getWarNewsID(WarID);
    event = row ? News::warEvent(*row) : News::WarEvent();
    fromNews = true;
}

void showGameNewsWarResults::activated()
{
    PlaySound(GetWarSoundByOP(event.operation, event.report.WarWin), false);
    gifPlayer = GetWarGifByOP_Large(event.operation, event.report.WarWin);
    Screen::activated();
}

/// A page reads the label of a figure aloud; what is counted stands beside it.
static Cell cellOf(const Figure &figure, std::string label)
{
    const bool isNothing = figure.text == "0";
    return {.label = std::move(label), .value = figure.text, .role = isNothing ? Role::Caption : roleOf(figure.tone)};
}

void showGameNewsWarResults::redraw(const Texts &texts)
{
    ReportScreen::redraw(texts);
    const WarResults results = News::warResults(h, event, fromNews);
    title = results.title;
    subtitle = results.subTitle;
    resultsText = results.outcome;
    showSides(results.attacker, results.defender);

    std::vector<Row> rows;
    for (const WarReportLine &line : results.lines) {
        const bool isNamed = !line.attacker.spoken.empty(); // what is counted; a listener hears it once
        rows.push_back({.title = line.label,
                        .pictures = {{.picture = line.picture}},
                        .cells = {cellOf(line.attacker, line.attacker.spoken),
                                  cellOf(line.defender, isNamed ? results.defender.name + " " + line.defender.text
                                                                : line.defender.spoken)}});
    }
    losses.setRows(std::move(rows));
    notes.setRows({{.title = results.missiles, .visible = !results.missiles.empty()},
                   {.title = results.damage, .visible = !results.damage.empty()},
                   {.title = results.superPowers, .visible = !results.superPowers.empty()}});
    activateBtn = texts[Text::attack_the_rebels_again];
    activateBtn.show(results.canAttackAgain);
}

void showGameNewsWarResults::activateButton()
{
    h.selectedMission = operation::attackRebels;
    h.resendAttack = true;
    leaveFor(To::showGameWarRoom);
}

void showGameNewsWarResults::forgetOrder()
{
    ReportScreen::forgetOrder();
    h.windowType = warWindow::attacks;
    h.selectedQuantity = 0;
    h.resendAttack = false;
}
