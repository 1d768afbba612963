#pragma once

#include <QQuickItem>

class Button;

/// Moves the focus with the arrow keys to the nearest control in that direction, and scrolls where there is none.
class StageItem : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool runsRightToLeft READ runsRightToLeft NOTIFY directionChanged)
    Q_PROPERTY(int fontSize READ fontSize CONSTANT)
    Q_PROPERTY(QString fontFamily MEMBER fontFamily NOTIFY fontFamilyChanged)
    Q_PROPERTY(bool isSpoken MEMBER isSpoken NOTIFY isSpokenChanged)
    Q_PROPERTY(bool hasMotion MEMBER hasMotion NOTIFY motionChanged)
    Q_PROPERTY(bool rests MEMBER rests NOTIFY motionChanged)
    Q_PROPERTY(bool pointerRests MEMBER pointerRests NOTIFY pointerRestsChanged)

public:
    StageItem();

Q_SIGNALS:
    void directionChanged();
    void fontFamilyChanged();
    void isSpokenChanged();
    void motionChanged();
    void pointerRestsChanged();

protected:
    /// Gets the keys that the control with the focus has no use for.
    void keyPressEvent(QKeyEvent *event) override;

private:
    bool runsRightToLeft() const;
    int fontSize() const;
    void askForMotion();
    QString fontFamily = "Noto Sans"; ///< that of the language
    bool isSpoken = false;
    bool hasMotion = false, rests = false; ///< what the desktop says about animations; neither where it says nothing
    bool pointerRests = false;             ///< while the player uses the keyboard
};

/// Does what Tab is for, if it was pressed. On its own it would go through the rows of a list in the order in which
/// they were made.
bool moveByTab(QQuickItem &stage, const QKeyEvent &key);

/// Scrolls the lists and pages around an item until it can be seen.
void scrollTo(const QQuickItem &item);

/// The part of an item that can be seen, in the window.
QRectF visibleArea(const QQuickItem &item);

/// Whether enough of an item can be seen to know what it is.
bool isInSight(const QQuickItem &item);

/// The control in sight that is nearest to an item, in the list or page that holds it if there is one.
QQuickItem *nearestInSight(const QQuickItem &item);

/// The controls below an item that the keyboard can reach, in the order in which they stand on the page.
QList<QQuickItem *> controlsOf(QQuickItem &item);

/// The button of the screen that a control shows; none for what else it can be.
Button *buttonOf(const QQuickItem &control);

/// Whether the player types into a control.
bool takesText(const QQuickItem &control);
