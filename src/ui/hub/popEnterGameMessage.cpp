#include "ui/hub/popEnterGameMessage.h"

#include "rules/game_modes.h"
#include "state/map.h"

#include <utility>

void popEnterGameMessage::activated()
{
    h.getPlayingCountryData();
    h.getPlayerRelationDataX(h.X.PlayerID);
    if (h.X.Mode == mode::zombies)
        h.getZombiesData();
    else
        h.zombies.ID = {};
    h.getSandboxInformation();
    refillUnlimitedMoney();
    h.updateMapUI = true;
    if (h.X.Mode == mode::president && h.custom[13] < 1)
        holdElections();
    findActivePlayers();
    updateScreenLanguage();
}

void popEnterGameMessage::refillUnlimitedMoney()
{
    if (h.custom[7] <= 0)
        return;
    h.X.Money = 999'999'999;
    h.updatePlayerCountryDataX();
}

void popEnterGameMessage::holdElections()
{
    h.optionInformationScreen = h.optionInformationType = 1001;
    open(To::popActionInformation);
}

void popEnterGameMessage::findActivePlayers()
{
    if (h.X.TurnPass == 1)
        h.WarBallisticCID = {};
    h.CheckActivePlayer = {};
    for (int country = 1; country <= countries; ++country) {
        h.getPlayingCountryDataT(country);
        h.getPlayerRelationDataT(country);
        h.CheckActivePlayer[country] = h.relationsT.ID[country] == 100 && h.T.Civilians >= 1;
    }
}

void popEnterGameMessage::redraw(const Texts &texts)
{
    menuIcon = selectedGameModeImage(h.X.Mode);
    popTitle = title(texts);
    closeButton = texts[Text::close];

    const bool isFirstMonth = h.X.TurnPass == 1;
    std::vector<Row> rows;
    for (std::string &sentence : isFirstMonth ? introduction(texts) : modeNews(texts))
        rows.push_back({.title = std::move(sentence)});
    if (!isFirstMonth)
        for (Row &row : situation(texts))
            rows.push_back(std::move(row));
    optionTextInfo.setRows(std::move(rows));
}

std::string popEnterGameMessage::title(const Texts &texts) const
{
    if (h.X.Mode == mode::ufoInvasion && h.X.TurnPass == 1)
        return texts[Text::GAMEUPDATE1978];
    const bool hasOwnTitle = h.X.Mode >= mode::zombies && h.X.Mode <= mode::spectator;
    return hasOwnTitle ? selectedGameModeText(h.X.Mode) : texts[Text::MAINPAGE100];
}

std::vector<std::string> popEnterGameMessage::introduction(const Texts &texts) const
{
    const std::string &openMenu = texts[Text::game_instructions481], &passMonth = texts[Text::game_instructions482];
    switch (h.X.Mode) {
    case mode::zombies:
        return {filled(texts[Text::GAMEUPDATE2010], {{"countryName", h.zombiesCountries}}),
                texts[Text::new_update29] + " " + std::to_string(totalTurnUntilFindCure(h.X.Difficulty)) + " " +
                    texts[Text::MULTIPL138] + " " + texts[Text::new_update30],
                texts[Text::new_update31], openMenu, passMonth};
    case mode::ufoInvasion:
        return {filled(texts[Text::GAMEUPDATE2028], {{"countryName", Map::CountryText(h.ufoCountryID)}}),
                texts[Text::GAMEUPDATE2029], texts[Text::GAMEUPDATE2030], openMenu, passMonth};
    case mode::armsTrade:
        return {texts[Text::GAMEUPDATE2036],
                texts[Text::GAMEUPDATE2037],
                texts[Text::GAMEUPDATE2038],
                texts[Text::GAMEUPDATE2039],
                filled(texts[Text::GAMEUPDATE2040], {{"reductionInCaseOfWar", "20"}}),
                texts[Text::GAMEUPDATE2041],
                openMenu,
                passMonth};
    case mode::president: return {texts[Text::GAMEUPDATE2044], texts[Text::GAMEUPDATE2045], openMenu, passMonth};
    case mode::spectator:
        return {texts[Text::GAMEUPDATE2022], texts[Text::GAMEUPDATE2023], texts[Text::GAMEUPDATE2024],
                texts[Text::GAMEUPDATE2025], texts[Text::GAMEUPDATE2026], passMonth};
    default:
        return {texts[Text::game_instructions477], texts[Text::MAINPAGE102], texts[Text::MAINPAGE103], openMenu,
                passMonth};
    }
}

std::vector<std::string> popEnterGameMessage::modeNews(const Texts &texts)
{
    if (h.X.Mode == mode::zombies)
        return zombieNews(texts);
    if (h.X.Mode != mode::president)
        return {};
    return {filled(texts[Text::GAMEUPDATE2047], {{"chancesToWinElection", std::to_string(h.custom[12])}}),
            filled(texts[Text::GAMEUPDATE2050], {{"termTurnsLeft", std::to_string(h.custom[13])}})};
}

std::vector<std::string> popEnterGameMessage::zombieNews(const Texts &texts)
{
    std::vector<std::string> news;
    if (const int country = std::exchange(h.newlyInfectedCountryID, 0); country > 0)
        news.push_back(filled(texts[Text::GAMEUPDATE2011], {{"countryName", Map::CountryText(country)}}));
    if (h.totalZombiesCountries < 1) {
        news.push_back(texts[Text::new_update32]);
        news.push_back(texts[Text::new_update33]);
        return news;
    }
    const int turnsLeft = totalTurnUntilFindCure(h.X.Difficulty) - h.X.TurnPass;
    news.push_back(filled(texts[Text::GAMEUPDATE2012], {{"turnsLeft", std::to_string(turnsLeft)}}));
    news.push_back(filled(texts[Text::GAMEUPDATE2013], {{"countryList", h.zombiesCountries}}));
    return news;
}

std::vector<Row> popEnterGameMessage::situation(const Texts &texts)
{
    const int player = h.X.PlayerID;
    const std::pair<Text, int> figures[] = {
        {Text::MULTIPL16, Map::CountriesAllies(h.relationsX.Data)},
        {Text::GAMEDETX153, Map::CountriesAtWar(h.relationsX.Data)},
        {Text::united_nations_70, h.db.checkPlayerRelationsNews(player)},
        {Text::multiplayer518, h.db.checkGeneralNews(player)},
        {Text::united_nations_71, h.db.checkSpyNews(player)},
        {Text::united_nations_72, h.db.countWarNewsPlayer(player)},
    };
    std::vector<Row> rows{{.title = texts[Text::united_nations_74], .titleRole = Role::Caption}};
    for (const auto &[label, count] : figures)
        rows.push_back({.title = texts[label], .detail = std::to_string(count), .detailRole = Role::Text});

    const bool mayVote = h.X.Mode != mode::spectator && h.custom[9] != 2;
    if (mayVote && h.db.checkUNResolutionsIfVote() >= 1)
        rows.push_back({.title = texts[Text::united_nations_69], .titleRole = Role::Next});
    return rows;
}
