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
inline constexpr int newGameParameters = 10;
inline constexpr int updateDatabase = 14;
inline constexpr int waitTimeForTurnFinishRunning = 1;
inline constexpr int startNewGameMaxProgressBar = 920;
inline constexpr int maxValueProgressBar = 4100;
inline constexpr int gameTotalCountries = 50;
inline constexpr int maxHumanAllowed = 8;
inline constexpr int maxMultiPlayerMaps = 3;
inline constexpr int maxUnitsCanBuy = 10000000;
inline constexpr int howManyCiviliansCanJoinToArmy = 25;
inline constexpr int electionTermTurns = 48;
inline constexpr float reductionInCaseOfWar = 0.2f;
inline constexpr int AchievementConquerMust = 49;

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
inline constexpr PerDifficulty<int> MaxNumRelations{{6, 5, 4, 3, 2}};
inline constexpr PerDifficulty<int> MinNumRelations{{5, 4, 3, 2, 1}};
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
inline constexpr int ApprovalOnInvestEducation = 5;
inline constexpr int ApprovalOnInvestWelfare = 10;
inline constexpr int ApprovalOnInvestAgriculture = 3;
inline constexpr int ApprovalOnInvestIndustry = 3;
inline constexpr int ApprovalOnInvestScience = 4;
inline constexpr int ApprovalOnBuildBanks = 10;
inline constexpr int ApprovalOnCompleteWorldMission = 40;
inline constexpr int ApprovalOnSignPeace = 10;
inline constexpr int ApprovalOnSignAlliance = 15;
inline constexpr int ApprovalOnGiveIndependence = 25;
inline constexpr int ApprovalOnRebuildCountry = 20;
inline constexpr int ApprovalOnSignCeaseFire = 10;
inline constexpr int ApprovalOnImproveRelations = 3;
inline constexpr int ApprovalOnConquer = 100;
inline constexpr int ApprovalOnCatchEnemySpy = 3;
inline constexpr int ApprovalOnHighRebels = -5;
inline constexpr int ApprovalOnSourRelations = -3;
inline constexpr int ApprovalOnBreakPeace = -10;
inline constexpr int ApprovalOnCancelAlliance = -15;
inline constexpr int ApprovalOnDeclareWar = -20;
inline constexpr int ApprovalAtWarTurn = -5;
inline constexpr int ApprovalOnBombCivilians = -25;
inline constexpr int ApprovalOnUseWMD = -70;

// Prisoners of war
inline constexpr int ChancePoWCapture = 30;
inline constexpr float PoWCaptureRate = 0.05f;
inline constexpr int PoWRansomPrice = 1;
inline constexpr int PoWCanRelationImproveOnRelease = 2;
inline constexpr int PoWCanRelationImproveOnExchange = 1;
inline constexpr int PoWChanceOfferReleaseByAI = 20;
inline constexpr int PoWChanceOfferExchangeByAI = 65;
inline constexpr int PoWChanceAcceptExchangeAI = 55;
inline constexpr int PoWChanceAskRansomAI = 35;
inline constexpr int PoWChanceAcceptRansomAI = 80;
inline constexpr int PoWChanceDeathInPrison = 25;
inline constexpr float PoWMaxDeathRate = 0.03f;
inline constexpr int PoWDeathRelationPenalty = 1;

// World missions 1 to 12
inline constexpr std::array<int, 13> missionCostMoney{0, 50, 50, 10, 25, 25, 50, 10, 25, 10, 10, 50, 25};
inline constexpr std::array<int, 13> missionCostCivilians{0, 0, 1000, 0, 1000, 0, 1000, 500, 0, 0, 0, 0, 0};
inline constexpr std::array<int, 13> missionCostTroops{0, 0, 1000, 0, 0, 1000, 0, 0, 0, 0, 100, 2500, 0};
inline constexpr std::array<int, 13> missionSuccessRate{0,     7500, 200000, 1000000, 1000000, 1000000, 15000,
                                                        10000, 5000, 1000,   100000,  500000,  250000};

// United Nations
inline constexpr int sendingRequestPrice = 100;
inline constexpr int everyCivilianGetBribe = 10;
inline constexpr int totalAllCountriesMaxNum = 1050;
inline constexpr int maxAidPackageCanBe = 3500;
inline constexpr int chanceToSendUNRequest = 2;
inline constexpr int unScoreSendRequest = 50;
inline constexpr int unScoreVote = 10;
inline constexpr int maxRequestsCanBeInUN = 1;

