#include "ui/framework/picture_provider.h"

#include "platform/assets.h"

#include <QFile>
#include <QImageReader>
#include <QPainter>
#include <QSvgRenderer>

QString pictureFile(const QString &name)
{
    static const QString folder = QString::fromStdString(artPath("pictures/").string());
    for (const char *ending : {".svg", ".png", ".jpg"})
        if (const QString file = folder + name + ending; QFile::exists(file))
            return file;
    return {};
}

/// Icons are square. Draws the file itself: some systems have the plugin that reads SVG in a package of its own.
static QImage iconFrom(const QString &file, int size, const QColor &colour)
{
    QImage icon(size, size, QImage::Format_ARGB32_Premultiplied);
    icon.fill(Qt::transparent);
    QPainter painter(&icon);
    QSvgRenderer(file).render(&painter);
    painter.setCompositionMode(QPainter::CompositionMode_SourceIn);
    painter.fillRect(icon.rect(), colour);
    return icon;
}

/// The picture in the middle of that place, which it fills, with round corners. "keep" says which part stays where it
/// is too high: 0 the top, 1 the bottom.
static QImage covering(const QImage &picture, const QSize &place, double corner, double keep)
{
    QImage filled(place.expandedTo({1, 1}), QImage::Format_ARGB32_Premultiplied);
    filled.fill(Qt::transparent);
    const QImage whole = picture.scaled(place, Qt::KeepAspectRatioByExpanding, Qt::SmoothTransformation);
    QBrush brush(whole);
    brush.setTransform(
        QTransform::fromTranslate((place.width() - whole.width()) / 2., keep * (place.height() - whole.height())));
    QPainter painter(&filled);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    painter.setBrush(brush);
    painter.drawRoundedRect(filled.rect(), corner, corner);
    return filled;
}

QImage PictureProvider::requestImage(const QString &id, QSize *size, const QSize &requestedSize)
{
    const QStringList parts = id.split('/');
    const QString form = parts.value(1);
    const bool isMoment = form == "moment", fills = isMoment || form == "whole";
    const QString file = pictureFile(parts.value(0) + (isMoment ? ".moment" : ""));
    if (file.isEmpty())
        return {};
    const int height = std::max(1, requestedSize.height());
    if (file.endsWith(".svg")) {
        const QImage icon = iconFrom(file, height, QColor("#" + form));
        *size = icon.size();
        return icon;
    }
    QImageReader reader(file);
    if (!fills)
        reader.setScaledSize(reader.size().scaled(10 * height, height, Qt::KeepAspectRatio));
    QImage picture = reader.read();
    if (fills)
        picture = covering(picture, requestedSize, parts.value(2).toDouble(), parts.value(3).toDouble());
    else if (picture.width() == picture.height())
        picture = covering(picture, picture.size(), std::min(height * 0.1, 12.), 0); // a portrait
    *size = picture.size();
    return picture;
}
