#pragma once

#include "state/vantor_handler.h"

/// What a resolution asks for.
std::string requestTypeText1(int resolutionType);
/// A vote in a list of votes, and in the view of a resolution.
std::string requestTypeText2(int voteType);
std::string requestTypeText3(int voteType);
/// Whether a resolution passed; a tie doesn't.
std::string requestTypeText4(int resolutionYes, int resolutionNo);
// Pictures by name
std::string requestVoteTypeImage(int voteType);
std::string requestStatusImage(int resolutionStatus);
std::string requestTypeImage(int resolutionType);

/// What a passed resolution does to the levels between its target (relation row in Y) and another country (in Z),
/// for levels from minRelations to maxRelations. Store Z after each country and Y after the last, both with
/// typeUpdate 0.
void unRelationsUpdate(Vantor_Handler &h, int targetCountry, int country, int minRelations, int maxRelations,
                       int resolutionType);
