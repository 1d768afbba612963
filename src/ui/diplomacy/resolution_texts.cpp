#include "ui/diplomacy/resolution_texts.h"

#include "news/option_help.h"
#include "rules/votes.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/names.h"
#include "state/rows.h"

ResolutionRequest chosenRequest(const Vantor_Handler &h)
{
    constexpr int noBribe = 1;
    ResolutionRequest request{.country = ownCountry(h).PlayerID, .type = h.selectedUNType, .target = h.targetCountry};
    if (h.selectedBribePool > noBribe && h.selectedBribePoolPerCiv > 0 &&
        h.selectedUNType != resolution::giveIndependence)
        request.bribe = {h.selectedBribePool, h.selectedBribePoolPerCiv};
    return request;
}

std::string effectText(const Texts &texts, const Vantor_Handler &h, int resolutionType)
{
    std::string effect;
    const std::vector<Phrase> &lines = optionHelp(subject::resolution, resolutionType);
    for (std::size_t line = 1; line < lines.size(); ++line) // the first is its name
        effect += (line > 1 ? " " : "") + lines[line].say(texts, h);
    return effect;
}

static std::string text(int number) { return textOf(TextFamily::united_nations_, number); }

std::string ownVoteText(const std::vector<TblUnitedNationsVotes> &votes, int player)
{
    const auto own = std::ranges::find(votes, player, &TblUnitedNationsVotes::countryID);
    if (own == votes.end())
        return text(45);
    // The first human to vote decides; another one is counted where it is his proposal, or concerns him.
    return own == votes.begin() ? text(41 + own->voteType) : Map::CountryText(player) + ": " + voteText(own->voteType);
}

std::string voteText(int voteType) { return text(voteType == 1 ? 55 : voteType == 2 ? 56 : 41); }
std::string decisionText(int resolutionYes, int resolutionNo) { return text(resolutionNo < resolutionYes ? 63 : 64); }

std::string voteImage(int voteType)
{
    return drawable(voteType == 1 ? "icon_greendot" : voteType == 2 ? "icon_reddot" : "icon_orangedot");
}

std::string purchaseText(const Texts &texts, const Vantor_Handler &h, const Bribe &bribe)
{
    const TblUnitedNationsResolutions *stored = h.addBribe == 1 ? h.db.getUNResolutionData(h.resolutionIDGet) : nullptr;
    const TblUnitedNationsResolutions resolution = stored ? *stored : draftOf(chosenRequest(h));
    if (resolution.targetID < 1 || resolution.resolutionType < 1)
        return "";
    return texts[Text::votes_bought] + ": ≈\u00A0" +
           std::to_string(votesToBuy(h, ownCountry(h).PlayerID, resolution, bribe));
}

std::vector<Row> tallyRows(const Texts &texts, const VoteCount &count, Text nameBetween)
{
    const int all = std::max(count.yes + count.between + count.open + count.no, 1);
    const auto part = [&](Text name, int votes, Role role) {
        return Row{.title = texts[name],
                   .detail = std::to_string(votes),
                   .titleRole = role,
                   .share = static_cast<double>(votes) / all};
    };
    return {part(Text::votes_in_favour, count.yes, Role::Good),
            part(nameBetween, count.between, Role::Caption),
            {.share = static_cast<double>(count.open) / all},
            part(Text::votes_against, count.no, Role::Danger)};
}

Role roleOfVote(int vote) { return vote == vote::yes ? Role::Good : vote == vote::no ? Role::Danger : Role::Caption; }
