#include "rules/offers.h"
#include "rules/technology_orders.h"
#include "state/rows.h"
#include "support/seeded_draws.h"
#include "ui/framework/pronunciation.h"
#include "ui/hands.h"
#include "ui/listening.h"
#include "ui/player.h"
#include "ui/screen_test.h"

#include <QRegularExpression>

#include <map>
#include <tuple>

namespace {

/// Somebody who has switched the screen off.
struct Blind : ScreenTest, Hands {
    SeededDraws draws{7};

    Blind() : Hands(game)
    {
        game.saves.PlayerSettings().login = 3;
        game.language.start();
        look();
    }
    /// What is said after a key.
    std::vector<std::string> hear(Qt::Key key)
    {
        platform.said.clear();
        press(key);
        look();
        return platform.said;
    }
    /// Goes on until something that begins so is said.
    void goTo(const std::string &wanted)
    {
        for (int presses = 0; presses < 100; ++presses)
            if (const auto said = hear(Qt::Key_Tab); !said.empty() && said[0].find(" " + wanted) == 2)
                return;
        ADD_FAILURE() << "nothing begins with " << wanted;
    }
    std::vector<std::string> choose(const std::string &wanted)
    {
        goTo(wanted);
        return hear(Qt::Key_Return);
    }
};

struct EveryLanguage : testing::Test {
    TestFolder folder;
    SaveManager saves{folder.path};
    Language language{readLanguageFiles(assetPath("languages")), saves, {[] {}, [] { return false; }}};

    void speak(int id) { language.setLanguage(id); }
    std::string said(std::string_view text)
    {
        return pronounced(QString::fromStdString(checkLanguageDirection(text)), language.code()).toStdString();
    }
};

using testing::AllOf;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using testing::StartsWith;

/// Somebody who presses what he has pressed least, and hears all that is shown.
struct Listener : ScreenTest, testing::WithParamInterface<int> {
    SeededDraws draws{7};
    Player player{game};
    std::map<std::string, int> presses, visits;

    Listener()
    {
        platform.facts.systemMemory = 32'000;
        followLanguage(game.language);
        game.saves.PlayerSettings().langID = GetParam();
        game.language.start();
        startGame(45);
    }
    ~Listener() override { QGuiApplication::setLayoutDirection(Qt::LeftToRight); }

    void makeStep()
    {
        std::vector<Choice> all = player.choices();
        all.push_back({"Escape", "Escape", "Escape", false, [this] { player.pressEscape(); }});
        const auto times = [this](const Choice &choice) { return presses[player.screen() + choice.place]; };
        const Choice &rarest = *std::ranges::min_element(all, {}, times);
        const Choice &any = all[static_cast<std::size_t>(drawBetween(1, static_cast<int>(all.size())) - 1)];
        const Choice &choice = drawBetween(1, 4) == 1 ? any : rarest;
        ++presses[player.screen() + choice.place];
        choice.press();
        player.wait();
    }
};

} // namespace

TEST_F(Blind, theVoiceBeginsWithWhatHasTheFocusAndReturnLeadsOn)
{
    EXPECT_THAT(hear(Qt::Key_Tab), IsEmpty());
    EXPECT_THAT(hear(Qt::Key_A), ElementsAre("en Quorvant, Single player"));
    EXPECT_THAT(hear(Qt::Key_Return), ElementsAre("en Single player, Start game"));
    EXPECT_EQ(openScreen(), "showGameStartSinglePlayerScreen");
}

TEST_F(Blind, theVeryFirstPageHasTheVoice)
{
    open(To::menuSelectLanguage);
    look();
    EXPECT_THAT(hear(Qt::Key_A), ElementsAre("en Choose a language, English, chosen"));
}

TEST_F(Blind, aGameIsSetUpAndPlayedByWhatIsSaid)
{
    platform.voice = true;
    choose("Single player");
    hear(Qt::Key_Return);
    hear(Qt::Key_Return);
    EXPECT_THAT(choose("India"), ElementsAre("en New game, Country, India. Game mode, Choose a mode"));
    startGame();
    open(To::showGameSpyCenter);
    look();
    EXPECT_THAT(hear(Qt::Key_Return),
                ElementsAre("en Choose a mission, Spy on the armed forces, Cost 25 million dollars"));
    hear(Qt::Key_Return);
    hear(Qt::Key_Return);
    EXPECT_THAT(hear(Qt::Key_Return),
                ElementsAre(AllOf(StartsWith("en Spy Centre, Target country"), HasSubstr(". Give the order"))))
        << "though a portrait stands there now";
    open(To::showGameUnitedNations);
    look();
    EXPECT_THAT(choose("Submit"), ElementsAre("en Choose a resolution first.")) << "before the ways back";
    EXPECT_THAT(hear(Qt::Key_Return), ElementsAre("en United Nations, Choose a resolution"))
        << "where there is nothing to choose, it closes";
    hear(Qt::Key_Escape);
    EXPECT_THAT(hear(Qt::Key_Escape), ElementsAre("en Map, Menu")) << "not the page of that name";
}

