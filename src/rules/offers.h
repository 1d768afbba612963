#pragma once

#include "platform/texts.h"
#include "state/diplomacy_report.h"
#include "state/vantor_handler.h"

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

/// The news rows that wait for the country's answer. They are gone with the month.
std::vector<TblRelationsNews> openOffers(Vantor_Handler &h, int country);
/// Whether the news of one country say that it has begun a war with another, also by a threat too many, or ended their
/// alliance.
bool isHostile(const Vantor_Handler &h, const TblRelationsNews &row);
/// What a human has to read at once: who has been hostile to his country, and what other humans have given it,
/// threatened it with, ended or answered to its offers, since its last turn.
std::vector<TblRelationsNews> urgentNews(const Vantor_Handler &h, int country);
/// Whether the United Nations have made a country give the money. A gift of its own tells what the two were to each
/// other.
bool isDemandedAid(const TblRelationsNews &row);
/// What the receiver and the sender will be to each other.
int levelOnceAccepted(const Vantor_Handler &h, const TblRelationsNews &offer);

struct OfferAnswer {
    int country = 0, newsID = 0;
    bool accepts = false;
};
int whyNot(const Vantor_Handler &h, const OfferAnswer &answer);
/// The row tells of the answer from now on.
DiplomacyReport carryOut(Vantor_Handler &h, const OfferAnswer &answer);
/// What the prisoners of a ransom offer cost now: battles since then may have changed their number.
int ransomNow(const Vantor_Handler &h, const TblRelationsNews &offer);
