#include "ui/multiplayer/showGameStartMultiPlayerOnlineScreen.h"

#include "state/constants.h"
#include "state/functions.h"

#include <utility>

void showGameStartMultiPlayerOnlineScreen::activated()
{
    h.typeOfGamePlaying = gameKind::online;
    PlaySound("waitsound12.ogg", true);
    updateScreenLanguage();
    // Whoever has just read that the server can't be reached would read it again and again.
    if (game.online.knowsPlayer() || opener != To::popErrorShow)
        start(connect([this] { start(lookForOwnWorlds()); }));
}

/// Whoever has a world goes on there.
Task showGameStartMultiPlayerOnlineScreen::lookForOwnWorlds()
{
    const int answer = co_await game.online.PostGameMultiplayerContinuePlayWorlds();
    if (answer == 1)
        hasWorlds = !h.saves.game().tblMultiplayerWorlds.empty();
    redrawNow();
}

void showGameStartMultiPlayerOnlineScreen::check()
{
    const bool isOld = !h.gameVersion.empty() && h.gameVersion != Constants::GameVersionNum;
    if (isOld && !linkTo(game.links, "store").empty() && !std::exchange(toldOfVersion, true))
        open(To::popUpdateGame);
}

void showGameStartMultiPlayerOnlineScreen::redraw(const Texts &texts)
{
    title = texts[Text::online];
    back = texts[Text::start_menu];
    back.show();
    Online &server = game.online;
    Row goOn = way(texts[Text::continue_game], "game_continue", To::showGameMultiplayerOnlineWorldsLobby,
                   [&server] { return server.PostGameMultiplayerContinuePlayWorlds(); });
    Row join = way(texts[Text::join_a_world], "menu_people", To::showGameMultiplayerOnlineWorldsLobby, [this, &server] {
        static_cast<WorldSearch &>(h) = {};
        return server.PostGameMultiplayerSearchWorld();
    });
    (hasWorlds ? goOn : join).titleRole = Role::Next;
    choices.setRows({std::move(goOn), std::move(join),
                     way(texts[Text::create_a_world], "game_new", To::showGameMultiplayerOnlineCreateWorld),
                     way(texts[Text::leaderboard], "menu_ranks", To::showGameMultiplayerOnlinePlayersLobby),
                     way(texts[Text::match_history], "menu_date", To::showGameMultiplayerOnlineHistoryLobby),
                     way(texts[Text::settings], "menu_settings", To::showGameMultiplayerOnlineSettings)});
    const auto total = [&](Text name, int number) { return texts[name] + ": " + getFormatedAmount(number); };
    versionTxt =
        h.totalPlayersInGame >= 1 && h.totalActiveGames >= 1
            ? total(Text::players, h.totalPlayersInGame) + "\r\n" + total(Text::active_worlds, h.totalActiveGames)
            : "";
}

Row showGameStartMultiPlayerOnlineScreen::way(const std::string &name, const char *picture, To page, Request list)
{
    return {.title = name, .pictures = {{.picture = picture}}, .press = [this, page, list = std::move(list)] {
                go(page, list);
            }};
}

void showGameStartMultiPlayerOnlineScreen::go(To page, const Request &list)
{
    stopTasks(); // of a choice before this one
    start(connect([this, page, list] { list ? start(openWhenDone(list(), page)) : leaveFor(page); }));
}

Task showGameStartMultiPlayerOnlineScreen::connect(std::function<void()> next)
{
    versionTxt = textOf(Text::please_wait);
    if (!game.online.knowsPlayer()) {
        const int success = co_await game.online.PostGameMultiplayerConnect();
        if (!game.online.knowsPlayer()) {
            openRefusal(success);
            co_return;
        }
        redrawNow();
    }
    next();
}
