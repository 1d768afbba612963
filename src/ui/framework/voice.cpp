#include "ui/framework/voice.h"

#include "ui/framework/controls_on_page.h"
#include "ui/framework/pronunciation.h"
#include "ui/framework/screen.h"

#include <QAccessible>
#include <QRegularExpression>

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

void Voice::answer(const QQuickItem *pressed)
{
    const Button *button = pressed && game.platform.hasVoice() ? buttonOf(*pressed) : nullptr;
    if (button && !button->isEnabled())
        say(QString::fromStdString(textOf(Text::not_possible_now)));
}

/// Empty as long as the player stays on a page.
QString Voice::nameOfNewPage()
{
    const Screen *active = game.screens.active();
    const std::pair now(active, active ? active->title.property("spoken").toString() : "");
    return std::exchange(page, now) == now ? "" : now.second;
}

/// The parts of a name that a row has not told: of "Buy: Tanks, $5 million" only "Buy, $5 million".
static QString newIn(const QString &name, const QString &row)
{
    static const QRegularExpression parting("[,:،] |[，：]"); // in every script
    const QStringList told = row.split(parting);
    QStringList parts = name.split(parting);
    const auto known = parts.removeIf([&told](const QString &part) { return told.contains(part); });
    return known == 0 || parts.isEmpty() ? name : parts.join(", ");
}

/// Who comes from a row to a button in it has just heard what it is about.
QString Voice::newNameOf(const Words &now)
{
    if (around.control && around.control->isAncestorOf(now.control))
        return newIn(now.name, around.name);
    around = now;
    return now.name;
}

void Voice::follow(QQuickItem *focused, QQuickItem *itsMessage, QQuickItem *chosen)
{
    if (!game.platform.hasVoice()) {
        said = message = around = {};
        page = {};
        return;
    }
    const double openNow = game.screens.active() ? game.screens.active()->openFor() : 0;
    if (openNow < std::exchange(openFor, openNow)) {
        framesOpen = 0;
        message.name.clear(); // a page that leads to itself may have the same to say: one more attack
    }
    constexpr int someFrames = 4; // not seconds: a busy machine draws few
    if (++framesOpen < someFrames)
        return; // the page may lead on at once, as when a month has passed
    const Words now = wordsOf(focused);
    const Words before = std::exchange(said, now), told = std::exchange(message, wordsOf(itsMessage));
    if (!now.control) {
        page = {};
        return;
    }
    const QString newPage = nameOfNewPage();
    const bool stays = now.control == before.control;
    if (message.control == told.control && message.name != told.name && message.control != focused)
        return say(message.name);
    if (stays && now.name == before.name)
        return say(now.state == before.state ? "" : now.state);
    if (stays && itsMessage && !itsMessage->isVisible())
        return; // the outcome is still to come, such as that of a vote: until then numbers run
    QString name = newNameOf(now);
    if (!newPage.isEmpty() && chosen) {
        const QString choice = wordsOf(chosen).name;
        name = choice + (choice.endsWith('.') ? " " : ". ") + name;
    }
    if (stays) // after a press, that there can't be another would sound like a refusal
        name.remove(", " + QString::fromStdString(textOf(Text::not_possible_now)));
    if (!now.name.startsWith(newPage) && focused != itsMessage)
        name = newPage + ", " + name;
    say(name + (now.state.isEmpty() ? "" : ", " + now.state));
}
