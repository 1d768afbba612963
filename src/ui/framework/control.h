#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

#include <functional>
#include <string>
#include <string_view>

/// Colours that always mean the same. Theme.qml gives them their values, in this order. Pages write Role.Next.
namespace Roles {
Q_NAMESPACE
QML_NAMED_ELEMENT(Role)
enum class Role { Text, Caption, Good, Danger, Next, Link };
Q_ENUM_NS(Role)
} // namespace Roles
using Roles::Role;

/// What a picture shows; it decides how large it stands. A flag is an icon with colours of its own.
namespace Pictures {
Q_NAMESPACE
QML_NAMED_ELEMENT(Picture)
enum class Picture { Icon, Portrait, Scene };
Q_ENUM_NS(Picture)
} // namespace Pictures
using Pictures::Picture;

/// What a page calls a class of which only the game makes objects.
#define NAME_IN_QML(name)                                                                                              \
    QML_NAMED_ELEMENT(name)                                                                                            \
    QML_UNCREATABLE("")

/// What a screen knows of one thing on its page: a text, a picture, a button. Texts are made ready for display here,
/// once and as a whole, so a screen hands them over as they stand in the language files.
class Control : public QObject {
    Q_OBJECT
    NAME_IN_QML(ScreenControl)
    Q_PROPERTY(bool visible READ isVisible NOTIFY changed)
    Q_PROPERTY(bool enabled READ isEnabled NOTIFY changed)
    Q_PROPERTY(QString text READ shownText NOTIFY changed)
    Q_PROPERTY(QString caption READ caption NOTIFY changed)
    Q_PROPERTY(QString figure READ figure NOTIFY changed)
    Q_PROPERTY(QString picture READ shownPicture NOTIFY changed)
    Q_PROPERTY(int pictureKind READ pictureKind NOTIFY changed)
    Q_PROPERTY(QString spoken READ spokenName NOTIFY changed)
    Q_PROPERTY(int role READ roleNumber NOTIFY changed)

public:
    void show(bool shown = true) { set(visible, shown); }
    void hide() { show(false); }
    void enable(bool shallWork = true) { set(enabled, shallWork); }
    void disable() { enable(false); }
    void setText(std::string_view newText);
    /// The same in every language, such as the name of a licence with its version.
    void setEnglish(std::string text) { set(currentText, std::move(text)); }
    /// A name such as "flag_japan", with or without the folder in front of it.
    void setPicture(std::string_view name, Picture kind = Picture::Icon);
    /// What a screen reader says; without it, the text.
    void speak(std::string_view name);
    void setRole(Role newRole) { set(role, newRole); }

    bool isVisible() const { return visible; }
    bool isEnabled() const { return enabled; }
    const std::string &text() const { return currentText; }
    const std::string &picture() const { return currentPicture; }
    Role currentRole() const { return role; }

Q_SIGNALS:
    void changed();

protected:
    template <class Value> void set(Value &field, Value value)
    {
        if (field == value)
            return;
        field = std::move(value);
        Q_EMIT changed();
    }
    /// Without what the language files leave around a text.
    static QString trimmed(const std::string &text);
    /// For a screen reader.
    virtual QString spokenName() const;

private:
    QString shownText() const;
    /// "Money, line break, $5" or "Money: $5" is the caption Money above the figure $5.
    QString caption() const;
    QString figure() const;
    QString shownPicture() const { return QString::fromStdString(currentPicture); }
    int pictureKind() const { return static_cast<int>(kind); }
    int roleNumber() const { return static_cast<int>(role); }

    bool visible = true, enabled = true;
    Role role = Role::Text;
    Picture kind = Picture::Icon;
    std::string currentText, currentPicture, spoken;
};

class Label : public Control {
    Q_OBJECT
    QML_ANONYMOUS
public:
    Label &operator=(std::string_view newText) { return setText(newText), *this; }
};

