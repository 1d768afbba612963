#include "ui/hub/showGameMainScreen.h"

#include "map/map_placement.h"
#include "news/news.h"
#include "news/words.h"
#include "online/titles.h"
#include "rules/game_end.h"
#include "rules/offers.h"
#include "rules/votes.h"
#include "state/amounts.h"
#include "state/map.h"
#include "ui/framework/invitation.h"

#include <utility>

void showGameMainScreen::created()
{
    showPlace(homeCountry);
    Splash = "world_icon";
    mMoney.setPicture("m_money");
    mCivilian.setPicture("menu_people");
    mRebels.setPicture("menu_rebels");
    mLand.setPicture("m_land");
    mLeaderImage.setPicture("menu_menu");
    mPassTurn.setPicture("menu_pass_turn");
    // The splash goes even if the player leaves before its time is up.
    game.background.start(disableSplash());
}

Task showGameMainScreen::disableSplash()
{
    co_await seconds(0.8);
    Splash.hide();
}

void showGameMainScreen::activated()
{
    if (h.briefingIsDue)
        return open(To::popEnterGameMessage);
    if (isOver(h))
        return open(To::showGameEnd);
    PlaySound("waitsound1.ogg", true);
    updateScreenLanguage();
    if (std::exchange(h.requestScreenshotOfMainScreen, false))
        start(CaptureAndShareScreenshot());
}

Task showGameMainScreen::CaptureAndShareScreenshot()
{
    // The map is on the screen after the first one.
    co_await nextFrame();
    co_await nextFrame();
    h.sharedPicture = game.platform.share(messageScreenshot, buildReferralURL(linkTo(game.links, "home"), h.uID), true);
    if (!h.sharedPicture.empty())
        openMessage(message::pictureSaved, name());
}

void showGameMainScreen::check()
{
    if (!game.platform.isScreenReaderOn()) // it would never stop talking
        showTimeLeft();
}

void showGameMainScreen::showTimeLeft()
{
    mTimeLeft.show(h.typeOfGamePlaying == gameKind::online);
    if (!mTimeLeft.isVisible())
        return;
    const std::chrono::seconds left = game.online.timeLeft();
    const std::string clock = Multiplayer::clockText(left);
    mTimeLeft = clock;
    mTimeLeft.speak(textOf(Text::turn_time) + ": " + clock);
    mTimeLeft.setRole(left.count() > 0 ? Role::Caption : Role::Danger);
}

void showGameMainScreen::redraw(const Texts &texts)
{
    messageScreenshot = checkLanguageDirection(invitation(texts));
    showLeader();
    mLeaderImage = texts[Text::menu];
    mPassTurn = texts[Text::pass_the_month];
    showWhatWaits(texts);
    showFigures(texts);
    showTimeLeft();
}

/// A resolution that nobody votes on is forgotten, and with it what it would have changed. So is an offer.
void showGameMainScreen::showWhatWaits(const Texts &texts)
{
    const int player = ownCountry(h).PlayerID;
    const auto waiting = waitingForVote(h);
    const auto offers = openOffers(h, player);
    const auto next = nextVote(h);
    mOffer.setPicture("icon_diplomacy");
    mOffer = offers.empty() ? "" : News::GetDiplomacyNews(offers[0], player);
    mOffer.show(!offers.empty());
    mOffer.setRole(Role::Next);
    mVote.setPicture("icon_united_nations");
    mVote = waiting.empty() ? "" : texts[Text::vote] + ": " + proposalText(next.value_or(waiting[0]));
    mVote.show(!waiting.empty());
    mVote.setRole(next ? Role::Next : Role::Text);
    mPassTurn.setRole(next || !offers.empty() ? Role::Text : Role::Next);
}

void showGameMainScreen::showFigures(const Texts &texts)
{
    const Country own = ownCountry(h);
    title = texts[Text::map]; // for who hears the page
    mCountry = Map::CountryText(own.PlayerID);
    mFallen = fallenText(h, own.PlayerID);
    mFallen.setRole(Role::Danger);
    mTurn = texts[Text::date] + ": " + showGameDate(own.TurnPass);
    mMoney = texts[Text::treasury] + ": " + millions(texts, own.Money);
    mCivilian = texts[Text::civilians] + ": " + getFormatedAmount(own.Civilians);
    mRebels = texts[Text::rebels] + ": " + getFormatedAmount(own.Rebels);
    mRebels.setRole(own.Rebels > 0 ? Role::Danger : Role::Text);
    mLand = texts[Text::land] + ": " + squareKilometres(texts, landOf(h, own.PlayerID));
}

void showGameMainScreen::goBack()
{
    game.online.setTurnAside();
    open(To::showGameStartScreen);
}

void showGameMainScreen::voteClicked()
{
    h.resolutionIDGet = nextVote(h).value_or(waitingForVote(h).front()).resolutionID;
    leaveFor(To::showGameUnitedNationsVotes);
}

void showGameMainScreen::offerClicked()
{
    h.newID = openOffers(h, ownCountry(h).PlayerID).front().RelationsID;
    leaveFor(To::menuSelectDiplomacyNews);
}
