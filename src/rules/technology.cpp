#include "rules/technology.h"

#include "state/constants.h"
#include "state/functions.h"

using namespace Constants;

TechnologyCosts GetTechnologyCosts(const Country &country)
{
    const i64 science = country.TechScience;
    const i64 crowd = 1 + country.Civilians / 1'000'000'000;
    const i64 unrest = country.Rebels <= 10'000 ? 1 : country.Rebels / 10'000;

    // Every level of science takes a hundredth of the base price off, however many people there are.
    const auto price = [&](i64 base, i64 factor = 1) { return saturated(base * factor - base / 100 * science); };
    const auto protection = [&](i64 base) { return saturated(base - science * (base / 100)); };

    return {
        .Education = price(BasePriceEducation, crowd),
        .Science = price(BasePriceScience),
        .Industry = price(BasePriceIndustry, crowd),
        .ArmyUpkeep = price(BasePriceArmyUpkeep),
        .Welfare = saturated(BasePriceWelfare * unrest * country.TechWelfare),
        .Banks = price(BasePriceBanks, crowd + 1),
        .MilitaryIndustry = price(BasePriceMilitaryIndustry),
        .NuclearWarHead = price(BasePriceAtom),
        .BiologicalWarHead = price(BasePriceBiological),
        .ChemicalWarHead = price(BasePriceChemical),
        .Troops = price(BasePriceTechTroops),
        .Tanks = price(BasePriceTechTanks),
        .AntiAir = price(BasePriceTechAntiAir),
        .Artillery = price(BasePriceTechArtillery),
        .Jets = price(BasePriceTechJets),
        .Helicopters = price(BasePriceTechHelicopters),
        .Ships = price(BasePriceTechShips),
        .Submarines = price(BasePriceTechSubmarines),
        .Ballistic = price(BasePriceTechBallisticMissiles),
        .AntiBallistic = price(BasePriceTechAntiBallisticMissiles),
        .Espionage = price(BasePriceTechEspionage),
        .CounterEspionage = price(BasePriceTechCounterEspionage),
        .Agriculture = price(BasePriceAgriculture, crowd),
        .Energy = price(BasePriceEnergy),
        .Robotics = price(BasePriceRobotics),
        .Space = price(BasePriceSpace),
        .SeaInvasionOption = price(BasePriceSeaInvasionOption),
        .APCs = price(BasePriceTechAPCs),
        .Robots = price(BasePriceTechRobots),
        .UAVs = price(BasePriceTechUAVs),
        .AircraftCarriers = price(BasePriceTechAircraftCarriers),
        .InternationalRelations = price(BasePriceInternationalRelations),
        .Blackout = saturated(BasePriceTechBlackOut * i64(country.Land / TechBlackOutCalcBase) -
                              science * (country.Land / (10 * TechBlackOutCalcBase))),
        .GasMasks = protection(BasePriceTechGasMasks * (country.Civilians / TechGasMasksCalcBase)),
        .NuclearShelters = protection(BasePriceTechNuclearShelter * (country.Civilians / TechNuclearShelterCalcBase)),
        .UzbekGuards = protection(BasePriceTechUzbekGuards * (country.Civilians / TechUzbekGuardsCalcBase)),
        .SafeBank = protection(BasePriceTechSafeBank * (country.Civilians / TechSafeBankCalcBase)),
    };
}
