#pragma once

#include "ui/framework/controls_on_page.h"
#include "ui/framework/game_window.h"

#include <QGuiApplication>
#include <QKeyEvent>
#include <QMouseEvent>
#include <QQuickItem>
#include <gtest/gtest.h>

/// Somebody at a window, with keys and a mouse as the system tells of them.
struct Hands {
    GameWindow window;
    quint64 milliseconds = 0;

    explicit Hands(Game &game, const QSize &size = {960, 540}) : window(game)
    {
        window.view().resize(size);
        window.view().show();
        QCoreApplication::processEvents();
    }
    void show(int frames)
    {
        for (int frame = 0; frame < frames; ++frame)
            window.tick(1 / 60.);
        QCoreApplication::processEvents();
        window.view().grabWindow(); // lays the page out
    }
    /// Half a second goes by.
    void look()
    {
        for (int pictures = 0; pictures < 5; ++pictures)
            show(6);
    }
    void send(QEvent::Type type, Qt::Key key, bool isRepeat = false)
    {
        QKeyEvent event(type, key, Qt::NoModifier, "", isRepeat);
        event.setTimestamp(milliseconds);
        QGuiApplication::sendEvent(&window.view(), &event);
    }
    void press(Qt::Key key) { hold(key, 0); }
    /// A key that is held is released and pressed again and again; only some of it is marked as a repeat.
    void hold(Qt::Key key, int repeats)
    {
        ++milliseconds;
        send(QEvent::KeyPress, key);
        for (int repeat = 0; repeat < repeats; ++repeat) {
            milliseconds += 40;
            send(QEvent::KeyRelease, key, repeat % 2 == 0);
            send(QEvent::KeyPress, key, repeat % 2 == 0);
        }
        ++milliseconds;
        send(QEvent::KeyRelease, key);
    }
    void click(const QPointF &place)
    {
        for (const auto type : {QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) {
            const bool isDown = type == QEvent::MouseButtonPress;
            QMouseEvent event(type, place, place, Qt::LeftButton, isDown ? Qt::LeftButton : Qt::NoButton, {});
            QCoreApplication::sendEvent(&window.view(), &event);
        }
    }
    /// The second click comes while the first one's work has just been done, or some frames later.
    void doubleClick(const std::string &text, int frames = 1)
    {
        const QPointF place = middleOf(find(text));
        click(place);
        show(frames);
        click(place);
        look();
    }
    /// The control in sight that begins with these words.
    QQuickItem *find(const std::string &text)
    {
        for (QQuickItem *control : controlsOf(*window.view().rootObject()))
            if (control->property("text").toString().startsWith(QString::fromStdString(text)))
                return control;
        ADD_FAILURE() << "nothing shows " << text;
        return window.view().rootObject();
    }
    static QPointF middleOf(const QQuickItem *item)
    {
        return item->mapToScene({item->width() / 2, item->height() / 2});
    }
};
