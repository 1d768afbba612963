#include "scenes/canvas.h"
#include "scenes/colours.h"
#include "scenes/drawings.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace {

void flame(Canvas &canvas, QPointF foot, double width, double high, const QColor &colour)
{
    const auto at = [&](double x, double y) { return canvas.at(foot.x() + x * width, foot.y() - y * high); };
    const QPointF right = canvas.at(foot.x() + width * 0.5, foot.y() + 0.5);
    const QPointF left = canvas.at(foot.x() - width * 0.5, foot.y() + 0.5);
    QPainterPath shape(at(0, 1));
    shape.cubicTo(at(0.2, 0.6), at(1, 0.4), right);
    shape.lineTo(left);
    shape.cubicTo(at(-1, 0.4), at(-0.1, 0.5), at(0, 1));
    canvas.fillPath(shape, colour);
}

/// Seven flames side by side, the highest in the middle, that lick at their own pace
void flames(Canvas &canvas, const Thing &fire, double part, const QColor &colour)
{
    for (int i = 0; i < 7; ++i) {
        const double x = fire.x + (i - 3) * fire.size * 0.13 * part;
        const double lick = 0.65 + 0.35 * canvas.wave(1 + i % 3, i * 0.37);
        const double high = fire.size * 1.25 * part * lick * (1 - std::abs(i - 3) * 0.2);
        flame(canvas, {x, fire.y}, fire.size * 0.13 * (0.6 + part), high, colour);
    }
}

void fire(Canvas &canvas, const Thing &fire)
{
    const double flicker = 1 + 0.12 * canvas.wave(3) + 0.07 * canvas.wave(5, 0.3);
    canvas.shine(canvas.at(fire.x, fire.y - fire.size * 0.4), canvas.wide(fire.size * 1.9 * flicker), "#ff7a2a", 0.75);
    flames(canvas, fire, 1, "#d8401c");
    flames(canvas, fire, 0.7, "#ff8a2b");
    flames(canvas, fire, 0.38, "#ffe08a");
}

/// A ball of smaller ones with soft edges, from its rim to its middle; flatter below
void burst(Canvas &canvas, QPointF middle, double radius, const QColor &colour)
{
    constexpr int balls = 26;
    constexpr double turn = 2.39996; // never the same way twice
    for (int i = balls; i > 0; --i) {
        const double angle = i * turn, out = 0.74 * radius * std::sqrt(i / double(balls));
        const double part = radius * (0.2 + 0.2 * fraction(i * 0.618));
        const QPointF ball =
            middle + QPointF(std::cos(angle) * out, std::sin(angle) * out * (std::sin(angle) < 0 ? 1.12 : 0.72));
        canvas.fillDisc(ball, part, outwards(ball, part, {{0, colour}, {0.7, colour}, {1, faded(colour, 0)}}));
    }
}

void sparks(Canvas &canvas, QPointF middle, double size, double grown, double age, const QColor &colour)
{
    const QPointF drop(0, size * 0.5 * age * age);
    for (int i = 0; i < 16; ++i) {
        const double angle = -0.15 - canvas.random(0, 2.85), far = size * canvas.random(0.6, 1.3) * grown;
        const QPointF way(std::cos(angle), std::sin(angle));
        canvas.drawStroke(middle + way * far * 0.86 + drop, middle + way * far + drop, colour, 2);
    }
}

/// Opens at once and dies away over the loop; turn is the part of the loop at which it begins, in percent.
void blast(Canvas &canvas, const Thing &blast)
{
    const double age = fraction(canvas.time - blast.turn / 100), power = std::pow(1 - age, 1.6);
    const double grown = 1 - std::pow(1 - std::min(1., age * 1.6 + 0.18), 3);
    const double size = canvas.wide(blast.size), radius = size * 0.5 * grown;
    const QPointF middle = canvas.at(blast.x, blast.y - blast.size * 0.25);
    canvas.shine(middle, size * 2.6, "#ffb45e", 0.95 * power);
    burst(canvas, middle, radius, faded(mix(canvas.tones.ink, "#7c2a16", power), power * 2.2));
    burst(canvas, middle, radius * 0.8, faded("#f2652a", power * 1.3));
    burst(canvas, middle, radius * 0.58, faded("#ffc65c", power * 1.2));
    burst(canvas, middle, radius * 0.34, faded("#fff3cf", power));
    sparks(canvas, middle, size, grown, age, faded("#ffd48a", power * 1.2));
}

/// Glowing rounds that fly from x and y in the direction of turn, as far as size
void tracer(Canvas &canvas, const Thing &tracer)
{
    const double angle = tracer.turn * std::numbers::pi / 180;
    const QPointF way(std::cos(angle), std::sin(angle));
    for (int i = 0; i < 7; ++i) {
        const double far = fraction(canvas.time * 2 + i / 7.);
        const QPointF scatter(0, std::sin(i * 2.1) * 14 * far);
        const QPointF place = canvas.at(tracer.x, tracer.y) + way * canvas.wide(tracer.size) * far + scatter;
        canvas.shine(place, 13, "#ffb05a", 0.8 * (1 - far * 0.5));
        canvas.drawStroke(place, place - way * 17, faded("#fff0c8", 1 - far * 0.4), 2.6);
    }
}

/// White hot at the engine, then fire, then smoke
QColor exhaustTone(const Canvas &canvas, double age)
{
    const QColor smoke = mix(canvas.tones.far, canvas.tones.light, 0.45), fire = "#ff9a3c";
    return age < 0.22 ? mix("#fff3cf", fire, age / 0.22) : mix(fire, smoke, std::min(1., (age - 0.22) * 5));
}

/// What an engine leaves behind it, in the direction of turn
void trail(Canvas &canvas, const Thing &trail)
{
    canvas.save();
    canvas.translate(canvas.at(trail.x, trail.y));
    canvas.rotate(trail.turn);
    for (int i = 0; i < 48; ++i) {
        const double age = (i + fraction(canvas.time * 4)) / 48, left = 1 - age;
        const double radius = canvas.wide(trail.size * (0.05 + 0.11 * age));
        const QPointF place(canvas.wide(trail.size * 2 * age), 0);
        const QColor tone = exhaustTone(canvas, age);
        const QGradientStops soft = {{0, faded(tone, 0.9 * left)}, {0.6, faded(tone, 0.7 * left)}, {1, faded(tone, 0)}};
        canvas.fillDisc(place, radius, outwards(place, radius, soft));
    }
    canvas.restore();
}

} // namespace

Drawings fireDrawings() { return {{"fire", fire}, {"blast", blast}, {"tracer", tracer}, {"trail", trail}}; }
