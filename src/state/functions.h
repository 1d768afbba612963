#pragma once

#include "state/cells.h"

#include <string>
#include <string_view>

/// The nearest number that an int can hold.
int saturated(i64 value);

/// 1379302771 -> "1,379,302,771"
std::string getFormatedAmount(i64 amount);
/// The month of a turn: 1 -> "1/1978", 13 -> "1/1979".
std::string showGameDate(int turnsNumber);

std::string joinedByCommas(const std::vector<std::string> &texts);
/// Splits at every comma and keeps empty pieces.
std::vector<std::string> splitAtCommas(std::string_view text);
/// The whole number that a stored text holds; 0 when it holds none.
int numberIn(std::string_view text);
/// The name under which a picture is loaded.
std::string drawable(std::string_view picture);

// Addresses on the web. The home page (ending in "/") and the host of the instructions are settings; where one is empty
// there is no address.
/// The instructions in that language, or in English.
std::string instructionsPage(std::string_view host, int langID);
/// The link of an invitation, which tells who invites.
std::string buildReferralURL(std::string_view homePage, int uID);
