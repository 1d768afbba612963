#pragma once

#include "news/tone.h"
#include "state/world.h"

/// What a month has brought to the player.
struct Headline {
    /// The gravest first.
    enum Weight { country, disaster, warDeclared, loss, allyLost, victory, accident, battle, offer, vote, others };
    enum Source { war, infection, blockade, rebels, spies, relations, events, openVote, resolution, outcome };

    Weight weight;
    Source source;
    int id; ///< of the row that tells of it
    std::string text;
    Tone tone = Tone::neutral;
    std::string picture;
    bool isPortrait = false;
    bool isOwn = true;   ///< about the player's country
    std::string detail;  ///< what it has cost the player
    std::string subject; ///< why it is there
};

namespace News {

/// In order of weight. What has cost the player's country something is there in words, and an offer is as long as it
/// waits for an answer.
std::vector<Headline> headlines(const World &world);
/// Those of the United Nations among them: what waits for the player's vote, and what votes of other humans have
/// decided since his last turn.
std::vector<Headline> voteHeadlines(const World &world);

} // namespace News
