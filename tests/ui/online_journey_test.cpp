#include "pages.h"
#include "support/seeded_draws.h"
#include "ui/framework/picture_provider.h"
#include "ui/framework/pop_up.h"
#include "ui/listening.h"
#include "ui/player.h"
#include "ui/screen_test.h"

#include <map>
#include <optional>

namespace {

OnlineSettings settings()
{
    OnlineSettings settings = readOnlineSettings(assetPath("online.txt"));
    settings.server = "http://localhost";
    return settings;
}

/// Somebody who presses whatever he sees, mostly what comes next, while his connection comes and goes.
struct Wanderer : ScreenTest {
    Player hand{game};
    bool isOffline = false;

    Wanderer(game_server::GameServer &server, const std::string &name)
    {
        platform.device = name;
        game.online.settings = settings();
        platform.web = [this, &server](const std::string &page, const Form &form) {
            const bool arrives = !isOffline || drawBetween(1, 3) == 1; // then only the answer gets lost
            const std::string answer =
                arrives ? server.answer(page.substr(page.rfind('/') + 1), {form.begin(), form.end()}) : "";
            return isOffline ? WebReply{false, "offline"} : WebReply{true, answer};
        };
        open(To::showGameStartMultiPlayerOnlineScreen);
        tick(5);
    }
    void TestBody() override {}

    int outcome(const Answer &answer)
    {
        platform.deliver();
        return answer.await_resume();
    }
    /// What he would press here: he doesn't linger over a month, nor outside of online play.
    std::vector<Choice> choices()
    {
        static const std::map<std::string, std::string> hurry = {{"showGameStartScreen", "Multiplayer"},
                                                                 {"showGameStartMultiPlayerScreenNew", "Online"},
                                                                 {"showGameMainScreen", "Pass"}};
        std::vector<Choice> all = hand.choices();
        const auto way = hurry.find(openScreen());
        const bool takesNext = drawBetween(1, 10) > 3 && std::ranges::any_of(all, &Choice::isNext);
        std::erase_if(all, [&](const Choice &choice) {
            return way != hurry.end() ? choice.name.find(way->second) == choice.name.npos : takesNext && !choice.isNext;
        });
        if (way == hurry.end() && !takesNext)
            all.push_back({"Escape", "Escape", "Escape", false, [this] { game.frames.keys.press(Key::Back); }});
        return all;
    }
    void makeStep()
    {
        const std::string screen = openScreen();
        for (const std::string &picture : hand.pictures())
            EXPECT_NE(pictureFile(QString::fromStdString(picture)), "") << screen << " shows " << picture;
        if (auto *popUp = dynamic_cast<PopUp *>(game.screens.active()); popUp && popUp->input.isVisible())
            popUp->input.setValue(std::to_string(drawBetween(1, 3)));
        if (const std::vector<Choice> all = choices(); !all.empty()) {
            const Choice &choice = all[static_cast<std::size_t>(drawBetween(1, static_cast<int>(all.size())) - 1)];
            SCOPED_TRACE(screen + " " + choice.place);
            EXPECT_NE(choice.spoken, "");
            choice.press();
            if (drawBetween(1, 4) == 1)
                hand.pressAgain(screen, choice.place);
            tick(drawBetween(1, 15) == 1 ? 700 : 8);
        }
        ASSERT_NE(openScreen(), "") << screen;
    }
    std::optional<Choice> find(const std::string &name)
    {
        for (const Choice &choice : hand.choices())
            if (choice.name.find(name) != choice.name.npos || choice.spoken == name)
                return choice;
        return {};
    }
    bool press(const std::string &name)
    {
        const std::optional<Choice> choice = find(name);
        if (!choice)
            return false;
        choice->press();
        tick(20);
        return true;
    }
};

} // namespace

TEST(OnlineJourney, WhateverPeopleDoTheirMatchesCanGoOn)
{
    SeededDraws draws{7u + static_cast<unsigned>(testing::UnitTest::GetInstance()->random_seed())};
    game_server::GameServer server{settings(), [](const std::string &, const std::string &) {}};
    Wanderer people[] = {{server, "Ann"}, {server, "Bob"}, {server, "Cy"}};
    constexpr int worlds = 6;
    for (int world = 1; world <= worlds; ++world) {
        const NewWorld rules{
            .humanPlayers = 3, .AIPlayers = 47, .AIAggressiveness = 6, .turnTime = 11, .winConditions = 12};
        Wanderer &creator = people[world % 3]; // a player may have three
        ASSERT_EQ(creator.outcome(creator.game.online.PostGameMultiplayerCreateWorld(rules)), 1);
        for (Wanderer &person : people) {
            Online &online = person.game.online;
            ASSERT_EQ(person.outcome(online.PostGameMultiplayerJoinWorld(world, "")), 1);
            const int country = 10 + static_cast<int>(&person - people);
            ASSERT_EQ(person.outcome(online.PostGameMultiplayerWorldSelectCountry(world, country)), 1);
        }
    }

    for (int step = 0; step < 6000 && !testing::Test::HasFailure(); ++step) {
        Wanderer &person = people[drawBetween(0, std::size(people) - 1)];
        person.isOffline = person.isOffline != (drawBetween(1, 50) == 1);
        person.makeStep();
    }

    for (Wanderer &person : people) {
        person.isOffline = false;
        person.game.saves.PlayerSettings().langID = 1;
        person.tick(700); // a turn may still be on its way
    }
    for (int world = 1; world <= worlds; ++world) {
        int players = 0, canMove = 0;
        for (Wanderer &person : people) {
            person.open(To::showGameStartMultiPlayerOnlineScreen);
            person.tick(5);
            ASSERT_TRUE(person.press("Continue game"));
            if (!person.press("Play: World " + std::to_string(world)) || !person.find("Surrender"))
                continue; // he is out of it, or it is over or has never begun
            ++players;
            canMove += person.press("Start turn");
        }
        EXPECT_EQ(canMove, players > 0 ? 1 : 0) << world;
    }
}

TEST(OnlineJourney, WhoDoesNotSeeHearsWhatIsShown)
{
    SeededDraws draws{7};
    game_server::GameServer server{settings(), [](const std::string &, const std::string &) {}};
    Wanderer people[] = {{server, "Ann"}, {server, "Bob"}};
    Wanderer &ann = people[0];
    ann.platform.voice = true;
    GameWindow window(ann.game);
    std::map<std::string, int> visits;
    for (int step = 0; step < 1500 && !testing::Test::HasFailure(); ++step) {
        people[step % 2].makeStep();
        if (++visits[ann.openScreen()] % 20 == 1) {
            EXPECT_EQ(heardAmiss(window), "") << ann.openScreen();
        }
    }
}
