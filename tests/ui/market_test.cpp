#include "rules/arms_market.h"
#include "rules/technology_orders.h"
#include "rules/war_orders.h"
#include "state/amounts.h"
#include "state/functions.h"
#include "state/rows.h"
#include "support/seeded_draws.h"
#include "ui/market/menuBuyWeaponsFromSupplier.h"
#include "ui/market/showGameBuyWeapons.h"
#include "ui/market/showGameBuyWeaponsMarket.h"
#include "ui/market/showGameBuyWeaponsSupplier.h"
#include "ui/market/showGameTechnologyScreen.h"
#include "ui/market/showGameWorldMissions.h"
#include "ui/market/supplier_texts.h"
#include "ui/screen_test.h"

using testing::HasSubstr;

namespace {

using namespace country;

struct Market : ScreenTest {
    Market()
    {
        startGame(thailand);
        change(h, thailand, [](Country &c) { c.Money = 100'000; });
    }
    Country player() { return countryOf(h, thailand); }
    /// Presses the first thing that can be bought.
    static void buyFirst(const List &rows)
    {
        for (std::size_t row = 0; row < rows.rows().size(); ++row)
            if (rows.rows()[row].buttons[0].enabled)
                return rows.pressButton(static_cast<int>(row), 0);
        FAIL() << "nothing is for sale";
    }
};

} // namespace

TEST_F(Market, aLevelIsBoughtAndTheRowsFollow)
{
    auto &screen = open<showGameTechnologyScreen>();
    ASSERT_EQ(screen.technologies.rows().size(), technologyItems);
    const int before = player().TechEducation;
    screen.technologies.pressButton(0, 0);
    EXPECT_EQ(platform.playing, "buysellmany");
    tick();
    EXPECT_EQ(player().TechEducation, before + 1);
    EXPECT_THAT(screen.technologies.rows()[0].cells[0].value, HasSubstr(std::to_string(before + 1) + " /"));
    EXPECT_THAT(screen.money.text(), HasSubstr(getFormatedAmount(player().Money)));

    screen.technologyBuyQuantity.press();
    EXPECT_EQ(openScreen(), "menuTechnologyQuantityBuy");
    game.screens.active()->backKey();
    h.quantityTechnologyBuy = 5;
    open(To::showGameTechnologyScreen);
    const std::string price = screen.technologies.rows()[0].buttons[0].text;
    const int money = player().Money;
    screen.technologies.pressButton(0, 0);
    EXPECT_EQ(price, millions(currentTexts(), money - player().Money)) << "of all five levels";

    h.quantityTechnologyBuy = 10;
    change(h, thailand, [](Country &c) { c.Money = 10'000; });
    open(To::showGameTechnologyScreen);
    screen.technologies.pressButton(0, 0);
    EXPECT_EQ(openScreen(), "popErrorShow") << "one level could be paid, not ten";
}

TEST_F(Market, unitsAreBoughtFromEverySupplier)
{
    for (const int door : {0, 1, 2}) {
        SCOPED_TRACE(door);
        open<showGameBuyWeapons>().doors.press(door);
        if (openScreen() == "showGameBuyWeaponsMarket") {
            const List &suppliers = open<showGameBuyWeaponsMarket>().suppliers;
            EXPECT_EQ(suppliers.rows().size(), std::size(foreignSuppliers));
            suppliers.press(0);
        }
        ASSERT_EQ(openScreen(), "showGameBuyWeaponsSupplier");
        const int money = player().Money;
        buyFirst(open<showGameBuyWeaponsSupplier>().offers);
        ASSERT_EQ(openScreen(), "menuBuyWeaponsFromSupplier");
        open<menuBuyWeaponsFromSupplier>().options.press(0);
        EXPECT_LT(player().Money, money);
        EXPECT_EQ(openScreen(), "showGameBuyWeaponsSupplier");
    }
}

TEST_F(Market, whatStandsAtABorderIsOwnedToo)
{
    h.SupplierID = ownIndustry;
    const auto owned = [&] {
        std::vector<std::string> numbers;
        for (const Row &row : open<showGameBuyWeaponsSupplier>().offers.rows())
            numbers.push_back(row.cells[0].value);
        return numbers;
    };
    const std::vector<std::string> atHome = owned();
    carryOut(h, WarOrder{thailand, myanmar, operation::moveEverything});
    EXPECT_EQ(player().Tanks, 0);
    EXPECT_EQ(owned(), atHome);
}

TEST_F(Market, whereCountriesSellArmsOnePurchaseAMonthIsEnough)
{
    h.db.emptyPlayersData();
    startGame(thailand, mode::armsTrade);
    change(h, thailand, [](Country &c) { c.Money = 100'000; });
    setRelation(h, thailand, russia, level::alliance);
    auto &hub = open<showGameBuyWeapons>();
    ASSERT_EQ(hub.doors.rows().size(), 1u) << "neither own industry nor black market";
    h.SupplierID = russia;
    buyFirst(open<showGameBuyWeaponsSupplier>().offers);
    auto &amounts = open<menuBuyWeaponsFromSupplier>();
    EXPECT_THAT(amounts.subtitle.text(), HasSubstr("You can buy once a month."));
    amounts.options.press(0);
    ASSERT_EQ(openScreen(), "showGameBuyWeapons");
    hub.doors.press(0);
    EXPECT_EQ(openScreen(), "popErrorShow");

    h.db.emptyPlayersData();
    startGame(thailand, mode::armsTrade);
    open(To::showGameBuyWeapons);
    hub.doors.press(0);
    EXPECT_EQ(openScreen(), "showGameBuyWeaponsMarket") << "a new game begins with a month of its own";
}

TEST_F(Market, whoIsListedAsASellerSells)
{
    const SeededDraws draws{3};
    for (const int gameMode : {mode::classic, mode::armsTrade}) {
        h.db.emptyPlayersData();
        startGame(thailand, gameMode);
        relate(h, russia, japan, level::war);
        int refusals = 0;
        for (int i = 0; i < int{std::size(foreignSuppliers)}; ++i) {
            const List &suppliers = open<showGameBuyWeaponsMarket>().suppliers;
            const Row row = suppliers.rows()[i];
            SCOPED_TRACE(row.title + ": " + row.detail);
            refusals += !row.enabled;
            const bool isAtWar = row.title == "Russia" || row.title == "Japan";
            EXPECT_EQ(row.detail.find("At war") != row.detail.npos, gameMode == mode::armsTrade && isAtWar);
            if (!row.enabled)
                continue;
            suppliers.press(i);
            const auto &supplier = game.screens.get<showGameBuyWeaponsSupplier>();
            EXPECT_THAT(supplier.weaponsSupplierText.text(), HasSubstr(row.detail));
            EXPECT_GT(supplier.offers.rowCount(), 0);
            EXPECT_EQ(supplier.title.property("spoken").toString().toStdString(), "Weapons Market: " + row.title);
        }
        EXPECT_GT(refusals, 2);
    }
}

TEST_F(Market, whereCountriesTradeArmsASupplierSaysHowOftenAndACountryHowMuch)
{
    const struct {
        int mode, supplier;
        bool saysHowOften, saysHowMuch;
    } cases[] = {{mode::armsTrade, russia, true, true},
                 {mode::armsTrade, outside::unitedStates, true, false},
                 {mode::classic, russia, false, false}};
    for (const auto &[gameMode, supplier, saysHowOften, saysHowMuch] : cases) {
        h.db.emptyPlayersData();
        startGame(thailand, gameMode);
        h.SupplierID = supplier;
        h.weaponTypeCheckID = weapon::APCs;
        const std::string page = open<showGameBuyWeaponsSupplier>().weaponsSupplierText.text(),
                          menu = open<menuBuyWeaponsFromSupplier>().subtitle.text();
        for (const std::string &words : {page, menu}) {
            EXPECT_EQ(words.find("once a month") != words.npos, saysHowOften) << words;
            EXPECT_EQ(words.find("at most 5 to 25%") != words.npos, saysHowMuch) << words;
        }
    }
    EXPECT_EQ(SupplierText(level::cold, true, true),
              textOf(Text::too_little_trust) + " " + textOf(Text::no_weapons_for_sale));
}

TEST_F(Market, anEmbargoIsToldByEverySupplier)
{
    h.db.addUNResolutionData(
        {.resolutionID = 1, .targetID = thailand, .resolutionType = resolution::restrictArms, .resolutionStatus = 1});
    for (const int supplier : std::vector<int>{ownIndustry, blackMarketSupplier, russia}) {
        h.SupplierID = supplier;
        const auto &screen = open<showGameBuyWeaponsSupplier>();
        EXPECT_THAT(screen.weaponsSupplierText.text(), HasSubstr("United Nations"));
        for (const Row &row : screen.offers.rows())
            EXPECT_FALSE(row.buttons[0].enabled);
    }
    EXPECT_THAT(open<showGameBuyWeaponsMarket>().cutOff.text(), HasSubstr("United Nations"));
}

TEST_F(Market, underABlockadeTheOwnIndustrySaysWhyItSellsNothingAndWhatItStillBuilds)
{
    h.SupplierID = ownIndustry;
    const auto textOfIndustry = [this] { return open<showGameBuyWeaponsSupplier>().weaponsSupplierText.text(); };
    const auto secondLine = [](const std::string &text) { return text.substr(text.find('\n')); };
    const std::string before = textOfIndustry();
    setBlockade(h, thailand, true);
    EXPECT_THAT(textOfIndustry(), testing::StartsWith(textOf(Text::under_blockade)));
    EXPECT_EQ(secondLine(textOfIndustry()), secondLine(before));

    const std::string amongHumans = "that a human player accepts";
    EXPECT_THAT(textOfIndustry(), testing::Not(HasSubstr(amongHumans)));
    h.typeOfGamePlaying = gameKind::hotSeat;
    h.playerTurn = 1;
    EXPECT_THAT(textOfIndustry(), HasSubstr(amongHumans));
}

TEST_F(Market, oneMissionRunsAtATime)
{
    auto &screen = open<showGameWorldMissions>();
    ASSERT_EQ(screen.missions.rows().size(), 12u);
    screen.missions.press(8);
    tick();
    EXPECT_TRUE(screen.missions.rows()[8].marked);
    for (const Row &mission : screen.missions.rows())
        EXPECT_FALSE(mission.enabled);
    EXPECT_EQ(player().Money, 100'000 - 10);
}
