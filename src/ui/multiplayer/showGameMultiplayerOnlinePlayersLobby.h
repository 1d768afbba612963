#pragma once

#include "ui/multiplayer/people.h"

/// Everybody who plays online, the best first.
class showGameMultiplayerOnlinePlayersLobby : public PeopleList {
    Q_OBJECT
public:
    explicit showGameMultiplayerOnlinePlayersLobby(Game &runningGame);

protected:
    Answer request(int filter, int page) override { return game.online.PostGameMultiplayerPlayersList(filter, page); }
    int total() const override { return h.totalPlayers; }
    std::vector<Row> pageRows(const Texts &texts) override;
};