class Image : public Control {
    Q_OBJECT
    QML_ANONYMOUS
public:
    Image &operator=(std::string_view name) { return setPicture(name), *this; }
};

class Button : public Control {
    Q_OBJECT
    NAME_IN_QML(ButtonControl)
    Q_PROPERTY(bool acts READ acts NOTIFY changed)
public:
    /// Without an action, the page itself does what it is for.
    explicit Button(std::function<void()> whenPressed = {}) : action(std::move(whenPressed)) {}
    Button &operator=(std::string_view newText) { return setText(newText), *this; }

    /// Does what the button is for, if the player could press it now.
    Q_INVOKABLE void press() const;
    void setAction(std::function<void()> whenPressed);
    /// Whether the screen does something when it is pressed.
    bool acts() const { return static_cast<bool>(action); }

protected:
    /// Says so where it can't be pressed now.
    QString spokenName() const override;

private:
    std::function<void()> action;
};

/// A way out of a page. Its text names where it leads.
class WayBack : public Button {
    Q_OBJECT
    QML_ANONYMOUS
public:
    using Button::Button;
    using Button::operator=;

protected:
    QString spokenName() const override;
};

/// On or off. The screen decides what a press does, and shows the outcome with setOn.
class Toggle : public Button {
    Q_OBJECT
    NAME_IN_QML(ToggleControl)
    Q_PROPERTY(bool on READ isOn NOTIFY changed)
public:
    using Button::Button;
    using Button::operator=;
    void setOn(bool nowOn) { set(on, nowOn); }
    bool isOn() const { return on; }

private:
    bool on = false;
};

/// A line that the player types. Its text is the prompt; value() is what stands in it.
class Input : public Control {
    Q_OBJECT
    NAME_IN_QML(InputControl)
    Q_PROPERTY(QString value READ shownValue WRITE setShownValue NOTIFY changed)
    Q_PROPERTY(int longest READ longestValue NOTIFY changed)
    Q_PROPERTY(bool secret READ isSecret NOTIFY changed)
public:
    Input &operator=(std::string_view prompt) { return setText(prompt), *this; }
    void setValue(std::string_view newValue) { set(currentValue, std::string(newValue)); }
    const std::string &value() const { return currentValue; }
    /// In characters.
    void setLongest(int characters) { set(longest, characters); }
    void setSecret(bool hidden) { set(secret, hidden); }

private:
    QString shownValue() const { return QString::fromStdString(currentValue); }
    void setShownValue(const QString &typed) { setValue(typed.toStdString()); }
    int longestValue() const { return longest; }
    bool isSecret() const { return secret; }

    std::string currentValue;
    int longest = 100;
    bool secret = false;
};

/// How far a thing has come, from 0 to most.
class Progress : public Control {
    Q_OBJECT
    NAME_IN_QML(ProgressControl)
    Q_PROPERTY(double value READ value NOTIFY changed)
    Q_PROPERTY(double most READ most NOTIFY changed)
public:
    Progress &operator=(std::string_view newText) { return setText(newText), *this; }
    void setValue(double newValue) { set(current, newValue); }
    void setMost(double newMost) { set(greatest, newMost); }
    double value() const { return current; }
    double most() const { return greatest; }

private:
    double current = 0, greatest = 1;
};

/// A control of a screen, and the property of the same name for its page: CONTROL(Label, mMoney)
#define CONTROL(Type, name)                                                                                            \
public:                                                                                                                \
    Type name;                                                                                                         \
    Type *name##Control() { return &name; }                                                                            \
    Q_PROPERTY(Type *name READ name##Control CONSTANT FINAL)

/// A button or toggle of a screen, and what it does: BUTTON(Button, mVote, voteClicked())
#define BUTTON(Type, name, action)                                                                                     \
public:                                                                                                                \
    Type name{[this] { action; }};                                                                                     \
    Type *name##Control() { return &name; }                                                                            \
    Q_PROPERTY(Type *name READ name##Control CONSTANT FINAL)
