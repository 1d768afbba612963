#include "support/seeded_draws.h"
#include "ui/framework/picture_provider.h"
#include "ui/player.h"
#include "ui/screen_test.h"

#include <deque>
#include <map>
#include <set>

namespace {

struct Start {
    int language, mode;
};

/// Somebody who wants to have tried everything, and remembers where it led. --gtest_shuffle --gtest_repeat=10 sends ten
/// of them on journeys of their own.
struct Journey : ScreenTest, testing::WithParamInterface<Start> {
    Player player{game};
    SeededDraws draws{7u + static_cast<unsigned>(testing::UnitTest::GetInstance()->random_seed())};
    std::set<std::string> pictures;                                 ///< seen so far
    std::map<std::string, std::map<std::string, std::string>> ways; ///< from a screen by a control; "" is untried

    Journey()
    {
        platform.facts.systemMemory = 32'000;
        game.saves.PlayerSettings().langID = GetParam().language;
        game.language.start();
        startGame(45, GetParam().mode);
        game.screens.open(To::showGameStartScreen);
        player.wait();
    }
    std::vector<Choice> choices()
    {
        std::vector<Choice> all = player.choices();
        // In long lists the first rows stand for all.
        std::erase_if(
            all, [](const Choice &choice) { return choice.place.starts_with("DataList") && choice.place[9] > '2'; });
        all.push_back({"Escape", "Escape", "Escape", false, [this] { player.pressEscape(); }});
        return all;
    }
    /// The first step of the shortest known way to a control that was never pressed, if it is one of these.
    const Choice *nextStep(const std::vector<Choice> &offered)
    {
        std::set<std::string> known{player.screen()};
        std::deque<std::pair<std::string, const Choice *>> reached;
        for (const Choice &choice : offered) {
            const std::string &target = ways[player.screen()][choice.place];
            if (target.empty())
                return &choice;
            if (known.insert(target).second)
                reached.push_back({target, &choice});
        }
        for (; !reached.empty(); reached.pop_front())
            for (const auto &[place, target] : ways[reached.front().first]) {
                if (target.empty())
                    return reached.front().second;
                if (known.insert(target).second)
                    reached.push_back({target, reached.front().second});
            }
        return nullptr;
    }
    void makeStep()
    {
        const std::string screen = player.screen();
        const std::vector<Choice> offered = choices();
        for (const Choice &choice : offered)
            EXPECT_NE(choice.spoken, "") << screen << " has no word for " << choice.place;
        for (const std::string &picture : player.pictures()) {
            const bool isNew = pictures.insert(picture).second;
            EXPECT_TRUE(!isNew || pictureFile(QString::fromStdString(picture)) != "") << screen << " shows " << picture;
        }
        // A whim now and then, as some controls show only after others were pressed.
        const bool isWhim = drawBetween(1, 4) == 1;
        const Choice *choice = isWhim ? nullptr : nextStep(offered);
        if (!choice)
            choice = &offered[static_cast<std::size_t>(drawBetween(1, static_cast<int>(offered.size())) - 1)];
        SCOPED_TRACE(screen + " " + choice->place);
        choice->press();
        if (drawBetween(1, 4) == 1)
            player.pressAgain(screen, choice->place);
        player.wait();
        ASSERT_NE(player.screen(), "");
        ways[screen][choice->place] = player.screen();
        if (ownCountry(h).Mode == mode::spectator) {
            EXPECT_THAT(player.screen(), testing::Not(testing::AnyOf("showGameWarRoom", "showGameDiplomacy",
                                                                     "showGameSpyCenter", "menuSelectPoWAction")))
                << "a spectator gives no orders";
        }
    }
    std::vector<std::string> untried() const
    {
        std::vector<std::string> all;
        for (const auto &[screen, controls] : ways)
            for (const auto &[place, target] : controls)
                if (target.empty())
                    all.push_back(screen + " " + place);
        return all;
    }
};

} // namespace

TEST_P(Journey, whateverIsPressedAfterWhateverElseAScreenStaysOpen)
{
    for (int step = 0; step < 8000 && !HasFatalFailure(); ++step)
        makeStep();
    EXPECT_THAT(untried(), testing::IsEmpty());
}

INSTANTIATE_TEST_SUITE_P(Worlds, Journey, testing::Values(Start{1, 1}, Start{1, 6}, Start{2, 3}, Start{2, 7}),
                         [](const auto &start) {
                             return (start.param.language == 1 ? "EnglishMode" : "ArabicMode") +
                                    std::to_string(start.param.mode);
                         });
