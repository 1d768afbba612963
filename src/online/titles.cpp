#include "online/titles.h"

#include "online/match.h"
#include "platform/texts.h"
#include "state/functions.h"
#include "state/names.h"

#include <iterator>

namespace {

constexpr int nations = 180, otherFlags = 28, whiteFlag = 777;
// clang-format off
constexpr const char *stems[nations] = {
    "afghanistan", "albania", "algeria", "angola", "argentina", "armenia", "australia", "austria", "azerbaijan",
    "bahamas", "bahrain", "bangladesh", "barbados", "belarus", "belgium", "belize", "benin", "bhutan", "bolivia",
    "bosnia_and_herzegovina", "botswana", "brazil", "brunei", "bulgaria", "burkina_faso", "burundi", "cape_verde",
    "cambodia", "cameroon", "canada", "central_african_republic", "chad", "chile", "china", "colombia", "comoros",
    "democratic_republic_of_the_congo", "the_republic_of_the_congo", "costa_rica", "ivory_coast", "croatia", "cuba",
    "cyprus", "czech_republic", "denmark", "djibouti", "dominican_republic", "ecuador", "egypt", "el_salvador",
    "equatorial_guinea", "eritrea", "estonia", "eswatini", "ethiopia", "fiji", "finland", "france", "gabon", "gambia",
    "georgia", "germany", "ghana", "greece", "guatemala", "guinea", "guinea_bissau", "guyana", "haiti", "honduras",
    "hungary", "iceland", "india", "indonesia", "iran", "iraq", "ireland", "israel", "italy", "jamaica", "japan",
    "jordan", "kazakhstan", "kenya", "kosovo", "kuwait", "kyrgyzstan", "laos", "latvia", "lebanon", "lesotho",
    "liberia", "libya", "lithuania", "luxembourg", "madagascar", "malawi", "malaysia", "maldives", "mali", "malta",
    "mauritania", "mauritius", "mexico", "moldova", "mongolia", "montenegro", "morocco", "mozambique", "myanmar",
    "namibia", "nepal", "netherlands", "new_zealand", "nicaragua", "niger", "nigeria", "northkorea", "macedonia",
    "norway", "oman", "pakistan", "palestine", "panama", "papua_new_guinea", "paraguay", "peru", "philippines",
    "poland", "portugal", "qatar", "romania", "russia", "rwanda", "saint_lucia", "samoa", "sao_tome_and_principe",
    "saudiarabia", "senegal", "serbia", "seychelles", "sierra_leone", "singapore", "slovakia", "slovenia",
    "solomon_islands", "somalia", "south_africa", "southkorea", "south_sudan", "spain", "srilanka", "sudan",
    "suriname", "sweden", "switzerland", "syria", "taiwan", "tajikistan", "tanzania", "thailand", "timor", "togo",
    "trinidad_and_tobago", "tunisia", "turkey", "turkmenistan", "uganda", "ukraine", "uae", "united_kingdom", "usa",
    "uruguay", "uzbekistan", "vanuatu", "venezuela", "vietnam", "yemen", "zambia", "zimbabwe",
};
// clang-format on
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
        return textOf(Text::countries_to_conquer) + " " +
               (conquests == countries - 1 ? textOf(Text::all) : std::to_string(conquests));
    if (const int turn = decisionTurn(condition))
        return textOf(Text::months) + " " + std::to_string(turn) +
               (isShort ? "" : " - " + textOf(Text::highest_score_wins));
    return textOf(condition == lastPlayerIn ? Text::last_player_remaining : Text::win_condition);
}

} // namespace

std::string Multiplayer::getSkills(int score)
{
    constexpr Title titles[] = {
        {0, Text::recruit},         {100, Text::cadet},           {250, Text::lieutenant},
        {500, Text::captain},       {750, Text::major},           {1000, Text::colonel},
        {2500, Text::brigadier},    {5000, Text::major_general},  {7500, Text::lieutenant_general},
        {10000, Text::general},     {25000, Text::field_marshal}, {50000, Text::commander_in_chief},
        {0, Text::grand_strategist}};
    return titleOf(titles, score);
}

std::string Multiplayer::getReputation(int reputation)
{
    constexpr Title titles[] = {{-1001, Text::outcast},   {-750, Text::unrated},    {-500, Text::notorious},
                                {-250, Text::distrusted}, {-100, Text::unreliable}, {-1, Text::doubtful},
                                {0, Text::unrated},       {100, Text::fair},        {250, Text::reliable},
                                {500, Text::trusted},     {750, Text::respected},   {1000, Text::honoured},
                                {0, Text::exemplary}};
    return titleOf(titles, reputation);
}

static std::string turnTimes(int times, int turnTime)
{
    constexpr int amounts[] = {0, 5, 10, 15, 20, 30, 45, 60, 3, 6, 12, 24, 2, 3, 4, 5, 6, 7};
    if (turnTime < 1 || turnTime >= static_cast<int>(std::size(amounts)))
        return textOf(Text::turn_time);
    const Text unit = turnTime <= 7 ? Text::minutes : turnTime <= 11 ? Text::hours : Text::days;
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
    case fate::out: return textOf(Text::has_lost);
    case fate::outByServer: return textOf(Text::has_lost) + "*";
    case fate::winner: return textOf(Text::has_won);
    case fate::draw: return textOf(Text::draw);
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