// Unit values (worth of one unit in power sums)
inline constexpr int ReservesValue = 1;
inline constexpr int TroopsValue = 1;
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
inline constexpr int RebellionStart = 80;
inline constexpr int SendTroopsToFightRebels = 10;
inline constexpr double BirthRate = 0.25;
inline constexpr int MinimumRebelsToBuyWelfare = 25000;
inline constexpr int TotalCiviliansJoinRebels = 15;

// Diplomacy
inline constexpr int RelationsAskCeaseFireChance = 660;
inline constexpr int RelationsAskThreatenChance = 500;
inline constexpr int RelationsAskCeaseFireA = 2;
inline constexpr int RelationsAskCeaseFireB = 25000;
inline constexpr int RelationsAskCeaseFireC = 1000000;
inline constexpr int RelationsAskCeaseFireD = 250000;
inline constexpr int MaxMilitaryAssistanceCanSend = 5;
inline constexpr int ChanceAgreeToHelp = 55;
inline constexpr int ChanceAgreeToHelpGiveMoney = 45;
inline constexpr int ChanceAgreeToHelpGiveAPCs = 60;
inline constexpr int ChanceAgreeToHelpGiveTanks = 75;
inline constexpr int ChanceAgreeToHelpGiveArtillery = 90;
inline constexpr int ChanceAgreeToHelpGoToWar = 10;
inline constexpr int MaxAPCsCanGive = 750;
inline constexpr int MaxTanksCanGive = 500;
inline constexpr int MaxArtilleryCanGive = 600;
inline constexpr int MaxMoneyCanGive = 5000;
inline constexpr int PeaceCost = 5000;
inline constexpr int TradeCost = 3000;
inline constexpr int AllianceCost = 7000;
inline constexpr int CeaseFireCost = 1000;
inline constexpr int DemandStopAttackingCost = 1000;
inline constexpr int ThreatenCost = 500;
inline constexpr int ScoreCeaseFire = 100;
inline constexpr int ScoreThreaten = 50;
inline constexpr int ScoreImproveRelations = 25;
inline constexpr int ScoreSignPeace = 75;
inline constexpr int ScoreSignAlliance = 250;
inline constexpr int ScoreGiveIndependenc = 750;
inline constexpr int ScoreRebuildCountry = 1000;
inline constexpr int ScoreDemandDeclareWar = 75;
inline constexpr int ScoreDemandStopAttacking = 50;
inline constexpr int SuperPowersChanceTpDecreaseRelations = 5;
inline constexpr int SuperPowersDecreaseRelations = 1;

// Computer army limits by unit
inline constexpr int MinimumAPCsArmy = 2000;
inline constexpr int MaxAPCsArmy = 30000;
inline constexpr int MaxCanBuyAPCsArmy = 15000;
inline constexpr int MinimumTanksArmy = 1000;
inline constexpr int MaxTanksArmy = 25000;
inline constexpr int MaxCanBuyTanksArmy = 7500;
inline constexpr int MinimumRobotsArmy = 500;
inline constexpr int MaxRobotsArmy = 10000;
inline constexpr int MaxCanBuyRobotsArmy = 2500;
inline constexpr int MinimumArtilleryArmy = 1500;
inline constexpr int MaxArtilleryArmy = 35000;
inline constexpr int MaxCanBuyArtilleryArmy = 20000;
inline constexpr int MinimumAntiAirArmy = 500;
inline constexpr int MaxAntiAirArmy = 15000;
inline constexpr int MaxCanBuyAntiAirArmy = 1500;
inline constexpr int MinimumHelicoptersArmy = 48;
inline constexpr int MaxHelicoptersArmy = 3500;
inline constexpr int MaxCanBuyHelicoptersArmy = 350;
inline constexpr int MinimumJetsArmy = 24;
inline constexpr int MaxJetsArmy = 2500;
inline constexpr int MaxCanBuyJetsArmy = 250;
inline constexpr int MinimumShipsArmy = 3;
inline constexpr int MaxShipsArmy = 250;
inline constexpr int MaxCanBuyShipsArmy = 20;
inline constexpr int MinimumSubmarinesArmy = 1;
inline constexpr int MaxSubmarinesArmy = 150;
inline constexpr int MaxCanBuySubmarinesArmy = 15;
inline constexpr int MinimumBallisticArmy = 100;
inline constexpr int MaxBallisticArmy = 500;
inline constexpr int MaxCanBuyBallisticArmy = 200;
inline constexpr int MinimumAntiBallisticArmy = 200;
inline constexpr int MaxAntiBallisticArmy = 1000;
inline constexpr int MaxCanBuyAntiBallisticArmy = 250;

