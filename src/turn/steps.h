#pragma once

#include "state/world.h"

// The steps of a month. The turn runs each for countries 1 to 50 before the next begins.

/// A computer country's war operations and its one missile strike.
void PassTurnWarsStart(World &world, int country);

/// The country's month: defeat, rebels, events, growth, income; then investments, research, diplomacy and arms.
void PassTurnStart(World &world, int country);

/// A computer country's espionage.
void PassTurnSpyStart(World &world, int country);

/// A computer country may ask the United Nations for a resolution. Country 1 makes those that are there a month older.
void PassTurnUN(World &world, int country);

/// Production, recruits, and who stands at which border.
void PassTurnBordersCheck(World &world, int country);

/// Full-scale battles with the country's enemies, and conquest.
void PassTurnTotalWarsStart(World &world, int country);

/// Blockades, protections that run out, the power table and the infection.
void UpdatePower(World &world, int country);
