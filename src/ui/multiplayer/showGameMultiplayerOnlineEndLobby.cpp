#include "ui/multiplayer/showGameMultiplayerOnlineEndLobby.h"

#include "state/amounts.h"
#include "ui/multiplayer/one_line.h"
#include "ui/multiplayer/world_facts.h"

#include <algorithm>

void showGameMultiplayerOnlineEndLobby::activated()
{
    if (opener != To::popMultiplayerCheckPlayerInfo)
        isFromHistory = opener == To::showGameMultiplayerOnlineHistoryLobby;
    if (opener == To::showGameMultiplayerOnlineGameLobby || opener == To::popMultiplayerCallDraw)
        game.online.PostGameMultiplayerConnect(); // the profile counts the match now
    h.typeOfGamePlaying = gameKind::online;
    PlaySound("waitsound10.ogg", true);
    Screen::activated();
}

void showGameMultiplayerOnlineEndLobby::goBack()
{
    open(isFromHistory ? To::showGameMultiplayerOnlineHistoryLobby : To::showGameStartMultiPlayerOnlineScreen);
}

void showGameMultiplayerOnlineEndLobby::redraw(const Texts &texts)
{
    title = texts[Text::final_standings];
    subtitle = texts[Text::world] + " " + std::to_string(h.onlineWorld.worldID);
    showOutcome(texts);
    back = texts[isFromHistory ? Text::match_history : Text::online];
    world.setRows(matchFacts(h));

    standings = isFromHistory ? decltype(standings)() : Multiplayer::getEndGamePlayerData(h);
    std::vector<int> slots;
    for (int slot = 1; slot <= h.playersPlaying; ++slot)
        if (h.onlineWorld.slots[slot].playerID >= 1)
            slots.push_back(slot);
    std::ranges::stable_sort(slots, std::greater(), [this](int slot) {
        return std::pair(h.playerStatus[slot] == fate::winner, standings[slot].finalScore);
    });
    std::vector<Row> rows, names = {{.title = texts[Text::nickname]}};
    for (const int slot : slots)
        rows.push_back(rowOf(slot, texts));
    if (!rows.empty())
        for (const Cell &cell : rows.front().cells)
            names.push_back({.title = cell.label});
    names.emplace_back(); // of the buttons
    columns.setRows(std::move(names));
    players.setRows(std::move(rows));
    aboutStar = "* " + texts[Text::took_too_long];
    aboutStar.show(std::ranges::count(h.playerStatus.values, fate::outByServer) > 0);
}

void showGameMultiplayerOnlineEndLobby::showOutcome(const Texts &texts)
{
    const auto statuses = h.playerStatus.values;
    const int winner = static_cast<int>(std::ranges::find(statuses, fate::winner) - statuses.begin());
    if (winner > h.playerStatus.count) {
        outcome = texts[Text::match_drawn];
        outcome.setRole(Role::Text);
        return;
    }
    const HistorySlot &player = h.onlineWorld.slots[winner];
    const bool isOwn = player.playerID == h.uID;
    outcome = isOwn ? texts[Text::match_won] : filled(texts[Text::match_won_by], {{"nickname", player.nickname}});
    outcome.setRole(isOwn ? Role::Good : Role::Danger);
}

Row showGameMultiplayerOnlineEndLobby::rowOf(int slot, const Texts &texts)
{
    const HistorySlot &player = h.onlineWorld.slots[slot];
    const int status = h.playerStatus[slot];
    Row row{.title = player.nickname,
            .detail = oneLine({Multiplayer::CountryTextOnline(player.playerFromCountry),
                               texts[Text::skill] + ": " + Multiplayer::getSkills(player.playerScore),
                               texts[Text::ranking] + ": " + getFormatedAmount(player.playerRank)}),
            .subject = Map::CountryText(h.countrySelect[slot]),
            .pictures = {leaderOf(h.countrySelect[slot])},
            .cells = {{texts[Text::result], Multiplayer::getFinalGameStatusText(status),
                       status == fate::winner ? Role::Good
                       : status == fate::draw ? Role::Text
                                              : Role::Danger}},
            .buttons = {{.text = texts[Text::player_profile],
                         .press =
                             [this, slot] {
                                 h.card = h.onlineWorld.slots[slot];
                                 open(To::popMultiplayerCheckPlayerInfo);
                             },
                         .spoken = texts[Text::player_profile] + ": " + player.nickname}},
            .marked = player.playerID == h.uID};
    const auto figure = [&](Text name, const std::string &value) { row.cells.push_back({texts[name], value}); };
    if (isFromHistory) {
        if (std::ranges::count(h.playerStatus.values, fate::winner) > 0)
            figure(Text::countries_held,
                   status == fate::winner ? getFormatedAmount(1 + h.onlineWorld.winnerConquests) : "–");
        return row;
    }
    const Multiplayer::EndStanding &standing = standings[slot];
    figure(Text::land, squareKilometres(texts, standing.land));
    figure(Text::civilians, getFormatedAmount(standing.civilians));
    figure(Text::countries_held, getFormatedAmount(standing.conquests));
    figure(Text::score, getFormatedAmount(standing.finalScore));
    return row;
}
