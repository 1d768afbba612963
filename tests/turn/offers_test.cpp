#include "rules/diplomacy_orders.h"
#include "rules/offers.h"
#include "state/messages.h"
#include "state/names.h"
#include "support/world.h"
#include "turn/first_draws.h"
#include "turn/new_game.h"
#include "turn/turn.h"

namespace {

constexpr int first = 9, second = 38;

/// What the first player has written to the second.
std::vector<TblRelationsNews> letters(const Vantor_Handler &h)
{
    std::vector<TblRelationsNews> rows = h.db.getRelationsNewsByCountryID(first);
    std::erase_if(rows, [](const TblRelationsNews &row) {
        return row.TargetRPlayerID != second ||
               (row.RelationsOP != action::offerPeace && row.RelationsOP != action::militaryAssistance);
    });
    return rows;
}

void pass(Vantor_Handler &h)
{
    if (beginPass(h))
        moveWorld(h);
    h.saves.Save();
}

void beginGameOfTwo(Vantor_Handler &h)
{
    h.typeOfGamePlaying = gameKind::hotSeat;
    h.selectedModeDone = h.selectedDifficultyDone = 1;
    h.playersPlaying = 2;
    h.playerTurn = h.gameTurnNumber = 1;
    h.countrySelect[1] = first;
    h.countrySelect[2] = second;
    h.db.addHotSeatPlayersData(h.hotSeatRow());
    prepareNewGame(h);
    buildNewGame(h);
}

} // namespace

TEST(Offers, OneHumanReadsWhatAnotherWroteAlsoAfterARestart)
{
    const FirstDraws draws{};
    const TestFolder folder;
    {
        SaveManager saves(folder.path);
        Vantor_Handler h(saves);
        beginGameOfTwo(h);
        change(h, first, [](Country &country) { country.Tanks = 50, country.Money = 9000; });
        relate(h, first, second, level::friendly);
        carryOut(h, AssistanceOrder{first, second, {0, 50}});
        relate(h, first, second, level::neutral);
        carryOut(h, DiplomacyOrder{first, second, action::offerPeace});
        EXPECT_EQ(relation(h, first, second), level::neutral) << "a human is asked first";
        pass(h);
    }
    SaveManager saves(folder.path);
    Vantor_Handler h(saves);
    h.typeOfGamePlaying = gameKind::hotSeat;
    h.getTblHotSeatPlayersData();
    ASSERT_EQ(ownCountry(h).PlayerID, second);
    const std::vector<TblRelationsNews> read = letters(h);
    ASSERT_EQ(read.size(), 2u);
    const OfferAnswer answer{second, read[1].RelationsID, true};
    ASSERT_EQ(whyNot(h, answer), message::none);
    carryOut(h, answer);
    EXPECT_EQ(relation(h, first, second), level::peace);
    EXPECT_EQ(relation(h, second, first), level::peace);

    pass(h); // the first month ends
    EXPECT_EQ(letters(h).size(), 2u);
    pass(h);
    pass(h);
    EXPECT_EQ(letters(h).size(), 0u);
}
