#pragma once

#include "platform/texts.h"
#include "state/vantor_handler.h"
#include "ui/framework/row.h"

/// How all pages of the United Nations tell of resolutions and votes.

/// What follows if it passes.
std::string effectText(const Texts &texts, const Vantor_Handler &h, int resolutionType);

/// For a tally: numbers of votes as parts of a bar.
struct VoteCount {
    int yes = 0, between = 0, no = 0;
    int all = yes + between + no; ///< more while the vote goes on
};
std::vector<Row> tallyRows(const Texts &texts, const VoteCount &count, Text nameBetween);
Role roleOfVote(int vote);
