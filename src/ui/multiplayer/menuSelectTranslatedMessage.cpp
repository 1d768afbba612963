#include "ui/multiplayer/menuSelectTranslatedMessage.h"

#include "ui/multiplayer/ready_messages.h"

void menuSelectTranslatedMessage::redrawOptions(const Texts &texts)
{
    title = texts[Text::send_message];
    subtitle = texts[Text::choose_a_message];
    std::vector<Row> rows;
    for (const int message : readyMessages::all())
        rows.push_back({.title = readyMessages::say(message, 0),
                        .press = [this, message] { selectedMessage(message); },
                        .chosen = message == h.mMessage});
    options.setRows(std::move(rows));
}

void menuSelectTranslatedMessage::selectedMessage(int message)
{
    h.mMessage = message;
    goBack();
}