// Computer army management
inline constexpr int SaveMoneyForNextTurn = 45;
inline constexpr int MinimumTroopsAtArmy = 2500000;
inline constexpr int MinimumReserveCallToArmy = 250000;
inline constexpr int MinimumTroopsLeftLost = 10000;
inline constexpr int MinimumReservesLeftLost = 100000;
inline constexpr int MaximumMercenariesArmy1 = 500000;
inline constexpr int MaximumMercenariesArmy2 = 350000;
inline constexpr int MaximumMercenariesArmy3 = 200000;
inline constexpr int MaximumMercenariesArmy4 = 100000;
inline constexpr int MaximumMercenariesArmy5 = 50000;
inline constexpr int SendTroopsTroopsToBorder = 20000;

// Computer war-operation choice
inline constexpr int ChanceToLasersToInterceptMin = 10;
inline constexpr int ChanceToLasersToInterceptMax = 25;
inline constexpr int ChanceToFireBalissticInCaseOfWar = 7;
inline constexpr int ChanceToFireBalissticChemicals = 5;
inline constexpr int ChanceToFireBalissticBiological = 10;
inline constexpr int ChanceToFireBalissticNuclear = 20;
inline constexpr int ChanceForSendingAttack = 10;
inline constexpr int ChanceForCyberAttackMilitary = 80;
inline constexpr int ChanceForArtilleryBarrage = 140;
inline constexpr int ChanceForSeekAndDestroy = 200;
inline constexpr int ChanceForNavyAttack = 250;
inline constexpr int ChanceForSwarmOfAttackDrones = 310;
inline constexpr int ChanceForDeepSea = 350;
inline constexpr int ChanceForBlackjack = 425;
inline constexpr int ChanceForStealthAttack = 500;
inline constexpr int ChanceForStormAtSea = 575;
inline constexpr int ChanceForCommandoAttack = 625;
inline constexpr int ChanceForJetsBombMilitary = 750;
inline constexpr int ChanceForJetsBombIndustirial = 875;
inline constexpr int ChanceForJetsBombTechnology = 950;
inline constexpr int ChanceForJetsBombCivilians = 960;
inline constexpr int ChanceForWeatherControlWeapon = 1000;

// War-operation minimum forces
inline constexpr int MinimumJetsCivilians = 25;
inline constexpr int MinimumJetsIndustirial = 50;
inline constexpr int MinimumJetsMilitary = 75;
inline constexpr int MinimumJetsTechnology = 100;
inline constexpr int MinimumUAVsSwarmAttack = 12;
inline constexpr int MinimumArtilleryBarrage = 24;
inline constexpr int MinimumSeekAndDestroy = 12;
inline constexpr int MinimumNavyAttack = 1;
inline constexpr int MinimumDeepSea = 50;
inline constexpr int MinimumBlackjack = 50;
inline constexpr int MinimumAttackRebels = 20000;
inline constexpr int MinimumStealthAttack = 3;
inline constexpr int MinimumStormAtSea = 5;
inline constexpr int MinimumCommandoAttack = 50;

