#include "http.h"
#include "pages.h"

#include "platform/assets.h"

#include <QCommandLineParser>
#include <QCoreApplication>
#include <QTcpServer>

#include <iostream>

int main(int argc, char *argv[])
{
    const QCoreApplication app(argc, argv);
    QCommandLineParser options;
    options.setApplicationDescription("Where several games on this machine meet. It forgets everything when it stops.");
    options.addHelpOption();
    options.addOption({"port", "The port to listen on.", "number", "8700"});
    options.process(app);

    QTcpServer connections;
    if (!connections.listen(QHostAddress::LocalHost, options.value("port").toUShort())) {
        std::cerr << connections.errorString().toStdString() << std::endl;
        return 1;
    }
    // The settings are checked only for a server.
    qputenv("QUORVANT_SERVER", "http://127.0.0.1:" + QByteArray::number(connections.serverPort()));
    const OnlineSettings settings = readOnlineSettings(assetPath("online.txt"));
    if (settings.server.empty())
        return 1;

    game_server::GameServer server(settings, [](const std::string &to, const std::string &letter) {
        std::cout << "To " << to << ": " << letter << std::endl;
    });
    game_server::answerOver(connections, server);
    std::cout << "Games find this server with QUORVANT_SERVER=" << settings.server << std::endl;
    return app.exec();
}
