#include "ui/multiplayer/showGameMultiplayerOnlineHistoryLobby.h"

#include "online/match.h"
#include "rules/achievements.h"
#include "ui/multiplayer/world_facts.h"

static constexpr int drawnWorld = 4; // gameStarted and worldWinner say so

showGameMultiplayerOnlineHistoryLobby::showGameMultiplayerOnlineHistoryLobby(Game &runningGame)
    : PagedList(runningGame, {.home = To::showGameStartMultiPlayerOnlineScreen,
                              .wayHome = Text::online,
                              .title = Text::match_history,
                              .nothing = Text::no_match_finished_yet,
                              .filters = {Text::finished_worlds},
                              .pageSize = 5,
                              .sound = "waitsound7.ogg"})
{
}

std::vector<Row> showGameMultiplayerOnlineHistoryLobby::pageRows(const Texts &texts)
{
    std::vector<Row> rows;
    for (const TblMultiplayerHistory &world : h.saves.game().tblMultiplayerHistory)
        rows.push_back(rowOf(world, texts));
    return rows;
}

Row showGameMultiplayerOnlineHistoryLobby::rowOf(const TblMultiplayerHistory &world, const Texts &texts)
{
    const bool hasPlayed = Multiplayer::slotOfPlayer(world, h.uID) >= 1;
    const int result = world.worldWinner == h.uID                     ? fate::winner
                       : world.worldWinner == drawnWorld && hasPlayed ? fate::draw
                                                                      : fate::out;
    std::string facts = texts[Text::players] + ": " + std::to_string(world.playersTotal) + " · " + texts[Text::month] +
                        ": " + std::to_string(world.worldLastTurnNum);
    for (const Row &fact : worldFacts(world))
        facts += " · " + fact.title + ": " + fact.cells.front().value;
    return {.title = texts[Text::world] + " " + std::to_string(world.worldID),
            .detail = std::move(facts),
            .cells = {{"", Multiplayer::getFinalGameStatusText(result),
                       result == fate::winner ? Role::Good
                       : result == fate::draw ? Role::Text
                                              : Role::Danger}},
            .press = [this, world] { checkWorld(world); }};
}

/// The final standings of a stored world.
void showGameMultiplayerOnlineHistoryLobby::checkWorld(const TblMultiplayerHistory &world)
{
    h.onlineWorld = world;
    h.playersPlaying = world.playersTotal;
    h.gameTurnNumber = world.worldLastTurnNum;
    for (int slot = 1; slot <= world.slots.count; ++slot) {
        const bool hasWon = world.slots[slot].playerID >= 1 && world.slots[slot].playerID == world.worldWinner;
        h.countrySelect[slot] = world.slots[slot].countrySelect;
        h.playerStatus[slot] = world.gameStarted == drawnWorld ? fate::draw : hasWon ? fate::winner : fate::out;
    }
    open(To::showGameMultiplayerOnlineEndLobby);
}

/// The newest match may have earned an achievement.
void showGameMultiplayerOnlineHistoryLobby::arrived()
{
    constexpr std::pair<int, int> forPlayers[] = {{4, 9}, {8, 10}};
    const auto &worlds = h.saves.game().tblMultiplayerHistory;
    if (worlds.empty() || worlds.front().worldWinner != h.uID)
        return;
    for (const auto &[players, achievement] : forPlayers)
        if (worlds.front().playersTotal == players && claimAchievement(h, achievement))
            game.platform.reportAchievement(achievement);
}