// War damage and effects
inline constexpr int RebelsAttackForce = 20000;
inline constexpr int RebelsMaxTechnology = 15;
inline constexpr int MaxRebelsJoinCaseLost = 100000;
inline constexpr int MaxRebelsLeaveCaseWin = 2500000;
inline constexpr int ExplosiveWarHeadHitTroops = 200;
inline constexpr int ExplosiveWarHeadHitCivilians = 100;
inline constexpr int ChemicalWarHeadHitCivilians = 1000;
inline constexpr int BiologicalWarHeadHitCivilians = 50000;
inline constexpr int NuclearWarHeadHitCivilians = 1000000;
inline constexpr int AirDefenseProtectionBattery = 1000;
inline constexpr double AirDefenseProtectionRadius = 0.25;
inline constexpr int UAVDamageTroops = 2;
inline constexpr int UAVDamageAPCs = 1;
inline constexpr int JetDamageTroops = 8;
inline constexpr int JetDamageAPCs = 2;
inline constexpr int JetDamageTanks = 1;
inline constexpr int JetDamageAntiAir = 1;
inline constexpr int JetDamageCivilians = 100;
inline constexpr int JetDamageIndustirial = 10;
inline constexpr int DeepSeaShipsMaxLost = 3;
inline constexpr int MinimumCiviliansLostWeatherControl = 100;
inline constexpr int MaxCiviliansLostWeatherControl = 250000;
inline constexpr int WeatherControlCost = 500;
inline constexpr int BlackjackBallisticMaxPrecentLost = 50;
inline constexpr int HelicopterDamageAPCs = 2;
inline constexpr int HelicopterDamageTanks = 2;
inline constexpr int HelicopterDamageRobots = 1;
inline constexpr int HelicopterDamageArtillery = 1;
inline constexpr int ArtilleryDamageTroops = 4;
inline constexpr int ShipDamageTroops = 50;
inline constexpr int TanksPowerWorthInBattle = 13;
inline constexpr int APCsPowerWorthInBattle = 4;
inline constexpr int RobotsPowerWorthInBattle = 30;
inline constexpr int ShipsPowerWorthInBattle = 2;
inline constexpr int SubmarinesPowerWorthInBattle = 3;
inline constexpr int SubmarinesAttackPower = 10;
inline constexpr int AircraftCarriersPowerWorthInBattle = 15;
inline constexpr int AircraftCarriersCanBeLost = 3;
inline constexpr double StormAtSeaAttackerPlus = 0.25;
inline constexpr int SubmarinesSinkShips = 2;
inline constexpr int WinningTroopsLevel1 = 5000;
inline constexpr int WinningTroopsLevel2 = 10000;
inline constexpr int WinningTroopsLevel3 = 20000;
inline constexpr int WinningTroopsLevel4 = 35000;
inline constexpr int WinningTroopsLevel5 = 50000;
inline constexpr int WinningTroopsLevel6 = 75000;
inline constexpr int WinningTroopsLevel7 = 100000;
inline constexpr int WarCiviliansLostSPD1 = 10000;
inline constexpr int WarCiviliansLostSPD2 = 100000;
inline constexpr int WarCiviliansLostSPD3 = 500000;
inline constexpr int WarCiviliansLostSPD4 = 1000000;
inline constexpr int WarCiviliansLostSPL1 = 1;
inline constexpr int WarCiviliansLostSPL2 = 2;
inline constexpr int WarCiviliansLostSPL3 = 3;
inline constexpr int WarCiviliansLostSPL4 = 4;

// War win chances
inline constexpr int ChanceForWarBallisticCiviliansWin = 99;
inline constexpr int ChanceForWarBallisticCiviliansLose = 60;
inline constexpr int ChanceForWarUAVsSwarmWin = 7;
inline constexpr int ChanceForWarJetsCiviliansWin = 99;
inline constexpr int ChanceForWarJetsIndustirialWin = 55;
inline constexpr int ChanceForWarJetsMilitaryWin = 40;
inline constexpr int ChanceForWarJetsTechnologyWin = 25;
inline constexpr int ChanceForWarJetsCiviliansLose = 35;
inline constexpr int ChanceForWarJetsIndustirialLose = 15;
inline constexpr int ChanceForWarJetsMilitaryLose = 7;
inline constexpr int ChanceForWarJetsTechnologyLose = 3;
inline constexpr int ChanceForWarArtilleryBarrageWin = 27;
inline constexpr int ChanceForWarArtilleryBarrageLose = 5;
inline constexpr int ChanceForWarSeekAndDestroyWin = 30;
inline constexpr int ChanceForWarSeekAndDestroyLose = 7;
inline constexpr int ChanceForWarNavyAttackWin = 20;
inline constexpr int ChanceForWarNavyAttackLose = 3;
inline constexpr int ChanceForWarDeepSeaWin = 1;
inline constexpr int ChanceForWarDeepSeaLose = 1;
inline constexpr int ChanceForWarCommandoAttackWin = 1;
inline constexpr int ChanceForWarCommandoAttackLose = 25;
inline constexpr int ChanceForWarStealthAttackWin = 1;
inline constexpr int ChanceForWarStealthAttackLose = 40;
inline constexpr int ChanceForWarBlackjackWin = 20;
inline constexpr int ChanceForWarBlackjackLose = 10;

