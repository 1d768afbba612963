#pragma once

/// Names for the numbers that are stored, drawn and handed on. Fields stay int.

/// How many people play, and where: typeOfGamePlaying.
namespace gameKind {
enum Number { singlePlayer = 1, hotSeat, online };
}

/// In place of the player's country, where each of several has chosen his own: selectedCountryDone.
inline constexpr int nobodyAlone = 9999;

/// How a player of a game of several humans stands: playerStatus. Whoever isn't playing is out.
namespace fate {
enum Number { playing, out, outByServer, winner, draw };
}

/// Where a message was written, and where its sender comes back to: messageScreenReturn.
namespace writtenFrom {
enum Number { deviceLobby, onlineLobby, onlineMessages };
}

/// What a game is about: Country::Mode.
namespace mode {
enum Number { classic = 1, scenario, zombies, ufoInvasion, armsTrade, president, spectator, equalCountries, sandbox };
}

/// Who plays a country: Country::IsPlayer. A human is known by the slot, 1 to 8.
namespace playedBy {
enum Number { computer, invaders = 999 };
}

/// The game's own settings: custom[setting::unlimitedMoney].
namespace setting {
enum Number {
    aggressiveness = 1,
    budgetDefence, ///< the first of five budgets
    budgetEconomy,
    budgetResearch,
    budgetRelations,
    budgetSpies,
    unlimitedMoney,  ///< 1 for everybody, 2 for humans
    massDestruction, ///< 2: removed
    unitedNations,   ///< 2: removed
    storedScenario,
    invader,     ///< the country that the UFOs hold
    approval,    ///< of a president, in percent
    termLeft,    ///< months until the election
    endSeen,     ///< 1 once the players have been shown how the game ended
    playedTwice, ///< online, whose second turn has ended the last month, until he has had his first one in this
};
inline constexpr int removed = 2;
inline constexpr int votedOut = 1000; ///< the approval after a lost election
} // namespace setting

/// How two countries stand to each other, as a relation row says it. A country that is held carries 1000 + its owner
/// toward everybody, and one that was lost in another way carries a loss.
namespace level {
enum Number {
    war = 1,
    ceaseFire,
    hostile,
    tense,
    cold,
    cool,
    neutral,
    friendly,
    peace,
    alliance,
    itself = 100, ///< toward itself, as long as it is independent
};
}

/// How a game ended: GameEndStatus.
namespace outcome {
enum Number { none, lost, won };
}

/// How a country left the game without a conqueror.
namespace loss {
enum Number { leaderKilled = 10001, nobodyLeft, overthrown, invaded, votedOut };
}

/// The 50 countries by their ids, which index the values per country.
namespace country {
enum Number {
    afghanistan = 1,
    armenia,
    azerbaijan,
    bahrain,
    bangladesh,
    bhutan,
    brunei,
    cambodia,
    china,
    cyprus,
    georgia,
    india,
    indonesia,
    iran,
    iraq,
    israel,
    jordan,
    japan,
    kazakhstan,
    kuwait,
    kyrgyzstan,
    laos,
    lebanon,
    malaysia,
    maldives,
    mongolia,
    myanmar,
    nepal,
    northKorea,
    oman,
    pakistan,
    palestine,
    philippines,
    qatar,
    russia,
    saudiArabia,
    singapore,
    southKorea,
    sriLanka,
    syria,
    taiwan,
    tajikistan,
    thailand,
    timorLeste,
    turkey,
    turkmenistan,
    emirates,
    uzbekistan,
    vietnam,
    yemen,
};
}

/// Ids beside those of the 50 countries.
namespace outside {
enum Number {
    unitedStates = 51,
    france,
    germany,
    unitedKingdom,
    italy,
    blackMarket = 100,
    firstPower = unitedStates,
    lastPower = italy,
};
constexpr bool isPower(int country) { return country >= firstPower && country <= lastPower; }
} // namespace outside

/// What the description pop-up tells of: optionInformationScreen.
namespace subject {
enum Number {
    spyMission = 1,
    resolution,
    operation,
    diplomacy,
    alliances,
    newWorld,
    onlinePlayer,
    onlineMessage,
    worldMissions,
    mode,
    elections = 1001,
};
}

/// The scenario that players make themselves: gameScenario. The others are 1 to 29.
inline constexpr int customScenario = 100;

/// The parts of a custom scenario that the description pop-up tells of: optionInformationType.
namespace scenarioPart {
enum Number { alliances = 100, relations };
}

/// A part of the map that a list shows.
namespace region {
enum Number { everywhere = 7, oneCountry };
}

/// What a country does toward another: an entry of the diplomacy menu and of the relations news.
namespace action {
enum Number {
    offerCeaseFire = 1,
    declareWar,
    threaten,
    improveRelations,
    offerPeace,
    offerAlliance,
    breakAlliance,
    breakPeace,
    lowerRelations,
    sendMoney,
    lendForces = 14,
    returnForces,
    askForHelp,
    giveIndependence,
    rebuild,
    showAlliances = 20,
    showWars,
    showStatus,
    sourWithAllies = 31,
    alliesDeclareWar,
    imposeCeaseFire,
    militaryAssistance,
    warOnNeighbours,
    warOnEverybody,
    exchangePrisoners = 41,
    ransomPrisoners,
    losePrisoners, ///< they died in captivity
    // A new one goes here: numbers between the others are taken in news/animations.cpp, and gifts begin at 100.
};
}

