#include "state/map.h"

#include "platform/texts.h"
#include "state/functions.h"

// Names, pictures and colours. What relation rows tell of countries stands in relation_queries.cpp.

namespace {

using namespace outside;

constexpr int whiteFlag = 777;

struct Power {
    std::string_view word;
    Text name;
};
constexpr Power powers[] = {{"usa", Text::united_states},
                            {"france", Text::france},
                            {"germany", Text::germany},
                            {"united_kingdom", Text::united_kingdom},
                            {"italy", Text::italy}};

/// The outside power that an id names; 10001 to 10005 stand for powers that sell arms.
const Power *powerOf(int id)
{
    if (id > 10000)
        id -= 10000 - firstPower + 1;
    return isPower(id) ? &powers[id - firstPower] : nullptr;
}

} // namespace

namespace Map {

std::string CountryText(int country)
{
    if (isCountry(country))
        return textOf(TextFamily::COUNTYID, country);
    if (const Power *power = powerOf(country))
        return textOf(power->name);
    return textOf(country == blackMarket ? Text::black_market : Text::rebels);
}

std::string CountryTexts(const std::vector<int> &countryIDs)
{
    std::string names;
    for (const int country : countryIDs)
        names += (names.empty() ? "" : ", ") + CountryText(country);
    return names;
}

std::string OwnerCountryText(int ownerCode)
{
    const int owner = ReverseOwnership(ownerCode);
    return isCountry(owner) ? CountryText(owner) : textOf(Text::country_lost);
}

std::string CapitalText(int country) { return isCountry(country) ? textOf(TextFamily::CAPITAL, country) : "???"; }

std::string messageText(int message)
{
    const Text key = numbered(TextFamily::DIPLOMACYMESSAGE, message);
    return textOf(key == noText ? Text::choose_a_message : key);
}

std::string selectedAIAggressiveness(int aggressiveness)
{
    return textOf(TextFamily::sandbox_, aggressiveness >= 1 && aggressiveness <= 6 ? 7 + aggressiveness : 7);
}

std::string selectedAllianceType(int type)
{
    return type == 1 ? textOf(Text::alliance) : type == 2 ? textOf(Text::peace_treaty) : "";
}

std::string CountryImageSprite(int country)
{
    if (isCountry(country))
        return drawable("flag_" + std::string(CountryData(country).word));
    if (const Power *power = country < 10000 ? powerOf(country) : nullptr)
        return drawable("flag_" + std::string(power->word));
    return drawable("flag_" + std::string(country == whiteFlag ? "white" : "unknown"));
}

std::string CountryLeaderImageSprite(int country)
{
    const Power *power = powerOf(country);
    return drawable("leader_" + std::string(power ? power->word : CountryData(country).word));
}

std::string_view CountryBaseColor(int country)
{
    return CountryData(isCountry(country) ? country : ReverseOwnership(country)).colour;
}

} // namespace Map
