#pragma once

#include "platform/texts.h"
#include "rules/united_nations.h"
#include "state/vantor_handler.h"
#include "ui/framework/row.h"

/// How all pages of the United Nations tell of resolutions and votes.

/// What the player has chosen so far of his next resolution: type, target and bribe.
ResolutionRequest chosenRequest(const Vantor_Handler &h);

/// What follows if it passes.
std::string effectText(const Texts &texts, const Vantor_Handler &h, int resolutionType);

/// How the player has voted, or his country without him. The votes are in the order in which they were cast.
std::string ownVoteText(const std::vector<TblUnitedNationsVotes> &votes, int player);
/// A vote in the view of a resolution.
std::string voteText(int voteType);
std::string voteImage(int voteType);
/// Whether a resolution passed; a tie doesn't.
std::string decisionText(int resolutionYes, int resolutionNo);

/// How many votes a bribe is likely to buy: for the resolution that the player is preparing or, with addBribe, against
/// the one aimed at him. Empty while there is none.
std::string purchaseText(const Texts &texts, const Vantor_Handler &h, const Bribe &bribe);

/// For a tally: numbers of votes as parts of a bar.
struct VoteCount {
    int yes = 0, between = 0, no = 0;
    int open = 0; ///< still to come
};
std::vector<Row> tallyRows(const Texts &texts, const VoteCount &count, Text nameBetween);
Role roleOfVote(int vote);