TEST_F(Blind, aPageThatLeadsOnAtOnceIsNotHeard)
{
    platform.voice = true;
    startGame();
    open(To::showGameMainScreen);
    look();
    EXPECT_THAT(choose("Pass the month"), ElementsAre(StartsWith("en Economy news")));
}

TEST_F(Blind, whatChangesUnderTheFocusIsSaid)
{
    platform.voice = true;
    open(To::showGameSettings);
    look();
    EXPECT_THAT(hear(Qt::Key_Tab), ElementsAre("en Back, Start menu"));
    EXPECT_THAT(hear(Qt::Key_Tab), ElementsAre("en Sound, On"));
    EXPECT_THAT(hear(Qt::Key_Return), ElementsAre("en Off"));
    startGame();
    open(To::showGameDiplomacy);
    look();
    EXPECT_THAT(choose("Alliances"), ElementsAre("en Alliances, 1, chosen"));
}

TEST_F(Blind, aPurchaseIsHeardByWhatThePlayerHasNow)
{
    using namespace country;
    platform.voice = true;
    startGame(thailand);
    const TechnologyItem &education = technologyItem(1);
    change(h, thailand, [&](Country &c) { c.Money = static_cast<int>(priceOf(c, education, 1)); });
    const std::string next = std::to_string(ownCountry(h).TechEducation + 1);
    open(To::showGameTechnologyScreen);
    look();
    const std::string price = std::to_string(priceOf(ownCountry(h), education, 1));
    goTo("Education");
    EXPECT_THAT(hear(Qt::Key_Tab), ElementsAre("en Buy, " + price + " million dollars")) << "its row has said the rest";
    EXPECT_THAT(hear(Qt::Key_Return),
                ElementsAre(AllOf(HasSubstr("Level " + next + " of 999"), Not(HasSubstr("possible")))));
    EXPECT_THAT(hear(Qt::Key_Return), ElementsAre("en Not possible now"));
    hear(Qt::Key_Down);
    EXPECT_THAT(hear(Qt::Key_Backtab), ElementsAre(StartsWith("en Buy: Education, Level"))) << "from another row";

    change(h, thailand, [](Country &c) { c.Money = 1'000'000, c.TechMilitaryIndustry = 90, c.Tanks = 148; });
    open(To::showGameBuyWeaponsSupplier);
    look();
    goTo("Tanks");
    choose("Buy");
    EXPECT_THAT(choose("10,"), ElementsAre(HasSubstr("Buy: Tanks, Owned 158, Price")));

    game.language.setLanguage(2);
    open(To::showGameTechnologyScreen);
    look();
    goTo(textOf(education.name));
    EXPECT_THAT(hear(Qt::Key_Tab), ElementsAre(Not(HasSubstr(textOf(education.name))))) << "with an Arabic comma";
}

TEST_F(Blind, aVoteBeginsWithTheProposalAndItsOutcomeIsSaidOnce)
{
    platform.voice = true;
    startGame();
    open(To::showGameUnitedNations);
    look();
    EXPECT_THAT(hear(Qt::Key_Return), ElementsAre(StartsWith("en Choose a resolution, Arms embargo")));
    hear(Qt::Key_Return);
    hear(Qt::Key_Return);
    for (const Qt::Key key : {Qt::Key_Tab, Qt::Key_Tab, Qt::Key_Tab, Qt::Key_Return})
        hear(key);
    EXPECT_THAT(choose("Submit"), ElementsAre(HasSubstr("proposes:\nArms embargo")));
    for (int presses = 0; presses < 50 && platform.said != std::vector<std::string>{"en Yes"}; ++presses)
        hear(Qt::Key_Backtab);
    EXPECT_THAT(hear(Qt::Key_Return), ElementsAre("en Result"));
    for (int presses = 0; presses < 20 && !platform.said.back().starts_with("en Yes: "); ++presses) {
        platform.said.clear();
        press(Qt::Key_Tab);
        show(5);
    }
    for (int halfSeconds = 0; halfSeconds < 8; ++halfSeconds)
        look();
    EXPECT_THAT(platform.said, ElementsAre(StartsWith("en Yes: "), StartsWith("en The resolution")));
}

