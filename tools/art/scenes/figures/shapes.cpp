#include "scenes/figures/shapes.h"

#include "scenes/figures/solid.h"

#include <QFile>
#include <QJsonDocument>
#include <QPainter>

#include <stdexcept>

constexpr int side = 640, margin = 16;

/// Cut to what is seen of it
static QImage cropped(const QImage &shape)
{
    QRect covered;
    for (int y = 0; y < shape.height(); ++y)
        for (int x = 0; x < shape.width(); ++x)
            if (qAlpha(shape.pixel(x, y)) > 20)
                covered |= QRect(x, y, 1, 1);
    return shape.copy(covered);
}

static QByteArray iconFrom(const QJsonObject &icons, const QString &name)
{
    const QString body = icons[name]["body"].toString().replace("currentColor", "#fff");
    return R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 512 512">)" + body.toUtf8() + "</svg>";
}

Shapes::Shapes(const QString &figureFile, const QString &iconFile) : figures(figureFile)
{
    QFile file(iconFile);
    if (!figures.isValid())
        throw std::runtime_error("Cannot read " + figureFile.toStdString());
    if (!file.open(QFile::ReadOnly))
        throw std::runtime_error("Cannot read " + iconFile.toStdString());
    icons = QJsonDocument::fromJson(file.readAll())["icons"].toObject();
}

bool Shapes::contains(const std::string &name) const
{
    const QString wanted = QString::fromStdString(name);
    return figures.elementExists(wanted) || icons.contains(wanted);
}

QImage Shapes::operator[](const std::string &name)
{
    const std::lock_guard lock(drawing);
    QImage &shape = drawn[QString::fromStdString(name)];
    if (shape.isNull())
        shape = cropped(draw(QString::fromStdString(name)));
    if (shape.isNull())
        throw std::runtime_error("The figure \"" + name + "\" is empty");
    return shape;
}

QImage Shapes::draw(const QString &name)
{
    QImage shape(side + 2 * margin, side + 2 * margin, QImage::Format_ARGB32_Premultiplied);
    shape.fill(Qt::transparent);
    QPainter painter(&shape);
    QRectF frame(margin, margin, side, side);
    if (!figures.elementExists(name)) {
        QSvgRenderer(iconFrom(icons, name)).render(&painter, frame);
        return solid(shape);
    }
    frame.setSize(figures.boundsOnElement(name).size().scaled(frame.size(), Qt::KeepAspectRatio));
    figures.render(&painter, name, frame);
    return shape;
}
