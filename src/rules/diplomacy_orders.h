#pragma once

#include "rules/diplomacy.h"

/// What a human's country does toward another. Each order asks whyNot first: a message, or 0 for "go". carryOut then
/// pays, acts and writes the news.

/// An entry of the diplomacy menu: an action, or 105 to 200 for a gift. The declarations of war on neighbours and on
/// everybody have no target.
struct DiplomacyOrder {
    int country = 0, target = 0, action = 0;
};
int whyNot(const World &world, const DiplomacyOrder &order);
DiplomacyReport carryOut(World &world, const DiplomacyOrder &order);
bool isGift(int action);
/// The declarations of war on many, which have no target.
bool isForEverybody(int action);
/// Between the player and somebody else.
bool startsWar(int action);
/// War on many, or half the treasury: what must never happen by accident.
bool asksFirst(int action);
/// Whom the order concerns besides its target: allies that follow a call, enemies that get peace, countries to attack.
std::vector<int> alsoConcerned(const World &world, const DiplomacyOrder &order);
/// In per cent, how likely it brings what it is for.
int chanceOf(const World &world, const DiplomacyOrder &order);

/// The eight kinds of weapons that can be given away, in the order of the form.
struct AssistanceUnit {
    int Country::*stock;
    Text name;
    int tooMany; ///< the message when there are fewer
};
extern const std::array<AssistanceUnit, 8> assistanceUnits;

/// A gift of weapons to a friend. Numbers below 1 send nothing.
struct AssistanceOrder {
    int country = 0, target = 0;
    std::array<int, 8> amounts{};
};
int whyNot(const World &world, const AssistanceOrder &order);
DiplomacyReport carryOut(World &world, const AssistanceOrder &order);

/// One better level with an outside power, once the research in international relations is done.
struct PowerOrder {
    int country = 0, power = 0;
};
int whyNot(const World &world, const PowerOrder &order);
void carryOut(World &world, const PowerOrder &order);
/// The research waits to be spent, and a power is left to spend it on.
bool mustChoosePower(const Country &country);
int levelWithPower(const Country &country, int power);

/// A figure of a country that an order changed.
struct FigureChange {
    Text name;
    i64 before, after;
};
std::vector<FigureChange> changes(const Country &before, const Country &after);
