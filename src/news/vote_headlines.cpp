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

/// The player's country, or one that he holds and can lose by a vote.
bool isOwnLand(const World &world, int country)
{
    const int player = ownCountry(world).PlayerID;
    return country == player || relation(world, country, country) == Map::ConquerCountry(player);
}

/// Whether another human's vote has decided it since the player's last turn.
bool isNews(const World &world, const Resolution &resolution)
{
    const std::vector<TblUnitedNationsVotes> votes = reportOn(world, resolution.resolutionID).votes;
    const Country player = ownCountry(world);
    if (resolution.resolutionStatus == 0 || votes.empty())
        return false;
    const int voter = votes.front().countryID,
              monthsAgo = monthsKept(world, resolution.resolutionType, hasPassed(resolution), voter) -
                          resolution.resolutionTurnsLeft;
    return isSinceLastTurn(world, player.TurnPass - monthsAgo, voter, player.PlayerID);
}

/// With whom the player is in a cease-fire. Who was so before a vote for peace has gone on from it.
std::string endedWarsText(const World &world)
{
    std::string list;
    for (int country = 1; country <= countries; ++country)
        if (relation(world, ownCountry(world).PlayerID, country) == level::ceaseFire)
            list += (list.empty() ? "" : ", ") + standingText(world, country);
    return list;
}

/// What the United Nations have made the player give.
int aidDemanded(const World &world, int target)
{
    const auto &rows = world.saves.game().tblRelationsNews;
    const auto aid = std::find_if(rows.rbegin(), rows.rend(), [&](const TblRelationsNews &row) {
        return isDemandedAid(row) && row.PrimaryRPlayerID == ownCountry(world).PlayerID &&
               row.TargetRPlayerID == target;
    });
    return aid == rows.rend() ? 0 : aid->RelationsData[3];
}

Effect effectOnTarget(const World &world, const Resolution &resolution)
{
    const int type = resolution.resolutionType;
    const bool isGood = isFriendly(type) || type == resolution::giveIndependence;
    const Headline::Weight weight = isGood                                 ? Headline::vote
                                    : type == resolution::putLeaderOnTrial ? Headline::disaster // a fifth rebels
                                                                           : Headline::loss;
    return {weight, isGood ? Tone::good : Tone::danger, type == resolution::makePeace ? endedWarsText(world) : "",
            totalText(reportOn(world, resolution.resolutionID))};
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

std::optional<Effect> effectOnOthers(const World &world, const Resolution &resolution)
{
    const int type = resolution.resolutionType, target = countryAimedAt(resolution.targetID);
    for (const Change &change : changes)
        if (change.resolution == type && change.standing == relation(world, ownCountry(world).PlayerID, target))
            return Effect{change.weight, change.tone,
                          type == resolution::giveIndependence ? "" : standingText(world, target)};
    if (const int aid = type == resolution::sendAid ? aidDemanded(world, target) : 0; aid > 0)
        return Effect{Headline::loss, Tone::danger, "", News::lossesText({.Money = aid}, ownCountry(world))};
    return std::nullopt;
}

/// What a vote has done to the player's country, if anything.
std::optional<Effect> effectOf(const World &world, const Resolution &resolution)
{
    if (!hasPassed(resolution))
        return std::nullopt;
    const bool isTarget = countryAimedAt(resolution.targetID) == ownCountry(world).PlayerID;
    return isTarget ? effectOnTarget(world, resolution) : effectOnOthers(world, resolution);
}

/// Who has proposed it, or was its target, reads how it has ended, even if that changes nothing for him.
Effect outcomeOf(const Resolution &resolution, Outcome forPlayer)
{
    return {Headline::vote, forPlayer == Outcome::won ? Tone::good : Tone::danger,
            textOf(hasPassed(resolution) ? Text::the_resolution_has_passed : Text::the_resolution_was_rejected)};
}

} // namespace

std::vector<Headline> News::voteHeadlines(const World &world)
{
    std::vector<Headline> story;
    for (const Resolution &resolution : waitingForVote(world))
        story.push_back(headline(Headline::openVote, resolution, {Headline::vote, Tone::neutral, lapseText(resolution)},
                                 isOwnLand(world, countryAimedAt(resolution.targetID))));
    if (!world.severalHumans())
        return story;
    for (const Resolution &resolution : world.db.getAllUNResolutionsData())
        if (isNews(world, resolution)) {
            const Outcome outcome = outcomeFor(world, ownCountry(world).PlayerID, resolution);
            if (std::optional<Effect> effect = effectOf(world, resolution))
                story.push_back(headline(Headline::resolution, resolution, std::move(*effect), true));
            else if (outcome != Outcome::noConcern)
                story.push_back(headline(Headline::outcome, resolution, outcomeOf(resolution, outcome), true));
        }
    return story;
}
