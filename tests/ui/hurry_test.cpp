#include "pages.h"
#include "state/save_text.h"
#include "ui/framework/pop_up.h"
#include "ui/framework/waiting_screen.h"
#include "ui/hands.h"
#include "ui/machine.h"

#include <cstdlib>
#include <map>

namespace {

/// How somebody gets to his kind of game: what he presses on which page.
struct Kind {
    const char *name;
    std::map<std::string, QString> way;
    friend void PrintTo(const Kind &kind, std::ostream *out) { *out << kind.name; }
};

/// Somebody in a hurry at a real page: he presses twice, holds keys and doesn't wait, and his program ends now and
/// then. QUORVANT_PRESSES=100000 keeps him busy for hours, --gtest_random_seed sends him elsewhere.
struct Hurry : testing::TestWithParam<Kind>, Machine {
    using Played = std::pair<std::vector<int>, i64>; ///< who plays, and how many months they have played

    OnlineSettings settings = readOnlineSettings(assetPath("online.txt"));
    game_server::GameServer server{settings, [](const std::string &, const std::string &) {}};
    std::unique_ptr<Hands> hands;
    Played seen; ///< the game on this device, as he saw it last

    Hurry()
    {
        settings.server = "http://localhost";
        platform.web = [this](const std::string &page, const Form &form) {
            return WebReply{true, server.answer(page.substr(page.rfind('/') + 1), {form.begin(), form.end()})};
        };
    }
    std::string tables() { return player->screen() + toText(game->saves.game()); }
    Played played()
    {
        Played all;
        for (const TblCountry &row : game->saves.game().tblCountry)
            if (row.IsPlayer > 0 && row.IsPlayer != playedBy::invaders) {
                all.first.push_back(row.PlayerID);
                all.second += row.PlayerData[cell::TurnPass];
            }
        return all;
    }
    void show(int frames)
    {
        platform.deliver();
        hands->show(frames);
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    }
    /// The window is closed, or the power fails.
    void startAgain()
    {
        if (hands && drawBetween(1, 2) == 1)
            hands->window.view().close();
        hands.reset();
        platform.hasQuit = false;
        startProgram();
        game->online.settings = settings;
        hands = std::make_unique<Hands>(*game, drawBetween(1, 2) == 1 ? QSize(420, 640) : QSize(800, 450));
        show(30);
        EXPECT_EQ(played().first, seen.first);
        EXPECT_GE(played().second, seen.second) << "months are lost";
    }
    /// Something in sight, mostly what leads on.
    QQuickItem *choose()
    {
        QList<QQuickItem *> all = controlsOf(*hands->window.view().rootObject());
        all.removeIf([](auto *control) {
            return !control->inherits("QQuickAbstractButton") || visibleArea(*control).isEmpty();
        });
        const auto way = GetParam().way.find(player->screen());
        const auto leadsOn = [&](const QQuickItem *control) {
            return way == GetParam().way.end() ? control->property("isNext").toBool()
                                               : control->property("spoken").toString().contains(way->second);
        };
        if (drawBetween(1, 3) > 1 && std::ranges::any_of(all, leadsOn))
            all.removeIf(std::not_fn(leadsOn));
        return all.value(drawBetween(0, std::max(0, static_cast<int>(all.size()) - 1)));
    }
    /// On a page that has just opened it does nothing.
    void click(const QPointF &place)
    {
        const bool isNew = game->screens.active()->openFor() < 0.3;
        const std::string before = isNew ? tables() : "";
        hands->click(place);
        EXPECT_TRUE(!isNew || before == tables());
    }
    void press()
    {
        constexpr std::array keys = {Qt::Key_Return, Qt::Key_Space, Qt::Key_Escape, Qt::Key_Tab, Qt::Key_Down};
        const QQuickItem *control = choose();
        const int way = drawBetween(1, 10);
        if (!control || way == 1)
            return hands->hold(keys[drawBetween(0, 4)], 9);
        if (way <= 3)
            return hands->press(keys[drawBetween(0, 4)]);
        SCOPED_TRACE(control->property("spoken").toString().toStdString());
        const QPointF place = visibleArea(*control).center();
        click(place);
        if (way <= 7) {
            show(drawBetween(1, 15));
            click(place);
        }
    }
    /// What he sees next, most of the time.
    void look()
    {
        show(drawBetween(1, 30));
        while (dynamic_cast<WaitingScreen *>(game->screens.active()))
            show(10);
        ASSERT_NE(player->screen(), "");
        const std::set<std::string> inGame = {"showGameMainScreen", "popEnterGameMessage", "showGameMultiplayerLobby"};
        if (inGame.contains(player->screen()) && game->handler.typeOfGamePlaying != gameKind::online)
            seen = played();
    }
};

} // namespace

TEST_P(Hurry, noPressCountsOnAPageThatHasJustOpenedAndNoGameIsLost)
{
    const char *wanted = std::getenv("QUORVANT_PRESSES");
    SeededDraws ownDraws(7u + static_cast<unsigned>(testing::UnitTest::GetInstance()->random_seed()));
    for (int presses = wanted ? std::atoi(wanted) : 100; presses > 0 && !HasFailure(); --presses) {
        if (!game || platform.hasQuit || drawBetween(1, 100) == 1)
            startAgain();
        const std::string screen = player->screen();
        SCOPED_TRACE(screen);
        press();
        look();
        if (screen == "popClearGameCache")
            seen = played();
    }
}

INSTANTIATE_TEST_SUITE_P(
    Kinds, Hurry,
    testing::Values(
        Kind{"Alone", {{"showGameStartScreen", "Single player"}}},
        Kind{"HotSeat", {{"showGameStartScreen", "Multiplayer"}, {"showGameStartMultiPlayerScreenNew", "Hot seat"}}},
        Kind{"Online", {{"showGameStartScreen", "Multiplayer"}, {"showGameStartMultiPlayerScreenNew", "Online"}}}),
    [](const auto &kind) { return kind.param.name; });
