#include "localisation/language_files.h"
#include "platform/assets.h"
#include "platform/texts.h"

#include <gtest/gtest.h>
#include <pugixml.hpp>

#include <algorithm>
#include <map>
#include <ranges>
#include <set>
#include <sstream>

using TextsByKey = std::map<std::string, std::string>;

static TextsByKey textsOf(const LanguageContainer &file)
{
    TextsByKey texts;
    pugi::xml_document document;
    const auto result = document.load_string(xmlOf(file).c_str());
    EXPECT_TRUE(result) << file.LanguageName << ": " << result.description();
    for (const auto &element : document.child("resources").children()) {
        const std::string key = element.attribute("name").value();
        EXPECT_NE(textNamed(key), noText) << file.LanguageName << ": unknown key " << key;
        EXPECT_TRUE(texts.emplace(key, element.text().get()).second) << file.LanguageName << ": twice " << key;
    }
    return texts;
}

/// "{des countryName}" is the placeholder countryName in the form "des …".
static std::map<std::string, std::set<std::string>> formsOfPlaceholders(const std::string &text)
{
    std::map<std::string, std::set<std::string>> forms;
    for (auto at = text.find('{'); at != std::string::npos; at = text.find('{', at + 1)) {
        const std::string inside = text.substr(at + 1, text.find('}', at) - at - 1);
        const auto name = inside.rfind(' ') + 1;
        forms[inside.substr(name)].insert(inside.substr(0, name) + "…");
    }
    return forms;
}

static std::set<std::string> placeholdersIn(const std::string &text)
{
    const auto forms = formsOfPlaceholders(text);
    const auto names = std::views::keys(forms);
    return {names.begin(), names.end()};
}

static std::size_t lineBreaksIn(const std::string &text)
{
    std::size_t breaks = 0;
    for (auto at = text.find("\\n"); at != text.npos; at = text.find("\\n", at + 2))
        ++breaks;
    return breaks;
}

/// Scripts that some languages are written in, and nothing else ever is: their first and last letters.
constexpr struct {
    char32_t first, last;
    std::initializer_list<int> languages;
} scripts[] = {
    {0x370, 0x3FF, {19}}, {0x400, 0x52F, {7, 25, 33}}, {0x590, 0x5FF, {3}},    {0x600, 0x6FF, {2, 18, 22}},
    {0x900, 0x963, {37}}, {0x980, 0x9FF, {16}},        {0xE00, 0xE7F, {35}},   {0x10A0, 0x10FF, {23}},
    {0x3040, 0x30FF, {}}, {0x3400, 0x9FFF, {15, 21}},  {0xAC00, 0xD7AF, {36}},
};

static bool hasForeignLetter(const std::string &text, int language)
{
    for (std::size_t i = 0; i < text.size();) {
        const auto byte = static_cast<unsigned char>(text[i]);
        const std::size_t length = byte < 0x80 ? 1 : byte < 0xE0 ? 2 : byte < 0xF0 ? 3 : 4;
        char32_t letter = length == 1 ? byte : byte & (0x7F >> length);
        for (std::size_t more = 1; more < length; ++more)
            letter = letter << 6 | (text.at(i + more) & 0x3F);
        for (const auto &script : scripts)
            if (letter >= script.first && letter <= script.last &&
                std::ranges::find(script.languages, language) == script.languages.end())
                return true;
        i += length;
    }
    return false;
}

TEST(LanguageFiles, HoldEachTranslatedTextWithItsPlaceholdersAndLineBreaks)
{
    const LanguageContainers files = readLanguageFiles(assetPath("languages"));
    const TextsByKey english =
        textsOf({.LanguageName = "translated", .file = assetPath("languages/translated/01-en.xml")});
    int languages = 0;
    for (std::size_t id = 2; id < files.size(); ++id) {
        if (files[id].file.empty())
            continue;
        ++languages;
        TextsByKey texts = textsOf(files[id]);
        for (const auto &[key, text] : english) {
            SCOPED_TRACE(files[id].LanguageName + " " + key);
            EXPECT_FALSE(texts[key].empty());
            EXPECT_EQ(placeholdersIn(texts[key]), placeholdersIn(text));
            EXPECT_EQ(lineBreaksIn(texts[key]), lineBreaksIn(text));
            EXPECT_FALSE(hasForeignLetter(texts[key], static_cast<int>(id))) << texts[key];
        }
    }
    EXPECT_EQ(languages, 36);
}

