#pragma once

#include "platform/texts.h"
#include "state/map.h"
#include "state/messages.h"

#include <vector>

/// What players can say to each other, on one device and online: sentences that the game has in every language. Those
/// from 1000 on are about a country, which stands behind them.
namespace readyMessages {

constexpr int firstAboutCountry = 1000;

inline std::vector<int> all()
{
    std::vector<int> numbers;
    for (int message = 1; message <= 61; ++message)
        numbers.push_back(message);
    for (int message = firstAboutCountry; message <= 7000; message += 1000)
        numbers.push_back(message);
    return numbers;
}

/// As its reader sees it; country 0 is still to be chosen.
inline std::string say(int message, int country)
{
    return filled(Map::messageText(message), {{"countryName", country < 1 ? "…" : Map::CountryText(country)}});
}

/// The message to the player that says what is missing before this one can be sent.
constexpr int whyNot(int message, int country)
{
    if (message < 1)
        return message::chooseMessageText;
    return message >= firstAboutCountry && country < 1 ? message::chooseCountryForMessage : message::none;
}

} // namespace readyMessages
