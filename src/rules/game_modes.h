#pragma once

#include "state/world.h"

// What is special about a mode.

/// Lets computer countries divide their money as their aggressiveness suggests.
void divideBudget(World &world);

/// Starts the infection in a country that no human plays, and sets everybody at war with it.
void createZombies(World &world);
/// The month in which the cure is found.
int totalTurnUntilFindCure(int difficulty);
/// One chance in so many that another country is infected each month.
int countryGetInfected(int difficulty);

bool checkUFO(const World &world, int country);
/// Hands a country that no human plays to the invaders, and sets everybody at war with it.
void createUFO(World &world);

/// A spectator's game is over when at most one country still acts.
bool CheckSpectatorGameEnd(const World &world);
/// How much of its own stock a country sells, in per cent.
int allowSellFromSupplier(int difficulty);

/// The president's approval, 0 to 100, and the months left of the term; only a human's country has them. Both save.
void UpdateApprovalRating(World &world, int country, int points);
void UpdateRulingTerm(World &world, int country);

/// The president is elected as often as his approval says. False: he has lost, and his game with it. Saves.
bool holdElection(World &world);

/// Whether the game's own settings say how warlike computer countries are.
bool isTemperChosen(const World &world);
/// How warlike they are, 1 to 6: as chosen, or by the game's difficulty.
int temperOfComputers(const World &world);
