#include "ui/news/showGameNewsSpyResults.h"

#include "news/animations.h"
#include "rules/spy_orders.h"
#include "rules/technology_orders.h"

showGameNewsSpyResults::showGameNewsSpyResults(Game &runningGame)
    : ReportScreen(runningGame, {To::showGameNewsSpy, To::showGameSpyCenter, Text::espionage_news, Text::spy_centre})
{
}

void showGameNewsSpyResults::tellNews(int newID)
{
    const TblSpyNews *row = h.db.getSpyNewsID(newID);
    report = row ? spyReportFrom(*row) : SpyReport();
    SpyID = newID;
    investigation = investigation::notMade;
    fromNews = true;
}

void showGameNewsSpyResults::activated()
{
    PlaySound(getSpySoundByOP(report.outcome), false);
    gifPlayer = GetSpyGifByOP_Large(report.outcome);
    Screen::activated();
}

void showGameNewsSpyResults::redraw(const Texts &texts)
{
    ReportScreen::redraw(texts);
    const SpyResults results = fromNews ? News::spyNewsResults(h, report, investigation) : News::spyResults(h, report);
    title = results.title;
    const bool isNew = !results.investigation.empty(); // and heard first
    // On a line of its own, or a colon in it would part the sentence from its figure.
    resultsText = isNew ? results.outcome + "\n\n" + results.investigation : "\n" + results.outcome;
    resultsText.speak(isNew ? results.investigation + "\n" + results.outcome : "");
    showSides(results.sender, results.target);
    std::vector<Row> rows;
    for (const SpyFinding &finding : results.findings)
        rows.push_back(
            {.title = finding.label, .pictures = {{.picture = finding.picture}}, .cells = {{.value = finding.value}}});
    findings.setRows(std::move(rows));
    advice.setRows({protectionRow(texts)});
    activateBtn = texts[Text::investigate_this_mission];
    activateBtn.show(results.canInvestigate);
}

/// What keeps out spies such as those that have harmed the player, as long as more of it can be bought.
Row showGameNewsSpyResults::protectionRow(const Texts &texts)
{
    const Country own = ownCountry(h);
    const TechnologyItem &item =
        technologyIn(report.outcome == spyResult::moneyStolen   ? &Country::TechSafeBank
                     : report.outcome == spyResult::leaderAlive ? &Country::TechUzbekGuards
                                                                : &Country::TechCounterEspionage);
    return {.title = texts[item.name],
            .detail = texts[item.description],
            .subject = texts[Text::technology],
            .pictures = {{.picture = std::string(item.picture)}},
            .visible =
                fromNews && own.Mode != mode::spectator && News::isLossToSpies(report) && !isCompleted(own, item)};
}

void showGameNewsSpyResults::activateButton()
{
    StopSound();
    investigation = investigate(h, SpyID);
    redrawNow();
}
