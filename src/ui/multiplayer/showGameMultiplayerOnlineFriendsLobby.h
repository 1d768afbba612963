#pragma once

#include "ui/multiplayer/people.h"

/// The player's friends, and who asked whom to become one.
class showGameMultiplayerOnlineFriendsLobby : public PeopleList {
    Q_OBJECT
public:
    explicit showGameMultiplayerOnlineFriendsLobby(Game &runningGame);

protected:
    Answer request(int filter, int page) override { return game.online.PostGameMultiplayerFriendsList(filter, page); }
    int total() const override { return h.totalFriends; }
    std::vector<Row> pageRows(const Texts &texts) override;
};
