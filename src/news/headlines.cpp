#include "news/headlines.h"

#include "news/news.h"
#include "news/news_lists.h"
#include "platform/texts.h"
#include "rules/offers.h"
#include "rules/united_nations.h"
#include "rules/votes.h"
#include "state/map.h"
#include "state/rows.h"

namespace {

using Story = std::vector<Headline>;

bool wasAlly(const Vantor_Handler &h, int fallen)
{
    return fallen != h.X.PlayerID && relation(h, fallen, h.X.PlayerID) == level::alliance; // it keeps its friendships
}

Headline::Weight weightOf(const GameNewsWarData &news, bool isLostAlly)
{
    if (news.conquered > 0)
        return isLostAlly ? Headline::allyLost : news.isOwn ? Headline::country : Headline::others;
    return news.isAttack && news.isMilestone ? Headline::warDeclared : news.isLoss ? Headline::loss : Headline::battle;
}

void addWars(Story &story, Vantor_Handler &h)
{
    std::vector<GameNewsWarData> list = News::warList(h);
    std::ranges::stable_partition(list, &GameNewsWarData::isBattle); // which decide more than raids
    for (GameNewsWarData &news : list) {
        const bool isLostAlly = wasAlly(h, news.conquered);
        const Headline::Weight weight = weightOf(news, isLostAlly);
        if (weight == Headline::battle && !(news.isBattle && news.isOwn))
            continue;
        if (weight == Headline::warDeclared)
            news.TxtWarAction += " " + textOf(Text::target_declared_war);
        const bool isBad = weight == Headline::warDeclared || news.isLoss || isLostAlly;
        story.push_back({weight, Headline::war, news.WarID, std::move(news.TxtWarAction),
                         isBad ? Tone::danger : news.tone, "icon_war", false, weight != Headline::others});
    }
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
            story.push_back(
                {Headline::loss, Headline::events, 0, std::move(news.TxtNews), Tone::danger, "news_general"});
}

void addRelations(Story &story, Vantor_Handler &h)
{
    const int player = h.X.PlayerID;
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

void addResolutions(Story &story, Vantor_Handler &h)
{
    const auto add = [&](Headline::Weight weight, Headline::Source source,
                         const TblUnitedNationsResolutions &resolution, Tone tone = Tone::neutral) {
        story.push_back({weight, source, resolution.resolutionID,
                         proposerText(resolution) + " " + proposalText(resolution), tone, "icon_united_nations", false,
                         countryAimedAt(resolution.targetID) == h.X.PlayerID});
    };
    for (const TblUnitedNationsResolutions &resolution : waitingForVote(h))
        add(Headline::vote, Headline::openVote, resolution);
    if (!h.severalHumans())
        return;
    // Another human has brought it about: the player has had no part in the vote.
    for (const TblUnitedNationsResolutions &resolution : h.db.getAllUNResolutionsData())
        if (countryAimedAt(resolution.targetID) == h.X.PlayerID && resolution.resolutionStatus == 1) {
            const bool isGood = isFriendly(resolution.resolutionType);
            add(isGood ? Headline::vote : Headline::loss, Headline::resolution, resolution,
                isGood ? Tone::good : Tone::danger);
        }
}

} // namespace

std::vector<Headline> News::headlines(Vantor_Handler &h)
{
    Story story;
    for (const auto add : {addSpies, addWars, addEvents, addRelations, addResolutions})
        add(story, h);
    std::ranges::stable_sort(story, {}, &Headline::weight);
    return story;
}
