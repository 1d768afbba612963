#include "ui/hub/menuSelectCountry.h"

#include "news/words.h"
#include "rules/borders.h"
#include "rules/spy_orders.h"
#include "rules/united_nations.h"
#include "rules/war_orders.h"
#include "state/map.h"

#include <algorithm>

bool menuSelectCountry::isForTarget() const
{
    return opener == To::showGameSpyCenter || opener == To::showGameWarRoom || opener == To::showGameUnitedNations;
}

bool menuSelectCountry::isForSlot() const
{
    return opener == To::showGameMultiplayerCountriesSelect || opener == To::showGameMultiplayerOnlineCountriesSelect;
}

int &menuSelectCountry::choice()
{
    if (isForTarget())
        return h.targetCountry;
    switch (opener) {
    case To::showGameMultiplayerMessages:
    case To::showGameMultiplayerOnlineMessageSend: return h.mCountry;
    default: return h.selectedCountryDone;
    }
}

/// What the screen is called from which the list was opened.
static Text nameOfPlace(To opener)
{
    switch (opener) {
    case To::showGameUnitedNations: return Text::united_nations;
    case To::showGameWarRoom: return Text::war_room;
    case To::showGameSpyCenter: return Text::spy_centre;
    case To::showGameStartNewSinglePlayer: return Text::new_game;
    case To::showGameMultiplayerMessages:
    case To::showGameMultiplayerOnlineMessageSend: return Text::message_list;
    default: return Text::the_countries;
    }
}

void menuSelectCountry::redrawOptions(const Texts &texts)
{
    const int player = ownCountry(h).PlayerID;
    jump.speak(texts[Text::jump_to_end_of_list]);
    back = texts[nameOfPlace(opener)];
    title = texts[Text::choose_a_country];
    subtitle = opener == To::showGameMultiplayerCountriesSelect
                   ? filled(texts[Text::player_number], {{"number", std::to_string(h.playerIDSelect)}})
                   : "";
    std::vector<Row> rows;
    for (int country = 1; country <= countries; ++country)
        if (canChoose(country))
            rows.push_back({.title = Map::CountryText(country),
                            .detail = isForTarget() ? DiplomacyLevelText(relation(h, player, country)) : "",
                            .pictures = {{.picture = Map::CountryImageSprite(country)}},
                            .press = [this, country] { selectCountry(country); },
                            .chosen = country == choice()});
    const bool isEmpty = rows.empty();
    options.setRows(std::move(rows));
    if (isEmpty)
        showNobodyLeft();
}

bool menuSelectCountry::canChoose(int country)
{
    switch (opener) {
    case To::showGameSpyCenter: return canSpyOn(country);
    case To::showGameWarRoom: return canFight(country);
    case To::showGameUnitedNations: return canBeTarget(h, ownCountry(h).PlayerID, country, h.selectedUNType);
    default: break;
    }
    const auto &taken = h.countrySelect.values;
    return !isForSlot() || std::find(taken.begin() + 1, taken.end(), country) == taken.end();
}

bool menuSelectCountry::canSpyOn(int country)
{
    const int player = ownCountry(h).PlayerID, level = relation(h, player, country);
    return !hasSpiedOn(h, player, country) && country != player && level >= level::war && level < level::neutral;
}

bool menuSelectCountry::canFight(int country)
{
    const int player = ownCountry(h).PlayerID, level = relation(h, player, country);
    if (h.windowType == warWindow::movements)
        return bordersOf(h, player).Country[country] == 1 && level >= level::war && level <= level::alliance;
    const int best = h.windowType == warWindow::missiles ? level::tense : level::hostile;
    return !hasAttacked(h, player, country) && level >= level::war && level <= best;
}

void menuSelectCountry::showNobodyLeft()
{
    const bool isWar = opener == To::showGameWarRoom;
    if (isWar && h.selectedMission == operation::attackRebels)
        openMessage(message::operationAtHome, opener);
    else if (isWar && h.selectedMission != operation::bringBackFromEveryBorder)
        openMessage(message::nobodyToAttack, opener);
    else
        openMessage(message::nobodyToChoose, opener);
}

void menuSelectCountry::selectCountry(int country)
{
    if (isForSlot())
        selectForSlot(country);
    choice() = country;
    if (opener == To::showGameUnitedNations)
        selectForUnitedNations(country);
    goBack();
}

void menuSelectCountry::selectForSlot(int country)
{
    if (h.typeOfGamePlaying == gameKind::online) {
        h.checkCountrySelect = true; // the server decides who has it
        return;
    }
    if (h.playerIDSelect >= 1 && h.playerIDSelect <= h.countrySelect.count) {
        int &chosen = h.countrySelect[h.playerIDSelect];
        h.playersJoined += chosen == 0;
        chosen = country;
    }
    h.updateHotSeatPlayersDataDone();
}

void menuSelectCountry::selectForUnitedNations(int country)
{
    if (h.selectedUNType != resolution::giveIndependence)
        return;
    h.selectedBribePool = h.selectedBribePoolPerCiv = 0;
    h.targetCountry = Map::ConquerCountry(country);
}
