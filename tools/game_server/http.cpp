#include "http.h"

#include "pages.h"

#include "platform/log.h"

#include <QTcpServer>
#include <QTcpSocket>
#include <QTimer>

namespace game_server {
namespace {

QByteArray response(const char *status, const std::string &body)
{
    return QByteArray("HTTP/1.1 ") + status +
           "\r\nContent-Type: application/json\r\nContent-Length: " + QByteArray::number(qsizetype(body.size())) +
           "\r\nConnection: close\r\n\r\n" + QByteArray::fromStdString(body);
}

/// How long the body is by the head of a request.
qsizetype bodyLength(const QByteArray &head)
{
    constexpr char header[] = "content-length:";
    for (const QByteArray &line : head.split('\n'))
        if (line.toLower().startsWith(header))
            return line.mid(sizeof header - 1).trimmed().toLongLong();
    return 0;
}

/// The answer to a whole request: "POST /quorvant/page.php HTTP/1.1", more lines, an empty one and the form.
QByteArray answer(GameServer &server, const QByteArray &head, const QByteArray &body)
{
    constexpr char folder[] = "/quorvant/";
    const QByteArray path = head.split(' ').value(1);
    const std::string page = path.startsWith(folder) ? path.mid(sizeof folder - 1).toStdString() : "";
    try {
        const std::string reply = server.answer(page, readForm(body));
        return reply.empty() ? response("404 Not Found", "") : response("200 OK", reply);
    } catch (const std::exception &fault) { // the game asks again
        logLine("Not stored: " + std::string(fault.what()));
        return response("503 Service Unavailable", "");
    }
}

/// The answer to what has come so far; nothing while more must come.
QByteArray answerSoFar(GameServer &server, const QByteArray &request)
{
    constexpr qsizetype longest = 2 << 20, longestHead = 8 << 10; // a game has some 15 KB
    const qsizetype headLength = request.left(longestHead).indexOf("\r\n\r\n") + 4;
    const QByteArray head = request.left(headLength);
    const qsizetype length = bodyLength(head);
    if ((headLength < 4 && request.size() >= longestHead) || request.size() > longest || length < 0 || length > longest)
        return response("413 Content Too Large", "");
    const bool isWhole = headLength >= 4 && request.size() >= headLength + length;
    return isWhole ? answer(server, head, request.mid(headLength, length)) : QByteArray();
}

/// Answers one request and closes the connection.
void serve(GameServer &server, QTcpSocket *socket)
{
    using namespace std::chrono_literals;
    QObject::connect(socket, &QTcpSocket::disconnected, socket, &QObject::deleteLater);
    QTimer::singleShot(30s, socket, &QTcpSocket::abort);
    QObject::connect(socket, &QTcpSocket::readyRead, socket, [&server, socket, request = QByteArray()]() mutable {
        request += socket->readAll();
        if (const QByteArray reply = answerSoFar(server, request); !reply.isEmpty()) {
            socket->disconnect(SIGNAL(readyRead()));
            socket->write(reply);
            socket->disconnectFromHost();
        }
    });
}

} // namespace

void answerOver(QTcpServer &connections, GameServer &server)
{
    QObject::connect(&connections, &QTcpServer::newConnection, &connections, [&] {
        while (QTcpSocket *socket = connections.nextPendingConnection())
            serve(server, socket);
    });
}

} // namespace game_server
