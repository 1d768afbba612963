#pragma once

#include "state/country.h"

#include <vector>

/// Two countries at one moment, and what each thinks of the other.
struct Standing {
    Country sender, target;
    int relation = 0; ///< of the sender toward the target
    int back = 0;
    int approval = 0; ///< of a president, in percent
};

/// What became of an order toward another country: all that its page shows.
struct DiplomacyReport {
    int action = 0, sender = 0, target = 0;
    Cells<int> values;       ///< those of a row of the relations news: the sentence, scene and sound follow from them
    std::vector<int> others; ///< allies that followed a call, enemies that got peace, countries that were attacked
    std::vector<int> asked;  ///< human enemies, who answer an imposed cease-fire themselves
    int refusal = 0;         ///< a message that stands in place of the page
    Standing before, after;
};
