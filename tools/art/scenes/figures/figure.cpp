#include "scenes/figures/figure.h"

#include "scenes/canvas.h"
#include "scenes/colours.h"
#include "scenes/figures/motion.h"
#include "scenes/figures/shapes.h"

#include <algorithm>
#include <cmath>

namespace {

struct Place {
    QPointF foot;
    QSizeF size;
    double turn;
    QPointF middle() const { return foot - QPointF(0, size.height() / 2); }
};

Place placeOf(const Canvas &canvas, const Thing &figure, const QImage &shape)
{
    const double width = canvas.wide(std::abs(figure.size)), height = width * shape.height() / shape.width();
    const auto motion = motions().find(figure.motion);
    const Pose pose = motion == motions().end() ? Pose() : motion->second(canvas, figure);
    return {canvas.at(figure.x, figure.y) + pose.shift, {width, height}, figure.turn + pose.turn};
}

/// The silhouette where it stands in the picture
QImage bodyOf(const Canvas &canvas, const QImage &shape, const Place &place, bool isMirrored)
{
    QImage body(canvas.size, QImage::Format_ARGB32_Premultiplied);
    body.fill(Qt::transparent);
    QPainter painter(&body);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    painter.translate(place.middle());
    painter.rotate(place.turn);
    painter.scale(isMirrored ? -1 : 1, 1);
    // Scaled smoothly first: the painter would skip pixels of a much larger shape.
    const int sharp = std::max(8, int(place.size.width() * 1.5));
    painter.drawImage(QRectF(-QPointF(place.size.width(), place.size.height()) / 2, place.size),
                      shape.scaledToWidth(sharp, Qt::SmoothTransformation));
    return body;
}

/// What is left of the body's light when the body itself, a little farther from the sun, is cut out
QImage rimOf(const Canvas &canvas, const QImage &body, const Place &place)
{
    QImage rim = tinted(body, mix(canvas.tones.light, Qt::white, 0.15));
    QPainter painter(&rim);
    painter.setCompositionMode(QPainter::CompositionMode_DestinationOut);
    painter.drawImage(-canvas.towardsSun(place.middle()) * std::clamp(place.size.width() / 60, 1.1, 3.2), body);
    return rim;
}

/// The nearer a figure is, which its foot and its size tell, the darker.
QLinearGradient inkOf(const Canvas &canvas, const Thing &figure, const Place &place)
{
    const auto &[top, low, far, near, ink, light] = canvas.tones;
    const double byFoot = std::clamp((figure.y - 40) / 45, 0., 1.);
    const double bySize = std::clamp(std::abs(figure.size) / 40, 0., 1.);
    const double nearness = byFoot * 0.6 + bySize * 0.4;
    return downwards(place.foot.y() - place.size.height(), place.foot.y(),
                     {{0, mix(near, ink, 0.5 + 0.5 * nearness)}, {1, mix(near, ink, 0.25 + 0.75 * nearness)}});
}

} // namespace

void drawFigure(Canvas &canvas, const Thing &figure)
{
    const QImage shape = canvas.shapes[figure.what];
    const Place place = placeOf(canvas, figure, shape);
    const QImage body = bodyOf(canvas, shape, place, figure.size < 0);
    canvas.drawImage(0, 0, tinted(body, inkOf(canvas, figure, place)));
    canvas.setOpacity(0.85);
    canvas.drawImage(0, 0, rimOf(canvas, body, place));
    canvas.setOpacity(1);
}
