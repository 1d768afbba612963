#include "ui/hub/popEnterGameMessage.h"

#include "news/news.h"
#include "news/news_lists.h"
#include "news/words.h"
#include "online/titles.h"
#include "rules/borders.h"
#include "rules/economy.h"
#include "rules/game_end.h"
#include "rules/game_modes.h"
#include "rules/offers.h"
#include "rules/player.h"
#include "rules/united_nations.h"
#include "rules/urgent_news.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/rows.h"
#include "ui/framework/offer_answers.h"
#include "ui/news/headline_rows.h"

#include <utility>

void popEnterGameMessage::activated()
{
    const Country own = ownCountry(h);
    story.clear(); // that of last month: also a briefing that only leads on is drawn once
    h.getSandboxInformation();
    refillTreasury(h);
    h.updateMapUI = true;
    if (own.TurnPass == 1)
        h.WarBallisticCID = {};
    findActiveCountries(h);
    static_cast<UnitedNations &>(h) = {}; // what he has chosen in another game
    h.briefingIsDue = true; // after a message or the election, also when the game goes on here after a restart
    if (game.saves.takeFault())
        return openMessage(message::notSaved, name());
    if (isOver(h)) // there is nothing left to prepare for
        return open(To::showGameEnd);
    if (own.Mode == mode::president && h.custom[setting::termLeft] < 1)
        return describe(subject::elections, subject::elections);
    h.briefingIsDue = false;
    story = News::headlines(h);
    std::erase_if(story, [](const Headline &line) { return line.source == Headline::infection; }); // told above it
    isThreatened = !dangerText(currentTexts()).empty();
    Screen::activated();
}

static std::vector<Row> rowsOf(std::vector<std::string> sentences)
{
    std::vector<Row> rows;
    for (std::string &sentence : sentences)
        rows.push_back({.title = std::move(sentence)});
    return rows;
}

void popEnterGameMessage::redraw(const Texts &texts)
{
    const Country own = ownCountry(h);
    const bool isFirstMonth = own.TurnPass == 1;
    icon = selectedGameModeImage(own.Mode);
    title = modeTitle(texts) + (h.severalHumans() ? ": " + Map::CountryText(own.PlayerID) : "");
    closeButton = texts[Text::to_the_map];
    sentences.setRows(rowsOf(isFirstMonth ? std::vector<std::string>() : modeNews(texts)));
    welcome.setRows(rowsOf(isFirstMonth ? introduction(texts) : std::vector<std::string>()));
    situation.setRows(situationRows(texts));
    heading = texts[Text::the_situation_this_month];
    heading.show(!situation.rows().empty());
}

std::string popEnterGameMessage::modeTitle(const Texts &texts) const
{
    const Country own = ownCountry(h);
    if (own.Mode == mode::ufoInvasion && own.TurnPass == 1)
        return texts[Text::ufo_invasion];
    if (own.Mode == mode::scenario && h.gameScenario == customScenario)
        return texts[Text::custom_scenario];
    if (own.Mode == mode::scenario && h.gameScenario > 0)
        return selectedGameScenarioText(h.gameScenario, true);
    const bool hasOwnTitle = own.Mode >= mode::zombies && own.Mode <= mode::spectator;
    return hasOwnTitle ? selectedGameModeText(own.Mode) : texts[Text::briefing];
}

std::string popEnterGameMessage::placesForOrders(const Texts &texts) const
{
    std::string names;
    for (const Text place : {Text::weapons_market, Text::technology, Text::diplomacy, Text::spy_centre, Text::war_room})
        names += (names.empty() ? " " : ", ") + texts[place];
    return texts[Text::open_menu_for_orders] + names + ".";
}

std::string popEnterGameMessage::monthsUntilCure(const Texts &texts) const
{
    const Country own = ownCountry(h);
    const int turnsLeft = totalTurnUntilFindCure(own.Difficulty) - own.TurnPass;
    return filled(texts[Text::months_until_cure], {{"turnsLeft", std::to_string(turnsLeft)}});
}

static std::vector<int> zombieCountries(const Vantor_Handler &h)
{
    std::vector<int> taken;
    for (int country = 1; country <= countries; ++country)
        if (checkZombie(h, country))
            taken.push_back(country);
    return taken;
}

