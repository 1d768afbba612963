#pragma once

#include "state/vantor_handler.h"

/// The scenario that is being edited as one text, the way a slot keeps it: 312 values with commas between them.
std::string scenarioRecord(Vantor_Handler &h);
/// Replaces the scenario by the one that a text tells of. Any text will do: what is missing or makes no sense is left
/// out.
void readScenarioRecord(Vantor_Handler &h, std::string_view record);
