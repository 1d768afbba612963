#pragma once

#include <functional>
#include <string>

/// Writes one plain line to the game's log (standard error unless a test listens).
void logLine(const std::string &line);
/// Sends log lines elsewhere; an empty function restores standard error.
void listenToLog(std::function<void(const std::string &)> listener);
