#include "online/titles.h"

#include "online/match.h"
#include "platform/texts.h"
#include "state/functions.h"
#include "state/names.h"

#include <iterator>

namespace {

constexpr int nations = 180, otherFlags = 28, whiteFlag = 777;
constexpr const char *stems[nations] = {
    "afghanistan",
    "albania",
    "algeria",
    "angola",
    "argentina",
    "armenia",
    "australia",
    "austria",
    "azerbaijan",
    "bahamas",
    "bahrain",
    "bangladesh",
    "barbados",
    "belarus",
    "belgium",
    "belize",
    "benin",
    "bhutan",
    "bolivia",
    "bosnia_and_herzegovina",
    "botswana",
    "brazil",
    "brunei",
    "bulgaria",
    "burkina_faso",
    "burundi",
    "cape_verde",
    "cambodia",
    "cameroon",
    "canada",
    "central_african_republic",
    "chad",
    "chile",
    "china",
    "colombia",
    "comoros",
    "democratic_republic_of_the_congo",
    "the_republic_of_the_congo",
    "costa_rica",
    "ivory_coast",
    "croatia",
    "cuba",
    "cyprus",
    "czech_republic",
    "denmark",
    "djibouti",
    "dominican_republic",
    "ecuador",
    "egypt",
    "el_salvador",
    "equatorial_guinea",
    "eritrea",
    "estonia",
    "eswatini",
    "ethiopia",
    "fiji",
    "finland",
    "france",
    "gabon",
    "gambia",
    "georgia",
    "germany",
    "ghana",
    "greece",
    "guatemala",
    "guinea",
    "guinea_bissau",
    "guyana",
    "haiti",
    "honduras",
    "hungary",
    "iceland",
    "india",
    "indonesia",
    "iran",
    "iraq",
    "ireland",
    "israel",
    "italy",
    "jamaica",
    "japan",
    "jordan",
    "kazakhstan",
    "kenya",
    "kosovo",
    "kuwait",
    "kyrgyzstan",
    "laos",
    "latvia",
    "lebanon",
    "lesotho",
    "liberia",
    "libya",
    "lithuania",
    "luxembourg",
    "madagascar",
    "malawi",
    "malaysia",
    "maldives",
    "mali",
    "malta",
    "mauritania",
    "mauritius",
    "mexico",
    "moldova",
    "mongolia",
    "montenegro",
    "morocco",
    "mozambique",
    "myanmar",
    "namibia",
    "nepal",
    "netherlands",
    "new_zealand",
    "nicaragua",
    "niger",
    "nigeria",
    "northkorea",
    "macedonia",
    "norway",
    "oman",
    "pakistan",
    "palestine",
    "panama",
    "papua_new_guinea",
    "paraguay",
    "peru",
    "philippines",
    "poland",
    "portugal",
    "qatar",
    "romania",
    "russia",
    "rwanda",
    "saint_lucia",
    "samoa",
    "sao_tome_and_principe",
    "saudiarabia",
    "senegal",
    "serbia",
    "seychelles",
    "sierra_leone",
    "singapore",
    "slovakia",
    "slovenia",
    "solomon_islands",
    "somalia",
    "south_africa",
    "southkorea",
    "south_sudan",
    "spain",
    "srilanka",
    "sudan",
    "suriname",
    "sweden",
    "switzerland",
    "syria",
    "taiwan",
    "tajikistan",
    "tanzania",
    "thailand",
    "timor",
    "togo",
    "trinidad_and_tobago",
    "tunisia",
    "turkey",
    "turkmenistan",
    "uganda",
    "ukraine",
    "uae",
    "united_kingdom",
    "usa",
    "uruguay",
    "uzbekistan",
    "vanuatu",
    "venezuela",
    "vietnam",
    "yemen",
    "zambia",
    "zimbabwe",
};
bool isNation(int home) { return home >= 1 && home <= nations; }
bool isOtherFlag(int home) { return home > nations && home <= nations + otherFlags; }

/// The first title whose limit the value doesn't exceed.
struct Title {
    int upTo;
    Text name;
};
template <std::size_t Count> std::string titleOf(const Title (&titles)[Count], int value)
{
    for (const Title &title : titles)
        if (value <= title.upTo)
            return textOf(title.name);
    return textOf(titles[Count - 1].name);
}

std::string winCondition(int condition, bool isShort)
{
    using namespace Multiplayer;
    if (const int conquests = conquestsToWin(condition))
        return textOf(Text::GAMEUPDATE1285) + " " +
               (conquests == countries - 1 ? textOf(Text::MULTIPL199) : std::to_string(conquests));
    if (const int turn = decisionTurn(condition))
        return textOf(Text::GAMEUPDATE1287) + " " + std::to_string(turn) +
               (isShort ? "" : " - " + textOf(Text::GAMEUPDATE1288));
    return textOf(condition == 12 ? Text::GAMEUPDATE1289 : Text::GAMEUPDATE1284);
}

} // namespace

