#include "ui/diplomacy/menuUnitedNationsBribeCiv.h"

#include "state/amounts.h"
#include "ui/diplomacy/resolution_texts.h"

void menuUnitedNationsBribeCiv::redrawOptions(const Texts &texts)
{
    title = texts[Text::price_of_a_vote];
    subtitle = texts[Text::dearer_bribe];
    back = texts[h.addBribe == 1 ? Text::resolutions : Text::united_nations];
    std::vector<Row> rows;
    for (const int rate : bribeRates)
        rows.push_back({.title = dollars(texts, rate),
                        .detail = purchaseText(texts, h, {h.selectedBribePool, rate}),
                        .press = [this, rate] { selectUNBribeCiv(rate); },
                        .chosen = rate == h.selectedBribePoolPerCiv});
    options.setRows(std::move(rows));
}

void menuUnitedNationsBribeCiv::selectUNBribeCiv(int rate)
{
    h.selectedBribePoolPerCiv = rate;
    if (h.addBribe != 1)
        return open(To::showGameUnitedNations);
    const CounterBribe offer{ownCountry(h).PlayerID, h.resolutionIDGet, {h.selectedBribePool, rate}};
    if (const int refusal = whyNot(h, offer))
        return openMessage(refusal, To::showGameUnitedNations);
    carryOut(h, offer);
    open(To::showGameUnitedNationsVotes);
}
