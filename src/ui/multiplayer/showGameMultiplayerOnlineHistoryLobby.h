#pragma once

#include "ui/multiplayer/paged_list.h"

/// The matches that the player has finished, and how they ended for him.
class showGameMultiplayerOnlineHistoryLobby : public PagedList {
    Q_OBJECT
public:
    explicit showGameMultiplayerOnlineHistoryLobby(Game &runningGame);

protected:
    Answer request(int, int page) override { return game.online.PostGameMultiplayerWorldsHistory(page); }
    int total() const override { return h.totalWorlds; }
    std::vector<Row> pageRows(const Texts &texts) override;
    void arrived() override;

private:
    Row rowOf(const TblMultiplayerHistory &world, const Texts &texts);
    void checkWorld(const TblMultiplayerHistory &world);
};
