#include "news/animations.h"

#include "platform/random.h"
#include "rules/game_modes.h"
#include "state/names.h"

#include <climits>

// Names are written out: neither sounds nor pictures follow a rule.

namespace {

using namespace operation;
using namespace spyResult;

/// Failures and speeches have two scenes, each as likely as the other.
std::string_view oneOf(std::string_view first, std::string_view second, i64 drawFrom)
{
    return drawBetween(drawFrom, drawFrom + 1000) > 499 ? second : first;
}

struct SpyScene {
    int outcome;
    std::string_view animation, sound;
};
constexpr SpyScene spyScenes[] = {
    {forcesSeen, "nsmilitaryintelligence_l", "nsmilitaryintell.ogg"},
    {economySeen, "nseconomicintelligence_l", "nseconomicintell.ogg"},
    {technologySeen, "nstechintelligence_l", "nstechintelligence.ogg"},
    {airBaseBombed, "nsbombairbase_l", "nsbombairbase.ogg"},
    {warheadsSabotaged, "nssabotagetechnology_l", "nssabotagetechnology.ogg"},
    {economyWrecked, "nsdamageeconomy_l", "nsdamageeconomy.ogg"},
    {moneyStolen, "nsstealmoney_l", "nsstealmoney.ogg"},
    {moneySafe, "nsstealmoneyfail_l", "nsstealmoneyfail.ogg"},
    {dissensionCaused, "nscausedissension_l", "nscausedissension.ogg"},
    {countryFramed, "nsframecountry_l", "nsframecountry.ogg"},
    {missilesSabotaged, "nssabotagemissiles_l", "nssabotagemissiles.ogg"},
    {leaderKilled, "nsassassinateleader_l", "nsassassinateleader.ogg"},
    {photosTaken, "nssatellite_l", "nssatellite.ogg"},
    {rebelsStirredUp, "nsrebels_l", "nsrebels.ogg"},
    {bordersSeen, "nsuavsuccess_l", "nsuavsuccess.ogg"},
    {droneStopped, "nsuavfail_l", "nsuavfail.ogg"},
    {electionsRigged, "nsrigelections_l", "nsrigelections.ogg"},
    {rebelsInfiltrated, "nsinfiltraterebels_l", "nsinfiltraterebels.ogg"},
    {researchHacked, "nscyberattackindustry_l", "nscyberattackindustry.ogg"},
    {researchIntact, "nscyberattackindustry_l", "nscyberattackindustry.ogg"},
    {revolutionEncouraged, "nssencouragerevolution", "nssencouragerevolution.ogg"},
    {otherTechnologySeen, "nstechintelligence_l", "nstechintelligence.ogg"},
};
constexpr int spyFailures[] = {forcesUnseen,  economyUnseen, technologyUnseen, airBaseIntact,   warheadsIntact,
                               economyIntact, noDissension,  nobodyFramed,     missilesIntact,  leaderAlive,
                               rebelsCalm,    electionsFair, rebelsOnGuard,    revolutionFailed};
constexpr SpyScene noSpyScene{0, "nonews_l", "nonews.ogg"};

const SpyScene &spyScene(int outcome)
{
    const auto found = std::ranges::find(spyScenes, outcome, &SpyScene::outcome);
    return found == std::end(spyScenes) ? noSpyScene : *found;
}
bool spyFailed(int outcome) { return std::ranges::find(spyFailures, outcome) != std::end(spyFailures); }

struct WarScene {
    int first, last; // operations
    std::string_view lost, won, lostSound, wonSound;
    bool always = false; // also when there is nothing to tell
};
// clang-format off
constexpr WarScene warScenes[] = {
    {explosiveMissiles, explosiveMissiles, "nwfballisticmissiles_l", "nwsballisticmissiles_l", "nwfballisticmissiles.ogg", "nwsballisticmissiles.ogg"},
    {chemicalMissiles, chemicalMissiles, "nwfballisticmissiles_l", "nwsballisticmissileschemical_l", "nwfballisticmissiles.ogg", "nwsballisticmissilesche.ogg"},
    {biologicalMissiles, biologicalMissiles, "nwfballisticmissiles_l", "nwsballisticmissilesbiological_l", "nwfballisticmissiles.ogg", "nwsballisticmissilesbio.ogg"},
    {nuclearMissiles, nuclearMissiles, "nwfballisticmissiles_l", "nwatombomb_l", "nwfballisticmissiles.ogg", "nwatombomb.ogg"},
    {missilesOnTroops, missilesOnTroops, "nwfballisticmissiles_l", "nwsballisticmissilesw_l", "nwfballisticmissiles.ogg", "nwsballisticmissilesw.ogg"},
    {fullScaleBattle, fullScaleBattle, "nwffullattack_l", "nwsfullattack_l", "nwffullattack.ogg", "nwsfullattack.ogg"},
    {moveEverything, moveTroops, "moveforces_l", "moveforces_l", "moveforces.ogg", "moveforces.ogg", true},
    {raidTroops, raidWarheads, "nwfbombingrun_l", "nwsbombingrun_l", "nwfbombingrun.ogg", "nwsbombingrun.ogg"},
    {bringEverythingBack, bringEverythingBack, "bringforces_l", "bringforces_l", "bringforces.ogg", "bringforces.ogg", true},
    {artilleryBarrage, artilleryBarrage, "nwfartillerybarrage_l", "nwsartillerybarrage_l", "nwfartillerybarrage.ogg", "nwsartillerybarrage.ogg"},
    {helicopterAttack, helicopterAttack, "nwfseekanddestroy_l", "nwsseekanddestroy_l", "nwfseekanddestroy.ogg", "nwsseekanddestroy.ogg"},
    {navalAttack, navalAttack, "nwfshipsattack_l", "nwsshipsattack_l", "nwfshipsattack.ogg", "nwsshipsattack.ogg"},
    {harbourRaid, harbourRaid, "nwfdeepsea_l", "nwsdeepsea_l", "nwfdeepsea.ogg", "nwsdeepsea.ogg"},
    {raidMissiles, raidMissiles, "nwfblackjack_l", "nwsblackjack_l", "nwfblackjack.ogg", "nwsblackjack.ogg"},
    {cyberAttack, cyberAttack, "nwscyberattackmilitary_l", "nwscyberattackmilitary_l", "nwscyberattackmilitary.ogg", "nwscyberattackmilitary.ogg", true},
    {attackRebels, attackRebels, "nwfrebelsattack_l", "nwsrebelsattack_l", "nwfrebelsattack.ogg", "nwsrebelsattack.ogg"},
    {submarineRaid, submarineRaid, "nwfstealthattack_l", "nwsstealthattack_l", "nwfstealthattack.ogg", "nwsstealthattack.ogg"},
    {blockade, blockade, "nwfstormatsea_l", "nwsstormatsea_l", "nwfstormatsea.ogg", "nwsstormatsea.ogg"},
    {falseFlagRaid, falseFlagRaid, "nwfcommandoattack_l", "nwscommandoattack_l", "nwfcommandoattack.ogg", "nwscommandoattack.ogg"},
    {move10, move90, "nonews_l", "nonews_l", "moveforces.ogg", "moveforces.ogg", true},
    {seaInvasion, seaInvasion, "nwffullattack_l", "nwsfullattack_l", "nwffullattack.ogg", "nwsfullattack.ogg"},
    {hurricane, hurricane, "hurricane_l", "hurricane_l", "hurricane.ogg", "hurricane.ogg", true},
    {endSeaInvasion, bringBackFromEveryBorder, "bringforces_l", "bringforces_l", "bringforces.ogg", "bringforces.ogg", true},
    {droneAttack, droneAttack, "nwfattackdrones", "nwsattackdrones", "nwfattackdrones.ogg", "nwsattackdrones.ogg"},
};
// clang-format on
constexpr WarScene noWarScene{0, 0, "nonews_l", "nonews_l", "nonews.ogg", "nonews.ogg"};

const WarScene &warScene(int operation, int warWin)
{
    const auto found = std::ranges::find_if(warScenes, [=](const WarScene &scene) {
        return operation >= scene.first && operation <= scene.last && (warWin >= 0 || scene.always);
    });
    return found == std::end(warScenes) ? noWarScene : *found;
}

constexpr int any = INT_MIN;

/// What an action and its answers lead to; the first that fits counts.
template <class Result> struct Answer {
    int action, ceaseFire, threaten;
    Result result;
};
template <class Result, std::size_t Count>
Result firstFitting(const Answer<Result> (&answers)[Count], int action, int ceaseFire, int threaten)
{
    const auto fits = [](int wanted, int value) { return wanted == any || wanted == value; };
    const auto leadsHere = [&](const Answer<Result> &answer) {
        return fits(answer.action, action) && fits(answer.ceaseFire, ceaseFire) && fits(answer.threaten, threaten);
    };
    return std::ranges::find_if(answers, leadsHere)->result; // the last one fits all
}

constexpr Answer<std::string_view> diplomacyAnimations[] = {
    {action::imposeCeaseFire, any, any, "nrceasefire_l"},
    {action::offerCeaseFire, 1, any, "nrceasefire_l"},
    {any, 112, any, "nrceasefireno_l"},
    {action::offerCeaseFire, 0, any, "nrceasefireno_l"},
    {action::declareWar, any, any, "nrstateofwar_l"},
    {action::sourWithAllies, any, any, "nrthreatmilitaryaction_l"},
    {action::threaten, any, 1, "nrthreatmilitaryaction_l"},
    {any, 110, any, "nrthreatmilitaryactionno_l"},
    {action::threaten, any, 0, "nrthreatmilitaryactionno_l"},
    {action::improveRelations, any, any, "nrimproverelations_l"},
    {any, 109, any, "nrimproverelations_l"},
    {action::offerPeace, any, any, "nrsignpeacetreaty_l"},
    {action::offerAlliance, any, any, "nrsignmilitaryalliance_l"},
    {action::breakAlliance, any, any, "nrbreakmilitaryalliance_l"},
    {action::breakPeace, any, any, "nrbreakpeacetreaty_l"},
    {action::lowerRelations, any, any, "nrsourrelations_l"},
    {action::sendMoney, any, any, "nrsendmoney_l"},
    {11, any, any, "nrinternationalrelations_l"},
    {any, 111, any, "nrinternationalrelations_l"},
    {12, any, any, "gotgifts_l"},
    {13, any, any, "leaderboards_l"},
    {action::lendForces, any, any, "moveforces_l"},
    {action::alliesDeclareWar, any, any, "moveforces_l"},
    {40, any, any, "moveforces_l"},
    {action::returnForces, any, any, "bringforces_l"},
    {action::giveIndependence, any, any, "nrindependence_l"},
    {action::rebuild, any, any, "nrrebuildcountry_l"},
    {action::askForHelp, any, 0, "nrceasefireno_l"},
    {action::askForHelp, any, 1, "nrsendmoney_l"},
    {action::askForHelp, any, 2, "nragreetohelp_l"},
    {action::askForHelp, any, 3, "nragreetohelp_l"},
    {action::askForHelp, any, 4, "nragreetohelp_l"},
    {action::askForHelp, any, 5, "nrstateofwar_l"},
    {any, any, any, "nrimproverelations_l"},
};

constexpr Answer<int> diplomacySounds[] = {
    {action::offerCeaseFire, 0, any, 10},
    {action::offerCeaseFire, 1, any, 9},
    {action::declareWar, any, any, 1},
    {action::threaten, any, 0, 12},
    {action::threaten, any, 1, 11},
    {action::improveRelations, any, any, 2},
    {action::offerPeace, any, any, 3},
    {action::offerAlliance, any, any, 5},
    {action::breakAlliance, any, any, 6},
    {action::breakPeace, any, any, 4},
    {action::lowerRelations, any, any, 8},
    {action::sourWithAllies, any, any, 8},
    {action::sendMoney, any, any, 7},
    {action::lendForces, any, any, 14},
    {action::giveIndependence, any, any, 17},
    {action::rebuild, any, any, 18},
    {action::askForHelp, any, 0, 6},
    {action::askForHelp, any, 1, 7},
    {action::askForHelp, any, 2, 16},
    {action::askForHelp, any, 3, 16},
    {action::askForHelp, any, 4, 16},
    {action::askForHelp, any, 5, 1},
    {action::alliesDeclareWar, any, any, 14},
    {action::imposeCeaseFire, any, any, 9},
    {40, any, any, 15},
    {any, any, any, 13},
};

/// The name at that place, counted from 1; any other place has the news room's sound.
template <std::size_t Count> std::string_view soundAt(const std::string_view (&sounds)[Count], int place)
{
    return place >= 1 && place <= static_cast<int>(Count) ? sounds[place - 1] : "newsroom.ogg";
}

} // namespace

