#include "ui/diplomacy/menuUnitedNationsBribeCiv.h"

#include "rules/votes.h"
#include "rules/united_nations.h"
#include "ui/framework/amounts.h"

/// The resolution that votes are bought for, as far as it is known.
static TblUnitedNationsResolutions resolutionInQuestion(Vantor_Handler &h)
{
    const TblUnitedNationsResolutions *stored = h.db.getUNResolutionData(h.resolutionIDGet);
    if (h.addBribe == 1 && stored)
        return *stored;
    const ResolutionRequest request = chosenRequest(h);
    return {.senderID = request.country, .targetID = request.target, .resolutionType = request.type};
}

void menuUnitedNationsBribeCiv::redrawOptions(const Texts &texts)
{
    h.getPlayingCountryData();
    menuTitle = texts[Text::united_nations_47];
    subtitle = texts[Text::dearer_bribe];
    ExitIcon = texts[h.addBribe == 1 ? Text::united_nations_60 : Text::united_nations_1];
    const TblUnitedNationsResolutions resolution = resolutionInQuestion(h);
    const i64 civilians = resolution.targetID > 0 ? forecastFor(h, h.X.PlayerID, resolution).undecidedCivilians : 0;
    std::vector<Row> rows;
    for (const int rate : bribeRates)
        rows.push_back(
            {.title = "$" + std::to_string(rate),
             .detail = civilians > 0 ? texts[Text::votes_for_sale] + ": " + millions(texts, civilians * rate / 1'000'000)
                                     : "",
             .press = [this, rate] { selectUNBribeCiv(rate); },
             .chosen = rate == h.selectedBribePoolPerCiv});
    options.setRows(std::move(rows));
}

void menuUnitedNationsBribeCiv::selectUNBribeCiv(int rate)
{
    h.selectedBribePoolPerCiv = rate;
    if (h.addBribe != 1)
        return open(To::showGameUnitedNations);
    const CounterBribe offer{h.X.PlayerID, h.resolutionIDGet, {h.selectedBribePool, rate}};
    if (const int refusal = whyNot(h, offer))
        return openMessage(refusal, To::showGameUnitedNations);
    carryOut(h, offer);
    open(To::showGameUnitedNationsVotes);
}
