#include "rules/relations.h"

#include "platform/random.h"
#include "state/cells.h"
#include "state/country.h"
#include "state/names.h"

namespace {

using namespace country;

constexpr LevelRange rivalPair{0, 0}, neutral{7, 7};

struct Partners {
    int country;
    LevelRange levels;
    std::initializer_list<int> others;
};

// Every pair stands once, with the lower id first. A pair that is missing is neutral.
// clang-format off
constexpr Partners partners[] = {
    {afghanistan, {3, 5}, {india}},
    {afghanistan, {4, 4}, {israel}},
    {afghanistan, {4, 9}, {iran}},
    {afghanistan, {5, 6}, {russia, saudiArabia, southKorea}},
    {afghanistan, {6, 6}, {armenia, bahrain, bangladesh, bhutan, brunei, cambodia, cyprus, georgia, indonesia,
     jordan, japan, kazakhstan, kuwait, laos, lebanon, malaysia, maldives, mongolia, myanmar, nepal, northKorea,
     oman, philippines, singapore, sriLanka, syria, taiwan, tajikistan, thailand, timorLeste, emirates, uzbekistan,
     vietnam}},
    {afghanistan, {6, 8}, {azerbaijan}},
    {afghanistan, {8, 8}, {iraq, kyrgyzstan, qatar, turkmenistan, yemen}},
    {afghanistan, {8, 9}, {turkey}},
    {afghanistan, {9, 9}, {china}},
    {afghanistan, {10, 10}, {pakistan}},
    {armenia, {7, 9}, {india}},
    {armenia, {8, 9}, {china, cyprus, iran, iraq, kazakhstan, kyrgyzstan, southKorea, syria, tajikistan,
     turkmenistan, uzbekistan}},
    {armenia, {9, 10}, {georgia, lebanon}},
    {armenia, {10, 10}, {russia}},
    {armenia, rivalPair, {azerbaijan, pakistan, saudiArabia, turkey}},
    {azerbaijan, {5, 5}, {iran}},
    {azerbaijan, {8, 9}, {china, cyprus, georgia, india, israel, japan, kazakhstan, pakistan, southKorea}},
    {azerbaijan, {9, 10}, {turkey}},
    {bahrain, {7, 9}, {israel}},
    {bahrain, {8, 9}, {kazakhstan, pakistan, russia, southKorea, turkey}},
    {bahrain, {9, 10}, {india, saudiArabia}},
    {bahrain, rivalPair, {iran, qatar, syria, yemen}},
    {bangladesh, {8, 9}, {bhutan, brunei, cambodia, china, indonesia, iran, iraq, japan, kyrgyzstan, lebanon,
     maldives, nepal, northKorea, palestine, philippines, russia, saudiArabia, singapore, sriLanka, thailand, turkey,
     vietnam}},
    {bangladesh, {8, 10}, {india}},
    {bangladesh, {9, 10}, {malaysia, southKorea}},
    {bangladesh, rivalPair, {israel, myanmar, pakistan}},
    {bhutan, {8, 9}, {india, philippines, southKorea}},
    {bhutan, rivalPair, {china, nepal}},
    {brunei, {8, 9}, {cambodia, china, malaysia, philippines, singapore, vietnam}},
    {cambodia, {8, 9}, {china, japan, malaysia, philippines, russia, singapore, southKorea}},
    {cambodia, rivalPair, {laos, thailand, vietnam}},
    {china, {5, 9}, {philippines}},
    {china, {8, 9}, {indonesia, iran, iraq, israel, jordan, kazakhstan, kuwait, kyrgyzstan, lebanon, malaysia,
     maldives, oman, palestine, qatar, saudiArabia, tajikistan, turkey, turkmenistan, emirates, uzbekistan, yemen}},
    {china, {8, 10}, {pakistan}},
    {china, {9, 9}, {singapore}},
    {china, {9, 10}, {northKorea}},
    {china, rivalPair, {india, japan, mongolia, russia, southKorea, taiwan, thailand, vietnam}},
    {cyprus, {8, 9}, {georgia, india, indonesia, iran, jordan, japan, kazakhstan, lebanon, maldives, mongolia, oman,
     qatar, russia, saudiArabia, southKorea, sriLanka, syria, tajikistan, thailand}},
    {cyprus, {8, 10}, {israel}},
    {cyprus, rivalPair, {turkey}},
    {georgia, {8, 9}, {india, iran, israel, japan, kazakhstan, kyrgyzstan, malaysia, southKorea, tajikistan, turkey}},
    {georgia, rivalPair, {russia}},
    {india, {8, 9}, {indonesia, iran, iraq, israel, japan, kazakhstan, lebanon, malaysia, maldives, mongolia,
     myanmar, northKorea, oman, palestine, philippines, qatar, russia, saudiArabia, southKorea, syria, taiwan,
     tajikistan, thailand, turkey, emirates, uzbekistan, vietnam}},
    {india, {8, 10}, {sriLanka}},
    {india, {9, 10}, {laos, singapore}},
    {india, rivalPair, {nepal, pakistan}},
    {indonesia, {8, 9}, {iraq, jordan, japan, laos, malaysia, myanmar, nepal, palestine, philippines, saudiArabia,
     singapore, southKorea, sriLanka, thailand, timorLeste, emirates, vietnam}},
    {indonesia, {8, 10}, {pakistan}},
    {indonesia, {9, 10}, {russia}},
    {indonesia, rivalPair, {iran, israel, northKorea, turkey}},
    {iran, {4, 5}, {syria}},
    {iran, {8, 9}, {japan, kazakhstan, kyrgyzstan, oman, philippines, singapore, southKorea, uzbekistan, vietnam}},
    {iran, {8, 10}, {northKorea}},
    {iran, {9, 10}, {palestine, qatar, russia, yemen}},
    {iran, {10, 10}, {lebanon}},
    {iran, rivalPair, {iraq, israel, jordan, kuwait, pakistan, saudiArabia, turkey, turkmenistan, emirates}},
    {iraq, {5, 6}, {syria}},
    {iraq, {8, 9}, {japan, northKorea, palestine, russia, singapore, southKorea}},
    {iraq, {8, 10}, {lebanon}},
    {iraq, rivalPair, {israel, jordan, kuwait, pakistan, qatar, saudiArabia, turkey, emirates, yemen}},
    {israel, {8, 9}, {japan, philippines, russia, singapore, southKorea, taiwan, thailand, uzbekistan, vietnam}},
    {israel, rivalPair, {jordan, kuwait, lebanon, northKorea, oman, pakistan, palestine, qatar, saudiArabia, syria,
     turkey, emirates, yemen}},
    {jordan, {8, 9}, {malaysia, pakistan, russia, southKorea, emirates}},
    {jordan, {9, 10}, {saudiArabia}},
    {jordan, rivalPair, {kuwait, lebanon, oman, palestine, qatar, syria, turkey, yemen}},
    {japan, {8, 9}, {kazakhstan, kuwait, kyrgyzstan, lebanon, malaysia, maldives, oman, pakistan, palestine, qatar,
     saudiArabia, singapore, sriLanka, syria, taiwan, tajikistan, thailand, turkey, turkmenistan, emirates,
     uzbekistan, vietnam, yemen}},
    {japan, {8, 10}, {southKorea}},
    {japan, {9, 10}, {mongolia, philippines}},
    {japan, rivalPair, {northKorea, russia}},
    {kazakhstan, {8, 9}, {malaysia, pakistan, philippines, qatar, saudiArabia, southKorea, syria, turkey,
     turkmenistan, uzbekistan}},
    {kazakhstan, {9, 10}, {kyrgyzstan}},
    {kazakhstan, {10, 10}, {russia}},
    {kuwait, {8, 9}, {malaysia, pakistan, russia, southKorea, syria, turkey, vietnam}},
    {kuwait, {9, 10}, {emirates}},
    {kuwait, rivalPair, {qatar, saudiArabia, yemen}},
    {kyrgyzstan, {8, 9}, {malaysia, pakistan, southKorea, turkey, uzbekistan}},
    {kyrgyzstan, {10, 10}, {russia}},
    {kyrgyzstan, rivalPair, {tajikistan}},
    {laos, {8, 9}, {malaysia, pakistan, philippines, russia, southKorea, thailand}},
    {laos, {9, 10}, {vietnam}},
    {lebanon, {4, 5}, {syria}},
    {lebanon, {8, 9}, {malaysia, pakistan, palestine, russia, southKorea}},
    {lebanon, rivalPair, {qatar, saudiArabia, turkey, emirates}},
    {malaysia, {8, 9}, {maldives, myanmar, nepal, oman, palestine, qatar, russia, southKorea, sriLanka, syria,
     taiwan, tajikistan, timorLeste, turkey, turkmenistan, emirates, uzbekistan, vietnam, yemen}},
    {malaysia, {9, 10}, {pakistan, saudiArabia}},
    {malaysia, rivalPair, {mongolia, northKorea, philippines, singapore, thailand}},
    {maldives, {8, 9}, {mongolia, nepal, northKorea, palestine, qatar, russia, saudiArabia, singapore, southKorea,
     sriLanka, thailand, turkey, vietnam}},
    {maldives, {9, 10}, {pakistan}},
    {maldives, rivalPair, {myanmar}},
    {mongolia, {8, 9}, {northKorea, southKorea, syria, taiwan, turkey, vietnam}},
    {mongolia, {9, 10}, {russia}},
    {myanmar, {8, 9}, {northKorea, pakistan, philippines, southKorea, sriLanka, taiwan, vietnam}},
    {myanmar, {9, 10}, {russia}},
    {myanmar, rivalPair, {thailand}},
    {nepal, {8, 9}, {pakistan, southKorea, tajikistan}},
    {nepal, {9, 10}, {russia}},
    {northKorea, {7, 8}, {syria}},
    {northKorea, {8, 9}, {pakistan, palestine, qatar, russia, singapore, vietnam}},
    {northKorea, rivalPair, {southKorea, sriLanka}},
    {oman, {8, 9}, {palestine, russia, southKorea}},
    {oman, {9, 10}, {pakistan}},
    {oman, rivalPair, {qatar, saudiArabia, emirates, yemen}},
    {pakistan, {8, 9}, {palestine, philippines, russia, southKorea, syria, tajikistan, thailand, uzbekistan, vietnam}},
    {pakistan, {9, 10}, {qatar, sriLanka, turkey, emirates}},
    {pakistan, {10, 10}, {saudiArabia}},
    {pakistan, rivalPair, {yemen}},
    {palestine, {8, 9}, {qatar}},
    {palestine, {9, 10}, {turkey}},
    {palestine, rivalPair, {saudiArabia, syria, emirates, yemen}},
    {philippines, {8, 9}, {qatar, russia, saudiArabia, singapore, southKorea, sriLanka, taiwan, thailand, turkey,
     emirates, uzbekistan, vietnam, yemen}},
    {qatar, {8, 9}, {russia, singapore, southKorea, syria, thailand}},
    {qatar, {10, 10}, {turkey}},
    {qatar, rivalPair, {saudiArabia, emirates, yemen}},
    {russia, {5, 6}, {syria}},
    {russia, {8, 9}, {saudiArabia, singapore, southKorea, emirates, vietnam, yemen}},
    {russia, {10, 10}, {tajikistan}},
    {russia, rivalPair, {turkey}},
    {saudiArabia, {8, 9}, {syria, thailand, turkey}},
    {saudiArabia, {9, 10}, {southKorea}},
    {saudiArabia, {10, 10}, {emirates}},
    {saudiArabia, rivalPair, {yemen}},
    {singapore, {8, 9}, {southKorea, sriLanka, thailand, turkey, emirates, vietnam}},
    {singapore, {8, 10}, {taiwan}},
    {southKorea, {8, 9}, {sriLanka, taiwan, tajikistan, timorLeste, turkey, turkmenistan, emirates, yemen}},
    {southKorea, {9, 10}, {thailand, vietnam}},
    {sriLanka, {8, 9}, {turkey, vietnam}},
    {syria, {5, 6}, {yemen}},
    {syria, {8, 9}, {turkey, emirates}},
    {taiwan, {8, 9}, {thailand, turkey, emirates, vietnam}},
    {tajikistan, {8, 9}, {vietnam}},
    {thailand, rivalPair, {vietnam}},
    {timorLeste, {8, 9}, {vietnam}},
    {turkey, {8, 9}, {vietnam}},
    {turkey, {9, 10}, {turkmenistan}},
    {emirates, rivalPair, {yemen}},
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
    return static_cast<int>(drawBetween(levels.minimum, levels.maximum));
}