// War scores
inline constexpr int WarScoreJetsCiviliansWin = 100;
inline constexpr int WarScoreJetsIndustirialWin = 150;
inline constexpr int WarScoreUAVsSwarmWin = 75;
inline constexpr int WarScoreJetsMilitaryWin = 200;
inline constexpr int WarScoreJetsTechnologyWin = 500;
inline constexpr int WarScoreJetsCiviliansLose = 50;
inline constexpr int WarScoreJetsIndustirialLose = 75;
inline constexpr int WarScoreJetsMilitaryLose = 100;
inline constexpr int WarScoreJetsTechnologyLose = 250;
inline constexpr int WarScoreArtilleryBarrageWin = 50;
inline constexpr int WarScoreArtilleryBarrageLose = 25;
inline constexpr int WarScoreSeekAndDestroyWin = 150;
inline constexpr int WarScoreSeekAndDestroyLose = 75;
inline constexpr int WarScoreNavyAttackWin = 300;
inline constexpr int WarScoreNavyAttackLose = 150;
inline constexpr int WarScoreDeepSeaWin = 80;
inline constexpr int WarScoreDeepSeaLose = 25;
inline constexpr int WarScoreBlackjackWin = 500;
inline constexpr int WarScoreBlackjackLose = 250;
inline constexpr int WarScoreAttackRebelsWin = 20;
inline constexpr int WarScoreAttackRebelsLose = 10;
inline constexpr int WarScoreStealthAttackWin = 400;
inline constexpr int WarScoreStealthAttackLose = 200;
inline constexpr int WarScoreStormAtSeaWin = 550;
inline constexpr int WarScoreWeatherControlWin = 250;
inline constexpr int WarScoreStormAtSeaLose = 275;
inline constexpr int WarScoreCommandoAttackWin = 90;
inline constexpr int WarScoreCommandoAttackLose = 30;
inline constexpr int WarScoreCiviliansLost = 100;
inline constexpr int WarScoreConquerCountry = 1000;

// Aid, independence and revival
inline constexpr int TotalMilitaryAidTroops = 20000;
inline constexpr int TotalMilitaryAidAPCs = 750;
inline constexpr int TotalMilitaryAidTanks = 500;
inline constexpr int TotalMilitaryAidArtillery = 500;
inline constexpr int TotalMilitaryAidHelicopters = 48;
inline constexpr int TotalMilitaryAidJets = 24;
inline constexpr int TotalGiveIndependenceTroops = 20000;
inline constexpr int TotalGiveIndependenceAPCs = 250;
inline constexpr int TotalGiveIndependenceMoney = 750;
inline constexpr int IndependenceCiviliansStay = 70;
inline constexpr int IndependenceMinimumCiviliansNeed = 1000000;
inline constexpr int ReviveCountryTroops = 20000;
inline constexpr int ReviveCountryAPCs = 500;
inline constexpr int ReviveCountryTanks = 250;
inline constexpr int ReviveCountryArtillery = 250;
inline constexpr int ReviveCountryCivilians = 1000000;
inline constexpr int ReviveCountryMoney = 25000;
inline constexpr int RevivedCountryGetMoney = 1000;

