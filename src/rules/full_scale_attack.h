#pragma once

#include "rules/battle_rules.h"

/// One month of total war. The attacker's troops, vehicles, robots and artillery are those at the front. At
/// level 10 the loser is conquered. The caller keeps the captured soldiers as prisoners: TroopsCapturedX by
/// the defender, TroopsCapturedY by the attacker.
WarResult FullScaleAttack(Side attacker, Side defender, bool seaInvasion);
