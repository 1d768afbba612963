#include "ui/framework/messages.h"

#include "rules/operations.h"
#include "state/functions.h"

#include <map>

static std::string mostUnits(const Vantor_Handler &h) { return getFormatedAmount(h.unitsMaxCanBuy); }
static std::string sharedPicture(const Vantor_Handler &h) { return h.sharedPicture; }
static std::string saveFolder(const Vantor_Handler &h) { return h.saves.fileBeside("").string(); }

/// By the operation that the player has chosen, a line each.
static std::string unitsNeeded(const Vantor_Handler &h)
{
    std::string lines;
    for (const Need &need : operationNumbered(h.selectedMission).needs)
        if (need.force != force::none)
            lines += "\r\n" + textOf(forceOf(need.force).name) + ": " + getFormatedAmount(need.least);
    return lines;
}

const Phrase *textOfMessage(int message)
{
    using enum Text;
    // clang-format off
    static const std::map<int, Phrase> messages = {
        {message::priceTooHigh, {GAMEDETX81}},
        {message::forcesStillLent, {GAMEDETX539}},
        {message::tooFewForcesToLend, {GAMEDETX533}},
        {message::tooLittleToRebuild, {GAMEDETX906}},
        {message::askedForHelpAlready, {GAMEDETX751}},
        {message::notEnoughMoney, {GAMEDETX82}},
        {message::nobodyToChoose, {spywindow7, "\r\n", war_error2}},
        {message::operationAtHome, {send_attack}},
        {message::nobodyToAttack, {spywindow7, "\r\n", war_error133}},
        {message::chooseTarget, {war_error6}},
        {message::onlyAloneSavedByHand, {license3, " ", MULTIPL2, " > ", MULTIPL22}},
        {message::chooseDifficulty, {choose_difficulty}},
        {message::chooseCountry, {CHOOSECOUNTY1}},
        {message::wrongBudgets, {sandbox_16}},
        {message::mostUnitsForYourMoney, {GAMEDETX82, "\r\n", GAMEDETX119, " ", mostUnits}},
        {message::chooseMission, {spywindow3}},
        {message::chooseMissionTarget, {spywindow4}},
        {message::actedAlready, {GAMEDETX232}},
        {message::wrongNumberOfPlayers, {MULTIPL38}},
        {message::chooseCountryForMessage, {MULTIPL144}},
        {message::chooseMessageText, {MULTIPL139}},
        {message::noMessages, {MULTIPL142}},
        {message::chooseOperation, {war_error5}},
        {message::tooFewUnits, {GAMEDETX295, unitsNeeded}},
        {message::noRebels, {pass_turn13, " ", GAMEDETX3, ": 0"}},
        {message::needsMissileTechnology, {war_error8}},
        {message::chooseMissiles, {war_error7}},
        {message::chemicalWarheadsNotReady, {war_error11}},
        {message::biologicalWarheadsNotReady, {war_error12}},
        {message::nuclearWarheadsNotReady, {war_error9}},
        {message::needsSeaInvasionLevel, {GAMEDETX295, "\r\n", GAMEDETX574, ": ", level, " 1"}},
        {message::needsEnergyLevel3, {GAMEDETX295, "\r\n", GAMEDETX568, ": ", level, " 3"}},
        {message::nothingToDo, {pass_turn12, "\r\n", pass_turn13}},
        {message::relationsTooGood, {GAMEDETX294}},
        {message::borderInsteadOfLanding, {GAMEDETX713}},
        {message::otherSeaInvasion, {GAMEDETX714}},
        {message::seaInvasionUnderWay, {GAMEDETX715}},
        {message::noCoast, {GAMEDETX918}},
        {message::noCommonBorder, {GAMEDETX293}},
        {message::outOfFlyingRange, {GAMEDETX696}},
        {message::nobodyAtBorder, {GAMEDETX300}},
        {message::movedToBorder, {GAMEDETX418}},
        {message::seaInvasionEnded, {GAMEDETX724}},
        {message::allForcesBack, {GAMEDETX298}},
        {message::backFromBorder, {GAMEDETX417}},
        {message::seaInvasionBegun, {GAMEUPDATE2283}},
        {message::chooseResolution, {united_nations_37}},
        {message::resolutionWaitsForVote, {united_nations_38}},
        {message::targetHasResolution, {united_nations_39}},
        {message::resolutionNotFound, {united_nations_40}},
        {message::votedAlready, {united_nations_46}},
        {message::serverOutOfReach, {game_news4}},
        {message::protectedByBlackout, {GAMEUPDATE1157, " ", GAMEUPDATE1012, " ", GAMEUPDATE1156}},
        {message::protectedByGasMasks, {GAMEUPDATE1157, " ", GAMEUPDATE1014, " ", GAMEUPDATE1156}},
        {message::protectedByShelters, {GAMEUPDATE1157, " ", GAMEUPDATE1019, " ", GAMEUPDATE1156}},
        {message::protectedByBodyguards, {GAMEUPDATE1157, " ", GAMEUPDATE1021, " ", GAMEUPDATE1156}},
        {message::protectedByBankVault, {GAMEUPDATE1157, " ", GAMEUPDATE1023, " ", GAMEUPDATE1156}},
        {message::notSoManyAPCs, {GAMEUPDATE1266, "\r\n", GAMEUPDATE1267, " ", GAMEDETX576}},
        {message::notSoManyTanks, {GAMEUPDATE1266, "\r\n", GAMEUPDATE1267, " ", GAMEDETX659}},
        {message::notSoMuchArtillery, {GAMEUPDATE1266, "\r\n", GAMEUPDATE1267, " ", GAMEDETX57}},
        {message::notSoMuchAntiAir, {GAMEUPDATE1266, "\r\n", GAMEUPDATE1267, " ", GAMEDETX56}},
        {message::notSoManyHelicopters, {GAMEUPDATE1266, "\r\n", GAMEUPDATE1267, " ", GAMEDETX59}},
        {message::notSoManyJets, {GAMEUPDATE1266, "\r\n", GAMEUPDATE1267, " ", GAMEDETX58}},
        {message::notSoManyShips, {GAMEUPDATE1266, "\r\n", GAMEUPDATE1267, " ", GAMEDETX60}},
        {message::notSoManySubmarines, {GAMEUPDATE1266, "\r\n", GAMEUPDATE1267, " ", GAMEDETX61}},
        {message::chooseAggressiveness, {GAMEUPDATE1290}},
        {message::chooseTurnTime, {MULTIPL40}},
        {message::chooseWinCondition, {GAMEUPDATE1305}},
        {message::chooseWarheadRule, {GAMEUPDATE1291}},
        {message::chooseUnitedNationsRule, {GAMEUPDATE1324}},
        {message::threeWorldsAlready, {GAMEUPDATE1306, " ", GAMEUPDATE1308, ": 3"}},
        {message::worldNotCreated, {GAMEUPDATE1310}},
        {message::worldNotFound, {MULTIPL99}},
        {message::worldNotYoursToDelete, {GAMEUPDATE1313}},
        {message::requestRefused, {GAMEUPDATE1281}},
        {message::notStoredByServer, {MULTIPL100}},
        {message::worldGone, {GAMEUPDATE1328}},
        {message::worldFull, {MULTIPL23}},
        {message::wrongPassword, {MULTIPL24}},
        {message::matchStarted, {MULTIPL88}},
        {message::removedFromWorld, {MULTIPL172}},
        {message::tooLateToLeave, {GAMEUPDATE1329}},
        {message::needsEmailAddress, {GAMEUPDATE1382}},
        {message::confirmEmailAddress, {GAMEUPDATE1380, "\r\n * ", accountdata25, "\r\n * ", GAMEUPDATE1381}},
        {message::tooManyMessages, {MULTIPL147}},
        {message::reputationTooPoor, {GAMEUPDATE1402}},
        {message::missionTooDear, {GAMEUPDATE1449}},
        {message::missionUnderWay, {GAMEUPDATE1450}},
        {message::notSoMany, {GAMEDETX295}},
        {message::weaponsBoughtAlready, {GAMEUPDATE2042}},
        {message::electionWon, {GAMEUPDATE2052}},
        {message::prisonersDealtAlready, {GAMEUPDATE2330}},
        {message::noPrisonerTalksAtWar, {GAMEUPDATE2369}},
        {message::ransomTooDear, {GAMEUPDATE2370}},
        {message::proposalRefused, {GAMEUPDATE2371}},
        {message::exchangeNextMonth, {GAMEUPDATE2387}},
        {message::ransomNextMonth, {GAMEUPDATE2388}},
        {message::pictureSaved, {picture_saved, "\r\n", sharedPicture}},
        {message::countryTaken, {country_taken}},
        {message::notSaved, {not_saved, "\r\n", saveFolder}},
        {message::turnRefused, {turn_refused}},
    };
    // clang-format on
    const auto found = messages.find(message);
    return found == messages.end() ? nullptr : &found->second;
}