std::vector<std::string> popEnterGameMessage::introduction(const Texts &texts) const
{
    const std::string openMenu = placesForOrders(texts), &passMonth = texts[Text::pass_month_when_ready];
    switch (ownCountry(h).Mode) {
    case mode::zombies:
        return {filled(texts[Text::zombies_took_country], {{"countryName", Map::CountryTexts(zombieCountries(h))}}),
                monthsUntilCure(texts),
                texts[Text::infection_can_spread],
                texts[Text::world_without_cure],
                openMenu,
                passMonth};
    case mode::ufoInvasion:
        return {filled(texts[Text::invaders_landed], {{"countryName", Map::CountryText(h.ufoCountryID)}}) + " " +
                    texts[Text::civilians] + ": " + invadersLeft() + ".",
                texts[Text::all_at_war_with_invaders], texts[Text::how_invasion_ends], openMenu, passMonth};
    case mode::armsTrade:
        return {texts[Text::countries_trade_weapons],
                texts[Text::where_to_buy_weapons],
                texts[Text::buy_once_a_month] + " " + texts[Text::how_much_countries_sell],
                texts[Text::no_sales_at_war],
                filled(texts[Text::income_falls_at_war], {{"reductionInCaseOfWar", std::to_string(lossAtWar)}}),
                texts[Text::win_weapons_trade_alone],
                openMenu,
                passMonth};
    case mode::president:
        return {texts[Text::about_being_president],
                texts[Text::about_approval],
                howToWin(texts),
                texts[Text::how_you_lose],
                openMenu,
                passMonth};
    case mode::spectator:
        return {texts[Text::computer_leads_all],    texts[Text::news_show_what_happens],
                texts[Text::spectators_difficulty], texts[Text::scenario_drawn_by_lot],
                texts[Text::ends_with_one_country], passMonth};
    case mode::equalCountries:
        return {texts[Text::you_take_office],
                howToWin(texts),
                texts[Text::how_you_lose],
                texts[Text::same_start_for_all] + " " + texts[Text::same_start_figures],
                openMenu,
                passMonth};
    case mode::sandbox:
        return {texts[Text::you_take_office], howToWin(texts), texts[Text::how_you_lose],
                chosenRules(texts),           openMenu,        passMonth};
    default: return {texts[Text::you_take_office], howToWin(texts), texts[Text::how_you_lose], openMenu, passMonth};
    }
}

std::string popEnterGameMessage::howToWin(const Texts &texts) const
{
    if (h.typeOfGamePlaying == gameKind::online)
        return texts[Text::win_condition] + ": " + Multiplayer::selectedWinConditions(h.onlineWorld.worldWinConditions);
    return texts[Text::how_you_win] + (h.gameScenario == disarmament ? " " + texts[Text::about_disarmament] : "");
}

std::string popEnterGameMessage::chosenRules(const Texts &texts) const
{
    const int money = h.custom[setting::unlimitedMoney];
    const auto isRemoved = [this](int part) { return h.custom[part] == setting::removed; };
    const std::pair<Text, Text> rules[] = {
        {Text::unlimited_money, money == 0   ? Text::none
                                : money == 1 ? Text::every_country
                                             : Text::human_players_only},
        {Text::warheads_of_all_kinds, isRemoved(setting::massDestruction) ? Text::banned : Text::allowed},
        {Text::united_nations, isRemoved(setting::unitedNations) ? Text::switched_off : Text::switched_on}};
    std::string lines;
    for (const auto &[name, rule] : rules)
        lines += (lines.empty() ? "" : "\n") + texts[name] + ": " + texts[rule];
    return lines;
}

std::string popEnterGameMessage::invadersLeft() const
{
    return getFormatedAmount(countryOf(h, h.ufoCountryID).Civilians);
}

std::vector<std::string> popEnterGameMessage::modeNews(const Texts &texts)
{
    const Country own = ownCountry(h);
    if (own.Mode == mode::zombies)
        return zombieNews(texts);
    if (own.Mode == mode::ufoInvasion)
        return {filled(texts[Text::where_invaders_landed],
                       {{"countryName", Map::CountryText(h.ufoCountryID)}, {"number", invadersLeft()}})};
    if (const std::string fallen = fallenText(h, own.PlayerID); !fallen.empty())
        return {Map::CountryText(own.PlayerID) + ": " + fallen};
    if (own.Mode != mode::president)
        return {};
    return {
        filled(texts[Text::chance_of_election],
               {{"chancesToWinElection", std::to_string(h.custom[setting::approval])}}),
        filled(texts[Text::months_until_election], {{"termTurnsLeft", std::to_string(h.custom[setting::termLeft])}})};
}

std::vector<std::string> popEnterGameMessage::zombieNews(const Texts &texts)
{
    std::vector<std::string> news;
    if (const int country = std::exchange(h.newlyInfectedCountryID, 0); country > 0)
        news.push_back(filled(texts[Text::newly_infected], {{"countryName", Map::CountryText(country)}}));
    constexpr int fewCountries = 5;
    if (std::ranges::count(h.CheckActivePlayer, 1) <= fewCountries) // years ago the first page said so
        news.push_back(texts[Text::world_without_cure]);
    const std::vector<int> taken = zombieCountries(h);
    if (taken.empty()) {
        news.push_back(texts[Text::no_zombies_left]);
        news.push_back(texts[Text::infection_can_return]);
        return news;
    }
    news.push_back(monthsUntilCure(texts));
    news.push_back(filled(texts[Text::zombie_countries], {{"countryList", Map::CountryTexts(taken)}}));
    return news;
}

