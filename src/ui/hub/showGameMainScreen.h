#pragma once

#include "ui/framework/screen.h"

/// The bar over the map: how the country stands, the way to the menu, and the button that passes the month.
class showGameMainScreen : public Screen {
    Q_OBJECT
    NAME_IN_QML(GameMainScreen)
    CONTROL(Image, Splash)
    CONTROL(Label, mCountry)
    CONTROL(Label, mFallen)
    CONTROL(Label, mTurn)
    CONTROL(Label, mTimeLeft)
    CONTROL(Label, mMoney)
    CONTROL(Label, mCivilian)
    CONTROL(Label, mRebels)
    CONTROL(Label, mLand)
    BUTTON(Button, mLeaderImage, leaveFor(To::menuSelectMain))
    BUTTON(Button, mOffer, offerClicked())
    BUTTON(Button, mVote, voteClicked())
    BUTTON(Button, mPassTurn, leaveFor(To::showGamePassTurn))
public:
    using Screen::Screen;
    /// The next step gives an order: the keyboard begins there only on the way through the month.
    const Button *keyboardStart() const override { return opener == To::popEnterGameMessage ? nullptr : &mLeaderImage; }

protected:
    void created() override;
    void activated() override;
    void check() override;
    void redraw(const Texts &texts) override;
    void goBack() override;

private:
    void offerClicked();
    void voteClicked();
    Task disableSplash();
    Task CaptureAndShareScreenshot();

    void showFigures(const Texts &texts);
    /// Of an online turn.
    void showTimeLeft();
    void showWhatWaits(const Texts &texts);
    std::string messageScreenshot; ///< goes with a shared picture of the map
};
