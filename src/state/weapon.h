#pragma once

/// What can be bought. Mercenaries come from the black market only.
namespace weapon {
enum Type {
    Special, ///< the one-off item of a supplier
    Mercenaries,
    APCs,
    Tanks,
    Robots,
    Artillery,
    AntiAir,
    Helicopters,
    UAVs,
    Jets,
    Ships,
    Submarines,
    BallisticMissiles,
    AntiBallisticMissiles,
    AircraftCarriers,
    count
};
}
