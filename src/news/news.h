#pragma once

#include "rules/spy.h"
#include "state/country.h"
#include "state/tables.h"
#include "state/war_report.h"

#include <string>

/// What stored news and operations just carried out say, as sentences in the current language. Numbers
/// without a sentence give an empty text. Screens pass a finished text through checkLanguageDirection.
namespace News {

// Diplomacy

/// An action of one country toward another, with the values that its news row stores.
struct DiplomaticAction {
    int action = 0, sender = 0, target = 0;
    Cells<int> values;
};
/// A ransom reads differently to the player who is to pay it.
std::string GetDiplomacyNews(const DiplomaticAction &event, int player);
std::string GetDiplomacyNews(const TblRelationsNews &row, int player);

// Economy

std::string EconomyNewsText(const TblEconomyNews &row);
std::string economyNewsTypeImageSprite(int newsType, int newsExtraType);

// War

/// A war operation or battle and what came of it.
struct WarEvent {
    int operation = 0, attacker = 0, defender = 0;
    WarReport report;
    int WarID = 0; ///< of its row; chooses the words for a conquest
};
/// The event that a row tells of. Rows of unknown lengths tell of no losses.
WarEvent warEvent(const TblWarNews &row);
/// With the two in the order in which its sentence names them: the winner of a full-scale battle is the one who
/// advances.
WarEvent asNamed(WarEvent event);
bool isConquest(const WarEvent &event);
/// A battle in which neither side gains ground.
bool isStandstill(const WarEvent &event);
/// Nobody can tell who carried it out.
bool isSecret(const WarEvent &event);

enum class TitleForm { list, report };
std::string TitleTextWarShow(const WarEvent &event, TitleForm form);
/// The same for an operation that the player has just carried out.
std::string TitleTextAttacker(const WarEvent &event);
/// One of ten sentences, always the same one for a seed. Its placeholders are not filled.
std::string GetRandomConquerString(int seed);

/// Whether a tenth or more is gone of the people or of any force. `left` is what the country has now, with its armies.
bool isHeavy(const Losses &lost, const Country &left);
/// "Your losses: Troops (228,197), Tanks (2,790)": the people, and every force that has suffered heavily; all that is
/// gone when that was little.
std::string lossesText(const Losses &lost, const Country &left);

std::string AttackTextStatus(int WarWin);
std::string SuperPowersNewsText(i64 civiliansLost);
/// "Tanks 2": what a cyber attack hit, and the levels lost; empty when it took nothing.
std::string technologyDestroyedText(const WarReport &report);
/// The kind that was hit, without its levels.
std::string facilityTypeDestroyedText(const Losses &lost);
std::string industryTypeDestroyedText(const Losses &lost);
/// "Damaged: Banks", after a raid on industry.
std::string industryDamageText(const WarEvent &event);
std::string MoneyDestroyedText(int millions);
std::string WarHeadText(int warhead);

// Espionage

/// As the spying country reads it.
std::string GetSpyText1ByOP(const SpyReport &report);
/// As one line of a list.
std::string GetSpyText2ByOP(int outcome);
/// As the country spied on reads it.
std::string GetSpyText3ByOP(const SpyReport &report);
bool spySucceeded(int outcome);
/// Whether the country spied on has lost something, rather than a secret, or nearly its leader.
bool isLossToSpies(const SpyReport &report);
/// Its forces and money that are gone.
Losses lostToSpies(const SpyReport &report);

// Events, rebels and world missions

std::string generalNewsText(int newsType, int newsData);
std::string generalNewsImage(int newsType);
bool isLoss(int newsType);

} // namespace News
