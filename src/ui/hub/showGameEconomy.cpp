#include "ui/hub/showGameEconomy.h"

#include "rules/population.h"
#include "state/functions.h"
#include "turn/steps.h"

#include <utility>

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
    h.selectedRegionDone = region::everywhere;
    ReloadOnce = true;
}

static std::string millions(const Texts &texts, i64 amount)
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
    eMoneyGetPerTurnText = texts[Text::GAMEDETX72] + ": " + millions(texts, budget.total);
    taxesShowText = texts[Text::GAMEDETX65] + ": " + millions(texts, budget.taxes);
    tradeShowText = texts[Text::GAMEDETX70] + ": " + millions(texts, budget.trade);
    SelectRegion_txt = texts[Text::GAMEDETX555];
    SelectRegion_txt.show(h.selectedRegionDone < 1);
}

std::string showGameEconomy::regionText(const Texts &texts) const
{
    constexpr Text regions[] = {Text::GAMENEW9,         Text::GAMENEW10,        Text::united_nations_3,
                                Text::united_nations_4, Text::united_nations_6, Text::GAMENEW11};
    if (h.selectedRegionDone >= 1 && h.selectedRegionDone < region::everywhere)
        return texts[regions[h.selectedRegionDone - 1]];
    return texts[Text::GAMEDETX345] + ": " + showGameDate(h.X.TurnPass);
}

/// What the next month will bring, unless something happens.
void showGameEconomy::calculate()
{
    defineGameSettings(h);
    h.getWorldMissionsByID(h.X.PlayerID);
    const i64 civilians = h.X.Civilians;
    h.X.Civilians += monthlyGrowth(h.X);
    budget = monthlyBudget(h);
    h.X.Civilians = civilians;
}

void showGameEconomy::UpdatePanel()
{
    const Texts &texts = currentTexts();
    std::vector<Row> rows;
    for (const TblRegion &region : h.db.getRegionData(h.selectedRegionDone)) {
        if (region.countryID == 1)
            for (int power = outside::firstPower; const auto relation : relationsWithPowers)
                rows.push_back(partnerRow(texts, power++, h.X.*relation));
        if (region.countryID >= 1 && region.countryID <= countries)
            rows.push_back(partnerRow(texts, region.countryID, h.relationsX.ID[region.countryID]));
    }
    DataList.setRows(std::move(rows));
}

Row showGameEconomy::partnerRow(const Texts &texts, int country, int relation) const
{
    const bool isOwn = country == h.X.PlayerID;
    const int balance = isOwn ? CalcExtraMoney(budget.income) : CalcTradeProfits(budget.income, country, relation);
    return {.title = Map::CountryText(country),
            .detail = EconomyTradeLevelText(relation),
            .pictures = {{.picture = Map::CountryLeaderImageSprite(country), .kind = Picture::Portrait}},
            .cells = {{.label = texts[Text::GAMEDETX70] + ", " + texts[Text::million],
                       .value = "$" + getFormatedAmount(balance),
                       .role = balance < 0 ? Role::Danger : Role::Text}}};
}