std::vector<Row> popEnterGameMessage::situationRows(const Texts &texts)
{
    std::vector<Row> rows;
    for (const Headline &headline : story)
        rows.push_back(storyRow(texts, headline));
    std::ranges::move(figureRows(texts), std::back_inserter(rows));
    const auto wars = std::ranges::find(rows, texts[Text::at_war], &Row::title);
    if (isThreatened && wars != rows.end())
        std::rotate(rows.begin(), wars, wars + 1);
    return rows;
}

/// An offer is answered here. It says so afterwards.
Row popEnterGameMessage::storyRow(const Texts &texts, const Headline &headline)
{
    const int player = ownCountry(h).PlayerID;
    Row row = headlineRow(texts, headline);
    const TblRelationsNews *news =
        headline.source == Headline::relations ? h.db.getRelationsNewsID(headline.id) : nullptr;
    if (news)
        row.title = News::GetDiplomacyNews(*news, player);
    if (news && whyNot(h, OfferAnswer{player, headline.id}) == message::none) {
        addAnswers(row, game, *news, [this] {
            h.updateMapUI = true; // an enemy may be none any more
            renewSubjects();
            situation.setRows(situationRows(currentTexts()));
        });
        row.buttons[0].role = Role::Text; // whoever presses Enter through the month agrees to nothing
    } else {
        row.press = [this, headline] {
            forgetChoices();
            h.briefingIsDue = headline.source == Headline::openVote; // who votes hasn't read the rest
            open(reportOn(game, headline));
        };
    }
    return row;
}

void popEnterGameMessage::renewSubjects()
{
    const std::vector<Headline> now = News::headlines(h);
    for (Headline &line : story) {
        const auto same = std::ranges::find_if(now, [&line](const Headline &other) {
            return other.source == line.source && other.id == line.id && other.text == line.text;
        });
        line.subject = same == now.end() ? "" : same->subject;
    }
}

std::string popEnterGameMessage::dangerText(const Texts &texts) const
{
    const Country own = ownCountry(h);
    const std::vector<int> enemies = overwhelmingEnemies(h, own.PlayerID);
    const bool isSafe = enemies.empty() || own.Mode == mode::spectator;
    return isSafe ? "" : filled(texts[Text::far_stronger], {{"countryList", Map::CountryTexts(enemies)}});
}

std::vector<Row> popEnterGameMessage::figureRows(const Texts &texts)
{
    const Country own = ownCountry(h);
    const int player = own.PlayerID;
    const bool isWatched = own.Mode == mode::spectator; // where orders are given he has no business
    const Cells<int> relations = fallenText(h, player).empty() ? relationsOf(h, player) : Cells<int>();
    const auto missions = std::ranges::count(News::spyList(h), false, &GameNewsSpyData::isOld);
    const auto attacks = std::ranges::count_if(
        News::warList(h), [](const GameNewsWarData &news) { return news.isAttack && !news.isOld; });
    const struct {
        Text name;
        const char *picture;
        int count;
        To list;
        bool isBad = false;
    } figures[] = {
        {Text::alliances, "relations_alliance", Map::CountriesAllies(relations),
         isWatched ? To::showGameNewsRelations : To::showGameDiplomacy},
        {Text::at_war, "relations_war", Map::CountriesAtWar(relations),
         isWatched ? To::showGameNewsWar : To::showGameWarRoom, true},
        {Text::diplomatic_news_for_you, "icon_diplomacy", static_cast<int>(newsFor(h, player).size()),
         To::showGameNewsRelations},
        {Text::news_from_your_country, "news_general", h.db.checkGeneralNews(player), To::showGameNewsGeneral},
        {Text::espionage_missions_against_you, "icon_spy", static_cast<int>(missions), To::showGameNewsSpy, true},
        {Text::attacks_on_your_country, "icon_war", static_cast<int>(attacks), To::showGameNewsWar, true},
    };
    std::vector<Row> rows;
    for (const auto &[name, picture, count, list, isBad] : figures) {
        if (count == 0 && own.TurnPass == 1)
            continue; // the introduction takes the room
        const Role role = count == 0 ? Role::Caption : isBad ? Role::Danger : Role::Text;
        Row row{.title = texts[name],
                .pictures = {{.picture = picture}},
                .cells = {{.value = std::to_string(count), .role = role}}};
        if (count > 0)
            row.press = [this, target = list] { leadTo(target); };
        if (name == Text::at_war)
            row.detail = dangerText(texts);
        row.detailRole = Role::Danger;
        rows.push_back(std::move(row));
    }
    return rows;
}

void popEnterGameMessage::leadTo(To target)
{
    forgetChoices();
    open(target);
}

void popEnterGameMessage::forgetChoices()
{
    StopSound();
    h.selectedRegionDone = region::everywhere;
    h.DCountryID = h.targetCountry = h.selectedMission = h.selectedQuantity = 0;
    h.diplomacyCountryID = ownCountry(h).PlayerID;
    h.diplomacyTypeShow = diplomacyList::alliances;
    h.windowType = warWindow::attacks;
}
