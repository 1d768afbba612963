#include "news/headlines.h"

#include "news/news.h"
#include "news/words.h"
#include "platform/texts.h"
#include "rules/player.h"
#include "rules/united_nations.h"
#include "rules/urgent_news.h"
#include "rules/votes.h"
#include "state/map.h"
#include "state/rows.h"

namespace {

using Resolution = TblUnitedNationsResolutions;

/// What a resolution means to the player.
struct Effect {
    Headline::Weight weight;
    Tone tone;
    std::string subject, detail;
};

Headline headline(Headline::Source source, const Resolution &resolution, Effect effect, bool isOwn)
{
    return {.weight = effect.weight,
            .source = source,
            .id = resolution.resolutionID,
            .text = proposerText(resolution) + " " + proposalText(resolution),
            .tone = effect.tone,
            .picture = "icon_united_nations",
            .isOwn = isOwn,
            .detail = std::move(effect.detail),
            .subject = std::move(effect.subject)};
}

/// How long it waits for a vote.
std::string lapseText(const Resolution &resolution)
{
    const int months = resolution.resolutionTurnsLeft;
    return months > 1 ? filled(textOf(Text::resolution_lapses_later), {{"number", std::to_string(months)}})
                      : textOf(Text::resolution_awaits_your_vote);
}

/// The player's country, or one that he holds and can lose by a vote.
bool isOwnLand(const Vantor_Handler &h, int country)
{
    const int player = ownCountry(h).PlayerID;
    return country == player || relation(h, country, country) == Map::ConquerCountry(player);
}

/// Whether another human's vote has decided it since the player's last turn.
bool isNews(const Vantor_Handler &h, const Resolution &resolution)
{
    const std::vector<TblUnitedNationsVotes> votes = reportOn(h, resolution.resolutionID).votes;
    const Country player = ownCountry(h);
    if (resolution.resolutionStatus == 0 || votes.empty() || votes.front().countryID == player.PlayerID)
        return false;
    const int monthsAgo =
        monthsKept(h, resolution.resolutionType, hasPassed(resolution)) - resolution.resolutionTurnsLeft;
    return isSinceLastTurn(h, player.TurnPass - monthsAgo, votes.front().countryID, player.PlayerID);
}

/// With whom the player is in a cease-fire. Who was so before a vote for peace has gone on from it.
std::string endedWarsText(const Vantor_Handler &h)
{
    std::string list;
    for (int country = 1; country <= countries; ++country)
        if (relation(h, ownCountry(h).PlayerID, country) == level::ceaseFire)
            list += (list.empty() ? "" : ", ") + standingText(h, country);
    return list;
}

/// What the United Nations have made the player give.
int aidDemanded(const Vantor_Handler &h, int target)
{
    const auto &rows = h.saves.game().tblRelationsNews;
    const auto aid = std::find_if(rows.rbegin(), rows.rend(), [&](const TblRelationsNews &row) {
        return isDemandedAid(row) && row.PrimaryRPlayerID == ownCountry(h).PlayerID && row.TargetRPlayerID == target;
    });
    return aid == rows.rend() ? 0 : aid->RelationsData[3];
}

Effect effectOnTarget(const Vantor_Handler &h, const Resolution &resolution)
{
    const int type = resolution.resolutionType;
    const bool isGood = isFriendly(type) || type == resolution::giveIndependence;
    const Headline::Weight weight = isGood                                 ? Headline::vote
                                    : type == resolution::putLeaderOnTrial ? Headline::disaster // a fifth rebels
                                                                           : Headline::loss;
    return {weight, isGood ? Tone::good : Tone::danger, type == resolution::makePeace ? endedWarsText(h) : "",
            totalText(reportOn(h, resolution.resolutionID))};
}

/// Most resolutions change how everybody stands to their target. Whoever stands so now is concerned.
struct Change {
    int resolution, standing;
    Headline::Weight weight;
    Tone tone;
};
constexpr Change changes[] = {
    {resolution::makePeace, level::ceaseFire, Headline::vote, Tone::good},         // a war is over
    {resolution::attack, level::war, Headline::warDeclared, Tone::danger},         // one has begun
    {resolution::banTrade, level::tense, Headline::vote, Tone::neutral},           // they got on better
    {resolution::giveIndependence, level::alliance, Headline::loss, Tone::danger}, // with nobody but who held it
};

std::optional<Effect> effectOnOthers(const Vantor_Handler &h, const Resolution &resolution)
{
    const int type = resolution.resolutionType, target = countryAimedAt(resolution.targetID);
    for (const Change &change : changes)
        if (change.resolution == type && change.standing == relation(h, ownCountry(h).PlayerID, target))
            return Effect{change.weight, change.tone,
                          type == resolution::giveIndependence ? "" : standingText(h, target)};
    if (const int aid = type == resolution::sendAid ? aidDemanded(h, target) : 0; aid > 0)
        return Effect{Headline::loss, Tone::danger, "", News::lossesText({.Money = aid}, ownCountry(h))};
    return std::nullopt;
}

/// What a vote has done to the player's country, if anything.
std::optional<Effect> effectOf(const Vantor_Handler &h, const Resolution &resolution)
{
    if (!hasPassed(resolution))
        return std::nullopt;
    const bool isTarget = countryAimedAt(resolution.targetID) == ownCountry(h).PlayerID;
    return isTarget ? effectOnTarget(h, resolution) : effectOnOthers(h, resolution);
}

/// Who has proposed it reads how it has ended, even if that changes nothing for him.
Effect outcomeOf(const Resolution &resolution)
{
    const bool passed = hasPassed(resolution);
    return {Headline::vote, passed ? Tone::good : Tone::danger,
            textOf(passed ? Text::the_resolution_has_passed : Text::the_resolution_was_rejected)};
}

} // namespace

std::vector<Headline> News::voteHeadlines(const Vantor_Handler &h)
{
    std::vector<Headline> story;
    for (const Resolution &resolution : waitingForVote(h))
        story.push_back(headline(Headline::openVote, resolution, {Headline::vote, Tone::neutral, lapseText(resolution)},
                                 isOwnLand(h, countryAimedAt(resolution.targetID))));
    if (!h.severalHumans())
        return story;
    for (const Resolution &resolution : h.db.getAllUNResolutionsData())
        if (isNews(h, resolution)) {
            if (std::optional<Effect> effect = effectOf(h, resolution))
                story.push_back(headline(Headline::resolution, resolution, std::move(*effect), true));
            else if (resolution.senderID == ownCountry(h).PlayerID)
                story.push_back(headline(Headline::ownProposal, resolution, outcomeOf(resolution), true));
        }
    return story;
}