std::string Multiplayer::getSkills(int score)
{
    constexpr Title titles[] = {{0, Text::worldscore1},      {100, Text::worldscore2},    {250, Text::worldscore3},
                                {500, Text::worldscore4},    {750, Text::worldscore5},    {1000, Text::worldscore6},
                                {2500, Text::worldscore7},   {5000, Text::worldscore8},   {7500, Text::worldscore9},
                                {10000, Text::worldscore10}, {25000, Text::worldscore11}, {50000, Text::worldscore12},
                                {0, Text::worldscore13}};
    return titleOf(titles, score);
}

std::string Multiplayer::getReputation(int reputation)
{
    constexpr Title titles[] = {
        {-1001, Text::GAMEUPDATE1339}, {-750, Text::GAMEUPDATE1340}, {-500, Text::GAMEUPDATE1338},
        {-250, Text::GAMEUPDATE1337},  {-100, Text::GAMEUPDATE1336}, {-1, Text::GAMEUPDATE1335},
        {0, Text::GAMEUPDATE1340},     {100, Text::GAMEUPDATE1341},  {250, Text::GAMEUPDATE1342},
        {500, Text::GAMEUPDATE1343},   {750, Text::GAMEUPDATE1344},  {1000, Text::GAMEUPDATE1345},
        {0, Text::GAMEUPDATE1346}};
    return titleOf(titles, reputation);
}

static std::string turnTimes(int times, int turnTime)
{
    constexpr int amounts[] = {0, 5, 10, 15, 20, 30, 45, 60, 3, 6, 12, 24, 2, 3, 4, 5, 6, 7};
    if (turnTime < 1 || turnTime >= static_cast<int>(std::size(amounts)))
        return textOf(Text::MULTIPL11);
    const Text unit = turnTime <= 7 ? Text::MULTIPL29 : turnTime <= 11 ? Text::MULTIPL31 : Text::MULTIPL33;
    return std::to_string(times * amounts[turnTime]) + " " + textOf(unit);
}

std::string Multiplayer::selectedTurnTime(int turnTime) { return turnTimes(1, turnTime); }
std::string Multiplayer::longestTurn(int turnTime) { return turnTimes(3, turnTime); }

std::string Multiplayer::clockText(std::chrono::seconds time)
{
    const auto twoDigits = [](auto number) { return (number < 10 ? "0" : "") + std::to_string(number); };
    const auto seconds = time.count();
    return twoDigits(seconds / 3600) + ":" + twoDigits(seconds / 60 % 60) + ":" + twoDigits(seconds % 60);
}

std::string Multiplayer::selectedWinConditions(int winConditions) { return winCondition(winConditions, false); }
std::string Multiplayer::selectedWinConditionsMin(int winConditions) { return winCondition(winConditions, true); }

std::string Multiplayer::getFinalGameStatusText(int status)
{
    switch (status) {
    case fate::out: return textOf(Text::GAMEUPDATE1396);
    case fate::outByServer: return textOf(Text::GAMEUPDATE1396) + "*";
    case fate::winner: return textOf(Text::GAMEUPDATE1395);
    case fate::draw: return textOf(Text::GAMEUPDATE1397);
    default: return textOf(Text::player_is_active);
    }
}

std::string Multiplayer::CountryTextOnline(int home)
{
    return isNation(home) ? textOf(TextFamily::COUNTYIDONLINE, home) : "";
}

std::string Multiplayer::CountryFlagImageOnline(int home)
{
    if (isNation(home))
        return drawable(std::string("flag_") + stems[home - 1]);
    if (isOtherFlag(home))
        return drawable("multi_flag" + std::to_string(home - nations));
    return drawable(home == whiteFlag ? "flag_white" : "flag_unknown");
}

std::string Multiplayer::CountryLeaderImageOnline(int home)
{
    if (isNation(home))
        return drawable(std::string("leader_") + stems[home - 1]);
    return drawable(isOtherFlag(home) ? "multi_leader_" + std::to_string(home - nations) : "leader_unknown");
}
