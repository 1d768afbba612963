#pragma once

#include "platform/texts.h"
#include "state/country.h"
#include "state/war_report.h"

#include <span>

/// What armies are made of, in the order in which pages list it.
namespace force {
enum Kind {
    none = -1,
    troops,
    reserves,
    APCs,
    tanks,
    robots,
    artillery,
    antiAir,
    drones,
    helicopters,
    jets,
    ships,
    submarines,
    carriers,
    missiles,
    interceptors,
};
}

struct Force {
    Text name;
    std::string_view picture;
    i64 (*count)(const Country &);
    i64 (*lost)(const Losses &);
};
std::span<const Force> allForces();
const Force &forceOf(int kind);
