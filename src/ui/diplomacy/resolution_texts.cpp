#include "ui/diplomacy/resolution_texts.h"

#include "rules/votes.h"
#include "state/names.h"
#include "state/rows.h"
#include "ui/framework/option_help.h"

std::string effectText(const Texts &texts, const Vantor_Handler &h, int resolutionType)
{
    std::string effect;
    const std::vector<Phrase> &lines = optionHelp(subject::resolution, resolutionType);
    for (std::size_t line = 1; line < lines.size(); ++line) // the first is its name
        effect += (line > 1 ? " " : "") + lines[line].say(texts, h);
    return effect;
}

std::string purchaseText(const Texts &texts, Vantor_Handler &h, const Bribe &bribe)
{
    const TblUnitedNationsResolutions *stored = h.addBribe == 1 ? h.db.getUNResolutionData(h.resolutionIDGet) : nullptr;
    const TblUnitedNationsResolutions resolution = stored ? *stored : proposalOf(chosenRequest(h));
    if (resolution.targetID < 1 || resolution.resolutionType < 1)
        return "";
    return texts[Text::votes_bought] + ": ≈ " +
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