// Espionage
inline constexpr int MaxSpyOperationsPerCountry = 3;
inline constexpr int SpyChanceMilitaryIntelligence = 20;
inline constexpr int SpyChanceEconomicIntelligence = 40;
inline constexpr int SpyChanceTechIntelligence = 60;
inline constexpr int SpyChanceEncourageRevolution = 120;
inline constexpr int SpyChanceCyberAttack = 160;
inline constexpr int SpyChanceRigElections = 180;
inline constexpr int SpyChanceSupportRebels = 350;
inline constexpr int SpyChanceStealMoney = 450;
inline constexpr int SpyChanceCauseDissension = 520;
inline constexpr int SpyChanceFrameOtherCountry = 600;
inline constexpr int SpyChanceBombAirbase = 680;
inline constexpr int SpyChanceSabotageTechnology = 750;
inline constexpr int SpyChanceDamageEconomy = 880;
inline constexpr int SpyChanceSabotageMissiles = 980;
inline constexpr int SpyChanceAssassinateLeader = 1000;
inline constexpr int SpyInfiltrateRebelsBonus = 5;
inline constexpr int SpyEncourageRevolutionBonus = 3;
inline constexpr int SpyCostMilitaryIntelligence = 25;
inline constexpr int SpyCostEconomicIntelligence = 10;
inline constexpr int SpyCostTechIntelligence = 35;
inline constexpr int SpyCostSupportRebels = 50;
inline constexpr int SpyCostBombAirbase = 75;
inline constexpr int SpyCostSabotageTechnology = 100;
inline constexpr int SpyCostDamageEconomy = 250;
inline constexpr int SpyCostSabotageMissiles = 175;
inline constexpr int SpyCostAssassinateLeader = 500;
inline constexpr int SpyCostEncourageRevolution = 500;
inline constexpr int SpyCostStealMoney = 100;
inline constexpr int SpyCostCauseDissension = 300;
inline constexpr int SpyCostFrameOtherCountry = 700;
inline constexpr int SpyCostRigElections = 950;
inline constexpr int SpyCostInfiltrateRebels = 200;
inline constexpr int SpyCostCyberAttackIndustrial = 50;
inline constexpr int SpyCostSatellite = 100;
inline constexpr int SpyCostUAV = 1;
inline constexpr int SpyPrecentUAVIntelligence = 20;
inline constexpr int SpyPrecentMilitaryIntelligence = 40;
inline constexpr int SpyPrecentEconomicIntelligence = 60;
inline constexpr int SpyPrecentTechIntelligence = 35;
inline constexpr int SpyPrecentSupportRebels = 18;
inline constexpr int SpyPrecentBombAirbase = 15;
inline constexpr int SpyPrecentSabotageTechnology = 10;
inline constexpr int SpyPrecentDamageEconomy = 17;
inline constexpr int SpyPrecentSabotageMissiles = 7;
inline constexpr int SpyPrecentStealMoney = 13;
inline constexpr int SpyPrecentCauseDissension = 8;
inline constexpr int SpyPrecentFrameOtherCountry = 5;
inline constexpr int SpyPrecentAssassinateLeader = 1;
inline constexpr int SpyPrecentRigElections = 3;
inline constexpr int SpyPrecentInfiltrateRebels = 5;
inline constexpr int SpyPrecentEncourageRevolution = 1;
inline constexpr int SpyPrecentCyberAttackIndustrial = 5;
inline constexpr int MaxSpyJetsHit = 12;
inline constexpr int MaxSpyTechHit = 5;
inline constexpr int MaxSpyRebelsJoin = 500000;
inline constexpr int MaxRevolutionTroopsHit = 5000;
inline constexpr int MaxRevolutionAPCsHit = 250;
inline constexpr int MaxRevolutionTanksHit = 200;
inline constexpr int MaxSpyInfiltrateRebelsLeft = 20;
inline constexpr int MaxSpyStealMoney = 10;
inline constexpr int MaxSpyCauseDissension = 15;
inline constexpr int MaxSpyFrameCountryLevels = 3;
inline constexpr int SpyScoreMilitaryIntelligence = 4;
inline constexpr int SpyScoreEconomicIntelligence = 3;
inline constexpr int SpyScoreTechIntelligence = 5;
inline constexpr int SpyScoreSupportRebels = 75;
inline constexpr int SpyScoreEncourageRevolution = 175;
inline constexpr int SpyScoreBombAirbase = 10;
inline constexpr int SpyScoreSabotageTechnology = 20;
inline constexpr int SpyScoreCyberAttack = 15;
inline constexpr int SpyScoreDamageEconomy = 25;
inline constexpr int SpyScoreSabotageMissiles = 35;
inline constexpr int SpyScoreStealMoney = 15;
inline constexpr int SpyScoreCauseDissension = 75;
inline constexpr int SpyScoreFrameOtherCountry = 200;
inline constexpr int SpyScoreAssassinateLeader = 1000;
inline constexpr int SpyScoreRigElections = 400;
inline constexpr int SpyScoreInfiltrateRebels = 100;
inline constexpr int SpyScoreSatellite = 5;
inline constexpr int SpyScoreUAV = 1;
inline constexpr int SpyScoreFail = 5;
inline constexpr int SpyCompareEspionage = 5;
inline constexpr int SpyCompareMissions = 3;
inline constexpr int SpyCompareAssasinate = 1;
inline constexpr int CyberAttacksCompare = 1;
inline constexpr int CyberAttacksChancePrecentStart = 5;
inline constexpr int CyberAttacksScore = 50;
inline constexpr int CyberAttacksMaxDamege = 5;
inline constexpr int DefaultSpyInvestigateSuccess = 20;

