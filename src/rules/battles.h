#pragma once

#include "rules/battle_rules.h"

/// The battles of war operations. Each takes the losses out of both sides and returns the rest of the report:
/// who won, by which draw, and what only that battle tells.

// Strikes
/// Missiles fly through lasers and anti-ballistic missiles; each that hits kills people by its warhead.
WarReport BallisticMissilesLaunch(Side &attacker, Side &target, int operation, int missiles);
/// A better educated country may take levels off one of the target's military technologies.
WarReport CyberAttackTechnologies(Side &attacker, Side &target);
/// Costs the attacker money, and the target civilians and money.
WarReport Hurricane(Side &attacker, Side &target);

// From the air
/// By the operation on the army, on industry or banks, on civilians or on a warhead programme.
WarReport BombingRaid(Side &attacker, Side &target, int operation);
WarReport SwarmOfAttackDrones(Side &attacker, Side &target);
/// Helicopters against vehicles and artillery.
WarReport SeekAndDestroy(Side &attacker, Side &target);
/// Jets against jets, then against ballistic missiles.
WarReport Blackjack(Side &attacker, Side &target);

// On land
/// Fires at the troops, or at the reserves where these are more than three times as many.
WarReport ArtilleryBarrage(Side &attacker, Side &target);
/// A few picked soldiers of each side, then ships in port.
WarReport DeepSea(Side &attacker, Side &target);
WarReport CommandoAttack(Side &attacker, Side &target);
/// A country's troops against its own rebels; the killed rebels count as the target's troops.
WarReport RebelsAttack(Side &country, Side &target);
/// All land forces at once.
WarReport LandPowerBattle(Side &attacker, Side &target);

// At sea
/// Ships against ships, then against troops.
WarReport NavalAttack(Side &attacker, Side &target);
/// Submarines against submarines, then against anti-ballistic missiles.
WarReport StealthAttack(Side &attacker, Side &target);
/// Submarines against submarines, then against ships and aircraft carriers.
WarReport SubmarinesAttack(Side &attacker, Side &target);
/// All sea forces at once; a target left without any is blockaded.
WarReport SeaPowerBattle(Side &attacker, Side &target);
