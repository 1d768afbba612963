#pragma once

#include "state/world.h"

/// What others have done to a country or answered to its offers since its last turn.
std::vector<TblRelationsNews> newsFor(const World &world, int country);
/// What a human has to read of it at once, on his first page: who has been hostile to his country, and all that other
/// humans have done to it or answered.
std::vector<TblRelationsNews> urgentNews(const World &world, int country);
/// Whether one country has begun a war with another, also by a threat too many, or ended their alliance.
bool isHostile(const World &world, const TblRelationsNews &row);
/// Whether the United Nations have made a country give the money. A gift of its own tells what the two were to each
/// other.
bool isDemandedAid(const TblRelationsNews &row);
