#include "rules/borders.h"
#include "rules/diplomacy_orders.h"
#include "rules/war_orders.h"
#include "state/amounts.h"
#include "state/forces.h"
#include "state/map.h"
#include "support/seeded_draws.h"
#include "ui/hub/popEnterGameMessage.h"
#include "ui/player.h"
#include "ui/screen_test.h"

namespace {

using namespace country;

/// Months of a hard war, of which somebody only reads the briefing.
struct WarStory : ScreenTest, testing::WithParamInterface<int> {
    const int me = GetParam();
    Player player{game};

    WarStory() { startGame(me); }
    std::vector<int> neighbours()
    {
        std::vector<int> all;
        for (const Front &front : frontsOf(h, me))
            all.push_back(front.country);
        return all;
    }
    void attackNeighbours(std::size_t most)
    {
        const std::vector<int> near = neighbours();
        for (std::size_t i = 0; i < std::min(near.size(), most); ++i)
            if (const DiplomacyOrder order{me, near[i], action::declareWar}; whyNot(h, order) == message::none)
                carryOut(h, order);
    }
    void sendArmies()
    {
        for (const int enemy : neighbours())
            if (const WarOrder order{me, enemy, operation::move50};
                relation(h, me, enemy) == level::war && whyNot(h, order) == message::none)
                carryOut(h, order);
    }
    /// False when the game is over.
    bool passMonth()
    {
        open(To::showGameMainScreen);
        player.press("Pass the month");
        if (openScreen() == "showGameNewsEconomy")
            player.press("Briefing");
        return openScreen() == "popEnterGameMessage";
    }
    /// What the briefing says in red or green.
    std::string told()
    {
        std::string text;
        for (const Row &row : game.screens.get<popEnterGameMessage>().situation.rows())
            if (row.titleRole != Role::Text)
                text += row.title + " " + row.detail + "\n";
        return text;
    }
};

} // namespace

TEST_P(WarStory, NothingThatCostsATenthIsMissingOrGrey)
{
    const SeededDraws draws(GetParam());
    attackNeighbours(3);
    for (int month = 2; month <= 24; ++month) {
        SCOPED_TRACE(month);
        sendArmies();
        const Country before = withArmies(h, me);
        if (!passMonth())
            break;
        const Country after = withArmies(h, me);
        const std::string story = told();
        for (const TblWarNews &row : h.db.getWarNews()) {
            const WarReport report = warReportFrom(row.WarBattleData, row.WarType);
            const Losses lost = row.PrimaryWPlayerID == me  ? report.lostX
                                : row.TargetWPlayerID == me ? report.lostY
                                                            : Losses();
            for (const Force &force : allForces()) {
                const i64 number = force.lost(lost), had = std::max(force.count(before), force.count(after));
                const bool isTold = story.find(counted(textOf(force.name), number)) != story.npos;
                EXPECT_TRUE(isTold || number <= 10 || number * 10 <= had) << textOf(force.name) << " in\n" << story;
            }
        }
        const bool isRobbed = story.find("treasury") != story.npos;
        EXPECT_TRUE(isRobbed || after.Money >= before.Money / 10 * 9) << story;
    }
}

INSTANTIATE_TEST_SUITE_P(Countries, WarStory, testing::Values(vietnam, thailand, india, pakistan, iran),
                         [](const auto &country) { return "of" + std::to_string(country.param); });
