#include "ui/screen_test.h"

#include <QQmlListReference>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using Story = std::vector<std::string>;

/// A screen that writes down what happens to it.
class Actor : public Screen {
public:
    Actor(Game &game, Story *gameStory) : Screen(game), story(*gameStory) {}
    using Screen::isRegistered;
    using Screen::open;
    using Screen::redrawsAlways;
    using Screen::updateScreenLanguage;

    std::function<void()> whenActivated, whenChecked;
    Label title;

protected:
    void created() override { tell("created"); }
    void activated() override
    {
        tell("activated");
        if (whenActivated)
            whenActivated();
        updateScreenLanguage();
    }
    void redraw(const Texts &texts) override
    {
        tell("drawn");
        title = texts[Text::back];
    }
    void check() override
    {
        if (whenChecked)
            whenChecked();
    }
    void deactivated() override { tell("closed"); }
    void goBack() override { open(To::showGameMainScreen); }

private:
    void tell(const std::string &what)
    {
        story.push_back((name() == To::showGameMainScreen ? "main " : "menu ") + what);
    }
    Story &story;
};

struct ScreenProtocol : ScreenTest {
    Story story;
    Actor *main, *menu;

    ScreenProtocol()
    {
        game.screens.add<Actor>(To::showGameMainScreen, &story);
        game.screens.add<Actor>(To::menuSelectMain, &story);
        main = &game.screens.get<Actor>(To::showGameMainScreen);
        menu = &game.screens.get<Actor>(To::menuSelectMain);
        open(To::showGameMainScreen);
        story.clear();
    }
};

} // namespace

TEST_F(ScreenProtocol, theOtherScreenHasDrawnBeforeTheOpenerCloses)
{
    main->open(To::menuSelectMain);
    EXPECT_THAT(story, ElementsAre("menu created", "menu activated", "menu drawn", "main closed"));
    EXPECT_EQ(openScreen(), "menuSelectMain");
}

TEST_F(ScreenProtocol, aScreenKeepsItsTextsUntilItIsAsked)
{
    main->title = "old";
    main->updateScreenLanguage();
    EXPECT_EQ(main->title.text(), "old");
    main->ReloadOnce = true;
    main->updateScreenLanguage();
    main->updateScreenLanguage();
    EXPECT_THAT(story, ElementsAre("main drawn"));
}

TEST_F(ScreenProtocol, aClosedScreenWithItsFlagSetDrawsWithTheNextBroadcast)
{
    main->open(To::menuSelectMain);
    story.clear();
    main->ReloadOnce = true;
    menu->updateScreenLanguage();
    EXPECT_THAT(story, ElementsAre("main drawn"));
}

TEST_F(ScreenProtocol, aScreenThatWasNeverOpenHearsNothing)
{
    menu->ReloadOnce = true;
    main->updateScreenLanguage();
    EXPECT_THAT(story, IsEmpty());
}

TEST_F(ScreenProtocol, aFullRedrawNeedsNoFlagWhereTheScreenSaysSo)
{
    main->redrawsAlways = true;
    main->updateScreenLanguage();
    main->updateScreenLanguage();
    EXPECT_THAT(story, ElementsAre("main drawn", "main drawn"));
}

TEST_F(ScreenProtocol, someScreenStaysOpenWhenTheOtherHandsBackAtOnce)
{
    menu->whenActivated = [this] { menu->open(To::showGameMainScreen); };
    main->open(To::menuSelectMain);
    EXPECT_EQ(openScreen(), "showGameMainScreen");
    EXPECT_FALSE(menu->isActive());
}

TEST_F(ScreenProtocol, theBackKeyStopsTheSoundAndTheRestOfTheCheckStillRuns)
{
    menu->whenChecked = [this] { story.push_back("menu checked"); };
    main->open(To::menuSelectMain);
    platform.playing = "click";
    story.clear();
    pressBackKey();
    EXPECT_THAT(story, ElementsAre("main activated", "main drawn", "menu closed", "menu checked"));
    EXPECT_EQ(platform.playing, "");
    tick();
    EXPECT_EQ(openScreen(), "showGameMainScreen") << "one press reached two screens";
}

TEST_F(ScreenTest, aFigureWithoutANameStandsInOneLineInEveryLanguage)
{
    for (const int language : {1, 2}) {
        game.saves.PlayerSettings().langID = language;
        game.language.start();
        RowControl row;
        row.show({.title = "Wars", .cells = {{.value = "5"}}});
        const QQmlListReference cells(&row, "cells");
        ASSERT_EQ(cells.count(), 1) << language;
        EXPECT_EQ(cells.at(0)->property("caption").toString(), "") << language;
        EXPECT_FALSE(cells.at(0)->property("text").toString().contains('\n')) << language;
    }
}
