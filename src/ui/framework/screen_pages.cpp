#include "ui/framework/screen_pages.h"

#include "ui/framework/screen.h"

#include <QDirIterator>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickItem>

#include <algorithm>

QQuickItem *ScreenPages::of(Screen &screen)
{
    constexpr std::size_t most = 16;
    const auto known = std::ranges::find(pages, &screen, [](const auto &page) { return page.first; });
    if (known != pages.end())
        std::rotate(known, known + 1, pages.end());
    else
        pages.emplace_back(&screen, make(screen));
    if (pages.size() > most) {
        if (QQuickItem *oldest = pages.front().second)
            oldest->deleteLater();
        pages.erase(pages.begin());
    }
    return pages.back().second;
}

/// The QML file of the screen's name, else the one that it shares; all are known by their names alone.
static QString fileOf(const Screen &screen)
{
    static const auto files = [] {
        QHash<QString, QString> byName;
        for (QDirIterator file(":/qt/qml/Quorvant", {"*.qml"}, QDir::Files, QDirIterator::Subdirectories);
             file.hasNext();) {
            file.next();
            byName.insert(file.fileInfo().baseName(), "qrc" + file.filePath());
        }
        return byName;
    }();
    return files.value(nameOf(screen.name()), files.value(screen.sharedPage()));
}

QQuickItem *ScreenPages::make(Screen &screen)
{
    const QString file = fileOf(screen);
    if (file.isEmpty())
        return nullptr;
    QQmlComponent component(window.engine(), QUrl(file));
    if (!component.isReady()) {
        qWarning().noquote() << component.errorString();
        return nullptr;
    }
    QQmlEngine::setObjectOwnership(&screen, QQmlEngine::CppOwnership);
    // With its size from the beginning, a page is arranged before it is seen.
    const QVariant layer = window.rootObject()->property("pageLayer");
    QVariantMap properties{{"parent", layer},
                           {"width", layer.value<QQuickItem *>()->width()},
                           {"height", layer.value<QQuickItem *>()->height()},
                           {"screen", QVariant::fromValue(&screen)}};
    if (screen.name() != To::showGameMainScreen) // the map has no head
        properties["head"] = properties["screen"];
    auto *page = qobject_cast<QQuickItem *>(component.createWithInitialProperties(properties));
    page->setParent(window.rootObject());
    if (page->metaObject()->indexOfMethod("scrollUp()") >= 0)
        QObject::connect(&screen, &Screen::fastScrollUp, page, [page, &screen] {
            if (!screen.comesBack() && !screen.staysInPlace())
                QMetaObject::invokeMethod(page, "scrollUp");
        });
    return page;
}
