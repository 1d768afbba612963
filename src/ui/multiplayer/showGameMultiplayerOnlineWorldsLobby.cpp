#include "ui/multiplayer/showGameMultiplayerOnlineWorldsLobby.h"

#include "news/words.h"
#include "ui/multiplayer/load_match.h"
#include "ui/multiplayer/world_facts.h"

#include <algorithm>
#include <utility>

void showGameMultiplayerOnlineWorldsLobby::activated()
{
    const bool isEmpty = h.saves.game().tblMultiplayerWorlds.empty();
    if (!isEmpty)
        PlaySound("waitsound15.ogg", true);
    showEmptiness(isEmpty);
    subtitle = "";
    Screen::activated();
    if (const auto typed = std::exchange(password, std::nullopt))
        askServer(join(*typed));
}

void showGameMultiplayerOnlineWorldsLobby::redraw(const Texts &texts)
{
    constexpr int byNumber = 1;
    const bool areOwn = h.worldsListed == OnlinePlay::ownWorlds;
    title = texts[areOwn ? Text::your_worlds : Text::worlds_looking_for_players];
    back = texts[Text::online];
    search = texts[Text::search];
    emptyText = texts[areOwn                       ? Text::no_world_joined_yet
                      : h.worldsListed == 0        ? Text::no_world_looks_for_players
                      : h.worldsListed == byNumber ? Text::world_not_found
                                                   : Text::no_worlds_found];
    const bool isEmpty = h.saves.game().tblMultiplayerWorlds.empty();
    emptyText.show(isEmpty);
    create = texts[Text::create_a_world];
    create.setRole(Role::Next);
    create.show(isEmpty);
    std::vector<Row> names;
    if (!isEmpty)
        for (const Text name :
             {Text::world, Text::players, Text::turn_time, Text::computer_aggressiveness, Text::win_condition, noText})
            names.push_back({.title = texts[name]});
    columns.setRows(std::move(names));
}

void showGameMultiplayerOnlineWorldsLobby::UpdatePanel()
{
    std::vector<TblMultiplayerWorlds> worlds = h.saves.game().tblMultiplayerWorlds;
    std::ranges::sort(worlds, std::greater(), &TblMultiplayerWorlds::worldID);
    std::vector<Row> rows;
    rows.reserve(worlds.size());
    for (const TblMultiplayerWorlds &world : worlds)
        rows.push_back(rowOf(world, currentTexts()));
    DataList.setRows(std::move(rows));
}

bool showGameMultiplayerOnlineWorldsLobby::isOwn(const TblMultiplayerWorlds &world) const
{
    return h.worldsListed == OnlinePlay::ownWorlds || world.playerPlayingInTheWorld == 1;
}

/// What is not as usual in the world.
static std::string peculiarities(const TblMultiplayerWorlds &world, const Texts &texts)
{
    std::string all;
    const auto add = [&all](bool isSo, const std::string &words) {
        if (isSo)
            all += (all.empty() ? "" : " · ") + words;
    };
    add(world.worldPassword != 0, texts[Text::password]);
    add(world.worldScenario >= 1, texts[Text::scenario] + ": " + selectedGameScenarioText(world.worldScenario, false));
    add(world.worldRemoveWMD >= 2, texts[Text::warheads_of_all_kinds] + ": " + texts[Text::banned]);
    add(world.worldRemoveUnitedNations >= 2, texts[Text::united_nations] + ": " + texts[Text::switched_off]);
    return all;
}

Row showGameMultiplayerOnlineWorldsLobby::rowOf(const TblMultiplayerWorlds &world, const Texts &texts)
{
    const bool isFull = world.playersJoined >= world.playersTotal;
    const std::string name = texts[Text::world] + " " + std::to_string(world.worldID),
                      action = texts[isOwn(world) ? Text::play : Text::join];
    return {
        .title = name,
        .detail = peculiarities(world, texts),
        .cells = {{texts[Text::players],
                   std::to_string(world.playersJoined) + " / " + std::to_string(world.playersTotal)},
                  {texts[Text::turn_time], Multiplayer::selectedTurnTime(world.worldTurnTime)},
                  {texts[Text::computer_aggressiveness], Map::selectedAIAggressiveness(world.worldAIAggressiveness)},
                  {texts[Text::win_condition], Multiplayer::selectedWinConditionsMin(world.worldWinConditions)}},
        .buttons = {{.text = action,
                     .press = [this, world] { enter(world); },
                     .spoken = action + ": " + name,
                     .role = isOwn(world) ? Role::Next : Role::Text,
                     .enabled = isOwn(world) || !isFull}}};
}

void showGameMultiplayerOnlineWorldsLobby::enter(const TblMultiplayerWorlds &world)
{
    chosenWorld = world.worldID;
    if (isOwn(world) && world.gameStarted == 1)
        return askServer(loadMatch(game.online, chosenWorld, [this](int answer) {
            answer == 1 ? open(To::showGameMultiplayerOnlineGameLobby) : openRefusal(answer);
        }));
    if (isOwn(world))
        return askServer(comeBack());
    if (world.worldPassword >= 1)
        return open(To::popMultiplayerJoinWorldWithPassword);
    askServer(join(""));
}

Task showGameMultiplayerOnlineWorldsLobby::comeBack()
{
    const int answer = co_await game.online.PostGameMultiplayerReloadWorld(chosenWorld);
    if (answer == 1)
        open(To::showGameMultiplayerOnlineCountriesSelect);
    else
        openMessage(answer == 0 ? message::serverOutOfReach : message::worldGone, name());
}

Task showGameMultiplayerOnlineWorldsLobby::join(std::string itsPassword)
{
    const int answer = co_await game.online.PostGameMultiplayerJoinWorld(chosenWorld, itsPassword);
    if (answer == 1)
        open(To::showGameMultiplayerOnlineCountriesSelect);
    else
        openRefusal(answer, {{2, message::worldGone},
                             {3, message::worldFull},
                             {4, message::wrongPassword},
                             {5, message::matchStarted},
                             {6, message::removedFromWorld},
                             {8, message::notStoredByServer}});
}

void showGameMultiplayerOnlineWorldsLobby::showSearchWorldMenu()
{
    static_cast<WorldSearch &>(h) = {};
    leaveFor(To::menuSelectMultiplayerSearchWorldsOptions);
}
