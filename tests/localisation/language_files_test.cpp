#include "localisation/language_files.h"
#include "platform/assets.h"
#include "platform/texts.h"

#include <gtest/gtest.h>
#include <pugixml.hpp>

#include <map>
#include <set>

using TextsByKey = std::map<std::string, std::string>;

static TextsByKey textsOf(const LanguageContainer &file)
{
    TextsByKey texts;
    pugi::xml_document document;
    const auto result = document.load_string(file.xmlTextAsset.c_str());
    EXPECT_TRUE(result) << file.LanguageName << ": " << result.description();
    for (const auto &element : document.child("resources").children()) {
        const std::string key = element.attribute("name").value();
        EXPECT_NE(textNamed(key), noText) << file.LanguageName << ": unknown key " << key;
        EXPECT_TRUE(texts.emplace(key, element.text().get()).second) << file.LanguageName << ": twice " << key;
    }
    return texts;
}

static std::set<std::string> placeholdersIn(const std::string &text)
{
    std::set<std::string> placeholders;
    for (auto at = text.find('{'); at != std::string::npos; at = text.find('{', at + 1))
        placeholders.insert(text.substr(at, text.find('}', at) - at));
    return placeholders;
}

TEST(LanguageFiles, HoldKnownKeysWithThePlaceholdersOfEnglish)
{
    const LanguageContainers files = readLanguageFiles(assetPath("languages"));
    TextsByKey english = textsOf(files[1]);
    int languages = 0;
    for (const LanguageContainer &file : files) {
        if (file.xmlTextAsset.empty())
            continue;
        ++languages;
        for (const auto &[key, text] : textsOf(file))
            EXPECT_EQ(placeholdersIn(text), placeholdersIn(english[key])) << file.LanguageName << " " << key;
    }
    EXPECT_EQ(languages, 37);
}
