#pragma once

#include "platform/texts.h"
#include "rules/technology.h"
#include "state/world.h"

enum class Pricing {
    ByLevel,  ///< a level costs so many times the price as there are levels already
    OneLevel, ///< the same, but a purchase brings one level only
    Flat,     ///< every level costs the same
    Once,     ///< one step for the price, however many are asked for
    Months,   ///< a protection: three months for the price
};

/// A field in which a player can buy levels.
struct TechnologyItem {
    Text name, description;
    std::string_view picture;
    int Country::*level;
    int TechnologyCosts::*cost;
    int highest; ///< level; 0 for none
    Pricing pricing;
    int score;    ///< for every level, of a protection for every purchase
    int approval; ///< of a president, in points

    bool growsDearer() const { return pricing == Pricing::ByLevel || pricing == Pricing::OneLevel; }
};

inline constexpr int technologyItems = 37;
/// By number, 1 to 37, in the order in which they're shown.
const TechnologyItem &technologyItem(int number);
/// By the cell that keeps its level.
const TechnologyItem &technologyIn(int Country::*level);

/// Where countries sell arms, nobody builds robots.
bool isTaught(const Country &country, const TechnologyItem &item);
/// Warheads and what protects from them, where the game does without.
bool isBanned(const World &world, const TechnologyItem &item);
/// No level is left to buy, or no outside power to win over.
bool isCompleted(const Country &country, const TechnologyItem &item);
/// What so many levels cost now, in millions, or as many as can be bought at once.
i64 priceOf(const Country &country, const TechnologyItem &item, int levels);
/// Whether the country can pay for one more level, and has a use for it.
bool isOffered(const Country &country, const TechnologyItem &item);

struct TechnologyOrder {
    int country = 0, item = 0;
    int levels = 1; ///< as many as the field still has
};
int whyNot(const World &world, const TechnologyOrder &order);
void carryOut(World &world, const TechnologyOrder &order);
