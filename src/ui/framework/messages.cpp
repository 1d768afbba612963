#include "ui/framework/messages.h"

#include "news/phrase.h"
#include "rules/operations.h"
#include "state/functions.h"
#include "state/map.h"

#include <map>

/// A line each.
static std::string unitsNeeded(int operation)
{
    std::string lines;
    for (const Need &need : operationNumbered(operation).needs)
        if (need.force != force::none)
            lines += "\r\n" + textOf(forceOf(need.force).name) + ": " + getFormatedAmount(need.least);
    return lines;
}

std::string textOfMessage(const Texts &texts, const Vantor_Handler &h, int message)
{
    using enum Text;
    // clang-format off
    static const std::map<int, Phrase> messages = {
        {message::priceTooHigh, {too_dear_for_now}},
        {message::forcesStillLent, {forces_still_on_loan}},
        {message::tooFewForcesToLend, {about_lending_forces}},
        {message::tooLittleToRebuild, {rebuilding_takes}},
        {message::askedForHelpAlready, {already_asked_for_help}},
        {message::notEnoughMoney, {treasury_too_small}},
        {message::nobodyToChoose, {no_country_to_choose, "\r\n", choose_mission_or_resolution_first}},
        {message::operationAtHome, {no_target_at_home}},
        {message::nobodyToAttack, {no_country_to_choose, "\r\n", nobody_to_attack}},
        {message::chooseTarget, {choose_target_first}},
        {message::onlyAloneSavedByHand, {saving_is_for_single_player, " ", multiplayer, " > ", go_on}},
        {message::chooseDifficulty, {choose_difficulty}},
        {message::chooseCountry, {choose_your_country_first}},
        {message::wrongBudgets, {budgets_must_add_up}},
        {message::mostUnitsForYourMoney, {treasury_too_small, "\r\n", most_you_can_buy, " {mostUnits}"}},
        {message::chooseMission, {choose_a_mission_first}},
        {message::chooseMissionTarget, {choose_target_country_first}},
        {message::actedAlready, {already_acted_against}},
        {message::wrongNumberOfPlayers, {player_numbers_do_not_fit}},
        {message::chooseCountryForMessage, {choose_country_for_message}},
        {message::chooseMessageText, {choose_a_message_first}},
        {message::noMessages, {you_have_no_messages}},
        {message::chooseOperation, {choose_an_operation_first}},
        {message::tooFewUnits, {more_than_you_have, "{unitsNeeded}"}},
        {message::noRebels, {no_action_needed, " ", rebels, ": 0"}},
        {message::needsMissileTechnology, {needs_missile_technology}},
        {message::chooseMissiles, {choose_missiles_first}},
        {message::chemicalWarheadsNotReady, {chemical_not_ready}},
        {message::biologicalWarheadsNotReady, {biological_not_ready}},
        {message::nuclearWarheadsNotReady, {nuclear_not_ready}},
        {message::needsSeaInvasionLevel, {more_than_you_have, "\r\n", sea_invasion, ": ", level, " 1"}},
        {message::needsEnergyLevel3, {more_than_you_have, "\r\n", energy, ": ", level, " 3"}},
        {message::nothingToDo, {please_wait, "\r\n", no_action_needed}},
        {message::relationsTooGood, {relations_too_good_to_attack}},
        {message::borderInsteadOfLanding, {invade_by_land_instead}},
        {message::otherSeaInvasion, {one_sea_invasion_at_a_time}},
        {message::seaInvasionUnderWay, {sea_invasion_under_way}},
        {message::noCoast, {no_coast}},
        {message::noCommonBorder, {no_common_border}},
        {message::outOfFlyingRange, {aircraft_cannot_reach}},
        {message::nobodyAtBorder, {no_forces_on_this_border}},
        {message::movedToBorder, {forces_moved_to_border}},
        {message::seaInvasionEnded, {sea_invasion_ended}},
        {message::allForcesBack, {all_forces_returned}},
        {message::backFromBorder, {forces_back_from_border}},
        {message::seaInvasionBegun, {sea_invasion_begun}},
        {message::chooseResolution, {choose_a_resolution_first}},
        {message::resolutionWaitsForVote, {last_resolution_awaits_vote}},
        {message::targetHasResolution, {target_has_resolution}},
        {message::resolutionNotFound, {resolution_not_found}},
        {message::votedAlready, {already_voted}},
        {message::serverOutOfReach, {server_out_of_reach}},
        {message::protectedByBlackout, {the_target_is_protected, " ", blackout, " ", or_choose_another_target}},
        {message::protectedByGasMasks, {the_target_is_protected, " ", gas_masks, " ", or_choose_another_target}},
        {message::protectedByShelters, {the_target_is_protected, " ", nuclear_shelters, " ", or_choose_another_target}},
        {message::protectedByBodyguards, {the_target_is_protected, " ", bodyguards, " ", or_choose_another_target}},
        {message::protectedByBankVault, {the_target_is_protected, " ", bank_vault, " ", or_choose_another_target}},
        {message::notSoManyAPCs, {cannot_send_that_many, "\r\n", not_enough, " ", apcs}},
        {message::notSoManyTanks, {cannot_send_that_many, "\r\n", not_enough, " ", tanks}},
        {message::notSoMuchArtillery, {cannot_send_that_many, "\r\n", not_enough, " ", artillery}},
        {message::notSoMuchAntiAir, {cannot_send_that_many, "\r\n", not_enough, " ", anti_aircraft_units}},
        {message::notSoManyHelicopters, {cannot_send_that_many, "\r\n", not_enough, " ", helicopters}},
        {message::notSoManyJets, {cannot_send_that_many, "\r\n", not_enough, " ", jets}},
        {message::notSoManyShips, {cannot_send_that_many, "\r\n", not_enough, " ", warships}},
        {message::notSoManySubmarines, {cannot_send_that_many, "\r\n", not_enough, " ", submarines}},
        {message::chooseAggressiveness, {choose_aggressiveness_first}},
        {message::chooseTurnTime, {choose_turn_time_first}},
        {message::chooseWinCondition, {choose_win_condition_first}},
        {message::chooseWarheadRule, {choose_warheads_first}},
        {message::chooseUnitedNationsRule, {decide_on_united_nations}},
        {message::threeWorldsAlready, {limit_reached, " ", worlds, ": 3"}},
        {message::worldNotCreated, {world_not_created}},
        {message::worldNotFound, {world_not_found}},
        {message::worldNotYoursToDelete, {world_cannot_be_deleted}},
        {message::requestRefused, {server_refused}},
        {message::notStoredByServer, {server_could_not_save}},
        {message::worldGone, {world_is_gone}},
        {message::worldFull, {world_is_full}},
        {message::wrongPassword, {world_password_wrong}},
        {message::matchStarted, {match_already_started}},
        {message::removedFromWorld, {removed_from_world}},
        {message::tooLateToLeave, {too_late_to_leave}},
        {message::needsEmailAddress, {enter_email_for_notifications}},
        {message::confirmEmailAddress, {confirm_your_email, "\r\n * ", look_in_spam, "\r\n * ", then_reload}},
        {message::tooManyMessages, {too_many_messages}},
        {message::reputationTooPoor, {reputation_too_poor}},
        {message::missionTooDear, {world_mission_too_dear}},
        {message::missionUnderWay, {world_mission_running}},
        {message::notSoMany, {more_than_you_have}},
        {message::weaponsBoughtAlready, {already_bought_weapons}},
        {message::electionWon, {new_term_begins}},
        {message::dealtWithAlready, {already_dealt_with}},
        {message::noPrisonerTalksAtWar, {no_prisoner_talks_at_war}},
        {message::ransomTooDear, {ransom_too_high}},
        {message::proposalRefused, {proposal_refused}},
        {message::exchangeNextMonth, {exchange_next_month}},
        {message::ransomNextMonth, {ransom_next_month}},
        {message::pictureSaved, {picture_saved, "\r\n{sharedPicture}"}},
        {message::countryTaken, {country_taken}},
        {message::notSaved, {not_saved, "\r\n{saveFolder}"}},
        {message::turnRefused, {turn_refused}},
        {message::noSeaInvasion, {no_sea_invasion_here}},
        {message::savesDamaged, {damaged_file_kept, "\r\n{damagedFile}"}},
        {message::tooFewToWithdraw, {about_withdrawing_a_share}},
    };
    // clang-format on
    const auto found = messages.find(message);
    if (found == messages.end())
        return "";
    return filled(found->second.say(texts, h), {{"countryName", Map::CountryText(h.targetCountry)},
                                                {"mostUnits", getFormatedAmount(h.unitsMaxCanBuy)},
                                                {"unitsNeeded", unitsNeeded(h.selectedMission)},
                                                {"sharedPicture", h.sharedPicture},
                                                {"saveFolder", h.saves.fileBeside("").string()},
                                                {"damagedFile", h.saves.damagedFile().string()}});
}
