#pragma once

#include "news/tone.h"
#include "state/war_report.h"
#include "state/world.h"

// The rows of the news screens, ready to be laid out: texts in the current language, pictures by name.

struct GameNewsEconomyData {
    std::string CountryFlag, CountryName, TypeNews, TxtNews;
};

struct GameNewsGeneralData {
    std::string ImgType, TxtNews;
    bool isLoss = false;
    bool isUprising = false; ///< civilians have joined the rebels
};

struct GameNewsRelationsData {
    int RelationsID = 0;
    std::string ImgP, ImgT, TxtRelations;
    int PrimaryPlayerID = 0, TargetPlayerID = 0;
    bool answerable = false;  ///< an offer to the player that waits for an answer
    bool isMilestone = false; ///< a war began
};

struct GameNewsWarData {
    int WarID = 0;
    std::string ImgAttacker, ImgDefender, TxtWarAction;
    std::string particulars; ///< the warheads of missiles, unless conventional, or the industry that bombs have hit
    bool hasReport = false;
    bool isOwn = false;        ///< the player has fought in it
    Tone tone = Tone::neutral; ///< won or lost by the player
    bool isMilestone = false;  ///< a country has fallen, or a war began
    int attacker = 0;
    std::vector<int> newEnemies; ///< with whom an attack on the player has begun a war
    int fallen = 0;              ///< the country that this has ended, conquered or wiped out
    bool isBattle = false;       ///< of armies, at a border or a coast, as in every month of a war
    bool isAttack = false;       ///< on the player; of battles only those at his coast
    bool isLoss = false;         ///< it has cost the player something
    Losses lost;                 ///< ... of this
    i64 troopsLeft = 0;          ///< his own, where the battle was
    bool isOld = false;          ///< the player has read it in his last turn
};

struct GameNewsSpyData {
    int SpyID = 0;
    std::string ImgSM, TxtSpyMission, TxtResult;
    Tone tone = Tone::neutral;
    bool isLoss = false; ///< it has cost the player something, or nearly his life
    Losses lost;         ///< ... of this
    bool isOld = false;  ///< he has read it in his last turn
};

namespace News {

/// Of whom a list tells: the countries of a region or, with region::oneCountry, that one.
struct Scope {
    int region = region::everywhere, country = 0;
};

std::vector<GameNewsEconomyData> economyList(const World &world, const Scope &scope);
std::vector<GameNewsGeneralData> generalList(const World &world);
std::vector<GameNewsRelationsData> relationsList(const World &world, const Scope &scope);
std::vector<GameNewsWarData> warList(const World &world);
std::vector<GameNewsSpyData> spyList(const World &world);

} // namespace News