/// What the program fills into its sentences, and into which of _GAMEUPDATE. News of a secret operation (2229, 2233,
/// 2237) does not name the attacker.
constexpr struct {
    const char *placeholders, *numbers;
} filledSentences[] = {
    {"attacker", "2257 2263"},
    {"targetCountry", "2197 2230 2232 2237 2239-2240 2267 2269"},
    {"attacker targetCountry",
     "2196 2198-2203 2205-2211 2220-2226 2234-2236 2238 2241-2242 2251-2256 2258-2260 2262 2266 2270-2279"},
    {"attacker targetCapital", "2212-2217 2243-2248 2264-2265"},
    {"targetCapital", "2229"},
    {"attacker targetCapital techType", "2218-2219"},
    {"attacker targetCapital techReport", "2249-2250"},
    {"attacker targetCountry techReport", "2268"},
    {"targetCountry techInfo", "2233"},
    {"attacker targetCountry extraInfo", "2261"},
    {"attacker targetCountry blockadeInfo", "2231"},
    {"attacker outcome", "2228"},
    {"targetCountry extraInfo", "2227"},
    {"launched type target hits lasers abm", "2280"},
    {"launched type target hits abm", "2281"},
    {"countryName1 countryName2", "2290-2300 2303 2308-2311 2314-2315 2377-2381"},
    {"countryName1 countryName2 numberPrisoners", "2347 2351"},
    {"countryName1 countryName2 amount", "2301 2304-2307 2349-2350"},
    {"countryName1 countryName2 numberPrisoners amount", "2374"},
    {"countryName1 countryName2 unitList", "2302 2316"},
    {"countryName1 countryName2 count", "2312"},
    {"countryName1 countryName2 count1", "2313"},
    {"countryName1 countryName2 prisonerCount1 prisonerCount2", "2376"},
    {"countryName1 countryName2 amount prisonerCount", "2355"},
    {"countryName1 countryName2 amount money", "2348"},
    {"countryName", "2010-2011 2028 2084-2085 2088-2089 2152 2288 2327"},
    {"jetsLost", "2092 2094"},
    {"techLevelLost techType", "2096 2098"},
    {"moneyLost", "2100 2102"},
    {"moneyStole", "2104 2106"},
    {"troopsLeft", "2108 2110"},
    {"countryNameA countryNameB", "2112"},
    {"countryNameB", "2114"},
    {"missilesDestroyed", "2116 2118"},
    {"numberOfRebels", "2128 2130 2140 2142"},
    {"technologyLevels technologyType", "2144 2146"},
    {"deadTroops lostAPCs lostTanks rebelsJoined", "2148 2150"},
    {"leftRebels", "2149 2151"},
    {"turnsLeft", "2012"},
    {"countryList", "2013"},
    {"reductionInCaseOfWar", "2040"},
    {"chancesToWinElection", "2047"},
    {"termTurnsLeft", "2050"},
    {"precentMoney", "2053"},
    {"numberQuorvant", "2334"},
    {"numberOfCountries countryName1 countryName2 countryName3", "2336"},
    {"numberOfCountries numberOfGames", "2346"},
    {"numberPrisoners countryName", "2363-2364"},
    {"numberCanImprove", "2366"},
    {"amount", "2373 2375"},
};

