#pragma once

#include <QColor>

#include <algorithm>

/// A colour to reckon with; much faster than QColor.
struct Colour {
    float red = 0, green = 0, blue = 0;

    constexpr Colour() = default;
    constexpr Colour(float r, float g, float b) : red(r), green(g), blue(b) {}
    Colour(const QColor &colour) : Colour(colour.redF(), colour.greenF(), colour.blueF()) {}
    Colour(const char *colour) : Colour(QColor(colour)) {}

    Colour operator+(const Colour &other) const { return {red + other.red, green + other.green, blue + other.blue}; }
    Colour operator*(float by) const { return {red * by, green * by, blue * by}; }
    Colour mixed(const Colour &other, float part) const { return *this * (1 - part) + other * part; }
    QRgb rgb() const
    {
        const auto channel = [](float value) { return int(std::clamp(value, 0.f, 1.f) * 255 + 0.5f); };
        return qRgb(channel(red), channel(green), channel(blue));
    }
};
