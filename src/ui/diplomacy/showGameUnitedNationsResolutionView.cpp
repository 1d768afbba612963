#include "ui/diplomacy/showGameUnitedNationsResolutionView.h"

#include "news/animations.h"
#include "news/words.h"
#include "rules/united_nations.h"
#include "state/amounts.h"
#include "state/map.h"
#include "ui/diplomacy/resolution_texts.h"

#include <span>
#include <utility>

void showGameUnitedNationsResolutionView::tell(ResolutionReport decided)
{
    report = std::move(decided);
    isFresh = true;
}

void showGameUnitedNationsResolutionView::activated()
{
    Q_EMIT fastScrollUp();
    if (std::exchange(isFresh, false)) {
        told = 0;
        return start(tellVotes());
    }
    report = reportOn(h, h.resolutionIDGet);
    tellAll();
}

Task showGameUnitedNationsResolutionView::tellVotes()
{
    constexpr double wholeVote = 2.5;
    gifPlayer = GetUNGifByOP_Large(3);
    redrawNow();
    while (isTelling()) {
        co_await seconds(wholeVote / static_cast<double>(report.votes.size()));
        if (!isTelling())
            co_return;
        ++told;
        if (isTelling())
            redrawNow();
    }
    tellAll();
}

void showGameUnitedNationsResolutionView::tellAll()
{
    told = report.votes.size();
    const auto result = static_cast<int>(outcomeFor(h, ownCountry(h).PlayerID, report.resolution));
    PlaySound(getUNSoundByOP(result), true);
    gifPlayer = GetUNGifByOP_Large(result);
    redrawNow();
}

void showGameUnitedNationsResolutionView::backKey() { isTelling() ? tellAll() : Screen::backKey(); }

void showGameUnitedNationsResolutionView::redraw(const Texts &texts)
{
    const TblUnitedNationsResolutions &resolution = report.resolution;
    showLeader();
    title = texts[Text::result];
    subtitle = texts[Text::general_assembly];
    ResultsText = proposerText(resolution) + "\n" + proposalText(resolution);

    VoteCount count{.open = static_cast<int>(report.votes.size() - told)};
    for (std::size_t i = 0; i < told; ++i)
        ++(report.votes[i].voteType == vote::yes  ? count.yes
           : report.votes[i].voteType == vote::no ? count.no
                                                  : count.between);
    tally.setRows(tallyRows(texts, count, Text::abstain));

    const auto next = nextVote(h);
    back = texts[waitingForVote(h).empty() ? Text::united_nations : Text::resolutions];
    nextButton = comesFromBriefing() ? texts[Text::briefing]
                 : next              ? texts[Text::vote] + ": " + proposalText(*next)
                                     : texts[Text::to_the_map];
    nextButton.show(!isTelling());
    skipButton = texts[Text::view_results];
    skipButton.show(isTelling());
    showOutcome(texts);
    showVotes(texts);
}

/// What follows in figures, after those of the Assembly's choices that have any.
static std::string consequence(const Texts &texts, const Vantor_Handler &h, const ResolutionReport &report)
{
    const TblUnitedNationsResolutions &resolution = report.resolution;
    if (!hasPassed(resolution))
        return "";
    switch (resolution.resolutionType) {
    case resolution::sendAid:
    case resolution::putLeaderOnTrial: return totalText(report);
    case resolution::scrapForbiddenWeapons: return texts[Text::warheads_back_at_level_1];
    case resolution::giveIndependence:
        return texts[Text::country_freed] + " " + Map::CountryText(countryAimedAt(resolution.targetID));
    default: return effectText(texts, h, resolution.resolutionType);
    }
}

void showGameUnitedNationsResolutionView::showOutcome(const Texts &texts)
{
    const Outcome result = outcomeFor(h, ownCountry(h).PlayerID, report.resolution);
    outcome = texts[hasPassed(report.resolution) ? Text::the_resolution_has_passed : Text::the_resolution_was_rejected];
    outcome.setRole(result == Outcome::won ? Role::Good : result == Outcome::lost ? Role::Danger : Role::Text);
    outcome.show(!isTelling());
    effect = consequence(texts, h, report);
    effect.show(!isTelling());
    std::vector<Row> rows = bribes(texts);
    if (!isTelling())
        std::ranges::move(followed(texts), std::back_inserter(rows));
    findings.setRows(std::move(rows));
}

