#include "ui/framework/offer_answers.h"

#include "news/animations.h"
#include "news/words.h"
#include "rules/offers.h"
#include "state/amounts.h"
#include "state/messages.h"
#include "state/rows.h"

namespace {

/// What the country will be to the other; of a ransom, what it has to pay it from.
std::string broughtBy(const Texts &texts, const Vantor_Handler &h, const TblRelationsNews &offer)
{
    if (offer.RelationsOP == action::ransomPrisoners)
        return texts[Text::treasury] + ": " + millions(texts, countryOf(h, offer.TargetRPlayerID).Money);
    return filled(texts[Text::if_you_accept], {{"relation", DiplomacyLevelText(levelOnceAccepted(h, offer))}});
}

} // namespace

void addAnswers(Row &row, Game &game, const TblRelationsNews &offer, const std::function<void()> &answered)
{
    const Texts &texts = currentTexts();
    const Proposal &proposal = *offerIn(offer.RelationsOP, offer.RelationsData[1]);
    const auto button = [&](Text name, bool accepts, Role role) {
        const OfferAnswer answer{offer.TargetRPlayerID, offer.RelationsID, accepts};
        const int sound = accepts ? proposal.acceptedSound : proposal.declinedSound;
        return RowButton{.text = texts[name],
                         .press =
                             [&game, answered, answer, sound] {
                                 if (whyNot(game.handler, answer) != message::none)
                                     return; // a second press, while the page still shows the offer
                                 game.sound.StopSound();
                                 if (sound > 0)
                                     game.sound.PlaySound(GetRelationsSoundByOP(sound), false);
                                 carryOut(game.handler, answer);
                                 answered();
                             },
                         .role = role,
                         .enabled = whyNot(game.handler, answer) == message::none};
    };
    row.buttons = {button(Text::accept, true, Role::Next), button(Text::decline, false, Role::Text)};
    row.detail = broughtBy(texts, game.handler, offer);
    row.detailRole = row.buttons[0].enabled ? Role::Caption : Role::Danger;
}
