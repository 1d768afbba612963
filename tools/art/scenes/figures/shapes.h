#pragma once

#include <QHash>
#include <QImage>
#include <QJsonObject>
#include <QSvgRenderer>

#include <mutex>

/// Silhouettes by their names: white with an alpha channel, cut to what they cover. To add one, draw it in figures.svg;
/// every icon of the icon package is there already.
class Shapes {
public:
    Shapes(const QString &figureFile, const QString &iconFile);
    bool contains(const std::string &name) const;
    QImage operator[](const std::string &name);

private:
    QImage draw(const QString &name);

    QSvgRenderer figures;
    QJsonObject icons;
    std::mutex drawing; ///< scenes are painted side by side
    QHash<QString, QImage> drawn;
};