/// An order of the war room: selectedMission, and the type of a row of the war news.
namespace operation {
enum Number {
    explosiveMissiles = 5, ///< missiles by their warheads
    chemicalMissiles,
    biologicalMissiles,
    nuclearMissiles = 9,
    missilesOnTroops,
    fullScaleBattle = 100,
    moveEverything, ///< forces to a border
    moveTroops,
    raidTroops,
    raidIndustry,
    raidCivilians,
    raidWarheads,
    bringEverythingBack,
    artilleryBarrage,
    helicopterAttack,
    navalAttack,
    harbourRaid,
    raidMissiles,
    cyberAttack,
    attackRebels = 120,
    submarineRaid,
    blockade,
    falseFlagRaid,
    move10, ///< so many percent of the forces to a border
    move25,
    move50,
    move75,
    move90,
    seaInvasion, ///< and every battle that follows
    hurricane,
    endSeaInvasion,
    bringBack10,
    bringBack25,
    bringBack50,
    bringBack75,
    bringBackFromEveryBorder,
    droneAttack = 140,
};
/// Of armies, at a border or a coast.
constexpr bool isBattle(int operation) { return operation == fullScaleBattle || operation == seaInvasion; }
} // namespace operation

/// The three windows of the war room, one for each kind of operation: windowType.
namespace warWindow {
enum Number { attacks = 1, missiles, movements };
}

/// What a spy is sent for.
namespace mission {
enum Number {
    spyOnForces = 1,
    spyOnEconomy,
    spyOnTechnology,
    bombAirBase,
    sabotageWarheads,
    wreckEconomy,
    stealMoney,
    causeDissension,
    frameCountry,
    sabotageMissiles,
    killLeader,
    encourageRevolution,
    stirUpRebels,
    launchSatellite,
    droneFlight,
    rigElections,
    infiltrateRebels,
    cyberAttackResearch,
};
}

/// What came of an espionage mission: SpyOPData of the spy news.
namespace spyResult {
enum Number {
    forcesSeen = 1,
    forcesUnseen,
    economySeen,
    economyUnseen,
    technologySeen, ///< of weapons
    technologyUnseen,
    airBaseBombed,
    airBaseIntact,
    warheadsSabotaged,
    warheadsIntact,
    economyWrecked,
    economyIntact,
    moneyStolen,
    moneySafe,
    dissensionCaused,
    noDissension,
    countryFramed,
    nobodyFramed,
    missilesSabotaged,
    missilesIntact,
    leaderKilled,
    leaderAlive,
    photosTaken,
    noPhotos,
    rebelsStirredUp = 26,
    rebelsCalm,
    bordersSeen = 30,
    droneStopped,
    electionsRigged,
    electionsFair,
    rebelsInfiltrated,
    rebelsOnGuard,
    researchHacked,
    researchIntact,
    revolutionEncouraged = 40,
    revolutionFailed,
    otherTechnologySeen = 50,
};
}

/// What has come of looking for those who sent spies.
namespace investigation {
enum Number { notMade, culpritFound, noTrace, witnessesDisagree, falsePassport, spiesLeft };
}

/// What the United Nations may resolve about a country.
namespace resolution {
enum Number {
    restrictArms = 1,
    lowerRelations,
    makePeace,
    attack,
    sendAid,
    sendSpies,
    banTrade,
    putLeaderOnTrial,
    scrapForbiddenWeapons,
    giveIndependence,
};
}

/// What a row of the economy news tells of.
namespace economyNews {
enum Number { investment = 1, purchase, research };
}

/// What a computer country invests in. The economy news store it, like a research, in EconomyUnitType.
namespace investment {
enum Number {
    none,
    education,
    science,
    industry,
    armyUpkeep,
    welfare,
    banks,
    militaryIndustry,
    agriculture,
    outsidePower,
    blackout, ///< the first of the protections
    gasMasks,
    nuclearShelters,
    bodyguards,
    bankVault,
};
}

/// What a computer country researches.
namespace research {
enum Number {
    none,
    troops,
    tanks,
    artillery,
    antiAir,
    jets,
    helicopters,
    ships,
    submarines,
    ballisticMissiles,
    antiBallisticMissiles,
    espionage,
    counterEspionage,
    nuclearWarheads,
    biologicalWarheads,
    chemicalWarheads,
    APCs,
    robots,
    robotics,
    space,
    energy,
    seaInvasion,
    UAVs,
    aircraftCarriers,
};
}

/// A venture that a country can pay for, one at a time: missionSelected.
namespace worldMission {
enum Number {
    secretCity = 1,
    defenceStation,
    lifeInSpace,
    unitedPeoples,
    fusionPower,
    armsFactory,
    desertFarmland,
    scienceCongress,
    treasureFleet,
    tradeRoads,
    oceanFloor,
    robotFactories,
};
}

/// What a row of the general news tells of, as far as anybody asks: news/general_news.cpp has them all.
namespace generalNews {
enum Number { civiliansJoinedRebels = 1061 };
}

/// What the list of relations is narrowed to: diplomacyTypeShow.
namespace diplomacyList {
enum Filter { everybody, alliancesOfOne, warsOfOne, wars, alliances, neighbours };
}
