#pragma once

/// Both ends included.
struct LevelRange {
    int minimum, maximum;
    bool operator==(const LevelRange &) const = default;
};

/// Where rivals start: the harder the game, the closer to war.
LevelRange rivalRange(int difficulty, int mode, int aggressiveness);

/// The relation level that two different countries start a game with, drawn where the pair has a range.
int initialRelation(int countryA, int countryB, LevelRange rivals);
