#include "ui/diplomacy/showGameUnitedNations.h"

#include "news/words.h"
#include "rules/votes.h"
#include "state/amounts.h"
#include "state/map.h"
#include "ui/diplomacy/resolution_texts.h"

#include <utility>

void showGameUnitedNations::activated()
{
    if (!waitingForVote(h).empty())
        return leaveFor(To::showGameUnitedNationsList);
    if (!std::exchange(wasEntered, true))
        PlaySound("un_enter.ogg", true);
    updateScreenLanguage();
}

void showGameUnitedNations::redraw(const Texts &texts)
{
    showLeader();
    title = texts[Text::united_nations];
    subtitle = texts[Text::general_assembly];
    showTreasury(texts);
    menu = texts[Text::menu];
    listButton = texts[Text::resolutions];

    ResolutionRequest request = chosenRequest(h);
    // The last one was about it, or it was chosen for something else: another is next.
    if (!canBeTarget(h, request.country, countryAimedAt(request.target), request.type))
        request.target = 0;
    choices.setRows({typeTile(texts, request), targetTile(texts, request), bribeTile(texts, request)});
    cost = texts[Text::cost] + ": " + millions(texts, priceOf(request));
    sendButton = texts[Text::submit_the_resolution];
    sendButton.setRole(whyNot(h, request) == message::none ? Role::Next : Role::Text);
    showForecast(texts, request);
}

Row showGameUnitedNations::typeTile(const Texts &texts, const ResolutionRequest &request)
{
    const bool isChosen = request.type > 0;
    return {.title = isChosen ? resolutionText(request.type) : texts[Text::choose_a_resolution],
            .detail = isChosen ? effectText(texts, h, request.type) : "",
            .pictures = {{.picture = resolutionImage(request.type)}},
            .press = [this] { leaveFor(To::menuSelectUNAction); },
            .titleRole = isChosen ? Role::Text : Role::Next};
}

Row showGameUnitedNations::targetTile(const Texts &texts, const ResolutionRequest &request)
{
    const int country = countryAimedAt(request.target);
    const bool isNext = request.type > 0 && request.target < 1;
    Row tile{.title = texts[Text::choose_a_target],
             .pictures = {{.picture = "un_target"}},
             .press = [this] { leaveFor(To::menuSelectCountry); },
             .titleRole = isNext ? Role::Next : Role::Text};
    if (request.target > 0) {
        tile.title = Map::CountryText(country);
        tile.detail = DiplomacyLevelText(relation(h, request.country, country));
        tile.pictures = {leaderOf(country)};
    }
    return tile;
}

Row showGameUnitedNations::bribeTile(const Texts &texts, const ResolutionRequest &request)
{
    const Bribe &bribe = request.bribe;
    const bool isPaid = bribe.money > 0;
    return {.title = isPaid ? millions(texts, bribe.money) + " " + texts[Text::in_bribes]
                            : texts[h.selectedBribePool > 0 ? Text::none : Text::choose_a_bribe],
            .detail = isPaid ? texts[Text::price_of_a_vote] + ": " + std::to_string(bribe.perMillionCivilians) + "\n" +
                                   purchaseText(texts, h, bribe)
                             : "",
            .pictures = {{.picture = "relations_give"}},
            .press = [this] { showSelectBribePoolMenu(); },
            .visible = request.type != resolution::giveIndependence};
}

void showGameUnitedNations::showForecast(const Texts &texts, const ResolutionRequest &request)
{
    const bool isComplete = request.type > 0 && request.target > 0;
    forecastTitle = texts[Text::votes_expected];
    if (!isComplete)
        return forecast.setRows({});
    const Forecast votes = forecastFor(h, request.country, draftOf(request));
    const bool canBribe = request.type != resolution::giveIndependence;
    forecast.setRows(
        tallyRows(texts, {votes.yes, votes.undecided, votes.no}, canBribe ? Text::votes_for_sale : Text::abstain));
}

void showGameUnitedNations::showSelectBribePoolMenu()
{
    h.addBribe = 0;
    leaveFor(To::menuUnitedNationsBribePool);
}

void showGameUnitedNations::sendUNRequest()
{
    StopSound();
    const ResolutionRequest request = chosenRequest(h);
    if (const int refusal = whyNot(h, request))
        return openMessage(refusal, name());
    h.resolutionIDGet = carryOut(h, request);
    h.selectedBribePool = 0; // votes for the next resolution are paid for anew
    open(To::showGameUnitedNationsVotes);
}
