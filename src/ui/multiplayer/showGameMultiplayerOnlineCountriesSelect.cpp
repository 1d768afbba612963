#include "ui/multiplayer/showGameMultiplayerOnlineCountriesSelect.h"

#include "online/match.h"
#include "turn/new_game.h"
#include "ui/multiplayer/load_match.h"
#include "ui/multiplayer/one_line.h"
#include "ui/multiplayer/world_facts.h"

#include <utility>

static constexpr int mostReloads = 11;
static constexpr double betweenTouches = 30;

void showGameMultiplayerOnlineCountriesSelect::activated()
{
    const bool comesFromList = opener == To::showGameMultiplayerOnlineWorldsLobby;
    if (comesFromList || opener == To::showGameMultiplayerOnlineCreateWorld) {
        reloads = 0;
        touchReloads = comesFromList;
        untilTouch = betweenTouches;
        hasRepeatedChoice = false;
    }
    h.typeOfGamePlaying = gameKind::online;
    Q_EMIT fastScrollUp();
    PlaySound("waitsound2.ogg", true);
    takeWorld();
    const int slot = ownSlot();
    if (std::exchange(h.checkCountrySelect, false) && slot > 0 && h.countrySelect[slot] == 0)
        askServer(selectCountry(h.selectedCountryDone));
}

void showGameMultiplayerOnlineCountriesSelect::check()
{
    if (!touchReloads || reloads >= mostReloads || h.onlineWorld.playersJoined == h.onlineWorld.playersTotal)
        return;
    if (untilTouch > 0)
        untilTouch -= frames.frameTime();
    else if (frames.keys.isPressed(Key::Touch)) {
        untilTouch = betweenTouches;
        reloadWorldData();
    }
}

int showGameMultiplayerOnlineCountriesSelect::ownSlot() const
{
    return Multiplayer::slotOfPlayer(h.onlineWorld, h.uID);
}

void showGameMultiplayerOnlineCountriesSelect::redraw(const Texts &texts)
{
    title = texts[Text::online] + ": " + texts[Text::the_countries];
    const bool isReady = Multiplayer::checkIfAllSelectedCountries(h.onlineWorld);
    const int creator = Multiplayer::slotOfPlayer(h.onlineWorld, h.onlineWorld.creatorUID);
    subtitle = isReady && creator >= 1 && !isCreator()
                   ? filled(texts[Text::waiting_for], {{"nickname", h.onlineWorld.slots[creator].nickname}})
                   : texts[Text::start_once_all_have_countries];
    back = texts[Text::online];
    reload = texts[Text::reload];
    reload.enable(reloads < mostReloads);
    worldOptions = texts[isCreator() ? Text::delete_it : Text::give_up_your_place];
    worldOptions.setRole(Role::Danger);
    startGame = texts[Text::start_game];
    startGame.setRole(Role::Next);
    startGame.show(isCreator() && isReady);

    worldData.setRows(worldFacts(h.onlineWorld, {{Text::world, h.onlineWorld.worldID},
                                                 {Text::players, h.onlineWorld.playersTotal},
                                                 {Text::joined, h.onlineWorld.playersJoined}}));

    std::vector<Row> rows;
    for (int slot = 1; slot <= std::max(2, h.onlineWorld.playersTotal); ++slot)
        rows.push_back(rowOf(slot, texts));
    players.setRows(std::move(rows));
}

Row showGameMultiplayerOnlineCountriesSelect::rowOf(int slot, const Texts &texts)
{
    const HistorySlot &player = h.onlineWorld.slots[slot];
    if (player.playerID < 1)
        return {
            .title = texts[Text::player_awaited], .pictures = {{.picture = "icon_orangedot"}, {}}, .enabled = false};
    const bool isOwn = slot == ownSlot(), isReady = player.countrySelect >= 1;
    Row row{.title = isReady ? Map::CountryText(player.countrySelect) : texts[Text::no_country_yet],
            .detail = texts[isReady ? Text::ready : Text::not_ready],
            .pictures = {{.picture = "m_land"},
                         {.text = player.nickname,
                          .picture = Multiplayer::CountryFlagImageOnline(player.playerFromCountry),
                          .spoken = oneLine({texts[Text::nickname] + ": " + player.nickname,
                                             Multiplayer::CountryTextOnline(player.playerFromCountry)})}},
            .detailRole = isReady ? Role::Good : Role::Caption,
            .marked = isOwn};
    if (isReady)
        row.pictures[0] = leaderOf(player.countrySelect);
    if (!isOwn)
        row.pictures[1].press = [this, slot] { checkPlayerInformation(slot); };
    if (isOwn && !isReady)
        row.buttons = {{.text = texts[Text::choose],
                        .press = [this, slot] { loadMenuSelectCountry(slot); },
                        .spoken = texts[Text::choose_a_country],
                        .role = Role::Next}};
    else if (!isOwn && isCreator())
        row.buttons = {{.picture = "icon_multiplayer_remove",
                        .press = [this, id = player.playerID] { askServer(kickPlayer(id)); },
                        .spoken = texts[Text::remove_player] + ": " + player.nickname}};
    return row;
}