TEST_F(Blind, anOrderThatCantBeGivenSaysWhyWithItsTarget)
{
    using namespace country;
    platform.voice = true;
    startGame(thailand);
    change(h, thailand, [](Country &c) { c.Jets = 500, c.AircraftCarriers = 0, c.Helicopters = 5; });
    ::relate(h, thailand, japan, level::war);
    open(To::showGameWarRoom);
    look();
    hear(Qt::Key_Return);
    goTo("Helicopter attack, Not enough: Helicopters 12");
    EXPECT_THAT(choose("Air raid on troops"), ElementsAre(StartsWith("en War Room, Operation: Air raid")));
    hear(Qt::Key_Return);
    EXPECT_THAT(hear(Qt::Key_Return),
                ElementsAre(AllOf(HasSubstr("Japan"), HasSubstr(". Give the order: Your aircraft cannot reach"))));
}

TEST_F(Blind, eachAttackIsHeardThoughItIsToldInTheSameWords)
{
    using namespace country;
    platform.voice = true;
    startGame(thailand);
    change(h, thailand, [](Country &c) { c.Troops = 900'000, c.Rebels = 90'000'000; });
    open(To::showGameWarRoom); // the first time it forgets what was chosen
    h.selectedMission = operation::attackRebels;
    open(To::menuSelectWarAction);
    look();
    EXPECT_THAT(hear(Qt::Key_Escape), ElementsAre("en War Room, Give the order"));
    EXPECT_THAT(hear(Qt::Key_Return), ElementsAre(HasSubstr("attacked the rebels")));
    goTo("Attack the rebels again");
    for (int attacks = 0; attacks < 2; ++attacks)
        EXPECT_THAT(hear(Qt::Key_Return), ElementsAre(HasSubstr("attacked the rebels")));
}

TEST_F(EveryLanguage, saysSignsInWords)
{
    constexpr int english = 1, arabic = 2, turkish = 5, french = 10, simplified = 15, hungarian = 27;
    const std::tuple<int, const char *, const char *> cases[] = {
        {english, "Date\n 1/1978", "Date, January 1978"},
        {english, "Treasury: -$35,833\u00A0million", "Treasury: minus 35833 million dollars"},
        {english, "$100 million to $50,000 million", "100 million dollars to 50000 million dollars"},
        {english, "Level 3 / 999", "Level 3 of 999"},
        {english, "Sound On/Off", "Sound On, Off"},
        {english, "Iran proposes:, Trade ban., Passed", "Iran proposes: Trade ban. Passed"},
        {english, "Adds 10% to income, births 23.1‰", "Adds 10 percent to income, births 23.1 per thousand"},
        {english, "Rebels −500, +10%", "Rebels minus 500, plus 10 percent"},
        {english, "their number × this level", "their number times this level"},
        {english, "Tanks ≥ 75, votes ≈ 4", "Tanks at least 75, votes about 4"},
        {english, "35% → 33%", "35 percent then 33 percent"},
        {english, "Arms embargo – India - passed", "Arms embargo, India, passed"},
        {english, "10–25% of the anti-aircraft units", "10–25 percent of the anti-aircraft units"},
        {english, "1,450,000 km²", "1450000 square kilometres"},
        {turkish, "Hazinenin %10'unu", "Hazinenin yüzde 10'unu"},
        {turkish, "Seviye 4 / 999, 2. seviyeden itibaren", "Seviye 999 üzerinden 4, 2. seviyeden itibaren"},
        {french, "12% de 35,833", "12 pour cent de 35833"},
        {simplified, "收入增加10%。", "收入增加百分之10。"},
        {simplified, "行动：，空袭部队", "行动：空袭部队"},
        {arabic, "العملية:، نشر القوات", "العملية: نشر القوات"},
        {hungarian, "a rakéták 25%-át", "a rakéták 25 százalékát"},
    };
    for (const auto &[language, written, words] : cases) {
        speak(language);
        EXPECT_EQ(said(written), words);
    }
}

TEST_F(EveryLanguage, hasWordsForAllSignsInItsTexts)
{
    const QRegularExpression silent("[%‰×+≥≈→²]"), placeholder("\\{[^}]*\\}");
    for (int id = 1; id <= 40; ++id) {
        if (!kindOfLanguage(id).id)
            continue;
        speak(id);
        for (int key = 0; key < numberOfTexts(); ++key) {
            const QString text = QString::fromStdString(textOf(static_cast<Text>(key))).replace(placeholder, "12");
            if (!text.contains(silent))
                continue;
            const std::string heard = said(text.toStdString());
            EXPECT_FALSE(QString::fromStdString(heard).contains(silent)) << id << ": " << heard;
        }
    }
}

TEST_F(Blind, aVoiceThatIsNotHeardYetStaysOnWhenItsKeyIsPressedAgain)
{
    hear(Qt::Key_F1);
    hear(Qt::Key_F1);
    EXPECT_TRUE(platform.voice);
    for (int halfSeconds = 0; halfSeconds < 4; ++halfSeconds)
        look();
    hear(Qt::Key_F1);
    EXPECT_FALSE(platform.voice);
}

TEST_F(Blind, theResultOfAnInvestigationIsSaidFirst)
{
    platform.voice = true;
    startGame();
    h.addSpyNews(country::india, ownCountry(h).PlayerID, 7, 13, "1500");
    open(To::showGameNewsSpy);
    look();
    EXPECT_THAT(choose("Money stolen"), ElementsAre(StartsWith("en Foreign spies")));
    EXPECT_THAT(choose("Investigate"), ElementsAre(AllOf(HasSubstr("Foreign spies"), Not(StartsWith("en Foreign")))));
    platform.said.clear();
    press(Qt::Key_Escape);
    for (int frame = 0; frame < 30; ++frame)
        show(1);
    EXPECT_THAT(platform.said, ElementsAre("en Espionage news")) << "the mission is no longer in the list";
}

TEST_F(Blind, whoComesBackToTheCountriesGoesOnWhereHeLeft)
{
    platform.voice = true;
    startGame(country::thailand);
    open(To::showGameDiplomacy);
    look();
    choose("Neighbours");
    choose("Malaysia");
    choose("Lower relations");
    EXPECT_THAT(choose("Back, Diplomacy"), Contains(HasSubstr("Malaysia"))) << "among all countries now";
    choose("Several countries");
    EXPECT_THAT(hear(Qt::Key_Escape), ElementsAre("en Diplomacy, Several countries"));
}

TEST_F(Blind, whoseRelationsAreShownIsSaidFirst)
{
    platform.voice = true;
    startGame();
    open(To::showGameDiplomacy);
    look();
    choose("Taiwan");
    EXPECT_THAT(choose("Show all relations"), ElementsAre(StartsWith("en Relations: Taiwan, Afghanistan")));
    EXPECT_THAT(hear(Qt::Key_Return), ElementsAre(StartsWith("en Relations: Afghanistan, ")));
}

TEST_F(Blind, theCountriesBeginAtTheFirstOneEachTimeTheMenuLeadsThere)
{
    platform.voice = true;
    startGame();
    open(To::showGameMainScreen);
    look();
    choose("Menu");
    for (int times = 0; times < 2; ++times) {
        EXPECT_THAT(choose("Diplomacy"), ElementsAre(StartsWith("en Diplomacy, Afghanistan")));
        goTo("Yemen");
        hear(Qt::Key_Escape);
    }
}

TEST_F(Blind, helpSaysWhatAnOptionDoesAndReturnTakesItUnlessItWouldBringWar)
{
    platform.voice = true;
    game.saves.PlayerSettings().gameHelp = true;
    startGame(country::thailand);
    open(To::showGameSpyCenter);
    look();
    hear(Qt::Key_Return);
    EXPECT_THAT(choose("Spy on technology"), ElementsAre(StartsWith("en Reports the target's technology")));
    EXPECT_THAT(hear(Qt::Key_Return), ElementsAre(StartsWith("en Spy Centre, Espionage mission, Spy on technology")));
    open(To::showGameDiplomacy);
    look();
    choose("Malaysia");
    EXPECT_THAT(choose("Declare war"), ElementsAre(StartsWith("en Both countries are at war at once")));
    EXPECT_THAT(hear(Qt::Key_Return), IsEmpty());
}

TEST_F(Blind, theNextVoteBeginsWithItsProposalNotWithTheAnswerToTheLastOne)
{
    using namespace country;
    platform.voice = true;
    startGame(thailand);
    for (const int target : {india, japan})
        h.db.addUNResolutionData({.resolutionID = target,
                                  .senderID = china,
                                  .targetID = target,
                                  .resolutionType = resolution::restrictArms,
                                  .resolutionTurnsLeft = 6});
    open(To::showGameMainScreen);
    look();
    choose("Vote: Arms embargo");
    EXPECT_THAT(choose("Abstain"), ElementsAre("en Result"));
    for (int halfSeconds = 0; halfSeconds < 8; ++halfSeconds) // until all votes are told
        look();
    choose("Back, Resolutions");
    EXPECT_THAT(choose("China proposes: Arms embargo, Japan"),
                ElementsAre(HasSubstr("proposes:\nArms embargo, Japan")));
}

TEST_F(Blind, whoComesBackToTheFootOfTheBriefingStaysThere)
{
    using namespace country;
    platform.voice = true;
    startGame(thailand);
    for (const int enemy : {china, india, japan, laos, malaysia, myanmar}) {
        ::relate(h, thailand, enemy, level::war);
        h.addDiplomacyNews(enemy, thailand, action::declareWar, 5, {0, 0, 0, 0});
    }
    open(To::popEnterGameMessage);
    look();
    choose("Diplomatic news for you");
    EXPECT_THAT(choose("Briefing"), ElementsAre(HasSubstr("Diplomatic news for you")));
}

TEST_F(Blind, whoHasAnsweredAnOfferHearsWhatHasComeOfIt)
{
    using namespace country;
    platform.voice = true;
    startGame(thailand);
    h.addDiplomacyNews(japan, india, action::threaten, 5, {0, 0, 0, 0});
    for (const int country : {laos, malaysia})
        h.addDiplomacyNews(country, thailand, action::offerPeace, 0, {0, answerTo(action::offerPeace, true), 0, 0});
    open(To::showGameNewsRelations);
    look();
    choose("Laos");
    EXPECT_THAT(choose("Accept"), ElementsAre("en Diplomacy news, Laos has signed a peace treaty with Thailand."));
    goTo("Malaysia");
    EXPECT_THAT(choose("Decline"), ElementsAre(StartsWith("en Malaysia"))) << "in the list, too";
    EXPECT_THAT(choose("Thailand"), ElementsAre("en Diplomacy news: Thailand"));
}

TEST_F(Blind, theNewsOfACountryAreOfferedOnceInAList)
{
    using namespace country;
    platform.voice = true;
    startGame(thailand);
    for (const int target : {india, china})
        h.addDiplomacyNews(japan, target, action::declareWar, 5, {0, 0, 0, 0});
    open(To::showGameNewsRelations);
    look();
    goTo("Japan");
    for (const char *next : {"News: Japan", "News: India", "Japan", "News: China", "Briefing"})
        EXPECT_THAT(hear(Qt::Key_Tab), ElementsAre(StartsWith(std::string("en ") + next)));
}

TEST_F(Blind, narrowedNewsSayWhoseTheyAreAndThatThereAreNone)
{
    using namespace country;
    platform.voice = true;
    startGame(thailand);
    h.addDiplomacyNews(japan, india, action::threaten, 5, {0, 0, 0, 0});
    h.addDiplomacyNews(laos, china, action::threaten, 5, {0, 0, 0, 0});
    open(To::showGameNewsRelations);
    look();
    constexpr std::pair<const char *, const char *> presses[] = {{"News: Japan", "en Diplomacy news: Japan"},
                                                                 {"All", "en Diplomacy news"},
                                                                 {"News: China", "en Diplomacy news: China"},
                                                                 {"Thailand", "en Diplomacy news: Thailand"}};
    for (const auto &[pressed, heard] : presses)
        EXPECT_THAT(choose(pressed), Contains(heard)) << pressed;
    choose("No news");
}

TEST_F(Blind, everyKeyHasAStopOfItsOwn)
{
    platform.voice = true;
    open(To::menuKeyboard);
    look();
    hear(Qt::Key_Tab);
    for (const char *key :
         {"Tab, To the next entry", "Esc, Back, Close", "Enter, Choose, Activate", "plus, minus Zoom"})
        EXPECT_THAT(hear(Qt::Key_Tab), ElementsAre(StartsWith(std::string("en ") + key)));
}

TEST_F(Blind, theVoiceFollowsTheLanguage)
{
    platform.voice = true;
    game.language.setLanguage(2);
    platform.said.clear();
    look();
    ASSERT_EQ(platform.said.size(), 1);
    EXPECT_THAT(platform.said[0], StartsWith("ar "));
}

/// Pages that hold what a game has brought.
TEST_P(Listener, hearsEveryTextOnce)
{
    GameWindow window(game);
    window.view().resize(960, 540);
    window.view().show();
    game.screens.open(To::showGameStartScreen);
    for (int step = 0; step < 800; ++step) {
        makeStep();
        if (++visits[openScreen()] % 12 != 1)
            continue;
        platform.voice = true; // he may just have switched it off
        EXPECT_EQ(heardAmiss(window), "") << openScreen();
    }
}

INSTANTIATE_TEST_SUITE_P(Directions, Listener, testing::Values(1, 2));
