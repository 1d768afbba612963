#include "ui/multiplayer/showGameMultiplayerOnlineWorldsLobby.h"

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
    ListScreen::activated();
    if (const auto typed = std::exchange(password, std::nullopt))
        ask(join(*typed));
}

void showGameMultiplayerOnlineWorldsLobby::redraw(const Texts &texts)
{
    constexpr int byNumber = 1;
    const bool areOwn = h.worldsListed == OnlinePlay::ownWorlds;
    title = texts[areOwn ? Text::MULTIPL80 : Text::GAMEUPDATE1315];
    back = texts[Text::GAMEUPDATE1272];
    search = texts[Text::MULTIPL158];
    emptyText = texts[areOwn                       ? Text::MULTIPL83
                      : h.worldsListed == 0        ? Text::MULTIPL87
                      : h.worldsListed == byNumber ? Text::MULTIPL99
                                                   : Text::GAMEUPDATE1327];
    const bool isEmpty = h.saves.game().tblMultiplayerWorlds.empty();
    emptyText.show(isEmpty);
    create = texts[Text::MULTIPL3];
    create.setRole(Role::Next);
    create.show(isEmpty);
    std::vector<Row> names;
    if (!isEmpty)
        for (const Text name :
             {Text::GAMEUPDATE1307, Text::MULTIPL214, Text::MULTIPL11, Text::sandbox_7, Text::GAMEUPDATE1284, noText})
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
    add(world.worldPassword != 0, texts[Text::MULTIPL14]);
    add(world.worldScenario >= 1,
        texts[Text::GAMEUPDATE1314] + ": " + selectedGameScenarioText(world.worldScenario, false));
    add(world.worldRemoveWMD >= 2, texts[Text::GAMEUPDATE1213] + ": " + texts[Text::GAMEUPDATE1215]);
    add(world.worldRemoveUnitedNations >= 2, texts[Text::united_nations_1] + ": " + texts[Text::GAMEUPDATE1218]);
    return all;
}

Row showGameMultiplayerOnlineWorldsLobby::rowOf(const TblMultiplayerWorlds &world, const Texts &texts)
{
    const bool isFull = world.playersJoined >= world.playersTotal;
    const std::string name = texts[Text::GAMEUPDATE1307] + " " + std::to_string(world.worldID),
                      action = texts[isOwn(world) ? Text::GAMEUPDATE1326 : Text::GAMEUPDATE1323];
    return {.title = name,
            .detail = peculiarities(world, texts),
            .cells = {{texts[Text::MULTIPL214],
                       std::to_string(world.playersJoined) + " / " + std::to_string(world.playersTotal)},
                      {texts[Text::MULTIPL11], Multiplayer::selectedTurnTime(world.worldTurnTime)},
                      {texts[Text::sandbox_7], Map::selectedAIAggressiveness(world.worldAIAggressiveness)},
                      {texts[Text::GAMEUPDATE1284], Multiplayer::selectedWinConditionsMin(world.worldWinConditions)}},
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
        return ask(loadMatch(game.online, chosenWorld, [this](int answer) {
            answer == 1 ? open(To::showGameMultiplayerOnlineGameLobby) : openRefusal(answer);
        }));
    if (isOwn(world))
        return ask(comeBack());
    if (world.worldPassword >= 1)
        return open(To::popMultiplayerJoinWorldWithPassword);
    ask(join(""));
}

/// The last choice counts.
void showGameMultiplayerOnlineWorldsLobby::ask(Task question)
{
    stopTasks();
    subtitle = textOf(Text::pass_turn12);
    start(std::move(question));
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
