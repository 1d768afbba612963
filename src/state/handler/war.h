#pragma once

/// The war operation that a player chooses.
struct WarOperation {
    int selectedMission = 0, targetCountry = 0, selectedQuantity = 0;
    bool resendAttack = false; ///< the war room shall carry out selectedMission as soon as it opens
};
