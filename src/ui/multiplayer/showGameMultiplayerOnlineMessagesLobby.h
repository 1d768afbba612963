#pragma once

#include "ui/multiplayer/paged_list.h"

/// What the players of a match have written to the player, and he to them.
class showGameMultiplayerOnlineMessagesLobby : public PagedList {
    Q_OBJECT
public:
    explicit showGameMultiplayerOnlineMessagesLobby(Game &runningGame);

protected:
    void activated() override;
    Answer request(int filter, int page) override
    {
        return game.online.PostGameMultiplayerMessagesList(h.onlineWorld.worldID, filter, page);
    }
    int total() const override { return h.totalMessages; }
    std::vector<Row> pageRows(const Texts &texts) override;

private:
    Row rowOf(const TblMultiplayerMessages &message, const Texts &texts);
};
