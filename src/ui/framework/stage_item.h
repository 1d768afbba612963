#pragma once

#include <QQuickItem>

/// What fills the window. It tells pages about language and desktop, and moves the focus with the arrow keys.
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