std::string_view GetUNGifByOP_Large(int result)
{
    constexpr std::string_view scenes[] = {"un_i_won_l", "un_vote_lost_l", "un_waiting_vote_l"};
    return result >= 1 && result <= 3 ? scenes[result - 1] : oneOf("un_speak1_l", "un_speak2_l", 1);
}

std::string_view getUNSoundByOP(int result)
{
    constexpr std::string_view sounds[] = {"gamestart.ogg", "un_vote_lost.ogg", "un_waiting.ogg", "un_enter.ogg"};
    return result >= 1 && result <= 4 ? sounds[result - 1] : "un_speak.ogg";
}

std::string_view GetSpyGifByOP_Large(int outcome)
{
    return spyFailed(outcome) ? oneOf("nsspyfail1_l", "nsspyfail2_l", 1) : spyScene(outcome).animation;
}

std::string_view getSpySoundByOP(int outcome)
{
    return spyFailed(outcome) ? oneOf("nsspyfail1.ogg", "nsspyfail2.ogg", 0) : spyScene(outcome).sound;
}

std::string_view GetWarGifByOP_Large(int operation, int warWin)
{
    const WarScene &scene = warScene(operation, warWin);
    return warWin >= 1 ? scene.won : scene.lost;
}

std::string_view GetWarSoundByOP(int operation, int warWin)
{
    const WarScene &scene = warScene(operation, warWin);
    return warWin >= 1 ? scene.wonSound : scene.lostSound;
}

