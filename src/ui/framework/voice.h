#pragma once

#include "ui/framework/game.h"

#include <QPointer>
#include <QQuickItem>

#include <utility>

/// The game's own voice: speaks what has the focus, and what changes there.
class Voice {
public:
    explicit Voice(Game &runningGame) : game(runningGame) {}

    /// Once a frame: what has the focus, the message of the page, and what has just been chosen there.
    void follow(QQuickItem *focused, QQuickItem *message, QQuickItem *chosen);
    /// Answers a press on what can't be pressed now: silence would sound as if it had worked.
    void answer(const QQuickItem *pressed);

private:
    /// What is said of a control: what it is, and how it is now.
    struct Words {
        QPointer<QQuickItem> control;
        QString name, state;
    };
    static Words wordsOf(QQuickItem *control);
    QString nameOfNewPage();
    QString newNameOf(const Words &now);
    void say(const QString &words);

    Game &game;
    Words said, message;
    Words around; ///< what was said last that can hold others: a row with its buttons
    /// Where it was said, and its title then: a page can be about another country now.
    std::pair<const Screen *, QString> page;
    double openFor = 0; ///< the page, in seconds
    int framesOpen = 0;
};
