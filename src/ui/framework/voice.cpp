#include "ui/framework/voice.h"

#include "ui/framework/pronunciation.h"
#include "ui/framework/screen.h"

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
    if (!spoken || !control->isVisible())
        return {control, "", ""};
    return {control, spoken->text(QAccessible::Name), stateOf(*spoken)};
}

void Voice::say(const QString &words)
{
    if (!words.isEmpty())
        game.platform.say(pronounced(words, game.language.code()).toStdString(), game.language.code());
}

/// Empty as long as the player stays on a page.
QString Voice::nameOfNewPage()
{
    const Screen *active = game.screens.active();
    return active && active != std::exchange(page, active) ? active->title.property("spoken").toString() : "";
}

void Voice::follow(QQuickItem *focused, QQuickItem *itsMessage)
{
    if (!game.platform.hasVoice()) {
        coming = {};
        said = message = {};
        page = nullptr;
        return;
    }
    const Words now = wordsOf(focused), news = wordsOf(itsMessage);
    if (std::pair(now, news) != std::exchange(coming, {now, news}))
        return; // the page is still changing
    const Words before = std::exchange(said, now), told = std::exchange(message, news);
    if (!now.control) {
        page = nullptr;
        return;
    }
    const QString newPage = nameOfNewPage();
    const bool isOnlyState = now.control == before.control && now.name == before.name;
    // The outcome is still to come, such as that of a vote: until then numbers run.
    const bool isRunning = now.control == before.control && !isOnlyState && itsMessage && !itsMessage->isVisible();
    if (message.control == told.control && message.name != told.name && message.control != focused)
        say(message.name);
    else if (now != before && !isRunning) {
        const bool saysItself = newPage.isEmpty() || now.name.startsWith(newPage) || focused == itsMessage;
        QString name = saysItself ? now.name : newPage + ", " + now.name;
        if (now.control == before.control) // after a press, that there can't be another would sound like a refusal
            name.remove(", " + QString::fromStdString(textOf(Text::not_possible_now)));
        say(isOnlyState ? now.state : name + (now.state.isEmpty() ? "" : ", " + now.state));
    }
}
