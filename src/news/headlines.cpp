#include "news/headlines.h"

#include "news/news.h"
#include "news/news_lists.h"
#include "platform/texts.h"
#include "rules/arms_market.h"
#include "rules/borders.h"
#include "rules/diplomacy.h"
#include "rules/offers.h"
#include "rules/united_nations.h"
#include "rules/votes.h"
#include "state/map.h"
#include "state/rows.h"

namespace {

using Story = std::vector<Headline>;

bool wasAlly(const Vantor_Handler &h, int fallen)
{
    const int player = ownCountry(h).PlayerID;
    return fallen != player && relation(h, fallen, player) == level::alliance; // it keeps its friendships
}

/// Somebody else has ended a country that the player was fighting.
bool wasEnemy(const Vantor_Handler &h, const GameNewsWarData &news)
{
    return !news.isOwn && relation(h, news.fallen, ownCountry(h).PlayerID) == level::war;
}

Headline::Weight weightOf(const Vantor_Handler &h, const GameNewsWarData &news, const Country &army)
{
    if (news.fallen > 0)
        return wasAlly(h, news.fallen)           ? Headline::allyLost
               : news.isOwn || wasEnemy(h, news) ? Headline::country
                                                 : Headline::others;
    if (news.isAttack && news.isMilestone)
        return Headline::warDeclared;
    if (news.isLoss)
        return News::isHeavy(news.lost, army) ? Headline::disaster : Headline::loss;
    return news.tone == Tone::good ? Headline::victory : Headline::battle;
}

/// An enemy less is good news, unless its land went to another one.
Tone toneOf(const Vantor_Handler &h, const GameNewsWarData &news, Headline::Weight weight)
{
    if (weight == Headline::warDeclared || weight == Headline::allyLost || news.isLoss)
        return Tone::danger;
    if (!wasEnemy(h, news))
        return news.tone;
    return relation(h, news.attacker, ownCountry(h).PlayerID) == level::war ? Tone::danger : Tone::good;
}

/// What it has cost the player, also where he has won; or that a country has lost all its people.
std::string priceOf(const Vantor_Handler &h, const GameNewsWarData &news, const Country &army)
{
    if (relation(h, news.fallen, news.fallen) == loss::nobodyLeft)
        return Map::CountryText(news.fallen) + ": " + fallenText(h, news.fallen);
    return news.isLoss || News::isHeavy(news.lost, army) ? News::lossesText(news.lost, army) : "";
}

i64 dead(const GameNewsWarData &news) { return news.lost.Civilians + news.lost.Troops; }

void addWars(Story &story, Vantor_Handler &h)
{
    const Country army = withArmies(h, ownCountry(h).PlayerID);
    std::vector<GameNewsWarData> list = News::warList(h);
    std::ranges::stable_sort(list, std::greater(), dead); // what has cost most comes first
    for (GameNewsWarData &news : list) {
        const Headline::Weight weight = weightOf(h, news, army);
        const Tone tone = toneOf(h, news, weight);
        const bool isFight = weight == Headline::victory || weight == Headline::battle;
        if (isFight && !(news.isBattle && news.isOwn))
            continue;
        if (weight == Headline::warDeclared)
            news.TxtWarAction += " " + textOf(Text::target_declared_war);
        story.push_back({weight, Headline::war, news.WarID, std::move(news.TxtWarAction), tone, "icon_war", false,
                         weight != Headline::others, priceOf(h, news, army)});
    }
}

void addBlockade(Story &story, Vantor_Handler &h)
{
    if (isBlockaded(h, ownCountry(h).PlayerID))
        story.push_back(
            {Headline::loss, Headline::blockade, 0, textOf(Text::under_blockade), Tone::danger, "war_storm__at_sea"});
}

void addSpies(Story &story, Vantor_Handler &h)
{
    for (GameNewsSpyData &news : News::spyList(h))
        if (news.isLoss)
            story.push_back(
                {Headline::loss, Headline::spies, news.SpyID, std::move(news.TxtResult), Tone::danger, "icon_spy"});
}

void addEvents(Story &story, Vantor_Handler &h)
{
    for (GameNewsGeneralData &news : News::generalList(h))
        if (news.isLoss)
            story.push_back({news.isUprising ? Headline::loss : Headline::accident, Headline::events, 0,
                             std::move(news.TxtNews), Tone::danger, "news_general"});
}

void addRelations(Story &story, Vantor_Handler &h)
{
    const int player = ownCountry(h).PlayerID;
    const auto add = [&](Headline::Weight weight, const TblRelationsNews &news, Tone tone) {
        const int other = news.PrimaryRPlayerID == player ? news.TargetRPlayerID : news.PrimaryRPlayerID;
        story.push_back({weight, Headline::relations, news.RelationsID, News::GetDiplomacyNews(news, player), tone,
                         Map::CountryLeaderImageSprite(other), true});
    };
    for (const TblRelationsNews &news : urgentNews(h, player)) {
        const bool isWar = news.RelationsOP == action::declareWar;
        add(isWar ? Headline::warDeclared : Headline::offer, news, isWar ? Tone::danger : Tone::neutral);
    }
    for (const TblRelationsNews &news : h.db.getRelationsNews())
        if (news.TargetRPlayerID == player && news.RelationsOP == action::breakAlliance)
            add(Headline::allyLost, news, Tone::danger);
    for (const TblRelationsNews &offer : openOffers(h, player))
        add(Headline::offer, offer, Tone::neutral);
}

/// How long it waits for a vote.
std::string lapseText(const TblUnitedNationsResolutions &resolution)
{
    const int months = resolution.resolutionTurnsLeft;
    return months > 1 ? filled(textOf(Text::resolution_lapses_later), {{"number", std::to_string(months)}})
                      : textOf(Text::resolution_awaits_your_vote);
}

void addResolutions(Story &story, Vantor_Handler &h)
{
    const int player = ownCountry(h).PlayerID;
    const auto add = [&](Headline::Weight weight, Headline::Source source,
                         const TblUnitedNationsResolutions &resolution, Tone tone = Tone::neutral) {
        story.push_back({weight, source, resolution.resolutionID,
                         proposerText(resolution) + " " + proposalText(resolution), tone, "icon_united_nations", false,
                         countryAimedAt(resolution.targetID) == player});
    };
    for (const TblUnitedNationsResolutions &resolution : waitingForVote(h)) {
        add(Headline::vote, Headline::openVote, resolution);
        story.back().subject = lapseText(resolution);
    }
    if (!h.severalHumans())
        return;
    // Another human has brought it about: the player has had no part in the vote.
    for (const TblUnitedNationsResolutions &resolution : h.db.getAllUNResolutionsData())
        if (countryAimedAt(resolution.targetID) == player && resolution.resolutionStatus == 1) {
            const bool isGood = isFriendly(resolution.resolutionType);
            add(isGood ? Headline::vote : Headline::loss, Headline::resolution, resolution,
                isGood ? Tone::good : Tone::danger);
        }
}

} // namespace

std::vector<Headline> News::headlines(Vantor_Handler &h)
{
    Story story;
    for (const auto add : {addSpies, addWars, addBlockade, addEvents, addRelations, addResolutions})
        add(story, h);
    std::ranges::stable_sort(story, {}, &Headline::weight);
    return story;
}
