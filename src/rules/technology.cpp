#include "rules/technology.h"

#include "state/functions.h"

TechnologyCosts GetTechnologyCosts(const Country &country)
{
    const i64 science = country.TechScience;
    const i64 crowd = 1 + country.Civilians / 1'000'000'000;
    const i64 unrest = country.Rebels <= 10'000 ? 1 : country.Rebels / 10'000;

    // Every level of science takes a hundredth of the base price off, however many people there are.
    const auto price = [&](i64 base, i64 factor = 1) { return saturated(base * factor - base / 100 * science); };

    return {
        .Education = price(1250, crowd),
        .Science = price(1750),
        .Industry = price(625, crowd),
        .ArmyUpkeep = price(2500),
        .Welfare = saturated(75 * unrest * country.TechWelfare),
        .Banks = price(5000, crowd + 1),
        .MilitaryIndustry = price(1000),
        .NuclearWarHead = price(7500),
        .BiologicalWarHead = price(3250),
        .ChemicalWarHead = price(1750),
        .Troops = price(3500),
        .Tanks = price(5200),
        .AntiAir = price(7500),
        .Artillery = price(3250),
        .Jets = price(8500),
        .Helicopters = price(5550),
        .Ships = price(11'500),
        .Submarines = price(13'000),
        .Ballistic = price(3000),
        .AntiBallistic = price(4000),
        .Espionage = price(750),
        .CounterEspionage = price(1250),
        .Agriculture = price(725, crowd),
        .Energy = price(25'000),
        .Robotics = price(3500),
        .Space = price(2750),
        .SeaInvasionOption = price(5000),
        .APCs = price(4750),
        .Robots = price(6750),
        .UAVs = price(1000),
        .AircraftCarriers = price(15'000),
        .InternationalRelations = price(7000),
        .Blackout = price(10 * (country.Land / 10'000)),
        .GasMasks = price(4 * (country.Civilians / 50'000)),
        .NuclearShelters = price(5 * (country.Civilians / 50'000)),
        .UzbekGuards = price(2 * (country.Civilians / 100'000)),
        .SafeBank = price(country.Civilians / 100'000),
    };
}
