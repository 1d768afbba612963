#include "ui/news/showGameNewsReward.h"

#include "news/animations.h"
#include "state/functions.h"
#include "ui/framework/invitation.h"

static bool isForInvitation(int turn) { return turn == 11 || turn == 35; }

bool showGameNewsReward::isDue(Game &game)
{
    const PlayerSettingsData &settings = game.saves.PlayerSettings();
    const int turn = ownCountry(game.handler).TurnPass;
    const bool invites = isForInvitation(turn), asksForRating = turn == 13 && settings.review == 0;
    return settings.login >= 7 && (invites || asksForRating) && !linkTo(game.links, invites ? "home" : "store").empty();
}

void showGameNewsReward::activated()
{
    h.sawRewardScreen = true;
    const bool invites = isForInvitation(ownCountry(h).TurnPass);
    PlaySound(invites ? "gotgifts.ogg" : "newsroom.ogg", false);
    gifPlayer = GetDiplomacyOP_Large(invites ? 12 : 13, 0, 0);
    Screen::activated();
}

void showGameNewsReward::redraw(const Texts &texts)
{
    const Country own = ownCountry(h);
    const bool invites = isForInvitation(own.TurnPass);
    showLeader();
    messageInvite = checkLanguageDirection(invitation(texts));
    title = texts[invites ? Text::invite_friends : Text::rate_the_game];
    subtitle = texts[Text::date] + ": " + showGameDate(own.TurnPass);
    message =
        invites ? texts[Text::invite_a_rival] : texts[Text::led_for_a_year] + "\r\n" + texts[Text::ask_for_rating];
    actionButton = texts[invites ? Text::invite_friends : Text::rate_the_game];
    back = texts[Text::economy_news];
    menuButton = texts[Text::news];
}

void showGameNewsReward::actionClicked()
{
    StopSound();
    if (!isForInvitation(ownCountry(h).TurnPass))
        return rate();
    open(To::menuSelectNews);
    game.platform.share(messageInvite, buildReferralURL(linkTo(game.links, "home"), h.uID), false);
}

/// The first press leads to the store, the second to the news.
void showGameNewsReward::rate()
{
    int &review = game.saves.PlayerSettings().review;
    if (review != 0)
        return goBack();
    review = 1;
    game.saves.Save();
    game.platform.openLink(linkTo(game.links, "store"));
}
