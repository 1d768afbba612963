#include "ui/diplomacy/menuUnitedNationsBribePool.h"

#include "news/words.h"
#include "state/amounts.h"
#include "ui/diplomacy/resolution_texts.h"

static constexpr int noBribe = 1;

/// The price of a vote by which the pools are compared: chosen before, the least, or more than an opponent pays.
static int usualRate(const Vantor_Handler &h)
{
    const TblUnitedNationsResolutions *against =
        h.addBribe == 1 ? h.db.getUNResolutionData(h.resolutionIDGet) : nullptr;
    const int rival = against && against->resolutionSenderBribe > 0 ? against->resolutionSenderBribeCiv : 0;
    const auto dearer = std::ranges::upper_bound(bribeRates, rival);
    return std::max(h.selectedBribePoolPerCiv, dearer == bribeRates.end() ? bribeRates.back() : *dearer);
}

void menuUnitedNationsBribePool::redrawOptions(const Texts &texts)
{
    const Country own = ownCountry(h);
    const bool isTarget = h.addBribe == 1;
    const TblUnitedNationsResolutions *resolution = isTarget ? h.db.getUNResolutionData(h.resolutionIDGet) : nullptr;
    title = texts[isTarget ? Text::offer_counter_bribe : Text::choose_a_bribe];
    subtitle = resolution ? proposerText(*resolution) + " " + proposalText(*resolution)
                          : texts[Text::treasury] + ": " + millions(texts, own.Money);
    back = texts[isTarget ? Text::resolutions : Text::united_nations];

    const int rate = usualRate(h);
    const int most = isTarget ? own.Money : mostBribe(own);
    std::vector<Row> rows{{.title = texts[Text::none],
                           .press = [this] { selectNoBribe(); },
                           .chosen = !isTarget && h.selectedBribePool == noBribe}};
    for (const int money : bribePools)
        rows.push_back({.title = millions(texts, money),
                        .detail = purchaseText(texts, h, {money, rate}),
                        .press = [this, money] { selectUNBribePool(money); },
                        .chosen = !isTarget && h.selectedBribePool == money,
                        .visible = money <= most});
    rows.push_back({.title = texts[Text::your_whole_treasury],
                    .detail = millions(texts, most) + "\n" + purchaseText(texts, h, {most, rate}),
                    .press = [this, most] { selectUNBribePool(most); },
                    .visible = most > noBribe});
    options.setRows(std::move(rows));
}

void menuUnitedNationsBribePool::selectUNBribePool(int money)
{
    h.selectedBribePool = money;
    open(To::menuUnitedNationsBribeCiv);
}

void menuUnitedNationsBribePool::selectNoBribe()
{
    h.selectedBribePool = noBribe;
    if (h.addBribe != 1)
        return open(To::showGameUnitedNations);
    const CounterBribe offer{ownCountry(h).PlayerID, h.resolutionIDGet, {}};
    if (const int refusal = whyNot(h, offer))
        return openMessage(refusal, To::showGameUnitedNations);
    carryOut(h, offer);
    open(To::showGameUnitedNationsVotes);
}
