#include "news/headlines.h"

#include "news/news.h"
#include "news/news_lists.h"
#include "news/words.h"
#include "platform/texts.h"
#include "rules/arms_market.h"
#include "rules/borders.h"
#include "rules/diplomacy.h"
#include "rules/losing.h"
#include "rules/offers.h"
#include "rules/player.h"
#include "rules/urgent_news.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/rows.h"

namespace {

using Story = std::vector<Headline>;

struct Verdict {
    Headline::Weight weight;
    Tone tone;
};

Headline::Weight weightOf(const Losses &lost, const Country &army)
{
    return News::isHeavy(lost, army) ? Headline::disaster : Headline::loss;
}

/// A fallen country still says who its friends and enemies were. A spectator has neither.
Verdict onEndOfCountry(const World &world, const GameNewsWarData &news, int player)
{
    if (ownCountry(world).Mode == mode::spectator)
        return {Headline::others, Tone::neutral};
    const int stood = relation(world, news.fallen, player);
    if (stood == level::alliance)
        return {Headline::allyLost, Tone::danger};
    if (news.isOwn)
        return {Headline::country, news.tone};
    if (stood != level::war)
        return {Headline::others, Tone::neutral};
    const bool enemyGrows = relation(world, player, news.attacker) == level::war;
    return {Headline::country, enemyGrows ? Tone::danger : Tone::good};
}

/// An attack on the player, without a declaration.
bool beginsWar(const GameNewsWarData &news) { return !news.newEnemies.empty() && news.fallen == 0; }

Verdict verdictOn(const World &world, const GameNewsWarData &news, const Country &army)
{
    if (news.fallen > 0)
        return onEndOfCountry(world, news, army.PlayerID);
    if (beginsWar(news))
        return {std::min(weightOf(news.lost, army), Headline::warDeclared), Tone::danger};
    if (news.isLoss)
        return {weightOf(news.lost, army), Tone::danger};
    return {news.tone == Tone::good ? Headline::victory : Headline::battle, news.tone};
}

/// Of the wars of others only their ends, and of raids only those on the player.
bool isTold(const GameNewsWarData &news)
{
    return news.fallen > 0 || (news.isBattle && news.isOwn) || (news.isAttack && (news.isLoss || beginsWar(news)));
}

/// That a country has lost all its people.
std::string extinctionText(const World &world, int fallen)
{
    const bool isEmpty = relation(world, fallen, fallen) == loss::nobodyLeft;
    return isEmpty ? Map::CountryText(fallen) + ": " + fallenText(world, fallen) : "";
}

/// What it has cost the player, also where he has won, and what a battle has left him there; or what it has cost the
/// fallen.
std::string priceOf(const World &world, const GameNewsWarData &news, const Country &army)
{
    if (const std::string end = extinctionText(world, news.fallen); !end.empty())
        return end;
    const bool isDear = news.isLoss || News::isHeavy(news.lost, army);
    const std::string losses = isDear ? News::lossesText(news.lost, army) : "";
    if (isDear && !news.particulars.empty())
        return news.particulars + (losses.empty() ? "" : ". " + losses);
    if (losses.empty() || !news.isBattle || news.fallen > 0)
        return losses;
    return losses + ". " + textOf(Text::your_troops_there) + ": " + getFormatedAmount(news.troopsLeft);
}

/// For news that don't say themselves that a war has begun, as long as it lasts.
std::string newEnemyText(const World &world, int country)
{
    return relation(world, ownCountry(world).PlayerID, country) == level::war ? standingText(world, country) : "";
}

std::string newEnemiesText(const World &world, const GameNewsWarData &news)
{
    std::string list;
    for (const int enemy : beginsWar(news) ? news.newEnemies : std::vector<int>())
        if (const std::string text = newEnemyText(world, enemy); !text.empty())
            list += (list.empty() ? "" : ", ") + text;
    return list;
}

/// How the player stands to a country that another human has freed since its end.
std::string rebirthText(const World &world, int fallen)
{
    return stillStands(world, fallen) && fallen != ownCountry(world).PlayerID ? standingText(world, fallen) : "";
}

i64 dead(const GameNewsWarData &news) { return news.lost.Civilians + news.lost.Troops; }

void addWars(Story &story, const World &world)
{
    const Country army = withArmies(world, ownCountry(world).PlayerID);
    std::vector<GameNewsWarData> list = News::warList(world);
    std::erase_if(list, [](const GameNewsWarData &news) { return news.isOld || !isTold(news); });
    std::ranges::stable_sort(list, std::greater(), dead); // what has cost most comes first
    for (GameNewsWarData &news : list) {
        const auto [weight, tone] = verdictOn(world, news, army);
        story.push_back({.weight = weight,
                         .source = Headline::war,
                         .id = news.WarID,
                         .text = std::move(news.TxtWarAction),
                         .tone = tone,
                         .picture = "icon_war",
                         .isOwn = weight != Headline::others,
                         .detail = priceOf(world, news, army),
                         .subject = news.fallen > 0 ? rebirthText(world, news.fallen) : newEnemiesText(world, news)});
    }
}

/// Countries that have ended with their leaders: the news of spies reach only their victims.
void addAssassinations(Story &story, const World &world)
{
    const int player = ownCountry(world).PlayerID;
    for (const TblSpyNews &news : world.saves.game().tblSpyNews) {
        const int fallen = news.TargetSPlayerID;
        if (news.SpyOPData != spyResult::leaderKilled || relation(world, fallen, fallen) != loss::leaderKilled ||
            fallen == player || !isSinceLastTurn(world, news.SpyTurnNumber, news.PrimarySPlayerID, player))
            continue;
        const auto [weight, tone] = onEndOfCountry(world, {.fallen = fallen}, player);
        story.push_back({weight, Headline::relations, 0, Map::CountryText(fallen) + ": " + fallenText(world, fallen),
                         tone, "icon_spy", false, weight != Headline::others});
    }
}

/// All that a spectator reads here: he has neither forces nor a country to lose.
Story endsOfCountries(const World &world)
{
    Story story;
    for (GameNewsWarData &news : News::warList(world))
        if (news.fallen > 0)
            story.push_back({Headline::others, Headline::war, news.WarID, std::move(news.TxtWarAction), Tone::neutral,
                             "icon_war", false, false, extinctionText(world, news.fallen)});
    addAssassinations(story, world);
    return story;
}

/// All who are healthy go to war with a country that is infected. The briefing says it in its own words, once.
void addInfection(Story &story, const World &world)
{
    const int country = world.newlyInfectedCountryID;
    if (country > 0 && relation(world, ownCountry(world).PlayerID, country) == level::war)
        story.push_back({.weight = Headline::warDeclared,
                         .source = Headline::infection,
                         .text = filled(textOf(Text::newly_infected), {{"countryName", Map::CountryText(country)}}),
                         .tone = Tone::danger,
                         .picture = selectedGameModeImage(mode::zombies),
                         .subject = newEnemyText(world, country)});
}

void addBlockade(Story &story, const World &world)
{
    if (isBlockaded(world, ownCountry(world).PlayerID))
        story.push_back(
            {Headline::loss, Headline::blockade, 0, blockadeText(world), Tone::danger, "war_storm__at_sea"});
}

/// As grave as a war, and there as long as it threatens: nothing else would say that the country may be lost.
void addRevolution(Story &story, const World &world)
{
    if (const Country own = ownCountry(world); isNearRevolution(own))
        story.push_back({.weight = Headline::warDeclared,
                         .source = Headline::rebels,
                         .text = textOf(Text::rebels) + ": " + getFormatedAmount(own.Rebels),
                         .tone = Tone::danger,
                         .picture = "menu_rebels",
                         .detail = textOf(Text::how_you_lose)});
}

void addSpies(Story &story, const World &world)
{
    const Country army = withArmies(world, ownCountry(world).PlayerID);
    for (GameNewsSpyData &news : News::spyList(world))
        if (news.isLoss && !news.isOld)
            story.push_back({weightOf(news.lost, army), Headline::spies, news.SpyID, std::move(news.TxtResult),
                             Tone::danger, "icon_spy"});
}

void addEvents(Story &story, const World &world)
{
    for (GameNewsGeneralData &news : News::generalList(world))
        if (news.isLoss)
            story.push_back({news.isUprising ? Headline::loss : Headline::accident, Headline::events, 0,
                             std::move(news.TxtNews), Tone::danger, "news_general"});
}

/// A cease-fire may have ended because prisoners did not survive. Then the news of it stand behind those of the war.
TblRelationsNews reasonFor(const World &world, const TblRelationsNews &news)
{
    const int enemy = news.TargetRPlayerID;
    if (news.RelationsOP == action::declareWar)
        for (const TblRelationsNews &row : world.db.getRelationsNewsByCountryID(news.PrimaryRPlayerID))
            if (row.RelationsOP == action::losePrisoners && row.RelationsID > news.RelationsID &&
                (row.PrimaryRPlayerID == enemy || row.TargetRPlayerID == enemy))
                return row;
    return news;
}

void addRelations(Story &story, const World &world)
{
    const int player = ownCountry(world).PlayerID;
    const auto add = [&](Headline::Weight weight, const TblRelationsNews &news) {
        const int other = news.PrimaryRPlayerID == player ? news.TargetRPlayerID : news.PrimaryRPlayerID;
        const bool isUndeclared = weight == Headline::warDeclared && news.RelationsOP != action::declareWar;
        std::string text = News::GetDiplomacyNews(news, player);
        if (news.RelationsOP == action::lowerRelations && std::ranges::count(story, text, &Headline::text) > 0)
            return; // in several steps
        story.push_back({.weight = weight,
                         .source = Headline::relations,
                         .id = news.RelationsID,
                         .text = std::move(text),
                         .tone = weight == Headline::offer ? Tone::neutral : Tone::danger,
                         .picture = Map::CountryLeaderImageSprite(other),
                         .isPortrait = true,
                         .subject = isUndeclared ? newEnemyText(world, other) : ""});
    };
    for (const TblRelationsNews &news : urgentNews(world, player))
        add(!isHostile(world, news)                     ? Headline::offer
            : news.RelationsOP == action::breakAlliance ? Headline::allyLost
                                                        : Headline::warDeclared,
            reasonFor(world, news));
    for (const TblRelationsNews &offer : openOffers(world, player))
        add(Headline::offer, offer);
}

} // namespace

std::vector<Headline> News::headlines(const World &world)
{
    if (ownCountry(world).Mode == mode::spectator)
        return endsOfCountries(world);
    Story story;
    for (const auto add :
         {addWars, addAssassinations, addInfection, addSpies, addBlockade, addEvents, addRelations, addRevolution})
        add(story, world);
    std::ranges::move(voteHeadlines(world), std::back_inserter(story));
    std::ranges::stable_sort(story, {}, &Headline::weight);
    return story;
}
