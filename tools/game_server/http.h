#pragma once

class QTcpServer;

namespace game_server {

class GameServer;

/// Lets a server answer whoever connects; both must outlive the connections.
void answerOver(QTcpServer &connections, GameServer &server);

} // namespace game_server
