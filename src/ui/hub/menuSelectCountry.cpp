#include "ui/hub/menuSelectCountry.h"

#include "rules/diplomacy.h"
#include "state/map.h"

#include <algorithm>

void menuSelectCountry::activated()
{
    game.message = {};
    if (h.selectScreenForCountryID >= espionage)
        loadActingCountry();
    resetParameters();
    updateScreenLanguage();
}

void menuSelectCountry::loadActingCountry()
{
    if (h.playerTurn > 0) {
        h.getPlayingCountryData();
        h.getPlayerRelationDataX(h.X.PlayerID);
    }
    if (h.selectScreenForCountryID == messageTo && h.typeOfGamePlaying == gameKind::hotSeat)
        h.getTblHotSeatPlayersData();
}

void menuSelectCountry::resetParameters()
{
    switch (h.selectScreenForCountryID) {
    case ownCountry:
    case playerSlot: h.selectedCountryDone = 0; break;
    case espionage:
    case unitedNations: h.selectedOption = h.targetCountry = 0; break;
    case war: h.selectedOption = 0; break;
    case messageTo: (h.typeOfGamePlaying == gameKind::online ? h.selectedCountry : h.mCountry) = 0; break;
    }
}

void menuSelectCountry::redrawOptions(const Texts &texts)
{
    const int purpose = h.selectScreenForCountryID;
    const bool isForeignPolicy = purpose == espionage || purpose == war || purpose == unitedNations;
    ScrollIconAB.speak(texts[Text::select]);
    menuTitle = texts[Text::GAMEDETX209];
    loadOperations();
    std::vector<Row> rows;
    for (int country = 1; country <= countries; ++country)
        if (canChoose(country))
            rows.push_back({.title = Map::CountryText(country),
                            .detail = isForeignPolicy ? DiplomacyLevelText(h.relationsX.ID[country]) : "",
                            .pictures = {{.picture = Map::CountryImageSprite(country)}},
                            .press = [this, country] { selectCountry(country); }});
    const bool isEmpty = rows.empty();
    options.setRows(std::move(rows));
    if (isEmpty && isForeignPolicy)
        showNobodyLeft();
}

void menuSelectCountry::loadOperations()
{
    if (h.selectScreenForCountryID == espionage)
        h.getSpyOPData(h.X.PlayerID);
    if (h.selectScreenForCountryID != war)
        return;
    h.getBordersData(h.X.PlayerID);
    h.getWarOPData(h.X.PlayerID);
}

bool menuSelectCountry::canChoose(int country)
{
    switch (h.selectScreenForCountryID) {
    case ownCountry:
    case playerSlot: {
        constexpr int onePlayer = 100;
        const auto &taken = h.countrySelect.values;
        return h.playerIDSelect == onePlayer || std::find(taken.begin() + 1, taken.end(), country) == taken.end();
    }
    case espionage: return canSpyOn(country);
    case war: return canFight(country);
    case unitedNations: return canBeTarget(country);
    default: return true;
    }
}

bool menuSelectCountry::canSpyOn(int country)
{
    const int relation = h.relationsX.ID[country];
    return h.spyOP.ID[country] == 0 && country != h.X.PlayerID && relation >= level::war && relation < level::neutral;
}

bool menuSelectCountry::canFight(int country)
{
    constexpr int missileStrikes = 2, movements = 3;
    const int relation = h.relationsX.ID[country];
    if (h.windowType == movements)
        return h.bordersX.Country[country] == 1 && relation >= level::war && relation <= level::alliance;
    const int best = h.windowType == missileStrikes ? level::tense : level::hostile;
    return h.warOP.ID[country] == 0 && relation >= level::war && relation <= best;
}

bool menuSelectCountry::canBeTarget(int country)
{
    /// The relations that a resolution of each type is about, both ends included.
    constexpr struct {
        int lowest, highest;
    } ranges[] = {{0, 0}, {1, 8}, {1, 6}, {7, 10}, {1, 6}, {7, 10}, {1, 6}, {1, 6}, {1, 6}, {1, 8}, {101, 1050}};
    const int type = h.selectedUNType, relation = h.relationsX.ID[country];
    return type >= 1 && type <= resolution::giveIndependence && relation >= ranges[type].lowest &&
           relation <= ranges[type].highest && h.db.checkTargetUNResolutions(country) == 0;
}

void menuSelectCountry::showNobodyLeft()
{
    if (h.selectScreenForCountryID == espionage)
        return openMessage(message::nobodyToChoose, To::showGameSpyCenter);
    if (h.selectScreenForCountryID == unitedNations)
        return openMessage(message::nobodyToChoose, To::showGameUnitedNations);
    switch (h.selectedMission) {
    case operation::attackRebels: return openMessage(message::operationAtHome, To::showGameWarRoom);
    case operation::bringBackFromEveryBorder: return openMessage(message::nobodyToChoose, To::showGameWarRoom);
    default: return openMessage(message::nobodyToAttack, To::showGameWarRoom);
    }
}

void menuSelectCountry::selectCountry(int country)
{
    constexpr int onePlayer = 100;
    switch (h.selectScreenForCountryID) {
    case ownCountry:
        h.selectedCountryDone = country;
        h.playerIDSelect = onePlayer;
        break;
    case playerSlot: selectForSlot(country); break;
    case unitedNations: selectForUnitedNations(country); break;
    case messageTo: (h.typeOfGamePlaying == gameKind::online ? h.selectedCountry : h.mCountry) = country; break;
    default: h.targetCountry = country;
    }
    goBack();
}

void menuSelectCountry::selectForSlot(int country)
{
    h.selectedCountryDone = country;
    if (h.playerIDSelect >= 1 && h.playerIDSelect <= h.countrySelect.count) {
        int &chosen = h.countrySelect[h.playerIDSelect];
        h.playersJoined += chosen == 0;
        chosen = country;
    }
    if (h.typeOfGamePlaying == gameKind::hotSeat)
        h.updateHotSeatPlayersDataDone();
    else if (h.typeOfGamePlaying == gameKind::online)
        h.checkCountrySelect = true;
}

void menuSelectCountry::selectForUnitedNations(int country)
{
    h.targetCountry = country;
    if (h.selectedUNType != resolution::giveIndependence)
        return;
    h.selectedBribePool = h.selectedBribePoolPerCiv = 0;
    h.targetCountry = Map::ConquerCountry(country);
}

void menuSelectCountry::goBack()
{
    const bool isOnline = h.typeOfGamePlaying == gameKind::online;
    switch (h.selectScreenForCountryID) {
    case playerSlot:
        return open(isOnline ? To::showGameMultiplayerOnlineCountriesSelect : To::showGameMultiplayerCountriesSelect);
    case espionage: return open(To::showGameSpyCenter);
    case war: return open(To::showGameWarRoom);
    case unitedNations: return open(To::showGameUnitedNations);
    case messageTo: return open(isOnline ? To::showGameMultiplayerOnlineMessageSend : To::showGameMultiplayerMessages);
    default: return open(To::showGameStartNewSinglePlayer);
    }
}