std::string_view GetDiplomacyOP_Large(int action, int opCeaseFireData, int opThreatenData)
{
    return firstFitting(diplomacyAnimations, action, opCeaseFireData, opThreatenData);
}

int GetDiplomacySound(int action, int opCeaseFireData, int opThreatenData)
{
    return firstFitting(diplomacySounds, action, opCeaseFireData, opThreatenData);
}

std::string_view GetRelationsSoundByOP(int sound)
{
    constexpr std::string_view sounds[] = {"nrstateofwar.ogg",       "nrimproverelations.ogg", "nrsignpeacetreaty.ogg",
                                           "nrbreakpeacetreaty.ogg", "nrsignalliance.ogg",     "nrbreakalliance.ogg",
                                           "nrsendmoney.ogg",        "nrsourrelations.ogg",    "nrceasefire.ogg",
                                           "nrceasefireno.ogg",      "nrthreataction.ogg",     "nrthreatactionno.ogg",
                                           "nrinternational.ogg",    "moveforces.ogg",         "bringforces.ogg",
                                           "nragreetohelp.ogg",      "nrindependence.ogg",     "nrrebuildcountry.ogg"};
    constexpr int answers[] = {2, 12, 7, 8}; // 109 to 112: offers accepted and refused
    return soundAt(sounds, sound >= 109 && sound <= 112 ? answers[sound - 109] : sound);
}

std::string_view GetEndGameAnim_Large(int gameEndStatus, int mode, int difficulty, int turnPass, i64 civilians)
{
    const bool lost = gameEndStatus == 1, overrun = lost || civilians == 0;
    switch (mode) {
    case mode::zombies:
        return !overrun && turnPass >= totalTurnUntilFindCure(difficulty) ? "zombieswin_l" : "zombieslost_l";
    case mode::ufoInvasion: return overrun ? "ufo_win_l" : "ufo_lose_l";
    case mode::president: return overrun ? "president_lose_l" : "nrthreatmilitaryaction_l";
    default: return lost ? "gamelost_l" : "gamewin_l";
    }
}
