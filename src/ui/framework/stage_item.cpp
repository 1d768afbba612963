#include "ui/framework/stage_item.h"

#include "ui/framework/controls_on_page.h"

#include <QDBusConnection>
#include <QDBusMessage>
#include <QDBusPendingReply>
#include <QDBusVariant>
#include <QGuiApplication>

StageItem::StageItem()
{
    connect(qGuiApp, &QGuiApplication::layoutDirectionChanged, this, &StageItem::directionChanged);
    askForMotion();
}

void StageItem::askForMotion()
{
    auto question = QDBusMessage::createMethodCall("org.freedesktop.portal.Desktop", "/org/freedesktop/portal/desktop",
                                                   "org.freedesktop.portal.Settings", "Read");
    question << "org.gnome.desktop.interface"
             << "enable-animations";
    auto *answer = new QDBusPendingCallWatcher(QDBusConnection::sessionBus().asyncCall(question), this);
    connect(answer, &QDBusPendingCallWatcher::finished, this, [this, answer] {
        const QDBusPendingReply<QDBusVariant> reply = *answer;
        if (!reply.isValid())
            return;
        hasMotion = reply.value().variant().value<QDBusVariant>().variant().toBool();
        rests = !hasMotion;
        Q_EMIT motionChanged();
    });
}

bool StageItem::runsRightToLeft() const { return QGuiApplication::layoutDirection() == Qt::RightToLeft; }

int StageItem::fontSize() const { return QGuiApplication::font().pixelSize(); }

void StageItem::keyPressEvent(QKeyEvent *event) { event->setAccepted(moveByArrow(*this, *event)); }
