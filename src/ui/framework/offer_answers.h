#pragma once

#include "ui/framework/game.h"
#include "ui/framework/row.h"

/// Adds to the row that tells of it what accepting would bring, and Accept and Decline. Those end in `answered`.
void addAnswers(Row &row, Game &game, const TblRelationsNews &offer, const std::function<void()> &answered);
