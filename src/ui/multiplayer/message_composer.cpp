#include "ui/multiplayer/message_composer.h"

#include "ui/multiplayer/ready_messages.h"

void MessageComposer::activated()
{
    PlaySound("waitsound4.ogg", true);
    Screen::activated();
}

void MessageComposer::redrawMessage(const Texts &texts, int receiverCountry)
{
    const int missing = readyMessages::whyNot(h.mMessage, h.mCountry);
    const auto roleOf = [missing](int step) { return missing == step ? Role::Next : Role::Text; };
    title = texts[Text::send_message] + " " +
            filled(texts[Text::message_to] + " {receiver}", {{"receiver", Map::CountryText(receiverCountry)}});
    subtitle = texts[Text::choose_message_first];
    rows.setRows({{.title = readyMessages::say(h.mMessage, h.mMessage < 1 ? 0 : h.mCountry),
                   .pictures = {{.picture = "icon_envelope"}},
                   .press = [this] { leaveFor(To::menuSelectTranslatedMessage); },
                   .titleRole = roleOf(message::chooseMessageText)},
                  {.title = h.mCountry < 1 ? texts[Text::choose_a_country] : Map::CountryText(h.mCountry),
                   .pictures = {{.picture = h.mCountry < 1 ? "m_land" : Map::CountryImageSprite(h.mCountry)}},
                   .press = [this] { leaveFor(To::menuSelectCountry); },
                   .titleRole = roleOf(message::chooseCountryForMessage),
                   .visible = h.mMessage >= readyMessages::firstAboutCountry}});
    send = texts[Text::send_message];
    send.setPicture("icon_envelope_send");
    send.setRole(roleOf(message::none));
}

void MessageComposer::sendNewMessage()
{
    if (const int missing = readyMessages::whyNot(h.mMessage, h.mCountry))
        return openMessage(missing, name());
    post();
}
