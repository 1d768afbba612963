#include "ui/diplomacy/showGameDiplomacyResults.h"

#include "news/animations.h"
#include "news/news.h"
#include "news/words.h"
#include "rules/diplomacy_orders.h"
#include "rules/offers.h"
#include "rules/prisoners.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/names.h"
#include "ui/diplomacy/changes.h"

/// An imposed cease-fire looks and sounds like one that was offered: it may fail, too.
static int shownAs(int action) { return action == action::imposeCeaseFire ? action::offerCeaseFire : action; }

void showGameDiplomacyResults::activated()
{
    const int action = shownAs(report.action), answer = report.values[1], kind = report.values[2];
    PlaySound(GetRelationsSoundByOP(GetDiplomacySound(action, answer, kind)), false);
    gifPlayer.setPicture(GetDiplomacyOP_Large(action, answer, kind), Picture::Scene);
    Screen::activated();
}

void showGameDiplomacyResults::redraw(const Texts &texts)
{
    const int player = ownCountry(h).PlayerID;
    showLeader();
    title = filled(texts[Text::outcome_of_action], {{"countryName", Map::CountryText(player)}});
    menu = texts[Text::menu];
    resultText = outcome();
    SenderImage = Map::CountryImageSprite(report.sender);
    SenderText = Map::CountryText(report.sender);
    TargetImage = Map::CountryImageSprite(report.target);
    TargetText = Map::CountryText(report.target);
    showRelations(texts);
    changes.setRows(changedFigures(texts, report, player));
    showOthers(texts);
    backButton = texts[origin() == To::showGamePoW ? Text::prisoners_of_war : Text::diplomacy];
    agreeAction = texts[Text::take_another_action];
    agreeAction.show(report.target > 0 && report.target != player);
}

/// A cease-fire that was imposed on a country is no more than its offer to the humans among its enemies.
std::string showGameDiplomacyResults::outcome() const
{
    const int player = ownCountry(h).PlayerID;
    if (report.asked.empty())
        return News::GetDiplomacyNews({report.action, report.sender, report.target, report.values}, player);
    const int open = answerTo(action::offerCeaseFire, true);
    std::string offers;
    for (const int enemy : report.asked)
        offers += (offers.empty() ? "" : " ") +
                  News::GetDiplomacyNews({action::offerCeaseFire, report.target, enemy, {0, open, 0, 0}}, player);
    return offers;
}

void showGameDiplomacyResults::showRelations(const Texts &texts)
{
    const int before = report.before.relation, now = report.after.relation;
    const bool wasFreed = before > level::alliance, isBetter = now <= level::alliance && (wasFreed || now > before);
    const std::string first = DiplomacyLevelText(before), then = DiplomacyLevelText(now);
    relations.setRows({{.title = texts[Text::relations_between],
                        .cells = {{.label = first,
                                   .value = then,
                                   .role = isBetter ? Role::Good : Role::Danger,
                                   .spoken = first + " → " + then}},
                        .visible = before != now}});
}

void showGameDiplomacyResults::showOthers(const Texts &texts)
{
    const bool areAllies = report.action == action::sourWithAllies || report.action == action::alliesDeclareWar;
    othersText = areAllies
                     ? texts[Text::allies_taking_part]
                     : DiplomacyLevelText(report.action == action::imposeCeaseFire ? level::ceaseFire : level::war);
    othersText.show(!report.others.empty());
    std::vector<Row> rows;
    for (const int country : report.others)
        rows.push_back(
            {.title = Map::CountryText(country), .pictures = {{.picture = Map::CountryImageSprite(country)}}});
    others.setRows(std::move(rows));
}

To showGameDiplomacyResults::origin() const
{
    return isAboutPrisoners(report.action) ? To::showGamePoW : To::showGameDiplomacy;
}

void showGameDiplomacyResults::loadDiplomacyOptions()
{
    h.DCountryID = report.target;
    leaveFor(To::menuSelectDiplomacyAction);
}