// Unit prices
inline constexpr int MercenariesCost = 10;
inline constexpr int APCCost = 3;
inline constexpr int TankCost = 8;
inline constexpr int RobotCost = 12;
inline constexpr int ArtilleryCost = 5;
inline constexpr int AntiAirCost = 18;
inline constexpr int HelicopterCost = 35;
inline constexpr int UAVCost = 20;
inline constexpr int JetCost = 135;
inline constexpr int ShipCost = 1000;
inline constexpr int SubmarineCost = 2000;
inline constexpr int AircraftCarrierCost = 3500;
inline constexpr int BallisticCost = 50;
inline constexpr int AntiBallisticCost = 75;
inline constexpr int SpecialCost = 250;

// Supplier stock minimums
inline constexpr int MinimumAmountSupplierHaveAPC = 3000;
inline constexpr int MinimumAmountSupplierHaveTanks = 1000;
inline constexpr int MinimumAmountSupplierHaveRobots = 500;
inline constexpr int MinimumAmountSupplierHaveArtillery = 2500;
inline constexpr int MinimumAmountSupplierHaveAntiAir = 750;
inline constexpr int MinimumAmountSupplierHaveHelicopter = 400;
inline constexpr int MinimumAmountSupplierHaveUAV = 100;
inline constexpr int MinimumAmountSupplierHaveJet = 250;
inline constexpr int MinimumAmountSupplierHaveShip = 10;
inline constexpr int MinimumAmountSupplierHaveSubmarine = 10;
inline constexpr int MinimumAmountSupplierHaveBallistic = 100;
inline constexpr int MinimumAmountSupplierHaveAntiBallistic = 100;

// Sea invasion deployment
inline constexpr int SeaInvasionTroopsDeploy = 10000;
inline constexpr int SeaInvasionAPCsDeploy = 100;
inline constexpr int SeaInvasionTanksDeploy = 50;
inline constexpr int SeaInvasionArtilleryDeploy = 75;

