#include "ui/hub/showGameEconomy.h"

#include "state/functions.h"
#include "turn/steps.h"

#include <utility>

static constexpr int wholeMap = 7;

void showGameEconomy::activated()
{
    Q_EMIT fastScrollUp();
    PlaySound("waitsound2.ogg", true);
    updateData = true;
    runRegion = false;
    h.VerifyScreen = h.showScreenNumber = 6;
    updateScreenLanguage();
}

void showGameEconomy::firstFrame()
{
    runRegion = false;
    h.selectedRegionDone = 0;
}

void showGameEconomy::check()
{
    if (h.selectedRegionDone >= 1 && !std::exchange(runRegion, true)) {
        redrawNow();
        UpdatePanel();
    } else {
        ListScreen::check();
    }
}

void showGameEconomy::showRegionSelection()
{
    StopSound();
    runRegion = false;
    h.selectedRegionDone = wholeMap;
    ReloadOnce = true;
}

static std::string millions(const Texts &texts, int amount)
{
    return "$" + getFormatedAmount(amount) + " " + texts[Text::million];
}

void showGameEconomy::redraw(const Texts &texts)
{
    h.getPlayingCountryData();
    h.getPlayerRelationDataX(h.X.PlayerID);
    calculate();
    menuIcon.setPicture(Map::CountryLeaderImageSprite(h.X.PlayerID), Picture::Portrait);
    title = texts[Text::aid];
    subtitle = regionText(texts);
    backButton = texts[Text::GAMEUPDATE1005];
    totalShowText = texts[Text::money] + ": " + millions(texts, h.X.Money);
    eMoneyGetPerTurnText = texts[Text::GAMEDETX72] + ": " + millions(texts, TotalMoneyNextTurn);
    taxesShowText = texts[Text::GAMEDETX65] + ": " + millions(texts, taxes);
    tradeShowText = texts[Text::GAMEDETX70] + ": " + millions(texts, TotalMoneyNextTurn - taxes);
    SelectRegion_txt = texts[Text::GAMEDETX555];
    SelectRegion_txt.show(h.selectedRegionDone < 1);
}

std::string showGameEconomy::regionText(const Texts &texts) const
{
    constexpr Text regions[] = {Text::GAMENEW9,         Text::GAMENEW10,        Text::united_nations_3,
                                Text::united_nations_4, Text::united_nations_6, Text::GAMENEW11};
    if (h.selectedRegionDone >= 1 && h.selectedRegionDone < wholeMap)
        return texts[regions[h.selectedRegionDone - 1]];
    return texts[Text::GAMEDETX345] + ": " + showGameDate(h.X.TurnPass);
}

/// What the civilians of slot X will earn next month. Those beyond the expected population live in conquered land.
static i64 expectedIncome(Vantor_Handler &h)
{
    const CountryStart &start = CountryData(h.X.Mode == mode::equalCountries ? 10000 : h.X.PlayerID);
    const int owned = Map::CountryOwned(h.relationsX.ID, h.X.PlayerID);
    if (owned == 1)
        return static_cast<i64>(start.MoneyPerCiv * static_cast<double>(h.X.Civilians + h.X.Reserves));
    const double births = (start.BirthRate + h.X.TechAgriculture / 10.0) / 12;
    const i64 growth =
        static_cast<i64>(births * static_cast<double>(h.X.Civilians / 1000)) * h.X.TurnPass + h.X.Reserves;
    const i64 home = start.cells[cell::Civilians] + growth, all = h.X.Civilians + growth;
    const i64 conquered = all > home ? all - home : all;
    defineGameSettings(h);
    return static_cast<i64>(start.MoneyPerCiv * static_cast<double>(home) +
                            h.ConqueredMoneyPerCivX * static_cast<double>(conquered) / 100 * (250 - owned));
}

void showGameEconomy::calculate()
{
    income = {saturated(expectedIncome(h)), h.X.TechEducation, h.X.TechBanks};
    h.getWorldMissionsByID(h.X.PlayerID);
    const int rewards = (h.missionStatus[10] == 1 ? 2'000 : 0) + (h.missionStatus[11] == 1 ? 10'000 : 0);
    taxes = CalcExtraMoney(income) + rewards;
    TotalMoneyNextTurn = TotalBudget(income, h.X.PlayerID, h.relationsX.ID) + rewards;
}

void showGameEconomy::UpdatePanel()
{
    const Texts &texts = currentTexts();
    const int powers[] = {h.X.RelationsWithUSA, h.X.RelationsWithFrance, h.X.RelationsWithGermany,
                          h.X.RelationsWithUnitedKingdom, h.X.RelationsWithItaly};
    std::vector<Row> rows;
    for (const TblRegion &region : h.db.getRegionData(h.selectedRegionDone)) {
        if (region.countryID == 1)
            for (int power = 0; power < static_cast<int>(std::size(powers)); ++power)
                rows.push_back(partnerRow(texts, countries + 1 + power, powers[power]));
        if (region.countryID >= 1 && region.countryID <= countries)
            rows.push_back(partnerRow(texts, region.countryID, h.relationsX.ID[region.countryID]));
    }
    DataList.setRows(std::move(rows));
}

Row showGameEconomy::partnerRow(const Texts &texts, int country, int relation) const
{
    const bool isOwn = country == h.X.PlayerID;
    const int balance = isOwn ? CalcExtraMoney(income) : CalcTradeProfits(income, country, relation);
    return {.title = Map::CountryText(country),
            .detail = EconomyTradeLevelText(relation),
            .pictures = {{.picture = Map::CountryLeaderImageSprite(country), .kind = Picture::Portrait}},
            .cells = {{.label = texts[Text::GAMEDETX70] + ", " + texts[Text::million],
                       .value = "$" + getFormatedAmount(balance),
                       .role = balance < 0 ? Role::Danger : Role::Text}}};
}
