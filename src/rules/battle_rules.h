#pragma once

#include "platform/random.h"
#include "rules/generals.h"
#include "state/country.h"
#include "state/war_report.h"

#include <climits>

/// What all battles share: strengths, generals, odds and the draws of losses.

/// A country in battle, and what it has lost there.
struct Side {
    Country has;
    int land = 0; ///< its own and that of the countries it holds
    bool hasCoast = true;
    Losses lost{};
};

/// Both countries after a war operation or a full-scale battle, and what happened.
struct WarResult {
    Country X, Y;
    WarReport war;
};

/// Something that a battle can destroy: where a country counts it, its losses, and its technology if it fights.
template <class Count, class Lost> struct Unit {
    Count Country::*count;
    Lost Losses::*lost;
    int Country::*technology = nullptr;
};
template <class Count, class Lost>
Unit(Count Country::*, Lost Losses::*, int Country::* = nullptr) -> Unit<Count, Lost>;

namespace units {
inline constexpr Unit Troops{&Country::Troops, &Losses::Troops, &Country::TechTroops};
inline constexpr Unit Reserves{&Country::Reserves, &Losses::Troops};
inline constexpr Unit APCs{&Country::APCs, &Losses::APCs, &Country::TechAPCs};
inline constexpr Unit Tanks{&Country::Tanks, &Losses::Tanks, &Country::TechTanks};
inline constexpr Unit Robots{&Country::Robots, &Losses::Robots, &Country::TechRobots};
inline constexpr Unit Artillery{&Country::Artillery, &Losses::Artillery, &Country::TechArtillery};
inline constexpr Unit AntiAir{&Country::AntiAir, &Losses::AntiAir, &Country::TechAntiAir};
inline constexpr Unit Helicopters{&Country::Helicopters, &Losses::Helicopters, &Country::TechHelicopters};
inline constexpr Unit UAVs{&Country::UAVs, &Losses::UAVs, &Country::TechUAVs};
inline constexpr Unit Jets{&Country::Jets, &Losses::Jets, &Country::TechJets};
inline constexpr Unit Ships{&Country::Ships, &Losses::Ships, &Country::TechShips};
inline constexpr Unit Submarines{&Country::Submarines, &Losses::Submarines, &Country::TechSubmarines};
inline constexpr Unit AircraftCarriers{&Country::AircraftCarriers, &Losses::AircraftCarriers,
                                       &Country::TechAircraftCarriers};
inline constexpr Unit BallisticMissiles{&Country::BallisticMissiles, &Losses::BallisticMissiles};
inline constexpr Unit AntiBallisticMissiles{&Country::AntiBallisticMissiles, &Losses::AntiBallisticMissiles};
inline constexpr Unit Civilians{&Country::Civilians, &Losses::Civilians};
inline constexpr Unit Money{&Country::Money, &Losses::Money};
inline constexpr Unit Industry{&Country::TechIndustry, &Losses::Industry};
inline constexpr Unit MilitaryIndustry{&Country::TechMilitaryIndustry, &Losses::MilitaryIndustry};
inline constexpr Unit Banks{&Country::TechBanks, &Losses::Banks};
inline constexpr Unit Nuclear{&Country::TechNuclearWarHead, &Losses::Nuclear};
inline constexpr Unit Biological{&Country::TechBiologicalWarHead, &Losses::Biological};
inline constexpr Unit Chemical{&Country::TechChemicalWarHead, &Losses::Chemical};
} // namespace units

/// Adds what the general makes of it, in whole hundreds.
i64 strengthened(i64 strength, const Skill &skill, int general);

/// Units times technology, with what the side's general adds; 0 without units or technology.
template <class Count, class Lost> i64 strength(const Side &side, const Unit<Count, Lost> &unit, const Skill &skill)
{
    const i64 count = side.has.*unit.count, technology = side.has.*unit.technology;
    return count < 1 || technology < 1 ? 0 : strengthened(count * technology, skill, side.has.Generals);
}

/// The chance of the attacker, of 100, and what the sides risk. Where the risk is a divisor, 4 stands for a
/// quarter of the units, but all of them when they are 4 or fewer; -4 spares so few; 0 risks nothing.
struct Odds {
    int chance = 0, attacker = 0, target = 0, troops = 0;
};

/// The odds of a battle by who is stronger, and how many times. Of equal sides the target is the stronger one.
struct OddsTable {
    struct Row {
        int ratio; ///< at most
        Odds odds;
    };
    Odds unopposed;   ///< only the attacker has any strength
    Odds powerless{}; ///< only the target has
    Odds unarmed{};   ///< neither has
    Row attackerStronger[6], targetStronger[6];

    const Odds &of(i64 attacker, i64 target) const;
};
inline constexpr int anyRatio = INT_MAX;

/// How many of the units a side risks by such a divisor.
i64 atRisk(i64 units, int divisor);

/// How many of the aircraft a country's carriers can send, with that many places for each of their levels.
int carried(const Country &country, int aircraft, int places);
/// Has a fleet left, and the enemy a coast that nothing defends any more.
bool canBlockade(const Side &side, const Side &enemy);

/// Draws who wins. The draw goes up to 101, so that nothing is ever certain.
WarReport drawWinner(int chance);

/// Takes that many units from a side, or all it has; returns how many.
template <class Count, class Lost> i64 lose(Side &side, const Unit<Count, Lost> &unit, i64 number)
{
    Count &count = side.has.*unit.count;
    const auto fallen = static_cast<Count>(std::clamp<i64>(number, 0, std::max<i64>(count, 0)));
    count -= fallen;
    side.lost.*unit.lost += static_cast<Lost>(fallen);
    return fallen;
}

/// Draws the loss of a side that risks that many units: 1 to one more. Below the threshold nothing is drawn.
template <class Count, class Lost> i64 loseAtRisk(Side &side, const Unit<Count, Lost> &unit, i64 risk, i64 threshold)
{
    return risk < threshold ? 0 : lose(side, unit, drawUpTo(risk + 1));
}

/// Destroys 1 to that many units, if there are at least two to be found.
template <class Count, class Lost> i64 strike(Side &side, const Unit<Count, Lost> &unit, i64 maximum)
{
    return side.has.*unit.count < 2 ? 0 : lose(side, unit, drawUpTo(maximum));
}
