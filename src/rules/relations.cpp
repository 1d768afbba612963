#include "rules/relations.h"

#include "platform/random.h"
#include "state/cells.h"
#include "state/country.h"

namespace {

constexpr LevelRange rivalPair{0, 0}, neutral{7, 7};

struct Partners {
    int country;
    LevelRange levels;
    std::initializer_list<int> others;
};

// Every pair stands once, with the lower id first. A pair that is missing is neutral.
// clang-format off
constexpr Partners partners[] = {
    {1, {3, 5}, {12}}, // Afghanistan
    {1, {4, 4}, {16}},
    {1, {4, 9}, {14}},
    {1, {5, 6}, {35, 36, 38}},
    {1, {6, 6}, {2, 4, 5, 6, 7, 8, 10, 11, 13, 17, 18, 19, 20, 22, 23, 24, 25, 26, 27, 28, 29, 30, 33, 37, 39, 40, 41, 42, 43, 44, 47, 48, 49}},
    {1, {6, 8}, {3}},
    {1, {8, 8}, {15, 21, 34, 46, 50}},
    {1, {8, 9}, {45}},
    {1, {9, 9}, {9}},
    {1, {10, 10}, {31}},
    {2, {7, 9}, {12}}, // Armenia
    {2, {8, 9}, {9, 10, 14, 15, 19, 21, 38, 40, 42, 46, 48}},
    {2, {9, 10}, {11, 23}},
    {2, {10, 10}, {35}},
    {2, rivalPair, {3, 31, 36, 45}},
    {3, {5, 5}, {14}}, // Azerbaijan
    {3, {8, 9}, {9, 10, 11, 12, 16, 18, 19, 31, 38}},
    {3, {9, 10}, {45}},
    {4, {7, 9}, {16}}, // Bahrain
    {4, {8, 9}, {19, 31, 35, 38, 45}},
    {4, {9, 10}, {12, 36}},
    {4, rivalPair, {14, 34, 40, 50}},
    {5, {8, 9}, {6, 7, 8, 9, 13, 14, 15, 18, 21, 23, 25, 28, 29, 32, 33, 35, 36, 37, 39, 43, 45, 49}}, // Bangladesh
    {5, {8, 10}, {12}},
    {5, {9, 10}, {24, 38}},
    {5, rivalPair, {16, 27, 31}},
    {6, {8, 9}, {12, 33, 38}}, // Bhutan
    {6, rivalPair, {9, 28}},
    {7, {8, 9}, {8, 9, 24, 33, 37, 49}}, // Brunei
    {8, {8, 9}, {9, 18, 24, 33, 35, 37, 38}}, // Cambodia
    {8, rivalPair, {22, 43, 49}},
    {9, {5, 9}, {33}}, // China
    {9, {8, 9}, {13, 14, 15, 16, 17, 19, 20, 21, 23, 24, 25, 30, 32, 34, 36, 42, 45, 46, 47, 48, 50}},
    {9, {8, 10}, {31}},
    {9, {9, 9}, {37}},
    {9, {9, 10}, {29}},
    {9, rivalPair, {12, 18, 26, 35, 38, 41, 43, 49}},
    {10, {8, 9}, {11, 12, 13, 14, 17, 18, 19, 23, 25, 26, 30, 34, 35, 36, 38, 39, 40, 42, 43}}, // Cyprus
    {10, {8, 10}, {16}},
    {10, rivalPair, {45}},
    {11, {8, 9}, {12, 14, 16, 18, 19, 21, 24, 38, 42, 45}}, // Georgia
    {11, rivalPair, {35}},
    {12, {8, 9}, {13, 14, 15, 16, 18, 19, 23, 24, 25, 26, 27, 29, 30, 32, 33, 34, 35, 36, 38, 40, 41, 42, 43, 45, 47, 48, 49}}, // India
    {12, {8, 10}, {39}},
    {12, {9, 10}, {22, 37}},
    {12, rivalPair, {28, 31}},
    {13, {8, 9}, {15, 17, 18, 22, 24, 27, 28, 32, 33, 36, 37, 38, 39, 43, 44, 47, 49}}, // Indonesia
    {13, {8, 10}, {31}},
    {13, {9, 10}, {35}},
    {13, rivalPair, {14, 16, 29, 45}},
    {14, {4, 5}, {40}}, // Iran
    {14, {8, 9}, {18, 19, 21, 30, 33, 37, 38, 48, 49}},
    {14, {8, 10}, {29}},
    {14, {9, 10}, {32, 34, 35, 50}},
    {14, {10, 10}, {23}},
    {14, rivalPair, {15, 16, 17, 20, 31, 36, 45, 46, 47}},
    {15, {5, 6}, {40}}, // Iraq
    {15, {8, 9}, {18, 29, 32, 35, 37, 38}},
    {15, {8, 10}, {23}},
    {15, rivalPair, {16, 17, 20, 31, 34, 36, 45, 47, 50}},
    {16, {8, 9}, {18, 33, 35, 37, 38, 41, 43, 48, 49}}, // Israel
    {16, rivalPair, {17, 20, 23, 29, 30, 31, 32, 34, 36, 40, 45, 47, 50}},
    {17, {8, 9}, {24, 31, 35, 38, 47}}, // Jordan
    {17, {9, 10}, {36}},
    {17, rivalPair, {20, 23, 30, 32, 34, 40, 45, 50}},
    {18, {8, 9}, {19, 20, 21, 23, 24, 25, 30, 31, 32, 34, 36, 37, 39, 40, 41, 42, 43, 45, 46, 47, 48, 49, 50}}, // Japan
    {18, {8, 10}, {38}},
    {18, {9, 10}, {26, 33}},
    {18, rivalPair, {29, 35}},
    {19, {8, 9}, {24, 31, 33, 34, 36, 38, 40, 45, 46, 48}}, // Kazakhstan
    {19, {9, 10}, {21}},
    {19, {10, 10}, {35}},
    {20, {8, 9}, {24, 31, 35, 38, 40, 45, 49}}, // Kuwait
    {20, {9, 10}, {47}},
    {20, rivalPair, {34, 36, 50}},
    {21, {8, 9}, {24, 31, 38, 45, 48}}, // Kyrgyzstan
    {21, {10, 10}, {35}},
    {21, rivalPair, {42}},
    {22, {8, 9}, {24, 31, 33, 35, 38, 43}}, // Laos
    {22, {9, 10}, {49}},
    {23, {4, 5}, {40}}, // Lebanon
    {23, {8, 9}, {24, 31, 32, 35, 38}},
    {23, rivalPair, {34, 36, 45, 47}},
    {24, {8, 9}, {25, 27, 28, 30, 32, 34, 35, 38, 39, 40, 41, 42, 44, 45, 46, 47, 48, 49, 50}}, // Malaysia
    {24, {9, 10}, {31, 36}},
    {24, rivalPair, {26, 29, 33, 37, 43}},
    {25, {8, 9}, {26, 28, 29, 32, 34, 35, 36, 37, 38, 39, 43, 45, 49}}, // Maldives
    {25, {9, 10}, {31}},
    {25, rivalPair, {27}},
    {26, {8, 9}, {29, 38, 40, 41, 45, 49}}, // Mongolia
    {26, {9, 10}, {35}},
    {27, {8, 9}, {29, 31, 33, 38, 39, 41, 49}}, // Myanmar
    {27, {9, 10}, {35}},
    {27, rivalPair, {43}},
    {28, {8, 9}, {31, 38, 42}}, // Nepal
    {28, {9, 10}, {35}},
    {29, {7, 8}, {40}}, // North Korea
    {29, {8, 9}, {31, 32, 34, 35, 37, 49}},
    {29, rivalPair, {38, 39}},
    {30, {8, 9}, {32, 35, 38}}, // Oman
    {30, {9, 10}, {31}},
    {30, rivalPair, {34, 36, 47, 50}},
    {31, {8, 9}, {32, 33, 35, 38, 40, 42, 43, 48, 49}}, // Pakistan
    {31, {9, 10}, {34, 39, 45, 47}},
    {31, {10, 10}, {36}},
    {31, rivalPair, {50}},
    {32, {8, 9}, {34}}, // Palestine
    {32, {9, 10}, {45}},
    {32, rivalPair, {36, 40, 47, 50}},
    {33, {8, 9}, {34, 35, 36, 37, 38, 39, 41, 43, 45, 47, 48, 49, 50}}, // Philippines
    {34, {8, 9}, {35, 37, 38, 40, 43}}, // Qatar
    {34, {10, 10}, {45}},
    {34, rivalPair, {36, 47, 50}},
    {35, {5, 6}, {40}}, // Russia
    {35, {8, 9}, {36, 37, 38, 47, 49, 50}},
    {35, {10, 10}, {42}},
    {35, rivalPair, {45}},
    {36, {8, 9}, {40, 43, 45}}, // Saudi Arabia
    {36, {9, 10}, {38}},
    {36, {10, 10}, {47}},
    {36, rivalPair, {50}},
    {37, {8, 9}, {38, 39, 43, 45, 47, 49}}, // Singapore
    {37, {8, 10}, {41}},
    {38, {8, 9}, {39, 41, 42, 44, 45, 46, 47, 50}}, // South Korea
    {38, {9, 10}, {43, 49}},
    {39, {8, 9}, {45, 49}}, // Sri Lanka
    {40, {5, 6}, {50}}, // Syria
    {40, {8, 9}, {45, 47}},
    {41, {8, 9}, {43, 45, 47, 49}}, // Taiwan
    {42, {8, 9}, {49}}, // Tajikistan
    {43, rivalPair, {49}}, // Thailand
    {44, {8, 9}, {49}}, // Timor-Leste
    {45, {8, 9}, {49}}, // Turkey
    {45, {9, 10}, {46}},
    {47, rivalPair, {50}}, // United Arab Emirates
};
// clang-format on

constexpr auto startLevels = [] {
    PerCountry<PerCountry<LevelRange>> table{};
    for (auto &row : table)
        row.fill(neutral);
    for (const Partners &entry : partners)
        for (int other : entry.others)
            table[entry.country][other] = table[other][entry.country] = entry.levels;
    return table;
}();

} // namespace

LevelRange rivalRange(int difficulty, int mode, int aggressiveness)
{
    if (difficulty == 2 || mode == mode::equalCountries)
        return {4, 5};
    if (difficulty >= 3 && difficulty <= 5)
        return {6 - difficulty, 7 - difficulty};
    if (mode != mode::sandbox)
        return {5, 6};
    switch (aggressiveness) {
    case 1: return {7, 8};
    case 3: return {4, 6};
    case 4: return {4, 5};
    case 5: return {3, 4};
    case 6: return {2, 3};
    default: return {6, 7};
    }
}

int initialRelation(int countryA, int countryB, LevelRange rivals)
{
    LevelRange levels = startLevels[countryA][countryB];
    if (levels == rivalPair)
        levels = rivals;
    return static_cast<int>(generateNum(levels.maximum, levels.minimum));
}
