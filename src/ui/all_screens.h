#pragma once

#include "ui/framework/screens.h"

/// Makes every screen of the program known, and the controls that their pages use.
void addAllScreens(Screens &screens);
