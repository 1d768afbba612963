#pragma once

#include "state/diplomacy_report.h"
#include "state/world.h"

/// Soldiers that one country (the holder) took from another (their origin).

/// Whether an action of the relations news is one of theirs.
bool isAboutPrisoners(int action);

void AddCapturedPoWs(World &world, int holder, int origin, int amount);
void UpdatePoWCount(World &world, int holder, int origin, int newCount);

/// The holder lets all soldiers of the origin go.
void ActionReleasePrisoners(World &world, int holder, int origin, bool addNews = true);
/// The origin buys its soldiers back, if it can pay for all of them.
void ActionRansomPrisoners(World &world, int holder, int origin, bool addNews);
/// Both countries let each other's soldiers go.
void ActionExchangePrisoners(World &world, int player, int target, bool addNews);

/// Who gets on well with the origin lets its soldiers go at the end of the month, without any deal.
bool releasesSoon(const World &world, int holder, int origin);
/// What a country does in a month with the prisoners it holds. Once it has fallen they go home.
void HandlePoWLogic(World &world, int holder);

/// A deal of a human's country, which is the holder or the origin. A ransom is demanded by the holder, paid by the
/// origin.
struct PrisonerOrder {
    enum Deal { release, ransom, exchange };
    int country = 0, holder = 0, origin = 0;
    Deal deal = release;
};
int whyNot(const World &world, const PrisonerOrder &order);
/// That it comes about, in percent, or that another human hears of it: he decides by himself.
int chanceOf(const World &world, const PrisonerOrder &order);
/// By how many levels the two get on better afterwards.
int levelsGained(PrisonerOrder::Deal deal);
/// The other country may refuse: the report's refusal.
DiplomacyReport carryOut(World &world, const PrisonerOrder &order);
/// In millions.
int ransomFor(const World &world, int holder, int origin);
