#include "http.h"
#include "pages.h"

#include "platform/assets.h"

#include <QCommandLineParser>
#include <QCoreApplication>
#include <QStandardPaths>
#include <QTcpServer>

#include <iostream>

int main(int argc, char *argv[])
{
    const QCoreApplication app(argc, argv);
    QCoreApplication::setApplicationName("quorvant-server");
    QCommandLineParser options;
    options.setApplicationDescription("Where several games on this machine meet.");
    options.addHelpOption();
    options.addOption({"port", "The port to listen on.", "number", "8700"});
    options.addOption({"records", "Where players and worlds are kept; by default a folder for each port.", "folder"});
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

    const QString data = QStandardPaths::writableLocation(QStandardPaths::AppDataLocation);
    const QString records =
        options.isSet("records") ? options.value("records") : data + "/" + QString::number(connections.serverPort());
    const auto writeLetter = [](const std::string &to, const std::string &letter) {
        std::cout << "To " << to << ": " << letter << std::endl;
    };
    try {
        game_server::GameServer server(settings, writeLetter, records.toStdString());
        game_server::answerOver(connections, server);
        std::cout << "Players and worlds are kept in " << records.toStdString() << std::endl;
        std::cout << "Games find this server with QUORVANT_SERVER=" << settings.server << std::endl;
        return app.exec();
    } catch (const std::exception &fault) {
        std::cerr << fault.what() << std::endl;
        return 1;
    }
}
