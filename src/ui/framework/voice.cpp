#include "ui/framework/voice.h"

#include <QAccessible>

#include <utility>

static QString stateOf(const QAccessibleInterface &control)
{
    const QAccessible::State state = control.state();
    if (state.checkable)
        return QString::fromStdString(textOf(state.checked ? Text::on : Text::off));
    return state.editable && !state.passwordEdit ? control.text(QAccessible::Value) : "";
}

Voice::Words Voice::wordsOf(QQuickItem *control)
{
    const auto *spoken = control ? QAccessible::queryAccessibleInterface(control) : nullptr;
    return spoken ? Words{control, spoken->text(QAccessible::Name), stateOf(*spoken)} : Words();
}

void Voice::say(const QString &words)
{
    if (!words.isEmpty())
        game.platform.say(words.toStdString(), game.language.code());
}

void Voice::follow(QQuickItem *focused, QQuickItem *itsMessage)
{
    const Words now = game.platform.hasVoice() ? wordsOf(focused) : Words();
    if (now != std::exchange(coming, now))
        return; // the page is still changing
    const Words before = std::exchange(said, now), told = std::exchange(message, wordsOf(itsMessage));
    if (!now.control)
        return;
    const bool isOnlyState = now.control == before.control && now.name == before.name;
    if (message.control == told.control && message.name != told.name && message.control != focused)
        say(message.name);
    else if (now != before)
        say(isOnlyState ? now.state : now.name + (now.state.isEmpty() ? "" : ", " + now.state));
}
