#include "ui/framework/control.h"

#include "localisation/language.h"

#include <utility>

/// The place where "caption, line break, figure" or "caption: figure" parts, and how long the separator is.
static std::pair<std::size_t, std::size_t> partingOf(const std::string &text)
{
    for (const std::string_view sign : {"\n", ": ", "："})
        if (const auto at = text.find(sign); at != std::string::npos)
            return {at, sign.size()};
    return {0, 0};
}

QString Control::trimmed(const std::string &text)
{
    constexpr QChar lineStart(0x200F); // where lines run to the left, even an empty one has it
    QString shown = QString::fromStdString(text).remove(u'\r').trimmed();
    while (shown.startsWith(lineStart) && (shown.size() == 1 || shown[1].isSpace()))
        shown = shown.mid(1).trimmed();
    return shown;
}

void Control::setText(std::string_view newText) { set(currentText, checkLanguageDirection(newText)); }

void Control::setPicture(std::string_view name, Picture newKind)
{
    // Both at once: a page never looks for an icon among the scenes.
    const std::pair before{std::exchange(kind, newKind),
                           std::exchange(currentPicture, name.substr(name.rfind('/') + 1))};
    if (before != std::pair{kind, currentPicture})
        Q_EMIT changed();
}

void Control::speak(std::string_view name) { set(spoken, checkLanguageDirection(name)); }

QString Control::shownText() const { return trimmed(currentText); }

QString Control::caption() const { return trimmed(currentText.substr(0, partingOf(currentText).first)); }

QString Control::figure() const
{
    const auto [at, length] = partingOf(currentText);
    return trimmed(currentText.substr(at + length));
}

/// The signs beside a text only say what its colour says.
QString Control::spokenName() const
{
    return (spoken.empty() ? shownText() : trimmed(spoken)).remove("✓ ").remove("✕ ");
}

QString Button::spokenName() const
{
    const QString name = Control::spokenName();
    const bool isClosed = acts() && !isEnabled() && !name.isEmpty();
    return isClosed ? name + ", " + QString::fromStdString(textOf(Text::not_possible_now)) : name;
}

QString WayBack::spokenName() const
{
    const QString name = Button::spokenName(), back = QString::fromStdString(textOf(Text::back));
    return name == back || name.isEmpty() ? name : back + ", " + name;
}

void Button::press() const
{
    // A copy: what it does may give the button another action.
    if (const auto now = action; now && isVisible() && isEnabled())
        now();
}

void Button::setAction(std::function<void()> whenPressed)
{
    const bool acted = acts();
    action = std::move(whenPressed);
    if (acts() != acted)
        Q_EMIT changed();
}
