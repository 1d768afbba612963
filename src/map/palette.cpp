#include "map/palette.h"

#include <cmath>

using GameMapDraw::Country;
using GameMapDraw::Standing;

namespace {

/// A colour as the eye orders them: equal steps look equal in every hue (Oklab).
struct Shade {
    float lightness, strength, hue;
};

Shade shadeOf(const Colour &colour)
{
    const auto linear = [](float value) { return std::pow(value, 2.2f); };
    const float r = linear(colour.red), g = linear(colour.green), b = linear(colour.blue);
    const float l = std::cbrt(0.4122f * r + 0.5363f * g + 0.0514f * b);
    const float m = std::cbrt(0.2119f * r + 0.6807f * g + 0.1074f * b);
    const float s = std::cbrt(0.0883f * r + 0.2817f * g + 0.6300f * b);
    const float greenRed = 1.9780f * l - 2.4286f * m + 0.4506f * s;
    const float blueYellow = 0.0259f * l + 0.7828f * m - 0.8087f * s;
    return {0.2105f * l + 0.7936f * m - 0.0041f * s, std::hypot(greenRed, blueYellow),
            std::atan2(blueYellow, greenRed)};
}

Colour colourOf(const Shade &shade)
{
    const float a = shade.strength * std::cos(shade.hue), b = shade.strength * std::sin(shade.hue);
    const auto cubed = [](float value) { return value * value * value; };
    const float l = cubed(shade.lightness + 0.3963f * a + 0.2158f * b);
    const float m = cubed(shade.lightness - 0.1056f * a - 0.0639f * b);
    const float s = cubed(shade.lightness - 0.0895f * a - 1.2915f * b);
    const auto channel = [](float linear) { return std::pow(std::clamp(linear, 0.f, 1.f), 1 / 2.2f); };
    return {channel(4.0767f * l - 3.3077f * m + 0.2310f * s), channel(-1.2684f * l + 2.6098f * m - 0.3413f * s),
            channel(-0.0042f * l - 0.7034f * m + 1.7076f * s)};
}

/// The country's own colour by lamp light: the hue stays, the glare goes.
Colour calm(const QColor &colour, float strength, float lightness)
{
    constexpr float usual = 0.65f, glaring = 0.20f;
    const Shade full = shadeOf(colour);
    return colourOf(
        {lightness + (full.lightness - usual) * 0.35f, std::min(full.strength, glaring) * strength, full.hue});
}

struct Look {
    Colour inside, border;
    Colour line;         ///< along the border
    float lineWidth = 0; ///< in pixels
};

Look lookOf(const Country &country)
{
    if (country.countryID == 0)
        return {"#222b34", "#2d3843"};
    const QColor &own = country.color;
    switch (country.standing) {
    case Standing::Own: return {calm(own, 0.80f, 0.61f), calm(own, 0.95f, 0.57f), "#ffe3a3", 2.2f};
    case Standing::Enemy: return {calm(own, 0.50f, 0.50f), calm(own, 0.80f, 0.54f), "#ff5038", 1.8f};
    case Standing::Infected: return {"#0a1a12", "#1f5a2a", "#8dff5c", 1};
    default: return {calm(own, 0.50f, 0.50f), calm(own, 0.80f, 0.54f)};
    }
}

/// How strong a line of some width is at a distance from the border.
float line(float far, float place, float width)
{
    return std::clamp(width / 2 + 0.5f - std::abs(far - place), 0.f, 1.f);
}

float borderline(float far) { return 1 - 0.55f * line(far, 0, 1.6f); }

/// Fills a palette with what `colourAt` says about distances in pixels.
template <class ColourAt> Palette paletteOf(ColourAt colourAt)
{
    Palette palette;
    for (std::size_t i = 0; i < palette.size(); ++i)
        palette[i] = colourAt(float(i) / distanceOfPixel);
    return palette;
}

} // namespace

Palette landPalette(const Country &country, float zoom)
{
    const Look look = lookOf(country);
    const float band = 5 * std::sqrt(zoom), width = look.lineWidth * std::pow(zoom, 0.25f);
    return paletteOf([&](float far) {
        const Colour ground = look.inside.mixed(look.border, std::exp(-far / band)) * borderline(far);
        return width > 0 ? ground.mixed(look.line, 0.95f * line(far, 0.8f + width / 2, width)) : ground;
    });
}

Palette seaPalette(float zoom)
{
    const Colour open = "#1a4259", shallow = "#5fb2c6", ripple = "#a8dbe4";
    const float wide = std::sqrt(zoom);
    return paletteOf([&](float far) {
        Colour colour = open.mixed(shallow, 0.42f * std::exp(-far / (8 * wide)));
        for (const auto &[place, strength] : {std::pair(4.3f, 0.22f), {8.5f, 0.13f}, {13.9f, 0.07f}})
            colour = colour.mixed(ripple, strength * line(far, place * wide, 1));
        return colour * borderline(far);
    });
}
