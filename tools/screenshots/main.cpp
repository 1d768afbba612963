// Takes pictures of screens in a new game, without a display:
//
// screenshots [--size 1280x720] [--language 1] [--text 1] [--months 0] [--humans 1] [--mode 1]
//             [--wait 1] [--to FOLDER] SCREEN...
//
// --text 2 is a player's system font twice as large, --months how many have passed, --wait the seconds that a screen
// runs before its picture is taken. Without the name of a screen it takes them all.
// --humans 3 is a game of three at one device, --mode 7 one in which a spectator watches.
//
// What doesn't fit is named as well: words broken in the middle, texts that leave their place or the window.

#include "platform/assets.h"
#include "platform/random.h"
#include "turn/new_game.h"
#include "turn/turn.h"
#include "ui/all_screens.h"
#include "ui/framework/game_window.h"
#include "ui/framework/measure.h"
#include "ui/framework/no_display.h"
#include "ui/framework/qt_platform.h"

#include <QCommandLineParser>
#include <QDeadlineTimer>
#include <QDir>
#include <QGuiApplication>
#include <QQuickItem>
#include <QTemporaryDir>

/// The others have written to the first.
static void seatOthers(Vantor_Handler &h, int humans)
{
    h.typeOfGamePlaying = gameKind::hotSeat;
    TblHotSeatPlayers seats{.hotSeatID = 1, .playersPlaying = humans, .playerTurn = 1, .gameTurnNumber = 1};
    for (int slot = 1; slot <= humans; ++slot) {
        seats.slots[slot].playerCountry = h.selectedCountryDone - slot + 1;
        h.mSenderID = seats.slots[slot].playerCountry;
        h.mReceiverID = h.selectedCountryDone;
        h.mMessage = 9 * slot;
        if (slot > 1)
            h.addMultiplayerMessageData();
    }
    h.db.addHotSeatPlayersData(seats);
    h.selectedCountryDone = nobodyAlone;
}

static void startGame(Game &game, int months, int humans, int mode)
{
    using country::thailand;
    game.handler.typeOfGamePlaying = 1;
    game.handler.selectedCountryDone = thailand;
    game.handler.selectedDifficultyDone = 2;
    game.handler.selectedModeDone = mode;
    game.handler.DCountryID = country::laos; // whom the diplomacy pages are about
    if (humans > 1)
        seatOthers(game.handler, humans);
    game.handler.resetCustomParameters(); // into their row the game writes where invaders have landed
    prepareNewGame(game.handler);
    buildNewGame(game.handler);
    for (int month = 0; month < months; ++month) {
        beginPass(game.handler);
        moveWorld(game.handler);
    }
}

/// Large pictures are read beside the frames.
static bool isLoading(const QQuickItem &item)
{
    constexpr int loading = 2;
    return item.isVisible() &&
           (item.property("status").toInt() == loading ||
            std::ranges::any_of(item.childItems(), [](const QQuickItem *child) { return isLoading(*child); }));
}

static bool hasBrokenWord(const QQuickItem &text)
{
    constexpr int wrapsAnywhereIfNeeded = 4;
    return text.property("wrapMode").toInt() == wrapsAnywhereIfNeeded &&
           Measure::longestWord(text.property("text").toString(), text.property("font").value<QFont>()) >
               text.width() + 1;
}

/// What lies outside can be reached where its line scrolls sideways.
static void nameWhatDoesNotFit(const QQuickItem &item, const QString &screen, bool scrollsSideways = false)
{
    if (!item.isVisible() || item.opacity() == 0)
        return;
    scrollsSideways |= item.inherits("QQuickFlickable") && item.property("contentWidth").toReal() > item.width();
    if (item.inherits("QQuickText") && item.width() > 1 && !item.property("text").toString().isEmpty()) {
        const QRectF place = item.mapRectToScene(item.boundingRect());
        const char *fault = item.property("truncated").toBool()                               ? "cut off"
                            : hasBrokenWord(item)                                             ? "broken word"
                            : item.property("contentWidth").toReal() > item.width() + 1       ? "too wide"
                            : scrollsSideways                                                 ? nullptr
                            : place.left() < -1 || place.right() > item.window()->width() + 1 ? "outside"
                                                                                              : nullptr;
        if (fault)
            qInfo().noquote() << screen + ':' << fault << '"' + item.property("text").toString() + '"';
    }
    for (const QQuickItem *child : item.childItems())
        nameWhatDoesNotFit(*child, screen, scrollsSideways);
}

static bool takePicture(Game &game, GameWindow &window, To name, double seconds, const QString &folder)
{
    game.screens.open(name);
    for (double shown = 0; shown < seconds; shown += 0.1) {
        window.tick(0.1);
        QCoreApplication::processEvents();
    }
    for (const QDeadlineTimer settled(50); !settled.hasExpired();) // grids find their columns in real time
        QCoreApplication::processEvents(QEventLoop::AllEvents, 10);
    while (isLoading(*window.view().rootObject()))
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    window.tick(0); // the focus frame follows what has moved
    window.finishMap();
    const QImage picture = window.view().grabWindow(); // lays everything out
    nameWhatDoesNotFit(*window.view().rootObject(), nameOf(name));
    return picture.save(folder + "/" + nameOf(name) + ".png");
}

int main(int argc, char **argv)
{
    drawWithoutDisplay();
    QGuiApplication application(argc, argv);
    QCommandLineParser options;
    options.addHelpOption();
    options.addOptions({{"size", "width x height", "size", "1280x720"},
                        {"language", "its id", "id", "1"},
                        {"text", "enlargement of the text", "factor", "1"},
                        {"months", "months that have passed", "number", "0"},
                        {"humans", "players at this device", "number", "1"},
                        {"mode", "of the game", "number", "1"},
                        {"wait", "seconds before the picture", "seconds", "1"},
                        {"to", "folder of the pictures", "folder", "."}});
    options.process(application);
    prepareFont(options.value("text").toDouble());
    SeededRandom random(1); // the same pictures every time
    useRandomSource(&random);

    QTemporaryDir saves;
    QtPlatform platform;
    Game game(platform, saves.path().toStdString(), readLanguageFiles(assetPath("languages")));
    addAllScreens(game.screens);
    followLanguage(game.language);
    game.saves.PlayerSettings().langID = options.value("language").toInt();
    game.saves.PlayerSettings().sound = false;
    game.language.start();
    startGame(game, options.value("months").toInt(), options.value("humans").toInt(), options.value("mode").toInt());

    GameWindow window(game);
    const QStringList size = options.value("size").split('x');
    window.view().resize(size.value(0).toInt(), size.value(1).toInt());
    window.view().show();
    game.screens.open(To::showGameMainScreen); // from then on the map lies behind every page
    window.tick(0.1);
    const QStringList wanted = options.positionalArguments();
    const QString folder = options.value("to");
    QDir().mkpath(folder);
    for (std::size_t i = 0; i < numberOfScreens; ++i) {
        const auto name = static_cast<To>(i);
        if (wanted.isEmpty() || wanted.contains(nameOf(name)))
            if (!takePicture(game, window, name, options.value("wait").toDouble(), folder)) {
                qCritical().noquote() << "Can't write pictures to" << folder;
                return 1;
            }
    }
}