// Research: base prices, level limits and scores
inline constexpr int BasePriceInternationalRelations = 7000;
inline constexpr int MaxTechLevelInternationalRelations = 10;
inline constexpr int ScoreInternationalRelations = 70;
inline constexpr int BasePriceEducation = 1250;
inline constexpr int MaxTechLevelEducation = 999;
inline constexpr int ScoreEducation = 5;
inline constexpr int BasePriceAgriculture = 725;
inline constexpr int MaxTechLevelAgriculture = 999;
inline constexpr int ScoreAgriculture = 3;
inline constexpr int BasePriceScience = 1750;
inline constexpr int MaxTechLevelScience = 90;
inline constexpr int ScoreScience = 7;
inline constexpr int BasePriceIndustry = 625;
inline constexpr int MaxTechLevelIndustry = 90;
inline constexpr int ScoreIndustry = 6;
inline constexpr int BasePriceArmyUpkeep = 2500;
inline constexpr int MaxTechLevelArmyUpkeep = 90;
inline constexpr int ScoreArmyUpkeep = 8;
inline constexpr int BasePriceWelfare = 75;
inline constexpr int MaxTechLevelWelfare = 999;
inline constexpr int ScoreWelfare = 3;
inline constexpr int BasePriceBanks = 5000;
inline constexpr int MaxTechLevelBanks = 1;
inline constexpr int ScoreBanks = 50;
inline constexpr int BasePriceMilitaryIndustry = 1000;
inline constexpr int MaxTechLevelMilitaryIndustry = 999;
inline constexpr int ScoreMilitaryIndustry = 10;
inline constexpr int BasePriceSearch = 2750;
inline constexpr int MaxTechLevelSearch = 50;
inline constexpr int ScoreSearch = 7;
inline constexpr int BasePriceFactories = 7500;
inline constexpr int ScoreFactories = 25;
inline constexpr int BasePriceAtom = 7500;
inline constexpr int MaxLevelsAtom = 50;
inline constexpr int ScoreAtom = 250;
inline constexpr int BasePriceBiological = 3250;
inline constexpr int MaxLevelsBiological = 35;
inline constexpr int ScoreBiological = 75;
inline constexpr int BasePriceChemical = 1750;
inline constexpr int MaxLevelsChemical = 25;
inline constexpr int ScoreChemical = 50;
inline constexpr int BasePriceEnergy = 25000;
inline constexpr int MaxLevelsEnergy = 3;
inline constexpr int ScoreEnergy = 500;
inline constexpr int BasePriceRobotics = 3500;
inline constexpr int MaxLevelsRobotics = 25;
inline constexpr int ScoreRobotics = 200;
inline constexpr int BasePriceSpace = 2750;
inline constexpr int MaxLevelsSpace = 15;
inline constexpr int ScoreSpace = 100;
inline constexpr int BasePriceSeaInvasionOption = 5000;
inline constexpr int MaxTechLevelSeaInvasionOption = 90;
inline constexpr int ScoreSeaInvasion = 15;
inline constexpr int BasePriceTechTroops = 3500;
inline constexpr int MaxLevelsTechTroops = 90;
inline constexpr int ScoreTechTroops = 1;
inline constexpr int BasePriceTechAPCs = 4750;
inline constexpr int MaxLevelsTechAPCs = 90;
inline constexpr int ScoreTechAPCs = 2;
inline constexpr int BasePriceTechTanks = 5200;
inline constexpr int MaxLevelsTechTanks = 90;
inline constexpr int ScoreTechTanks = 4;
inline constexpr int BasePriceTechRobots = 6750;
inline constexpr int MaxLevelsTechRobots = 90;
inline constexpr int ScoreTechRobots = 5;
inline constexpr int BasePriceTechAntiAir = 7500;
inline constexpr int MaxLevelsTechAntiAir = 90;
inline constexpr int ScoreTechAntiAir = 7;
inline constexpr int BasePriceTechArtillery = 3250;
inline constexpr int MaxLevelsTechArtillery = 90;
inline constexpr int ScoreTechArtillery = 3;
inline constexpr int BasePriceTechJets = 8500;
inline constexpr int MaxLevelsTechJets = 90;
inline constexpr int ScoreTechJets = 8;
inline constexpr int BasePriceTechHelicopters = 5550;
inline constexpr int MaxLevelsTechHelicopters = 90;
inline constexpr int ScoreTechHelicopters = 5;
inline constexpr int BasePriceTechUAVs = 1000;
inline constexpr int MaxLevelsTechUAVs = 90;
inline constexpr int ScoreTechUAVs = 4;
inline constexpr int BasePriceTechShips = 11500;
inline constexpr int MaxLevelsTechShips = 90;
inline constexpr int ScoreTechShips = 10;
inline constexpr int BasePriceTechSubmarines = 13000;
inline constexpr int MaxLevelsTechSubmarines = 90;
inline constexpr int ScoreTechSubmarines = 12;
inline constexpr int BasePriceTechAircraftCarriers = 15000;
inline constexpr int MaxLevelsTechAircraftCarriers = 90;
inline constexpr int ScoreTechAircraftCarriers = 25;
inline constexpr int BasePriceTechBallisticMissiles = 3000;
inline constexpr int MaxLevelsTechBallisticMissiles = 90;
inline constexpr int ScoreTechBallisticMissiles = 10;
inline constexpr int BasePriceTechAntiBallisticMissiles = 4000;
inline constexpr int MaxLevelsTechAntiBallisticMissiles = 90;
inline constexpr int ScoreTechAntiBallisticMissiles = 15;
inline constexpr int BasePriceTechEspionage = 750;
inline constexpr int MaxLevelsTechEspionage = 90;
inline constexpr int ScoreTechEspionage = 10;
inline constexpr int BasePriceTechCounterEspionage = 1250;
inline constexpr int MaxLevelsTechCounterEspionage = 90;
inline constexpr int ScoreTechCounterEspionage = 15;
inline constexpr int BasePriceTechBlackOut = 10;
inline constexpr int ScoreBlackOut = 2;
inline constexpr int BasePriceTechGasMasks = 4;
inline constexpr int ScoreGasMasks = 2;
inline constexpr int BasePriceTechNuclearShelter = 5;
inline constexpr int ScoreNuclearShelter = 3;
inline constexpr int BasePriceTechUzbekGuards = 2;
inline constexpr int ScoreUzbekGuards = 1;
inline constexpr int BasePriceTechSafeBank = 1;
inline constexpr int ScoreSafeBank = 1;

// Research, other
inline constexpr int TechBlackOutCalcBase = 10000;
inline constexpr int TechGasMasksCalcBase = 50000;
inline constexpr int TechNuclearShelterCalcBase = 50000;
inline constexpr int TechUzbekGuardsCalcBase = 100000;
inline constexpr int TechSafeBankCalcBase = 100000;
inline constexpr int ArmyUpkeepTroopsPerLevel = 25000;
inline constexpr int TechBanksCivilReward = 10;
inline constexpr int RebelsLeavingForTechLevel = 100;

} // namespace Constants
