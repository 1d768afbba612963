#include "ui/hub/showGameEconomy.h"

#include "news/words.h"
#include "rules/population.h"
#include "state/amounts.h"

void showGameEconomy::activated()
{
    PlaySound("waitsound2.ogg", true);
    Screen::activated();
}

void showGameEconomy::redraw(const Texts &texts)
{
    const Country own = ownCountry(h);
    showLeader();
    title = texts[Text::economy_aid_and_trade];
    subtitle = texts[Text::date] + ": " + showGameDate(own.TurnPass);
    menu = texts[Text::menu];
    showTreasury(texts);
    eMoneyGetPerTurnText = texts[Text::income_next_month] + ": " + millions(texts, budget.total);
    taxesShowText = texts[Text::taxes] + ": " + millions(texts, budget.taxes);
    tradeShowText = texts[Text::trade] + ": " + millions(texts, budget.trade);
}

/// What the next month will bring, unless something happens.
void showGameEconomy::calculate()
{
    Country own = ownCountry(h);
    own.Civilians += monthlyGrowth(own);
    budget = monthlyBudget(h, own);
}

void showGameEconomy::UpdatePanel()
{
    calculate();
    const Country own = ownCountry(h);
    const Texts &texts = currentTexts();
    std::vector<Row> rows;
    for (int country = 1; country <= countries; ++country)
        rows.push_back(partnerRow(texts, country, relation(h, own.PlayerID, country)));
    for (int power = outside::firstPower; const auto relation : relationsWithPowers)
        rows.push_back(partnerRow(texts, power++, own.*relation));
    DataList.setRows(std::move(rows));
}

/// The powers outside the map buy and sell weapons only.
Row showGameEconomy::partnerRow(const Texts &texts, int country, int relation) const
{
    Row row{
        .title = Map::CountryText(country), .detail = EconomyTradeLevelText(relation), .pictures = {leaderOf(country)}};
    if (country >= outside::firstPower)
        return row;
    const bool isOwn = country == ownCountry(h).PlayerID;
    const int balance = isOwn ? CalcExtraMoney(budget.income) : CalcTradeProfits(budget.income, country, relation);
    row.cells = {{.label = isOwn ? "" : texts[Text::trade],
                  .value = millions(texts, balance),
                  .role = balance < 0 ? Role::Danger : Role::Text}};
    return row;
}
