#include "ui/framework/picture_provider.h"

#include <QFile>
#include <QImageReader>
#include <QPainter>

static void paintOver(QImage &icon, const QColor &colour)
{
    icon.convertTo(QImage::Format_ARGB32_Premultiplied);
    QPainter painter(&icon);
    painter.setCompositionMode(QPainter::CompositionMode_SourceIn);
    painter.fillRect(icon.rect(), colour);
}

QImage PictureProvider::requestImage(const QString &id, QSize *size, const QSize &requestedSize)
{
    const QString file = QString(PICTURE_FOLDER "/") + id.section('/', 0, 0);
    const bool isIcon = QFile::exists(file + ".svg");
    if (!isIcon && !QFile::exists(file + ".png")) {
        // Nothing to show, but no fault either: the smallest picture there is.
        *size = {1, 1};
        QImage nothing(*size, QImage::Format_ARGB32_Premultiplied);
        nothing.fill(Qt::transparent);
        return nothing;
    }
    QImageReader reader(file + (isIcon ? ".svg" : ".png"));
    const int height = std::max(1, requestedSize.height());
    reader.setScaledSize(reader.size().scaled(10 * height, height, Qt::KeepAspectRatio));
    QImage picture = reader.read();
    if (isIcon)
        paintOver(picture, QColor("#" + id.section('/', 1, 1)));
    *size = picture.size();
    return picture;
}
