#pragma once

#include "state/country.h"
#include "state/world.h"

/// What countries give each other: forces on loan, and help when asked.

/// Moves some of a stock. What arrives stops at the largest number there is.
template <class T> void move(T &from, T &to, i64 amount)
{
    from = static_cast<T>(from - amount);
    to = static_cast<T>(std::min<i64>(to + amount, std::numeric_limits<T>::max()));
}

/// Forces that change hands as a whole.
struct Package {
    i64 Troops = 0;
    int APCs = 0, Tanks = 0, Artillery = 0, Helicopters = 0, Jets = 0;
};
inline constexpr Package lentForces{20'000, 750, 500, 500, 48, 24};

bool holds(const Country &country, const Package &package);
/// Gives as much of the package as there is.
void handOver(Country &from, Country &to, const Package &package);

/// For how many more months a country's forces are lent to another; 0 when they aren't.
int monthsLent(const World &world, int country, int target);
void setMonthsLent(World &world, int country, int target, int months);
/// The package goes to the target, for five months or until its wars are over.
void lendForces(World &world, int country, int target);
/// What the country has lent and borrowed stays where it is.
void forgetLoans(World &world, int country);

/// What a country has dealt with another this month. Marks add up.
enum Mark { askedForHelp = 1, dealtWith = 2 };
bool isMarked(const World &world, int country, int target, Mark mark);
void setMark(World &world, int country, int target, Mark mark);

/// What a friend gives when asked: nothing, some of its stock, or its own army.
struct Help {
    enum Kind { refused, money, APCs, tanks, artillery, joinsWar };
    int kind = refused;
    int amount = 0;
    int enemy = 0; ///< on whom it declares war
};
/// In per cent, how likely a friend helps. With more than mostWars of his own he always refuses.
int chanceOfHelp(const World &world, int country, int helper, int mostWars);
/// One country asks another for help in its war: the answer, carried out and in the news.
Help askForHelp(World &world, int country, int helper, int mostWars = countries);