std::vector<Row> showGameUnitedNationsResolutionView::bribes(const Texts &texts) const
{
    std::vector<Row> rows;
    for (const auto &[payer, pool] : {std::pair(report.resolution.senderID, report.senderBribe),
                                      std::pair(report.resolution.targetID, report.targetBribe)}) {
        const auto isSold = [payer = payer](const TblUnitedNationsVotes &vote) {
            return vote.bribeFromCountryID == payer && vote.bribeGot > 0;
        };
        int bought = 0;
        i64 paid = 0;
        for (const TblUnitedNationsVotes &vote : std::span(report.votes).first(told)) {
            bought += isSold(vote);
            paid += isSold(vote) ? vote.bribeGot : 0;
        }
        const std::string spent = pool > 0 ? getFormatedAmount(paid) + " / " : "";
        rows.push_back(
            {.title = texts[Text::votes_bought] + ": " + Map::CountryText(payer),
             .pictures = {{.picture = "relations_give"}},
             .cells = {{.value = std::to_string(bought) + " · " + spent + millions(texts, pool > 0 ? pool : paid)}},
             .visible = pool > 0 || std::ranges::any_of(report.votes, isSold)});
    }
    return rows;
}

/// What the player's own country feels of it, how many others do, and who is at war now.
std::vector<Row> showGameUnitedNationsResolutionView::followed(const Texts &texts) const
{
    const bool isAboutMoney = report.resolution.resolutionType == resolution::sendAid;
    constexpr std::size_t mostNames = 6;
    const int player = ownCountry(h).PlayerID;
    std::vector<Row> rows;
    std::vector<int> enemies;
    for (const auto &[country, before, after] : report.consequences) {
        if (country == player)
            rows.push_back(
                {.title = Map::CountryText(country) +
                          (isAboutMoney ? "" : " – " + Map::CountryText(report.resolution.targetID)),
                 .pictures = {{.picture = isAboutMoney ? "m_money" : "icon_diplomacy"}},
                 .cells = {{.value = isAboutMoney ? "-" + millions(texts, before - after) : DiplomacyLevelText(after),
                            .role = after < before ? Role::Danger : Role::Good}}});
        if (!isAboutMoney && after == level::war)
            enemies.push_back(country);
    }
    rows.push_back({.title = texts[Text::the_countries],
                    .pictures = {{.picture = "icon_diplomacy"}},
                    .cells = {{.value = std::to_string(report.consequences.size())}},
                    .visible = !report.consequences.empty()});
    rows.push_back(
        {.title = texts[Text::at_war],
         .pictures = {{.picture = "relations_war"}},
         .cells = {{.value = enemies.size() > mostNames ? std::to_string(enemies.size()) : Map::CountryTexts(enemies),
                    .role = Role::Danger}},
         .visible = !enemies.empty()});
    return rows;
}

static Row lightOf(const TblUnitedNationsVotes &vote, bool isCast)
{
    Row light{.title = Map::CountryText(vote.countryID),
              .pictures = {{.picture = Map::CountryImageSprite(vote.countryID)}},
              .marked = isCast && vote.bribeGot > 0};
    if (isCast)
        light.signs = {{.picture = voteImage(vote.voteType),
                        .spoken = voteText(vote.voteType),
                        .role = roleOfVote(vote.voteType)}};
    return light;
}

static Row cardOf(const Texts &texts, const TblUnitedNationsVotes &vote)
{
    const bool isSold = vote.bribeGot > 0 && vote.bribeFromCountryID > 0;
    const Role role = roleOfVote(vote.voteType);
    Row card{.title = Map::CountryText(vote.countryID),
             .detail = isSold ? millions(texts, vote.bribeGot) : voteText(vote.voteType),
             .pictures = {leaderOf(vote.countryID)},
             .detailRole = isSold ? Role::Text : role};
    if (isSold)
        card.signs.push_back({.picture = Map::CountryImageSprite(vote.bribeFromCountryID),
                              .spoken = texts[Text::in_bribes] + " " + texts[Text::bought_from] + " " +
                                        Map::CountryText(vote.bribeFromCountryID)});
    card.signs.push_back({.picture = voteImage(vote.voteType),
                          .spoken = isSold ? voteText(vote.voteType) : "", // else the detail says it
                          .role = role});
    return card;
}

void showGameUnitedNationsResolutionView::showVotes(const Texts &texts)
{
    std::vector<Row> lights, cards;
    for (std::size_t i = 0; isTelling() && i < report.votes.size(); ++i)
        lights.push_back(lightOf(report.votes[i], i < told));
    if (!isTelling()) {
        std::vector<TblUnitedNationsVotes> votes = report.votes;
        std::ranges::stable_sort(votes, {}, &TblUnitedNationsVotes::voteType);
        for (const TblUnitedNationsVotes &vote : votes)
            cards.push_back(cardOf(texts, vote));
    }
    board.setRows(std::move(lights));
    DataList.setRows(std::move(cards));
}

void showGameUnitedNationsResolutionView::goOn()
{
    StopSound();
    if (comesFromBriefing())
        return open(To::popEnterGameMessage);
    const auto next = nextVote(h);
    if (!next)
        return open(To::showGameMainScreen);
    h.resolutionIDGet = next->resolutionID;
    open(To::showGameUnitedNationsVotes);
}
