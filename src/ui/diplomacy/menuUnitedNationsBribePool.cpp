#include "ui/diplomacy/menuUnitedNationsBribePool.h"

#include "ui/diplomacy/resolution_texts.h"
#include "ui/framework/amounts.h"

static constexpr int noBribe = 1;

void menuUnitedNationsBribePool::activated()
{
    game.message = {};
    OptionMenu::activated();
}

void menuUnitedNationsBribePool::redrawOptions(const Texts &texts)
{
    h.getPlayingCountryData();
    const bool isTarget = h.addBribe == 1;
    const TblUnitedNationsResolutions *resolution = isTarget ? h.db.getUNResolutionData(h.resolutionIDGet) : nullptr;
    menuTitle = texts[isTarget ? Text::united_nations_76 : Text::united_nations_32];
    subtitle = resolution ? proposerText(*resolution) + " " + proposalText(*resolution)
                          : texts[Text::money] + ": " + millions(texts, h.X.Money);
    ExitIcon = texts[isTarget ? Text::united_nations_60 : Text::united_nations_1];

    const int rate = std::max(h.selectedBribePoolPerCiv, bribeRates.front());
    const int most = isTarget ? h.X.Money : mostBribe(h.X);
    std::vector<Row> rows{{.title = texts[Text::none],
                           .press = [this] { selectNoBribe(); },
                           .chosen = !isTarget && h.selectedBribePool == noBribe}};
    for (const int money : bribePools)
        rows.push_back({.title = millions(texts, money),
                        .detail = purchaseText(texts, h, {money, rate}),
                        .press = [this, money] { selectUNBribePool(money); },
                        .chosen = !isTarget && h.selectedBribePool == money,
                        .visible = money <= most});
    rows.push_back({.title = texts[Text::united_nations_36],
                    .detail = millions(texts, most) + "\n" + purchaseText(texts, h, {most, rate}),
                    .press = [this, most] { selectUNBribePool(most); },
                    .visible = most > noBribe});
    options.setRows(std::move(rows));
}

void menuUnitedNationsBribePool::selectUNBribePool(int money)
{
    h.selectedBribePool = money;
    // Who leaves the next menu without a choice offers the least.
    h.selectedBribePoolPerCiv = std::max(h.selectedBribePoolPerCiv, bribeRates.front());
    open(To::menuUnitedNationsBribeCiv);
}

void menuUnitedNationsBribePool::selectNoBribe()
{
    h.selectedBribePool = noBribe;
    if (h.addBribe != 1)
        return open(To::showGameUnitedNations);
    const CounterBribe offer{h.X.PlayerID, h.resolutionIDGet, {}};
    if (const int refusal = whyNot(h, offer))
        return openMessage(refusal, To::showGameUnitedNations);
    carryOut(h, offer);
    open(To::showGameUnitedNationsVotes);
}
