#pragma once

#include "platform/texts.h"
#include "state/diplomacy_report.h"
#include "state/world.h"

/// What another country proposes to a human, in a row of the relations news.
struct Proposal {
    int action;                   ///< of the row
    int open, accepted, declined; ///< its value 1 while it waits for an answer, and after that
    Text words;
    int acceptedSound, declinedSound; ///< 0 for none
};
/// nullptr for an action that proposes nothing.
const Proposal *proposalOf(int action);
/// nullptr for a row that offers nothing, or nothing more.
const Proposal *offerIn(int action, int status);
/// What the news keep of an offer that a human thinks about, or that another country has agreed to.
int answerTo(int action, bool asksHuman);

/// Value 2 of a cease-fire that a human was to be offered, where chance has refused it already.
inline constexpr int unheardOffer = 1;
bool isUnheard(int action, const Cells<int> &values);

/// The news rows that wait for the country's answer. They are gone with the month.
std::vector<TblRelationsNews> openOffers(const World &world, int country);
/// What the receiver and the sender will be to each other.
int levelOnceAccepted(const World &world, const TblRelationsNews &offer);

struct OfferAnswer {
    int country = 0, newsID = 0;
    bool accepts = false;
};
int whyNot(const World &world, const OfferAnswer &answer);
/// The row tells of the answer from now on.
DiplomacyReport carryOut(World &world, const OfferAnswer &answer);
