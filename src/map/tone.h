#pragma once

#include <QColor>

#include <algorithm>

/// A colour to reckon with; much faster than QColor.
struct Tone {
    float red = 0, green = 0, blue = 0;

    constexpr Tone() = default;
    constexpr Tone(float r, float g, float b) : red(r), green(g), blue(b) {}
    Tone(const QColor &colour) : Tone(colour.redF(), colour.greenF(), colour.blueF()) {}
    Tone(const char *colour) : Tone(QColor(colour)) {}

    Tone operator+(const Tone &other) const { return {red + other.red, green + other.green, blue + other.blue}; }
    Tone operator*(float by) const { return {red * by, green * by, blue * by}; }
    Tone mixed(const Tone &other, float part) const { return *this * (1 - part) + other * part; }
    QRgb rgb() const
    {
        const auto channel = [](float value) { return int(std::clamp(value, 0.f, 1.f) * 255 + 0.5f); };
        return qRgb(channel(red), channel(green), channel(blue));
    }
};
