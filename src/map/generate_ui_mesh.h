#pragma once

#include "map/game_map_draw.h"

class World;

/// The map outside a game: every country in its own colour.
std::vector<GameMapDraw::Country> countriesOutsideGame();

/// All countries of the map. Their outlines and label places stay as they were when it was made.
class GenerateUIMesh {
public:
    explicit GenerateUIMesh(const World &gameWorld);

    /// Colours and names every country as the player sees it now. True if something has changed.
    bool updateCountryUI();

    /// The player's country, if it stands.
    int home() const;
    /// Around the main part of a country.
    QRectF placeOf(int country) const;

    /// In the order in which they are painted.
    const std::vector<GameMapDraw::Country> &countries() const { return records; }

private:
    const World &world;
    std::vector<GameMapDraw::Country> records;
};
