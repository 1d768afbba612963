#pragma once

#include <array>
#include <string_view>

/// A value for each difficulty, 1 (easy) to 5 (impossible).
template <class T> struct PerDifficulty {
    std::array<T, 5> values;
    /// A difficulty outside 1 to 5 counts as the nearest one.
    constexpr T operator[](int difficulty) const
    {
        return values[difficulty < 1 ? 0 : difficulty > 5 ? 4 : difficulty - 1];
    }
};

/// A value for each difficulty and, sixth, for warlike computer countries.
struct PerTemper {
    std::array<int, 6> values;
    constexpr int operator[](int temper) const { return values[temper < 1 ? 0 : temper > 6 ? 5 : temper - 1]; }
};

/// The numbers that balance the game.
namespace Constants {

// General
inline constexpr std::string_view GameVersionNum = "3.9.5";
inline constexpr int startNewGameMaxProgressBar = 920;
inline constexpr int maxUnitsCanBuy = 10000000;
inline constexpr int electionTermTurns = 48;
inline constexpr float reductionInCaseOfWar = 0.2f;

// Per difficulty
inline constexpr PerDifficulty<int> totalTurnUntilFindCure{{72, 84, 96, 108, 120}};
inline constexpr PerDifficulty<int> newCountryGetInfectedEveryXTurns{{5, 4, 3, 2, 1}};
inline constexpr PerDifficulty<int> ufoTechTroops{{25, 35, 45, 55, 75}};
inline constexpr PerDifficulty<int> ufoTechRobots{{25, 35, 45, 55, 75}};
inline constexpr PerDifficulty<int> ufoStartTroops{{250000, 500000, 750000, 1000000, 2500000}};
inline constexpr PerDifficulty<int> ufoStartRobots{{2500, 5000, 7500, 10000, 25000}};
inline constexpr PerDifficulty<int> ufoProductionTroops{{25000, 50000, 75000, 100000, 250000}};
inline constexpr PerDifficulty<int> ufoProductionRobots{{250, 500, 750, 1000, 2500}};
inline constexpr PerDifficulty<int> AllowSellFromSupplier{{25, 20, 15, 10, 5}};
inline constexpr PerDifficulty<int> MaximumMercenariesArmy{{500000, 350000, 200000, 100000, 50000}};
inline constexpr PerDifficulty<double> ConqueredMoneyPerCiv{{0.000075, 0.00005, 0.00004, 0.000025, 0.00001}};
inline constexpr PerDifficulty<int> DifficultDefense{{20, 25, 27, 30, 35}};
inline constexpr PerDifficulty<int> DifficultEconomy{{25, 30, 27, 25, 20}};
inline constexpr PerDifficulty<int> DifficultResearch{{15, 20, 23, 23, 25}};
inline constexpr PerDifficulty<int> DifficultRelations{{35, 20, 16, 14, 10}};
inline constexpr PerDifficulty<int> DifficultSpies{{5, 5, 7, 8, 10}};

// Computer diplomacy cut points
inline constexpr PerTemper RelationsChanceForWar{{10, 15, 20, 25, 30, 50}};
inline constexpr PerTemper RelationsChanceForThreaten{{150, 165, 180, 195, 170, 200}};
inline constexpr PerTemper RelationsChanceForImprove{{350, 345, 340, 345, 340, 300}};
inline constexpr PerTemper RelationsChanceForSignPeace{{450, 435, 420, 415, 400, 350}};
inline constexpr PerTemper RelationsChanceForSignAlliance{{503, 475, 455, 445, 430, 380}};
inline constexpr PerTemper RelationsChanceForCancelAlliance{{510, 482, 460, 450, 435, 383}};
inline constexpr PerTemper RelationsChanceForBreakPeace{{550, 532, 520, 520, 515, 400}};
inline constexpr PerTemper RelationsChanceForSourRelations{{750, 757, 770, 795, 815, 750}};
inline constexpr PerTemper RelationsChanceForSendMoney{{825, 817, 820, 835, 860, 800}};
inline constexpr PerTemper RelationsChanceForSendMilitaryAid{{875, 877, 870, 875, 900, 860}};
inline constexpr PerTemper RelationsChanceForMilitaryAssistance{{925, 957, 945, 955, 975, 950}};
inline constexpr PerTemper RelationsChanceForAskForHelp{{995, 997, 998, 998, 999, 999}};
inline constexpr PerTemper RelationsChanceForGiveIndependence{{1000, 1000, 1000, 1000, 1000, 1000}};

// President approval changes
inline constexpr int ApprovalOnHighRebels = -5;
inline constexpr int ApprovalAtWarTurn = -5;
inline constexpr int ApprovalOnBombCivilians = -25;
inline constexpr int ApprovalOnUseWMD = -70;

// Prisoners of war
inline constexpr int ChancePoWCapture = 30;
inline constexpr float PoWCaptureRate = 0.05f;

// United Nations
inline constexpr int chanceToSendUNRequest = 2;

// The worth of one unit in power sums
inline constexpr int ReservesValue = 1;
inline constexpr int APCsValue = 4;
inline constexpr int TanksValue = 10;
inline constexpr int RobotsValue = 20;
inline constexpr int AntiAirValue = 15;
inline constexpr int ArtilleryValue = 7;
inline constexpr int JetsValue = 100;
inline constexpr int HelicoptersValue = 50;
inline constexpr int ShipsValue = 500;
inline constexpr int AircraftCarriersValue = 3000;
inline constexpr int SubmarinesValue = 500;
inline constexpr int BallisticMissilesValue = 15;
inline constexpr int AntiBallisticMissilesValue = 30;

// Population and rebels
inline constexpr int howManyCiviliansCanJoinToArmy = 25;
inline constexpr int RebellionStart = 80;
inline constexpr int SendTroopsToFightRebels = 10;
inline constexpr int MinimumAttackRebels = 20000;
inline constexpr double BirthRate = 0.25;
inline constexpr int MinimumRebelsToBuyWelfare = 25000;

// Diplomacy
inline constexpr int RelationsAskCeaseFireB = 25000;
inline constexpr int RelationsAskCeaseFireC = 1000000;
inline constexpr int RelationsAskCeaseFireD = 250000;
inline constexpr int MaxMilitaryAssistanceCanSend = 5;

// What computer countries buy at once
inline constexpr int MaxCanBuyAPCsArmy = 15000;
inline constexpr int MaxCanBuyTanksArmy = 7500;
inline constexpr int MaxCanBuyRobotsArmy = 2500;
inline constexpr int MaxCanBuyArtilleryArmy = 20000;
inline constexpr int MaxCanBuyAntiAirArmy = 1500;
inline constexpr int MaxCanBuyHelicoptersArmy = 350;
inline constexpr int MaxCanBuyJetsArmy = 250;
inline constexpr int MaxCanBuyShipsArmy = 20;
inline constexpr int MaxCanBuySubmarinesArmy = 15;
inline constexpr int MaxCanBuyBallisticArmy = 200;
inline constexpr int MaxCanBuyAntiBallisticArmy = 250;
inline constexpr int SaveMoneyForNextTurn = 45;

// What is sent as aid, given to freed countries and paid to rebuild one
inline constexpr int TotalMilitaryAidTroops = 20000;
inline constexpr int TotalMilitaryAidAPCs = 750;
inline constexpr int TotalMilitaryAidTanks = 500;
inline constexpr int TotalMilitaryAidArtillery = 500;
inline constexpr int TotalMilitaryAidHelicopters = 48;
inline constexpr int TotalMilitaryAidJets = 24;

// Research: base prices
inline constexpr int BasePriceInternationalRelations = 7000;
inline constexpr int BasePriceEducation = 1250;
inline constexpr int BasePriceAgriculture = 725;
inline constexpr int BasePriceScience = 1750;
inline constexpr int BasePriceIndustry = 625;
inline constexpr int BasePriceArmyUpkeep = 2500;
inline constexpr int BasePriceWelfare = 75;
inline constexpr int BasePriceBanks = 5000;
inline constexpr int BasePriceMilitaryIndustry = 1000;
inline constexpr int BasePriceAtom = 7500;
inline constexpr int MaxLevelsAtom = 50;
inline constexpr int BasePriceBiological = 3250;
inline constexpr int BasePriceChemical = 1750;
inline constexpr int BasePriceEnergy = 25000;
inline constexpr int BasePriceRobotics = 3500;
inline constexpr int BasePriceSpace = 2750;
inline constexpr int BasePriceSeaInvasionOption = 5000;
inline constexpr int BasePriceTechTroops = 3500;
inline constexpr int BasePriceTechAPCs = 4750;
inline constexpr int BasePriceTechTanks = 5200;
inline constexpr int BasePriceTechRobots = 6750;
inline constexpr int BasePriceTechAntiAir = 7500;
inline constexpr int BasePriceTechArtillery = 3250;
inline constexpr int BasePriceTechJets = 8500;
inline constexpr int BasePriceTechHelicopters = 5550;
inline constexpr int BasePriceTechUAVs = 1000;
inline constexpr int BasePriceTechShips = 11500;
inline constexpr int BasePriceTechSubmarines = 13000;
inline constexpr int BasePriceTechAircraftCarriers = 15000;
inline constexpr int BasePriceTechBallisticMissiles = 3000;
inline constexpr int BasePriceTechAntiBallisticMissiles = 4000;
inline constexpr int BasePriceTechEspionage = 750;
inline constexpr int BasePriceTechCounterEspionage = 1250;
inline constexpr int BasePriceTechBlackOut = 10;
inline constexpr int BasePriceTechGasMasks = 4;
inline constexpr int BasePriceTechNuclearShelter = 5;
inline constexpr int BasePriceTechUzbekGuards = 2;
inline constexpr int BasePriceTechSafeBank = 1;

// Research, other
inline constexpr int TechBlackOutCalcBase = 10000;
inline constexpr int TechGasMasksCalcBase = 50000;
inline constexpr int TechNuclearShelterCalcBase = 50000;
inline constexpr int TechUzbekGuardsCalcBase = 100000;
inline constexpr int TechSafeBankCalcBase = 100000;

} // namespace Constants