static std::map<Text, std::set<std::string>> filledPlaceholders()
{
    std::map<Text, std::set<std::string>> filled = {{Text::player_number, {"number"}},
                                                    {Text::most_soldiers, {"number"}},
                                                    {Text::resolution_lapses_later, {"number"}},
                                                    {Text::where_invaders_landed, {"countryName", "number"}},
                                                    {Text::treasury_from, {"price"}},
                                                    {Text::budgets_so_far, {"share"}},
                                                    {Text::if_you_accept, {"relation"}},
                                                    {Text::front_left_empty, {"countryList"}},
                                                    {Text::far_stronger, {"countryList"}},
                                                    {Text::waiting_for, {"nickname"}},
                                                    {Text::match_won_by, {"nickname"}},
                                                    {Text::offer_declined, {"countryName2"}},
                                                    {Text::said_share, {"part", "whole"}},
                                                    {Text::levels_from_to, {"lowest", "highest"}}};
    for (const Text key : {Text::dollars, Text::millions_of_dollars, Text::square_kilometres, Text::said_millions,
                           Text::said_percent, Text::said_per_thousand, Text::said_square_kilometres})
        filled[key] = {"amount"};
    for (const Text key :
         {Text::conquered_your_country, Text::forces_back_from_border, Text::forces_moved_to_border,
          Text::sea_invasion_ended, Text::proposes, Text::relations_lowered_over_rebels, Text::last_country_standing})
        filled[key] = {"countryName"};
    for (int message = 1000; message <= 7000; message += 1000)
        filled[numbered(TextFamily::DIPLOMACYMESSAGE, message)] = {"countryName"};
    for (const auto &[placeholders, numbers] : filledSentences) {
        std::istringstream names(placeholders), ranges(numbers);
        const std::set<std::string> all(std::istream_iterator<std::string>(names), {});
        for (int first, last; ranges >> first;) {
            last = first;
            if (ranges.peek() == '-')
                ranges.ignore() >> last;
            for (int number = first; number <= last; ++number)
                filled[numbered(TextFamily::GAMEUPDATE, number)] = all;
        }
    }
    return filled;
}

TEST(LanguageFiles, EnglishHasEveryTextWithAPlaceholderForEachFilledFact)
{
    auto filled = filledPlaceholders();
    std::map<Text, std::string> english;
    for (const auto &[key, text] : textsOf(readLanguageFiles(assetPath("languages"))[1]))
        english[textNamed(key)] = text;
    for (int i = 0; i < numberOfTexts(); ++i) {
        const Text text = static_cast<Text>(i);
        ASSERT_NE(english[text], "") << nameOf(text);
        EXPECT_EQ(placeholdersIn(english[text]), filled[text]) << nameOf(text);
    }
}

static std::vector<std::string> partsOf(const std::string &text, const std::string &sign)
{
    std::vector<std::string> parts;
    std::size_t begin = 0;
    for (auto end = text.find(sign); end != text.npos; end = text.find(sign, begin)) {
        parts.push_back(text.substr(begin, end - begin));
        begin = end + sign.size();
    }
    parts.push_back(text.substr(begin));
    return parts;
}

TEST(LanguageFiles, HaveEachFormThatASentenceAsksForOfEachName)
{
    for (const LanguageContainer &file : readLanguageFiles(assetPath("languages"))) {
        TextsByKey texts = file.file.empty() ? TextsByKey() : textsOf(file);
        std::map<std::string, std::vector<std::string>> rows;
        for (const std::string &line : partsOf(texts["_name_forms"], "\n"))
            rows[partsOf(line, " | ")[0]] = partsOf(line, " | ");
        std::set<std::string> wanted;
        for (const auto &[key, text] : texts)
            for (const auto &[name, forms] : formsOfPlaceholders(text))
                wanted.insert(forms.begin(), forms.end());
        wanted.erase("…"); // which most names have without a row
        for (const std::string &form : wanted)
            EXPECT_EQ(std::ranges::count(rows["Name"], form), 1) << file.LanguageName << ": " << form;
        for (int country = 1; country <= 50 && !wanted.empty(); ++country) {
            const std::string name = texts["_COUNTYID" + std::to_string(country)];
            EXPECT_EQ(rows[name].size(), rows["Name"].size()) << file.LanguageName << ": " << name;
        }
    }
}
