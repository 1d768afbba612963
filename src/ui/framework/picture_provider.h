#pragma once

#include <QQuickImageProvider>

/// The file of a picture, or nothing.
QString pictureFile(const QString &name);

/// Gives pictures by name: "flag_japan/f3eee1". Icons get the colour behind the name; flags and portraits have their
/// own. "NAME/whole/8/0.4" fills the place asked for: see covering(). "NAME/moment/8/0.4" does so with one moment of a
/// scene.
class PictureProvider : public QQuickImageProvider {
public:
    PictureProvider() : QQuickImageProvider(Image) {}
    QImage requestImage(const QString &id, QSize *size, const QSize &requestedSize) override;
};
