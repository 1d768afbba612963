#include "http.h"
#include "pages.h"

#include "online/records.h"
#include "platform/assets.h"
#include "ui/framework/qt_platform.h"

#include <QEventLoop>
#include <QTcpServer>
#include <QTcpSocket>
#include <gtest/gtest.h>

// Over a real connection on this machine.

namespace {

struct Web : testing::Test {
    QtPlatform platform;
    QTcpServer connections;

    Web() { EXPECT_TRUE(connections.listen(QHostAddress::LocalHost)); }

    WebReply ask(const std::string &page, const Form &form)
    {
        WebReply reply;
        QEventLoop untilItIsHere;
        platform.askWeb("http://127.0.0.1:" + std::to_string(connections.serverPort()) + page, form,
                        [&](const WebReply &answer) {
                            reply = answer;
                            untilItIsHere.quit();
                        });
        untilItIsHere.exec();
        return reply;
    }
    /// Sends that to whoever asks, and hangs up.
    void answerWith(const QByteArray &text)
    {
        connections.disconnect();
        QObject::connect(&connections, &QTcpServer::newConnection, [this, text] {
            QTcpSocket *socket = connections.nextPendingConnection();
            QObject::connect(socket, &QTcpSocket::readyRead, socket, [socket, text] {
                socket->write(text);
                socket->disconnectFromHost();
            });
        });
    }
};

} // namespace

TEST_F(Web, BringsAFormToTheGameServerAsItIs)
{
    const OnlineSettings settings = readOnlineSettings(assetPath("online.txt"));
    game_server::GameServer server(settings, {});
    game_server::answerOver(connections, server);
    const std::string folder = "/quorvant/android_multiplayer_", address = "a+b/c=d&e%20f?g#h@home.example";
    const Form form = {{"deviceUniqueID", "device"},
                       {"cSecretKey", MCrypt::cSecretKey(settings)},
                       {"contactOption", address},
                       {"gameData", std::string(500'000, '+')}};
    EXPECT_EQ(ask(folder + "notifications_contact_allow1.php", form).text, R"({"success":1})");
    const auto reply = readRecord(ask(folder + "connect.php", form).text);
    ASSERT_TRUE(reply);
    const auto profile = MCrypt::DecryptString(reply->text("user"), settings);
    ASSERT_TRUE(profile);
    EXPECT_EQ(readRecord(*profile)->text("contactOption"), address);
    EXPECT_EQ(readRecord(ask(folder + "version_check.php", {}).text)->text("gameVersion"), "3.9.5");
}

TEST_F(Web, TellsAReplyFromABrokenConnection)
{
    const struct {
        const char *sent;
        bool hasCome;
        const char *text;
    } cases[] = {
        {"HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\n{}", true, "{}"},
        {"HTTP/1.1 500 Oh\r\nContent-Length: 4\r\n\r\nhelp", true, "help"},
        {"HTTP/1.1 302 Found\r\nLocation: /elsewhere\r\nContent-Length: 4\r\n\r\ngone", true, "gone"},
        {"HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\n{}", false, nullptr},
        {"", false, nullptr},
    };
    for (const auto &c : cases) {
        answerWith(c.sent);
        const WebReply reply = ask("/", {{"a", "b"}});
        EXPECT_EQ(reply.hasCome, c.hasCome) << c.sent;
        if (c.text)
            EXPECT_EQ(reply.text, c.text);
        else
            EXPECT_NE(reply.text, "") << "the log tells why";
    }
}

TEST_F(Web, GivesUpAnAnswerWithoutAnEnd)
{
    QObject::connect(&connections, &QTcpServer::newConnection, [this] {
        QTcpSocket *socket = connections.nextPendingConnection();
        const auto goOn = [socket] { socket->write(QByteArray(1 << 20, ' ')); };
        QObject::connect(socket, &QTcpSocket::bytesWritten, socket, goOn);
        socket->write("HTTP/1.1 200 OK\r\n\r\n");
    });
    EXPECT_FALSE(ask("/", {{"a", "b"}}).hasCome);
}

TEST_F(Web, TheGameServerReadsNoHeadWithoutAnEnd)
{
    game_server::GameServer server(readOnlineSettings(assetPath("online.txt")), {});
    game_server::answerOver(connections, server);
    QTcpSocket socket;
    QEventLoop untilItIsHere;
    QObject::connect(&socket, &QTcpSocket::readyRead, &untilItIsHere, &QEventLoop::quit);
    QObject::connect(&socket, &QTcpSocket::disconnected, &untilItIsHere, &QEventLoop::quit);
    socket.connectToHost(QHostAddress::LocalHost, connections.serverPort());
    socket.write(QByteArray(10'000, 'a'));
    untilItIsHere.exec();
    EXPECT_TRUE(socket.readAll().startsWith("HTTP/1.1 413"));
}
