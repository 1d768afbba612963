#include "ui/diplomacy/menuSelectDiplomacyAction.h"

#include "news/words.h"
#include "state/amounts.h"
#include "state/map.h"
#include "state/names.h"
#include "state/rows.h"
#include "ui/diplomacy/action_texts.h"
#include "ui/diplomacy/showGameDiplomacyResults.h"
#include "ui/framework/messages.h"

static bool showsRelations(int action) { return action >= action::showAlliances && action <= action::showStatus; }

void menuSelectDiplomacyAction::redrawOptions(const Texts &texts)
{
    title = texts[Text::diplomacy] + ": " + Map::CountryText(h.DCountryID);
    money = texts[Text::treasury] + "\n" + millions(texts, ownCountry(h).Money);
    back = texts[Text::diplomacy];
    showStanding();
    showOffers(texts);
    showClosed(texts);
}

void menuSelectDiplomacyAction::showStanding()
{
    const int player = ownCountry(h).PlayerID;
    const int now = relation(h, player, h.DCountryID);
    const bool isFree = now >= level::war && now <= level::alliance;
    standing.setRows({{.title = relationText(h, player, h.DCountryID),
                       .pictures = {{.picture = leaderPicture(h, h.DCountryID), .kind = Picture::Portrait}},
                       .titleRole = roleOfRelation(now),
                       .share = isFree ? now / 10. : -1}});
}

void menuSelectDiplomacyAction::showOffers(const Texts &texts)
{
    std::vector<Row> offers, money, views;
    for (const int action : actionsToward(h, ownCountry(h).PlayerID, h.DCountryID))
        if (isGift(action))
            money.push_back(giftRow(action));
        else if (showsRelations(action))
            views.push_back(viewRow(action));
        else
            offers.push_back(optionRow(texts, action));
    giftText = texts[Text::send_money] + " (" + texts[Text::million] + "). " + texts[Text::about_gifts];
    giftText.show(!money.empty());
    options.setRows(std::move(offers));
    gifts.setRows(std::move(money));
    shows.setRows(std::move(views));
}

Row menuSelectDiplomacyAction::optionRow(const Texts &texts, int action)
{
    const Country own = ownCountry(h);
    const DiplomacyOrder order{own.PlayerID, h.DCountryID, action};
    const int refusal = whyNot(h, order), price = selectedDiplomacyCost(action, own.Money);
    const bool isHopeless = refusal == message::none && chanceOf(h, order) == 0;
    Row row{.title = selectedDiplomacyText(action),
            .detail = refusal ? textOfMessage(texts, h, refusal) : expectationText(texts, h, order),
            .pictures = {{.picture = selectedDiplomacyImage(action)}},
            .press = [this, action] { selectedRelations(action); },
            .titleRole = startsWar(action) ? Role::Danger : Role::Text,
            .detailRole = isHopeless ? Role::Danger : Role::Caption,
            .enabled = refusal == message::none};
    if (price > 0)
        row.cells = {{.label = texts[Text::cost],
                      .value = millions(texts, price),
                      .role = price > own.Money ? Role::Danger : Role::Text}};
    return row;
}

Row menuSelectDiplomacyAction::giftRow(int action)
{
    const Country own = ownCountry(h);
    const int sum = selectedDiplomacyCost(action, own.Money);
    return {.title = std::to_string(action - 100) + "%",
            .cells = {{.label = std::to_string(action - 100) + "%",
                       .value = dollars(currentTexts(), sum),
                       .spoken = millions(currentTexts(), sum)}},
            .press = [this, action] { selectedRelations(action); },
            .enabled = whyNot(h, DiplomacyOrder{own.PlayerID, h.DCountryID, action}) == message::none};
}

/// A country's own relations; the list leads back from them.
Row menuSelectDiplomacyAction::viewRow(int action)
{
    const Cells<int> theirs = relationsOf(h, h.DCountryID);
    const int count = action == action::showAlliances ? Map::CountriesAllies(theirs) : Map::CountriesAtWar(theirs);
    return {.title = selectedDiplomacyText(action),
            .pictures = {{.picture = selectedDiplomacyImage(action)}},
            .cells = {{.value = action == action::showStatus ? "" : std::to_string(count)}},
            .press = [this, action] { showRelations(action); },
            .titleRole = Role::Link};
}

void menuSelectDiplomacyAction::showClosed(const Texts &texts)
{
    const int player = ownCountry(h).PlayerID;
    const int now = relation(h, player, h.DCountryID);
    std::vector<Row> rows;
    for (const int action : actionsOnOtherTerms(h, player, h.DCountryID))
        rows.push_back({.title = isGift(action) ? texts[Text::send_money] : selectedDiplomacyText(action),
                        .detail = termsText(texts, action, now),
                        .pictures = {{.picture = selectedDiplomacyImage(action)}},
                        .enabled = false});
    closedText = texts[Text::not_possible_now];
    closedText.show(!rows.empty());
    closed.setRows(std::move(rows));
}

void menuSelectDiplomacyAction::selectedRelationsAction(int action)
{
    h.diplomacyTypeShow = diplomacyList::everybody;
    if (action == action::militaryAssistance)
        return open(To::popMilitaryAssistance);
    const DiplomacyOrder order{ownCountry(h).PlayerID, h.DCountryID, action};
    if (const int refusal = whyNot(h, order))
        return openMessage(refusal, name());
    game.screens.get<showGameDiplomacyResults>().tell(carryOut(h, order));
    open(To::showGameDiplomacyResults);
}

void menuSelectDiplomacyAction::showRelations(int action)
{
    h.selectedRegionDone = region::everywhere;
    h.diplomacyCountryID = h.DCountryID;
    h.diplomacyTypeShow = action == action::showAlliances ? diplomacyList::alliancesOfOne
                          : action == action::showWars    ? diplomacyList::warsOfOne
                                                          : diplomacyList::everybody;
    open(To::showGameDiplomacy);
}
