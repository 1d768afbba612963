#pragma once

#include "state/messages.h"
#include "state/rows.h"
#include "ui/framework/control.h"
#include "ui/framework/game.h"
#include "ui/framework/row.h"

/// A full screen, menu or pop-up. Exactly one is active; whoever opens another closes itself.
///
/// A screen says what happens; its page, the QML file of the same name, says where things stand.
class Screen : public QObject, public Component, public ILanguageChangeBase {
    Q_OBJECT
    NAME_IN_QML(GameScreen)
    // The head of its page. What has no text or picture isn't shown.
    CONTROL(Label, title)
    CONTROL(Label, subtitle)
    CONTROL(Image, icon)
    CONTROL(Label, money)
    BUTTON(WayBack, back, goBackButton())
    BUTTON(WayBack, menu, showGameMenu())

public:
    explicit Screen(Game &runningGame);

    /// Runs the screen's activation at once, unless it is active already.
    void activate();
    void deactivate();
    void askToQuit() { leaveFor(To::popExitGame); }
    /// What Escape and the system's back gesture do.
    virtual void backKey();
    /// Where it takes several, it counts them from the first moment on.
    virtual bool countsEscapes() const { return false; }

    /// Asks for a redraw at the next broadcast. Set by whoever opens the screen.
    bool ReloadOnce = false;
    void ChangeLanguage(const Texts &texts) final;

    To name() const { return myName; }
    /// The page when there is no QML file of the screen's name.
    virtual const char *sharedPage() const { return ""; }
    /// The country that the page is about: beside a page that leaves room for the map, it comes into view. 0 for none.
    int placeOnMap() const { return place; }
    /// Where the keyboard begins whatever the next step is: at the way back where a press gives an order at once.
    virtual const Button *keyboardStart() const { return nullptr; }
    /// Whether the player comes back to where he was on the page.
    virtual bool staysInPlace() const { return false; }
    /// Seconds since it was opened, by the time of the frames.
    double openFor() const { return frames.time() - openedAt; }
    /// Whether the player is coming back this moment, from a message or from what was told of an option: he finds the
    /// page where he left it.
    bool comesBack() const;
    /// Its page has come, and can be scrolled from now on.
    virtual void pageShown() {}
    /// So long a new page takes no press: it was meant for the page before.
    virtual double timeToLook() const { return 1. / 3; }

Q_SIGNALS:
    /// Puts the page's list back to its top.
    void fastScrollUp();

protected:
    /// Once, at the first activation, before anything else.
    virtual void created() {}
    /// Every time the screen opens: draws it, from the top of its page on. What overrides it ends with it or, where the
    /// player finds the page as he left it, with updateScreenLanguage().
    virtual void activated();
    /// Every frame, after the back key.
    virtual void check() {}
    /// Gives its list the rows; before each redraw.
    virtual void UpdatePanel() {}
    /// Shows texts, pictures and what can be done now. Called once for each time that ReloadOnce was set.
    virtual void redraw(const Texts &texts) = 0;
    /// Where the screen leads back to.
    virtual void goBack() = 0;
    /// What the two ways out at the head of the page do.
    virtual void goBackButton() { backKey(); }
    virtual void showGameMenu() { leaveFor(To::menuSelectMain); }
    virtual void deactivated() {}

    /// Opens another screen and closes this one. The other has registered, loaded and drawn when this returns.
    void open(To target);
    /// The same, and the sound of this one ends.
    void leaveFor(To target);
    /// Tells of an option before the player commits to it: describe(subject::spyMission, mission::stealMoney).
    void describe(int subject, int option);
    /// Tells the player something and leads on: openMessage(message::nobodyToChoose, To::showGameSpyCenter). The
    /// answers of rules are such messages, too.
    void openMessage(int message, To redirectToScreen);
    /// Tells why the game server did not do what it was asked: by the messages that the page has for its numbers, or
    /// that it is out of reach, or has refused. Leads back here.
    void openRefusal(int answer, std::initializer_list<std::pair<int, int>> messages = {});
    /// Asks the game server, and says so under the title. The last question counts.
    void askServer(Task question);
    /// Opens the next page once the game server has done what it was asked for, or tells why it has not.
    Task openWhenDone(Answer answer, To target);
    void showPlace(int country) { place = country; }
    // What most pages of a running game have at their head: who leads the player's country, and what he can spend.
    void showLeader();
    void showTreasury(const Texts &texts);

    void PlaySound(std::string_view fileName, bool looping) { game.sound.PlaySound(fileName, looping); }
    void StopSound() { game.sound.StopSound(); }
    void updateScreenLanguage() { game.language.updateScreenLanguage(); }
    /// Redraws this screen now.
    void redrawNow();

    Game &game;
    Vantor_Handler &h;
    To opener = To::showGameMainScreen; ///< the screen from which the player came

    bool isRegistered = true;   ///< takes part in broadcasts
    bool redrawsAlways = false; ///< even if nobody asked for it

private:
    void frame() final;

    friend class Screens;
    To myName{};
    int place = 0;
    bool isCreated = false;
    int timesAsked = 0; ///< to be active
    double openedAt = 0;
};
