#pragma once

/// Lets windows be drawn without a display and a graphics card, for tests and tools. Comes before the application.
void drawWithoutDisplay();