void showGameMultiplayerOnlineCountriesSelect::loadMenuSelectCountry(int slot)
{
    h.playerIDSelect = slot;
    h.checkCountrySelect = touchReloads = false;
    leaveFor(To::menuSelectCountry);
}

void showGameMultiplayerOnlineCountriesSelect::checkPlayerInformation(int slot)
{
    h.card = h.onlineWorld.slots[slot];
    open(To::popMultiplayerCheckPlayerInfo);
}

void showGameMultiplayerOnlineCountriesSelect::loadWorldOptions()
{
    touchReloads = false;
    leaveFor(isCreator() ? To::popMultiplayerDeleteWorld : To::popMultiplayerLeaveWorld);
}

void showGameMultiplayerOnlineCountriesSelect::reloadWorldData()
{
    if (reloads >= mostReloads)
        return;
    ++reloads;
    askServer(reloadWorld());
}

Task showGameMultiplayerOnlineCountriesSelect::reloadWorld()
{
    const int answer = co_await game.online.PostGameMultiplayerReloadWorld(h.onlineWorld.worldID);
    takeAnswer(answer);
}

Task showGameMultiplayerOnlineCountriesSelect::watchOthers()
{
    constexpr double betweenLooks = 10;
    int answer = 0;
    while (answer == 0) { // whoever didn't ask isn't told that the server is out of reach
        co_await seconds(betweenLooks);
        answer = co_await game.online.PostGameMultiplayerReloadWorld(h.onlineWorld.worldID);
    }
    takeAnswer(answer);
}

void showGameMultiplayerOnlineCountriesSelect::takeAnswer(int answer)
{
    if (answer <= 1)
        answer == 1 ? takeWorld() : openRefusal(answer);
    else
        openMessage(message::worldGone, To::showGameStartMultiPlayerOnlineScreen);
}

Task showGameMultiplayerOnlineCountriesSelect::selectCountry(int country)
{
    const int answer = co_await game.online.PostGameMultiplayerWorldSelectCountry(h.onlineWorld.worldID, country);
    if (answer > 1)
        askServer(reloadWorld()); // how the world stands now tells why
    else if (answer == 0)
        openRefusal(answer);
    else if (const int slot = ownSlot(); slot > 0 && h.countrySelect[slot] != country)
        openMessage(message::countryTaken, name());
    else
        takeWorld();
}

Task showGameMultiplayerOnlineCountriesSelect::kickPlayer(int playerID)
{
    const int answer = co_await game.online.PostGameMultiplayerWorldKick(h.onlineWorld.worldID, playerID);
    if (answer != 1) {
        openRefusal(answer);
        co_return;
    }
    reloads = 0;
    reloadWorldData();
}

/// Of two players with one country the first keeps it. True when somebody has lost his.
static bool removeDuplicateCountriesSelections(Vantor_Handler &h)
{
    bool hasChanged = false;
    for (int first = 1; first <= h.countrySelect.count; ++first)
        for (int other = first + 1; other <= h.countrySelect.count; ++other)
            if (h.countrySelect[other] >= 1 && h.countrySelect[other] == h.countrySelect[first]) {
                h.countrySelect[other] = h.onlineWorld.slots[other].countrySelect = 0;
                hasChanged = true;
            }
    return hasChanged;
}

void showGameMultiplayerOnlineCountriesSelect::takeWorld()
{
    const bool wasRepaired = removeDuplicateCountriesSelections(h);
    redrawNow();
    if (h.onlineWorld.gameStarted >= 1) // also when it is over already
        return askServer(loadMatch(game.online, h.onlineWorld.worldID, [this](int answer) {
            answer == 1 ? open(To::showGameMultiplayerOnlineGameLobby)
                        : openMessage(refusalMessage(answer), To::showGameStartMultiPlayerOnlineScreen);
        }));
    const int slot = ownSlot();
    if (slot == 0 && h.onlineWorld.worldID > 0)
        return openMessage(message::removedFromWorld, To::showGameStartMultiPlayerOnlineScreen);
    if (wasRepaired && slot > 0 && h.countrySelect[slot] >= 1 && !std::exchange(hasRepeatedChoice, true))
        return askServer(selectCountry(h.countrySelect[slot]));
    start(watchOthers());
}

void showGameMultiplayerOnlineCountriesSelect::startOnlineGame()
{
    h.db.emptyPlayersData();
    setRulesOfWorld(h, h.onlineWorld);
    leaveFor(To::showGameStartNewLoading);
}
