#pragma once

#include <QQuickView>

#include <utility>
#include <vector>

class Screen;

/// The pages of the screens, each made of its QML file when it is first asked for.
class ScreenPages {
public:
    explicit ScreenPages(QQuickView &gameWindow) : window(gameWindow) {}

    /// A page stays for the next time, until others have been opened since. A screen without a QML file has none.
    QQuickItem *of(Screen &screen);

private:
    QQuickItem *make(Screen &screen);

    QQuickView &window;
    std::vector<std::pair<const Screen *, QQuickItem *>> pages; ///< the last ones shown; the newest at the end
};
