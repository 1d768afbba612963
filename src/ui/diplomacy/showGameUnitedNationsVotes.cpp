#include "ui/diplomacy/showGameUnitedNationsVotes.h"

#include "news/animations.h"
#include "news/words.h"
#include "rules/united_nations.h"
#include "rules/votes.h"
#include "state/amounts.h"
#include "state/map.h"
#include "state/rows.h"
#include "ui/diplomacy/resolution_texts.h"
#include "ui/diplomacy/showGameUnitedNationsResolutionView.h"

void showGameUnitedNationsVotes::activated()
{
    constexpr int waiting = 3;
    const TblUnitedNationsResolutions *resolution = h.db.getUNResolutionData(h.resolutionIDGet);
    if (h.resolutionIDGet < 1 || !resolution)
        return forgetResolutions();
    h.addBribe = mustOfferCounterBribe(ownCountry(h).PlayerID, *resolution);
    if (h.addBribe)
        return open(To::menuUnitedNationsBribePool);
    PlaySound(getUNSoundByOP(waiting), true);
    gifPlayer = GetUNGifByOP_Large(waiting);
    Screen::activated();
}

void showGameUnitedNationsVotes::forgetResolutions()
{
    StopSound();
    h.db.deleteAllFromUN();
    openMessage(message::resolutionNotFound, To::showGameUnitedNations);
}

void showGameUnitedNationsVotes::redraw(const Texts &texts)
{
    const int player = ownCountry(h).PlayerID;
    const TblUnitedNationsResolutions *resolution = h.db.getUNResolutionData(h.resolutionIDGet);
    if (!resolution)
        return;
    showLeader();
    title = texts[Text::general_assembly];
    subtitle = resolution->resolutionStatus == 0 ? lapseText(*resolution) : texts[Text::united_nations];
    back = texts[Text::resolutions];
    showProposal(texts, *resolution);

    const Forecast others = forecastFor(h, player, *resolution);
    forecastTitle = texts[Text::votes_expected];
    forecast.setRows(
        tallyRows(texts, {others.yes, others.undecided, others.no},
                  resolution->resolutionType == resolution::giveIndependence ? Text::abstain : Text::votes_for_sale));
    if (h.db.checkIfVotedToRequest(h.resolutionIDGet, player) > 0)
        return votes.setRows({{.title = ownVoteText(reportOn(h, h.resolutionIDGet).votes, player)}});
    votes.setRows({choice(texts, vote::yes), choice(texts, vote::abstain), choice(texts, vote::no)});
}

/// Its name, and how the player's country stands to it: that is what a vote can cost.
std::string showGameUnitedNationsVotes::sideText(int country)
{
    const int player = ownCountry(h).PlayerID;
    return (country == player ? "" : DiplomacyLevelText(relation(h, player, country)) + "\n") +
           Map::CountryText(country);
}

void showGameUnitedNationsVotes::showProposal(const Texts &texts, const TblUnitedNationsResolutions &resolution)
{
    const int target = countryAimedAt(resolution.targetID);
    SenderImage.setPicture(Map::CountryLeaderImageSprite(resolution.senderID), Picture::Portrait);
    SenderText = sideText(resolution.senderID);
    TargetImage.setPicture(Map::CountryLeaderImageSprite(target), Picture::Portrait);
    TargetText = sideText(target);
    UNTypeImage = resolutionImage(resolution.resolutionType);
    proposal = proposalText(resolution);
    ResultsText = proposerText(resolution) + "\n" + proposalText(resolution);
    effect = effectText(texts, h, resolution.resolutionType);
}

Row showGameUnitedNationsVotes::choice(const Texts &texts, int vote)
{
    const int player = ownCountry(h).PlayerID;
    const Text name = vote == vote::yes ? Text::yes : vote == vote::no ? Text::no : Text::abstain;
    const TblUnitedNationsResolutions *resolution = h.db.getUNResolutionData(h.resolutionIDGet);
    Row row{.title = texts[name],
            .pictures = {{.picture = voteImage(vote)}},
            .press = [this, vote] { sendVote(vote); },
            .titleRole = vote == voteWished(h, player, *resolution) ? Role::Next : Role::Text};
    if (const int bribe = bribeFor(h, {player, h.resolutionIDGet, vote}); bribe > 0)
        row.cells = {{.label = texts[Text::bribe_offered], .value = millions(texts, bribe), .role = Role::Good}};
    return row;
}

void showGameUnitedNationsVotes::sendVote(int voteGet)
{
    const Vote order{ownCountry(h).PlayerID, h.resolutionIDGet, voteGet};
    if (const int refusal = whyNot(h, order))
        return openMessage(refusal, name());
    game.screens.get<showGameUnitedNationsResolutionView>().tell(carryOut(h, order));
    open(To::showGameUnitedNationsResolutionView);
}
