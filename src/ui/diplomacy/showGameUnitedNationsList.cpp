#include "ui/diplomacy/showGameUnitedNationsList.h"

#include "news/words.h"
#include "rules/united_nations.h"
#include "rules/votes.h"
#include "ui/diplomacy/resolution_texts.h"

void showGameUnitedNationsList::activated()
{
    h.addBribe = 0;
    PlaySound("un_enter.ogg", true);
    Screen::activated();
}

void showGameUnitedNationsList::redraw(const Texts &texts)
{
    const bool isEmpty = h.db.checkUNResolutionsTable() < 1;
    showLeader();
    title = texts[Text::resolutions];
    subtitle = texts[Text::united_nations];
    emptyText = texts[Text::no_resolutions];
    emptyText.show(isEmpty);
    // The United Nations would lead straight back to a resolution that waits.
    back = texts[waitingForVote(h).empty() ? Text::united_nations : Text::menu];
}

void showGameUnitedNationsList::goBack()
{
    open(waitingForVote(h).empty() ? To::showGameUnitedNations : To::menuSelectMain);
}

void showGameUnitedNationsList::UpdatePanel()
{
    std::vector<Row> rows;
    for (const TblUnitedNationsResolutions &resolution : h.db.getAllUNResolutionsData())
        rows.push_back(rowOf(currentTexts(), resolution));
    DataList.setRows(std::move(rows));
}

Row showGameUnitedNationsList::rowOf(const Texts &texts, const TblUnitedNationsResolutions &resolution)
{
    const int player = ownCountry(h).PlayerID;
    const int id = resolution.resolutionID, target = countryAimedAt(resolution.targetID);
    const int yes = resolution.resolutionYes, no = resolution.resolutionNo;
    Row row{.title = proposalText(resolution),
            .subject = proposerText(resolution),
            .pictures = {leaderOf(target)},
            .press = [this, id] { selectVoteOrResults(id); }};
    if (resolution.resolutionStatus > 0) {
        const bool isWelcome = hasPassed(resolution) == (voteWished(h, player, resolution) != vote::no);
        row.detail = ownVoteText(reportOn(h, id).votes, player) + "\n" + texts[Text::votes_in_favour] + ": " +
                     std::to_string(yes) + " - " + texts[Text::votes_against] + ": " + std::to_string(no) + " - " +
                     texts[Text::abstain] + ": " + std::to_string(resolution.resolutionAbstain);
        row.cells = {{.label = texts[Text::view_results],
                      .value = decisionText(yes, no),
                      .role = isWelcome ? Role::Good : Role::Danger}};
    } else {
        const bool mustBribe = mustOfferCounterBribe(player, resolution);
        row.detail = lapseText(resolution);
        row.cells = {{.value = texts[mustBribe ? Text::offer_counter_bribe : Text::vote], .role = Role::Next}};
    }
    return row;
}

void showGameUnitedNationsList::selectVoteOrResults(int resolution)
{
    h.resolutionIDGet = resolution;
    // Another human may have decided it.
    const bool isOver = whyNot(h, Vote{ownCountry(h).PlayerID, resolution}) != message::none;
    open(isOver ? To::showGameUnitedNationsResolutionView : To::showGameUnitedNationsVotes);
}
