#pragma once

#include "state/world.h"

/// The slot of the human who has chosen the country; 0 for none. An empty slot holds country 0.
int slotOf(const HotSeat &players, int country);
/// Whether a human plays the country. In a game of several humans 0 counts as one while a slot is empty.
bool verifyHumanPlayer(const World &world, int country);
/// Whether a human still answers for the country. Online, players leave, and their countries live on.
bool answersHimself(const World &world, int country);
/// The first who still plays the country is out: who thought too long stays known as such. Gives his slot, or 0.
int markOut(HotSeat &players, int country);
/// Whether people live in the country and govern themselves.
bool stillStands(const World &world, int country);
/// Finds out which countries still act: CheckActivePlayer.
void findActiveCountries(World &world);
/// The country of the human whose turn it is; 0 when the slot has none, and for a spectator.
int getHumanPlayerNumber(const World &world);
/// Among several humans the deeds of one stay in the news for a month, in which each of the others has one turn.
/// Whether the reader's is the first since then. What he has done himself is no news to him.
bool isSinceLastTurn(const World &world, int month, int actor, int reader);
/// The month of news that say what a human has ordered.
int monthOfOrders(const World &world, int country);
/// The month of news that say what a country does without a human's order, or by another one's: the reader finds them
/// on his next first page, and never again.
int monthOfNewsFor(const World &world, int actor, int reader);
/// The month of such news for who has ended the last month by his second turn in it: what the others had done by then
/// he has read.
inline constexpr int sinceSecondTurn = 0;
